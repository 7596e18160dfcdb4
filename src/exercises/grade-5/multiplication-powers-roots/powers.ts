/** Grade 5 exercises on powers: what base and exponent mean, what a power is worth, and perfect squares and cubes. */

import { coin, formatNumber, oneOf, pick } from '../../core/making/generator-helpers';
import { groupBuilder } from '../../core/making/practice-unit';
import { powerText } from '../../core/numbers/power-text';
import { signBetween, withFourNumbers } from '../number-choices';

export const powersModels = {
  product_to_power: ['two-to-four-factors'],
  terms: ['base', 'exponent'],
  value: ['square', 'cube', 'higher'],
  compare: ['swapped'],
  order: ['product', 'subtract', 'parentheses'],
  perfect: ['square', 'cube'],
} as const;

export const buildPowers = groupBuilder(powersModels, {
  product_to_power: (_, random) => {
    const base = pick(random, 2, 9);
    const drawn = pick(random, 2, 4);
    // Keeps the exponent different from the base, or exchanging them would change nothing. A clash
    // moves it up by one, and at the upper limit down: 3 and 3 become 3⁴, 4 and 4 become 4³.
    const exponent = drawn === base ? (drawn === 4 ? 3 : drawn + 1) : drawn;
    const correct = powerText(base, exponent);
    // 2⁴ and 4² are both 16: there, a neighbour of the base stands in for the swapped power.
    const isSwappedEqual = base ** exponent === exponent ** base;
    return {
      helpId: 'pow-what',
      params: { base, exponent },
      data: Array(exponent).fill(base).join(' · '),
      choices: [
        correct,
        isSwappedEqual ? powerText(base + 1, exponent) : powerText(exponent, base),
        `${base} · ${exponent}`,
        powerText(base, exponent + 1),
      ],
      correct,
    };
  },

  terms: (term, random) => {
    const base = pick(random, 2, 9);
    const drawn = pick(random, 2, 5);
    // Base and exponent must differ here too, since each is offered as the mistake for the other.
    // The limit is 5, so 5 and 5 become 5⁴.
    const exponent = drawn === base ? (drawn === 5 ? 4 : drawn + 1) : drawn;
    const [asked, other] = term === 'base' ? [base, exponent] : [exponent, base];
    return {
      helpId: 'pow-what',
      params: { base, exponent },
      data: powerText(base, exponent),
      ...withFourNumbers(asked, [other, base ** exponent, base * exponent]),
    };
  },

  value: (caseId, random) => {
    // Each entry is a function, so only the chosen case draws. The higher powers come from a short
    // list that keeps the values manageable, up to 10⁵ = 100 000.
    const [base, exponent] = {
      square: () => [pick(random, 2, 12), 2] as const,
      cube: () => [pick(random, 2, 10), 3] as const,
      higher: () =>
        oneOf(random, [
          [2, 4],
          [2, 5],
          [2, 6],
          [3, 4],
          [10, 5],
        ] as const),
    }[caseId]();
    return {
      helpId: 'pow-compute',
      params: { base, exponent },
      data: powerText(base, exponent),
      ...withFourNumbers(base ** exponent, [base * exponent, base ** (exponent - 1), base ** (exponent + 1)]),
    };
  },

  compare: (_, random) => {
    // The pair 2 and 4 is the one that makes the equals sign right, as 2⁴ and 4² are both 16. The
    // others include both outcomes: 2³ is less than 3², but 2⁵ is more than 5².
    const pair = oneOf(random, [
      [2, 3],
      [2, 5],
      [3, 4],
      [2, 4],
      [3, 5],
      [2, 6],
    ] as const);
    // Exchanging the pair at random puts the larger power on either side.
    const [base, exponent] = coin(random) ? [pair[1], pair[0]] : pair;
    return {
      helpId: 'pow-compute',
      params: { base, exponent },
      data: `${powerText(base, exponent)} □ ${powerText(exponent, base)}`,
      ...signBetween(base ** exponent, exponent ** base),
    };
  },

  order: (caseId, random) => {
    const helpId = 'pow-order';
    if (caseId === 'product') {
      const a = pick(random, 2, 6);
      const base = pick(random, 2, 5);
      // Only the base is squared: 3 · 4² = 48. The mistakes are 12² = 144, 3 · 4 · 2 = 24, and 51,
      // one 3 too many.
      const result = a * base ** 2;
      return {
        helpId,
        params: { a, base },
        data: `${a} · ${powerText(base, 2)}`,
        ...withFourNumbers(result, [(a * base) ** 2, a * base * 2, result + a]),
      };
    }
    if (caseId === 'subtract') {
      const base = pick(random, 2, 5);
      const result = pick(random, 2, 20);
      // Adds the result to the cube, so the difference is always positive: base 4 and result 10
      // give 74 − 4³. Tripling the base would give 62, squaring it 58.
      const a = base ** 3 + result;
      return {
        helpId,
        params: { a, base },
        data: `${a} − ${powerText(base, 3)}`,
        ...withFourNumbers(result, [a - base * 3, a - base ** 2, result + base]),
      };
    }
    const sum = pick(random, 5, 12);
    // Both parts are at least 2, so squaring them separately always falls short: (3 + 4)² is 49,
    // but 9 + 16 is 25.
    const a = pick(random, 2, sum - 2);
    const b = sum - a;
    return {
      helpId,
      params: { a, b },
      data: `(${a} + ${b})²`,
      ...withFourNumbers(sum ** 2, [a ** 2 + b ** 2, a + b ** 2, sum * 2]),
    };
  },

  perfect: (caseId, random) => {
    const [exponent, lastRoot] = caseId === 'square' ? [2, 12] : [3, 10];
    const answer = pick(random, 3, lastRoot) ** exponent;
    // The root is rounded before it is raised again, because a fractional exponent isn't exact: 64
    // ** (1 / 3) comes out just below 4.
    const isPerfect = (number: number) => Math.round(number ** (1 / exponent)) ** exponent === number;
    // Steps away from the answer, alternately up by threes and down by twos, and drops numbers
    // that would be right as well, such as 25 beside 16. For the cube 27 the first three left are
    // 30, 25 and 33.
    const others = [1, 2, 3, 4]
      .flatMap((step) => [answer + 3 * step, answer - 2 * step])
      .filter((number) => number > 1 && !isPerfect(number));
    return {
      helpId: 'pow-perfect',
      params: { answer },
      choices: [answer, ...others.slice(0, 3)].map(formatNumber),
      correct: formatNumber(answer),
    };
  },
});
