/** Exact arithmetic of fractions: whole numbers within the safe range, or an error. */
import { isNatural, isPositiveInteger } from './integers';
import type { FractionValue } from './values';

/**
 * Euclid's algorithm on absolute values, so the result is never negative. A zero leaves the other
 * number, and two zeros give 0, which callers must not divide by.
 */
export function gcd(a: number, b: number): number {
  if (!Number.isSafeInteger(a) || !Number.isSafeInteger(b)) throw new Error('GCD requires safe integers');
  let [x, y] = [Math.abs(a), Math.abs(b)];
  while (y !== 0) [x, y] = [y, x % y];
  return x;
}

export function lcm(a: number, b: number): number {
  if (!isPositiveInteger(a) || !isPositiveInteger(b)) throw new Error('LCM requires positive safe integers');
  // Dividing before multiplying keeps the intermediate value no larger than the result: for 4 and
  // 6 it is 4 / 2 · 6 = 12.
  const multiple = (a / gcd(a, b)) * b;
  if (!Number.isSafeInteger(multiple)) throw new Error('LCM exceeds safe integer range');
  return multiple;
}

export function isValidFraction({ numerator, denominator }: FractionValue): boolean {
  return isNatural(numerator) && isPositiveInteger(denominator);
}

/** The fraction in lowest terms. */
export function normalizeFraction(fraction: FractionValue): FractionValue {
  if (!isValidFraction(fraction)) throw new Error('Invalid fraction');
  // The divisor is at least 1 because the denominator is positive. A numerator of 0 makes it the
  // denominator itself, so 0/5 becomes 0/1.
  const divisor = gcd(fraction.numerator, fraction.denominator);
  return { numerator: fraction.numerator / divisor, denominator: fraction.denominator / divisor };
}

/**
 * Comparing reduced forms avoids cross products, which could pass the safe range.
 */
export function fractionsEquivalent(a: FractionValue, b: FractionValue): boolean {
  if (!isValidFraction(a) || !isValidFraction(b)) return false;
  const [left, right] = [normalizeFraction(a), normalizeFraction(b)];
  return left.numerator === right.numerator && left.denominator === right.denominator;
}

export function isIrreducible(fraction: FractionValue): boolean {
  return isValidFraction(fraction) && gcd(fraction.numerator, fraction.denominator) === 1;
}

/** "3/4". */
export function fractionText({ numerator, denominator }: FractionValue): string {
  return `${numerator}/${denominator}`;
}
