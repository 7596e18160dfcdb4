/** A browser counts quick clicks itself, though on a touch screen it begins anew after the third. */
import { lastTap, takeTap } from './tap-run';

export function isSecondTap(): boolean {
  return lastTap.isSecond;
}

export const doubleTapGuard: object = {
  ref(view: unknown): void {
    (view as HTMLElement | null)?.addEventListener('click', watch, true);
  },
};

function watch(event: MouseEvent): void {
  const { detail, timeStamp, clientX, clientY } = event;
  if (takeTap(timeStamp, clientX, clientY, (isClose) => detail > 1 || (lastTap.isSecond && isClose))) {
    event.stopPropagation();
    event.preventDefault();
  }
}
