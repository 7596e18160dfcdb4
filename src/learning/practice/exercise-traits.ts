/** What a fraction exercise shows, as far as a practice varies it: its denominator, its picture, a whole. */

import type { FractionValue } from '@/exercises/core/numbers/values';
import type { Exercise, ExerciseParams } from '@/exercises/core/record/exercise';
import { visualTotal } from '@/exercises/core/record/exercise-evaluation';
import { correctOption, exerciseModelId } from '@/exercises/core/record/exercise-model';

/** The denominator that the exercise is about. */
export function denominatorForExercise(exercise: Exercise): number | undefined {
  const params: ExerciseParams = exercise.generation?.params ?? {};
  return [
    exercise.numberLinePresentation?.denominator,
    ...fractionsAskedFor(exercise).map(({ denominator }) => denominator),
    params.denominator,
    params.total,
    params.visualTotal,
    params.intervalCount,
  ].find((value): value is number => Number.isInteger(value) && Number(value) > 1);
}

/** The shape and denominator of a pictured mixed number. */
export function mixedNumberVisualSignature(exercise: Exercise): string | undefined {
  const model = exerciseModelId(exercise);
  if (model !== 'choose_mixed_number_from_visual' && model !== 'build_mixed_number_from_visual') return undefined;
  const visual =
    exercise.type === 'multiple-choice'
      ? exercise.mixedNumberVisual
      : exercise.type === 'mixed-number-input'
        ? exercise.visual
        : undefined;
  return visual && `${visual.shape}:${visual.denominator}`;
}

/** Leaves out the picture that was shown last, as long as there is another one. */
export function preferDifferentMixedVisual(
  exercises: readonly Exercise[],
  lastSignature: string | undefined,
): readonly Exercise[] {
  if (lastSignature === undefined) return exercises;
  const signatures = exercises.map(mixedNumberVisualSignature);
  const hasAnother = signatures.some((signature) => signature !== undefined && signature !== lastSignature);
  return hasAnother ? exercises.filter((_, index) => signatures[index] !== lastSignature) : exercises;
}

/** Whether the exercise's fraction is one whole, such as 5/5. */
export function isWholeFractionExercise(exercise: Exercise): boolean {
  if (fractionsAskedFor(exercise).some(isWhole)) return true;
  const { visual, generation } = exercise;
  if (visual && 'highlightedPartIndexes' in visual) {
    if (isWhole({ numerator: visual.highlightedPartIndexes.length, denominator: visualTotal(visual) })) return true;
  }
  const params: ExerciseParams = generation?.params ?? {};
  return isWhole({
    numerator: Number(params.selectedCount ?? params.numerator),
    denominator: Number(params.total ?? params.denominator ?? params.visualTotal),
  });
}

function isWhole({ numerator, denominator }: FractionValue): boolean {
  return denominator > 0 && numerator === denominator;
}

/** The fraction that the answer has to match, or that the question shows. */
function fractionsAskedFor(exercise: Exercise): FractionValue[] {
  switch (exercise.type) {
    case 'fraction-input':
      return [exercise.expected];
    case 'fraction-select':
      return [exercise.target];
    case 'multiple-choice': {
      const shown = exercise.math?.kind === 'fraction' ? exercise.math.fraction : undefined;
      return [shown, correctOption(exercise)?.fraction].filter((fraction) => fraction !== undefined);
    }
    default:
      return [];
  }
}
