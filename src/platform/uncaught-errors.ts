/** An error that nobody catches ends the app on a phone. One that somebody has been told about may pass. */
type Watcher = (error: unknown, isFatal: boolean) => void;

/** Tells the watcher of every such error, also of those that may pass, before anything else happens. */
export function watchUncaughtErrors(watcher: Watcher): void {
  watchers.push(watcher);
  install();
}

/** Tells the watchers of an error that a page has dealt with. React Native keeps it from them. */
export function reportCaughtError(error: unknown): void {
  for (const watcher of watchers) watcher(error, false);
}

export function letPass(isKnown: (error: unknown) => boolean): void {
  known.push(isKnown);
  install();
}

const watchers: Watcher[] = [];
const known: ((error: unknown) => boolean)[] = [];
let installed = false;

function install(): void {
  if (installed) return;
  installed = true;
  const handle = ErrorUtils.getGlobalHandler();
  ErrorUtils.setGlobalHandler((error, isFatal) => {
    for (const watcher of watchers) watcher(error, isFatal === true);
    if (!known.some((isKnown) => isKnown(error))) handle(error, isFatal);
  });
}
