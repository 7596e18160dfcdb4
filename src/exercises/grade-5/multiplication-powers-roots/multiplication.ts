/** Grade 5 practice of multiplication, powers and roots. */

import { type PracticeUnit, practiceOf } from '../../core/making/practice-unit';
import type { RandomSource } from '../../core/numbers/seeded-random';
import type { Exercise } from '../../core/record/exercise';
import { epigraphId, multiplicationSkills } from './multiplication-ids';
import { buildMultiply, multiplyModels } from './multiplying';
import { buildPowers, powersModels } from './powers';
import { buildRoots, rootsModels } from './roots';

/**
 * The source of the kind names: `MultiplicationKind` is derived from these keys, and the skills,
 * prefixes and builders below are keyed alike.
 */
export const multiplicationModels = { multiply: multiplyModels, powers: powersModels, roots: rootsModels } as const;

type MultiplicationKind = keyof typeof multiplicationModels;

/**
 * Without `random`, the choice of a source is left to `practiceOf`. `unit` may stand below because
 * it is read only at the call, after the module has loaded.
 */
export function multiplicationPractice(kind: MultiplicationKind, count: number, random?: RandomSource): Exercise[] {
  return practiceOf(unit, kind, count, random);
}

/**
 * The models and the builder under one key belong together, since a builder has one function for
 * each model of its group.
 */
const unit: PracticeUnit<MultiplicationKind> = {
  epigraphId,
  modelPrefix: { multiply: 'grade5_mult_', powers: 'grade5_pow_', roots: 'grade5_root_' },
  incorrectFeedback: 'Observa la operación.',
  skills: multiplicationSkills,
  models: multiplicationModels,
  builders: { multiply: buildMultiply, powers: buildPowers, roots: buildRoots },
};
