/** Grade 4 practice of Roman numerals, class by class. */
import { type RandomSource, shuffled } from '../../core/numbers/seeded-random';
import type { Exercise } from '../../core/record/exercise';
import { exerciseRepetitionKey } from '../../core/record/exercise-repetition-key';
import { type RomanQuestion, romanExercise } from './roman-question';
import {
  additiveReading,
  combinedReading,
  numeralWriting,
  romanComparison,
  subtractiveReading,
  symbolValue,
} from './roman-reading';
import { repetitionLimit, romanCompletion, romanValidity } from './roman-rules';

/**
 * A model takes the random source alone. Those with further settings are wrapped in the table
 * below.
 */
type RomanModel = (random: RandomSource) => RomanQuestion;

/**
 * The keys must match the ids in `classDefinitions`. They are typed as plain strings, so a
 * misspelt one compiles and its class gets an empty practice.
 */
const practiceModels: Readonly<Record<string, readonly RomanModel[]>> = {
  'discover-roman-numerals': [
    symbolValue,
    additiveReading,
    (random) => numeralWriting(random, ['additive']),
    repetitionLimit,
    (random) => romanValidity(random, 'repetition'),
    (random) => romanCompletion(random, ['additive']),
  ],
  'order-changes-value': [
    subtractiveReading,
    combinedReading,
    romanComparison,
    (random) => numeralWriting(random),
    (random) => romanValidity(random, 'subtraction'),
    (random) => romanCompletion(random),
  ],
};

/** Two exercises of each model at most, however many are asked for. An unknown class has none. */
export function romanClassPractice(classId: string, count: number, random: RandomSource = Math.random): Exercise[] {
  // `Object.hasOwn` keeps an id such as `constructor` from finding something inherited by the
  // table.
  return differentExercises(Object.hasOwn(practiceModels, classId) ? practiceModels[classId]! : [], count, random);
}

const ROUNDS = 2;
/**
 * Bounds the search when a model has few different questions left. After 16 repeats it gives
 * nothing in that round, so the result can be shorter than asked.
 */
const MAX_REDRAWS = 16;

/** Each model gives one exercise in each round. No two ask the same. */
export function differentExercises(models: readonly RomanModel[], count: number, random: RandomSource): Exercise[] {
  const wanted = Math.floor(count);
  const exercises = new Map<string, Exercise>();
  for (let round = 0; round < ROUNDS && exercises.size < wanted; round += 1) {
    // Each round shuffles anew and takes as many models as are still missing: 8 from six models
    // means 6, then 2.
    for (const model of shuffled(models, random).slice(0, wanted - exercises.size)) {
      for (let attempt = 0; attempt < MAX_REDRAWS; attempt += 1) {
        const exercise = romanExercise(model(random));
        const key = exerciseRepetitionKey(exercise);
        // A question already present costs one attempt, and the same model draws again.
        if (exercises.has(key)) continue;
        exercises.set(key, exercise);
        break;
      }
    }
  }
  // The map holds the first round before the second; this shuffle mixes them.
  return shuffled([...exercises.values()], random);
}
