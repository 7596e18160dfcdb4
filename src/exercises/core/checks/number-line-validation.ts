/** The rule of a fraction number line, for generators and for the screen that draws it. */
import { isWholeWithin } from '../numbers/integers';
import type { NumberLinePresentation } from '../record/presentations';

export function validateNumberLinePresentation({
  denominator,
  intervalCount,
  markedIndex = 0,
}: NumberLinePresentation): void {
  const valid =
    isWholeWithin(denominator, 2, 10) &&
    isWholeWithin(intervalCount, 1, 10) &&
    isWholeWithin(markedIndex, 0, intervalCount);
  if (!valid) throw new Error('Invalid number-line presentation');
}
