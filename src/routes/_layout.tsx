import { StoppedScreen } from '@/app/stopped-page';
import '../theme.css';

export { RootLayout as default } from '@/app/root-layout';
export { StoppedPage as ErrorBoundary } from '@/app/stopped-page';

export const unstable_settings = { screenErrorBoundary: StoppedScreen };
