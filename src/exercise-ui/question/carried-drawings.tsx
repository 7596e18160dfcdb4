/** What an exercise carries beside its question, field by field, and the view that draws it. */
import { createContext, type ReactNode, use } from 'react';
import { Image } from 'react-native';
import { displayDecimal } from '@/exercises/core/numbers/exact-decimal';
import type { Exercise } from '@/exercises/core/record/exercise';
import type {
  FractionMathPresentation,
  MixedNumberVisual,
  PartitionVisual,
} from '@/exercises/core/record/presentations';
import { DataChart } from '../drawings/data-chart-view';
import { EstimateShoppingView, PeriodDiscoveryView, RoundingResultView } from '../drawings/decimal-cards';
import { DecimalNumberLine } from '../drawings/decimal-number-line';
import { DecimalPlaceValueBoard } from '../drawings/decimal-place-value-board';
import { DecimalPracticeLine } from '../drawings/decimal-practice-line';
import { EarlyVisualView } from '../drawings/early-visual';
import { FractionComparisonNumberLine } from '../drawings/fraction-comparison-line';
import { FractionMathPresentationView } from '../drawings/fraction-math';
import { FractionNumberLineVisual } from '../drawings/fraction-number-line';
import { type FractionVisualSize, FractionVisualView } from '../drawings/fraction-pictures';
import { GroupedSetVisualView } from '../drawings/grouped-set-view';
import { Balance, BankNotes } from '../drawings/measure-pictures';
import { MixedNumberVisualView } from '../drawings/mixed-number-visual';
import { objectPictures } from '../drawings/object-picture';
import { HighlightedNumber } from '../drawings/place-value-visuals';
import { DecimalDivisionView } from '../text/decimal-notation';
import { LeastCommonMultipleLine } from '../text/least-common-multiple-line';
import { MathDataCard } from '../text/math-data-card';
import { MathHeroText } from '../text/math-text';
import { useLowPage, useNarrowPage, useShortPage } from '../text/page-width';
import { type DescriptionDisplay, descriptionDisplay } from './description-display';
import { DescriptionPresentation, type ShownAnswers } from './description-presentation';

/** What the question line, the input and the feedback show, and what nobody ever sees. */
type FieldDrawnElsewhere =
  | 'id'
  | 'type'
  | 'prompt'
  | 'answerPolicy'
  | 'feedback'
  | 'skills'
  | 'help'
  | 'generation'
  | 'support'
  | 'practiceEnabled'
  | 'rationalDecimalAnalysis'
  // Choosing and ordering
  | 'options'
  | 'optionLayout'
  | 'selectionMode'
  | 'correctOptionId'
  | 'correctOptionIds'
  | 'numbers'
  // Writing, filling, colouring and placing
  | 'expected'
  | 'requiredScale'
  | 'sourceFraction'
  | 'numberBank'
  | 'hints'
  | 'target'
  | 'left'
  | 'right'
  | 'missing'
  | 'showVisuals'
  | 'line'
  | 'targets';

/**
 * A plain keyof on a union gives only the keys that all its members share. The condition makes
 * TypeScript go through the members one by one, so that fields of a single exercise type are
 * collected, too.
 */
type FieldOf<Each> = Each extends unknown ? keyof Each : never;
/**
 * This is what remains to be drawn here. A field added to an exercise lands in this type unless it
 * is listed above, and then views does not compile without an entry for it.
 */
export type DrawnField = Exclude<FieldOf<Exercise>, FieldDrawnElsewhere>;
/**
 * The exercise types that have the field, so that a view can read its neighbours without a cast.
 */
type Carrying<Field, Each = Exercise> = Each extends unknown ? (Field extends keyof Each ? Each : never) : never;
/**
 * Undefined is taken out of the type because carriedDrawings never calls a view for an undefined
 * field.
 */
type ValueOf<Field, Each = Exercise> = Each extends unknown
  ? Field extends keyof Each
    ? NonNullable<Each[Field]>
    : never
  : never;
type Draw<Field> = (value: ValueOf<Field>, exercise: Carrying<Field>) => ReactNode;

/** A new field of the exercise needs a view here. They stand one under the other in this order. */
const views: { [Field in DrawnField]: Draw<Field> } = {
  // With a balance on the exercise, the object is drawn by the measureBalance view; drawing it
  // here as well would show it twice. An object without a picture gives undefined, which
  // carriedDrawings drops.
  objectPicture: (object, { measureBalance }) => {
    const entry = measureBalance ? undefined : objectPictures[object];
    return (
      entry && (
        <Image
          accessibilityLabel={entry.label}
          fadeDuration={0}
          resizeMode="contain"
          source={entry.source}
          style={objectPictureStyle}
        />
      )
    );
  },
  earlyVisual: (visual) => <EarlyVisualView visual={visual} />,
  dataChart: (chart) => <DataChart chart={chart} />,
  measureBills: (amounts) => <BankNotes amounts={amounts} />,
  measureBalance: (balance, { objectPicture }) => <Balance balance={balance} object={objectPicture} />,
  // The text itself is ignored: descriptionDisplay works from the whole exercise, and where it
  // gives nothing the description leaves no drawing.
  description: (_text, exercise) => {
    const display = descriptionDisplay(exercise);
    return display && <DescriptionWithAnswer display={display} />;
  },
  numberLinePresentation: (line) => <FractionNumberLineVisual line={line} variant="plain" />,
  numberLineComparisonPresentation: (fractions) => <FractionComparisonNumberLine {...fractions} />,
  decimalNumberLinePresentation: (line) => <DecimalNumberLine presentation={line} />,
  decimalPlaceValuePresentation: ({ digits }) => <DecimalPlaceValueBoard digits={digits} />,
  periodicPresentation: (decimal) => <PeriodDiscoveryView decimal={decimal} />,
  // The division is shown with its open question only where the learner has to write the decimal.
  decimalDivisionPresentation: (pair, { type }) => (
    <MathDataCard>
      <DecimalDivisionView pair={pair} showQuestion={type === 'decimal-input'} />
    </MathDataCard>
  ),
  roundingPresentation: (data) => <RoundingResultView data={data} />,
  estimatePresentation: (data) => <EstimateShoppingView data={data} />,
  decimalPresentation: (decimal, { type }) =>
    type === 'fraction-input' ? null : <MathHeroText text={displayDecimal(decimal)} />,
  groupedSetVisual: (visual) => <GroupedSetVisualView visual={visual} />,
  // The line takes a list of points, so the single marked one is wrapped in a list.
  decimalPracticeLine: ({ line, markedIndex }) => (
    <DecimalPracticeLine line={line} points={[{ index: markedIndex, color: '#195DB5' }]} />
  ),
  numberPresentation: (number) => (
    <MathDataCard>
      <HighlightedNumber lighter presentation={number} singleLine />
    </MathDataCard>
  ),
  // The value is left unused because its type differs between exercise types; the switch on type
  // narrows exercise.visual to what each drawing accepts. Types not named here show nothing, even
  // if they carry a visual.
  visual: (_visual, exercise) => {
    switch (exercise.type) {
      case 'multiple-choice':
        return exercise.visual && <QuestionPicture onShortPages="low" visual={exercise.visual} />;
      case 'fraction-input':
        // Its boxes and tiles want their room, too.
        return exercise.visual && <QuestionPicture onShortPages="compact" visual={exercise.visual} />;
      case 'mixed-number-input':
        return exercise.visual && <QuestionFigures visual={exercise.visual} />;
      default:
        return null;
    }
  },
  mixedNumberVisual: (visual) => <QuestionFigures visual={visual} />,
  math: (math, { type, generation }) => {
    if (type === 'fraction-input') {
      // Its input shows these two, with the slots for the answer behind them.
      const inInput = math.kind === 'fraction-transformation' || math.kind === 'fraction-operation';
      return inInput ? null : <FractionMathPresentationView presentation={math} />;
    }
    // Past fraction-input, only multiple-choice draws its math.
    if (type !== 'multiple-choice') return null;
    // For this generator the line of common multiples takes the place of the usual drawing, and it
    // needs two denominators; any other kind of math draws nothing.
    if (generation?.generatorId !== 'choose_least_common_denominator') return <MathWithAnswer math={math} />;
    return math.kind === 'fraction-operation' ? <CommonMultipleWithAnswer operation={math} /> : null;
  },
};

// Drawings that the learner's choice completes: an answer draws them again, and none of the others

export const ShownAnswersContext = createContext<ShownAnswers>({ chosen: undefined, shown: undefined });

/**
 * The context is read in a component of its own because the views are plain functions called by
 * carriedDrawings: reading it there would tie whoever calls that function to each change of the
 * answer.
 */
function DescriptionWithAnswer({ display }: { display: DescriptionDisplay }) {
  return <DescriptionPresentation answers={use(ShownAnswersContext)} display={display} />;
}

function MathWithAnswer({ math }: { math: FractionMathPresentation }) {
  return <FractionMathPresentationView presentation={math} selectedSign={use(ShownAnswersContext).chosen} />;
}

type Operation = Extract<FractionMathPresentation, { kind: 'fraction-operation' }>;

/**
 * Only the denominators matter here: 1/4 and 1/6 are passed on as 4 and 6.
 */
function CommonMultipleWithAnswer({ operation: { left, right } }: { operation: Operation }) {
  const { chosen } = use(ShownAnswersContext);
  return <LeastCommonMultipleLine chosen={chosen} denominators={[left.denominator, right.denominator]} />;
}

// Drawings as large as the phone lets them be

type QuestionPictureProps = { visual: PartitionVisual; onShortPages: FractionVisualSize };

function QuestionPicture({ visual, onShortPages }: QuestionPictureProps) {
  return <FractionVisualView presentation={useShortPage() ? onShortPages : 'default'} visual={visual} />;
}

/** On a short phone, figures are drawn small enough to share a row, and on the lowest ones all of them do. */
function QuestionFigures({ visual }: { visual: MixedNumberVisual }) {
  // All three hooks run on each render, before any condition. Moved into the expressions below,
  // some would be skipped by the short circuit, which breaks the rules of hooks.
  const [short, low, narrow] = [useShortPage(), useLowPage(), useNarrowPage()];
  // Two wholes are drawn small on any short page, a single one only if the page is narrow as well.
  const small = short && (narrow || visual.wholeCount > 1);
  const least = low && visual.wholeCount > 2;
  // The smallest size wins over small: three wholes on a page that is both short and low give
  // 'least'. If neither applies, it is 'compact'.
  return <MixedNumberVisualView presentation={least ? 'least' : small ? 'small' : 'compact'} visual={visual} />;
}

const objectPictureStyle = { width: 120, height: 120, alignSelf: 'center' } as const;

/**
 * The order comes from views, not from the exercise: an exercise with math and an objectPicture
 * gets the picture first. The cast gives up the tie between field and value type, which holds
 * because each view is called with the value under its own key.
 */
export function carriedDrawings(exercise: Exercise): { field: string; drawing: ReactNode }[] {
  return Object.entries(views as Record<string, (...carried: unknown[]) => ReactNode>).flatMap(([field, draw]) => {
    const value = exercise[field as keyof Exercise];
    const drawing = value === undefined ? null : draw(value, exercise);
    // Only views that return nothing are dropped here. A component that later renders null still
    // counts as a drawing, since its element exists.
    return drawing ? [{ field, drawing }] : [];
  });
}
