/*
 * Serves the exercise catalogue at its address, wrapped by `developmentOnly`.
 */
import { developmentOnly } from '@/app/shell/development-only';
import { ExerciseCatalogLab } from '@/screens/dev/labs/exercise-catalog-lab';

export default developmentOnly(ExerciseCatalogLab);
