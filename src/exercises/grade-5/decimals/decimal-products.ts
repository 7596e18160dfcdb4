/** Grade 5 exercises on multiplying decimals, and on moving the comma. */

import { drawUntil, formatNumber, oneOf, pick } from '../../core/making/generator-helpers';
import { groupBuilder } from '../../core/making/practice-unit';
import { formatDecimal } from '../../core/numbers/exact-decimal';
import { multiplyDecimals } from '../../core/numbers/exact-decimal-division';
import type { RandomSource } from '../../core/numbers/seeded-random';
import type { ExactDecimal } from '../../core/numbers/values';
import { decimal, operateDecimals, shifted, withDecimals } from './decimal-values';

export const decimalProductsModels = {
  times_natural: ['small', 'larger'],
  times_decimal: ['simple', 'front-zeros'],
  times_power: ['move-comma', 'add-zeros'],
  divide_power: ['by-ten', 'by-hundred', 'front-zeros'],
  places: ['two-factors'],
  combined: ['product-plus', 'parentheses'],
} as const;

export const buildDecimalProducts = groupBuilder(decimalProductsModels, {
  times_natural: (caseId, random) => {
    const isSmall = caseId === 'small';
    // The larger factors run from 1,11 to 9,99 and never end in 0, so both of their places count.
    const left = isSmall ? decimal(pick(random, 1, 9), 1) : decimal(10 * pick(random, 11, 99) + pick(random, 1, 9), 2);
    const right = pick(random, 2, isSmall ? 9 : 5);
    const texts = { left: formatDecimal(left), right: String(right) };
    const product = multiplyDecimals(left, decimal(right, 0));
    return {
      helpId: 'dmul-product',
      params: texts,
      data: `${texts.left} · ${texts.right}`,
      ...withProducts(product, [shifted(product, 1), shifted(product, -1)]),
    };
  },

  times_decimal: (caseId, random) => {
    // The extra place on the left brings the zeros: 0,04 · 0,3 is 12 with three places, 0,012,
    // where 0,4 · 0,3 is 0,12.
    const left = decimal(pick(random, 2, 9), caseId === 'simple' ? 1 : 2);
    const right = decimal(pick(random, 2, 9), 1);
    const texts = { left: formatDecimal(left), right: formatDecimal(right) };
    const product = multiplyDecimals(left, right);
    // Beside the comma one place off in either direction stands the product without any comma: for
    // 0,04 · 0,3 these are 0,12, 0,0012 and 12.
    return {
      helpId: 'dmul-product',
      params: texts,
      data: `${texts.left} · ${texts.right}`,
      ...withProducts(product, [shifted(product, -1), shifted(product, 1), decimal(product.coefficient, 0)]),
    };
  },

  times_power: (caseId, random) => {
    const addsZeros = caseId === 'add-zeros';
    const zeros = addsZeros ? oneOf(random, [2, 3]) : oneOf(random, [1, 2, 3]);
    // With one place fewer than the power has zeros, the comma runs past the last digit and
    // exactly one 0 is added: 4,7 · 100 and 0,47 · 1000 both give 470. In the other case four
    // digits with three places last even for 1000: 4,735 becomes 4735.
    const left = addsZeros ? decimal(digits(2, random), zeros - 1) : decimal(digits(4, random), 3);
    const product = shifted(left, -zeros);
    const [leftText, power] = [formatDecimal(left), 10 ** zeros];
    return {
      helpId: 'dmul-power',
      params: { left: leftText, power },
      data: `${leftText} · ${formatNumber(power)}`,
      ...withProducts(product, [shifted(product, 1), shifted(product, -1)]),
    };
  },

  divide_power: (caseId, random) => {
    const zeros = caseId === 'by-ten' ? 1 : 2;
    // Two digits with one place are too few for two steps to the left, so zeros appear in front:
    // 4,7 : 100 is 0,047. Three digits give 47,3 : 100 = 0,473.
    const left = decimal(digits(caseId === 'front-zeros' ? 2 : 3, random), 1);
    const quotient = shifted(left, zeros);
    const [leftText, power] = [formatDecimal(left), 10 ** zeros];
    return {
      helpId: 'dmul-power',
      params: { left: leftText, power },
      data: `${leftText} : ${power}`,
      ...withProducts(quotient, [shifted(quotient, -1), shifted(quotient, 1)]),
    };
  },

  places: (_, random) => {
    // Where the product ends in 0, the learner would see one place less.
    const [left, right] = drawUntil(
      () => {
        const scale = pick(random, 1, 2);
        // The front grows with the scale, so the left factor keeps a whole part: 4,7 with one
        // place, 4,73 with two. No factor ends in 0; a product still does when a 5 meets an even
        // digit, as in 2,4 · 1,5 = 3,60, and such a pair is drawn again.
        const front = scale === 2 ? pick(random, 11, 99) : pick(random, 1, 9);
        return [
          decimal(10 * front + pick(random, 1, 9), scale),
          decimal(digits(2, random), pick(random, 1, 2)),
        ] as const;
      },
      (factors) => (factors[0].coefficient * factors[1].coefficient) % 10 !== 0,
    );
    const texts = { left: formatDecimal(left), right: formatDecimal(right) };
    // Each factor has one or two places, so the sum lies between 2 and 4 and is among the fixed
    // choices.
    const places = left.scale + right.scale;
    return {
      helpId: 'dmul-product',
      params: { ...texts, places },
      data: `${texts.left} · ${texts.right}`,
      choices: ['1', '2', '3', '4'],
      correct: String(places),
      optionOrder: 'fixed',
    };
  },

  combined: (caseId, random) => {
    // At least 1,5, so taking away the extra, 0,9 at most, leaves something above 0.
    const left = decimal(10 * pick(random, 1, 9) + 5, 1);
    const right = pick(random, 2, 4);
    const extra = decimal(pick(random, 1, 9), 1);
    const texts = { left: formatDecimal(left), right: String(right), extra: formatDecimal(extra) };
    const times = (value: ExactDecimal) => decimal(value.coefficient * right, value.scale);
    // The mistake takes the two steps in the wrong order. 2,5 · 3 + 0,4 is 7,9, but adding first
    // gives 8,7; (2,5 − 0,4) · 3 is 6,3, but without the parentheses 2,5 − 1,2 is 1,3. That last
    // form can fall below 0, as in 1,5 − 3,6; withDecimals then leaves it out and a moved comma
    // steps in.
    const [data, result, mistake] =
      caseId === 'product-plus'
        ? ([
            `${texts.left} · ${right} + ${texts.extra}`,
            operateDecimals(times(left), extra, '+'),
            times(operateDecimals(left, extra, '+')),
          ] as const)
        : ([
            `(${texts.left} − ${texts.extra}) · ${right}`,
            times(operateDecimals(left, extra, '−')),
            operateDecimals(left, times(extra), '−'),
          ] as const);
    return { helpId: 'dmul-combined', params: texts, data, ...withProducts(result, [mistake]) };
  },
});

/** A number of so many digits, none of them 0. */
function digits(count: number, random: RandomSource): number {
  // The digits are joined as text, so 4, 7 and 3 make 473, and without zeros the number has
  // exactly the length asked for.
  return Number(Array.from({ length: count }, () => pick(random, 1, 9)).join(''));
}

/**
 * The caller's mistakes go first, because withDecimals keeps the first three that differ. Moved
 * commas fill up behind them; callers may pass the same shifts again, since repeats are dropped.
 * The answer must be above 0 for the shifts to count.
 */
function withProducts(answer: ExactDecimal, mistakes: readonly ExactDecimal[]) {
  return withDecimals(answer, [...mistakes, shifted(answer, 1), shifted(answer, -1), shifted(answer, 2)]);
}
