/** For development: gives a stop's practice new questions in the middle of its run. No screen calls it. */

import type { StudentState } from '@/learning/learner/student-state';
import type { ExerciseSession } from '@/learning/session/session-machine';

/** `build` gets the sessions that remain. A session that is not the node's practice under way stays as it is. */
export function restartDevelopmentMapPractice(
  state: StudentState,
  nodeId: string,
  sessionId: string,
  build: (sessions: StudentState['sessions']) => ExerciseSession,
): StudentState {
  const run = state.learningPath.activeRuns[nodeId];
  const session = state.sessions[sessionId];
  if (run?.sessionId !== sessionId || session?.status !== 'active') return state;
  if (session.config.mode !== 'scored' || session.config.context.kind !== 'learning-path') return state;

  const { [sessionId]: _replaced, ...remaining } = state.sessions;
  const fresh = build(remaining);
  return {
    ...state,
    sessions: { ...remaining, [fresh.id]: fresh },
    learningPath: {
      ...state.learningPath,
      activeRuns: { ...state.learningPath.activeRuns, [nodeId]: { ...run, sessionId: fresh.id } },
    },
  };
}
