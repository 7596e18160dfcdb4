/*
 * Solves exercises on algebraic language and equation problems from their Spanish wording and
 * checks that the marked option agrees. Phrases are rewritten step by step into expressions and
 * compared by value, in exact fractions. Stories are reduced to a total and a smaller amount,
 * which then judge both equations and plain answers. The rules go to practiceFaults for each
 * model, and two recorded questions pin the exact wrong options.
 */
import { expect, test } from 'vitest';
import { minus, over, type Ratio, ratio, same } from '../../core/making/exact-fixtures';
import { type AnswerRule, numbersIn, practiceFaults, questionNamed, worth } from '../../core/making/practice-fixtures';
import { solutionOf, withNumber } from '../equation-fixtures';
import { problemModels, problemPractice } from './equation-problems';

// How a child reads phrases and stories.

const factors: Readonly<Record<string, string>> = { doble: '2 · ', triplo: '3 · ', cuádruplo: '4 · ', mitad: '1/2 · ' };

/** The first pattern that fits, from what binds least to what binds most. */
const readings: readonly [RegExp, (...parts: string[]) => string][] = [
  [/^(.+), disminuid[oa] en (\d+)$/, (whole, less) => `${read(whole)} − ${less}`],
  [/^(.+), aumentad[oa] en (\d+)$/, (whole, more) => `${read(whole)} + ${more}`],
  [/^(\d+) más que (.+)$/, (more, whole) => `${read(whole)} + ${more}`],
  [/^(.+) disminuido en (\d+)$/, (whole, less) => `${read(whole)} − ${less}`],
  [/^(.+) aumentado en (\d+)$/, (whole, more) => `${read(whole)} + ${more}`],
  [/^(.+) más (.+)$/, (one, other) => `${read(one)} + ${read(other)}`],
  [/^(.+) menos (.+)$/, (one, other) => `${read(one)} − ${read(other)}`],
  [/^(?:el|la) (doble|triplo|cuádruplo|mitad) del? (.+)$/, (times = '', of) => `${factors[times]}(${read(of)})`],
  [/^su (doble|triplo)$/, (times = '') => `${factors[times]}x`],
  [/^la suma de (.+) y (.+)$/, (one, other) => `${read(one)} + ${read(other)}`],
  [/^(?:un|mismo) número$/, () => 'x'],
  [/^el mismo número$/, () => 'x'],
  [/^(\d+)$/, (number = '') => number],
];

/**
 * Takes the first pattern that fits and reads the captured parts in turn, so the order of the
 * patterns sets the grouping. "el doble de un número, disminuido en 5" loses its ending first and
 * becomes 2 · (x) − 5. If "el doble de" came first, it would swallow the subtraction.
 */
function read(phrase = ''): string {
  for (const [pattern, write] of readings) {
    const match = pattern.exec(phrase);
    if (match) return write(...match.slice(1));
  }
  // New wording in the exercises ends up here until a pattern is added for it.
  throw new Error(`Nobody can read "${phrase}"`);
}

function means(expression: string, phrase: string): boolean {
  // A phrase shown on its own begins with a capital, but the patterns expect lower case.
  const meaning = read(phrase.charAt(0).toLowerCase() + phrase.slice(1));
  return [7, 11, 20]
    .map((number) => ratio(number))
    .every((x) => same(withNumber(expression, x), withNumber(meaning, x)));
}

/** The smaller amount: the total is that amount, so many times it, and perhaps some more. */
function smallerAmount(story: string): { total: Ratio; smaller: Ratio } {
  const [total = 0, difference = 0] = numbersIn(story);
  // Three consecutive numbers add up to three times the first plus 3, so a total of 24 gives 21/3
  // = 7.
  if (story.includes('consecutivos')) return { total: ratio(total), smaller: ratio(total - 3, 3) };
  const times = story.includes('triplo') ? 3 : story.includes('doble') ? 2 : 1;
  // The difference comes off first, and what is left holds times + 1 equal parts. A total of 57
  // with "doble" gives 57/3 = 19; a total of 50 with a difference of 8 gives 42/2 = 21.
  return { total: ratio(total), smaller: over(minus(ratio(total), ratio(difference)), ratio(times + 1)) };
}

const rules: Record<string, AnswerRule> = {
  translate: (option, { description = '' }) => means(option, description),
  translate_reverse: (option, { description = '' }) => means(description, option),
  // Judged by its solution and not by its form: x + 2x = 57 gives 19, while 2x = 57 gives 28.5.
  choose_equation: (option, { prompt }) => same(solutionOf(option), smallerAmount(prompt).smaller),
  solve_problem: (option, { prompt }) => {
    const { total, smaller } = smallerAmount(prompt);
    // Only the end of the question tells which amount is wanted. With a total of 90 and a smaller
    // part of 30, the larger one is 60.
    const asksLarger = /más larga\?$|el domingo\?$/.test(prompt);
    return same(ratio(worth(option) ?? -1), asksLarger ? minus(total, smaller) : smaller);
  },
};

test.each(Object.keys(problemModels) as (keyof typeof problemModels)[])(
  'every exercise of %s has one right answer',
  (kind) => {
    expect(practiceFaults(kind, { practice: problemPractice, models: problemModels, rules })).toEqual([]);
  },
);

test.each([
  [
    'choose_equation',
    'caseId=times-boxes;storyContext=times-boxes;x=19;times=2;timesWord=doble;difference=0;total=57',
    ['x + 2x = 57', 'x + 2 = 57', '2x = 57', 'x + (x + 2) = 57'],
  ],
  [
    'solve_problem',
    'caseId=times-ribbon;storyContext=times-ribbon;x=30;times=2;timesWord=doble;difference=0;total=90;answer=30',
    ['30', '60', '45', '31'],
  ],
] as const)('%s offers the typical mistakes for %s', (model, recorded, options) => {
  // The order counts too, with the right answer first. For the ribbon, 60 is the other part and 45
  // is half of the total.
  expect(questionNamed(problemPractice, 'problems', model, recorded).options).toEqual(options);
});
