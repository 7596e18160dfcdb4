/**
 * One practice of a node, from its opening to the finished node. Each step takes the learner's latest state and
 * returns the next one, or the very same state when there is nothing to do.
 */

import type { RandomSource } from '@/exercises/core/numbers/seeded-random';
import type { Exercise } from '@/exercises/core/record/exercise';
import { recentlyUsedExerciseKey } from '@/exercises/core/record/exercise-repetition-key';
import { withSessionGivenUp } from '../learner/session-resumption';
import type { StudentState } from '../learner/student-state';
import {
  type LearningPathNode,
  learningPathActivitySessionConfig,
  practiceQuestionCountForNode,
} from '../path/learning-path';
import {
  finishLearningPathNode,
  type NodeRun,
  nodePracticeCrownReward,
  nodePracticePassed,
  shouldInitializePathRun,
  trimLegacyLearningPathSession,
  withoutId,
} from '../path/learning-path-progress';
import { recordReviewOfferAfterRun } from '../path/review-offer';
import { type PracticeResult, practiceResult } from '../session/practice-results';
import type { ExerciseSession, SessionConfig } from '../session/session-machine';
import { REVIEW_PRACTICE_QUESTIONS } from './learning-path-recommendation';
import { selectNodeExercises } from './node-selection';
import { openNodePractice } from './open-practice';
import { nodeGoalReached, practicePurposeForNode } from './skill-evidence';

/** How many of a node's latest exercises its practices avoid. */
const REMEMBERED_EXERCISES = 24;

/** What the learner sees after a practice. */
export interface NodePracticeOutcome extends PracticeResult {
  readonly passed: boolean;
  readonly allCorrect: boolean;
  readonly crownsEarned: number;
  /** The node's crowns after this practice, and the most it can hold. */
  readonly nodeCrowns: number;
  readonly crownMaximum: number;
  readonly previouslyPassed: boolean;
}

export interface FinishedNodePractice {
  /** The state that was given when no run was under way: then nothing was finished. */
  readonly state: StudentState;
  /** Absent when there is no result to show. */
  readonly outcome?: NodePracticeOutcome;
  /** After a practice that did not pass: what explains the first missed exercise. */
  readonly missedExplanationId?: string;
}

/**
 * Makes the node ready to be practised: opens its first run, mends one that an earlier version stored or that lost its
 * session, and cuts a session that is longer than practices are today.
 */
export function prepareNodePractice(state: StudentState, node: LearningPathNode, now: number): StudentState {
  const progress = state.learningPath;
  const run = progress.activeRuns[node.id];
  if (!run) return shouldInitializePathRun(progress, node.id) ? openNodePractice(state, node.id, now) : state;

  const session = state.sessions[run.sessionId ?? ''];
  const sound = soundRun(node.id, run, session?.config.mode === 'scored' ? session.id : undefined);
  const isSound =
    run.mode === sound.mode &&
    run.stepIndex === sound.stepIndex &&
    run.stepId === sound.stepId &&
    run.sessionId === sound.sessionId;
  const mended = isSound ? state : withRun(state, sound);
  return sound.sessionId === undefined ? mended : withTrimmedSession(mended, node, sound.sessionId);
}

export function nodePracticeSessionConfig(nodeId: string): SessionConfig {
  return learningPathActivitySessionConfig(nodeId, 'learn', 0, 'practice', 'scored');
}

/** A review is short and easy. */
export function nodePracticeExercises(
  { learningPath, sessions }: Pick<StudentState, 'learningPath' | 'sessions'>,
  node: LearningPathNode,
  random: RandomSource,
): Exercise[] {
  const { activeRuns, recentExerciseIds } = learningPath;
  const isReview = activeRuns[node.id]?.review === true;
  return selectNodeExercises(node, {
    purpose: isReview ? 'reinforcement' : practicePurposeForNode(node, sessions, 'learn'),
    questionCount: isReview ? REVIEW_PRACTICE_QUESTIONS : practiceQuestionCountForNode(node),
    sessions,
    recentlyUsedExerciseIds: recentExerciseIds[node.id] ?? [],
    random,
  });
}

/** Gives the node's run its session, unless it has one. It may be one that was left unfinished long ago. */
export function attachNodeSession(state: StudentState, node: LearningPathNode, sessionId: string): StudentState {
  const run = state.learningPath.activeRuns[node.id];
  if (!run || run.sessionId !== undefined) return state;
  return withTrimmedSession(withRun(state, { ...run, sessionId }), node, sessionId);
}

/** Takes away the session of the node's run, so that the run gets another one. */
export function giveUpNodeSession(state: StudentState, node: LearningPathNode): StudentState {
  const run = state.learningPath.activeRuns[node.id];
  if (run?.sessionId === undefined) return state;
  return withSessionGivenUp(withRun(state, soundRun(node.id, run, undefined)), run.sessionId);
}

/**
 * Judges and pays the node's practice, remembers its exercises and leaves its completion for the map, all in one change.
 * `explanationIdFor` names what explains an exercise in the node's lesson.
 */
export function finishNodePractice(
  state: StudentState,
  node: LearningPathNode,
  now: number,
  explanationIdFor: (exercise: Exercise) => string | undefined,
): FinishedNodePractice {
  const progress = state.learningPath;
  const run = progress.activeRuns[node.id];
  if (!run) return { state };
  const session = state.sessions[run.sessionId ?? ''];
  if (session?.status !== 'completed') {
    const learningPath = { ...progress, activeRuns: withoutId(progress.activeRuns, node.id) };
    return { state: { ...state, learningPath } };
  }

  const passed = nodePracticePassed(state.sessions, node, session.id);
  const result = practiceResult(session);
  const allCorrect = result !== undefined && result.correct === result.total;
  const previouslyPassed = [progress.passedAt, progress.achievedAt, progress.celebratedAt].some(
    (times) => times[node.id] !== undefined,
  );
  const crownMaximum = practiceQuestionCountForNode(node);
  const { earned, nodeTotal } = nodePracticeCrownReward(
    progress.nodeCrowns[node.id] ?? 0,
    result?.correct ?? 0,
    result?.total ?? 0,
    crownMaximum,
  );
  const missedExplanationId = passed ? undefined : missedExercises(session).map(explanationIdFor).find(Boolean);

  const finished = finishLearningPathNode(
    progress,
    node.id,
    nodeGoalReached(state.sessions, node),
    previouslyPassed,
    now,
    allCorrect ? 'all-correct' : undefined,
    passed,
    earned,
  );
  const seen = session.instances.map(({ exercise }) => recentlyUsedExerciseKey(exercise));
  const remembered = [...(progress.recentExerciseIds[node.id] ?? []), ...seen].slice(-REMEMBERED_EXERCISES);
  const learningPath = {
    ...recordReviewOfferAfterRun(finished, node.id, passed, missedExplanationId),
    nodeCrowns: { ...progress.nodeCrowns, [node.id]: nodeTotal },
    recentExerciseIds: { ...progress.recentExerciseIds, [node.id]: remembered },
  };
  return {
    state: { ...state, learningPath, crowns: state.crowns + earned },
    ...(result && {
      outcome: {
        ...result,
        passed,
        allCorrect,
        crownsEarned: earned,
        nodeCrowns: nodeTotal,
        crownMaximum,
        previouslyPassed,
      },
    }),
    ...(missedExplanationId === undefined ? {} : { missedExplanationId }),
  };
}

function missedExercises({ instances, results }: ExerciseSession): Exercise[] {
  return instances
    .filter(({ instanceId }) => results[instanceId]?.firstAnswerCorrect === false)
    .map(({ exercise }) => exercise);
}

function soundRun(nodeId: string, { review }: NodeRun, sessionId: string | undefined): NodeRun {
  return {
    nodeId,
    mode: 'learn',
    stepIndex: 0,
    stepId: 'practice',
    ...(sessionId === undefined ? {} : { sessionId }),
    ...(review ? { review } : {}),
  };
}

function withTrimmedSession(state: StudentState, node: LearningPathNode, sessionId: string): StudentState {
  const session = state.sessions[sessionId];
  if (!session) return state;
  const trimmed = trimLegacyLearningPathSession(session, practiceQuestionCountForNode(node));
  return trimmed === session ? state : { ...state, sessions: { ...state.sessions, [sessionId]: trimmed } };
}

function withRun(state: StudentState, run: NodeRun): StudentState {
  const { learningPath } = state;
  const activeRuns = { ...learningPath.activeRuns, [run.nodeId]: run };
  return { ...state, learningPath: { ...learningPath, activeRuns } };
}
