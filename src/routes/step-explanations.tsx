export { StepExplanationsScreen as default } from '@/screens/path/step-explanations-screen';
