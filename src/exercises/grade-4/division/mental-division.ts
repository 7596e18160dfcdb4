/** Grade 4 practice of division: dividing and checking, divisibility, numbers that end in zeros, and averages. */

import { type PracticeUnit, practiceOf } from '../../core/making/practice-unit';
import type { RandomSource } from '../../core/numbers/seeded-random';
import type { Exercise } from '../../core/record/exercise';
import { averageModels, buildAverage } from './averages';
import { buildDivisibility, divisibilityModels } from './divisibility';
import { basicsModels, buildBasics } from './division-basics';
import { buildZeros, zerosModels } from './division-with-zeros';
import { divisionSkills, epigraphId } from './mental-division-ids';

/**
 * Its keys are the groups that `divisionPractice` accepts, by way of `DivisionGroup`. `unit` lists
 * a builder under each of the same four names, so a new group needs an entry in both places.
 */
export const divisionModels = {
  basics: basicsModels,
  divisibility: divisibilityModels,
  zeros: zerosModels,
  average: averageModels,
} as const;

export type DivisionGroup = keyof typeof divisionModels;

export function divisionPractice(group: DivisionGroup, count: number, random?: RandomSource): Exercise[] {
  // `unit` is a `const` declared further down. That works because this line runs only when the
  // function is called; a call made while the module is still loading would throw.
  return practiceOf(unit, group, count, random);
}

const unit: PracticeUnit<DivisionGroup> = {
  epigraphId,
  modelPrefix: 'grade4_div_',
  incorrectFeedback: 'Observa la operación.',
  skills: divisionSkills,
  models: divisionModels,
  builders: { basics: buildBasics, divisibility: buildDivisibility, zeros: buildZeros, average: buildAverage },
};
