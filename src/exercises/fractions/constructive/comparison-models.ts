/** Which sign stands between two proper fractions of one denominator, of one numerator, or of neither. */

import { type Check, checkSaying } from '../../core/checks/exercise-family';
import { once } from '../../core/making/once';
import { isWholeWithin, wholeNumbers } from '../../core/numbers/integers';
import type { RandomSource } from '../../core/numbers/seeded-random';
import type { FractionValue } from '../../core/numbers/values';
import type { Exercise } from '../../core/record/exercise';
import { correctOption } from '../../core/record/exercise-model';
import { compareFractions } from '../builders/comparison';
import {
  type ConstructiveFamily,
  type ConstructiveFractionParameters,
  drawsSaying,
  type FractionPair,
  hasPolicyOfItsModel,
  isProperFraction,
  properPairs,
} from './constructive-family';
import { fractionGenerationRules } from './fraction-generation-rules';

/**
 * The keys are both the list of models that this family owns and the source of the
 * `ComparisonModel` type. A model added here must also get a case in `construct`, `domain` and
 * `keepsRule`.
 */
const strategies = {
  'compare_fractions.cross-products': 'cross-products',
  'compare_fractions.same-denominator': 'same-denominator',
  'compare_fractions.same-numerator': 'same-numerator',
} as const;
type ComparisonModel = keyof typeof strategies;

const crossProducts = fractionGenerationRules['compare_fractions.cross-products'];
const sameDenominator = fractionGenerationRules['compare_fractions.same-denominator'];
const sameNumerator = fractionGenerationRules['compare_fractions.same-numerator'];

/**
 * `between` refuses a draw outside 0 up to but not including 1, and a range whose maximum lies
 * below its minimum. The limits in `construct` are therefore chosen so that the next range is
 * never empty.
 */
const { between, among } = drawsSaying('Invalid random source', 'Missing cross-products parameters');
/**
 * The written type is needed: TypeScript narrows after a call to an assertion function only when
 * its name is declared with an explicit type. `validate` relies on that to read `math.left`.
 */
const demand: Check = checkSaying('Invalid constructive parameters: ');

export const comparisonFamily: ConstructiveFamily<ComparisonModel> = {
  // `Object.hasOwn` keeps inherited names such as `toString` from passing as a model.
  owns: (modelId): modelId is ComparisonModel => Object.hasOwn(strategies, modelId),
  construct,
  domain,
  build: (modelId, parameters, id) =>
    compareFractions({ id, ...operandsOf(modelId, parameters), strategy: strategies[modelId], support: 'low' }),
  validate,
};

/**
 * The order and number of draws are part of the result: changing them gives another exercise for
 * the same seed.
 */
function construct(modelId: ComparisonModel, random: RandomSource): ConstructiveFractionParameters {
  switch (modelId) {
    case 'compare_fractions.cross-products':
      // The inner draw picks a relation, the outer one a pair that has it.
      return among(random, among(random, crossProductsByRelation()));
    case 'compare_fractions.same-denominator': {
      const relation = among(random, sameDenominator.relations);
      const [min, max] = sameDenominator.denominator;
      // Two different proper numerators need a denominator of at least 3. Starting one above the
      // minimum keeps a minimum of 2 from giving the next draw the empty range 1 to 0.
      const denominator = between(random, min + 1, max);
      // Stopping at `denominator - 2` leaves room for a larger numerator. Over 5 this draws 1 to
      // 3, and after a 3 the larger one can still be 4.
      const smaller = between(random, 1, denominator - 2);
      const larger = between(random, smaller + 1, denominator - 1);
      return overOneDenominator(relation, denominator, smaller, larger);
    }
    case 'compare_fractions.same-numerator': {
      const relation = among(random, sameNumerator.relations);
      const numerator = between(random, ...sameNumerator.numerator);
      // Both denominators lie above the numerator, so both fractions stay below 1. The smaller one
      // stops before the maximum to leave room for the larger.
      const smaller = between(random, numerator + 1, sameNumerator.maximumDenominator - 1);
      const larger = between(random, smaller + 1, sameNumerator.maximumDenominator);
      return withOneNumerator(relation, numerator, smaller, larger);
    }
  }
}

/**
 * With 2 and 5 over 7, `<` gives 2/7 and 5/7, and `>` swaps them. `right` is a numerator here.
 */
function overOneDenominator(relation: '<' | '>', denominator: number, smaller: number, larger: number) {
  const [numerator, right] = relation === '<' ? [smaller, larger] : [larger, smaller];
  return { numerator, denominator, right };
}

/**
 * The larger denominator makes the smaller fraction, so the order is the reverse of the one for
 * numerators. With numerator 2 and denominators 3 and 5, `<` gives 2/5 and 2/3. `right` is a
 * denominator here.
 */
function withOneNumerator(relation: '<' | '>', numerator: number, smaller: number, larger: number) {
  const [denominator, right] = relation === '<' ? [larger, smaller] : [smaller, larger];
  return { numerator, denominator, right };
}

// Every set of parameters

function* domain(modelId: ComparisonModel): Iterable<ConstructiveFractionParameters> {
  switch (modelId) {
    case 'compare_fractions.cross-products':
      yield* crossProductDomain();
      return;
    case 'compare_fractions.same-denominator':
      for (const denominator of wholeNumbers(...sameDenominator.denominator)) {
        for (const [smaller, larger] of ascendingPairs(1, denominator - 1)) {
          // Both relations of a pair are yielded, since 2/7 with 5/7 and 5/7 with 2/7 count as
          // different questions.
          for (const relation of sameDenominator.relations) {
            yield overOneDenominator(relation, denominator, smaller, larger);
          }
        }
      }
      return;
    case 'compare_fractions.same-numerator':
      for (const numerator of wholeNumbers(...sameNumerator.numerator)) {
        // The order of the loops matters to `freeExercise`, which takes the first unused set: all
        // pairs of one relation come before those of the next.
        for (const relation of sameNumerator.relations) {
          for (const [smaller, larger] of ascendingPairs(numerator + 1, sameNumerator.maximumDenominator)) {
            yield withOneNumerator(relation, numerator, smaller, larger);
          }
        }
      }
  }
}

/**
 * From 1 to 3 it yields 1 and 2, 1 and 3, 2 and 3. Equal numbers never pair up, so neither model
 * that uses it gets two equal fractions.
 */
function* ascendingPairs(min: number, max: number): Iterable<[smaller: number, larger: number]> {
  for (const smaller of wholeNumbers(min, max - 1)) {
    for (const larger of wholeNumbers(smaller + 1, max)) yield [smaller, larger];
  }
}

export function* crossProductDomain(): Iterable<FractionPair> {
  const { denominator: range, maximumCrossProduct } = crossProducts;
  for (const denominator of wholeNumbers(...range)) {
    for (const rightDenominator of wholeNumbers(...range)) {
      // Equal denominators would make it a question of the same-denominator model, and `keepsRule`
      // refuses them. Both orders of two different denominators do occur.
      if (rightDenominator === denominator) continue;
      for (const pair of properPairs(denominator, rightDenominator)) {
        // The limit holds for the larger product: 3/4 and 5/6 give 18 and 20, so 20 is compared
        // with it.
        if (largestCrossProduct(operandsOf('compare_fractions.cross-products', pair)) <= maximumCrossProduct)
          yield pair;
      }
    }
  }
}

/** Equal fractions are rare: the relation is drawn before them, so that a third of the questions has them. */
const crossProductsByRelation = once((): readonly (readonly FractionPair[])[] => {
  const pairs = [...crossProductDomain()];
  // The relations stand at the same indexes as their pairs, which the filter below depends on.
  const relations = pairs.map((pair) => relationOf(operandsOf('compare_fractions.cross-products', pair)));
  return crossProducts.relations.map((relation) => pairs.filter((_, index) => relations[index] === relation));
});

interface Operands {
  left: FractionValue;
  right: FractionValue;
}

/**
 * Multiplying both fractions by both positive denominators keeps their order and avoids rounding.
 * For 2/3 and 3/5 the products are 10 and 9, so the left fraction is larger.
 */
function crossProductsOf({ left, right }: Operands) {
  return [left.numerator * right.denominator, right.numerator * left.denominator] as const;
}

function largestCrossProduct(operands: Operands): number {
  return Math.max(...crossProductsOf(operands));
}

function relationOf(operands: Operands) {
  const [first, second] = crossProductsOf(operands);
  return first < second ? '<' : first > second ? '>' : '=';
}

// Exercises

/** `right` is the other numerator, or the other denominator where both fractions have one numerator. */
function operandsOf(modelId: ComparisonModel, parameters: ConstructiveFractionParameters): Operands {
  const { numerator, denominator, right, rightDenominator } = parameters;
  const left = { numerator, denominator };
  if (modelId === 'compare_fractions.cross-products') {
    if (right === undefined || rightDenominator === undefined) throw new Error('Missing cross-products operand');
    return { left, right: { numerator: right, denominator: rightDenominator } };
  }
  if (right === undefined) throw new Error('Missing comparison operand');
  // The parameters 2, 7 and 5 mean 2/7 and 2/5 with a shared numerator, but 2/7 and 5/7 with a
  // shared denominator.
  const sharesNumerator = modelId === 'compare_fractions.same-numerator';
  return { left, right: sharesNumerator ? { numerator, denominator: right } : { numerator: right, denominator } };
}

function validate(modelId: ComparisonModel, exercise: Exercise): void {
  const { math } = exercise;
  demand(hasPolicyOfItsModel(exercise), modelId);
  // This must come before the checks below, which read the fractions and options that it narrows
  // to.
  demand(exercise.type === 'multiple-choice' && math?.kind === 'fraction-comparison', modelId);
  demand(isProperFraction(math.left) && isProperFraction(math.right) && keepsRule(modelId, math), modelId);
  demand(exercise.options.map(({ text }) => text).join() === '<,=,>', modelId);
  // The sign is worked out again from the fractions, so a wrongly marked option is refused.
  demand(correctOption(exercise)?.text === relationOf(math), modelId);
}

function keepsRule(modelId: ComparisonModel, { left, right }: Operands): boolean {
  switch (modelId) {
    case 'compare_fractions.cross-products':
      return (
        left.denominator !== right.denominator &&
        isWholeWithin(left.denominator, ...crossProducts.denominator) &&
        isWholeWithin(right.denominator, ...crossProducts.denominator) &&
        largestCrossProduct({ left, right }) <= crossProducts.maximumCrossProduct
      );
    case 'compare_fractions.same-denominator':
      return left.denominator === right.denominator && isWholeWithin(left.denominator, ...sameDenominator.denominator);
    case 'compare_fractions.same-numerator':
      // An upper limit is enough for the denominators, because `validate` has already found both
      // fractions proper and their denominators thus lie above the numerator.
      return (
        left.numerator === right.numerator &&
        isWholeWithin(left.numerator, ...sameNumerator.numerator) &&
        Math.max(left.denominator, right.denominator) <= sameNumerator.maximumDenominator
      );
  }
}
