/** Grade 3 practice of natural numbers to 10 000, with the measures, money, data and stories that use them. */

import { type PracticeUnit, practiceOf } from '../../core/making/practice-unit';
import type { RandomSource } from '../../core/numbers/seeded-random';
import type { Exercise } from '../../core/record/exercise';
import { buildData, dataModels } from './data';
import { buildLength, buildMoney, lengthModels, moneyModels } from './length-money';
import { epigraphId, naturalSkills } from './natural-ids';
import { buildCount, buildOrder, buildPlaces, countModels, orderModels, placesModels } from './number-sense';
import { buildPatterns, patternsModels } from './patterns';
import { buildRounding, roundingModels } from './rounding';
import { buildTwoQuestions, twoQuestionsModels } from './two-questions';
import { buildTimes10, buildZeros, times10Models, zerosModels } from './zeros';

/**
 * The keys double as group names: NaturalGroup is derived from them, so a key added here at once
 * becomes a legal argument of naturalPractice and needs an entry under `builders` as well. `as
 * const` keeps the case names as literal types instead of widening them to string.
 */
export const naturalModels = {
  count: countModels,
  places: placesModels,
  order: orderModels,
  patterns: patternsModels,
  rounding: roundingModels,
  zeros: zerosModels,
  times10: times10Models,
  length: lengthModels,
  money: moneyModels,
  data: dataModels,
  twoQuestions: twoQuestionsModels,
} as const;

type NaturalGroup = keyof typeof naturalModels;

/**
 * Reads `unit`, a const declared further down. That works because the body runs only when called,
 * after the module has loaded; a call made while this module is still loading, above that
 * declaration, would throw.
 */
export function naturalPractice(group: NaturalGroup, count: number, random?: RandomSource): Exercise[] {
  return practiceOf(unit, group, count, random);
}

/**
 * Ties each group to its skills, models and builder by the same keys. A pair such as countModels
 * and buildCount comes from one file and has to stay together, since the builder switches on the
 * case names of its own models.
 */
const unit: PracticeUnit<NaturalGroup> = {
  epigraphId,
  modelPrefix: 'grade3_nat_',
  incorrectFeedback: 'Revisa el procedimiento con calma.',
  skills: naturalSkills,
  models: naturalModels,
  builders: {
    count: buildCount,
    places: buildPlaces,
    order: buildOrder,
    patterns: buildPatterns,
    rounding: buildRounding,
    zeros: buildZeros,
    times10: buildTimes10,
    length: buildLength,
    money: buildMoney,
    data: buildData,
    twoQuestions: buildTwoQuestions,
  },
  recordsNumberTexts: true,
};
