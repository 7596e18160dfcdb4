/*
 * Checks the exercises of the natural numbers practice from two sides. The first test runs over
 * each kind and judges options with rules that work out the answer again from what the question
 * shows, instead of trusting the generator's own result. The second pins single recorded
 * questions, so that the typical mistakes offered for them stay the same. A change to a
 * generator's distractors can pass the first and still fail the second.
 */
import { expect, test } from 'vitest';
import { type AnswerRule, numbersIn, practiceFaults, questionNamed, worth } from '../../core/making/practice-fixtures';
import { naturalModels, naturalPractice } from './naturals';

const symbols: Readonly<Record<string, number>> = { I: 1, V: 5, X: 10, L: 50, C: 100, D: 500, M: 1000 };

/** A symbol before a larger one is taken away. */
function readRoman(numeral: string): number {
  const values = [...numeral].map((symbol) => symbols[symbol] ?? Number.NaN);
  // The last symbol is compared with 0 and so is added. MCMXCIX gives 1000 - 100 + 1000 - 10 + 100
  // - 1 + 10 = 1999.
  return values.reduce((sum, value, place) => sum + (value < (values[place + 1] ?? 0) ? -value : value), 0);
}

const rules: Record<string, AnswerRule> = {
  roman_to_year: (option, { description = '' }) => Number(option) === readRoman(description),
  /** No symbol stands four times in a row. */
  year_to_roman: (option, { description }) => readRoman(option) === Number(description) && !/(.)\1{3}/.test(option),
  number_line: (option, { decimalNumberLinePresentation: line }) => worth(option) === line?.marker.coefficient,
  naturals_between: (option, { description = '' }) => {
    const [low = 0, high = 0] = numbersIn(description);
    // Counts one by one so that the check does not repeat the subtraction used by the generator.
    let count = 0;
    for (let number = low + 1; number < high; number += 1) count += 1;
    return Number(option) === count;
  },
  sequence_missing: (option, { description = '' }) => {
    const found = option.split(' y ');
    // Each question mark takes the next part of the option, so the order of the two numbers
    // matters.
    const terms = numbersIn(description.replace(/\?/g, () => found.shift() ?? ''));
    // `slice(1)` shifts the index, so `terms[place]` is the term before. A single distinct
    // difference means the gaps are equal.
    return new Set(terms.slice(1).map((term, place) => term - (terms[place] ?? 0))).size === 1 && terms.length === 5;
  },
  sequence_intruder: (option, { description = '' }) => {
    const [first = 0, second = 0] = numbersIn(description);
    // The first two terms give the step, and the intruder is off it: after 10 and 20, 35 leaves 25
    // % 10 = 5.
    return (Number(worth(option)) - first) % (second - first) !== 0;
  },
};

test.each(Object.keys(naturalModels) as (keyof typeof naturalModels)[])(
  'every exercise of %s has one right answer',
  (kind) => {
    expect(practiceFaults(kind, { practice: naturalPractice, models: naturalModels, rules })).toEqual([]);
  },
);

test.each([
  [
    'roman',
    'roman_to_year',
    'caseId=several-subtractive;year=1999;roman=MCMXCIX',
    'MCMXCIX',
    ['1999', '2221', '2099', '1989'],
  ],
  [
    'roman',
    'year_to_roman',
    'caseId=several-subtractive;year=1959;roman=MCMLIX',
    '1959',
    ['MCMLIX', 'MDCCCCLVIIII', 'MCMLXIX', 'MDCCCLIX'],
  ],
  [
    'numberLine',
    'number_line',
    'caseId=step-ten;start=400;step=10;jumps=9;marker=490',
    undefined,
    ['490', '409', '410', '500'],
  ],
] as const)('%s: %s offers the typical mistakes for %s', (kind, model, recorded, shown, options) => {
  // The order of the options is compared too, with the right answer first.
  expect(questionNamed(naturalPractice, kind, model, recorded)).toEqual({ shown, options });
});
