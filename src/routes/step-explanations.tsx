export { StepExplanationsScreen as default } from '@/screens/path/practice/step-explanations-screen';
