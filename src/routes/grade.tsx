export { GradeScreen as default } from '@/app/onboarding/onboarding-screens';
