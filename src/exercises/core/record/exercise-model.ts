/** Which model an exercise belongs to, and when an answer counts as right for it. */

import { fractionsEquivalent, isIrreducible, isValidFraction } from '../numbers/fraction-math';
import { isNatural } from '../numbers/integers';
import type { FractionValue, MixedNumberValue } from '../numbers/values';
import type { AnswerPolicy, Exercise, ExerciseOption, MultipleChoiceExercise } from './exercise';
import type { MixedNumberVisual } from './presentations';

/** The answer policy of each model whose exercises do not bring their own; "EXACT" for any other model. */
export const modelAnswerPolicies: Readonly<Record<string, AnswerPolicy>> = {
  build_fraction_from_visual: 'REPRESENTATION_EXACT',
  color_fraction: 'REPRESENTATION_EXACT',
  choose_fraction_from_visual: 'REPRESENTATION_EXACT',
  choose_mixed_number_from_visual: 'REPRESENTATION_EXACT',
  build_mixed_number_from_visual: 'REPRESENTATION_EXACT',

  'match_equivalent_fraction.single': 'MATHEMATICALLY_EQUIVALENT',
  'match_equivalent_fraction.multiple': 'MATHEMATICALLY_EQUIVALENT',
  'operate_unlike_denominators.add': 'MATHEMATICALLY_EQUIVALENT',
  'operate_unlike_denominators.subtract': 'MATHEMATICALLY_EQUIVALENT',
  read_fraction_number_line: 'MATHEMATICALLY_EQUIVALENT',
  fraction_to_decimal: 'MATHEMATICALLY_EQUIVALENT',
  divide_decimal_by_natural: 'MATHEMATICALLY_EQUIVALENT',
  divide_decimal_by_decimal: 'MATHEMATICALLY_EQUIVALENT',

  'fraction_word_problem.fraction': 'IRREDUCIBLE',

  equivalent_fraction_missing_value: 'EXACT',
  expand_fraction: 'EXACT',
  simplify_fraction: 'EXACT',
  is_fraction_simplified: 'EXACT',
  choose_common_divisor: 'EXACT',
  convert_improper_to_mixed_number: 'EXACT',
  compare_whole_numbers: 'EXACT',
  'compare_fractions.same-denominator': 'EXACT',
  'compare_fractions.same-numerator': 'EXACT',
  'compare_fractions.cross-products': 'EXACT',
  'compare_fractions.number-line-visual': 'EXACT',
  'operate_like_denominators.add': 'EXACT',
  'operate_like_denominators.subtract': 'EXACT',
  choose_least_common_denominator: 'EXACT',
  classify_proper_improper: 'EXACT',
  classify_decimal_result: 'EXACT',
  identify_period: 'EXACT',
  transform_decimal_division: 'EXACT',
  decimal_fraction_to_decimal: 'EXACT',
  decimal_to_decimal_fraction: 'EXACT',
  identify_decimal_place_digit: 'EXACT',
  round_decimal: 'EXACT',
  classify_rounding_direction: 'EXACT',
  identify_rounding_digit: 'EXACT',
  values_rounding_to_target: 'EXACT',
  estimate_total_cost: 'EXACT',
  decimal_place_value: 'EXACT',
  decimal_order: 'EXACT',
  'fraction_word_problem.part': 'EXACT',
  'fraction_word_problem.total': 'EXACT',
};

/** Nothing for an exercise that was not generated. */
export function exerciseModelId(exercise: Exercise): string | undefined {
  const { generation } = exercise;
  if (!generation) return undefined;
  const { generatorId, modelId, params } = generation;
  // A stored modelId wins over all the derivations below, so those apply only to generations that
  // lack one.
  if (modelId) return modelId;
  if (generatorId === 'fraction_word_problem') return `${generatorId}.${params.kind}`;
  // Anything but a multiple-choice exercise, and a choice without a selectionMode, counts as
  // single. These suffixes must agree with the keys of modelAnswerPolicies and with the pair
  // merged in pedagogicalExerciseModelId.
  if (generatorId === 'match_equivalent_fraction') {
    const mode = exercise.type === 'multiple-choice' ? exercise.selectionMode : undefined;
    return `${generatorId}.${mode ?? 'single'}`;
  }
  if (generatorId === 'compare_fractions') return `${generatorId}.${params.strategy}`;
  // The prefix covers a whole family: operate_unlike_denominators with the operation add gives
  // operate_unlike_denominators.add.
  if (generatorId.startsWith('operate_')) return `${generatorId}.${params.operation}`;
  return generatorId;
}

/** The model as a teacher counts it: picking one or several equivalent fractions is one skill. */
export function pedagogicalExerciseModelId(exercise: Exercise): string {
  // An exercise without generation data gets a model of its own, built from its id, so it is never
  // grouped with an exercise that has another id.
  const modelId = exerciseModelId(exercise) ?? `exercise:${exercise.id}`;
  return modelId === 'match_equivalent_fraction.single' || modelId === 'match_equivalent_fraction.multiple'
    ? 'match_equivalent_fraction.select-equivalent'
    : modelId;
}

export function correctOption({ options, correctOptionId }: MultipleChoiceExercise): ExerciseOption | undefined {
  // Undefined when no option carries the correct id, so callers must allow for a missing option.
  return options.find(({ id }) => id === correctOptionId);
}

/** The answer comes first: under "IRREDUCIBLE" it is the one that must be in lowest terms. */
export function fractionMatches(answer: FractionValue, expected: FractionValue, policy: AnswerPolicy): boolean {
  // Validity is tested on both sides before any comparison. An invalid expected value therefore
  // makes every answer wrong instead of raising an error, and 1/0 does not match 1/0.
  if (!isValidFraction(answer) || !isValidFraction(expected)) return false;
  if (judgesForm(policy)) {
    return answer.numerator === expected.numerator && answer.denominator === expected.denominator;
  }
  // With 1/2 expected, 2/4 is equivalent and passes under MATHEMATICALLY_EQUIVALENT, but fails
  // under IRREDUCIBLE because it can still be reduced.
  return fractionsEquivalent(answer, expected) && (policy !== 'IRREDUCIBLE' || isIrreducible(answer));
}

/** The answer comes first, as in `fractionMatches`. */
export function mixedNumberMatches(
  answer: MixedNumberValue,
  expected: MixedNumberValue,
  policy: AnswerPolicy,
): boolean {
  // Needed before the conversion below, which would turn 0 3/2 and 1 1/2 into the same 3/2 and
  // accept a badly formed answer.
  if (!isValidMixedNumber(answer) || !isValidMixedNumber(expected)) return false;
  if (judgesForm(policy)) {
    // fractionMatches reads only the numerator and denominator of the mixed numbers, so the whole
    // parts have to be compared here.
    return answer.whole === expected.whole && fractionMatches(answer, expected, policy);
  }
  // 1 2/4 becomes 6/4 and 1 1/2 becomes 3/2, which are equivalent. The lowest-terms test still
  // works after the conversion, because adding whole multiples of the denominator to the numerator
  // leaves their common divisors unchanged: 6/4 is reducible just as 2/4 is.
  return fractionMatches(improperFraction(answer), improperFraction(expected), policy);
}

export function isValidMixedNumber(value: MixedNumberValue): boolean {
  // The fraction part must be proper, so each value has only one possible whole part.
  return isNatural(value.whole) && isValidFraction(value) && value.numerator < value.denominator;
}

/** Not a valid fraction when its numerator leaves the safe range. */
export function improperFraction({ whole, numerator, denominator }: MixedNumberValue): FractionValue {
  // 1 1/2 gives 1 * 2 + 1 = 3 over 2. The denominator is kept and nothing is reduced, which the
  // IRREDUCIBLE check depends on.
  return { numerator: whole * denominator + numerator, denominator };
}

/**
 * The remainder is taken as drawn: a picture with 2 of 4 parts left yields 2/4, not 1/2.
 */
export function picturedMixedNumber(visual: MixedNumberVisual): MixedNumberValue {
  return { whole: visual.wholeCount, numerator: visual.remainderNumerator, denominator: visual.denominator };
}

/**
 * Splits the policies in two: these compare the written numbers, the remaining ones compare
 * values.
 */
function judgesForm(policy: AnswerPolicy): boolean {
  return policy === 'EXACT' || policy === 'REPRESENTATION_EXACT';
}
