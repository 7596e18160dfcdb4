/** The words of a recommendation: on its card, on its button and on the link to the other choice. */
import type { StudentState } from '../learner/student-state';
import type { PracticeResult } from '../session/practice-results';
import { classCheckBand } from './recommendation';
import type { LearningRecommendation } from './recommendation-cards';

export function recommendationActionLabel({ action, destination }: LearningRecommendation): string {
  // Keyed by the exact action texts of the cards. These are looked up before the destination, so
  // 'Volver a practicar' keeps its own wording although it also starts a practice.
  const known: Readonly<Record<string, string>> = {
    Continuar: 'Continuar',
    'Volver a practicar': 'Repetir práctica',
    Practicar: 'Empezar práctica',
    'Hacer comprobación': 'Empezar comprobación',
  };
  if (known[action]) return known[action];
  // 'Comenzar' is shared by class cards and the chapter check, so the destination has to tell them
  // apart.
  if (action === 'Comenzar' && destination.kind === 'class') return 'Empezar clase';
  if (action === 'Comenzar' && destination.kind === 'start-practice') {
    return destination.target.kind === 'class' ? 'Empezar práctica' : 'Empezar comprobación';
  }
  switch (destination.kind) {
    case 'practice':
    case 'assessment':
      return 'Continuar';
    case 'home':
      return 'Seguir aprendiendo';
    case 'explore':
      return 'Explorar capítulos';
    case 'class':
    case 'epigraph':
    case 'start-practice':
      return action;
    default:
      // Every kind is handled above, so destination has type never here; a new kind without a case
      // fails type checking.
      return destination satisfies never;
  }
}

export function recommendationAlternativeLabel({ alternative }: LearningRecommendation): string | undefined {
  if (!alternative) return undefined;
  const { action, title, destination } = alternative;
  // Comes before the switch because a review also leads to a class and would otherwise read
  // 'Seguir con'.
  if (action === 'Repasar la clase') return `Repasar: ${title}`;
  switch (destination.kind) {
    case 'class':
      return `Seguir con: ${title}`;
    case 'start-practice':
      return `${destination.target.kind === 'class' ? 'Practicar' : 'Comprobar'}: ${title}`;
    case 'home':
      return 'O seguir aprendiendo';
    case 'epigraph':
      return 'O repasar las clases';
    case 'explore':
      return 'O explorar capítulos';
    case 'assessment':
      return 'O continuar la comprobación';
    case 'practice':
      return 'O continuar la práctica';
    default:
      return destination satisfies never;
  }
}

export function recommendationCardLabel({ action, destination, label }: LearningRecommendation): string {
  // The action is tested before the destination: a class being resumed or reviewed also has a
  // class destination and would otherwise read 'Vamos a aprender'.
  if (action === 'Continuar') return 'Aquí te quedaste';
  if (action === 'Repasar la clase' || action === 'Repasar las clases') return 'Vamos a repasar';
  if (destination.kind === 'start-practice') {
    return destination.target.kind === 'class' ? 'Hora de practicar' : 'Comprueba lo aprendido';
  }
  // Destinations without wording of their own, such as 'explore', keep the label that the card
  // brought.
  return destination.kind === 'class' ? 'Vamos a aprender' : label;
}

export function classCompletionMessage(result: PracticeResult | undefined): string | undefined {
  // Without a band the undefined passes through, so there is no message.
  const band = classCheckBand(result);
  return band && { advance: '¡Muy bien!', practice: '¡Buen esfuerzo!', review: '¡Terminaste!' }[band];
}

/** A learner who has done nothing yet in any lesson is invited in other words. */
export function isFirstClassInvitation(state: StudentState, { destination }: LearningRecommendation): boolean {
  // Any session or lesson activity ends the invitation. A lesson's progress entry does so only
  // once it holds a class, so an entry with empty classes still counts as nothing done.
  return (
    destination.kind === 'class' &&
    Object.keys(state.sessions).length === 0 &&
    Object.keys(state.epigraphActivities).length === 0 &&
    !Object.values(state.epigraphProgress).some(({ classes }) => Object.keys(classes).length > 0)
  );
}
