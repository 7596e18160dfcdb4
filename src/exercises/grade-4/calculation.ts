/** What the calculations of grade 4 share: draws, and numbers to choose from. */
import { pick } from '../core/making/generator-helpers';
import { withDistractors } from '../core/making/practice-unit';
import type { RandomSource } from '../core/numbers/seeded-random';

export type Range = readonly [min: number, max: number];

/** A whole number from `min` to `max`, both included. */
export type Between = (...range: Range) => number;

/** Moves every draw on by `shift`: as it grows with the turns, a practice asks for other numbers each time. */
export function shiftedDraws(random: RandomSource, shift: number): Between {
  return (min, max) => min + ((pick(random, 0, max - min) + shift) % (max - min + 1));
}

/** The digit itself, or its neighbour where it repeats the other number. */
export function digitBeside(other: number, digit: number): number {
  if (digit !== other) return digit;
  return digit === 9 ? 8 : digit + 1;
}

/** The answer among typical mistakes and, where these run short, numbers a little above it. */
export function choicesNear(answer: number, mistakes: readonly number[], above: readonly number[] = [10, 1, 2, 3]) {
  return withDistractors(answer, [...mistakes, ...above.map((distance) => answer + distance)]);
}

export function divisionChoices(answer: number, mistakes: readonly number[]) {
  return choicesNear(answer, mistakes, [1, 2, 10, 3]);
}
