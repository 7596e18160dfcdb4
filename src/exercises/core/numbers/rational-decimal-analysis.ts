/** Fractions carried through long division into finite or periodic decimals, and back. */
import { decimalPower, formatDecimal, validateDecimal, wholeQuotient } from './exact-decimal';
import { fractionsEquivalent, isValidFraction, normalizeFraction } from './fraction-math';
import { isNatural, isWholeWithin } from './integers';
import type { DecimalRepresentation, FractionValue, PeriodicDecimal, RationalDecimalAnalysis } from './values';

const DEFAULT_STEPS = 1000;
const MAX_STEPS = 10_000;

/**
 * Divides until the remainder is zero or comes back. A remainder decides every digit after it, so the first one to
 * come back marks the shortest prefix and the shortest period.
 */
export function analyzeRational(source: FractionValue, maximumSteps = DEFAULT_STEPS): RationalDecimalAnalysis {
  if (!isValidFraction(source)) throw new Error('Invalid rational source');
  if (!isWholeWithin(maximumSteps, 1, MAX_STEPS)) throw new Error('Invalid long division bound');
  const reduced = normalizeFraction(source);
  const { numerator, denominator } = reduced;
  const integerPart = wholeQuotient(numerator, denominator);

  const digitIndexByRemainder = new Map<number, number>();
  let digits = '';
  let remainder = numerator % denominator;
  while (remainder !== 0 && !digitIndexByRemainder.has(remainder)) {
    if (digits.length === maximumSteps) throw new Error('Long division step limit exceeded');
    digitIndexByRemainder.set(remainder, digits.length);
    const next = safeInteger(remainder * 10);
    digits += wholeQuotient(next, denominator);
    remainder = next % denominator;
  }

  const periodStart = digitIndexByRemainder.get(remainder);
  if (periodStart === undefined) {
    const scale = digits.length;
    const coefficient = safeInteger(integerPart * decimalPower(scale) + digitsInteger(digits));
    return {
      reduced,
      integerPart,
      nonRepeatingDigits: digits,
      repeatingDigits: '',
      classification: 'finite',
      decimal: { kind: 'finite', value: { coefficient, scale } },
    };
  }
  const periodic = {
    integerPart,
    nonRepeatingDigits: digits.slice(0, periodStart),
    repeatingDigits: digits.slice(periodStart),
  };
  return { reduced, ...periodic, classification: 'periodic', decimal: { kind: 'periodic', ...periodic } };
}

/** The value of a written decimal, in lowest terms. */
export function decimalRepresentationFraction(decimal: DecimalRepresentation): FractionValue {
  if (decimal.kind === 'finite') {
    validateDecimal(decimal.value);
    const { coefficient, scale } = decimal.value;
    return normalizeFraction({ numerator: coefficient, denominator: decimalPower(scale) });
  }
  const { integerPart, nonRepeatingDigits, repeatingDigits } = decimal;
  if (!isNatural(integerPart)) throw unsafeDomain();
  if (!/^[0-9]{0,3}$/.test(nonRepeatingDigits) || !/^[0-9]{1,6}$/.test(repeatingDigits)) {
    throw new Error('Invalid periodic decimal digits');
  }
  const nines = decimalPower(repeatingDigits.length) - 1;
  const denominator = decimalPower(nonRepeatingDigits.length) * nines;
  const decimals = digitsInteger(nonRepeatingDigits) * nines + digitsInteger(repeatingDigits);
  return normalizeFraction({ numerator: safeInteger(integerPart * denominator + decimals), denominator });
}

/** The whole number that a text of digits writes; 0 for the empty text. */
export function digitsInteger(digits: string): number {
  if (!/^[0-9]*$/.test(digits)) throw new Error('Invalid decimal digits');
  return safeInteger(Number(digits));
}

/** Equal for equal writings: finite:0,5 or periodic:0:1:6. */
export function decimalRepresentationKey(decimal: DecimalRepresentation): string {
  return decimal.kind === 'finite'
    ? `finite:${formatDecimal(decimal.value)}`
    : `periodic:${decimal.integerPart}:${decimal.nonRepeatingDigits}:${decimal.repeatingDigits}`;
}

/** Refuses a periodic writing that is not the shortest one of its value, such as 0,(33), 0,3(3) or 0,(9). */
export function validateDecimalRepresentation(decimal: DecimalRepresentation): void {
  const value = decimalRepresentationFraction(decimal);
  if (decimal.kind === 'finite') return;
  if (decimalRepresentationKey(analyzeRational(value).decimal) !== decimalRepresentationKey(decimal)) {
    throw new Error('Periodic representation is not minimal/canonical');
  }
}

export function decimalRepresentationMatches(decimal: DecimalRepresentation, fraction: FractionValue): boolean {
  return fractionsEquivalent(decimalRepresentationFraction(decimal), fraction);
}

/** The decimal in one line of text, its period in parentheses: 0,1(6). */
export function decimalRepresentationText(decimal: DecimalRepresentation): string {
  return decimal.kind === 'finite'
    ? formatDecimal(decimal.value)
    : `${decimal.integerPart},${decimal.nonRepeatingDigits}(${decimal.repeatingDigits})`;
}

/** What a screen reader says for a decimal drawn with a bar over its period. */
export function periodicDecimalLabel({ integerPart, nonRepeatingDigits, repeatingDigits }: PeriodicDecimal): string {
  return `${integerPart},${nonRepeatingDigits}, período ${repeatingDigits}`;
}

/** The decimal with its period written out often enough to be discovered: 0,1666666… */
export function periodDiscoveryText({ integerPart, nonRepeatingDigits, repeatingDigits }: PeriodicDecimal): string {
  const repetitions = repeatingDigits.length === 1 ? 6 : 3;
  return `${integerPart},${nonRepeatingDigits}${repeatingDigits.repeat(repetitions)}…`;
}

/** What an exercise records about the analysis of its fraction. */
export function rationalAnalysisParams({ reduced, ...analysis }: RationalDecimalAnalysis) {
  return {
    reducedNumerator: reduced.numerator,
    reducedDenominator: reduced.denominator,
    classification: analysis.classification,
    integerPart: analysis.integerPart,
    nonRepeatingDigits: analysis.nonRepeatingDigits,
    repeatingDigits: analysis.repeatingDigits,
  };
}

function safeInteger(value: number): number {
  if (!Number.isSafeInteger(value)) throw unsafeDomain();
  return value;
}

function unsafeDomain(): Error {
  return new Error('Decimal analysis exceeds safe integer domain');
}
