/** Decimals as they are written by hand: the period under its bar, and a division of two of them. */
import { Text, View } from 'react-native';
import { displayDecimal, formatDecimal } from '@/exercises/core/numbers/exact-decimal';
import { periodicDecimalLabel } from '@/exercises/core/numbers/rational-decimal-analysis';
import type { DecimalDivision, DecimalRepresentation } from '@/exercises/core/numbers/values';
import { drawEach } from './draw-each';
import { decimalDivisionLabel } from './notation-text';
import { SpokenPicture } from './spoken-picture';

/**
 * The default look of both views. A `textClassName` from the caller replaces it whole, so it has
 * to bring size, weight and colour itself.
 */
const LARGE = 'text-[28px] leading-[35px] font-extrabold text-ink';

type DecimalRepresentationProps = { decimal: DecimalRepresentation; textClassName?: string };

/**
 * A finite decimal is one plain text. A periodic one is drawn in two parts side by side: with
 * integer part 0, then 1, then a repeating 6, "0,1" stands beside a 6 under a bar. The bar is the
 * top border of the second part, so it is as wide as the period.
 */
export function DecimalRepresentationView({ decimal, textClassName = LARGE }: DecimalRepresentationProps) {
  if (decimal.kind === 'finite') return <Text className={textClassName}>{formatDecimal(decimal.value)}</Text>;
  const { integerPart, nonRepeatingDigits, repeatingDigits } = decimal;
  // The label speaks for both parts, because a bar cannot be heard. Aligning at the bottom keeps
  // the digits level although the border makes the second part taller.
  return (
    <SpokenPicture className="flex-row items-end justify-center" label={periodicDecimalLabel(decimal)}>
      <Text className={textClassName}>{`${integerPart},${nonRepeatingDigits}`}</Text>
      <View className="border-t border-ink">
        <Text className={textClassName}>{repeatingDigits}</Text>
      </View>
    </SpokenPicture>
  );
}

type DecimalDivisionProps = {
  pair: DecimalDivision;
  textClassName?: string;
  /** Ends with "= ?". */
  showQuestion?: boolean;
};

/**
 * The spoken label depends on the pair alone and stays the same with or without the question.
 */
export function DecimalDivisionView({ pair, textClassName = LARGE, showQuestion = false }: DecimalDivisionProps) {
  // Each piece becomes a text of its own, so a narrow row can wrap between them; "= ?" is a single
  // piece and moves as one.
  const pieces = [displayDecimal(pair.dividend), ':', displayDecimal(pair.divisor), ...(showQuestion ? ['= ?'] : [])];
  return (
    <SpokenPicture
      className="flex-row flex-wrap items-center justify-center gap-x-2"
      label={decimalDivisionLabel(pair)}
    >
      {drawEach(pieces, (piece) => (
        <Text className={textClassName}>{piece}</Text>
      ))}
    </SpokenPicture>
  );
}
