/** Which answer box lies under a finger that carries a number tile. */

export type DropLayout = 'fraction' | 'mixed-number';

/** How far from the boxes a tile still falls into one. */
const REACH = { sideways: 28, upright: 20 };

/**
 * 0 for none, otherwise the box by its place: the numerator over the denominator, and before them the whole part of a
 * mixed number. All lengths are on the screen. Runs while a finger moves, beside the app's own thread.
 */
export function targetForPoint(
  layout: DropLayout,
  areaX: number,
  areaY: number,
  areaWidth: number,
  areaHeight: number,
  pointX: number,
  pointY: number,
): number {
  'worklet';
  if (pointX < areaX - REACH.sideways || pointX > areaX + areaWidth + REACH.sideways) return 0;
  if (pointY < areaY - REACH.upright || pointY > areaY + areaHeight + REACH.upright) return 0;
  const below = pointY >= areaY + areaHeight / 2;
  if (layout === 'fraction') return below ? 2 : 1;
  if (pointX < areaX + areaWidth / 2) return 1;
  return below ? 3 : 2;
}
