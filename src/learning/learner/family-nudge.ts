/**
 * When the map proposes to show the family what a learner has done. It holds back: not on the first day, not beside other
 * notices, and no more after two refusals. The phone remembers it, not the learner.
 */
import { daysSince, localDayKey } from '../day-key';
import type { DeviceSettings, FamilyNudgeState, StudentState } from './student-state';

export const FAMILY_NUDGE_MAX = 3;
export const FAMILY_NUDGE_MAX_DECLINES = 2;
export const FAMILY_NUDGE_EVERY_DAYS = 14;
export const FAMILY_NUDGE_PASSED_STEPS = 5;

/** What the learner has to show. Each kind is proposed until they have seen a code to share. */
type FamilyNudge = 'achievement';

export function familyNudgeDue(state: StudentState, device: DeviceSettings, now: number): FamilyNudge | undefined {
  if (state.sponsor) return undefined;
  const { shown, declines, lastShownAt } = nudgesOf(device, state.learnerId);
  if (shown.length >= FAMILY_NUDGE_MAX || declines >= FAMILY_NUDGE_MAX_DECLINES) return undefined;
  if (daysSince(lastShownAt, now) < FAMILY_NUDGE_EVERY_DAYS) return undefined;

  const today = localDayKey(now);
  const { reviewOffer, visitedAt, examResults = {}, passedAt } = state.learningPath;
  if (device.lastNoticeDay === today || reviewOffer?.lastShownDay === today) return undefined;
  const visits = Object.values(visitedAt);
  if (visits.length === 0 || localDayKey(Math.min(...visits)) === today) return undefined;

  const hasAchieved =
    Object.values(examResults).some((result) => result.passedAt !== undefined) ||
    Object.keys(passedAt).length >= FAMILY_NUDGE_PASSED_STEPS;
  return hasAchieved && !shown.includes('achievement') ? 'achievement' : undefined;
}

export function recordFamilyNudge(device: DeviceSettings, learnerId: string, shownAt: number): DeviceSettings {
  return {
    ...withNudges(device, learnerId, { ...nudgesOf(device, learnerId), lastShownAt: shownAt }),
    lastNoticeDay: localDayKey(shownAt),
  };
}

/** From here on the proposal counts. Without a connection no code comes, and the family would never be invited. */
export function recordFamilyCodeSeen(device: DeviceSettings, learnerId: string): DeviceSettings {
  const kind: FamilyNudge = 'achievement';
  const nudges = nudgesOf(device, learnerId);
  if (nudges.shown.includes(kind)) return device;
  return withNudges(device, learnerId, { ...nudges, shown: [...nudges.shown, kind] });
}

export function recordFamilyNudgeDeclined(device: DeviceSettings, learnerId: string): DeviceSettings {
  const nudges = nudgesOf(device, learnerId);
  return withNudges(device, learnerId, { ...nudges, declines: nudges.declines + 1 });
}

function nudgesOf({ notices }: DeviceSettings, learnerId: string): FamilyNudgeState {
  return notices?.[learnerId]?.family ?? { shown: [], declines: 0 };
}

function withNudges(device: DeviceSettings, learnerId: string, family: FamilyNudgeState): DeviceSettings {
  return { ...device, notices: { ...device.notices, [learnerId]: { ...device.notices?.[learnerId], family } } };
}
