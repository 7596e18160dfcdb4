/** The questions of grade 2: numbers and calculation up to 100, length, the clock and the calendar. */

import { additionSubtractionWording } from './grade-2/addition-subtraction';
import { multiplicationDivisionWording } from './grade-2/multiplication-division';
import { gradeWording } from './model-wording';

export const grade2ExerciseConfig = gradeWording(2, {
  ...additionSubtractionWording,
  ...multiplicationDivisionWording,
});
