/**
 * Where the router asks what an address from outside the app opens. Any web page or app can send one, and none is needed:
 * the app starts as always, and goes on with what it shows.
 */
export function redirectSystemPath({ initial }: { path: string; initial: boolean }): string | null {
  return initial ? '/' : null;
}
