/**
 * Sums and differences of fractions with different denominators. How the denominators are related is drawn first, then
 * whether a sum stays below 1, reaches it or passes it.
 */

import { type Check, checkSaying, recordsAll } from '../../core/checks/exercise-family';
import { lcm } from '../../core/numbers/fraction-math';
import { isWholeWithin } from '../../core/numbers/integers';
import type { RandomSource } from '../../core/numbers/seeded-random';
import type { FractionValue } from '../../core/numbers/values';
import type { Exercise } from '../../core/record/exercise';
import { correctOption } from '../../core/record/exercise-model';
import { completeUnlikeOptions, operateUnlikeDenominators } from '../builders/operations';
import {
  type ConstructiveFamily,
  type ConstructiveFractionParameters,
  drawsSaying,
  type FractionPair,
  hasPolicyOfItsModel,
  isProperFraction,
  optionsTellValue,
  properPairs,
  sameTerms,
} from './constructive-family';
import { fractionGenerationRules as rules } from './fraction-generation-rules';
import { besideOne, denominatorRelationship, fractionDenominatorPairs } from './phase-three-models';

/**
 * Pairs of fractions are drawn in stages or listed in full, built into a multiple-choice exercise,
 * completed with the derivation of the result, and checked. The derivation is the link between the
 * last two steps: prepareUnlike writes it into the generation parameters, and validateUnlike
 * computes it again from the card and compares. An exercise therefore has to be prepared before it
 * can be validated. The result keeps the least common denominator and is not reduced: 1/2 + 1/6 is
 * 4/6.
 */
export const phaseFourModels = ['operate_unlike_denominators.add', 'operate_unlike_denominators.subtract'] as const;
type PhaseFourModel = (typeof phaseFourModels)[number];

/**
 * Read for ownership, for building and for validation, so the three cannot disagree about which
 * operation belongs to a model.
 */
const operations = {
  'operate_unlike_denominators.add': 'add',
  'operate_unlike_denominators.subtract': 'subtract',
} as const;

const { among } = drawsSaying('Invalid constructive selection', 'Empty constructive domain');
const demand: Check = checkSaying('Invalid constructive parameters: ');

export const phaseFourFamily: ConstructiveFamily<PhaseFourModel> = {
  owns: (modelId): modelId is PhaseFourModel => Object.hasOwn(operations, modelId),
  construct: constructUnlike,
  domain: unlikeDomain,
  build: buildUnlike,
  prepare: prepareUnlike,
  validate: validateUnlike,
};

/**
 * Each stage narrows the next: a relation between denominators, a pair of denominators, then the
 * numerators. Drawing at once from the whole domain would instead favour relations and sums that
 * have many pairs.
 */
export function constructUnlike(modelId: PhaseFourModel, random: RandomSource): FractionPair {
  const rule = rules[modelId];
  const { denominator, right } = among(random, fractionDenominatorPairs(among(random, rule.categories), rule));
  const operands = operandsOver(modelId, denominator, right);
  if (modelId === 'operate_unlike_denominators.subtract') return among(random, operands);
  // Some denominators cannot reach every category: 1/2 with thirds gives 5/6 or 7/6, but never 1.
  // Only categories that occur are drawn, or the last selection could be left with no pair.
  const reached = new Set(operands.map(sumCategory));
  const category = among(
    random,
    rules[modelId].resultCategories.filter((each) => reached.has(each)),
  );
  return among(
    random,
    operands.filter((pair) => sumCategory(pair) === category),
  );
}

/**
 * Passes undefined where constructUnlike passes the relation it has drawn. Both go through
 * operandsOver, so the same condition on differences applies to both.
 */
export function* unlikeDomain(modelId: PhaseFourModel): Iterable<FractionPair> {
  for (const { denominator, right } of fractionDenominatorPairs(undefined, rules[modelId])) {
    yield* operandsOver(modelId, denominator, right);
  }
}

/** Differences stay above 0. */
function operandsOver(modelId: PhaseFourModel, denominator: number, rightDenominator: number): FractionPair[] {
  // Cross products compare the fractions in whole numbers, without rounding. 3/4 and 2/3 stay, as
  // 9 > 8; 1/2 and 2/3 go, as 3 < 4; the equal 1/2 and 2/4 go too, as 4 is not above 4.
  const pairs = [...properPairs(denominator, rightDenominator)];
  return modelId === 'operate_unlike_denominators.add'
    ? pairs
    : pairs.filter(({ numerator, right }) => numerator * rightDenominator > right * denominator);
}

/**
 * Uses the product of the denominators, not the least common one, which makes no difference beside
 * 1: 1/2 + 3/6 is 12/12 here and 6/6 in derivation, both equal to one.
 */
function sumCategory({ numerator, denominator, right, rightDenominator }: FractionPair) {
  return besideOne(numerator * rightDenominator + right * denominator, denominator * rightDenominator, [
    'below-one',
    'equal-one',
    'above-one',
  ]);
}

export function buildUnlike(
  modelId: PhaseFourModel,
  { numerator, denominator, right, rightDenominator }: ConstructiveFractionParameters,
  id: string,
): Exercise {
  // The parameter type is shared with models that have a single fraction, so the second operand is
  // optional there and has to be ruled in before it is used.
  if (right === undefined || rightDenominator === undefined) throw new Error('Missing unlike operand');
  return operateUnlikeDenominators({
    id,
    left: { numerator, denominator },
    right: { numerator: right, denominator: rightDenominator },
    operation: operations[modelId],
    optionCount: 4,
  });
}

/** Completes the options, and records how the result comes about. */
export function prepareUnlike(exercise: Exercise): Exercise {
  // Returns a copy and leaves the given exercise as it was. The steps are spread last, so they
  // replace recorded parameters of the same name.
  const { generation } = exercise;
  if (exercise.type !== 'multiple-choice' || !generation) throw new Error('Missing unlike exercise');
  const steps = derivation(exercise);
  const result = { numerator: steps.resultNumerator, denominator: steps.resultDenominator };
  return {
    ...exercise,
    options: completeUnlikeOptions(exercise.options, result),
    generation: { ...generation, params: { ...generation.params, ...steps } },
  };
}

/**
 * For 1/4 + 5/6 the common denominator is 12, the factors are 3 and 2, the numerators 3 and 10,
 * and the result 13/12, above one. The property names become the names of the recorded parameters.
 */
export function derivation(exercise: Exercise) {
  if (exercise.type !== 'multiple-choice' || exercise.math?.kind !== 'fraction-operation') {
    throw new Error('Missing unlike operation');
  }
  const { left, right, operation } = exercise.math;
  const commonDenominator = lcm(left.denominator, right.denominator);
  const leftExpansionFactor = commonDenominator / left.denominator;
  const rightExpansionFactor = commonDenominator / right.denominator;
  const leftConvertedNumerator = left.numerator * leftExpansionFactor;
  const rightConvertedNumerator = right.numerator * rightExpansionFactor;
  const resultNumerator = leftConvertedNumerator + (operation === 'add' ? 1 : -1) * rightConvertedNumerator;
  // A difference is labelled positive without a look at its sign. That it is above 0 rests on the
  // filter in operandsOver and on the check in validateUnlike.
  return {
    commonDenominator,
    leftExpansionFactor,
    rightExpansionFactor,
    leftConvertedNumerator,
    rightConvertedNumerator,
    resultNumerator,
    resultDenominator: commonDenominator,
    denominatorCategory: denominatorRelationship(left.denominator, right.denominator),
    resultCategory:
      operation === 'subtract'
        ? 'positive'
        : besideOne(resultNumerator, commonDenominator, ['below-one', 'equal-one', 'above-one']),
  };
}

/**
 * Relies on the card for the operands and recomputes the rest, so options and recorded parameters
 * are measured against the same numbers.
 */
export function validateUnlike(modelId: PhaseFourModel, exercise: Exercise): void {
  if (exercise.type !== 'multiple-choice' || exercise.math?.kind !== 'fraction-operation') {
    throw new Error('Incorrect unlike interaction');
  }
  const { left, right, operation } = exercise.math;
  const rule = rules[modelId];
  const isOperand = (fraction: FractionValue) =>
    isProperFraction(fraction) && isWholeWithin(fraction.denominator, ...rule.denominator);
  const steps = derivation(exercise);
  demand(hasPolicyOfItsModel(exercise) && operation === operations[modelId], modelId);
  demand(isOperand(left) && isOperand(right) && left.denominator !== right.denominator, modelId);
  demand(steps.commonDenominator <= rule.maximumLCM && steps.resultNumerator > 0, modelId);
  demand(exercise.options.length === rule.answerOptions, modelId);

  const result = { numerator: steps.resultNumerator, denominator: steps.resultDenominator };
  // Equal value is not enough for the correct option: for 1/2 + 1/6 it has to be 4/6, not 2/3. If
  // no correct option with a fraction is found, the condition below fails.
  const answer = correctOption(exercise)?.fraction;
  demand(optionsTellValue(exercise, result) && answer && sameTerms(answer, result), modelId);
  // prepareUnlike adds only the steps, so these five values must already be among the parameters
  // when the exercise arrives there.
  const shown = {
    leftNumerator: left.numerator,
    leftDenominator: left.denominator,
    rightNumerator: right.numerator,
    rightDenominator: right.denominator,
    operation,
  };
  demand(recordsAll(exercise.generation?.params ?? {}, { ...shown, ...steps }), modelId);
}
