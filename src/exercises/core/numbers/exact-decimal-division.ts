/** Exact division of decimals, and the step that makes a decimal divisor natural. */
import {
  decimalPower,
  decimalRepresentationsEqual,
  decimalsEquivalent,
  normalizeDecimal,
  validateDecimal,
} from './exact-decimal';
import { gcd, normalizeFraction } from './fraction-math';
import { analyzeRational, decimalRepresentationFraction } from './rational-decimal-analysis';
import type { DecimalDivision, ExactDecimal, FractionValue, RationalDecimalAnalysis } from './values';

export interface DecimalDivisionTransform {
  /** Both terms were multiplied by 10 to this power, the least one that makes the divisor natural. */
  exponent: number;
  /** Written by moving the comma, so 2,50 becomes 25,0. */
  dividend: ExactDecimal;
  /** A natural number. */
  divisor: ExactDecimal;
}

export function decimalToRational(decimal: ExactDecimal): FractionValue {
  return decimalRepresentationFraction({ kind: 'finite', value: decimal });
}

/** The exact quotient, in lowest terms. */
export function decimalDivisionRational(division: DecimalDivision): FractionValue {
  const dividend = decimalToRational(division.dividend);
  const divisor = decimalToRational(division.divisor);
  if (divisor.numerator === 0) throw new Error('Cannot divide by zero');
  // Cancelling first keeps every quotient that fits within the safe range.
  const numerators = gcd(dividend.numerator, divisor.numerator);
  const denominators = gcd(dividend.denominator, divisor.denominator);
  return normalizeFraction({
    numerator: safeProduct(dividend.numerator / numerators, divisor.denominator / denominators),
    denominator: safeProduct(dividend.denominator / denominators, divisor.numerator / numerators),
  });
}

export function analyzeDecimalDivision(division: DecimalDivision): RationalDecimalAnalysis {
  return analyzeRational(decimalDivisionRational(division));
}

/** The quotient as a decimal without trailing zeros; an error when it never ends. */
export function finiteDecimalQuotient(division: DecimalDivision): ExactDecimal {
  const { decimal } = analyzeDecimalDivision(division);
  if (decimal.kind === 'periodic') throw new Error('Calculation requires a finite exact quotient');
  return decimal.value;
}

/** The product with all its places: 0,25 · 0,4 is 0,100. */
export function multiplyDecimals(first: ExactDecimal, second: ExactDecimal): ExactDecimal {
  validateDecimal(first);
  validateDecimal(second);
  const product = {
    coefficient: safeProduct(first.coefficient, second.coefficient),
    scale: first.scale + second.scale,
  };
  validateDecimal(product);
  return product;
}

/** Moves the comma to the right, and keeps the places that are left: 2,50 · 10 is 25,0. */
export function multiplyDecimalByPower(decimal: ExactDecimal, exponent: number): ExactDecimal {
  validateDecimal(decimal);
  decimalPower(exponent);
  const { coefficient, scale } = decimal;
  return exponent <= scale
    ? { coefficient, scale: scale - exponent }
    : { coefficient: safeProduct(coefficient, decimalPower(exponent - scale)), scale: 0 };
}

/** The least power of ten that makes a divisor natural. */
export function minimumNaturalExponent(divisor: ExactDecimal): number {
  const { coefficient, scale } = normalizeDecimal(divisor);
  if (coefficient === 0) throw new Error('Cannot divide by zero');
  return scale;
}

/** The equal division with the least natural divisor that moving both commas can give: 7,5 : 0,25 is 750 : 25. */
export function transformDecimalDivision({ dividend, divisor }: DecimalDivision): DecimalDivisionTransform {
  const exponent = minimumNaturalExponent(divisor);
  return {
    exponent,
    dividend: multiplyDecimalByPower(dividend, exponent),
    divisor: normalizeDecimal(multiplyDecimalByPower(divisor, exponent)),
  };
}

/** Both terms written alike. */
export function divisionPairsEqual(first: DecimalDivision, second: DecimalDivision): boolean {
  return (
    decimalRepresentationsEqual(first.dividend, second.dividend) &&
    decimalRepresentationsEqual(first.divisor, second.divisor)
  );
}

/** Both terms equal in value, however they are written. */
export function divisionPairsEquivalent(first: DecimalDivision, second: DecimalDivision): boolean {
  return decimalsEquivalent(first.dividend, second.dividend) && decimalsEquivalent(first.divisor, second.divisor);
}

/** A text that is the same for divisions of equal terms: 2,50 : 0,5 gives 25:1/5:1. */
export function divisionIdentity({ dividend, divisor }: DecimalDivision): string {
  return [dividend, divisor]
    .map(normalizeDecimal)
    .map(({ coefficient, scale }) => `${coefficient}:${scale}`)
    .join('/');
}

/** What an exercise records about the division that it shows. */
export function decimalDivisionParams(division: DecimalDivision) {
  const { dividend, divisor } = division;
  const transform = transformDecimalDivision(division);
  const { numerator, denominator } = decimalDivisionRational(division);
  return {
    dividendCoefficient: dividend.coefficient,
    dividendScale: dividend.scale,
    divisorCoefficient: divisor.coefficient,
    divisorScale: divisor.scale,
    exponent: transform.exponent,
    transformedDividendCoefficient: transform.dividend.coefficient,
    transformedDividendScale: transform.dividend.scale,
    transformedDivisor: transform.divisor.coefficient,
    quotientNumerator: numerator,
    quotientDenominator: denominator,
    magnitude: numerator < denominator ? 'below-one' : numerator <= 10 * denominator ? 'one-to-ten' : 'above-ten',
    integerQuotient: denominator === 1,
  } as const;
}

function safeProduct(first: number, second: number): number {
  const product = first * second;
  if (!Number.isSafeInteger(product)) throw new Error('Exact decimal operation exceeds safe range');
  return product;
}
