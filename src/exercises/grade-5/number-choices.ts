/** What grade 5 offers to choose from when the answer is a number or a sign. */

import { signChoices, withDistractors } from '../core/making/practice-unit';

/** The typical mistakes and, where some of them coincide, numbers at these distances above the answer. */
export function withFourNumbers(
  answer: number,
  mistakes: readonly number[],
  distances: readonly number[] = [10, 100, 1, 2],
) {
  return withDistractors(answer, [...mistakes, ...distances.map((distance) => answer + distance)]);
}

export function withFourQuotients(answer: number, mistakes: readonly number[]) {
  return withFourNumbers(answer, mistakes, [1, 10, 2, 100]);
}

export function signBetween(first: number, second: number) {
  return { ...signChoices(first, second), choices: ['<', '=', '>'] };
}
