/** Plays a session to its end, with right or wrong answers: for those who look at what comes after it. */
import { formatDecimal } from '@/exercises/core/numbers/exact-decimal';
import { wholeNumbers } from '@/exercises/core/numbers/integers';
import type { Exercise, ExerciseResponse } from '@/exercises/core/record/exercise';
import { evaluate, visualTotal } from '@/exercises/core/record/exercise-evaluation';
import { ascendingNumbers } from '@/exercises/core/record/response-completeness';
import { currentAttempt, type ExerciseSession, type SessionAction, transitionSession } from './session-machine';

/** "mixed" answers every second question wrong. */
export type DevelopmentAnswerProfile = 'correct' | 'mixed' | 'incorrect';

/**
 * One question takes at most four actions: retry, select, submit and next. Ten questions thus need
 * 40 at most and stay under the limit of 50, which is there to end the loop if a session never
 * moves on.
 */
const MOST_ACTIONS_PER_QUESTION = 5;

/** The actions that bring a session to its end. Guided questions are always answered right. */
export function developmentSessionActions(
  session: ExerciseSession,
  profile: DevelopmentAnswerProfile,
): SessionAction[] {
  const actions: SessionAction[] = [];
  let latest = session;
  // Applies an action to the latest state and records it, so that the list can be replayed from
  // the session that was passed in. An unchanged session object is taken to mean that the action
  // was refused; throwing at once names the action instead of letting the loop repeat it.
  const send = (action: SessionAction) => {
    const next = transitionSession(latest, action, 0); // only the actions are kept
    if (next === latest) throw new Error(`Invalid development session action: ${action.type}`);
    latest = next;
    actions.push(action);
  };

  while (latest.status === 'active' && actions.length < MOST_ACTIONS_PER_QUESTION * session.instances.length) {
    // Read before anything is sent, because each send replaces the latest state.
    const position = latest.index;
    const instance = latest.instances[position];
    if (!instance) break;
    const { instanceId, exercise } = instance;
    const guided = latest.config.mode === 'guided';
    const evaluation = currentAttempt(latest).evaluated;
    // A question needs an answer if it has none yet, or if it is guided and was answered wrong. A
    // wrong answer already given in a scored session stands, and only 'next' is sent for it.
    if (!evaluation || (guided && !evaluation.correct)) {
      // An evaluated attempt has to be reopened before another answer can be selected.
      if (evaluation) send({ type: 'retry', instanceId });
      const right = guided || profile === 'correct' || (profile === 'mixed' && position % 2 === 0);
      send({ type: 'select', instanceId, response: developmentResponse(exercise, right) });
      send({ type: 'submit', instanceId });
    }
    send({ type: 'next', instanceId });
  }
  // Reached without completion if the action limit was hit, if there was no question at the
  // current index, or if the session was neither active nor completed to begin with.
  if (latest.status !== 'completed') throw new Error(`Development completion could not finish session ${session.id}`);
  return actions;
}

/** A complete answer, right or wrong. */
export function developmentResponse(exercise: Exercise, correct: boolean): ExerciseResponse {
  // Wrong answers are found by trial: the first candidate that evaluate accepts as an answer and
  // grades as wrong is used.
  const response = correct
    ? rightResponse(exercise)
    : wrongResponses(exercise).find((wrong) => isWrong(exercise, wrong));
  if (!response) throw new Error(`No incorrect response is available for ${exercise.id}`);
  // The right answer is built straight from the exercise and has not been graded until here, so an
  // exercise whose stated solution does not pass its own evaluation is caught now.
  if (evaluate(exercise, response).correct !== correct) {
    throw new Error(`Could not produce a ${correct ? 'correct' : 'incorrect'} response for ${exercise.id}`);
  }
  return response;
}

/**
 * Candidates are made without regard to what the exercise allows, so evaluate may throw on one.
 * Such a candidate is passed over and the next one is tried.
 */
function isWrong(exercise: Exercise, response: ExerciseResponse): boolean {
  try {
    return !evaluate(exercise, response).correct;
  } catch {
    return false; // no answer to this exercise at all
  }
}

function rightResponse(exercise: Exercise): ExerciseResponse {
  const { type } = exercise;
  switch (type) {
    case 'multiple-choice':
      return exercise.selectionMode === 'multiple'
        ? { type, optionIds: exercise.correctOptionIds ?? [] }
        : { type, optionId: exercise.correctOptionId };
    case 'number-order':
      return { type, slots: ascendingNumbers(exercise.numbers) };
    case 'decimal-input':
      return { type, written: formatDecimal(exercise.expected) };
    case 'fraction-input': {
      const { numerator, denominator } = exercise.expected;
      return { type, numerator, denominator };
    }
    case 'mixed-number-input': {
      const { whole, numerator, denominator } = exercise.expected;
      return { type, whole, numerator, denominator };
    }
    case 'fraction-select':
      // Any parts will do as long as their number is right, so the first ones are taken: for a
      // numerator of 3, the parts 0, 1 and 2.
      return { type, selectedPartIndexes: wholeNumbers(0, exercise.target.numerator - 1) };
    case 'equivalent-fraction-missing-value':
      return { type, value: exercise.expected };
    case 'decimal-line-placement':
      return { type, positions: exercise.expected };
    default:
      // Makes the compiler complain here when a new exercise type has no case.
      return exercise satisfies never;
  }
}

/** In the order in which they are tried; some may be right, or no answer. */
function wrongResponses(exercise: Exercise): ExerciseResponse[] {
  const { type } = exercise;
  switch (type) {
    case 'multiple-choice':
      // Each candidate picks a single option, which is wrong wherever more than one belongs to the
      // solution.
      return exercise.selectionMode === 'multiple'
        ? exercise.options.map(({ id }) => ({ type, optionIds: [id] }))
        : exercise.options.map(({ id }) => ({ type, optionId: id }));
    case 'number-order':
      return [{ type, slots: ascendingNumbers(exercise.numbers).reverse() }];
    case 'decimal-input':
      // Fixed values, written with a decimal comma. If 0 is expected, '0' is graded right and '1'
      // is used.
      return ['0', '1', '2', '0,1', '1,1', '9'].map((written) => ({ type, written }));
    case 'fraction-input':
      return fractionsOf(exercise.numberBank).map((fraction) => ({ type, ...fraction }));
    case 'mixed-number-input':
      return numbersToTry(exercise.numberBank).flatMap((whole) =>
        fractionsOf(exercise.numberBank).map((fraction) => ({ type, whole, ...fraction })),
      );
    case 'fraction-select':
      return wholeNumbers(0, visualTotal(exercise.visual)).map((count) => ({
        type,
        selectedPartIndexes: wholeNumbers(0, count - 1),
      }));
    case 'equivalent-fraction-missing-value': {
      const { expected } = exercise;
      // The neighbours of the expected value come first, as the likeliest to be accepted. The
      // fixed list can contain the expected value itself: for 4 the candidates start 5, 3, 0, and
      // the later 4 would be skipped as right.
      return [expected + 1, expected - 1, 0, 1, 2, 3, 4, 5, 6, 8, 10, 12].map((value) => ({ type, value }));
    }
    case 'decimal-line-placement':
      return [{ type, positions: [0, 0] }];
    default:
      return exercise satisfies never;
  }
}

function numbersToTry(numberBank: readonly number[] = []): number[] {
  // The exercise's own numbers come first, so that they are tried before the general ones. A bank
  // of 15 and 3 gives 15, 3, 0, 1, 2, 4 and on to 12.
  return [...new Set([...numberBank, ...wholeNumbers(0, 12)])];
}

function fractionsOf(numberBank: readonly number[] | undefined) {
  const numbers = numbersToTry(numberBank);
  // Pairs every number with every positive one. Zero may be a numerator but never a denominator.
  return numbers.flatMap((numerator) =>
    numbers.filter((number) => number > 0).map((denominator) => ({ numerator, denominator })),
  );
}
