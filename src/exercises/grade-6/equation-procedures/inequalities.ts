/** Grade 6 exercises on inequalities that natural numbers solve: all the solutions, or the largest. */
import { coin, formatNumber, pick } from '../../core/making/generator-helpers';
import { completeChoices, groupBuilder } from '../../core/making/practice-unit';
import { wholeNumbers } from '../../core/numbers/integers';
import type { RandomSource } from '../../core/numbers/seeded-random';
import { inNaturals } from './one-step-equations';

/**
 * drawnInequality takes its case names from inequality_set, so a case added to inequality_boundary
 * must be listed there too.
 */
export const inequalitiesModels = {
  inequality_set: ['additive', 'multiplicative', 'two-step'],
  inequality_boundary: ['additive', 'two-step'],
} as const;

export const buildInequalities = groupBuilder(inequalitiesModels, {
  inequality_set: (caseId, random) => {
    const { shown, largest, strict } = drawnInequality(caseId, random);
    // The right set decides for all four options whether they are shortened, so the form does not
    // give the answer away. From 4 on, even the smallest option has the four numbers that setText
    // needs for shortening.
    const numbers = (first: number, last: number) => setText(first, last, largest >= 4);
    return {
      helpId: 'eq6-inequality',
      params: { largest, strict },
      incorrectFeedback:
        'El 0 también es un número natural. El último número del conjunto cumple la inecuación y el siguiente ya no.',
      data: `${shown}${inNaturals}`,
      ...completeChoices(numbers(0, largest), [numbers(0, largest + 1), numbers(1, largest), numbers(0, largest - 1)]),
    };
  },

  // The choices start at the multiple of 3 at or below the largest solution. A largest of 8 gives
  // 6, 7, 8 and 9, and a largest of 6 gives the same four, so the right one is first, second or
  // third but not last.
  inequality_boundary: (caseId, random) => {
    const { shown, largest, strict } = drawnInequality(caseId, random);
    return {
      helpId: 'eq6-inequality',
      params: { largest, strict },
      incorrectFeedback: 'Escribe tu número en lugar de x: debe cumplir la inecuación, y el número siguiente ya no.',
      data: shown,
      // Four numbers in a row. Were the largest solution always the first, no inequality would have to be read.
      choices: [0, 1, 2, 3].map((more) => formatNumber(largest - (largest % 3) + more)),
      correct: formatNumber(largest),
    };
  },
});

/** `largest` is the last natural number that solves it. */
function drawnInequality(caseId: (typeof inequalitiesModels.inequality_set)[number], random: RandomSource) {
  const strict = !coin(random);
  const sign = strict ? '<' : '≤';
  if (caseId === 'additive') {
    const [addend, largest] = [pick(random, 2, 20), pick(random, 1, 6)];
    // A strict sign needs one more on the right to keep the same largest solution: with addend 5
    // and largest 4, it is x + 5 < 10 or x + 5 ≤ 9.
    return { shown: `x + ${addend} ${sign} ${addend + largest + (strict ? 1 : 0)}`, largest, strict };
  }
  const twoSteps = caseId === 'two-step';
  const factor = pick(random, 2, twoSteps ? 5 : 6);
  // With 0 here, the sum on the right serves both the multiplicative and the two-step form.
  const constant = twoSteps ? pick(random, 2, 12) : 0;
  const largest = pick(random, 2, twoSteps ? 8 : 9);
  // The bounds keep `largest` a solution and the next number out. For factor 3 and largest 4, a
  // strict right side is 13 to 15 and the other 12 to 14; 3x < 16 would already let 5 in.
  const excess = strict ? pick(random, 1, factor) : pick(random, 0, factor - 1);
  const left = twoSteps ? `${factor}x + ${constant}` : `${factor}x`;
  return { shown: `${left} ${sign} ${factor * largest + constant + excess}`, largest, strict };
}

/** "S = {0; 1; 2}", or with the middle left out "S = {0; 1; …; 7}". */
function setText(first: number, last: number, shortens: boolean): string {
  const numbers = wholeNumbers(first, last);
  const shown = shortens && numbers.length >= 4 ? [first, first + 1, '…', last] : numbers;
  return `S = {${shown.join('; ')}}`;
}
