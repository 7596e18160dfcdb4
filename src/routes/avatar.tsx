export { AvatarScreen as default } from '@/app/onboarding/onboarding-screens';
