/** The questions of grade 6: fractions, decimal division, large numbers and equations. */

import { decimalDivisionWording } from './grade-6/decimal-division';
import { decimalNotationWording } from './grade-6/decimal-notation';
import { equationProblemsWording } from './grade-6/equation-problems';
import { equationsWording } from './grade-6/equation-procedures';
import { fractionProblemsWording } from './grade-6/fraction-problems';
import { fractionsWording } from './grade-6/fractions';
import { naturalNumbersWording } from './grade-6/natural-numbers';
import { roundingWording } from './grade-6/rounding';
import { gradeWording } from './model-wording';

/**
 * The tables are merged into one flat object before the call, so a model id must be unique across
 * all eight. If two tables shared an id, the later spread would silently replace the earlier entry
 * whole, questions and cases together, without a type error.
 */
export const grade6ExerciseConfig = gradeWording(6, {
  ...fractionsWording,
  ...fractionProblemsWording,
  ...decimalDivisionWording,
  ...decimalNotationWording,
  ...roundingWording,
  ...naturalNumbersWording,
  ...equationsWording,
  ...equationProblemsWording,
});
