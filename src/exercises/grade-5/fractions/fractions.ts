/** Grade 5 practice of fractions: their forms, comparison, calculation and the typical problems. */
import { type PracticeUnit, practiceOf } from '../../core/making/practice-unit';
import type { RandomSource } from '../../core/numbers/seeded-random';
import type { Exercise } from '../../core/record/exercise';
import { buildEquivalent, equivalentModels } from './equivalent-fractions';
import { buildCompare, compareModels } from './fraction-comparison';
import { buildProblems, problemsModels } from './fraction-problems';
import { buildMultiply, multiplyModels } from './fraction-products';
import { buildOperations, operationsModels } from './fraction-sums';
import { epigraphId, fractionSkills } from './fractions-ids';
import { buildMixed, mixedModels } from './mixed-numbers';

/**
 * The keys here define the groups: FractionGroup is taken from them, and unit must then have a
 * builder for each.
 */
export const fractionModels = {
  mixed: mixedModels,
  equivalent: equivalentModels,
  compare: compareModels,
  operations: operationsModels,
  multiply: multiplyModels,
  problems: problemsModels,
} as const;

type FractionGroup = keyof typeof fractionModels;

/**
 * The unit is declared below, which works because it is read only when this function is called,
 * after the module has loaded.
 */
export function fractionPractice(group: FractionGroup, count: number, random?: RandomSource): Exercise[] {
  return practiceOf(unit, group, count, random);
}

/**
 * The prefix goes before the model names. Builders that make whole exercises through shared code
 * write the same grade5_fr_ into their ids by hand, so a change here has to be made there too.
 */
const unit: PracticeUnit<FractionGroup> = {
  epigraphId,
  modelPrefix: 'grade5_fr_',
  incorrectFeedback: 'Observa la fracción.',
  skills: fractionSkills,
  models: fractionModels,
  builders: {
    mixed: buildMixed,
    equivalent: buildEquivalent,
    compare: buildCompare,
    operations: buildOperations,
    multiply: buildMultiply,
    problems: buildProblems,
  },
  variant: 'none',
};
