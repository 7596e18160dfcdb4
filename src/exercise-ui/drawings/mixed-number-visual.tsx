/** A mixed number as figures: one in full colour for each whole, and one for the parts that are left. */
import { counted } from '@/exercises/core/numbers/number-format';
import type { MixedNumberVisual, PartitionVisual } from '@/exercises/core/record/presentations';
import { drawEach } from '../text/draw-each';
import { SpokenPicture } from '../text/spoken-picture';
import { type FractionVisualSize, FractionVisualView } from './fraction-pictures';
import { mixedNumberFigures } from './mixed-number-figures';

/**
 * Draws a mixed number as a row of fraction figures that are spoken together as one phrase. With 2
 * wholes and 3 of 4 parts there are three figures, with 4, 4 and 3 parts highlighted.
 */
type MixedNumberVisualProps = { visual: MixedNumberVisual; presentation?: FractionVisualSize };

/**
 * `presentation` sets the size of the figures and also the gap between them, which is narrower for
 * 'least'. A remainder of 0 still draws the last figure, with no part highlighted.
 */
export function MixedNumberVisualView({ visual, presentation = 'compact' }: MixedNumberVisualProps) {
  const { wholeCount, remainderNumerator, denominator } = visual;
  return (
    <SpokenPicture
      className={`flex-row flex-wrap items-center justify-center rounded-card bg-brand-soft p-3 ${presentation === 'least' ? 'gap-2' : 'gap-3'}`}
      label={`${counted(wholeCount, 'figura completa', 'figuras completas')} y ${remainderNumerator} de ${denominator} partes de otra figura`}
    >
      {drawEach(mixedNumberFigures(visual), (figure: PartitionVisual) => (
        <FractionVisualView presentation={presentation} visual={figure} />
      ))}
    </SpokenPicture>
  );
}
