/** Whether the app may keep anything where it runs. A phone gives each app room of its own. */
export function isStorageAllowed(): boolean {
  return true;
}
