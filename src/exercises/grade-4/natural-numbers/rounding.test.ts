/*
 * Checks the rounding exercises in two ways. Rules recompute the answer from the numbers in the
 * texts, without the rounding function of the generator, and practiceFaults applies them to
 * generated practices. Constant draws then fix single questions with their wrong options.
 */
import { expect, test } from 'vitest';
import { type AnswerRule, numbersIn, optionsAsMade, practiceFaults } from '../../core/making/practice-fixtures';
import { roundingModels, roundingPractice } from './rounding';

/** The unit is the last number of every question. */
const unitOf = (prompt: string) => numbersIn(prompt).at(-1)!;

/** Half rounds up, so the nearest multiple lies less than half a unit below, or up to half a unit above. */
const rounds = (number: number, rounded: number, unit: number) =>
  rounded % unit === 0 && rounded - number <= unit / 2 && number - rounded < unit / 2;

const rules: Record<string, AnswerRule> = {
  /** A pair further apart would hold the number, too. */
  between: (option, { description = '' }) => {
    // Strict comparisons suit numbers that are never a multiple of the unit; a number on the edge
    // would fit no pair.
    const [[number = 0], [low = 0, high = 0]] = [numbersIn(description), numbersIn(option)];
    return low < number && number < high;
  },
  round: (option, { description = '', prompt }) =>
    rounds(numbersIn(description)[0]!, numbersIn(option)[0]!, unitOf(prompt)),
  // The digit to the right of the unit's place decides: for 4 752 and hundreds, 4 752 / 10 rounded
  // down is 475, and its last digit is 5.
  decide_digit: (option, { description = '', prompt }) =>
    option === String(Math.floor(numbersIn(description)[0]! / (unitOf(prompt) / 10)) % 10),
  direction: (option, { description = '' }) => {
    const [number = 0, rounded = 0] = numbersIn(description);
    return option === (rounded > number ? 'Por exceso' : 'Por defecto');
  },
  which_correct: (option, { prompt }) => {
    const [number = 0, rounded = 0] = numbersIn(option);
    return rounds(number, rounded, unitOf(prompt));
  },
  rounds_to: (option, { prompt }) => rounds(numbersIn(option)[0]!, numbersIn(prompt)[0]!, unitOf(prompt)),
};

/**
 * Adapts roundingPractice, which takes no group, to the form with the group first.
 */
const practice = (_: 'rounding', count: number, random?: () => number) => roundingPractice(count, random);

test('every exercise has one right answer', () => {
  expect(practiceFaults('rounding', { practice, models: { rounding: roundingModels }, rules })).toEqual([]);
});

test.each([
  [0, 0.43, '437', ['430 y 440', '420 y 430', '440 y 450', '450 y 460']],
  [1, 0.43, '437 ≈ □', ['440', '430', '400', '450']],
  [7, 0.3773, '3 862 ≈ □', ['3 900', '3 800', '4 000', '3 910']],
  [19, 0.7, '7 987 ≈ □', ['8 000', '7 900', '8 100', '8 010']],
])('question %i offers the typical mistakes when every draw is %f', (index, draw, shown, texts) => {
  // The question at an index is the last one of a practice of index + 1 questions.
  const exercise = roundingPractice(index + 1, () => draw)[index];
  expect([exercise?.description, ...optionsAsMade(exercise)]).toEqual([shown, ...texts]);
});
