/*
 * Serves the lesson at its address, wrapped by `developmentOnly`.
 */
import { developmentOnly } from '@/app/shell/development-only';
import { LessonRoute } from '@/screens/dev/learn/lesson-screen';

export default developmentOnly(LessonRoute);
