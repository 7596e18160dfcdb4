/**
 * One generated question, the learner's response to it and its grade.
 * All are plain data that survive a trip through JSON: an absent field is left out, and null appears only in
 * responses, for a field not yet filled. Records are never changed in place.
 */

import type {
  DecimalDivision,
  DecimalLine,
  DecimalRepresentation,
  ExactDecimal,
  FractionValue,
  MixedNumberValue,
  RationalDecimalAnalysis,
} from '../numbers/values';
import type {
  DataChartPresentation,
  DecimalNumberLinePresentation,
  DecimalPlaceValuePresentation,
  EarlyVisual,
  EquivalentFractionSide,
  EstimatePresentation,
  FractionMathPresentation,
  GroupedSetVisual,
  MarkedDecimalLine,
  MeasureBalance,
  MixedNumberVisual,
  NumberLineComparisonPresentation,
  NumberLinePresentation,
  NumberPresentation,
  ObjectPictureId,
  PartitionVisual,
  PeriodicPresentation,
  RoundingPresentation,
} from './presentations';

export type Exercise =
  | MultipleChoiceExercise
  | NumberOrderExercise
  | DecimalInputExercise
  | FractionInputExercise
  | MixedNumberInputExercise
  | FractionSelectExercise
  | EquivalentFractionExercise
  | DecimalLinePlacementExercise;

export type ExerciseType = Exercise['type'];
export type ExerciseOf<Type extends ExerciseType> = Extract<Exercise, { type: Type }>;

/** How an answer is judged: by its written form, by its value, or by its value in lowest terms. */
export type AnswerPolicy = 'EXACT' | 'REPRESENTATION_EXACT' | 'MATHEMATICALLY_EQUIVALENT' | 'IRREDUCIBLE';

export type Support = 'low' | 'medium' | 'high';

export interface ExerciseHelp {
  explanation: { epigraphId: string; stepId: string };
  screen?: { epigraphId: string; helpId: string };
}

export type ExerciseParams = Readonly<Record<string, number | string | boolean>>;

export interface ExerciseGeneration {
  generatorId: string;
  /** More precise than the generator where one generator serves several models. Finalisation sets it. */
  modelId?: string;
  params: ExerciseParams;
  /** Finalisation sets it. */
  rulesVersion?: number;
  seed?: number | string;
  contextKey?: string;
  /** "fixed" keeps the options as built; finalisation writes "shuffle" after a shuffle. */
  optionOrder?: 'fixed' | 'shuffle';
}

/** What every exercise may carry, whatever its answer kind. */
interface ExerciseBase {
  id: string;
  prompt: string;
  description?: string;
  /** Present on every finalised exercise. */
  answerPolicy?: AnswerPolicy;
  feedback: { correct: string; incorrect: string };
  skills: readonly string[];
  help?: ExerciseHelp;
  generation?: ExerciseGeneration;
  support?: Support;
  /** Set when the wording of the exercise keeps it out of practice. */
  practiceEnabled?: false;

  numberLinePresentation?: NumberLinePresentation;
  numberLineComparisonPresentation?: NumberLineComparisonPresentation;
  decimalNumberLinePresentation?: DecimalNumberLinePresentation;
  decimalPlaceValuePresentation?: DecimalPlaceValuePresentation;
  decimalPresentation?: ExactDecimal;
  decimalDivisionPresentation?: DecimalDivision;
  roundingPresentation?: RoundingPresentation;
  estimatePresentation?: EstimatePresentation;
  periodicPresentation?: PeriodicPresentation;
  /** Never shown: the long division behind the question. */
  rationalDecimalAnalysis?: RationalDecimalAnalysis;
  visual?: PartitionVisual | MixedNumberVisual;
  math?: FractionMathPresentation;
  earlyVisual?: EarlyVisual;
  dataChart?: DataChartPresentation;
  measureBalance?: MeasureBalance;
  /** Bank notes by their value in pesos. */
  measureBills?: readonly number[];
  objectPicture?: ObjectPictureId;
  groupedSetVisual?: GroupedSetVisual;
}

// Multiple choice

interface OptionValues {
  text: string;
  fraction: FractionValue;
  mixedNumber: MixedNumberValue;
  decimal: DecimalRepresentation;
  division: DecimalDivision;
}

export type OptionKind = keyof OptionValues;

/** Exactly one of the fields of `Values`. */
type OneOf<Values> = {
  [Key in keyof Values]: Pick<Values, Key> & { [Other in Exclude<keyof Values, Key>]?: never };
}[keyof Values];

/** The one visible value of an option. */
export type OptionValue = OneOf<OptionValues>;

export type ExerciseOption = {
  id: string;
  /** The digit that a text option names, and its place: 0 for the units, 1 to 4 for the decimals. */
  roundingDigit?: { place: number; digit: number };
} & OptionValue;

export interface MultipleChoiceExercise extends ExerciseBase {
  type: 'multiple-choice';
  /** 2 to 4, in display order. */
  options: readonly ExerciseOption[];
  correctOptionId: string;
  /** "single" when absent. */
  selectionMode?: 'single' | 'multiple';
  /** With "multiple", the whole correct set, `correctOptionId` among it. */
  correctOptionIds?: readonly string[];
  optionLayout?: 'grid' | 'list' | 'row';
  visual?: PartitionVisual;
  mixedNumberVisual?: MixedNumberVisual;
  numberPresentation?: NumberPresentation;
  decimalPracticeLine?: MarkedDecimalLine;
}

/** Demands on the options of a multiple-choice exercise; an absent field makes none. */
export interface OptionContract {
  optionCount?: number;
  correctCount?: number;
}

// The other answer kinds

export interface NumberOrderExercise extends ExerciseBase {
  type: 'number-order';
  /** 2 to 4 distinct natural numbers as first shown, never already ascending. */
  numbers: readonly number[];
}

export interface DecimalInputExercise extends ExerciseBase {
  type: 'decimal-input';
  expected: ExactDecimal;
  /** The answer must be written with exactly this many decimal places. */
  requiredScale?: number;
  /** Shown before the input, with an equals sign between them. */
  sourceFraction?: FractionValue;
}

export interface FractionInputExercise extends ExerciseBase {
  type: 'fraction-input';
  expected: FractionValue;
  numberBank?: readonly number[];
  visual?: PartitionVisual;
  hints?: { numerator: string; denominator: string };
}

export interface MixedNumberInputExercise extends ExerciseBase {
  type: 'mixed-number-input';
  expected: MixedNumberValue;
  numberBank?: readonly number[];
  visual?: MixedNumberVisual;
  /** The improper fraction to convert. */
  sourceFraction?: FractionValue;
}

/** The learner colours as many parts as the numerator of `target` says. */
export interface FractionSelectExercise extends ExerciseBase {
  type: 'fraction-select';
  visual: PartitionVisual;
  target: FractionValue;
}

/** Two equivalent fractions; the learner fills the `missing` term of the right one. */
export interface EquivalentFractionExercise extends ExerciseBase {
  type: 'equivalent-fraction-missing-value';
  left: EquivalentFractionSide;
  right: EquivalentFractionSide;
  missing: 'numerator' | 'denominator';
  expected: number;
  numberBank?: readonly number[];
  showVisuals?: boolean;
}

/** Target i belongs at position `expected[i]` of the line. */
export interface DecimalLinePlacementExercise extends ExerciseBase {
  type: 'decimal-line-placement';
  line: DecimalLine;
  expected: readonly [number, number];
  targets: readonly [ExactDecimal, ExactDecimal];
}

// Responses and grades

export type ExerciseResponse =
  | { type: 'multiple-choice'; optionId: string | null; optionIds?: never }
  | { type: 'multiple-choice'; optionIds: readonly string[]; optionId?: never }
  | { type: 'number-order'; slots: readonly (number | null)[] }
  | { type: 'decimal-input'; written: string }
  | { type: 'fraction-input'; numerator: number | null; denominator: number | null }
  | { type: 'mixed-number-input'; whole: number | null; numerator: number | null; denominator: number | null }
  | { type: 'fraction-select'; selectedPartIndexes: readonly number[] }
  | { type: 'equivalent-fraction-missing-value'; value: number | null }
  | { type: 'decimal-line-placement'; positions: readonly [number | null, number | null] };

export type ResponseOf<Type extends ExerciseType> = Extract<ExerciseResponse, { type: Type }>;

export interface Evaluation {
  response: ExerciseResponse;
  correct: boolean;
  feedback: string;
}
