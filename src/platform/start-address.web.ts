/**
 * The app's own address leads to the learner's first screen by way of a page that only sends them on. Once a start has
 * noted where it led, the next one goes there directly. A browser that keeps no notes takes the usual way.
 */
const KEY = 'vamopimu.start';

try {
  const noted = localStorage.getItem(KEY);
  if (noted && window.location.pathname === '/') window.history.replaceState(null, '', noted);
} catch {}

export function noteStart(address: string): void {
  try {
    localStorage.setItem(KEY, address);
  } catch {}
}
