/** A fraction as it is written by hand: the numerator over a bar over the denominator, each in its own colour. */
import { Text, View } from 'react-native';
import type { FractionValue } from '@/exercises/core/numbers/values';
import { fractionLabel, fractionTerm } from './notation-text';
import { SpokenPicture } from './spoken-picture';

export type FractionTone = 'default' | 'correct' | 'incorrect';
type FractionNotationSize = 'regular' | 'compact' | 'inline' | 'small';

export const NUMERATOR_COLOR = '#195DB5';
export const DENOMINATOR_COLOR = '#A86500';

type FractionNotationProps = {
  fraction: FractionValue;
  size?: FractionNotationSize | undefined;
  /** Colours both terms by the result of an answer. */
  tone?: FractionTone | undefined;
};

const sizes = {
  regular: { numeral: 'text-[28px]', lineHeight: 28, minWidth: 49 },
  compact: { numeral: 'text-2xl', lineHeight: 30, minWidth: 72 },
  inline: { numeral: 'text-3xl', lineHeight: 31.5, minWidth: 49 },
  small: { numeral: 'text-[21px]', lineHeight: 21, minWidth: 49 },
} as const;

const BAR_WIDTH = 42;

export function FractionNotationView({ fraction, size = 'regular', tone = 'default' }: FractionNotationProps) {
  const { numeral, lineHeight, minWidth } = sizes[size];
  const term = (value: number, color: string) => (
    <Text
      allowFontScaling={false}
      className={`text-center font-extrabold ${numeral} ${tone === 'default' ? '' : tone === 'correct' ? 'text-success' : 'text-danger'}`}
      style={[{ lineHeight }, tone === 'default' ? { color } : null]}
    >
      {fractionTerm(value)}
    </Text>
  );
  return (
    <SpokenPicture style={{ alignItems: 'center', minWidth }} label={fractionLabel(fraction)}>
      {/* The bar is as wide as the longer term, so that it covers 1 000 as well as 4. */}
      <View style={{ minWidth: size === 'compact' ? minWidth : BAR_WIDTH, gap: 3 }}>
        {term(fraction.numerator, NUMERATOR_COLOR)}
        <View className="rounded-full bg-interactive" style={{ height: 3 }} />
        {term(fraction.denominator, DENOMINATOR_COLOR)}
      </View>
    </SpokenPicture>
  );
}
