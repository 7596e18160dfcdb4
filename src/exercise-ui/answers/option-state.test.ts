/*
 * Checks how an option looks at each stage of an answer, and how presses build the answer up. The
 * tables run a chosen set through `evaluate` and `optionState`, and compare the states of all
 * options as one string. The last test chains `responseAfterPress`, feeding each response into the
 * next press.
 */
import { expect, test } from 'vitest';
import type { ExerciseResponse } from '@/exercises/core/record/exercise';
import { evaluate } from '@/exercises/core/record/exercise-evaluation';
import { sampleChoice } from '@/exercises/core/record/exercise-fixtures';
import { optionState, responseAfterPress } from './option-state';

/**
 * Option 0 is the right one here, as the table for one answer shows.
 */
const single = sampleChoice(['4', '5', '6']);
const several = sampleChoice(['4', '8', '5', '6'], {
  selectionMode: 'multiple',
  correctOptionIds: ['option-0', 'option-1'],
});

/** The states of all options, in order, for an answer that names options by number. */
function states(exercise: typeof single, chosen: readonly number[], stage: 'open' | 'checked' | 'revealed') {
  // Numbers become the ids the fixtures use: 1 is "option-1". With one answer only the first
  // number counts, and an empty list means null.
  const ids = chosen.map((index) => `option-${index}`);
  const response: ExerciseResponse =
    exercise === several
      ? { type: 'multiple-choice', optionIds: ids }
      : { type: 'multiple-choice', optionId: ids[0] ?? null };
  // An open answer has no evaluation, which is what keeps a chosen option at "selected".
  const evaluated = stage === 'open' ? undefined : evaluate(exercise, response);
  const context = { response, evaluated, revealSolution: stage === 'revealed' };
  return exercise.options.map(({ id }) => optionState(exercise, id, context)).join(' ');
}

// The right option shows itself only once the solution is revealed: with 1 chosen, option 0 stays
// idle when checked and turns correct after that.
test.each([
  [[1], 'open', 'idle selected idle'],
  [[0], 'checked', 'correct idle idle'],
  [[1], 'checked', 'idle incorrect idle'],
  [[1], 'revealed', 'correct incorrect idle'],
] as const)('one answer: %j %s', (chosen, stage, expected) => {
  expect(states(single, chosen, stage)).toBe(expected);
});

test.each([
  [[0, 1], 'checked', 'correct correct idle idle'],
  // Nothing tells which choice was wrong while there is another try.
  [[0, 2], 'checked', 'selected idle selected idle'],
  [[0, 2], 'revealed', 'correct missed incorrect idle'],
] as const)('several answers: %j %s', (chosen, stage, expected) => {
  expect(states(several, chosen, stage)).toBe(expected);
});

// The presses give [2], [2, 0], [2, 0, 1] and, as the second 0 takes that option back, [2, 1].
test('a second press takes an option back, and the order of choice stays', () => {
  let response: ExerciseResponse | undefined;
  for (const press of [2, 0, 1, 0]) response = responseAfterPress(several, response, `option-${press}`);
  expect(response).toEqual({ type: 'multiple-choice', optionIds: ['option-2', 'option-1'] });
  // With one answer a press replaces whatever response came before, even one that holds a list.
  expect(responseAfterPress(single, response, 'option-0')).toEqual({ type: 'multiple-choice', optionId: 'option-0' });
});
