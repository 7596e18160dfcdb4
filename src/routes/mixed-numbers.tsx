/*
 * Serves the lab for mixed numbers, wrapped by `developmentOnly`.
 */
import { developmentOnly } from '@/app/shell/development-only';
import { MixedNumbersLab } from '@/screens/dev/labs/exercise-labs';

export default developmentOnly(MixedNumbersLab);
