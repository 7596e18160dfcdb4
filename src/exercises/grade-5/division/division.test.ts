/*
 * Checks the division practice from the learner's side: the rules work out the answer again from
 * the text on show and not from the recorded params. Each rule says whether one option is right,
 * and practiceFaults applies them to generated exercises of both kinds. Further tests pin the
 * options of recorded questions and the balance of the approximate averages. Random sources are
 * seeded where a test draws its own, so its result can be repeated.
 */
import { expect, test } from 'vitest';
import { exactValue, same } from '../../core/making/exact-fixtures';
import { type AnswerRule, numbersIn, practiceFaults, questionNamed, worth } from '../../core/making/practice-fixtures';
import { seededRandom } from '../../core/numbers/seeded-random';
import { divisionModels, divisionPractice } from './division';

/**
 * Rounding covers exact and approximate averages alike, since the latter are a third off a whole
 * number.
 */
const averages: AnswerRule = (option, { description = '' }) => {
  const values = numbersIn(description);
  return worth(option) === Math.round(values.reduce((sum, value) => sum + value, 0) / values.length);
};

/**
 * Keyed by model name, so a renamed model needs its rule renamed too.
 */
const rules: Record<string, AnswerRule> = {
  /**
   * No other option is as near, neither to the quotient nor to that of both numbers rounded to their first digit, nor is
   * it one of these two without its remainder.
   */
  estimate: (option, { description = '', options }) => {
    const exact = numbersIn(description) as [number, number];
    // One significant digit: 330 becomes "3e+2", which Number reads as 300.
    const rounded = exact.map((number) => Number(number.toPrecision(1))) as [number, number];
    return [exact, rounded].every(([dividend, divisor]) => {
      // Compares option · divisor with the dividend instead of comparing quotients. This is the
      // distance times the divisor, so the order is the same and no fraction arises for whole
      // options.
      const distance = (text = '') => Math.abs(worth(text)! * divisor - dividend);
      const whole = Math.floor(dividend / divisor);
      return options.every(({ text = '' }) => {
        return text === option || (distance(text) > distance(option) && worth(text) !== whole);
      });
    });
  },
  quotient_digits: (option, { description = '' }) => {
    const [dividend, divisor] = numbersIn(description) as [number, number];
    return Number(option) === String(Math.floor(dividend / divisor)).length;
  },
  remainder: (option, { description = '' }) => {
    const [dividend, divisor] = numbersIn(description) as [number, number];
    return option === `${Math.floor(dividend / divisor)}, resto ${dividend % divisor}`;
  },
  /** "84 : 4 = 21" or "86 : 4 = 21, resto 2" */
  check: (option, { description = '' }) => {
    // An exact division shows three numbers, which leaves rest undefined and the expected left
    // side without an addend.
    const [dividend, divisor, quotient, rest] = numbersIn(description);
    const [left = '', right = ''] = option.split(' = ');
    const isTrue = same(exactValue(left)!, exactValue(right)!);
    // Truth alone is not enough, as the wrong options are true calculations too. The right side
    // must be the dividend and the left side the product with its remainder.
    return isTrue && worth(right) === dividend && left === `${quotient} · ${divisor}${rest ? ` + ${rest}` : ''}`;
  },
  dividend: (option, { description = '' }) => {
    // The dividend is shown as a box, so the first number found is the divisor.
    const [divisor, quotient, rest] = numbersIn(description) as [number, number, number];
    const dividend = worth(option)!;
    return Math.floor(dividend / divisor) === quotient && dividend % divisor === rest;
  },
  zero: (option, { description = '' }) => {
    const [dividend, divisor] = numbersIn(description) as [number, number];
    // A zero divisor is decided first, because 17 / 0 is Infinity in JavaScript and matches no
    // option.
    return divisor === 0 ? option === 'No se puede calcular' : Number(option) === dividend / divisor;
  },

  average: averages,
  average_story: (option, exercise) => {
    const days = numbersIn(exercise.prompt)[0];
    // Also requires that the number of days in the wording equals the number of values shown.
    return days === numbersIn(exercise.description ?? '').length && averages(option, exercise);
  },
  equation: (option, { description = '' }) => {
    const [left = '', right = ''] = description.replace('x', option).split(' = ');
    return same(exactValue(left)!, exactValue(right)!);
  },
  parts: (option, { prompt }) => {
    const [total, times] = numbersIn(prompt) as [number, number];
    const part = worth(option)!;
    // The end of the question tells which part is asked for. From the larger part, the smaller one
    // is part / times.
    return /(Ana|abajo)\?$/.test(prompt) ? part + times * part === total : part + part / times === total;
  },
  share: (option, { prompt }) => {
    const [total, size] = numbersIn(prompt) as [number, number];
    return Number(option) === (prompt.includes('necesitan') ? Math.ceil(total / size) : Math.floor(total / size));
  },
};

test.each(Object.keys(divisionModels) as (keyof typeof divisionModels)[])(
  'every exercise of %s has one right answer',
  (kind) => {
    expect(practiceFaults(kind, { practice: divisionPractice, models: divisionModels, rules })).toEqual([]);
  },
);

// Rebuilds questions from recorded params. The first and third have a mistake that coincides with
// another option, and must still show four different ones.
test.each([
  ['divide', 'remove_zeros', 'caseId=tens;dividend=1000;divisor=40', '1 000 : 40', ['25', '250', '29', '26']],
  ['divide', 'zero', 'caseId=zero-divisor;number=17', '17 : 0', ['0', '1', '17', 'No se puede calcular']],
  ['problems', 'equation', 'caseId=plus;factor=5;value=8;extra=2', '5 · x + 2 = 42', ['8', '40', '9', '18']],
] as const)('%s: %s offers the typical mistakes for %s', (kind, model, recorded, shown, options) => {
  expect(questionNamed(divisionPractice, kind, model, recorded)).toEqual({ shown, options });
});

test('to drop the remainder of an approximate average is wrong about as often as right', () => {
  const random = seededRandom('averages');
  const sums = divisionPractice('problems', 3000, random)
    .filter(({ generation }) => generation?.params.caseId === 'approximate')
    .map(({ description = '' }) => numbersIn(description).reduce((sum, value) => sum + value, 0));
  // A remainder of 1 means the average lies a third above the answer, so dropping it is right; a
  // sum one too small leaves 2.
  const droppedRightly = sums.filter((sum) => sum % 3 === 1).length / sums.length;
  // The wide band around one half allows for chance but fails if one direction prevails.
  expect(droppedRightly).toBeGreaterThan(0.35);
  expect(droppedRightly).toBeLessThan(0.65);
});
