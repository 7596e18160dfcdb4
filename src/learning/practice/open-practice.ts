/** The tap on the map that starts a practice. It needs no questions yet, so that the map comes without what makes them. */
import type { StudentState } from '../learner/student-state';
import {
  type LearningPathProgress,
  normalizeLearningPathProgress,
  startLearningPathNodeRun,
} from '../path/learning-path-progress';

/** Starts a new run on the node, unless one is under way: that one goes on. */
export function openNodePractice(state: StudentState, nodeId: string, now: number): StudentState {
  const progress = progressOf(state);
  return progress.activeRuns[nodeId] ? state : withProgress(state, startLearningPathNodeRun(progress, nodeId, now));
}

export function progressOf({ learningPath }: StudentState): LearningPathProgress {
  return normalizeLearningPathProgress(learningPath);
}

export function withProgress(state: StudentState, learningPath: LearningPathProgress): StudentState {
  return { ...state, learningPath };
}
