/** The last thing that a learner did in the lessons of each grade: where the next recommendation starts from. */
import type { SchoolGrade } from '@/exercises/core/record/school-grade';
import { grades } from '../path/learning-path';
import { practiceTargetForSession } from '../session/practice-targets';
import type { LearningActivity } from './lesson-records';
import type { StudentState } from './student-state';

export function rememberLearningActivity(
  state: StudentState,
  grade: SchoolGrade,
  activity: LearningActivity,
): StudentState {
  const remembered = state.lastLearningActivityByGrade[grade];
  if (remembered && sameActivity(remembered, activity)) return state;
  return {
    ...state,
    lastLearningActivityByGrade: { ...state.lastLearningActivityByGrade, [grade]: activity },
  };
}

/** Only practices and lesson assessments are remembered; finished ones only where the caller allows them. */
export function rememberLearningSession(state: StudentState, sessionId: string, finishedAllowed = false): StudentState {
  const session = state.sessions[sessionId];
  if (!session || (session.status !== 'active' && !finishedAllowed)) return state;

  const { kind, grade } = session.config.context;
  if (!grades.includes(grade)) return state;
  if (kind !== 'epigraph-assessment' && !practiceTargetForSession(session)) return state;
  return rememberLearningActivity(state, grade, { kind: 'session', sessionId });
}

function sameActivity(one: LearningActivity, other: LearningActivity): boolean {
  switch (one.kind) {
    case 'class':
      return other.kind === 'class' && one.epigraphId === other.epigraphId && one.classId === other.classId;
    case 'session':
      return other.kind === 'session' && one.sessionId === other.sessionId;
    case 'explore':
      return other.kind === 'explore';
    default:
      return one satisfies never;
  }
}
