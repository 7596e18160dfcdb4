/*
 * Checks the questions on equivalent fractions, expanding and simplifying: the expected answer,
 * the choices around it and the requests that are refused. `pictured` prepares a fraction with its
 * shape for the missing-term questions, and `written` reduces an exercise's options to sorted
 * text, so those checks do not depend on display order.
 */
import { expect, test } from 'vitest';
import { fractionText } from '../../core/numbers/fraction-math';
import type { FractionInputExercise, MultipleChoiceExercise } from '../../core/record/exercise';
import { fractionOf } from '../../core/record/exercise-fixtures';
import { buildEquivalentFractionMissingValue, matchEquivalentFraction } from './equivalence';
import { chooseCommonDivisor, expandFraction, isFractionAlreadySimplified, simplifyFraction } from './simplification';

/**
 * An option has exactly one value, so one without text is taken to hold a fraction. Sorting is by
 * text, which puts 'Ninguno' after the digits.
 */
const written = ({ options }: MultipleChoiceExercise) =>
  options.map(({ text, fraction }) => text ?? fractionText(fraction!)).sort();

/**
 * Makes a shape with as many parts as the denominator. The square takes the root for both sides,
 * so 4 gives a 2 by 2 grid and 9 a 3 by 3 one.
 */
const pictured = (fraction: string, kind: 'circle' | 'rectangle' | 'square' | 'set') => {
  const value = fractionOf(fraction);
  const parts = value.denominator;
  const visuals = {
    circle: { kind: 'circle', totalParts: parts },
    set: { kind: 'set', totalItems: parts },
    rectangle: { kind: 'rectangle', rows: 1, columns: parts },
    square: { kind: 'square', rows: Math.sqrt(parts), columns: Math.sqrt(parts) },
  } as const;
  return { fraction: value, visual: visuals[kind] };
};

test('a missing term has near numbers to choose from, in an order of its own', () => {
  const parts = { left: pictured('1/4', 'circle'), right: pictured('2/8', 'circle') };
  const asked = (missing: 'numerator' | 'denominator') =>
    buildEquivalentFractionMissingValue({ id: 'abc', ...parts, missing });
  // Arrays must match in order as well as content, so the same request must give the same bank
  // each time.
  expect(asked('numerator')).toMatchObject({ expected: 2, numberBank: [8, 3, 2, 1] });
  expect(asked('denominator')).toMatchObject({ expected: 8, numberBank: [2, 7, 8, 4] });
});

// Each row is refused with its own message. For instance, 1/2 and 2/3 differ in value (products 3
// and 4), and 2/4 beside 2/4 has the same partition twice.
test.each([
  ['2/4', 'rectangle', '1/2', 'rectangle', 'Equivalent fraction questions require at least three meaningful options'],
  ['1/2', 'set', '2/4', 'set', 'Equivalent fraction values must match their visual partitions'],
  ['1/2', 'circle', '2/4', 'rectangle', 'Equivalent fraction visuals must use the same shape'],
  ['1/2', 'circle', '2/3', 'circle', 'Equivalent fraction values must represent the same quantity'],
  ['2/4', 'circle', '2/4', 'circle', 'Equivalent fraction questions must use different partitions'],
  ['3/9', 'square', '1/3', 'square', 'Equivalent fraction squares support 2 by 2 or 4 by 4 grids'],
] as const)('%s of a %s beside %s of a %s is refused', (left, leftKind, right, rightKind, reason) => {
  const request = { left: pictured(left, leftKind), right: pictured(right, rightKind) };
  expect(() => buildEquivalentFractionMissingValue({ id: 'a', ...request, missing: 'numerator' })).toThrow(reason);
});

// From 2/3 and factor 2, 4/6 is right; 2/6 and 4/3 change one term only, and 4/5 adds 2 to both.
// For 3/3 that addition gives 5/5, still equal to 1, so three options remain.
test('one equivalent fraction stands among changes that do not keep the value', () => {
  const asked = (fraction: string) => matchEquivalentFraction({ id: 'a', ...fractionOf(fraction), factor: 2 });
  expect(written(asked('2/3'))).toEqual(['2/6', '4/3', '4/5', '4/6']);
  expect(written(asked('3/3'))).toHaveLength(3);
});

// For 4/6, dividing by 2 gives 2/3 and multiplying by 2 gives 8/12, both correct. Divisor 4 fails
// because it does not divide 6, and this mode cannot do without a divisor.
test('all equivalent fractions are to be chosen', () => {
  const request = { id: 'a', ...fractionOf('4/6'), factor: 2, selectionMode: 'multiple' } as const;
  const exercise = matchEquivalentFraction({ ...request, simplificationDivisor: 2 });
  expect(written(exercise)).toEqual(['2/3', '4/12', '8/12', '8/6']);
  expect(exercise.correctOptionIds).toEqual(['simplified-2', 'expanded-2']);
  expect(() => matchEquivalentFraction({ ...request, simplificationDivisor: 4 })).toThrow('divide both terms exactly');
  expect(() => matchEquivalentFraction(request)).toThrow('require a simplification divisor');
});

// The exercises are built while the table is evaluated, so a builder that throws stops the file
// from loading instead of failing one case. 12/18 divided by 2 must stay 6/9: the given divisor is
// applied without reducing further.
test.each([
  ['2/3 · 2', expandFraction({ id: 'a', ...fractionOf('2/3'), factor: 2 }), '4/6', [2, 3, 4, 5, 6]],
  ['6/8 : 2', simplifyFraction({ id: 'a', ...fractionOf('6/8'), divisor: 2 }), '3/4', [2, 3, 4, 6, 8]],
  ['12/18 : 2', simplifyFraction({ id: 'a', ...fractionOf('12/18'), divisor: 2 }), '6/9', [2, 6, 9, 12, 18]],
])('%s', (_, { expected, numberBank }: FractionInputExercise, answer, tiles) => {
  expect([expected, numberBank]).toEqual([fractionOf(answer), tiles]);
});

test('a divisor must divide both terms, and 1 changes nothing', () => {
  expect(() => simplifyFraction({ id: 'a', ...fractionOf('6/8'), divisor: 3 })).toThrow('divide both terms exactly');
  expect(() => expandFraction({ id: 'a', ...fractionOf('6/8'), factor: 1 })).toThrow('must be at least 2');
});

// Of 3, 4, 6 and 8, only 4 divides both 8 and 12. No number offered for 3/5 divides both terms, so
// 'none' is correct.
test.each([
  ['8/12', 'divisor-4', ['3', '4', '6', '8']],
  ['3/5', 'none', ['2', '3', '5', 'Ninguno']],
])('the common divisor of %s', (fraction, answer, options) => {
  const exercise = chooseCommonDivisor({ id: 'a', ...fractionOf(fraction) });
  expect([exercise.correctOptionId, written(exercise)]).toEqual([answer, options]);
});

// 'yes' means that the fraction can still be simplified, the reverse of what the function's name
// suggests: 6 and 8 share the divisor 2, while 5 and 8 share none above 1.
test.each([
  ['6/8', 'yes'],
  ['5/8', 'not-yet'],
])('can %s be simplified?', (fraction, answer) => {
  expect(isFractionAlreadySimplified({ id: 'a', ...fractionOf(fraction) }).correctOptionId).toBe(answer);
});
