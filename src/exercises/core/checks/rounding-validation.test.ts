/*
 * Runs validateRoundingExercise against one sound exercise for each rounding generator and against
 * altered copies that it has to refuse. The rows given to expectRefusals pair a piece of the
 * expected message with replaced exercise fields and, in third place, replaced generation params.
 * Most rows break a single rule and leave the checks before it satisfied, so a row also pins the
 * order in which the validator looks. The sound exercises share commonFields, the practice flag
 * and, for the three models that round a shown decimal, the params of 2,675 to two places.
 */
import { expect, test } from 'vitest';
import { type RoundingDirection, roundingDirectionLabels } from '../numbers/decimal-names';
import { roundExactDecimal } from '../numbers/exact-rounding';
import type { DecimalInputExercise, ExerciseParams, MultipleChoiceExercise } from '../record/exercise';
import { commonFields } from '../record/exercise-fixtures';
import { decimal, expectRefusals } from './family-fixtures';
import { validateRoundingExercise } from './rounding-validation';

/**
 * Without this flag the validator skips its category checks, so the rows that change
 * coverageCategory would no longer be refused.
 */
const practice = { generationMode: 'constructive-practice' };

/** 2,675 to two places. */
const upParams = {
  sourceCoefficient: 2675,
  sourceScale: 3,
  places: 2,
  roundedCoefficient: 268,
  roundedScale: 2,
  decidingDigit: 5,
  discardedDigits: '5',
  direction: 'UP',
  carryPlaces: 0,
  carryWithinDecimal: false,
  carryIntoInteger: false,
};

/**
 * Cutting 2675 at two places leaves 267, and the dropped 5 lifts it to 268. That makes the
 * category exact-5-up. The answer has scale 2, which requiredScale must repeat.
 */
const round: DecimalInputExercise = {
  ...commonFields,
  type: 'decimal-input',
  answerPolicy: 'EXACT',
  decimalPresentation: decimal('2,675'),
  expected: decimal('2,68'),
  requiredScale: 2,
  generation: {
    generatorId: 'round_decimal',
    params: { ...upParams, ...practice, coverageCategory: 'exact-5-up' },
  },
};

test('a rounding to type is rebuilt and compared', () => {
  // Some rows differ from the sound exercise only in form: 2,680 has the right value but one
  // decimal too many, and discardedDigits has to be the text '5', not the number. 2,67 has no
  // digit left beyond the second place. The toString category is a name that plain objects
  // inherit, so it proves that a lookup finding something is not enough.
  expectRefusals(validateRoundingExercise, round, [
    ['Invalid rounding exercise: answer policy', { answerPolicy: 'MATHEMATICALLY_EQUIVALENT' }],
    ['requested places', {}, { places: 4 }],
    ['source', { decimalPresentation: undefined }],
    ['Invalid exact decimal', { decimalPresentation: { coefficient: 1, scale: 7 } }],
    ['value bound', { decimalPresentation: decimal('10000,0') }],
    ['decimal source', { decimalPresentation: decimal('2675') }],
    ['deciding digit exists', { decimalPresentation: decimal('2,67') }],
    ['rounding reconstruction', {}, { roundedCoefficient: 267 }],
    ['rounding reconstruction', {}, { discardedDigits: 5 }],
    ['precision answer', { expected: decimal('2,680') }],
    ['precision answer', { requiredScale: undefined }],
    ['rounding category', {}, { coverageCategory: 'greater-5-up' }],
    ['rounding category', {}, { coverageCategory: 'trailing-zero' }],
    ['rounding category', {}, { coverageCategory: 'toString' }],
  ]);
});

test('the direction is picked by name', () => {
  const option = (id: RoundingDirection) => ({ id, text: roundingDirectionLabels[id] });
  const [down, up, unchanged] = [option('DOWN'), option('UP'), option('UNCHANGED')];
  // This model carries its source inside roundingPresentation, next to the displayed result,
  // instead of in decimalPresentation.
  const shown = { source: decimal('2,675'), rounded: decimal('2,68'), places: 2 };
  const direction: MultipleChoiceExercise = {
    ...commonFields,
    type: 'multiple-choice',
    answerPolicy: 'EXACT',
    roundingPresentation: shown,
    options: [down, up, unchanged],
    correctOptionId: 'UP',
    generation: {
      generatorId: 'classify_rounding_direction',
      params: { ...upParams, ...practice, coverageCategory: 'up' },
    },
  };
  // Switching to multiple selection fails the count because there is no correctOptionIds list to
  // read. The options down, up, up keep the right number and the right labels, so only the check
  // for distinct ids can refuse them.
  expectRefusals(validateRoundingExercise, direction, [
    ['option count', { options: [down, up] }],
    ['correct count', { selectionMode: 'multiple' }],
    ['missing correct option', { correctOptionId: 'SIDEWAYS' }],
    ['displayed result', { roundingPresentation: { ...shown, rounded: decimal('2,67') } }],
    ['displayed result', { roundingPresentation: { ...shown, places: 1 } }],
    ['direction answer', { correctOptionId: 'DOWN' }],
    ['direction labels', { options: [down, { ...up, text: 'Hacia arriba' }, unchanged] }],
    ['direction choices', { options: [down, up, up] }],
    ['direction category', {}, { coverageCategory: 'down' }],
  ]);
});

test('the deciding digit is named with its place', () => {
  // Id, text and descriptor all come from the same place, counted from 0 for the units towards the
  // right. Passing a digit or a name that does not belong to the place yields an option that is
  // well formed but wrong about 2,675.
  const option = (place: number, digit: number, name: string) => ({
    id: `place-${place}`,
    text: `${digit}, en ${name}`,
    roundingDigit: { place, digit },
  });
  const [units, tenths, hundredths, thousandths] = [
    option(0, 2, 'las unidades'),
    option(1, 6, 'las décimas'),
    option(2, 7, 'las centésimas'),
    option(3, 5, 'las milésimas'),
  ];
  // Rounding to two places is decided by the next digit, so the answer is place 3, the 5 of the
  // thousandths.
  const digit: MultipleChoiceExercise = {
    ...commonFields,
    type: 'multiple-choice',
    answerPolicy: 'EXACT',
    decimalPresentation: decimal('2,675'),
    options: [units, tenths, hundredths, thousandths],
    correctOptionId: 'place-3',
    generation: {
      generatorId: 'identify_rounding_digit',
      params: { ...upParams, ...practice, coverageCategory: 'five' },
    },
  };
  // Place 4 is within the limit for descriptors, yet 2,675 has only three decimals, so that
  // refusal comes from looking up the digit. The two rows for semantic digit options alter the
  // digit and the place name in turn.
  expectRefusals(validateRoundingExercise, digit, [
    ['distinct positions', { options: [units, tenths, tenths, thousandths] }],
    ['position descriptor', { options: [units, tenths, { id: 'place-2', text: '7' }, thousandths] }],
    ['Digit position does not exist', { options: [units, tenths, option(4, 0, 'las diezmilésimas'), thousandths] }],
    ['semantic digit option', { options: [units, tenths, option(2, 6, 'las centésimas'), thousandths] }],
    ['semantic digit option', { options: [units, tenths, option(2, 7, 'las décimas'), thousandths] }],
    ['deciding position', { correctOptionId: 'place-2' }],
    ['digit category', {}, { coverageCategory: 'higher' }],
  ]);
});

// Which values round to a target

function inverse(target: string, coverageCategory: string, ...candidates: string[]) {
  // The scale of the target doubles as the requested places, so '6,3' asks for rounding to one
  // place.
  const { coefficient, scale } = decimal(target);
  const options = candidates.map((written, index) => ({
    id: `value-${index}`,
    decimal: { kind: 'finite' as const, value: decimal(written) },
  }));
  // The first two candidates are marked as correct, so callers have to list the two right values
  // first. In multiple mode the validator reads correctOptionIds and ignores correctOptionId.
  const exercise: MultipleChoiceExercise = {
    ...commonFields,
    type: 'multiple-choice',
    answerPolicy: 'EXACT',
    decimalPresentation: decimal(target),
    selectionMode: 'multiple',
    options,
    correctOptionId: 'value-0',
    correctOptionIds: ['value-0', 'value-1'],
    generation: {
      generatorId: 'values_rounding_to_target',
      params: { targetCoefficient: coefficient, targetScale: scale, places: scale, ...practice, coverageCategory },
    },
  };
  return exercise;
}

// To one place, the values from 6,250 up to but not including 6,350 round to 6,3. The lower
// boundary is therefore a right answer and the upper one a wrong answer. For the target 0,0 the
// right values are 0,000 and 0,049, while 0,050 already gives 0,1.
test.each([
  inverse('0,0', 'zero-target', '0,000', '0,049', '0,050', '0,051'),
  inverse('6,3', 'near-lower', '6,250', '6,251', '6,249', '6,351'),
  inverse('6,3', 'near-upper', '6,251', '6,349', '6,350', '6,351'),
  inverse('6,3', 'interior', '6,300', '6,312', '6,248', '6,352'),
  inverse('6,3', 'both-boundaries', '6,250', '6,349', '6,249', '6,350'),
])('two of four values round to the target, and the others just miss it', (exercise) => {
  expect(() => validateRoundingExercise(exercise)).not.toThrow();
});

test('candidates are finer than the target, all different and rightly marked', () => {
  const sound = inverse('6,3', 'near-lower', '6,250', '6,251', '6,249', '6,351');
  // Borrows only the options of a built exercise, so the empty category is dropped and the one of
  // the sound exercise stays in force.
  const candidates = (...written: string[]) => ({ options: inverse('6,3', '', ...written).options });
  // The finite-candidate row puts value-0 back without a decimal, because leaving it out would
  // already fail the option count. 6,250 beside 6,25 is a duplicate, while 6,25 alone passes until
  // the practice check on scale. Replacing 6,251 by 6,252 keeps two right answers but loses the
  // neighbour that near-lower demands.
  expectRefusals(validateRoundingExercise, sound, [
    ['correct count', { selectionMode: 'single' }],
    ['correct count', { correctOptionIds: undefined }],
    ['correct count', { correctOptionIds: ['value-0', 'value-0'] }],
    ['target', { decimalPresentation: undefined }],
    ['target metadata', { decimalPresentation: decimal('6,30') }],
    ['finite candidate', { options: [...sound.options.slice(1), { id: 'value-0', text: '6,25' }] }],
    ['value bound', candidates('6,250', '6,251', '6,249', '10000,000')],
    ['candidate precision', candidates('6,250', '6,251', '6,249', '6,4')],
    ['duplicate candidate values', candidates('6,250', '6,25', '6,249', '6,351')],
    ['inverse answers', candidates('6,250', '6,251', '6,252', '6,351')],
    ['inverse answers', { correctOptionIds: ['value-0', 'value-2'] }],
    ['inverse materialized scale', candidates('6,25', '6,251', '6,249', '6,351')],
    ['lower boundary', candidates('6,250', '6,252', '6,249', '6,351')],
    ['both boundaries', {}, { coverageCategory: 'both-boundaries' }],
    ['upper boundary', {}, { coverageCategory: 'near-upper' }],
    ['zero boundaries', {}, { coverageCategory: 'zero-target' }],
    ['interior category', {}, { coverageCategory: 'interior' }],
  ]);
});

// The shopping list

test('an estimated total is the sum of the rounded prices', () => {
  // The rounded price is computed from the price, so an item is consistent unless a row overrides
  // it.
  const item = (productId: string, name: string, written: string) => {
    const price = decimal(written);
    return { productId, name, price, roundedPrice: roundExactDecimal(price, 0).rounded };
  };
  const [plantain, potato, pepper] = [
    item('plantain', 'Plátano', '12,50'),
    item('potato', 'Papa', '8,25'),
    item('pepper', 'Ají', '0,80'),
  ];
  // The prices round to 13, 8 and 1, which add up to 22, while the exact sum is 21,55.
  const estimate = { items: [plantain, potato, pepper], exactTotal: decimal('21,55'), estimatedTotal: 22 };
  // Ids follow the position, so the first text is the one that correctOptionId total-0 points to.
  const totals = (...texts: string[]) => ({ options: texts.map((text, index) => ({ id: `total-${index}`, text })) });
  const shopping: MultipleChoiceExercise = {
    ...commonFields,
    ...totals('22', '21', '20', '32'),
    type: 'multiple-choice',
    answerPolicy: 'EXACT',
    estimatePresentation: estimate,
    correctOptionId: 'total-0',
    generation: {
      generatorId: 'estimate_total_cost',
      params: {
        itemCount: 3,
        estimatedTotal: 22,
        exactTotalCoefficient: 2155,
        exactTotalScale: 2,
        ...practice,
        coverageCategory: '3-items',
      },
    },
  };
  // Replaces the items but keeps the old totals. That works for the item rows because the
  // validator refuses a bad item before it adds anything up.
  const buying = (...items: object[]) => ({ estimatePresentation: { ...estimate, items } });
  // With 8,75 the prices round to 13, 9 and 1, all upwards, for a total of 23 against an exact
  // 22,05. Presentation, options and params have to change together, or an earlier check would
  // refuse the exercise before the mixture of directions is looked at.
  const allUp = {
    ...buying(plantain, item('potato', 'Papa', '8,75'), pepper),
    ...totals('23', '21', '20', '32'),
  };
  // Prices of 50,01 and 0,49 lie one hundredth outside the range, and 4,5 has one decimal instead
  // of two. The option 020 is refused for its leading zero although it is a wrong answer anyway.
  expectRefusals(validateRoundingExercise, shopping, [
    ['shopping data', { estimatePresentation: undefined }],
    ['item count', buying(plantain, potato)],
    ['duplicate product', buying(plantain, potato, potato)],
    ['money format/domain', buying(plantain, potato, item('pepper', 'Ají', '50,01'))],
    ['money format/domain', buying(plantain, potato, item('pepper', 'Ají', '0,49'))],
    ['money format/domain', buying(plantain, potato, item('pepper', 'Ají', '4,5'))],
    ['authored product', buying(plantain, potato, item('pepper', 'Pimiento', '0,80'))],
    ['rounded price', buying(plantain, potato, { ...pepper, roundedPrice: decimal('0') })],
    ['totals', { estimatePresentation: { ...estimate, estimatedTotal: 21 } }],
    ['totals', { estimatePresentation: { ...estimate, exactTotal: decimal('21,5') } }],
    ['total metadata', {}, { itemCount: 4 }],
    ['total answer', { correctOptionId: 'total-1' }],
    ['total answer', totals('23', '21', '20', '32')],
    ['numeric options', totals('22', '21', '020', '32')],
    ['item category', {}, { coverageCategory: '4-items' }],
    [
      'price direction mixture',
      {
        ...allUp,
        estimatePresentation: { ...allUp.estimatePresentation, exactTotal: decimal('22,05'), estimatedTotal: 23 },
      },
      { estimatedTotal: 23, exactTotalCoefficient: 2205 },
    ],
  ]);
});

// Both exercises have empty params. The first passes because its generator is not in the rules,
// even with a modelId that is. The second is checked in spite of its other modelId and fails at
// once, since it has no places.
test('only the generator makes an exercise a rounding one', () => {
  const params: ExerciseParams = {};
  const elsewhere = { generatorId: 'textbook_rounding', modelId: 'round_decimal', params };
  expect(() => validateRoundingExercise({ ...round, generation: elsewhere })).not.toThrow();
  const renamed = { generatorId: 'round_decimal', modelId: 'other', params };
  expect(() => validateRoundingExercise({ ...round, generation: renamed })).toThrow('requested places');
});
