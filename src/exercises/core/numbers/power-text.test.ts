/*
 * Checks that powerText raises exponents of one and several digits.
 */
import { expect, test } from 'vitest';
import { powerText } from './power-text';

test('every digit of an exponent is raised', () => {
  expect(powerText(2, 3)).toBe('2³');
  expect(powerText(1000, 120)).toBe('1000¹²⁰');
});
