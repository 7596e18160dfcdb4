/** What a learner sees when something breaks. Neither page touches the data: they stay for a repair or a newer version. */
import { type ErrorBoundaryProps, useRouter } from 'expo-router';
import * as SplashScreen from 'expo-splash-screen';
import { useEffect } from 'react';
import { startAgain } from '@/platform/start-again';
import { CalmPage } from '../ui/calm-page';

/** The whole app cannot go on, most likely because the data cannot be opened. */
export function StoppedPage({ retry }: ErrorBoundaryProps) {
  // What broke may have been on its way to do so.
  useEffect(() => {
    SplashScreen.hideAsync().catch(() => {});
  }, []);
  return (
    <CalmPage
      action="Volver a intentarlo"
      onPress={() => startAgain(retry)}
      text="Tu progreso sigue guardado: si vuelve a pasar, pide a una persona adulta que actualice la aplicación sin borrarla."
      title="Pimu tropezó"
    />
  );
}

/** One screen has failed, and the others go on. */
export function StoppedScreen() {
  const router = useRouter();
  return (
    <CalmPage
      action="Ir a mi camino"
      onPress={() => router.replace('/')}
      text="Tu progreso sigue guardado."
      title="Pimu tropezó"
    />
  );
}
