/*
 * Serves the gallery of questions under `/dev`, wrapped by `developmentOnly`.
 */
import { developmentOnly } from '@/app/shell/development-only';
import { QuestionGallery } from '@/screens/dev/question-gallery';

export default developmentOnly(QuestionGallery);
