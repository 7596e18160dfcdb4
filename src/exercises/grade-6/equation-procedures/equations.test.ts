/*
 * Checks the generated questions on equations and inequalities against answers worked out again
 * from the text a child sees, not from the builders' own numbers. Each model has a rule in `rules`
 * that judges one option, and practiceFaults applies these rules to the questions that
 * equationPractice makes; an empty list of faults is a pass. Further tests pin the exact options
 * of a few named questions, the place of the right number among the choices, and the absence of
 * negative numbers. Seeded sources make the draws in those last two tests repeatable.
 */
import { expect, test } from 'vitest';
import { compared, exactValue, ratio, same } from '../../core/making/exact-fixtures';
import { type AnswerRule, practiceFaults, questionNamed } from '../../core/making/practice-fixtures';
import { seededRandom } from '../../core/numbers/seeded-random';
import { solutionOf, withNumber } from '../equation-fixtures';
import { equationModels, equationPractice } from './equations';

// How a child checks an answer: with the number in place of x.

const solves: AnswerRule = (option, { description = '' }) => {
  // An option without an exact value is tried as −1. That cannot pass, because the equations
  // judged by this rule have positive solutions.
  const number = exactValue(option) ?? ratio(-1);
  const [left = '', right = ''] = description.split(' = ');
  return same(withNumber(left, number), withNumber(right, number));
};

/** The natural numbers that solve what is shown, as the options write them. */
function solutionSet(shown: string): string {
  // The separator repeats the text of `inNaturals`, its three spaces included. If that text
  // changes, this one must follow, or the note stays attached to the right side.
  const [written = ''] = shown.split('   (x ∈ ℕ)');
  const [sign = ''] = /[<≤=]/.exec(written) ?? [];
  if (sign === '=') {
    const solution = solutionOf(written);
    // A natural solution has denominator 1 and is not negative. So 2x = 5, solved by 5/2, and x +
    // 7 = 3, solved by −4, both give the empty set.
    return solution.bottom === 1n && solution.top >= 0n ? `S = {${solution.top}}` : 'S = Ø';
  }
  // Trying 0 to 19 is enough, since the builders draw largest solutions of at most 9. The
  // solutions run without gaps from 0, so the last one is the count less one: 2x < 9 has five, and
  // is written "S = {0; 1; …; 4}".
  const numbers = Array.from({ length: 20 }, (_, number) => number).filter((number) => holds(written, number));
  return numbers.length > 4 ? `S = {0; 1; …; ${numbers.length - 1}}` : `S = {${numbers.join('; ')}}`;
}

function holds(inequality: string, number: number): boolean {
  const [left = '', right = ''] = inequality.split(/ [<≤] /);
  const difference = compared(withNumber(left, ratio(number)), withNumber(right, ratio(number)));
  return inequality.includes('≤') ? difference <= 0 : difference < 0;
}

const rules: Record<string, AnswerRule> = {
  is_solution: solves,
  solve_one_step: solves,
  solve_fraction_decimal: solves,
  two_step: solves,
  both_sides: solves,
  // Any option with the same solution counts as right, whichever operation led to it. A wrong
  // option that happened to share the solution would therefore be reported.
  equivalent: (option, { description = '' }) => same(solutionOf(option), solutionOf(description)),
  solution_set: (option, { description = '' }) => option === solutionSet(description),
  inequality_set: (option, { description = '' }) => option === solutionSet(description),
  // The largest solution holds and the next number does not: for x + 3 < 8, 4 holds and 5 fails.
  inequality_boundary: (option, { description = '' }) =>
    holds(description, Number(option)) && !holds(description, Number(option) + 1),
};

test.each(Object.keys(equationModels) as (keyof typeof equationModels)[])(
  'every exercise of %s has one right answer',
  (kind) => {
    expect(practiceFaults(kind, { practice: equationPractice, models: equationModels, rules })).toEqual([]);
  },
);

// For 2x = 4 the slip total − factor gives 2, which is the right answer again, so the expected
// options hold that set once. The parameters in `recorded` stand in the order in which the builder
// lists them.
test.each([
  [
    'solutions',
    'solution_set',
    'caseId=multiplicative;factor=2;total=4;exact=true',
    '2x = 4   (x ∈ ℕ)',
    ['S = {2}', 'S = Ø', 'S = {8}', 'S = {3}'],
  ],
  [
    'solve',
    'solve_fraction_decimal',
    'caseId=fraction-result;factor=6;total=7;solution=7/6',
    '6x = 7',
    ['7/6', '6/7', '1/6', '13/6'],
  ],
] as const)('%s: %s offers the typical mistakes for %s', (kind, model, recorded, shown, options) => {
  expect(questionNamed(equationPractice, kind, model, recorded)).toEqual({ shown, options });
});

// From 4 on all four sets are shortened, even {0; 1; 2; 3}, which is written in full when the
// largest solution is 3.
test.each([
  [1, ['S = {0; 1}', 'S = {0; 1; 2}', 'S = {1}', 'S = {0}']],
  [3, ['S = {0; 1; 2; 3}', 'S = {0; 1; 2; 3; 4}', 'S = {1; 2; 3}', 'S = {0; 1; 2}']],
  [4, ['S = {0; 1; …; 4}', 'S = {0; 1; …; 5}', 'S = {1; 2; …; 4}', 'S = {0; 1; …; 3}']],
])('the solutions up to %i are written as a set', (largest, options) => {
  const recorded = `caseId=additive;largest=${largest};strict=true`;
  expect(questionNamed(equationPractice, 'inequalities', 'inequality_set', recorded).options).toEqual(options);
});

test('the largest solution of an inequality may be the first, second or third of the numbers offered', () => {
  const places = equationPractice('inequalities', 120, seededRandom(1)).flatMap((exercise) => {
    if (exercise.type !== 'multiple-choice') return [];
    const numbers = exercise.options.map(({ text }) => Number(text));
    const right = Number(exercise.options.find(({ id }) => id === exercise.correctOptionId)?.text);
    // Options that are sets do not convert to a number, so those questions are left out. For the
    // rest, the count of smaller choices is the place of the right one: 5 among 3, 4, 5 and 6
    // gives 2.
    return Number.isNaN(right) ? [] : [numbers.filter((number) => number < right).length];
  });
  expect(new Set(places)).toEqual(new Set([0, 1, 2]));
});

test('no equation shows a number below zero', () => {
  const random = seededRandom(1);
  const shown = (['solutions', 'multiStep'] as const).flatMap((kind) =>
    equationPractice(kind, 600, random).map(({ description = '' }) => description),
  );
  // Subtraction is written with the sign "−", while a negative number put into a template gets a
  // hyphen. The pattern looks for that hyphen, and for "−" straight after the equals sign.
  expect(shown.filter((equation) => /-|= −/.test(equation))).toEqual([]);
});
