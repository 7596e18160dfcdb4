/** What an exercise shows beside its question: numbers, lines, pictures, charts and notation. */
import type { DecimalLine, ExactDecimal, FractionValue, MixedNumberValue, PeriodicDecimal } from '../numbers/values';

// Numbers and number lines

export interface NumberPresentation {
  /** 3 to 15 digits without grouping, the first not 0. */
  digits: string;
  /** Positions counted from the left, starting at 0. */
  highlightedIndexes: readonly number[];
}

/** A line of fractions from 0 to `intervalCount`/`denominator`. */
export interface NumberLinePresentation {
  /** 2 to 10. */
  denominator: number;
  /** 1 to 10. */
  intervalCount: number;
  markedIndex?: number;
  /** Every tick has its label unless this is "endpoints". */
  labelMode?: 'endpoints' | 'all';
}

/** Two fractions marked on one line from 0 to 1. */
export interface NumberLineComparisonPresentation {
  left: FractionValue;
  right: FractionValue;
}

export interface DecimalNumberLineMarker {
  value: ExactDecimal;
  label: string;
  color?: 'brand' | 'purple';
}

export interface DecimalNumberLinePresentation {
  start: ExactDecimal;
  end: ExactDecimal;
  marker: ExactDecimal;
  /** Stands at the marker instead of its value. */
  markerLabel?: string;
  additionalMarkers?: readonly DecimalNumberLineMarker[];
  /** A narrower range; both ends or neither. */
  zoomStart?: ExactDecimal;
  zoomEnd?: ExactDecimal;
  /** The learner may switch to the narrower range. */
  zoomable?: boolean;
}

export interface MarkedDecimalLine {
  line: DecimalLine;
  /** 0 to 10. */
  markedIndex: number;
}

// Decimals

export interface DecimalPlaceValuePresentation {
  /** Units, tenths, hundredths and thousandths. */
  digits: readonly [string, string, string, string];
}

export type PeriodicPresentation = PeriodicDecimal;

export interface RoundingPresentation {
  source: ExactDecimal;
  rounded: ExactDecimal;
  /** Decimal places kept, 0 to 3. */
  places: number;
}

export interface EstimateItem {
  productId: string;
  name: string;
  price: ExactDecimal;
  /** The price rounded to units. */
  roundedPrice: ExactDecimal;
}

/** A shopping list whose total is estimated. */
export interface EstimatePresentation {
  items: readonly EstimateItem[];
  exactTotal: ExactDecimal;
  estimatedTotal: number;
}

// Fraction pictures and notation

/**
 * A shape in equal parts, some of them coloured. Parts count from 0: sectors clockwise from the top, cells and
 * objects row by row.
 */
export type PartitionVisual = PartitionShape & { highlightedPartIndexes: readonly number[] };

export type PartitionShape =
  | { kind: 'circle'; totalParts: number }
  | { kind: 'set'; totalItems: number }
  | { kind: 'square' | 'rectangle'; rows: number; columns: number };

/** `wholeCount` full shapes and one with `remainderNumerator` of its `denominator` parts coloured. */
export interface MixedNumberVisual {
  shape: 'circle' | 'square' | 'rectangle';
  wholeCount: number;
  remainderNumerator: number;
  denominator: number;
}

export interface EquivalentFractionSide {
  fraction: FractionValue;
  visual: PartitionVisual;
}

/** Equal groups of counters, some highlighted from the first on and some hidden from the last back. */
export interface GroupedSetVisual {
  groupCount: number;
  itemsPerGroup: number;
  highlightedGroupCount: number;
  hiddenGroupCount?: number;
  /** "groups" when absent. */
  layout?: 'groups' | 'bar' | 'loose';
}

export type FractionExpressionTerm = number | FractionValue | MixedNumberValue;

/** The notation card of a fraction exercise. */
export type FractionMathPresentation =
  | { kind: 'fraction'; fraction: FractionValue }
  | { kind: 'mixed-number'; value: MixedNumberValue }
  | {
      kind: 'fraction-expression';
      left: FractionExpressionTerm;
      operator: '·' | ':';
      right: FractionExpressionTerm;
    }
  | { kind: 'fraction-pair'; left: FractionValue; right: FractionValue }
  | { kind: 'fraction-list'; fractions: readonly FractionValue[] }
  | { kind: 'fraction-of-number'; fraction: FractionValue; number: number }
  | { kind: 'fraction-of-missing'; fraction: FractionValue; part: number }
  | { kind: 'missing-numerator-equality'; left: FractionValue; denominator: number }
  | { kind: 'missing-numerator-sum'; left: FractionValue; total: FractionValue }
  | {
      kind: 'fraction-operation';
      left: FractionValue;
      operation: 'add' | 'subtract';
      right: FractionValue;
      /** A bar for each operand; seen only when the denominators are equal. */
      showBars?: boolean;
    }
  | { kind: 'number-comparison'; left: number; right: number }
  | {
      kind: 'fraction-comparison';
      left: FractionValue;
      right: FractionValue;
      crossProducts?: { left: number; right: number };
    }
  | { kind: 'fraction-transformation'; source: FractionValue; operation: 'multiply' | 'divide'; factor: number };

// Early grades, measures and data

/** A picture of the app's object catalogue. */
export type ObjectPictureId =
  | 'mango'
  | 'ball'
  | 'book'
  | 'rice-sack'
  | 'watermelon'
  | 'bicycle'
  | 'dog'
  | 'pencil'
  | 'eraser'
  | 'button'
  | 'paper-sheet'
  | 'truck'
  | 'elephant'
  | 'ship'
  | 'train'
  | 'flour-sack'
  | 'pumpkin'
  | 'book-box'
  | 'road-cities'
  | 'room'
  | 'coin'
  | 'apple'
  | 'person'
  | 'feather'
  | 'classroom'
  | 'runner'
  | 'school-year'
  | 'movie';

/** The container in which objects are grouped or shared, with its Spanish nouns. */
export interface ShareContainer {
  kind: 'plate' | 'box';
  one: string;
  many: string;
}

export interface ClockTime {
  /** From 1 up; the face shows it modulo 12. */
  hour: number;
  minute: number;
}

export type EarlyVisual =
  | { kind: 'tens-units'; tens: number; units: number }
  | { kind: 'groups'; groups: number; perGroup: number; object: ObjectPictureId }
  | { kind: 'share'; total: number; plates: number; object: ObjectPictureId }
  /** Whole centimetres, 0 to 10. */
  | { kind: 'ruler'; start: number; end: number }
  /** With two faces, the first is the time before and the second the time after. */
  | { kind: 'clock'; clocks: readonly [ClockTime] | readonly [ClockTime, ClockTime] }
  | {
      kind: 'calendar';
      /** The month's name. */
      title: string;
      /** Weekday of day 1: 0 for Sunday to 6 for Saturday. */
      firstWeekday: number;
      days: number;
      today?: number;
      marked?: number;
    };

/** A balanced scale: what lies on each pan, as text. */
export interface MeasureBalance {
  left: string;
  right: string;
  /** One text for each weight on the right pan; without it, `right` is drawn as one weight. */
  weights?: readonly string[];
}

export interface DataChartRow {
  label: string;
  value: number;
}

interface TitledChart {
  title: string;
  categoryLabel: string;
  valueLabel: string;
  rows: readonly DataChartRow[];
}

export type DataChartPresentation =
  | ({ kind: 'table' } & TitledChart)
  | ({
      kind: 'pictogram';
      symbol: 'ball' | 'book' | 'mango';
      /** Units that one picture stands for; 1 when absent. */
      perSymbol?: number;
    } & TitledChart)
  | ({
      kind: 'bars';
      /** Distance between marks of the value axis; 1 when absent. */
      step?: number;
    } & TitledChart)
  | { kind: 'grid'; columns: readonly string[]; rows: readonly { label: string; values: readonly number[] }[] };
