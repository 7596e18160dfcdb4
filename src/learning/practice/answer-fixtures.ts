/** For tests: answers as learners give them, read from the exercise in front of them. */
import type { Exercise, ExerciseResponse } from '@/exercises/core/record/exercise';
import { ascendingNumbers } from '@/exercises/core/record/response-completeness';

/** A complete answer, right or wrong, to the kinds of exercise that the path asks so far. */
export function responseTo(exercise: Exercise, right: boolean): ExerciseResponse {
  switch (exercise.type) {
    case 'multiple-choice': {
      const option = exercise.options.find(({ id }) => (id === exercise.correctOptionId) === right);
      return { type: 'multiple-choice', optionId: option!.id };
    }
    case 'number-order': {
      const ascending = ascendingNumbers(exercise.numbers);
      return { type: 'number-order', slots: right ? ascending : [...ascending].reverse() };
    }
    default:
      throw new Error(`Nobody has learnt to answer ${exercise.type} here`);
  }
}
