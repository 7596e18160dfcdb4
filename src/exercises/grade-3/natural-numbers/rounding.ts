/** Grade 3 exercises on rounding to hundreds and thousands. Half always rounds up. */
import { drawUntil, formatNumber, oneOf, pick, wholeNumberLine } from '../../core/making/generator-helpers';
import { groupBuilder, type ModelDraw, withDistractors } from '../../core/making/practice-unit';
import { roundTo } from '../../core/numbers/exact-rounding';

export const roundingModels = {
  round_hundred: ['clear', 'five', 'four-digit'],
  round_thousand: ['clear', 'five', 'cross'],
  rounds_to: ['hundred', 'hundred-four', 'thousand'],
  nearest_line: ['hundreds', 'half', 'thousands'],
} as const;

/**
 * Leaves out 4 as well as 5, which keeps a 'clear' number away from the middle: with tens digit 3
 * it ends in 39 at most, with 6 in 61 at least.
 */
const digitsButFive = [0, 1, 2, 3, 6, 7, 8, 9];

export const buildRounding = groupBuilder(roundingModels, {
  round_hundred: (caseId, random) =>
    roundingQuestion(
      100,
      {
        // The ones start at 1, so the number is never already a full hundred, even when the tens
        // digit is 0.
        clear: () => 100 * pick(random, 1, 8) + 10 * oneOf(random, digitsButFive) + pick(random, 1, 9),
        // Covers 50 to 59 within the hundred, including the exact half: 350 has to become 400.
        five: () => 100 * pick(random, 1, 8) + 50 + pick(random, 0, 9),
        'four-digit': () => 100 * pick(random, 10, 98) + 10 * oneOf(random, digitsButFive) + pick(random, 1, 9),
      }[caseId](),
    ),

  round_thousand: (caseId, random) =>
    roundingQuestion(
      1000,
      {
        clear: () => 1000 * pick(random, 1, 8) + 100 * oneOf(random, digitsButFive) + pick(random, 1, 99),
        // Lies between 501 and 599 above the thousand, so it rounds up without ever being the
        // exact half.
        five: () => 1000 * pick(random, 1, 8) + 500 + pick(random, 1, 99),
        // From 9501 to 9999, so the answer is 10 000 every time.
        cross: () => 9000 + 100 * pick(random, 5, 9) + pick(random, 1, 99),
      }[caseId](),
    ),

  rounds_to: (caseId, random) => {
    const base = caseId === 'thousand' ? 1000 : 100;
    // Works backwards from the rounded number. The offset may reach -50 but only +49, because half
    // rounds up: 250 to 349 all give 300. An offset of 0 is drawn again, since the answer would
    // then be the number printed in the question.
    const { target, offset } = drawUntil(
      () => ({
        target: base * (caseId === 'hundred-four' ? pick(random, 12, 98) : pick(random, 2, 9)),
        offset: pick(random, -base / 2, base / 2 - 1),
      }),
      (drawn) => drawn.offset !== 0,
    );
    // Each wrong option must round to something else. Around 300 they lie in 225 to 249, 350 to
    // 375 and 401 to 449.
    const answer = target + offset;
    return {
      helpId: helpFor(base),
      params: { target, base, answer },
      promptParams: baseText(base),
      data: `□ ≈ ${formatNumber(target)}`,
      ...withDistractors(answer, [
        target - base / 2 - pick(random, 1, base / 4),
        target + base / 2 + pick(random, 0, base / 4),
        target + base + pick(random, 1, base / 2 - 1),
      ]),
    };
  },

  nearest_line: (caseId, random): ModelDraw => {
    const base = caseId === 'thousands' ? 1000 : 100;
    const start = base * pick(random, 1, 8);
    const end = start + base;
    // Places the marker on one of the nine tenth marks between the ends: start 300 and 7 tenths
    // give 370. The middle is reserved for the 'half' case.
    const marker = start + ((caseId === 'half' ? 5 : oneOf(random, [1, 2, 3, 4, 6, 7, 8, 9])) * base) / 10;
    const answer = roundTo(marker, base);
    const between = [marker, start + base / 2, marker + base / 10, marker - base / 10];
    // The set merges the marker with the midpoint when they are equal, and the bounds drop
    // neighbors that fall on an end, so two inner numbers remain in each case. Marker 370 gives
    // the options 300, 350, 370 and 400; marker 350 gives 300, 350, 360 and 400.
    const inside = [...new Set(between)].filter((number) => number > start && number < end).slice(0, 2);
    const choices = [start, ...inside, end].sort((a, b) => a - b);
    return {
      helpId: helpFor(base),
      params: { start, marker, base, answer },
      promptParams: baseText(base),
      choices: choices.map(formatNumber),
      correct: formatNumber(answer),
      optionOrder: 'fixed',
      decimalNumberLinePresentation: wholeNumberLine(start, end, marker, formatNumber(marker)),
    };
  },
});

function roundingQuestion(base: number, value: number): ModelDraw {
  const answer = roundTo(value, base);
  const below = Math.floor(value / base) * base;
  // The first candidate rounds the wrong way, the next two use the wrong place. For 367 and base
  // 100 the answer is 400, and the list starts with 300, 370 and 0. The filter below matters for a
  // value like 350, which rounded to tens is the number in the question itself.
  const wrong = [
    answer === below ? below + base : below,
    roundTo(value, base / 10),
    roundTo(value, base * 10),
    answer + base,
    answer - base,
    answer + 2 * base,
    answer + 3 * base,
  ];
  return {
    helpId: helpFor(base),
    params: { value, base, answer },
    data: `${formatNumber(value)} ≈ □`,
    ...withDistractors(
      answer,
      wrong.filter((number) => number !== value),
    ),
  };
}

function helpFor(base: number): string {
  return base === 100 ? 'nat3-round-hundred' : 'nat3-round-thousand';
}

/** In the middle of a question the base must not break over two lines. */
function baseText(base: number) {
  // Replacing only the first space is enough, as a base of 100 or 1000 has at most one gap between
  // digit groups.
  return { baseText: formatNumber(base).replace(' ', '\u00a0') };
}
