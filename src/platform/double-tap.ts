/** Children tap twice. The second tap is meant for what stood there at the first, and for nothing that has come since. */
import type { GestureResponderEvent, ViewProps } from 'react-native';
import { shownPage } from './shown-page';

const QUICK_MS = 300;
/** In points. */
const NEAR = 24;
/** A press that begins with a tap is over by then. */
const PRESS_MS = 1000;

let last = { at: Number.NEGATIVE_INFINITY, x: 0, y: 0, page: shownPage };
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
    lastIsSecond = touches.length <= 1 && at - before.at < QUICK_MS && Math.hypot(x - before.x, y - before.y) < NEAR;
    // However often a child taps in a row, all of it is meant for the page where it began.
    last = { at, x, y, page: lastIsSecond ? before.page : shownPage };
    return last.page !== shownPage;
  },
} satisfies ViewProps;
