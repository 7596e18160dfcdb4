/** Grade 5 exercises on the least common multiple and the greatest common divisor. */
import { oneOf, pick } from '../../core/making/generator-helpers';
import { groupBuilder, withDistractors, yesOrNo } from '../../core/making/practice-unit';
import { gcd, lcm } from '../../core/numbers/fraction-math';
import type { RandomSource } from '../../core/numbers/seeded-random';
import { divisorsOf } from './factors';

/**
 * The keys name the builders in `buildLcmGcd`, and each builder receives one of the texts beside
 * its key as `caseId`. `as const` keeps those texts literal, so they can index tables such as
 * `numbersWithMultiple`.
 */
export const lcmGcdModels = {
  lcm: ['small', 'two-digit', 'three-numbers'],
  gcd: ['small', 'two-digit', 'three-numbers'],
  coprime: ['pair'],
  rule: ['lcm-rule', 'gcd-rule'],
  problem: ['lcm', 'gcd'],
} as const;

/** None of them needs a long calculation. */
const numbersWithMultiple = {
  small: ['4,6', '6,8', '6,9', '4,10', '3,4', '5,6', '8,10', '9,12'],
  'two-digit': ['12,18', '10,15', '12,16', '14,21', '15,20', '12,20', '16,20'],
  'three-numbers': ['2,3,4', '2,3,5', '3,4,6', '4,5,10', '2,6,9', '3,5,6', '4,6,8'],
  problem: ['4,6', '6,8', '6,9', '8,12', '10,15', '12,18', '9,12'],
} as const;

/**
 * Each triple has 1 as its greatest common divisor, even where two members share one, as 2 and 4
 * do. Multiplying a triple by a factor therefore makes that factor the exact answer: 2,3,4 times 5
 * gives 10, 15, 20 with the divisor 5.
 */
const coprimeTriples = ['2,3,5', '2,3,4', '3,4,5', '2,5,7', '3,5,7'];

const pairsToJudge = {
  coprime: ['8,15', '9,16', '14,25', '10,21', '12,35', '9,20'],
  related: ['12,18', '15,25', '21,35', '14,49', '16,28', '18,33'],
} as const;

/**
 * `rule` looks up the right text under `lcm` or `gcd`. The options keep the order of these keys.
 */
const factorRules = {
  lcm: 'Los factores comunes y no comunes, con su mayor exponente',
  gcd: 'Solo los factores comunes, con su menor exponente',
  commonGreatest: 'Solo los factores comunes, con su mayor exponente',
  allLeast: 'Los factores comunes y no comunes, con su menor exponente',
} as const;

export const buildLcmGcd = groupBuilder(lcmGcdModels, {
  lcm: (caseId, random) => {
    const numbers = numbersIn(oneOf(random, numbersWithMultiple[caseId]));
    // The fold goes pair by pair: 4, 6, 8 gives 12, then 24.
    const value = numbers.reduce(lcm);
    const product = numbers.reduce((total, number) => total * number);
    return {
      helpId: 'mm-lcm',
      params: { numbers: numbers.join(','), value },
      data: `mcm (${numbers.join('; ')})`,
      ...numberChoices(value, [product, 2 * value, Math.max(...numbers), numbers.reduce(gcd)]),
    };
  },

  gcd: (caseId, random) => {
    // The divisor is drawn first and the numbers are built from it, so its size is under control.
    // The entries are functions, and only the chosen one draws from `random`.
    const numbers = {
      small: () => pairWithGcd(random, pick(random, 2, 6), 5),
      'two-digit': () => pairWithGcd(random, pick(random, 6, 15), 6),
      'three-numbers': () => {
        const factor = pick(random, 2, 6);
        return numbersIn(oneOf(random, coprimeTriples)).map((number) => factor * number);
      },
    }[caseId]();
    const value = numbers.reduce(gcd);
    // The second smallest divisor below the answer: 12 leaves 1, 2, 3, 4, 6 and gives 2. A prime
    // such as 3 leaves only 1, so the fallback is 1.
    const smallerDivisor = divisorsOf(value).slice(0, -1)[1] ?? 1;
    return {
      helpId: 'mm-gcd',
      params: { numbers: numbers.join(','), value },
      data: `mcd (${numbers.join('; ')})`,
      ...numberChoices(value, [smallerDivisor, Math.min(...numbers), numbers.reduce(lcm), 2 * value]),
    };
  },

  coprime: (_, random) => {
    // Six pairs of each sort are mixed, and the answer is computed from the pair drawn, not from
    // the list it came from. The zeros only satisfy the type.
    const [a = 0, b = 0] = numbersIn(oneOf(random, [...pairsToJudge.coprime, ...pairsToJudge.related]));
    return { helpId: 'mm-coprime', params: { a, b }, data: `${a} y ${b}`, ...yesOrNo(gcd(a, b) === 1) };
  },

  rule: (caseId) => {
    const asked = caseId === 'lcm-rule' ? 'lcm' : 'gcd';
    return {
      helpId: `mm-${asked}`,
      params: { rule: caseId },
      choices: Object.values(factorRules),
      correct: factorRules[asked],
      optionOrder: 'fixed',
    };
  },

  problem: (caseId, random) => {
    // Stories about meeting again ask for the least common multiple, the others for the greatest
    // common divisor. The story is joined to the case id below.
    const meets = caseId === 'lcm';
    const [a = 0, b = 0] = meets
      ? numbersIn(oneOf(random, numbersWithMultiple.problem))
      : pairWithGcd(random, pick(random, 4, 12), 5);
    const storyContext = oneOf(random, meets ? ['lamps', 'watering'] : ['packs', 'ribbons']);
    const value = meets ? lcm(a, b) : gcd(a, b);
    return {
      helpId: 'mm-problems',
      caseId: `${caseId}:${storyContext}`,
      params: { storyContext, a, b, value },
      ...numberChoices(
        value,
        meets ? [a * b, gcd(a, b), 2 * value, b] : [lcm(a, b), a, 2 * value, Math.floor(value / 2)],
      ),
    };
  },
});

function numbersIn(list: string): number[] {
  return list.split(',').map(Number);
}

function numberChoices(answer: number, mistakes: readonly number[]) {
  // The last three are spares for mistakes that repeat each other or hit the answer, as the
  // product 3 · 4 does for the multiple 12. From an answer of 2 upwards they differ from it and
  // from one another.
  return withDistractors(answer, [...mistakes, answer + 1, answer + 2, 3 * answer]);
}

/** Two different multiples of `divisor` without a greater common divisor, the smaller one first. */
function pairWithGcd(random: RandomSource, divisor: number, greatestFactor: number): number[] {
  let first = pick(random, 2, greatestFactor);
  const second = pick(random, 2, greatestFactor);
  // Steps `first` through 2 to `greatestFactor`, starting again at 2, until the factors are
  // coprime. Equal factors never pass: 5 and 5 with a limit of 5 become 2 and 5. With the limits 5
  // and 6 used here a partner always exists.
  while (gcd(first, second) !== 1) first = first === greatestFactor ? 2 : first + 1;
  // Coprime factors times `divisor` have exactly that divisor in common: 5 and 2 with 3 give 6 and
  // 15.
  return [first, second].sort((a, b) => a - b).map((factor) => factor * divisor);
}
