/** The divisors of a number, and the primes that it is made of. */
import { wholeNumbers } from '../../core/numbers/integers';
import { powerText } from '../../core/numbers/power-text';

/** A prime and its exponent. */
export type Factor = readonly [prime: number, exponent: number];

/** In ascending order. */
export function divisorsOf(number: number): number[] {
  return wholeNumbers(1, number).filter((divisor) => number % divisor === 0);
}

export function isPrime(number: number): boolean {
  return divisorsOf(number).length === 2;
}

/** By ascending primes. */
export function primeFactors(number: number): Factor[] {
  const factors: Factor[] = [];
  let rest = number;
  for (let prime = 2; rest > 1; prime += 1) {
    let exponent = 0;
    for (; rest % prime === 0; rest /= prime) exponent += 1;
    if (exponent > 0) factors.push([prime, exponent]);
  }
  return factors;
}

/** "2² · 3 · 5". */
export function factorText(factors: readonly Factor[]): string {
  return factors.map(([prime, exponent]) => (exponent === 1 ? prime : powerText(prime, exponent))).join(' · ');
}

/** "1; 2; 4". */
export function ascendingList(numbers: readonly number[]): string {
  return [...numbers].sort((a, b) => a - b).join('; ');
}
