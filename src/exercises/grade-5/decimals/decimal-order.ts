/** Grade 5 exercises on the size of decimals: comparing, ordering, finding them on a line and beside fractions. */

import { coin, oneOf, pick } from '../../core/making/generator-helpers';
import { completeChoices, groupBuilder } from '../../core/making/practice-unit';
import { decimalPower, formatDecimal } from '../../core/numbers/exact-decimal';
import { compareExactDecimals } from '../../core/numbers/exact-rounding';
import { type RandomSource, shuffled } from '../../core/numbers/seeded-random';
import type { ExactDecimal } from '../../core/numbers/values';
import { fractionToDecimal } from '../../grade-6/decimal-notation/rational-decimals';
import { signBetween } from '../number-choices';
import { decimal, sharedQuestion, withDecimals } from './decimal-values';

export const decimalOrderModels = {
  compare: ['different-whole', 'different-length', 'equal-zeros', 'thousandths'],
  same_value: ['tenths'],
  choose_greatest: ['same-length', 'different-length'],
  order: ['hundredths', 'thousandths'],
  between: ['tenths'],
  common_fraction: ['proper', 'improper'],
  number_line: ['tenths', 'whole-and-tenths', 'hundredths'],
} as const;

/**
 * The denominators all divide 100, so each fraction ends after at most two places: 3/20 is 0,15
 * and 27/25 is 1,08. A third would have no exact decimal to offer.
 */
const commonFractions = {
  proper: '1/2 1/4 3/4 1/5 2/5 3/5 4/5 3/20 7/20 9/25 12/25',
  improper: '3/2 5/4 9/4 7/5 13/5 21/20 27/25 37/25',
};

export const buildDecimalOrder = groupBuilder(decimalOrderModels, {
  compare: (caseId, random) => {
    const pair = comparedPair(caseId, random);
    // comparedPair puts the smaller number first in some cases, so the coin keeps the sign from
    // following the case.
    const [left, right] = coin(random) ? [pair[1], pair[0]] : pair;
    const [leftText, rightText] = [formatDecimal(left), formatDecimal(right)];
    // The comparison yields a negative number, 0 or a positive one; setting it against 0 gives the
    // sign between left and right.
    return {
      helpId: 'dcmp-compare',
      params: { left: leftText, right: rightText },
      data: `${leftText} □ ${rightText}`,
      ...signBetween(compareExactDecimals(left, right), 0),
    };
  },

  same_value: (_, random) => {
    const whole = pick(random, 0, 9);
    const tenths = pick(random, 1, 9);
    // With 3 and 4 the value is 3,4 and the answer 3,40, beside 3,04, 3,004 and 34. The tenths
    // start at 1, because with 3,0 the zeros put in between would not change the value.
    const value = `${whole},${tenths}`;
    return {
      helpId: 'dcmp-zeros',
      params: { value },
      data: value,
      ...completeChoices(`${value}0`, [`${whole},0${tenths}`, `${whole},00${tenths}`, String(10 * whole + tenths)]),
    };
  },

  choose_greatest: (caseId, random) => {
    const values = caseId === 'same-length' ? fourTenths(random) : fourLengths(pick(random, 3, 9));
    // ascending sorts a copy, so the values keep their drawn order for the params.
    const greatest = ascending(values).at(-1)!;
    return {
      helpId: 'dcmp-compare',
      params: { values: values.map(formatDecimal).join(';') },
      choices: shuffled(values, random).map(formatDecimal),
      correct: formatDecimal(greatest),
    };
  },

  order: (caseId, random) => {
    const whole = caseId === 'thousandths' ? pick(random, 1, 9) : 0;
    // Tenths from 2 to 7 leave room for a neighbour one tenth below and one above without leaving
    // the whole.
    const tenths = 10 * whole + pick(random, 2, 7);
    const values = [decimal(tenths, 1), longerNeighbour(tenths, random)];
    // With 35 tenths, 3,5 and 3,47 or 3,56 are joined by a number such as 3,504; with 5 tenths,
    // 0,5 and 0,45 or 0,56 are joined by 0,6. The three are never equal, so there is one right
    // row.
    values.push(caseId === 'thousandths' ? decimal(100 * tenths + pick(random, 1, 9), 3) : decimal(tenths + 1, 1));
    const [first, second, third] = ascending(values) as [ExactDecimal, ExactDecimal, ExactDecimal];
    // Reads the decimals as a whole number, the mistake behind the first wrong row: 0,5, 0,45 and
    // 0,6 count as 5, 45 and 6 and end up as 0,5 < 0,6 < 0,45. That row can coincide with one of
    // the others, and four rows still leave three different ones.
    const digitsAfterComma = ({ coefficient, scale }: ExactDecimal) => coefficient % decimalPower(scale);
    const written = (row: readonly ExactDecimal[]) => row.map(formatDecimal).join(' < ');
    return {
      helpId: 'dcmp-compare',
      params: { values: values.map(formatDecimal).join(';') },
      data: shuffled(values, random).map(formatDecimal).join('; '),
      ...completeChoices(written([first, second, third]), [
        written([...values].sort((one, other) => digitsAfterComma(one) - digitsAfterComma(other))),
        written([third, second, first]),
        written([second, first, third]),
        written([first, third, second]),
      ]),
    };
  },

  between: (_, random) => {
    // The tenths digit stops at 7, so that the mistake two tenths higher stays in the same whole,
    // and starts at 1, so that moving it to the hundredths changes the value.
    const tenths = 10 * pick(random, 0, 9) + pick(random, 1, 7);
    const [low, high] = [formatDecimal(decimal(tenths, 1)), formatDecimal(decimal(tenths + 1, 1))];
    const answer = decimal(10 * tenths + pick(random, 1, 9), 2);
    // 34 tenths become 304 hundredths: 3,04 instead of 3,4. Many numbers lie between 3,4 and 3,5,
    // so the mistakes have to fall outside: 3,6, 3,04 and one from 3,51 to 3,59.
    const digitTooFar = decimal(100 * Math.floor(tenths / 10) + (tenths % 10), 2);
    return {
      helpId: 'dcmp-between',
      params: { low, high },
      data: `${low} < □ < ${high}`,
      ...withDecimals(answer, [
        decimal(tenths + 2, 1),
        digitTooFar,
        decimal(10 * (tenths + 1) + pick(random, 1, 9), 2),
      ]),
    };
  },

  common_fraction: (caseId, random) => {
    const [numerator = 0, denominator = 0] = oneOf(random, commonFractions[caseId].split(' ')).split('/').map(Number);
    return sharedQuestion(caseId, `${numerator}-${denominator}`, 'dcmp-fraction', (id) =>
      fractionToDecimal(id, { numerator, denominator }),
    );
  },

  number_line: (caseId, random) => {
    const digit = pick(random, 1, 9);
    const scale = caseId === 'hundredths' ? 2 : 1;
    // Functions instead of values, so that just the chosen case draws from the random source.
    const whole = {
      tenths: () => 0,
      'whole-and-tenths': () => pick(random, 1, 5),
      hundredths: () => pick(random, 0, 3),
    };
    const units = whole[caseId]();
    // The line covers one step of the place before the marked one. For hundredths it runs between
    // two tenths, such as 0,3 and 0,4, and starting at 8 tenths at most keeps its end below the
    // next whole.
    const first = scale === 2 ? 10 * units + pick(random, 1, 8) : units;
    const [start, end] = [decimal(first, scale - 1), decimal(first + 1, scale - 1)];
    // The digit counts small steps from the start: 3 tenths and digit 4 give 34, which is 0,34.
    const marked = 10 * first + digit;
    const marker = decimal(marked, scale);
    // The last digit read in the other place: 2,4 as 2,04 and 0,34 as 0,4.
    const misread = scale === 2 ? decimal(10 * units + digit, 1) : decimal(100 * units + digit, 2);
    // Counted from the far end: 2,4 between 2 and 3 becomes 2,6. In the middle, at digit 5, this
    // is the marker itself and withDecimals drops it, as it does a neighbour that reaches 0; the
    // remaining neighbours fill up.
    const mirrored = 10 * first + 10 - digit;
    return {
      helpId: 'dcmp-number-line',
      params: { start: formatDecimal(start), end: formatDecimal(end), marker: formatDecimal(marker) },
      decimalNumberLinePresentation: { start, end, marker, markerLabel: '?' },
      ...withDecimals(marker, [
        misread,
        ...[mirrored, marked + 1, marked - 1, marked + 2].map((coefficient) => decimal(coefficient, scale)),
      ]),
    };
  },
});

/** Pairs that mislead those who count digits instead of places: 0,5 beside 0,45 or 0,56, and 3,2 beside 3,199. */
function comparedPair(
  caseId: (typeof decimalOrderModels)['compare'][number],
  random: RandomSource,
): readonly [ExactDecimal, ExactDecimal] {
  // Stops at 8 because one case needs the next whole as well.
  const whole = pick(random, 0, 8);
  const digit = pick(random, 2, 8);
  const tenths = 10 * whole + digit;
  const oneTenthLess = tenths - 1;
  switch (caseId) {
    case 'different-whole':
      // The smaller whole carries the larger tenths, such as 3,9 beside 4,2, so looking at the
      // tenths alone misleads.
      return [decimal(10 * whole + 8 + (digit % 2), 1), decimal(10 * (whole + 1) + pick(random, 1, 3), 1)];
    case 'different-length':
      return [decimal(tenths, 1), longerNeighbour(tenths, random)];
    case 'equal-zeros':
      return [decimal(tenths, 1), decimal(10 * tenths, 2)];
    case 'thousandths': {
      // The longer number is the smaller one here: 32 tenths give 3100 + 99 = 3199 thousandths,
      // 3,199 beside 3,2. The other branch makes it the greater one, such as 3,284 beside 3,28.
      if (coin(random)) return [decimal(tenths, 1), decimal(100 * oneTenthLess + 99, 3)];
      const hundredths = 10 * tenths + 8;
      return [decimal(hundredths, 2), decimal(10 * hundredths + pick(random, 1, 9), 3)];
    }
  }
}

/** By turns smaller and greater, so that its length tells nothing: 0,45 or 0,56 beside 0,5. */
function longerNeighbour(tenths: number, random: RandomSource): ExactDecimal {
  const hundredths = pick(random, 5, 9);
  // An odd last digit goes with one tenth less and an even one with the same tenths: for 5, a 7
  // gives 0,47 and a 6 gives 0,56. The tenths digit must be at least 1, or the smaller neighbour
  // would slip into the whole below.
  return decimal(10 * (hundredths % 2 ? tenths - 1 : tenths) + hundredths, 2);
}

/**
 * Cutting four from a shuffled row of different digits leaves no tie for the greatest.
 */
function fourTenths(random: RandomSource): ExactDecimal[] {
  return shuffled([1, 2, 3, 4, 5, 6, 7, 8, 9], random)
    .slice(0, 4)
    .map((digit) => decimal(digit, 1));
}

/** By turns the shortest and the longest is the greatest: 0,7 beside 0,69, 0,695 and 0,608, and 0,8 beside 0,808. */
function fourLengths(tenths: number): ExactDecimal[] {
  const less = tenths - 1;
  // For an even number of tenths, such as 8, this is 0,808 and beats 0,8; for an odd one, such as
  // 7, it is 0,608 and 0,7 stays the greatest.
  const longest = decimal(100 * (tenths % 2 ? less : tenths) + 8, 3);
  return [decimal(tenths, 1), decimal(10 * less + 9, 2), decimal(100 * less + 95, 3), longest];
}

function ascending(values: readonly ExactDecimal[]): ExactDecimal[] {
  // sort works in place, and the callers still need the drawn order, hence the copy.
  return [...values].sort(compareExactDecimals);
}
