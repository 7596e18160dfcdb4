/** A browser that blocks cookies keeps nothing at all for a page, and refuses even to be asked. */
export function isStorageAllowed(): boolean {
  try {
    return localStorage !== null;
  } catch {
    return false;
  }
}
