/** Where A and B stand on a decimal line, before and after the answer is checked. */
import type { DecimalLinePlacementExercise, ResponseOf } from '@/exercises/core/record/exercise';
import type { DecimalLinePoint } from '../drawings/decimal-practice-line';

type Positions = ResponseOf<'decimal-line-placement'>['positions'];
/** A, then B. */
export type TargetIndex = 0 | 1;

export const TARGET_COLORS = ['#195DB5', '#B76B00'] as const;
const RIGHT = '#16834A';
const WRONG = '#C9463D';

export function withTargetPlaced([a, b]: Positions, target: TargetIndex, mark: number): Positions {
  return target === 0 ? [mark, b] : [a, mark];
}

type Moment = { graded: boolean; revealSolution: boolean };

/** The points that the learner placed, then hollow ones where something else belongs. */
export function linePoints(
  { expected }: DecimalLinePlacementExercise,
  positions: Positions,
  { graded, revealSolution }: Moment,
): DecimalLinePoint[] {
  const targets = (['A', 'B'] as const).map((name, target) => ({
    name,
    place: positions[target] ?? null,
    right: expected[target] ?? 0,
    color: TARGET_COLORS[target] ?? RIGHT,
  }));
  const placed = targets.flatMap(({ name, place, right, color }) =>
    place === null ? [] : [{ index: place, label: name, color: graded ? (place === right ? RIGHT : WRONG) : color }],
  );
  const missed = revealSolution ? targets.filter(({ place, right }) => place !== right) : [];
  return [...placed, ...missed.map(({ name, right }) => ({ index: right, label: name, color: RIGHT, hollow: true }))];
}
