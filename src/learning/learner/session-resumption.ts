/** Which unfinished session a learner goes on with when an activity is started again. */
import { type PracticeTarget, practiceTargetForSession, practiceTargetKey } from '../session/practice-targets';
import type { ExerciseSession, SessionConfig } from '../session/session-machine';
import type { StudentState } from './student-state';

type Sessions = StudentState['sessions'];

export function sessionToResume(sessions: Sessions, { mode, context }: SessionConfig): ExerciseSession | undefined {
  if (context.practiceTarget) return activePracticeSession(sessions, context.practiceTarget);
  return Object.values(sessions).find(({ status, config }) => {
    const { kind, activityId, grade } = config.context;
    return (
      status === 'active' &&
      config.mode === mode &&
      kind === context.kind &&
      activityId === context.activityId &&
      grade === context.grade
    );
  });
}

/** The latest unfinished practice of a target; the assessment of a lesson counts as one of that lesson. */
export function activePracticeSession(sessions: Sessions, target: PracticeTarget): ExerciseSession | undefined {
  const key = practiceTargetKey(target);
  return Object.values(sessions).findLast((session) => {
    if (session.status !== 'active' || session.config.mode !== 'scored') return false;
    const practised = practiceTargetForSession(session);
    return practised !== undefined && practiceTargetKey(practised) === key;
  });
}

/** Ends a session that cannot be gone on with: nothing resumes it, and what was answered in it still counts. */
export function withSessionGivenUp(state: StudentState, sessionId: string): StudentState {
  const session = state.sessions[sessionId];
  if (!session) return state;
  return { ...state, sessions: { ...state.sessions, [sessionId]: { ...session, status: 'completed' } } };
}
