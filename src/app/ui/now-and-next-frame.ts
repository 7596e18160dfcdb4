/** For a scroll to a place that has just come to be: Android may scroll before the page has its new height, and stops short. */
export function nowAndNextFrame(scroll: () => void): void {
  scroll();
  requestAnimationFrame(scroll);
}
