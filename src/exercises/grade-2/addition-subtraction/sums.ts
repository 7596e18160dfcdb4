/** Grade 2 practice of adding and subtracting to 100, within a ten and across it. */
import { drawUntil, pick } from '../../core/making/generator-helpers';
import { completeChoices, groupBuilder, type ModelDraw } from '../../core/making/practice-unit';
import type { RandomSource } from '../../core/numbers/seeded-random';
import { numberChoices, sumQuestion } from './number-questions';

// Adding and subtracting within the same ten

export const noCrossModels = {
  add_no_cross: ['teen', 'two-digit', 'one-first'],
  subtract_no_cross: ['teen', 'two-digit', 'to-ten'],
  missing_no_cross: ['add', 'subtract', 'minuend'],
  commutative: ['teen', 'two-digit'],
} as const;

export const buildNoCross = groupBuilder(noCrossModels, {
  add_no_cross(caseId, random) {
    const { big, small } = drawWithinTen(caseId, random);
    // Putting the small number first changes only the text; the recorded values and the answer
    // stay the same.
    const data = caseId === 'one-first' ? `${small} + ${big}` : `${big} + ${small}`;
    return sumQuestion({
      helpId: 'as2-no-cross',
      values: { big, small },
      data,
      answer: big + small,
      traps: [big - small],
    });
  },

  subtract_no_cross(caseId, random) {
    const { big, units } = drawWithinTen(caseId, random);
    // Taking at most the units keeps the result in the same ten. The to-ten case takes all of
    // them: 47 − 7 = 40.
    const subtrahend = caseId === 'to-ten' ? units : pick(random, 1, units);
    return sumQuestion({
      helpId: 'as2-no-cross',
      values: { big, subtrahend },
      data: `${big} − ${subtrahend}`,
      answer: big - subtrahend,
      traps: [big + subtrahend],
    });
  },

  missing_no_cross(caseId, random) {
    const { big, small } = drawWithinTen(caseId, random);
    const total = big + small;
    // With big 43 and small 5 the subtract case shows "48 − □ = 43". Its traps are 8, the units of
    // the total, and 15, the answer with a ten too many.
    const { data, answer, traps } = {
      add: { data: `${big} + □ = ${total}`, answer: small, traps: [total % 10, small + 10] },
      subtract: { data: `${total} − □ = ${big}`, answer: small, traps: [total % 10, small + 10] },
      minuend: { data: `□ − ${small} = ${big}`, answer: total, traps: [big - small, total + 10] },
    }[caseId];
    const values = { big, small, total };
    // Turning offersShown off removes from the wrong answers the numbers visible in the
    // expression, here 48 and 43, even when a trap or near miss produces them.
    return sumQuestion({ helpId: 'as2-no-cross-missing', values, data, answer, traps, offersShown: false });
  },

  commutative(caseId, random) {
    const { big, small } = drawWithinTen(caseId, random);
    // The options are expressions rather than numbers, so they go straight to completeChoices. The
    // wrong ones change the sign or repeat one of the two numbers.
    const wrong = [`${big} − ${small}`, `${small} + ${small}`, `${big} + ${big}`];
    return {
      helpId: 'as2-no-cross',
      params: { big, small },
      data: `${big} + ${small}`,
      ...completeChoices(`${small} + ${big}`, wrong),
    };
  },
});

/** A number of two digits, and one that can be added to it without reaching the next ten. */
function drawWithinTen(caseId: string, random: RandomSource) {
  const tens = caseId === 'teen' ? 1 : pick(random, 2, 9);
  // Units stop at 8 so that at least 1 can still be added: 43 allows 1 to 6, and 48 only 1. The
  // small number is drawn even for subtract_no_cross, which ignores it; leaving that draw out
  // would shift the later draws of a seeded source.
  const units = pick(random, 1, 8);
  return { big: 10 * tens + units, units, small: pick(random, 1, 9 - units) };
}

// Adding across ten

export const crossAddModels = {
  add_cross: ['nine', 'eight-seven', 'any'],
  split_ten: ['nine', 'eight-seven', 'any'],
  missing_cross_add: ['nine', 'general', 'first'],
  three_addends: ['ten-first', 'ten-last', 'ten-split'],
} as const;

export const buildCrossAdd = groupBuilder(crossAddModels, {
  add_cross(caseId, random) {
    const [a, b] = drawAcrossTen(caseId, random);
    const data = `${a} + ${b}`;
    // The trap loses the ten that was crossed: 8 + 7 gives 5 instead of 15.
    return sumQuestion({ helpId: 'as2-cross-add', values: { a, b }, data, answer: a + b, traps: [a + b - 10] });
  },

  split_ten(caseId, random) {
    const [a, b] = drawAcrossTen(caseId, random);
    // The second number is split at the ten: 8 + 7 = 8 + 2 + □ leaves 5. Since drawAcrossTen
    // returns a sum above 10, the rest is at least 1. Both 7 and 2 are offered as wrong answers
    // although the expression shows them.
    const toTen = 10 - a;
    const rest = b - toTen;
    return {
      helpId: 'as2-cross-add',
      params: { a, b, rest },
      data: `${a} + ${b} = ${a} + ${toTen} + □`,
      ...numberChoices(rest, [b, toTen, rest + 1, rest - 1, rest + 2]),
    };
  },

  missing_cross_add(caseId, random) {
    const [a, b] = drawAcrossTen(caseId, random);
    const sum = a + b;
    // The traps depend on which addend is visible. For 8 + □ = 15 the answer is 7, and the traps
    // are 2, what 8 lacks to ten, and 5, what 15 has beyond it.
    const [shown, answer] = caseId === 'first' ? [b, a] : [a, b];
    return sumQuestion({
      helpId: 'as2-cross-add-missing',
      values: { a, b, sum },
      data: caseId === 'first' ? `□ + ${b} = ${sum}` : `${a} + □ = ${sum}`,
      answer,
      traps: [10 - shown, sum - 10],
      offersShown: false,
    });
  },

  three_addends(caseId, random) {
    const x = pick(random, 1, 9);
    const y = pick(random, 2, 9);
    // In each order x and 10 − x make ten, so the answer is 10 + y. With x = 3 and y = 5 the
    // ten-last case shows 5 + 3 + 7. No traps are given, so the wrong answers are the near misses
    // 16, 14 and 25.
    const terms = { 'ten-first': [x, 10 - x, y], 'ten-last': [y, x, 10 - x], 'ten-split': [x, y, 10 - x] }[caseId];
    return sumQuestion({
      helpId: 'as2-cross-add',
      values: { terms: terms.join(',') },
      data: terms.join(' + '),
      answer: 10 + y,
    });
  },
});

/** Two numbers of one digit that add up to more than 10. */
function drawAcrossTen(caseId: string, random: RandomSource): readonly [number, number] {
  const a = caseId === 'nine' ? 9 : caseId === 'eight-seven' ? pick(random, 7, 8) : pick(random, 4, 7);
  // The lower bound 11 − a guarantees a sum of at least 11: 4 needs 7 to 9, while 9 allows 2 to 9.
  return [a, pick(random, 11 - a, 9)];
}

// Subtracting across ten

export const crossSubtractModels = {
  subtract_cross: ['nine', 'general', 'small-result'],
  split_subtract: ['nine', 'general', 'small-result'],
  missing_cross_subtract: ['result', 'subtrahend', 'minuend'],
  three_subtract: ['ten-first', 'ten-last', 'ten-split'],
} as const;

export const buildCrossSubtract = groupBuilder(crossSubtractModels, {
  subtract_cross(caseId, random) {
    const { minuend, subtrahend, result } = drawBackAcrossTen(caseId, random);
    return sumQuestion({
      helpId: differenceHelp(minuend),
      values: { minuend, subtrahend },
      data: `${minuend} − ${subtrahend}`,
      answer: result,
      traps: [10 - result, result + 10],
    });
  },

  split_subtract(caseId, random) {
    // The least minuend of 11 matters here: from 10 the first step would be "− 0" and there would
    // be nothing to split.
    const { minuend, subtrahend } = drawBackAcrossTen(caseId, random, 11);
    const toTen = minuend - 10;
    return splitSubtraction('as2-cross-subtract', minuend, subtrahend, toTen);
  },

  missing_cross_subtract(caseId, random) {
    const { minuend, subtrahend, result } = drawBackAcrossTen(caseId, random);
    // For 13 − 5 = 8 with the subtrahend hidden, the traps are 3, the units of 13, and 2, the gap
    // from 8 to ten. With the minuend hidden, subtracting instead of adding is a trap only if it
    // gives a positive number, as 9 − 3 does.
    const { data, answer, traps } = {
      result: { data: `${minuend} − ${subtrahend} = □`, answer: result, traps: [minuend + subtrahend] },
      subtrahend: { data: `${minuend} − □ = ${result}`, answer: subtrahend, traps: [minuend - 10, 10 - result] },
      minuend: {
        data: `□ − ${subtrahend} = ${result}`,
        answer: minuend,
        traps: result > subtrahend ? [result - subtrahend] : [],
      },
    }[caseId];
    const values = { minuend, subtrahend };
    const helpId = caseId === 'result' ? differenceHelp(minuend) : 'as2-cross-subtract-missing';
    return sumQuestion({ helpId, values, data, answer, traps, offersShown: false });
  },

  three_subtract(caseId, random) {
    // The trap adds the third number instead of subtracting it: 15 − 2 − 4 is 9, but 15 − 2 + 4 is
    // 17.
    const [first, second, third] = drawTwiceSubtracted(caseId, random);
    return sumQuestion({
      helpId: 'as2-cross-subtract',
      values: { terms: `${first},${second},${third}` },
      data: `${first} − ${second} − ${third}`,
      answer: first - second - third,
      traps: [first - second + third],
    });
  },
});

/** From 10 itself there is no ten to cross. */
function differenceHelp(minuend: number): string {
  return minuend === 10 ? 'as2-make-ten' : 'as2-cross-subtract';
}

/** A subtraction from 10 to 18 with a result below 10. */
function drawBackAcrossTen(caseId: string, random: RandomSource, leastMinuend = 10) {
  return drawUntil(
    () => {
      const subtrahend = caseId === 'nine' ? 9 : pick(random, 3, 9);
      // The units of the minuend stay below the subtrahend, which forces the result under 10: with
      // 7 the minuend runs from 10 to 16.
      const minuend = 10 + pick(random, 0, subtrahend - 1);
      return { minuend, subtrahend, result: minuend - subtrahend };
    },
    ({ minuend, result }) => minuend >= leastMinuend && (caseId !== 'small-result' || result <= 4),
  );
}

function drawTwiceSubtracted(
  caseId: 'ten-first' | 'ten-last' | 'ten-split',
  random: RandomSource,
): readonly [number, number, number] {
  const units = pick(random, 2, 9);
  if (caseId === 'ten-split') {
    // The second number stops short of the ten and the third goes past it: 15 − 2 leaves 13, so
    // the third must be 4 or more. The final result is still at least 2.
    const second = pick(random, 1, units - 1);
    return [10 + units, second, pick(random, units - second + 1, 9)];
  }
  const other = pick(random, 1, 9);
  // In both orders the units are taken away in full, so the answer is 10 − other, from 1 to 9.
  return caseId === 'ten-first' ? [10 + units, units, other] : [10 + units, other, units];
}

/** "13 − 5 = 13 − 3 − □": first down to the ten, then the rest. */
function splitSubtraction(helpId: string, minuend: number, subtrahend: number, toTen: number): ModelDraw {
  // Callers must pass a subtrahend greater than toTen, or nothing would be left to ask for. The
  // long list of wrong answers serves small rests: for 12 − 3 the rest is 1, and the first five
  // candidates give only 3 and 2 as different usable numbers, so rest + 3 = 4 is needed.
  const rest = subtrahend - toTen;
  return {
    helpId,
    params: { minuend, subtrahend, rest },
    data: `${minuend} − ${subtrahend} = ${minuend} − ${toTen} − □`,
    ...numberChoices(rest, [subtrahend, toTen, rest + 1, rest - 1, rest + 2, rest + 3, rest + 4], 1),
  };
}

// Two-digit numbers across a ten

export const twoDigitModels = {
  add_two_cross: ['to-ten', 'cross', 'one-first'],
  subtract_two_cross: ['from-ten', 'cross', 'small-tens'],
  missing_two_cross: ['to-ten', 'add', 'subtract'],
  split_two: ['add', 'subtract', 'middle'],
} as const;

export const buildTwoDigit = groupBuilder(twoDigitModels, {
  add_two_cross(caseId, random) {
    const { big, units } = drawTwoDigit(random);
    // 10 − units ends exactly on the next ten, as in 46 + 4 = 50; from 11 − units on the sum
    // passes it, as in 46 + 5.
    const small = caseId === 'to-ten' ? 10 - units : pick(random, 11 - units, 9);
    return sumQuestion({
      helpId: 'as2-two-digit',
      values: { big, small },
      data: caseId === 'one-first' ? `${small} + ${big}` : `${big} + ${small}`,
      answer: big + small,
      traps: [big + small - 10],
    });
  },

  subtract_two_cross(caseId, random) {
    const { minuend, subtrahend } = drawUntil(
      () => {
        // Only the round ten is used; the units drawn with it are dropped and drawn anew below, in
        // a range that suits subtraction.
        const { tens } = drawTwoDigit(random);
        if (caseId === 'from-ten') return { minuend: tens, subtrahend: pick(random, 2, 9) };
        const units = pick(random, 0, 5);
        // The subtrahend exceeds the units, so the ten must be broken: 43 allows 4 to 9. Units of
        // at most 5 leave several subtrahends to choose from.
        return { minuend: tens + units, subtrahend: pick(random, units + 1, 9) };
      },
      (drawn) => caseId !== 'small-tens' || drawn.minuend < 40,
    );
    const answer = minuend - subtrahend;
    return sumQuestion({
      helpId: 'as2-two-digit',
      values: { minuend, subtrahend },
      data: `${minuend} − ${subtrahend}`,
      answer,
      traps: [caseId === 'from-ten' ? minuend + subtrahend : answer + 10],
    });
  },

  missing_two_cross(caseId, random) {
    const helpId = 'as2-two-digit-missing';
    if (caseId === 'subtract') {
      // Nothing of one digit takes a number that ends in 9 below its ten.
      const { big, units } = drawUntil(
        () => drawTwoDigit(random),
        (drawn) => drawn.units < 9,
      );
      // For 54 − □ = 47 the answer is 7. The trap 4 stops at the ten, and 17 has a ten too many.
      const subtrahend = pick(random, units + 1, 9);
      return sumQuestion({
        helpId,
        values: { minuend: big, subtrahend },
        data: `${big} − □ = ${big - subtrahend}`,
        answer: subtrahend,
        traps: [units, subtrahend + 10],
        offersShown: false,
      });
    }
    const { big, units } = drawTwoDigit(random);
    const small = caseId === 'to-ten' ? 10 - units : pick(random, 11 - units, 9);
    // The least of 1 keeps 0 from being offered: 59 + □ = 60 has the answer 1, and the near miss
    // one below it would be 0.
    return sumQuestion({
      helpId,
      values: { big, small },
      data: `${big} + □ = ${big + small}`,
      answer: small,
      traps: [caseId === 'to-ten' ? units : small + 10],
      least: 1,
      offersShown: false,
    });
  },

  split_two(caseId, random) {
    const helpId = 'as2-two-digit';
    const { big, tens, units } = drawTwoDigit(random);
    if (caseId === 'subtract') {
      const toTen = pick(random, 1, 6);
      // The minuend is built from the round ten and toTen, not from big, because units up to 6
      // leave room for a larger subtrahend: 46 − 8 = 46 − 6 − □ gives 2.
      return splitSubtraction(helpId, tens + toTen, pick(random, toTen + 1, 9), toTen);
    }
    const small = pick(random, 11 - units, 9);
    const toTen = 10 - units;
    const rest = small - toTen;
    // The two cases hide different halves of the same split. 47 + 5 becomes "47 + 3 + □" with the
    // answer 2, or "47 + □ + 2" with the answer 3. The visible half is offered as a wrong answer.
    const [answer, other] = caseId === 'add' ? [rest, toTen] : [toTen, rest];
    const split = caseId === 'add' ? `${toTen} + □` : `□ + ${rest}`;
    return {
      helpId,
      params: { big, small, answer },
      data: `${big} + ${small} = ${big} + ${split}`,
      ...numberChoices(answer, [small, other, answer + 1, answer + 2, answer - 1]),
    };
  },
});

/**
 * Tens up to 80 keep big at 89 or less, so adding one digit stays within 98. Units from 3 up leave
 * at least 8 and 9 as numbers that cross the ten. The tens are drawn before the units; swapping
 * them would change what a seeded source produces.
 */
function drawTwoDigit(random: RandomSource) {
  const tens = 10 * pick(random, 2, 8);
  const units = pick(random, 3, 9);
  return { tens, units, big: tens + units };
}
