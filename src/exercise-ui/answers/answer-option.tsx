/** One option of a question: its text, figure, pair of values or notation, and the marks of its state. */
import Check from 'lucide-react-native/icons/check';
import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import { Icon } from '@/app/ui/icon';
import { ChoiceButton, type ChoiceState } from '@/app/ui/ui-kit';
import type { ExerciseOption } from '@/exercises/core/record/exercise';
import { FittingText } from '@/platform/fitting-text';
import { useThemeColor } from '@/platform/theme-color';
import { ShapeIcon } from '../drawings/pattern-shape';
import { isPatternShape } from '../drawings/pattern-shapes';
import { DecimalDivisionView, DecimalRepresentationView } from '../text/decimal-notation';
import { drawEach } from '../text/draw-each';
import { hasDrawnMath } from '../text/drawn-math';
import { type FractionChain, parseFractionChain } from '../text/fraction-chain';
import { FractionNotationView, type FractionTone } from '../text/fraction-notation';
import { RadicalLine } from '../text/math-text';
import { MixedNumberNotationView } from '../text/mixed-number-notation';
import { keepNumbersTogether } from '../text/prompt-text';
import { Silent, SpokenPicture } from '../text/spoken-picture';
import type { LabeledPair } from './labeled-pairs';
import { optionLabel } from './option-label';
import type { OptionLayout } from './option-layout';
import { answerColorRoles } from './option-state';
import { SelectionBox } from './selection-box';

type AnswerOptionProps = {
  option: ExerciseOption;
  accessibilityRole: 'radio' | 'checkbox';
  state: ChoiceState;
  labeledPair?: LabeledPair | undefined;
  disabled?: boolean;
  layout?: OptionLayout;
  room?: OptionRoom;
  /** The texts of the question are long, and there is little room for them. */
  smallText?: boolean;
  /** One size for all options of a question. */
  mathFontSize?: number | undefined;
  /** Several options may be chosen: each has a tick box. */
  checkbox?: boolean;
  /** How many times as large as designed its words may be on this phone: never less than once. */
  growth: number;
  onPress: () => void;
};

/**
 * On a short phone options stand closer, on a crowded page as close as a finger allows. On the lowest phones, what they
 * hold is smaller then, too.
 */
export type OptionRoom = 'ample' | 'tight' | 'close' | 'least';

const heights: Record<OptionLayout, Record<OptionRoom, number>> = {
  default: { ample: 64, tight: 56, close: 48, least: 48 },
  grid: { ample: 88, tight: 74, close: 56, least: 56 },
  wide: { ample: 72, tight: 60, close: 48, least: 48 },
};

function optionStyle(layout: OptionLayout, room: OptionRoom) {
  return {
    minHeight: heights[layout][room],
    ...(layout === 'grid' ? { paddingHorizontal: 8 } : {}),
    ...(room === 'ample' ? {} : { paddingVertical: room === 'tight' ? 7 : 5 }),
    // Beside an option of two lines it is as high as that one.
    ...(room === 'least' ? { flexGrow: 1 } : {}),
  };
}

export function AnswerOption({
  option,
  accessibilityRole,
  state,
  labeledPair,
  disabled = false,
  layout = 'default',
  room = 'ample',
  smallText = false,
  mathFontSize,
  checkbox = false,
  growth,
  onPress,
}: AnswerOptionProps) {
  return (
    <ChoiceButton
      accessibilityLabel={optionLabel(option, state, labeledPair)}
      accessibilityRole={accessibilityRole}
      disabled={disabled}
      onPress={onPress}
      state={state}
      style={optionStyle(layout, room)}
    >
      <Silent>
        <View className={`items-center ${checkbox ? tickRoom(option, labeledPair, layout, growth) : ''}`}>
          <OptionContent
            growth={growth}
            labeledPair={labeledPair}
            mathFontSize={mathFontSize}
            option={option}
            room={room}
            smallText={smallText}
            state={state}
          />
        </View>
      </Silent>
      {checkbox ? <SelectionBox state={state} style={option.fraction ? tickAboveFraction : tickCorner} /> : null}
      {checkbox && disabled ? <MistakeTag state={state} /> : null}
      {!checkbox && state === 'correct' ? <CorrectMark /> : null}
    </ChoiceButton>
  );
}

const tickCorner = { position: 'absolute', top: 6, left: 6 } as const;
const tickAboveFraction = { position: 'absolute', top: 12, left: 6 } as const;

/** Keeps the content clear of the tick box: above a narrow fraction, beside a text that may fill the line. */
function tickRoom(
  { fraction, text = '' }: ExerciseOption,
  labeledPair: LabeledPair | undefined,
  layout: OptionLayout,
  growth: number,
): string {
  if (fraction) return 'pt-8';
  if (labeledPair) return 'pl-6';
  // "90 000 000" needs the whole width of a narrow option but for the box, and short numbers stay clear of it.
  if (/^[\d ]+$/.test(text)) return text.length * growth > 8 ? 'pl-6' : '';
  return layout === 'default' ? 'px-6' : '';
}

/** Stands on the corner, where it covers no answer. */
function CorrectMark() {
  return (
    <View
      aria-hidden
      className="absolute -top-2 -right-2 size-[22px] items-center justify-center rounded-full bg-success"
    >
      <Icon color="white" icon={Check} size={15} strokeWidth={3.2} />
    </View>
  );
}

/** Which right option was left out, and which choice was wrong. */
function MistakeTag({ state }: { state: ChoiceState }) {
  if (state !== 'missed' && state !== 'incorrect') return null;
  const [text, look] =
    state === 'missed' ? ['Te faltó', 'border-success text-success'] : ['No era', 'border-danger text-danger'];
  return (
    <Text
      aria-hidden
      className={`absolute -top-3 right-1 rounded-full border bg-white px-1.5 text-xs leading-[18px] font-extrabold ${look}`}
      maxFontSizeMultiplier={1.15}
      numberOfLines={1}
    >
      {text}
    </Text>
  );
}

/** A right option as an explanation shows it: no frame, no press. */
export function ShownOption({
  option,
  labeledPair,
}: {
  option: ExerciseOption;
  labeledPair?: LabeledPair | undefined;
}) {
  return (
    <SpokenPicture
      className={`min-h-[35px] max-w-full justify-center ${labeledPair ? 'w-full' : 'items-start'}`}
      label={optionLabel(option, 'idle', labeledPair)}
    >
      <OptionContent displayOnly labeledPair={labeledPair} option={option} state="correct" />
    </SpokenPicture>
  );
}

type ContentProps = {
  option: ExerciseOption;
  state: ChoiceState;
  labeledPair: LabeledPair | undefined;
  mathFontSize?: number | undefined;
  room?: OptionRoom;
  smallText?: boolean;
  growth?: number;
  displayOnly?: boolean;
};

const notationTones: Record<ChoiceState, FractionTone> = {
  idle: 'default',
  selected: 'default',
  correct: 'correct',
  missed: 'correct',
  incorrect: 'incorrect',
};

const textColors: Record<ChoiceState, string> = {
  idle: 'text-ink',
  selected: 'text-brand',
  correct: 'text-success',
  missed: 'text-success',
  incorrect: 'text-danger',
};

function OptionContent({
  option,
  state,
  labeledPair,
  mathFontSize,
  room,
  smallText = false,
  growth = LARGEST_WORDS,
  displayOnly = false,
}: ContentProps): ReactNode {
  const shownState = displayOnly ? 'idle' : state;
  const tone = notationTones[state];
  const look = `${displayOnly ? '' : 'text-center'} ${smallText ? SMALL_TEXT : TEXT} ${textColors[shownState]}`;

  if (labeledPair) return <PairLines color={textColors[shownState]} flat={room === 'least'} pair={labeledPair} />;
  if (option.division) return <DecimalDivisionView pair={option.division} textClassName={look} />;
  if (option.decimal) return <DecimalRepresentationView decimal={option.decimal} textClassName={look} />;
  if (option.fraction) return <FractionNotationView fraction={option.fraction} tone={tone} />;
  if (option.mixedNumber)
    return <MixedNumberNotationView small={room === 'least'} tone={tone} value={option.mixedNumber} />;
  if (option.text === undefined) return option satisfies never;
  return (
    <WrittenOption
      growth={growth}
      look={look}
      mathFontSize={mathFontSize}
      room={room}
      state={shownState}
      text={option.text}
      tone={tone}
    />
  );
}

/** With the largest letters of the phone, the last options would lie far below the edge. */
export const LARGEST_WORDS = 1.3;
const TEXT = 'text-[19px] leading-[25px] font-extrabold';
const SMALL_TEXT = 'text-[17px] leading-[21px] font-extrabold';

type WrittenOptionProps = {
  text: string;
  growth: number;
  look: string;
  state: ChoiceState;
  tone: FractionTone;
  mathFontSize: number | undefined;
  room: OptionRoom | undefined;
};

/** A text, or what the text names or writes: a shape, fractions, roots and exponents. */
function WrittenOption({ text, growth, look, state, tone, mathFontSize, room }: WrittenOptionProps) {
  const color = textColors[state];
  const drawingColor = useThemeColor(answerColorRoles[state]);
  const chain = parseFractionChain(text);

  if (isPatternShape(text)) return <ShapeIcon shape={text} size={40} />;
  if (chain)
    return (
      <FractionChainLine
        chain={chain}
        color={color}
        small={room === 'least' && chain.fractions.length > 2}
        tone={tone}
      />
    );
  if (hasDrawnMath(text)) return <RadicalLine color={drawingColor} fontSize={mathFontSize ?? 24} text={text} />;
  if (mathFontSize) {
    return (
      // All options of a question share a size that fits the longest: the letters of the phone do not change it.
      <FittingText
        allowFontScaling={false}
        className={`w-full text-center font-extrabold ${color}`}
        minimumFontScale={0.8}
        style={{
          fontSize: mathFontSize,
          lineHeight: Math.round(mathFontSize * 1.27),
          fontVariant: ['tabular-nums'],
        }}
      >
        {text}
      </FittingText>
    );
  }
  const words = keepNumbersTogether(text);
  const written = {
    className: /^[<=>]$/.test(text) ? `text-center text-5xl leading-[44px] font-extrabold ${color}` : look,
    maxFontSizeMultiplier: growth,
    children: words,
  };
  // A long number or word has no place to break.
  return /[ \n]/.test(words) ? <Text {...written} /> : <FittingText minimumFontScale={0.5} {...written} />;
}

type FractionChainLineProps = { chain: FractionChain; color: string; small: boolean; tone: FractionTone };

function FractionChainLine({ chain, color, small, tone }: FractionChainLineProps) {
  return (
    <View className="flex-row items-center gap-3">
      {drawEach(chain.fractions, (fraction, index) => (
        <>
          <FractionNotationView fraction={fraction} size={small ? 'small' : 'inline'} tone={tone} />
          {chain.signs[index] ? <Text className={`text-3xl font-extrabold ${color}`}>{chain.signs[index]}</Text> : null}
        </>
      ))}
    </View>
  );
}

/** Flat pairs stand side by side where they find room. */
function PairLines({ pair, color, flat }: { pair: LabeledPair; color: string; flat: boolean }) {
  return (
    <View className={`w-full ${flat ? 'flex-row flex-wrap gap-x-4' : 'gap-1'}`}>
      {pair.map(({ label, value }) => (
        <View
          className={`flex-row items-center ${flat ? 'grow justify-center gap-2' : 'justify-between gap-3'}`}
          key={label}
        >
          <Text className="shrink text-[16px] font-bold text-secondary" maxFontSizeMultiplier={LARGEST_WORDS}>
            {label}
          </Text>
          <Text className={`text-[19px] font-extrabold ${color}`} maxFontSizeMultiplier={LARGEST_WORDS}>
            {value}
          </Text>
        </View>
      ))}
    </View>
  );
}
