/** What the families of constructive fraction models have in common: their parameters, operations and draws. */
import { fractionsEquivalent, isValidFraction } from '../../core/numbers/fraction-math';
import { wholeNumbers } from '../../core/numbers/integers';
import type { RandomSource } from '../../core/numbers/seeded-random';
import type { FractionValue } from '../../core/numbers/values';
import type { Exercise, ExerciseParams, MultipleChoiceExercise } from '../../core/record/exercise';
import { exerciseModelId, modelAnswerPolicies } from '../../core/record/exercise-model';
import type { ConstructiveFractionModel } from './fraction-generation-rules';

/** What one exercise is made of. Each family tells which fields its models use, and what for. */
export interface ConstructiveFractionParameters {
  numerator: number;
  denominator: number;
  factor?: number;
  sourceFactor?: number;
  whole?: number;
  /** The second numerator, or the second denominator where the numerator is shared. */
  right?: number;
  rightDenominator?: number;
  configurationId?: string;
  missing?: 'numerator' | 'denominator';
  visualKind?: 'circle' | 'square' | 'rectangle' | 'set';
  rows?: number;
  columns?: number;
  arrangement?: 'grouped' | 'separated';
}

export type FractionPair = Required<
  Pick<ConstructiveFractionParameters, 'numerator' | 'denominator' | 'right' | 'rightDenominator'>
>;

export interface ConstructiveFamily<Model extends ConstructiveFractionModel = ConstructiveFractionModel> {
  owns(modelId: string): modelId is Model;
  construct(modelId: Model, random: RandomSource): ConstructiveFractionParameters;
  /** Every set that `construct` can draw, each once and made only when its turn comes. */
  domain(modelId: Model): Iterable<ConstructiveFractionParameters>;
  build(modelId: Model, parameters: ConstructiveFractionParameters, id: string): Exercise;
  /** Completes an exercise to the form that its rule asks for, also one that was written by hand. */
  prepare?(exercise: Exercise, modelId: Model): Exercise;
  /** What the wording of the exercise hangs on. */
  category?(modelId: Model, exercise: Exercise): string;
  /** Equal for exercises made of the same parameters, where their own record does not tell. */
  identity?(exercise: Exercise): string;
  validate(modelId: Model, exercise: Exercise): void;
  /** The parameters in an exercise id; `listedParameters` when absent. */
  parametersText?(parameters: ConstructiveFractionParameters): string;
}

export function listedParameters(parameters: ConstructiveFractionParameters): string {
  const { numerator, denominator, factor, whole, right, rightDenominator } = parameters;
  return [numerator, denominator, factor, whole, right, rightDenominator]
    .filter((value) => value !== undefined)
    .join('-');
}

/** The exercise with more recorded of it. One without a record stays without. */
export function withParams<Kind extends Exercise>(exercise: Kind, params: ExerciseParams): Kind {
  const { generation } = exercise;
  return generation
    ? { ...exercise, generation: { ...generation, params: { ...generation.params, ...params } } }
    : exercise;
}

export function hasPolicyOfItsModel(exercise: Exercise): boolean {
  return exercise.answerPolicy === modelAnswerPolicies[exerciseModelId(exercise) ?? ''];
}

/** Every two proper fractions over two denominators. */
export function* properPairs(denominator: number, rightDenominator: number): Iterable<FractionPair> {
  for (const numerator of wholeNumbers(1, denominator - 1)) {
    for (const right of wholeNumbers(1, rightDenominator - 1)) {
      yield { numerator, denominator, right, rightDenominator };
    }
  }
}

export function sameTerms(a: FractionValue, b: FractionValue): boolean {
  return a.numerator === b.numerator && a.denominator === b.denominator;
}

/** Above 0 and below 1. */
export function isProperFraction(fraction: FractionValue): boolean {
  return isValidFraction(fraction) && fraction.numerator > 0 && fraction.numerator < fraction.denominator;
}

/** Whether exactly the fractions worth this much are right, and the wrong ones are all worth different amounts. */
export function optionsTellValue(exercise: MultipleChoiceExercise, value: FractionValue): boolean {
  const right = correctIds(exercise);
  const wrong: FractionValue[] = [];
  for (const { id, fraction } of exercise.options) {
    if (!fraction) throw new Error('Missing fraction option');
    if (right.includes(id) !== fractionsEquivalent(fraction, value)) return false;
    if (right.includes(id)) continue;
    if (wrong.some((other) => fractionsEquivalent(other, fraction))) return false;
    wrong.push(fraction);
  }
  return true;
}

export function correctIds({ correctOptionId, correctOptionIds = [correctOptionId] }: MultipleChoiceExercise) {
  return correctOptionIds;
}

/** Uniform draws that fail with the words of their family. */
export function drawsSaying(invalidDraw: string, missingEntry = invalidDraw) {
  const between = (random: RandomSource, min: number, max: number): number => {
    const draw = random();
    if (!(draw >= 0 && draw < 1) || max < min) throw new Error(invalidDraw);
    return min + Math.floor(draw * (max - min + 1));
  };
  const among = <Entry>(random: RandomSource, entries: readonly Entry[]): Entry => {
    const entry = entries[between(random, 0, entries.length - 1)];
    if (entry === undefined) throw new Error(missingEntry);
    return entry;
  };
  return { between, among };
}
