/*
 * Checks that a worked line becomes pairs, mixed numbers, missing numerators and trimmed text, in
 * the order in which they are written.
 */
import { expect, test } from 'vitest';
import { fractionRowItems } from './fraction-row-items';

test.each([
  ['2 · 7/10 = 14/10', ['2 ·', [7, 10], '=', [14, 10]]],
  ['2 1/4 = ?/4', [{ whole: 2, numerator: 1, denominator: 4 }, '=', { missing: 4 }]],
  ['80 : 4 = 20', ['80 : 4 = 20']],
])('cuts %s into fractions and the text between them', (line, items) => {
  expect(fractionRowItems(line)).toEqual(items);
});
