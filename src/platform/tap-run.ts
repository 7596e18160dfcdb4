/** Quick taps on one place make a run: all of it is meant for the page where it began. */
import { shownPage } from './shown-page';

const QUICK_MS = 300;
/** In points. */
const NEAR = 24;
/** Whoever still taps after this long has seen what came, and means it. */
const LONGEST_RUN_MS = 1000;

/** The last tap, and where its run began. It is a second tap when the run began before it. */
export let lastTap = {
  at: Number.NEGATIVE_INFINITY,
  x: 0,
  y: 0,
  began: Number.NEGATIVE_INFINITY,
  page: shownPage,
  isSecond: false,
};

/**
 * Takes the next tap. `goesOn` tells whether it belongs to the run, and is told whether it was quick and near enough.
 * Returns whether the tap is meant for a page that has gone.
 */
export function takeTap(at: number, x: number, y: number, goesOn: (isClose: boolean) => boolean): boolean {
  const isClose = at - lastTap.at < QUICK_MS && Math.hypot(x - lastTap.x, y - lastTap.y) < NEAR;
  const isSecond = goesOn(isClose) && at - lastTap.began < LONGEST_RUN_MS;
  const { began, page } = isSecond ? lastTap : { began: at, page: shownPage };
  lastTap = { at, x, y, began, page, isSecond };
  return page !== shownPage;
}
