/** Practice of grade 2: equal groups, the multiplication tables, the order of operations, and measures. */

import { coin, oneOf, pick } from '../../core/making/generator-helpers';
import {
  completeChoices,
  groupBuilder,
  type ModelCases,
  type ModelDraw,
  type PracticeUnit,
  practiceOf,
} from '../../core/making/practice-unit';
import { wholeNumbers } from '../../core/numbers/integers';
import type { RandomSource } from '../../core/numbers/seeded-random';
import type { Exercise } from '../../core/record/exercise';
import type { ObjectPictureId } from '../../core/record/presentations';
import { numberChoices, productQuestion } from '../addition-subtraction/number-questions';
import { buildCalendar, buildClock, buildLength, measureModels } from './measures';
import { epigraphId, multiplyDivideSkills } from './multiply-divide-ids';
import { shareWords } from './share-words';

/**
 * A new skill key also needs an entry in multiplyDivideModels and a builder in unit, or the types
 * no longer fit.
 */
export type MultiplyDivideGroup = keyof typeof multiplyDivideSkills;

const sizes = ['small', 'medium', 'large'] as const;
/**
 * In 'second' the multiplication or division stands after the sign, as in 20 − 3 · 4, so working
 * from left to right goes wrong.
 */
const orderCases = ['small', 'large', 'second'] as const;
const tableModels = {
  multiply: ['small', 'large'],
  divide: ['small', 'large'],
  missing_factor: ['small', 'large'],
  missing_dividend: ['small', 'large'],
} as const;

/** The models of each skill group with their cases, in the order in which they take turns. */
export const multiplyDivideModels = {
  groups: { count_total: sizes, which_product: sizes, repeated_sum: sizes, share: sizes },
  tables2and10: tableModels,
  tables3to5: { ...tableModels, divisible: ['easy', 'medium', 'hard'] },
  tables0to7: tableModels,
  tables8and9: tableModels,
  order: {
    multiply_add: orderCases,
    divide_add: orderCases,
    multiply_subtract: orderCases,
    divide_subtract: orderCases,
  },
  problems: {
    times_story: ['platos', 'cajas'],
    share_story: ['reparto', 'jarrones'],
    groups_story: ['huevos', 'equipos'],
  },
  ...measureModels,
} as const satisfies Record<MultiplyDivideGroup, ModelCases>;

/**
 * Reads unit, a constant set at the end of the module, so it can be called only once the module
 * has loaded.
 */
export function multiplyDividePractice(group: MultiplyDivideGroup, count: number, random?: RandomSource): Exercise[] {
  return practiceOf(unit, group, count, random);
}

// Equal groups

const objects = ['mango', 'ball', 'apple', 'pencil', 'book'] as const satisfies ObjectPictureId[];

const groups = groupBuilder(multiplyDivideModels.groups, {
  // The trap adds where one should multiply: 3 groups of 4 give 12, and the trap is 7.
  count_total(caseId, random) {
    const { count, perGroup, object, total } = drawGroups(caseId, random);
    return productQuestion({
      helpId: 'md2-groups',
      values: { groups: count, perGroup, object },
      earlyVisual: { kind: 'groups', groups: count, perGroup, object },
      answer: total,
      traps: [count + perGroup],
    });
  },

  which_product(caseId, random) {
    const { count, perGroup, object, total } = drawGroups(caseId, random);
    // 2 + 2 is a right answer for 2 groups of 2.
    const first = count + perGroup === total ? `${count + 1} · ${perGroup + 1}` : `${count} + ${perGroup}`;
    // The wrong products have one group more or one object more in each group. For 3 groups of 4
    // the options are 3 · 4, 3 + 4, 4 · 4 and 3 · 5.
    return {
      helpId: 'md2-groups',
      params: { groups: count, perGroup, object },
      earlyVisual: { kind: 'groups', groups: count, perGroup, object },
      ...completeChoices(`${count} · ${perGroup}`, [first, `${count + 1} · ${perGroup}`, `${count} · ${perGroup + 1}`]),
    };
  },

  repeated_sum(caseId, random) {
    const { count, perGroup, total } = drawGroups(caseId, random);
    // Candidates stay lists of terms until their sums have been compared, because a different sum
    // with the right total would be a second right answer. For 2 · 2, both [count, perGroup] and
    // repeated(count, count) are 2 + 2 and drop out, leaving 2 + 2 + 2, 3 + 3 and 2 + 2 + 2 + 2.
    // One group fewer is offered only from 3 groups up, since a single term is no sum.
    const wrong = [
      repeated(perGroup, count + 1),
      [count, perGroup],
      ...(count > 2 ? [repeated(perGroup, count - 1)] : []),
      repeated(count, count),
      repeated(perGroup + 1, count),
      repeated(perGroup, count + 2),
    ].filter((terms) => terms.reduce((sum, term) => sum + term) !== total);
    return {
      helpId: 'md2-groups',
      params: { groups: count, perGroup },
      data: `${count} · ${perGroup}`,
      ...completeChoices(
        repeated(perGroup, count).join(' + '),
        wrong.map((terms) => terms.join(' + ')),
      ),
    };
  },

  // The total is built from the answer, so it divides without remainder. For 12 things on 3 plates
  // the answer is 4, and the traps are 3 and the difference 9.
  share(caseId, random) {
    const { count, perGroup, object, total } = drawGroups(caseId, random);
    return productQuestion({
      helpId: 'md2-groups',
      values: { total, plates: count, object, ...shareWords(object, total, count) },
      earlyVisual: { kind: 'share', total, plates: count, object },
      answer: perGroup,
      traps: [count, total - count],
    });
  },
});

/**
 * Small takes 2 to 3 groups of 2 to 3, medium 2 to 4 groups of 4 to 5, and large 4 to 5 groups of
 * 4 to 5, so a total is at most 25. Sum and product agree only for 2 groups of 2, the case that
 * which_product treats apart.
 */
function drawGroups(caseId: (typeof sizes)[number], random: RandomSource) {
  const count = caseId === 'large' ? pick(random, 4, 5) : pick(random, 2, caseId === 'small' ? 3 : 4);
  const perGroup = caseId === 'small' ? pick(random, 2, 3) : pick(random, 4, 5);
  return { count, perGroup, object: oneOf(random, objects), total: count * perGroup };
}

function repeated(term: number, times: number): number[] {
  return Array.from({ length: times }, () => term);
}

// Multiplication tables

type TableCase = 'small' | 'large';

/**
 * Makes the four models for one set of tables. They share draw, which pairs a factor from the set
 * with a number from 1 to 10, and differ in which of the three numbers they hide.
 */
function tableBuilders(factors: readonly number[]) {
  // The caller passes the factors to draw from, because the models with a division or a gap leave
  // out 0. The pairs replaced below stay within their case: 4 · 6 becomes 4 · 7, still large, and
  // 6 · 4 becomes 6 · 3, still small.
  const draw = (caseId: TableCase, random: RandomSource, among: readonly number[]) => {
    const factor = oneOf(random, among);
    const drawn = caseId === 'small' ? pick(random, 1, 5) : pick(random, 6, 10);
    // The lesson explains 4 · 6.
    const other = factor === 4 && drawn === 6 ? 7 : factor === 6 && drawn === 4 ? 3 : drawn;
    return { factor, other, product: factor * other };
  };
  // Nothing can be divided by 0, and 0 · □ = 0 would be true for any number.
  const divisors = factors.filter((factor) => factor !== 0);

  return {
    // The only one of the four that may draw the factor 0. The traps are one step up or down the
    // table and the sum: for 7 · 8 = 56 they are 63, 49 and 15. The recorded values name the
    // factor first even when the coin shows it second.
    multiply(caseId: TableCase, random: RandomSource): ModelDraw {
      const { factor, other, product } = draw(caseId, random, factors);
      return productQuestion({
        helpId: 'md2-tables',
        values: { factor, other },
        data: coin(random) ? `${factor} · ${other}` : `${other} · ${factor}`,
        answer: product,
        traps: [product + factor, product - factor, factor + other],
      });
    },

    divide(caseId: TableCase, random: RandomSource): ModelDraw {
      const { factor, other, product } = draw(caseId, random, divisors);
      const helpId = 'md2-tables';
      // Zero as a dividend comes up about one time in four, and only in the set that contains 0.
      // For other sets the first condition is false and no extra number is drawn.
      if (factors.includes(0) && pick(random, 0, 3) === 0) {
        // Here other is the divisor and is at least 1. When it is 1, the list is 1, 1, 10, 2, 2,
        // so the spare entries are needed for three different wrong answers.
        return {
          helpId,
          params: { factor: 0, other, answer: 0 },
          data: `0 : ${other}`,
          ...numberChoices(0, [other, 1, 10, other + 1, 2]),
        };
      }
      // Starting from the product leaves no remainder: 56 : 7 gives 8, with 7 and 49 as traps.
      const data = `${product} : ${factor}`;
      return productQuestion({
        helpId,
        values: { factor, other },
        data,
        answer: other,
        traps: [factor, product - factor],
      });
    },

    // For 4 · □ = 28 the answer is 7. The traps are 24, from subtracting, and the visible factor
    // 4.
    missing_factor(caseId: TableCase, random: RandomSource): ModelDraw {
      const { factor, other, product } = draw(caseId, random, divisors);
      return productQuestion({
        helpId: 'md2-missing',
        values: { factor, other },
        data: `${factor} · □ = ${product}`,
        answer: other,
        traps: [product - factor, factor],
      });
    },

    // The gap is the product: □ : 7 = 8 needs 56. The traps are the sum 15 and one step too many,
    // 63.
    missing_dividend(caseId: TableCase, random: RandomSource): ModelDraw {
      const { factor, other, product } = draw(caseId, random, divisors);
      return productQuestion({
        helpId: 'md2-missing',
        values: { factor, other },
        data: `□ : ${factor} = ${other}`,
        answer: product,
        traps: [factor + other, product + factor],
      });
    },
  };
}

function divisible(caseId: 'easy' | 'medium' | 'hard', random: RandomSource): ModelDraw {
  const divisor = oneOf(random, { easy: [2, 5, 10], medium: [3, 4], hard: [3, 4, 5] }[caseId]);
  // The largest answers are 9 · 10 = 90 and, in the hard case, 12 · 5 = 60, so they stay below
  // 100.
  const answer = divisor * pick(random, 2, caseId === 'hard' ? 12 : 9);
  // Answers of two digits get no wrong options of one digit, which would stand out.
  const least = answer < 10 ? 1 : 10;
  // Multiples of the divisor are filtered out because each would be another right answer. Every
  // number gets its random key once, before sorting, so comparisons stay consistent while the
  // order is shuffled.
  const shuffledNeighbors = wholeNumbers(answer - 7, answer + 7)
    .filter((number) => number >= least && number <= 100 && number % divisor !== 0)
    .map((number) => ({ number, key: random() }))
    .sort((one, other) => one.key - other.key)
    .map(({ number }) => number);
  // For 10, the numbers ending in 5 go first: 40 is offered with 35 and 45.
  const halfTens = divisor === 10 ? [answer - 5, answer + 5] : [];
  return {
    helpId: 'md2-divisible',
    params: { divisor, answer },
    ...numberChoices(answer, [...halfTens, ...shuffledNeighbors], 1),
  };
}

// The order of operations

type Operation = 'multiply' | 'divide';

/**
 * Returns the builder for one operation and one sign. As the sign is 1 or -1, the same formulas
 * serve adding and subtracting.
 */
function orderModel(operation: Operation, sign: 1 | -1) {
  const operate = (left: number, right: number) => (operation === 'multiply' ? left * right : left / right);
  return (caseId: (typeof orderCases)[number], random: RandomSource): ModelDraw => {
    const [a, b] = drawOrderFactors(caseId, random);
    // a · b, or the division of their product by a.
    const [left, right] = operation === 'multiply' ? [a, b] : [a * b, a];
    // The value of the multiplication or division, which has to be worked out before c comes in.
    const first = operate(left, right);
    const text = `${left} ${operation === 'multiply' ? '·' : ':'} ${right}`;
    const signText = sign === 1 ? '+' : '−';
    const isSecond = caseId === 'second';
    // The ranges keep results from 0 to 100. Adding is capped at 100 - first. When c stands first
    // in a subtraction it exceeds the amount taken away by 1 to 20, and otherwise c is at most
    // first.
    const c =
      sign === 1
        ? pick(random, 2, Math.min(20, 100 - first))
        : isSecond
          ? pick(random, first + 1, Math.min(100, first + 20))
          : pick(random, 1, first);
    // For 3 · 4 − 2 the answer is 10 and the first trap is 3 · (4 − 2) = 6. For 20 − 3 · 4 the
    // answer is 8 and the first trap is (20 − 3) · 4 = 68. The second trap stops after the first
    // step, at 12.
    return productQuestion({
      helpId: 'md2-order',
      values: { a, b, c },
      data: isSecond ? `${c} ${signText} ${text}` : `${text} ${signText} ${c}`,
      answer: isSecond ? c + sign * first : first + sign * c,
      // Adding or subtracting first is the mistake that the question is about.
      traps: [isSecond ? operate(c + sign * left, right) : operate(left, right + sign * c), first],
    });
  };
}

/**
 * The second number is also the quotient in the division models. The largest product is 9 · 10 =
 * 90, which leaves orderModel at least 10 to add within 100.
 */
function drawOrderFactors(caseId: (typeof orderCases)[number], random: RandomSource): [number, number] {
  if (caseId === 'small') return [pick(random, 2, 5), pick(random, 2, 5)];
  return [pick(random, 3, 9), caseId === 'large' ? pick(random, 4, 10) : pick(random, 2, 9)];
}

const order = groupBuilder(multiplyDivideModels.order, {
  multiply_add: orderModel('multiply', 1),
  divide_add: orderModel('divide', 1),
  multiply_subtract: orderModel('multiply', -1),
  divide_subtract: orderModel('divide', -1),
});

// Stories: the editors' questions tell them

const problems = groupBuilder(multiplyDivideModels.problems, {
  times_story(storyContext, random) {
    const { x, y, product } = drawStory(random);
    return story({ storyContext, a: x, b: y }, product, x + y);
  },
  share_story(storyContext, random) {
    const { x, y, product } = drawStory(random);
    return story({ storyContext, a: product, b: x }, y, product - x);
  },
  groups_story(storyContext, random) {
    const { x, y, product } = drawStory(random);
    return story({ storyContext, a: product, b: y }, x, product - y);
  },
});

/**
 * One pair serves all three stories. With x = 3 and y = 4, times_story asks for 12 with the trap
 * 7, share_story asks for 12 : 3 = 4 with the trap 9, and groups_story asks for 12 : 4 = 3 with
 * the trap 8.
 */
function drawStory(random: RandomSource) {
  const x = pick(random, 2, 5);
  const y = pick(random, 2, 9);
  return { x, y, product: x * y };
}

function story(values: ModelDraw['params'], answer: number, wrongOperation: number): ModelDraw {
  return productQuestion({ helpId: 'md2-problems', values, answer, traps: [wrongOperation] });
}

/**
 * Has to stay below the builders, since it reads those constants as the module loads. The sets of
 * tables differ only in their factors, except tables3to5, which adds divisible and so needs its
 * own models.
 */
const unit: PracticeUnit<MultiplyDivideGroup> = {
  epigraphId,
  modelPrefix: 'grade2_md_',
  incorrectFeedback: 'Revisa el cálculo con calma.',
  skills: multiplyDivideSkills,
  models: multiplyDivideModels,
  builders: {
    groups,
    tables2and10: groupBuilder(tableModels, tableBuilders([2, 10])),
    tables3to5: groupBuilder(multiplyDivideModels.tables3to5, { ...tableBuilders([3, 4, 5]), divisible }),
    tables0to7: groupBuilder(tableModels, tableBuilders([0, 1, 6, 7])),
    tables8and9: groupBuilder(tableModels, tableBuilders([8, 9])),
    order,
    problems,
    length: buildLength,
    clock: buildClock,
    calendar: buildCalendar,
  },
};
