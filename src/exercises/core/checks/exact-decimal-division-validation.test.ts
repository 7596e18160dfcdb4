/*
 * Starts from two sound exercises, a typed quotient for 7,5 : 3 and a four-way choice for 7,5 :
 * 0,25, and changes a few fields at a time to provoke a refusal. Each row pairs the expected
 * message with fields laid over the exercise and, where a third element stands, fields laid over
 * its recorded params. Because the validator throws at the first broken rule, a row has to satisfy
 * the rules that come before the one it targets. That is why some cases carry a whole set of
 * matching params along with the new division.
 */
import { expect, test } from 'vitest';
import type { DecimalInputExercise, MultipleChoiceExercise } from '../record/exercise';
import { commonFields } from '../record/exercise-fixtures';
import { validateDecimalDivisionExercise } from './exact-decimal-division-validation';
import { decimal, division, expectRefusals, explainedBy } from './family-fixtures';

/**
 * The numbers have to agree with each other: 75 with scale 1 is 7,5, and 7,5 : 3 is 5/2, written
 * 25 with scale 1. The divisor is already natural, so the exponent is 0 and the transformed
 * operands repeat the written ones.
 */
const byNatural: DecimalInputExercise = {
  ...commonFields,
  ...explainedBy('decimal-by-natural'),
  type: 'decimal-input',
  answerPolicy: 'MATHEMATICALLY_EQUIVALENT',
  decimalDivisionPresentation: division('7,5 : 3'),
  expected: decimal('2,5'),
  generation: {
    generatorId: 'divide_decimal_by_natural',
    params: {
      dividendCoefficient: 75,
      dividendScale: 1,
      divisorCoefficient: 3,
      divisorScale: 0,
      exponent: 0,
      transformedDividendCoefficient: 75,
      transformedDividendScale: 1,
      transformedDivisor: 3,
      quotientNumerator: 5,
      quotientDenominator: 2,
      magnitude: 'one-to-ten',
      integerQuotient: false,
      quotientCoefficient: 25,
      quotientScale: 1,
    },
  },
};

/**
 * The divisor 0,25 has two decimal places, so both operands are multiplied by 100, which gives 750
 * : 25 = 30. The other three options move the comma on one side only, or not far enough. Ids come
 * from the position, which makes `division-0` the correct one.
 */
const transformation: MultipleChoiceExercise = {
  ...commonFields,
  ...explainedBy('make-divisor-natural'),
  type: 'multiple-choice',
  answerPolicy: 'EXACT',
  decimalDivisionPresentation: division('7,5 : 0,25'),
  options: ['750 : 25', '750 : 0,25', '7,5 : 25', '75 : 2,5'].map((written, index) => ({
    id: `division-${index}`,
    division: division(written),
  })),
  correctOptionId: 'division-0',
  generation: {
    generatorId: 'transform_decimal_division',
    params: {
      dividendCoefficient: 75,
      dividendScale: 1,
      divisorCoefficient: 25,
      divisorScale: 2,
      exponent: 2,
      transformedDividendCoefficient: 750,
      transformedDividendScale: 0,
      transformedDivisor: 25,
      quotientNumerator: 30,
      quotientDenominator: 1,
      magnitude: 'above-ten',
      integerQuotient: true,
      coverageCategory: 'integer',
    },
  },
};

// A zero that changes nothing in the value still matters here: 3,0 is no natural divisor, 7,50 no
// longer matches the recorded coefficient 75, and 2,50 is refused where 2,5 is expected.
// `integerQuotient: 0` shows that params are compared by strict equality, so 0 does not pass for
// `false`.
test('a typed quotient is exact, finite and recorded', () => {
  expectRefusals(validateDecimalDivisionExercise, byNatural, [
    ['Missing materialized decimal division', { decimalDivisionPresentation: undefined }],
    ['zero divisor', { decimalDivisionPresentation: division('7,5 : 0') }],
    ['dividend out of bounds', { decimalDivisionPresentation: division('75 : 3') }],
    ['dividend out of bounds', { decimalDivisionPresentation: division('10000,0 : 3') }],
    ['dividend out of bounds', { decimalDivisionPresentation: division('7,5000 : 3') }],
    ['natural divisor out of bounds', { decimalDivisionPresentation: division('7,5 : 33') }],
    ['natural divisor out of bounds', { decimalDivisionPresentation: division('7,5 : 3,0') }],
    ['corrupt division provenance', { decimalDivisionPresentation: division('7,50 : 3') }],
    ['corrupt division provenance', {}, { integerQuotient: 0 }],
    ['wrong policy or Help', { answerPolicy: 'EXACT' }],
    ['wrong policy or Help', explainedBy('constructor')],
    ['incorrect coverage category', {}, { coverageCategory: 'integer' }],
    ['incorrect coverage category', {}, { coverageCategory: 'below-one' }],
    ['wrong interaction', { type: 'fraction-input' }],
    ['nonfinite/wrong exact quotient or unwanted precision', { expected: decimal('2,50') }],
    ['nonfinite/wrong exact quotient or unwanted precision', { requiredScale: 1 }],
    ['missing materialized quotient', {}, { quotientScale: 2 }],
  ]);
});

// 7,5 : 9 is 5/6, and the factor 3 in the denominator never divides out in base ten.
test('an endless quotient cannot be typed', () => {
  // These params describe 5/6 correctly, so the case is not stopped earlier as corrupt provenance.
  const params = {
    divisorCoefficient: 9,
    transformedDivisor: 9,
    quotientNumerator: 5,
    quotientDenominator: 6,
    magnitude: 'below-one',
  };
  expectRefusals(validateDecimalDivisionExercise, byNatural, [
    ['Calculation requires a finite exact quotient', { decimalDivisionPresentation: division('7,5 : 9') }, params],
  ]);
});

// The value ten lies on the edge of `one-to-ten`, but a whole quotient takes the category
// `integer`, whatever its magnitude.
test('a quotient of exactly ten is a whole number before anything else', () => {
  const ten = {
    decimalDivisionPresentation: division('30,0 : 3'),
    expected: decimal('10'),
  };
  // The dividend must show at least one decimal place, so thirty is written 30,0 and recorded as
  // 300 with scale 1. The quotient carries no such zero: 10 with scale 0.
  const params = {
    dividendCoefficient: 300,
    transformedDividendCoefficient: 300,
    quotientNumerator: 10,
    quotientDenominator: 1,
    integerQuotient: true,
    quotientCoefficient: 10,
    quotientScale: 0,
  };
  const generation = { ...byNatural.generation!, params: { ...byNatural.generation!.params, ...params } };
  expectRefusals(validateDecimalDivisionExercise, { ...byNatural, ...ten, generation }, [
    ['incorrect coverage category', {}, { coverageCategory: 'one-to-ten' }],
  ]);
});

test('exactly one option is the least transformation, written as the comma moves', () => {
  // Ids follow the order of the arguments, so the first text is the one that `correctOptionId`
  // names.
  const withOptions = (...written: string[]) => ({
    options: written.map((text, index) => ({ id: `division-${index}`, division: division(text) })),
  });
  const [first, ...others] = transformation.options;
  // 7500 : 250 has the right quotient but is not the same pair as 750 : 25, so no option counts as
  // correct. 750,0 : 25 is the same pair in value and fails only the later comparison of notation.
  expectRefusals(validateDecimalDivisionExercise, transformation, [
    ['transformed operands out of bounds', { decimalDivisionPresentation: division('7,5 : 25') }],
    ['transformed operands out of bounds', { decimalDivisionPresentation: division('7,5 : 2,0') }],
    ['transformed operands out of bounds', { decimalDivisionPresentation: division('7,5 : 10,01') }],
    ['expected four single choices', { selectionMode: 'multiple' }],
    ['expected four single choices', { options: others }],
    ['Missing structured transformation option', { options: [{ id: 'division-0', text: '750 : 25' }, ...others] }],
    ['unreadable option', withOptions('750 : 25', '750 : 0', '7,5 : 25', '75 : 2,5')],
    ['unreadable option', withOptions('750 : 25', '1000000 : 25', '7,5 : 25', '75 : 2,5')],
    ['duplicate mathematical/display pair', withOptions('750 : 25', '7,5 : 25', '7,50 : 25', '75 : 2,5')],
    ['ambiguous/correct transformation count', withOptions('7500 : 250', '750 : 0,25', '7,5 : 25', '75 : 2,5')],
    ['incorrect minimum transformation', withOptions('750,0 : 25', '750 : 0,25', '7,5 : 25', '75 : 2,5')],
    ['incorrect minimum transformation', { correctOptionId: 'division-3' }],
    ['incorrect minimum transformation', { options: [{ ...first, id: 'other' }, ...others] }],
  ]);
});

// A `number-order` exercise has no row in the table of division rules, so 1 : 3 passes although a
// division family would refuse it. The operands are still checked.
test('other exercises only need a divisor above zero', () => {
  const shown = { ...commonFields, type: 'number-order', numbers: [2, 1] } as const;
  expectRefusals(validateDecimalDivisionExercise, { ...shown, decimalDivisionPresentation: division('1 : 3') }, [
    ['Invalid decimal division: zero divisor', { decimalDivisionPresentation: division('1 : 0,0') }],
    [
      'Invalid exact decimal',
      { decimalDivisionPresentation: { ...division('1 : 3'), dividend: { coefficient: 1, scale: 7 } } },
    ],
  ]);
  // Without a division there is nothing to judge, and the validator returns quietly.
  expect(() => validateDecimalDivisionExercise(shown)).not.toThrow();
});
