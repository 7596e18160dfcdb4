/** The centred title of a page that asks one thing. Its lines share their length, so that no word stands alone. */
import type { Ref } from 'react';
import { Text } from 'react-native';
import { withoutGroups } from '@/exercises/core/numbers/number-format';
import { useReadFrom } from '@/platform/screen-reader';
import { onboardingTitleStyle } from './onboarding-fonts';

type BigTitleProps = {
  children: string;
  size: number;
  lineHeight: number;
  /** For dark pages. */
  white?: boolean;
  ref?: Ref<Text>;
};

/** Sizes in points. It is large already, and grows little with the letters of the phone: a name is to stay on one line. */
export function BigTitle({ children, size, lineHeight, white = false, ref }: BigTitleProps) {
  return (
    <Text
      accessibilityLabel={withoutGroups(children)}
      accessible={ref !== undefined}
      className={`text-center text-balance ${white ? 'text-white' : 'text-ink'}`}
      maxFontSizeMultiplier={1.15}
      ref={ref}
      role="heading"
      style={[onboardingTitleStyle, { fontSize: size, lineHeight }]}
      textBreakStrategy="balanced"
    >
      {children}
    </Text>
  );
}

/** Whoever listens hears it as soon as its page comes up. */
export function OpeningTitle(title: Omit<BigTitleProps, 'ref'>) {
  return <BigTitle {...title} ref={useReadFrom<Text>()} />;
}
