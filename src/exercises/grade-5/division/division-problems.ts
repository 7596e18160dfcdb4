/** Grade 5 exercises that divide to find something out: averages, equations, unequal parts and full boxes. */

import { coin, oneOf, pick } from '../../core/making/generator-helpers';
import { groupBuilder } from '../../core/making/practice-unit';
import type { RandomSource } from '../../core/numbers/seeded-random';
import { withFourQuotients } from '../number-choices';

/**
 * Case ids by model; the builders below compare and look up these exact strings.
 */
export const problemsModels = {
  average: ['three-values', 'five-values', 'approximate'],
  average_story: ['three-days', 'four-days'],
  equation: ['product', 'plus', 'minus'],
  parts: ['smaller', 'larger'],
  share: ['full', 'needed'],
} as const;

export const buildProblems = groupBuilder(problemsModels, {
  average: (caseId, random) => {
    if (caseId === 'approximate') {
      const average = pick(random, 21, 35);
      // The call for three numbers returns three. The zeros merely satisfy the type of an array
      // element.
      const [first = 0, second = 0, last = 0] = valuesAround(average, 3, 6, random);
      // The average lies a third above the answer or below it: dropping the remainder is right in half of the cases.
      const excess = coin(random) ? 1 : -1;
      // Moving just the last value shifts the sum by 1. Around 25 the sum is 76 or 74, and both
      // 25.33 and 24.67 round to 25. Dropping the remainder of 74 : 3 gives 24, which is then
      // average + excess, the first mistake.
      const values = [first, second, last + excess];
      const sum = 3 * average + excess;
      return {
        helpId: 'avg-approx',
        params: { values: values.join(), sum, count: 3, average },
        data: values.join('; '),
        ...withFourQuotients(average, [average + excess, average + 2 * excess, sum]),
      };
    }
    const isShort = caseId === 'three-values';
    const count = isShort ? 3 : 5;
    const average = isShort ? pick(random, 12, 20) : pick(random, 40, 60);
    const values = valuesAround(average, count, isShort ? 5 : 9, random);
    const sum = count * average;
    // The second mistake divides by one value too few: for 3 values around 15 the sum is 45, and
    // 45 / 2 rounds to 23.
    return {
      helpId: 'avg-what',
      params: { values: values.join(), sum, count, average },
      data: values.join('; '),
      ...withFourQuotients(average, [sum, Math.round(sum / (count - 1)), average + 1]),
    };
  },

  average_story: (caseId, random) => {
    const isShort = caseId === 'three-days';
    const days = isShort ? 3 : 4;
    const average = isShort ? pick(random, 20, 40) : pick(random, 40, 90);
    const values = valuesAround(average, days, 8, random);
    const sum = days * average;
    // Drawn after the values. With a seeded source, moving this draw would change the numbers of
    // the questions.
    const storyContext = oneOf(random, ['bakery', 'harvest']);
    return {
      helpId: 'avg-what',
      caseId: `${caseId}:${storyContext}`,
      params: { storyContext, values: values.join(), sum, days, average },
      data: values.join('; '),
      ...withFourQuotients(average, [sum, Math.round(sum / (days + 1)), average + 2]),
    };
  },

  equation: (caseId, random) => {
    const factor = pick(random, 3, 9);
    const value = pick(random, 4, 15);
    const extra = pick(random, 1, 9);
    const product = factor * value;
    // Each case pairs its equation with its mistakes. In 5 · x + 2 = 42, dividing without first
    // taking 2 away rounds to 8, the right answer itself, so that mistake can coincide with it;
    // the options then are 8, 40, 9 and 18.
    const [data, mistakes] = {
      product: [`${factor} · x = ${product}`, [product - factor, product * factor, value + 1]] as const,
      plus: [
        `${factor} · x + ${extra} = ${product + extra}`,
        [Math.round((product + extra) / factor), product, value + 1],
      ] as const,
      minus: [
        `${factor} · x − ${extra} = ${product - extra}`,
        [Math.floor((product - extra) / factor), product, value - 1],
      ] as const,
    }[caseId];
    return {
      helpId: 'avg-equation',
      params: { factor, value, extra },
      data,
      ...withFourQuotients(value, mistakes),
    };
  },

  parts: (caseId, random) => {
    const times = pick(random, 2, 5);
    const smaller = pick(random, 6, 40);
    const larger = times * smaller;
    // The total holds times + 1 smaller parts. With 3 times and 12 the parts are 12 and 36 and the
    // total is 48; the mistake of dividing by 3 gives 16.
    const total = smaller + larger;
    const storyContext = oneOf(random, ['stamps', 'shelves']);
    const [asked, other] = caseId === 'smaller' ? [smaller, larger] : [larger, smaller];
    return {
      helpId: 'avg-parts',
      caseId: `${caseId}:${storyContext}`,
      params: { storyContext, times, total, smaller, larger },
      ...withFourQuotients(asked, [Math.round(total / times), other, total - times]),
    };
  },

  share: (caseId, random) => {
    const size = pick(random, 4, 9);
    const quotient = pick(random, 5, 15);
    // Never 0, so the full boxes and the boxes needed differ by exactly one. With 53 in boxes of
    // 6, 8 are full and 9 are needed; each count is the first mistake for the other question.
    const remainder = pick(random, 1, size - 1);
    const total = size * quotient + remainder;
    const storyContext = oneOf(random, ['eggs', 'boats']);
    const [asked, other] = caseId === 'full' ? [quotient, quotient + 1] : [quotient + 1, quotient];
    return {
      helpId: 'avg-share',
      caseId: `${caseId}:${storyContext}`,
      params: { storyContext, size, total, quotient, remainder },
      ...withFourQuotients(asked, [other, remainder, total - size]),
    };
  },
});

/** Numbers with exactly this average. The last one makes up for what the others are off. */
function valuesAround(average: number, count: number, spread: number, random: RandomSource): number[] {
  // Only count - 1 offsets are free. Around 20, offsets 3 and -5 give 23 and 15, and the last
  // value must be 22 to reach 60. It can lie (count - 1) · spread away, so callers keep that below
  // the average: with five values, 4 · 9 = 36 against at least 40. Otherwise a value could fall to
  // zero or below.
  const offsets = Array.from({ length: count - 1 }, () => pick(random, -spread, spread));
  const last = offsets.reduce((rest, offset) => rest - offset, average);
  return [...offsets.map((offset) => average + offset), last];
}
