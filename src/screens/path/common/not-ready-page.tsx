/** Stands in for a practice or an exam that cannot begin now. The next visit tries again. */
import { CalmPage } from '@/app/ui/calm-page';
import { useBackToMap } from './use-back-to-map';

export function NotReadyPage({ title }: { title: string }) {
  const backToMap = useBackToMap();
  return (
    <CalmPage
      action="Volver al mapa"
      onPress={backToMap}
      text="Pimu todavía está preparando estas preguntas: elige otro paso y vuelve pronto."
      title={title}
    />
  );
}
