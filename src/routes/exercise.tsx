/*
 * Serves the exercise screen at its address, wrapped by `developmentOnly`.
 */
import { developmentOnly } from '@/app/shell/development-only';
import { ExerciseScreen } from '@/screens/dev/learn/exercise-screen';

export default developmentOnly(ExerciseScreen);
