/** Multiplying and dividing fractions, and the reciprocal that division needs. Answers are in lowest terms. */
import { oneOf, pick } from '../../core/making/generator-helpers';
import { groupBuilder } from '../../core/making/practice-unit';
import type { RandomSource } from '../../core/numbers/seeded-random';
import {
  coprimeNumerators,
  fractionChoices,
  fractionOfTerms,
  type Terms,
  termsText,
} from '../../fractions/builders/practice-fractions';
import { drawProper, reduced } from './fraction-draws';

/**
 * Builds questions on products, quotients and reciprocals of fractions. Products and quotients of
 * two fractions come from fixed tables sorted by whether the raw result can be reduced, while the
 * other operands are drawn at random. Each method computes the answer from the terms and passes it
 * to `fractionChoices` with wrong results made from the same terms. The tables are parsed by
 * `operands` when the module loads, which works above its definition because function declarations
 * are hoisted.
 */
export const multiplyModels = {
  multiply_natural: ['proper-result', 'improper-result'],
  multiply: ['no-simplify', 'simplify'],
  reciprocal: ['fraction', 'natural', 'mixed'],
  divide: ['by-fraction', 'by-natural', 'simplify'],
  product_one: ['fraction'],
} as const;

/**
 * The rows must fit their key: 2/3 · 4/5 gives 8/15, already in lowest terms, while 5/6 · 9/10
 * gives 45/60 and has to be reduced. A new row needs the same check.
 */
const factors = {
  'no-simplify': operands('2/3 4/5, 1/2 3/5, 3/4 5/7, 2/5 3/7, 1/3 2/7, 3/5 1/4, 5/6 1/7'),
  simplify: operands('5/6 9/10, 3/4 2/9, 4/9 3/8, 2/7 7/10, 5/8 4/15, 3/10 5/6, 6/7 7/9'),
};

/**
 * Sorted by the quotient: 3/4 : 2/5 gives 15/8 at once, while 3/4 : 9/10 gives 30/36 first.
 */
const dividends = {
  'by-fraction': operands('3/4 2/5, 1/2 3/5, 2/3 5/7, 4/5 3/7, 1/3 2/5, 5/6 2/7'),
  simplify: operands('3/4 9/10, 2/3 4/9, 5/6 10/9, 4/7 8/21, 3/8 9/16, 6/5 9/10'),
};

function operands(rows: string): [Terms, Terms][] {
  return rows.split(', ').map((row) => {
    // Splitting at slashes and spaces turns "2/3 4/5" into 2, 3, 4 and 5. Rows must be separated
    // by a comma and exactly one space.
    const [p = 0, q = 0, r = 0, s = 0] = row.split(/[ /]/).map(Number);
    return [
      [p, q],
      [r, s],
    ];
  });
}

export const buildMultiply = groupBuilder(multiplyModels, {
  multiply_natural: (caseId, random) => {
    const denominator = pick(random, 5, 9);
    const numerators = coprimeNumerators(denominator);
    const isProper = caseId === 'proper-result';
    // A proper result needs a numerator below half the denominator, so that a factor of 2 still
    // stays under 1.
    const numerator = oneOf(random, isProper ? numerators.filter((each) => 2 * each < denominator) : numerators);
    const fits = Math.floor(denominator / numerator);
    // For 2/7 the proper case draws 2 or 3, at most 6/7. The improper case draws 4 to 6, since
    // three times 2/7 still fits into 1.
    const factor = isProper
      ? pick(random, 2, Math.max(2, Math.floor((denominator - 1) / numerator)))
      : pick(random, fits + 1, fits + 3);
    const product = numerator * factor;
    // The first wrong choice multiplies both terms, which only expands the fraction: 2/7 times 3
    // would become 6/21.
    return {
      helpId: 'fr-multiply',
      params: { factor, numerator, denominator },
      math: { kind: 'fraction-expression', left: factor, operator: '·', right: { numerator, denominator } },
      ...fractionChoices(reduced([product, denominator]), [
        [product, denominator * factor],
        [numerator + factor, denominator],
        [numerator, denominator * factor],
        [product + 1, denominator],
      ]),
    };
  },

  multiply: (caseId, random) => {
    const [left, right] = oneOf(random, factors[caseId]);
    const [[p, q], [r, s]] = [left, right];
    const answer = reduced([p * r, q * s]);
    // For 2/3 · 4/5 the answer is 8/15. The wrong choices multiply crosswise (5/6), add the terms
    // (6/8), forget the second denominator (8/3) or miss the numerator by one (9/15).
    return {
      helpId: 'fr-multiply',
      params: { left: termsText(left), right: termsText(right) },
      math: { kind: 'fraction-expression', left: fractionOfTerms(left), operator: '·', right: fractionOfTerms(right) },
      ...fractionChoices(answer, [reduced([p * s, q * r]), [p + r, q + s], [p * r, q], [answer[0] + 1, answer[1]]]),
    };
  },

  reciprocal: (caseId, random) => {
    const helpId = 'fr-reciprocal';
    if (caseId === 'natural') {
      const value = pick(random, 2, 12);
      return {
        helpId,
        params: { value },
        data: String(value),
        ...fractionChoices(
          [1, value],
          [
            [value, 1],
            [value, value + 1],
            [1, value + 1],
            [2, value],
          ],
        ),
      };
    }
    const [numerator, denominator] = drawSeveralParts(random);
    if (caseId === 'mixed') {
      const whole = pick(random, 1, 4);
      // The mixed number must become one fraction before it is turned over: 2 3/4 is 11/4, so the
      // reciprocal is 4/11. Turning over just the fraction part gives the wrong choice 4/3.
      const improper = whole * denominator + numerator;
      return {
        helpId,
        params: { whole, numerator, denominator },
        math: { kind: 'mixed-number', value: { whole, numerator, denominator } },
        ...fractionChoices(
          [denominator, improper],
          [
            [denominator, numerator],
            [improper, denominator],
            [denominator * whole + 1, numerator],
            [1, improper],
          ],
        ),
      };
    }
    return {
      helpId,
      params: { numerator, denominator },
      math: { kind: 'fraction', fraction: { numerator, denominator } },
      ...fractionChoices(
        [denominator, numerator],
        [
          [1, numerator * denominator],
          [numerator + 1, denominator + 1],
          [denominator - numerator, denominator],
          [numerator, 2 * denominator],
        ],
      ),
    };
  },

  divide: (caseId, random) => {
    // The tables have no row for whole divisors, so that case is drawn. Its divisor has the
    // denominator 1, which the code below uses to show it as a plain number.
    const [left, right] = caseId === 'by-natural' ? byNatural(random) : oneOf(random, dividends[caseId]);
    const [[p, q], [r, s]] = [left, right];
    // Multiplies by the reciprocal of the divisor: 3/4 : 2/5 is 15/8. The wrong choices multiply
    // without turning it over (3/10), turn over the dividend instead (8/15) or add one to the
    // numerator (16/8).
    const answer = reduced([p * s, q * r]);
    return {
      helpId: 'fr-divide',
      params: { left: termsText(left), right: s === 1 ? String(r) : termsText(right) },
      math: {
        kind: 'fraction-expression',
        left: fractionOfTerms(left),
        operator: ':',
        right: s === 1 ? r : fractionOfTerms(right),
      },
      ...fractionChoices(answer, [reduced([p * r, q * s]), reduced([q * r, p * s]), [answer[0] + 1, answer[1]]]),
    };
  },

  // The factor that makes the product 1 is the reciprocal. One wrong choice completes the sum to 1
  // instead: for 3/5 the answer is 5/3, and 2/5 is what adding would need.
  product_one: (_, random) => {
    const [numerator, denominator] = drawSeveralParts(random);
    return {
      helpId: 'fr-reciprocal',
      params: { numerator, denominator },
      math: { kind: 'fraction', fraction: { numerator, denominator } },
      ...fractionChoices(
        [denominator, numerator],
        [
          [numerator, denominator],
          [denominator - numerator, denominator],
          [1, denominator],
          [denominator, numerator + 1],
        ],
      ),
    };
  },
});

/** A proper fraction in lowest terms, but no unit fraction: its reciprocal is no whole number. */
function drawSeveralParts(random: RandomSource): Terms {
  // Starts at 3, because a denominator of 2 has no proper numerator above 1.
  const denominator = pick(random, 3, 9);
  return [oneOf(random, coprimeNumerators(denominator, 2)), denominator];
}

/** A fraction and a whole number of parts of 1. */
function byNatural(random: RandomSource): readonly [Terms, Terms] {
  const dividend = drawProper(pick(random, 2, 7), random);
  return [dividend, [pick(random, 2, 5), 1]];
}
