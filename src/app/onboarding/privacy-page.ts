/** The privacy page of the family's web site, which is where the family service is. */
import { Linking } from 'react-native';
import { familyServiceAddress } from '@/family/service';

/** Opens it in the browser. Without a site, or a browser, nothing happens. */
export function openPrivacyPage(): void {
  const site = familyServiceAddress();
  if (site) Linking.openURL(`${site}/privacy`).catch(() => {});
}
