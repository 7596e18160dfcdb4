/** A line from zero in jumps of equal fractions, with a point to be named on some of them. */
import { Text, View } from 'react-native';
import { validateNumberLinePresentation } from '@/exercises/core/checks/number-line-validation';
import type { FractionValue } from '@/exercises/core/numbers/values';
import type { NumberLinePresentation } from '@/exercises/core/record/presentations';
import { drawTimes } from '../text/draw-each';
import { DENOMINATOR_COLOR, NUMERATOR_COLOR } from '../text/fraction-notation';
import { SpokenPicture } from '../text/spoken-picture';
import { fractionLineLabel } from './fraction-line-label';

type FractionNumberLineProps = {
  line: NumberLinePresentation;
  /** Under each whole number but zero, the fraction that equals it. */
  showWholeEquivalent?: boolean;
  /**
   * An empty string counts as absent, and the label is then built from the line itself.
   */
  accessibilityLabel?: string;
  variant?: 'card' | 'plain';
  /** The marked point has its fraction under it, not a question mark. */
  showMarkedValue?: boolean;
};

export function FractionNumberLineVisual({
  line,
  showWholeEquivalent = false,
  accessibilityLabel = '',
  variant = 'card',
  showMarkedValue = false,
}: FractionNumberLineProps) {
  // Checked on each render, before the counts are used for widths and labels below.
  validateNumberLinePresentation(line);
  const { denominator, intervalCount, markedIndex, labelMode } = line;
  const card = variant === 'card';
  // Each tick stands in the middle of one of `intervalCount + 1` equal columns, so the line has to
  // start and end half a column in. Four jumps make five columns of 20%, and the edge is 10%; any
  // other value would leave the line short of the outer ticks or past them.
  const edge = `${50 / (intervalCount + 1)}%` as const;
  return (
    <SpokenPicture
      className={card ? 'w-full rounded-card border border-line bg-white px-3 py-7' : 'w-full p-1'}
      label={accessibilityLabel || fractionLineLabel(line, showMarkedValue)}
    >
      <View className="flex-row" style={{ minHeight: card ? 112 : 70 }}>
        <View className="absolute rounded-full bg-ink" style={{ top: 10.5, height: 3.5, left: edge, right: edge }} />
        {drawTimes(intervalCount + 1, (tick) => {
          // Without a `markedIndex` no tick matches, and the line carries no point.
          const marked = tick === markedIndex;
          // Only the mode "endpoints" holds labels back, and even then the first and last ticks
          // keep theirs.
          const labelled = labelMode !== 'endpoints' || tick === 0 || tick === intervalCount;
          // The fraction is left as counted, not simplified: the second tick in quarters reads
          // 2/4.
          const fraction = { numerator: tick, denominator };
          // The mark wins over the label. A marked tick shows a question mark or its fraction even
          // where "endpoints" would leave it bare, and a marked whole number shows 4/4, not 1.
          return (
            <View className="flex-1 items-center gap-3">
              <View className="rounded-full bg-ink" style={{ width: 3.5, height: 24.5 }} />
              {marked ? <View className="rounded-full border-2 border-white bg-brand" style={dot} /> : null}
              {marked && !showMarkedValue ? (
                <Text allowFontScaling={false} className="text-2xl font-extrabold text-brand">
                  ?
                </Text>
              ) : marked ? (
                <LineFraction fraction={fraction} />
              ) : labelled ? (
                <TickLabel fraction={fraction} showWholeEquivalent={showWholeEquivalent} />
              ) : null}
            </View>
          );
        })}
      </View>
    </SpokenPicture>
  );
}

/**
 * Taken out of the flow, so the label under a marked tick stays level with its neighbours. Its
 * middle, at 11.75, lies almost on that of the line, at 12.25.
 */
const dot = { position: 'absolute', top: 3, width: 17.5, height: 17.5 } as const;

function TickLabel({ fraction, showWholeEquivalent }: { fraction: FractionValue; showWholeEquivalent: boolean }) {
  const { numerator, denominator } = fraction;
  // Only multiples of the denominator become whole numbers: 8/4 is written as 2, while 6/4 stays a
  // fraction. Zero counts as a multiple and reads 0.
  if (numerator % denominator !== 0) return <LineFraction fraction={fraction} />;
  // The equivalent goes in brackets under the number, as (8/4) under 2. Zero never gets one, even
  // when the option is on.
  return (
    <View className="items-center">
      <Text allowFontScaling={false} className="text-2xl font-extrabold text-ink">
        {numerator / denominator}
      </Text>
      {showWholeEquivalent && numerator > 0 ? (
        <View className="flex-row items-center">
          <Text allowFontScaling={false} className="text-sm font-semibold text-muted">
            (
          </Text>
          <LineFraction fraction={fraction} small />
          <Text allowFontScaling={false} className="text-sm font-semibold text-muted">
            )
          </Text>
        </View>
      ) : null}
    </View>
  );
}

function LineFraction({ fraction, small = false }: { fraction: FractionValue; small?: boolean }) {
  const numeral = small ? 'text-sm leading-[14px] font-bold' : 'text-[25px] leading-[24.5px] font-extrabold';
  // The width of the bar is also the width of the whole fraction, set on the outer view, so
  // changing it changes the room for the digits.
  const bar = small ? { height: 1, width: 17.5 } : { height: 1.75, width: 31.5 };
  // Its column may be narrower than two digits, and Android would break them.
  return (
    <View className="items-center" style={{ width: bar.width }}>
      <Text allowFontScaling={false} className={numeral} style={{ color: NUMERATOR_COLOR }}>
        {fraction.numerator}
      </Text>
      <View className="rounded-full bg-interactive" style={bar} />
      <Text allowFontScaling={false} className={numeral} style={{ color: DENOMINATOR_COLOR }}>
        {fraction.denominator}
      </Text>
    </View>
  );
}
