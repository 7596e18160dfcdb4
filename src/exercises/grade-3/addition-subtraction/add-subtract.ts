/** Grade 3 practice of adding and subtracting to 10 000: tens, two-digit numbers, crossing the hundred, and mass. */

import { drawUntil, formatNumber, pick } from '../../core/making/generator-helpers';
import {
  completeChoices,
  groupBuilder,
  type ModelDraw,
  type PracticeUnit,
  practiceOf,
  withDistractors,
} from '../../core/making/practice-unit';
import type { RandomSource } from '../../core/numbers/seeded-random';
import type { Exercise } from '../../core/record/exercise';
import { addSubtractSkills, epigraphId } from './add-subtract-ids';
import { buildMass, massModels } from './mass';

/**
 * Maps each practice group to its models and each model to its case ids. A builder receives one of
 * these ids as its first argument, and `as const` keeps them as literal types, so tables indexed
 * by `caseId` must use the same spelling. The group names are also the keys of `builders` in
 * `unit`, so both have to change together.
 */
export const addSubtractModels = {
  tens: {
    add_tens: ['tens-only', 'two-digit', 'tens-first'],
    subtract_tens: ['tens-only', 'two-digit', 'small-result'],
    missing_tens: ['add', 'subtract', 'unknown-first'],
    tens_story: ['marbles', 'pages', 'eggs', 'seats'],
  },
  twoDigit: {
    add_two: ['small', 'general', 'hundreds'],
    subtract_two: ['small', 'general', 'hundreds'],
    missing_two: ['add', 'subtract', 'unknown-first'],
    check_operation: ['subtraction', 'addition'],
  },
  cross: {
    add_cross: ['tens', 'hundreds'],
    subtract_cross: ['tens', 'hundreds'],
    missing_cross: ['add', 'subtract'],
    cross_story: ['bakery', 'library', 'postcards', 'juice'],
  },
  mass: massModels,
} as const;

type AddSubtractGroup = keyof typeof addSubtractModels;

/**
 * Reads `unit`, which is declared at the end of the module. That works because the body runs only
 * when someone calls it, after the module has loaded.
 */
export function addSubtractPractice(group: AddSubtractGroup, count: number, random?: RandomSource): Exercise[] {
  return practiceOf(unit, group, count, random);
}

// Adding and subtracting tens

const tensHelp = 'as3-tens';

const buildTens = groupBuilder(addSubtractModels.tens, {
  add_tens: (caseId, random) => {
    const tens = 10 * pick(random, 1, 5);
    // The tens of both numbers together stay at 9 or less, so the sum never passes 99. With tens =
    // 50 the number has 1 to 4 tens, and the largest sum is 49 + 50 = 99.
    const number = 10 * pick(random, 1, 9 - tens / 10) + (caseId === 'tens-only' ? 0 : pick(random, 1, 9));
    const answer = number + tens;
    const [a, b] = caseId === 'tens-first' ? [tens, number] : [number, tens];
    // For 34 + 20 = 54 the wrong answers include 36, where the 2 tens were added as units, and
    // 234, where they were added as hundreds. The others miss by one ten or one unit.
    return {
      helpId: tensHelp,
      params: { a, b, answer },
      data: `${a} + ${b}`,
      ...withDistractors(answer, [number + tens / 10, answer + 10, answer - 10, answer + 1, number + 10 * tens]),
    };
  },

  subtract_tens: (caseId, random) => {
    const b = 10 * pick(random, 1, 6);
    // The result is drawn first and `a` is computed from it, so the difference is never negative.
    // With `small-result` no tens remain and the answer is a single digit, as in 57 − 50 = 7.
    const tens = caseId === 'small-result' ? 0 : 10 * pick(random, 1, 9 - b / 10);
    const answer = tens + (caseId === 'tens-only' ? 0 : pick(random, 1, 9));
    const a = answer + b;
    // For 57 − 50 the first wrong answer is 52, which takes away 5 units instead of 5 tens. `a +
    // b` is the result of the wrong operation.
    return {
      helpId: tensHelp,
      params: { a, b, answer },
      data: `${a} − ${b}`,
      ...withDistractors(answer, [a - b / 10, answer + 10, answer - 10, a + b, answer + 1]),
    };
  },

  missing_tens: (caseId, random) => {
    const b = 10 * pick(random, 2, 5);
    const a = 10 * pick(random, 1, 9 - b / 10) + pick(random, 1, 9);
    const total = a + b;
    // `other` is the known number next to the box or after the equals sign. Adding it to the total
    // gives the mistake of adding both visible numbers: 34 + □ = 64 leads to 98 instead of 30.
    const [answer, other] = caseId === 'unknown-first' ? [a, b] : [b, a];
    return {
      helpId: tensHelp,
      params: { a, b, total, answer },
      data: { add: `${a} + □ = ${total}`, subtract: `${total} − □ = ${a}`, 'unknown-first': `□ + ${b} = ${total}` }[
        caseId
      ],
      ...withDistractors(answer, [total + other, answer + 10, answer - 10, answer / 10, answer + 1]),
    };
  },

  tens_story: (storyContext, random) => {
    const joins = storyContext === 'marbles' || storyContext === 'pages';
    const b = 10 * pick(random, 2, 5);
    // For the stories that subtract, `a` starts from `b`, so taking away leaves at least 11. With
    // b = 30, `a` runs from 11 to 69 when joining and from 41 to 99 when taking away, so no number
    // in the calculation passes 99.
    const a = (joins ? 0 : b) + 10 * pick(random, 1, 9 - b / 10) + pick(random, 1, 9);
    const [answer, opposite] = joins ? [a + b, a - b] : [a - b, a + b];
    return {
      helpId: joins ? tensHelp : 'as3-cross-story',
      params: { storyContext, a, b, answer },
      ...withDistractors(answer, [opposite, answer + 10, answer - 10, answer + 1]),
    };
  },
});

// Two-digit numbers without carrying

const twoDigitHelp = 'as3-two-digit';

type PairSize = 'small' | 'general' | 'hundreds';

/** Two numbers that add up without a carry. The explanation works out 43 + 25, so practice never asks it. */
function noCarryPair(size: PairSize, random: RandomSource): readonly [number, number] {
  // The first number takes at most one ten less than the allowed sum of tens, which leaves at
  // least one for the second. Small pairs add up to 59 at most, the others to 99.
  const [mostTens, tensSum] = size === 'small' ? [4, 5] : [8, 9];
  const [x, y] = drawUntil(
    () => {
      const tens = pick(random, 1, mostTens);
      const otherTens = pick(random, 1, Math.max(1, tensSum - tens));
      const units = pick(random, 1, 8);
      // Keeps the sum of the units at 9 or less, which is what rules out a carry: 6 units leave 1
      // to 3 for the other number.
      const otherUnits = pick(random, 1, 9 - units);
      return [10 * tens + units, 10 * otherTens + otherUnits] as const;
    },
    (pair) => !(pair.includes(43) && pair.includes(25)),
  );
  // Scaling comes after the filter, so the pair 430 and 250 is ruled out along with 43 and 25.
  return size === 'hundreds' ? [10 * x, 10 * y] : [x, y];
}

const buildTwoDigit = groupBuilder(addSubtractModels.twoDigit, {
  add_two: (size, random) => {
    const [a, b] = noCarryPair(size, random);
    // `one` is the value of the last digit that counts. The first wrong answer leaves out that
    // part of `b`: 34 + 25 gives 54 instead of 59, and 340 + 250 gives 540 instead of 590.
    const one = size === 'hundreds' ? 10 : 1;
    const answer = a + b;
    return {
      helpId: twoDigitHelp,
      params: { a, b, answer },
      data: formatNumber(`${a} + ${b}`),
      ...withDistractors(answer, [answer - (b % (10 * one)), answer - 10 * one, answer + 10 * one, answer + one]),
    };
  },

  subtract_two: (size, random) => {
    // The pair serves as result and subtrahend. Because those two add up without a carry, `a − b`
    // needs no borrowing: 33 and 25 give 58 − 25 = 33. Forgetting the units of `b` leads to 38.
    const [answer, b] = noCarryPair(size, random);
    const one = size === 'hundreds' ? 10 : 1;
    const a = answer + b;
    return {
      helpId: twoDigitHelp,
      params: { a, b, answer },
      data: formatNumber(`${a} − ${b}`),
      ...withDistractors(answer, [answer + (b % (10 * one)), answer + 10 * one, answer - 10 * one, answer - one]),
    };
  },

  missing_two: (caseId, random) => {
    const [a, b] = noCarryPair('general', random);
    const total = a + b;
    // Here `unknown-first` asks for the number before the minus sign, so its answer is the total
    // and its typical mistake is to subtract again. In the other two cases the mistake is to add
    // the two visible numbers.
    const [answer, opposite] = caseId === 'unknown-first' ? [total, a - b] : [b, total + a];
    return {
      helpId: twoDigitHelp,
      params: { a, b, total, answer },
      data: { add: `${a} + □ = ${total}`, subtract: `${total} − □ = ${a}`, 'unknown-first': `□ − ${b} = ${a}` }[caseId],
      ...withDistractors(answer, [opposite, answer + 10, answer - 10, answer + 1]),
    };
  },

  check_operation: (caseId, random) => {
    // The larger number goes first so that the difference is positive. Equal numbers would make
    // two wrong choices the same, `sum + a` and `sum + b`. A double such as 46 and 23 would make
    // the check of 46 − 23 = 23 identical to the operation it checks.
    const [a, b] = drawUntil(
      () => {
        const [x, y] = noCarryPair('general', random);
        return [Math.max(x, y), Math.min(x, y)] as const;
      },
      ([larger, smaller]) => larger !== smaller && larger !== 2 * smaller,
    );
    const sum = a + b;
    const difference = a - b;
    // Both helpers compute their result, so the wrong choices are true statements too; they are
    // wrong only because they do not check the operation shown. For 58 − 25 = 33 the right choice
    // is 58 − 33 = 25, beside 58 + 25 = 83, 58 + 33 = 91 and 33 + 33 = 66.
    const plus = (x: number, y: number) => `${x} + ${y} = ${x + y}`;
    const minus = (x: number, y: number) => `${x} − ${y} = ${x - y}`;
    return {
      helpId: twoDigitHelp,
      params: { a, b },
      ...(caseId === 'subtraction'
        ? {
            data: minus(a, b),
            ...completeChoices(minus(a, difference), [plus(a, b), plus(a, difference), plus(difference, difference)]),
          }
        : { data: plus(a, b), ...completeChoices(minus(sum, b), [minus(a, b), plus(sum, b), plus(sum, a)]) }),
    };
  },
});

// Crossing the hundred and the thousand

const crossHelp = 'as3-cross';

/** Two digits that add up to more than 10. The explanation works with 7 and 7, so practice never does. */
function crossingDigits(random: RandomSource): readonly [number, number] {
  const first = pick(random, 3, 9);
  // The lower limit makes the sum at least 11: after a 3 only 8 or 9 can follow.
  if (first !== 7) return [first, pick(random, 11 - first, 9)];
  // Draws one of five places and skips 7 by moving 7 and 8 up to 8 and 9. The result is 4, 5, 6, 8
  // or 9 with no second draw.
  const second = pick(random, 4, 8);
  return [first, second < 7 ? second : second + 1];
}

const buildCross = groupBuilder(addSubtractModels.cross, {
  add_cross: (caseId, random) => {
    const [first, second] = crossingDigits(random);
    const one = caseId === 'hundreds' ? 100 : 10;
    const [a, b] = [first * one, second * one];
    const answer = a + b;
    // Drops the new hundred or thousand: 80 + 50 gives 30 instead of 130. The answers ten times
    // too large or too small, 1300 and 13, are mistakes with the zeros.
    const forgetsTen = answer - 10 * one;
    return {
      helpId: crossHelp,
      params: { a, b, answer },
      data: formatNumber(`${a} + ${b}`),
      ...withDistractors(answer, [10 * answer, answer / 10, forgetsTen, answer + one]),
    };
  },

  subtract_cross: (caseId, random) => {
    const [first, second] = crossingDigits(random);
    const one = caseId === 'hundreds' ? 100 : 10;
    // As the two digits pass 10, subtracting always goes back over the hundred or thousand: 8 and
    // 5 give 130 − 50 = 80.
    const [answer, b] = [first * one, second * one];
    const a = answer + b;
    return {
      helpId: crossHelp,
      params: { a, b, answer },
      data: formatNumber(`${a} − ${b}`),
      ...withDistractors(answer, [answer + 10 * one, 10 * answer, answer / 10, answer - one]),
    };
  },

  /** Subtraction shows ten times the recorded numbers. */
  missing_cross: (caseId, random) => {
    const [first, second] = crossingDigits(random);
    const [a, b] = [10 * first, 10 * second];
    const sum = a + b;
    // The scale reaches the answer and the text but not `a`, `b` and `sum`. With 8 and 5, `add`
    // shows 80 + □ = 130 with answer 50, while `subtract` records the same three numbers, shows 1
    // 300 − □ = 800 and has the answer 500.
    const scale = caseId === 'subtract' ? 10 : 1;
    const answer = b * scale;
    return {
      helpId: crossHelp,
      params: { a, b, sum, answer },
      data: caseId === 'add' ? `${a} + □ = ${sum}` : formatNumber(`${10 * sum} − □ = ${10 * a}`),
      ...withDistractors(answer, [answer + 10 * scale, 10 * answer, answer / 10, answer - 10 * scale]),
    };
  },

  cross_story: (storyContext, random): ModelDraw => {
    const [first, second] = crossingDigits(random);
    // `a` is the whole and `b` and `c` its parts. Bakery and library give the whole and one part
    // and ask for the other; the remaining stories give both parts and ask for the whole.
    const [a, b, c] = [10 * (first + second), 10 * second, 10 * first];
    const helpId = 'as3-cross-story';
    return storyContext === 'bakery' || storyContext === 'library'
      ? { helpId, params: { storyContext, a, b, answer: c }, ...withDistractors(c, [a + b, c + 10, c - 10, b]) }
      : {
          helpId,
          params: { storyContext, b, c, answer: a },
          ...withDistractors(a, [Math.abs(c - b), a + 10, a - 10, c]),
        };
  },
});

/**
 * Has to stand below the builders, because a `const` cannot be read before its own line has run.
 */
const unit: PracticeUnit<AddSubtractGroup> = {
  epigraphId,
  modelPrefix: 'grade3_as_',
  incorrectFeedback: 'Revisa el cálculo con calma.',
  skills: addSubtractSkills,
  models: addSubtractModels,
  builders: { tens: buildTens, twoDigit: buildTwoDigit, cross: buildCross, mass: buildMass },
  recordsNumberTexts: true,
};
