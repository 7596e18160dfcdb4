/** Whether a response may be submitted. */
import { parseDecimal } from '../numbers/exact-decimal';
import { isWholeWithin } from '../numbers/integers';
import type { ExerciseResponse } from './exercise';

/**
 * Judges each answer kind by its own rule; a missing response is incomplete.
 */
export function isResponseComplete(response: ExerciseResponse | null | undefined): boolean {
  if (!response) return false;
  switch (response.type) {
    case 'multiple-choice':
      // An empty `optionIds` is still truthy, so it is judged by its length and never falls
      // through to `optionId`.
      return response.optionIds ? response.optionIds.length > 0 : Boolean(response.optionId);
    case 'number-order':
      // `every` holds for an empty array, so the length check keeps a response without slots
      // incomplete.
      return response.slots.length > 0 && response.slots.every(isFilled);
    case 'decimal-input':
      return parseDecimal(response.written) !== undefined;
    case 'fraction-input':
      return isFilled(response.numerator) && isFilled(response.denominator);
    case 'mixed-number-input':
      return isFilled(response.whole) && isFilled(response.numerator) && isFilled(response.denominator);
    case 'fraction-select':
      return true;
    case 'equivalent-fraction-missing-value':
      return isFilled(response.value);
    case 'decimal-line-placement':
      return arePlacedPositions(response.positions);
    default:
      // Fails type checking when a response type has no case above.
      return response satisfies never;
  }
}

/** Two marks of a decimal line, each a whole number from 0 to 10. */
export function arePlacedPositions(positions: readonly (number | null)[]): boolean {
  return positions.length === 2 && positions.every((position) => isWholeWithin(position, 0, 10));
}

export function ascendingNumbers(numbers: readonly number[]): number[] {
  // Sorts a copy, as `sort` works in place; without the comparator 10 would come before 9.
  return [...numbers].sort((a, b) => a - b);
}

/**
 * 0 counts as filled.
 */
function isFilled(field: number | null): boolean {
  return field !== null;
}
