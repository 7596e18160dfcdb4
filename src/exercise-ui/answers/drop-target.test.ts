/*
 * Probes targetForPoint with fingers on the edges of one area's reach and just past them, for both
 * layouts.
 */
import { expect, test } from 'vitest';
import { targetForPoint } from './drop-target';

/** An area from (100, 200), 80 wide and 120 high. */
test.each([
  ['fraction', 'inside, above the middle', 140, 259, 1],
  ['fraction', 'on the middle', 140, 260, 2],
  ['fraction', 'as far left as a tile still falls in', 72, 210, 1],
  ['fraction', 'a hair too far left', 71.9, 210, 0],
  ['fraction', 'as far right as a tile still falls in', 208, 310, 2],
  ['fraction', 'too far right', 209, 310, 0],
  ['fraction', 'as high as a tile still falls in', 140, 180, 1],
  ['fraction', 'too high', 140, 179, 0],
  ['fraction', 'too low', 140, 341, 0],
  ['mixed-number', 'left, however low', 139, 338, 1],
  ['mixed-number', 'on the upright middle, high', 140, 210, 2],
  ['mixed-number', 'right, on the middle', 170, 260, 3],
] as const)('a tile over a %s, %s, falls into its box', (layout, _, x, y, target) => {
  // The reach is 28 sideways and 20 up and down, so x counts from 72 to 208 and y from 180 to 340,
  // ends included. The middles, 140 and 260, belong to the right and the lower box.
  expect(targetForPoint(layout, 100, 200, 80, 120, x, y)).toBe(target);
});
