import type { GestureResponderEvent } from 'react-native';
import { expect, test, vi } from 'vitest';
import { doubleTapGuard, isSecondTap } from './double-tap';
import * as browser from './double-tap.web';

const screen = vi.hoisted(() => ({ shownPage: '' }));
vi.mock('./shown-page', () => screen);

let now = 0;
vi.spyOn(performance, 'now').mockImplementation(() => now);

function tap(page: string, pageX: number, fingers = 1): boolean {
  const event = { nativeEvent: { pageX, pageY: 600, touches: Array(fingers) } } as unknown as GestureResponderEvent;
  screen.shownPage = page;
  return doubleTapGuard.onStartShouldSetResponderCapture(event);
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
  now += 100;
  expect(tap(page, 180 + x, fingers)).toBe(stopped);
  now += 2000;
  expect(isSecondTap()).toBe(false);
});

test('a browser that counts only to three stops all of five quick taps but the first', () => {
  let click = (_event: object) => {};
  const view = { addEventListener: (_: string, listener: typeof click) => (click = listener) };
  (browser.doubleTapGuard as { ref(view: object): void }).ref(view);
  const passes = [1, 2, 3, 1, 2].map((detail, index) => {
    screen.shownPage = index === 0 ? 'question' : 'result';
    const stopPropagation = vi.fn();
    click({ detail, timeStamp: 1000 + 90 * index, clientX: 180, clientY: 600, stopPropagation, preventDefault() {} });
    return stopPropagation.mock.calls.length === 0;
  });
  expect(passes).toEqual([true, false, false, false, false]);
});
