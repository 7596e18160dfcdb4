/**
 * The fractions whose decimals can be asked for, sorted by what their division gives. There are some thirty thousand:
 * they are listed when a practice first needs them, and none of them is divided out.
 */
import { rationalDecimalRules } from '../../core/checks/rational-decimal-rules';
import { once } from '../../core/making/once';
import { gcd } from '../../core/numbers/fraction-math';
import { wholeNumbers } from '../../core/numbers/integers';
import { analyzeRational } from '../../core/numbers/rational-decimal-analysis';
import type { FractionValue } from '../../core/numbers/values';

export interface RationalDomain {
  /** As written, not always in lowest terms. */
  all: readonly FractionValue[];
  /** By category: first the fractions below one, then the others. */
  groups: ReadonlyMap<string, readonly [FractionValue[], FractionValue[]]>;
}

export const rationalDomains = {
  /** Fractions that children meet: halves, quarters, fifths, eighths, in lowest terms and not far above one. */
  fraction_to_decimal: once(() => {
    const { practiceDenominators, practiceMaximumWholePart, practiceMaximumNumeratorByDenominator } =
      rationalDecimalRules.fraction_to_decimal;
    const largest: Readonly<Record<number, number>> = practiceMaximumNumeratorByDenominator;
    const familiar = fractionsOver(
      practiceDenominators,
      ({ numerator, denominator }) =>
        gcd(numerator, denominator) === 1 &&
        numerator < (practiceMaximumWholePart + 1) * denominator &&
        numerator <= (largest[denominator] ?? numerator),
    );
    return grouped(familiar, () => ['finite']);
  }),

  classify_decimal_result: once(() =>
    grouped(writtenFractions(), (fraction) => {
      if (shapeOf(fraction).period > 0) return ['periodic'];
      // The division 6 : 24 ends, although the denominator has the factor 3.
      return shapeOf({ numerator: 1, denominator: fraction.denominator }).period > 0
        ? ['finite', 'cancel']
        : ['finite'];
    }),
  ),

  /** At most two digits before the period, and four in it. */
  identify_period: once(() => {
    const short = writtenFractions().filter((fraction) => {
      const { prefix, period } = shapeOf(fraction);
      return period > 0 && prefix <= 2 && period <= 4;
    });
    // No smaller denominator gives a period of four digits after others.
    const mixed = fractionsOver([202, 404], (fraction) => {
      const { prefix, period } = shapeOf(fraction);
      return period === 4 && prefix > 0;
    });
    return grouped([...short, ...mixed], (fraction) => [periodVariant(shapeOf(fraction))]);
  }),
} satisfies Record<keyof typeof rationalDecimalRules, () => RationalDomain>;

/** Finite decimals of at most three places, and periodic ones of short blocks. */
const writtenFractions = once(() => {
  const { denominator, maximumFiniteScale, maximumPrefix, maximumPeriod } =
    rationalDecimalRules.classify_decimal_result;
  return fractionsOver(wholeNumbers(...denominator), (fraction) => {
    const { prefix, period } = shapeOf(fraction);
    return period === 0 ? prefix <= maximumFiniteScale : prefix <= maximumPrefix && period <= maximumPeriod;
  });
});

/** Those that stay below ten and are accepted. */
function fractionsOver(
  denominators: readonly number[],
  accepts: (fraction: FractionValue) => boolean,
): FractionValue[] {
  const fractions: FractionValue[] = [];
  for (const denominator of denominators) {
    for (let numerator = 1; numerator < 10 * denominator; numerator += 1) {
      const fraction = { numerator, denominator };
      if (accepts(fraction)) fractions.push(fraction);
    }
  }
  return fractions;
}

function grouped(all: FractionValue[], categoriesOf: (fraction: FractionValue) => string[]): RationalDomain {
  const groups = new Map<string, [FractionValue[], FractionValue[]]>();
  for (const fraction of all) {
    for (const category of categoriesOf(fraction)) {
      const group = groups.get(category) ?? [[], []];
      groups.set(category, group);
      group[fraction.numerator < fraction.denominator ? 0 : 1].push(fraction);
    }
  }
  return { all, groups };
}

/** How many digits a decimal has before its period and in it. */
interface DecimalShape {
  prefix: number;
  period: number;
}

/** "1-pure" for 0,(3), "1-mixed" for 0,1(6), "3-any" for periods of three digits whatever comes before them. */
export function periodVariant({ prefix, period }: DecimalShape): string {
  if (period >= 3) return `${period}-any`;
  return `${period}-${prefix > 0 ? 'mixed' : 'pure'}`;
}

/** By denominator, then by what the numerator leaves over the last whole. */
const shapes = new Map<number, readonly DecimalShape[]>();

export function shapeOf({ numerator, denominator }: FractionValue): DecimalShape {
  const known = shapes.get(denominator) ?? shapesOver(denominator);
  shapes.set(denominator, known);
  return known[numerator % denominator]!;
}

/** In lowest terms the denominator alone decides the shape, so few divisions serve for all numerators. */
function shapesOver(denominator: number): DecimalShape[] {
  const byReduced = new Map<number, DecimalShape>();
  return Array.from({ length: denominator }, (_, rest) => {
    const reduced = denominator / gcd(rest, denominator);
    const shape = byReduced.get(reduced) ?? dividedShape(reduced);
    byReduced.set(reduced, shape);
    return shape;
  });
}

function dividedShape(denominator: number): DecimalShape {
  const { nonRepeatingDigits, repeatingDigits } = analyzeRational({ numerator: 1, denominator });
  return { prefix: nonRepeatingDigits.length, period: repeatingDigits.length };
}
