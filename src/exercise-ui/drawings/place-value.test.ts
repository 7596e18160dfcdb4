/*
 * Checks the pure digit functions without rendering: headings counted from the units, values of a
 * repeated digit, and spoken positions that start at 1.
 */
import { expect, test } from 'vitest';
import { calculateRepeatedDigitValues, formatWholeNumber, highlightedNumberLabel, placeColumns } from './place-value';

test('every digit stands under its place', () => {
  expect(placeColumns('6 302').map(({ heading, digit }) => `${heading}${digit}`)).toEqual(['UM6', 'C3', 'D0', 'U2']);
  expect(placeColumns('1234567')[0]).toEqual({ digit: '1', heading: undefined });
});

test('two equal digits are worth what their places say', () => {
  expect(calculateRepeatedDigitValues('5 050', '5')).toEqual([5000, 50]);
  expect(calculateRepeatedDigitValues('3727514', '7').map(formatWholeNumber)).toEqual(['700 000', '7 000']);
});

// One case for each way to fail: three occurrences, a target of two characters that no single
// digit can equal, and no occurrence at all.
test.each([
  ['5550', '5'],
  ['5050', '55'],
  ['5050', '7'],
])('%s has no pair of %s', (digits, target) => {
  expect(() => calculateRepeatedDigitValues(digits, target)).toThrow('exactly two occurrences');
});

test('highlighted digits are counted from the left', () => {
  expect(highlightedNumberLabel({ digits: '3727514', highlightedIndexes: [1, 3] })).toBe(
    '3727514. Cifras destacadas, contando desde la izquierda: 2, 4.',
  );
});
