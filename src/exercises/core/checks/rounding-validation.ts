/** The rule book of rounding exercises, from a single decimal to a whole shopping list. */
import { roundingDirectionLabels, roundingPositionNames } from '../numbers/decimal-names';
import { decimalRepresentationsEqual, normalizeDecimal, validateDecimal } from '../numbers/exact-decimal';
import {
  compareExactDecimals,
  type RoundingResult,
  roundExactDecimal,
  roundingParams,
  roundingPositionDigit,
} from '../numbers/exact-rounding';
import type { ExactDecimal } from '../numbers/values';
import type { Exercise, ExerciseParams, MultipleChoiceExercise } from '../record/exercise';
import { allDifferent, type Check, checkSaying, modelIn, recordsAll } from './exercise-family';
import { estimateProducts, type RoundingModel, roundingGenerationRules } from './rounding-generation-rules';

/**
 * The type is written out because TypeScript narrows after an assertion call only when the called
 * name has an explicit type. The code below relies on that narrowing, for instance when it
 * destructures an estimate just checked for undefined.
 */
const check: Check = checkSaying('Invalid rounding exercise: ');

/**
 * The bound is exclusive: 9999,99 passes and 10000,0 does not. It matches maximumValueExclusive in
 * the rules, and the two have to change together.
 */
const VALUE_BOUND: ExactDecimal = { coefficient: 10_000, scale: 0 };

/**
 * Throws at the first broken rule and returns nothing otherwise. An exercise from a generator
 * outside the rules passes without being looked at.
 */
export function validateRoundingExercise(exercise: Exercise): void {
  const { generation } = exercise;
  // The generator decides here, not the model: other generators may serve a model of the same name.
  const model = modelIn(roundingGenerationRules, generation?.generatorId);
  if (!generation || !model) return;
  const { params } = generation;
  check(exercise.answerPolicy === 'EXACT', 'answer policy');
  // The estimate branches off first because its rule has no list of places, which the checks below
  // need.
  if (model === 'estimate_total_cost') {
    checkEstimate(exercise, params);
    return;
  }
  // Missing places become NaN, which is in no list of allowed places, so they are refused here
  // rather than reaching the rounding.
  const places = Number(params.places);
  check(roundingGenerationRules[model].places.includes(places), 'requested places');
  if (model === 'values_rounding_to_target') checkInverse(exercise, params, places);
  else checkSourceModel(exercise, model, params, places);
}

/**
 * The category checks hold only in this mode. Exercises in another mode still have their
 * arithmetic, options and metadata checked.
 */
const isPractice = (params: ExerciseParams) => params.generationMode === 'constructive-practice';

/** A multiple-choice exercise with the options and the correct ones that its rule asks for. */
function checkOptions(
  exercise: Exercise,
  rule: { optionCount: number; correctCount: number },
): asserts exercise is MultipleChoiceExercise {
  check(exercise.type === 'multiple-choice', 'interaction');
  const { options } = exercise;
  check(options.length === rule.optionCount, 'option count');
  // The ids must differ as well as match the count, or the same id given twice would pass for two
  // correct answers.
  const ids = correctIds(exercise);
  check(ids.length === rule.correctCount && allDifferent(ids), 'correct count');
  check(
    ids.every((id) => options.some((option) => option.id === id)),
    'missing correct option',
  );
}

/**
 * Only the field that belongs to the selection mode is read. In multiple mode a missing list
 * counts as empty and then fails the count.
 */
function correctIds({ selectionMode, correctOptionId, correctOptionIds = [] }: MultipleChoiceExercise) {
  return selectionMode === 'multiple' ? correctOptionIds : [correctOptionId];
}

/**
 * Compares how a number is written, not just its value: 2,680 is not accepted where 2,68 is
 * expected.
 */
function isWrittenAs(decimal: ExactDecimal, expected: ExactDecimal): boolean {
  validateDecimal(decimal);
  return decimalRepresentationsEqual(decimal, expected);
}

// The shopping list

function checkEstimate(exercise: Exercise, params: ExerciseParams): void {
  // Rebuilds the estimate from the prices alone, then holds the rounded prices, both totals, the
  // params and the options to that result.
  const rule = roundingGenerationRules.estimate_total_cost;
  checkOptions(exercise, rule);
  const { itemCounts, priceCoefficient, priceScale } = rule;
  const estimate = exercise.estimatePresentation;
  check(estimate !== undefined, 'shopping data');
  const { items, exactTotal, estimatedTotal } = estimate;
  check(itemCounts.includes(items.length), 'item count');
  check(allDifferent(items.map(({ productId }) => productId)), 'duplicate product');

  // The roundings are kept because the estimated total and the practice check on directions are
  // both taken from them.
  const roundings = items.map(({ productId, name, price, roundedPrice }) => {
    validateDecimal(price);
    const [least, most] = priceCoefficient;
    // The range is in hundredths, 0,50 to 50,00, so it means something only together with the
    // exact scale. 4,5 is refused even though its value is in range.
    check(price.scale === priceScale && price.coefficient >= least && price.coefficient <= most, 'money format/domain');
    check(
      estimateProducts.some((product) => product.id === productId && product.name === name),
      'authored product',
    );
    // Rounds to whole units, so 12,50 must be shown as 13, without decimals.
    const rounding = roundExactDecimal(price, 0);
    check(isWrittenAs(roundedPrice, rounding.rounded), 'rounded price');
    return rounding;
  });
  // Coefficients can be added directly because the loop above has held the prices to one scale:
  // 1250 + 825 + 80 gives 2155, which is 21,55.
  const exactCoefficient = sum(items.map(({ price }) => price.coefficient));
  // The estimate adds the rounded prices and does not round the exact sum. Three prices of 0,50
  // give 1 + 1 + 1 = 3, whereas their sum of 1,50 would round to 2.
  check(
    estimatedTotal === sum(roundings.map(({ rounded }) => rounded.coefficient)) &&
      isWrittenAs(exactTotal, { coefficient: exactCoefficient, scale: priceScale }),
    'totals',
  );
  check(
    recordsAll(params, {
      itemCount: items.length,
      estimatedTotal,
      exactTotalCoefficient: exactCoefficient,
      exactTotalScale: priceScale,
    }),
    'total metadata',
  );

  // Exactly one option may show the total, and it must be the marked one. The first correct id is
  // enough to compare, since checkOptions has already held the count to one.
  const right = exercise.options.filter(({ text }) => text === String(estimatedTotal));
  check(right.length === 1 && right[0]?.id === correctIds(exercise)[0], 'total answer');
  // Leading zeros, signs and separators are refused, so the right total cannot appear a second
  // time in another spelling, such as 022 beside 22.
  check(
    exercise.options.every(({ text }) => text !== undefined && /^(0|[1-9][0-9]*)$/.test(text)),
    'numeric options',
  );
  if (!isPractice(params)) return;
  const directions = roundings.map(({ direction }) => direction);
  // In practice at least one price must go up and one down, so a learner cannot get through by
  // rounding everything the same way.
  check(directions.includes('UP') && directions.includes('DOWN'), 'price direction mixture');
  check(params.coverageCategory === `${items.length}-items`, 'item category');
}

const sum = (values: readonly number[]) => values.reduce((total, value) => total + value, 0);

// Which values round to a target

function checkInverse(exercise: Exercise, params: ExerciseParams, places: number): void {
  // Rounds the candidates afresh to find the right ones and then compares them with the marked
  // ids, so the marks are not taken on their word.
  const rule = roundingGenerationRules.values_rounding_to_target;
  checkOptions(exercise, rule);
  const target = exercise.decimalPresentation;
  check(target !== undefined, 'target');
  checkBound(target);
  // The target must be written with exactly the requested places: for one place 6,3 is accepted
  // and 6,30 is not.
  check(
    target.scale === places && recordsAll(params, { targetCoefficient: target.coefficient, targetScale: target.scale }),
    'target metadata',
  );

  const candidates = exercise.options.map(({ id, decimal }) => {
    check(decimal?.kind === 'finite', 'finite candidate');
    const { value } = decimal;
    checkBound(value);
    // A candidate with no more decimals than the target would leave nothing to round.
    check(value.scale > places, 'candidate precision');
    return { id, value };
  });
  // Normalizing gives 6,25 and 6,250 the same identity, so equal values written differently count
  // as duplicates. Joining the parts into text lets them be compared by content.
  const identities = candidates.map(({ value }) => Object.values(normalizeDecimal(value)).join(':'));
  check(allDifferent(identities), 'duplicate candidate values');
  const right = candidates.filter(({ value }) =>
    decimalRepresentationsEqual(roundExactDecimal(value, places).rounded, target),
  );
  const marked = correctIds(exercise);
  // One direction of inclusion is enough. The marked ids are already known to be distinct and as
  // many as the rule asks, so if the same number of right ones are all marked, the two sets are
  // equal.
  check(right.length === rule.correctCount && right.every(({ id }) => marked.includes(id)), 'inverse answers');

  if (!isPractice(params)) return;
  // One shared scale, two places finer than the target, is what allows the category check to
  // compare bare coefficients.
  check(
    candidates.every(({ value }) => value.scale === places + rule.candidateExtraPlaces),
    'inverse materialized scale',
  );
  checkInverseCategory(
    params.coverageCategory,
    target.coefficient,
    candidates.map(({ value }) => value.coefficient),
  );
}

/** The candidates that make a category, two places finer than the target: its own value there, or 50 to each side. */
function checkInverseCategory(
  category: ExerciseParams[string] | undefined,
  target: number,
  coefficients: readonly number[],
): void {
  // Asks only that the expected coefficients are present; the remaining candidates are free.
  const holds = (...expected: number[]) => expected.every((value) => coefficients.includes(value));
  if (category === 'zero-target') {
    // Zero has no lower side here. For 0,0 these are 0,000 and 0,049, which round to it, and 0,050
    // and 0,051, which do not.
    check(target === 0 && holds(0, 49, 50, 51), 'zero boundaries');
    return;
  }
  check(target > 0, 'positive target category');
  // Two more places multiply the coefficient by 100. A target of 6,3 has coefficient 63, its
  // centre is 6300 and its edges are 6250 and 6350. The lower edge still rounds to the target, the
  // upper one already rounds to 6,4.
  const centre = 100 * target;
  const [lower, upper] = [centre - 50, centre + 50];
  switch (category) {
    case 'both-boundaries':
      check(holds(lower, upper), 'both boundaries');
      break;
    case 'near-lower':
      // The edge comes with a neighbour on each side: 6250 and 6251 are right for 63, and 6249
      // falls short.
      check(holds(lower, lower + 1, lower - 1), 'lower boundary');
      break;
    case 'near-upper':
      check(holds(upper, upper - 1, upper + 1), 'upper boundary');
      break;
    default:
      // Also refuses a missing or unknown category, which would otherwise slip through the switch.
      check(category === 'interior' && holds(centre), 'interior category');
  }
}

function checkBound(value: ExactDecimal): void {
  check(compareExactDecimals(value, VALUE_BOUND) < 0, 'value bound');
}

// One decimal to round

type SourceModel = Exclude<RoundingModel, 'estimate_total_cost' | 'values_rounding_to_target'>;

function checkSourceModel(exercise: Exercise, model: SourceModel, params: ExerciseParams, places: number): void {
  // The source inside roundingPresentation takes precedence when both are present.
  const source = exercise.roundingPresentation?.source ?? exercise.decimalPresentation;
  check(source !== undefined, 'source');
  checkBound(source);
  check(source.scale >= 1, 'decimal source');
  // In practice there must be a digit after the requested place, as the categories depend on it.
  // Other modes may round 2,67 to two places.
  if (isPractice(params)) check(source.scale > places, 'deciding digit exists');
  const result = roundExactDecimal(source, places);
  // The rounding is recomputed from the source and has to agree with the recorded params. The
  // numeric places replace the raw param before the comparison.
  check(recordsAll({ ...params, places }, roundingParams(source, places)), 'rounding reconstruction');

  switch (model) {
    case 'round_decimal':
      check(
        exercise.type === 'decimal-input' &&
          exercise.requiredScale === places &&
          isWrittenAs(exercise.expected, result.rounded),
        'precision answer',
      );
      break;
    case 'classify_rounding_direction':
      checkDirectionOptions(exercise, places, result);
      break;
    case 'identify_rounding_digit':
      checkDigitOptions(exercise, source, places);
      break;
    default:
      // Fails to compile if a model joins SourceModel without a case above.
      model satisfies never;
  }
  if (isPractice(params)) checkSourceCategory(model, params.coverageCategory, places, result);
}

function checkDirectionOptions(exercise: Exercise, places: number, { rounded, direction }: RoundingResult): void {
  checkOptions(exercise, roundingGenerationRules.classify_rounding_direction);
  const shown = exercise.roundingPresentation;
  // Without a presentation its places read as undefined, which equals no number, so the exercise
  // is refused here.
  check(shown?.places === places && isWrittenAs(shown.rounded, rounded), 'displayed result');
  check(exercise.correctOptionId === direction, 'direction answer');
  // Widened to string keys so that an option with an unknown id finds no label and fails the
  // comparison.
  const labels: Readonly<Record<string, string>> = roundingDirectionLabels;
  check(
    exercise.options.every(({ id, text }) => text !== undefined && text === labels[id]),
    'direction labels',
  );
  check(allDifferent(exercise.options.map(({ id }) => id)), 'direction choices');
}

function checkDigitOptions(exercise: Exercise, source: ExactDecimal, places: number): void {
  const rule = roundingGenerationRules.identify_rounding_digit;
  checkOptions(exercise, rule);
  // A source with three decimals has four positions counting the units, just enough for the four
  // options.
  check(rule.sourceScales.includes(source.scale) && source.scale > places, 'digit domain');
  // A single missing descriptor still counts as different from the others and is refused in the
  // loop below.
  check(allDifferent(exercise.options.map(({ roundingDigit }) => roundingDigit?.place)), 'distinct positions');
  for (const { id, text, roundingDigit } of exercise.options) {
    check(roundingDigit !== undefined && roundingDigit.place <= 4, 'position descriptor');
    const { place, digit } = roundingDigit;
    // Digit, text and id are all rebuilt from the source and the place. In 2,675 place 2 must hold
    // 7, be named as the hundredths and have the id place-2.
    check(
      digit === roundingPositionDigit(source, place) &&
        text === `${digit}, en ${roundingPositionNames[place]}` &&
        id === `place-${place}`,
      'semantic digit option',
    );
  }
  // The digit that decides is the first one dropped, one place beyond the requested ones: place 3
  // when rounding to two.
  check(exercise.correctOptionId === `place-${places + 1}`, 'deciding position');
}

function checkSourceCategory(
  model: SourceModel,
  category: ExerciseParams[string] | undefined,
  places: number,
  { decidingDigit, direction, rounded, carryWithinDecimal, carryIntoInteger }: RoundingResult,
): void {
  // Also narrows the digit to a number for the comparisons that follow.
  check(decidingDigit !== undefined, 'deciding digit metadata');
  // What must be true of a rounding to count towards each category.
  const categories: Record<SourceModel, { reason: string; holds: Readonly<Record<string, boolean>> }> = {
    identify_rounding_digit: {
      reason: 'digit category',
      holds: { lower: decidingDigit < 5, five: decidingDigit === 5, higher: decidingDigit > 5 },
    },
    classify_rounding_direction: {
      reason: 'direction category',
      holds: { down: direction === 'DOWN', up: direction === 'UP', unchanged: direction === 'UNCHANGED' },
    },
    round_decimal: {
      reason: 'rounding category',
      holds: {
        down: direction === 'DOWN' && decidingDigit < 5,
        'exact-5-up': direction === 'UP' && decidingDigit === 5,
        'greater-5-up': decidingDigit > 5,
        unchanged: direction === 'UNCHANGED',
        'carry-decimal': carryWithinDecimal,
        'carry-integer': carryIntoInteger,
        'trailing-zero': places > 0 && rounded.coefficient % 10 === 0,
      },
    },
  };
  // Categories can overlap. Rounding 2,95 to one place gives 3,0, which counts as exact-5-up and
  // as trailing-zero, so the recorded category only has to be one that is true.
  const { reason, holds } = categories[model];
  // Strict equality with true refuses both an unknown name, which reads as undefined, and an
  // inherited one such as toString, which reads as a function.
  check(holds[String(category)] === true, reason);
}
