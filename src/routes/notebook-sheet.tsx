/*
 * Serves a sheet of the notebook, wrapped by `developmentOnly`.
 */
import { developmentOnly } from '@/app/shell/development-only';
import { NotebookSheetScreen } from '@/screens/dev/notebook/notebook-sheet-screen';

export default developmentOnly(NotebookSheetScreen);
