export { AvatarScreen as default } from '@/app/onboarding-screens';
