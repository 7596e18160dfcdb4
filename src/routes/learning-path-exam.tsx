export { LearningPathExamScreen as default } from '@/screens/path/exam/exam-screen';
