/** Putting numbers in ascending order: the slots, the numbers left over, and the digit that decides. */

import { formatNumber } from '@/exercises/core/numbers/number-format';
import type { NumberOrderExercise, ResponseOf } from '@/exercises/core/record/exercise';
import { ascendingNumbers } from '@/exercises/core/record/response-completeness';

export type Slots = ResponseOf<'number-order'>['slots'];
export type SlotState = 'empty' | 'active' | 'filled' | 'correct' | 'incorrect';

interface OrderContext {
  response: ResponseOf<'number-order'> | undefined;
  revealSolution: boolean;
}

export function orderSlots({ numbers }: NumberOrderExercise, { response, revealSolution }: OrderContext): Slots {
  const slots = numbers.map((_, index) => response?.slots[index] ?? null);
  return revealSolution && slots.includes(null) ? ascendingNumbers(numbers) : slots;
}

/** Once the answer is checked, each filled slot shows whether its number belongs there. */
export function slotStates({ numbers }: NumberOrderExercise, slots: Slots, disabled: boolean): SlotState[] {
  if (disabled && !slots.includes(null)) {
    const order = ascendingNumbers(numbers);
    return slots.map((number, index) => (number === order[index] ? 'correct' : 'incorrect'));
  }
  const active = disabled ? -1 : slots.indexOf(null);
  return slots.map((number, index) => (number !== null ? 'filled' : index === active ? 'active' : 'empty'));
}

/** The slots with the number in the first empty one, or the same slots when all are full. */
export function withNumberPlaced(slots: Slots, number: number): Slots {
  const free = slots.indexOf(null);
  return free < 0 ? slots : withSlot(slots, free, number);
}

export function withSlot(slots: Slots, index: number, number: number | null): Slots {
  return slots.map((held, position) => (position === index ? number : held));
}

/** Position, from the left, of the first digit in which the numbers differ; nothing for numbers of unequal length. */
export function firstDifferentDigit(numbers: readonly number[]): number | undefined {
  const [first = '', ...others] = numbers.map(String);
  if (others.some((digits) => digits.length !== first.length)) return undefined;
  const position = [...first].findIndex((digit, index) => others.some((digits) => digits[index] !== digit));
  return position < 0 ? undefined : position;
}

/** A written number cut around its digit at a position, which counts digits and not the spaces between groups. */
export function aroundDigit(number: number, position: number): [before: string, digit: string, after: string] {
  const written = formatNumber(number);
  const digitsAfter = String(number).length - position;
  const index = written.length - digitsAfter - Math.floor((digitsAfter - 1) / 3);
  return [written.slice(0, index), written.slice(index, index + 1), written.slice(index + 1)];
}

export function slotLabel(slots: Slots, index: number, state: SlotState): string {
  const number = slots[index] ?? null;
  const end = orderWord(index, slots.length);
  return [
    `Casilla ${index + 1}`,
    ...(end ? [end] : []),
    number === null ? 'vacía' : `${number}`,
    ...(state === 'correct' ? ['correcta'] : state === 'incorrect' ? ['incorrecta'] : []),
  ].join(', ');
}

/** What stands beside the first and the last slot. */
export function orderWord(index: number, count: number): 'menor' | 'mayor' | undefined {
  return index === 0 ? 'menor' : index === count - 1 ? 'mayor' : undefined;
}
