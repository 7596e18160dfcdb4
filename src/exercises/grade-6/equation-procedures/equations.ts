/** Grade 6 practice of equations and of inequalities in the natural numbers. */

import { type PracticeUnit, practiceOf } from '../../core/making/practice-unit';
import type { RandomSource } from '../../core/numbers/seeded-random';
import type { Exercise } from '../../core/record/exercise';
import { epigraphId, equationSkills } from './equations-ids';
import { buildInequalities, inequalitiesModels } from './inequalities';
import { buildMultiStep, multiStepModels } from './multi-step-equations';
import { buildSolutions, buildSolve, solutionsModels, solveModels } from './one-step-equations';

/**
 * These keys are the kinds that callers name and the source of EquationKind. A new kind needs an
 * entry here, a skill under the same key in equationSkills, and a builder in `unit`.
 */
export const equationModels = {
  solutions: solutionsModels,
  solve: solveModels,
  multiStep: multiStepModels,
  inequalities: inequalitiesModels,
} as const;

type EquationKind = keyof typeof equationModels;

/**
 * The number of exercises and the random source go straight to practiceOf; what is special to this
 * lesson sits in `unit`, which is set once the module has loaded.
 */
export function equationPractice(kind: EquationKind, count: number, random?: RandomSource): Exercise[] {
  return practiceOf(unit, kind, count, random);
}

const unit: PracticeUnit<EquationKind> = {
  epigraphId,
  modelPrefix: 'grade6_eq_',
  incorrectFeedback: 'Sustituye x por tu respuesta y comprueba si la igualdad se cumple.',
  skills: equationSkills,
  models: equationModels,
  builders: {
    solutions: buildSolutions,
    solve: buildSolve,
    multiStep: buildMultiStep,
    inequalities: buildInequalities,
  },
};
