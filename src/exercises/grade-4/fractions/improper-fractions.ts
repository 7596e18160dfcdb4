/** Fractions of a whole and more: proper or improper, equal to a natural number, and mixed numbers. */
import { oneOf, pick } from '../../core/making/generator-helpers';
import { eitherChoice, groupBuilder, type ModelDraw } from '../../core/making/practice-unit';
import type { RandomSource } from '../../core/numbers/seeded-random';
import {
  buildMixedNumberFromVisual,
  chooseMixedNumberFromVisual,
  convertImproperToMixedNumber,
} from '../../fractions/builders/mixed-number';
import { builtQuestion, coprimeNumerators } from '../../fractions/builders/practice-fractions';
import { wholeChoices } from './fraction-problems';

/**
 * `choose_mixed` has only the small case, so its pictures have 3 or 4 parts to a whole.
 */
export const improperModels = {
  proper: ['proper', 'greater', 'equal-one'],
  whole: ['equal-one', 'multiple'],
  choose_mixed: ['small'],
  build_mixed: ['small', 'large'],
  convert_mixed: ['small', 'large'],
} as const;

export const buildImproper = groupBuilder(improperModels, {
  proper: (caseId, random) => {
    const denominator = pick(random, 2, caseId === 'equal-one' ? 12 : 9);
    // The table holds functions so that only the chosen case draws a number. Plain values would
    // run both draws each time and shift the random numbers that follow.
    const numerator = {
      proper: () => pick(random, 1, denominator - 1),
      // The upper end is one past twice the denominator: for 4 the numerators run from 5 to 9.
      greater: () => pick(random, denominator + 1, 2 * denominator + 1),
      'equal-one': () => denominator,
    }[caseId]();
    return {
      helpId: 'frac-proper',
      params: { numerator, denominator },
      math: { kind: 'fraction', fraction: { numerator, denominator } },
      ...eitherChoice('Propia', 'Impropia', numerator < denominator),
    };
  },

  whole: (caseId, random) => {
    const isOne = caseId === 'equal-one';
    const denominator = pick(random, 2, isOne ? 12 : 9);
    const answer = isOne ? 1 : pick(random, 2, 6);
    // Built from the answer, so the fraction is always worth a natural number. An answer of 3 with
    // denominator 5 gives 15/5, and the mistakes include 10 (subtracting), 15 and 5.
    const numerator = answer * denominator;
    return {
      helpId: 'frac-mixed',
      params: { numerator, denominator },
      math: { kind: 'fraction', fraction: { numerator, denominator } },
      ...wholeChoices(answer, [numerator - denominator, numerator, denominator, answer + 1]),
    };
  },

  choose_mixed: (caseId, random) => picturedMixed('choose_mixed', caseId, 2, random),
  // The third argument is the smallest number of wholes: small pictures show 1 or 2, large ones 2
  // or 3.
  build_mixed: (caseId, random) => picturedMixed('build_mixed', caseId, caseId === 'small' ? 1 : 2, random),

  convert_mixed: (caseId, random) => {
    const isSmall = caseId === 'small';
    const denominator = isSmall ? pick(random, 2, 4) : pick(random, 5, 9);
    const whole = isSmall ? pick(random, 1, 3) : pick(random, 2, 5);
    // The added numerator shares no factor with the denominator, so the result is never a whole
    // number and its fraction part is in lowest terms. Two wholes and 3/5 give 2 × 5 + 3 = 13,
    // that is 13/5.
    const numerator = whole * denominator + oneOf(random, coprimeNumerators(denominator));
    return {
      helpId: 'frac-improper-to-mixed',
      ...builtQuestion('grade4_frac_convert_mixed', caseId, `${numerator}-${denominator}`, (id) =>
        convertImproperToMixedNumber({ id, numerator, denominator, support: 'low' }),
      ),
    };
  },
});

/**
 * Both builders are called with the same arguments, which lets `picturedMixed` select one by model
 * name.
 */
const mixedPictureBuilders = { choose_mixed: chooseMixedNumberFromVisual, build_mixed: buildMixedNumberFromVisual };

/** A picture of `fewest` wholes or one more, and a part. */
function picturedMixed(
  model: keyof typeof mixedPictureBuilders,
  caseId: 'small' | 'large',
  fewest: number,
  random: RandomSource,
): ModelDraw {
  // Decides the shape too: fewer parts for small cases, 5 to 8 for large ones.
  const denominator = caseId === 'small' ? pick(random, 3, 4) : pick(random, 5, 8);
  const numerator = oneOf(random, coprimeNumerators(denominator));
  const whole = pick(random, fewest, fewest + 1);
  // Four parts make a square, 3, 5 or 6 a rectangle, and 7 or 8 a circle. The test for 4 has to
  // come first, or the `<= 6` branch would take it.
  const shape = denominator === 4 ? 'square' : denominator <= 6 ? 'rectangle' : 'circle';
  return {
    helpId: 'frac-mixed',
    ...builtQuestion(`grade4_frac_${model}`, caseId, `${whole}-${numerator}-${denominator}`, (id) =>
      mixedPictureBuilders[model]({ id, shape, whole, numerator, denominator, support: 'low' }),
    ),
  };
}
