/** Digits and what their places make them worth: a board, a run of numbers, highlighted digits and two equal ones. */
import { Text, View } from 'react-native';
import { Copy, Heading } from '@/app/ui/ui-kit';
import type { NumberPresentation } from '@/exercises/core/record/presentations';
import { FittingText } from '@/platform/fitting-text';
import { useReadFrom } from '@/platform/screen-reader';
import { drawEach } from '../text/draw-each';
import { SpokenPicture, SpokenText, spokenProps } from '../text/spoken-picture';
import {
  calculateRepeatedDigitValues,
  formatWholeNumber,
  groupedDigits,
  highlightedNumberLabel,
  placeColumns,
} from './place-value';

/** Tells the second of two equal digits from the first. */
const SECOND_DIGIT_COLOR = '#A86500';

/**
 * Gives all digits the same width, so numbers line up and do not shift when another digit takes
 * its place.
 */
const equalWidths = { fontVariant: ['tabular-nums' as const] };

type PlaceValueBoardProps = {
  /** Digits, grouped or not. */
  number: string;
  /** The position of a digit, counted from the left without spaces. */
  highlight?: number | undefined;
};

export function PlaceValueBoard({ number, highlight }: PlaceValueBoardProps) {
  return (
    <SpokenPicture
      className="w-full flex-row gap-1 rounded-card bg-brand-soft p-2"
      label={`Tabla de posición del número ${number}`}
    >
      {drawEach(placeColumns(number), ({ digit, heading }, index) => {
        // The index counts digits after the spaces are removed: in '6 302' a highlight of 1 marks
        // the 3 under C. With no highlight the comparison fails for every column.
        const highlighted = index === highlight;
        return (
          <View className={`flex-1 items-center justify-end rounded-[10.5px] py-2 ${highlighted ? 'bg-white' : ''}`}>
            {heading ? (
              <Text className={`text-[11px] font-extrabold ${highlighted ? 'text-brand' : 'text-secondary'}`}>
                {heading}
              </Text>
            ) : null}
            <Text className={`text-2xl font-extrabold ${highlighted ? 'text-brand' : 'text-ink'}`} style={equalWidths}>
              {digit}
            </Text>
          </View>
        );
      })}
    </SpokenPicture>
  );
}

/**
 * `active` is a position in `values`, not a value, so equal numbers can stand side by side with
 * one of them marked. The tiles have no common label; each number is spoken by itself.
 */
export function NumberTiles({ values, active }: { values: readonly string[]; active?: number | undefined }) {
  return (
    <View className="flex-row flex-wrap justify-center gap-2">
      {drawEach(values, (value, index) => (
        <View
          className={`min-w-[52px] items-center rounded-[10.5px] border px-3 py-2 ${index === active ? 'border-brand bg-brand-soft' : 'border-line bg-white'}`}
        >
          <SpokenText
            className={`text-lg font-extrabold ${index === active ? 'text-brand' : 'text-ink'}`}
            style={equalWidths}
          >
            {value}
          </SpokenText>
        </View>
      ))}
    </View>
  );
}

type HighlightedNumberProps = {
  presentation: NumberPresentation;
  /** At the size of running text. */
  compact?: boolean | undefined;
  /** The second highlighted digit takes a colour of its own. */
  distinguish?: boolean | undefined;
  /** Shrinks instead of wrapping. */
  singleLine?: boolean | undefined;
  /**
   * Semibold instead of extrabold; it has no effect together with `compact`.
   */
  lighter?: boolean | undefined;
};

export function HighlightedNumber({
  presentation,
  compact = false,
  distinguish = false,
  singleLine = false,
  lighter = false,
}: HighlightedNumberProps) {
  const { digits, highlightedIndexes } = presentation;
  // Shared by the wrapping and the shrinking text, so both look and sound alike. The label gives
  // the whole number and the highlighted positions, which the nested texts cannot convey by colour
  // and underline.
  const look = {
    accessibilityLabel: highlightedNumberLabel(presentation),
    role: 'img' as const,
    className: compact
      ? 'text-2xl font-extrabold text-ink'
      : `text-center text-[38px] leading-[48px] text-ink ${lighter ? 'font-semibold' : 'font-extrabold'}`,
    style: equalWidths,
  };
  // Yields one text per character, so its index matches `highlightedIndexes` as long as `digits`
  // holds no spaces. '3727514' becomes '3', ' 7', '2', '7', ' 5', '1', '4', and index 1 is the
  // first 7 with its space.
  const runs = drawEach(groupedDigits(digits), (text, index) => {
    if (!highlightedIndexes.includes(index)) return text;
    // The second colour goes to the second entry of the list, so the indexes must run from left to
    // right for it to fall on the right-hand digit.
    const digit = (
      <Text
        className="font-extrabold text-brand underline"
        style={distinguish && index === highlightedIndexes[1] ? { color: SECOND_DIGIT_COLOR } : null}
      >
        {text.trim()}
      </Text>
    );
    // The space stays outside the highlighted text; inside it, the underline would run on under
    // the gap.
    return text.startsWith(' ') ? <Text> {digit}</Text> : digit;
  });
  return singleLine ? (
    <FittingText minimumFontScale={0.6} {...look}>
      {runs}
    </FittingText>
  ) : (
    <Text {...look}>{runs}</Text>
  );
}

/** An explanation page: two equal digits of one number, and what each is worth. */
export function PositionValueComparison({ digits, targetDigit }: { digits: string; targetDigit: string }) {
  // Spaces go first because the indexes below and the grouping in `HighlightedNumber` both count
  // characters.
  const plainDigits = digits.replaceAll(' ', '');
  // Throws during rendering unless the digit occurs exactly twice. '5050' with '5' gives 5000 and
  // 50, leftmost first, the same order as the two colours.
  const [first, second] = calculateRepeatedDigitValues(plainDigits, targetDigit);
  // For '5050' and '5' this is [0, 2]. The scan from the left gives the ascending order that
  // `distinguish` relies on.
  const highlightedIndexes = Array.from(plainDigits).flatMap((digit, index) => (digit === targetDigit ? [index] : []));
  return (
    <View style={{ gap: 17.5 }}>
      <Heading ref={useReadFrom<Text>()}>La posición cambia el valor</Heading>
      <Copy>Mira este número:</Copy>
      <HighlightedNumber distinguish presentation={{ digits: plainDigits, highlightedIndexes }} />
      <Copy>Hay dos cifras {targetDigit}. ¿Valen lo mismo?</Copy>
      <View className="gap-3 rounded-card bg-brand-soft p-4">
        <DigitValue name={`Primer ${targetDigit}`} value={first} />
        <DigitValue color={SECOND_DIGIT_COLOR} name={`Segundo ${targetDigit}`} value={second} />
      </View>
      <Copy>La cifra es la misma, pero su valor cambia según el lugar que ocupa.</Copy>
    </View>
  );
}

function DigitValue({ name, value, color }: { name: string; value: number; color?: string }) {
  // Null leaves the brand colour of the classes in place; a given colour overrides it for the name
  // and the value, but not for the arrow.
  const own = color ? { color } : null;
  return (
    <View className="flex-row items-center gap-3">
      <Text className="text-lg font-bold text-brand" style={own}>
        {name}
      </Text>
      <Text aria-hidden className="text-lg text-secondary">
        →
      </Text>
      <FittingText
        className="shrink text-2xl font-extrabold text-brand"
        minimumFontScale={0.6}
        style={[equalWidths, own]}
        {...spokenProps(formatWholeNumber(value))}
      >
        {formatWholeNumber(value)}
      </FittingText>
    </View>
  );
}
