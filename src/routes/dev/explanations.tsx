/*
 * Serves the gallery of explanations under `/dev`, wrapped by `developmentOnly`.
 */
import { developmentOnly } from '@/app/shell/development-only';
import { ExplanationGallery } from '@/screens/dev/explanation-gallery';

export default developmentOnly(ExplanationGallery);
