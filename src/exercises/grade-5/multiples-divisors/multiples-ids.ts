/** Ids of the lesson on multiples and divisors in grade 5. Stored progress and help links hang on them. */
export const epigraphId = 'math-5-numeros-naturales/multiplos-y-divisores';
export const classId = 'multiples-and-divisors';

export const multipleSkills = {
  multiples: 'math.grade5.multiples-divisors',
  divisibility: 'math.grade5.divisibility',
  primes: 'math.grade5.primes',
  lcmGcd: 'math.grade5.lcm-gcd',
} as const;
