/** Grade 4 practice of the natural numbers to a million, class by class. */
import { mixModels } from '../../core/making/generator-helpers';
import type { RandomSource } from '../../core/numbers/seeded-random';
import type { Exercise } from '../../core/record/exercise';
import { composeOrDecompose, equivalentOrders, placeValue, regroup, zeros } from './four-digit-numbers';
import { compareLarge, composeLarge, expandLarge, largeZeros, orderLarge, readLarge } from './large-numbers';
import type { NaturalModel } from './natural-question';
import { compare, neighbors, orderFour, sequence } from './order-sequences';
import { largeValue, power, powerOfTen } from './powers-and-places';

/** In the order in which they take turns. */
const practiceModels: Readonly<Record<string, readonly NaturalModel[]>> = {
  'build-and-follow-numbers': [
    regroup,
    equivalentOrders,
    placeValue,
    composeOrDecompose,
    zeros,
    neighbors,
    compare,
    sequence,
    orderFour,
  ],
  'ten-thousand-to-million': [powerOfTen, power, largeValue],
  'read-and-work-with-large-numbers': [readLarge, largeZeros, expandLarge, composeLarge, compareLarge, orderLarge],
};

/**
 * An unknown id throws instead of giving an empty list, so a renamed class shows up at once.
 */
export function practiceModelsOf(classId: string): readonly NaturalModel[] {
  // Object.hasOwn keeps out names that each object inherits: "constructor" would otherwise find a
  // function here and pass the test below.
  const models = Object.hasOwn(practiceModels, classId) ? practiceModels[classId] : undefined;
  if (!models) throw new Error(`Unknown grade 4 class: ${classId}`);
  return models;
}

/**
 * The order of the list reaches mixModels unchanged, so moving a model changes its turn. A count
 * of 0 is refused with an error, after the class has been looked up. A seeded source in place of
 * Math.random makes a practice repeatable.
 */
export function naturalClassPractice(classId: string, count: number, random: RandomSource = Math.random): Exercise[] {
  return mixModels(practiceModelsOf(classId), count, random);
}
