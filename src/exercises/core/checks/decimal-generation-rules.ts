/** Bounds of the decimal notation exercises: generators draw within them, and the family check enforces them. */
import type { AnswerPolicy } from '../record/exercise';

/** What stands out in a decimal: its whole part, or where its zeros or equal digits are. */
export type DecimalCategory =
  | 'below-one'
  | 'above-one'
  | 'ordinary'
  | 'leading-fractional-zero'
  | 'trailing-zero'
  | 'internal-zero'
  | 'repeated-digits';

interface DecimalGenerationRule {
  /** Decimal places that an exercise may have. */
  scales: number[];
  /** Largest whole part in practice. */
  maximumWhole: number;
  maximumValueExclusive: number;
  categories: DecimalCategory[];
  answerPolicy: AnswerPolicy;
  /** Where the number of places of the typed answer comes from. */
  requiredScale?: string;
  optionCount?: number | 'not-applicable';
  correctCount?: number;
  numberBankTokens?: number;
  /** Fields that the learner fills. */
  inputFields?: number;
}

export const decimalGenerationRules = {
  decimal_fraction_to_decimal: {
    scales: [1, 2, 3],
    maximumWhole: 9,
    maximumValueExclusive: 10_000,
    categories: ['below-one', 'above-one', 'leading-fractional-zero', 'trailing-zero', 'internal-zero'],
    answerPolicy: 'EXACT',
    requiredScale: 'denominator exponent',
    optionCount: 'not-applicable',
    inputFields: 1,
  },
  decimal_to_decimal_fraction: {
    scales: [1, 2, 3],
    maximumWhole: 9,
    maximumValueExclusive: 10_000,
    categories: ['below-one', 'above-one', 'leading-fractional-zero', 'trailing-zero', 'internal-zero'],
    answerPolicy: 'EXACT',
    numberBankTokens: 6,
    inputFields: 2,
  },
  identify_decimal_place_digit: {
    scales: [1, 2, 3, 4],
    maximumWhole: 9999,
    maximumValueExclusive: 10_000,
    categories: ['below-one', 'above-one', 'ordinary', 'leading-fractional-zero', 'trailing-zero', 'repeated-digits'],
    answerPolicy: 'EXACT',
    optionCount: 4,
    correctCount: 1,
  },
} satisfies Record<string, DecimalGenerationRule>;
