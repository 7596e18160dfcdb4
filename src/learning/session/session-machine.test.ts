/*
 * Drives sessions through lists of learner moves and checks what each mode keeps, ignores or
 * refuses. Most tests start from one of two prepared sessions, guided or scored, and pass the
 * session that one action returns to the next action. Two kinds of check recur: the fields of the
 * new session, and object identity, which shows that an action had no effect. Some tests empty the
 * attempts by hand, to see how a session goes on when only the record of its first answers is
 * left.
 */
import { describe, expect, test } from 'vitest';
import type { Exercise } from '@/exercises/core/record/exercise';
import { actionFor, type Move, sessionConfig, yesNoExercise, yesNoSession } from '../learner/session-fixtures';
import {
  createSession,
  currentAttempt,
  type ExerciseSession,
  guidedRetryUsed,
  type SessionAction,
  transitionSession,
} from './session-machine';

/**
 * Tests can share these two because a transition returns a new session and leaves the one it was
 * given as it was.
 */
const guided = yesNoSession('s', sessionConfig('guided'));
const scored = yesNoSession('s', sessionConfig('scored'));

function play(session: ExerciseSession, moves: readonly Move[]): ExerciseSession {
  // The position of a move is its time, counted from 0 in each call, so a submit in second place
  // is stamped 1. Each action is made for the session as the earlier moves left it.
  return moves.reduce((current, move, time) => transitionSession(current, actionFor(current, move), time), session);
}

describe('a new session', () => {
  test('holds its exercises under its own ids and nothing optional', () => {
    expect(scored).toMatchObject({ index: 0, status: 'active', attempts: {}, results: {} });
    expect(scored.instances.map(({ instanceId }) => instanceId)).toEqual(['s:0', 's:1']);
    // The match above lets extra fields pass. The list of keys does not: an optional field would
    // show here even if it were set to undefined.
    expect(Object.keys(scored)).toEqual(['id', 'config', 'instances', 'index', 'attempts', 'results', 'status']);
  });

  test('shares nothing with the list that it was built from', () => {
    const exercise = yesNoExercise('q');
    const built = [exercise];
    const session = createSession('s', sessionConfig('scored'), () => built);
    // Both changes come after the session is made. They would reach it if the built exercises were
    // not cloned first.
    exercise.feedback.correct = 'changed';
    built.pop();
    expect(session.instances[0]?.exercise.feedback.correct).toBe('¡Correcto!');
  });

  test('repeats itself for the same seed and id', () => {
    const build = (random: () => number) => [yesNoExercise(`q${random()}`)];
    const one = createSession('s', sessionConfig('scored'), build, { seed: 5 });
    expect(createSession('s', sessionConfig('scored'), build, { seed: 5 })).toEqual(one);
    // The session id goes into the random source as its key beside the seed, so one seed still
    // gives different exercises to sessions with different ids.
    expect(createSession('t', sessionConfig('scored'), build, { seed: 5 }).instances[0]?.exercise.id).not.toBe(
      one.instances[0]?.exercise.id,
    );
  });

  // The array of length 1 has a hole, not an element. It passes the check for an empty list and
  // fails only when the hole is read as undefined.
  test.each<[string, readonly Exercise[]]>([
    ['A session needs at least one exercise', []],
    ['Missing exercise instance', new Array(1)],
    ['Scored exercises require skills', [{ ...yesNoExercise('q'), skills: [] }]],
  ])('fails with "%s"', (message, exercises) => {
    expect(() => createSession('s', sessionConfig('scored'), () => exercises)).toThrow(message);
  });

  test('refuses an exercise that explains nothing', () => {
    const silent = { ...yesNoExercise('q'), feedback: { correct: 'Bien', incorrect: '' } };
    expect(() => createSession('s', sessionConfig('guided'), () => [silent])).toThrow();
  });
});

describe('a guided session', () => {
  test('goes on after a right first answer', () => {
    const session = play(guided, ['yes', 'submit', 'next']);
    expect(session.index).toBe(1);
    expect(session.attempts['s:0']?.retryUsed).toBe(false);
    expect(session.firstAttempts).toEqual({ 's:0': { correct: true, submittedAt: 1, helpUsed: false } });
    expect(session.results).toEqual({});
  });

  test('offers one second try, and keeps the first answer', () => {
    // The last move has no effect: a wrong guided answer holds the learner at index 0 until the
    // second try is right or the solution shows.
    const wrong = play(guided, ['no', 'submit', 'next']);
    expect(wrong.index).toBe(0);
    expect(guidedRetryUsed(wrong, 's:0')).toBe(false);

    const retrying = play(wrong, ['retry']);
    // A retry drops the draft and the evaluation, so the exercise can be answered afresh, and
    // leaves only the mark that the second try is taken.
    expect(currentAttempt(retrying)).toEqual({ retryUsed: true });
    expect(play(retrying, ['yes', 'submit', 'next']).index).toBe(1);

    const revealed = play(retrying, ['no', 'submit']);
    expect(currentAttempt(revealed).solutionRevealed).toBe(true);
    expect(play(revealed, ['retry'])).toBe(revealed);
    // The answer is still wrong, but the revealed solution settles the exercise and opens the way
    // on.
    expect(play(revealed, ['next']).index).toBe(1);
    expect(revealed.firstAttempts?.['s:0']).toEqual({ correct: false, submittedAt: 1, helpUsed: false });
  });

  test('counts the second try as used when only the wrong first answer is known', () => {
    // Without an attempt there is no retry mark to read, so the wrong first answer decides. The
    // next wrong answer then counts as the second and reveals the solution at once.
    const restored: ExerciseSession = { ...play(guided, ['no', 'submit']), attempts: {} };
    expect(guidedRetryUsed(restored, 's:0')).toBe(true);
    expect(currentAttempt(play(restored, ['no', 'submit'])).solutionRevealed).toBe(true);
  });
});

describe('a scored session', () => {
  test('records the first answer of each exercise and ends after the last', () => {
    // The retry is ignored in this mode, and so is the "yes" after it, because the exercise
    // already has its evaluation. The first "next" moves to index 1 and the last one completes the
    // session.
    const session = play(scored, ['no', 'submit', 'retry', 'yes', 'next', 'yes', 'submit', 'next']);
    expect(session.status).toBe('completed');
    expect(Object.values(session.results).map((result) => result.firstAnswerCorrect)).toEqual([false, true]);
    expect(session.results['s:0']).toEqual({
      sessionId: 's',
      instanceId: 's:0',
      response: { type: 'multiple-choice', optionId: 'no' },
      firstAnswerCorrect: false,
      submittedAt: 1,
      helpUsed: false,
    });
  });

  test('goes on where only the result of an answer is known, and keeps it', () => {
    // The learner has to answer again to get on, since moving on needs an evaluated attempt. The
    // new answer is right, yet the stored wrong result stays.
    const restored: ExerciseSession = { ...play(scored, ['no', 'submit']), attempts: {} };
    const again = play(restored, ['yes', 'submit', 'next']);
    expect(again.index).toBe(1);
    expect(again.results).toEqual(restored.results);
  });

  test('lets the learner look back without changing an answer', () => {
    const back = play(scored, ['no', 'submit', 'next', 'previous']);
    expect(back.index).toBe(0);
    expect(play(back, ['yes'])).toBe(back);
    expect(play(back, ['submit'])).toBe(back);
  });
});

test.each([guided, scored])('help counts for an answer given before it, once', (session) => {
  const helped = play(session, ['no', 'submit', 'help']);
  expect(helped.helpedInstanceIds).toEqual(['s:0']);
  // A guided session keeps its first answers in firstAttempts; a scored one has no such field, so
  // the check falls back to its results.
  expect((helped.firstAttempts ?? helped.results)['s:0']?.helpUsed).toBe(true);
  expect(play(helped, ['help'])).toBe(helped);
});

// Each row meets a different guard. The finished session still stands at its first exercise and
// the action names that exercise, so the status alone stops it.
test.each<[string, ExerciseSession, SessionAction]>([
  ['going back from the first', scored, { type: 'previous', instanceId: 's:0' }],
  ['going on unanswered', scored, { type: 'next', instanceId: 's:0' }],
  ['submitting nothing', scored, { type: 'submit', instanceId: 's:0' }],
  ['acting on another exercise', scored, { type: 'help', instanceId: 's:1' }],
  ['retrying what was right', play(guided, ['yes', 'submit']), { type: 'retry', instanceId: 's:0' }],
  ['acting on a finished session', { ...scored, status: 'completed' }, { type: 'help', instanceId: 's:0' }],
])('%s returns the very same session', (_, session, action) => {
  expect(transitionSession(session, action, 0)).toBe(session);
});

test('an incomplete choice is kept but not submitted', () => {
  const instanceId = 's:0';
  const response = { type: 'multiple-choice', optionId: null } as const;
  // Grading is skipped for an incomplete response, so choosing nothing yet does not throw and can
  // be stored as a draft.
  const drafted = transitionSession(scored, { type: 'select', instanceId, response }, 0);
  expect(currentAttempt(drafted).draft).toEqual(response);
  expect(play(drafted, ['submit'])).toBe(drafted);
});

test.each([
  ['Invalid response type', { type: 'decimal-input', written: '3' }],
  ['Unknown exercise option', { type: 'multiple-choice', optionId: 'perhaps' }],
] as const)('a response that does not fit fails with "%s"', (message, response) => {
  // The first response fails on its type. The second has the right type and is complete, so it is
  // graded as soon as it is selected and fails there, before any submit.
  expect(() => transitionSession(scored, { type: 'select', instanceId: 's:0', response }, 0)).toThrow(message);
});
