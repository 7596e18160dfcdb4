/*
 * Checks the decimal exercises from the learner's side: the value of each option is worked out
 * again from the text or picture shown, not taken from the generator's own answer. The helpers
 * turn numbers, place names and Spanish number words into exact ratios, and the rules use them to
 * decide whether an option is right. One test runs this over every model of the lesson. Two more
 * pin the exact choices, in their order, for recorded questions and for stories drawn from a fixed
 * row of random numbers.
 */
import { expect, test } from 'vitest';
import { findsDigit, readsDigitsAsNumerator, writesFractionWithComma } from '../../core/making/decimal-fixtures';
import { compared, exactValue, minus, over, plus, type Ratio, ratio, same } from '../../core/making/exact-fixtures';
import { type AnswerRule, comparesShown, practiceFaults, questionNamed } from '../../core/making/practice-fixtures';
import { numberToSpanishWords } from '../../core/numbers/number-format';
import { buildDecimalSums } from './decimal-sums';
import { decimalModels, decimalPractice } from './decimals';

/**
 * Throws on text that holds no number, so a broken wording stops the test instead of passing as a
 * wrong option.
 */
function exact(text = ''): Ratio {
  const value = exactValue(text);
  if (!value) throw new Error(`No number: ${text}`);
  return value;
}

const placeValues: Record<string, number> = { décimas: 10, centésimas: 100, milésimas: 1000 };

/** "3 décimas" or "0,66". */
function quantity(text: string): Ratio {
  // Splits at a space before a letter, so a space inside a number such as 4 700 stays. "3 décimas"
  // becomes 3 over 10; without a place name the number is divided by 1.
  const [number, place = ''] = text.split(/ (?=\p{L})/u);
  return over(exact(number), ratio(placeValues[place] ?? 1));
}

/**
 * The way back from words to numbers, for 1 to 999 and with the feminine hundreds used before
 * place names. 0 is left out, so a reading without decimals is not understood.
 */
const numbersByWords = new Map(
  Array.from({ length: 999 }, (_, index) => [
    numberToSpanishWords(String(index + 1)).replace(/ientos/, 'ientas'),
    index + 1,
  ]),
);

/** What "dos y treinta y cinco centésimas" is worth; nothing for what nobody would say. */
function heard(reading: string): Ratio | undefined {
  const [, number = '', place = ''] = reading.match(/^(.+) (\S+)$/) ?? [];
  const decimals = numbersByWords.get(number);
  // The whole is a single word before the first "y", enough for the numbers up to 9 that the
  // exercises use.
  const [, whole = '', rest = ''] = number.match(/^(\S+) y (.+)$/) ?? [];
  // The full number is tried first, because "treinta y cinco" has a "y" of its own and means 35.
  // "dos y treinta y cinco" is not in the map and splits into 2 and 35; "treinta y cinco y dos"
  // leaves "cinco y dos", which is no number either.
  const parts = decimals ? [0, decimals] : [numbersByWords.get(whole), numbersByWords.get(rest)];
  const size = placeValues[place];
  // "unidades" has no size and yields nothing. The whole is compared with undefined because 0 is a
  // valid one.
  return parts[0] === undefined || !parts[1] || !size ? undefined : plus(ratio(parts[0]), ratio(parts[1], size));
}

const rules: Record<string, AnswerRule> = {
  place_digit: findsDigit,
  reading: (option, { description }) => {
    const value = heard(option);
    return value !== undefined && same(value, exact(description));
  },
  relation: (option, { description = '' }) => {
    // Puts the option into the box and compares both sides as quantities: 4 décimas and 40
    // centésimas are equal.
    const [left = '', right = ''] = description.replace('□', option).split(' = ');
    return same(quantity(left), quantity(right));
  },

  compare: comparesShown,
  // The option is compared with itself, too, so equality has to pass.
  choose_greatest: (option, { options }) => options.every(({ text }) => compared(exact(text), exact(option)) <= 0),
  order: (option, { description = '' }) => {
    const row = option.split(' < ');
    const rises = row.every((text, index) => index === 0 || compared(exact(row[index - 1]), exact(text)) < 0);
    // Sorting both sides as text checks that the row uses exactly the numbers shown, whatever
    // their order.
    return rises && [...row].sort().join('; ') === description.split('; ').sort().join('; ');
  },
  between: (option, { description = '' }) => {
    const [low, high] = description.split(' < □ < ');
    return compared(exact(low), exact(option)) < 0 && compared(exact(option), exact(high)) < 0;
  },
  common_fraction: (option, { math }) => {
    // Without a fraction in the question the numerator counts as 0, which no option above 0
    // matches.
    const { numerator, denominator } = (math?.kind === 'fraction' && math.fraction) || {};
    return same(exact(option), ratio(numerator ?? 0, denominator));
  },
  number_line: (option, { decimalNumberLinePresentation: line }) => {
    const { coefficient, scale } = line?.marker ?? { coefficient: 0, scale: 0 };
    return same(exact(option), ratio(coefficient, 10 ** scale));
  },

  story: (option, { prompt }) => {
    // Finds the two amounts by their comma, so both have to be written with one. The verbs of the
    // prompt tell subtracting from adding; a story of taking away worded otherwise would be judged
    // as a sum.
    const [first, second] = (prompt.match(/\d+,\d+/g) ?? []).map(exact) as [Ratio, Ratio];
    return same(exact(option), /gastó|sacaron/.test(prompt) ? minus(first, second) : plus(first, second));
  },
  /** The fewest with which the product can be written. */
  places: (option, { description }) => {
    const { bottom } = exact(description);
    // Looks for the smallest power of ten that the denominator divides: 0,47 · 0,3 is 141/1000 and
    // needs 3. For 2,4 · 1,5 = 3,6 it would find 1 although the factors have 2 places together, so
    // the generator must keep products ending in 0 out.
    return [1, 2, 3, 4, 5, 6].find((places) => 10n ** BigInt(places) % bottom === 0n) === Number(option);
  },
};

/**
 * These two models have no entry among the rules; their answers are worked out by solvers instead.
 */
const solvers = { fraction_to_decimal: writesFractionWithComma, decimal_to_fraction: readsDigitsAsNumerator };

test.each(Object.keys(decimalModels) as (keyof typeof decimalModels)[])(
  'every exercise of %s has one right answer',
  (kind) => {
    const unit = { practice: decimalPractice, models: decimalModels, rules, solvers };
    expect(practiceFaults(kind, unit)).toEqual([]);
  },
);

// The options are compared in order, right one first, so reordering the mistakes in a generator
// shows up here. The number line has no text to show, hence undefined.
test.each([
  [
    'fractions',
    'reading',
    'caseId=with-whole;coefficient=55;scale=1',
    '5,5',
    ['cinco y cinco décimas', 'cinco y cinco centésimas', 'cinco y cinco milésimas', 'cinco y cinco unidades'],
  ],
  ['compare', 'number_line', 'caseId=tenths;start=0;end=1;marker=0,4', undefined, ['0,4', '0,04', '0,6', '0,5']],
  [
    'addSubtract',
    'subtract',
    'caseId=from-natural;left=4;right=0,6;operation=−',
    '4 − 0,6',
    ['3,4', '0,2', '4,6', '3,5'],
  ],
  ['addSubtract', 'missing', 'caseId=to-one;known=0,6;target=1', '0,6 + □ = 1', ['0,4', '0,5', '4', '1,4']],
  [
    'multiply',
    'times_decimal',
    'caseId=front-zeros;left=0,04;right=0,3',
    '0,04 · 0,3',
    ['0,012', '0,12', '0,0012', '12'],
  ],
] as const)('%s: %s offers the typical mistakes for %s', (kind, model, recorded, shown, options) => {
  expect(questionNamed(decimalPractice, kind, model, recorded)).toEqual({ shown, options });
});

// The first number drawn picks the context, 0 for money and 0.9 for sack. The zeros after it take
// the lower end of each range, 3,10 and 1,1, so a change in the order of draws breaks these
// expectations.
test.each([
  ['money', 0, { left: '3,10', right: '1,10' }, ['2,00', '2,99', '4,20', '3,00']],
  ['sack', 0.9, { left: '3,10', right: '1,1' }, ['2', '2,99', '4,2', '3']],
])('a story of %s writes its amounts as people do', (context, drawn, params, choices) => {
  const draws = [drawn, 0, 0, 0, 0, 0];
  expect(buildDecimalSums('story', 'subtract', () => draws.shift() ?? 0)).toMatchObject({
    caseId: `subtract:${context}`,
    params,
    choices,
  });
});
