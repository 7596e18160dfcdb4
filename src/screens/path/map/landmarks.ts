/** The pictures of the landmarks and the size at which the map draws them. */
import backpack from '@assets/learning-path/landmarks/backpack.webp';
import boat from '@assets/learning-path/landmarks/boat.webp';
import bridge from '@assets/learning-path/landmarks/bridge.webp';
import castle from '@assets/learning-path/landmarks/castle.webp';
import cave from '@assets/learning-path/landmarks/cave.webp';
import chest from '@assets/learning-path/landmarks/chest.webp';
import compass from '@assets/learning-path/landmarks/compass.webp';
import crystal from '@assets/learning-path/landmarks/crystal.webp';
import flower from '@assets/learning-path/landmarks/flower.webp';
import lighthouse from '@assets/learning-path/landmarks/lighthouse.webp';
import mountain from '@assets/learning-path/landmarks/mountain.webp';
import tent from '@assets/learning-path/landmarks/tent.webp';
import tree from '@assets/learning-path/landmarks/tree.webp';
import volcano from '@assets/learning-path/landmarks/volcano.webp';
import waterfall from '@assets/learning-path/landmarks/waterfall.webp';
import { type LearningPathLandmarkId, learningPathLandmarkIdForNode } from './landmark-ids';

/**
 * The side length at scale 1, before a landmark's own scale is applied. A chest stays at 54, a
 * tree becomes 54 × 1.3 = 70.2 and a mountain 54 × 1.33 = 71.82.
 */
const LANDMARK_SIZE = 54;

/** Slim and pointed ones are drawn larger, to weigh the same. */
const landmarks: Readonly<Record<LearningPathLandmarkId, { source: number; scale: number }>> = {
  tree: { source: tree, scale: 1.3 },
  chest: { source: chest, scale: 1 },
  mountain: { source: mountain, scale: 1.33 },
  bridge: { source: bridge, scale: 1 },
  lighthouse: { source: lighthouse, scale: 1 },
  tent: { source: tent, scale: 1.3 },
  cave: { source: cave, scale: 1 },
  boat: { source: boat, scale: 1 },
  waterfall: { source: waterfall, scale: 1 },
  castle: { source: castle, scale: 1 },
  compass: { source: compass, scale: 1 },
  crystal: { source: crystal, scale: 1 },
  volcano: { source: volcano, scale: 1.33 },
  flower: { source: flower, scale: 1.3 },
  backpack: { source: backpack, scale: 1 },
};

/**
 * Turns a node id into a picture ready to draw. The id is hashed to a landmark name, and the name
 * looks up the picture and scale in the table above.
 */
export function learningPathLandmarkPresentationForNode(nodeId: string): {
  source: number;
  scale: number;
  size: number;
} {
  // The lookup cannot miss: the table's type demands an entry for each landmark id, so an id added
  // to the list without a picture here fails to compile.
  const landmark = landmarks[learningPathLandmarkIdForNode(nodeId)];
  // The size already contains the scale. Whoever draws with size must not multiply by scale again,
  // or the slim landmarks grow twice.
  return { ...landmark, size: LANDMARK_SIZE * landmark.scale };
}
