/** Grade 5 exercises on dividing: round numbers, estimates, what is left over, and how to check it all. */

import { coin, drawUntil, formatNumber, oneOf, pick } from '../../core/making/generator-helpers';
import { groupBuilder } from '../../core/making/practice-unit';
import { isPositiveInteger } from '../../core/numbers/integers';
import type { RandomSource } from '../../core/numbers/seeded-random';
import { roundToLeadingOrder } from '../multiplication-powers-roots/multiplying';
import { withFourQuotients } from '../number-choices';

/**
 * Case ids by model. The literal types kept by "as const" reach the builders below, so a renamed
 * case must also change in their comparisons and lookup tables.
 */
export const divideModels = {
  remove_zeros: ['tens', 'hundreds'],
  estimate: ['two-digit-divisor', 'three-digit-divisor'],
  quotient_digits: ['two-digit-divisor', 'three-digit-divisor'],
  remainder: ['one-digit-small', 'one-digit-large'],
  check: ['exact', 'remainder'],
  dividend: ['one-digit-divisor', 'two-digit-divisor'],
  zero: ['zero-dividend', 'zero-divisor', 'one-divisor'],
} as const;

/**
 * Serves both as an option and as the right answer of the zero-divisor case, so the two texts
 * cannot drift apart.
 */
const cannotDivide = 'No se puede calcular';

export const buildDivide = groupBuilder(divideModels, {
  remove_zeros: (caseId, random) => {
    // The tuple holds the order of the divisor and the range of the quotient. With 10, factor 4
    // and quotient 25 the question is 1 000 : 40.
    const [order, least, most] = caseId === 'tens' ? [10, 11, 49] : [100, 12, 40];
    const factor = pick(random, 2, 6);
    const quotient = pick(random, least, most);
    const divisor = factor * order;
    const dividend = quotient * divisor;
    // In the tens case quotient * 10 and quotient * order are the same number, so one mistake is a
    // duplicate. For 1 000 : 40 the options are still four: 25, 250, 29 and 26.
    return {
      helpId: 'div-zeros',
      params: { dividend, divisor },
      data: formatNumber(`${dividend} : ${divisor}`),
      ...withFourQuotients(quotient, [quotient * 10, quotient * order, quotient + factor]),
    };
  },

  estimate: (caseId, random) => {
    // Draws again until no mistake comes as near as the estimate. The rest of the draw, both exact
    // and both round numbers, becomes the params.
    const { estimate, mistakes, ...params } = drawUntil(() => estimation(caseId, random), isBestEstimate);
    // 330 : 83 and 300 : 80 are 3 with a remainder: there, 3 may not stand among the wrong answers to 320 : 80 = 4.
    const withoutRemainder = quotientsNear(params).map(Math.floor);
    // For 330 : 83 the mistakes 40, 5 and 3 shrink to 40 and 5. That is why estimate + 2, here 6,
    // follows them below as a reserve.
    const wrong = mistakes.filter((mistake) => !withoutRemainder.includes(mistake));
    return {
      helpId: 'div-estimate',
      params,
      data: formatNumber(`${params.dividend} : ${params.divisor}`),
      ...withFourQuotients(estimate, [...wrong, estimate + 2]),
    };
  },

  quotient_digits: (caseId, random) => {
    // The wider divisors get the smaller quotients, which keeps the dividend below 90 000: at most
    // 89 · 999 + 88 = 88 999 or 899 · 99 + 898 = 89 899.
    const [least, most, mostQuotient] = caseId === 'two-digit-divisor' ? [12, 89, 999] : [101, 899, 99];
    const divisor = pick(random, least, most);
    // One-digit quotients get a branch of their own. In a single draw from 2 to 999 about nine in
    // ten would have three digits.
    const quotient = coin(random) ? pick(random, 10, mostQuotient) : pick(random, 2, 9);
    // The added rest stays below the divisor, so the whole quotient and its number of digits do
    // not change: 45 · 120 + 44 = 5 444, and 5 444 : 45 still gives 120.
    const dividend = divisor * quotient + pick(random, 0, divisor - 1);
    const digits = String(quotient).length;
    return {
      helpId: 'div-digits',
      params: { dividend, divisor, digits },
      data: formatNumber(`${dividend} : ${divisor}`),
      choices: ['1', '2', '3', '4'],
      correct: String(digits),
      optionOrder: 'fixed',
    };
  },

  remainder: (caseId, random) => {
    const isSmall = caseId === 'one-digit-small';
    const divisor = isSmall ? pick(random, 3, 6) : pick(random, 6, 9);
    const quotient = isSmall ? pick(random, 11, 25) : pick(random, 21, 60);
    const { dividend, remainder } = withRemainder(divisor, quotient, random);
    const result = (whole: number, left: number) => `${whole}, resto ${left}`;
    // For 47 : 4 the answer is "11, resto 3". The first wrong option, "10, resto 7", also adds up
    // to 47, but its remainder is not below the divisor. A remainder of 1 is changed to 2 and not
    // to 0; with divisors from 3 on, 2 is still a possible remainder.
    const correct = result(quotient, remainder);
    return {
      helpId: 'div-check',
      params: { dividend, divisor, quotient, remainder },
      data: formatNumber(`${dividend} : ${divisor}`),
      choices: [
        correct,
        result(quotient - 1, remainder + divisor),
        result(quotient + 1, remainder),
        result(quotient, remainder === 1 ? 2 : remainder - 1),
      ],
      correct,
    };
  },

  check: (caseId, random) => {
    const divisor = pick(random, 3, 9);
    const quotient = pick(random, 12, 40);
    const isExact = caseId === 'exact';
    const product = quotient * divisor;
    // At least 1 in the second case. With 0, the plain product among the wrong options would give
    // the dividend as well.
    const remainder = isExact ? 0 : pick(random, 1, divisor - 1);
    const dividend = product + remainder;
    // All these statements are true calculations; just the first one checks the division. For 86 :
    // 4 = 21, resto 2 that is 21 · 4 + 2 = 86, while 21 · 4 = 84 is true but misses the dividend.
    // Keep the right one first, since correct is read from that position.
    const checks = isExact
      ? [
          `${quotient} · ${divisor} = ${dividend}`,
          `${quotient} + ${divisor} = ${quotient + divisor}`,
          `${dividend} − ${divisor} = ${dividend - divisor}`,
          `${dividend} · ${divisor} = ${dividend * divisor}`,
        ]
      : [
          `${quotient} · ${divisor} + ${remainder} = ${dividend}`,
          `${quotient} · ${divisor} − ${remainder} = ${product - remainder}`,
          `${quotient} · ${divisor} = ${product}`,
          `${quotient} + ${remainder} = ${quotient + remainder}`,
        ];
    // Formatted once for both uses, so that correct is the very text of its option.
    const choices = checks.map((check) => formatNumber(check));
    return {
      helpId: 'div-check',
      params: { dividend, divisor, quotient, remainder },
      data: formatNumber(`${dividend} : ${divisor} = ${quotient}${isExact ? '' : `, resto ${remainder}`}`),
      choices,
      correct: choices[0] ?? '',
    };
  },

  dividend: (caseId, random) => {
    const hasOneDigit = caseId === 'one-digit-divisor';
    const divisor = hasOneDigit ? pick(random, 3, 9) : pick(random, 12, 25);
    const quotient = hasOneDigit ? pick(random, 11, 40) : pick(random, 10, 30);
    const { dividend, remainder } = withRemainder(divisor, quotient, random);
    const product = divisor * quotient;
    // With 7, 15 and 3 the answer is 108. The mistakes are 105 without the remainder, 102 with it
    // subtracted, and 25 from adding the three numbers.
    return {
      helpId: 'div-check',
      params: { dividend, divisor, quotient, remainder },
      data: `□ : ${divisor} = ${quotient}, resto ${remainder}`,
      ...withFourQuotients(dividend, [product, product - remainder, divisor + quotient + remainder]),
    };
  },

  zero: (caseId, random) => {
    // Starting at 6 keeps the number apart from the fixed options 0 and 1, so the four choices
    // always differ.
    const number = pick(random, 6, 95);
    // Builds the question and answer of the three cases and takes the one asked for. Each answer
    // must be spelled exactly as in choices.
    const [data, correct] = {
      'zero-dividend': [`0 : ${number}`, '0'] as const,
      'zero-divisor': [`${number} : 0`, cannotDivide] as const,
      'one-divisor': [`${number} : 1`, String(number)] as const,
    }[caseId];
    return {
      helpId: 'div-zero',
      params: { number },
      data,
      choices: ['0', '1', String(number), cannotDivide],
      correct,
      optionOrder: 'fixed',
    };
  },
});

/**
 * Never returns an exact division: the remainder runs from 1 to divisor - 1, so the divisor must
 * be at least 2.
 */
function withRemainder(divisor: number, quotient: number, random: RandomSource) {
  const remainder = pick(random, 1, divisor - 1);
  return { dividend: divisor * quotient + remainder, remainder };
}

// Estimates

const MOST_ROUND_DIVIDEND = 99_999;

/** Both numbers are a little off round ones that divide without rest. */
function estimation(caseId: (typeof divideModels)['estimate'][number], random: RandomSource) {
  // The order of the divisor, how far it may lie from its round value, and the sizes an estimate
  // may have. A two-digit divisor near 80 runs from 77 to 83.
  const [order, farthest, units] = caseId === 'two-digit-divisor' ? [10, 3, [1, 10]] : [100, 30, [1, 10, 100]];
  const roundDivisor = pick(random, 2, 9) * order;
  const offset = pick(random, 1, farthest);
  const divisor = coin(random) ? roundDivisor + offset : roundDivisor - offset;
  const unit = oneOf(random, units);
  const drawn = pick(random, 2, 9);
  // The cap matters just for hundreds with unit 100: for 500 · 100 it lowers the digit to 1, so
  // the estimate is 100. It cannot reach 0, as the largest product, 900 · 100, still fits once.
  const estimate = Math.min(drawn, Math.floor(MOST_ROUND_DIVIDEND / (roundDivisor * unit))) * unit;
  const roundDividend = roundDivisor * estimate;
  // Adds at most a quarter of what one more unit would add. For 80 · 4 = 320 that is 1 to 20, so
  // dividing by the round divisor stays within a quarter unit of the estimate.
  const dividend = roundDividend + pick(random, 1, Math.floor((roundDivisor * unit) / 4));
  // The filter drops fractions and zero: an estimate of 4 leaves 40, 5 and 3, as 0.4 goes. An
  // estimate of 40 leaves four numbers, 400, 4, 50 and 30, of which the slice keeps the first
  // three.
  const mistakes = [estimate * 10, estimate / 10, estimate + unit, estimate - unit].filter(isPositiveInteger);
  return { dividend, divisor, roundDividend, roundDivisor, estimate, mistakes: mistakes.slice(0, 3) };
}

/**
 * 185 : 17 is nearly 11: there, 10 may not stand among the wrong answers to 180 : 20 = 9. Neither may any that is as
 * near to the result of rounding both numbers to their first digit: 3 000 : 400 is no more 7 than 8.
 */
function isBestEstimate({ estimate, mistakes, ...numbers }: ReturnType<typeof estimation>): boolean {
  // The comparison is strict, so a tie also rejects the draw. 330 : 83 passes with 4: the targets
  // are about 3.98 and 3.75, and the nearest mistake, 3, is farther from both.
  return quotientsNear(numbers).every((target) =>
    mistakes.every((mistake) => Math.abs(mistake - target) > Math.abs(estimate - target)),
  );
}

/** The exact one, and the one of both numbers rounded to their first digit. */
function quotientsNear({ dividend, divisor }: { dividend: number; divisor: number }): number[] {
  // Left unrounded: isBestEstimate needs the distances, and the estimate builder takes the whole
  // part itself. For 330 : 83 the second one is 300 / 80 = 3.75.
  return [dividend / divisor, roundToLeadingOrder(dividend) / roundToLeadingOrder(divisor)];
}
