/** Short sessions for tests: every question has the right option "yes" and the wrong option "no". */
import type { Exercise } from '@/exercises/core/record/exercise';
import {
  createSession,
  type ExerciseSession,
  type SessionAction,
  type SessionConfig,
} from '../session/session-machine';
import { createInitialStudentState, type StudentState } from './student-state';

export function yesNoExercise(id: string): Exercise {
  return {
    id,
    type: 'multiple-choice',
    prompt: '¿Es 7 menor que 9?',
    options: [
      { id: 'yes', text: 'Sí' },
      { id: 'no', text: 'No' },
    ],
    correctOptionId: 'yes',
    feedback: { correct: '¡Correcto!', incorrect: 'El 7 va antes que el 9.' },
    skills: ['math.grade2.numbers-to-100'],
  };
}

export function sessionConfig(
  mode: SessionConfig['mode'],
  context: Partial<SessionConfig['context']> = {},
): SessionConfig {
  return { mode, context: { kind: 'learning-path', grade: 2, activityId: 'some-activity', ...context } };
}

export function yesNoSession(id: string, config: SessionConfig, questions = 2): ExerciseSession {
  return createSession(id, config, () => Array.from({ length: questions }, (_, index) => yesNoExercise(`q${index}`)));
}

export function learnerWith(...sessions: ExerciseSession[]): StudentState {
  return {
    ...createInitialStudentState('learner'),
    sessions: Object.fromEntries(sessions.map((session) => [session.id, session])),
  };
}

/** What a learner can do: an option to choose, or a step of another type. */
export type Move = 'yes' | 'no' | Exclude<SessionAction['type'], 'select'>;

export function actionFor(session: ExerciseSession, move: Move): SessionAction {
  const instanceId = session.instances[session.index]?.instanceId ?? '';
  return move === 'yes' || move === 'no'
    ? { type: 'select', instanceId, response: { type: 'multiple-choice', optionId: move } }
    : { type: move, instanceId };
}

/** The session with the first answers of a scored run, right or wrong, from its first question on. */
export function withFirstAnswers(session: ExerciseSession, answers: readonly boolean[]): ExerciseSession {
  const results = answers.map((firstAnswerCorrect, index) => {
    const instanceId = `${session.id}:${index}`;
    const response = { type: 'multiple-choice', optionId: firstAnswerCorrect ? 'yes' : 'no' } as const;
    return [
      instanceId,
      { sessionId: session.id, instanceId, response, firstAnswerCorrect, submittedAt: index, helpUsed: false },
    ];
  });
  return { ...session, results: Object.fromEntries(results) };
}
