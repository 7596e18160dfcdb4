/** Bounds of the exercises that turn a fraction into a decimal: generators draw within them, the family check enforces them. */
import type { AnswerPolicy } from '../record/exercise';

/** The kind of decimal, or for periods their length and whether other digits come before them. */
export type RationalDecimalCategory =
  'finite' | 'periodic' | '1-pure' | '2-pure' | '1-mixed' | '2-mixed' | '3-any' | '4-any';

interface RationalDecimalRule {
  /** Range of the source denominator. */
  denominator: [number, number];
  /** Range of the whole part of the value. */
  whole: [number, number];
  maximumFiniteScale: number;
  /** Most digits before the period, and in it. */
  maximumPrefix: number;
  maximumPeriod: number;
  practiceDenominators?: number[];
  practiceMaximumWholePart?: number;
  practiceMaximumNumeratorByDenominator?: Record<number, number>;
  practiceRequiresReducedFraction?: true;
  categories: RationalDecimalCategory[];
  optionCount: number;
  correctCount: number;
  answerPolicy: AnswerPolicy;
  /** How the decimal is written out for the learner. */
  presentation?: string;
}

export const rationalDecimalRules = {
  fraction_to_decimal: {
    denominator: [2, 101],
    whole: [0, 9],
    maximumFiniteScale: 3,
    maximumPrefix: 3,
    maximumPeriod: 6,
    practiceDenominators: [2, 4, 5, 8, 10, 20, 25],
    practiceMaximumWholePart: 2,
    practiceMaximumNumeratorByDenominator: { 8: 15, 25: 50 },
    practiceRequiresReducedFraction: true,
    categories: ['finite'],
    optionCount: 4,
    correctCount: 1,
    answerPolicy: 'MATHEMATICALLY_EQUIVALENT',
  },
  classify_decimal_result: {
    denominator: [2, 101],
    whole: [0, 9],
    maximumFiniteScale: 3,
    maximumPrefix: 3,
    maximumPeriod: 6,
    categories: ['finite', 'periodic'],
    optionCount: 2,
    correctCount: 1,
    answerPolicy: 'EXACT',
  },
  identify_period: {
    denominator: [2, 404],
    whole: [0, 9],
    maximumFiniteScale: 3,
    maximumPrefix: 3,
    maximumPeriod: 6,
    categories: ['1-pure', '2-pure', '1-mixed', '2-mixed', '3-any', '4-any'],
    optionCount: 4,
    correctCount: 1,
    answerPolicy: 'EXACT',
    presentation: 'at-least-three-repetitions-and-six-repeating-digits',
  },
} satisfies Record<string, RationalDecimalRule>;
