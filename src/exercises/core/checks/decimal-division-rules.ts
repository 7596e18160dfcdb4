/** Bounds of the exercises that divide decimals: generators draw within them, and the family check enforces them. */
import type { AnswerPolicy } from '../record/exercise';

/** By the exact quotient: below 1, from 1 to 10, above 10, or a whole number. */
export type DivisionCategory = 'below-one' | 'one-to-ten' | 'above-ten' | 'integer';

interface DecimalDivisionRule {
  /** Range of a natural divisor. */
  divisor?: [number, number];
  /** Powers of ten that may make the divisor natural. */
  exponents?: number[];
  /** Largest values; those of the transformed divisor and of all scales are included, the others are not. */
  maximumDivisor?: number;
  maximumDivisorScale?: number;
  maximumDividend: number;
  maximumDividendScale: number;
  maximumTransformedDividend?: number;
  maximumTransformedDivisor?: number;
  maximumQuotient?: number;
  practiceMaximumQuotientExclusive?: number;
  maximumQuotientScale?: number;
  categories?: DivisionCategory[];
  /** Largest divisor coefficient in practice, for the exponents 1, 2 and 3. */
  practiceDivisorCoefficientMaxima?: number[];
  /** Decimal places of a practice quotient, for the exponents 1, 2 and 3. */
  quotientScalesByExponent?: number[][];
  answerPolicy: AnswerPolicy;
  interaction: 'decimal-input' | 'multiple-choice';
  optionCount: number | 'not-applicable';
  correctCount?: number;
}

export const decimalDivisionRules = {
  divide_decimal_by_natural: {
    divisor: [2, 32],
    maximumDividend: 10_000,
    maximumDividendScale: 3,
    maximumQuotient: 1000,
    practiceMaximumQuotientExclusive: 100,
    maximumQuotientScale: 3,
    categories: ['below-one', 'one-to-ten', 'above-ten', 'integer'],
    answerPolicy: 'MATHEMATICALLY_EQUIVALENT',
    interaction: 'decimal-input',
    optionCount: 'not-applicable',
  },
  transform_decimal_division: {
    exponents: [1, 2, 3],
    maximumDivisor: 100,
    maximumDivisorScale: 3,
    maximumDividend: 10_000,
    maximumDividendScale: 4,
    maximumTransformedDividend: 100_000,
    maximumTransformedDivisor: 999,
    answerPolicy: 'EXACT',
    interaction: 'multiple-choice',
    optionCount: 4,
    correctCount: 1,
  },
  divide_decimal_by_decimal: {
    exponents: [1, 2, 3],
    maximumDivisor: 100,
    maximumDivisorScale: 3,
    maximumDividend: 10_000,
    maximumDividendScale: 4,
    maximumTransformedDividend: 100_000,
    maximumTransformedDivisor: 999,
    maximumQuotient: 1000,
    practiceMaximumQuotientExclusive: 100,
    maximumQuotientScale: 3,
    categories: ['below-one', 'one-to-ten', 'above-ten', 'integer'],
    practiceDivisorCoefficientMaxima: [99, 999, 999],
    quotientScalesByExponent: [
      [0, 1, 2, 3],
      [0, 1, 2],
      [0, 1],
    ],
    answerPolicy: 'MATHEMATICALLY_EQUIVALENT',
    interaction: 'decimal-input',
    optionCount: 'not-applicable',
  },
} satisfies Record<string, DecimalDivisionRule>;

export type DecimalDivisionModel = keyof typeof decimalDivisionRules;
