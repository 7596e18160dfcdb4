/** Grade 4 practice of measures: the right unit, the same amount in another unit, and short problems of every day. */

import { formatNumber, oneOf } from '../../core/making/generator-helpers';
import {
  completeChoices,
  groupBuilder,
  type ModelCases,
  type ModelDraw,
  type PracticeUnit,
  practiceExercise,
  practiceOf,
  withDistractors,
} from '../../core/making/practice-unit';
import type { RandomSource } from '../../core/numbers/seeded-random';
import type { Exercise } from '../../core/record/exercise';
import { type Between, shiftedDraws } from '../calculation';
import { epigraphId, type MeasureClassId, measureClasses } from './measures-ids';
import { measureConversions, measureUnitItems } from './measures-tables';

/**
 * These models have a single case, whose name the builders take and ignore.
 */
const one = ['standard'] as const;

/**
 * The names here must match the keys of the builders below. Each class needs a model called after
 * it with "_convert", since the guided exercise puts that name together from the class id.
 */
export const measureModels = {
  length: { length_unit: one, length_convert: one, length_compare: one, length_story: one },
  mass: { mass_unit: one, mass_convert: one, mass_compare: one, mass_balance: one },
  time: { time_unit: one, time_convert: one, time_duration: one, time_clock: one },
  money: { money_convert: one, money_compose: one, money_compare: one, money_change: one, money_sum: one },
} as const satisfies Record<MeasureClassId, ModelCases>;

/** A class that the lesson does not have gives no exercises. */
export function measurePractice(classId: string, count: number, random?: RandomSource): Exercise[] {
  // Finding the entry also narrows the plain string to a MeasureClassId, which practiceOf can be
  // given without a cast.
  const known = measureClasses.find(({ id }) => id === classId);
  return known ? practiceOf(unit, known.id, count, random) : [];
}

/** The question that the lesson works out with the learner: always the same. */
export function measureGuidedExercise(classId: MeasureClassId): Exercise {
  // Turn 0 and a source of zeros give the lowest draws: amount 2 and the first conversion, as in
  // "2 metros" to 200 cm.
  return practiceExercise(unit, classId, `${classId}_convert`, 0, () => 0);
}

interface Drawn {
  amount: number;
  between: Between;
  random: RandomSource;
}

/** Every question starts with the same draw, whether it uses the amount or not. */
function withAmount(build: (drawn: Drawn) => ModelDraw) {
  return (_: 'standard', random: RandomSource, turn: number): ModelDraw => {
    // One between serves the whole question, and amount is its first draw. A builder that draws
    // more continues after it, so adding or moving a draw changes what a seed produces.
    const between = shiftedDraws(random, turn);
    return build({ amount: between(2, 8), between, random });
  };
}

const help = (classId: MeasureClassId) => ({ step: `${classId}-explanation`, screen: `${classId}-help` });

/** The answer among the first usable mistakes, all in the same unit. */
function amountChoices(unitName: string, answer: number, mistakes: readonly number[], above = [1, 2, 3]) {
  // The mistakes come first and so are preferred. The numbers just above the answer fill up when
  // mistakes repeat or equal the answer: in the length story, amount 5 makes both the given part
  // and the answer 50.
  const candidates = [...mistakes, ...above.map((distance) => answer + distance)];
  return withDistractors(answer, candidates, (value) => amountText(value, unitName), 0);
}

function amountText(value: number, unitName: string): string {
  // Of the units used here just "pesos" gets a singular, needed when compare offers amount - 1
  // with amount 2: "1 peso".
  return `${formatNumber(value)} ${value === 1 && unitName === 'pesos' ? 'peso' : unitName}`;
}

// Questions that several classes ask

function chooseUnit(classId: keyof typeof measureUnitItems) {
  const items = measureUnitItems[classId];
  return withAmount(({ between }) => {
    // The index stays within the list, so the assertion holds as long as no list is empty.
    const { object, objectPicture, units } = items[between(0, items.length - 1)]!;
    return {
      helpId: help(classId),
      params: { object, objectPicture },
      objectPicture,
      // So that all of them fit under the picture on a small phone.
      optionLayout: 'grid',
      choices: units,
      correct: units[0]!,
    };
  });
}

function convert(classId: MeasureClassId) {
  const conversions = measureConversions[classId];
  return withAmount(({ amount, between }) => {
    const { source, target, factor } = conversions[between(0, conversions.length - 1)]!;
    const answer = amount * factor;
    // For 2 metros the answer is 200 cm, and the mistakes are 2 (number kept), 20 (a zero short),
    // 300 and 100 (one metre too many or too few). With factor 10, answer / 10 equals amount, so
    // one mistake repeats and the last one is needed.
    return {
      helpId: help(classId),
      params: { amount, source, target },
      data: `${amount} ${source}`,
      ...amountChoices(target, answer, [amount, answer / 10, answer + factor, answer - factor]),
    };
  });
}

/** By turns 5 m beside 450 cm, and 450 cm beside 4 m: who looks at the numbers or the units alone goes wrong. */
function compare(classId: MeasureClassId, larger: string, smaller: string, factor: number) {
  return withAmount(({ amount }) => {
    const isEven = amount % 2 === 0;
    const inLarger = amountText(amount, larger);
    // Half a larger unit is added or taken away, so the two amounts cannot be equal. Even 4 gives
    // 400 + 50 = 450 cm, more than 4 m; odd 5 gives 500 - 50 = 450 cm, less than 5 m.
    const inSmaller = amountText(amount * factor + (isEven ? factor : -factor) / 2, smaller);
    const [most, next] = isEven ? [inSmaller, inLarger] : [inLarger, inSmaller];
    // The two other options stay below the answer: for amount 4 they are 3 m and 50 cm. As amount
    // is at least 2, amount - 1 does not reach zero.
    return {
      helpId: help(classId),
      params: { amount, unit: larger },
      ...completeChoices(most, [next, amountText(amount - 1, larger), amountText(factor / 2, smaller)]),
    };
  });
}

// The classes

const buildLength = groupBuilder(measureModels.length, {
  length_unit: chooseUnit('length'),
  length_convert: convert('length'),
  length_compare: compare('length', 'm', 'cm', 100),

  length_story: withAmount(({ amount, random }) => {
    const storyContext = oneOf(random, ['frog', 'ribbon']);
    // From 20 to 80, so something is left of the 100 cm.
    const small = 10 * amount;
    return {
      helpId: help('length'),
      caseId: `standard:${storyContext}`,
      params: { storyContext, small },
      ...amountChoices('cm', 100 - small, [small, 100, 100 + small]),
    };
  }),
});

const buildMass = groupBuilder(measureModels.mass, {
  mass_unit: chooseUnit('mass'),
  mass_convert: convert('mass'),
  mass_compare: compare('mass', 'kg', 'g', 1000),

  mass_balance: withAmount(({ amount }) => {
    // From 200 to 800, which keeps even the mistake 900 - small at 100 or more.
    const small = 100 * amount;
    // The scales show 1 kg against grams, so the answer is taken from 1000: 300 g leave 700 g. The
    // mistakes 800 and 600 are a hundred off to either side.
    return {
      helpId: help('mass'),
      params: { small },
      measureBalance: { left: '1 kg', right: `${small} g + ?` },
      ...amountChoices('g', 1000 - small, [small, 1100 - small, 900 - small, 1000]),
    };
  }),
});

const buildTime = groupBuilder(measureModels.time, {
  time_unit: chooseUnit('time'),
  time_convert: convert('time'),

  time_duration: withAmount(({ amount }) => {
    const hour = startHour(amount);
    // Even amounts last half an hour within the same hour, odd ones a full hour. Amount 2 runs
    // from 10:00 to 10:30, amount 3 from 11:00 to 12:00.
    const minutes = amount % 2 === 0 ? 30 : 60;
    const end = minutes === 30 ? `${hour}:30` : `${hour + 1}:00`;
    // 90 - minutes swaps the two possible durations: 60 is offered when 30 is right, and 30 when
    // 60 is right.
    return {
      helpId: help('time'),
      params: { start: `${hour}:00`, end, minutes },
      ...amountChoices('minutos', minutes, [90 - minutes, 15, 120]),
    };
  }),

  time_clock: withAmount(({ amount }) => {
    const hour = startHour(amount);
    // The answer is half an hour after the start. For 8:00 that is 8:30, beside 9:00, 7:30 and
    // 8:15.
    return {
      helpId: help('time'),
      params: { start: `${hour}:00` },
      ...completeChoices(`${hour}:30`, [`${hour + 1}:00`, `${hour - 1}:30`, `${hour}:15`]),
    };
  }),
});

/** From 8 in the morning to 1 in the afternoon. */
function startHour(amount: number): number {
  // Amounts 2 to 8 give 10, 11, 12, 13, 8, 9 and 10, so the hour before and the hour after need no
  // wrapping round midnight.
  return 8 + (amount % 6);
}

const largeBills = [10, 20, 50, 100] as const;
const smallBills = [1, 3, 5, 10] as const;

const buildMoney = groupBuilder(measureModels.money, {
  money_convert: convert('money'),

  money_compose: withAmount(({ between }) => {
    const first = largeBills[between(0, 3)]!;
    // Moves the index on by one, the last wrapping to the first: draws of 0 and 0 give 10 and 3, a
    // draw of 3 gives the bill of 1.
    const second = smallBills[(between(0, 3) + 1) % 4]!;
    const total = first + second;
    return {
      helpId: help('money'),
      params: { first, second },
      measureBills: [first, second],
      ...amountChoices('pesos', total, [first, second, total + 10, total - 1]),
    };
  }),

  money_compare: compare('money', 'pesos', 'centavos', 100),

  money_change: withAmount(({ amount }) => {
    // The cost stays below the money paid. Amounts 2 to 5 cost just that and are paid with 10;
    // amounts 6 to 8 cost 11 to 13 and are paid with 20. The change is thus between 5 and 9.
    const [paid, cost] = amount <= 5 ? [10, amount] : [20, amount + 5];
    // With amount 5 the cost equals the change, so that mistake drops out and the numbers above
    // the answer are needed, the one 2 above first.
    return {
      helpId: help('money'),
      params: { paid, cost },
      ...amountChoices('pesos', paid - cost, [cost, paid, paid + cost], [2, 1, 3]),
    };
  }),

  money_sum: withAmount(({ amount, between }) => {
    // From 4 to 10. The difference offered as a mistake can reach zero or less, as 4 - 6 = -2, so
    // the numbers above the answer matter here as well.
    const first = amount + 2;
    const second = between(2, 6);
    return {
      helpId: help('money'),
      params: { first, second },
      ...amountChoices('pesos', first + second, [first, second, first - second], [2, 1, 3]),
    };
  }),
});

/**
 * Stands after the builders because it reads them while the module loads. The exported functions
 * above use it when they are called, by which time it is set.
 */
const unit: PracticeUnit<MeasureClassId> = {
  epigraphId,
  modelPrefix: 'grade4_measure_',
  incorrectFeedback: 'Observa las unidades y sus relaciones.',
  skills: Object.fromEntries(measureClasses.map(({ id, skill }) => [id, skill])) as Record<MeasureClassId, string>,
  models: measureModels,
  builders: { length: buildLength, mass: buildMass, time: buildTime, money: buildMoney },
  variant: 'turn',
};
