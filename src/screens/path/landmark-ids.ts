/** Which landmark stands at a node: chosen by its id, so that it is the same on every phone and every day. */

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

/** The 32-bit FNV-1a hash of a text. */
function fnv1a(text: string): number {
  let hash = 2166136261;
  for (let index = 0; index < text.length; index += 1) {
    hash = Math.imul(hash ^ text.charCodeAt(index), 16777619);
  }
  return hash >>> 0;
}
