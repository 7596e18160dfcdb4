/** An expression with a box for its missing value, which shows the learner's choice. */
import { Text, View } from 'react-native';
import { FittingText } from '@/platform/fitting-text';
import { useThemeColor } from '@/platform/theme-color';
import { hasDrawnMath } from './drawn-math';
import { GapBox } from './gap-box';
import { RadicalLine } from './math-text';
import {
  aroundGap,
  bracketRows,
  expressionMeasures,
  type GapValue,
  longSequenceRows,
  parseMissingExpression,
  parseMissingSum,
  rowMeasures,
  sumRows,
  withValue,
} from './missing-value';
import { usePageWidth } from './page-width';
import { SpokenPicture } from './spoken-picture';

type MissingValueProps = GapValue & { expression: string };

/** Sums, sequences and brackets have places of their own to break at; everything else stands on as few lines as fit. */
export function MissingValueLayout({ expression, ...gap }: MissingValueProps) {
  // The width is read before any return, since a hook has to run on each render.
  const pageWidth = usePageWidth();
  const sum = parseMissingSum(expression);
  // Rows for a long sequence come first, and brackets are tried only when there are none. A sum
  // still takes precedence over both, because it is tested before the rows are used.
  const rows = longSequenceRows(expression, gap, pageWidth) ?? bracketRows(expression, gap, pageWidth);
  if (sum) return <MissingValueSum {...sum} {...gap} />;
  if (rows) return <RowsWithGap rows={rows} {...gap} />;
  return <MissingValueExpression expression={expression} {...gap} />;
}

type MissingSumProps = GapValue & { total: string; terms: readonly string[] };

export function MissingValueSum({ total, terms, ...gap }: MissingSumProps) {
  return <RowsWithGap rows={sumRows(total, terms)} {...gap} />;
}

/**
 * Draws each row as a line of its own, with the answer box wherever the row has its gap. The label
 * joins the rows again, so that the expression is heard as one.
 */
function RowsWithGap({ rows, ...gap }: GapValue & { rows: readonly string[] }) {
  // One measure for all rows gives them a common font size; what remains of it is the height and
  // least width of the box.
  const { fontSize, ...box } = rowMeasures(rows, gap, usePageWidth());
  return (
    <SpokenPicture className="items-center gap-2" label={withValue(rows.join(' '), gap)}>
      {rows.map((row) => {
        const around = aroundGap(row);
        // A row without a gap is drawn whole. Its text serves as its key, so the rows of one
        // expression have to differ.
        if (!around) return <RadicalLine fontSize={fontSize} key={row} text={row} />;
        const [before, after] = around;
        return (
          <View className="flex-row items-center" key={row}>
            {before ? <RadicalLine fontSize={fontSize} text={before} /> : null}
            <AnswerBox {...box} fontSize={fontSize} value={gap.value} />
            {after ? <RadicalLine fontSize={fontSize} text={after} /> : null}
          </View>
        );
      })}
    </SpokenPicture>
  );
}

/**
 * Puts the context, if there is one, above the expression and the box between what comes before
 * and after it. When `stacked` is set, the part before moves to a line of its own above the box,
 * and the margin that would separate them is left out.
 */
export function MissingValueExpression({ expression, ...gap }: MissingValueProps) {
  const parts = parseMissingExpression(expression);
  const { fontSize, stacked, ...box } = expressionMeasures(parts, gap, usePageWidth());
  // Text as high as the box keeps plain pieces centred on the same line as the answer.
  const line = { fontSize, lineHeight: box.boxHeight };
  // Built once and placed in one of two spots, depending on `stacked`; null when the expression
  // starts with its gap.
  const before = parts.before ? <Piece {...line} text={parts.before} /> : null;
  // In speech the arrow becomes a full stop, and the spaces around it go too: "a → b" is heard as
  // "a. b".
  return (
    <SpokenPicture className="w-full items-center gap-2" label={withValue(expression.replace(/ *→ */, '. '), gap)}>
      {parts.context ? (
        <FittingText className="w-full text-center text-xl font-bold text-secondary" minimumFontScale={0.75}>
          {parts.context}
        </FittingText>
      ) : null}
      {stacked ? before : null}
      <View className="flex-row items-center justify-center">
        {stacked ? null : before}
        <View
          className={`${before && !stacked ? 'ml-2.5' : ''} ${/^[;,.]/.test(parts.after) ? 'mr-0.5' : parts.after ? 'mr-2.5' : ''}`}
        >
          <AnswerBox {...box} fontSize={fontSize} value={gap.value} />
        </View>
        {parts.after ? <Piece {...line} text={parts.after} /> : null}
      </View>
    </SpokenPicture>
  );
}

/**
 * Roots and raised digits need drawing, and `RadicalLine` sets its own line height from the font
 * size. The `lineHeight` given here applies to plain text only.
 */
function Piece({ text, fontSize, lineHeight }: { text: string; fontSize: number; lineHeight: number }) {
  if (hasDrawnMath(text)) return <RadicalLine fontSize={fontSize} text={text} />;
  return (
    <Text
      allowFontScaling={false}
      className="font-extrabold text-ink"
      numberOfLines={1}
      style={[{ fontSize, lineHeight }, tabular]}
    >
      {text}
    </Text>
  );
}

/**
 * Digits of equal width, as in the lines that `RadicalLine` draws.
 */
const tabular = { fontVariant: ['tabular-nums'] as 'tabular-nums'[] };

type AnswerBoxProps = { value: string | undefined; fontSize: number; boxHeight: number; boxMinWidth: number };

/**
 * The width is a minimum, so a longer value can widen the box. The value goes through
 * `RadicalLine` because it may hold a root or an exponent itself.
 */
function AnswerBox({ value, fontSize, boxHeight, boxMinWidth }: AnswerBoxProps) {
  // Needed as a colour value and not as a class, because the root sign is stroked with it.
  const brand = useThemeColor('brand');
  return (
    <GapBox filled={value !== undefined} style={{ height: boxHeight, minWidth: boxMinWidth }}>
      {value ? (
        <RadicalLine color={brand} fontSize={fontSize} text={value} />
      ) : (
        <Text
          allowFontScaling={false}
          className="font-extrabold text-muted"
          style={{ fontSize, lineHeight: boxHeight }}
        >
          ?
        </Text>
      )}
    </GapBox>
  );
}
