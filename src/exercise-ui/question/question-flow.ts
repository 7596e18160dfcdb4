/** What a question offers next: its feedback, the label of the large button and what that button does. */
import type { Evaluation } from '@/exercises/core/record/exercise';
import {
  currentAttempt,
  type ExerciseSession,
  guidedRetryUsed,
  type SessionAction,
} from '@/learning/session/session-machine';

/** Right; wrong with one more try; or wrong for good, when the solution shows. */
export type FeedbackState = 'correct' | 'guided-retry' | 'solution';

/** Whether new content comes from the right, as the next page does, or from the left. */
export type TransitionDirection = 'forward' | 'backward';

export const RETRY_LABEL = 'Intentar otra vez';

/** Nothing while the answer has not been checked. */
export function feedbackStateOf(session: ExerciseSession): FeedbackState | undefined {
  const { evaluated } = currentAttempt(session);
  if (!evaluated) return undefined;
  return !evaluated.correct && canRetry(session) ? 'guided-retry' : feedbackWithoutRetry(evaluated);
}

export function feedbackWithoutRetry(evaluated: Evaluation): FeedbackState {
  return evaluated.correct ? 'correct' : 'solution';
}

function canRetry(session: ExerciseSession): boolean {
  const instance = session.instances[session.index];
  return session.config.mode === 'guided' && !!instance && !guidedRetryUsed(session, instance.instanceId);
}

export function primaryLabel(session: ExerciseSession, finishLabel: string): string {
  switch (feedbackStateOf(session)) {
    case undefined:
      return 'Comprobar';
    case 'guided-retry':
      return RETRY_LABEL;
    default:
      return session.index === session.instances.length - 1 ? finishLabel : 'Continuar';
  }
}

export function primaryActionType(session: ExerciseSession): SessionAction['type'] & ('submit' | 'retry' | 'next') {
  switch (feedbackStateOf(session)) {
    case undefined:
      return 'submit';
    case 'guided-retry':
      return 'retry';
    default:
      return 'next';
  }
}
