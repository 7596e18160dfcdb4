/** A browser keeps what failed, such as a program that was only half loaded: a new page starts without it. */
export function startAgain(): void {
  window.location.reload();
}
