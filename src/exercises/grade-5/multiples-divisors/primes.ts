/** Grade 5 exercises on prime numbers, and on numbers written as products of primes. */
import { oneOf, pick } from '../../core/making/generator-helpers';
import { completeChoices, eitherChoice, groupBuilder, withDistractors } from '../../core/making/practice-unit';
import { wholeNumbers } from '../../core/numbers/integers';
import { shuffled } from '../../core/numbers/seeded-random';
import { ascendingList, divisorsOf, type Factor, factorText, isPrime, primeFactors } from './factors';

export const primesModels = {
  is_prime: ['up-to-30', 'up-to-60', 'up-to-99'],
  choose_prime: ['up-to-30', 'up-to-60'],
  prime_divisors: ['two-digit'],
  factorization: ['small', 'large'],
  factor_value: ['small', 'with-powers'],
} as const;

/**
 * First and last number, both included. The ranges don't overlap: 'up-to-60' starts at 31, not at
 * 2.
 */
const ranges = { 'up-to-30': [2, 30], 'up-to-60': [31, 60], 'up-to-99': [61, 99] } as const;

/** Each has a repeated prime and another one beside it. */
const products = {
  small: [12, 18, 20, 24, 28, 36, 40, 44, 45, 48, 50, 54],
  large: [60, 72, 84, 90, 96, 100, 108, 120, 126, 135, 150, 180, 200],
} as const;

const written = {
  small: [30, 42, 15, 70, 22, 21],
  'with-powers': [60, 72, 36, 90, 40, 45, 28],
} as const;

export const buildPrimes = groupBuilder(primesModels, {
  is_prime: (caseId, random) => {
    const { primes, lookalikes } = numbersOf(caseId);
    // Chooses the sort first and the number second, so the chance of a prime doesn't depend on the
    // lengths of the lists. From 2 to 30 there are ten primes but only three lookalikes.
    const number = oneOf(random, pick(random, 0, 1) === 0 ? primes : lookalikes);
    return {
      helpId: 'pr-what',
      params: { number },
      data: `${number}`,
      ...eitherChoice('Primo', 'Compuesto', isPrime(number)),
    };
  },

  choose_prime: (caseId, random) => {
    const { primes, lookalikes } = numbersOf(caseId);
    const answer = oneOf(random, primes);
    // Up to 30 the lookalikes are just 9, 21 and 27, exactly enough for three wrong options. A
    // stricter filter or a shorter range would leave too few.
    return { helpId: 'pr-what', params: { answer }, ...withDistractors(answer, shuffled(lookalikes, random)) };
  },

  prime_divisors: (_, random) => {
    const number = oneOf(random, products.small);
    const primes = primeFactors(number).map(([prime]) => prime);
    // The smallest composite divisor: 4 for 12, 9 for 45. The numbers in `products` are composite
    // themselves, so one is always found and the 0 only satisfies the type.
    const composite = divisorsOf(number).find((divisor) => divisor > 1 && !isPrime(divisor)) ?? 0;
    // The first of these primes that doesn't divide the number: 5 for 12, 7 for 45. With 1 and the
    // composite divisor it gives three wrong lists for 12: "1; 2; 3", "2; 3; 4" and "2; 3; 5".
    const stranger = [3, 5, 7, 11].find((prime) => number % prime !== 0) ?? 0;
    return {
      helpId: 'pr-factor',
      params: { number },
      data: `${number}`,
      ...completeChoices(
        ascendingList(primes),
        [1, composite, stranger].map((intruder) => ascendingList([...primes, intruder])),
      ),
    };
  },

  factorization: (caseId, random) => {
    const number = oneOf(random, products[caseId]);
    const factors = primeFactors(number);
    return {
      helpId: 'pr-factor',
      params: { number },
      data: `${number}`,
      ...completeChoices(factorText(factors), wrongFactorizations(factors).map(factorText)),
    };
  },

  factor_value: (caseId, random) => {
    const value = oneOf(random, written[caseId]);
    const factors = primeFactors(value);
    // Reads an exponent as one more factor: 72 = 2³ · 3² gives 2 · 3 · 3 · 2 = 36. Without powers,
    // as in 30 = 2 · 3 · 5, this equals the right value, and the mistakes after it have to fill
    // the options.
    const exponentsAsFactors = factors.reduce((product, [prime, exponent]) => product * prime * exponent, 1);
    // Adds the powers instead of multiplying them: 8 + 9 = 17 for 72.
    const sum = factors.reduce((total, [prime, exponent]) => total + prime ** exponent, 0);
    return {
      helpId: 'pr-factor',
      params: { value },
      data: factorText(factors),
      ...withDistractors(value, [exponentsAsFactors, sum, 2 * value, value + 10]),
    };
  },
});

/** The lookalikes are composite, but odd and without a 5 at the end, as nearly all primes are. */
function numbersOf(range: keyof typeof ranges) {
  const [first, last] = ranges[range];
  const numbers = wholeNumbers(first, last);
  return {
    primes: numbers.filter(isPrime),
    lookalikes: numbers.filter((number) => !isPrime(number) && number % 2 !== 0 && number % 5 !== 0),
  };
}

/** Exponents exchanged, a power left as one factor, an exponent one too large or too small, a prime too many. */
function wrongFactorizations(factors: readonly Factor[]): Factor[][] {
  // The numbers in `products` have at least two different primes, so the defaults only satisfy the
  // type.
  const [first = [1, 1], second = [1, 1], ...rest] = factors;
  const [last = [1, 1]] = factors.slice(-1);
  // Must stay the very element of `factors`, since the map below finds it by identity. For 12 it
  // is [2, 2], which becomes the factor 4, and sorting then gives "3 · 4".
  const repeated = factors.find(([, exponent]) => exponent > 1) ?? first;
  // The order matters, as the first usable entries become the options: 12 gets "2 · 3²", "3 · 4"
  // and "2² · 3²". With equal exponents, as in 36 = 2² · 3², the exchange gives back the right
  // answer, so later entries are needed.
  return [
    [[first[0], second[1]], [second[0], first[1]], ...rest],
    factors
      .map((factor): Factor => (factor === repeated ? [factor[0] ** factor[1], 1] : factor))
      .sort(([a], [b]) => a - b),
    [...factors.slice(0, -1), [last[0], last[1] + 1]],
    [[first[0], Math.max(1, first[1] - 1)], ...factors.slice(1)],
    [...factors, [7, 1]],
  ];
}
