/** Grade 6 exercises on the number line: a marked number, and how many numbers lie between two. */
import { coin, formatNumber, pick, wholeNumberLine } from '../../core/making/generator-helpers';
import { groupBuilder, withDistractors } from '../../core/making/practice-unit';
import type { RandomSource } from '../../core/numbers/seeded-random';

export const numberLineModels = {
  number_line: ['step-ten', 'step-hundred', 'step-two-or-five'],
  naturals_between: ['tens', 'general', 'large'],
} as const;

export const buildNumberLine = groupBuilder(numberLineModels, {
  number_line: (caseId, random) => {
    // Each step is a function so that just the chosen one runs. The coin is therefore tossed for
    // `step-two-or-five` alone, and the other cases use up no draw.
    const step = {
      'step-ten': () => 10,
      'step-hundred': () => 100,
      'step-two-or-five': () => (coin(random) ? 5 : 2),
    }[caseId]();
    // A multiple of ten steps, so the line begins and ends on round numbers: step 10 and a pick of
    // 40 would lie outside the range, while a pick of 4 gives 400 to 500.
    const start = 10 * step * pick(random, caseId === 'step-hundred' ? 2 : 3, 9);
    // From 1 to 9 of the ten jumps, so the marker never falls on a labelled end.
    const jumps = pick(random, 1, 9);
    // From 400 with step 10, nine jumps reach 490. The wrong options then include 409, jumps
    // counted as ones, and 410, jumps counted from the right end.
    const marker = start + jumps * step;
    return {
      helpId: 'nat6-line',
      params: { start, step, jumps, marker },
      ...withDistractors(marker, [
        start + jumps,
        start + (10 - jumps) * step,
        marker + step,
        marker - step,
        start + 10 * jumps * step,
      ]),
      decimalNumberLinePresentation: wholeNumberLine(start, start + 10 * step, marker, '?'),
      correctFeedback: '¡Bien! Contaste bien los saltos.',
      incorrectFeedback: 'Primero mira cuánto vale cada salto: hay 10 saltos iguales entre los extremos.',
    };
  },

  naturals_between: (caseId, random) => {
    const [low, high] = between[caseId](random);
    // Both ends are left out: between 110 and 120 lie 120 - 110 - 1 = 9 numbers.
    const count = high - low - 1;
    return {
      helpId: 'nat6-between',
      params: { low, high, count },
      data: `${formatNumber(low)} y ${formatNumber(high)}`,
      ...withDistractors(count, [count + 1, count + 2, count - 1, count + 3], String, 0),
      correctFeedback: '¡Bien! Los extremos no se cuentan.',
      incorrectFeedback: 'Cuenta solo los números que están entre los dos. Los extremos no se cuentan.',
    };
  },
});

const between = {
  tens: (random: RandomSource): [number, number] => {
    const low = 10 * pick(random, 11, 98);
    return [low, low + 10];
  },
  general: (random: RandomSource): [number, number] => {
    const low = pick(random, 100, 980);
    // One time in three the two numbers are neighbours and the answer is 0. Otherwise the gap is 3
    // to 15, so the answer is 2 to 14 and never 1.
    return [low, low + (pick(random, 0, 2) === 0 ? 1 : pick(random, 3, 15))];
  },
  /** On both sides of whole thousands. */
  large: (random: RandomSource): [number, number] => {
    const thousands = 1000 * pick(random, 2, 9);
    // Both offsets are at least 2, so the whole thousand lies strictly inside. For 3000, offsets 4
    // and 5 give 2996 and 3005, with 8 numbers between.
    return [thousands - pick(random, 2, 9), thousands + pick(random, 2, 9)];
  },
};
