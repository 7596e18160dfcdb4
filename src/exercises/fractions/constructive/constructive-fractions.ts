/**
 * Makes a new fraction exercise of a model, whose numbers the caller has not used yet. When that keeps failing, an
 * exercise written by hand takes its place.
 */
import { validateExercise } from '../../core/checks/exercise-validation';
import { finalizeGeneratedExercise, generateValidated } from '../../core/making/exercise-generation';
import { wholeNumbers } from '../../core/numbers/integers';
import type { GenerationContext, RandomSource } from '../../core/numbers/seeded-random';
import type { Exercise } from '../../core/record/exercise';
import { exerciseModelId } from '../../core/record/exercise-model';
import { buildConsumableNumberBank } from '../builders/number-bank';
import { comparisonFamily } from './comparison-models';
import {
  type ConstructiveFamily,
  type ConstructiveFractionParameters,
  listedParameters,
  withParams,
} from './constructive-family';
import { equivalenceFamily } from './equivalence-models';
import {
  type ConstructiveFractionModel,
  type FractionGenerationRule,
  fractionGenerationRules,
  isConstructiveFractionModel,
} from './fraction-generation-rules';
import { phaseThreeFamily } from './phase-three-models';
import { visualFamily } from './picture-models';
import { transformationFamily } from './transformation-models';
import { phaseFourFamily } from './unlike-denominator-models';

const families: readonly ConstructiveFamily[] = [
  comparisonFamily,
  equivalenceFamily,
  visualFamily,
  phaseFourFamily,
  phaseThreeFamily,
  transformationFamily,
];

export interface ConstructiveFractionOptions extends GenerationContext {
  /** The lesson that begins every exercise id. */
  prefix: string;
  /** Parameter keys that may not come again. */
  excluded?: ReadonlySet<string>;
  /** An exercise of the model that was written by hand. */
  fallback: () => Exercise;
}

type GenerationMode = 'constructive-practice' | 'curated-parameters-practice' | 'predefined-fallback';

export function generateConstructiveFraction(modelId: string, options: ConstructiveFractionOptions): Exercise {
  const { prefix, excluded, key = '', seed = `fallback:${prefix}:${modelId}`, fallback } = options;
  const mode =
    modelId === 'equivalent_fraction_missing_value' ? 'curated-parameters-practice' : 'constructive-practice';
  const isFree = (exercise: Exercise) => !excluded?.has(constructiveParameterKey(exercise));
  return generateValidated(
    (random) => prepared(freeExercise(modelId, prefix, isFree, random), mode, options),
    (exercise) => {
      validateConstructiveFraction(exercise);
      const isAsked = exerciseModelId(exercise) === modelId && isFree(exercise);
      if (!isAsked) throw new Error('Unavailable constructive instance');
    },
    {
      ...options,
      key: `${key}:${modelId}`,
      fallback: () => prepared(fallback(), 'predefined-fallback', { ...options, seed }),
    },
  );
}

/** The drawn exercise or, when its numbers were used already, the first of its model whose numbers were not. */
function freeExercise(
  modelId: string,
  prefix: string,
  isFree: (exercise: Exercise) => boolean,
  random: RandomSource,
): Exercise {
  const [family, model] = familyOf(modelId);
  const build = (parameters: ConstructiveFractionParameters) => {
    const text = (family.parametersText ?? listedParameters)(parameters);
    return family.build(model, parameters, `${prefix}/generated/${model}/${text}`);
  };
  const drawn = build(family.construct(model, random));
  if (isFree(drawn)) return drawn;
  for (const parameters of family.domain(model)) {
    const exercise = build(parameters);
    if (isFree(exercise)) return exercise;
  }
  throw new Error('Constructive domain exhausted');
}

function familyOf(modelId: string | undefined): [ConstructiveFamily, ConstructiveFractionModel] {
  const family = isConstructiveFractionModel(modelId) && families.find(({ owns }) => owns(modelId));
  if (!family) throw new Error('Unsupported constructive model');
  return [family, modelId];
}

/** Completes an exercise to the form that its rule asks for, and finishes it. */
function prepared(exercise: Exercise, generationMode: GenerationMode, context: GenerationContext): Exercise {
  const [family, modelId] = familyOf(exerciseModelId(exercise));
  const complete = applyInputContract(family.prepare?.(exercise, modelId) ?? exercise);
  const coverageCategory = family.category?.(modelId, complete);
  return finalizeGeneratedExercise(
    withParams(complete, { generationMode, ...(coverageCategory === undefined ? {} : { coverageCategory }) }),
    context,
  );
}

const BANK_TOKENS = 6;

/** Fills the number tiles up with neighbours of the answer and small numbers. */
export function applyInputContract(exercise: Exercise): Exercise {
  if (exercise.type !== 'fraction-input' && exercise.type !== 'mixed-number-input') return exercise;
  const { expected, numberBank = [] } = exercise;
  const terms = [...('whole' in expected ? [expected.whole] : []), expected.numerator, expected.denominator];
  const neighbours = terms.flatMap((term) => [term - 1, term + 1]);
  const candidates = [...numberBank, ...neighbours, ...wholeNumbers(1, 60)];
  return { ...exercise, numberBank: buildConsumableNumberBank(terms, candidates, BANK_TOKENS) };
}

/** A text that is equal for exercises with the same numbers; the order counts only where it changes the question. */
export function constructiveParameterKey(exercise: Exercise): string {
  const { generation } = exercise;
  if (!generation) throw new Error('Missing generation data');
  const modelId = exerciseModelId(exercise);
  const family = families.find(({ owns }) => owns(modelId ?? ''));
  if (family?.identity) return family.identity(exercise);

  const { params } = generation;
  const { numerator, denominator, factor, divisor } = params;
  const left = [params.leftNumerator, params.leftDenominator];
  const right = [params.rightNumerator, params.rightDenominator];
  if (modelId === 'operate_unlike_denominators.add' || modelId === 'compare_fractions.cross-products') {
    const order = ([a, b]: typeof left, [c, d]: typeof left) => Number(b) - Number(d) || Number(a) - Number(c);
    return JSON.stringify([modelId, [left, right].sort(order)]);
  }
  return JSON.stringify([modelId, numerator, denominator, factor, divisor, ...left, ...right]);
}

/** Throws when an exercise leaves what the rules allow its model. */
export function validateConstructiveFraction(exercise: Exercise): void {
  const [family, modelId] = familyOf(exerciseModelId(exercise));
  const { answerOptions, correctOptions = 1 }: FractionGenerationRule = fractionGenerationRules[modelId];
  validateExercise(
    exercise,
    answerOptions === null ? undefined : { optionCount: answerOptions, correctCount: correctOptions },
  );
  family.validate(modelId, exercise);
}
