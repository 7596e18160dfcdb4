/*
 * Runs the tap guards of phone and browser on a clock and a page name that the tests set, and
 * checks which taps are stopped. Both guards keep the last tap in one shared module, where it
 * outlives a case, so the table's cases lie 10 seconds apart.
 */
import type { GestureResponderEvent } from 'react-native';
import { expect, test, vi } from 'vitest';
import { doubleTapGuard, isSecondTap } from './double-tap';
import * as browser from './double-tap.web';

/**
 * Hoisted, because `vi.mock` runs before the imports and its factory needs this object by then.
 */
const screen = vi.hoisted(() => ({ shownPage: '' }));
vi.mock('./shown-page', () => screen);

let now = 0;
vi.spyOn(performance, 'now').mockImplementation(() => now);

function tap(page: string, pageX: number, fingers = 1): boolean {
  // The guard reads only the length of `touches`, so empty slots will do.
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
  // Longer than the 1000 ms a press may last, so the mark of a second tap has run out without
  // another tap.
  now += 2000;
  expect(isSecondTap()).toBe(false);
});

/** The child drums on one place, and the first tap opens another page. Returns which of the taps reach what lies there. */
function drum(reaches: (at: number, index: number) => boolean): number[] {
  const taps = Array.from({ length: 8 }, (_, index) => index);
  return taps.filter((index) => {
    screen.shownPage = index === 0 ? 'question' : 'result';
    return reaches(1_000_000 + 150 * index, index);
  });
}

test('drumming stays with the page where it began, and gets through once the next one has been seen', () => {
  const onPhone = drum((at) => {
    now = at;
    return !tap(screen.shownPage, 180);
  });
  // Tap 6 comes 900 ms after the first and is still stopped; tap 7, at 1050 ms, gets through.
  expect(onPhone).toEqual([0, 7]);

  let click = (_event: object) => {};
  const view = { addEventListener: (_: string, listener: typeof click) => (click = listener) };
  (browser.doubleTapGuard as { ref(view: object): void }).ref(view);
  const inBrowser = drum((timeStamp, index) => {
    const stopPropagation = vi.fn();
    // On a touch screen it counts to three and begins anew.
    const detail = (index % 3) + 1;
    click({ detail, timeStamp, clientX: 180, clientY: 600, stopPropagation, preventDefault() {} });
    return stopPropagation.mock.calls.length === 0;
  });
  // Taps 3 and 6 arrive with a count of 1, so the guard can stop them only because the tap before
  // was a second one close by.
  expect(inBrowser).toEqual([0, 7]);
});
