/*
 * Tables of small exercises, each with the verdict it should get: either `valid` or the message of
 * the first rule it breaks. One helper turns the thrown error into that text, so good and bad
 * cases can share a table. The cases run from the options themselves, through answer policies and
 * fraction operations, to agreement with pictures, number lines and digits, and end with the
 * exercise types that have no options. Since only the first broken rule is reported, a case must
 * satisfy the rules that run before the one it names.
 */
import { expect, test } from 'vitest';
import type { AnswerPolicy, Exercise, MultipleChoiceExercise, OptionValue } from '../record/exercise';
import { commonFields, fractionOf, fractionOption, generatedBy, sampleChoice } from '../record/exercise-fixtures';
import type { DecimalNumberLinePresentation, FractionMathPresentation } from '../record/presentations';
import { validateExercise } from './exercise-validation';

const VALID = 'valid';

/** The first broken rule of an exercise. */
function verdict(exercise: Exercise, contract?: Parameters<typeof validateExercise>[1]): string {
  try {
    validateExercise(exercise, contract);
    return VALID;
  } catch (error) {
    // Only the general prefix is removed. A message from another validator keeps its own wording
    // and would show up in full.
    return (error as Error).message.replace('Invalid exercise: ', '');
  }
}

// Several rows hang on how text is read. −3 with a typographic minus is plain text, while -3 with
// a hyphen is a negative number and is refused. 10 000 with one space or two looks the same, so it
// is a visible duplicate. 1000 and 1 000 look different but are the same number, so the distractor
// rule catches them.
test.each<[string, (OptionValue | string)[], Partial<MultipleChoiceExercise>]>([
  [VALID, ['3,5', '−3'], {}],
  [VALID, ['+', '-'], {}],
  ['requires 2–4 options', ['1'], {}],
  ['missing identity or prompt', ['1'], { prompt: '' }],
  ['duplicate visible options', ['10 000', '10  000'], {}],
  ['distractor matches correct answer policy', ['1000', '1 000'], {}],
  ['distractor matches correct answer policy', ['2.5', '2.50'], {}],
  ['empty option text', ['1', ' '], {}],
  ['invalid numeric option', ['1', '-3'], {}],
  ['invalid numeric option', ['1', 'Infinity'], {}],
  ['option requires one visible value', ['1', {} as OptionValue], {}],
  ['option requires one visible value', ['1', { text: '', ...fractionOption('1/2') } as unknown as OptionValue], {}],
  ['invalid option fraction', ['1', fractionOption('1/0')], {}],
  ['mixed number exceeds numeric range', ['1', { mixedNumber: { whole: 2 ** 52, numerator: 1, denominator: 4 } }], {}],
  ['correct answer absent', ['1', '2'], { correctOptionId: 'option-9' }],
  ['invalid single/multiple correct count', ['1', '2', '3'], { correctOptionIds: ['option-0', 'option-1'] }],
  ['missing correct answers', ['1', '2'], { selectionMode: 'multiple' }],
  [
    'primary correct answer not in correct set',
    ['1', '2'],
    { selectionMode: 'multiple', correctOptionIds: ['option-1'] },
  ],
  [
    'requires at least one distractor',
    ['1', '2'],
    { selectionMode: 'multiple', correctOptionIds: ['option-0', 'option-1'] },
  ],
])('%s: options %j %j', (expected, options, more) => {
  expect(verdict(sampleChoice(options, more))).toBe(expected);
});

// The contract comes on top of the general rules: two options are fine in themselves, yet fail
// when three are asked for.
test('a contract fixes the number of options and of correct ones', () => {
  expect(verdict(sampleChoice(['1', '2']), { optionCount: 2, correctCount: 1 })).toBe(VALID);
  expect(verdict(sampleChoice(['1', '2']), { optionCount: 3 })).toBe('unexpected option count');
  expect(verdict(sampleChoice(['1', '2']), { correctCount: 2 })).toBe('unexpected correct answer count');
});

const matched = 'distractor matches correct answer policy';
/**
 * 5 with scale 1 is 0,5. It is compared with fractions below to show how values of different kinds
 * meet.
 */
const oneHalf: OptionValue = { decimal: { kind: 'finite', value: { coefficient: 5, scale: 1 } } };

// A decimal beside a fraction is compared as a fraction, and 0,5 becomes 1/2. Under `EXACT` it
// therefore clashes with 1/2 but not with 2/4, and under `MATHEMATICALLY_EQUIVALENT` it clashes
// with both spellings. `IRREDUCIBLE` allows 2/4 as a distractor, but not as the correct answer.
test.each<[AnswerPolicy, OptionValue, OptionValue, string]>([
  ['EXACT', fractionOption('1/2'), fractionOption('2/4'), VALID],
  ['IRREDUCIBLE', fractionOption('1/2'), fractionOption('2/4'), VALID],
  ['IRREDUCIBLE', fractionOption('2/4'), fractionOption('1/3'), 'correct answer must be irreducible'],
  ['MATHEMATICALLY_EQUIVALENT', fractionOption('1/2'), fractionOption('2/4'), matched],
  ['EXACT', oneHalf, fractionOption('2/4'), VALID],
  ['EXACT', oneHalf, fractionOption('1/2'), matched],
  ['MATHEMATICALLY_EQUIVALENT', oneHalf, fractionOption('2/4'), matched],
])('under %s, %j beside %j: %s', (answerPolicy, correct, distractor, expected) => {
  expect(verdict(sampleChoice([correct, distractor], { answerPolicy }))).toBe(expected);
});

const operation = (left: string, name: 'add' | 'subtract', right: string): FractionMathPresentation => ({
  kind: 'fraction-operation',
  left: fractionOf(left),
  operation: name,
  right: fractionOf(right),
});

// 1/4 + 1/6 is 3/12 + 2/12 = 5/12, so 10/24 is right only when equal value is enough. 1/6 − 1/4
// falls below zero and is refused as a result before the answer 1/12 is compared.
test.each<[FractionMathPresentation, string, AnswerPolicy, string]>([
  [operation('1/4', 'add', '1/6'), '5/12', 'EXACT', VALID],
  [operation('1/4', 'add', '1/6'), '10/24', 'EXACT', 'incorrect operation answer'],
  [operation('1/4', 'add', '1/6'), '10/24', 'MATHEMATICALLY_EQUIVALENT', VALID],
  [operation('1/6', 'subtract', '1/4'), '1/12', 'EXACT', 'invalid operation result'],
  [operation('1/0', 'add', '1/4'), '1/12', 'EXACT', 'invalid operands'],
  [{ kind: 'fraction', fraction: fractionOf('2/3') }, '4/6', 'MATHEMATICALLY_EQUIVALENT', VALID],
  [
    { kind: 'fraction', fraction: fractionOf('2/3') },
    '3/2',
    'MATHEMATICALLY_EQUIVALENT',
    'incorrect equivalent answer',
  ],
])('%j answered %s under %s: %s', (math, answer, answerPolicy, expected) => {
  // 99/100 equals none of the answers in the table, so the distractor rule stays out of the way.
  const options = [fractionOption(answer), fractionOption('99/100')];
  expect(verdict(sampleChoice(options, { math, answerPolicy }))).toBe(expected);
});

// The first option passed to `beside` is the correct one. Most pairs are tried in both roles or
// with one value changed, so the refusal can only come from the disagreement with the picture.
test('the answer agrees with what stands beside the question', () => {
  // Two coloured parts out of four make 2/4. 1/2 is refused, because here the notation must agree
  // and not just the value.
  const circle = { kind: 'circle', totalParts: 4, highlightedPartIndexes: [0, 2] } as const;
  const beside = (more: Partial<MultipleChoiceExercise>, ...options: (OptionValue | string)[]) =>
    verdict(sampleChoice(options, more));

  expect(beside({ visual: circle }, fractionOption('2/4'), fractionOption('1/4'))).toBe(VALID);
  expect(beside({ visual: circle }, fractionOption('1/2'), fractionOption('1/4'))).toBe('answer does not match visual');
  expect(beside({ visual: { ...circle, highlightedPartIndexes: [4] } }, '1', '2')).toBe('invalid highlighted indexes');

  // 30 plus four steps of 1 is 34, and scale 2 makes that 0,34.
  const decimalPracticeLine = { line: { start: 30, step: 1, scale: 2 }, markedIndex: 4 } as const;
  expect(beside({ decimalPracticeLine }, '0,34', '0,35')).toBe(VALID);
  expect(beside({ decimalPracticeLine }, '0,4', '0,35')).toBe('decimal-line answer mismatch');

  // Index 2 holds the digit 2 and has six digits after it, so its order is 6 and its place value 2
  // 000 000.
  const digit = { digits: '742618305', highlightedIndexes: [2] };
  const orders = { ...generatedBy('decimal_order'), numberPresentation: digit };
  // This model is judged by option id, so the options need ids such as `order-6` in place of the
  // fixture's own.
  const order = (correct: string) =>
    verdict({
      ...sampleChoice([]),
      ...orders,
      correctOptionId: correct,
      options: ['order-6', 'order-2'].map((id) => ({ id, text: id })),
    });
  expect(order('order-6')).toBe(VALID);
  expect(order('order-2')).toBe('incorrect digit order');

  const places = { ...generatedBy('decimal_place_value'), numberPresentation: digit };
  expect(beside(places, '2 000 000', '20 000')).toBe(VALID);
  expect(beside(places, '20 000', '2 000 000')).toBe('incorrect place-value answer');

  // The mark stands at 2/4 and 1/2 is accepted: on a number line the value decides, unlike with
  // the circle above.
  const numberLinePresentation = { denominator: 4, intervalCount: 4, markedIndex: 2 };
  const line = { ...generatedBy('read_fraction_number_line'), numberLinePresentation };
  expect(beside(line, fractionOption('1/2'), fractionOption('1/4'))).toBe(VALID);
  expect(beside(line, fractionOption('1/4'), fractionOption('1/2'))).toBe('number-line point does not match answer');
});

// The pattern is anchored at both ends, which proves that the message arrives without the general
// prefix.
test('a number line that cannot be drawn has a message of its own', () => {
  for (const broken of [{ denominator: 11 }, { intervalCount: 0 }, { markedIndex: 5 }]) {
    const numberLinePresentation = { denominator: 4, intervalCount: 4, ...broken };
    const validate = () => validateExercise(sampleChoice(['1', '2'], { numberLinePresentation }));
    expect(validate).toThrow(/^Invalid number-line presentation$/);
  }
});

// The marker at 3 lies on the end of the range and is still valid. A zoom range needs both ends,
// and one from 2 to 4 fails because it runs past 3.
test.each<[Partial<DecimalNumberLinePresentation>, string]>([
  [{}, VALID],
  [{ end: whole(1) }, 'invalid decimal number-line range'],
  [{ marker: whole(4) }, 'decimal number-line marker is outside its range'],
  [{ zoomable: true }, 'zoomable decimal number line requires a zoom range'],
  [{ zoomable: true, zoomStart: whole(1) }, 'incomplete decimal number-line zoom range'],
  [{ zoomStart: whole(2), zoomEnd: whole(4) }, 'invalid decimal number-line zoom range'],
])('a decimal number line from 1 to 3 with %j: %s', (more, expected) => {
  const decimalNumberLinePresentation = { start: whole(1), end: whole(3), marker: whole(3), ...more };
  expect(verdict(sampleChoice(['1', '2'], { decimalNumberLinePresentation }))).toBe(expected);
});

/**
 * A function declaration is hoisted, so the table above can already call it.
 */
function whole(coefficient: number) {
  return { coefficient, scale: 0 };
}

// 2/2 takes two tokens of 2, so the bank [2, 4] falls short. 1 5/4 fails because the fraction
// beside the whole is itself above one. In the last row position 2 stands for 0,2, while the
// target says 0,3.
test.each<[Exercise, string]>([
  [{ ...commonFields, type: 'number-order', numbers: [3, 1, 2] }, VALID],
  [{ ...commonFields, type: 'number-order', numbers: [1, 2, 3] }, 'number-order must not start already ordered'],
  [{ ...commonFields, type: 'number-order', numbers: [1, 1, 2] }, 'number-order needs distinct numbers'],
  [{ ...commonFields, type: 'fraction-input', expected: fractionOf('2/2'), numberBank: [2, 2, 4] }, VALID],
  [
    { ...commonFields, type: 'fraction-input', expected: fractionOf('2/2'), numberBank: [2, 4] },
    'required answer token absent',
  ],
  [
    { ...commonFields, type: 'mixed-number-input', expected: { whole: 1, ...fractionOf('5/4') } },
    'invalid expected mixed number',
  ],
  [
    {
      ...commonFields,
      type: 'decimal-line-placement',
      line: { start: 0, step: 1, scale: 1 },
      expected: [1, 2],
      targets: [
        { coefficient: 1, scale: 1 },
        { coefficient: 3, scale: 1 },
      ],
    },
    'decimal-line target mismatch',
  ],
])('%j: %s', (exercise, expected) => {
  expect(verdict(exercise)).toBe(expected);
});
