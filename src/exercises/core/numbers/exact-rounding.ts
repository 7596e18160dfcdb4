/** Rounding, as on paper: half rounds up. Whole numbers, and exact decimals with their comparison. */
import type { RoundingDirection } from './decimal-names';
import { decimalPower, validateDecimal, wholeQuotient } from './exact-decimal';
import { isWholeWithin } from './integers';
import type { ExactDecimal } from './values';

export interface RoundingResult {
  /** Written with exactly the requested places. */
  rounded: ExactDecimal;
  /** The digits cut off, in order, zeros included. */
  discardedDigits: string;
  /** The first digit cut off; absent when nothing was cut. */
  decidingDigit?: number;
  direction: RoundingDirection;
  /** How many 9s at the end of the kept digits turned into 0. */
  carryPlaces: number;
  /** The carry stopped on a decimal digit. */
  carryWithinDecimal: boolean;
  /** The carry reached the units or went beyond them. */
  carryIntoInteger: boolean;
}

/** A whole number to the nearest multiple of the unit. */
export function roundTo(value: number, unit: number): number {
  return Math.floor((value + unit / 2) / unit) * unit;
}

/** −1, 0 or 1 as the first value is smaller than, equal to or larger than the second. */
export function compareExactDecimals(first: ExactDecimal, second: ExactDecimal): -1 | 0 | 1 {
  validateDecimal(first);
  validateDecimal(second);
  // Over a common denominator the numerators pass the safe bound.
  const left = BigInt(first.coefficient) * BigInt(decimalPower(second.scale));
  const right = BigInt(second.coefficient) * BigInt(decimalPower(first.scale));
  if (left === right) return 0;
  return left < right ? -1 : 1;
}

/** Rounds to 0 to 6 places; a first discarded digit of 5 or more rounds up. */
export function roundExactDecimal(value: ExactDecimal, places: number): RoundingResult {
  validateDecimal(value);
  decimalPower(places);
  const { coefficient, scale } = value;
  if (places >= scale) {
    const rounded = { coefficient: coefficient * decimalPower(places - scale), scale: places };
    validateDecimal(rounded);
    return {
      rounded,
      discardedDigits: '',
      direction: 'UNCHANGED',
      carryPlaces: 0,
      carryWithinDecimal: false,
      carryIntoInteger: false,
    };
  }

  const cutPlaces = scale - places;
  const kept = wholeQuotient(coefficient, decimalPower(cutPlaces));
  const cut = coefficient % decimalPower(cutPlaces);
  const decidingDigit = wholeQuotient(cut, decimalPower(cutPlaces - 1));
  const roundsUp = decidingDigit >= 5;
  const carryPlaces = roundsUp ? trailingNines(kept) : 0;
  return {
    rounded: { coefficient: roundsUp ? kept + 1 : kept, scale: places },
    discardedDigits: String(cut).padStart(cutPlaces, '0'),
    decidingDigit,
    direction: roundsUp ? 'UP' : cut > 0 ? 'DOWN' : 'UNCHANGED',
    carryPlaces,
    carryWithinDecimal: carryPlaces > 0 && carryPlaces < places,
    carryIntoInteger: carryPlaces > 0 && carryPlaces >= places,
  };
}

/** The digit at a position: 0 is the units digit, n the n-th decimal place. */
export function roundingPositionDigit(decimal: ExactDecimal, position: number): number {
  validateDecimal(decimal);
  const { coefficient, scale } = decimal;
  if (!isWholeWithin(position, 0, scale)) throw new Error('Digit position does not exist');
  return wholeQuotient(coefficient, decimalPower(scale - position)) % 10;
}

/** What an exercise records about the rounding that it asks for; a deciding digit of −1 when nothing is cut. */
export function roundingParams(source: ExactDecimal, places: number) {
  const { rounded, decidingDigit = -1, discardedDigits, direction, ...carry } = roundExactDecimal(source, places);
  return {
    sourceCoefficient: source.coefficient,
    sourceScale: source.scale,
    places,
    roundedCoefficient: rounded.coefficient,
    roundedScale: rounded.scale,
    decidingDigit,
    discardedDigits,
    direction,
    ...carry,
  };
}

function trailingNines(whole: number): number {
  const digits = String(whole);
  return digits.length - digits.replace(/9+$/, '').length;
}
