/** The last step of every generator: completes an exercise, checks it, shuffles its options and words it. */

import { validateExercise } from '../checks/exercise-validation';
import { applyEditorialConfig, gradeExerciseConfigs } from '../editorial/editorial-config';
import { isWholeWithin } from '../numbers/integers';
import {
  GENERATION_RULES_VERSION,
  type GenerationContext,
  generationRandom,
  type RandomSource,
  shuffled,
} from '../numbers/seeded-random';
import type { Exercise, ExerciseParams, OptionContract } from '../record/exercise';
import { exerciseModelId, modelAnswerPolicies } from '../record/exercise-model';

// Generators find them here; they are defined with the other sources because the checks need them, too.
export { GENERATION_RULES_VERSION, generationRandom };

/** Their options have an order of their own, such as "<", "=" and ">". */
const neverShuffledModels = new Set([
  'compare_whole_numbers',
  'compare_fractions.same-denominator',
  'compare_fractions.same-numerator',
  'compare_fractions.cross-products',
  'compare_fractions.number-line-visual',
  'classify_proper_improper',
]);

const defaultContracts: Readonly<Record<string, OptionContract>> = {
  decimal_place_value: { optionCount: 4, correctCount: 2 },
  decimal_order: { optionCount: 4, correctCount: 1 },
  'fraction_word_problem.part': { optionCount: 4, correctCount: 1 },
  'fraction_word_problem.total': { optionCount: 4, correctCount: 1 },
};

/**
 * Gives the exercise in its final form. Options are shuffled only when a context is given. A finished exercise may
 * come back to be shuffled for a session: nothing else about it changes.
 */
export function finalizeGeneratedExercise<Kind extends Exercise>(
  exercise: Kind,
  context?: GenerationContext,
  contract?: OptionContract,
): Kind {
  const modelId = exerciseModelId(exercise);
  const demands = contract ?? (modelId === undefined ? undefined : defaultContracts[modelId]);
  const completed = complete(exercise, modelId, context);
  validateExercise(completed, demands);
  const result = context ? withShuffledOptions(completed, modelId, context) : completed;
  validateExercise(result, demands);
  return applyEditorialConfig(result, gradeExerciseConfigs, { deferIfUnresolved: true }) as Kind;
}

function complete(exercise: Exercise, modelId: string | undefined, context: GenerationContext = {}): Exercise {
  const { generation } = exercise;
  const answerPolicy = exercise.answerPolicy ?? modelAnswerPolicies[modelId ?? ''] ?? 'EXACT';
  if (!generation || modelId === undefined) return { ...exercise, answerPolicy };
  return {
    ...exercise,
    answerPolicy,
    generation: {
      ...generation,
      params: { ...generation.params, ...recordedParams(exercise) },
      modelId,
      rulesVersion: generation.rulesVersion ?? GENERATION_RULES_VERSION,
      ...(context.seed === undefined ? {} : { seed: context.seed }),
      ...(context.key === undefined ? {} : { contextKey: context.key }),
    },
  };
}

/** What an exercise shows, as parameters: wording conditions and repetition keys read them. */
export function recordedParams(exercise: Exercise): ExerciseParams {
  const choice = exercise.type === 'multiple-choice' ? exercise : undefined;
  const pair = exercise.type === 'equivalent-fraction-missing-value' ? exercise : undefined;
  return {
    ...(exercise.support === undefined ? {} : { support: exercise.support }),
    ...(choice?.optionLayout === undefined ? {} : { optionLayout: choice.optionLayout }),
    ...flattened('numberLinePresentation', exercise.numberLinePresentation),
    ...flattened('divisionDividend', exercise.decimalDivisionPresentation?.dividend),
    ...flattened('divisionDivisor', exercise.decimalDivisionPresentation?.divisor),
    ...flattened('decimalPresentation', exercise.decimalPresentation),
    ...flattened('visual', exercise.visual),
    ...flattened('visual', choice?.mixedNumberVisual),
    ...flattened('leftVisual', pair?.left.visual),
    ...flattened('rightVisual', pair?.right.visual),
    ...flattened('numberPresentation', choice?.numberPresentation),
  };
}

/** The fields of a record as parameters: "visual.totalParts", lists joined by commas. */
export function flattened(prefix: string, record: object = {}): ExerciseParams {
  return Object.fromEntries(
    Object.entries(record)
      .map(([name, value]) => [`${prefix}.${name}`, Array.isArray(value) ? value.join(',') : value])
      .filter(([, value]) => typeof value === 'number' || typeof value === 'string'),
  );
}

function withShuffledOptions(exercise: Exercise, modelId: string | undefined, context: GenerationContext): Exercise {
  const { generation } = exercise;
  const keepsOrder = generation?.optionOrder === 'fixed' || (modelId !== undefined && neverShuffledModels.has(modelId));
  if (exercise.type !== 'multiple-choice' || keepsOrder) return exercise;
  const key = [context.key ?? '', modelId ?? '', exercise.id].join(':');
  return {
    ...exercise,
    options: shuffled(exercise.options, generationRandom({ ...context, key })),
    ...(generation && { generation: { ...generation, optionOrder: 'shuffle' } }),
  };
}

/**
 * Builds until an exercise, or a list of them, passes the check. All attempts draw from one source, each going on where the last stopped.
 * When none passes, the fallback must; only with `production` false is that an error.
 */
export function generateValidated<Made>(
  build: (random: RandomSource, attempt: number) => Made,
  check: (made: Made) => void,
  context: GenerationContext & { fallback: () => Made },
): Made {
  const { maxAttempts = 8, production = true, fallback } = context;
  if (!isWholeWithin(maxAttempts, 1, 100)) throw new Error('Invalid generation retry limit');
  const random = generationRandom(context);
  let cause: unknown;
  for (let attempt = 0; attempt < maxAttempts; attempt += 1) {
    try {
      const exercise = build(random, attempt);
      check(exercise);
      return exercise;
    } catch (error) {
      cause = error;
    }
  }
  if (!production) throw new Error(`Exercise generation failed after ${maxAttempts} attempts`, { cause });
  const exercise = fallback();
  check(exercise);
  return exercise;
}
