/*
 * Checks the division practice by solving every question again from what is shown, without the
 * answer that the generator recorded. The rules are keyed by model, and practiceFaults applies
 * them to the exercises of each group; several read the exact wording or separators of the texts,
 * so they have to change together with these. A second table rebuilds single questions from
 * recorded parameters and pins their options.
 */
import { expect, test } from 'vitest';
import { exactValue, ratio, same } from '../../core/making/exact-fixtures';
import { type AnswerRule, numbersIn, practiceFaults, questionNamed, worth } from '../../core/making/practice-fixtures';
import { divisionModels, divisionPractice } from './mental-division';

const total = (numbers: readonly number[]) => numbers.reduce((sum, number) => sum + number, 0);

const isAverage: AnswerRule = (option, { description = '' }) => {
  const numbers = numbersIn(description);
  const value = exactValue(option);
  // Compares exact fractions, so an average that is not whole could not pass through rounding. The
  // option may be a number or an expression such as (8 + 9 + 10) : 3, and one without a value is
  // wrong.
  return value !== undefined && same(value, ratio(total(numbers), numbers.length));
};

const rules: Record<string, AnswerRule> = {
  check: (option) => {
    const [left = '', right = ''] = option.split(' = ');
    // Holding is not enough: the equality must also contain a product, as the check of a division
    // is a multiplication.
    return option.includes('·') && worth(left) === worth(right);
  },
  remainder: (option, { description = '' }) => {
    const [dividend, divisor = 0] = numbersIn(description);
    const [quotient = 0, rest = 0] = numbersIn(option);
    // The second condition is what rejects '4, resto 6' for 22 : 4: it adds up to 22, but 6 is not
    // smaller than 4.
    return divisor * quotient + rest === dividend && rest < divisor;
  },
  terms: (option, { prompt, description = '' }) => {
    // The place of the term in this list is also the place of its number in 'dividend : divisor =
    // quotient'. If the prompt names none, the index is −1 and no option counts as right.
    const place = ['dividendo', 'divisor', 'cociente'].findIndex((term) => prompt.includes(term));
    return Number(option) === numbersIn(description)[place];
  },
  share_story: (option, { prompt }) => {
    const [shared = 0, groups = 0] = numbersIn(prompt);
    // One rule serves both kinds of story: these words ask for what is left over, and any other
    // wording asks for the share.
    return worth(option) === (/sobran|sin equipo/.test(prompt) ? shared % groups : shared / groups);
  },

  is_divisible: (option, { prompt, description = '' }) => {
    const [divisor = 0] = numbersIn(prompt);
    return option === (numbersIn(description)[0]! % divisor === 0 ? 'Sí' : 'No');
  },
  choose_divisible: (option, { prompt }) => worth(option)! % numbersIn(prompt)[0]! === 0,
  which_divisors: (option, { description = '' }) => numbersIn(description)[0]! % worth(option)! === 0,
  divisor_of: (option, { description = '' }) => Number(description) % Number(option) === 0,
  next_divisible: (option, { prompt, description = '' }) => {
    const [step = 0] = numbersIn(prompt);
    // The answer has to be above the number by no more than one step. From 391 in steps of 10, 400
    // is 9 beyond and passes, 410 is 19 beyond, and 390 lies below.
    const beyond = worth(option)! - worth(description)!;
    return worth(option)! % step === 0 && beyond > 0 && beyond <= step;
  },

  zeros_sequence: (option, { description = '' }) => {
    // The separator, with two spaces on each side of the arrow, has to match the text that
    // zeros_sequence writes. The known half is checked as well, so a wrong fact also counts as a
    // fault.
    const [known = '', asked = ''] = description.split('  →  ');
    const holds = (equality: string) => {
      const [left = '', right = ''] = equality.split(' = ');
      return worth(left) === worth(right);
    };
    return holds(known) && holds(asked.replace('□', option));
  },
  zeros_story: (option, { prompt }) => {
    const [amount = 0, parts = 0] = numbersIn(prompt);
    return worth(option) === amount / parts;
  },

  average: isAverage,
  average_story: isAverage,
  average_operation: isAverage,
  compare_averages: (option, { dataChart }) => {
    if (dataChart?.kind !== 'grid') return false;
    // Totals can stand in for averages because each row has the same number of values.
    const totals = new Map(dataChart.rows.map(({ label, values }) => [label, total(values)]));
    return totals.get(option) === Math.max(...totals.values());
  },
  average_missing: (option, { prompt, description = '' }) => {
    // Puts the option in the gap and compares the total with average times count, which avoids
    // dividing: 8, 10 and 9 make 27, and 9 · 3 is 27.
    const numbers = numbersIn(description.replace('□', option));
    return total(numbers) === numbersIn(prompt)[0]! * numbers.length;
  },
};

test.each(['basics', 'divisibility', 'zeros', 'average'] as const)(
  'every exercise of %s has one right answer',
  (group) => {
    expect(practiceFaults(group, { practice: divisionPractice, models: divisionModels, rules })).toEqual([]);
  },
);

// Each row gives group, model, recorded parameters, the text shown and the options with the answer
// first. The rows fix the order of the mistakes and show that repeated ones are dropped: for 56 :
// 7, both the quotient less one and the divisor are 7, yet 7 appears once.
test.each([
  ['basics', 'quotient', 'caseId=level-1;dividend=56;divisor=7', '56 : 7', ['8', '9', '7', '80']],
  [
    'basics',
    'remainder',
    'caseId=small-divisor;dividend=22;divisor=4',
    '22 : 4',
    ['5, resto 2', '6, resto 0', '4, resto 6', '2, resto 5'],
  ],
  [
    'zeros',
    'zeros_quotient',
    'caseId=level-3;dividend=560000;divisor=7',
    '560 000 : 7',
    ['80 000', '8 000', '8', '90 000'],
  ],
  ['zeros', 'tens_divisor', 'caseId=tens-divisor;dividend=5600;divisor=70', '5 600 : 70', ['80', '800', '8', '90']],
  ['divisibility', 'next_divisible', 'caseId=by-10;number=391;divisor=10', '391', ['400', '390', '410', '420']],
  ['average', 'average_missing', 'caseId=three-values;average=9;values=8,10', '8; 10; □', ['9', '18', '27', '10']],
] as const)('%s: %s offers the typical mistakes for %s', (group, model, recorded, shown, options) => {
  expect(questionNamed(divisionPractice, group, model, recorded)).toEqual({ shown, options });
});
