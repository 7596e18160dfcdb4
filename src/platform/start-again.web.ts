/**
 * A browser keeps what failed, such as a program that was only half loaded: a new page starts without it. There is none
 * to be had without a network, so the old one tries again.
 */
export function startAgain(drawAgain: () => void): void {
  if (navigator.onLine) window.location.reload();
  else drawAgain();
}
