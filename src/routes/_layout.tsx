/*
 * Brings in the theme's styles, gives the router its pages for errors, and draws the root layout,
 * which receives the loading of later screens as `loadMore`.
 */
import { RootLayout } from '@/app/shell/root-layout';
import { StoppedScreen } from '@/app/shell/stopped-page';
import { loadAhead } from '@/platform/load-ahead';
import { loadLaterScreens } from '@/screens/later-screen';
import '../theme.css';

export { StoppedPage as ErrorBoundary } from '@/app/shell/stopped-page';

export const unstable_settings = { screenErrorBoundary: StoppedScreen };

/**
 * Made outside the component, so that each drawing passes on the same function.
 */
const loadMore = () => loadAhead(loadLaterScreens);

export default function Layout() {
  return <RootLayout loadMore={loadMore} />;
}
