/** Grade 4 exercises on divisibility: the rules for 2, 5, 10, 100 and 1 000, and the divisors of small numbers. */
import { formatNumber, oneOf, pick } from '../../core/making/generator-helpers';
import { groupBuilder } from '../../core/making/practice-unit';
import { type RandomSource, shuffled } from '../../core/numbers/seeded-random';
import { divisionChoices } from '../calculation';

export const divisibilityModels = {
  is_divisible: ['by-2-5-10', 'by-100', 'by-1000'],
  choose_divisible: ['by-2-5', 'by-10-100', 'by-1000'],
  which_divisors: ['one-zero', 'two-zeros'],
  divisor_of: ['small', 'two-digit'],
  next_divisible: ['by-10', 'by-100'],
} as const;

/** The divisors that a number's last digits tell. */
const ruledDivisors = [2, 5, 10, 100, 1000] as const;
type RuledDivisor = (typeof ruledDivisors)[number];

const rulesHelp = 'div-rules';

export const buildDivisibility = groupBuilder(divisibilityModels, {
  is_divisible: (caseId, random) => {
    // The answer is decided before the number, so yes and no come up about equally often; numbers
    // drawn at random would seldom be multiples of 1 000.
    const divisor = caseId === 'by-2-5-10' ? oneOf(random, [2, 5, 10] as const) : caseId === 'by-100' ? 100 : 1000;
    const divisible = random() < 0.5;
    const number = divisible ? multipleOf(divisor, random) : nonMultipleOf(divisor, random);
    return {
      helpId: rulesHelp,
      params: { number, divisor: formatNumber(divisor), divisible },
      data: formatNumber(number),
      choices: ['Sí', 'No'],
      correct: divisible ? 'Sí' : 'No',
      optionOrder: 'fixed',
    };
  },

  choose_divisible: (caseId, random) => {
    const asked = { 'by-2-5': [2, 5], 'by-10-100': [10, 100], 'by-1000': [1000] } as const;
    const divisor = oneOf<RuledDivisor>(random, asked[caseId]);
    const number = multipleOf(divisor, random);
    const others = new Set<number>();
    // A set drops repeated numbers, so some attempts may add nothing. The limit of 12 keeps the
    // loop finite even when the draws keep repeating.
    for (let attempt = 0; attempt < 12 && others.size < 3; attempt += 1) others.add(nonMultipleOf(divisor, random));
    // Fills up to three wrong numbers. The three distances are always enough: if k numbers are
    // already there, at most k of the distances can repeat them, and 3 − k new ones remain.
    for (const distance of awayFromMultiple[divisor]) if (others.size < 3) others.add(number + distance);
    const choices = [number, ...others].map(formatNumber);
    return {
      helpId: rulesHelp,
      params: { divisor: formatNumber(divisor), number },
      choices,
      correct: formatNumber(number),
    };
  },

  which_divisors: (caseId, random) => {
    const zeros = caseId === 'one-zero' ? 1 : 2;
    // The last digit before the zeros is never 0, so the number ends in exactly as many zeros as
    // the case says. Drawing 23 and 5 gives 235, and so 2 350 or 23 500.
    const number = (10 * pick(random, 2, 99) + pick(random, 1, 9)) * 10 ** zeros;
    const divides = (divisor: number) => number % divisor === 0;
    // Four divisors are offered. With two zeros only 1 000 fails to divide, so there can be just
    // one wrong option beside three right ones. With one zero 2, 5 and 10 divide while 100 and 1
    // 000 do not, which allows one or two wrong options.
    const wrongCount = zeros === 2 ? 1 : pick(random, 1, 2);
    const right = shuffled(ruledDivisors.filter(divides), random);
    const wrong = shuffled(
      ruledDivisors.filter((divisor) => !divides(divisor)),
      random,
    );
    // Sorting comes after the choice and before the places of the right ones are read below;
    // sorting later would make `correct` point to other options.
    const offered = [...right.slice(0, 4 - wrongCount), ...wrong.slice(0, wrongCount)].sort((a, b) => a - b);
    return {
      helpId: rulesHelp,
      params: { number, options: offered.join(',') },
      data: formatNumber(number),
      options: offered.map((divisor) => ({ text: formatNumber(divisor) })),
      correct: offered.flatMap((divisor, place) => (divides(divisor) ? [place] : [])),
      optionOrder: 'fixed',
      incorrectFeedback: 'Observa el número.',
    };
  },

  divisor_of: (caseId, random) => {
    const number = oneOf(random, caseId === 'small' ? [12, 15, 16, 18, 20] : [24, 28, 30, 32, 36, 40, 42, 45, 48]);
    // Leaves out the number itself, which matters only for 12: it would otherwise count as a
    // divisor of itself.
    const smaller = [2, 3, 4, 5, 6, 7, 8, 9, 10, 11, 12].filter((candidate) => candidate < number);
    const divisor = oneOf(
      random,
      smaller.filter((candidate) => number % candidate === 0),
    );
    const others = shuffled(
      smaller.filter((candidate) => number % candidate !== 0),
      random,
    );
    return {
      helpId: 'div-divisors',
      params: { number, divisor },
      data: String(number),
      choices: [divisor, ...others.slice(0, 3)].map(String),
      correct: String(divisor),
    };
  },

  next_divisible: (caseId, random) => {
    const step = caseId === 'by-10' ? 10 : 100;
    const drawn = caseId === 'by-10' ? pick(random, 101, 989) : pick(random, 1001, 9899);
    // A number that is already a multiple would be its own answer, as rounding up leaves it
    // unchanged. It is moved on by three tenths of the step: 390 becomes 393 and 1 200 becomes 1
    // 230.
    const number = drawn % step === 0 ? drawn + (3 * step) / 10 : drawn;
    const next = (size: number) => Math.ceil(number / size) * size;
    // For 391 and a step of 10 the answer is 400. The mistakes are 390, 410, the next hundred and
    // 420; here the next hundred is 400 too and so repeats the answer.
    const answer = next(step);
    return {
      helpId: rulesHelp,
      params: { number, divisor: formatNumber(step) },
      data: formatNumber(number),
      ...divisionChoices(answer, [answer - step, answer + step, next(10 * step), answer + 2 * step]),
    };
  },
});

function multipleOf(divisor: RuledDivisor, random: RandomSource): number {
  // Larger divisors get larger numbers. The factor is drawn, not the number, and rounding its
  // limits inwards keeps the product within the range: for 5, factors from 200 to 1999 give 1 000
  // to 9 995.
  const [low, high] = divisor >= 1000 ? [10_000, 300_000] : divisor >= 100 ? [1000, 60_000] : [1000, 9999];
  return divisor * pick(random, Math.ceil(low / divisor), Math.floor(high / divisor));
}

/** Those of 100 and 1 000 lack only one zero. */
function nonMultipleOf(divisor: RuledDivisor, random: RandomSource): number {
  const multiple = multipleOf(divisor, random);
  // Adds an odd number from 1 to 9 to an even one, so the result is always odd.
  if (divisor === 2) return multiple + 2 * pick(random, 0, 4) + 1;
  if (divisor === 5) return multiple + oneOf(random, [1, 2, 3, 4, 6, 7, 8, 9]);
  // Adds one to nine tenths of the divisor, never a whole one. For 100, a multiple such as 4 700
  // becomes 4 730, and for 10 only the last digit changes.
  return multiple + (pick(random, 1, 9) * divisor) / 10;
}

/**
 * Distances to add to a multiple of the divisor. None may itself be a multiple of it, or
 * choose_divisible would offer a second right answer.
 */
const awayFromMultiple: Readonly<Record<RuledDivisor, readonly number[]>> = {
  2: [1, 3, 7],
  5: [2, 3, 7],
  10: [2, 3, 7],
  100: [30, 50, 70],
  1000: [300, 500, 700],
};
