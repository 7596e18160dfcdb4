/*
 * Checks the rule book of fraction-to-decimal exercises by breaking sound ones. Three fixtures
 * pass validation as they stand, one for each generator: 6/16 turned into 0,375, 1/3 classified as
 * periodic, and 1/3 asked for its period. The tests hand a fixture to expectRefusals with a list
 * of breakages, and that helper first validates the sound exercise, then merges the changed fields
 * and parameters and expects an error containing the given reason. Because validation stops at its
 * first failed check, a breakage has to keep the earlier checks satisfied to reach the reason it
 * names.
 */
import { test } from 'vitest';
import type { ExerciseOption, MultipleChoiceExercise } from '../record/exercise';
import { commonFields } from '../record/exercise-fixtures';
import { decimal, expectRefusals, explainedBy } from './family-fixtures';
import { validateRationalDecimalExercise } from './rational-decimal-validation';

/**
 * Wrapped in a `decimal` field so that one spread fills either an option or the analysis.
 */
const finite = (written: string) => ({ decimal: { kind: 'finite', value: decimal(written) } }) as const;
/**
 * A pure period after a zero whole part: '3' stands for 0,333…
 */
const periodic = (repeatingDigits: string) =>
  ({ decimal: { kind: 'periodic', integerPart: 0, nonRepeatingDigits: '', repeatingDigits } }) as const;
/**
 * Ids follow position, so the first value is option-0, which two fixtures name as correct. A
 * string becomes the option's text, and anything else is spread in as option fields.
 */
const options = (...values: (Partial<ExerciseOption> | string)[]) => ({
  options: values.map((value, index) => ({
    id: `option-${index}`,
    ...(typeof value === 'string' ? { text: value } : value),
  })) as ExerciseOption[],
});

/**
 * The reduced form of 6/16, used in the analysis and also as a fraction the exercise must not
 * show.
 */
const threeEighths = { numerator: 3, denominator: 8 };

/**
 * The source 6/16 is deliberately not in lowest terms, which keeps the source and its reduced form
 * 3/8 distinguishable. The value 0,375 is recorded three ways that have to agree: as digits, as a
 * structured decimal, and as coefficient 375 with scale 3.
 */
const toDecimal: MultipleChoiceExercise = {
  ...commonFields,
  ...explainedBy('fraction-as-division'),
  ...options(finite('0,375'), finite('0,374'), finite('3,75'), finite('0,376')),
  type: 'multiple-choice',
  answerPolicy: 'MATHEMATICALLY_EQUIVALENT',
  correctOptionId: 'option-0',
  math: { kind: 'fraction', fraction: { numerator: 6, denominator: 16 } },
  rationalDecimalAnalysis: {
    reduced: threeEighths,
    integerPart: 0,
    nonRepeatingDigits: '375',
    repeatingDigits: '',
    classification: 'finite',
    ...finite('0,375'),
  },
  generation: {
    generatorId: 'fraction_to_decimal',
    params: {
      numerator: 6,
      denominator: 16,
      reducedNumerator: 3,
      reducedDenominator: 8,
      classification: 'finite',
      integerPart: 0,
      nonRepeatingDigits: '375',
      repeatingDigits: '',
      coefficient: 375,
      scale: 3,
    },
  },
};

/**
 * Shared by the classification and period fixtures, whose help step, options and answer differ.
 */
const oneThird = {
  rationalDecimalAnalysis: {
    reduced: { numerator: 1, denominator: 3 },
    integerPart: 0,
    nonRepeatingDigits: '',
    repeatingDigits: '3',
    classification: 'periodic',
    ...periodic('3'),
  },
} as const;
/**
 * A periodic result has no coefficient or scale, so these parameters stop at the digits.
 */
const oneThirdParams = {
  numerator: 1,
  denominator: 3,
  reducedNumerator: 1,
  reducedDenominator: 3,
  classification: 'periodic',
  integerPart: 0,
  nonRepeatingDigits: '',
  repeatingDigits: '3',
};

/**
 * The option ids are the classification names themselves, because the validator compares
 * correctOptionId directly with the computed classification.
 */
const classify: MultipleChoiceExercise = {
  ...commonFields,
  ...oneThird,
  ...explainedBy('finite-and-periodic'),
  type: 'multiple-choice',
  answerPolicy: 'EXACT',
  options: [
    { id: 'periodic', text: 'Infinito periódico' },
    { id: 'finite', text: 'Finito' },
  ],
  correctOptionId: 'periodic',
  math: { kind: 'fraction', fraction: { numerator: 1, denominator: 3 } },
  generation: { generatorId: 'classify_decimal_result', params: oneThirdParams },
};

/**
 * '33' repeats to the same decimal as '3' but is not the shortest block, which makes it the
 * telling wrong option. The learner sees the written-out period, so there is no fraction in
 * `math`.
 */
const period: MultipleChoiceExercise = {
  ...commonFields,
  ...oneThird,
  ...explainedBy('minimal-period'),
  ...options('3', '33', '4', '03'),
  type: 'multiple-choice',
  answerPolicy: 'EXACT',
  correctOptionId: 'option-0',
  periodicPresentation: { integerPart: 0, nonRepeatingDigits: '', repeatingDigits: '3' },
  generation: { generatorId: 'identify_period', params: oneThirdParams },
};

// Numbers behind the bounds: 160/16 is 10, past the largest whole part 9; 1/16 = 0,0625 needs four
// decimals where three are allowed; 1/17 has a period of 16 digits where six are allowed. The
// duplicate case pairs 0,5 with 0,50 and leaves 0,375 as the single right option, so the earlier
// equivalence check still passes.
test('one of four decimals has the value of the fraction', () => {
  const analysis = toDecimal.rationalDecimalAnalysis!;
  expectRefusals(validateRationalDecimalExercise, toDecimal, [
    ['wrong interaction', { type: 'decimal-input' }],
    ['missing rational parameters', {}, { numerator: '6' }],
    ['source out of bounds', {}, { numerator: 0 }],
    ['source out of bounds', {}, { numerator: 160 }],
    ['source out of bounds', {}, { denominator: 102 }],
    ['analysis out of bounds', {}, { numerator: 1, denominator: 16 }],
    ['analysis out of bounds', {}, { numerator: 1, denominator: 17 }],
    ['corrupt materialized analysis', { rationalDecimalAnalysis: undefined }],
    ['corrupt materialized analysis', { rationalDecimalAnalysis: { ...analysis, ...finite('0,3750') } }],
    ['corrupt analysis provenance', {}, { reducedDenominator: 16 }],
    ['missing finite representation', {}, { scale: 4 }],
    ['wrong answer contract', { answerPolicy: 'EXACT' }],
    ['missing Help reference', explainedBy('unknown')],
    ['missing correct option', { correctOptionId: 'option-4' }],
    ['incorrect fraction presentation', { math: { kind: 'fraction', fraction: threeEighths } }],
    ['requires structured decimal options', options(finite('0,375'), finite('3,75'), finite('0,376'), '0,5')],
    ['ambiguous option category', options(finite('0,375'), finite('3,75'), finite('0,376'), periodic('3'))],
    ['ambiguous option category', options(finite('0,375'), finite('3,75'), finite('0,376'), finite('0,3751'))],
    ['option out of bounds', options(finite('0,375'), finite('3,75'), finite('0,376'), finite('100'))],
    ['option out of bounds', options(finite('0,375'), finite('3,75'), finite('0,376'), finite('0'))],
    ['incorrect equivalent-answer contract', { correctOptionId: 'option-2' }],
    ['mathematically duplicate options', options(finite('0,375'), finite('0,5'), finite('0,50'), finite('0,376'))],
  ]);
});

// 0,50 equals 1/2 and is the single right option, so the equivalence check passes and the
// comparison of written forms is what refuses it. Adding 0,5 to the options would give two right
// answers and fail earlier.
test('the right decimal is written without trailing zeros', () => {
  const half = {
    ...options(finite('0,50'), finite('0,05'), finite('5'), finite('0,6')),
    math: { kind: 'fraction', fraction: { numerator: 1, denominator: 2 } },
    rationalDecimalAnalysis: {
      ...toDecimal.rationalDecimalAnalysis,
      reduced: { numerator: 1, denominator: 2 },
      nonRepeatingDigits: '5',
      ...finite('0,5'),
    },
  };
  // Merged over the parameters of 6/16; classification, whole part and empty period are the same
  // for 1/2 and carry over.
  const params = {
    numerator: 1,
    denominator: 2,
    reducedNumerator: 1,
    reducedDenominator: 2,
    nonRepeatingDigits: '5',
    coefficient: 5,
    scale: 1,
  };
  expectRefusals(validateRationalDecimalExercise, toDecimal, [
    ['correct representation is not canonical', half, params],
  ]);
});

test('a result is finite or periodic, in these very words', () => {
  // Keeps the ids valid and changes the words alone, so the id check passes and the wording check
  // is reached.
  const named = (finiteText: string, periodicText: string) => ({
    options: [
      { id: 'finite', text: finiteText },
      { id: 'periodic', text: periodicText },
    ],
  });
  expectRefusals(validateRationalDecimalExercise, classify, [
    ['incorrect classification', { correctOptionId: 'finite' }],
    ['incorrect classification', { ...options('Finito', 'Infinito periódico'), correctOptionId: 'option-1' }],
    ['classification terminology changed', named('Finito', 'Periódico')],
    ['classification terminology changed', named('Infinito periódico', 'Finito')],
  ]);
});

test('the period is the shortest block that repeats', () => {
  // With '33' first and no '3' among the options, no option matches the period and the answer is
  // refused. The last case swaps in the analysis and the parameters of 6/16 together, since
  // changing just one of them would fail the comparison of stored and computed data first.
  expectRefusals(validateRationalDecimalExercise, period, [
    ['incorrect period presentation', { periodicPresentation: undefined }],
    [
      'incorrect period presentation',
      { periodicPresentation: { ...period.periodicPresentation, repeatingDigits: '33' } },
    ],
    ['invalid period options', options('3', '33', '4', '33')],
    ['invalid period options', options('3', '33', '4', '3…')],
    ['incorrect minimal period', { correctOptionId: 'option-1' }],
    ['incorrect minimal period', options('33', '333', '4', '03')],
    [
      'finite source for period task',
      { rationalDecimalAnalysis: toDecimal.rationalDecimalAnalysis },
      toDecimal.generation!.params,
    ],
  ]);
});
