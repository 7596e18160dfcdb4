/** How far a learner has come in the classes of the lessons, and in the check that ends each lesson. */
import type { RandomSource } from '@/exercises/core/numbers/seeded-random';
import type { Exercise } from '@/exercises/core/record/exercise';
import type { SchoolGrade } from '@/exercises/core/record/school-grade';
import * as decimalSystem from '@/exercises/grade-5/decimal-numeration/decimal-system-ids';
import * as equalities from '@/exercises/grade-5/equalities/equalities-ids';
import { type ClassProgress, classCompletionStepId, type EpigraphActivity } from '../learner/lesson-records';
import type { StudentState } from '../learner/student-state';
import { type PracticeResult, practiceResult } from '../session/practice-results';
import { practiceTargetForSession } from '../session/practice-targets';
import { createSession, type ExerciseSession } from '../session/session-machine';
import type { ClassOutline, LessonOutline } from './lesson-outline';

/**
 * Only ids are asked for, so a caller can judge progress without a full outline of steps and
 * titles.
 */
type LessonProgress = Pick<LessonOutline, 'id'> & { readonly classes: readonly Pick<ClassOutline, 'id'>[] };
type ClassSteps = Pick<ClassOutline, 'id' | 'stepIds'>;

/** These classes end with their last step. Every other class ends with a check. */
const endWithoutCheck = new Set(
  [decimalSystem, equalities].flatMap(({ epigraphId, classDefinitions }) =>
    classDefinitions.map(({ id }) => `${epigraphId}/${id}`),
  ),
);

/**
 * A recorded check decides alone: while its session is unfinished the class is not completed,
 * whatever completedAt says. Without a recorded check, only the classes listed in endWithoutCheck
 * can be completed.
 */
export function isClassCompleted(state: StudentState, epigraphId: string, classId: string): boolean {
  const progress = state.epigraphProgress[epigraphId]?.classes[classId];
  if (progress?.sessionIds[classCompletionStepId(classId)] !== undefined) {
    return classCheckSession(state, epigraphId, classId)?.status === 'completed';
  }
  // Either sign is enough. During a review the step is back at the start, and completedAt still
  // tells that the class was done.
  return (
    progress !== undefined &&
    endWithoutCheck.has(`${epigraphId}/${classId}`) &&
    (progress.completedAt !== undefined || progress.stepId === classCompletionStepId(classId))
  );
}

/**
 * Undefined when the class was never opened, has no check recorded, or names a session that the
 * learner's record does not hold.
 */
export function classCheckSession(
  state: StudentState,
  epigraphId: string,
  classId: string,
): ExerciseSession | undefined {
  const sessionIds = state.epigraphProgress[epigraphId]?.classes[classId]?.sessionIds;
  return state.sessions[sessionIds?.[classCompletionStepId(classId)] ?? ''];
}

/** Only once every question of the check has been answered. */
export function completedClassCheckResult(
  state: StudentState,
  epigraphId: string,
  classId: string,
): PracticeResult | undefined {
  const session = classCheckSession(state, epigraphId, classId);
  // The status is not asked, because a session that was given up is also 'completed'. Such a check
  // can complete its class and still have no result here, as some questions lack an answer.
  const isWhole =
    session?.config.context.kind === 'class-assessment' &&
    session.instances.every(({ instanceId }) => session.results[instanceId] !== undefined);
  return isWhole ? practiceResult(session) : undefined;
}

/** A class that was left half done goes on where it was. */
export function openClass(state: StudentState, epigraphId: string, { id, stepIds }: ClassSteps): StudentState {
  const [firstStepId] = stepIds;
  // A class without steps has nowhere to start, so the very same state goes back.
  if (firstStepId === undefined) return state;
  const classes = state.epigraphProgress[epigraphId]?.classes;
  // Progress already there is kept as it is, with its step and session ids; only a class opened
  // for the first time gets a new record at its first step.
  const progress = classes?.[id] ?? { stepId: firstStepId, sessionIds: {} };
  return {
    ...withActivity(state, epigraphId, { lastActivity: 'learning' }),
    epigraphProgress: {
      ...state.epigraphProgress,
      [epigraphId]: { lastClassId: id, classes: { ...classes, [id]: progress } },
    },
  };
}

/** From the first step again. What was achieved stays. */
export function reviewClass(state: StudentState, epigraphId: string, opened: ClassSteps, now: number): StudentState {
  const open = openClass(state, epigraphId, opened);
  const progress = open.epigraphProgress[epigraphId]?.classes[opened.id];
  const [firstStepId] = opened.stepIds;
  if (!progress || firstStepId === undefined) return open;
  // Judged before the step is set back, since a class that ends without a check may count as
  // completed by its step alone.
  const reviewedAfterCompletion = isClassCompleted(state, epigraphId, opened.id);
  return updateClassProgress(
    open,
    epigraphId,
    opened.id,
    { ...progress, stepId: firstStepId, reviewedAfterCompletion },
    now,
  );
}

/** The time at which a class was first completed is written once, here. */
export function updateClassProgress(
  state: StudentState,
  epigraphId: string,
  classId: string,
  { completedAt: _, ...progress }: ClassProgress,
  now: number,
): StudentState {
  const classes = state.epigraphProgress[epigraphId]?.classes;
  // The completedAt passed in was dropped above, so the stored one wins. A class finished at 100,
  // reviewed, and finished again at 900 keeps 100. A class that has not reached its completion
  // step gets none.
  const completedAt =
    classes?.[classId]?.completedAt ?? (progress.stepId === classCompletionStepId(classId) ? now : undefined);
  // Without a time the key is left out altogether, not stored as undefined.
  const written = { ...progress, ...(completedAt === undefined ? {} : { completedAt }) };
  return {
    ...state,
    epigraphProgress: {
      ...state.epigraphProgress,
      [epigraphId]: { lastClassId: classId, classes: { ...classes, [classId]: written } },
    },
  };
}

/** Opens the lesson's check, also a finished one; only the first time is it built. */
export function openAssessment(
  state: StudentState,
  epigraphId: string,
  newSessionId: string,
  buildExercises: (random: RandomSource) => readonly Exercise[],
  grade: SchoolGrade = 6,
): StudentState {
  // A check that exists is reused whether active or completed; the new id and the exercise builder
  // then go unused.
  const session =
    assessmentSession(state, epigraphId) ??
    createSession(
      newSessionId,
      { mode: 'scored', context: { kind: 'epigraph-assessment', grade, activityId: `${epigraphId}/assessment` } },
      buildExercises,
    );
  const opened = withActivity(state, epigraphId, { lastActivity: 'assessment', assessmentSessionId: session.id });
  // A session already in the record leaves the sessions map shared and untouched. A new one is
  // added at the end, which keeps the map in order of creation.
  return state.sessions[session.id] === session
    ? opened
    : { ...opened, sessions: { ...state.sessions, [session.id]: session } };
}

function assessmentSession(state: StudentState, epigraphId: string): ExerciseSession | undefined {
  return state.sessions[state.epigraphActivities[epigraphId]?.assessmentSessionId ?? ''];
}

/**
 * Merges the change into what is known, so opening a class sets lastActivity and keeps the
 * assessmentSessionId, through which the lesson's check is found again.
 */
function withActivity(state: StudentState, epigraphId: string, change: EpigraphActivity): StudentState {
  const activity = { ...state.epigraphActivities[epigraphId], ...change };
  return { ...state, epigraphActivities: { ...state.epigraphActivities, [epigraphId]: activity } };
}

// How a lesson stands

export type EpigraphStatus = 'not-started' | 'in-progress' | 'needs-assessment' | 'completed';

const statusLabels = {
  'not-started': 'Sin comenzar',
  'in-progress': 'En progreso',
  'needs-assessment': 'Falta comprobación',
  completed: 'Completado',
} as const satisfies Record<EpigraphStatus, string>;

export function epigraphProgressLabel(status: EpigraphStatus): string {
  return statusLabels[status];
}

/**
 * The strongest sign is tried first. A completed scored session on the whole lesson makes it
 * 'completed', even with classes still open and however many answers were right. Next come the
 * classes, and last any trace of a start.
 */
export function epigraphProgressStatus(state: StudentState, { id, classes }: LessonProgress): EpigraphStatus {
  const sessions = Object.values(state.sessions).flatMap((session) => {
    const target = practiceTargetForSession(session);
    // A chapter target belongs to no single lesson and is left out. The kind is kept as covers, to
    // tell a session on the whole lesson from one on a part of it.
    return target && target.kind !== 'chapter' && target.epigraphId === id ? [{ ...session, covers: target.kind }] : [];
  });
  const isDone = sessions.some(
    ({ status, config, covers }) => status === 'completed' && config.mode === 'scored' && covers === 'epigraph',
  );
  if (isDone) return 'completed';
  // The length is checked because every() is true for an empty list: a lesson without classes
  // would otherwise ask for its assessment at once.
  if (classes.length > 0 && classes.every((each) => isClassCompleted(state, id, each.id))) return 'needs-assessment';
  const started =
    Object.keys(state.epigraphProgress[id]?.classes ?? {}).length > 0 ||
    state.epigraphActivities[id] !== undefined ||
    sessions.length > 0;
  return started ? 'in-progress' : 'not-started';
}

export function isLearningCompleted(state: StudentState, lesson: LessonProgress): boolean {
  return epigraphProgressStatus(state, lesson) === 'completed';
}

/**
 * A lesson that only lacks its assessment does not count as completed.
 */
export function epigraphProgressSummary(state: StudentState, lessons: readonly LessonProgress[]) {
  return { completed: lessons.filter((lesson) => isLearningCompleted(state, lesson)).length, total: lessons.length };
}

// What is still open

export type PendingEpigraphActivity =
  Readonly<{ kind: 'assessment'; sessionId: string }> | Readonly<{ kind: 'learning'; classId: string }>;

/**
 * What the learner did last comes first, then the first class not completed in lesson order, and
 * then an assessment still active. Undefined means that nothing is open.
 */
export function pendingEpigraphActivity(
  state: StudentState,
  { id, classes }: LessonProgress,
): PendingEpigraphActivity | undefined {
  const lastActivity = state.epigraphActivities[id]?.lastActivity;
  const session = assessmentSession(state, id);
  const assessment: PendingEpigraphActivity | undefined =
    session?.status === 'active' ? { kind: 'assessment', sessionId: session.id } : undefined;
  if (lastActivity === 'assessment' && assessment) return assessment;

  const progress = state.epigraphProgress[id];
  const last = progress?.classes[progress.lastClassId];
  if (lastActivity === 'learning' && progress && last) {
    const { lastClassId } = progress;
    // Both are needed. A completed class under review stands at an earlier step and is still open,
    // and so is a class at its completion step whose check is unfinished.
    const isOver = last.stepId === classCompletionStepId(lastClassId) && isClassCompleted(state, id, lastClassId);
    if (!isOver) return { kind: 'learning', classId: lastClassId };
  }
  const open = classes.find((each) => !isClassCompleted(state, id, each.id));
  // An active assessment that was not the last activity waits until no class is open.
  return open ? { kind: 'learning', classId: open.id } : assessment;
}

/**
 * With all classes completed and no assessment started nothing is pending, so this leads to the
 * chapter too.
 */
export function epigraphHomeRoute(state: StudentState, lesson: LessonProgress) {
  const pending = pendingEpigraphActivity(state, lesson);
  if (!pending) return '/chapter';
  return pending.kind === 'learning' ? '/lesson' : '/epigraph-assessment';
}
