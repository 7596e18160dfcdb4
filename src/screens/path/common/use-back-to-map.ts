/** The way from a practice or an exam back to the map, which then plays what was achieved. */
import { useRouter } from 'expo-router';

export function useBackToMap(): () => void {
  const router = useRouter();
  return () => router.dismissTo('/my-path');
}
