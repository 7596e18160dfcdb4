/** The questions of grade 4: numbers to a million, Roman numerals, mental calculation, division, fractions and measures. */

import { divisionWording } from './grade-4/division';
import { fractionsWording } from './grade-4/fractions';
import { measuresWording } from './grade-4/measures';
import { mentalWording } from './grade-4/mental-addition-subtraction';
import { multiplicationWording } from './grade-4/mental-multiplication';
import { naturalNumbersWording } from './grade-4/natural-numbers';
import { romanNumeralsWording } from './grade-4/roman-numerals';
import { roundingWording } from './grade-4/rounding';
import { storiesWording } from './grade-4/stories';
import { gradeWording } from './model-wording';

/**
 * Merges the topic maps into one flat object and passes it on with the grade number. In an object
 * spread a later key silently replaces an equal earlier one, so a model id must be unique across
 * all the topics; prefixes such as `grade4_div_` and `grade4_frac_` help with that.
 * `naturalNumbersWording` is the export from the grade 4 folder, not the grade 3 map of the same
 * name. A new topic has to be both imported and spread here to be included.
 */
export const grade4ExerciseConfig = gradeWording(4, {
  ...storiesWording,
  ...mentalWording,
  ...measuresWording,
  ...naturalNumbersWording,
  ...romanNumeralsWording,
  ...multiplicationWording,
  ...divisionWording,
  ...fractionsWording,
  ...roundingWording,
});
