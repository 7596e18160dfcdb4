/** Grade 4 practice of mental multiplication: whole tens, properties and the order of operations. */

import { coin, formatNumber, oneOf, pick } from '../../core/making/generator-helpers';
import { groupBuilder, type ModelDraw, type PracticeUnit, practiceOf } from '../../core/making/practice-unit';
import type { RandomSource } from '../../core/numbers/seeded-random';
import type { Exercise } from '../../core/record/exercise';
import { choicesNear, digitBeside, type Range } from '../calculation';
import { epigraphId, skillId } from './mental-multiplication-ids';

const levels = ['level-1', 'level-2', 'level-3'] as const;
type Level = (typeof levels)[number];

/**
 * The case names decide the numbers drawn. The order in tens_strategy matters too, since its
 * builder turns the position of a case into a level.
 */
export const multiplicationModels = {
  tens_factor: levels,
  tens_strategy: ['missing-digit', 'missing-product-two-digit', 'missing-product-three-digit'],
  distributive: ['add-teens', 'add-tens', 'subtract-near-ten'],
  associative: levels,
  property: ['one-digit', 'two-digit', 'distributive-or-grouping'],
  order: levels,
  story: levels,
} as const;

/**
 * Serves as the list of options as well, in this order, so each text must match the property names
 * used in the builder.
 */
export const multiplicationProperties = ['Conmutativa', 'Asociativa', 'Distributiva'] as const;
type Property = (typeof multiplicationProperties)[number];

export function mentalMultiplicationPractice(count: number, random?: RandomSource): Exercise[] {
  return practiceOf(unit, 'multiplication', count, random);
}

const tensHelp = 'mult-tens';

const buildMultiplication = groupBuilder(multiplicationModels, {
  tens_factor: (level, random) => {
    const { a, digit, tens } = factorsWithoutCarrying(level, random);
    // For 12 · 40 = 480 the mistakes are 48 (zero forgotten), 4800 (a zero too many), 52 (added)
    // and 520 (one 40 too many).
    return {
      helpId: tensHelp,
      params: { a, b: tens },
      data: formatNumber(`${a} · ${tens}`),
      ...choicesNear(a * tens, [a * digit, a * tens * 10, a + tens, a * tens + tens]),
    };
  },

  tens_strategy: (caseId, random) => {
    // The three cases stand in the order of the levels, so "missing-digit" draws as level 1 and
    // "missing-product-three-digit" as level 3. A case added beyond the third would find no level.
    const level = levels[multiplicationModels.tens_strategy.indexOf(caseId)]!;
    const { a, digit, tens } = factorsWithoutCarrying(level, random);
    const isDigit = caseId === 'missing-digit';
    // The same factors give two questions. The digit is asked as 6 · 30 = (6 · □) · 10 with answer
    // 3, the product as 12 · 40 = □ · 10 with answer 48.
    return {
      helpId: tensHelp,
      params: { a, b: tens, missing: isDigit ? 'digit' : 'product' },
      data: isDigit ? `${a} · ${tens} = (${a} · □) · 10` : formatNumber(`${a} · ${tens} = □ · 10`),
      ...(isDigit
        ? choicesNear(digit, [tens, a, a * digit])
        : choicesNear(a * digit, [a * tens, a + digit, a * digit + a])),
    };
  },

  distributive: (caseId, random) => {
    const subtracts = caseId === 'subtract-near-ten';
    // The smaller range goes with the teens, where b is 11 to 15.
    const a = caseId === 'add-teens' ? pick(random, 2, 5) : pick(random, 3, 9);
    const tens = caseId === 'add-teens' ? 10 : 10 * pick(random, 2, subtracts ? 9 : 4);
    const units = pick(random, 1, { 'add-teens': 5, 'add-tens': 9, 'subtract-near-ten': 2 }[caseId]);
    // When subtracting, b lies 1 or 2 below a whole ten: 50 - 2 = 48 gives 4 · 48 = 4 · 50 − □,
    // with answer 4 · 2 = 8.
    const b = subtracts ? tens - units : tens + units;
    // The mistakes in that example are 2 (units not multiplied), 192 (the whole product), 6
    // (added) and 12 (one 4 too many).
    return {
      helpId: 'mult-distributive',
      params: { a, b, tens, units, operation: subtracts ? 'subtract' : 'add' },
      data: `${a} · ${b} = ${a} · ${tens} ${subtracts ? '−' : '+'} □`,
      ...choicesNear(a * units, [units, a * b, a + units, a * units + a]),
    };
  },

  associative: (level, random) => {
    const [p, q] = friendlyPair(level, random);
    // Leaves out both factors of the pair, so the middle one repeats neither.
    const others = [3, 4, 5, 6, 7, 8, 9].filter((factor) => factor !== p && factor !== q);
    const b = oneOf(random, others);
    // The pair takes the two ends and b stands between, so the easy product shows itself only
    // after regrouping: in 5 · 7 · 2 it is 5 · 2 = 10, then 70. The coin decides which of the pair
    // comes first.
    const [a, c] = coin(random) ? [q, p] : [p, q];
    const answer = a * b * c;
    return {
      helpId: 'mult-grouping',
      params: { a, b, c },
      data: `${a} · ${b} · ${c}`,
      ...choicesNear(answer, [a * b, a + b + c, answer * 10, answer + b]),
    };
  },

  property: (caseId, random) => {
    const property = oneOf(random, askedProperties[caseId]);
    const isHard = caseId === 'distributive-or-grouping';
    const distributes = property === 'Distributiva';
    // The coin is tossed only when the first two conditions hold, so the number of draws depends
    // on the property. Reordering the conditions would change the numbers a seed gives.
    const subtracts = isHard && distributes && !coin(random);
    const a = caseId === 'one-digit' || (isHard && distributes) ? pick(random, 2, 9) : pick(random, 11, 19);
    // When subtracting, the digit handed over starts at 6 while c stops at 5, so the two ranges do
    // not meet.
    const b = digitBeside(a, pick(random, subtracts ? 6 : 2, 9));
    const last = subtracts ? [2, 3, 4, 5] : [2, 3, 4, 5, 6, 7, 8, 9];
    const c = oneOf(
      random,
      last.filter((factor) => property !== 'Asociativa' || (factor !== a && factor !== b)),
    );
    const sign = subtracts ? '−' : '+';
    // The three equations are all written out and the property picks one. The options keep their
    // fixed order, so the answer is not tied to one place by sorting or shuffling but by the
    // property asked.
    return {
      helpId: 'mult-properties',
      params: { property, a, b, c, operation: subtracts ? 'subtract' : 'add' },
      data: {
        Conmutativa: `${a} · ${b} = ${b} · ${a}`,
        Asociativa: `(${a} · ${b}) · ${c} = ${a} · (${b} · ${c})`,
        Distributiva: `${a} · (${b} ${sign} ${c}) = ${a} · ${b} ${sign} ${a} · ${c}`,
      }[property],
      choices: multiplicationProperties,
      correct: property,
      optionOrder: 'fixed',
    };
  },

  order: (level, random) => (level === 'level-3' ? orderWithDifference(random) : orderWithSum(level, random)),

  story: (level, random): ModelDraw => {
    const a = level === 'level-2' ? pick(random, 11, 19) : pick(random, 2, 9);
    const b = 10 * pick(random, ...storyTens[level]);
    const hasMore = level === 'level-3';
    // Drawn on level 3 alone. Elsewhere 0 leaves the answer a plain product, and params has no c.
    const c = hasMore ? pick(random, 3, 9) : 0;
    const story = oneOf(random, ['boxes', 'theater']);
    const answer = a * b + c;
    // With 3, 20 and 5 the answer is 65; the mistakes are 60 (extra forgotten), 75 (extra
    // multiplied too) and 28 (all added). Without an extra, a * (b / 10) is the product with its
    // zero lost.
    return {
      helpId: { step: tensHelp, screen: 'mult-story' },
      caseId: `${level}:${story}`,
      params: { storyContext: hasMore ? `${story}-extra` : story, a, b, ...(hasMore ? { c } : {}) },
      ...choicesNear(answer, hasMore ? [a * b, a * (b + c), a + b + c] : [a + b, a * (b / 10), answer * 10]),
    };
  },
});

/**
 * The digit shrinks as the other factor grows, because each digit of that factor must stay small
 * enough for a product of at most 9.
 */
const multiplierByLevel: Readonly<Record<Level, Range>> = { 'level-1': [3, 9], 'level-2': [2, 4], 'level-3': [2, 3] };

/** Every digit of `a` can be multiplied by `digit` without carrying; `tens` is ten times `digit`. */
function factorsWithoutCarrying(level: Level, random: RandomSource) {
  const digit = pick(random, ...multiplierByLevel[level]);
  // The largest digit whose product stays at 9 or less: 4 for digit 2, 3 for digit 3, 2 for digit
  // 4. Level 1 does not use it, as a single digit has no neighbour to carry into.
  const most = Math.floor(9 / digit);
  // Functions, so that just the chosen level draws. Plain values would draw for all three levels
  // and shift whatever comes next.
  const a = {
    'level-1': () => pick(random, 3, 9),
    'level-2': () => 10 * pick(random, 1, most) + pick(random, 1, most),
    'level-3': () => 10 * pick(random, 0, most) + pick(random, 1, most) + 100 * pick(random, 1, most),
  }[level]();
  return { a, digit, tens: 10 * digit };
}

/** Two factors that are easy to multiply first. */
function friendlyPair(level: Level, random: RandomSource): readonly [number, number] {
  // The pairs make 10 on level 1, 20 or 30 on level 2 and 100 on level 3.
  if (level === 'level-1') return [2, 5];
  if (level === 'level-2') return [5, oneOf(random, [4, 6])];
  const first = oneOf(random, [25, 50]);
  // Both 25 and 50 divide 100, so the partner is a whole number, 4 or 2.
  return [first, 100 / first];
}

const askedProperties: Readonly<Record<(typeof multiplicationModels.property)[number], readonly Property[]>> = {
  'one-digit': ['Conmutativa', 'Asociativa'],
  'two-digit': multiplicationProperties,
  'distributive-or-grouping': ['Asociativa', 'Distributiva'],
};

/**
 * Counts of tens: the story multiplies them by 10, so level 3 has 20 to 50.
 */
const storyTens: Readonly<Record<Level, Range>> = { 'level-1': [1, 5], 'level-2': [1, 3], 'level-3': [2, 5] };

function orderWithSum(level: 'level-1' | 'level-2', random: RandomSource): ModelDraw {
  const a = pick(random, 2, 9);
  const b = pick(random, 2, level === 'level-1' ? 5 : 9);
  const c = pick(random, 2, 5);
  // Both readings are worked out, and each level offers the other's result as its first mistake.
  // They differ by a · (c - 1), which is above zero as c is at least 2: 2 + 5 · 3 = 17, but (2 +
  // 5) · 3 = 21.
  const productFirst = a + b * c;
  const sumFirst = (a + b) * c;
  return {
    helpId: 'mult-order',
    ...(level === 'level-1'
      ? {
          params: { a, b, c, form: 'product-first' },
          data: `${a} + ${b} · ${c}`,
          ...choicesNear(productFirst, [sumFirst, a + b + c, a * b + c]),
        }
      : {
          params: { a, b, c, form: 'parentheses-first' },
          data: `(${a} + ${b}) · ${c}`,
          ...choicesNear(sumFirst, [productFirst, a + b + c, a * c + b]),
        }),
  };
}

function orderWithDifference(random: RandomSource): ModelDraw {
  const a = pick(random, 2, 5);
  const b = pick(random, 6, 9);
  // Keeps the difference at 2 or more, so the brackets do not shrink to a factor of 1 or 0.
  const c = pick(random, 1, b - 2);
  const d = pick(random, 2, 5);
  // For 2 · (8 − 3) · 3 = 30 the mistakes are 7 (brackets ignored), 13 (last factor added) and 45
  // (3 subtracted at the end).
  return {
    helpId: 'mult-order',
    params: { a, b, c, d, form: 'difference-in-parentheses' },
    data: `${a} · (${b} − ${c}) · ${d}`,
    ...choicesNear(a * (b - c) * d, [a * b - c * d, a * (b - c) + d, a * b * d - c]),
  };
}

const unit: PracticeUnit<'multiplication'> = {
  epigraphId,
  modelPrefix: 'grade4_mult_',
  incorrectFeedback: 'Observa la operación.',
  skills: { multiplication: skillId },
  models: { multiplication: multiplicationModels },
  builders: { multiplication: buildMultiplication },
};
