/*
 * Serves the first fraction family's lab, wrapped by `developmentOnly`.
 */
import { developmentOnly } from '@/app/shell/development-only';
import { FractionFamilyALab } from '@/screens/dev/labs/exercise-labs';

export default developmentOnly(FractionFamilyALab);
