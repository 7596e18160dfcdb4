/** Grade 2 practice of making ten and of the numbers to 100. */
import { oneOf, pick } from '../../core/making/generator-helpers';
import { completeChoices, groupBuilder, signChoices } from '../../core/making/practice-unit';
import { countedPlaces } from '../../core/numbers/number-format';
import type { RandomSource } from '../../core/numbers/seeded-random';
import { numberChoices, sumQuestion } from './number-questions';

// Making ten

export const makeTenModels = {
  complete_ten: ['ten', 'decompose', 'subtract'],
  ten_pair: ['pairs', 'close', 'three'],
  add_within_ten: ['add', 'subtract', 'three-terms'],
  missing_within_ten: ['add', 'subtract', 'minuend'],
} as const;

export const buildMakeTen = groupBuilder(makeTenModels, {
  complete_ten(caseId, random) {
    const helpId = 'as2-make-ten';
    if (caseId === 'ten') {
      const a = pick(random, 1, 9);
      // The traps are repeating the shown number and adding it to ten: for 3 + □ = 10 the answer
      // is 7 and the traps are 3 and 13.
      return sumQuestion({ helpId, values: { a }, data: `${a} + □ = 10`, answer: 10 - a, traps: [a, 10 + a] });
    }
    if (caseId === 'decompose') {
      const total = pick(random, 4, 9);
      // Stopping at total − 1 keeps the missing part at 1 or more.
      const a = pick(random, 1, total - 1);
      const data = `${total} = ${a} + □`;
      const traps = [total + a, a];
      return sumQuestion({ helpId: 'as2-within-ten', values: { total, a }, data, answer: total - a, traps });
    }
    // Here the answer is drawn and the shown result derived: 6 gives "10 − □ = 4". The trap 14
    // comes from adding 4 to 10, the trap 4 from copying it. The values stay empty because the
    // answer is recorded anyway.
    const answer = pick(random, 1, 9);
    const rest = 10 - answer;
    return sumQuestion({ helpId, values: {}, data: `10 − □ = ${rest}`, answer, traps: [20 - answer, rest] });
  },

  ten_pair(caseId, random) {
    const helpId = 'as2-make-ten';
    if (caseId === 'three') {
      const a = pick(random, 1, 4);
      // The upper bound 8 − a leaves at least 2 for c.
      const b = pick(random, 1, 8 - a);
      const c = 10 - a - b;
      // Four of these sums come to 11 or 12 whatever is drawn. The third comes to 9, except when b
      // is 1: then it equals the right answer and only the other four are wrong.
      const wrong = [
        [a, b, c + 1],
        [a, b + 1, c + 1],
        [a, Math.max(1, b - 1), c],
        [a + 1, b, c],
        [a, b + 2, c],
      ];
      return { helpId, params: { a, b, c }, ...completeChoices(sumText([a, b, c]), wrong.map(sumText)) };
    }
    const a = pick(random, 1, 9);
    const b = 10 - a;
    // For the close case with a = 4 the candidates begin 4 + 5, 7 + 4, 5 + 4, 3 + 8. The third
    // repeats the first in another order, so differentPairs removes it.
    const wrong = caseId === 'close' ? pairsNearTen(a, b) : pairsFarFromTen(a, b);
    return { helpId, params: { a }, ...completeChoices(sumText([a, b]), differentPairs(wrong).map(sumText)) };
  },

  add_within_ten(caseId, random) {
    const helpId = 'as2-within-ten';
    if (caseId === 'three-terms') {
      const a = pick(random, 1, 9);
      const c = pick(random, 2, 9);
      // The first two terms make ten, hence the answer 10 + c. The trap a + c forgets the middle
      // term.
      const data = sumText([a, 10 - a, c]);
      return sumQuestion({ helpId, values: { a, c }, data, answer: 10 + c, traps: [a + c] });
    }
    const a = pick(random, 2, 8);
    // The bound 10 − a keeps the sum within ten. Both cases share the same draw: 3 and 5 give
    // either "3 + 5" or "8 − 5". The trap a − b is negative when b is larger, and numberChoices
    // drops it then.
    const b = pick(random, 1, 10 - a);
    const values = { a, b };
    return caseId === 'add'
      ? sumQuestion({ helpId, values, data: `${a} + ${b}`, answer: a + b, traps: [a - b] })
      : sumQuestion({ helpId, values, data: `${a + b} − ${b}`, answer: a, traps: [a + 2 * b] });
  },

  missing_within_ten(caseId, random) {
    const total = pick(random, 5, 10);
    const part = pick(random, 1, total - 1);
    const other = total - part;
    // All three texts are built and the case picks one. With total 8 and part 3 they are "3 + □ =
    // 8", "8 − □ = 3" and "□ − 5 = 3", and the trap is 11.
    const { data, answer } = {
      add: { data: `${part} + □ = ${total}`, answer: other },
      subtract: { data: `${total} − □ = ${part}`, answer: other },
      minuend: { data: `□ − ${other} = ${part}`, answer: total },
    }[caseId];
    return sumQuestion({ helpId: 'as2-within-ten', values: { total, part }, data, answer, traps: [total + part] });
  },
});

type Pair = readonly [number, number];

/** They add up to 9 or 11. */
function pairsNearTen(a: number, b: number): Pair[] {
  // The sums hold only because a + b is 10. Some terms turn negative near the ends of the range: a
  // = 9 makes 8 − a equal −1. Enough candidates are listed to leave three after differentPairs has
  // removed those.
  return [
    [a, b - 1],
    [b + 1, a],
    [a + 1, 8 - a],
    [a - 1, 12 - a],
    [a + 2, 7 - a],
  ];
}

/** They add up to 7, 8, 12 or 13. */
function pairsFarFromTen(a: number, b: number): Pair[] {
  // The long list is needed at the edge: for a = 9 and b = 1 four pairs contain a negative number,
  // and just 9 + 3, 4 + 9 and 8 + 4 remain.
  return [
    [a, b - 3],
    [b - 2, a],
    [a, b + 2],
    [b + 3, a],
    [a + 1, 7 - a],
    [a - 1, 13 - a],
    [a + 2, 6 - a],
  ];
}

/** Without negative numbers, and with the same two numbers only once, in whichever order. */
function differentPairs(pairs: readonly Pair[]): Pair[] {
  const usable = pairs.filter((pair) => Math.min(...pair) >= 0);
  // Each pair is compared with the earlier ones only, so the first of two equal pairs stays and
  // the order of preference is kept. Zero is allowed as a term.
  return usable.filter(
    ([x, y], index) => !usable.slice(0, index).some(([p, q]) => (p === x && q === y) || (p === y && q === x)),
  );
}

function sumText(terms: readonly number[]): string {
  return terms.join(' + ');
}

// Numbers to 100

export const numbersModels = {
  tens_units: ['tens-only', 'both', 'words'],
  neighbors: ['inside', 'cross-ten', 'edge'],
  compare: ['different-tens', 'swapped', 'same-tens'],
  next_ten: ['tens', 'other', 'back'],
} as const;

export const buildNumbers = groupBuilder(numbersModels, {
  tens_units(caseId, random) {
    const tens = pick(random, caseId === 'words' ? 1 : 2, 9);
    const units = caseId === 'tens-only' ? 0 : pick(random, 1, 9);
    const value = 10 * tens + units;
    // The units are named before the tens on purpose of the task: 4 units and 3 tens read from
    // left to right give 43 instead of 34, which is the first wrong answer below.
    const words = `${countedPlaces(units, 'unidad')} y ${countedPlaces(tens, 'decena')}`;
    return {
      helpId: 'as2-numbers',
      params: { tens, units, value, ...(caseId === 'words' ? { words } : {}) },
      ...(caseId === 'words' ? {} : { earlyVisual: { kind: 'tens-units', tens, units } }),
      ...numberChoices(value, [10 * units + tens, tens + units, value + 10, value - 10, value + 1], 1),
    };
  },

  neighbors(caseId, random) {
    const value = drawNeighbored(caseId, random);
    const text = (before: number, after: number) => `Antes: ${before}\nDespués: ${after}`;
    // The wrong texts swap before and after, step by ten on both sides, or step by ten only after
    // the number.
    const wrong = [text(value + 1, value - 1), text(value - 10, value + 10), text(value - 1, value + 10)];
    return {
      helpId: 'as2-neighbors',
      params: { value },
      data: String(value),
      ...completeChoices(text(value - 1, value + 1), wrong),
    };
  },

  compare(caseId, random) {
    const [first, second] = drawCompared(caseId, random);
    return {
      helpId: 'as2-compare',
      params: { first, second },
      data: `${first} □ ${second}`,
      ...signChoices(first, second),
    };
  },

  next_ten(caseId, random) {
    const step = caseId === 'back' ? -10 : 10;
    // The ranges keep the sequence and its traps from 10 to 100. Forward from 60 the answer is 90
    // and the overshooting trap 100; backward from 50 they are 20 and 10. The other trap moves by
    // one instead of ten: 100; 90; 80 gives 79 instead of 70.
    const tens = 10 * (caseId === 'back' ? pick(random, 5, 10) : pick(random, 1, caseId === 'tens' ? 6 : 5));
    const start = tens + (caseId === 'other' ? pick(random, 1, 9) : 0);
    const third = start + 2 * step;
    return sumQuestion({
      helpId: 'as2-tens',
      values: { start, step },
      data: `${start}; ${start + step}; ${third}; □`,
      answer: start + 3 * step,
      traps: [third + Math.sign(step), start + 4 * step],
    });
  },
});

/**
 * Inside, the units 2 to 8 keep both neighbors in the same ten. Across a ten, the units are 9,
 * whose successor starts a new ten, or 0, whose predecessor lies in the one before.
 */
function drawNeighbored(caseId: 'inside' | 'cross-ten' | 'edge', random: RandomSource): number {
  if (caseId === 'edge') return oneOf(random, [99, 11, 10, 90]);
  const tens = 10 * pick(random, caseId === 'inside' ? 1 : 2, 9);
  return tens + (caseId === 'inside' ? pick(random, 2, 8) : oneOf(random, [9, 0]));
}

function drawCompared(caseId: 'different-tens' | 'swapped' | 'same-tens', random: RandomSource): Pair {
  const tens = pick(random, 1, 9);
  if (caseId === 'swapped') {
    const drawn = pick(random, 1, 9);
    // Equal digits would make both numbers the same, so the digit moves on by one and wraps from 9
    // to 1: drawing 9 twice gives 91 and 19.
    const units = drawn === tens ? (tens % 9) + 1 : drawn;
    return [10 * tens + units, 10 * units + tens];
  }
  const first = 10 * tens + pick(random, 0, 9);
  // One draw in five forces equal numbers, so that "=" is the right sign often enough to matter;
  // the remaining draws may also happen to agree.
  if (caseId === 'same-tens') return [first, pick(random, 0, 4) === 0 ? first : 10 * tens + pick(random, 0, 9)];
  // Moving on by 1 to 8 places in a circle of nine cannot return to the same tens digit, and the
  // result stays from 1 to 9: 9 moved by 1 gives 1.
  const otherTens = ((tens - 1 + pick(random, 1, 8)) % 9) + 1;
  return [first, 10 * otherTens + pick(random, 0, 9)];
}
