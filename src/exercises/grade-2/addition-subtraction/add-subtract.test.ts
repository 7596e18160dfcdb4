/*
 * Tests the grade 2 practice of adding and subtracting from three sides. The rules work out the
 * right answer from what the child sees, and practiceFaults applies them to each group. A table of
 * recorded draws then pins the exact expression and the order of the options. The last two tests
 * replace the random source, to fix the order of draws and to show that a hopeless draw ends in an
 * error.
 */
import { expect, test } from 'vitest';
import {
  type AnswerRule,
  comparesShown,
  continuesSequence,
  namesNeighbors,
  numbersIn,
  practiceFaults,
  questionNamed,
  worth,
} from '../../core/making/practice-fixtures';
import { type AddSubtractGroup, addSubtractModels, addSubtractPractice } from './add-subtract';

/**
 * The keys are model names, not group names. isDifference can be listed before its declaration
 * because function declarations are hoisted.
 */
const rules: Record<string, AnswerRule> = {
  ten_pair: (option) => worth(option) === 10,
  tens_units: (option, { earlyVisual, prompt }) =>
    worth(option) ===
    (earlyVisual?.kind === 'tens-units'
      ? 10 * earlyVisual.tens + earlyVisual.units
      : worth(/tiene (.+)\?$/.exec(prompt)?.[1]?.replace(' y ', ' + ') ?? '')),
  neighbors: namesNeighbors,
  compare: comparesShown,
  next_ten: continuesSequence,
  join: (option, { prompt }) => worth(option) === numbersIn(prompt).reduce((sum, number) => sum + number),
  remove: isDifference,
  compare_story: isDifference,
};

function isDifference(option: string, { prompt }: { prompt: string }): boolean {
  // Relies on the story naming the larger number first; the other order would give a negative
  // difference that no option matches.
  const [a, b] = numbersIn(prompt) as [number, number];
  return worth(option) === a - b;
}

test.each(Object.keys(addSubtractModels) as AddSubtractGroup[])(
  'every exercise of %s has one right answer',
  (group) => {
    expect(practiceFaults(group, { practice: addSubtractPractice, models: addSubtractModels, rules })).toEqual([]);
  },
);

// Each row holds group, model, recorded values, expression and options. In the first row the
// answer is 6: the traps 20 − 6 = 14 and 10 − 6 = 4 come next, then the near miss 6 + 1 = 7.
test.each([
  ['makeTen', 'complete_ten', 'caseId=subtract;answer=6', '10 − □ = 4', '6, 14, 4, 7'],
  ['makeTen', 'ten_pair', 'caseId=close;a=4', undefined, '4 + 6, 4 + 5, 7 + 4, 3 + 8'],
  ['makeTen', 'ten_pair', 'caseId=pairs;a=9', undefined, '9 + 1, 9 + 3, 4 + 9, 8 + 4'],
  ['numbers', 'tens_units', 'caseId=tens-only;tens=9;units=0;value=90', undefined, '90, 9, 100, 80'],
  ['numbers', 'compare', 'caseId=swapped;first=91;second=19', '91 □ 19', '<, >, ='],
  ['noCross', 'missing_no_cross', 'caseId=subtract;big=43;small=5;total=48;answer=5', '48 − □ = 43', '5, 8, 15, 6'],
  ['crossAdd', 'three_addends', 'caseId=ten-last;terms=5,3,7;answer=15', '5 + 3 + 7', '15, 16, 14, 25'],
] as const)('the wrong answers of %s, %s are typical mistakes: %s', (group, model, recorded, shown, options) => {
  expect(questionNamed(addSubtractPractice, group, model, recorded)).toEqual({
    shown,
    options: options.split(', '),
  });
});

test('draws each number in turn, then shuffles the options, and nothing else', () => {
  // 0.5 picks 50 from the tens 20 to 80 and 0.9 picks 9 from the units 3 to 9. The added 1 follows
  // from 10 − 9 without a draw, so three draws remain for shuffling.
  const draws = [0.5, 0.9, 0, 0, 0];
  const [exercise] = addSubtractPractice('twoDigit', 1, () => draws.shift()!);
  expect(exercise).toMatchObject({ description: '59 + 1', correctOptionId: 'option-0' });
  expect(draws).toEqual([]);
});

test('gives up on a random source that is stuck', () => {
  // A source stuck at 0 makes split_subtract draw the minuend 10 each time, below its least of 11,
  // so drawing again can never help.
  expect(() => addSubtractPractice('crossSubtract', 12, () => 0)).toThrow('no usable numbers');
});
