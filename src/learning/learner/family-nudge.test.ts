/*
 * Checks when the proposal to show the family is due, and how the phone's record of it changes.
 * The table gives one learner state and one set of device settings per case, all judged at the
 * same fixed time. The second test passes the settings returned by each recording function on to
 * the next check, since the settings, not the learner, carry the waiting time, the refusals and
 * the codes seen.
 */
import { expect, test } from 'vitest';
import { localDayKey } from '../day-key';
import { normalizeLearningPathProgress, type StoredLearningPathProgress } from '../path/learning-path-progress';
import { familyNudgeDue, recordFamilyCodeSeen, recordFamilyNudge, recordFamilyNudgeDeclined } from './family-nudge';
import { createInitialStudentState, type DeviceSettings, type StudentState } from './student-state';

/**
 * Half past midnight, so that one hour back is already another calendar day. The first-day rule
 * compares local days, not a span of 24 hours.
 */
const now = new Date(2026, 4, 20, 0, 30).getTime();
const yesterday = now - 3_600_000;
const steps = (count: number) => Object.fromEntries(Array.from({ length: count }, (_, i) => [`step-${i}`, now]));
/**
 * The path is spread after the default visit, so a case can replace it, as the first-day case does
 * with a visit at 00:29 today.
 */
const learner = (path: StoredLearningPathProgress, more: Partial<StudentState> = {}): StudentState => ({
  ...createInitialStudentState('ana'),
  learningPath: normalizeLearningPathProgress({ visitedAt: { a: yesterday }, ...path }),
  ...more,
});
/**
 * Nine of ten right, yet without `passedAt` it counts only as taken; the score is not looked at.
 */
const exam = { attempts: 1, lastCorrect: 9, lastTotal: 10, lastTakenAt: now, bestCorrect: 9, crowns: 9 };

test.each<[string, StudentState, DeviceSettings, 'achievement' | undefined]>([
  ['five steps', learner({ passedAt: steps(5) }), {}, 'achievement'],
  ['four steps are not enough', learner({ passedAt: steps(4) }), {}, undefined],
  ['a passed exam', learner({ examResults: { unit: { ...exam, passedAt: now } } }), {}, 'achievement'],
  ['an exam that was only taken', learner({ examResults: { unit: exam } }), {}, undefined],
  ['not on the first day', learner({ passedAt: steps(5), visitedAt: { a: now - 60_000 } }), {}, undefined],
  [
    'also after a clock that was ahead',
    learner({ passedAt: steps(5) }),
    { notices: { ana: { family: { shown: [], declines: 0, lastShownAt: now + 1 } } } },
    'achievement',
  ],
  ['not beside a notice', learner({ passedAt: steps(5) }), { lastNoticeDay: localDayKey(now) }, undefined],
  [
    'not beside a review offer',
    learner({ passedAt: steps(5), reviewOffer: { nodes: {}, lastShownDay: localDayKey(now) } }),
    {},
    undefined,
  ],
  [
    'not to a linked learner',
    learner({ passedAt: steps(5) }, { sponsor: {} as NonNullable<StudentState['sponsor']> }),
    {},
    undefined,
  ],
])('proposes to show the family: %s', (_, state, device, expected) => {
  expect(familyNudgeDue(state, device, now)).toBe(expected);
});

test('proposes it every two weeks until a code has been seen, and keeps what it knows of other learners', () => {
  const state = learner({ passedAt: steps(5) });
  const others: DeviceSettings = { notices: { luis: { family: { shown: [], declines: 1 } } } };
  const shown = recordFamilyNudge(others, 'ana', now);
  expect(shown).toEqual({
    notices: { ...others.notices, ana: { family: { shown: [], declines: 0, lastShownAt: now } } },
    lastNoticeDay: '2026-05-20',
  });
  // Only the time moves on. The learner stays the same, so a changed answer comes from the waiting
  // time or the settings.
  const daysLater = (days: number, device: DeviceSettings) => familyNudgeDue(state, device, now + days * 86_400_000);
  // The wait ends on the boundary itself: 13 is less than 14 and holds back, 14 is not.
  expect([daysLater(13, shown), daysLater(14, shown)]).toEqual([undefined, 'achievement']);
  const seen = recordFamilyCodeSeen(shown, 'ana');
  expect(daysLater(14, seen)).toBeUndefined();
  // `toBe` asks for the same object: a code seen twice must not produce new settings.
  expect(recordFamilyCodeSeen(seen, 'ana')).toBe(seen);

  // Starts from settings in which this learner has never been shown the proposal, so the two
  // refusals alone hold it back.
  const declined = recordFamilyNudgeDeclined(recordFamilyNudgeDeclined(others, 'ana'), 'ana');
  expect(declined.notices?.ana?.family).toEqual({ shown: [], declines: 2 });
  expect(familyNudgeDue(state, declined, now)).toBeUndefined();
});
