/** A browser's back button moves through its own history, which no page may take over. */
export function onBackKey(_handle: () => boolean): () => void {
  return () => {};
}
