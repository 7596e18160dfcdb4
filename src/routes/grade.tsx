export { GradeScreen as default } from '@/app/onboarding-screens';
