/** The questions of grade 3: natural numbers up to 10 000, calculation, measures, money and data. */

import { additionSubtractionWording } from './grade-3/addition-subtraction';
import { naturalNumbersWording } from './grade-3/natural-numbers';
import { gradeWording } from './model-wording';

export const grade3ExerciseConfig = gradeWording(3, {
  ...naturalNumbersWording,
  ...additionSubtractionWording,
});
