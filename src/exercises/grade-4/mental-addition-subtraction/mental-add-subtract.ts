/** Grade 4 practice of mental addition and subtraction: three levels, and the strategies that make it easy. */

import { formatNumber, oneOf } from '../../core/making/generator-helpers';
import {
  completeChoices,
  groupBuilder,
  type ModelDraw,
  type PracticeUnit,
  practiceExercise,
  practiceOf,
  valuesText,
  withDistractors,
} from '../../core/making/practice-unit';
import type { RandomSource } from '../../core/numbers/seeded-random';
import type { Exercise } from '../../core/record/exercise';
import { type Between, shiftedDraws } from '../calculation';
import { epigraphId, skillId } from './mental-add-subtract-ids';

const levels = ['level-1', 'level-2', 'level-3'] as const;
type Level = (typeof levels)[number];

/**
 * The builders in buildMental use the same names, and the mode of each case is one of the levels,
 * which fromDrawnNumbers uses to look up its number ranges.
 */
export const mentalModels = {
  addition: levels,
  subtraction: levels,
  story: levels,
  missing: levels,
  inverse: levels,
  decomposition: levels,
  compensation: levels,
} as const;

export function mentalPractice(count: number, random?: RandomSource): Exercise[] {
  return practiceOf(unit, 'mental', count, random);
}

/** The question that the lesson works out with the learner: always the same. */
export function mentalGuidedExercise(model: keyof typeof mentalModels): Exercise {
  // With turn 0 and zeros from the random source, each range gives its lower end.
  return practiceExercise(unit, 'mental', model, 0, () => 0);
}

// Numbers

type ByLevel = Readonly<Record<Level, (between: Between) => number>>;

/**
 * Level 3 lies 1 to 3 below a whole thousand, from 1997 to 8999, so adding a second number of 11
 * to 19 crosses it: 1998 + 15 = 2013.
 */
const firstNumber: ByLevel = {
  'level-1': (between) => 10 * between(2, 8),
  'level-2': (between) => between(21, 89),
  'level-3': (between) => 1000 * between(2, 9) - between(1, 3),
};
/**
 * Level 1 can exceed the first number, as 50 does 20. Subtraction therefore does not take b from a
 * but builds its larger number as a + b.
 */
const secondNumber: ByLevel = {
  'level-1': (between) => 10 * between(1, 5),
  'level-2': (between) => between(2, 9),
  'level-3': (between) => between(11, 19),
};

const storyNumber: ByLevel = {
  'level-1': (between) => 10 * between(3, 8),
  'level-2': (between) => between(20, 70),
  'level-3': (between) => 100 * between(1, 5),
};
/**
 * Below the storyNumber of the same level in every case, so a story can also subtract. The closest
 * are 30 - 20, 20 - 9 and 100 - 30.
 */
const storyChange: ByLevel = {
  'level-1': (between) => 10 * between(1, 2),
  'level-2': (between) => between(2, 9),
  'level-3': (between) => between(10, 30),
};

/**
 * Level 3 leaves the hundreds at zero, from 1010 to 8090.
 */
const splitNumber: ByLevel = {
  'level-1': (between) => 10 * between(2, 8),
  'level-2': (between) => between(21, 89),
  'level-3': (between) => 1000 * between(1, 8) + between(10, 90),
};

const roundNumber: ByLevel = {
  'level-1': (between) => 10 * between(2, 8),
  'level-2': (between) => 100 * between(2, 9),
  'level-3': (between) => 1000 * between(2, 9),
};
const addedToRound: ByLevel = {
  'level-1': (between) => between(11, 25),
  'level-2': (between) => between(10, 30),
  'level-3': (between) => 10 * between(10, 30),
};

// Questions

interface Drawn {
  level: Level;
  a: number;
  b: number;
  operation: 'add' | 'subtract';
  /** How often the model has gone through its levels. */
  pass: number;
  between: Between;
  random: RandomSource;
}

/** Every question starts with the same draws, whether it uses them or not. */
function fromDrawnNumbers(build: (drawn: Drawn) => ModelDraw) {
  return (level: Level, random: RandomSource, turn: number): ModelDraw => {
    // The levels take turns, so turns 0 to 2 are pass 0 and turns 3 to 5 pass 1. Shifting the
    // draws by pass gives the three levels of one round the same shift.
    const pass = Math.floor(turn / levels.length);
    const between = shiftedDraws(random, pass);
    // The order of these three draws is part of what a seed means. Skipping one for a model that
    // does not need it would change the numbers that follow.
    const a = firstNumber[level](between);
    const b = secondNumber[level](between);
    const operation = between(0, 1) === 0 ? 'add' : 'subtract';
    const draw = build({ level, a, b, operation, pass, between, random });
    // The key comes from params alone, so a builder must put there whatever tells two questions
    // apart, such as missingPosition. It is encoded because the values may hold accents, as
    // "recibió" does.
    return { ...draw, key: encodeURIComponent(valuesText(draw.params)) };
  };
}

const help = (screen: string) => ({ step: 'mental-overview', screen });

const mentalChoices = (answer: number, candidates: readonly number[]) =>
  withDistractors(answer, candidates, formatNumber, 0);

const buildMental = groupBuilder(mentalModels, {
  addition: fromDrawnNumbers(({ a, b }) => ({
    helpId: help('mental-strategies'),
    params: { a, b },
    data: formatNumber(`${a} + ${b}`),
    ...mentalChoices(a + b, [a, a + b - 10, a + b + 10, a - b]),
  })),

  subtraction: fromDrawnNumbers(({ a: answer, b }) => ({
    helpId: help('mental-strategies'),
    params: { a: answer + b, b },
    data: formatNumber(`${answer + b} − ${b}`),
    ...mentalChoices(answer, [answer + b, answer + 2 * b, answer - 10]),
  })),

  story: fromDrawnNumbers(({ level, operation, between, random }) => {
    const a = storyNumber[level](between);
    const b = storyChange[level](between);
    const drawnContext = oneOf(random, ['mangoes', 'warehouse'] as const);
    // Mangoes are kept for totals below 100. Level 3 starts at 100 + 10, so it is about the
    // warehouse each time; level 1 reaches the limit with 80 + 20. The context is drawn beforehand
    // even when it is replaced.
    const storyContext = a + b < 100 ? drawnContext : 'warehouse';
    const action = {
      mangoes: { add: 'recibió', subtract: 'regaló' },
      warehouse: { add: 'llegaron', subtract: 'se vendieron' },
    }[storyContext][operation];
    const sum = (change: number) => `${a} + ${change}`;
    const difference = (change: number) => `${a} − ${change}`;
    // The options are calculations to choose from, not results. Both helpers take the change, so
    // the right one, its opposite and the two with b + 10 come from the same pair.
    const [right, opposite] = operation === 'add' ? [sum, difference] : [difference, sum];
    return {
      helpId: help('mental-stories'),
      caseId: `${level}:${storyContext}`,
      params: { a, b, storyContext, action, operation },
      ...completeChoices(right(b), [opposite(b), sum(b + 10), difference(b + 10)]),
    };
  }),

  missing: fromDrawnNumbers(({ a, b, operation, pass }) => {
    // Follows the pass and not the turn, so every level meets both places: the gap is first on
    // turns 0 to 2 and second on turns 3 to 5.
    const missingPosition = pass % 2 === 0 ? 'first' : 'second';
    const sum = missingPosition === 'first' ? `□ + ${a}` : `${a} + □`;
    // The answer is b in each form. With 40 and 20 these are □ + 40 = 60, 40 + □ = 60 and 60 − □ =
    // 40.
    return {
      helpId: help('mental-inverse'),
      params: { a, b, operation, missingPosition },
      data: formatNumber(operation === 'add' ? `${sum} = ${a + b}` : `${a + b} − □ = ${a}`),
      ...mentalChoices(b, [a, a + b, b + 10, b - 10]),
    };
  }),

  inverse: fromDrawnNumbers(({ a: result, b }) => {
    // As in subtraction, the drawn number is the result: 20 and 10 give 30 − 10 = 20, whose check
    // is 20 + 10 = 30.
    const a = result + b;
    // Works out its own total, so the wrong options are true sums as well; they just do not undo
    // the subtraction shown.
    const sum = (x: number, y: number) => formatNumber(`${x} + ${y} = ${x + y}`);
    return {
      helpId: help('mental-inverse'),
      params: { a, b, result },
      data: formatNumber(`${a} − ${b} = ${result}`),
      ...completeChoices(sum(result, b), [
        sum(a, b),
        // "30 + 60" is no other choice beside "60 + 30".
        ...(result === b ? [] : [sum(result, a)]),
        sum(result, result),
        sum(b, b),
        sum(a, a),
        sum(result, b + 10),
      ]),
    };
  }),

  decomposition: fromDrawnNumbers(({ level, between }) => {
    const a = splitNumber[level](between);
    // Tens and ones are drawn apart, so b has at least one ten and its ones are never zero: 11 to
    // 29 on level 1, up to 59 above.
    const tens = 10 * between(1, level === 'level-1' ? 2 : 5);
    const ones = between(1, 9);
    const b = tens + ones;
    // With one ten, ones + 10 equals b, and with 9 ones, ones + 1 equals the tens. For 19 the list
    // is 10, 19, 19, 10, 11, so ones + 2 is needed to reach three different mistakes.
    return {
      helpId: help('mental-decomposition'),
      params: { a, b, tens, ones },
      data: formatNumber(`${a} + ${b} = ${a} + ${tens} + □`),
      ...mentalChoices(ones, [tens, b, ones + 10, ones + 1, ones + 2]),
    };
  }),

  compensation: fromDrawnNumbers(({ level, between }) => {
    const round = roundNumber[level](between);
    const adjustment = between(1, 3);
    const b = addedToRound[level](between);
    // Lies 1 to 3 below the round number: 20 - 1 = 19 gives 19 + 11 = 20 + 11 − □, where the 1
    // added too much is taken away again.
    const a = round - adjustment;
    // The adjustment is at most 3, so adjustment + 2 stays below 10 and the three mistakes differ.
    return {
      helpId: help('mental-compensation'),
      params: { a, b, round, adjustment },
      data: formatNumber(`${a} + ${b} = ${round} + ${b} − □`),
      ...mentalChoices(adjustment, [adjustment + 1, adjustment + 2, 10]),
    };
  }),
});

const unit: PracticeUnit<'mental'> = {
  epigraphId,
  modelPrefix: 'grade4_mental_',
  incorrectFeedback: 'Observa la operación.',
  skills: { mental: skillId },
  models: { mental: mentalModels },
  builders: { mental: buildMental },
  variant: 'turn',
};
