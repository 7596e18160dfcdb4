/** For tests: two short lessons, and learners who have done some of them. */

import { classCompletionStepId } from '../learner/lesson-records';
import { sessionConfig, withFirstAnswers, yesNoSession } from '../learner/session-fixtures';
import type { StudentState } from '../learner/student-state';
import type { PracticeTarget } from '../session/practice-targets';
import type { ExerciseSession } from '../session/session-machine';
import { openClass, updateClassProgress } from './class-progress';
import type { ClassOutline, LessonOutline } from './lesson-outline';
import type { PracticeActivity } from './recommendation-cards';

export const GRADE = 5;

const classOf = (id: string): ClassOutline => ({
  id,
  title: `Clase ${id}`,
  stepIds: [`${id}-1`, `${id}-2`, `${id}-3`],
});

/**
 * The first lesson has two classes and an assessment, the second a single class and no assessment.
 */
export const lessons: readonly LessonOutline[] = [
  { id: 'math-5-a/uno', title: 'Uno', classes: [classOf('a'), classOf('b')], assessment: { questionCount: 6 } },
  { id: 'math-5-a/dos', title: 'Dos', classes: [classOf('c')] },
];

/**
 * One practice for each class, three in all, in the order of the lessons.
 */
export const activities: readonly PracticeActivity[] = lessons.flatMap(({ id: epigraphId, classes }) =>
  classes.map(({ id: classId, title }) => ({
    title,
    questionCount: 8,
    target: { kind: 'class', grade: GRADE, chapter: 'main', epigraphId, classId },
  })),
);

/** Finished, with this many of its four answers right. */
export function finishedSession(
  id: string,
  context: Parameters<typeof sessionConfig>[1],
  right: number,
): ExerciseSession {
  // Four questions instead of the default two, to match the four answers below. The context comes
  // after the grade and may replace it.
  const session = yesNoSession(id, sessionConfig('scored', { grade: GRADE, ...context }), 4);
  // The right answers come first: 3 gives right, right, right, wrong.
  const answered = withFirstAnswers(
    session,
    [0, 1, 2, 3].map((place) => place < right),
  );
  return { ...answered, status: 'completed' };
}

export function practised(state: StudentState, practiceTarget: PracticeTarget, right: number): StudentState {
  // Numbered by all sessions so far, checks included: after one check the first practice is
  // practice-1. This stays unique as long as sessions are only added.
  const id = `practice-${Object.keys(state.sessions).length}`;
  const session = finishedSession(id, { kind: 'practice', practiceTarget }, right);
  return { ...state, sessions: { ...state.sessions, [id]: session } };
}

/** A class with its check taken, 4 questions long. */
export function learnt(state: StudentState, lesson: LessonOutline, opened: ClassOutline, right: number): StudentState {
  // Named after the class, so learning the same class again replaces its check.
  const id = `check-${opened.id}`;
  const check = finishedSession(
    id,
    { kind: 'class-assessment', activityId: `${lesson.id}/class-check/${opened.id}` },
    right,
  );
  // Serves twice: as the step where the class stands, and as the key under which its check is
  // looked up.
  const stepId = classCompletionStepId(opened.id);
  const done = updateClassProgress(
    openClass(state, lesson.id, opened),
    lesson.id,
    opened.id,
    { stepId, sessionIds: { [stepId]: id } },
    1,
  );
  // The progress above already names the check, but the class counts as completed only once the
  // session itself is in the record.
  return { ...done, sessions: { ...done.sessions, [id]: check } };
}
