/** How the digits of a whole number are grouped, named and valued by their places. */
import { formatNumber } from '@/exercises/core/numbers/number-format';
import type { NumberPresentation } from '@/exercises/core/record/presentations';

/** From the units up. */
const placeHeadings = ['U', 'D', 'C', 'UM', 'DM', 'CM'] as const;

export interface PlaceColumn {
  digit: string;
  /** None beyond the hundred thousands. */
  heading: string | undefined;
}

export function placeColumns(number: string): PlaceColumn[] {
  const digits = Array.from(number.replaceAll(' ', ''));
  return digits.map((digit, index) => ({ digit, heading: placeHeadings[digits.length - 1 - index] }));
}

/** 1500 as "1 500". */
export function formatWholeNumber(value: number): string {
  return formatNumber(value);
}

/** One text for each digit, with the space that stands before it. */
export function groupedDigits(digits: string): string[] {
  return Array.from(digits, (digit, index) => (index > 0 && (digits.length - index) % 3 === 0 ? ` ${digit}` : digit));
}

/** The values of the two occurrences of a digit, leftmost first. */
export function calculateRepeatedDigitValues(digits: string, targetDigit: string): [number, number] {
  const all = Array.from(digits.replaceAll(' ', ''));
  const values = all.flatMap((digit, index) =>
    digit === targetDigit ? [Number(digit) * 10 ** (all.length - index - 1)] : [],
  );
  const [first, second] = values;
  if (first === undefined || second === undefined || values.length > 2) {
    throw new Error('Position-value examples need exactly two occurrences of the target digit.');
  }
  return [first, second];
}

export function highlightedNumberLabel({ digits, highlightedIndexes }: NumberPresentation): string {
  const positions = highlightedIndexes.map((index) => index + 1).join(', ');
  return `${digits}. Cifras destacadas, contando desde la izquierda: ${positions}.`;
}
