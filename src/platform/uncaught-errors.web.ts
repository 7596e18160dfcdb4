/** A browser goes on after every error; the known ones need no report in its console either. */
export function letPass(isKnown: (error: unknown) => boolean): void {
  window.addEventListener('error', (event) => {
    if (isKnown(event.error)) event.preventDefault();
  });
  window.addEventListener('unhandledrejection', (event) => {
    if (isKnown(event.reason)) event.preventDefault();
  });
}

// What breaks in a browser shows in its console.

export function watchUncaughtErrors(_watcher: (error: unknown, isFatal: boolean) => void): void {}

export function reportCaughtError(_error: unknown): void {}
