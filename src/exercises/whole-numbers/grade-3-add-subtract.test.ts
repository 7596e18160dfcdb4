/*
 * Checks the grade 3 practice of addition and subtraction in two ways. The rules work out from the
 * recorded params, or from what the exercise shows, whether an option is right, without reading a
 * recorded answer. The first test hands them to `practiceFaults` for each group and expects an
 * empty list. The second names single recorded cases and compares the text shown and the four
 * options, in their order.
 */
import { expect, test } from 'vitest';
import { type AnswerRule, practiceFaults, questionNamed, worth } from '../core/practice-fixtures';
import { addSubtractModels, addSubtractPractice } from './grade-3-add-subtract';

type Values<Names extends string> = Record<Names, number>;

const unitsOf: Record<string, string> = { kilograms: 'kg', grams: 'g', tons: 't' };

const rules: Record<string, AnswerRule> = {
  // Marbles and pages are the stories that add; every other context counts as a subtraction, so a
  // new story that adds must be named here.
  tens_story: (option, { storyContext, a, b }: Values<'a' | 'b'> & { storyContext: string }) =>
    worth(option) === (storyContext === 'marbles' || storyContext === 'pages' ? a + b : a - b),
  cross_story: (option, { caseId, a, b, c }: Values<'a' | 'b' | 'c'> & { caseId: string }) =>
    worth(option) === (caseId === 'bakery' || caseId === 'library' ? a - b : b + c),
  // The check of a − b = c undoes it: a − c = b. The check of a + b = c is c − b = a.
  check_operation: (option, _, { description = '' }) => {
    // The first element, the whole match, is skipped. '34 − 25 = 9' gives x = 34, y = 25 and
    // result = 9, so the right option is '34 − 9 = 25'. The sign compared below is the true minus
    // sign, not a hyphen.
    const [, x, sign, y, result] = description.match(/(\d+) (.) (\d+) = (\d+)/) ?? [];
    return option === (sign === '−' ? `${x} − ${result} = ${y}` : `${result} − ${y} = ${x}`);
  },
  choose_unit: (option, { caseId }: { caseId: string }) => option === unitsOf[caseId],
  balance: (option, _, { measureBalance }) => worth(option) === worth(measureBalance?.right ?? ''),
  // The right option weighs at least as much as every mass in the list. With '450,3450' an option
  // worth 450 fails, because 3450 is more.
  compare_mass: (option, { masses }: { masses: string }) =>
    masses.split(',').every((grams) => Number(grams) <= (worth(option) ?? 0)),
};

test.each(['tens', 'twoDigit', 'cross', 'mass'] as const)('every exercise of %s has one right answer', (group) => {
  expect(practiceFaults(group, { practice: addSubtractPractice, models: addSubtractModels, rules })).toEqual([]);
});

// Each row holds the group, the model, the recorded params, the text shown and the options, the
// right one first. The wrong ones are exact too: 750 is 3 × 100 + 450, and 42 is 46 − 4.
test.each([
  ['twoDigit', 'add_two', 'caseId=small;a=34;b=25;answer=59', '34 + 25', ['59', '54', '49', '69']],
  [
    'twoDigit',
    'check_operation',
    'caseId=subtraction;a=34;b=25',
    '34 − 25 = 9',
    ['34 − 9 = 25', '34 + 25 = 59', '34 + 9 = 43', '9 + 9 = 18'],
  ],
  ['tens', 'subtract_tens', 'caseId=small-result;a=46;b=40;answer=6', '46 − 40', ['6', '42', '16', '86']],
  [
    'cross',
    'missing_cross',
    'caseId=subtract;a=50;b=80;sum=130;answer=800',
    '1 300 − □ = 500',
    ['800', '900', '8 000', '80'],
  ],
  [
    'mass',
    'to_smaller',
    'caseId=kg-g-mixed;amount=3;grams=450;answer=3450',
    '3 kg 450 g = □ g',
    ['3 450', '750', '34 500', '7 500'],
  ],
] as const)('%s: %s offers the typical mistakes for %s', (group, model, recorded, shown, options) => {
  expect(questionNamed(addSubtractPractice, group, model, recorded)).toEqual({ shown, options });
});
