/** Which sound an answer, a practice result or a step on the path earns. */
import {
  currentAttempt,
  type ExerciseSession,
  type SessionAction,
  transitionSession,
} from '@/learning/session/session-machine';

export type StudentSound = 'success' | 'wrong' | 'level_completed' | 'path';
export type StudentHaptic = 'success' | 'wrong' | 'celebration' | 'arrival' | 'snap';

/** Only a submit that gets an answer graded sounds, so a second tap on the same answer stays silent. */
export function answerSoundForAction(
  session: ExerciseSession | undefined,
  action: SessionAction,
): 'success' | 'wrong' | undefined {
  if (!session || action.type !== 'submit' || currentAttempt(session).evaluated) return undefined;
  const trial = transitionSession(session, action, 0);
  if (trial === session) return undefined;
  const evaluation = currentAttempt(trial).evaluated;
  return evaluation && (evaluation.correct ? 'success' : 'wrong');
}

export function practiceResultSound(passed: boolean): StudentSound | undefined {
  return passed ? 'level_completed' : undefined;
}

type PathTransition = {
  advancesPath: boolean;
  animated: boolean;
  transitionKey: string;
  lastPlayedTransitionKey: string | undefined;
};

/** Each advance sounds once, and only where it is seen to move. */
export function shouldPlayPathTransitionSound(transition: PathTransition): boolean {
  return (
    transition.advancesPath && transition.animated && transition.transitionKey !== transition.lastPlayedTransitionKey
  );
}
