/** An addition or a subtraction in columns, as it is written on paper, with its result or a box for the answer. */
import { Text, View } from 'react-native';
import { type ColumnCell, columnOperationLabel, columnRows } from './column-rows';
import { drawEach } from './draw-each';
import { GapBox } from './gap-box';
import { SpokenPicture } from './spoken-picture';

type ColumnOperationProps = {
  /** "+" for an addition, anything else for a subtraction. */
  operator: string;
  /** The top one first. "[" and "]" around digits highlight them. */
  operands: readonly string[];
  /** The finished result. */
  result?: string | undefined;
  /** The learner's answer, in a box. */
  answer?: string | undefined;
  fontSize?: number;
};

export function ColumnOperation({ operator, operands, result, answer, fontSize = 32 }: ColumnOperationProps) {
  // A finished result wins over the learner's answer. With neither, there is no value row and the
  // box shows a question mark.
  const value = result ?? answer;
  // The value is laid out together with the operands, so that all rows share the same columns and
  // a long result widens the whole sum.
  const { rows, wide } = columnRows(value === undefined ? operands : [...operands, value]);
  // At the default size of 32 a wide column takes 20 and a narrow one 10. Rounding happens before
  // the sum, so the rule under the operands is as wide as the columns together.
  const widths = wide.map((isWide) => Math.round((isWide ? 0.64 : 0.3) * fontSize));
  const width = widths.reduce((sum, column) => sum + column, 0);
  const lineHeight = Math.round(1.3 * fontSize);
  const digits = { fontSize, lineHeight, fontVariant: ['tabular-nums'] as 'tabular-nums'[] };
  // Draws operands and value alike. A highlighted cell drops the row's colour for its own, and
  // font scaling is off because the column widths are fixed.
  const row = (cells: readonly ColumnCell[], color: string) => (
    <View className="flex-row">
      {drawEach(cells, ({ character, highlighted }, column) => (
        <Text
          allowFontScaling={false}
          className={`text-center font-extrabold ${highlighted ? 'rounded-[5.25px] bg-achievement-soft text-achievement-text' : color}`}
          style={[digits, { width: widths[column] }]}
        >
          {character}
        </Text>
      ))}
    </View>
  );
  // The value was appended last, so its row follows those of the operands; undefined when there is
  // no value.
  const valueRow = rows[operands.length];
  // The operator stands at the bottom of a box as high as the operands, beside the last of them:
  // two lines of 42 make 84 at the default size. The spoken label gets the same value that is
  // drawn.
  return (
    <SpokenPicture className="flex-row justify-center gap-2" label={columnOperationLabel(operator, operands, value)}>
      <View className="justify-end" style={{ height: lineHeight * operands.length }}>
        <Text allowFontScaling={false} className="font-extrabold text-brand" style={digits}>
          {operator}
        </Text>
      </View>
      <View style={{ width }}>
        {drawEach(rows.slice(0, operands.length), (cells) => row(cells, 'text-ink'))}
        <View className="mt-1 bg-ink" style={{ height: 3 }} />
        {result !== undefined && valueRow ? row(valueRow, 'text-ink') : null}
        {result === undefined ? (
          <GapBox
            className="mt-1"
            filled={valueRow !== undefined}
            style={valueRow ? { marginHorizontal: -2 } : { height: lineHeight + 4 }}
          >
            {valueRow ? (
              row(valueRow, 'text-brand')
            ) : (
              <Text allowFontScaling={false} className="font-extrabold text-muted" style={digits}>
                ?
              </Text>
            )}
          </GapBox>
        ) : null}
      </View>
    </SpokenPicture>
  );
}
