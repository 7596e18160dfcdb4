/**
 * Divisors, denominators and like fractions: common divisor, least common denominator, a fraction beside 1, and sums and
 * differences over one denominator. A category is drawn first, so that each comes up as often as the others.
 */

import { type Check, checkSaying, recordsAll } from '../../core/checks/exercise-family';
import { gcd, lcm } from '../../core/numbers/fraction-math';
import { isPositiveInteger, isWholeWithin, wholeNumbers } from '../../core/numbers/integers';
import type { RandomSource } from '../../core/numbers/seeded-random';
import type { FractionValue } from '../../core/numbers/values';
import type { Exercise, ExerciseOption, ExerciseParams, MultipleChoiceExercise } from '../../core/record/exercise';
import { correctOption } from '../../core/record/exercise-model';
import { classifyProperImproper } from '../builders/comparison';
import { chooseLeastCommonDenominator, operateLikeDenominators } from '../builders/operations';
import { coprimeNumerators } from '../builders/practice-fractions';
import { chooseCommonDivisor } from '../builders/simplification';
import {
  type ConstructiveFamily,
  type ConstructiveFractionParameters,
  drawsSaying,
  hasPolicyOfItsModel,
  isProperFraction,
  sameTerms,
} from './constructive-family';
import { type Range, fractionGenerationRules as rules } from './fraction-generation-rules';

/**
 * Both the type and the `owns` test come from this list. An id added here must also be a key of
 * the generation rules and get its own case in the two switches below, since neither has a
 * default.
 */
export const phaseThreeModels = [
  'choose_common_divisor',
  'choose_least_common_denominator',
  'classify_proper_improper',
  'operate_like_denominators.add',
  'operate_like_denominators.subtract',
] as const;
type PhaseThreeModel = (typeof phaseThreeModels)[number];

const { between, among } = drawsSaying('Invalid constructive random range', 'Empty constructive domain');
const demand: Check = checkSaying('Invalid constructive parameters: ');

export const phaseThreeFamily: ConstructiveFamily<PhaseThreeModel> = {
  owns: (modelId): modelId is PhaseThreeModel => (phaseThreeModels as readonly string[]).includes(modelId),
  construct: constructPhaseThree,
  domain: phaseThreeDomain,
  build: buildPhaseThree,
  // The two functions take their arguments in opposite order, so this hook is wrapped while the
  // others are passed as they are.
  prepare: (exercise, modelId) => applyPhaseThreeOptionContract(modelId, exercise),
  category: phaseThreeCategory,
  validate: validatePhaseThree,
};

// Denominators

export type DenominatorRelationship = 'divides' | 'shared-factor' | 'coprime';

/**
 * Equal numbers, or a pair with 1 in it, count as `divides` too, because the smaller of the two is
 * then their greatest common divisor.
 */
export function denominatorRelationship(a: number, b: number): DenominatorRelationship {
  const shared = gcd(a, b);
  // This has to come before the test for a shared factor, since a pair in which one divides the
  // other also shares a factor. 3 and 6 share 3, the smaller of them, and give `divides`; 4 and 6
  // share 2 and give `shared-factor`; 3 and 4 share 1 and give `coprime`.
  if (shared === Math.min(a, b)) return 'divides';
  return shared > 1 ? 'shared-factor' : 'coprime';
}

interface DenominatorRule {
  denominator: readonly [number, number];
  maximumLCM: number;
}

/** `right` is the second denominator. */
type DenominatorPair = Required<Pick<ConstructiveFractionParameters, 'numerator' | 'denominator' | 'right'>>;

/**
 * Keyed by the rule object itself, so a row of the rules table is worked out once, while an equal
 * object written anew at each call would be worked out again. The stored list holds the pairs of
 * all categories and is handed out as it is when no category is asked for, which is why it is
 * readonly.
 */
const pairsOfRule = new WeakMap<DenominatorRule, readonly DenominatorPair[]>();

/** Pairs of different denominators, in both orders. */
export function fractionDenominatorPairs(
  category?: DenominatorRelationship,
  rule: DenominatorRule = rules.choose_least_common_denominator,
): readonly DenominatorPair[] {
  const pairs = pairsOfRule.get(rule) ?? allPairs(rule);
  pairsOfRule.set(rule, pairs);
  return category === undefined
    ? pairs
    : pairs.filter(({ denominator, right }) => denominatorRelationship(denominator, right) === category);
}

/**
 * Both loops run over the same denominators, so 4 and 6 appear as 4, 6 and as 6, 4. With a limit
 * of 36 that pair stays, its least common multiple being 12, while 5 and 8 drop out at 40. The
 * numerator 1 only fills the field that the parameters require; the exercise is built from the two
 * denominators alone.
 */
function allPairs({ denominator: range, maximumLCM }: DenominatorRule): DenominatorPair[] {
  const denominators = wholeNumbers(...range);
  return denominators.flatMap((denominator) =>
    denominators
      .filter((right) => right !== denominator && lcm(denominator, right) <= maximumLCM)
      .map((right) => ({ numerator: 1, denominator, right })),
  );
}

// Drawing

/** `right` is the second numerator over the one denominator, or the second denominator of a least common one. */
export function constructPhaseThree(modelId: PhaseThreeModel, random: RandomSource): ConstructiveFractionParameters {
  // All cases draw from the one random source in sequence, so adding, dropping or swapping a draw
  // changes what a given seed leads to.
  switch (modelId) {
    case 'choose_common_divisor': {
      const {
        categories,
        denominator: [min, max],
      } = rules[modelId];
      if (among(random, categories) === 'coprime') {
        const denominator = between(random, min, max);
        return { numerator: among(random, coprimeNumerators(denominator)), denominator };
      }
      // The fraction is built from its divisor, so no draw has to be thrown away. With a largest
      // denominator of 36, a divisor of 5 leaves 2 to 7 parts; 7 parts and a multiple of 3 give
      // 15/35. Capping the divisor at half the maximum guarantees room for two parts, and the true
      // greatest common divisor may be larger than the one drawn: 2 with 4 parts can give 4/8.
      const shared = between(random, 2, Math.floor(max / 2));
      const parts = between(random, 2, Math.floor(max / shared));
      return { numerator: shared * between(random, 1, parts - 1), denominator: shared * parts };
    }
    case 'choose_least_common_denominator':
      // The inner draw picks the category and the outer one a pair within it. The default rule is
      // the same row, so the stored pairs serve here as well.
      return among(random, fractionDenominatorPairs(among(random, rules[modelId].categories)));
    case 'classify_proper_improper': {
      const { categories, denominator: range, maximumNumeratorFactor } = rules[modelId];
      const category = among(random, categories);
      const denominator = between(random, ...range);
      if (category === 'equal-one') return { numerator: denominator, denominator };
      // For fifths, proper numerators run from 1 to 4 and improper ones from 6 to 15. Whole
      // multiples such as 10/5 therefore count as improper; only 5/5 is kept apart.
      const numerator =
        category === 'proper'
          ? between(random, 1, denominator - 1)
          : between(random, denominator + 1, denominator * maximumNumeratorFactor);
      return { numerator, denominator };
    }
    case 'operate_like_denominators.subtract': {
      // The row lists a single category, so the result decides nothing, but whatever the call
      // takes from the random source still belongs to the sequence a seed gives.
      among(random, rules[modelId].categories);
      const denominator = between(random, ...rules[modelId].denominator);
      // The subtrahend stops two short of the denominator, so that a larger proper numerator is
      // left for the next line. For thirds this allows only 2/3 − 1/3, which is why the row starts
      // at 3; for sevenths, a subtrahend of 5 forces 6 as the first numerator.
      const right = between(random, 1, denominator - 2);
      return { numerator: between(random, right + 1, denominator - 1), denominator, right };
    }
    case 'operate_like_denominators.add':
      return constructLikeSum(random);
  }
}

function constructLikeSum(random: RandomSource): ConstructiveFractionParameters {
  const {
    categories,
    denominator: [min, max],
  } = rules['operate_like_denominators.add'];
  const category = among(random, categories);
  // Halves allow only 1/2 + 1/2, which is exactly 1, so the other two categories start one
  // denominator higher.
  const denominator = between(random, category === 'equal-one' ? min : min + 1, max);
  // The ends are narrowed so that a second numerator always exists. Below 1, at least two parts
  // must be missing from the whole; above 1, the first numerator must be at least 2, or the second
  // would have to reach the denominator.
  const numerator = between(random, category === 'above-one' ? 2 : 1, denominator - (category === 'below-one' ? 2 : 1));
  const missing = denominator - numerator;
  if (category === 'equal-one') return { numerator, denominator, right: missing };
  // For 3/7, four parts are missing: 1 to 3 keep the sum below 1, while 5 and 6 take it above. The
  // second fraction stays proper in both cases.
  const right =
    category === 'below-one' ? between(random, 1, missing - 1) : between(random, missing + 1, denominator - 1);
  return { numerator, denominator, right };
}

/**
 * Lists what `constructPhaseThree` can draw, without regard to category. Sums appear in both
 * orders, so 2/7 + 3/7 and 3/7 + 2/7 are separate entries.
 */
export function* phaseThreeDomain(modelId: PhaseThreeModel): Iterable<ConstructiveFractionParameters> {
  if (modelId === 'choose_least_common_denominator') {
    yield* fractionDenominatorPairs();
    return;
  }
  const range: Range = rules[modelId].denominator;
  for (const denominator of wholeNumbers(...range)) {
    const largest =
      modelId === 'classify_proper_improper' ? denominator * rules[modelId].maximumNumeratorFactor : denominator - 1;
    for (const numerator of wholeNumbers(1, largest)) {
      if (modelId === 'choose_common_divisor' || modelId === 'classify_proper_improper') {
        yield { numerator, denominator };
        continue;
      }
      // A subtrahend stays below the first numerator to keep the difference positive: 4/7 allows 1
      // to 3, and 1/7 allows none. An addend only has to be proper.
      const largestRight = modelId === 'operate_like_denominators.add' ? denominator - 1 : numerator - 1;
      for (const right of wholeNumbers(1, largestRight)) yield { numerator, denominator, right };
    }
  }
}

// Exercises

export function buildPhaseThree(
  modelId: PhaseThreeModel,
  { numerator, denominator, right }: ConstructiveFractionParameters,
  id: string,
): Exercise {
  if (modelId === 'classify_proper_improper') return classifyProperImproper(id, { numerator, denominator });
  if (modelId === 'choose_common_divisor') return chooseCommonDivisor({ id, numerator, denominator, support: 'low' });
  // The two models handled above have no second operand, so this test must follow them. From here
  // on `right` is either a denominator or a numerator, depending on the model.
  if (right === undefined) throw new Error('Missing second operand');
  if (modelId === 'choose_least_common_denominator') {
    return chooseLeastCommonDenominator({ id, leftDenominator: denominator, rightDenominator: right, support: 'low' });
  }
  const operation = modelId === 'operate_like_denominators.add' ? 'add' : 'subtract';
  return operateLikeDenominators({
    id,
    leftNumerator: numerator,
    rightNumerator: right,
    denominator,
    operation,
    support: 'low',
  });
}

/** Adds wrong denominators to choose from, larger multiples first, until there are as many options as the rule asks for. */
export function applyPhaseThreeOptionContract(modelId: PhaseThreeModel, exercise: Exercise): Exercise {
  if (modelId !== 'choose_least_common_denominator' || exercise.type !== 'multiple-choice') return exercise;
  const { answerOptions } = rules[modelId];
  const least = Number(correctOption(exercise)?.text);
  const texts = new Set(exercise.options.map(({ text }) => text));
  // For a least denominator of 6, the candidates are 12, 18, 2, 3 and so on. Those already on
  // offer are skipped, the right answer among them, so every number added is a wrong one. The set
  // keeps 12 and 18 from coming up again in the run from 2 to 37.
  const added = [...new Set([2 * least, 3 * least, ...wholeNumbers(2, 37)])]
    .filter((number) => !texts.has(String(number)))
    .slice(0, Math.max(0, answerOptions - exercise.options.length))
    .map((number) => ({ id: `generated-number-${number}`, text: String(number) }));
  return added.length === 0 ? exercise : { ...exercise, options: [...exercise.options, ...added] };
}

export function phaseThreeCategory(modelId: PhaseThreeModel, { generation }: Exercise): string {
  if (!generation) throw new Error('Missing parameters');
  // Reads the recorded parameters, whose names differ by model and from those used for drawing: a
  // second denominator is `rightDenominator` here, not `right`.
  const value = (name: string) => Number(generation.params[name]);
  switch (modelId) {
    case 'choose_common_divisor':
      return gcd(value('numerator'), value('denominator')) > 1 ? 'shared-divisor' : 'coprime';
    case 'choose_least_common_denominator':
      return denominatorRelationship(value('leftDenominator'), value('rightDenominator'));
    case 'classify_proper_improper':
      return besideOne(value('numerator'), value('denominator'), ['proper', 'equal-one', 'improper']);
    case 'operate_like_denominators.add':
      return besideOne(value('leftNumerator') + value('rightNumerator'), value('denominator'), [
        'below-one',
        'equal-one',
        'above-one',
      ]);
    case 'operate_like_denominators.subtract':
      return 'positive';
  }
}

/** The name for a fraction below, equal to or above 1. */
export function besideOne<Name>(
  numerator: number,
  denominator: number,
  [below, equal, above]: readonly [Name, Name, Name],
): Name {
  // Comparing the terms avoids a division and is exact for whole numbers, but it relies on a
  // positive denominator.
  if (numerator === denominator) return equal;
  return numerator < denominator ? below : above;
}

// Checks

export function validatePhaseThree(modelId: PhaseThreeModel, exercise: Exercise): void {
  demand(hasPolicyOfItsModel(exercise), modelId);
  // The recorded numbers are held against those shown before the category is checked, because
  // `phaseThreeCategory` reads only the record.
  demand(recordsAll(exercise.generation?.params ?? {}, checkedNumbers(modelId, exercise)), modelId);
  const { coverageCategory } = exercise.generation?.params ?? {};
  // A category need not be recorded, but one that is must agree with the numbers.
  demand(coverageCategory === undefined || coverageCategory === phaseThreeCategory(modelId, exercise), modelId);
}

/** Checks what the exercise shows, and gives it as the parameters have to record it. */
function checkedNumbers(modelId: PhaseThreeModel, exercise: Exercise): ExerciseParams {
  const { math } = exercise;
  const range: Range = rules[modelId].denominator;
  const isInRange = (denominator: number) => isWholeWithin(denominator, ...range);

  if (modelId === 'choose_common_divisor' || modelId === 'classify_proper_improper') {
    if (exercise.type !== 'multiple-choice' || math?.kind !== 'fraction') throw new Error('Missing fraction choices');
    const { numerator, denominator } = math.fraction;
    const isSound = modelId === 'choose_common_divisor' ? offersCommonDivisor : comparesWithOne;
    demand(isInRange(denominator) && isSound(exercise, math.fraction), modelId);
    return { numerator, denominator };
  }

  if (modelId === 'choose_least_common_denominator') {
    if (exercise.type !== 'multiple-choice' || math?.kind !== 'fraction-operation') {
      throw new Error('Missing LCD choices');
    }
    const { left, right } = math;
    demand(isInRange(left.denominator) && isInRange(right.denominator), modelId);
    const least = lcm(left.denominator, right.denominator);
    // The same two conditions by which `allPairs` selects, so a drawn pair passes: 9 and 12 reach
    // exactly 36 and are allowed.
    demand(left.denominator !== right.denominator && least <= rules[modelId].maximumLCM, modelId);
    demand(Number(correctOption(exercise)?.text) === least, modelId);
    demand(
      exercise.options.every(({ text }) => isPositiveInteger(Number(text))),
      modelId,
    );
    return { leftDenominator: left.denominator, rightDenominator: right.denominator };
  }

  if (exercise.type !== 'fraction-input' || math?.kind !== 'fraction-operation') {
    throw new Error('Missing operation input');
  }
  const { left, right, operation, showBars = false } = math;
  const adds = modelId === 'operate_like_denominators.add';
  // Worked out from the operands shown, over the unchanged denominator: 2/6 + 1/6 calls for 3/6,
  // not for a simplified 1/2.
  const numerator = adds ? left.numerator + right.numerator : left.numerator - right.numerator;
  demand(isInRange(left.denominator) && left.denominator === right.denominator, modelId);
  // For a difference, the last condition also rules out equal operands, whose result would be 0.
  demand(isProperFraction(left) && isProperFraction(right) && numerator > 0, modelId);
  demand(operation === (adds ? 'add' : 'subtract') && !showBars, modelId);
  demand(sameTerms(exercise.expected, { numerator, denominator: left.denominator }), modelId);
  demand(exercise.numberBank?.length === rules[modelId].numberBankTokens, modelId);
  return {
    leftNumerator: left.numerator,
    rightNumerator: right.numerator,
    denominator: left.denominator,
    operation,
  };
}

/** Exactly the right option divides both terms, or says that nothing does. */
function offersCommonDivisor(exercise: MultipleChoiceExercise, fraction: FractionValue): boolean {
  const { numerator, denominator } = fraction;
  // An option is true by its own text, whatever the exercise marks as correct. For 6/9, 3 is true,
  // while 2 and `Ninguno` are not. For 4/8, offering both 2 and 4 fails, as only one of them can
  // carry the correct id. The divisor 1 is refused below, since it divides everything.
  const answers = ({ text }: ExerciseOption) =>
    text === 'Ninguno'
      ? gcd(numerator, denominator) === 1
      : numerator % Number(text) === 0 && denominator % Number(text) === 0;
  return (
    isProperFraction(fraction) &&
    exercise.options.every(
      (option) =>
        (option.text === 'Ninguno' || isWholeWithin(Number(option.text), 2, Number.MAX_SAFE_INTEGER)) &&
        answers(option) === (option.id === exercise.correctOptionId),
    )
  );
}

function comparesWithOne(
  { options, correctOptionId }: MultipleChoiceExercise,
  { numerator, denominator }: FractionValue,
): boolean {
  // One tuple serves twice, so its order matters: it is the order in which the options must
  // appear, and it matches the below, equal, above order that `besideOne` expects.
  const answers = ['less-than-one', 'equal-one', 'greater-than-one'] as const;
  return (
    isWholeWithin(numerator, 1, denominator * rules.classify_proper_improper.maximumNumeratorFactor) &&
    options.map(({ id }) => id).join() === answers.join() &&
    correctOptionId === besideOne(numerator, denominator, answers)
  );
}
