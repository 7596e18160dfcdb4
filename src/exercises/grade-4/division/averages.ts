/** Grade 4 exercises on averages, always whole: of a list, in a story, of a table, and with a number missing. */
import { oneOf, pick } from '../../core/making/generator-helpers';
import { completeChoices, groupBuilder } from '../../core/making/practice-unit';
import { type RandomSource, shuffled } from '../../core/numbers/seeded-random';
import { divisionChoices } from '../calculation';

/**
 * The keys name the models and the lists their cases. The builder below needs a function for each
 * key, and drawnList takes its case names from the `average` list.
 */
export const averageModels = {
  average: ['three-values', 'four-values', 'five-tens'],
  average_story: ['three-days', 'four-days'],
  average_operation: ['three-values', 'four-values'],
  compare_averages: ['small', 'two-digit'],
  average_missing: ['three-values'],
} as const;

const averageHelp = 'div-average';
const averageUseHelp = 'div-average-use';

export const buildAverage = groupBuilder(averageModels, {
  average: (caseId, random) => {
    const { values, average } = drawnList(caseId, random);
    return {
      helpId: averageHelp,
      params: { values: values.join(','), count: values.length },
      data: values.join('; '),
      ...averageChoices(values, average),
    };
  },

  // The number of days only chooses the length of the list; the numbers are drawn as for a plain
  // average. The story is added to the case id, as in 'three-days:pages'.
  average_story: (caseId, random) => {
    const storyContext = oneOf(random, ['pages', 'points']);
    const { values, average } = drawnList(caseId === 'three-days' ? 'three-values' : 'four-values', random);
    return {
      helpId: averageHelp,
      caseId: `${caseId}:${storyContext}`,
      params: { storyContext, values: values.join(','), count: values.length, days: values.length },
      data: values.join('; '),
      ...averageChoices(values, average),
    };
  },

  // Only the expression is asked for, so the average itself is not used. For 8, 9 and 10 the
  // answer is (8 + 9 + 10) : 3, against multiplying by 3, leaving the sum undivided and dividing
  // by 2.
  average_operation: (caseId, random) => {
    const { values } = drawnList(caseId, random);
    const count = values.length;
    const sum = values.join(' + ');
    return {
      helpId: averageHelp,
      params: { values: values.join(','), count },
      data: values.join('; '),
      ...completeChoices(`(${sum}) : ${count}`, [`(${sum}) · ${count}`, sum, `(${sum}) : ${count - 1}`]),
    };
  },

  compare_averages: (caseId, random) => {
    const storyContext = oneOf(random, caseId === 'small' ? ['grades', 'juice-sales'] : ['juice-sales']);
    // Grades start from 6 so that they stay between 4 and 10: the averages are 6, 7 and 8, and
    // with three values and a spread of 1 no value lies more than 2 from its average.
    const lowest = storyContext === 'grades' ? 6 : caseId === 'small' ? pick(random, 5, 10) : pick(random, 40, 46);
    // The three averages differ by construction, so there is exactly one highest. With [1, 2, 0]
    // and a lowest of 6 they are 7, 8 and 6, and the 2 in second place makes Rosa the answer.
    const aboveLowest = shuffled([0, 1, 2], random);
    const rows = aboveLowest.map((above, index) => ({
      label: children[index]!,
      values: valuesAround(lowest + above, 3, 1, random),
    }));
    const column = storyContext === 'grades' ? 'Prueba' : 'Día';
    return {
      helpId: averageUseHelp,
      caseId: `${caseId}:${storyContext}`,
      params: { storyContext, rows: rows.map(({ label, values }) => `${label}:${values.join(',')}`).join('|') },
      dataChart: { kind: 'grid', columns: [1, 2, 3].map((number) => `${column} ${number}`), rows },
      choices: children,
      correct: children[aboveLowest.indexOf(2)]!,
      optionOrder: 'fixed',
      // So that all of them fit under the table on a small phone.
      optionLayout: 'grid',
    };
  },

  average_missing: (_, random) => {
    const average = pick(random, 7, 12);
    // The third value is treated as the missing one; the shuffle in valuesAround means it need not
    // be the balancing one. With an average of 9 and the values 8 and 10 it is 9, the same as the
    // average, so that mistake coincides with the answer.
    const [first = 0, second = 0, missing = 0] = valuesAround(average, 3, 3, random);
    return {
      helpId: averageUseHelp,
      params: { average, values: `${first},${second}` },
      data: `${first}; ${second}; □`,
      ...divisionChoices(missing, [average, first + second, average * 3, missing + 1]),
    };
  },
});

/**
 * Rows and options both follow this order, and the correct name is looked up by its place in it.
 * The models read the list only when they draw, so it can stand below them.
 */
const children = ['Daniel', 'Rosa', 'Tomás'] as const;

/**
 * The lowest averages are chosen so that no value falls below 1. Three values reach at most 6
 * below their average, which is at least 7, and four reach at most 9 below one of at least 10. In
 * 'five-tens' the list is drawn in tens around 5 to 8 and then multiplied, giving values from 10
 * to 120.
 */
function drawnList(caseId: (typeof averageModels)['average'][number], random: RandomSource) {
  if (caseId === 'five-tens') {
    const tens = pick(random, 5, 8);
    return { values: valuesAround(tens, 5, 1, random).map((value) => 10 * value), average: 10 * tens };
  }
  const [count, average] = caseId === 'four-values' ? [4, pick(random, 10, 20)] : [3, pick(random, 7, 12)];
  return { values: valuesAround(average, count, 3, random), average };
}

/** Whole numbers with this average: what some lie above it, the last one makes up for. */
function valuesAround(average: number, count: number, spread: number, random: RandomSource): number[] {
  const distances = Array.from({ length: count - 1 }, () => pick(random, -spread, spread));
  // The distances have to add up to 0 for the average to hold. With 9 as average and distances 2
  // and 3, the balance is −5 and the values 11, 12 and 4 add up to 27. The balance can exceed the
  // spread, up to count − 1 times as much.
  const balance = -distances.reduce((sum, distance) => sum + distance, 0);
  return shuffled(
    [...distances, balance].map((distance) => average + distance),
    random,
  );
}

/**
 * The mistakes are the sum left undivided, the neighbours of the average and the largest value.
 * Their order matters, since the earlier ones are offered first.
 */
function averageChoices(values: readonly number[], average: number) {
  return divisionChoices(average, [average * values.length, average + 1, Math.max(...values), average - 1]);
}
