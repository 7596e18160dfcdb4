/*
 * Checks the practice of the whole grade 5 fractions unit by solving its exercises a second time,
 * independently of the builders. Each model has either a rule, which judges one option from what
 * the card shows, or a solver, and both maps are handed to practiceFaults for every group. The
 * rules read the numbers back out of the prompt, description or math of the exercise, so a change
 * of wording in a builder can break them. The remaining tests pin exact options and ids for chosen
 * numbers.
 */
import { expect, test } from 'vitest';
import {
  compared,
  exactValue,
  minus,
  over,
  plus,
  type Ratio,
  ratio,
  same,
  times,
} from '../../core/making/exact-fixtures';
import { type AnswerRule, practiceFaults, questionNamed, type Solver } from '../../core/making/practice-fixtures';
import {
  changesForm,
  dividesBothTerms,
  fractionsIn,
  isWorth,
  keepsDenominator,
  readsNumberLine,
  solvesCard,
  tellsWhetherSimplified,
  wholesIn,
  writesMixedNumber,
} from '../../fractions/fraction-fixtures';
import { fractionModels, fractionPractice } from './fractions';

const one = ratio(1);

/** The two fractions of a card. */
function pairOf({ math }: Parameters<AnswerRule>[1]): [string, string] {
  // Throwing here narrows the type of math and makes a card of the wrong kind fail loudly.
  if (math?.kind !== 'fraction-pair') throw new Error('No pair');
  const { left, right } = math;
  return [`${left.numerator}/${left.denominator}`, `${right.numerator}/${right.denominator}`];
}

const denominatorOf = (fraction: string) => Number(fraction.split('/')[1]);

/** The smallest number that both denominators divide, found by trying. */
function leastCommonDenominator(pair: readonly string[]): number {
  let common = 1;
  // The loop ends at the product of the denominators at the latest. For 1/4 and 1/6 it stops at
  // 12.
  while (pair.some((fraction) => common % denominatorOf(fraction) !== 0)) common += 1;
  return common;
}

/**
 * Compares the denominator of the parsed value with the one written: 10/12 is worth 5/6, so 6
 * against 12 fails. An option with no fraction in it passes, as every holds for an empty list.
 */
const isLowest = (fraction: string) =>
  fractionsIn(fraction).every(({ bottom }) => Number(bottom) === denominatorOf(fraction));

/**
 * The order matters: the place of a name plus 2 is its number of parts, so cuartos, at place 2,
 * gives 4.
 */
const part = 'medios tercios cuartos quintos sextos séptimos octavos novenos'.split(' ');

const rules: Record<string, AnswerRule> = {
  part_of: solvesCard,
  // A description such as "5 de 8" gives 5 and 8, and the answer is the first over the second.
  what_fraction: (option, { description = '' }) => isWorth(option, over(...(wholesIn(description) as [Ratio, Ratio]))),
  mixed_to_improper: solvesCard,
  // Only the case that turns a fraction into a natural number has a card. The other is read from
  // its text: "3 enteros = □ cuartos" gives 3 times 4, so 12.
  whole_number: (option, exercise) => {
    const { description = '', math } = exercise;
    if (math) return solvesCard(option, exercise);
    const [value = one] = wholesIn(description);
    const parts = part.findIndex((name) => description.endsWith(` ${name}`)) + 2;
    return isWorth(option, times(value, ratio(parts)));
  },

  cross_check: (option, exercise) => {
    const [left, right] = pairOf(exercise).map((fraction) => exactValue(fraction)!) as [Ratio, Ratio];
    return option === (same(left, right) ? 'Sí' : 'No');
  },
  expand_to: solvesCard,
  is_simplified: tellsWhetherSimplified,
  common_divisor: dividesBothTerms,

  common_denominator: (option, exercise) => Number(option) === leastCommonDenominator(pairOf(exercise)),
  // Each fraction must keep its value, in its own place, and carry the least common denominator.
  // For 1/3 and 5/6, "6/18 y 15/18" has the right values but fails because 18 is not 6.
  reduce: (option, exercise) => {
    const pair = pairOf(exercise);
    const written = option.split(' y ');
    return written.every(
      (fraction, place) =>
        isWorth(fraction, exactValue(pair[place]!)!) && denominatorOf(fraction) === leastCommonDenominator(pair),
    );
  },
  compare_same: solvesCard,
  compare_different: solvesCard,
  order: (option, { math }) => {
    const ordered = fractionsIn(option);
    const shown = math?.kind === 'fraction-list' ? math.fractions : [];
    // An option could be in order and yet hold other fractions than the card, so each one shown
    // must also appear in it as written.
    const isWhole = shown.every(({ numerator, denominator }) =>
      option.split(' < ').includes(`${numerator}/${denominator}`),
    );
    // The order is strict, so two equal neighbours fail.
    return isWhole && ordered.every((value, place) => place === 0 || compared(ordered[place - 1]!, value) < 0);
  },
  number_line: readsNumberLine,

  missing_like: solvesCard,
  add_unlike: solvesCard,
  subtract_unlike: solvesCard,
  // The word "queda" in the story is what tells a subtraction from an addition.
  problem: (option, { prompt }) => {
    const [a = one, b = one] = fractionsIn(prompt);
    return isWorth(option, prompt.includes('queda') ? minus(a, b) : plus(a, b));
  },

  multiply_natural: (option, exercise) => solvesCard(option, exercise) && isLowest(option),
  multiply: (option, exercise) => solvesCard(option, exercise) && isLowest(option),
  // The number to turn over stands in the description or else on the card. An answer is right when
  // its product with that number is 1.
  reciprocal: (option, { math, description }) => {
    const shown = description ? exactValue(description)! : cardValue(math);
    return same(times(exactValue(option)!, shown), one);
  },
  divide: (option, exercise) => solvesCard(option, exercise) && isLowest(option),
  product_one: (option, { math }) => same(times(exactValue(option)!, cardValue(math)), one),

  // Multiplying by a fraction above one makes a number grow: 5/4 of 20 is "Mayor que 20".
  compare_result: (option, { math }) => {
    if (math?.kind !== 'fraction-of-number') return false;
    const { fraction, number } = math;
    return option === `${fraction.numerator > fraction.denominator ? 'Mayor' : 'Menor'} que ${number}`;
  },
  part_of_number: solvesCard,
  what_part: (option, { description = '' }) =>
    isWorth(option, over(...(wholesIn(description) as [Ratio, Ratio]))) && isLowest(option),
  find_total: solvesCard,
  // With no fraction in the prompt, the question is which part the second number is of the first:
  // 20 and 5 give 5/20. With "que son" the total is sought, so 12 and 4/3 give 12 : 4/3 = 9.
  // Otherwise the fraction of the number is taken.
  story: (option, { prompt }) => {
    const [first = one, second = one] = wholesIn(prompt);
    const [fraction] = fractionsIn(prompt);
    if (!fraction) return isWorth(option, over(second, first));
    return isWorth(option, prompt.includes('que son') ? over(first, fraction) : times(first, fraction));
  },
};

/**
 * A mixed number is added up first, so 2 and 1/3 counts as 7/3.
 */
function cardValue(math: Parameters<AnswerRule>[1]['math']): Ratio {
  if (math?.kind === 'fraction') return ratio(math.fraction.numerator, math.fraction.denominator);
  if (math?.kind !== 'mixed-number') throw new Error('No number to turn over');
  const { whole, numerator, denominator } = math.value;
  return plus(ratio(whole), ratio(numerator, denominator));
}

/**
 * These five models have no entry in rules. Their solvers are found by the same model names.
 */
const solvers: Record<string, Solver> = {
  improper_to_mixed: writesMixedNumber,
  expand: changesForm,
  simplify: changesForm,
  add_like: keepsDenominator,
  subtract_like: keepsDenominator,
};

test.each(['mixed', 'equivalent', 'compare', 'operations', 'multiply', 'problems'] as const)(
  'every exercise of %s can be solved',
  (group) => {
    const underTest = { practice: fractionPractice, models: fractionModels, rules, solvers };
    // Comparing with an empty list, rather than its length, prints the faults when the test fails.
    expect(practiceFaults(group, underTest)).toEqual([]);
  },
);

// In every row the first option is the right one and the rest are mistakes. For 5 of 8 they are
// the fraction upside down, the part left over, and the part against the rest.
test.each([
  ['mixed', 'what_fraction', 'caseId=up-to-12;part=5;total=8', '5 de 8', ['5/8', '8/5', '3/8', '5/3']],
  [
    'compare',
    'reduce',
    'caseId=one-multiple;left=1/3;right=5/6;common=6',
    undefined,
    ['2/6 y 5/6', '1/6 y 5/6', '4/6 y 5/6', '6/18 y 15/18'],
  ],
  [
    'compare',
    'number_line',
    'caseId=small-denominator;numerator=1;denominator=2;intervalCount=2',
    undefined,
    ['1/2', '1/3', '2/2', '3/2'],
  ],
  [
    'multiply',
    'multiply_natural',
    'caseId=improper-result;factor=2;numerator=5;denominator=6',
    undefined,
    ['5/3', '10/12', '7/6', '5/12'],
  ],
  ['multiply', 'product_one', 'caseId=fraction;numerator=2;denominator=3', undefined, ['3/2', '2/3', '1/3', '3/3']],
  ['problems', 'part_of_number', 'caseId=proper;numerator=1;denominator=2;total=6', undefined, ['3', '4', '5', '2']],
  ['problems', 'what_part', 'caseId=improper;part=9;whole=6', '9 de 6', ['3/2', '2/3', '3/5', '1/2']],
  ['problems', 'find_total', 'caseId=improper;numerator=4;denominator=3;part=12', undefined, ['9', '3', '48', '15']],
] as const)('%s: %s offers the typical mistakes for %s', (group, model, recorded, shown, options) => {
  expect(questionNamed(fractionPractice, group, model, recorded)).toEqual({ shown, options });
});

test('the sum that the lesson works out, 2/9 + 5/9, is asked with one part more', () => {
  // The draws are used in the order denominator, first numerator, second numerator: 0.65 gives 9,
  // 0.15 gives 2 and 0.55 gives 5. A draw added or moved in the builder changes this result.
  const draws = [0.65, 0.15, 0.55];
  const [sum] = fractionPractice('operations', 1, () => draws.shift() ?? 0);
  expect(sum).toMatchObject({
    id: 'math-5-fracciones/fracciones-numericas/grade5_fr_add_like/below-one-2-5-10',
    expected: { numerator: 7, denominator: 10 },
  });
});

test('a question of a shared builder is named by its case and numbers', () => {
  // With every draw at 0 the smallest values come out: 2 parts, 1 whole and a rest of 1, which is
  // 3/2. The conversion is third because it is the third model of the group.
  const [, , conversion] = fractionPractice('mixed', 3, () => 0);
  expect(conversion).toMatchObject({
    id: 'math-5-fracciones/fracciones-numericas/grade5_fr_improper_to_mixed/small-3-2',
    expected: { whole: 1, numerator: 1, denominator: 2 },
    generation: { generatorId: 'convert_improper_to_mixed_number', params: { caseId: 'small' } },
  });
});
