/*
 * Checks which texts count as two numbers to compare and at which place, counted from 0 at the
 * units, they first differ.
 */
import { expect, test } from 'vitest';
import { parseNumberComparison } from './number-comparison';

// Spaces and leading zeros do not affect the value, and equal numbers give place −1 with an empty
// name. 845 and 1 203 differ at place 3, which only the longer number has.
test.each([
  ['4 512 __ 4 587', 1, 'decenas'],
  ['845 __ 1 203', 3, 'millares'],
  ['2 090 __ 2090', -1, ''],
  ['0123 __ 123', -1, ''],
  ['100 000 000 __ 200 000 000', 8, 'órdenes superiores'],
])('%s is decided at place %i', (text, placeIndexFromRight, placeName) => {
  expect(parseNumberComparison(text)).toMatchObject({
    placeIndexFromRight,
    placeName,
    isEqual: placeIndexFromRight < 0,
  });
});

test.each(['4 512 < 4 587', '? __ 3', ' __ 3', '4 _ 5', 'Compara 4 __ 5', '4\u00a0512 __ 3'])(
  'no comparison: %s',
  (text) => expect(parseNumberComparison(text)).toBeUndefined(),
);
