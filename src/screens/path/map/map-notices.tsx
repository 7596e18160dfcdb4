/** What the mascot has to say between two practices: at most one notice each time the learner comes to the map. */
import { useEffect, useEffectEvent, useState } from 'react';
import { useLiveData, useLiveOperations } from '@/app/state/state-provider';
import { localDayKey } from '@/learning/day-key';
import type { LearningPathNode } from '@/learning/path/learning-path';
import { type LearningPathProgress, normalizeLearningPathProgress } from '@/learning/path/learning-path-progress';
import {
  recordReviewOfferDeclined,
  recordReviewOfferShown,
  reviewOfferHelpStepId,
  reviewOfferNodeId,
} from '@/learning/path/review-offer';
import { explanationAudioFor } from '@/lessons/narration';
import { ReviewOffer } from './review-offer';

/** The learner sees the map before anything is laid over it. */
const NOTICE_DELAY_MS = 700;

type MapNoticesProps = {
  nodes: readonly LearningPathNode[];
  progress: LearningPathProgress;
  /** The map is laid out and nothing covers it. */
  inFront: boolean;
  /** The map is playing a completion. */
  busy: boolean;
  /** Opens a stop, with an explanation first when there is one. */
  onOpenNode: (nodeId: string, explanationId?: string) => void;
};

export function MapNotices({ nodes, progress, inFront, busy, onOpenNode }: MapNoticesProps) {
  const { setState } = useLiveOperations();
  const lastNoticeDay = useLiveData(({ device }) => device.lastNoticeDay);
  const [offeredId, setOfferedId] = useState<string>();
  const changeProgress = (change: (latest: LearningPathProgress) => LearningPathProgress) =>
    setState((latest) => ({
      ...latest,
      learningPath: change(normalizeLearningPathProgress(latest.learningPath)),
    }));

  /** The first notice that is due shows, and ends the search. */
  const showDueNotice = useEffectEvent(() => {
    if (busy || progress.pendingCompletion) return;
    const now = Date.now();
    if (lastNoticeDay === localDayKey(now)) return;
    const reviewId = reviewOfferNodeId(progress, nodes, now);
    if (reviewId !== undefined) {
      setOfferedId(reviewId);
      changeProgress((latest) => recordReviewOfferShown(latest, now));
    }
  });
  useEffect(() => {
    if (!inFront) return;
    const timer = setTimeout(() => showDueNotice(), NOTICE_DELAY_MS);
    return () => clearTimeout(timer);
  }, [inFront]);

  const offered = nodes.find(({ id }) => id === offeredId);
  const explanationId = offered && reviewOfferHelpStepId(progress, offered.id);
  const accept = () => {
    setOfferedId(undefined);
    if (offered) onOpenNode(offered.id, explanationId);
  };
  const decline = () => {
    setOfferedId(undefined);
    if (offered) changeProgress((latest) => recordReviewOfferDeclined(latest, offered.id));
  };
  return (
    <ReviewOffer
      explanationHasAudio={explanationAudioFor(offered?.epigraphId, explanationId) !== undefined}
      nodeTitle={inFront ? offered?.title : undefined}
      onAccept={accept}
      onDecline={decline}
      withExplanation={explanationId !== undefined}
    />
  );
}
