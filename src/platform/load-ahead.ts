/** On a phone, screens, pictures and sounds come with the app: they are only made ready. */
export function loadAhead(loadScreens: () => Promise<unknown>): void {
  loadScreens();
}
