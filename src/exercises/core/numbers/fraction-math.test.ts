/*
 * Pins the edge cases of fraction arithmetic: zeros, signs, unsafe results and invalid fractions,
 * which raise an error when reduced but merely compare as unequal.
 */
import { expect, test } from 'vitest';
import { fractionOf } from '../record/exercise-fixtures';
import { fractionsEquivalent, gcd, isIrreducible, lcm, normalizeFraction } from './fraction-math';

test('common divisors and multiples stay exact or fail', () => {
  expect([gcd(-4, 6), gcd(0, 0), gcd(0, 7)]).toEqual([2, 0, 7]);
  expect(() => gcd(2.5, 1)).toThrow('GCD requires safe integers');
  expect(lcm(4, 6)).toBe(12);
  expect(() => lcm(0, 3)).toThrow('LCM requires positive safe integers');
  // The two share no factor, so the multiple is 3 · 2^52, which lies above the safe bound of 2^53
  // − 1.
  expect(() => lcm(2 ** 52, 3)).toThrow('LCM exceeds safe integer range');
});

test('a fraction is reduced, and an invalid one is equal to nothing', () => {
  expect(normalizeFraction(fractionOf('6/4'))).toEqual(fractionOf('3/2'));
  expect(normalizeFraction(fractionOf('0/5'))).toEqual(fractionOf('0/1'));
  expect(() => normalizeFraction(fractionOf('1/0'))).toThrow('Invalid fraction');
  expect(isIrreducible(fractionOf('0/1'))).toBe(true);
  // Zero has one reduced form, 0/1; here the common divisor of 0 and 5 is 5.
  expect(isIrreducible(fractionOf('0/5'))).toBe(false);
  expect(fractionsEquivalent(fractionOf('2/4'), fractionOf('1/2'))).toBe(true);
  expect(fractionsEquivalent(fractionOf('-1/-2'), fractionOf('1/2'))).toBe(false);
});
