/** Grade 5 exercises on the rules of divisibility. */
import { drawUntil, formatNumber, oneOf, pick } from '../../core/making/generator-helpers';
import { completeChoices, groupBuilder, withDistractors, yesOrNo } from '../../core/making/practice-unit';
import { type RandomSource, shuffled } from '../../core/numbers/seeded-random';

export const divisibilityModels = {
  is_divisible: ['by-3-or-9', 'by-4-or-6', 'by-8'],
  what_to_check: ['sum-or-two-digits', 'six-or-eight'],
  choose_divisible: ['by-3-or-9', 'by-4-or-6', 'by-8'],
  missing_digit: ['by-9'],
  which_divisors: ['two-three-five-nine', 'three-four-six-eight-nine'],
} as const;

const divisorsOfCase = { 'by-3-or-9': [3, 9], 'by-4-or-6': [4, 6], 'by-8': [8] } as const;

/**
 * These texts are both the right answers and the pool of wrong ones, so each must be wrong for
 * every divisor that does not use it.
 */
const checkTexts = {
  last: 'La última cifra',
  lastTwo: 'Las dos últimas cifras',
  lastThree: 'Las tres últimas cifras',
  sum: 'La suma de sus cifras',
  six: 'Que sea par y que la suma de sus cifras sea múltiplo de 3',
} as const;

/** What to look at for each divisor, and the page that explains it. */
const checkFor = {
  3: { check: checkTexts.sum, helpId: 'dv-sum' },
  9: { check: checkTexts.sum, helpId: 'dv-sum' },
  4: { check: checkTexts.lastTwo, helpId: 'dv-last' },
  8: { check: checkTexts.lastThree, helpId: 'dv-last' },
  6: { check: checkTexts.six, helpId: 'dv-six' },
} as const;

export const buildDivisibility = groupBuilder(divisibilityModels, {
  is_divisible: (caseId, random) => {
    const divisor = oneOf(random, divisorsOfCase[caseId]);
    const isDivisible = pick(random, 0, 1) === 0;
    const multiple = multipleOf(divisor, random);
    // The step added is smaller than the divisor, so the result can never be a multiple again: for
    // 9, 4500 may become 4502. For 3 the step is 1 or 2.
    const number = isDivisible ? multiple : multiple + pick(random, 1, Math.min(divisor - 1, 3));
    return {
      helpId: checkFor[divisor].helpId,
      params: { number, divisor },
      data: formatNumber(number),
      ...yesOrNo(isDivisible),
    };
  },

  what_to_check: (caseId, random) => {
    const divisor = oneOf(random, caseId === 'six-or-eight' ? ([6, 8] as const) : ([3, 9, 4] as const));
    const { check, helpId } = checkFor[divisor];
    // Filtering by text and not by divisor matters because 3 and 9 share a check. Four wrong texts
    // are left in each case.
    const others = Object.values(checkTexts).filter((text) => text !== check);
    return { helpId, params: { divisor }, ...completeChoices(check, shuffled(others, random)) };
  },

  choose_divisible: (caseId, random) => {
    const divisor = oneOf(random, divisorsOfCase[caseId]);
    const answer = multipleOf(divisor, random);
    // The distances are mixed so that the answer is not always in the middle of its neighbours.
    // The filter below matters for 3, where 3 and -3 would give further right answers.
    const near = [2, -1, 3, -2, 1, -3, 5, -5, 7].map((distance) => answer + distance);
    return {
      helpId: checkFor[divisor].helpId,
      params: { divisor, answer },
      ...withDistractors(
        answer,
        near.filter((number) => number % divisor !== 0),
      ),
    };
  },

  /** Neither 0 nor 9 is missing: each would do in place of the other. */
  missing_digit: (_, random) => {
    const missing = pick(random, 1, 8);
    // The first place is never hidden, because its digit is worked out last to make the sum fit.
    const position = pick(random, 1, 3);
    const digits = [pick(random, 1, 9), pick(random, 0, 9), pick(random, 0, 9), pick(random, 0, 9)];
    digits[position] = missing;
    const restSum = digits.slice(1).reduce((sum, digit) => sum + digit, 0);
    // The rest of a division by 9 is 0 to 8, so the first digit is 1 to 9 and never a leading
    // zero. With 4, 6 and 2 after it, the sum is 12, the rest 3 and the first digit 6: 6462 adds
    // up to 18. The hidden digit must be in its place before the sum is taken.
    digits[0] = 9 - (restSum % 9);
    // Wraps around within 0 to 9; adding 10 first keeps the value from going negative. For 8, a
    // distance of 3 gives 1. The five results differ from each other and from the missing digit.
    const near = [1, 3, -2, 5, -4].map((distance) => `${(missing + distance + 10) % 10}`);
    return {
      helpId: 'dv-sum',
      params: { number: Number(digits.join('')), position, missing },
      data: digits.map((digit, place) => (place === position ? '□' : digit)).join(''),
      ...completeChoices(`${missing}`, near),
    };
  },

  which_divisors: (caseId, random) => {
    const pool = caseId === 'two-three-five-nine' ? [2, 3, 5, 9] : [3, 4, 6, 8, 9];
    // Draws again until two or three of the four options are right, so neither one tick nor all
    // four is ever the answer.
    const { divisors, number, right } = drawUntil(
      () => {
        // The pool of five loses one divisor at random, the pool of four keeps them all. Sorting
        // comes before the places are worked out, since right holds places in this list and the
        // options are shown in this fixed order.
        const divisors = shuffled(pool, random)
          .slice(0, 4)
          .sort((a, b) => a - b);
        const number = pick(random, 1000, 9999);
        return { divisors, number, right: [0, 1, 2, 3].filter((place) => number % divisors[place]! === 0) };
      },
      ({ right }) => right.length === 2 || right.length === 3,
    );
    return {
      helpId: 'dv-all',
      params: { number, options: divisors.join(',') },
      data: formatNumber(number),
      options: divisors.map((divisor) => ({ text: `${divisor}` })),
      correct: right,
      optionOrder: 'fixed',
      incorrectFeedback: 'Revisa cada regla.',
    };
  },
});

/** Of four digits, or five for 8: its rule looks at the last three. */
function multipleOf(divisor: number, random: RandomSource): number {
  const least = divisor === 8 ? 10_000 : 1000;
  const number = pick(random, least, 10 * least - 1);
  // Rounds down to a multiple, which may fall below the least number: 1000 becomes 999 for 3, and
  // one divisor more gives 1002. So the count of digits holds.
  const multiple = number - (number % divisor);
  return multiple < least ? multiple + divisor : multiple;
}
