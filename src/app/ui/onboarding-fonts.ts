/** The heavy font of big titles. Until it has loaded, titles fall back to the system font. */
import titleFont from '@expo-google-fonts/nunito/900Black/Nunito_900Black.ttf';
import { useFonts } from 'expo-font';

export const onboardingTitleStyle = { fontFamily: 'Nunito_900Black' } as const;

/** Loads the font while the caller is shown: whether it is there, and what went wrong. */
export function useOnboardingFonts(): [loaded: boolean, error: Error | null] {
  return useFonts({ Nunito_900Black: titleFont });
}
