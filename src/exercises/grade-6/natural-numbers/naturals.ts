/** Grade 6 practice of natural numbers: Roman numerals, powers of ten, the number line and sequences. */

import { type PracticeUnit, practiceOf } from '../../core/making/practice-unit';
import type { RandomSource } from '../../core/numbers/seeded-random';
import type { Exercise } from '../../core/record/exercise';
import { epigraphId, naturalSkills } from './naturals-ids';
import { buildNumberLine, numberLineModels } from './number-line';
import { buildPowers, powersModels } from './powers-of-ten';
import { buildRoman, romanModels } from './roman-years';
import { buildSequences, sequencesModels } from './sequences';

/**
 * These keys are the kinds of practice. Skills, models and builders in `unit` use the same ones,
 * so a new kind needs an entry in each.
 */
export const naturalModels = {
  roman: romanModels,
  powers: powersModels,
  numberLine: numberLineModels,
  sequences: sequencesModels,
} as const;

type NaturalKind = keyof typeof naturalModels;

export function naturalPractice(kind: NaturalKind, count: number, random?: RandomSource): Exercise[] {
  // `unit` is declared further down, which works because it is read when a practice is requested,
  // after the module has loaded.
  return practiceOf(unit, kind, count, random);
}

/**
 * Ties each kind to its skill, its cases and its builder. The incorrect feedback here is general,
 * while the builders bring their own for each question.
 */
const unit: PracticeUnit<NaturalKind> = {
  epigraphId,
  modelPrefix: 'grade6_nat_',
  incorrectFeedback: 'Revisa el procedimiento con calma.',
  skills: naturalSkills,
  models: naturalModels,
  builders: { roman: buildRoman, powers: buildPowers, numberLine: buildNumberLine, sequences: buildSequences },
};
