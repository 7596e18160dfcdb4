/** Grade 3 exercises on patterns: number sequences and rows of shapes. */
import { coin, formatNumber, oneOf, pick } from '../../core/making/generator-helpers';
import { completeChoices, groupBuilder, type ModelDraw, withDistractors } from '../../core/making/practice-unit';
import { type RandomSource, shuffled } from '../../core/numbers/seeded-random';

export const patternsModels = {
  sequence_missing: ['add-small', 'add-large', 'descending'],
  sequence_rule: ['add', 'subtract', 'large'],
  shape_next: ['ab', 'abc', 'aab'],
  term_position: ['small', 'tens', 'hundreds'],
} as const;

/**
 * Also the fixed option list of shape_next, so all four shapes are offered even when the pattern
 * uses two.
 */
const shapes = ['▲', '●', '■', '★'];

export const buildPatterns = groupBuilder(patternsModels, {
  sequence_missing: (caseId, random) => {
    const step = {
      'add-small': () => oneOf(random, [2, 5, 10]),
      'add-large': () => oneOf(random, [50, 100, 1000]),
      // The minus sign alone makes a sequence fall: firstTerm, `sequence` and the wrong answers
      // all follow the sign of the step.
      descending: () => -oneOf(random, [5, 10, 100]),
    }[caseId]();
    const first = firstTerm(step, random);
    const terms = sequence(first, step, 5);
    // The first and last of the five terms are never hidden, so the gap has a visible neighbor on
    // each side.
    const missing = pick(random, 1, 3);
    const answer = first + missing * step;
    const sign = Math.sign(step);
    // A number already printed in the sequence would be no real option, so the filter below
    // removes it. For 47; 52; □; 62; 67 the answer is 57: both `answer + 2 * step` and `answer +
    // 10` are 67 and go, while 58, 107 and 56 stay.
    const wrong = [answer + sign, answer + 10 * step, answer + 2 * step, answer - sign, answer + 10];
    return {
      helpId: 'nat3-sequence',
      params: { first, step, missing },
      data: terms.map((term, index) => (index === missing ? '□' : formatNumber(term))).join('; '),
      ...withDistractors(
        answer,
        wrong.filter((number) => number < 10_000 && !terms.includes(number)),
      ),
    };
  },

  sequence_rule: (caseId, random) => {
    const step = {
      add: () => oneOf(random, [2, 5, 10]),
      subtract: () => -oneOf(random, [5, 10, 100]),
      large: () => oneOf(random, [25, 250, 500]),
    }[caseId]();
    // Falling sequences start at 6000 or more, far above what three steps of 100 take away. Rising
    // ones start at a multiple of 5 up to 200, or of 100 up to 4000 when the step is 250 or 500.
    const first = step < 0 ? 100 * pick(random, 60, 90) : (step < 100 ? 5 : 100) * pick(random, 1, 40);
    const rule = (change: number) => `${change > 0 ? 'Sumar' : 'Restar'} ${formatNumber(Math.abs(change))}`;
    return {
      helpId: 'nat3-sequence',
      params: { first, step },
      data: shownStart(first, step),
      ...completeChoices(rule(step), [rule(-step), rule(10 * step), rule(2 * step)]),
    };
  },

  shape_next: (caseId, random): ModelDraw => {
    // Shuffling the four different shapes makes the chosen ones differ. The empty defaults only
    // satisfy the type checker.
    const [one = '', two = '', three = ''] = shuffled(shapes, random);
    const pattern = {
      ab: () => [one, two],
      abc: () => [one, two, three],
      aab: () => (coin(random) ? [one, one, two] : [one, two, two]),
    }[caseId]();
    // Shows at least two full rounds, so that the repetition can be seen, and stops anywhere in
    // the third, so that the answer can be any place of the pattern. With three shapes and length
    // 7, the hidden position 7 leaves remainder 1 and is the second shape.
    const length = 2 * pattern.length + pick(random, 0, pattern.length - 1);
    const shapeAt = (position: number) => pattern[position % pattern.length] ?? '';
    return {
      helpId: 'nat3-shapes',
      params: { pattern: pattern.join(''), length },
      data: [...Array.from({ length }, (_, position) => shapeAt(position)), '□'].join(' '),
      choices: shapes,
      correct: shapeAt(length),
      optionOrder: 'fixed',
    };
  },

  term_position: (caseId, random) => {
    const step = oneOf(random, { small: [2, 3, 4, 5], tens: [10, 20, 50], hundreds: [100, 250] }[caseId]);
    const first = step * pick(random, 1, 3);
    // Four terms are shown, so the position asked for is always beyond them.
    const position = pick(random, 6, 8);
    // The first term needs no step, hence one step fewer than the position: 40, step 20 and
    // position 6 give 40 + 5 · 20 = 140.
    const answer = first + (position - 1) * step;
    return {
      helpId: 'nat3-sequence',
      params: { first, step, position, answer },
      data: shownStart(first, step),
      ...withDistractors(answer, [answer + step, answer - step, position * step, answer + 2 * step]),
    };
  },
});

/**
 * Falling sequences start between 5010 and 9090. Rising ones start at a multiple of 10 up to 300,
 * or of 100 up to 3000, so five terms stay below 10 000 even with step 1000. Steps under 10 get
 * extra ones, so the terms need not start at a full ten.
 */
function firstTerm(step: number, random: RandomSource): number {
  if (step < 0) return 100 * pick(random, 50, 90) + 10 * pick(random, 1, 9);
  const first = (step < 100 ? 10 : 100) * pick(random, 1, 30);
  return step < 10 ? first + pick(random, 1, 9) : first;
}

function sequence(first: number, step: number, length: number): number[] {
  return Array.from({ length }, (_, index) => first + index * step);
}

/**
 * Shares the start of the sequence with the questions on rules and positions, and the closing dots
 * tell that it goes on.
 */
function shownStart(first: number, step: number): string {
  return [...sequence(first, step, 4).map(formatNumber), '…'].join('; ');
}
