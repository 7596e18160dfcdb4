/*
 * Checks the grade 3 practice of adding, subtracting and mass by working out the right option
 * again from the prompt, the description or the balance. One test runs these rules over each of
 * the four groups, and another replays recorded parameters and compares the exact options, right
 * answer first.
 */
import { expect, test } from 'vitest';
import {
  type AnswerRule,
  isLargest,
  numbersIn,
  practiceFaults,
  questionNamed,
  worth,
} from '../../core/making/practice-fixtures';
import { addSubtractModels, addSubtractPractice } from './add-subtract';

/**
 * Keyed by case name, so choose_unit can turn the recorded case into the expected symbol.
 */
const unitsOf: Record<string, string> = { kilograms: 'kg', grams: 'g', tons: 't' };

const rules: Record<string, AnswerRule> = {
  tens_story: (option, { generation, prompt }) => {
    const [a, b] = numbersIn(prompt) as [number, number];
    // Only these two stories add; any other case subtracts the second number from the first.
    const joins = ['marbles', 'pages'].includes(`${generation?.params.caseId}`);
    return worth(option) === (joins ? a + b : a - b);
  },
  // Bakery and library ask what is left, the others what there was before.
  cross_story: (option, { generation, prompt }) => {
    const [a, b] = numbersIn(prompt) as [number, number];
    const asksRest = ['bakery', 'library'].includes(`${generation?.params.caseId}`);
    return worth(option) === (asksRest ? a - b : a + b);
  },
  // The check of a − b = c undoes it: a − c = b. The check of a + b = c is c − b = a.
  check_operation: (option, { description = '' }) => {
    // The sign is the minus character "−", not a hyphen, and must match the one in the options.
    // From "34 − 25 = 9" the parts are 34, −, 25 and 9, which gives 34 − 9 = 25.
    const [, x, sign, y, result] = description.match(/(\d+) (.) (\d+) = (\d+)/) ?? [];
    return option === (sign === '−' ? `${x} − ${result} = ${y}` : `${result} − ${y} = ${x}`);
  },
  choose_unit: (option, { generation, prompt }) =>
    option === unitsOf[`${generation?.params.caseId}`] && prompt.endsWith(` ${generation?.params.object}?`),
  // Level pans mean that the option is worth as much as the right side.
  balance: (option, { measureBalance }) => worth(option) === worth(measureBalance?.right ?? ''),
  compare_mass: isLargest,
};

test.each(['tens', 'twoDigit', 'cross', 'mass'] as const)('every exercise of %s has one right answer', (group) => {
  expect(practiceFaults(group, { practice: addSubtractPractice, models: addSubtractModels, rules })).toEqual([]);
});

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
  // The order of the options counts here too.
  expect(questionNamed(addSubtractPractice, group, model, recorded)).toEqual({ shown, options });
});
