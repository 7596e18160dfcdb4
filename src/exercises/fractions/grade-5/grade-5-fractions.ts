/** Grade 5 practice of fractions: their forms, comparison, calculation and the typical problems. */
import { type PracticeUnit, practiceOf } from '../../core/making/practice-unit';
import type { RandomSource } from '../../core/numbers/seeded-random';
import type { Exercise } from '../../core/record/exercise';
import { buildEquivalent, equivalentModels } from './grade-5-equivalent-fractions';
import { buildCompare, compareModels } from './grade-5-fraction-comparison';
import { buildProblems, problemsModels } from './grade-5-fraction-problems';
import { buildMultiply, multiplyModels } from './grade-5-fraction-products';
import { buildOperations, operationsModels } from './grade-5-fraction-sums';
import { epigraphId, fractionSkills } from './grade-5-fractions-ids';
import { buildMixed, mixedModels } from './grade-5-mixed-numbers';

/**
 * The keys are the group names: FractionGroup is derived from them, and unit.builders uses the
 * same six, so a new group needs its models here and a builder there.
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
 * Reads unit, a constant initialized further down, so it may be called only once this module has
 * finished loading; an earlier call would throw a ReferenceError.
 */
export function fractionPractice(group: FractionGroup, count: number, random?: RandomSource): Exercise[] {
  return practiceOf(unit, group, count, random);
}

/**
 * The FractionGroup parameter ties this object to the keys of fractionModels. A builder belongs
 * under the key whose models it builds, since practiceOf receives just the group name and this
 * object.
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
