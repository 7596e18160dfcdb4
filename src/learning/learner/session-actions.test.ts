/*
 * Plays made-up sessions through `applySessionAction` and checks crowns, daily reward slots,
 * completion times and the need for practice. `play` passes the learner from one move to the next,
 * so a test can stop midway, inspect the state and carry on from it. Times are handed in rather
 * than read from a clock, which lets a session run past midnight or a year ahead. The last tests
 * cover the names and days that session configs are given.
 */
import { describe, expect, test } from 'vitest';
import { localDayKey } from '../day-key';
import { nodeNeedsSupport } from '../practice/skill-evidence';
import { practiceTargetKey } from '../session/practice-targets';
import {
  applySessionAction,
  dailySessionConfig,
  practiceSessionConfig,
  targetedPracticeSessionConfig,
} from './session-actions';
import { actionFor, learnerWith, type Move, sessionConfig, yesNoSession } from './session-fixtures';
import type { StudentState } from './student-state';

/**
 * Two minutes lie between these times, but they fall on different local days. Months count from
 * zero, so 2 is March.
 */
const march7 = new Date(2026, 2, 7, 23, 59).getTime();
const march8 = new Date(2026, 2, 8, 0, 1).getTime();

/**
 * Each action is built from the session as the previous move left it. An unknown id throws here,
 * because `applySessionAction` would return the learner unchanged and the mistake could go
 * unnoticed.
 */
function play(state: StudentState, sessionId: string, moves: readonly Move[], now = march7): StudentState {
  return moves.reduce((current, move) => {
    const session = current.sessions[sessionId];
    if (!session) throw new Error(`No session ${sessionId}`);
    return applySessionAction(current, sessionId, actionFor(session, move), now);
  }, state);
}

/**
 * One question answered right at the first try, then left behind; repeat it for several questions.
 */
const firstRight: Move[] = ['yes', 'submit', 'next'];

test('a lesson assessment earns one crown for each right first answer, help or not', () => {
  const config = sessionConfig('scored', { kind: 'epigraph-assessment' });
  // The first question is right after help and the second is wrong, so exactly one crown is due.
  const state = play(learnerWith(yesNoSession('s', config, 3)), 's', ['help', ...firstRight, 'no', 'submit', 'next']);
  expect(state.crowns).toBe(1);
  expect(state.grantedSessionRewards).toEqual(['answer:s:s:0']);
  expect(state.dailyRewardSessions).toEqual({});
});

test.each([
  sessionConfig('scored', { kind: 'learning-path' }),
  sessionConfig('scored', { kind: 'development' }),
  sessionConfig('guided', { kind: 'practice', activityDate: '2026-03-07' }),
])('a $mode session of kind $context.kind earns nothing', (config) => {
  const state = play(learnerWith(yesNoSession('s', config)), 's', firstRight);
  expect(state).toMatchObject({ crowns: 0, grantedSessionRewards: [], dailyRewardSessions: {} });
});

describe('the reward slot of a day', () => {
  const practice = practiceSessionConfig(2, 'some-lesson', march7);

  test('goes to the first practice that is answered, even wrongly', () => {
    const start = learnerWith(yesNoSession('a', practice, 3), yesNoSession('b', practice, 3));
    // The second session is played first and answered wrongly: the slot goes by who answers first,
    // not by order in the state or by success.
    const claimed = play(start, 'b', ['no', 'submit', 'next']);
    expect(claimed).toMatchObject({ crowns: 0, dailyRewardSessions: { 'practice:2026-03-07': 'b' } });
    // The holder of the slot still earns on its next question, while two right answers in the
    // other practice earn nothing.
    expect(play(claimed, 'b', firstRight).crowns).toBe(1);
    expect(play(claimed, 'a', [...firstRight, ...firstRight]).crowns).toBe(0);
  });

  test('is one for practices and another for daily challenges', () => {
    const start = learnerWith(yesNoSession('a', practice), yesNoSession('b', dailySessionConfig(2, march7)));
    // One crown from each slot; a shared one would give 1.
    expect(play(play(start, 'a', firstRight), 'b', firstRight).crowns).toBe(2);
  });

  test('belongs to the day that the session was made for', () => {
    // Answered at 00:01 on 8 March, but the key keeps the day in the config.
    const late = play(learnerWith(yesNoSession('a', practice)), 'a', firstRight, march8);
    expect(late.dailyRewardSessions).toEqual({ 'practice:2026-03-07': 'a' });
  });
});

test('a session is stamped when it ends, and then stays as it is', () => {
  // With a single question, the first `next` already ends the session; submitting the answer does
  // not.
  const start = learnerWith(yesNoSession('s', sessionConfig('scored'), 1));
  const answered = play(start, 's', ['yes', 'submit']);
  expect(answered.sessions.s).not.toHaveProperty('completedAt');
  // The clock moves on between answer and end, which shows that the stamp comes from the closing
  // move.
  const ended = play(answered, 's', ['next'], march8);
  expect(ended.sessions.s).toMatchObject({ status: 'completed', completedAt: march8 });
  expect(play(ended, 's', ['help', 'previous'])).toBe(ended);
});

test('right answers end the need for practice even when the wrong ones were given with the clock ahead', () => {
  const config = sessionConfig('scored');
  const aYearAhead = new Date(2027, 2, 7).getTime();
  const start = learnerWith(yesNoSession('wrong', config), yesNoSession('right', config, 3));
  // These wrong answers carry a later time than the right ones that follow, so by time alone they
  // would look like the newest.
  const struggling = play(start, 'wrong', ['no', 'submit', 'next', 'no', 'submit', 'next'], aYearAhead);
  const node = { skills: ['math.grade2.numbers-to-100'] };
  expect(nodeNeedsSupport(struggling.sessions, node)).toBe(true);
  const recovered = play(struggling, 'right', [...firstRight, ...firstRight, ...firstRight]);
  expect(nodeNeedsSupport(recovered.sessions, node)).toBe(false);
  // The stamp stays at the time handed in and is not pushed past the one from the year ahead.
  expect(recovered.sessions.right?.completedAt).toBe(march7);
});

test('an action that does not apply returns the very same learner', () => {
  const state = learnerWith(yesNoSession('s', sessionConfig('scored')));
  expect(play(state, 's', ['submit'])).toBe(state);
  // Called directly, since `play` would throw on an unknown session before the action was tried.
  expect(applySessionAction(state, 'unknown', { type: 'help', instanceId: 's:0' }, march7)).toBe(state);
});

test('a targeted practice is named after its target and its day', () => {
  const target = { kind: 'class', grade: 5, chapter: 'main', epigraphId: 'e1', classId: 'c2' } as const;
  // The id spells out the whole path of the target, so practices for different classes of one
  // lesson stay distinct.
  expect(targetedPracticeSessionConfig(target, march7).context).toEqual({
    kind: 'practice',
    grade: 5,
    activityId: 'practice:5/main/e1/class/c2',
    activityDate: '2026-03-07',
    practiceTarget: target,
  });
  expect(practiceTargetKey({ kind: 'chapter', grade: 3, chapter: 'main' })).toBe('3/main');
});

test('a day ends at local midnight', () => {
  expect([march7, march8].map(localDayKey)).toEqual(['2026-03-07', '2026-03-08']);
});
