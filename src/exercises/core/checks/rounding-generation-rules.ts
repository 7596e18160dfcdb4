/** Bounds of the rounding exercises: generators draw within them, and the family check enforces them. */
import type { AnswerPolicy } from '../record/exercise';

export interface EstimateProduct {
  id: string;
  name: string;
}

/** What the shopping list of an estimate is made of. */
export const estimateProducts: readonly EstimateProduct[] = [
  { id: 'plantain', name: 'Plátano' },
  { id: 'potato', name: 'Papa' },
  { id: 'avocado', name: 'Aguacate' },
  { id: 'carrot', name: 'Zanahoria' },
  { id: 'pepper', name: 'Ají' },
];

interface RoundingGenerationRule {
  /** Values drawn by rule, or a story with fixed products and drawn prices. */
  classification: 'GENERATED' | 'STORY TEMPLATE';
  maximumValueExclusive?: number;
  /** Decimal places of the value to round, and of the result. */
  sourceScales?: number[];
  places?: number[];
  /** Largest whole part in practice. */
  practiceMaximumWhole?: number;
  /** How many places more than the target the candidates carry. */
  candidateExtraPlaces?: number;
  categories: string[];
  answerPolicy: AnswerPolicy;
  requiredScale?: string;
  optionCount: number | 'not-applicable';
  correctCount?: number;
  optionMeaning?: string;
  storyTemplate?: string;
  itemCounts?: number[];
  /** Range of a price in hundredths, and of its cents when it rounds up or down. */
  priceCoefficient?: [number, number];
  priceScale?: number;
  upCents?: [number, number];
  downCents?: [number, number];
  roundToPlaces?: number;
  productCatalog?: string;
}

export const roundingGenerationRules = {
  round_decimal: {
    classification: 'GENERATED',
    maximumValueExclusive: 10_000,
    sourceScales: [1, 2, 3, 4, 5, 6],
    places: [0, 1, 2, 3],
    practiceMaximumWhole: 99,
    categories: ['down', 'exact-5-up', 'greater-5-up', 'unchanged', 'carry-decimal', 'carry-integer', 'trailing-zero'],
    answerPolicy: 'EXACT',
    requiredScale: 'requested places',
    optionCount: 'not-applicable',
  },
  classify_rounding_direction: {
    classification: 'GENERATED',
    maximumValueExclusive: 10_000,
    sourceScales: [1, 2, 3, 4, 5, 6],
    places: [0, 1, 2, 3],
    practiceMaximumWhole: 99,
    categories: ['down', 'up', 'unchanged'],
    answerPolicy: 'EXACT',
    optionCount: 3,
    correctCount: 1,
  },
  identify_rounding_digit: {
    classification: 'GENERATED',
    maximumValueExclusive: 10_000,
    sourceScales: [3, 4],
    places: [0, 1, 2, 3],
    practiceMaximumWhole: 99,
    categories: ['lower', 'five', 'higher'],
    answerPolicy: 'EXACT',
    optionCount: 4,
    correctCount: 1,
    optionMeaning: 'digit and existing position',
  },
  values_rounding_to_target: {
    classification: 'GENERATED',
    maximumValueExclusive: 10_000,
    places: [0, 1, 2, 3],
    practiceMaximumWhole: 99,
    candidateExtraPlaces: 2,
    categories: ['both-boundaries', 'near-lower', 'near-upper', 'interior', 'zero-target'],
    answerPolicy: 'EXACT',
    optionCount: 4,
    correctCount: 2,
  },
  estimate_total_cost: {
    classification: 'STORY TEMPLATE',
    practiceMaximumWhole: 49,
    categories: ['3-items', '4-items', '5-items'],
    answerPolicy: 'EXACT',
    optionCount: 4,
    correctCount: 1,
    storyTemplate: 'shopping-estimate',
    itemCounts: [3, 4, 5],
    priceCoefficient: [50, 5000],
    priceScale: 2,
    upCents: [50, 99],
    downCents: [1, 49],
    roundToPlaces: 0,
    productCatalog: 'Grade 6 textbook shopping example; fixed names, generated prices',
  },
} satisfies Record<string, RoundingGenerationRule>;

export type RoundingModel = keyof typeof roundingGenerationRules;
