import { StoppedScreen } from '@/app/shell/stopped-page';
import '../theme.css';

export { RootLayout as default } from '@/app/shell/root-layout';
export { StoppedPage as ErrorBoundary } from '@/app/shell/stopped-page';

export const unstable_settings = { screenErrorBoundary: StoppedScreen };
