/** Tells whenever the learner leaves the app or comes back to it. */
import { AppState } from 'react-native';

/** Calls the listener with whether the app is in front, until the returned function is called. */
export function watchForeground(listener: (inFront: boolean) => void): () => void {
  const watch = AppState.addEventListener('change', (state) => listener(state === 'active'));
  return () => watch.remove();
}
