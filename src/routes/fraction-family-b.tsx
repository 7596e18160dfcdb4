/*
 * Serves the second fraction family's lab, wrapped by `developmentOnly`.
 */
import { developmentOnly } from '@/app/shell/development-only';
import { FractionFamilyBLab } from '@/screens/dev/labs/exercise-labs';

export default developmentOnly(FractionFamilyBLab);
