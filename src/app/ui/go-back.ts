/** Goes back one screen, or to the path where there is nothing to go back to. */
import { useRouter } from 'expo-router';

export function useGoBack(): () => void {
  const router = useRouter();
  return () => {
    if (router.canGoBack()) router.back();
    else router.replace('/my-path');
  };
}
