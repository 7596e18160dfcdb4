/** Fractions compared with 1 and with each other, and fractions of equal value. */
import { coin, oneOf, pick } from '../../core/making/generator-helpers';
import { groupBuilder, type ModelDraw } from '../../core/making/practice-unit';
import { type ComparisonStrategy, classifyProperImproper, compareFractions } from '../../fractions/builders/comparison';
import { buildEquivalentFractionMissingValue, matchEquivalentFraction } from '../../fractions/builders/equivalence';
import {
  builtQuestion,
  coprimeNumerators,
  fractionOfTerms,
  type Terms,
} from '../../fractions/builders/practice-fractions';

/**
 * The case names steer the draws in `buildCompare`. Those of `missing_equivalent` go further: the
 * name itself is handed to the builder as `missing`, the term that is left blank.
 */
export const compareModels = {
  compare_one: ['less', 'greater'],
  same_denominator: ['small', 'large'],
  same_numerator: ['unit', 'non-unit'],
  proper_vs_improper: ['different-denominators'],
  match_equivalent: ['factor-2-3'],
  missing_equivalent: ['numerator', 'denominator'],
} as const;

export const buildCompare = groupBuilder(compareModels, {
  compare_one: (caseId, random) => {
    const denominator = pick(random, 2, 9);
    // Neither range contains the denominator itself, so the fraction never equals 1. With
    // denominator 5, 'less' gives 1/5 to 4/5 and 'greater' gives 6/5 to 10/5.
    const numerator =
      caseId === 'less' ? pick(random, 1, denominator - 1) : pick(random, denominator + 1, 2 * denominator);
    return {
      helpId: 'frac-compare-one',
      ...builtQuestion('grade4_frac_compare_one', caseId, `${numerator}-${denominator}`, (id) =>
        classifyProperImproper(id, { numerator, denominator }),
      ),
    };
  },

  same_denominator: (caseId, random) => {
    const denominator = caseId === 'small' ? pick(random, 3, 6) : pick(random, 7, 12);
    // Reaching 2 past the denominator lets some of these fractions be greater than 1: with
    // denominator 6 the numerators run from 1 to 8.
    const a = pick(random, 1, denominator + 2);
    const b = pick(random, 1, denominator + 2);
    // Two equal draws would leave nothing to compare, so the second moves one step down, or up to
    // 2 when there is no room below: 4 and 4 become 4 and 3, while 1 and 1 become 1 and 2. Both
    // stay within the drawn range.
    const other = b !== a ? b : a === 1 ? 2 : a - 1;
    return comparison('same_denominator', caseId, [a, denominator], [other, denominator]);
  },

  same_numerator: (caseId, random) => {
    const numerator = caseId === 'unit' ? 1 : pick(random, 2, 5);
    // Starting at numerator + 1 keeps both fractions below 1.
    const a = pick(random, numerator + 1, 10);
    const b = pick(random, numerator + 1, 10);
    // Equal denominators are parted by one step down, except at the lower end of the range, where
    // the step goes up. With numerator 3, a pair of 7s becomes 7 and 6, and a pair of 4s becomes 4
    // and 5.
    const other = b !== a ? b : a === numerator + 1 ? a + 1 : a - 1;
    return comparison('same_numerator', caseId, [numerator, a], [numerator, other]);
  },

  proper_vs_improper: (caseId, random) => {
    const properDenominator = pick(random, 3, 9);
    const proper: Terms = [pick(random, 1, properDenominator - 1), properDenominator];
    const drawn = pick(random, 2, 8);
    // Equal denominators would turn this into a question of the `same_denominator` kind, so a
    // clash moves one up: a drawn 5 beside a proper fraction in fifths becomes 6.
    const denominator = drawn === properDenominator ? drawn + 1 : drawn;
    const numerator = pick(random, denominator + 1, 2 * denominator);
    // Equal numerators are avoided too. Beside 4/8, a drawn 4/3 becomes 5/3; adding 1 can only
    // leave the fraction greater than 1.
    const improper: Terms = [numerator === proper[0] ? numerator + 1 : numerator, denominator];
    // The coin decides which side the improper fraction stands on, so its place does not give the
    // answer away.
    return coin(random)
      ? comparison('proper_vs_improper', caseId, improper, proper)
      : comparison('proper_vs_improper', caseId, proper, improper);
  },

  match_equivalent: (caseId, random) => {
    const denominator = pick(random, 2, 6);
    // The starting fraction is in lowest terms, and `factor` expands it: 3/4 with factor 3
    // corresponds to 9/12.
    const numerator = oneOf(random, coprimeNumerators(denominator));
    const factor = pick(random, 2, 3);
    return {
      helpId: 'frac-equivalent',
      ...builtQuestion('grade4_frac_match_equivalent', caseId, `${numerator}-${denominator}-${factor}`, (id) =>
        matchEquivalentFraction({ id, numerator, denominator, factor, support: 'low' }),
      ),
    };
  },

  missing_equivalent: (missing, random) => {
    // The table holds only products that make a good picture. Denominator 3 goes with factors 2
    // and 4 but not 3, because 9 parts is not among the allowed totals.
    const [numerator, denominator, factor] = oneOf(random, equivalentPairs);
    const expanded: Terms = [numerator * factor, denominator * factor];
    // Both sides share one kind of picture. More than 8 parts always gives a rectangle, and then
    // the coin is not tossed at all, so the number of random draws depends on the pair.
    const kind = expanded[1] > 8 || coin(random) ? 'rectangle' : 'circle';
    const side = (terms: Terms) => ({ fraction: fractionOfTerms(terms), visual: picture(kind, terms[1]) });
    // The kind of picture and the missing term belong to the key, because the same three numbers
    // can give questions that differ in just those two.
    const key = `${numerator}-${denominator}-${factor}-${kind}-${missing}`;
    return {
      helpId: 'frac-equivalent',
      ...builtQuestion('grade4_frac_missing_equivalent', missing, key, (id) =>
        buildEquivalentFractionMissingValue({
          id,
          left: side([numerator, denominator]),
          right: side(expanded),
          missing,
          support: 'low',
        }),
      ),
    };
  },
});

/**
 * `satisfies` checks each strategy name yet keeps the exact keys, so `comparison` accepts only
 * these three models.
 */
const comparisons = {
  same_denominator: { strategy: 'same-denominator', helpId: 'frac-compare-same' },
  same_numerator: { strategy: 'same-numerator', helpId: 'frac-compare-same' },
  proper_vs_improper: { strategy: 'cross-products', helpId: 'frac-compare-one' },
} satisfies Record<string, { strategy: ComparisonStrategy; helpId: string }>;

/**
 * Shared last step of the three models that set two fractions side by side. The key joins the four
 * terms in the order shown, so 2/5 against 4/5 gives `2-5-4-5`, and swapping the sides gives
 * another key.
 */
function comparison(model: keyof typeof comparisons, caseId: string, left: Terms, right: Terms): ModelDraw {
  const { strategy, helpId } = comparisons[model];
  const [leftFraction, rightFraction] = [fractionOfTerms(left), fractionOfTerms(right)];
  return {
    helpId,
    ...builtQuestion(`grade4_frac_${model}`, caseId, [...left, ...right].join('-'), (id) =>
      compareFractions({ id, left: leftFraction, right: rightFraction, strategy, support: 'low' }),
    ),
  };
}

/** A fraction in lowest terms and a factor that give 4, 6, 8 or 12 parts: as many as a picture shows well. */
const equivalentPairs = [2, 3, 4, 6].flatMap((denominator) =>
  [2, 3, 4]
    .filter((factor) => [4, 6, 8, 12].includes(denominator * factor))
    .flatMap((factor) => coprimeNumerators(denominator).map((numerator) => [numerator, denominator, factor] as const)),
);

/**
 * A circle is described by its number of parts, a rectangle by a single row with one column for
 * each part. `as const` keeps `kind` a literal type, so the two shapes stay distinguishable.
 */
function picture(kind: 'circle' | 'rectangle', parts: number) {
  return kind === 'circle' ? ({ kind, totalParts: parts } as const) : ({ kind, rows: 1, columns: parts } as const);
}
