/** What the mascot has to say when the learner comes to the map: at most one thing, and most of them once a day. */
import { pimuChallengeToAnnounce, recordPimuChallengeAnnounced, withDuePimuChallenge } from '@/games/pimu-offers';
import { localDayKey } from '@/learning/day-key';
import { familyNudgeDue } from '@/learning/learner/family-nudge';
import type { PimuChallenge } from '@/learning/learner/game-records';
import { type DeviceSettings, practisedToday, type StudentState } from '@/learning/learner/student-state';
import type { LearningPathNode } from '@/learning/path/learning-path';
import { recordReviewOfferShown, reviewOfferNodeId } from '@/learning/path/review-offer';

export type MapNotice =
  | Readonly<{ kind: 'family' }>
  | Readonly<{ kind: 'review'; nodeId: string }>
  | Readonly<{ kind: 'challenge'; challenge: PimuChallenge }>;

type Circumstances = Readonly<{
  nodes: readonly LearningPathNode[];
  now: number;
  device: DeviceSettings;
  /** There is a family service: without one, nobody could be invited. */
  canInvite: boolean;
}>;

/** The notice, and the learner who has been shown it. A challenge that is due is there afterwards, told or not. */
export function dueNotice(
  latest: StudentState,
  { nodes, now, device, canInvite }: Circumstances,
): { state: StudentState; notice?: MapNotice } {
  const state = withDuePimuChallenge(latest, now);
  if (canInvite && familyNudgeDue(state, device, now)) return { state, notice: { kind: 'family' } };
  if (device.lastNoticeDay === localDayKey(now)) return { state };

  const nodeId = reviewOfferNodeId(state.learningPath, nodes, now);
  if (nodeId !== undefined) {
    return {
      state: { ...state, learningPath: recordReviewOfferShown(state.learningPath, now) },
      notice: { kind: 'review', nodeId },
    };
  }
  const challenge = pimuChallengeToAnnounce(state);
  if (!challenge || !practisedToday(state, now)) return { state };
  return { state: recordPimuChallengeAnnounced(state, challenge), notice: { kind: 'challenge', challenge } };
}
