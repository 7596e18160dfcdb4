/**
 * The app's own address leads to the learner's first screen by way of a page that only sends them on. Once a start has
 * noted where it led, the next one goes there directly.
 */
const KEY = 'vamopimu.start';

const noted = localStorage.getItem(KEY);
if (noted && window.location.pathname === '/') window.history.replaceState(null, '', noted);

export function noteStart(address: string): void {
  localStorage.setItem(KEY, address);
}
