/*
 * Pins down the answers of the three lab lists and the make-up of the visual review. Each list is
 * flattened by answerOf into plain strings, which are compared by position, so adding or moving an
 * exercise means changing the expected row too. The remaining tests check one strict fraction
 * answer, and that repeated calls give the same exercises.
 */
import { expect, test } from 'vitest';
import { optionText } from '@/exercises/core/making/practice-fixtures';
import { fractionText } from '@/exercises/core/numbers/fraction-math';
import type { Exercise } from '@/exercises/core/record/exercise';
import { evaluate } from '@/exercises/core/record/exercise-evaluation';
import { generatedVisualReviewSamples } from './generated-visual-review-samples';
import {
  fractionFamilyADevelopmentExercises,
  fractionFamilyBDevelopmentExercises,
  mixedNumberDevelopmentExercises,
} from './lab-exercises';

/** What counts as right, as the labs' lists tell it. */
function answerOf(exercise: Exercise): string {
  switch (exercise.type) {
    case 'multiple-choice':
      // Runs every option through the real evaluation instead of reading a stored answer. If two
      // options counted as right they would come out joined by a bar and fail the comparison.
      return exercise.options
        .filter(({ id }) => evaluate(exercise, { type: 'multiple-choice', optionId: id }).correct)
        .map(optionText)
        .join(' | ');
    case 'fraction-select':
      return fractionText(exercise.target);
    case 'fraction-input':
      return fractionText(exercise.expected);
    case 'mixed-number-input':
      // The whole is written before the fraction, so the lab's 7/3 is expected as "2 1/3".
      return `${exercise.expected.whole} ${fractionText(exercise.expected)}`;
    case 'equivalent-fraction-missing-value':
      return String(exercise.expected);
    default:
      // An exercise type new to the labs stops the test here until its answer can be told.
      throw new Error(`No lab asks ${exercise.type}`);
  }
}

test.each([
  ['A', fractionFamilyADevelopmentExercises, ['3/8', '4/4', '3/4', '3/10', '2/6', '4/7']],
  ['B', fractionFamilyBDevelopmentExercises, ['2', '2', '6', '4/6', '4/6', '3/4', '2/3', '2', 'Ninguno']],
  ['of mixed numbers', mixedNumberDevelopmentExercises, ['1 2/3', '2 1/4', '1 3/5', '2 1/3']],
])('the lab %s asks for these answers, every time the same exercises', (_, exercises, answers) => {
  expect(exercises().map(({ exercise }) => answerOf(exercise))).toEqual(answers);
  // Compares identity, not content: the second call must hand back the very same array.
  expect(exercises()).toBe(exercises());
});

test('a square coloured whole is 4/4, not 1/1', () => {
  // Taken by position: the second entry of the list is the 4/4 square.
  const { exercise } = fractionFamilyADevelopmentExercises()[1]!;
  expect(evaluate(exercise, { type: 'fraction-input', numerator: 1, denominator: 1 }).correct).toBe(false);
});

test('the visual review shows every one of its exercises, the same ones each time', () => {
  const samples = generatedVisualReviewSamples();
  expect(new Set(samples.map(({ id }) => id)).size).toBe(103);
  expect(samples).toHaveLength(103);
  // Equal content is enough here, unlike the lab lists, which must be the same array.
  expect(generatedVisualReviewSamples()).toEqual(samples);
  const labels = samples.map(({ label }) => label);
  expect(labels[58]).toBe('decimal_fraction_to_decimal · muestra constructiva');
  expect(labels.slice(81, 84).map((label) => label.split(' ').at(-1))).toEqual(['2', '3', '1']);
});
