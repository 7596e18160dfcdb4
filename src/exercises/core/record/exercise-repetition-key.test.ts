/*
 * Pins the exact text of repetition keys, one generator family at a time. Most cases spread chosen
 * generation parameters over a plain choice exercise and compare the resulting key with a literal
 * string. The later tests use exercises whose question lies in their own fields, such as a target
 * or a line, and check that equal questions share a key. Since stored keys are compared as text,
 * an expected string here is a format to preserve, not a detail to update along with the code.
 */
import { expect, test } from 'vitest';
import type { Exercise, ExerciseParams } from './exercise';
import { commonFields, fractionOf, fractionOption, generatedBy, sampleChoice } from './exercise-fixtures';
import { exerciseRepetitionKey, recentlyUsedExerciseKey } from './exercise-repetition-key';

/**
 * The generation given here replaces that of the exercise. The default choice has text options
 * only, so no fraction can be read from its correct option and the key has to come from the
 * parameters.
 */
const key = (generatorId: string, params: ExerciseParams, exercise: Exercise = sampleChoice(['A', 'B'])) =>
  exerciseRepetitionKey({ ...exercise, ...generatedBy(generatorId, params) });

/**
 * Spreads two written fractions over the four parameter names that the two-fraction generators
 * use; the extra parameters come last and may override them.
 */
const pair = (left: string, right: string, more: ExerciseParams = {}): ExerciseParams => ({
  leftNumerator: fractionOf(left).numerator,
  leftDenominator: fractionOf(left).denominator,
  rightNumerator: fractionOf(right).numerator,
  rightDenominator: fractionOf(right).denominator,
  ...more,
});

// Phones keep these keys: a changed text here makes learners meet old questions again.
test.each<[string, ExerciseParams, string]>([
  ['grade4_story_join', { a: 5, b: 3 }, 'grade4_story_join:3:5:'],
  ['grade4_story_remove', { a: 5, b: 3, c: 2 }, 'grade4_story_remove:5:3:2'],
  ['grade4_mental_addition', { a: 5, b: 3, operation: '+' }, 'grade4_mental_addition:3:5:+'],
  [
    'grade4_frac_compare',
    { total: 4, Part: 1, caseId: 'x', difficultyLevel: 2, story: 'no' },
    'grade4_frac_compare:x:[["Part",1],["total",4]]',
  ],
  ['read_fraction_number_line', { numerator: 2, denominator: 4 }, 'fraction-at-number-line:1/2'],
  ['compare_fractions', pair('3/4', '1/2', { strategy: 'cross-products' }), 'compare-fractions:1/2|3/4'],
  ['choose_least_common_denominator', pair('1/12', '1/8'), 'common-denominator:8|12'],
  ['operate_like_denominators', pair('2/5', '1/5', { operation: 'add' }), 'fraction-operation:add:1/5|2/5'],
  ['operate_like_denominators', pair('2/5', '1/5', { operation: 'subtract' }), 'fraction-operation:subtract:2/5|1/5'],
  [
    'operate_like_denominators',
    { leftNumerator: 2, rightNumerator: 1, denominator: 5, operation: 'subtract' },
    'fraction-operation:subtract:2/5|1/5',
  ],
  [
    'equivalent_fraction_missing_value',
    pair('1/2', '3/6', { missing: 'numerator' }),
    'equivalent-fractions:1/2|1/2:numerator',
  ],
  ['simplify_fraction', { numerator: 6, denominator: 8 }, 'simplify_fraction:fraction:3/4'],
  ['other_model', { b: 1, variant: 3, A: 'x', support: 'low', a: true }, 'other_model:{"A":"x","a":true,"b":1}'],
])('%s %j is the question %s', (generatorId, params, expected) => {
  // The rows come in contrasts: joining 5 and 3 sorts the operands while removing keeps them, and
  // adding fractions sorts while subtracting does not. The subtraction with one shared denominator
  // must give the same key as the one with two. In the last row variant and support disappear, and
  // A sorts before a.
  expect(key(generatorId, params)).toBe(expected);
});

// The model name stays in the key, so colouring 1/2 and choosing 1/2 remain two questions even
// though 2/4 and 1/2 are one.
test('pictures of one fraction ask one question, for each model', () => {
  const colouring = (target: string): Exercise => ({
    ...commonFields,
    type: 'fraction-select',
    target: fractionOf(target),
    visual: { kind: 'circle', totalParts: fractionOf(target).denominator, highlightedPartIndexes: [] },
  });
  expect(key('color_fraction', {}, colouring('2/4'))).toBe('fraction-visual:color_fraction:1/2');
  expect(key('color_fraction', {}, colouring('1/2'))).toBe('fraction-visual:color_fraction:1/2');
  // The first option is the correct one, so 1/2 enters the key and the distractor 1/3 leaves no
  // trace.
  const choosing = sampleChoice([fractionOption('1/2'), fractionOption('1/3')]);
  expect(key('choose_fraction_from_visual', {}, choosing)).toBe('fraction-visual:choose_fraction_from_visual:1/2');
});

// Swapping the points also swaps the expected positions and the targets, so the equal keys prove
// that the positions are sorted.
test('two decimals on a line ask the same in either order', () => {
  const placing = (first: number, second: number): Exercise => ({
    ...commonFields,
    type: 'decimal-line-placement',
    line: { start: 30, step: 1, scale: 2 },
    expected: [first, second],
    targets: [
      { coefficient: 30 + first, scale: 2 },
      { coefficient: 30 + second, scale: 2 },
    ],
  });
  expect(recentlyUsedExerciseKey(placing(7, 3))).toBe('semantic:place-decimals:2:30:3,7');
  expect(recentlyUsedExerciseKey(placing(3, 7))).toBe('semantic:place-decimals:2:30:3,7');
});
