/** What whole numbers must be before anything is computed, counted or drawn with them. */

/** A safe integer of at least 0. */
export function isNatural(value: number): boolean {
  return Number.isSafeInteger(value) && value >= 0;
}

export function isPositiveInteger(value: number): boolean {
  return Number.isSafeInteger(value) && value > 0;
}

/** A whole number from `min` to `max`, both included. */
export function isWholeWithin(value: unknown, min: number, max: number): value is number {
  return typeof value === 'number' && Number.isInteger(value) && value >= min && value <= max;
}

/** All of them in order, both ends included. */
export function wholeNumbers(min: number, max: number): number[] {
  return Array.from({ length: Math.max(0, max - min + 1) }, (_, index) => min + index);
}

/** Whether the entries are all different, each a whole number from 0 to `count` − 1. */
export function areDistinctPositions(positions: readonly number[], count: number): boolean {
  return (
    new Set(positions).size === positions.length && positions.every((position) => isWholeWithin(position, 0, count - 1))
  );
}
