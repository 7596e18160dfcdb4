/** Grade 4 exercises on dividing numbers that end in zeros, each worked out from a division of the tables. */
import { formatNumber, oneOf, pick } from '../../core/making/generator-helpers';
import { groupBuilder } from '../../core/making/practice-unit';
import type { RandomSource } from '../../core/numbers/seeded-random';
import { divisionChoices } from '../calculation';
import { drawPractised } from './division-basics';

export const zerosModels = {
  zeros_quotient: ['level-1', 'level-2', 'level-3'],
  zeros_sequence: ['one-digit-fact', 'two-digit-fact'],
  remove_zeros: ['one-zero', 'two-zeros'],
  tens_divisor: ['tens-divisor', 'hundreds-divisor'],
  zeros_story: ['level-1', 'level-2', 'level-3'],
} as const;

const zerosHelp = 'div-zeros';
const removeZerosHelp = 'div-remove-zeros';

export const buildZeros = groupBuilder(zerosModels, {
  zeros_quotient: (level, random) => {
    // Fact and zeros are drawn together, so a refused division changes as a whole. Level 3 adds
    // three or four zeros: 56 : 7 can become 560 000 : 7.
    const { dividend, divisor, quotient, zeros } = drawPractised(() =>
      withZeros(factOf(level, random), level === 'level-3' ? pick(random, 3, 4) : pick(random, 1, 3)),
    );
    return {
      helpId: zerosHelp,
      params: { dividend, divisor },
      data: formatNumber(`${dividend} : ${divisor}`),
      ...zerosChoices(quotient, zeros),
    };
  },

  zeros_sequence: (caseId, random) => {
    const { dividend, fact, divisor, quotient, zeros } = drawPractised(() =>
      withZeros(caseId === 'one-digit-fact' ? oneDigitFact(random) : tableFact(random), pick(random, 2, 3)),
    );
    // The quotient gets as many zeros as the dividend, because the divisor has none. After 56 : 7
    // = 8, the question 5 600 : 7 has the answer 800.
    const answer = quotient * 10 ** zeros;
    return {
      helpId: zerosHelp,
      params: { fact, divisor, exponent: zeros },
      data: formatNumber(`${fact} : ${divisor} = ${quotient}  →  ${dividend} : ${divisor} = □`),
      ...divisionChoices(answer, [answer * 10, answer / 10, quotient]),
    };
  },

  remove_zeros: (caseId, random) => {
    const { dividend, divisor, fact, removed } = bothWithZeros(caseId === 'one-zero' ? 1 : 2, random);
    // Takes from the dividend the zeros that the divisor loses, which leaves the result unchanged:
    // 5 600 : 70 = 560 : 7. Either the 560 or the 7 is then asked for.
    const reduced = dividend / removed;
    const missing = oneOf(random, ['divisor', 'dividend'] as const);
    const shown = `${dividend} : ${divisor}`;
    return {
      helpId: removeZerosHelp,
      params: { dividend, divisor, missing },
      ...(missing === 'divisor'
        ? {
            data: formatNumber(`${shown} = ${reduced} : □`),
            ...divisionChoices(fact.divisor, [divisor, divisor * 10, fact.quotient]),
          }
        : {
            data: formatNumber(`${shown} = □ : ${fact.divisor}`),
            ...divisionChoices(reduced, [dividend, reduced / 10, reduced * 100, reduced * 10]),
          }),
    };
  },

  tens_divisor: (caseId, random) => {
    const { dividend, divisor, fact, removed } = bothWithZeros(caseId === 'tens-divisor' ? 1 : 2, random);
    // For 5 600 : 70 the answer is 80. The mistakes are 800, 8, the answer with the removed zeros
    // put back, which is 800 again, and 90. The last adds one to the leading digit, since the
    // answer divided by the quotient of the fact is a power of ten.
    const answer = dividend / divisor;
    return {
      helpId: removeZerosHelp,
      params: { dividend, divisor },
      data: formatNumber(`${dividend} : ${divisor}`),
      ...divisionChoices(answer, [answer * 10, answer / 10, answer * removed, answer + answer / fact.quotient]),
    };
  },

  // The number of zeros is fixed by level, three at level 3 and two otherwise. The amount is
  // passed already formatted for the story, beside the plain dividend.
  zeros_story: (level, random) => {
    const storyContext = oneOf(random, ['sheets', 'juice']);
    const { dividend, divisor, quotient, zeros } = drawPractised(() =>
      withZeros(factOf(level, random), level === 'level-3' ? 3 : 2),
    );
    return {
      helpId: zerosHelp,
      caseId: `${level}:${storyContext}`,
      params: { storyContext, dividend, divisor, amount: formatNumber(dividend) },
      ...zerosChoices(quotient, zeros),
    };
  },
});

/** Too many zeros, too few or none. A child of this grade does not read numbers much above 100 000. */
function zerosChoices(quotient: number, zeros: number) {
  const answer = quotient * 10 ** zeros;
  // With four zeros the answer is already at least 20 000, so the option ten times as large is
  // left out. For 560 000 : 7 the options become 80 000, 8 000, 8 and 90 000.
  return divisionChoices(answer, [...(zeros < 4 ? [answer * 10] : []), answer / 10, quotient, answer + 10 ** zeros]);
}

/**
 * A division before any zeros are added. `fact` must equal divisor times quotient, because the
 * answers are built from the quotient and never divided again.
 */
interface Fact {
  /** Divided by `divisor` it gives `quotient`. */
  fact: number;
  divisor: number;
  quotient: number;
}

const digits = [2, 3, 4, 5, 6, 7, 8, 9];
/**
 * Keeps the products of two digits from 12 up, so small ones such as 2 · 5 are left out. Unlike
 * the divisions of the basics, divisor and quotient may be equal here, as in 16 : 4.
 */
const tableFacts: readonly Fact[] = digits
  .flatMap((divisor) => digits.map((quotient) => ({ fact: divisor * quotient, divisor, quotient })))
  .filter(({ fact }) => fact >= 12);

function tableFact(random: RandomSource): Fact {
  return oneOf(random, tableFacts);
}

function oneDigitFact(random: RandomSource): Fact {
  const divisor = pick(random, 2, 4);
  // Keeps the product at 9 or below: divisor 2 allows quotients up to 4, divisor 3 up to 3, and
  // divisor 4 only 2. A divisor of 5 would leave no quotient from 2 up, which is why the draw
  // stops at 4.
  const quotient = pick(random, 2, Math.floor(9 / divisor));
  return { fact: divisor * quotient, divisor, quotient };
}

function factOf(level: 'level-1' | 'level-2' | 'level-3', random: RandomSource): Fact {
  return level === 'level-1' ? oneDigitFact(random) : tableFact(random);
}

function withZeros(fact: Fact, zeros: number) {
  return { ...fact, zeros, dividend: fact.fact * 10 ** zeros };
}

/** Divisor and dividend end in zeros; both can lose as many as the divisor has. */
function bothWithZeros(divisorZeros: number, random: RandomSource) {
  const removed = 10 ** divisorZeros;
  return drawPractised(() => {
    const fact = tableFact(random);
    // The dividend gets one or two zeros more than the divisor, so it still ends in a zero after
    // both lose theirs. Answers are then multiples of ten, and the mistakes that divide by 10 stay
    // whole.
    const { dividend } = withZeros(fact, pick(random, divisorZeros + 1, divisorZeros + 2));
    return { fact, removed, dividend, divisor: fact.divisor * removed };
  });
}
