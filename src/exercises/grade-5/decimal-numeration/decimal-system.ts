/** Grade 5 practice of the decimal system: the value of a digit, reading large numbers, and their order. */

import type { GroupTensConfig } from '../../core/editorial/editorial-types';
import { grade5GroupTensConfig } from '../../core/editorial/grade-5-exercise-config';
import { mixModels, pick } from '../../core/making/generator-helpers';
import { once } from '../../core/making/once';
import { type RandomSource, seededRandom } from '../../core/numbers/seeded-random';
import type { Exercise } from '../../core/record/exercise';
import { composeNumber, decomposeNumber, powerOfTen } from './composition';
import type { DecimalModel } from './decimal-question';
import { createGroupTensModel } from './group-tens';
import { identifyClass, readLargeNumber } from './large-numbers';
import { compareNumbers, neighbors, orderNumbers } from './number-order';
import { grade5NumberPatternCases, numberPatternForCase } from './number-patterns';
import { generatePlaceValueExercises, orderExercise, placeValueExercise, positionalValue } from './place-value';

/** 1 to 20 exercises of a class of the lesson. Grouping by tens may be asked by another configuration than the app's. */
export function decimalClassPractice(
  classId: string,
  count: number,
  random: RandomSource = Math.random,
  groupTensConfig: GroupTensConfig = grade5GroupTensConfig,
): Exercise[] {
  return mixModels(classModels(classId, groupTensModel(groupTensConfig), random), count, random);
}

/** In the order in which they take turns. */
function classModels(classId: string, groupTens: DecimalModel, random: RandomSource): readonly DecimalModel[] {
  switch (classId) {
    case 'value-depends-on-position':
      return [groupTens, composeNumber, decomposeNumber, positionalValue, powerOfTen];
    case 'read-large-numbers':
      return [readLargeNumber, identifyClass];
    case 'compare-and-order':
      return [compareNumbers, orderNumbers, neighbors, patternsFrom(pick(random, 0, 11))];
    default:
      throw new Error(`Unknown grade 5 decimal class: ${classId}`);
  }
}

function patternsFrom(first: number): DecimalModel {
  const cases = grade5NumberPatternCases;
  return (variant, random) => numberPatternForCase(cases[(variant + first) % cases.length]!, variant, random);
}

const ownGroupTensModel = once(() => createGroupTensModel(grade5GroupTensConfig));

function groupTensModel(config: GroupTensConfig): DecimalModel {
  return config === grade5GroupTensConfig ? ownGroupTensModel() : createGroupTensModel(config);
}

/** Six questions from the whole lesson, in this order. */
export function decimalAssessment(
  random: RandomSource = Math.random,
  groupTensConfig: GroupTensConfig = grade5GroupTensConfig,
): Exercise[] {
  const models = [groupTensModel(groupTensConfig), readLargeNumber, powerOfTen, compareNumbers, orderNumbers];
  return [...generatePlaceValueExercises(1, random), ...models.map((model) => model(30, random))];
}

/** The questions that the lesson solves together with the learner: everyone meets the same ones. */
export const guidedDecimals = once(() => buildGuided(grade5GroupTensConfig));

/** The first of them, as another configuration asks it. */
export function createGuidedGrouping(groupTensConfig: GroupTensConfig): Exercise {
  return buildGuided(groupTensConfig).guidedGrouping;
}

function buildGuided(groupTensConfig: GroupTensConfig) {
  const random = seededRandom('grade-5-decimal-guided');
  return {
    guidedGrouping: groupTensModel(groupTensConfig)(20, random),
    guidedReading: readLargeNumber(20, random),
    guidedComparison: compareNumbers(20, random),
    guidedPlaceValue: placeValueExercise('6283641', 6, [3, 4]),
    guidedOrder: orderExercise('742618305', 3, [2, 3, 4]),
  };
}
