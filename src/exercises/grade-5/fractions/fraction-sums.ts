/** Adding and subtracting fractions with like and unlike denominators, and stories that need it. */
import { coin, oneOf, pick } from '../../core/making/generator-helpers';
import { groupBuilder, type ModelDraw } from '../../core/making/practice-unit';
import { lcm } from '../../core/numbers/fraction-math';
import type { RandomSource } from '../../core/numbers/seeded-random';
import {
  type FractionOperation,
  operateLikeDenominators,
  operateUnlikeDenominators,
} from '../../fractions/builders/operations';
import {
  builtQuestion,
  fractionChoices,
  fractionOfTerms,
  type Terms,
  termsText,
} from '../../fractions/builders/practice-fractions';
import { drawPair, wholeChoices } from './fraction-draws';

export const operationsModels = {
  add_like: ['below-one', 'above-one'],
  subtract_like: ['small'],
  missing_like: ['add'],
  add_unlike: ['one-multiple', 'other'],
  subtract_unlike: ['one-multiple', 'other'],
  problem: ['add', 'subtract'],
} as const;

/**
 * Each builder draws numbers, bends them until its case holds, and returns the card with the right
 * answer first and typical mistakes after it. The like and unlike models hand the final question
 * to shared builders; missing_like and problem work out their own answer and choices here.
 */
export const buildOperations = groupBuilder(operationsModels, {
  add_like: (caseId, random) =>
    likeOperation('add_like', caseId, 'add', random, (x, y, denominator) => {
      // A sum that is too small is replaced by one that surely passes the whole: denominator - 1
      // plus at least 2. With ninths, 2 and 3 become 8 and 3, which is 11/9. The second numerator
      // stays below the denominator because that is at least 3.
      if (caseId === 'above-one') return x + y > denominator ? [x, y] : [denominator - 1, Math.max(2, y)];
      // Halving both brings the sum under the whole: 8/9 and 4/9 become 4/9 and 2/9.
      return x + y < denominator ? [x, y] : [half(x), half(y)];
    }),

  subtract_like: (caseId, random) =>
    likeOperation('subtract_like', caseId, 'subtract', random, (x, y, denominator) => {
      if (x !== y) return [Math.max(x, y), Math.min(x, y)];
      // Equal numerators would leave nothing, so one moves by a step: 2 and 2 sixths become 3 and
      // 2, but 5 and 5 sixths become 5 and 4, since 6/6 would no longer be a proper fraction.
      return y === denominator - 1 ? [y, y - 1] : [y + 1, y];
    }),

  missing_like: (_, random) => {
    // The second number drawn is the hidden numerator. The total must stay below the whole: 5 and
    // 4 sevenths become 5 and 1, a total of 6/7. When the left part is already parts - 1 there is
    // no room for another, so 1 and 1 are used.
    const [left, answer, denominator] = drawLike('missing_like', random, (x, y, parts) => {
      if (x + y < parts) return [x, y];
      return x + 1 < parts ? [x, parts - x - 1] : [1, 1];
    });
    const total = left + answer;
    return {
      helpId: 'fr-add-like',
      params: { left, total, denominator, answer },
      math: {
        kind: 'missing-numerator-sum',
        left: { numerator: left, denominator },
        total: { numerator: total, denominator },
      },
      ...wholeChoices(answer, [total, total + left, denominator - total]),
    };
  },

  add_unlike: (caseId, random) => unlikeOperation('add_unlike', caseId, 'add', drawOperands(caseId, random)),
  subtract_unlike: (caseId, random) =>
    unlikeOperation('subtract_unlike', caseId, 'subtract', largerFirst(drawOperands(caseId, random))),

  problem: (operation, random) => {
    const drawn = drawOperands('other', random);
    const [first, second] = operation === 'add' ? withinOne(drawn) : largerFirst(drawn);
    const [[p, q], [r, s]] = [first, second];
    const common = lcm(q, s);
    // Both divisions are exact because common is a multiple of each denominator: 3/4 and 1/6
    // become 9 and 2 twelfths.
    const [u, v] = [(p * common) / q, (r * common) / s];
    // Besides the answer come two slips: numerators combined without expanding them, and the other
    // operation. For 3/4 + 1/6 these are 11, 4 and 7 twelfths.
    const [answer, unexpanded, opposite] =
      operation === 'add' ? [u + v, p + r, Math.abs(u - v)] : [u - v, p - r, u + v];
    const storyContext = oneOf(random, stories[operation]);
    return {
      helpId: 'fr-add-unlike',
      caseId: `${operation}:${storyContext}`,
      params: { a: termsText(first), b: termsText(second), storyContext },
      ...fractionChoices(
        [answer, common],
        [
          [unexpanded, common],
          [p + r, q + s],
          [opposite, common],
          [answer + 1, common],
        ],
      ),
    };
  },
});

const stories = { add: ['fence', 'garden'], subtract: ['juice', 'ribbon'] } as const;

// Like denominators

/** The explanations work these out, so practice asks them with one part more in the whole. */
const explained = { add_like: '2,5,9', subtract_like: '7,3,10', missing_like: '3,4,8' } as const;

type LikeModel = keyof typeof explained;

/** Two numerators, changed where the case needs it, and their denominator. */
function drawLike(
  model: LikeModel,
  random: RandomSource,
  adjust: (x: number, y: number, denominator: number) => readonly [number, number],
): readonly [number, number, number] {
  const denominator = pick(random, 3, 12);
  const x = pick(random, 1, denominator - 1);
  const y = pick(random, 1, denominator - 1);
  const adjusted = adjust(x, y, denominator);
  // The check comes after the adjustment, so it sees the numbers that would be shown. Only the
  // denominator grows, which keeps the fractions proper and a sum below one still below one.
  const isExplained = [...adjusted, denominator].join() === explained[model];
  return [...adjusted, isExplained ? denominator + 1 : denominator];
}

function half(numerator: number): number {
  return Math.max(1, Math.floor(numerator / 2));
}

function likeOperation(
  model: Exclude<LikeModel, 'missing_like'>,
  caseId: string,
  operation: FractionOperation,
  random: RandomSource,
  adjust: Parameters<typeof drawLike>[2],
): ModelDraw {
  const [leftNumerator, rightNumerator, denominator] = drawLike(model, random, adjust);
  const key = `${leftNumerator}-${rightNumerator}-${denominator}`;
  return {
    helpId: 'fr-add-like',
    ...builtQuestion(`grade5_fr_${model}`, caseId, key, (id) =>
      operateLikeDenominators({ id, leftNumerator, rightNumerator, denominator, operation, support: 'low' }),
    ),
  };
}

// Unlike denominators

type Operands = readonly [Terms, Terms];

function drawOperands(caseId: 'one-multiple' | 'other', random: RandomSource): Operands {
  const relation = caseId === 'one-multiple' ? caseId : coin(random) ? 'shared-factor' : 'coprime';
  return drawPair(relation, random);
}

function largerFirst([first, second]: Operands): Operands {
  // Compares by cross products, without dividing, so the difference is never negative. Equal
  // fractions keep their order.
  return first[0] * second[1] < second[0] * first[1] ? [second, first] : [first, second];
}

/** The parts of a fence or a garden cannot make more than all of it. */
function withinOne([first, second]: Operands): Operands {
  const [[p, q], [r, s]] = [first, second];
  // This is the sum compared with 1, multiplied through by q * s. For 3/4 and 5/6 it is 38 against
  // 24, so 1/4 and 1/6 are used instead. A sum of exactly 1 is replaced too.
  const isLess = p * s + r * q < q * s;
  return isLess
    ? [first, second]
    : [
        [1, q],
        [1, s],
      ];
}

function unlikeOperation(
  model: 'add_unlike' | 'subtract_unlike',
  caseId: string,
  operation: FractionOperation,
  [first, second]: Operands,
): ModelDraw {
  const operands = { left: fractionOfTerms(first), right: fractionOfTerms(second) };
  return {
    helpId: 'fr-add-unlike',
    ...builtQuestion(`grade5_fr_${model}`, caseId, `${first.join('_')}-${second.join('_')}`, (id) =>
      operateUnlikeDenominators({ id, ...operands, operation, optionCount: 4 }),
    ),
  };
}
