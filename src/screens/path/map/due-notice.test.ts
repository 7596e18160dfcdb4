/*
 * Runs dueNotice for learners built by hand and checks which notice wins when several could be
 * due, and what the returned state remembers. Every case goes through look, which fixes the time
 * at NOON and says through the device whether a notice was already shown that day. Where a second
 * visit matters, the state from the first look is passed into the next one, because what has been
 * told is kept there.
 */
import { expect, test } from 'vitest';
import { activePimuChallenge } from '@/games/pimu-offers';
import { localDayKey } from '@/learning/day-key';
import { createInitialStudentState, type StudentState } from '@/learning/learner/student-state';
import { allLearningPathNodesForGrade } from '@/learning/path/learning-path';
import { dueNotice } from './due-notice';

const DAY = 86_400_000;
/**
 * Noon in local time, with months counted from zero, so this is 10 March. Taking off whole days
 * from midday lands on the intended calendar day even if a clock change shifts the result by an
 * hour.
 */
const NOON = new Date(2026, 2, 10, 12).getTime();
const nodes = allLearningPathNodesForGrade(2);
const ids = nodes.map(({ id }) => id);

/** Has passed two steps and failed another, each some days ago. */
function learner(passedDaysAgo: number, failedDaysAgo?: number): StudentState {
  const state = createInitialStudentState('lia');
  const at = NOON - passedDaysAgo * DAY;
  const passedAt = { [ids[0]!]: at, [ids[1]!]: at };
  // A node that is in finishedAt but not in passedAt counts as failed. learner(0, 3) passes the
  // first two nodes today and leaves the third one failed three days ago.
  const finishedAt = failedDaysAgo === undefined ? passedAt : { ...passedAt, [ids[2]!]: NOON - failedDaysAgo * DAY };
  return { ...state, activeGrade: 2, learningPath: { ...state.learningPath, passedAt, finishedAt } };
}

const look = (state: StudentState, noticedToday = false, canInvite = true) =>
  dueNotice(state, { nodes, now: NOON, device: noticedToday ? { lastNoticeDay: localDayKey(NOON) } : {}, canInvite });

test('a challenge is told of on a day of practice, and once', () => {
  const { state, notice } = look(learner(0));
  expect(notice).toEqual({ kind: 'challenge', challenge: activePimuChallenge(state.pimuChallenges) });
  expect(look(state)).toEqual({ state });
  // The very same object has to come back when nothing changes, not merely an equal one.
  expect(look(state).state).toBe(state);
});

test('a challenge that is due comes without a word when there is nothing to tell today', () => {
  // Two separate reasons for silence: the last practice was yesterday, or the device has already
  // shown a notice today.
  for (const quiet of [look(learner(1)), look(learner(0), true)]) {
    expect(quiet.notice).toBeUndefined();
    expect(activePimuChallenge(quiet.state.pimuChallenges)?.status).toBe('pending');
  }
});

test('what needs a review goes before the challenge, which follows at the next visit', () => {
  const first = look(learner(0, 3));
  expect(first.notice).toEqual({ kind: 'review', nodeId: ids[2] });
  expect(look(first.state).notice?.kind).toBe('challenge');
});

test('what the family could see goes before everything else, where a family can be invited', () => {
  const state = learner(0, 3);
  const passedAt = Object.fromEntries(ids.slice(0, 5).map((id) => [id, NOON]));
  // Replacing passedAt also passes the third node, which had failed. No review is left to offer,
  // so the last check below gets the challenge.
  const proud = { ...state, learningPath: { ...state.learningPath, passedAt, visitedAt: { [ids[0]!]: NOON - DAY } } };
  expect(look(proud).notice).toEqual({ kind: 'family' });
  // dueNotice asks for the family notice before it compares lastNoticeDay itself, so this holds
  // only while familyNudgeDue respects that day too.
  expect(look(proud, true).notice).toBeUndefined();
  expect(look(proud, false, false).notice?.kind).toBe('challenge');
});
