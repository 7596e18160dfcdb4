/** What the mascot has to say between two practices: at most one notice each time the learner comes to the map. */
import { useEffect, useEffectEvent, useState } from 'react';
import { useLatestData, useLiveOperations } from '@/app/state/state-provider';
import { familyServiceAddress } from '@/family/service';
import { localDayKey } from '@/learning/day-key';
import { recordFamilyNudge } from '@/learning/learner/family-nudge';
import type { LearningPathNode } from '@/learning/path/learning-path';
import type { LearningPathProgress } from '@/learning/path/learning-path-progress';
import { recordReviewOfferDeclined, reviewOfferHelpStepId } from '@/learning/path/review-offer';
import { reminderSettings } from '@/learning/practice/reminders';
import { explanationAudioFor } from '@/lessons/narration';
import { watchForeground } from '@/platform/foreground';
import { applyStep } from '../common/apply-step';
import { dueNotice, type MapNotice } from './due-notice';
import { ChallengeNotice, FamilyNotice } from './path-notice-card';
import { AnsweredReminderInvite } from './reminder-invite';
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
  /** The learner is to be asked about reminders. */
  inviteDue: boolean;
  onInviteClosed: () => void;
  /** Opens a stop, with an explanation first when there is one. */
  onOpenNode: (nodeId: string, explanationId?: string) => void;
};

export function MapNotices({ nodes, progress, inFront, busy, inviteDue, onInviteClosed, onOpenNode }: MapNoticesProps) {
  const { setState, setDevice } = useLiveOperations();
  const latestData = useLatestData();
  const [notice, setNotice] = useState<MapNotice>();

  const showDueNotice = useEffectEvent(() => {
    const { device } = latestData();
    const inviteShows = inviteDue && !reminderSettings(device).asked;
    // A notice that waits for its answer comes back with the map.
    if (busy || notice || inviteShows || progress.pendingCompletion) return;
    const now = Date.now();
    const canInvite = familyServiceAddress() !== '';
    const step = applyStep(setState, (latest) => dueNotice(latest, { nodes, now, device, canInvite }));
    if (!step?.notice) return;
    const { notice: due, state } = step;
    setNotice(due);
    if (due.kind === 'family') setDevice((latest) => recordFamilyNudge(latest, state.learnerId, now));
    if (due.kind === 'challenge') setDevice((latest) => ({ ...latest, lastNoticeDay: localDayKey(now) }));
  });
  useEffect(() => {
    if (!inFront) return;
    const comeToMap = () => ({
      day: localDayKey(Date.now()),
      timer: setTimeout(() => showDueNotice(), NOTICE_DELAY_MS),
    });
    let arrival = comeToMap();
    // A phone can keep the app open for days. On the same day a return means little: the phone's own questions make one, too.
    const stopWatching = watchForeground((isBack) => {
      if (isBack && localDayKey(Date.now()) !== arrival.day) arrival = comeToMap();
    });
    return () => {
      clearTimeout(arrival.timer);
      stopWatching();
    };
  }, [inFront]);

  const close = () => setNotice(undefined);
  const offered = notice?.kind === 'review' ? nodes.find(({ id }) => id === notice.nodeId) : undefined;
  const explanationId = offered && reviewOfferHelpStepId(progress, offered.id);
  const review = () => {
    close();
    if (offered) onOpenNode(offered.id, explanationId);
  };
  const declineReview = () => {
    close();
    if (!offered) return;
    setState((latest) => ({
      ...latest,
      learningPath: recordReviewOfferDeclined(latest.learningPath, offered.id),
    }));
  };
  return (
    <>
      <AnsweredReminderInvite due={inviteDue && inFront} onClose={onInviteClosed} />
      <ReviewOffer
        explanationHasAudio={explanationAudioFor(offered?.epigraphId, explanationId) !== undefined}
        nodeTitle={inFront ? offered?.title : undefined}
        onAccept={review}
        onDecline={declineReview}
        withExplanation={explanationId !== undefined}
      />
      {inFront && notice?.kind === 'family' && <FamilyNotice onClose={close} />}
      {inFront && notice?.kind === 'challenge' && <ChallengeNotice challenge={notice.challenge} onClose={close} />}
    </>
  );
}
