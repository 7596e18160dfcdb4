/** The questions of grade 5: large numbers, powers, divisibility, fractions and decimals. */

import type { GroupTensConfig } from './editorial-types';
import { numberSystemWording } from './grade-5/decimal-numeration';
import { decimalsWording } from './grade-5/decimals';
import { divisionWording } from './grade-5/division';
import { equalitiesWording } from './grade-5/equalities';
import { fractionsWording } from './grade-5/fractions';
import { multiplesWording } from './grade-5/multiples-divisors';
import { multiplicationWording } from './grade-5/multiplication-powers-roots';
import { gradeWording } from './model-wording';

/**
 * Spreading puts the topic maps into one object keyed by model id, and gradeWording turns that
 * into the questions and cases read below. If two topics used the same key, the later spread would
 * silently replace the whole earlier model, so ids must stay distinct across the topics. The order
 * of the spreads is also the order in which the keys enter the object.
 */
export const grade5ExerciseConfig = gradeWording(5, {
  ...numberSystemWording,
  ...equalitiesWording,
  ...multiplicationWording,
  ...divisionWording,
  ...multiplesWording,
  ...fractionsWording,
  ...decimalsWording,
});

/**
 * Must equal the key of this model in numberSystemWording. Both filters below compare against it,
 * and if nothing matched they would give an empty object and an empty list instead of throwing.
 */
const groupTensModel = 'grade5_group_tens';

/**
 * Picks one model back out of the finished grade, so its texts and cases are written in one place.
 * Questions become a lookup by questionId, where a repeated id would keep just the last question.
 * Cases stay an array, and filter preserves their relative order, which matters because the
 * generator draws these rows by position.
 */
export const grade5GroupTensConfig: GroupTensConfig = {
  modelId: groupTensModel,
  questionTemplates: Object.fromEntries(
    grade5ExerciseConfig.questions
      .filter(({ modelId }) => modelId === groupTensModel)
      .map((question) => [question.questionId, question]),
  ),
  cases: grade5ExerciseConfig.cases.filter(({ modelId }) => modelId === groupTensModel),
};
