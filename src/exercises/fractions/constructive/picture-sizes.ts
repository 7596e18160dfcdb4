/** How large the parts of a picture are on the narrowest phone, in points. */
import type { PartitionVisual } from '../../core/record/presentations';
import { visualGenerationDomain as domain } from './fraction-generation-rules';

export const narrowestPage = domain.minimumMobileWidth - domain.screenHorizontalPadding;

/** The border of a grid, both sides together, and the gap between its cells. */
const GRID_BORDER = 4;
const CELL_GAP = 2;

/** One of `count` cells that share a length. */
export function cellSize(length: number, count: number): number {
  return (length - GRID_BORDER - (count - 1) * CELL_GAP) / count;
}

/** The widest circle within a sector of a pie that fills its picture to 92 %. */
export function sectorSize(pictureSize: number, sectors: number): number {
  const radius = pictureSize * 0.46;
  const sine = Math.sin(Math.PI / sectors);
  return (2 * radius * sine) / (1 + sine);
}

/** The usable size of one part, which a child may have to tap. */
export function visualUsableSize(visual: PartitionVisual, tappable: boolean): number {
  if (visual.kind === 'set') return domain.setObjectSize;
  if (visual.kind === 'circle') return sectorSize(domain.circleSize, visual.totalParts);
  const [width, height] =
    visual.kind === 'square' ? [domain.squareSize, domain.squareSize] : [narrowestPage, domain.rectangleHeight];
  const size = Math.min(cellSize(width, visual.columns), cellSize(height, visual.rows));
  if (tappable && size < domain.minimumTouchSize) throw new Error('Visual cells are too small to tap');
  return size;
}
