/*
 * Puts the notebook screen on its tab, wrapped by `developmentOnly`.
 */
import { developmentOnly } from '@/app/shell/development-only';
import { NotebookScreen } from '@/screens/dev/notebook/notebook-screens';

export default developmentOnly(NotebookScreen);
