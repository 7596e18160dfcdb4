import '../theme.css';

export { RootLayout as default } from '@/app/root-layout';
export { StoppedPage as ErrorBoundary } from '@/app/stopped-page';
