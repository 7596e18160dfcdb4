import type { GestureResponderEvent } from 'react-native';
import { expect, test, vi } from 'vitest';
import { useDoubleTapGuard as guardFor, isSecondTap } from './double-tap';

let now = 0;
vi.spyOn(performance, 'now').mockImplementation(() => now);

function tap(page: string, pageX: number, fingers = 1): boolean | undefined {
  const event = { nativeEvent: { pageX, pageY: 600, touches: Array(fingers) } } as unknown as GestureResponderEvent;
  return guardFor(page).onStartShouldSetResponderCapture?.(event);
}

test.each([
  { what: 'the second half of the tap that opened a page', after: 120, x: 8, page: 'map', second: true, stopped: true },
  { what: 'a second tap on one page, for its button to judge', after: 120, x: 8, page: 'practice', second: true },
  { what: 'a tap of its own on a new page', after: 400, x: 0, page: 'map' },
  { what: 'a quick tap elsewhere', after: 120, x: 60, page: 'map' },
  { what: 'a second finger', after: 10, x: 8, page: 'map', fingers: 2 },
])('$what', ({ after, x, page, fingers, second = false, stopped = false }) => {
  now += 10_000;
  expect(tap('practice', 180)).toBe(false);
  now += after;
  expect(tap(page, 180 + x, fingers)).toBe(stopped);
  expect(isSecondTap()).toBe(second);
  now += 2000;
  expect(isSecondTap()).toBe(false);
});
