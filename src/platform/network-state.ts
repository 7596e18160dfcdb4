/** Tells whenever the phone finds or loses the internet. */
import { addNetworkStateListener } from 'expo-network';

/** Calls the listener with whether there is a connection, until the returned function is called. */
export function watchNetwork(listener: (connected: boolean) => void): () => void {
  const watch = addNetworkStateListener(({ isConnected, isInternetReachable }) =>
    listener(isConnected === true && isInternetReachable !== false),
  );
  return () => watch.remove();
}
