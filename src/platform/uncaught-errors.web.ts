/** A browser goes on after every error; the known ones need no report in its console either. */
export function letPass(isKnown: (error: unknown) => boolean): void {
  window.addEventListener('error', (event) => {
    if (isKnown(event.error)) event.preventDefault();
  });
  window.addEventListener('unhandledrejection', (event) => {
    if (isKnown(event.reason)) event.preventDefault();
  });
}
