/*
 * Checks that writing, reading and splitting Roman numerals agree, and that irregular forms are
 * refused.
 */
import { expect, test } from 'vitest';
import { tokenizeRomanNumeral, toRoman, valueOfCanonicalRoman } from './roman-numerals';

test('every number has one numeral, which reads back to it', () => {
  for (let value = 1; value <= 3999; value += 1) expect(valueOfCanonicalRoman(toRoman(value))).toBe(value);
  expect([1444, 1994, 3999].map(toRoman)).toEqual(['MCDXLIV', 'MCMXCIV', 'MMMCMXCIX']);
});

test.each([0, 4000, 2.5])('%d has no numeral', (value) => {
  expect(() => toRoman(value)).toThrow(`Roman numeral value is outside 1–3999: ${value}`);
});

// VX adds up to 15 and IL to 51, but toRoman writes these as XV and LI, so neither text has a
// value.
test.each(['', 'iv', 'IIII', 'VV', 'VX', 'IIV', 'IL', 'MCMC', 'MMMM', 'X I'])('%j has no value', (text) => {
  expect(valueOfCanonicalRoman(text)).toBeUndefined();
});

test('numerals split into symbols and subtractive pairs', () => {
  expect(tokenizeRomanNumeral('MCMXCIV')?.map(({ symbol }) => symbol)).toEqual(['M', 'CM', 'XC', 'IV']);
  expect(tokenizeRomanNumeral('XIA')).toBeUndefined();
});
