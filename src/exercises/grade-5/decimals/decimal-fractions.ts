/** Grade 5 exercises on what decimals say: as fractions, digit by digit, in words, and in smaller places. */

import { pick } from '../../core/making/generator-helpers';
import { completeChoices, groupBuilder, type ModelDraw, withDistractors } from '../../core/making/practice-unit';
import { decimalPower, formatDecimal, wholeQuotient } from '../../core/numbers/exact-decimal';
import { numberToSpanishWords } from '../../core/numbers/number-format';
import type { RandomSource } from '../../core/numbers/seeded-random';
import type { ExactDecimal } from '../../core/numbers/values';
import type { Exercise } from '../../core/record/exercise';
import {
  decimalFractionToDecimal,
  decimalToDecimalFraction,
  identifyDecimalPlaceDigit,
} from '../../grade-6/decimal-notation/decimal-notation';
import { decimal, sharedQuestion } from './decimal-values';

/**
 * The order carries meaning: scaleOf turns the position into the number of decimal places, from 1
 * for tenths to 3 for thousandths. Moving an entry would change which decimals are drawn.
 */
const places = ['tenths', 'hundredths', 'thousandths'] as const;

type Place = (typeof places)[number];

export const decimalFractionsModels = {
  fraction_to_decimal: places,
  decimal_to_fraction: places,
  place_digit: places,
  reading: ['no-whole', 'with-whole'],
  relation: ['tenths-hundredths', 'mixed-orders'],
} as const;

export const buildDecimalFractions = groupBuilder(decimalFractionsModels, {
  fraction_to_decimal: (place, random) => notationQuestion(place, random, decimalFractionToDecimal),
  decimal_to_fraction: (place, random) => notationQuestion(place, random, decimalToDecimalFraction),

  place_digit: (caseId, random) => {
    const left = [1, 2, 3, 4, 5, 6, 7, 8, 9];
    // Each drawn digit is spliced out of the pool, so the four differ and none is 0. With three
    // places 5, 2, 7 and 8 become 5,278, and a digit belongs to a single place.
    const digits = Array.from({ length: 4 }, () => left.splice(pick(random, 0, left.length - 1), 1)[0]);
    const value = decimal(Number(digits.join('')), 3);
    const place = scaleOf(caseId);
    return sharedQuestion(caseId, `${value.coefficient}-${place}`, 'dec-places', (id) =>
      identifyDecimalPlaceDigit(id, value, place),
    );
  },

  reading: (caseId, random) => {
    const hasWhole = caseId === 'with-whole';
    const scale = pick(random, 1, hasWhole ? 3 : 2);
    const whole = hasWhole ? pick(random, 2, 9) : 0;
    const decimals = drawDecimals(scale, random);
    // A whole of 2 with decimals 35 and scale 2 gives 2 · 100 + 35 = 235, which is 2,35.
    const value = decimal(whole * decimalPower(scale) + decimals, scale);
    // Whole and decimals change sides: 2,35 becomes "treinta y cinco y dos centésimas". For 5,5
    // this is the right reading again, and the reading in "unidades" takes its place among the
    // choices.
    const swapped = () => `${spoken(decimals)} y ${spoken(whole)} ${placeWords[scale - 1]}`;
    // Counting on modulo 3 reaches the two other place words: at scale 2 the right word has index
    // 1 and the mistakes take 2 and 0.
    return {
      helpId: 'dec-reading',
      params: { ...value },
      data: formatDecimal(value),
      ...completeChoices(decimalReading(value), [
        decimalReading(value, placeWords[scale % 3]),
        decimalReading(value, placeWords[(scale + 1) % 3]),
        ...(hasWhole
          ? [swapped(), `${spoken(whole)} y ${spoken(decimals)} unidades`]
          : [`${spoken(decimals)} unidades`]),
      ]),
    };
  },

  relation: (caseId, random) => {
    const isTenths = caseId === 'tenths-hundredths';
    const tenths = pick(random, 2, 9);
    const count = isTenths ? tenths : 10 * tenths + pick(random, 2, 9);
    // Both cases have 10 · count as answer, since the unit asked for is ten times smaller. 4
    // tenths are 40 hundredths, beside 4, 400 and 14; 0,47 is 470 thousandths, beside 47, 4700 and
    // 147.
    const mistakes = [count, 100 * count, count + (isTenths ? 10 : 100)];
    return {
      helpId: 'dec-places',
      params: isTenths ? { tenths } : { coefficient: count },
      data: isTenths ? `${tenths} décimas = □ centésimas` : `${formatDecimal(decimal(count, 2))} = □ milésimas`,
      ...withDistractors(10 * count, mistakes),
    };
  },
});

function scaleOf(place: Place): number {
  return places.indexOf(place) + 1;
}

/**
 * Draws one value for both directions of the notation; the caller's builder decides which side is
 * asked. The key holds coefficient and scale, so equal values share a key within a case.
 */
function notationQuestion(
  place: Place,
  random: RandomSource,
  build: (id: string, value: ExactDecimal) => Exercise,
): ModelDraw {
  const scale = scaleOf(place);
  // Thousandths alone get a whole part: 4 with decimals 37 gives 4037, read as 4,037.
  const whole = place === 'thousandths' ? pick(random, 2, 9) : 0;
  const value = decimal(whole * decimalPower(scale) + drawDecimals(scale, random), scale);
  return sharedQuestion(place, `${value.coefficient}-${scale}`, 'dec-notation', (id) => build(id, value));
}

/** The digits after the comma as a whole number. The last one is never 0, nor 1, which would be read "una". */
function drawDecimals(scale: number, random: RandomSource): number {
  const drawn = pick(random, 2, decimalPower(scale) - 1);
  // 40 becomes 43 and 41 becomes 42. The additions stay within the same ten, so the result never
  // gains a digit.
  return drawn + ({ 0: 3, 1: 1 }[drawn % 10] ?? 0);
}

// Reading

const placeWords = ['décimas', 'centésimas', 'milésimas'];

/** "dos y treinta y cinco centésimas", "doscientas cuarenta y cinco milésimas". */
export function decimalReading({ coefficient, scale }: ExactDecimal, placeWord = placeWords[scale - 1]): string {
  const power = decimalPower(scale);
  const whole = wholeQuotient(coefficient, power);
  // The decimals count a feminine noun: "doscientos" becomes "doscientas", while "ciento" has no
  // such ending and stays. One replacement is enough below 1000, which holds for the three places
  // that have a word.
  const decimals = spoken(coefficient % power).replace('ientos', 'ientas');
  return `${whole > 0 ? `${spoken(whole)} y ` : ''}${decimals} ${placeWord}`;
}

function spoken(number: number): string {
  return numberToSpanishWords(String(number));
}
