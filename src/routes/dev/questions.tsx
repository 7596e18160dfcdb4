import { developmentOnly } from '@/app/shell/development-only';
import { QuestionGallery } from '@/screens/dev/question-gallery';

/** The journeys set this before the app loads. */
const openedByTests = 'vamopimuTests' in globalThis;

export default developmentOnly(QuestionGallery, openedByTests);
