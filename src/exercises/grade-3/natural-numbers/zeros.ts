/** Grade 3 exercises that lean on zeros: adding and subtracting round numbers, times and divided by 10 and 100. */
import { coin, drawUntil, formatNumber, pick } from '../../core/making/generator-helpers';
import { groupBuilder, type ModelDraw, withDistractors } from '../../core/making/practice-unit';
import type { RandomSource } from '../../core/numbers/seeded-random';

// Adding and subtracting round numbers

export const zerosModels = {
  add_multiples: ['tens', 'hundreds', 'thousands'],
  subtract_multiples: ['tens', 'hundreds', 'thousands'],
  missing_multiple: ['add', 'subtract', 'thousands'],
  zeros_story: ['paper', 'seeds', 'warehouse', 'bike', 'bricks', 'water'],
} as const;

const zerosHelp = 'nat3-zeros';

export const buildZeros = groupBuilder(zerosModels, {
  add_multiples: (caseId, random) => {
    const one = { tens: 10, hundreds: 100, thousands: 1000 }[caseId];
    // The two digits add up to 10 at most, so even with thousands the answer does not pass 10 000.
    const [a, b] = basicPair(one, random);
    // For 300 + 400 the answer is 700, offered next to 70, 800 and either 600 or 7000.
    const answer = a + b;
    return {
      helpId: zerosHelp,
      params: { a, b, answer },
      data: formatNumber(`${a} + ${b}`),
      ...withDistractors(answer, [tenfoldOrOneLess(answer, one, random), answer / 10, answer + one]),
    };
  },

  subtract_multiples: (caseId, random) => {
    const one = { tens: 10, hundreds: 100, thousands: 1000 }[caseId];
    // The pair supplies the result and the number taken away, and their sum becomes the first
    // number. That way the subtraction never goes below 0: 700 and 200 make 900 − 200.
    const [answer, b] = basicPair(one, random);
    const a = answer + b;
    return {
      helpId: zerosHelp,
      params: { a, b, answer },
      data: formatNumber(`${a} − ${b}`),
      ...withDistractors(answer, [tenfoldOrOneLess(answer, one, random), answer / 10, answer + one]),
    };
  },

  missing_multiple: (caseId, random) => {
    // The case name 'subtract' stands for hundreds here and 'add' for tens; only 'thousands'
    // varies the form of the equation.
    const one = { add: 10, subtract: 100, thousands: 1000 }[caseId];
    const [part, answer] = basicPair(one, random);
    // Both forms hide the same number, because the total is built from the two parts. With 30 and
    // 40 the question is 30 + □ = 70, and adding the two visible numbers gives the wrong option
    // 100.
    const total = part + answer;
    const subtraction = `${total} − □ = ${part}`;
    const data = {
      add: () => `${part} + □ = ${total}`,
      subtract: () => subtraction,
      thousands: () => (coin(random) ? `□ + ${part} = ${total}` : subtraction),
    }[caseId]();
    return {
      helpId: zerosHelp,
      params: { total, part, answer },
      data: formatNumber(data),
      ...withDistractors(answer, [total + part, tenfoldOrOneLess(answer, one, random), answer / 10]),
    };
  },

  zeros_story: (storyContext, random) => {
    const one = storyContext === 'bricks' || storyContext === 'water' ? 1000 : 100;
    const [x, y] = basicPair(one, random);
    const joins = storyContext === 'paper' || storyContext === 'seeds';
    // Stories that join use the pair as it is. The others start from the sum and take away the
    // first part, so the second part is the answer and never 0: from 600 and 200 come 800 - 600 =
    // 200, with 1400 as the opposite operation.
    const [a, b] = joins ? [x, y] : [x + y, x];
    const [answer, opposite] = joins ? [a + b, a - b] : [a - b, a + b];
    return {
      helpId: zerosHelp,
      params: { storyContext, a, b, answer },
      ...withDistractors(answer, [opposite, tenfoldOrOneLess(answer, one, random), answer / 10, answer + one]),
    };
  },
});

/**
 * Two digits with a sum of 10 at most, as so many tens, hundreds or thousands. The explanations work out 3 + 5 and
 * 4 + 5, so practice never asks them.
 */
function basicPair(one: number, random: RandomSource): readonly [number, number] {
  const [first, second] = drawUntil(
    () => {
      const first = pick(random, 2, 8);
      // One draw in four allows a sum of 10, the others stop at 9. As the first digit is 8 at
      // most, there is always room for a second digit of 1 or more.
      const mostSum = pick(random, 0, 3) === 0 ? 10 : 9;
      return [first, pick(random, 1, mostSum - first)] as const;
    },
    (pair) => !(pair.includes(5) && (pair.includes(3) || pair.includes(4))),
  );
  // Scaling comes last because the check above compares single digits, in either order: 3 and 5 as
  // well as 5 and 3 are drawn again, while 5 and 5 may stay.
  return [first * one, second * one];
}

/** As often the one as the other: with ten times the answer alone, the second smallest number would always be right. */
function tenfoldOrOneLess(answer: number, one: number, random: RandomSource): number {
  // When the answer is exactly one unit, one less would be 0, so ten times the answer is used
  // whatever the coin shows. With hundreds, 700 gives 600 or 7000, but 100 gives only 1000.
  return coin(random) && answer > one ? answer - one : answer * 10;
}

// Times and divided by 10 and 100

export const times10Models = {
  times_ten: ['one-digit', 'two-digit', 'three-digit'],
  times_hundred: ['one-digit', 'two-digit', 'round'],
  divide: ['ten', 'hundred', 'four-digit'],
  divisible: ['ten', 'hundred', 'tricky'],
} as const;

export const buildTimes10 = groupBuilder(times10Models, {
  times_ten: (caseId, random) => timesQuestion(caseId, 10, random),
  times_hundred: (caseId, random) => timesQuestion(caseId, 100, random),

  divide: (caseId, random) => {
    // The divisor has to be settled before the answer, since the range of the 'four-digit' answer
    // depends on it.
    const divisor = { ten: () => 10, hundred: () => 100, 'four-digit': () => (coin(random) ? 10 : 100) }[caseId]();
    // The quotient is drawn first and the dividend is its product, so no division leaves a
    // remainder. For 'four-digit' the ranges give dividends of 1010 to 9990 with 10, and 1000 to
    // 9900 with 100.
    const answer = {
      ten: () => pick(random, 5, 99),
      hundred: () => pick(random, 2, 99),
      'four-digit': () => (divisor === 10 ? pick(random, 101, 999) : pick(random, 10, 99)),
    }[caseId]();
    const dividend = answer * divisor;
    return {
      helpId: 'nat3-divide10',
      params: { dividend, divisor, answer },
      data: formatNumber(`${dividend} : ${divisor}`),
      ...withDistractors(answer, [answer * 10, answer / 10, answer + 10, answer * 100]),
    };
  },

  divisible: (caseId, random) => {
    const divisor = caseId === 'ten' ? 10 : 100;
    const answer = divisor * pick(random, 11, 99);
    // No wrong option may be divisible as well, which the filter below ensures along with the
    // limit of 10 000.
    const near = {
      ten: () => [
        answer + pick(random, 1, 9),
        answer - pick(random, 1, 9) + 100,
        10 * pick(random, 101, 999) + 5,
        // In reserve: the two before it can be the same number.
        answer + 15,
      ],
      hundred: () => [answer + 10 * pick(random, 1, 9), answer + pick(random, 1, 9), answer - 50],
      // The first candidate moves the hundreds digit to the tens, so 4700 becomes 4070, which ends
      // in 0 but is no multiple of 100. For a full thousand like 3000 it gives 3000 again and is
      // filtered out, and the other three candidates remain.
      tricky: () => [
        1000 * Math.floor(answer / 1000) + (answer % 1000) / 10,
        answer + 10 * pick(random, 1, 9),
        answer + 1,
        answer - 10 * pick(random, 1, 9),
      ],
    }[caseId]();
    return {
      helpId: 'nat3-divide10',
      params: { divisor, answer },
      ...withDistractors(
        answer,
        near.filter((number) => number % divisor !== 0 && number < 10_000),
      ),
    };
  },
});

/**
 * Joins the sizes of both multiplication models, so that one function can serve the two.
 */
type FactorSize = (typeof times10Models)['times_ten' | 'times_hundred'][number];

function timesQuestion(size: FactorSize, factor: 10 | 100, random: RandomSource): ModelDraw {
  // Together with the factor each size used keeps the product below 10 000: 'three-digit' occurs
  // only with 10 and reaches 9990, 'two-digit' with 100 reaches 9900.
  const value = {
    'one-digit': () => pick(random, 2, 9),
    'two-digit': () => pick(random, 11, 99),
    'three-digit': () => pick(random, 101, 999),
    round: () => 10 * pick(random, 2, 9),
  }[size]();
  // The wrong options have one zero too many or too few, or add instead of multiplying. For 7 ·
  // 100 = 700 they are 70, 107 and 7000; for 7 · 10 = 70 they are 700, 17 and 7000.
  const answer = value * factor;
  return {
    helpId: 'nat3-times10',
    params: { value, factor, answer },
    data: `${value} · ${factor}`,
    ...withDistractors(answer, [factor === 10 ? value * 100 : value * 10, value + factor, value * 1000]),
  };
}
