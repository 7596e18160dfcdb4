/*
 * Pins the exact strings that the number formatters give and the messages they throw. Two tables
 * cover grouping and Spanish reading; the tests after them cover which texts are refused,
 * three-digit classes, composition, and sequences with one term hidden. The calls share no state,
 * so the order of the tests does not matter.
 */
import { expect, test } from 'vitest';
import {
  formatNumber,
  formatNumberClasses,
  formatNumberComposition,
  formatNumberPattern,
  numberToSpanishWordLines,
  numberToSpanishWords,
  splitNumberClasses,
} from './number-format';

test.each([
  [999, '999'],
  [1000, '1 000'],
  [-1234567, '-1 234 567'],
  ['1 234 567', '1 234 567'],
  ['MMXIV', 'MMXIV'],
  ['16,80', '16,80'],
  ['12345,67890', '12 345,67890'],
])('%j is written %j', (value, written) => {
  // In "12345,67890" the digits after the comma stay together, and "1 234 567" shows that a second
  // pass adds no spaces.
  expect(formatNumber(value)).toBe(written);
});

test.each([
  ['21', 'veintiuno'],
  ['1001', 'mil uno'],
  ['21000', 'veintiún mil'],
  ['31031', 'treinta y un mil treinta y uno'],
  ['100000', 'cien mil'],
  ['121000', 'ciento veintiún mil'],
  ['1000001', 'un millón / uno'],
  ['1000000000', 'mil millones'],
  ['1021000000', 'mil veintiún millones'],
  ['1000001000000', 'un billón / un millón'],
  ['31000000000000', 'treinta y un billones'],
  ['1234567', 'un millón / doscientos treinta y cuatro mil quinientos sesenta y siete'],
])('%s is read "%s"', (digits, lines) => {
  expect(numberToSpanishWordLines(digits).join(' / ')).toBe(lines);
  // The table writes " / " where one line ends, so the joined reading must be the same words with
  // plain spaces there.
  expect(numberToSpanishWords(digits)).toBe(lines.replaceAll(' / ', ' '));
});

test('only a natural number of up to 15 digits is read', () => {
  expect(numberToSpanishWords('999999999999999')).toMatch(/^novecientos noventa y nueve billones /);
  for (const text of ['0', '0123', '', '-1', '1 000', '2,5', '1000000000000000']) {
    expect(() => numberToSpanishWords(text)).toThrow('Expected a natural number with 1–15 digits');
  }
});

test('a number falls into classes of three digits', () => {
  // Splitting accepts leading zeros, which the functions that need a natural number refuse.
  expect(splitNumberClasses('0012')).toEqual(['0', '012']);
  expect(formatNumberClasses('1234567', 'thousands')).toBe('1 | [234] | 567');
  expect(formatNumberClasses('999')).toBe('999');
  expect(() => formatNumberClasses('999', 'thousands')).toThrow('Class thousands is not present in 999');
  expect(formatNumberComposition('1002003')).toBe('1 millón + 2 millares + 3 unidades');
  expect(formatNumberComposition('2000000000')).toBe('2 millares de millones');
});

test('a sequence hides one of its terms', () => {
  expect(formatNumberPattern([9700, 9800, 9900, 10000], 2)).toBe('9 700 · 9 800 · ? · 10 000');
  expect(formatNumberPattern('9700, 9800', 0)).toBe('? · 9 800');
  expect(() => formatNumberPattern([1, 2], 2)).toThrow('valid missing index');
  // The empty piece between the commas must count as unreadable, not as 0.
  expect(() => formatNumberPattern('1,,3', 0)).toThrow('integer terms');
});
