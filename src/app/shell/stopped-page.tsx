/** What a learner sees when something breaks. Neither page touches the data: they stay for a repair or a newer version. */
import { type ErrorBoundaryProps, useRouter } from 'expo-router';
import * as SplashScreen from 'expo-splash-screen';
import { useEffect } from 'react';
import { startAgain } from '@/platform/start-again';
import { isStorageAllowed } from '@/platform/storage-allowed';
import { reportCaughtError } from '@/platform/uncaught-errors';
import { CalmPage } from '../ui/calm-page';

/** The whole app cannot go on, most likely because the data cannot be opened. */
export function StoppedPage({ error, retry }: ErrorBoundaryProps) {
  useReport(error);
  // What broke may have been on its way to do so.
  useEffect(() => {
    SplashScreen.hideAsync().catch(() => {});
  }, []);
  const { title, text } = isStorageAllowed() ? stumbled : nothingKept;
  return <CalmPage action="Volver a intentarlo" onPress={() => startAgain(retry)} text={text} title={title} />;
}

const stumbled = {
  title: 'Pimu tropezó',
  text: 'Tu progreso sigue guardado: si vuelve a pasar, pide a una persona adulta que libere espacio o actualice la aplicación, sin borrarla.',
};

const nothingKept = {
  title: 'Aquí no se puede guardar nada',
  text: 'Este navegador bloquea las cookies, y sin ellas Pimu no puede guardar tu progreso. Pide a una persona adulta que las permita para esta página.',
};

/** One screen has failed, and the others go on. */
export function StoppedScreen({ error }: ErrorBoundaryProps) {
  useReport(error);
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

/** Once, however often the page is drawn. */
function useReport(error: unknown) {
  useEffect(() => reportCaughtError(error), [error]);
}
