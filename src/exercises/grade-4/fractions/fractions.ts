/** Grade 4 practice of fractions: what they mean, problems, improper fractions, comparison and equivalence. */
import { type PracticeUnit, practiceOf } from '../../core/making/practice-unit';
import type { RandomSource } from '../../core/numbers/seeded-random';
import type { Exercise } from '../../core/record/exercise';
import { buildCompare, compareModels } from './fraction-comparison';
import { buildMeaning, meaningModels } from './fraction-meaning';
import { buildProblems, problemsModels } from './fraction-problems';
import { epigraphId, fractionSkills } from './fractions-ids';
import { buildImproper, improperModels } from './improper-fractions';

/**
 * Gathers the model lists of the four topics. Its keys define `FractionGroup`, and `unit` pairs
 * the same keys with skills and builders.
 */
export const fractionModels = {
  meaning: meaningModels,
  problems: problemsModels,
  improper: improperModels,
  compare: compareModels,
} as const;

type FractionGroup = keyof typeof fractionModels;

export function fractionPractice(group: FractionGroup, count: number, random?: RandomSource): Exercise[] {
  // Reads `unit` at call time, after the constant below has been set.
  return practiceOf(unit, group, count, random);
}

/**
 * The topic modules write `grade4_frac_` out again in the names they pass to the shared builders,
 * so a new prefix has to be changed there as well.
 */
const unit: PracticeUnit<FractionGroup> = {
  epigraphId,
  modelPrefix: 'grade4_frac_',
  incorrectFeedback: 'Observa la fracción.',
  skills: fractionSkills,
  models: fractionModels,
  builders: { meaning: buildMeaning, problems: buildProblems, improper: buildImproper, compare: buildCompare },
  variant: 'none',
};
