/** How a finished session went, and the words that the learner gets for it. */
import { type PracticeTarget, practiceTargetForSession, practiceTargetKey } from './practice-targets';
import { learningResultRating, type ResultRating } from './result-rules';
import type { ExerciseSession } from './session-machine';

export type PracticeResult = Readonly<{ correct: number; total: number; rating: ResultRating }>;

export const practiceRatings = {
  E: { label: 'Excelente', encouragement: '¡Excelente! Puedes seguir con otro tema.' },
  MB: { label: 'Muy bien', encouragement: '¡Muy bien! Puedes seguir aprendiendo.' },
  B: { label: 'Bien', encouragement: 'Vas bien. Puedes seguir aprendiendo.' },
  R: { label: 'Regular', encouragement: 'Sigue practicando. Puedes volver a las clases si necesitas ayuda.' },
  M: { label: 'A practicar', encouragement: 'Vamos paso a paso. Revisa una clase y vuelve a intentarlo.' },
} as const satisfies Record<ResultRating, { label: string; encouragement: string }>;

/** The right first answers of a finished scored session. A question without an answer counts as not right. */
export function practiceResult(session: ExerciseSession): PracticeResult | undefined {
  if (session.status !== 'completed' || session.config.mode !== 'scored') return undefined;
  const total = session.instances.length;
  const correct = session.instances.filter(
    ({ instanceId }) => session.results[instanceId]?.firstAnswerCorrect === true,
  ).length;
  const rating = practiceRating(correct, total);
  return rating && { correct, total, rating };
}

export function practiceRating(correct: number, total: number): ResultRating | undefined {
  return learningResultRating(correct, total);
}

/** The target's session that was finished last; of two finished at once, the one created later. */
export function latestPracticeSession(
  sessions: Readonly<Record<string, ExerciseSession>>,
  target: PracticeTarget,
): ExerciseSession | undefined {
  const key = practiceTargetKey(target);
  let latest: ExerciseSession | undefined;
  for (const session of Object.values(sessions)) {
    const covered = practiceTargetForSession(session);
    if (!covered || practiceTargetKey(covered) !== key || !practiceResult(session)) continue;
    if (!latest || (session.completedAt ?? 0) >= (latest.completedAt ?? 0)) latest = session;
  }
  return latest;
}

export function latestPracticeResult(
  sessions: Readonly<Record<string, ExerciseSession>>,
  target: PracticeTarget,
): PracticeResult | undefined {
  const session = latestPracticeSession(sessions, target);
  return session && practiceResult(session);
}

/** What the learner reads after the practice of a stop on the path. */
export function learningPathResultText(outcome: { passed: boolean; allCorrect: boolean; previouslyPassed: boolean }): {
  headline: string;
  message: string;
} {
  if (!outcome.passed) {
    return {
      headline: '¡Cada intento cuenta!',
      message: 'Puedes repasar este objetivo o continuar por el mapa.',
    };
  }
  if (outcome.allCorrect) {
    return { headline: '¡Excelente trabajo!', message: '¡Respondiste todos los ejercicios!' };
  }
  if (outcome.previouslyPassed) return { headline: '¡Buen repaso!', message: 'Volviste a superar esta práctica.' };
  return { headline: '¡Muy bien! Lo conseguiste.', message: 'Superaste esta práctica.' };
}
