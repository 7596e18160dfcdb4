/*
 * Checks how a finished practice session is rated, which session counts as the latest for a
 * target, which target a session covers, and when a practice is remembered as the last activity.
 * The sessions are played through transitionSession with yes and no answers, so they reach their
 * results as a learner's would. One epigraph of grade 6 and the practice config made from it are
 * shared by the tests.
 */
import { expect, test } from 'vitest';
import { rememberLearningSession } from '../learner/remembered-activity';
import { targetedPracticeSessionConfig } from '../learner/session-actions';
import { actionFor, learnerWith, sessionConfig, yesNoSession } from '../learner/session-fixtures';
import { latestPracticeSession, practiceResult } from './practice-results';
import { epigraphAssessmentTarget, practiceTargetForSession } from './practice-targets';
import { type ExerciseSession, type SessionConfig, transitionSession } from './session-machine';

const epigraphId = 'math-6-numeros-fraccionarios/problemas-tipicos-de-fracciones';
const target = epigraphAssessmentTarget(6, epigraphId);
const practice = targetedPracticeSessionConfig(target, 0);

/**
 * Plays a session to its end with the first answers right and the rest wrong: with 8 right of 10,
 * questions 0 to 7 get 'yes' and 8 and 9 get 'no'.
 */
function finished(id: string, config: SessionConfig, right: number, questions: number): ExerciseSession {
  let session = yesNoSession(id, config, questions);
  for (let question = 0; question < questions; question += 1) {
    // Each action is made from the session as it is after the move before, since it has to fit the
    // current question.
    for (const move of [question < right ? 'yes' : 'no', 'submit', 'next'] as const) {
      session = transitionSession(session, actionFor(session, move), 0);
    }
  }
  return session;
}

// The rows with 6 and 5 right sit on both sides of the line between 'R' and 'M'.
test.each([
  [9, 10, 'E'],
  [8, 10, 'MB'],
  [6, 10, 'R'],
  [5, 10, 'M'],
])('%i right answers of %i rate %s', (right, questions, rating) => {
  expect(practiceResult(finished('s', practice, right, questions))).toEqual({
    correct: right,
    total: questions,
    rating,
  });
});

test('only finished scored sessions have a result', () => {
  // The first session is scored but unfinished, the second finished but guided; either one alone
  // is enough to have no result.
  expect(practiceResult(yesNoSession('s', practice))).toBeUndefined();
  expect(practiceResult(finished('s', sessionConfig('guided'), 2, 2))).toBeUndefined();
});

test('the latest practice of a target ended last, or was created last', () => {
  const at = (id: string, completedAt: number) => ({ ...finished(id, practice, 1, 1), completedAt });
  const other = { ...finished('other', sessionConfig('scored'), 1, 1), completedAt: 99 };
  // 'b' and 'c' ended together at 8, and 'c' wins as the later one in the list. 'd' comes after
  // them but ended at 2, 'other' ended last but belongs to no practice of this target, and 'e' has
  // not ended.
  const { sessions } = learnerWith(at('a', 5), at('b', 8), at('c', 8), at('d', 2), other, yesNoSession('e', practice));
  expect(latestPracticeSession(sessions, target)?.id).toBe('c');
});

// The target is read from the activity id: a practice id may end in a date or name a class within
// the epigraph. An unknown epigraph and a daily challenge give no target.
test.each([
  ['practice', `practice:${epigraphId}:2026-03-07`, target],
  [
    'practice',
    `practice:${epigraphId}/class/part-and-fraction`,
    { ...target, kind: 'class', classId: 'part-and-fraction' },
  ],
  ['practice', 'practice:unknown:2026-03-07', undefined],
  ['epigraph-assessment', `${epigraphId}/assessment`, target],
  ['daily-challenge', 'daily-challenge:2026-03-07', undefined],
] as const)('a %s session named %s covers its target', (kind, activityId, expected) => {
  const session = yesNoSession('s', sessionConfig('scored', { kind, activityId, grade: 6 }));
  expect(practiceTargetForSession(session)).toEqual(expected);
});

test('a practice is remembered once, and a finished one only where that is allowed', () => {
  const state = learnerWith(
    yesNoSession('open', practice),
    finished('done', practice, 1, 1),
    yesNoSession('path', sessionConfig('scored')),
  );
  const remembered = rememberLearningSession(state, 'open');
  expect(remembered.lastLearningActivityByGrade).toEqual({ 6: { kind: 'session', sessionId: 'open' } });
  // Identity is compared, not content: remembering the same session again must hand back the same
  // state object.
  expect(rememberLearningSession(remembered, 'open')).toBe(remembered);
  // A finished practice, a session that is no practice and an unknown id all leave the state as it
  // was.
  for (const id of ['done', 'path', 'missing']) expect(rememberLearningSession(remembered, id)).toBe(remembered);
  // The third argument is what lets a finished practice be remembered.
  expect(rememberLearningSession(state, 'done', true).lastLearningActivityByGrade[6]).toMatchObject({
    sessionId: 'done',
  });
});
