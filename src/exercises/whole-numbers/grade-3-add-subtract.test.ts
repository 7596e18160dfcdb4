import { expect, test } from 'vitest';
import { type AnswerRule, practiceFaults, worth } from './generator-checks';
import { addSubtractModels, addSubtractPractice } from './grade-3-add-subtract';

type Values<Names extends string> = Record<Names, number>;

const unitsOf: Record<string, string> = { kilograms: 'kg', grams: 'g', tons: 't' };

const rules: Record<string, AnswerRule> = {
  tens_story: (option, { storyContext, a, b }: Values<'a' | 'b'> & { storyContext: string }) =>
    worth(option) === (storyContext === 'marbles' || storyContext === 'pages' ? a + b : a - b),
  cross_story: (option, { caseId, a, b, c }: Values<'a' | 'b' | 'c'> & { caseId: string }) =>
    worth(option) === (caseId === 'bakery' || caseId === 'library' ? a - b : b + c),
  // The check of a − b = c undoes it: a − c = b. The check of a + b = c is c − b = a.
  check_operation: (option, _, { description = '' }) => {
    const [, x, sign, y, result] = description.match(/(\d+) (.) (\d+) = (\d+)/) ?? [];
    return option === (sign === '−' ? `${x} − ${result} = ${y}` : `${result} − ${y} = ${x}`);
  },
  choose_unit: (option, { caseId }: { caseId: string }) => option === unitsOf[caseId],
  balance: (option, _, { measureBalance }) => worth(option) === worth(measureBalance?.right ?? ''),
  compare_mass: (option, { masses }: { masses: string }) =>
    masses.split(',').every((grams) => Number(grams) <= (worth(option) ?? 0)),
};

test.each(['tens', 'twoDigit', 'cross', 'mass'] as const)('every exercise of %s has one right answer', (group) => {
  const practice = (count: number, random: () => number) => addSubtractPractice(group, count, random);
  expect(practiceFaults({ models: addSubtractModels[group], practice, rules })).toEqual([]);
});
