/** Grade 5 exercises on adding and subtracting decimals. */

import { coin, oneOf, pick } from '../../core/making/generator-helpers';
import { groupBuilder, type ModelDraw } from '../../core/making/practice-unit';
import { decimalPower, formatDecimal } from '../../core/numbers/exact-decimal';
import type { ExactDecimal } from '../../core/numbers/values';
import { type DecimalOperation, decimal, operateDecimals, shifted, withDecimals } from './decimal-values';

export const decimalSumsModels = {
  add_same: ['tenths', 'hundredths'],
  add_different: ['no-carry', 'carry'],
  subtract: ['same-places', 'from-natural', 'complete-zero'],
  missing: ['to-one', 'to-natural'],
  story: ['add', 'subtract'],
} as const;

const one = decimal(1, 0);
const oneTenth = decimal(1, 1);

export const buildDecimalSums = groupBuilder(decimalSumsModels, {
  add_same: (caseId, random) => {
    const scale = caseId === 'tenths' ? 1 : 2;
    const power = decimalPower(scale);
    // A function, so that each term is a draw of its own. The part after the comma is at least 1:
    // tenths give 1,1 to 9,9 and hundredths 1,01 to 9,99.
    const term = () => decimal(power * pick(random, 1, 9) + pick(random, 1, power - 1), scale);
    const [left, right] = [term(), term()];
    // The difference offered as a mistake is 0 or negative when the right term is not the smaller
    // one; withDecimals passes over it and the mistakes from withSums follow.
    return calculation(left, '+', right, (sum) => [operateDecimals(left, right, '−'), operateDecimals(sum, one, '+')]);
  },

  add_different: (caseId, random) => {
    const carries = caseId === 'carry';
    // Together with the tenths of the other number this settles the carry: 5 or more on both sides
    // reach 10, as in 2,7 + 1,64 = 4,34, while 5 and 4 at most stay at 9. Widening a range would
    // mix the two cases.
    const tenths = carries ? pick(random, 5, 9) : pick(random, 1, 5);
    const short = decimal(10 * pick(random, 0, 9) + tenths, 1);
    const hundredths = 10 * (carries ? pick(random, 5, 9) : pick(random, 1, 4)) + pick(random, 1, 9);
    const long = decimal(100 * pick(random, 0, 9) + hundredths, 2);
    const [left, right] = coin(random) ? [long, short] : [short, long];
    // One less is the forgotten carry: 3,34 instead of 4,34.
    return calculation(left, '+', right, (sum) => [
      operateDecimals(sum, one, '−'),
      operateDecimals(sum, oneTenth, '+'),
    ]);
  },

  subtract: (caseId, random) => {
    // Each case is a function called at the end, so the others draw nothing.
    const [left, right] = {
      'same-places': () => {
        const [whole, tenths] = [pick(random, 2, 9), pick(random, 2, 9)];
        // Both digits are smaller than those above them, so nothing is borrowed, as in 7,6 − 3,2.
        const less = 10 * pick(random, 1, whole - 1) + pick(random, 1, tenths - 1);
        return [decimal(10 * whole + tenths, 1), decimal(less, 1)] as const;
      },
      'from-natural': () => {
        const natural = pick(random, 2, 9);
        const tenths = pick(random, 1, 9);
        // The number taken away gets a whole part when two coins in a row agree to it. It is 1,9
        // at most, below the smallest natural number, 2, so the difference stays positive.
        const whole = coin(random) && coin(random) ? 1 : 0;
        return [decimal(natural, 0), decimal(10 * whole + tenths, 1)] as const;
      },
      'complete-zero': () => {
        const [whole, tenths] = [pick(random, 2, 9), pick(random, 1, 5)];
        // More tenths than on the left, and hundredths where the left has none: 6,3 − 2,78 has to
        // be written as 6,30 and borrows twice. The smaller whole keeps the result above 0.
        const less = 100 * pick(random, 1, whole - 1) + 10 * pick(random, 6, 9) + pick(random, 1, 9);
        return [decimal(10 * whole + tenths, 1), decimal(less, 2)] as const;
      },
    }[caseId]();
    // For 4 − 0,6 = 3,4 the choices are 0,2 from the unaligned digits, 4,6 from adding, and 3,5,
    // one step up in the last place of the right number.
    return calculation(left, '−', right, (difference) => [
      operateDecimals(left, right, '+'),
      operateDecimals(difference, decimal(1, right.scale), '+'),
    ]);
  },

  missing: (caseId, random) => {
    const target = caseId === 'to-one' ? one : decimal(pick(random, 2, 9), 0);
    // The known part to a natural number lies in the whole just below it, such as 4,37 for 5, so
    // the answer, here 0,63, stays below 1.
    const known =
      caseId === 'to-one'
        ? decimal(pick(random, 1, 9), 1)
        : decimal(100 * (target.coefficient - 1) + 10 * pick(random, 1, 9) + pick(random, 1, 9), 2);
    const answer = operateDecimals(target, known, '−');
    // Serves the mistake that drops the comma: 0,6 + □ = 1 offers 10 − 6 = 4 beside 0,4, and 4,37
    // + □ = 5 offers 100 − 37 = 63.
    const power = decimalPower(known.scale);
    const texts = { known: formatDecimal(known), target: formatDecimal(target) };
    return {
      helpId: 'dsum-subtract',
      params: texts,
      data: `${texts.known} + □ = ${texts.target}`,
      ...withSums(answer, [
        operateDecimals(answer, oneTenth, '+'),
        decimal(power - (known.coefficient % power), 0),
        operateDecimals(answer, one, '+'),
      ]),
    };
  },

  story: (caseId, random) => {
    const adds = caseId === 'add';
    const storyContext = oneOf(random, adds ? ['shopping', 'ribbons'] : ['money', 'sack']);
    // From 3,10 to 9,99, above the 2,9 that the other number reaches at most, so subtracting stays
    // positive. The two differ in their number of places, which makes aligning matter.
    const larger = decimal(100 * pick(random, 3, 9) + 10 * pick(random, 1, 9) + pick(random, 0, 9), 2);
    const smaller = decimal(10 * pick(random, 1, 2) + pick(random, 1, 9), 1);
    const [left, operation, right] = adds ? ([smaller, '+', larger] as const) : ([larger, '−', smaller] as const);
    const isMoney = storyContext === 'shopping' || storyContext === 'money';
    // Amounts of money keep two places in the story and in the choices, 2,00 and not 2. For the
    // other contexts withSums gets undefined, and withDecimals falls back to writing without zeros
    // at the end.
    const write = isMoney ? priceText : formatDecimal;
    return {
      helpId: adds ? 'dsum-comma' : 'dsum-subtract',
      caseId: `${caseId}:${storyContext}`,
      params: { left: write(left), right: write(right), operation, storyContext },
      ...withSums(
        operateDecimals(left, right, operation),
        [withoutAligning(left, operation, right), ...(adds ? [] : [operateDecimals(left, right, '+')])],
        isMoney ? priceText : undefined,
      ),
    };
  },
});

/**
 * The unaligned result comes first, so it is offered wherever it differs. With equally many places
 * it is the right answer itself and drops out, leaving room for the caller's mistakes, which are
 * worked out from the finished result.
 */
function calculation(
  left: ExactDecimal,
  operation: DecimalOperation,
  right: ExactDecimal,
  mistakesBeside: (result: ExactDecimal) => readonly ExactDecimal[],
): ModelDraw {
  const result = operateDecimals(left, right, operation);
  const [leftText, rightText] = [formatDecimal(left), formatDecimal(right)];
  return {
    helpId: operation === '+' ? 'dsum-comma' : 'dsum-subtract',
    params: { left: leftText, right: rightText, operation },
    data: `${leftText} ${operation} ${rightText}`,
    ...withSums(result, [withoutAligning(left, operation, right), ...mistakesBeside(result)]),
  };
}

/** The last digits stand under each other instead of the commas: 2,5 + 1,25 as 1,50. */
function withoutAligning(left: ExactDecimal, operation: DecimalOperation, right: ExactDecimal): ExactDecimal {
  const [a, b] = [left.coefficient, right.coefficient];
  // The absolute value is needed because the unaligned left side can be the smaller one: 4 − 0,6
  // becomes 4 and 6, so 2 with one place, 0,2.
  return decimal(operation === '+' ? a + b : Math.abs(a - b), Math.max(left.scale, right.scale));
}

function withSums(answer: ExactDecimal, mistakes: readonly ExactDecimal[], write?: (value: ExactDecimal) => string) {
  const { coefficient, scale } = answer;
  // Fills up when the typical mistakes are repeated or not above 0. The answer comes without zeros
  // at the end, so the first step hits its last written digit: 3,10 − 1,1 is 2, and its neighbour
  // is 3, not 2,01.
  const near = [decimal(coefficient + 1, scale), decimal(coefficient + 10, scale), shifted(answer, -1)];
  return withDecimals(answer, [...mistakes, ...near], write);
}

/** Pesos with their cents: 4,20. */
function priceText(value: ExactDecimal): string {
  // 11 with one place becomes 110 with two, 1,10. It takes values of at most two places, which
  // holds for the amounts of the stories.
  return formatDecimal(decimal(value.coefficient * decimalPower(2 - value.scale), 2));
}
