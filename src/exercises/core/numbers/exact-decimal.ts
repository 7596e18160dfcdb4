/**
 * Exact decimals: all the digits as one whole number, and how many of them follow the comma.
 * No decimal is ever held in floating point, and 2,50 stays apart from 2,5 for as long as anyone cares.
 */
import { isNatural, isWholeWithin } from './integers';
import type { ExactDecimal } from './values';

export const MAX_DECIMAL_SCALE = 6;

const POWERS_OF_TEN = [1, 10, 100, 1_000, 10_000, 100_000, 1_000_000] as const;

const NO_BREAK_SPACE = '\u00a0';

/** Longest text that a decimal answer field holds, and longest text that is read as a decimal. */
export const MAX_DRAFT_LENGTH = 17;
const MAX_WRITTEN_LENGTH = 24;

export function isValidDecimal({ coefficient, scale }: ExactDecimal): boolean {
  return isNatural(coefficient) && isWholeWithin(scale, 0, MAX_DECIMAL_SCALE);
}

export function validateDecimal(decimal: ExactDecimal): void {
  if (!isValidDecimal(decimal)) throw new Error('Invalid exact decimal');
}

/** Ten to the power of a scale. */
export function decimalPower(scale: number): number {
  const power = POWERS_OF_TEN[scale];
  if (power === undefined) throw new Error('Invalid decimal scale');
  return power;
}

/** The decimal as written: a comma and all its places, trailing zeros included (0,005; 12,0). */
export function formatDecimal(decimal: ExactDecimal): string {
  validateDecimal(decimal);
  const { coefficient, scale } = decimal;
  const digits = String(coefficient).padStart(scale + 1, '0');
  return scale === 0 ? digits : `${digits.slice(0, -scale)},${digits.slice(-scale)}`;
}

/** The decimal as a learner sees it, with thousands grouped: 1 234 567,89. */
export function displayDecimal(decimal: ExactDecimal): string {
  const [integerPart = '', ...decimalPart] = formatDecimal(decimal).split(',');
  return [integerPart.replace(/\B(?=(\d{3})+$)/g, NO_BREAK_SPACE), ...decimalPart].join(',');
}

/** Reads what a learner typed, with a comma or a point; nothing when it is no decimal that fits. */
export function parseDecimal(written: string): ExactDecimal | undefined {
  if (written.length > MAX_WRITTEN_LENGTH) return undefined;
  const match = /^([0-9]+)(?:[,.]([0-9]{1,6}))?$/.exec(written);
  if (!match) return undefined;
  const [, integerDigits = '', decimalDigits = ''] = match;
  // A digit text past the safe bound never reads back as a safe integer, so this refuses all of them.
  const decimal = { coefficient: Number(integerDigits + decimalDigits), scale: decimalDigits.length };
  return isValidDecimal(decimal) ? decimal : undefined;
}

/** The same value without trailing zeros after the comma. */
export function normalizeDecimal(decimal: ExactDecimal): ExactDecimal {
  validateDecimal(decimal);
  let { coefficient, scale } = decimal;
  if (coefficient === 0) return { coefficient: 0, scale: 0 };
  while (scale > 0 && coefficient % 10 === 0) {
    coefficient /= 10;
    scale -= 1;
  }
  return { coefficient, scale };
}

/** Equal in value: 2,50 and 2,5. An invalid decimal equals nothing. */
export function decimalsEquivalent(first: ExactDecimal, second: ExactDecimal): boolean {
  return (
    isValidDecimal(first) &&
    isValidDecimal(second) &&
    decimalRepresentationsEqual(normalizeDecimal(first), normalizeDecimal(second))
  );
}

/** Written alike, place for place: 2,50 and 2,5 are not. An invalid decimal equals nothing. */
export function decimalRepresentationsEqual(first: ExactDecimal, second: ExactDecimal): boolean {
  return (
    isValidDecimal(first) &&
    isValidDecimal(second) &&
    first.coefficient === second.coefficient &&
    first.scale === second.scale
  );
}

/** Above zero and below a whole number of at most nine digits. */
export function isPositiveBelow({ coefficient, scale }: ExactDecimal, bound: number): boolean {
  return coefficient > 0 && coefficient < bound * decimalPower(scale);
}

/** What a decimal answer field keeps after a keystroke; nothing when the keystroke is refused. */
export function decimalInputDraft(text: string): string | undefined {
  if (text.length > MAX_DRAFT_LENGTH || !/^[0-9]*(?:[,.][0-9]{0,6})?$/.test(text)) return undefined;
  return text.replace('.', ',');
}

/** The digit at a decimal place, counted from the comma: place 1 holds the tenths. */
export function decimalDigit(decimal: ExactDecimal, place: number): number {
  validateDecimal(decimal);
  const { coefficient, scale } = decimal;
  if (!isWholeWithin(place, 1, scale)) throw new Error('Requested decimal place does not exist');
  return wholeQuotient(coefficient, decimalPower(scale - place)) % 10;
}

/** Whole-number division, rounded down without ever passing through a fractional number. */
export function wholeQuotient(dividend: number, divisor: number): number {
  return (dividend - (dividend % divisor)) / divisor;
}
