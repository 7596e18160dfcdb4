/** Grade 5 practice of dividing natural numbers. */

import { type PracticeUnit, practiceOf } from '../../core/making/practice-unit';
import type { RandomSource } from '../../core/numbers/seeded-random';
import type { Exercise } from '../../core/record/exercise';
import { buildDivide, divideModels } from './dividing';
import { divisionSkills, epigraphId } from './division-ids';
import { buildProblems, problemsModels } from './division-problems';

/**
 * The keys become DivisionKind, which unit uses for its builders as well: a new kind needs an
 * entry in both.
 */
export const divisionModels = { divide: divideModels, problems: problemsModels } as const;

type DivisionKind = keyof typeof divisionModels;

/**
 * Without a random source, the choice of one is left to practiceOf.
 */
export function divisionPractice(kind: DivisionKind, count: number, random?: RandomSource): Exercise[] {
  return practiceOf(unit, kind, count, random);
}

/**
 * Defined after the function that uses it; it is read only once divisionPractice is called.
 */
const unit: PracticeUnit<DivisionKind> = {
  epigraphId,
  modelPrefix: 'grade5_div_',
  incorrectFeedback: 'Observa la división.',
  skills: divisionSkills,
  models: divisionModels,
  builders: { divide: buildDivide, problems: buildProblems },
};
