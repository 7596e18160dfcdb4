/** What the questions on the decimal system share. */
import { type PlacedChoiceParts, placedChoice } from '../../core/making/practice-unit';
import type { RandomSource } from '../../core/numbers/seeded-random';
import type { Exercise } from '../../core/record/exercise';
import { epigraphId } from './decimal-system-ids';

/** The variant counts the turns of the model: it moves on through the cases. */
export type DecimalModel = (variant: number, random: RandomSource) => Exercise;

export function decimalExercise(
  question: Omit<PlacedChoiceParts, 'epigraphId' | 'random'>,
  random: RandomSource,
): Exercise {
  return placedChoice({ ...question, epigraphId, random });
}
