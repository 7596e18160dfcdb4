/** Children tap twice. The second tap is meant for what stood there at the first, and for nothing that has come since. */
import type { GestureResponderEvent, ViewProps } from 'react-native';
import { lastTap, takeTap } from './tap-run';

/** A press that begins with a tap is over by then. */
const PRESS_MS = 1000;

/** True while a button handles the second tap of a double tap. Buttons that mean something else once pressed ask. */
export function isSecondTap(): boolean {
  return lastTap.isSecond && performance.now() - lastTap.at < PRESS_MS;
}

/** For the view around all pages: a tap that opened a page does not reach into it with its second half. */
export const doubleTapGuard = {
  onStartShouldSetResponderCapture({ nativeEvent }: GestureResponderEvent): boolean {
    const { pageX, pageY, touches } = nativeEvent;
    return takeTap(performance.now(), pageX, pageY, (isClose) => isClose && touches.length <= 1);
  },
} satisfies ViewProps;
