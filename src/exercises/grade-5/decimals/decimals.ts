/** Grade 5 practice of decimals. */

import { type PracticeUnit, practiceOf } from '../../core/making/practice-unit';
import type { RandomSource } from '../../core/numbers/seeded-random';
import type { Exercise } from '../../core/record/exercise';
import { buildDecimalFractions, decimalFractionsModels } from './decimal-fractions';
import { buildDecimalOrder, decimalOrderModels } from './decimal-order';
import { buildDecimalProducts, decimalProductsModels } from './decimal-products';
import { buildDecimalSums, decimalSumsModels } from './decimal-sums';
import { decimalSkills, epigraphId } from './decimals-ids';

/**
 * The keys are the practice kinds. DecimalKind is derived from them, so a kind added here also
 * needs its entry under builders in unit, or the file no longer compiles.
 */
export const decimalModels = {
  fractions: decimalFractionsModels,
  compare: decimalOrderModels,
  addSubtract: decimalSumsModels,
  multiply: decimalProductsModels,
} as const;

type DecimalKind = keyof typeof decimalModels;

/**
 * Hands the request to practiceOf along with unit. The constant stands further down, which works
 * because it is read when the function is called and not while the module loads.
 */
export function decimalPractice(kind: DecimalKind, count: number, random?: RandomSource): Exercise[] {
  return practiceOf(unit, kind, count, random);
}

/**
 * Ties each kind to its models and its builder. The same key has to name matching parts in both
 * tables.
 */
const unit: PracticeUnit<DecimalKind> = {
  epigraphId,
  modelPrefix: 'grade5_dec_',
  incorrectFeedback: 'Observa los lugares después de la coma.',
  skills: decimalSkills,
  models: decimalModels,
  builders: {
    fractions: buildDecimalFractions,
    compare: buildDecimalOrder,
    addSubtract: buildDecimalSums,
    multiply: buildDecimalProducts,
  },
};
