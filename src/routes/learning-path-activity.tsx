export { LearningPathActivityScreen as default } from '@/screens/path/node-activity-screen';
