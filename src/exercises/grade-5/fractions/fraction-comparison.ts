/** Common denominators, and what they are for: comparing and ordering fractions. Also fractions on the number line. */
import { oneOf, pick } from '../../core/making/generator-helpers';
import { completeChoices, groupBuilder, type ModelDraw } from '../../core/making/practice-unit';
import { lcm } from '../../core/numbers/fraction-math';
import { wholeNumbers } from '../../core/numbers/integers';
import type { RandomSource } from '../../core/numbers/seeded-random';
import { type ComparisonStrategy, compareFractions } from '../../fractions/builders/comparison';
import {
  builtQuestion,
  fractionChoices,
  fractionOfTerms,
  type Terms,
  termsText,
} from '../../fractions/builders/practice-fractions';
import { drawPair, drawProper, wholeChoices } from './fraction-draws';

/**
 * Builds questions that bring two fractions to a common denominator, compare two, order three or
 * read one off a number line. Each builder method draws terms that suit its case id, then derives
 * the right answer and the wrong ones from those same terms. `pairQuestion` supplies the shared
 * part of the two common-denominator models, and `comparison` does so for the two comparing
 * models. Terms stay numerator and denominator pairs throughout, so values are compared by
 * whole-number cross products.
 */
export const compareModels = {
  common_denominator: ['one-multiple', 'coprime', 'shared-factor'],
  reduce: ['one-multiple', 'shared-factor'],
  compare_same: ['same-denominator', 'same-numerator'],
  compare_different: ['small', 'large'],
  order: ['same-denominator', 'different-denominators'],
  number_line: ['small-denominator', 'large-denominator', 'beyond-one'],
} as const;

export const buildCompare = groupBuilder(compareModels, {
  // The least common multiple competes with the product, the larger denominator and the sum: for 4
  // and 6, 12 against 24, 6 and 10. For coprime denominators the product is itself the answer, and
  // where one is a multiple of the other, the larger one is.
  common_denominator: (relation, random) => {
    const pair = drawPair(relation, random);
    const [, first] = pair[0];
    const [, second] = pair[1];
    return {
      ...pairQuestion(pair),
      ...wholeChoices(lcm(first, second), [first * second, Math.max(first, second), first + second]),
    };
  },

  // For 1/4 and 5/6 the answer is 3/12 and 10/12. Wrong pairs keep one or both old numerators, or
  // add to each numerator what its denominator grew by, giving 9/12 and 11/12. The last pair, 6/24
  // and 20/24, has the right values over the product of the denominators. Coprime denominators are
  // no case here, because that pair would then be the answer.
  reduce: (relation, random) => {
    const pair = drawPair(relation, random);
    const [[p, q], [r, s]] = pair;
    const common = lcm(q, s);
    const [left, right] = [(p * common) / q, (r * common) / s];
    const both = (first: number, second: number, denominator = common) =>
      `${first}/${denominator} y ${second}/${denominator}`;
    return {
      ...pairQuestion(pair),
      ...completeChoices(both(left, right), [
        both(p, r),
        both(left, r),
        both(p, right),
        both(p + common - q, r + common - s),
        both(p * s, r * q, q * s),
      ]),
    };
  },

  compare_same: (strategy, random) => {
    if (strategy === 'same-denominator') {
      const denominator = pick(random, 5, 12);
      const a = pick(random, 1, denominator + 3);
      const b = pick(random, 1, denominator + 3);
      // An equal second draw moves one down, or up to 2 when it is 1, so the two numerators differ
      // and stay at least 1.
      const other = b !== a ? b : a === 1 ? 2 : a - 1;
      return comparison('compare_same', strategy, strategy, [a, denominator], [other, denominator]);
    }
    const numerator = pick(random, 2, 7);
    const a = pick(random, numerator + 1, 12);
    const b = pick(random, numerator + 1, 12);
    // The same repair for denominators: one up, or down to 11 at the upper limit of 12. Both stay
    // above the numerator, which is at most 7.
    const other = b !== a ? b : a === 12 ? 11 : a + 1;
    return comparison('compare_same', strategy, strategy, [numerator, a], [numerator, other]);
  },

  compare_different: (size, random) => {
    const [left, right] = drawPair(size === 'small' ? 'one-multiple' : 'shared-factor', random);
    const factor = right[1] / left[1];
    // Equality needs a whole factor between the denominators, which the shared-factor pairs do not
    // have, so it turns up in the small case alone. There 3/4 beside twelfths becomes 9/12. The
    // draw comes before the test, so both sizes take the same number of draws from the random
    // source.
    const isEqual = pick(random, 0, 3) === 0 && Number.isInteger(factor);
    const other: Terms = isEqual ? [left[0] * factor, right[1]] : right;
    return comparison('compare_different', size, 'cross-products', left, other);
  },

  order: (caseId, random) => {
    const drawn = caseId === 'same-denominator' ? partsOfOneWhole(random) : partsOfDifferentWholes(random);
    // Sorts a copy, because the question shows the fractions in the order they were drawn.
    const by = (compare: (a: Terms, b: Terms) => number) => [...drawn].sort(compare).map(termsText).join(' < ');
    const [least = '', middle = '', greatest = ''] = by(byValue).split(' < ');
    // The wrong orders are the reverse, the larger denominator first, the smaller numerator first,
    // and two that move one fraction. For 3/4, 1/6 and 5/8 the answer is 1/6 < 5/8 < 3/4, while
    // sorting by denominator gives 5/8 < 1/6 < 3/4. With one shared denominator both of those
    // sorts fall back on the right order, and the other three still differ from it.
    return {
      helpId: 'fr-order',
      params: { fractions: drawn.map(termsText).join(',') },
      math: { kind: 'fraction-list', fractions: drawn.map(fractionOfTerms) },
      ...completeChoices(by(byValue), [
        by((a, b) => byValue(b, a)),
        by((a, b) => b[1] - a[1] || a[0] - b[0]),
        by((a, b) => a[0] - b[0] || a[1] - b[1]),
        [middle, least, greatest].join(' < '),
        [least, greatest, middle].join(' < '),
      ]),
    };
  },

  number_line: (caseId, random) => {
    const isBeyondOne = caseId === 'beyond-one';
    const denominator = caseId === 'large-denominator' ? pick(random, 5, 8) : pick(random, 2, 4);
    // Beyond one, the line covers two wholes, so it has twice as many intervals, and the numerator
    // lies strictly between the two whole marks.
    const intervalCount = isBeyondOne ? 2 * denominator : denominator;
    const numerator = isBeyondOne
      ? pick(random, denominator + 1, intervalCount - 1)
      : pick(random, 1, intervalCount - 1);
    // The numerator is also the index of the marked point, since each interval is one part of the
    // whole. The first wrong answer miscounts the parts: 5/3 read as 5/6 over both wholes, or 3/5
    // read as 3/6 by counting the marks, not the gaps.
    return {
      helpId: 'fr-number-line',
      params: { numerator, denominator, intervalCount },
      numberLinePresentation: { denominator, intervalCount, markedIndex: numerator, labelMode: 'endpoints' },
      ...fractionChoices(
        [numerator, denominator],
        [
          [numerator, isBeyondOne ? intervalCount : denominator + 1],
          [numerator + 1, denominator],
          [numerator - 1, denominator],
          [numerator + 2, denominator],
          [numerator - 2, denominator],
        ],
      ),
    };
  },
});

function pairQuestion([left, right]: readonly [Terms, Terms]) {
  return {
    helpId: 'fr-common',
    params: { left: termsText(left), right: termsText(right), common: lcm(left[1], right[1]) },
    math: { kind: 'fraction-pair', left: fractionOfTerms(left), right: fractionOfTerms(right) },
  } as const;
}

function comparison(
  model: 'compare_same' | 'compare_different',
  caseId: string,
  strategy: ComparisonStrategy,
  left: Terms,
  right: Terms,
): ModelDraw {
  // Underscores join the terms and a hyphen the fractions, as in 3_4-9_12.
  const key = `${left.join('_')}-${right.join('_')}`;
  const fractions = { left: fractionOfTerms(left), right: fractionOfTerms(right) };
  return {
    helpId: 'fr-compare',
    ...builtQuestion(`grade5_fr_${model}`, caseId, key, (id) =>
      compareFractions({ id, ...fractions, strategy, support: 'low' }),
    ),
  };
}

// Three fractions

const denominatorTriples = [
  [2, 3, 4],
  [3, 4, 6],
  [2, 5, 10],
  [3, 4, 12],
  [2, 3, 6],
  [4, 6, 8],
];

/** Each in lowest terms with a denominator of its own, so no two are equal. */
function partsOfDifferentWholes(random: RandomSource): Terms[] {
  return oneOf(random, denominatorTriples).map((denominator) => drawProper(denominator, random));
}

/**
 * Removes each drawn numerator from the list, so the three fractions differ. The denominator is at
 * least 5, which leaves four or more numerators for three draws.
 */
function partsOfOneWhole(random: RandomSource): Terms[] {
  const denominator = pick(random, 5, 12);
  const numerators = wholeNumbers(1, denominator - 1);
  return [1, 2, 3].map(() => {
    const [numerator = 0] = numerators.splice(pick(random, 0, numerators.length - 1), 1);
    return [numerator, denominator];
  });
}

/**
 * Compares cross products, which avoids rounding. The sign is right because the denominators are
 * positive: 2/3 against 3/4 gives 8 - 9, so 2/3 comes first.
 */
function byValue([a, b]: Terms, [c, d]: Terms): number {
  return a * d - c * b;
}
