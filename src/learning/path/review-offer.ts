/** When the map offers to review a node that the learner finished without passing: one a day, the oldest first. */
import { localDayKey } from '../day-key';
import type { LearningPathNode } from './learning-path';
import { failedNodes, type LearningPathProgress, type ReviewOfferState, withoutId } from './learning-path-progress';

/** A node finished today waits until this many other nodes have been finished after it. */
export const REVIEW_OFFER_AFTER_OTHER_NODES = 2;
/** A node declined this often is left alone until it fails again. */
export const REVIEW_OFFER_MAX_DECLINES = 2;

/** A practice that did not pass makes the node one to offer again; a passed one ends that. */
export function recordReviewOfferAfterRun(
  progress: LearningPathProgress,
  nodeId: string,
  passed: boolean,
  helpStepId?: string,
): LearningPathProgress {
  const { nodes } = offersOf(progress);
  if (!passed) return withOfferedNode(progress, nodeId, { declines: 0, ...(helpStepId ? { helpStepId } : {}) });
  return nodes[nodeId] ? withOffers(progress, { nodes: withoutId(nodes, nodeId) }) : progress;
}

/** The node to offer now, if any. */
export function reviewOfferNodeId(
  progress: LearningPathProgress,
  nodes: readonly Pick<LearningPathNode, 'id'>[],
  now: number,
): string | undefined {
  const offers = offersOf(progress);
  const today = localDayKey(now);
  if (offers.lastShownDay === today) return undefined;

  return failedNodes(progress, nodes).find(
    ({ id, at, finishedLater }) =>
      progress.activeRuns[id] === undefined &&
      (offers.nodes[id]?.declines ?? 0) < REVIEW_OFFER_MAX_DECLINES &&
      // Where the clock has been set back, a finish is dated later than now.
      (localDayKey(Math.min(at, now)) !== today || finishedLater >= REVIEW_OFFER_AFTER_OTHER_NODES),
  )?.id;
}

/** What explains the exercise that the learner missed first. */
export function reviewOfferHelpStepId(progress: LearningPathProgress, nodeId: string): string | undefined {
  return offersOf(progress).nodes[nodeId]?.helpStepId;
}

export function recordReviewOfferShown(progress: LearningPathProgress, now: number): LearningPathProgress {
  return withOffers(progress, { lastShownDay: localDayKey(now) });
}

export function recordReviewOfferDeclined(progress: LearningPathProgress, nodeId: string): LearningPathProgress {
  const offer = offersOf(progress).nodes[nodeId];
  return withOfferedNode(progress, nodeId, { ...offer, declines: (offer?.declines ?? 0) + 1 });
}

/** A stored record may hold the day alone. */
function offersOf({ reviewOffer }: LearningPathProgress): ReviewOfferState {
  return { nodes: {}, ...reviewOffer };
}

function withOffers(progress: LearningPathProgress, changed: Partial<ReviewOfferState>): LearningPathProgress {
  return { ...progress, reviewOffer: { ...offersOf(progress), ...changed } };
}

function withOfferedNode(
  progress: LearningPathProgress,
  nodeId: string,
  offer: ReviewOfferState['nodes'][string],
): LearningPathProgress {
  return withOffers(progress, { nodes: { ...offersOf(progress).nodes, [nodeId]: offer } });
}
