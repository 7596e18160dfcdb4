/**
 * Children tap twice. The second tap is meant for what stood there at the first, so it does not reach what has taken its
 * place meanwhile: the next page, or the tab bar under a button that was there.
 */
import type { GestureResponderEvent } from 'react-native';

const QUICK_MS = 300;
/** In points. */
const NEAR = 24;

type Tap = { at: number; x: number; y: number; target: unknown };

let last: Tap | undefined;
let lastWasSecond = false;

/** True while a button handles the second tap of a double tap. Buttons that change their meaning when pressed ask. */
export function isSecondTap(): boolean {
  return lastWasSecond && last !== undefined && performance.now() - last.at < 1000;
}

/** For the view around all screens. */
export const doubleTapGuard = {
  onStartShouldSetResponderCapture({ nativeEvent }: GestureResponderEvent): boolean {
    const { pageX: x, pageY: y, target, touches } = nativeEvent;
    const before = last;
    last = { at: performance.now(), x, y, target };
    lastWasSecond =
      before !== undefined &&
      touches.length <= 1 &&
      last.at - before.at < QUICK_MS &&
      Math.hypot(x - before.x, y - before.y) < NEAR;
    return lastWasSecond && before?.target !== target;
  },
};
