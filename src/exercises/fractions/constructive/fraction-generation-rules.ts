/**
 * Between which bounds fractions are made anew: one row for each model, from which its numbers are drawn and against
 * which every exercise is checked. Lists are drawn from by position, so their order decides what a seed gives.
 */

/** Both ends included. */
export type Range = readonly [min: number, max: number];
type Relation = '<' | '=' | '>';
type VisualKind = 'circle' | 'square' | 'rectangle' | 'set';

/** A field that a row leaves out sets no bound. */
export interface FractionGenerationRule {
  denominator?: Range;
  /** Of the simplified fraction. */
  targetDenominator?: Range;
  /** Of both fractions. */
  numerator?: Range;
  factor?: Range;
  /** By which the shown fraction itself was expanded. */
  sourceFactor?: Range;
  divisor?: Range;
  whole?: Range;
  /** Of any shown or resulting fraction. */
  maximumTerm?: number;
  maximumCrossProduct?: number;
  maximumLCM?: number;
  maximumNumerator?: number;
  maximumDenominator?: number;
  /** Numerators go up to so many times the denominator. */
  maximumNumeratorFactor?: number;

  relations?: readonly Relation[];
  categories?: readonly string[];
  resultCategories?: readonly string[];
  visualKinds?: readonly VisualKind[];
  allowWhole?: boolean;
  visualDomain?: 'equivalentVisualConfigurations' | 'visualGenerationDomain';
  classification?: 'CURATED PARAMETERS';

  /** Null where the learner does not choose among options. */
  answerOptions: number | null;
  /** One when left out. */
  correctOptions?: number;
  /** Null where the learner enters no numbers. */
  numberBankTokens: number | null;
  /** How many numbers the learner enters. */
  inputFields: number;
}

const choiceOf = (answerOptions: number) => ({ answerOptions, numberBankTokens: null, inputFields: 0 }) as const;
const inputOf = <Fields extends number>(inputFields: Fields) =>
  ({ answerOptions: null, numberBankTokens: 6, inputFields }) as const;

const denominatorRelationships = ['divides', 'shared-factor', 'coprime'] as const;
const everyPicture = {
  visualKinds: ['circle', 'square', 'rectangle', 'set'],
  visualDomain: 'visualGenerationDomain',
} as const;
const mixedNumberPicture = {
  visualKinds: ['circle', 'square', 'rectangle'],
  visualDomain: 'visualGenerationDomain',
} as const;

export const fractionGenerationRules = {
  'compare_fractions.cross-products': {
    denominator: [2, 12],
    maximumCrossProduct: 121,
    relations: ['<', '=', '>'],
    ...choiceOf(3),
  },
  'match_equivalent_fraction.single': {
    denominator: [2, 12],
    factor: [2, 5],
    maximumTerm: 60,
    ...choiceOf(4),
    correctOptions: 1,
  },
  'match_equivalent_fraction.multiple': {
    denominator: [2, 12],
    factor: [2, 5],
    sourceFactor: [2, 5],
    maximumTerm: 60,
    ...choiceOf(4),
    correctOptions: 2,
  },
  equivalent_fraction_missing_value: {
    visualDomain: 'equivalentVisualConfigurations',
    classification: 'CURATED PARAMETERS',
    answerOptions: null,
    numberBankTokens: 4,
    inputFields: 1,
  },
  expand_fraction: { denominator: [2, 12], factor: [2, 5], maximumTerm: 60, ...inputOf(2) },
  simplify_fraction: { targetDenominator: [2, 12], divisor: [2, 5], maximumTerm: 60, ...inputOf(2) },
  convert_improper_to_mixed_number: { whole: [1, 4], denominator: [2, 12], maximumNumerator: 59, ...inputOf(3) },
  'compare_fractions.same-denominator': { denominator: [2, 12], relations: ['<', '>'], ...choiceOf(3) },
  'compare_fractions.same-numerator': {
    numerator: [1, 8],
    maximumDenominator: 12,
    relations: ['<', '>'],
    ...choiceOf(3),
  },
  choose_common_divisor: { denominator: [2, 36], categories: ['shared-divisor', 'coprime'], ...choiceOf(4) },
  choose_least_common_denominator: {
    denominator: [2, 12],
    maximumLCM: 36,
    categories: denominatorRelationships,
    ...choiceOf(4),
  },
  classify_proper_improper: {
    denominator: [2, 12],
    maximumNumeratorFactor: 3,
    categories: ['proper', 'equal-one', 'improper'],
    ...choiceOf(3),
  },
  'operate_like_denominators.add': {
    denominator: [2, 12],
    categories: ['below-one', 'equal-one', 'above-one'],
    ...inputOf(2),
  },
  'operate_like_denominators.subtract': { denominator: [3, 12], categories: ['positive'], ...inputOf(2) },
  'operate_unlike_denominators.add': {
    denominator: [2, 12],
    maximumLCM: 36,
    categories: denominatorRelationships,
    resultCategories: ['below-one', 'equal-one', 'above-one'],
    ...choiceOf(4),
  },
  'operate_unlike_denominators.subtract': {
    denominator: [2, 12],
    maximumLCM: 36,
    categories: denominatorRelationships,
    resultCategories: ['positive'],
    ...choiceOf(4),
  },
  build_fraction_from_visual: { ...everyPicture, allowWhole: true, ...inputOf(2) },
  color_fraction: { ...everyPicture, allowWhole: false, answerOptions: null, numberBankTokens: null, inputFields: 0 },
  choose_fraction_from_visual: { ...everyPicture, allowWhole: true, ...choiceOf(4) },
  choose_mixed_number_from_visual: { ...mixedNumberPicture, ...choiceOf(4) },
  build_mixed_number_from_visual: { ...mixedNumberPicture, ...inputOf(3) },
} as const satisfies Record<string, FractionGenerationRule>;

export type ConstructiveFractionModel = keyof typeof fractionGenerationRules;

/** Whether exercises of the model can be made anew. */
export function isConstructiveFractionModel(modelId: string | undefined): modelId is ConstructiveFractionModel {
  return modelId !== undefined && Object.hasOwn(fractionGenerationRules, modelId);
}

/** How pictures may be cut, and what keeps their parts large enough on the narrowest phone. Sizes are points. */
export const visualGenerationDomain = {
  circleParts: [2, 8],
  squareGrids: [
    [2, 2],
    [3, 3],
  ],
  rectangleRows: [1, 2],
  rectangleColumns: [2, 6],
  selectableRectangleColumns: [2, 5],
  setItems: [2, 12],
  arrangements: ['grouped', 'separated'],
  /** How often a picture is coloured whole. */
  wholeProbability: 0.2,

  mixedWhole: [1, 2],
  /** Only in exercises that were written by hand. */
  curatedFallbackWholeMaximum: 3,
  mixedCircleParts: [2, 8],
  /** These two, and none between them. */
  mixedSquareDenominators: [4, 9],
  mixedRectangleParts: [2, 6],

  minimumMobileWidth: 320,
  /** Both sides together. */
  screenHorizontalPadding: 40,
  minimumTouchSize: 48,
  minimumReadonlyCellSize: 20,
  circleSize: 230,
  squareSize: 230,
  rectangleHeight: 144,
  setObjectSize: 48,
  compactCircleSize: 132,
  compactSquareSize: 132,
  compactRectangleWidth: 144,
} as const;
