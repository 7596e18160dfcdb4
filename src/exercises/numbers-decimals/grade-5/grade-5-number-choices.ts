/** What grade 5 offers to choose from when the answer is a number or a sign. */

import { signChoices, withDistractors } from '../../core/making/practice-unit';

/** The typical mistakes and, where some of them coincide, near numbers. */
export function withFourNumbers(answer: number, mistakes: readonly number[]) {
  return withDistractors(answer, [...mistakes, answer + 10, answer + 100, answer + 1, answer + 2]);
}

export function signBetween(first: number, second: number) {
  return { ...signChoices(first, second), choices: ['<', '=', '>'] };
}
