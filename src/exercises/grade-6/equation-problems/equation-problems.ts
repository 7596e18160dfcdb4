/** Grade 6 practice of algebraic language, and of stories that an equation solves. */

import { type PracticeUnit, practiceOf } from '../../core/making/practice-unit';
import type { RandomSource } from '../../core/numbers/seeded-random';
import type { Exercise } from '../../core/record/exercise';
import { buildLanguage, languageModels } from './algebraic-language';
import { epigraphId, problemSkills } from './equation-problems-ids';
import { buildProblems, problemsModels } from './equation-stories';

/**
 * The keys are the kinds a caller may ask for, and ProblemKind is derived from them. Each kind
 * needs a builder under the same key in `unit`.
 */
export const problemModels = { language: languageModels, problems: problemsModels } as const;

type ProblemKind = keyof typeof problemModels;

/**
 * `unit` is a constant declared further down, so this can be called once the module has loaded but
 * not while it is still loading.
 */
export function problemPractice(kind: ProblemKind, count: number, random?: RandomSource): Exercise[] {
  return practiceOf(unit, kind, count, random);
}

const unit: PracticeUnit<ProblemKind> = {
  epigraphId,
  modelPrefix: 'grade6_prob_',
  incorrectFeedback: 'Lee de nuevo y comprueba sustituyendo en la ecuación.',
  skills: problemSkills,
  models: problemModels,
  builders: { language: buildLanguage, problems: buildProblems },
};
