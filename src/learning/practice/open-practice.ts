/** The tap on the map that starts a practice. It needs no questions yet, so that the map comes without what makes them. */
import type { StudentState } from '../learner/student-state';
import { startLearningPathNodeRun } from '../path/learning-path-progress';

/** Starts a new run on the node, unless one is under way: that one goes on. */
export function openNodePractice(state: StudentState, nodeId: string, now: number): StudentState {
  if (state.learningPath.activeRuns[nodeId]) return state;
  return { ...state, learningPath: startLearningPathNodeRun(state.learningPath, nodeId, now) };
}
