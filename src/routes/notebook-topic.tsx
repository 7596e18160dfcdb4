/*
 * Serves a topic of the notebook, wrapped by `developmentOnly`.
 */
import { developmentOnly } from '@/app/shell/development-only';
import { NotebookTopicScreen } from '@/screens/dev/notebook/notebook-screens';

export default developmentOnly(NotebookTopicScreen);
