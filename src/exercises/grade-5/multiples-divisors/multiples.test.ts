/*
 * Judges the generated exercises with arithmetic of its own, by trial division, so a mistake in
 * the shared factor code can't confirm itself. Each entry of `rules` takes one option and the
 * question as shown, reads the numbers back out of the Spanish text, and says whether that option
 * is right. `practiceFaults` gets these rules for a whole group and has to return an empty list. A
 * second test pins down the exact options of single recorded questions, order included.
 */
import { expect, test } from 'vitest';
import { type AnswerRule, numbersIn, practiceFaults, questionNamed, worth } from '../../core/making/practice-fixtures';
import { plainDigits } from '../../core/numbers/power-text';
import { multipleModels, multiplePractice } from './multiples';

type Shown = Parameters<AnswerRule>[1];

// By trial, as far as the numbers of these questions go.
const upTo = (end: number) => Array.from({ length: end }, (_, index) => index + 1);
const divides = (divisor: number, number: number) => number % divisor === 0;
const isPrime = (number: number) =>
  number > 1 && upTo(number).filter((divisor) => divides(divisor, number)).length === 2;
/**
 * Runs through the multiples of the largest number in rising order, so the first hit is the least:
 * for 4 and 6 it tries 6, then 12. It gives undefined if 60 steps don't suffice.
 */
const leastMultiple = (numbers: number[]) =>
  upTo(60)
    .map((factor) => factor * Math.max(...numbers))
    .find((multiple) => numbers.every((number) => divides(number, multiple)));
/**
 * The candidates rise, so the last hit is the greatest. For positive numbers 1 always fits, and a
 * result exists.
 */
const greatestDivisor = (numbers: number[]) =>
  upTo(Math.min(...numbers)).findLast((divisor) => numbers.every((number) => divides(divisor, number)));

const described = ({ description = '' }: Shown) => numbersIn(description);
const asked = ({ prompt }: Shown) => numbersIn(prompt);
const saysYes = (option: string, isSo: boolean) => option === (isSo ? 'Sí' : 'No');

/** "84 es múltiplo de 7", "7 es divisor de 84" and what else is said of numbers. */
function isTrue(statement: string): boolean {
  // Numbers that the statement lacks count as 0. The special phrases have to be tested before the
  // general ones at the end, which would read them as plain statements about two numbers.
  const [a = 0, b = 0] = numbersIn(statement);
  if (statement.includes('mayor divisor')) return a === b;
  if (statement.includes('menor divisor')) return b === 1;
  // Only 0 is divided by every natural number, and only 0 has no multiple but itself.
  if (statement.includes('infinitos divisores') || statement.includes('pocos múltiplos')) return a === 0;
  if (statement.includes('tiene resto')) return a % b > 0;
  // The two wordings name the numbers in opposite order: 84 comes first in "84 es múltiplo de 7"
  // and last in "7 es divisor de 84".
  return statement.includes('es múltiplo de') ? b > 0 && divides(b, a) : a > 0 && divides(a, b);
}

const checks: Record<number, string> = {
  3: 'La suma de sus cifras',
  9: 'La suma de sus cifras',
  4: 'Las dos últimas cifras',
  8: 'Las tres últimas cifras',
  6: 'Que sea par y que la suma de sus cifras sea múltiplo de 3',
};

const rules: Record<string, AnswerRule> = {
  // The possible divisor stands in the prompt, the number to be judged in the description.
  is_multiple: (option, shown) => saysYes(option, divides(asked(shown)[0]!, described(shown)[0]!)),
  choose_multiple: (option, shown) => divides(asked(shown)[0]!, worth(option)!),
  choose_divisor: (option, shown) => divides(worth(option)!, asked(shown)[0]!),
  // Compares joined lists, so the option must be complete and ascending: for 28, "1; 2; 4; 14; 28"
  // fails because 7 is missing.
  divisors_set: (option, shown) => {
    const [number = 0] = described(shown);
    return (
      numbersIn(option).join() ===
      upTo(number)
        .filter((divisor) => divides(divisor, number))
        .join()
    );
  },
  properties: isTrue,
  // The given statement must hold as well. If it were false, no option would count as right.
  relation: (option, { description = '' }) => isTrue(description) && isTrue(option),

  is_divisible: (option, shown) => saysYes(option, divides(asked(shown)[0]!, described(shown)[0]!)),
  what_to_check: (option, shown) => option === checks[asked(shown)[0]!],
  choose_divisible: (option, shown) => divides(asked(shown)[0]!, worth(option)!),
  // Puts the option in place of the box and tests the whole number, not the sum of its digits.
  missing_digit: (option, { description = '' }) => divides(9, Number(description.replace('□', option))),
  which_divisors: (option, shown) => divides(Number(option), described(shown)[0]!),

  is_prime: (option, shown) => option === (isPrime(described(shown)[0]!) ? 'Primo' : 'Compuesto'),
  choose_prime: (option) => isPrime(worth(option)!),
  prime_divisors: (option, shown) => {
    const [number = 0] = described(shown);
    return (
      numbersIn(option).join() ===
      upTo(number)
        .filter((divisor) => isPrime(divisor) && divides(divisor, number))
        .join()
    );
  },
  // Both conditions are needed. For 12, "3 · 4" has the right product but 4 isn't prime, and "2 ·
  // 3²" has only primes but is worth 18.
  factorization: (option, shown) => {
    const factors = option.split(' · ').map(powerOf);
    return (
      factors.every(({ base }) => isPrime(base)) &&
      factors.reduce((product, { value }) => product * value, 1) === described(shown)[0]
    );
  },

  lcm: (option, shown) => worth(option) === leastMultiple(described(shown)),
  gcd: (option, shown) => worth(option) === greatestDivisor(described(shown)),
  coprime: (option, shown) => saysYes(option, greatestDivisor(described(shown)) === 1),
  rule: (option, { prompt }) =>
    prompt.includes('mcm')
      ? option === 'Los factores comunes y no comunes, con su mayor exponente'
      : option === 'Solo los factores comunes, con su menor exponente',
  // The word "volverán" marks the stories that ask for the least common multiple. Their numbers
  // are read from the prompt.
  problem: (option, shown) =>
    worth(option) === (shown.prompt.includes('volverán') ? leastMultiple : greatestDivisor)(asked(shown)),
};

/** "2³" or "3". */
function powerOf(text: string): { base: number; value: number } {
  // Text of another form gives base 0, which isn't prime, so the factorization that holds it is
  // rejected. Without raised digits the exponent is 1.
  const [, base = '', raised = ''] = /^(\d+)([⁰¹²³⁴⁵⁶⁷⁸⁹]*)$/.exec(text) ?? [];
  const exponent = raised === '' ? 1 : Number(plainDigits(raised));
  return { base: Number(base), value: Number(base) ** exponent };
}

test.each(Object.keys(multipleModels) as (keyof typeof multipleModels)[])(
  'every exercise of %s has one right answer, or all that it asks for',
  (group) => {
    expect(practiceFaults(group, { practice: multiplePractice, models: multipleModels, rules })).toEqual([]);
  },
);

// Each row holds the group, the model, the recorded parameters, the description and the options
// with the right one first. A question without a description has undefined in the fourth place.
test.each([
  ['multiples', 'choose_multiple', 'caseId=one-digit;base=3;multiple=18', undefined, ['18', '19', '16', '20']],
  [
    'multiples',
    'divisors_set',
    'caseId=up-to-30;number=28',
    '28',
    ['1; 2; 4; 7; 14; 28', '1; 2; 4; 14; 28', '1; 2; 4; 7; 9; 14; 28', '2; 4; 7; 14'],
  ],
  ['primes', 'factorization', 'caseId=small;number=12', '12', ['2² · 3', '2 · 3²', '3 · 4', '2² · 3²']],
  ['primes', 'factor_value', 'caseId=small;value=30', '2 · 3 · 5', ['30', '10', '60', '40']],
  ['lcmGcd', 'lcm', 'caseId=small;numbers=4,6;value=12', 'mcm (4; 6)', ['12', '24', '6', '2']],
  ['lcmGcd', 'gcd', 'caseId=small;numbers=6,15;value=3', 'mcd (6; 15)', ['3', '1', '6', '30']],
] as const)('%s: %s offers the typical mistakes for %s', (group, model, recorded, shown, options) => {
  expect(questionNamed(multiplePractice, group, model, recorded)).toEqual({ shown, options });
});
