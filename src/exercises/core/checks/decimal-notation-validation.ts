/**
 * The rule book of decimal notation: decimal fractions written as decimals and back, and digits at decimal places.
 * Every exercise answered by typing a decimal passes through it, whatever its family.
 */

import {
  decimalDigit,
  decimalPower,
  decimalRepresentationsEqual,
  formatDecimal,
  isPositiveBelow,
  validateDecimal,
} from '../numbers/exact-decimal';
import type { ExactDecimal, FractionValue } from '../numbers/values';
import type { DecimalInputExercise, Exercise, ExerciseParams } from '../record/exercise';
import { exerciseModelId } from '../record/exercise-model';
import { decimalGenerationRules } from './decimal-generation-rules';
import { explainedByDecimalConcept } from './decimal-help-concepts';
import { allDifferent, type Check, checkSaying, modelIn } from './exercise-family';

/**
 * The declared type is needed: TypeScript narrows through an assertion function only when the
 * called name has an explicit type. The code below relies on that narrowing, for `params` and for
 * the fields of each exercise type.
 */
const check: Check = checkSaying('Invalid decimal exercise: ');

/**
 * Throws at the first broken rule and returns nothing otherwise. The decimals that are shown or
 * typed are checked for every exercise, before the model is looked up; the remaining rules hold
 * only for the models in `decimalGenerationRules`.
 */
export function validateDecimalExercise(exercise: Exercise): void {
  if (exercise.decimalPresentation) validateDecimal(exercise.decimalPresentation);
  if (exercise.type === 'decimal-input') checkTypedDecimal(exercise);

  const model = modelIn(decimalGenerationRules, exerciseModelId(exercise));
  if (!model) return;
  const rule = decimalGenerationRules[model];
  const params = exercise.generation?.params;
  check(params !== undefined, 'missing parameters');
  const { coefficient, scale } = params;
  // Parameters may hold values of other types, so a coefficient of "50" as text is refused before
  // any arithmetic.
  check(typeof coefficient === 'number' && typeof scale === 'number', 'missing exact value');
  const decimal = { coefficient, scale };
  validateDecimal(decimal);
  // The upper bound is excluded and zero is refused: with three places, coefficients 0 and 10 000
  // 000 both fail.
  check(isPositiveBelow(decimal, rule.maximumValueExclusive), 'value out of bounds');
  check(rule.scales.includes(scale), 'unsupported scale');
  check(exercise.answerPolicy === 'EXACT', 'model policy changed');
  check(explainedByDecimalConcept(exercise), 'unresolved Help concept');

  switch (model) {
    case 'decimal_fraction_to_decimal':
      checkFractionToDecimal(exercise, decimal, params);
      break;
    case 'decimal_to_decimal_fraction':
      checkShownDecimal(exercise, decimal, params);
      checkDecimalToFraction(exercise, decimal, params);
      break;
    case 'identify_decimal_place_digit':
      checkShownDecimal(exercise, decimal, params);
      checkPlaceDigit(exercise, decimal, params);
      break;
    default:
      // A model added to the rules without a case here stops the code from compiling.
      model satisfies never;
  }
}

function checkTypedDecimal({ expected, answerPolicy, requiredScale, sourceFraction }: DecimalInputExercise): void {
  validateDecimal(expected);
  check(answerPolicy === 'EXACT' || answerPolicy === 'MATHEMATICALLY_EQUIVALENT', 'unsupported answer policy');
  if (requiredScale !== undefined) {
    // Called only for the error it throws. A scale of 7 is reported as an invalid scale, not as a
    // mismatch with the expected answer.
    decimalPower(requiredScale);
    check(requiredScale === expected.scale, 'expected precision mismatch');
  }
  if (sourceFraction) check(isDecimalFractionOf(sourceFraction, expected), 'source fraction mismatch');
}

function checkFractionToDecimal(exercise: Exercise, decimal: ExactDecimal, params: ExerciseParams): void {
  check(exercise.type === 'decimal-input', 'wrong interaction');
  // `requiredScale` is optional for other typed decimals but must be present here. The expected
  // answer must also match in its places: 0,05 does not stand for 0,050.
  check(
    decimalRepresentationsEqual(exercise.expected, decimal) && exercise.requiredScale === decimal.scale,
    'expected representation mismatch',
  );
  check(
    params.denominatorExponent === decimal.scale && params.expectedWritten === formatDecimal(decimal),
    'incomplete materialization',
  );
  // Presence is enough, because `checkTypedDecimal` has already compared the fraction with the
  // expected answer, and that answer now equals the decimal of the parameters.
  check(exercise.sourceFraction !== undefined, 'missing fraction presentation');
}

function checkShownDecimal({ decimalPresentation }: Exercise, decimal: ExactDecimal, params: ExerciseParams): void {
  check(
    decimalPresentation !== undefined &&
      decimalRepresentationsEqual(decimalPresentation, decimal) &&
      params.written === formatDecimal(decimal),
    'written representation mismatch',
  );
}

function checkDecimalToFraction(exercise: Exercise, decimal: ExactDecimal, params: ExerciseParams): void {
  check(exercise.type === 'fraction-input', 'wrong interaction');
  check(
    isDecimalFractionOf(exercise.expected, decimal) && params.denominatorExponent === decimal.scale,
    'decimal fraction mismatch',
  );
  // The count comes from the rule but the message spells it out, so both change together.
  check(
    exercise.numberBank?.length === decimalGenerationRules.decimal_to_decimal_fraction.numberBankTokens,
    'expected six consumable tokens',
  );
}

function checkPlaceDigit(exercise: Exercise, decimal: ExactDecimal, params: ExerciseParams): void {
  check(exercise.type === 'multiple-choice', 'wrong interaction');
  check(typeof params.place === 'number', 'missing requested place');
  // Places count from the comma, so place 2 of 4,372 gives "7". The digit becomes text to be
  // compared with the option texts.
  const digit = String(decimalDigit(decimal, params.place));
  const { optionCount } = decimalGenerationRules.identify_decimal_place_digit;
  check(exercise.options.length === optionCount && exercise.selectionMode !== 'multiple', 'wrong option contract');
  const texts = exercise.options.map((option) => option.text);
  // Must hold before the search for the right option below, so that at most one option can match.
  check(allDifferent(texts), 'duplicate digits');
  check(
    texts.every((text) => text !== undefined && /^[0-9]$/.test(text)),
    'invalid digit option',
  );
  const correct = exercise.options.find((option) => option.text === digit);
  // If no option shows the digit, `correct?.id` is `undefined` and the check fails as it does for
  // a wrong id.
  check(correct?.id === exercise.correctOptionId, 'incorrect decimal digit answer');
}

/** The digits without the comma over a power of ten, not simplified: 40/100 for 0,40. */
function isDecimalFractionOf(fraction: FractionValue, { coefficient, scale }: ExactDecimal): boolean {
  // Numerator and denominator are compared one by one, not as a value: for 0,40 the coefficient is
  // 40 and 10 to the power 2 is 100, so 2/5 is refused.
  return fraction.numerator === coefficient && fraction.denominator === decimalPower(scale);
}
