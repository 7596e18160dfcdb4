/** The figures of a mixed number, and how a square is cut into equal parts. */
import type { MixedNumberVisual, PartitionVisual } from '@/exercises/core/record/presentations';

export function mixedNumberFigures({
  shape,
  wholeCount,
  remainderNumerator,
  denominator,
}: MixedNumberVisual): PartitionVisual[] {
  const rows = shape === 'square' ? squareRows(denominator) : 1;
  const parts =
    shape === 'circle'
      ? ({ kind: shape, totalParts: denominator } as const)
      : ({ kind: shape, rows, columns: denominator / rows } as const);
  return Array.from({ length: wholeCount + 1 }, (_, figure) => ({
    ...parts,
    highlightedPartIndexes: Array.from(
      { length: figure < wholeCount ? denominator : remainderNumerator },
      (_part, index) => index,
    ),
  }));
}

/** The largest divisor up to the square root: the cells come as near to squares as they can. */
function squareRows(parts: number): number {
  let rows = Math.max(1, Math.floor(Math.sqrt(parts)));
  while (parts % rows !== 0) rows -= 1;
  return rows;
}
