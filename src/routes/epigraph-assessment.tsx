/*
 * Serves the epigraph's assessment at its address, wrapped by `developmentOnly`.
 */
import { developmentOnly } from '@/app/shell/development-only';
import { EpigraphAssessmentRoute } from '@/screens/dev/learn/epigraph-assessment-screen';

export default developmentOnly(EpigraphAssessmentRoute);
