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
    const missingPosition = oneOf(random, ['first', 'second'] as const);
    return {
      helpId: inverseHelp,
      params: { divisor, product: dividend, missingPosition },
      data: missingPosition === 'first' ? `□ · ${divisor} = ${dividend}` : `${divisor} · □ = ${dividend}`,
      ...divisionChoices(quotient, [dividend - divisor, quotient + 1, quotient - 1, divisor]),
    };
  },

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
    const divisor = caseId === 'small-divisor' ? pick(random, 3, 5) : pick(random, 6, 9);
    const quotient = pick(random, caseId === 'small-divisor' ? 2 : 3, 9);
    const rest = pick(random, 1, divisor - 1);
    const dividend = divisor * quotient + rest;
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

  terms: (term, random) => {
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

function storyWithRest(random: RandomSource): ModelDraw {
  const storyContext = oneOf(random, ['pencils-left', 'teams']);
  const groups = pick(random, 3, 6);
  const quotient = pick(random, 3, 9);
  const rest = pick(random, 1, groups - 1);
  return {
    helpId: 'div-remainder',
    caseId: `remainder:${storyContext}`,
    params: { storyContext, total: groups * quotient + rest, groups },
    ...divisionChoices(rest, [quotient, groups, rest + 1]),
  };
}

// Divisions without rest

interface Division {
  dividend: number;
  divisor: number;
  quotient: number;
}

function division(divisor: number, quotient: number): Division {
  return { dividend: divisor * quotient, divisor, quotient };
}

/** On the explanations, with their results. */
const workedOut = ['12 : 3', '15 : 3', '56 : 8', '60 : 3', '60 : 5', '72 : 9'];

function isPractised({ dividend, divisor }: Division): boolean {
  return !workedOut.includes(`${dividend} : ${divisor}`);
}

function drawnDivision(random: RandomSource, divisors: Range, quotients: Range): Division {
  return drawUntil(() => division(pick(random, ...divisors), pick(random, ...quotients)), isPractised);
}

/** From the multiplication tables, its divisor and quotient never equal. */
function tableDivision(random: RandomSource): Division {
  return drawUntil(() => {
    const divisor = pick(random, 2, 9);
    return division(divisor, digitBeside(divisor, pick(random, 2, 9)));
  }, isPractised);
}

function exactDivision(caseId: 'table' | 'two-digit', random: RandomSource): Division {
  return caseId === 'table' ? tableDivision(random) : drawnDivision(random, [2, 4], [11, 24]);
}
