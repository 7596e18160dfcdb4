/** Two equal fractions, each beside its picture. One number of the second is missing: the learner picks it. */
import { useState } from 'react';
import { Text, View } from 'react-native';
import { ChoiceButton } from '@/app/ui/ui-kit';
import type { FractionValue } from '@/exercises/core/numbers/values';
import type { EquivalentFractionSide } from '@/exercises/core/record/presentations';
import { say } from '@/platform/screen-reader';
import { FractionVisualView } from '../drawings/fraction-pictures';
import { DENOMINATOR_COLOR, NUMERATOR_COLOR } from '../text/fraction-notation';
import { fractionTerm } from '../text/notation-text';
import { useLowPage, useNarrowPage } from '../text/page-width';
import { SpokenPicture } from '../text/spoken-picture';
import { type AnswerInputProps, type AnswerState, answerStateSuffix } from './answer-input';
import { spokenTerms } from './fraction-input';

/** In a narrower row, pictures of one configuration stand one under the other. */
const SIDE_BY_SIDE_FROM = 306;

type Term = 'numerator' | 'denominator';
/**
 * The gap in the right-hand fraction: which term is missing, the number picked for it, or null
 * before a pick, and how the check went.
 */
type MissingTerm = { term: Term; chosen: number | null; answerState: AnswerState };

/**
 * Holds no answer itself. A press reports the number through onChange; it comes back in value,
 * fills the box of the right fraction and takes its button out of the bank. Without a numberBank
 * there is nothing to press.
 */
export function EquivalentFractionMissingValue({
  exercise: { left, right, missing, numberBank = [], support, showVisuals = true, generation },
  value,
  disabled,
  answerState,
  onChange,
}: AnswerInputProps<'equivalent-fraction-missing-value'>) {
  // Zero until onLayout has measured the row, so the first drawing counts as narrower than
  // SIDE_BY_SIDE_FROM.
  const [rowWidth, setRowWidth] = useState(0);
  const [low, narrow] = [useLowPage(), useNarrowPage()];
  const chosen = value?.value ?? null;
  // Needs pictures, a page that is not low and an exercise generated with a visual configuration.
  // Otherwise the sides are never stacked.
  const configured = showVisuals && !low && generation?.params.visualConfigurationId !== undefined;
  const bars = left.visual.kind === 'rectangle';
  const fullBars = configured && bars;
  // Configured bars get the full size. Of the rest, a narrow page makes all small, and a low page
  // only what is no bar: on a low page of normal width a rectangle is compact, another kind small.
  const size = fullBars ? 'default' : narrow || (low && !bars) ? 'small' : 'compact';
  // Full bars are stacked at every width, other configured pictures only in a narrow row: at 300
  // they stand one under the other, at 306 side by side.
  const stacked = configured && (fullBars || rowWidth < SIDE_BY_SIDE_FROM);

  // Called as a function, not used as a component: a component created anew in each render would
  // be mounted again each time. Without a gap, both terms are drawn as known.
  const side = ({ fraction, visual }: EquivalentFractionSide, gap?: MissingTerm) => (
    <View
      // Where fraction and picture find no room side by side, the picture stands below.
      className={`flex-row items-center justify-center ${stacked ? 'w-full' : showVisuals ? 'min-w-0 flex-1 flex-wrap' : ''}`}
      style={{ columnGap: 10.5, rowGap: low ? 3.5 : 10.5 }}
    >
      <FractionWithOptionalMissing fraction={fraction} missing={gap} />
      {showVisuals ? (
        <View className={stacked ? 'min-w-0 flex-1' : 'max-w-full'}>
          <FractionVisualView presentation={size} visual={visual} />
        </View>
      ) : null}
    </View>
  );
  return (
    <View style={{ gap: low ? 7 : 17.5 }}>
      <View className="rounded-card bg-brand-soft p-3">
        <View
          className={stacked ? 'items-center' : 'flex-row items-start justify-center'}
          onLayout={({ nativeEvent }) => setRowWidth(nativeEvent.layout.width)}
          style={{ gap: stacked ? 10.5 : showVisuals ? 7 : 17.5 }}
        >
          {side(left)}
          <Text className="text-4xl font-extrabold text-ink" style={stacked ? null : { marginTop: low ? 28 : 38 }}>
            =
          </Text>
          {side(right, { term: missing, chosen, answerState })}
        </View>
      </View>
      <View className="flex-row" role="radiogroup" style={{ gap: 10.5 }}>
        {numberBank.map((number) => (
          <View className="min-w-0 flex-1" key={number}>
            {/* The place of the chosen one stays empty: the others must not slip away from under a quick finger. */}
            {number !== chosen && (
              <ChoiceButton
                accessibilityLabel={`Elegir ${number}`}
                disabled={disabled}
                onPress={() => {
                  say(`${number} en ${spokenTerms[missing]}`);
                  // The answer is a single number, so another pick replaces the former one, whose
                  // button then returns to its place.
                  onChange({ type: 'equivalent-fraction-missing-value', value: number });
                }}
                state="idle"
                style={low ? lowChoice : choice}
              >
                <Text allowFontScaling={false} className="text-center text-3xl font-extrabold text-ink">
                  {number}
                </Text>
              </ChoiceButton>
            )}
          </View>
        ))}
      </View>
      {/* Below the numbers: above them, it would push them off a small phone. */}
      {support === 'high' && showVisuals ? (
        <Text className="text-center text-base font-bold text-balance text-secondary">
          Mira cuántas partes coloreadas hay en cada dibujo.
        </Text>
      ) : null}
    </View>
  );
}

const choice = { paddingHorizontal: 4 } as const;
/**
 * Comes with the smaller gaps and boxes of a low page; the side padding stays that of choice.
 */
const lowChoice = { ...choice, minHeight: 52, paddingVertical: 5 } as const;

type FractionWithOptionalMissingProps = { fraction: FractionValue; missing: MissingTerm | undefined };

/**
 * Speaks and draws the fraction from the same data. Both helpers ask whether a term is the missing
 * one, so label and picture agree. With 3 over a missing denominator and no pick yet, the label is
 * "3 sobre número de abajo faltante"; after picking 8 it is "3 sobre 8", followed by the result
 * once checked.
 */
function FractionWithOptionalMissing({ fraction, missing }: FractionWithOptionalMissingProps) {
  const spoken = (term: Term, position: string) =>
    missing?.term === term ? (missing.chosen ?? `número de ${position} faltante`) : fraction[term];
  // The fields of MissingTerm are just the props of MissingBox, hence the spread.
  const drawn = (term: Term) =>
    missing?.term === term ? <MissingBox {...missing} /> : <KnownTerm term={term} value={fraction[term]} />;
  return (
    <SpokenPicture
      className="items-center"
      style={{ gap: 3.5 }}
      label={`${spoken('numerator', 'arriba')} sobre ${spoken('denominator', 'abajo')}${answerStateSuffix(missing?.answerState)}`}
    >
      {drawn('numerator')}
      <View className="bg-ink" style={{ height: 3, width: 56 }} />
      {drawn('denominator')}
    </SpokenPicture>
  );
}

/**
 * Shared by known numbers and the gap, so a term keeps its color whether it is given or picked.
 */
const termColors: Record<Term, string> = { numerator: NUMERATOR_COLOR, denominator: DENOMINATOR_COLOR };
const digits = 'text-4xl leading-[42px] font-extrabold';

/**
 * The height is fixed: 56, like that of the missing box, so that the lines of both fractions are
 * level. On a low page it is 42, beside a box of 46.
 */
function KnownTerm({ term, value }: { term: Term; value: number }) {
  return (
    <View className={`justify-center ${useLowPage() ? 'h-[42px]' : 'h-[56px]'}`}>
      <Text allowFontScaling={false} className={digits} style={{ color: termColors[term] }}>
        {fractionTerm(value)}
      </Text>
    </View>
  );
}

/**
 * The border goes into a style, the text color into a class name.
 */
const gradedBoxes = {
  correct: { border: '#9BD8B3', text: 'text-success' },
  incorrect: { border: '#E3A4A0', text: 'text-danger' },
} as const;

/**
 * Shows a question mark until a number is picked. The box has the same size either way, so a pick
 * moves nothing around it.
 */
function MissingBox({ term, chosen, answerState }: MissingTerm) {
  // Undefined until the check, when border and digits have the term's color. After it, the digits'
  // inline color is left out, so that the class of the result decides.
  const graded = answerState && gradedBoxes[answerState];
  return (
    <View
      className={`items-center justify-center rounded-[16px] border-2 bg-white ${useLowPage() ? 'h-[46px] w-[56px]' : 'size-[56px]'}`}
      style={{ borderColor: graded?.border ?? termColors[term] }}
    >
      <Text
        allowFontScaling={false}
        className={`${digits} ${graded?.text ?? ''}`}
        style={graded ? null : { color: termColors[term] }}
      >
        {chosen ?? '?'}
      </Text>
    </View>
  );
}
