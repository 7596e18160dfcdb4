/** Grade 5 exercises on multiplying: round numbers, estimates, properties, and what comes first in a calculation. */

import { coin, formatNumber, oneOf, pick } from '../../core/making/generator-helpers';
import { groupBuilder } from '../../core/making/practice-unit';
import type { RandomSource } from '../../core/numbers/seeded-random';
import { withFourNumbers } from '../number-choices';

export const multiplyModels = {
  tens: ['one-digit', 'two-multiples', 'two-digit'],
  estimate: ['two-by-one', 'three-by-two', 'four-by-three'],
  property: ['commutative-or-neutral', 'associative', 'distributive'],
  distributive: ['missing-part', 'result', 'near-round'],
  order: ['subtract-product', 'parentheses', 'two-products'],
  multiple_word: ['double-triple', 'four-to-seven'],
} as const;

/**
 * Shown in this order in each question on properties. The `Property` type is derived from the
 * list, so a misspelt answer doesn't compile.
 */
const properties = ['Conmutativa', 'Asociativa', 'Distributiva', 'Elemento neutro'] as const;

type Property = (typeof properties)[number];

const multipleWords: Readonly<Record<number, string>> = {
  2: 'duplo',
  3: 'triplo',
  4: 'cuádruplo',
  5: 'quíntuplo',
  6: 'séxtuplo',
  7: 'séptuplo',
};

export const buildMultiply = groupBuilder(multiplyModels, {
  tens: (caseId, random) => {
    // A table of functions, so only the chosen case draws from `random`. Plain values would draw
    // for all three and shift what a seeded source gives afterwards.
    const a = {
      'one-digit': () => pick(random, 2, 9),
      'two-multiples': () => pick(random, 2, 9) * 10,
      'two-digit': () => oneOf(random, [11, 12, 13, 14, 15, 25]),
    }[caseId]();
    const b = pick(random, 2, caseId === 'two-digit' ? 4 : 9) * 10 ** pick(random, 1, 2);
    // The mistakes are zeros lost or added: 7 · 300 = 2 100 is offered with 210, 21 000 and 21.
    const product = a * b;
    return {
      helpId: 'mult-zeros',
      params: { a, b },
      data: `${a} · ${b}`,
      ...withFourNumbers(product, [product / 10, product * 10, product / 100]),
    };
  },

  estimate: (caseId, random) => {
    const digits = { 'two-by-one': [2, 1], 'three-by-two': [3, 2], 'four-by-three': [4, 3] } as const;
    const [a, b] = [unevenNumber(digits[caseId][0], random), unevenNumber(digits[caseId][1], random)];
    const roundedA = roundToLeadingOrder(a);
    const roundedB = roundToLeadingOrder(b);
    const estimate = roundedA * roundedB;
    // Cuts both factors the same way, down or up. For 47 · 6 the estimate is 50 · 6 = 300, and
    // cutting down gives 40 · 6 = 240. One-digit factors stay as they are.
    const cutBy = (cut: Cut) => toLeadingOrder(a, cut) * toLeadingOrder(b, cut);
    return {
      helpId: 'mult-estimate',
      params: { a, b, roundedA, roundedB },
      data: formatNumber(`${a} · ${b}`),
      ...withFourNumbers(estimate, [cutBy(Math.floor), cutBy(Math.ceil), estimate * 10, estimate / 10]),
    };
  },

  property: (caseId, random) => {
    // The ranges of `a` and `b` don't meet, so the two sides of the commutative example always
    // look different.
    const a = pick(random, 3, 9);
    const b = pick(random, 11, 49);
    const [property, data] = {
      'commutative-or-neutral': (): [Property, string] =>
        coin(random) ? ['Conmutativa', `${a} · ${b} = ${b} · ${a}`] : ['Elemento neutro', `${b} · 1 = ${b}`],
      associative: (): [Property, string] => {
        const c = pick(random, 2, 9);
        return ['Asociativa', `(${a} · ${c}) · ${b} = ${a} · (${c} · ${b})`];
      },
      distributive: (): [Property, string] => {
        const tens = b - (b % 10);
        // A round `b` has no ones, and 1 takes their place: 23 is shown as 20 + 3, but 30 as 30 +
        // 1. Both sides use the same parts, so the equation holds either way.
        const ones = b % 10 || 1;
        return ['Distributiva', `${a} · (${tens} + ${ones}) = ${a} · ${tens} + ${a} · ${ones}`];
      },
    }[caseId]();
    return {
      helpId: 'mult-properties',
      params: { a, b, property },
      data,
      choices: properties,
      correct: property,
      optionOrder: 'fixed',
    };
  },

  distributive: (caseId, random) => {
    const helpId = 'mult-distributive';
    if (caseId === 'near-round') {
      const round = pick(random, 2, 9) * 10;
      const gap = pick(random, 1, 2);
      const a = round - gap;
      const b = pick(random, 3, 9) * (coin(random) ? 10 : 1);
      // For 19 · 6 with round 20 and gap 1, this is 120 and the answer is 114. The mistakes are
      // 120 itself, 119 with the gap taken off once instead of six times, and 108 with one group
      // of 6 too many taken off.
      const near = round * b;
      return {
        helpId,
        params: { a, b, round, gap },
        data: `${a} · ${b}`,
        ...withFourNumbers(a * b, [near, near - gap, near - b * (gap + 1)]),
      };
    }
    if (caseId === 'result') {
      const a = oneOf(random, [12, 15, 25, 30, 45]);
      const tens = pick(random, 1, 4) * 10;
      const ones = pick(random, 2, 4);
      // 12 · 23 = 276 comes with 243, where 12 multiplies only the tens, 240, where the ones are
      // forgotten, and 288, one 12 too many.
      const product = a * (tens + ones);
      return {
        helpId,
        params: { a, tens, ones },
        data: `${a} · ${tens + ones}`,
        ...withFourNumbers(product, [a * tens + ones, a * tens, product + a]),
      };
    }
    // The remaining case, 'missing-part', hides the ones: 7 · 34 = 7 · 30 + 7 · □ has the answer
    // 4, beside 30, 34 and 28.
    const a = pick(random, 3, 9);
    const tens = pick(random, 2, 9) * 10;
    const ones = pick(random, 2, 9);
    return {
      helpId,
      params: { a, tens, ones },
      data: `${a} · ${tens + ones} = ${a} · ${tens} + ${a} · □`,
      ...withFourNumbers(ones, [tens, tens + ones, a * ones]),
    };
  },

  order: (caseId, random) => {
    const helpId = 'mult-order';
    if (caseId === 'subtract-product') {
      const b = pick(random, 11, 25);
      const c = pick(random, 2, 9);
      // Built backwards from the product, so the result is a round number from 10 to 90 and never
      // negative: 12 · 5 + 30 gives 90 − 12 · 5 = 30. Working from left to right would give 390.
      const a = b * c + pick(random, 1, 9) * 10;
      return {
        helpId,
        params: { a, b, c },
        data: `${a} − ${b} · ${c}`,
        ...withFourNumbers(a - b * c, [(a - b) * c, a - b + c, a - b - c]),
      };
    }
    if (caseId === 'parentheses') {
      const sum = pick(random, 3, 9) * 10;
      // The sum is a round ten, and both parts are at least 11. In (12 + 18) · 4 = 120, the
      // mistakes multiply only one part, 84 or 66, or add 4 once more, 124.
      const a = pick(random, 11, sum - 11);
      const b = sum - a;
      const c = pick(random, 2, 9) * (coin(random) ? 10 : 1);
      return {
        helpId,
        params: { a, b, c },
        data: `(${a} + ${b}) · ${c}`,
        ...withFourNumbers(sum * c, [a + b * c, a * c + b, sum * c + c]),
      };
    }
    const a = pick(random, 11, 15);
    // Starting at 3 keeps `c + d` different from `c * d`, which agree for 2 and 2. So the last
    // mistake, adding `d` instead of multiplying by it, never equals the answer.
    const [b, c, d] = [pick(random, 3, 9), pick(random, 3, 9), pick(random, 3, 9)];
    return {
      helpId,
      params: { a, b, c, d },
      data: `${a} · ${b} + ${c} · ${d}`,
      ...withFourNumbers(a * b + c * d, [(a * b + c) * d, a * (b + c) * d, a * b + c + d]),
    };
  },

  multiple_word: (caseId, random) => {
    const isSmall = caseId === 'double-triple';
    // Has to stay within 2 to 7, the keys of `multipleWords`; outside them the word would be
    // empty.
    const factor = isSmall ? pick(random, 2, 3) : pick(random, 4, 7);
    const n = isSmall ? pick(random, 12, 49) : pick(random, 11, 25);
    const word = multipleWords[factor] ?? '';
    return {
      helpId: 'mult-multiples',
      params: { n, factor, word },
      data: `el ${word} de ${n}`,
      ...withFourNumbers(n * factor, [n * (factor + 1), n * (factor - 1), n + factor]),
    };
  },
});

/** A number that rounding changes; one digit is taken as it is. */
function unevenNumber(digits: number, random: RandomSource): number {
  if (digits === 1) return pick(random, 3, 9);
  const order = 10 ** (digits - 1);
  const number = pick(random, order, 10 * order - 1);
  // A multiple of the order, such as 40, would survive rounding, so 1 to 9 is added: 41 to 49. The
  // number of digits stays the same, since even 90 + 9 is 99.
  return number % order === 0 ? number + pick(random, 1, Math.min(9, order - 1)) : number;
}

/** 1 449 as 1 000, 96 as 100, and a half upwards: 150 as 200. */
export function roundToLeadingOrder(number: number): number {
  return toLeadingOrder(number, Math.round);
}

/**
 * How a quotient becomes whole. `Math.round` gives the estimate, `Math.floor` and `Math.ceil` the
 * typical wrong ones.
 */
type Cut = (value: number) => number;

function toLeadingOrder(number: number, cut: Cut): number {
  // The length of the text gives the order of magnitude, so the number has to be positive and
  // whole; a sign or decimals would count as digits. 47 has the order 10, and 4.7 is cut to 4 or 5
  // before it is scaled back.
  const order = 10 ** (String(number).length - 1);
  return cut(number / order) * order;
}
