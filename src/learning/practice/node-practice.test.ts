/*
 * Follows a node's practice from its opening to its finish: a run is opened or mended, a session
 * is attached to it, and finishing turns the answers into crowns, progress and an outcome. The
 * tests share one grade 2 node and sessions of yes-or-no questions, mostly eight long and stored
 * as `s`. Where a step has nothing to change, they expect the very same state object back, not
 * just an equal one.
 */
import { describe, expect, test } from 'vitest';
import { learnerWith, sessionConfig, withFirstAnswers, yesNoSession } from '../learner/session-fixtures';
import { learningPathNodeById } from '../path/learning-path';
import { type NodeRun, normalizeLearningPathProgress } from '../path/learning-path-progress';
import type { ExerciseSession } from '../session/session-machine';
import { attachNodeSession, finishNodePractice, prepareNodePractice } from './node-practice';
import { openNodePractice } from './open-practice';

const node = learningPathNodeById('grade-2-make-ten')!;
/**
 * The shape that a mended run is brought back to; the cases below spread it and change single
 * fields.
 */
const freshRun: NodeRun = { nodeId: node.id, mode: 'learn', stepIndex: 0, stepId: 'practice' };
const scored = sessionConfig('scored');

/** A learner in the middle of a practice, as stored. */
function learner(run: object, session: ExerciseSession = yesNoSession('s', scored, 8)) {
  const learningPath = normalizeLearningPathProgress({ activeRuns: { [node.id]: run as NodeRun } });
  return { ...learnerWith(session), learningPath };
}

describe('making a node ready to be practised', () => {
  test('opens the first run, and none on a node that was finished', () => {
    const ready = prepareNodePractice(learnerWith(), node, 5);
    expect(ready.learningPath).toMatchObject({ visitedAt: { [node.id]: 5 }, activeRuns: { [node.id]: freshRun } });
    const finished = { ...ready, learningPath: normalizeLearningPathProgress({ finishedAt: { [node.id]: 7 } }) };
    // A finished node gets no run here, while `openNodePractice` does open one, marked as a
    // review.
    expect(prepareNodePractice(finished, node, 9)).toBe(finished);
    expect(openNodePractice(finished, node.id, 9).learningPath.activeRuns[node.id]?.review).toBe(true);
  });

  // What is still usable survives the mending: the first run keeps its session id and the second
  // its review mark. An id that leads to no session, or to a guided one, is dropped.
  test.each<[string, object, ExerciseSession | undefined, NodeRun]>([
    [
      'of another shape',
      { ...freshRun, mode: 'check', stepIndex: 2, sessionId: 's' },
      undefined,
      { ...freshRun, sessionId: 's' },
    ],
    [
      'whose session is gone',
      { ...freshRun, sessionId: 'gone', review: true },
      undefined,
      { ...freshRun, review: true },
    ],
    ['with a guided session', { ...freshRun, sessionId: 's' }, yesNoSession('s', sessionConfig('guided')), freshRun],
  ])('mends a run %s', (_, run, session, expected) => {
    const mended = prepareNodePractice(learner(run, session), node, 5);
    expect(mended.learningPath.activeRuns[node.id]).toEqual(expected);
    // One pass is enough: a second call, even at a later time, finds nothing left to mend.
    expect(prepareNodePractice(mended, node, 6)).toBe(mended);
  });

  test('cuts a session that is longer than practices are today, also one that a new run goes on with', () => {
    const long = yesNoSession('s', scored, 12);
    const state = learner({ ...freshRun, sessionId: 's' }, long);
    const ready = prepareNodePractice(state, node, 5);
    expect(ready.sessions.s?.instances).toHaveLength(8);
    // The run already fits, so the cut touches the session alone and the progress object stays the
    // same.
    expect(ready.learningPath).toBe(state.learningPath);
    expect(attachNodeSession(learner(freshRun, long), node, 's')).toEqual(ready);
  });
});

describe('finishing a practice', () => {
  // The first `right` of the eight questions are answered correctly and the rest wrongly.
  const finished = (right: number): ExerciseSession => ({
    ...withFirstAnswers(
      yesNoSession('s', scored, 8),
      Array.from({ length: 8 }, (_, index) => index < right),
    ),
    status: 'completed',
  });
  const finish = (session: ExerciseSession, crowns = 0) => {
    const state = learner({ ...freshRun, sessionId: 's' }, session);
    const learningPath = { ...state.learningPath, nodeCrowns: { [node.id]: crowns } };
    // Only `q6` has an explanation, so a result of `step` shows that the lookup was asked about
    // it.
    return finishNodePractice({ ...state, crowns: 20, learningPath }, node, 5, ({ id }) =>
      id === 'q6' ? 'step' : undefined,
    );
  };

  // Crowns can be won without passing: 5 right over 2 earlier crowns earns 3, which lifts the
  // learner's total from 20 to 23. A weaker result takes none away: 6 right leaves the earlier 7
  // as they are.
  test.each([
    { right: 4, before: 0, passed: false, crownsEarned: 0, nodeCrowns: 0 },
    { right: 5, before: 2, passed: false, crownsEarned: 3, nodeCrowns: 5 },
    { right: 6, before: 7, passed: true, crownsEarned: 0, nodeCrowns: 7 },
    { right: 8, before: 7, passed: true, crownsEarned: 1, nodeCrowns: 8 },
  ])('$right of 8 right, with $before crowns before', ({ right, before, ...expected }) => {
    const { state, outcome, missedExplanationId } = finish(finished(right), before);
    expect(outcome).toMatchObject({ ...expected, correct: right, crownMaximum: 8 });
    expect(state.crowns).toBe(20 + expected.crownsEarned);
    expect(state.learningPath.nodeCrowns[node.id]).toBe(expected.nodeCrowns);
    expect(missedExplanationId).toBe(expected.passed ? undefined : 'step');
  });

  test('a session that is not over leaves only its run behind', () => {
    const { state, outcome } = finish(yesNoSession('s', scored, 8));
    expect(outcome).toBeUndefined();
    expect(state.learningPath).toMatchObject({ activeRuns: {}, finishedAt: {} });
    // The first call removed the run, so finishing again has nothing to work on.
    expect(finishNodePractice(state, node, 6, () => undefined).state).toBe(state);
  });

  // Four rounds of the same eight exercises make 32 entries, of which 24 stay. Repeats are
  // therefore kept in the list, as there are only eight different exercises.
  test('the node remembers its last 24 exercises', () => {
    let state = learnerWith(finished(8));
    for (let round = 0; round < 4; round += 1) {
      state = openNodePractice(state, node.id, round);
      const run = { ...freshRun, sessionId: 's' };
      // Replaces the run just opened with one that points to the completed session, so that each
      // round has a result to finish.
      state = { ...state, learningPath: { ...state.learningPath, activeRuns: { [node.id]: run } } };
      state = finishNodePractice(state, node, round, () => undefined).state;
    }
    expect(state.learningPath.recentExerciseIds[node.id]).toHaveLength(24);
  });
});
