export { OnboardingScreen as default } from '@/app/onboarding-screens';
