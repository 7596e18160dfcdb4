/** Which landmark stands at a node: chosen by its id, so that it is the same on every phone and every day. */
import { fnv1a } from '@/exercises/core/numbers/seeded-random';

/** The order decides which landmark a node gets. */
export const learningPathLandmarkIds = [
  'tree',
  'chest',
  'mountain',
  'bridge',
  'lighthouse',
  'tent',
  'cave',
  'boat',
  'waterfall',
  'castle',
  'compass',
  'crystal',
  'volcano',
  'flower',
  'backpack',
] as const;

export type LearningPathLandmarkId = (typeof learningPathLandmarkIds)[number];

export function learningPathLandmarkIdForNode(nodeId: string): LearningPathLandmarkId {
  return learningPathLandmarkIds[fnv1a(`${nodeId}|landmarks-v1|0`) % learningPathLandmarkIds.length]!;
}
