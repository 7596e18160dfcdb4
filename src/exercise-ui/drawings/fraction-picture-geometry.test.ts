/*
 * Checks the arithmetic that turns a touch into a sector and a number of counters into rows. The
 * sector tests go from an angle to a point and back, then try borders and points outside the disc.
 * The row tests compare fixed cases, then sweep many counts for the rules that hold for each.
 */
import { expect, test } from 'vitest';
import {
  COUNTER_GAP,
  COUNTER_SIZE,
  circlePartAtPoint,
  fractionSetRowSizes,
  SMALL_COUNTER_SIZE,
} from './fraction-picture-geometry';

test.each([1, 2, 3, 5, 8, 12])('a touch in the middle of each of %i sectors finds that sector', (total) => {
  const found = Array.from({ length: total }, (_, part) => {
    const angle = ((part + 0.5) * 2 * Math.PI) / total;
    // A distance of 80 from the centre lies inside the disc, whose radius here is 105.8.
    return circlePartAtPoint(115 + 80 * Math.sin(angle), 115 - 80 * Math.cos(angle), 230, total);
  });
  expect(found).toEqual(found.map((_, part) => part));
});

test.each<[x: number, y: number, part: number | undefined, where: string]>([
  [50, 10, 0, 'straight above the centre'],
  [49.9, 10, 3, 'just left of it'],
  [90, 50, 1, 'on a border, which belongs to the later sector'],
  [50, 0, undefined, 'outside the disc'],
  [97, 97, undefined, 'in a corner'],
  [Number.NaN, 50, undefined, 'nowhere'],
])('a touch at %d, %d gives sector %s: %s', (x, y, part) => {
  expect(circlePartAtPoint(x, y, 100, 4)).toBe(part);
});

test('counters stand in balanced rows that fit', () => {
  expect(fractionSetRowSizes(0, 298)).toEqual([]);
  expect(fractionSetRowSizes(5, 200)).toEqual([3, 2]);
  // At this width five fit in a row, so eleven need three rows.
  expect(fractionSetRowSizes(11, 298)).toEqual([4, 4, 3]);
  expect(fractionSetRowSizes(3, 20)).toEqual([1, 1, 1]);
  // Small ones, on a phone 320 points wide
  expect(fractionSetRowSizes(12, 253, SMALL_COUNTER_SIZE + COUNTER_GAP)).toEqual([6, 6]);
  for (let count = 1; count <= 40; count += 1) {
    const sizes = fractionSetRowSizes(count, 261);
    expect(sizes.reduce((sum, size) => sum + size)).toBe(count);
    expect(Math.max(...sizes) - Math.min(...sizes)).toBeLessThanOrEqual(1);
    // Gaps lie only between counters, hence one fewer than the counters.
    expect(Math.max(...sizes) * (COUNTER_SIZE + COUNTER_GAP) - COUNTER_GAP).toBeLessThanOrEqual(261);
  }
});
