export { LearnerPickerScreen as default } from '@/app/onboarding/entry-screens';
