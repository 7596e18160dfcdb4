/** What a family sees when the app cannot go on. It touches no data: they stay as they are, for a repair or a newer version. */
import type { ErrorBoundaryProps } from 'expo-router';
import { CalmPage } from './calm-page';

export function StoppedPage({ retry }: ErrorBoundaryProps) {
  return (
    <CalmPage
      action="Volver a intentarlo"
      onPress={retry}
      text="Tu progreso sigue guardado: si vuelve a pasar, pide a una persona adulta que actualice la aplicación sin borrarla."
      title="Pimu ha tropezado"
    />
  );
}
