/** Taking an exam of the path: its run is attached when it starts, and judged and paid in one change when it ends. */

import type { RandomSource } from '@/exercises/core/numbers/seeded-random';
import type { Exercise } from '@/exercises/core/record/exercise';
import { withSessionGivenUp } from '../learner/session-resumption';
import type { StudentState } from '../learner/student-state';
import { type ById, withoutId } from '../path/learning-path-progress';
import { examPassed } from '../session/result-rules';
import type { ExerciseSession } from '../session/session-machine';
import {
  type ExamSessionResult,
  examCrownReward,
  examQuestionPlan,
  examSessionResult,
  finishLearningPathExam,
  type LearningPathExam,
  withExamRun,
} from './learning-path-exams';
import { selectNodeExercises } from './node-selection';

export interface ExamSelection {
  readonly exercises: readonly Exercise[];
  readonly nodeByExerciseId: ById<string>;
}

/** What the learner sees after an exam. */
export interface ExamOutcome extends ExamSessionResult {
  readonly passed: boolean;
  readonly crownsEarned: number;
}

/** Chooses the exercises, in question order. A node that runs out of exercises leaves its question out. */
export function selectExamExercises(
  exam: LearningPathExam,
  { sessions, random }: { readonly sessions: ById<ExerciseSession>; readonly random: RandomSource },
): ExamSelection {
  const plan = examQuestionPlan(exam);
  const chosen: Exercise[] = [];
  const waiting = new Map<string, Exercise[]>();
  for (const node of exam.nodes) {
    const questionCount = plan.filter(({ id }) => id === node.id).length;
    if (questionCount === 0) continue;
    const exercises = selectNodeExercises(node, {
      purpose: 'consolidation',
      questionCount,
      sessions,
      existingExercises: chosen,
      random,
    });
    chosen.push(...exercises);
    waiting.set(node.id, [...exercises]);
  }
  const questions = plan.flatMap(({ id }) => {
    const exercise = waiting.get(id)?.shift();
    return exercise ? [{ exercise, nodeId: id }] : [];
  });
  return {
    exercises: questions.map(({ exercise }) => exercise),
    nodeByExerciseId: Object.fromEntries(questions.map(({ exercise, nodeId }) => [exercise.id, nodeId])),
  };
}

/** Notes the exam's session. Without a selection, a session that was under way goes on. */
export function attachExamSession(
  state: StudentState,
  examId: string,
  sessionId: string,
  selection?: ExamSelection,
): StudentState {
  const progress = state.learningPath;
  if (progress.examRuns?.[examId]?.sessionId === sessionId) return state;
  const run = { sessionId, nodeByExerciseId: selection?.nodeByExerciseId ?? {} };
  return { ...state, learningPath: withExamRun(progress, examId, run) };
}

/** Drops an exam that is under way, so that the next one has other questions. */
export function giveUpExam(state: StudentState, examId: string): StudentState {
  const progress = state.learningPath;
  const { examRuns = {} } = progress;
  const run = examRuns[examId];
  if (!run) return state;
  const learningPath = { ...progress, examRuns: withoutId(examRuns, examId) };
  return withSessionGivenUp({ ...state, learningPath }, run.sessionId);
}

/** Gives back the very same state, without an outcome, when no exam has been answered to its end. */
export function finishExam(
  state: StudentState,
  exam: LearningPathExam,
  now: number,
): { readonly state: StudentState; readonly outcome?: ExamOutcome } {
  const progress = state.learningPath;
  const run = progress.examRuns?.[exam.id];
  const session = run && state.sessions[run.sessionId];
  if (session?.status !== 'completed') return { state };

  const result = examSessionResult(exam, session, run?.nodeByExerciseId ?? {});
  const { correct, total } = result;
  const { earned } = examCrownReward(progress.examResults?.[exam.id]?.crowns ?? 0, correct, total);
  return {
    state: {
      ...state,
      crowns: state.crowns + earned,
      learningPath: finishLearningPathExam(progress, exam.id, result, earned, now),
    },
    outcome: { ...result, passed: examPassed(correct, total), crownsEarned: earned },
  };
}
