/** Taking an exam of the path: its run is attached when it starts, and judged and paid in one change when it ends. */

import type { StudentState } from '../learner/student-state';
import { normalizeLearningPathProgress } from '../path/learning-path-progress';
import { examPassed } from '../session/result-rules';
import {
  type ExamSelection,
  type ExamSessionResult,
  examCrownReward,
  examSessionResult,
  finishLearningPathExam,
  type LearningPathExam,
  withExamRun,
} from './learning-path-exams';

/** What the learner sees after an exam. */
export interface ExamOutcome extends ExamSessionResult {
  readonly passed: boolean;
  readonly crownsEarned: number;
}

/** Notes the exam's session. Without a selection, a session that was under way goes on. */
export function attachExamSession(
  state: StudentState,
  examId: string,
  sessionId: string,
  selection?: ExamSelection,
): StudentState {
  const progress = normalizeLearningPathProgress(state.learningPath);
  if (progress.examRuns?.[examId]?.sessionId === sessionId) return state;
  const run = { sessionId, nodeByExerciseId: selection?.nodeByExerciseId ?? {} };
  return { ...state, learningPath: withExamRun(progress, examId, run) };
}

/** Gives back the very same state, without an outcome, when no exam has been answered to its end. */
export function finishExam(
  state: StudentState,
  exam: LearningPathExam,
  now: number,
): { readonly state: StudentState; readonly outcome?: ExamOutcome } {
  const progress = normalizeLearningPathProgress(state.learningPath);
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
