/** What the pages on fractions of grade 6 draw: circles in equal sectors, mixed numbers, and rows of words and fractions. */
import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import Svg, { Circle, Path } from 'react-native-svg';
import { DISC, sectorPath } from '@/exercise-ui/drawings/fraction-picture-geometry';
import { drawEach, drawTimes } from '@/exercise-ui/text/draw-each';
import { INK } from '@/exercise-ui/text/drawing-colors';
import { DENOMINATOR_COLOR, NUMERATOR_COLOR } from '@/exercise-ui/text/fraction-notation';
import { SpokenPicture } from '@/exercise-ui/text/spoken-picture';
import type { FractionValue, MixedNumberValue } from '@/exercises/core/numbers/values';
import { FractionNotation, termColors } from '../page/fraction-notation';
import { keepSumsTogether } from '../page/lesson-text';
import { MarkedText, spokenMarked } from '../page/scene';

// Circles

const UNCOLOURED = '#EEF4FA';
/**
 * Painted over a full disc in the pale colour, so only the counted sectors need a fill of their
 * own.
 */
const COLOURED = '#3F8FE5';

/** As large as `size`, or as its place allows. The first sectors have their colour, clockwise from the top. */
export function FractionCircleDiagram({ numerator, denominator, size }: FractionValue & { size: number }) {
  // Draws in three layers: the pale disc, the filled sectors, then the outline of every sector.
  // For 7/10 that is 7 fills and 10 outlines. There is one disc, so the numerator should not be
  // greater than the denominator. All measures are in the 100 by 100 view box and scale with the
  // circle: the edge of 3 is 5.4 wide at a size of 180.
  return (
    <View style={{ width: '100%', maxWidth: size, aspectRatio: 1 }}>
      <Svg height="100%" viewBox="0 0 100 100" width="100%">
        <Circle cx={DISC.center} cy={DISC.center} fill={UNCOLOURED} r={DISC.radius} />
        {drawTimes(numerator, (sector) => (
          <Path d={sectorPath(sector, denominator)} fill={COLOURED} />
        ))}
        {/* Above all fills, so that every part keeps its whole edge. */}
        {drawTimes(denominator, (sector) => (
          <Path d={sectorPath(sector, denominator)} fill="none" stroke={INK} strokeLinejoin="round" strokeWidth={3} />
        ))}
      </Svg>
    </View>
  );
}

/**
 * The fractions are taken to be equal; nothing checks it before the signs are drawn between them.
 */
type EquivalentCirclesProps = { fractions: readonly FractionValue[]; accessibilityLabel: string };

/**
 * Every fraction but the first brings its equals sign with it, so three fractions get two signs
 * and a single one gets none.
 */
export function EquivalentFractionCirclesVisual({ fractions, accessibilityLabel }: EquivalentCirclesProps) {
  // The columns share the width equally and may shrink, so 96 is an upper limit for the circles
  // and not a fixed size. Aligning at the bottom keeps the written fractions level, and the margin
  // under the sign lifts it from that edge. The fractions have empty labels because the whole
  // picture is described once by the label of the row.
  return (
    <SpokenPicture
      className="w-full max-w-md flex-row items-end justify-center self-center rounded-card bg-brand-soft px-2 py-4"
      label={accessibilityLabel}
    >
      {drawEach(fractions, ({ numerator, denominator }, index) => (
        <>
          {index > 0 ? (
            <Text className="w-7 text-center text-3xl font-extrabold text-ink" style={{ marginBottom: 20 }}>
              =
            </Text>
          ) : null}
          <View className="min-w-0 flex-1 items-center gap-3">
            <FractionCircleDiagram denominator={denominator} numerator={numerator} size={96} />
            <FractionNotation denominator={`${denominator}`} label="" numerator={`${numerator}`} size="small" />
          </View>
        </>
      ))}
    </SpokenPicture>
  );
}

export function PartWholeFractionVisual() {
  // The circle fills the width it is given, so the box of 180 around it gives it a definite width
  // beside the fraction. The label, the circle and the written fraction each state 7/10 separately
  // and have to be changed together.
  return (
    <SpokenPicture
      className="w-full flex-row items-center justify-center self-center rounded-card bg-brand-soft"
      label="La pizza está dividida en diez partes iguales. Siete están coloreadas. A su derecha está escrita la fracción siete décimos."
      style={{ height: 220, maxWidth: 480, gap: 20 }}
    >
      <View style={{ width: 180 }}>
        <FractionCircleDiagram denominator={10} numerator={7} size={180} />
      </View>
      <FractionNotation denominator="10" label="Siete décimos" numerator="7" />
    </SpokenPicture>
  );
}

// Numbers

type CodedFractionProps = {
  /**
   * Numerator first, as in [2, 3] for two thirds.
   */
  of: readonly [numerator: number, denominator: number];
  /** In words. */
  label: string;
  /**
   * When it is left out, no size is passed on at all, and the notation component falls back on its
   * own.
   */
  size?: 'small' | 'medium' | 'xl';
};

/** Each term in its own colour. */
export function CodedFraction({ of: [numerator, denominator], ...shown }: CodedFractionProps) {
  // Turns the numbers into the strings that the notation takes. Label and size are spread last, so
  // they would win over an entry of the same name among the colours.
  return <FractionNotation denominator={`${denominator}`} numerator={`${numerator}`} {...termColors} {...shown} />;
}

/**
 * The whole part stands apart from the fraction: 3, 2 and 3 make 3 2/3. The terms are drawn as
 * given, neither simplified nor carried over into the whole part.
 */
type MixedNumberNotationProps = MixedNumberValue & {
  /** In words: "Tres enteros y dos tercios". */
  label: string;
  /**
   * "inline" is the compact form for use among words, "display" the large one and the default.
   */
  size?: 'display' | 'inline';
};

export function MixedNumberNotation({
  whole,
  numerator,
  denominator,
  label,
  size = 'display',
}: MixedNumberNotationProps) {
  // The compact form draws its own fraction instead of using CodedFraction, with smaller digits
  // and a bar of fixed width. A change to the look of CodedFraction therefore doesn't reach it.
  if (size === 'inline') {
    // The fraction is 19 + 2 + 19 = 40 high and the whole number 32, so centring the row puts the
    // whole number level with the bar.
    return (
      <SpokenPicture className="flex-row items-center" label={label} style={{ gap: 4 }}>
        <Text className="text-[28px] leading-[32px] font-extrabold text-ink">{whole}</Text>
        <View>
          <Text className={inlineTerm} style={{ color: NUMERATOR_COLOR }}>
            {numerator}
          </Text>
          <View className="rounded-full bg-interactive" style={{ height: 2, width: 28 }} />
          <Text className={inlineTerm} style={{ color: DENOMINATOR_COLOR }}>
            {denominator}
          </Text>
        </View>
      </SpokenPicture>
    );
  }
  return (
    <SpokenPicture className="flex-row items-center gap-2" label={label}>
      <Text className="text-[46px] font-extrabold text-ink">{whole}</Text>
      <CodedFraction label={label} of={[numerator, denominator]} />
    </SpokenPicture>
  );
}

/**
 * Shared by both terms so that they keep the same line height, which holds the bar at the middle
 * of the fraction.
 */
const inlineTerm = 'text-center text-[17px] leading-[19px] font-extrabold';

/**
 * Strings, because a term here is a calculation still to be done, such as "1 · 3", and not a
 * number.
 */
type WrittenOutFractionProps = { numerator: string; denominator: string };

/** A fraction whose terms are calculations: 1 · 3 over 2 · 3. */
export function WrittenOutFraction({ numerator, denominator }: WrittenOutFractionProps) {
  // The bar has no width of its own and stretches to the wider of the two terms. Nothing here
  // carries a spoken label, so the card around it has to say the calculation in words.
  return (
    <View>
      <Text className={writtenOutTerm} style={{ color: NUMERATOR_COLOR }}>
        {numerator}
      </Text>
      <View className="rounded-full bg-interactive" style={{ height: 3, marginVertical: 3 }} />
      <Text className={writtenOutTerm} style={{ color: DENOMINATOR_COLOR }}>
        {denominator}
      </Text>
    </View>
  );
}

/**
 * The side padding makes the bar reach a little beyond the longer calculation.
 */
const writtenOutTerm = 'px-1 text-center text-[22px] leading-[28px] font-extrabold';

// Rows

/** Words and fractions side by side; what does not fit goes on below. */
export function Row({ children, gap = 10.5 }: { children: ReactNode; gap?: number }) {
  // The gap applies between neighbours and also between lines once the row wraps.
  return (
    <View className="flex-row flex-wrap items-center justify-center" style={{ gap }}>
      {children}
    </View>
  );
}

/** What stands between asterisks stands out. */
export function Words({ text, className = 'text-body text-secondary' }: { text: string; className?: string }) {
  // A given className replaces the default size and colour entirely, so it has to bring both. Only
  // the shrinking always stays: inside a row it lets a long text wrap instead of pushing its
  // neighbours out. The spoken props and the visible text come from the same string, so they can't
  // drift apart.
  return (
    <Text className={`shrink ${className}`} {...spokenMarked(text)}>
      <MarkedText text={text} />
    </Text>
  );
}

/** A line under or between drawings, in parts of about the same length. */
export function Caption({ text }: { text: string }) {
  // Balanced lines are asked for twice because the class and the text property serve different
  // platforms: textBreakStrategy takes effect on Android only.
  return (
    <Text className="text-center text-base text-balance text-secondary" textBreakStrategy="balanced">
      {keepSumsTogether(text)}
    </Text>
  );
}

/**
 * The line height grows with the sign, so a large one is not cut off: size 24 gets 30 and size 42
 * gets 52.5.
 */
export function Sign({ text, size = 24 }: { text: string; size?: number }) {
  return (
    <Text className="font-extrabold text-ink" style={{ fontSize: size, lineHeight: size * 1.25 }}>
      {text}
    </Text>
  );
}

/**
 * The filled cells are counted from the left. With 0 the bar stays white, and from the number of
 * cells upwards it is full. The className has to give the height, because the cells have no
 * content that would hold the bar open.
 */
type CellBarProps = { cells: number; filled: number; className: string };

/** A thin bar in many equal cells. */
export function CellBar({ cells, filled, className }: CellBarProps) {
  // Cells count from 0, so with 3 filled it is cells 0, 1 and 2 that take the colour. Each cell
  // but the first draws the dividing line on its left, which gives one line fewer than cells and
  // none against the outer border.
  return (
    <View className={`flex-row overflow-hidden rounded-md border-2 border-brand bg-white ${className}`}>
      {drawTimes(cells, (cell) => (
        <View
          className={`flex-1 ${cell < filled ? 'bg-brand' : 'bg-white'}`}
          style={cell > 0 ? { borderLeftWidth: 1, borderLeftColor: '#9CC3EE' } : null}
        />
      ))}
    </View>
  );
}
