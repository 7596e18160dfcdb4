/** Grade 5 practice of equalities and inequalities: checking a calculation, the missing number, the values that fit. */

import { coin, formatNumber, mixModels, pick } from '../../core/making/generator-helpers';
import { once } from '../../core/making/once';
import { placedChoice } from '../../core/making/practice-unit';
import { wholeNumbers } from '../../core/numbers/integers';
import { type RandomSource, seededRandom } from '../../core/numbers/seeded-random';
import type { Exercise, ExerciseParams } from '../../core/record/exercise';
import { epigraphId } from './equalities-ids';

/**
 * One kind of question: fixed feedback and help, and a function that draws the numbers.
 * equalityExercise joins the two.
 */
interface EqualityModel {
  skill: string;
  helpStepId: string;
  correct: string;
  incorrect: string;
  /** `turn` counts how often the model has had its turn: most of them grow with it. */
  draw: (turn: number, random: RandomSource) => EqualityDraw;
  /** Draws what only the wording needs, after the options have been shuffled. */
  drawStory?: (random: RandomSource) => ExerciseParams;
}

interface EqualityDraw {
  /** The numbers of the question: it is another one when they differ. */
  params: ExerciseParams;
  /**
   * Left out when the numbers stand only in the wording, as in the story model; the exercise then
   * has no description.
   */
  data?: string;
  /** The right one first. */
  choices: readonly (string | number)[];
}

// Adding and subtracting

/** Where a carry or a borrow can go. */
const orders = [10, 100, 1000];

/**
 * "satisfies" checks each entry but keeps the literal keys, from which ModelId is made. Their
 * order is also the order in which the models take turns.
 */
const addAndSubtract = {
  grade5_natural_addition: {
    skill: 'math.natural-addition',
    helpStepId: 'add-and-subtract',
    correct: '¡Bien! Sumaste las cifras del mismo orden.',
    incorrect: 'Coloca unidades bajo unidades y decenas bajo decenas. Si juntas diez, reagrupa.',
    draw: (turn, random) => {
      const a = pick(random, 120, 850) + turn;
      const b = pick(random, 40, 470);
      const sum = a + b;
      // Looks at the part of both numbers below each order. For 385 + 47, 5 + 7 reaches 10 and 85
      // + 47 reaches 100, but 432 stays below 1000: two regroupings. Carries passed on from the
      // right are included this way.
      const regroupedOrders = orders.filter((order) => (a % order) + (b % order) >= order).length;
      return {
        params: { a, b, regroupedOrders },
        data: `${a} + ${b}`,
        choices: [sum, sum + 10, sum - 10, sum + 100],
      };
    },
  },

  grade5_natural_subtraction: {
    skill: 'math.natural-subtraction',
    helpStepId: 'add-and-subtract',
    correct: '¡Bien! Encontraste la diferencia.',
    incorrect: 'Resta cifras del mismo orden. Comprueba sumando la diferencia al número restado.',
    draw: (turn, random) => {
      // At least 600 against at most 450 for b, so the difference is never negative.
      const a = pick(random, 600, 1800) + turn;
      const b = pick(random, 80, 450);
      const difference = a - b;
      // A borrow is needed where the lower part of a is the smaller one. For 812 − 345, 2 < 5 and
      // 12 < 45 hold but 812 < 345 does not, which makes two.
      const borrowedOrders = orders.filter((order) => a % order < b % order).length;
      return {
        params: { a, b, borrowedOrders },
        data: `${a} − ${b}`,
        choices: [difference, difference + 10, difference - 10, a + b],
      };
    },
  },

  grade5_check_subtraction: {
    skill: 'math.inverse-add-subtract',
    helpStepId: 'check-and-parentheses',
    correct: '¡Bien! La diferencia más el sustraendo recupera el minuendo.',
    incorrect: 'Piensa qué dos cantidades debes sumar para recuperar el número inicial.',
    draw: (turn, random) => {
      const a = pick(random, 350, 890) + turn;
      const b = pick(random, 40, 170);
      const difference = a - b;
      // Computes its own total, so the wrong options are true sums as well. They fail because they
      // do not lead from the difference and b back to a.
      const sum = (first: number, second: number) => `${first} + ${second} = ${first + second}`;
      // The last option adds 100 to the difference. When b is 100 that would repeat the right
      // option, so 10 takes its place.
      return {
        params: { a, b },
        data: `${a} − ${b} = ${difference}`,
        choices: [sum(difference, b), sum(a, b), sum(difference, a), sum(difference, b === 100 ? 10 : 100)],
      };
    },
  },

  grade5_parentheses: {
    skill: 'math.operation-order',
    helpStepId: 'check-and-parentheses',
    correct: '¡Bien! Calculaste primero lo que está entre paréntesis.',
    incorrect: 'Resuelve primero la operación entre paréntesis y después la resta exterior.',
    draw: (turn, random) => {
      const a = pick(random, 130, 260) + turn;
      const b = pick(random, 50, 90);
      // At most 30 against at least 50 for b, so the parentheses stay positive. Even a − b − c
      // cannot fall below 130 − 90 − 30 = 10.
      const c = pick(random, 8, 30);
      // In 200 − (60 − 20) the answer is 160. Ignoring the parentheses gives 120, and forgetting
      // the 20 gives 140.
      return {
        params: { a, b, c },
        data: `${a} − (${b} − ${c})`,
        choices: [a - b + c, a - b - c, a + b - c, a - b],
      };
    },
  },

  grade5_add_subtract_story: {
    skill: 'math.add-subtract-problems',
    helpStepId: 'check-and-parentheses',
    correct: '¡Bien! Sumaste los que llegaron y restaste los que salieron.',
    incorrect: 'Decide qué cantidad aumenta y cuál disminuye antes de calcular.',
    draw: (turn, random) => {
      const initial = pick(random, 150, 390) + turn;
      const arrived = pick(random, 40, 90);
      const left = pick(random, 15, 35);
      // The smallest option is at least 150 − 90 − 35 = 25, so none is negative.
      return {
        params: { initial, arrived, left },
        choices: [initial + arrived - left, initial + arrived + left, initial - arrived - left, initial + arrived],
      };
    },
    // The story affects the wording and not the calculation, so it is drawn apart from the numbers
    // and recorded under both names.
    drawStory: (random) => {
      const storyContext = coin(random) ? 'warehouse' : 'library';
      return { caseId: storyContext, storyContext };
    },
  },
} satisfies Record<string, EqualityModel>;

// The missing number

const oneStep = {
  skill: 'math.natural-equations',
  helpStepId: 'missing-number',
};

const missingNumber = {
  grade5_missing_addend: {
    ...oneStep,
    correct: '¡Bien! Restaste el sumando conocido del total.',
    incorrect: 'Si conoces el total y un sumando, resta para hallar el otro.',
    draw: (turn, random) => {
      const a = pick(random, 100, 200) + turn;
      const x = pick(random, 10, 70);
      // The known addend is at least 100 and x + 10 at most 80, so the four options always differ.
      // In x + 165 = 200 they are 35, 200, 165 and 45.
      return { params: { a, x }, data: `x + ${a} = ${a + x}`, choices: [x, a + x, a, x + 10] };
    },
  },

  grade5_missing_minuend: {
    ...oneStep,
    correct: '¡Bien! Sumaste la diferencia y lo que se quitó.',
    incorrect: 'Piensa: número inicial menos lo que se quitó da la diferencia.',
    draw: (turn, random) => {
      const a = pick(random, 20, 70);
      // Here the turn raises the difference. At 100 or more against at most 70 for a, the mistake
      // difference − a stays positive.
      const difference = pick(random, 100, 200) + turn;
      const x = a + difference;
      return {
        params: { a, x },
        data: `x − ${a} = ${difference}`,
        choices: [x, difference - a, difference, x + 10],
      };
    },
  },

  grade5_missing_subtrahend: {
    ...oneStep,
    correct: '¡Bien! Restaste lo que quedó del número inicial.',
    incorrect: 'Si sabes cuánto había y cuánto quedó, calcula cuánto se quitó.',
    draw: (turn, random) => {
      const a = pick(random, 300, 420) + turn;
      const x = pick(random, 20, 70);
      // The second option adds what was left to the start instead of subtracting it: for 320 − x =
      // 280 that is 600, while x is 40.
      return { params: { a, x }, data: `${a} − x = ${a - x}`, choices: [x, 2 * a - x, a - x, x + 100] };
    },
  },

  grade5_two_step_equation: {
    skill: 'math.natural-equations',
    helpStepId: 'check-equation',
    correct: '¡Bien! Comprobaste el valor sustituyéndolo en la igualdad.',
    incorrect: 'Quita primero el número que se suma. Después divide entre 2.',
    // The factor 2 is also named in the incorrect feedback above, so the two must change together.
    draw: (turn, random) => {
      const x = pick(random, 4, 20) + turn;
      const a = pick(random, 5, 25);
      // With x = 7 and a = 9 the equation is 2 · x + 9 = 23. The other options are close
      // neighbours, so a rough guess does not decide it.
      return { params: { a, x }, data: `2 · x + ${a} = ${2 * x + a}`, choices: [x, x + 1, x - 1, x + 2] };
    },
  },
} satisfies Record<string, EqualityModel>;

// The values that fit

const boundary = {
  skill: 'math.natural-inequalities',
  helpStepId: 'inequality-boundary',
};

const valuesThatWork = {
  grade5_inequality_set: {
    skill: 'math.natural-inequalities',
    helpStepId: 'values-that-work',
    correct: '¡Bien! Incluiste cada valor natural que cumple la desigualdad.',
    incorrect: 'Prueba el cero y el número del límite. Fíjate si el signo permite incluirlo.',
    draw: (turn, random) => {
      const limit = pick(random, 3, 8);
      // Depends on the turn and not on chance: odd turns include the limit, even ones leave it
      // out.
      const inclusive = turn % 2 === 1;
      // The wrong set treats the limit the other way. For x < 3 the right set ends at 2 and the
      // wrong one at 3; for x ≤ 3 it is the reverse.
      const [last, wrongLast] = inclusive ? [limit, limit - 1] : [limit - 1, limit];
      // The third set forgets zero and the fourth runs past the limit. A limit of at least 3 keeps
      // the four sets different and none empty.
      return {
        params: { limit, inclusive },
        data: `x ${inclusive ? '≤' : '<'} ${limit}`,
        choices: [numberSet(0, last), numberSet(0, wrongLast), numberSet(1, last), numberSet(0, limit + 1)],
      };
    },
  },

  grade5_check_inequality_value: {
    skill: 'math.natural-inequalities',
    helpStepId: 'values-that-work',
    correct: '¡Bien! Sustituiste el valor y comprobaste que la desigualdad se cumple.',
    incorrect: 'Sustituye el valor de x y comprueba si la desigualdad es verdadera.',
    draw: (turn, random) => {
      const a = pick(random, 3, 12) + turn;
      const limit = pick(random, 4, 9);
      // May be 0 and stays below the limit, so it satisfies the inequality. The other options
      // start at the limit itself, where both sides are equal and "<" fails.
      const x = pick(random, 0, limit - 1);
      return {
        params: { a, limit, x },
        data: `x + ${a} < ${a + limit}`,
        choices: [x, limit, limit + 1, limit + 3],
      };
    },
  },

  grade5_additive_inequality: {
    ...boundary,
    correct: '¡Bien! Hallaste el límite sin incluirlo.',
    incorrect: 'Resta la misma cantidad a ambos lados y comprueba el valor del límite.',
    draw: (turn, random) => {
      const a = pick(random, 3, 12) + turn;
      const limit = pick(random, 4, 9);
      // Here a grows with the turn while the limit stays between 4 and 9, so later questions have
      // larger numbers but the same range of answers.
      return { params: { a, limit }, data: `x + ${a} < ${a + limit}`, choices: belowChoices(limit) };
    },
  },

  grade5_subtractive_inequality: {
    ...boundary,
    correct: '¡Bien! Sumaste la misma cantidad a ambos lados y conservaste el signo.',
    incorrect: 'Suma a ambos lados la cantidad que se resta a x. El signo no cambia.',
    draw: (turn, random) => {
      const a = pick(random, 3, 12) + turn;
      const b = pick(random, 4, 9);
      // Adding a to both sides of x − 5 ≥ 4 gives x ≥ 9. The wrong options exclude 9, admit 8 or
      // turn the sign round.
      const limit = a + b;
      return {
        params: { a, limit },
        data: `x − ${a} ≥ ${b}`,
        choices: [`x ≥ ${limit}`, `x > ${limit}`, `x ≥ ${limit - 1}`, `x ≤ ${limit}`],
      };
    },
  },

  grade5_two_step_inequality: {
    ...boundary,
    correct: '¡Bien! Encontraste el límite y comprobaste si se incluye.',
    incorrect: 'Quita primero 4 de ambos lados. Después busca qué valores son menores que el límite.',
    draw: (turn, random) => {
      // Cycles through 2, 3 and 4 with the turn. The added 4 is fixed because the incorrect
      // feedback names it.
      const factor = 2 + (turn % 3);
      const limit = pick(random, 4, 9);
      // The right side is built from the limit, so the division comes out even: factor 3 and limit
      // 5 give 3 · x + 4 < 19, hence x < 5.
      return {
        params: { factor, limit },
        data: `${factor} · x + 4 < ${factor * limit + 4}`,
        choices: belowChoices(limit),
      };
    },
  },
} satisfies Record<string, EqualityModel>;

/**
 * Both ends belong to the set: from 0 to 2 it reads "{0; 1; 2}".
 */
function numberSet(first: number, last: number): string {
  return `{${wholeNumbers(first, last).join('; ')}}`;
}

function belowChoices(limit: number): string[] {
  // Among natural numbers the second and third options mean the same, since both admit the limit.
  // Both are wrong, so the first remains the one right answer.
  return [`x < ${limit}`, `x ≤ ${limit}`, `x < ${limit + 1}`, `x > ${limit}`];
}

// Practice, assessment and guided questions

const models = { ...addAndSubtract, ...missingNumber, ...valuesThatWork };

/**
 * Covers the models of the three groups, so a misspelled id in the assessment or the guided
 * questions does not compile.
 */
type ModelId = keyof typeof models;

/** By class of the lesson, in the order in which they take turns. */
const classModels: Readonly<Record<string, readonly ModelId[]>> = {
  'add-and-subtract': Object.keys(addAndSubtract) as ModelId[],
  'missing-number': Object.keys(missingNumber) as ModelId[],
  'values-that-work': Object.keys(valuesThatWork) as ModelId[],
};

export function equalityClassPractice(classId: string, count: number, random: RandomSource = Math.random): Exercise[] {
  // Checks own keys only, so an inherited name such as "toString" is refused like other unknown
  // ids instead of reaching the lookup.
  if (!Object.hasOwn(classModels, classId)) throw new Error(`Unknown grade 5 equation class: ${classId}`);
  // Wraps each model in a function of turn and source, the form in which mixModels receives them.
  const builders = classModels[classId]!.map(
    (modelId) => (turn: number, source: RandomSource) => equalityExercise(modelId, turn, source),
  );
  return mixModels(builders, count, random);
}

/** Six questions from the whole lesson, in this order. */
export function equalityAssessment(random: RandomSource = Math.random): Exercise[] {
  // The order here is the order of the assessment. The ids repeat no model, so sharing one turn
  // below causes no clash between them.
  const modelIds: readonly ModelId[] = [
    'grade5_add_subtract_story',
    'grade5_parentheses',
    'grade5_missing_addend',
    'grade5_missing_subtrahend',
    'grade5_inequality_set',
    'grade5_two_step_inequality',
  ];
  // A high fixed turn gives larger numbers in models that add it: the known addend runs from 130
  // to 230 instead of starting at 100.
  return modelIds.map((modelId) => equalityExercise(modelId, 30, random));
}

/** The questions that the lesson solves together with the learner: everyone meets the same ones. */
export const guidedEqualities = once(() => {
  // One source serves the three draws in turn. Reordering them, or drawing once more in an earlier
  // one, would change the later questions.
  const random = seededRandom('grade-5-equality-guided');
  return {
    guidedSubtractionCheck: equalityExercise('grade5_check_subtraction', 20, random),
    guidedMissingNumber: equalityExercise('grade5_missing_addend', 20, random),
    guidedSolutionSet: equalityExercise('grade5_inequality_set', 20, random),
  };
});

/**
 * The common path of practice, assessment and guided questions: draws the numbers, formats the
 * texts and lets placedChoice place the options.
 */
function equalityExercise(modelId: ModelId, turn: number, random: RandomSource): Exercise {
  // Widened to EqualityModel because most entries have no drawStory and their own narrower types
  // would not offer it.
  const { skill, helpStepId, correct, incorrect, draw, drawStory }: EqualityModel = models[modelId];
  const { params, data, choices } = draw(turn, random);
  // The first text is the right one and is passed on as correct below, so each draw must keep its
  // answer in front.
  const texts = choices.map(formatNumber);
  return placedChoice({
    epigraphId,
    model: modelId,
    variant: turn,
    description: data === undefined ? undefined : formatNumber(data),
    choices: texts,
    correct: texts[0] ?? '',
    correctFeedback: correct,
    incorrect,
    skill,
    helpStepId,
    random,
    // A function and not a value, so the story is drawn late and does not disturb the numbers
    // drawn before it. Without drawStory the spread of undefined adds nothing.
    params: () => ({ ...params, ...drawStory?.(random) }),
  });
}
