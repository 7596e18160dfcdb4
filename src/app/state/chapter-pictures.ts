/** The pictures of the chapters, by the names that the chapters give them. */

import multiplicationDivision from '@assets/chapters/grade-2/multiplication-division.webp';
import additionSubtraction from '@assets/chapters/grade-3/addition-subtraction.webp';
import equations from '@assets/chapters/grade-6/equations.webp';
import percentage from '@assets/chapters/grade-6/percentage.webp';
import proportionality from '@assets/chapters/grade-6/proportionality.webp';
import fractions from '@assets/chapters/shared/fractions.webp';
import geometry from '@assets/chapters/shared/geometry.webp';
import magnitudes from '@assets/chapters/shared/magnitudes.webp';
import naturalNumbers from '@assets/chapters/shared/natural-numbers.webp';
import type { ChapterPicture } from '@/learning/path/curriculum-chapters';

/**
 * The bundler has to see each picture as an import, so a path cannot be put together from a
 * chapter's name while the app runs; this table leads from one to the other. Its type demands an
 * entry for every `ChapterPicture`, so a name added there does not compile until its picture is
 * imported and listed here.
 */
export const chapterPictures: Readonly<Record<ChapterPicture, number>> = {
  'shared/natural-numbers.webp': naturalNumbers,
  'grade-3/addition-subtraction.webp': additionSubtraction,
  'grade-2/multiplication-division.webp': multiplicationDivision,
  'shared/magnitudes.webp': magnitudes,
  'shared/fractions.webp': fractions,
  'shared/geometry.webp': geometry,
  'grade-6/equations.webp': equations,
  'grade-6/proportionality.webp': proportionality,
  'grade-6/percentage.webp': percentage,
};
