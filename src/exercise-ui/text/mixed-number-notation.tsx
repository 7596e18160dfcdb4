/** A mixed number: the whole part beside its fraction. */
import { Text } from 'react-native';
import type { MixedNumberValue } from '@/exercises/core/numbers/values';
import { FractionNotationView, type FractionTone } from './fraction-notation';
import { mixedNumberLabel } from './notation-text';
import { SpokenPicture } from './spoken-picture';

/**
 * The Record type makes the compiler ask for a colour here whenever FractionTone gains a tone.
 */
const toneColors: Record<FractionTone, string> = {
  default: 'text-ink',
  correct: 'text-success',
  incorrect: 'text-danger',
};

type MixedNumberNotationProps = { value: MixedNumberValue; small?: boolean; tone?: FractionTone };

/**
 * The value goes whole to the fraction view, since it carries numerator and denominator beside the
 * whole part. Only the fraction follows `small`: the whole part stays at 40 pixels, and the
 * phone's font scaling does not change it.
 */
export function MixedNumberNotationView({ value, small = false, tone = 'default' }: MixedNumberNotationProps) {
  return (
    <SpokenPicture className="flex-row items-center gap-2" label={mixedNumberLabel(value)}>
      <Text allowFontScaling={false} className={`text-[40px] leading-[48px] font-extrabold ${toneColors[tone]}`}>
        {value.whole}
      </Text>
      <FractionNotationView fraction={value} size={small ? 'small' : 'regular'} tone={tone} />
    </SpokenPicture>
  );
}
