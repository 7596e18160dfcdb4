/** The centred title of a page that asks one thing. Its lines share their length, so that no word stands alone. */
import { Text } from 'react-native';
import { onboardingTitleStyle } from './onboarding-fonts';

/** Sizes in points. */
export function BigTitle({ children, size, lineHeight }: { children: string; size: number; lineHeight: number }) {
  return (
    <Text
      className="text-center text-balance text-ink"
      role="heading"
      style={[onboardingTitleStyle, { fontSize: size, lineHeight }]}
      textBreakStrategy="balanced"
    >
      {children}
    </Text>
  );
}
