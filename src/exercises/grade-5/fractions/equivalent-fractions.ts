/** Fractions of equal value: check them by their cross products, expand them and simplify them. */
import { coin, oneOf, pick } from '../../core/making/generator-helpers';
import { groupBuilder, yesOrNo } from '../../core/making/practice-unit';
import { builtQuestion, fractionOfTerms, type Terms } from '../../fractions/builders/practice-fractions';
import {
  chooseCommonDivisor,
  expandFraction,
  isFractionAlreadySimplified,
  simplifyFraction,
} from '../../fractions/builders/simplification';
import { drawProper, wholeChoices } from './fraction-draws';

/**
 * Builds practice questions about fractions of equal value. The table lists the case ids of each
 * model, and the builder method with the same name turns one case id and a random source into a
 * question. Each method starts from a proper fraction in lowest terms and draws a multiplier for
 * it. Two methods work out their own answers, while the others hand the terms to a shared question
 * builder through `builtQuestion`.
 */
export const equivalentModels = {
  cross_check: ['multiple', 'related'],
  expand: ['factor-2-3'],
  expand_to: ['small', 'large'],
  simplify: ['prime-divisor', 'composite-divisor'],
  is_simplified: ['up-to-20'],
  common_divisor: ['one-digit'],
} as const;

const divisors = { 'prime-divisor': [2, 3, 5], 'composite-divisor': [4, 6, 8, 9, 12] } as const;

export const buildEquivalent = groupBuilder(equivalentModels, {
  cross_check: (caseId, random) => {
    const [numerator, denominator] = drawProper(pick(random, 2, 6), random);
    // An excess of 1 spoils the equality by the smallest step. From 2/3 with factors 1 and 2 it
    // makes 5/6 instead of 4/6, and the cross products 12 and 15 differ by the left denominator.
    // The right factor is at least 2, so the right fraction stays below 1 even then.
    const excess = coin(random) ? 1 : 0;
    const drawn = pick(random, 2, 4);
    // Related fractions are both expanded, so neither comes from the other.
    const [leftFactor, rightFactor] = caseId === 'related' ? [drawn, drawn + pick(random, 1, 2)] : [1, drawn];
    const left: Terms = [numerator * leftFactor, denominator * leftFactor];
    const right: Terms = [numerator * rightFactor + excess, denominator * rightFactor];
    return {
      helpId: 'fr-cross',
      params: {
        leftNumerator: left[0],
        leftDenominator: left[1],
        rightNumerator: right[0],
        rightDenominator: right[1],
      },
      math: { kind: 'fraction-pair', left: fractionOfTerms(left), right: fractionOfTerms(right) },
      ...yesOrNo(excess === 0),
    };
  },

  expand: (caseId, random) => {
    const [numerator, denominator] = drawProper(pick(random, 2, 9), random);
    const factor = pick(random, 2, 3);
    // The factor belongs in the key, because the same fraction can be expanded by 2 or by 3.
    return {
      helpId: 'fr-expand',
      ...builtQuestion('grade5_fr_expand', caseId, `${numerator}-${denominator}-${factor}`, (id) =>
        expandFraction({ id, numerator, denominator, factor, support: 'low' }),
      ),
    };
  },

  expand_to: (size, random) => {
    const isLarge = size === 'large';
    const [numerator, denominator] = drawProper(isLarge ? pick(random, 6, 12) : pick(random, 2, 9), random);
    const factor = isLarge ? pick(random, 5, 9) : pick(random, 3, 6);
    const target = denominator * factor;
    // The wrong numerators are the factor alone, the factor added instead of multiplied, and the
    // increase of the denominator added to the numerator. For 2/3 in twelfths the answer is 8 and
    // these are 4, 6 and 11.
    return {
      helpId: 'fr-expand',
      params: { numerator, denominator, target, factor },
      math: { kind: 'missing-numerator-equality', left: { numerator, denominator }, denominator: target },
      ...wholeChoices(numerator * factor, [factor, numerator + factor, target - denominator + numerator]),
    };
  },

  /** The drawn fraction is in lowest terms, so one division gives it back. */
  simplify: (caseId, random) => {
    // Since the drawn fraction is in lowest terms, the divisor is the greatest common divisor of
    // the expanded terms: 2/3 with 4 gives 8/12. The two terms therefore settle the divisor, and
    // the key can do without it.
    const [numerator, denominator, divisor] = expanded(drawProper(pick(random, 2, 9), random), () =>
      oneOf<number>(random, divisors[caseId]),
    );
    return {
      helpId: 'fr-simplify',
      ...builtQuestion('grade5_fr_simplify', caseId, `${numerator}-${denominator}`, (id) =>
        simplifyFraction({ id, numerator, denominator, divisor, support: 'low' }),
      ),
    };
  },

  is_simplified: (caseId, random) => {
    // A factor of 1 leaves the fraction in lowest terms, while 2 or 3 gives it a common divisor.
    const [numerator, denominator] = expanded(drawProper(pick(random, 3, 10), random), () =>
      coin(random) ? 1 : oneOf(random, [2, 3]),
    );
    return {
      helpId: 'fr-simplify',
      ...builtQuestion('grade5_fr_is_simplified', caseId, `${numerator}-${denominator}`, (id) =>
        isFractionAlreadySimplified({ id, numerator, denominator, support: 'low' }),
      ),
    };
  },

  common_divisor: (caseId, random) => {
    // The factor starts at 2, so the terms share a divisor greater than 1: 3/4 with 6 becomes
    // 18/24.
    const [numerator, denominator] = expanded(drawProper(pick(random, 2, 7), random), () => pick(random, 2, 9));
    return {
      helpId: 'fr-simplify',
      ...builtQuestion('grade5_fr_common_divisor', caseId, `${numerator}-${denominator}`, (id) =>
        chooseCommonDivisor({ id, numerator, denominator, support: 'low' }),
      ),
    };
  },
});

/**
 * Returns the factor as a third element, for callers that need the divisor which undoes the
 * expansion.
 */
function expanded([numerator, denominator]: Terms, drawFactor: () => number) {
  const factor = drawFactor();
  return [numerator * factor, denominator * factor, factor] as const;
}
