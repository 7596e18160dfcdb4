/** Stands where a part of the app is still being made, and leads back to the path. */
import { useRouter } from 'expo-router';
import { CalmPage } from '../ui/calm-page';

export function ComingSoonScreen() {
  const router = useRouter();
  return (
    <CalmPage
      action="Ir a mi camino"
      onPress={() => router.replace('/my-path')}
      text="Mientras tanto, Pimu te espera en tu camino."
      title="Estamos preparando esta parte"
    />
  );
}
