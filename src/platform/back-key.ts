/** The phone's back key. The handler answers whether it has dealt with the press. */
import { BackHandler } from 'react-native';

export function onBackKey(handle: () => boolean): () => void {
  const subscription = BackHandler.addEventListener('hardwareBackPress', handle);
  return () => subscription.remove();
}
