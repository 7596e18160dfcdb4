/** Which options are chosen, and how each of them looks before and after the answer is graded. */
import type { ChoiceState } from '@/app/ui/ui-kit';
import type { Evaluation, ExerciseResponse, MultipleChoiceExercise } from '@/exercises/core/record/exercise';
import type { ColorRole } from '@/platform/theme-color-roles';

export function allowsSeveral(exercise: MultipleChoiceExercise): boolean {
  return exercise.selectionMode === 'multiple';
}

/** In the order in which the learner chose them. */
export function chosenOptionIds(response: ExerciseResponse | undefined): readonly string[] {
  if (response?.type !== 'multiple-choice') return [];
  return response.optionIds ?? (response.optionId ? [response.optionId] : []);
}

export function correctOptionIds(exercise: MultipleChoiceExercise): readonly string[] {
  return exercise.correctOptionIds ?? [exercise.correctOptionId];
}

/** The response after a press on an option. Where several may be chosen, a second press takes the option back. */
export function responseAfterPress(
  exercise: MultipleChoiceExercise,
  response: ExerciseResponse | undefined,
  optionId: string,
): ExerciseResponse {
  if (!allowsSeveral(exercise)) return { type: 'multiple-choice', optionId };
  const chosen = chosenOptionIds(response);
  const optionIds = chosen.includes(optionId) ? chosen.filter((id) => id !== optionId) : [...chosen, optionId];
  return { type: 'multiple-choice', optionIds };
}

export function optionState(
  exercise: MultipleChoiceExercise,
  optionId: string,
  { response, evaluated, revealSolution }: OptionContext,
): ChoiceState {
  const revealed = revealSolution && correctOptionIds(exercise).includes(optionId);
  if (!chosenOptionIds(response).includes(optionId)) {
    if (!revealed) return 'idle';
    return allowsSeveral(exercise) ? 'missed' : 'correct';
  }
  if (!evaluated) return 'selected';
  if (evaluated.correct || revealed) return 'correct';
  // Before the second try nothing may tell which of several choices was the wrong one.
  return allowsSeveral(exercise) && !revealSolution ? 'selected' : 'incorrect';
}

export interface OptionContext {
  response?: ExerciseResponse | undefined;
  evaluated?: Evaluation | undefined;
  revealSolution: boolean;
}

/** The colour of an option's text and drawn mathematics. */
export const answerColorRoles = {
  idle: 'ink',
  selected: 'brand',
  correct: 'success',
  incorrect: 'danger',
  missed: 'success',
} as const satisfies Record<ChoiceState, ColorRole>;
