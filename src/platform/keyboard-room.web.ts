/** A phone's browser lays its keyboard over the page unless told to shrink the page above it. */
const WISH = 'interactive-widget=resizes-content';

export function giveWayToKeyboard(): void {
  const viewport = document.querySelector<HTMLMetaElement>('meta[name=viewport]');
  if (viewport && !viewport.content.includes(WISH)) viewport.content += `, ${WISH}`;
}
