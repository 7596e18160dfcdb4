/** What every answer input is given and what it reports. The session keeps the answer; inputs only show it. */
import type { ExerciseOf, ExerciseResponse, ExerciseType, ResponseOf } from '@/exercises/core/record/exercise';

/** How the answer went, once it has been checked. */
export type AnswerState = 'correct' | 'incorrect' | undefined;

export type AnswerInputProps<Type extends ExerciseType> = {
  exercise: ExerciseOf<Type>;
  value: ResponseOf<Type> | undefined;
  /** Once the answer has been checked. */
  disabled: boolean;
  answerState: AnswerState;
  /** Receives every change as a whole new answer, with null in what is still empty. */
  onChange: (response: ExerciseResponse) => void;
};

/** For inputs with tiles: told when the first finger takes one and when the last lets go. */
export type DraggingProps = { onDraggingChange: (dragging: boolean) => void };

const endings = { correct: ', respuesta correcta', incorrect: ', respuesta incorrecta' } as const;

/** What a screen reader adds to a part of the answer that has been checked. */
export function answerStateSuffix(state: AnswerState): string {
  return state ? endings[state] : '';
}
