/** Grade 4 exercises on dividing, checking a division, what is left over, and sharing. */
import { drawUntil, oneOf, pick } from '../../core/making/generator-helpers';
import { completeChoices, groupBuilder, type ModelDraw } from '../../core/making/practice-unit';
import type { RandomSource } from '../../core/numbers/seeded-random';
import { digitBeside, divisionChoices, type Range } from '../calculation';

export const basicsModels = {
  quotient: ['level-1', 'level-2', 'level-3'],
  missing_factor: ['table', 'two-digit'],
  check: ['table', 'two-digit'],
  remainder: ['small-divisor', 'large-divisor'],
  terms: ['dividend', 'divisor', 'quotient'],
  share_story: ['table', 'two-digit', 'remainder'],
} as const;

const inverseHelp = 'div-inverse';

export const buildBasics = groupBuilder(basicsModels, {
  quotient: (level, random) => {
    // The levels are functions so that only the chosen one draws; plain values would use up random
    // numbers for all three.
    const { dividend, divisor, quotient } = {
      'level-1': () => tableDivision(random),
      'level-2': () => drawnDivision(random, [2, 4], [11, 24]),
      'level-3': () => drawnDivision(random, [5, 9], [11, 15]),
    }[level]();
    return {
      helpId: inverseHelp,
      params: { dividend, divisor },
      data: `${dividend} : ${divisor}`,
      ...divisionChoices(quotient, [quotient + 1, quotient - 1, divisor, quotient * 10]),
    };
  },

  missing_factor: (caseId, random) => {
    const { dividend, divisor, quotient } =
      caseId === 'table' ? tableDivision(random) : drawnDivision(random, [2, 5], [11, 20]);
    // The number asked for is the quotient in both places. Only its position in the equality
    // changes, and the divisor stays visible.
    const missingPosition = oneOf(random, ['first', 'second'] as const);
    return {
      helpId: inverseHelp,
      params: { divisor, product: dividend, missingPosition },
      data: missingPosition === 'first' ? `□ · ${divisor} = ${dividend}` : `${divisor} · □ = ${dividend}`,
      ...divisionChoices(quotient, [dividend - divisor, quotient + 1, quotient - 1, divisor]),
    };
  },

  // The option with a sum must never hold. It would only for 2 + 2 = 4, and that cannot come up: a
  // division from the tables never has equal divisor and quotient, and the two-digit quotients
  // start at 11.
  check: (caseId, random) => {
    const { dividend, divisor, quotient } = exactDivision(caseId, random);
    return {
      helpId: inverseHelp,
      params: { dividend, divisor },
      data: `${dividend} : ${divisor} = ${quotient}`,
      ...completeChoices(`${quotient} · ${divisor} = ${dividend}`, [
        `${dividend} · ${divisor} = ${quotient}`,
        `${quotient} + ${divisor} = ${dividend}`,
        `${dividend} · ${quotient} = ${divisor}`,
      ]),
    };
  },

  remainder: (caseId, random) => {
    const { dividend, divisor, quotient, rest } =
      caseId === 'small-divisor' ? divisionWithRest(random, [3, 5], [2, 9]) : divisionWithRest(random, [6, 9], [3, 9]);
    // Writes the answer and its mistakes in the same form. For 22 : 4 the answer is '5, resto 2'.
    // The mistake '4, resto 6' also adds up to 22, but it leaves more than the divisor. Taking the
    // divisor minus the rest gives 2 again here, so that one repeats the answer.
    const result = (whole: number, left: number) => `${whole}, resto ${left}`;
    return {
      helpId: 'div-remainder',
      params: { dividend, divisor },
      data: `${dividend} : ${divisor}`,
      ...completeChoices(result(quotient, rest), [
        result(quotient + 1, 0),
        result(quotient - 1, rest + divisor),
        result(quotient, divisor - rest),
        result(rest, quotient),
        result(quotient + 1, rest),
      ]),
    };
  },

  // The case name is also the key of the number asked for, so the cases in the model list have to
  // be named like the fields of Division.
  terms: (term, random) => {
    // A division from the tables gives three different numbers, since divisor and quotient never
    // match and the dividend exceeds both. The three options therefore stay distinct.
    const terms = tableDivision(random);
    const { dividend, divisor, quotient } = terms;
    return {
      helpId: 'div-terms',
      params: { dividend, divisor, term },
      data: `${dividend} : ${divisor} = ${quotient}`,
      choices: [dividend, divisor, quotient].map(String),
      correct: String(terms[term]),
    };
  },

  share_story: (caseId, random) => (caseId === 'remainder' ? storyWithRest(random) : sharingStory(caseId, random)),
});

/**
 * The quotient is the answer, what each group gets. Among the mistakes are subtracting or adding
 * the two numbers of the story.
 */
function sharingStory(caseId: 'table' | 'two-digit', random: RandomSource): ModelDraw {
  const storyContext = oneOf(random, ['pencils', 'oranges']);
  const { dividend, divisor, quotient } = exactDivision(caseId, random);
  return {
    helpId: 'div-share',
    caseId: `${caseId}:${storyContext}`,
    params: { storyContext, total: dividend, groups: divisor },
    ...divisionChoices(quotient, [dividend - divisor, dividend + divisor, quotient + 1]),
  };
}

/**
 * Here the answer is what is left over, not the share. The quotient and the divisor stand first
 * among the mistakes.
 */
function storyWithRest(random: RandomSource): ModelDraw {
  const storyContext = oneOf(random, ['pencils-left', 'teams']);
  const { dividend, divisor, quotient, rest } = divisionWithRest(random, [3, 6], [3, 9]);
  return {
    helpId: 'div-remainder',
    caseId: `remainder:${storyContext}`,
    params: { storyContext, total: dividend, groups: divisor },
    ...divisionChoices(rest, [quotient, divisor, rest + 1]),
  };
}

// Drawing divisions

interface Division {
  dividend: number;
  divisor: number;
  quotient: number;
}

/**
 * Multiplies divisor and quotient to get the dividend, so the division is exact without any check.
 */
function division(divisor: number, quotient: number): Division {
  return { dividend: divisor * quotient, divisor, quotient };
}

/** On the explanations, with their results. */
const workedOut = [
  ...['12 : 3', '15 : 3', '17 : 5', '56 : 8', '60 : 3', '60 : 5', '72 : 9'],
  ...['2400 : 3', '2400 : 30', '4000 : 5'],
];

/** Draws again where the explanations work the division out. */
export function drawPractised<Drawn extends Pick<Division, 'dividend' | 'divisor'>>(draw: () => Drawn): Drawn {
  // Compares text, so the entries above must keep this form: a space on both sides of the colon
  // and no space within the thousands. The order counts too, as only 12 : 3 is excluded, not 12 :
  // 4.
  return drawUntil(draw, ({ dividend, divisor }) => !workedOut.includes(`${dividend} : ${divisor}`));
}

/**
 * Both numbers are drawn inside the function, so a division that the explanations use is replaced
 * as a whole.
 */
function drawnDivision(random: RandomSource, divisors: Range, quotients: Range): Division {
  return drawPractised(() => division(pick(random, ...divisors), pick(random, ...quotients)));
}

/** From the multiplication tables, its divisor and quotient never equal. */
function tableDivision(random: RandomSource): Division {
  return drawPractised(() => {
    const divisor = pick(random, 2, 9);
    // Equal digits are moved apart within the range 2 to 9: divisor 4 with quotient 4 becomes 4
    // and 5, while 9 with 9 becomes 9 and 8.
    return division(divisor, digitBeside(divisor, pick(random, 2, 9)));
  });
}

function exactDivision(caseId: 'table' | 'two-digit', random: RandomSource): Division {
  return caseId === 'table' ? tableDivision(random) : drawnDivision(random, [2, 4], [11, 24]);
}

function divisionWithRest(random: RandomSource, divisors: Range, quotients: Range) {
  return drawPractised(() => {
    const divisor = pick(random, ...divisors);
    const quotient = pick(random, ...quotients);
    // From 1 to one less than the divisor, so something is always left over and the quotient stays
    // the whole part. Divisor 4, quotient 5 and rest 2 give 22. A divisor of 1 would leave no
    // valid rest, so the ranges have to start at 2 or more.
    const rest = pick(random, 1, divisor - 1);
    return { dividend: divisor * quotient + rest, divisor, quotient, rest };
  });
}
