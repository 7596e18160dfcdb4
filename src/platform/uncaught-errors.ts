/** An error that nobody catches ends the app on a phone. One that somebody has been told about may pass. */
export function letPass(isKnown: (error: unknown) => boolean): void {
  const handle = ErrorUtils.getGlobalHandler();
  ErrorUtils.setGlobalHandler((error, isFatal) => {
    if (!isKnown(error)) handle(error, isFatal);
  });
}
