/*
 * Runs exactValue over two tables: texts with the ratio they must come to, and texts that must
 * give undefined.
 */
import { expect, test } from 'vitest';
import { exactValue, ratio, same } from './exact-fixtures';

test.each([
  ['12 345', ratio(12_345)],
  ['2 1/3 + 1/3', ratio(8, 3)],
  ['3 · [12 − 4]', ratio(24)],
  ['100 − 2 · 3² : 4', ratio(191, 2)],
  ['√(81 + 19) + ∛27', ratio(13)],
  ['0,25 · 8', ratio(2)],
  ['1 000,5 − 1 000', ratio(1, 2)],
])('%s is worth what it is worth', (text, value) => {
  // A text that cannot be read becomes −1, which no row expects.
  expect(same(exactValue(text) ?? ratio(-1), value)).toBe(true);
});

test.each(['', 'Sí', '3 +', '4 cm', '(2', '√2', '5 : 0'])('"%s" is no calculation', (text) => {
  expect(exactValue(text)).toBeUndefined();
});
