/** Grade 5 practice of multiples and divisors: the rules of divisibility, primes, and what numbers have in common. */

import { type PracticeUnit, practiceOf } from '../../core/making/practice-unit';
import type { RandomSource } from '../../core/numbers/seeded-random';
import type { Exercise } from '../../core/record/exercise';
import { buildDivisibility, divisibilityModels } from './divisibility';
import { buildDivisors, divisorsModels } from './divisors';
import { buildLcmGcd, lcmGcdModels } from './lcm-gcd';
import { epigraphId, multipleSkills } from './multiples-ids';
import { buildPrimes, primesModels } from './primes';

/**
 * These keys are the group names that callers pass. The prefixes, skills and builders of `unit`
 * use the same four keys, so a new group needs an entry in each of them.
 */
export const multipleModels = {
  multiples: divisorsModels,
  divisibility: divisibilityModels,
  primes: primesModels,
  lcmGcd: lcmGcdModels,
} as const;

type MultipleGroup = keyof typeof multipleModels;

/**
 * `unit` is declared further down. That works because it is read only when the function is called;
 * a call while the module is still loading would throw.
 */
export function multiplePractice(group: MultipleGroup, count: number, random?: RandomSource): Exercise[] {
  return practiceOf(unit, group, count, random);
}

/**
 * Ties each group to its prefix, skill, models and builder. Models and builder of a group come
 * from the same module and have to stay paired.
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
