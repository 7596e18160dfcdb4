/** Children tap twice. The second tap is meant for what stood there at the first, and for nothing that has come since. */
import type { GestureResponderEvent, ViewProps } from 'react-native';
import { shownPage } from './shown-page';

const QUICK_MS = 300;
/** In points. */
const NEAR = 24;
/** A press that begins with a tap is over by then. */
const PRESS_MS = 1000;
/** Whoever still taps after this long has seen what came, and means it. */
const LONGEST_RUN_MS = 1000;

/** The last tap, and where the run of quick taps that it belongs to began. */
let last = { at: Number.NEGATIVE_INFINITY, x: 0, y: 0, began: Number.NEGATIVE_INFINITY, page: shownPage };
let lastIsSecond = false;

/** True while a button handles the second tap of a double tap. Buttons that mean something else once pressed ask. */
export function isSecondTap(): boolean {
  return lastIsSecond && performance.now() - last.at < PRESS_MS;
}

/** For the view around all pages: a tap that opened a page does not reach into it with its second half. */
export const doubleTapGuard = {
  onStartShouldSetResponderCapture({ nativeEvent }: GestureResponderEvent): boolean {
    const before = last;
    const { pageX: x, pageY: y, touches } = nativeEvent;
    const at = performance.now();
    const goesOn = at - before.at < QUICK_MS && Math.hypot(x - before.x, y - before.y) < NEAR;
    lastIsSecond = touches.length <= 1 && goesOn && at - before.began < LONGEST_RUN_MS;
    // All taps of a run are meant for the page where it began.
    const { began, page } = lastIsSecond ? before : { began: at, page: shownPage };
    last = { at, x, y, began, page };
    return last.page !== shownPage;
  },
} satisfies ViewProps;
