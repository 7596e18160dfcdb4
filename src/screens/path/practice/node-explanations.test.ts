/*
 * Checks which page explains an exercise, which pages a node lists, when a node stops being new,
 * and how a practice under way has its session replaced. `helpStepIdFor` is given its lesson
 * directly, while `explanationIdsForNode` looks one up, so that lookup is mocked and each test
 * queues the lessons it needs. The restart test works on a hand-built learner state and uses
 * object identity to show that nothing was changed.
 */
import { describe, expect, test, vi } from 'vitest';
import type { Exercise } from '@/exercises/core/record/exercise';
import { learnerWith, sessionConfig, yesNoExercise, yesNoSession } from '@/learning/learner/session-fixtures';
import { learningPathNodeById } from '@/learning/path/learning-path';
import { startLearningPathNodeRun } from '@/learning/path/learning-path-progress';
import type { Epigraph } from '@/lessons/epigraph';
import { restartDevelopmentMapPractice } from '../map/restart-development-map-practice';
import { explanationIdsForNode, helpStepIdFor, isNewNode } from './node-explanations';

/**
 * Vitest moves `vi.mock` above the imports, so its factory can only use what `vi.hoisted` has
 * created by then. A plain constant would not be initialised yet.
 */
const lessonOfNode = vi.hoisted(() => vi.fn<(grade: number, epigraphId: string) => Epigraph | undefined>());
vi.mock('@/lessons/learning-content', () => ({ learningContentById: lessonOfNode }));

/**
 * The tests compare ids only, so one empty component serves as every page.
 */
const page = () => null;
/**
 * Holds one case of each kind: two explanation steps, a guided step that must not count as an
 * explanation, and a help screen.
 */
const lesson: Epigraph = {
  id: 'math-2-lesson/here',
  title: 'Lesson',
  classes: [],
  steps: [
    { id: 'taught', type: 'explanation', component: page },
    { id: 'common-divisor', type: 'explanation', component: page },
    { id: 'asked', type: 'guided', exercise: yesNoExercise('asked') },
  ],
  helpScreens: { help: page },
};
/**
 * `helpScreens` is replaced, not merged, so the `help` screen does not exist in this lesson.
 */
const withDivisorHelp: Epigraph = { ...lesson, helpScreens: { 'find-common-divisor': page } };

/**
 * The step link names a lesson other than `lesson`, so each match by step shows that the lesson's
 * id is not compared. Without a `screen` argument the key is left out altogether.
 */
const linked = (stepId: string, screen?: { epigraphId: string; helpId: string }): Exercise => ({
  ...yesNoExercise('exercise'),
  help: { explanation: { epigraphId: 'math-6-lesson/elsewhere', stepId }, ...(screen && { screen }) },
});

describe('what explains an exercise', () => {
  // For example, `gone` is not among the help screens, so the lookup falls back to the step
  // `taught`. `common-divisor` becomes `find-common-divisor` only where the lesson has that help
  // screen.
  test.each([
    ['its help screen comes first', lesson, linked('taught', { epigraphId: lesson.id, helpId: 'help' }), 'help'],
    ['another lesson has that screen', lesson, linked('taught', { epigraphId: 'other', helpId: 'help' }), 'taught'],
    ['the lesson lost that screen', lesson, linked('taught', { epigraphId: lesson.id, helpId: 'gone' }), 'taught'],
    ['a step counts whichever lesson it names', lesson, linked('taught'), 'taught'],
    ['a question explains nothing', lesson, linked('asked'), undefined],
    ['the divisor step stands for its help screen', withDivisorHelp, linked('common-divisor'), 'find-common-divisor'],
    ['and for itself without one', lesson, linked('common-divisor'), 'common-divisor'],
    ['no link', lesson, yesNoExercise('exercise'), undefined],
    ['no lesson', undefined, linked('taught'), undefined],
  ])('%s', (_, given, exercise, explanationId) => {
    expect(helpStepIdFor(given, exercise)).toBe(explanationId);
  });

  test('a node lists each explanation once, in the order of its questions', () => {
    const node = learningPathNodeById('grade-2-numbers')!;
    // `as2-problems` is in the lesson but not in the expected list, because none of this node's
    // questions leads to it.
    const pages = ['as2-tens', 'as2-numbers', 'as2-neighbors', 'as2-compare', 'as2-problems'];
    const steps = pages.map((id) => ({ id, type: 'explanation' as const, component: page }));
    lessonOfNode.mockReturnValueOnce({ ...lesson, steps });
    const ids = explanationIdsForNode(node);
    // Sorts a copy, since `ids` must keep its own order for the comparison below.
    expect([...ids].sort()).toEqual(['as2-compare', 'as2-neighbors', 'as2-numbers', 'as2-tens']);
    // With the steps reversed the list stays equal, so its order does not come from the lesson.
    lessonOfNode.mockReturnValueOnce({ ...lesson, steps: [...steps].reverse() });
    expect(explanationIdsForNode(node)).toEqual(ids);
    // Both queued lessons are used up, so the lookup returns undefined and the list is empty.
    expect(explanationIdsForNode(node)).toEqual([]);
    expect(lessonOfNode).toHaveBeenCalledWith(2, node.epigraphId);
  });
});

test('a node is new until its first run starts', () => {
  const { learningPath } = learnerWith();
  expect(isNewNode(learningPath, 'node')).toBe(true);
  expect(isNewNode(startLearningPathNodeRun(learningPath, 'node', 1), 'node')).toBe(false);
});

test('only the practice under way gets new questions', () => {
  const session = yesNoSession('old', sessionConfig('scored'));
  const learner = learnerWith(session);
  const run = {
    nodeId: 'node',
    mode: 'learn',
    stepIndex: 0,
    stepId: 'practice',
    sessionId: 'old',
    review: true,
  } as const;
  const state = { ...learner, learningPath: { ...learner.learningPath, activeRuns: { node: run } } };
  const restart = (from: typeof state, sessionId = 'old') =>
    restartDevelopmentMapPractice(from, 'node', sessionId, (sessions) => {
      // The old session has to be gone from the sessions before the new one is made.
      expect(sessions).toEqual({});
      return yesNoSession('new', sessionConfig('scored'));
    });

  const restarted = restart(state);
  expect(Object.keys(restarted.sessions)).toEqual(['new']);
  // Only the session id changes; the step and the review flag of the run are kept.
  expect(restarted.learningPath.activeRuns.node).toEqual({ ...run, sessionId: 'new' });
  // `toBe` asks for the very same object. That holds for another session id here, and below for a
  // completed session and for a guided one.
  expect(restart(state, 'other')).toBe(state);
  const completed = { ...state, sessions: { old: { ...session, status: 'completed' as const } } };
  expect(restart(completed)).toBe(completed);
  const guided = { ...state, sessions: { old: yesNoSession('old', sessionConfig('guided')) } };
  expect(restart(guided)).toBe(guided);
});
