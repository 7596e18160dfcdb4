/*
 * Checks the comparison builders through the exercises they return: the option marked correct, the
 * model and skill recorded, the feedback sentence, and the errors for unsuitable fractions.
 * Fractions are written as text such as '3/4' and pass through `fractionOf` before they reach a
 * builder.
 */
import { expect, test } from 'vitest';
import { finalizeGeneratedExercise } from '../../core/making/exercise-generation';
import { fractionOf } from '../../core/record/exercise-fixtures';
import { type ComparisonStrategy, classifyProperImproper, compareFractions, compareWholeNumbers } from './comparison';

const comparing = (left: string, right: string, strategy: ComparisonStrategy, numberLine = false) =>
  compareFractions({ id: 'a', left: fractionOf(left), right: fractionOf(right), strategy, numberLine });

// By cross products the rows give 12 and 12, 15 and 16, 36 and 28, then 15 and 24.
test.each([
  ['2/3', '4/6', 'cross-products', '='],
  ['3/4', '4/5', 'cross-products', '<'],
  ['9/4', '7/4', 'same-denominator', '>'],
  ['3/8', '3/5', 'same-numerator', '<'],
] as const)('%s and %s by %s', (left, right, strategy, sign) => {
  // The builder has already finalised the exercise; finalising it again with a seed must leave the
  // three signs in their order.
  const played = finalizeGeneratedExercise(comparing(left, right, strategy), { seed: 3 });
  expect(played.options.map(({ text }) => text)).toEqual(['<', '=', '>']);
  expect(played.options.find(({ id }) => id === played.correctOptionId)?.text).toBe(sign);
  expect(played.generation?.modelId).toBe(`compare_fractions.${strategy}`);
});

// 1/1 fails for its denominator, which must be at least 2. On the line, 5/4 lies beyond 1, while
// 1/2 and 2/4 would share one point.
test.each([
  ['3/8', '3/5', 'same-denominator', false, 'same-denominator comparisons require equal denominators'],
  ['3/8', '2/8', 'same-numerator', false, 'same-numerator comparisons require equal numerators'],
  ['1/1', '1/2', 'cross-products', false, 'left fraction must be a positive proper fraction candidate'],
  ['1/2', '5/4', 'cross-products', true, 'Number-line comparisons require fractions between zero and one'],
  ['1/2', '2/4', 'cross-products', true, 'Number-line comparisons require different quantities'],
  ['1/2', '2.5/4', 'cross-products', false, 'right fraction numerator must be an integer'],
] as const)('%s and %s by %s are refused', (left, right, strategy, numberLine, reason) => {
  expect(() => comparing(left, right, strategy, numberLine)).toThrow(reason);
});

// The strategy asked for is 'cross-products', yet the line decides both the skill and the model.
test('a comparison on the line shows both fractions there', () => {
  expect(comparing('1/3', '2/5', 'cross-products', true)).toMatchObject({
    numberLineComparisonPresentation: { left: fractionOf('1/3'), right: fractionOf('2/5') },
    skills: ['fractions.compare-basic'],
    generation: { modelId: 'compare_fractions.number-line-visual' },
  });
});

test.each([
  ['3/4', 'less-than-one'],
  ['4/4', 'equal-one'],
  ['9/4', 'greater-than-one'],
])('%s is %s', (written, answer) => {
  expect(classifyProperImproper('a', fractionOf(written)).correctOptionId).toBe(answer);
});

test('whole numbers are compared from left to right', () => {
  const { correctOptionId, feedback } = compareWholeNumbers({ id: 'a', left: 8, right: 3 });
  expect([correctOptionId, feedback.correct]).toEqual(['greater', '8 es mayor que 3.']);
});
