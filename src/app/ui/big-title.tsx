/** The centred title of a page that asks one thing. Its lines share their length, so that no word stands alone. */
import { Text } from 'react-native';
import { onboardingTitleStyle } from './onboarding-fonts';

type BigTitleProps = {
  children: string;
  size: number;
  lineHeight: number;
  /** For dark pages. */
  white?: boolean;
};

/** Sizes in points. It is large already, and grows little with the letters of the phone: a name is to stay on one line. */
export function BigTitle({ children, size, lineHeight, white = false }: BigTitleProps) {
  return (
    <Text
      className={`text-center text-balance ${white ? 'text-white' : 'text-ink'}`}
      maxFontSizeMultiplier={1.15}
      role="heading"
      style={[onboardingTitleStyle, { fontSize: size, lineHeight }]}
      textBreakStrategy="balanced"
    >
      {children}
    </Text>
  );
}
