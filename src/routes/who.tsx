export { LearnerPickerScreen as default } from '@/app/entry-screens';
