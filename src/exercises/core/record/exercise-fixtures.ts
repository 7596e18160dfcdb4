/** Small exercises for tests. The first option is the right one unless a test says otherwise. */
import type { ExerciseGeneration, MultipleChoiceExercise, OptionValue } from './exercise';

export const commonFields = {
  id: 'sample',
  prompt: '¿Cuánto es?',
  feedback: { correct: 'Eso es.', incorrect: 'Casi.' },
  skills: ['sample.skill'],
};

/**
 * Ids follow the position, option-0, option-1 and so on. The extra fields are spread last, so they
 * can replace any default, including correctOptionId.
 */
export function sampleChoice(
  values: readonly (OptionValue | string)[],
  more: Partial<MultipleChoiceExercise> = {},
): MultipleChoiceExercise {
  return {
    ...commonFields,
    type: 'multiple-choice',
    options: values.map((value, index) => ({
      id: `option-${index}`,
      ...(typeof value === 'string' ? { text: value } : value),
    })),
    correctOptionId: 'option-0',
    ...more,
  };
}

/**
 * Returns only the generation part, to be spread into an exercise or passed as the extra fields of
 * sampleChoice.
 */
export function generatedBy(generatorId: string, params: ExerciseGeneration['params'] = {}) {
  return { generation: { generatorId, params } };
}

/** "3/4" as an option value. */
export function fractionOption(written: string): OptionValue {
  return { fraction: fractionOf(written) };
}

export function fractionOf(written: string) {
  // A missing part becomes NaN instead of undefined, so "3" gives 3 over NaN, which still has the
  // type of a fraction but no usable value.
  const [numerator = Number.NaN, denominator = Number.NaN] = written.split('/').map(Number);
  return { numerator, denominator };
}
