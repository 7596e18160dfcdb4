/**
 * A session is a fixed list of exercises that a learner works through, one after another. In a guided session a wrong
 * answer may be tried once more before the solution shows; in a scored session the first answer stands.
 */

import { finalizeGeneratedExercise } from '@/exercises/core/making/exercise-generation';
import { generationRandom, type RandomSource } from '@/exercises/core/numbers/seeded-random';
import type { Evaluation, Exercise, ExerciseResponse } from '@/exercises/core/record/exercise';
import { evaluate } from '@/exercises/core/record/exercise-evaluation';
import { isResponseComplete } from '@/exercises/core/record/response-completeness';
import type { SchoolGrade } from '@/exercises/core/record/school-grade';
import type { PracticeTarget } from './practice-targets';

export type SessionKind =
  | 'learning-path'
  | 'practice'
  | 'daily-challenge'
  | 'epigraph'
  | 'class-assessment'
  | 'epigraph-assessment'
  | 'development';

/** What a session belongs to. Two sessions of one activity agree in kind, grade and activity id. */
export type SessionContext = Readonly<{
  kind: SessionKind;
  grade: SchoolGrade;
  activityId: string;
  /** The local day that a practice or a daily challenge was made for. */
  activityDate?: string;
  practiceTarget?: PracticeTarget;
}>;

export type SessionConfig = Readonly<{ mode: 'guided' | 'scored'; context: SessionContext }>;

export type SessionInstance = Readonly<{ instanceId: string; exercise: Exercise }>;

/** The learner's present work on one exercise. */
export type SessionAttempt = Readonly<{
  draft?: ExerciseResponse;
  evaluated?: Evaluation;
  /** Guided sessions: the one second try has been used. */
  retryUsed?: boolean;
  /** Guided sessions: the second try was wrong too, and the solution shows. */
  solutionRevealed?: boolean;
}>;

/** Scored sessions: the first answer to an exercise, written once. */
export type AnswerResult = Readonly<{
  sessionId: string;
  instanceId: string;
  response: ExerciseResponse;
  firstAnswerCorrect: boolean;
  submittedAt: number;
  helpUsed: boolean;
}>;

/** Guided sessions: how the first answer to an exercise went. */
export type FirstAttempt = Readonly<{ correct: boolean; submittedAt: number; helpUsed: boolean }>;

export type ExerciseSession = Readonly<{
  id: string;
  config: SessionConfig;
  instances: readonly SessionInstance[];
  /** Position of the current exercise, from 0. */
  index: number;
  attempts: Readonly<Record<string, SessionAttempt>>;
  results: Readonly<Record<string, AnswerResult>>;
  status: 'active' | 'completed';
  helpedInstanceIds?: readonly string[];
  firstAttempts?: Readonly<Record<string, FirstAttempt>>;
  completedAt?: number;
}>;

/** One thing the learner did, on the exercise that was in front of them. */
export type SessionAction =
  | Readonly<{ type: 'help' | 'submit' | 'retry' | 'previous' | 'next'; instanceId: string }>
  | Readonly<{ type: 'select'; instanceId: string; response: ExerciseResponse }>;

export type SessionRandomness = Readonly<{ seed?: number | string; random?: RandomSource }>;

const UNTOUCHED: SessionAttempt = {};

/** Without a seed or a source, the platform's own randomness serves. */
export function createSession(
  id: string,
  config: SessionConfig,
  buildExercises: (random: RandomSource) => readonly Exercise[],
  randomness: RandomSource | SessionRandomness = {},
): ExerciseSession {
  const options = typeof randomness === 'function' ? { random: randomness } : randomness;
  const random = generationRandom({ ...options, key: id });
  const built = structuredClone(buildExercises(random));
  if (built.length === 0) throw new Error('A session needs at least one exercise');

  const instances = Array.from(built, (exercise: Exercise | undefined, position): SessionInstance => {
    if (!exercise) throw new Error('Missing exercise instance');
    const finalised = finalizeGeneratedExercise(exercise, { ...options, random, key: id });
    if (!exercise.feedback.correct || !exercise.feedback.incorrect) {
      throw new Error('Exercise requires explanatory feedback');
    }
    if (config.mode === 'scored' && exercise.skills.length === 0) throw new Error('Scored exercises require skills');
    return { instanceId: `${id}:${position}`, exercise: finalised };
  });
  return { id, config: structuredClone(config), instances, index: 0, attempts: {}, results: {}, status: 'active' };
}

/** The session after the action, or the very same session when the action does not apply. */
export function transitionSession(session: ExerciseSession, action: SessionAction, now: number): ExerciseSession {
  const instance = session.instances[session.index];
  if (!instance || action.instanceId !== instance.instanceId || session.status === 'completed') return session;

  switch (action.type) {
    case 'help':
      return withHelpOpened(session, instance.instanceId);
    case 'select':
      return withDraft(session, instance, action.response);
    case 'submit':
      return withAnswer(session, instance, now);
    case 'retry':
      return withRetry(session, instance.instanceId);
    case 'previous':
      return session.index > 0 ? { ...session, index: session.index - 1 } : session;
    case 'next':
      return withNext(session);
    default:
      return action satisfies never;
  }
}

/** The learner's work on the exercise in front of them. */
export function currentAttempt(session: ExerciseSession): SessionAttempt {
  const instance = session.instances[session.index];
  return (instance && session.attempts[instance.instanceId]) ?? UNTOUCHED;
}

/** Whether the second try of a guided exercise counts as used. */
export function guidedRetryUsed(session: ExerciseSession, instanceId: string): boolean {
  const attempt = session.attempts[instanceId];
  return attempt?.retryUsed ?? (session.firstAttempts?.[instanceId]?.correct === false && !attempt?.evaluated);
}

/** Help opened after the answer still counts for it. */
function withHelpOpened(session: ExerciseSession, instanceId: string): ExerciseSession {
  const helped = session.helpedInstanceIds ?? [];
  if (helped.includes(instanceId)) return session;

  const first = session.firstAttempts?.[instanceId];
  const result = session.results[instanceId];
  return {
    ...session,
    helpedInstanceIds: [...helped, instanceId],
    ...(first && { firstAttempts: { ...session.firstAttempts, [instanceId]: { ...first, helpUsed: true } } }),
    ...(result && { results: { ...session.results, [instanceId]: { ...result, helpUsed: true } } }),
  };
}

function withDraft(session: ExerciseSession, instance: SessionInstance, response: ExerciseResponse): ExerciseSession {
  const attempt = currentAttempt(session);
  if (attempt.evaluated) return session;
  if (response.type !== instance.exercise.type) throw new Error('Invalid response type');
  // Grading refuses a malformed response; better here, where it was made, than when it is submitted.
  if (isResponseComplete(response)) evaluate(instance.exercise, response);
  return withAttempt(session, instance.instanceId, { ...attempt, draft: { ...response } });
}

function withAnswer(session: ExerciseSession, { instanceId, exercise }: SessionInstance, now: number): ExerciseSession {
  const attempt = currentAttempt(session);
  if (attempt.evaluated || !attempt.draft || !isResponseComplete(attempt.draft)) return session;

  const evaluated = evaluate(exercise, attempt.draft);
  const helpUsed = session.helpedInstanceIds?.includes(instanceId) ?? false;

  if (session.config.mode === 'scored') {
    // A result without its attempt has been stored so: the learner answers again, and the first answer stands.
    const result: AnswerResult = session.results[instanceId] ?? {
      sessionId: session.id,
      instanceId,
      response: evaluated.response,
      firstAnswerCorrect: evaluated.correct,
      submittedAt: now,
      helpUsed,
    };
    return {
      ...withAttempt(session, instanceId, { ...attempt, evaluated }),
      results: { ...session.results, [instanceId]: result },
    };
  }

  const first = session.firstAttempts?.[instanceId];
  const retryUsed = attempt.retryUsed ?? first?.correct === false;
  return {
    ...withAttempt(session, instanceId, {
      ...attempt,
      evaluated,
      retryUsed,
      ...(retryUsed && !evaluated.correct ? { solutionRevealed: true } : {}),
    }),
    firstAttempts: {
      ...session.firstAttempts,
      [instanceId]: first ?? { correct: evaluated.correct, submittedAt: now, helpUsed },
    },
  };
}

function withRetry(session: ExerciseSession, instanceId: string): ExerciseSession {
  const { evaluated, retryUsed } = currentAttempt(session);
  if (session.config.mode !== 'guided' || !evaluated || evaluated.correct || retryUsed) return session;
  return withAttempt(session, instanceId, { retryUsed: true });
}

function withNext(session: ExerciseSession): ExerciseSession {
  const { evaluated, solutionRevealed } = currentAttempt(session);
  const settled = evaluated && (session.config.mode === 'scored' || evaluated.correct || solutionRevealed);
  if (!settled) return session;
  const isLast = session.index === session.instances.length - 1;
  return isLast ? { ...session, status: 'completed' } : { ...session, index: session.index + 1 };
}

function withAttempt(session: ExerciseSession, instanceId: string, attempt: SessionAttempt): ExerciseSession {
  return { ...session, attempts: { ...session.attempts, [instanceId]: attempt } };
}
