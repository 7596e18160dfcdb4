/** Grade 6 practice of natural numbers: Roman numerals, powers of ten, the number line and sequences. */

import { type PracticeUnit, practiceOf } from '../../core/making/practice-unit';
import type { RandomSource } from '../../core/numbers/seeded-random';
import type { Exercise } from '../../core/record/exercise';
import { epigraphId, naturalSkills } from './grade-6-naturals-ids';
import { buildNumberLine, numberLineModels } from './grade-6-number-line';
import { buildPowers, powersModels } from './grade-6-powers-of-ten';
import { buildRoman, romanModels } from './grade-6-roman-years';
import { buildSequences, sequencesModels } from './grade-6-sequences';

/**
 * The keys are the kinds that `naturalPractice` accepts, and `builders` in `unit` uses the same
 * four. A new kind needs its models here and its builder there.
 */
export const naturalModels = {
  roman: romanModels,
  powers: powersModels,
  numberLine: numberLineModels,
  sequences: sequencesModels,
} as const;

type NaturalKind = keyof typeof naturalModels;

/**
 * Reads `unit`, which is initialised further down, so it can be called only once the module has
 * finished loading.
 */
export function naturalPractice(kind: NaturalKind, count: number, random?: RandomSource): Exercise[] {
  return practiceOf(unit, kind, count, random);
}

/**
 * One prefix serves all four kinds, so it does not tell them apart: two kinds should not use the
 * same model name.
 */
const unit: PracticeUnit<NaturalKind> = {
  epigraphId,
  modelPrefix: 'grade6_nat_',
  incorrectFeedback: 'Revisa el procedimiento con calma.',
  skills: naturalSkills,
  models: naturalModels,
  builders: { roman: buildRoman, powers: buildPowers, numberLine: buildNumberLine, sequences: buildSequences },
};
