/** The privacy page of the family web site, whose address is set when the app is built. */
import { Linking } from 'react-native';

const familySite = (process.env.EXPO_PUBLIC_FAMILY_URL ?? '').replace(/\/$/, '');

/** Opens it in the browser. Without a site, or a browser, nothing happens. */
export function openPrivacyPage(): void {
  if (familySite) Linking.openURL(`${familySite}/privacy`).catch(() => {});
}
