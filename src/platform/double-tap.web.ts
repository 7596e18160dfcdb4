/** A browser counts quick clicks itself, though on a touch screen it begins anew after the third. */
import { shownPage } from './shown-page';

const QUICK_MS = 300;
/** In points. */
const NEAR = 24;
/** Whoever still clicks after this long has seen what came, and means it. */
const LONGEST_RUN_MS = 1000;

/** Where the latest run of quick clicks began. */
let run = { began: 0, page: shownPage };
let lastIsSecond = false;
let last = { at: 0, x: 0, y: 0 };

export function isSecondTap(): boolean {
  return lastIsSecond;
}

export const doubleTapGuard: object = {
  ref(view: unknown): void {
    (view as HTMLElement | null)?.addEventListener('click', watch, true);
  },
};

function watch(event: MouseEvent): void {
  const { detail, timeStamp: at, clientX: x, clientY: y } = event;
  const goesOn = at - last.at < QUICK_MS && Math.hypot(x - last.x, y - last.y) < NEAR;
  lastIsSecond = (detail > 1 || (lastIsSecond && goesOn)) && at - run.began < LONGEST_RUN_MS;
  last = { at, x, y };
  if (!lastIsSecond) run = { began: at, page: shownPage };
  else if (run.page !== shownPage) {
    event.stopPropagation();
    event.preventDefault();
  }
}
