/*
 * Checks that `validateDecimalExercise` refuses broken exercises with the right message. Each test
 * starts from a valid exercise and gives `expectRefusals` rows with part of the expected message,
 * the changed fields and, where needed, changed generator parameters. The validator stops at the
 * first broken rule, so a row has to satisfy the rules before the one it names. Moving a check in
 * the validator can therefore change the message that a row meets.
 */
import { expect, test } from 'vitest';
import type { DecimalInputExercise, FractionInputExercise, MultipleChoiceExercise } from '../record/exercise';
import { commonFields } from '../record/exercise-fixtures';
import { validateDecimalExercise } from './decimal-notation-validation';
import { decimal, expectRefusals, explainedBy } from './family-fixtures';

const typed: DecimalInputExercise = {
  ...commonFields,
  type: 'decimal-input',
  answerPolicy: 'EXACT',
  expected: decimal('0,25'),
};

/**
 * 0,050 begins and ends with zeros that count: it is 50 over 1000 with three places, although 5
 * over 100 has the same value.
 */
const toDecimal: DecimalInputExercise = {
  ...typed,
  ...explainedBy('decimal-fraction-to-notation'),
  expected: decimal('0,050'),
  requiredScale: 3,
  sourceFraction: { numerator: 50, denominator: 1000 },
  generation: {
    generatorId: 'decimal_fraction_to_decimal',
    params: { coefficient: 50, scale: 3, denominatorExponent: 3, expectedWritten: '0,050' },
  },
};

const toFraction: FractionInputExercise = {
  ...commonFields,
  ...explainedBy('notation-to-decimal-fraction'),
  type: 'fraction-input',
  answerPolicy: 'EXACT',
  decimalPresentation: decimal('0,40'),
  expected: { numerator: 40, denominator: 100 },
  numberBank: [10, 39, 40, 41, 100, 1000],
  generation: {
    generatorId: 'decimal_to_decimal_fraction',
    params: { coefficient: 40, scale: 2, denominatorExponent: 2, written: '0,40' },
  },
};

/**
 * Made to be spread over an exercise, where it replaces the options. Each id comes from its text,
 * so leaving out "7" also removes the id "digit-7".
 */
const digits = (...texts: string[]) => ({ options: texts.map((text) => ({ id: `digit-${text}`, text })) });

/**
 * The second place after the comma of 4,372 holds 7, so "digit-7" is the right option.
 */
const placeDigit: MultipleChoiceExercise = {
  ...commonFields,
  ...explainedBy('decimal-places'),
  ...digits('7', '3', '2', '0'),
  type: 'multiple-choice',
  answerPolicy: 'EXACT',
  decimalPresentation: decimal('4,372'),
  correctOptionId: 'digit-7',
  generation: {
    generatorId: 'identify_decimal_place_digit',
    params: { coefficient: 4372, scale: 3, place: 2, written: '4,372' },
  },
};

test('every typed decimal, of any family, agrees with what it asks', () => {
  // The expected 0,25 has two places, so a required scale of 1 disagrees with it. The fraction 1/4
  // is refused although its value is equal, because only 25/100 has the digits as written.
  expectRefusals(validateDecimalExercise, typed, [
    ['Invalid exact decimal', { expected: { coefficient: 1, scale: 7 } }],
    ['unsupported answer policy', { answerPolicy: 'REPRESENTATION_EXACT' }],
    ['unsupported answer policy', { answerPolicy: undefined }],
    ['Invalid decimal scale', { requiredScale: 7 }],
    ['expected precision mismatch', { requiredScale: 1 }],
    ['source fraction mismatch', { sourceFraction: { numerator: 1, denominator: 4 } }],
  ]);
});

test('a decimal fraction becomes a decimal with all its places', () => {
  // A coefficient of 10 000 000 with three places is exactly 10 000, the first value outside the
  // bounds. A coefficient of 5 with two places is 0,05, equal in value to the expected 0,050 but
  // with a different number of places.
  expectRefusals(validateDecimalExercise, toDecimal, [
    ['missing exact value', {}, { coefficient: '50' }],
    ['value out of bounds', {}, { coefficient: 0 }],
    ['value out of bounds', {}, { coefficient: 10_000_000 }],
    ['unsupported scale', {}, { scale: 4 }],
    ['model policy changed', { answerPolicy: 'MATHEMATICALLY_EQUIVALENT' }],
    ['unresolved Help concept', explainedBy('toString')],
    ['unresolved Help concept', { help: undefined }],
    ['expected representation mismatch', { requiredScale: undefined }],
    ['expected representation mismatch', {}, { coefficient: 5, scale: 2 }],
    ['incomplete materialization', {}, { expectedWritten: '0,05' }],
    ['missing fraction presentation', { sourceFraction: undefined }],
  ]);
});

test('a decimal becomes a decimal fraction that nobody simplified', () => {
  expectRefusals(validateDecimalExercise, toFraction, [
    ['written representation mismatch', { decimalPresentation: decimal('0,4') }],
    ['written representation mismatch', {}, { written: '0,4' }],
    ['decimal fraction mismatch', { expected: { numerator: 2, denominator: 5 } }],
    ['decimal fraction mismatch', {}, { denominatorExponent: 1 }],
    ['expected six consumable tokens', { numberBank: [40, 100] }],
    ['expected six consumable tokens', { numberBank: undefined }],
  ]);
});

test('one of four digits stands at the place asked for', () => {
  // Place 4 is refused by `decimalDigit` itself, as 4,372 has only three places. In the last row
  // no option shows 7, so there is no right option to compare with the id.
  expectRefusals(validateDecimalExercise, placeDigit, [
    ['missing requested place', {}, { place: '2' }],
    ['Requested decimal place does not exist', {}, { place: 4 }],
    ['wrong option contract', digits('7', '3', '2')],
    ['wrong option contract', { selectionMode: 'multiple' }],
    ['duplicate digits', digits('7', '3', '2', '7')],
    ['invalid digit option', digits('7', '3', '2', '10')],
    ['incorrect decimal digit answer', { correctOptionId: 'digit-3' }],
    ['incorrect decimal digit answer', digits('8', '3', '2', '0')],
  ]);
});

test('other exercises only need a valid decimal to show', () => {
  const shown = {
    ...commonFields,
    type: 'number-order',
    numbers: [2, 1],
    decimalPresentation: decimal('0,5'),
  } as const;
  expectRefusals(validateDecimalExercise, shown, [
    ['Invalid exact decimal', { decimalPresentation: { coefficient: -1, scale: 0 } }],
  ]);
  // A generator without a rule ends the check early, so its empty parameters are not reported as
  // missing.
  expect(() =>
    validateDecimalExercise({ ...placeDigit, generation: { generatorId: 'other', params: {} } }),
  ).not.toThrow();
});
