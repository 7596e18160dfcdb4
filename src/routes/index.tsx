export { Index as default } from '@/app/onboarding/entry-screens';
