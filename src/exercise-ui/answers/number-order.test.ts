/*
 * Follows an answer through the pure functions behind the ordering input: numbers fill the slots,
 * one is taken back, and the checked result is marked or replaced by the solution. Further cases
 * cover the search for the deciding digit and the cutting of a written number around it.
 */
import { expect, test } from 'vitest';
import type { NumberOrderExercise } from '@/exercises/core/record/exercise';
import { commonFields } from '@/exercises/core/record/exercise-fixtures';
import {
  aroundDigit,
  firstDifferentDigit,
  orderSlots,
  slotLabel,
  slotStates,
  withNumberPlaced,
  withSlot,
} from './number-order';

/**
 * Given out of order on purpose; ascending they are 4215, 4512, 4521, which the expectations below
 * rely on.
 */
const exercise: NumberOrderExercise = {
  ...commonFields,
  type: 'number-order',
  numbers: [4521, 4215, 4512],
};
const slotsOf = (slots: (number | null)[], revealSolution = false) =>
  orderSlots(exercise, { response: { type: 'number-order', slots }, revealSolution });

test('numbers go to the first empty slot', () => {
  let slots = orderSlots(exercise, { response: undefined, revealSolution: false });
  expect(slotStates(exercise, slots, false)).toEqual(['active', 'empty', 'empty']);
  for (const number of [4215, 4521, 4512]) slots = withNumberPlaced(slots, number);
  expect(slots).toEqual([4215, 4521, 4512]);
  // toBe and not toEqual: the input recognises by identity that a full row has not changed.
  expect(withNumberPlaced(slots, 1)).toBe(slots);

  // A gap in the middle becomes the active slot, while the number after it stays in place.
  slots = withSlot(slots, 1, null);
  expect(slotStates(exercise, slots, false)).toEqual(['filled', 'active', 'filled']);
});

test('a checked answer is marked slot by slot, and an empty one shows the solution', () => {
  const slots = slotsOf([4215, 4521, 4512]);
  expect(slotStates(exercise, slots, true)).toEqual(['correct', 'incorrect', 'incorrect']);
  expect(slotLabel(slots, 0, 'correct')).toBe('Casilla 1, menor, 4215, correcta');
  // A single empty slot is enough for the whole row to be replaced, the number already placed
  // included.
  expect(slotsOf([4215, null, null], true)).toEqual([4215, 4512, 4521]);
});

// The undefined results come from unequal lengths, equal numbers and an empty list.
test.each([
  [[4215, 4512, 4521], 1],
  [[305, 53, 3050], undefined],
  [[4510, 4512], 3],
  [[7, 7], undefined],
  [[], undefined],
])('the deciding digit of %j', (numbers, position) => {
  expect(firstDifferentDigit(numbers)).toBe(position);
});

test('spaces between groups do not shift the marked digit', () => {
  expect(aroundDigit(4215, 1)).toEqual(['4 ', '2', '15']);
  expect(aroundDigit(1234567, 0)).toEqual(['', '1', ' 234 567']);
  // Position 4 counts digits only; in the written text the 5 stands at index 6, after two spaces.
  expect(aroundDigit(1234567, 4)).toEqual(['1 234 ', '5', '67']);
});
