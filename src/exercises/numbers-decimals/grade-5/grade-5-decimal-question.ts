/** How the questions on the decimal system are finished. */
import { type ChoiceParts, choiceExercise } from '../../core/making/generator-helpers';
import { placedExercise } from '../../core/making/practice-unit';
import type { RandomSource } from '../../core/numbers/seeded-random';
import type { Exercise, ExerciseParams } from '../../core/record/exercise';
import { epigraphId } from './grade-5-decimal-system-ids';

/** The variant counts the turns of the model: it moves on through the cases. */
export type DecimalModel = (variant: number, random: RandomSource) => Exercise;

interface DecimalQuestion extends Omit<ChoiceParts, 'epigraphId' | 'prompt' | 'random'> {
  prompt?: string;
  /** The case and the drawn numbers. A function is called once the options have been shuffled. */
  params: ExerciseParams | (() => ExerciseParams);
}

export function decimalExercise(question: DecimalQuestion, random: RandomSource): Exercise {
  const { params, prompt = 'Preparando pregunta', ...parts } = question;
  const exercise = choiceExercise({ ...parts, epigraphId, prompt, random });
  return placedExercise(exercise, {
    epigraphId,
    modelId: parts.model,
    params: typeof params === 'function' ? params() : params,
  });
}
