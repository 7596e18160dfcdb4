/** Children tap twice. The second tap is meant for what stood there at the first, and for nothing that has come since. */
import type { GestureResponderEvent, ViewProps } from 'react-native';

const QUICK_MS = 300;
/** In points. */
const NEAR = 24;
/** A press that begins with a tap is over by then. */
const PRESS_MS = 1000;

let last = { at: Number.NEGATIVE_INFINITY, x: 0, y: 0, page: '' };
let lastIsSecond = false;

/** True while a button handles the second tap of a double tap. Buttons that mean something else once pressed ask. */
export function isSecondTap(): boolean {
  return lastIsSecond && performance.now() - last.at < PRESS_MS;
}

/** For the view around all pages: a tap that opened a page does not reach into it with its second half. */
export function useDoubleTapGuard(page: string): ViewProps {
  return {
    onStartShouldSetResponderCapture({ nativeEvent }: GestureResponderEvent): boolean {
      const before = last;
      last = { at: performance.now(), x: nativeEvent.pageX, y: nativeEvent.pageY, page };
      lastIsSecond =
        nativeEvent.touches.length <= 1 &&
        last.at - before.at < QUICK_MS &&
        Math.hypot(last.x - before.x, last.y - before.y) < NEAR;
      return lastIsSecond && before.page !== page;
    },
  };
}
