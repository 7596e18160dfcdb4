/** Grade 3 exercises on data: reading, comparing and adding what a table, a pictogram or a bar chart shows. */
import { drawDistinct, oneOf, pick } from '../../core/making/generator-helpers';
import { groupBuilder, type ModelDraw, withDistractors } from '../../core/making/practice-unit';
import { type RandomSource, shuffled } from '../../core/numbers/seeded-random';
import type { DataChartPresentation } from '../../core/record/presentations';

/**
 * The one list of kinds supplies both the case ids of the models and the `ChartKind` type. A new
 * kind also needs an entry in the unit table and the chart table of `drawnChart`.
 */
const chartKinds = ['table', 'pictogram', 'bars'] as const;
type ChartKind = (typeof chartKinds)[number];

export const dataModels = {
  read_value: chartKinds,
  compare_values: chartKinds,
  total_values: chartKinds,
  most: chartKinds,
} as const;

/** What the charts are about, with the words that the questions need. */
const contexts = [
  {
    context: 'boxes',
    symbol: 'ball',
    title: 'Pelotas en cada caja',
    categoryLabel: 'Caja',
    valueLabel: 'Pelotas',
    names: ['1', '2', '3', '4'],
    where: 'en la caja',
    howMany: 'Cuántas pelotas',
    thing: 'pelotas',
    container: 'caja',
  },
  {
    context: 'shelves',
    symbol: 'book',
    title: 'Libros en cada estante',
    categoryLabel: 'Estante',
    valueLabel: 'Libros',
    names: ['A', 'B', 'C', 'D'],
    where: 'en el estante',
    howMany: 'Cuántos libros',
    thing: 'libros',
    container: 'estante',
  },
  {
    context: 'baskets',
    symbol: 'mango',
    title: 'Mangos en cada cesta',
    categoryLabel: 'Cesta',
    valueLabel: 'Mangos',
    names: ['1', '2', '3', '4'],
    where: 'en la cesta',
    howMany: 'Cuántos mangos',
    thing: 'mangos',
    container: 'cesta',
  },
] as const;

const helpId = 'nat3-data';

export const buildData = groupBuilder(dataModels, {
  read_value: (kind, random) => {
    const { unit, chart, words, one, other } = drawnChart(kind, random);
    // `one` is the row asked about, and the value of `other` is the mistake of reading the wrong
    // row. `answer / unit` counts symbols or steps without multiplying: a bar of 20 with steps of
    // 5 gives 4. In a table the unit is 1, so that candidate equals the answer.
    const answer = one.value;
    return {
      helpId,
      ...chart,
      params: { ...words, labelPhrase: one.phrase, answer },
      ...withDistractors(answer, [other.value, answer / unit, answer + unit, answer - unit, answer + 2 * unit]),
    };
  },

  compare_values: (kind, random) => {
    const { unit, chart, words, one, other } = drawnChart(kind, random);
    // The four values differ, so one row is strictly larger and the difference is never zero. The
    // phrases follow the same order, larger first.
    const [larger, smaller] = one.value > other.value ? [one, other] : [other, one];
    const answer = larger.value - smaller.value;
    const wrong = [larger.value + smaller.value, answer + unit, answer - unit, larger.value, answer / unit];
    return {
      helpId,
      ...chart,
      params: { ...words, labelPhrase: larger.phrase, otherPhrase: smaller.phrase, answer },
      ...withDistractors(answer, wrong),
    };
  },

  total_values: (kind, random) => {
    const { unit, chart, words, rows } = drawnChart(kind, random);
    // Adds all four rows, not only the two drawn for questions. Being one unit off matches
    // misreading one symbol or one step.
    const answer = rows.reduce((sum, { value }) => sum + value, 0);
    return {
      helpId,
      ...chart,
      params: { ...words, answer },
      ...withDistractors(answer, [answer + unit, answer - unit, answer + 10]),
    };
  },

  most: (kind, random): ModelDraw => {
    const { chart, words, rows } = drawnChart(kind, random);
    const values = rows.map(({ value }) => value);
    // The labels keep the order of the chart. Since no two values are equal, the largest has one
    // position, and that position finds its label.
    return {
      helpId,
      ...chart,
      params: { ...words, values: values.join(',') },
      choices: rows.map(({ label }) => label),
      correct: rows[values.indexOf(Math.max(...values))]?.label ?? '',
      optionOrder: 'fixed',
      // Under the chart there is no room for four rows on a small phone.
      optionLayout: 'grid',
    };
  },
});

/** A chart of four different values, and two of its rows to ask about. */
function drawnChart(kind: ChartKind, random: RandomSource) {
  const { context, symbol, title, categoryLabel, valueLabel, names, where, howMany, thing, container } = oneOf(
    random,
    contexts,
  );
  const unit = { table: 1, pictogram: 2, bars: 5 }[kind];
  // Pictograms and bars use whole multiples of the unit, 2 to 16 and 5 to 40, so no half symbol or
  // bar between two steps is needed. A table can show any number from 12 to 60.
  const values = drawDistinct(4, () => (kind === 'table' ? pick(random, 12, 60) : unit * pick(random, 1, 8)));
  const rows = values.map((value, index) => ({
    label: `${categoryLabel} ${names[index]}`,
    phrase: `${where} ${names[index]}`,
    value,
  }));
  // Taking the first two of the shuffled rows gives two different rows without a second draw.
  const [one, other] = shuffled(rows, random);
  // With four rows this cannot happen; the check tells the compiler that both rows exist.
  if (!one || !other) throw new Error('A chart needs two rows to ask about');
  // Leaves out `phrase`, which only the questions use, so the chart carries just labels and
  // values.
  const common = { title, categoryLabel, valueLabel, rows: rows.map(({ label, value }) => ({ label, value })) };
  // `perSymbol` and `step` take the same unit that made the values. If they differed, the chart
  // could not show the values exactly.
  const dataChart: DataChartPresentation = {
    table: { kind: 'table', ...common } as const,
    pictogram: { kind: 'pictogram', ...common, symbol, perSymbol: unit } as const,
    bars: { kind: 'bars', ...common, step: unit } as const,
  }[kind];
  return { unit, chart: { dataChart }, words: { context, howMany, thing, container }, rows, one, other };
}
