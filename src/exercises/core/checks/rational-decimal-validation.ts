/** The rule book of exercises that turn a fraction into a decimal, classify the result or look for its period. */

import { fractionsEquivalent, isValidFraction } from '../numbers/fraction-math';
import {
  analyzeRational,
  decimalRepresentationFraction,
  decimalRepresentationKey,
  rationalAnalysisParams,
  validateDecimalRepresentation,
} from '../numbers/rational-decimal-analysis';
import type { FractionValue, RationalDecimalAnalysis } from '../numbers/values';
import type { Exercise, MultipleChoiceExercise } from '../record/exercise';
import { exerciseModelId } from '../record/exercise-model';
import { explainedByDecimalConcept } from './decimal-help-concepts';
import { allDifferent, type Check, checkSaying, modelIn, recordsAll } from './exercise-family';
import { rationalDecimalRules } from './rational-decimal-rules';

/**
 * Keep the explicit type: TypeScript narrows values after an assertion call only when the
 * function's type is annotated, and the code below relies on that narrowing.
 */
const check: Check = checkSaying('Invalid rational decimal exercise: ');

/**
 * Keys serve both as option ids and as classification values; the texts are compared letter for
 * letter.
 */
const classificationTexts: Record<string, string> = { finite: 'Finito', periodic: 'Infinito periódico' };

/** Options stay below this value. */
const OPTION_BOUND = 100;

/**
 * Works from the source fraction outwards: bounds of the source, a fresh analysis of it, agreement
 * of the stored data with that analysis, the rules shared by the three models, then those of one
 * model. Later steps rely on earlier ones, so the order matters.
 */
export function validateRationalDecimalExercise(exercise: Exercise): void {
  const model = modelIn(rationalDecimalRules, exerciseModelId(exercise));
  // An exercise of another family is passed over without an error.
  if (!model) return;
  const rule = rationalDecimalRules[model];
  check(exercise.type === 'multiple-choice', 'wrong interaction');
  // The rest, `params`, holds the derived values compared with the analysis further down. Without
  // a generation record the numerator is undefined and the next check fails.
  const { numerator, denominator, ...params } = exercise.generation?.params ?? {};
  check(typeof numerator === 'number' && typeof denominator === 'number', 'missing rational parameters');
  const source = { numerator, denominator };
  const [leastDenominator, mostDenominator] = rule.denominator;
  // The last condition keeps the value below the largest whole part plus one: with 9 and
  // denominator 16, 159 passes and 160 does not. Improper fractions are accepted.
  check(
    isValidFraction(source) &&
      numerator > 0 &&
      denominator >= leastDenominator &&
      denominator <= mostDenominator &&
      numerator < (rule.whole[1] + 1) * denominator,
    'source out of bounds',
  );

  // Computed anew from the source, so the stored analysis is compared with it and not used as a
  // basis for later checks.
  const analysis = analyzeRational(source);
  // For a finite decimal the non-repeating digits are its whole decimal part, so their count is
  // the scale; for a periodic one they are the digits before the period.
  check(
    analysis.classification === 'finite'
      ? analysis.nonRepeatingDigits.length <= rule.maximumFiniteScale
      : analysis.nonRepeatingDigits.length <= rule.maximumPrefix &&
          analysis.repeatingDigits.length <= rule.maximumPeriod,
    'analysis out of bounds',
  );
  check(sameData(exercise.rationalDecimalAnalysis, analysis), 'corrupt materialized analysis');
  check(recordsAll(params, rationalAnalysisParams(analysis)), 'corrupt analysis provenance');
  // Just finite results carry an exact value, for example coefficient 375 and scale 3 for 0,375.
  if (analysis.decimal.kind === 'finite') {
    check(recordsAll(params, { ...analysis.decimal.value }), 'missing finite representation');
  }

  const { options, selectionMode, correctOptionId } = exercise;
  // An absent selectionMode counts as single choice.
  check(
    exercise.answerPolicy === rule.answerPolicy && options.length === rule.optionCount && selectionMode !== 'multiple',
    'wrong answer contract',
  );
  check(explainedByDecimalConcept(exercise), 'missing Help reference');
  check(
    options.some(({ id }) => id === correctOptionId),
    'missing correct option',
  );

  // The period task shows a decimal and not a fraction, so it leaves before the check of `math`.
  if (model === 'identify_period') {
    checkPeriodTask(exercise, analysis);
    return;
  }
  const { math } = exercise;
  // Compared with the source as drawn, not by value: for 6/16, showing 3/8 is refused.
  check(
    math?.kind === 'fraction' && math.fraction.numerator === numerator && math.fraction.denominator === denominator,
    'incorrect fraction presentation',
  );
  if (model === 'classify_decimal_result') checkClassification(exercise, analysis);
  else checkDecimalOptions(exercise, source, analysis);
}

function checkPeriodTask(exercise: MultipleChoiceExercise, analysis: RationalDecimalAnalysis): void {
  const { periodicPresentation: shown, options, correctOptionId } = exercise;
  // Has to come first, because a finite analysis has no repeating digits to present or to look
  // for.
  check(analysis.classification === 'periodic', 'finite source for period task');
  check(
    shown !== undefined &&
      shown.integerPart === analysis.integerPart &&
      shown.nonRepeatingDigits === analysis.nonRepeatingDigits &&
      shown.repeatingDigits === analysis.repeatingDigits,
    'incorrect period presentation',
  );
  validateDecimalRepresentation({ kind: 'periodic', ...shown });
  const texts = options.map(({ text }) => text);
  // Twelve digits leave room for the longest permitted period, six digits, written twice. An
  // option without text fails here too.
  check(
    texts.every((text) => text !== undefined && /^[0-9]{1,12}$/.test(text)) && allDifferent(texts),
    'invalid period options',
  );
  // Compares text, so for 1/3 the option '33' does not count although it repeats to the same
  // decimal. If nothing matches, the undefined id differs from correctOptionId, already known to
  // belong to an option.
  const period = options.find(({ text }) => text === analysis.repeatingDigits);
  check(period?.id === correctOptionId, 'incorrect minimal period');
}

function checkClassification(exercise: MultipleChoiceExercise, analysis: RationalDecimalAnalysis): void {
  const { options, correctOptionId } = exercise;
  // `map` makes a new array, so sorting it leaves the exercise's own order alone and either order
  // of options is accepted.
  const ids = options.map(({ id }) => id).sort();
  check(ids.join() === 'finite,periodic' && correctOptionId === analysis.classification, 'incorrect classification');
  check(
    options.every(({ id, text }) => text === classificationTexts[id]),
    'classification terminology changed',
  );
}

/**
 * Establishes in turn that the options are structured, comparable and in range, that exactly one
 * equals the source, that no two are equal, and that the right one is in canonical form.
 */
function checkDecimalOptions(
  exercise: MultipleChoiceExercise,
  source: FractionValue,
  analysis: RationalDecimalAnalysis,
): void {
  const { maximumFiniteScale } = rationalDecimalRules.fraction_to_decimal;
  // The check inside the callback also removes undefined from the type of `decimals`.
  const decimals = exercise.options.map(({ decimal }) => {
    check(decimal !== undefined, 'requires structured decimal options');
    return decimal;
  });
  const values = decimals.map((decimal) => {
    validateDecimalRepresentation(decimal);
    // Options share the kind of the result: next to 0,375 a periodic option is refused, and so is
    // 0,3751 with its four decimals.
    check(
      decimal.kind === analysis.classification &&
        (decimal.kind === 'periodic' || decimal.value.scale <= maximumFiniteScale),
      'unreadable or ambiguous option category',
    );
    const value = decimalRepresentationFraction(decimal);
    // Multiplying by the denominator avoids a division. Both ends are excluded, so 0 and 100 are
    // refused.
    check(value.numerator > 0 && value.numerator < OPTION_BOUND * value.denominator, 'option out of bounds');
    return value;
  });

  // Collects positions by value, so 0,50 counts as right for 1/2; its written form is judged at
  // the end.
  const right = values.flatMap((value, index) => (fractionsEquivalent(value, source) ? [index] : []));
  const correct = exercise.options.findIndex(({ id }) => id === exercise.correctOptionId);
  check(right.length === 1 && right[0] === correct, 'incorrect equivalent-answer contract');
  // Needed for wrong options, since two equal right ones have already failed. It relies on equal
  // decimals giving the same pair, as 0,5 and 0,50 do.
  check(
    allDifferent(values.map(({ numerator, denominator }) => `${numerator}/${denominator}`)),
    'mathematically duplicate options',
  );
  const answer = decimals[correct];
  check(
    answer !== undefined && decimalRepresentationKey(answer) === decimalRepresentationKey(analysis.decimal),
    'correct representation is not canonical',
  );
}

/** Equal field by field, whatever the order of the fields. */
function sameData(first: unknown, second: unknown): boolean {
  // A missing analysis ends here, as undefined is not identical to the computed object.
  if (!isRecord(first) || !isRecord(second)) return first === second;
  const names = Object.keys(first);
  // Comparing the counts catches extra fields in `second`, which walking the names of `first`
  // would miss.
  return names.length === Object.keys(second).length && names.every((name) => sameData(first[name], second[name]));
}

function isRecord(value: unknown): value is Record<string, unknown> {
  // `typeof null` is also 'object', and Object.keys would throw on null.
  return typeof value === 'object' && value !== null;
}
