/** A browser tells in two events. */
export function watchNetwork(listener: (connected: boolean) => void): () => void {
  // Both have names because `removeEventListener` takes off only the very function that was added.
  const found = () => listener(true);
  const lost = () => listener(false);
  window.addEventListener('online', found);
  window.addEventListener('offline', lost);
  return () => {
    window.removeEventListener('online', found);
    window.removeEventListener('offline', lost);
  };
}
