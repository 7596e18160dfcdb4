/*
 * Runs the addition, subtraction and common denominator builders and compares the exercises they
 * return with worked-out lists. Number banks and options are compared in order, so moving a
 * candidate in a builder breaks a row here even when the same numbers remain. Requests without a
 * positive result must throw, and those tests match part of the message. The cases share no state
 * and can run in any order.
 */
import { expect, test } from 'vitest';
import { numbersIn } from '../../core/making/practice-fixtures';
import { fractionText } from '../../core/numbers/fraction-math';
import { fractionOf } from '../../core/record/exercise-fixtures';
import {
  chooseLeastCommonDenominator,
  completeUnlikeOptions,
  operateLikeDenominators,
  operateUnlikeDenominators,
} from './operations';

// The bank joins the answer's two numbers with both numerators, their sum, their difference and
// twice the denominator. For 5/7 − 2/7 that is 3 and 7 with 5, 2, 7, 3 and 14, and the repeated 7
// and 3 get one tile each.
test.each([
  [1, 2, 5, 'add', '3/5', [1, 2, 3, 5, 10]],
  [3, 2, 4, 'add', '5/4', [1, 2, 3, 4, 5, 8]],
  [5, 2, 7, 'subtract', '3/7', [2, 3, 5, 7, 14]],
] as const)('%i and %i parts of %i: %s', (leftNumerator, rightNumerator, denominator, operation, answer, tiles) => {
  const exercise = operateLikeDenominators({ id: 'a', leftNumerator, rightNumerator, denominator, operation });
  expect([exercise.expected, exercise.numberBank]).toEqual([fractionOf(answer), tiles]);
  // 1/8 + 3/8 is 1/2, too: the question says which form it wants.
  expect(exercise.prompt).toContain('Conserva el denominador.');
});

// The source changes the description, the bars and the recorded numbers. The sum itself still
// comes from 3, 4 and 12.
test('fractions that were expanded for the sum are told', () => {
  const source = { left: fractionOf('1/4'), right: fractionOf('1/3') };
  const numbers = { leftNumerator: 3, rightNumerator: 4, denominator: 12, operation: 'add' } as const;
  const exercise = operateLikeDenominators({ id: 'a', ...numbers, source });
  expect(exercise.description).toBe('Ya ampliamos: 1/4 = 3/12 y 1/3 = 4/12.');
  expect(exercise.math).toMatchObject({ showBars: false });
  expect(exercise.generation?.params).toMatchObject({ sourceLeftDenominator: 4, sourceRightDenominator: 3 });
});

// The two cases lie on both sides of the limit: 2 − 5 is negative and 5 − 5 is exactly 0.
test.each([2, 5])('a difference must be more than 0', (leftNumerator) => {
  const numbers = { leftNumerator, rightNumerator: 5, denominator: 7, operation: 'subtract' } as const;
  expect(() => operateLikeDenominators({ id: 'a', ...numbers })).toThrow('must have a positive result');
});

// The last option of the first row is a filler: 1/2 + 1/5 is 7/10, and the mistake (5 + 2)/10 has
// that same value, so it is dropped and 8/10 takes the free place. In the last row the filler 3/12
// is already there, so the next one, 4/12, is used.
test.each([
  ['1/2', 'add', '1/5', ['7/10', '2/10', '3/10', '8/10']],
  ['3/4', 'add', '1/6', ['11/12', '4/12', '11/24', '7/12']],
  ['5/6', 'subtract', '1/4', ['7/12', '6/12', '13/24', '13/12']],
  ['2/3', 'subtract', '1/6', ['3/6', '5/18', '5/6', '4/6']],
  ['2/4', 'subtract', '1/3', ['2/12', '3/12', '10/12', '4/12']],
] as const)('%s %s %s among typical mistakes', (left, operation, right, options) => {
  const request = { id: 'a', left: fractionOf(left), right: fractionOf(right), operation, optionCount: 4 };
  const exercise = operateUnlikeDenominators(request);
  expect(exercise.options.map(({ fraction }) => fractionText(fraction!))).toEqual(options);
  expect(exercise.correctOptionId).toBe('correct');
  // Simplified first, 2/4 − 1/3 is 1/6: the question says which denominators it means.
  expect(numbersIn(exercise.prompt)).toEqual([left, right].map((written) => fractionOf(written).denominator));
});

test.each([
  ['1/2', '3/4', 'Operations require a positive safe result'],
  ['0/3', '1/2', 'Operations require positive valid fractions'],
])('%s − %s is refused', (left, right, reason) => {
  const operands = { left: fractionOf(left), right: fractionOf(right) };
  expect(() => operateUnlikeDenominators({ id: 'a', ...operands, operation: 'subtract' })).toThrow(reason);
});

// Both fractions equal the result but neither has the id "correct", so both are dropped and no
// right option is left.
test('options are completed around the right one only', () => {
  const options = ['3/4', '6/8'].map((written) => ({ id: written, fraction: fractionOf(written) }));
  expect(() => completeUnlikeOptions(options, fractionOf('3/4'))).toThrow('Missing correct option');
});

// Equal numbers appear once. For 8 and 4 the larger denominator is the answer itself, and for 5
// and 3 the product is, so three options remain.
test.each([
  [6, 4, ['12', '24', '10', '6']],
  [8, 4, ['8', '32', '12']],
  [5, 3, ['15', '8', '5']],
])('the least common multiple of %i and %i', (leftDenominator, rightDenominator, options) => {
  const exercise = chooseLeastCommonDenominator({ id: 'a', leftDenominator, rightDenominator });
  expect(exercise.options.map(({ text }) => text)).toEqual(options);
  expect(exercise.correctOptionId).toBe('lcm');
});
