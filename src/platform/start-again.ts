/** Starts the app anew after it has stopped: on a phone, by drawing it again. */
export function startAgain(drawAgain: () => void): void {
  drawAgain();
}
