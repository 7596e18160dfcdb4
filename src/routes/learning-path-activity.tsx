export { LearningPathActivityScreen as default } from '@/screens/path/practice/node-activity-screen';
