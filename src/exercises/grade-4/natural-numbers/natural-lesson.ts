/** What the lesson on natural numbers of grade 4 asks: the exercises solved with the learner, and the check of each class. */
import { once } from '../../core/making/once';
import { type RandomSource, seededRandom, shuffled } from '../../core/numbers/seeded-random';
import type { Exercise } from '../../core/record/exercise';
import { makeRegroupExercise, placeValue, zeros } from './four-digit-numbers';
import {
  expandLarge,
  largeZeros,
  makeLargeCompositionExercise,
  makeReadingExercise,
  orderLarge,
  readLarge,
} from './large-numbers';
import { practiceModelsOf } from './natural-numbers';
import { guidedVariant, type NaturalModel } from './natural-question';
import { compare, neighbors, sequence } from './order-sequences';
import {
  largeValueFiveDigits,
  largeValueSixDigits,
  makeLargeValueExercise,
  makePowerExercise,
  makePowerValueExercise,
  powerMultiplicationCheck,
  powerOfTen,
} from './powers-and-places';

// Guided exercises

type GuidedExercises = ReturnType<typeof guidedNaturalExercises>;

/** The same ones every time. Most share one source of draws: another order here would give other numbers. */
export const guidedNaturalExercises = once(() => {
  const random = seededRandom('grade-4-natural-guided');
  const guidedRegroup = makeRegroupExercise(guidedVariant, random, 1, 2);
  const guidedValue = placeValue(guidedVariant, random);
  const guidedCompose = zeros(guidedVariant, random);
  const guidedNeighbors = neighbors(guidedVariant, random);
  const guidedCompare = compare(guidedVariant, random);
  const guidedSequence = sequence(guidedVariant, random);
  const guidedPowerMultiplication = makePowerExercise(guidedVariant + 1, random, 5, 4);
  const guidedLargeValue = makeLargeValueExercise(guidedVariant, random, 'hundred-thousands-digit');
  const guidedLargeOrder = orderLarge(guidedVariant, random);
  return {
    guidedRegroup,
    guidedValue,
    guidedCompose,
    guidedNeighbors,
    guidedCompare,
    guidedSequence,
    guidedPower: makePowerValueExercise(guidedVariant + 1, seededRandom('grade-4-natural-guided-power-value'), 5),
    guidedPowerMultiplication,
    guidedLargeValue,
    guidedReading: makeReadingExercise(
      {
        variant: guidedVariant,
        thousands: '611',
        units: '422',
        ...inThisOrder('611 422', '422 611', '611 242', '611 442'),
        correctFeedback: '611 representa los millares y 422 las unidades.',
        helpStepId: 'read-by-groups',
      },
      random,
    ),
    guidedZeroReading: makeReadingExercise(
      {
        variant: guidedVariant + 1,
        thousands: '611',
        units: '042',
        ...inThisOrder('611 042', '042 611', '611 000', '611 073'),
        correctFeedback: '¡Bien! Leíste primero los millares.',
        helpStepId: 'zeros-hold-places',
      },
      random,
    ),
    guidedExpansion: makeLargeCompositionExercise(
      guidedVariant,
      random,
      'hundred-thousands-thousands-tens-units',
      506_042,
      inThisOrder('506 042', '560 042', '506 402', '56 042'),
    ),
    guidedLargeOrder,
  };
});

/** The right choice first; the options are not shuffled. */
function inThisOrder(correct: string, ...others: readonly string[]) {
  return { choices: [correct, ...others], correct, optionOrder: 'fixed' } as const;
}

// Class checks

const CHECK_QUESTIONS = 4;
const MAX_REBUILDS = 100;

interface ClassCheck {
  /** In question order. Without them, the check takes any of the models that the class practises. */
  models?: readonly NaturalModel[];
  /** Asked in the lesson of the class, and so never again in its check. */
  guided: readonly (keyof GuidedExercises)[];
}

const classChecks: Readonly<Record<string, ClassCheck>> = {
  'build-and-follow-numbers': {
    guided: ['guidedRegroup', 'guidedValue', 'guidedCompose', 'guidedNeighbors', 'guidedCompare', 'guidedSequence'],
  },
  'ten-thousand-to-million': {
    models: [powerOfTen, powerMultiplicationCheck, largeValueFiveDigits, largeValueSixDigits],
    guided: ['guidedPower', 'guidedPowerMultiplication', 'guidedLargeValue'],
  },
  'read-and-work-with-large-numbers': {
    models: [readLarge, largeZeros, expandLarge, orderLarge],
    guided: ['guidedReading', 'guidedZeroReading', 'guidedExpansion', 'guidedLargeOrder'],
  },
};

/** Four new questions without help. */
export function naturalClassCheck(classId: string, random: RandomSource = Math.random): Exercise[] {
  const practised = practiceModelsOf(classId);
  const { models = practised, guided } = classChecks[classId]!;
  const asked = models === practised ? shuffled(practised, random) : models;
  const seen = new Set(guided.map((name) => exerciseContentSignature(guidedNaturalExercises()[name])));
  return asked.slice(0, CHECK_QUESTIONS).map((build, position) => {
    for (let attempt = 0; attempt < MAX_REBUILDS; attempt += 1) {
      const { help, ...exercise } = build(100 + position + attempt * models.length, random);
      const signature = exerciseContentSignature(exercise);
      if (seen.has(signature)) continue;
      seen.add(signature);
      return exercise;
    }
    throw new Error(`Could not generate a new class-check exercise for grade 4: ${classId}`);
  });
}

/** Equal for two choices that look the same but for the order of their options. */
export function exerciseContentSignature(exercise: Exercise): string {
  if (exercise.type !== 'multiple-choice') return JSON.stringify(exercise);
  const { prompt, description, numberPresentation, options } = exercise;
  return JSON.stringify([prompt, description, numberPresentation, options.map(({ text }) => text).sort()]);
}
