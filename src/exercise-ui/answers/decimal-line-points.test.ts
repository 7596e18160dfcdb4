/*
 * Checks linePoints before and after grading. A helper writes each point as one string of letter,
 * mark, color and hollowness, so a single comparison also covers the order of the points.
 */
import { expect, test } from 'vitest';
import { commonFields } from '@/exercises/core/record/exercise-fixtures';
import { linePoints } from './decimal-line-points';

/**
 * From 30 in steps of 1, mark 3 is 33 and mark 7 is 37: the targets' coefficients.
 */
const exercise = {
  ...commonFields,
  type: 'decimal-line-placement',
  line: { start: 30, step: 1, scale: 2 },
  targets: [
    { coefficient: 33, scale: 2 },
    { coefficient: 37, scale: 2 },
  ],
  expected: [3, 7],
} as const;

test('a checked line shows which point was right, and where the other one belongs', () => {
  const seen = (positions: [number | null, number | null], graded: boolean, revealSolution = false) =>
    linePoints(exercise, positions, { graded, revealSolution }).map(
      ({ index, label, color, hollow }) => `${label} ${index} ${color}${hollow ? ' hollow' : ''}`,
    );
  expect(seen([null, 7], false)).toEqual(['B 7 #B76B00']);
  expect(seen([3, 5], true)).toEqual(['A 3 #16834A', 'B 5 #C9463D']);
  expect(seen([3, 5], true, true)).toEqual(['A 3 #16834A', 'B 5 #C9463D', 'B 7 #16834A hollow']);
  // Swapped, both are wrong: two placed points and two hollow ones.
  expect(seen([7, 3], true, true)).toHaveLength(4);
});
