/*
 * Grades sample responses against sample exercises and separates three cases. A complete response
 * is marked right or wrong with the matching feedback, a malformed one makes evaluate throw, and
 * one with an empty field does not count as complete. The exercises below are shared between
 * tests, so a test must not change them. The short helpers after them build the responses that the
 * table rows pair with an exercise.
 */
import { expect, test } from 'vitest';
import { parseDecimal } from '../numbers/exact-decimal';
import type { AnswerPolicy, Exercise, ExerciseResponse } from './exercise';
import { evaluate } from './exercise-evaluation';
import { commonFields, fractionOf, sampleChoice } from './exercise-fixtures';
import { isResponseComplete } from './response-completeness';

/**
 * Two correct options out of three leave room to try both a part of the set and more than the set.
 */
const several = sampleChoice(['A', 'B', 'C'], {
  selectionMode: 'multiple',
  correctOptionIds: ['option-0', 'option-2'],
});
const order: Exercise = { ...commonFields, type: 'number-order', numbers: [3, 1, 2] };
/**
 * Two rows of four make eight parts, with indexes 0 to 7. The target 3/8 asks for three of them,
 * whichever they are.
 */
const colouring: Exercise = {
  ...commonFields,
  type: 'fraction-select',
  visual: { kind: 'rectangle', rows: 2, columns: 4, highlightedPartIndexes: [] },
  target: fractionOf('3/8'),
};
/**
 * Position p stands for (30 + p) ÷ 100, so 33 and 37 hundredths belong at positions 3 and 7. The
 * expected positions follow the order of the targets.
 */
const placement: Exercise = {
  ...commonFields,
  type: 'decimal-line-placement',
  line: { start: 30, step: 1, scale: 2 },
  expected: [3, 7],
  targets: [
    { coefficient: 33, scale: 2 },
    { coefficient: 37, scale: 2 },
  ],
};
/**
 * The expected value stays 1/2, so the rows differ only in how strictly its form is judged.
 */
const half = (answerPolicy: AnswerPolicy): Exercise => ({
  ...commonFields,
  type: 'fraction-input',
  expected: fractionOf('1/2'),
  answerPolicy,
});
/**
 * Without a required scale the field is left out, not set to undefined.
 */
const decimal = (written: string, answerPolicy: AnswerPolicy, requiredScale?: number): Exercise => ({
  ...commonFields,
  type: 'decimal-input',
  expected: parseDecimal(written)!,
  answerPolicy,
  ...(requiredScale === undefined ? {} : { requiredScale }),
});

/**
 * Carries a list of ids, while chooseOne carries a single id under another name. The type is the
 * same for both, so evaluate has to tell them apart by the exercise's selection mode.
 */
const choose = (...ids: number[]): ExerciseResponse => ({
  type: 'multiple-choice',
  optionIds: ids.map((id) => `option-${id}`),
});
const chooseOne = (optionId: string | null): ExerciseResponse => ({ type: 'multiple-choice', optionId });
const put = (...slots: (number | null)[]): ExerciseResponse => ({ type: 'number-order', slots });
/**
 * Keeps the text as typed, since the number of decimal places can decide the grade.
 */
const write = (written: string): ExerciseResponse => ({ type: 'decimal-input', written });
const fill = (written: string): ExerciseResponse => ({ type: 'fraction-input', ...fractionOf(written) });
const colour = (...selectedPartIndexes: number[]): ExerciseResponse => ({
  type: 'fraction-select',
  selectedPartIndexes,
});
const place = (a: number | null, b: number | null): ExerciseResponse => ({
  type: 'decimal-line-placement',
  positions: [a, b],
});

test.each<[string, Exercise, ExerciseResponse, boolean]>([
  ['the correct option', sampleChoice(['A', 'B']), chooseOne('option-0'), true],
  ['another option', sampleChoice(['A', 'B']), chooseOne('option-1'), false],
  ['the whole correct set in any order', several, choose(2, 0), true],
  ['a part of the correct set', several, choose(0), false],
  ['more than the correct set', several, choose(0, 1, 2), false],
  ['ascending numbers', order, put(1, 2, 3), true],
  ['numbers out of order', order, put(2, 1, 3), false],
  ['another form of a decimal', decimal('2,5', 'EXACT'), write('2,50'), false],
  [
    'another form of a decimal when only the value counts',
    decimal('2,5', 'MATHEMATICALLY_EQUIVALENT'),
    write('2,50'),
    true,
  ],
  ['a point for a comma', decimal('2,5', 'EXACT'), write('2.5'), true],
  ['too few decimal places', decimal('2,50', 'MATHEMATICALLY_EQUIVALENT', 2), write('2,5'), false],
  ['a fraction still to simplify', half('IRREDUCIBLE'), fill('2/4'), false],
  ['an equivalent fraction', half('MATHEMATICALLY_EQUIVALENT'), fill('2/4'), true],
  ['a denominator of 0', half('MATHEMATICALLY_EQUIVALENT'), fill('1/0'), false],
  ['any three parts', colouring, colour(7, 0, 4), true],
  ['no part', colouring, colour(), false],
  ['both decimals in place', placement, place(3, 7), true],
  ['the two decimals swapped', placement, place(7, 3), false],
])('%s', (_, exercise, response, correct) => {
  // Complete does not mean correct: a denominator of 0 and a colouring without any part are both
  // complete and then graded as wrong.
  expect(isResponseComplete(response)).toBe(true);
  const { feedback } = exercise;
  expect(evaluate(exercise, response)).toEqual({
    response,
    correct,
    feedback: correct ? feedback.correct : feedback.incorrect,
  });
});

// These responses throw instead of counting as wrong. They have the wrong type or shape, an empty
// field, an unknown option, a repeated entry, or an index out of range: part 8 is one past the
// last. The first column is both the test title and the expected message.
test.each<[string, Exercise, ExerciseResponse]>([
  ['Exercise response type does not match', order, write('1')],
  ['Incomplete number-order response', order, put(1, null, 3)],
  ['A number-order response must place every number once', order, put(1, 1, 2)],
  ['A number-order response must place every number once', order, put(1, 2)],
  ['Incomplete or invalid decimal response', decimal('2,5', 'EXACT'), write('2,')],
  ['Single-choice response requires one option', sampleChoice(['A', 'B']), choose(0)],
  ['Unknown exercise option', sampleChoice(['A', 'B']), chooseOne(null)],
  ['Incomplete multiple-choice response', several, choose()],
  ['Duplicate exercise options', several, choose(0, 0)],
  ['Unknown exercise option', several, choose(0, 9)],
  ['Invalid selected part indexes', colouring, colour(8)],
  ['Invalid selected part indexes', colouring, colour(1, 1)],
  ['Invalid decimal-line response', placement, place(3, null)],
  ['Incomplete fraction response', half('EXACT'), { type: 'fraction-input', numerator: 1, denominator: null }],
])('cannot be graded: %s', (message, exercise, response) => {
  expect(() => evaluate(exercise, response)).toThrow(message);
});

test('a response is incomplete while a field is empty', () => {
  const incomplete = [
    undefined,
    choose(),
    chooseOne(null),
    put(),
    put(1, null),
    write(','),
    place(0, null),
    { type: 'equivalent-fraction-missing-value', value: null } as const,
    { type: 'mixed-number-input', whole: 1, numerator: null, denominator: 2 } as const,
  ];
  // Whatever is left after the filter was wrongly taken as complete, so a failure shows the
  // response itself. In place(0, null) the 0 is a real position, and only the null makes it
  // incomplete.
  expect(incomplete.filter(isResponseComplete)).toEqual([]);
});

test('a grade keeps its own copy of the response', () => {
  const slots = [1, 2, 3];
  const { response } = evaluate(order, { type: 'number-order', slots });
  // Reverses the caller's array in place after grading. A result that shared this array would now
  // read 3, 2, 1.
  slots.reverse();
  expect(response).toEqual(put(1, 2, 3));
});
