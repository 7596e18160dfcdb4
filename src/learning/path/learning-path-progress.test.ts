/*
 * Pins how progress on the learning path is stored, updated and shown. Most state tests thread one
 * immutable progress value through start, finish and consume, with small numbers as the time, so
 * that each expected timestamp shows which call wrote it. Separate groups cover the pass mark and
 * crowns of a practice, the trimming of stored sessions, and the walked part of the route on the
 * map. Several checks use toBe on purpose: when nothing changes, the same object must come back.
 */
import { describe, expect, test } from 'vitest';
import { sessionConfig, withFirstAnswers, yesNoSession } from '../learner/session-fixtures';
import type { ExerciseSession } from '../session/session-machine';
import { learningPathNodeById } from './learning-path';
import {
  completedRouteEdges,
  consumeLearningPathCompletion,
  emptyLearningPathProgress,
  finishLearningPathNode,
  type LearningPathProgress,
  learningPathNodePracticeStatus,
  mapFocusScrollTarget,
  nodePracticeCrownReward,
  nodePracticePassed,
  normalizeLearningPathProgress,
  shouldAdvanceMapAfterCompletion,
  shouldInitializePathRun,
  startLearningPathNodeRun,
  trimLegacyLearningPathSession,
} from './learning-path-progress';

const nodeId = 'grade-2-clock';
const fresh = emptyLearningPathProgress();

/**
 * Finishes the shared node with named options in place of the positional flags. By default the run
 * is failed, the goal is not reached, the node was not passed before, and no crowns are earned.
 */
function finish(
  progress: LearningPathProgress,
  now: number,
  { passed = false, goal = false, before = false, crowns = 0 } = {},
): LearningPathProgress {
  return finishLearningPathNode(progress, nodeId, goal, before, now, undefined, passed, crowns);
}

describe('stored progress', () => {
  test('gets the maps it lacks and loses what this version does not know', () => {
    // Mixes the kinds of stored data that must be handled: a good map, a null where a map belongs,
    // a changed flag, a null offer and an unknown field. Only the good map and the flag may differ
    // from fresh afterwards.
    const stored = {
      visitedAt: { [nodeId]: 5 },
      passedAt: null,
      welcomeChoicePending: false,
      reviewOffer: null,
      mood: 3,
    };
    expect(normalizeLearningPathProgress(stored)).toEqual({
      ...fresh,
      visitedAt: { [nodeId]: 5 },
      welcomeChoicePending: false,
    });
    // Counts the keys because toEqual ignores properties that are undefined. A field added to the
    // empty progress makes this fail until the number is updated.
    expect(Object.keys(fresh)).toHaveLength(10);
  });

  test.each([
    [undefined, 'explain'],
    ['practice', 'practice'],
    ['', undefined],
  ])('the preferred mode %o becomes %o beside older choices', (preferredMode, expected) => {
    // The two older choices disagree, and the one for "practice" comes first. Without a stored
    // mode the result is still "explain", while a stored "practice" is kept.
    const blockChoices = { 'grade-2-tables': 'practice', 'grade-2-measure': 'explain' };
    expect(normalizeLearningPathProgress({ preferredMode, blockChoices }).preferredMode).toBe(expected);
  });
});

describe('the life of a node', () => {
  test('a failed node comes back as a review, and a passed one as an ordinary run', () => {
    expect(shouldInitializePathRun(fresh, nodeId)).toBe(true);
    const started = startLearningPathNodeRun(fresh, nodeId, 10);
    expect(started.activeRuns[nodeId]).toEqual({ nodeId, mode: 'learn', stepIndex: 0, stepId: 'practice' });
    // Once a run is active it must not be initialised again, or the learner's step in it would be
    // lost.
    expect(shouldInitializePathRun(started, nodeId)).toBe(false);

    const failed = finish(started, 20);
    expect(learningPathNodePracticeStatus(failed, nodeId)).toBe('failed');
    expect(failed.activeRuns).toEqual({});
    // Has neither a pass nor crowns: a failed finish still leaves a completion for the map, but of
    // the kind "effort".
    expect(failed.pendingCompletion).toEqual({ nodeId, kind: 'effort', createdAt: 20 });

    const review = startLearningPathNodeRun(failed, nodeId, 30);
    expect(review.activeRuns[nodeId]?.review).toBe(true);
    // The second start is at 30, yet the time of the first visit stays. The status goes back to
    // "unstarted" while the review is running, although the last finish was a failure.
    expect(review.visitedAt[nodeId]).toBe(10);
    expect(learningPathNodePracticeStatus(review, nodeId)).toBe('unstarted');

    // This is the first pass of the node, so the completion is a celebration, and it carries the
    // crowns that were handed to finish.
    const passed = finish(review, 40, { passed: true, crowns: 3 });
    expect(passed.pendingCompletion).toEqual({
      nodeId,
      kind: 'celebration',
      createdAt: 40,
      passed: true,
      crownsEarned: 3,
    });
    expect(startLearningPathNodeRun(passed, nodeId, 50).activeRuns[nodeId]).not.toHaveProperty('review');
  });

  test('the first pass and the first reached goal are kept, the latest finish moves on', () => {
    // The second finish is also a pass, but passedAt already holds the node, so its completion is
    // only an "effort".
    const again = finish(finish(fresh, 10, { passed: true, goal: true }), 20, { passed: true, goal: true });
    expect(again).toMatchObject({
      passedAt: { [nodeId]: 10 },
      achievedAt: { [nodeId]: 10 },
      finishedAt: { [nodeId]: 20 },
      pendingCompletion: { kind: 'effort', passed: true },
    });
  });

  test('with the clock behind, a finish still follows the latest one, also while that stop is played again', () => {
    const ahead = startLearningPathNodeRun(finish(fresh, 100, { passed: true }), nodeId, 101);
    // The clock says 10, but the other stop was finished at 100. The new finish gets 101 and so
    // stays the latest, while passedAt records the plain 10. Starting the first stop again has
    // removed it from finishedAt, and the order must hold even so.
    const behind = finishLearningPathNode(ahead, 'another', false, false, 10, undefined, true);
    expect(behind.finishedAt).toEqual({ another: 101 });
    expect(behind.passedAt).toEqual({ [nodeId]: 100, another: 10 });
  });

  test('a node that counts as passed before gets no celebration', () => {
    // Nothing in fresh says that the node was passed; the flag alone holds back the celebration.
    const finished = finish(fresh, 10, { passed: true, before: true });
    expect(finished.pendingCompletion).toMatchObject({ kind: 'effort', passed: true });
  });

  test('the map plays a completion once; one that came meanwhile survives', () => {
    const passed = finish(fresh, 10, { passed: true });
    const played = consumeLearningPathCompletion(passed, passed.pendingCompletion);
    expect(played).not.toHaveProperty('pendingCompletion');
    expect(played.celebratedAt).toEqual({ [nodeId]: 10 });
    // Consuming the same completion twice returns the very same object, so a repeated call changes
    // nothing.
    expect(consumeLearningPathCompletion(played, passed.pendingCompletion)).toBe(played);

    // The failed finish at 20 replaces the celebration that was still waiting. Consuming the old
    // completion must then leave the newer one in place, and consuming the newer one records no
    // celebration, since it is an "effort".
    const newer = finish(passed, 20);
    expect(consumeLearningPathCompletion(newer, passed.pendingCompletion)).toBe(newer);
    expect(consumeLearningPathCompletion(newer, newer.pendingCompletion).celebratedAt).toEqual({});
  });
});

describe('judging a practice', () => {
  const node = learningPathNodeById(nodeId)!;

  // Builds a completed session of eight questions, of which the first ones are answered: the right
  // answers first, then the wrong ones. With fewer than eight answered, the rest stay open
  // although the status says completed.
  function practice(rightAnswers: number, answered: number, mode: 'scored' | 'guided' = 'scored'): ExerciseSession {
    const answers = Array.from({ length: answered }, (_, index) => index < rightAnswers);
    return { ...withFirstAnswers(yesNoSession('s', sessionConfig(mode), 8), answers), status: 'completed' };
  }

  // Six of eight is enough and five is not. The other rows each have a good score and break one
  // further condition: all questions answered, a scored session, and a completed one.
  test.each([
    ['six of eight right', practice(6, 8), true],
    ['five of eight right', practice(5, 8), false],
    ['a question without an answer', practice(7, 7), false],
    ['a guided session', practice(8, 8, 'guided'), false],
    ['a session still under way', { ...practice(8, 8), status: 'active' as const }, false],
  ])('%s', (_, session, passed) => {
    expect(nodePracticePassed({ s: session }, node, 's')).toBe(passed);
  });

  // Half right earns nothing, while five of eight earns five crowns although it does not pass the
  // node. A weaker result never lowers the six already held, four of four gives four, nine right
  // is capped at the most of eight, and a practice with no questions keeps the three.
  test.each([
    [0, 4, 8, 8, 0],
    [0, 5, 8, 8, 5],
    [6, 5, 8, 8, 6],
    [0, 4, 4, 8, 4],
    [0, 9, 10, 8, 8],
    [3, 0, 0, 8, 3],
  ])(
    'a node with %i crowns, %i of %i right and %i at most, has %i afterwards',
    (previous, correct, total, most, after) => {
      const reward = nodePracticeCrownReward(previous, correct, total, most);
      expect(reward).toEqual({ earned: after - previous, nodeTotal: after });
    },
  );
});

describe('a practice stored with more questions than its node asks today', () => {
  // Ten questions, with the learner at the third one. Instance ids count from 0, so "s:8" is the
  // ninth question, the first beyond a limit of eight.
  const long = { ...yesNoSession('s', sessionConfig('scored'), 10), index: 2 };
  const draft = { type: 'multiple-choice', optionId: 'yes' } as const;

  // The limit gives way to what the learner has already touched. A draft, opened help or the
  // current position at the ninth question keeps nine, and only the untouched tenth is dropped.
  test.each([
    ['is cut', long, 8],
    ['keeps an answer begun further on', { ...long, attempts: { 's:8': { draft } } }, 9],
    ['keeps a question whose help was opened', { ...long, helpedInstanceIds: ['s:8'] }, 9],
    ['keeps the current question', { ...long, index: 8 }, 9],
  ])('%s', (_, session, kept) => {
    expect(trimLegacyLearningPathSession(session, 8).instances).toEqual(long.instances.slice(0, kept));
  });

  // A completed session is left whole, and so is one whose current question is the last of the
  // ten. The last check has a limit equal to the length.
  test('stays the same object when there is nothing to cut', () => {
    for (const session of [
      { ...long, status: 'completed' as const },
      { ...long, index: 9 },
    ]) {
      expect(trimLegacyLearningPathSession(session, 8)).toBe(session);
    }
    expect(trimLegacyLearningPathSession(long, 10)).toBe(long);
  });
});

describe('the route on the map', () => {
  const stops = ['A', 'B', 'C', 'D'].map((id) => ({ id }));

  test('is walked up to the current stop, and marked where a stop needs review', () => {
    // An edge is named by the index of the stop it leaves, so 1 is the edge from B to C. It counts
    // because C is the current stop, though not passed, while the edge from C to D is not yet
    // walked.
    const edges = completedRouteEdges(stops, new Set(['A', 'B']), 'C');
    expect([...edges]).toEqual([
      [0, 'passed'],
      [1, 'passed'],
    ]);
    // A needs review and B is passed, so the edge between them is marked for review. The edge from
    // B to C is absent: C needs review, but is neither passed nor current.
    expect([...completedRouteEdges(stops, new Set(['B']), undefined, new Set(['A', 'C']))]).toEqual([[0, 'review']]);
  });

  test('the map moves on only along walked edges, and only forwards', () => {
    const edges = completedRouteEdges(stops, new Set(['A', 'B']), 'C');
    const advances = (from: string, to?: string) => shouldAdvanceMapAfterCompletion(stops, from, edges, to);
    // A move may span several edges, as from A to C, provided that each one between is walked.
    expect([advances('A', 'C'), advances('B', 'C')]).toEqual([true, true]);
    // In order: backwards, to the same stop, over the unwalked edge from C to D, without a target,
    // and from a stop that is not on the route.
    expect([advances('C', 'B'), advances('B', 'B'), advances('B', 'D'), advances('B'), advances('Z', 'C')]).toEqual(
      Array(5).fill(false),
    );
  });

  test('coming back from an activity, the map shows that stop before the recommended one', () => {
    // Both stops are given, so this shows which one wins. With neither, there is nothing to scroll
    // to.
    expect(mapFocusScrollTarget({ activityReturnNodeId: 'B', recommendedNodeId: 'C' })).toBe('B');
    expect(mapFocusScrollTarget({})).toBeUndefined();
  });
});
