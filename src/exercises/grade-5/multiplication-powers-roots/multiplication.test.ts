/*
 * Checks the multiplication, power and root exercises against rules that work from the displayed
 * text alone. A rule parses the description or prompt, computes what it should lead to and
 * compares one option with that; where values must agree, `equal` evaluates both texts. The first
 * test requires that `practiceFaults` finds nothing in each kind of exercise. The second compares
 * recorded questions with their expected description and options, in order.
 */
import { expect, test } from 'vitest';
import { exactValue, same } from '../../core/making/exact-fixtures';
import {
  type AnswerRule,
  comparesShown,
  numbersIn,
  practiceFaults,
  questionNamed,
  worth,
} from '../../core/making/practice-fixtures';
import { plainDigits } from '../../core/numbers/power-text';
import { multiplicationModels, multiplicationPractice } from './multiplication';

/**
 * Text without an exact value counts as unequal, so two unreadable texts don't pass as the same.
 */
const equal = (first: string, second: string) => {
  const [one, other] = [exactValue(first), exactValue(second)];
  return one !== undefined && other !== undefined && same(one, other);
};

const rules: Record<string, AnswerRule> = {
  estimate: (option, { description = '' }) => {
    // One significant digit is the rounding wanted: 47 becomes "5e+1", which is 50, and 96 becomes
    // 100. Halves go up, as in `roundToLeadingOrder`.
    const [a, b] = numbersIn(description).map((factor) => Number(factor.toPrecision(1))) as [number, number];
    return worth(option) === a * b;
  },
  property: (option, { description = '' }) => {
    const [left = ''] = description.split(' = ');
    // The plus sign has to be tested before the parenthesis, because a distributive statement such
    // as 7 · (20 + 3) contains both.
    if (left.includes('+')) return option === 'Distributiva';
    if (left.includes('(')) return option === 'Asociativa';
    return option === (left.endsWith(' · 1') ? 'Elemento neutro' : 'Conmutativa');
  },
  multiple_word: (option, { description = '' }) => {
    const words = ['duplo', 'triplo', 'cuádruplo', 'quíntuplo', 'séxtuplo', 'séptuplo'];
    // The list starts with the word for 2, so the position plus 2 is the factor: "triplo" is at 1
    // and means 3.
    const factor = words.findIndex((word) => description.startsWith(`el ${word} de `)) + 2;
    return worth(option) === factor * numbersIn(description)[0]!;
  },

  // Equal value isn't enough: the option must also be written as a single digit with a raised one.
  product_to_power: (option, { description = '' }) => /^\d[²³⁴⁵]$/.test(option) && equal(option, description),
  compare: comparesShown,
  perfect: (option, { prompt }) => {
    const power = prompt.includes('cuadrado') ? '²' : '³';
    // Tries the roots from 0 to 31, which reaches 961 for squares and far beyond 1000 for cubes.
    return Array.from({ length: 32 }, (_, root) => `${root}${power}`).some((perfect) => equal(perfect, option));
  },

  justify: (option, { description = '' }) => {
    const [shown = '', root = ''] = description.split(' = ');
    // "√25 = 5" is justified by "5² = 25", and a cube root by a third power. The shown equation
    // has to be true as well.
    return option === `${root}${shown.startsWith('√') ? '²' : '³'} = ${shown.slice(1)}` && equal(shown, root);
  },
  terms: (option, { description = '', prompt }) => {
    // "5³" or "√25 = 5"
    const [sign = '', exponent = ''] = description;
    // Taking a string apart gives its characters, which suffices for a power such as "5³". A
    // radicand can have several digits, so it is cut out between the sign and the equals sign.
    const [radicand = '', root = ''] = description.slice(1).split(' = ');
    const terms: Record<string, string> = {
      base: sign,
      exponente: plainDigits(exponent),
      radicando: radicand,
      raíz: root,
      índice: sign === '√' ? '2' : '3',
    };
    // The term asked for is the last word before the question mark. `\p{L}` also matches the
    // accented letters of "raíz" and "índice".
    return option === terms[prompt.match(/\p{L}+(?=\?)/u)?.[0] ?? ''];
  },
};

test.each(Object.keys(multiplicationModels) as (keyof typeof multiplicationModels)[])(
  'every exercise of %s has one right answer',
  (kind) => {
    const unit = { practice: multiplicationPractice, models: multiplicationModels, rules };
    expect(practiceFaults(kind, unit)).toEqual([]);
  },
);

// The first option of each row is the right one. For 47 · 6, rounding both factors up gives 300
// again, the answer itself, so that mistake doesn't appear among the options.
test.each([
  ['multiply', 'mult_tens', 'caseId=one-digit;a=7;b=300', '7 · 300', ['2 100', '210', '21 000', '21']],
  [
    'multiply',
    'mult_estimate',
    'caseId=two-by-one;a=47;b=6;roundedA=50;roundedB=6',
    '47 · 6',
    ['300', '240', '3 000', '30'],
  ],
  [
    'powers',
    'pow_product_to_power',
    'caseId=two-to-four-factors;base=3;exponent=4',
    '3 · 3 · 3 · 3',
    ['3⁴', '4³', '3 · 4', '3⁵'],
  ],
  // 2⁴ would be right too.
  [
    'powers',
    'pow_product_to_power',
    'caseId=two-to-four-factors;base=4;exponent=2',
    '4 · 4',
    ['4²', '5²', '4 · 2', '4³'],
  ],
  ['powers', 'pow_perfect', 'caseId=cube;answer=27', undefined, ['27', '30', '25', '33']],
  ['roots', 'root_square_root', 'caseId=large;radicand=2500;root=50', '√2 500', ['50', '1 250', '100', '51']],
  ['roots', 'root_order', 'caseId=sum-under-root;a=81;b=19;root=10', '√(81 + 19)', ['10', '100', '11', '20']],
] as const)('%s: %s offers the typical mistakes for %s', (kind, model, recorded, shown, options) => {
  expect(questionNamed(multiplicationPractice, kind, model, recorded)).toEqual({ shown, options });
});
