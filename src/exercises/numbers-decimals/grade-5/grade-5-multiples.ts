/** Grade 5 practice of multiples and divisors: the rules of divisibility, primes, and what numbers have in common. */

import { type PracticeUnit, practiceOf } from '../../core/making/practice-unit';
import type { RandomSource } from '../../core/numbers/seeded-random';
import type { Exercise } from '../../core/record/exercise';
import { buildDivisibility, divisibilityModels } from './grade-5-divisibility';
import { buildDivisors, divisorsModels } from './grade-5-divisors';
import { buildLcmGcd, lcmGcdModels } from './grade-5-lcm-gcd';
import { epigraphId, multipleSkills } from './grade-5-multiples-ids';
import { buildPrimes, primesModels } from './grade-5-primes';

/**
 * The keys are the group names that callers pass to `multiplePractice`. `unit` repeats the same
 * four for its prefixes and its builders, so a key renamed or added here has to change there too.
 */
export const multipleModels = {
  multiples: divisorsModels,
  divisibility: divisibilityModels,
  primes: primesModels,
  lcmGcd: lcmGcdModels,
} as const;

type MultipleGroup = keyof typeof multipleModels;

/**
 * `unit` is a `const` declared further down. That works because it is read only when this function
 * is called; a call made while the module is still loading would throw a ReferenceError.
 */
export function multiplePractice(group: MultipleGroup, count: number, random?: RandomSource): Exercise[] {
  return practiceOf(unit, group, count, random);
}

/**
 * Each group has a model prefix of its own here, so the prefix alone tells the four groups apart.
 */
const unit: PracticeUnit<MultipleGroup> = {
  epigraphId,
  modelPrefix: { multiples: 'grade5_md_', divisibility: 'grade5_dv_', primes: 'grade5_pr_', lcmGcd: 'grade5_mm_' },
  incorrectFeedback: 'Observa el número.',
  skills: multipleSkills,
  models: multipleModels,
  builders: {
    multiples: buildDivisors,
    divisibility: buildDivisibility,
    primes: buildPrimes,
    lcmGcd: buildLcmGcd,
  },
};
