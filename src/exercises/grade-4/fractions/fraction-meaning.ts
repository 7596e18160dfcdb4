/** Pictures of fractions, their reading in words, and a fraction as a division. */
import { oneOf, pick } from '../../core/making/generator-helpers';
import { completeChoices, groupBuilder, type ModelDraw } from '../../core/making/practice-unit';
import type { RandomSource } from '../../core/numbers/seeded-random';
import { visualTotal } from '../../core/record/exercise-evaluation';
import type { PartitionShape } from '../../core/record/presentations';
import { fractionName, hasFractionName } from '../../fractions/builders/fraction-names';
import {
  type Arrangement,
  buildFractionFromVisual,
  chooseFractionFromVisual,
  colorFraction,
} from '../../fractions/builders/part-whole';
import { fractionChoices, type Terms } from '../../fractions/builders/practice-fractions';
import { toldAs } from './fraction-problems';

/**
 * For `color`, `choose` and `build` the case names must also be keys in `pictures`, where
 * `pictureQuestion` looks them up.
 */
export const meaningModels = {
  color: ['figure', 'set', 'large-figure'],
  choose: ['grouped-figure', 'separated-figure', 'set'],
  build: ['figure', 'set'],
  read: ['halves-to-fifths', 'sixths-to-tenths', 'elevenths-twelfths'],
  quotient: ['expression', 'story'],
} as const;

// Pictures

const circle = (totalParts: number): PartitionShape => ({ kind: 'circle', totalParts });
const rectangle = (rows: number, columns: number): PartitionShape => ({ kind: 'rectangle', rows, columns });
/**
 * The side counts parts along one edge, so `square(3)` has 9 parts.
 */
const square = (side: number): PartitionShape => ({ kind: 'square', rows: side, columns: side });

/**
 * These figures have 2 to 6 parts; the larger ones below have 8 to 12.
 */
const smallFigures = [
  ...[2, 3, 4, 5, 6].map(circle),
  ...[2, 3, 4, 5, 6].map((columns) => rectangle(1, columns)),
  square(2),
];
const largeFigures = [circle(8), rectangle(2, 4), rectangle(2, 5), rectangle(2, 6), square(3)];
/**
 * Each of these has at least 6 parts, which leaves room for 2 coloured and 2 blank ones when they
 * lie apart.
 */
const separableFigures = [circle(6), circle(8), rectangle(2, 3), rectangle(2, 4), square(3)];

/**
 * Each case pairs a function that draws a figure with the way its coloured parts are arranged.
 */
type Pictures = Readonly<Record<string, readonly [(random: RandomSource) => PartitionShape, Arrangement]>>;

/**
 * This table is filled while the module loads. `anyOf` and `objects` can stand below it because
 * function declarations are hoisted, but the lists of figures are constants and have to come
 * first.
 */
const pictures = {
  color: {
    figure: [anyOf(smallFigures), 'grouped'],
    set: [objects(6, 10), 'separated'],
    'large-figure': [anyOf(largeFigures), 'grouped'],
  },
  choose: {
    'grouped-figure': [anyOf(smallFigures), 'grouped'],
    'separated-figure': [anyOf(separableFigures), 'separated'],
    set: [objects(9, 12), 'separated'],
  },
  build: {
    figure: [anyOf(separableFigures), 'grouped'],
    set: [objects(9, 12), 'separated'],
  },
} satisfies Record<string, Pictures>;

/**
 * Returns a function instead of a figure, so that a new figure is picked for each question and not
 * once at load.
 */
function anyOf(figures: readonly PartitionShape[]) {
  return (random: RandomSource) => oneOf(random, figures);
}

/**
 * Both bounds can be drawn: `objects(9, 12)` gives sets of 9, 10, 11 or 12 items.
 */
function objects(fewest: number, most: number) {
  return (random: RandomSource): PartitionShape => ({ kind: 'set', totalItems: pick(random, fewest, most) });
}

const pictureBuilders = {
  color: colorFraction,
  choose: chooseFractionFromVisual,
  build: buildFractionFromVisual,
};

/**
 * Makes the builder for one picture model. The outer call only remembers the model; the inner
 * function runs for each question and draws first the figure, then how many parts are coloured,
 * since that range depends on the figure's total.
 */
function pictureQuestion(model: keyof typeof pictures) {
  return (caseId: string, random: RandomSource): ModelDraw => {
    // The cast lets a plain string index the table. A case name without an entry there would throw
    // at this destructuring.
    const [draw, arrangement] = (pictures[model] as Pictures)[caseId]!;
    const visual = draw(random);
    const total = visualTotal(visual);
    // Parts that lie apart need room: at least 2 coloured and 2 blank.
    const fewest = arrangement === 'separated' && total >= 6 ? 2 : 1;
    // Leaving `fewest` parts free at both ends means a figure is never wholly blank or wholly
    // coloured. A grouped circle of 5 gets 1 to 4 coloured parts, a separated set of 9 gets 2 to
    // 7.
    const selectedCount = pick(random, fewest, total - fewest);
    const key = `${caseId}-${shapeName(visual)}-${selectedCount}`;
    // The first segment does not survive into the finished exercise: its id starts with the
    // lesson's own path and keeps the model and the key, as in
    // `grade4_frac_color/figure-circle-5-2`.
    const id = `shared-fraction-visual/grade4_frac_${model}/${key}`;
    return {
      helpId: visual.kind === 'set' ? 'frac-set' : 'frac-parts',
      params: { arrangement },
      key,
      made: pictureBuilders[model]({ id, visual, selectedCount, arrangement, support: 'low' }),
    };
  };
}

/** "circle-4", "rectangle-1x4". */
function shapeName(visual: PartitionShape): string {
  // Shapes with rows are named by their grid, so a 2 by 4 rectangle and a circle of 8 stay apart
  // as `rectangle-2x4` and `circle-8`. Circles and sets have no rows and use their total.
  return `${visual.kind}-${'rows' in visual ? `${visual.rows}x${visual.columns}` : visualTotal(visual)}`;
}

// The whole group

const sharedThings = [
  { item: 'panetelas', one: 'una panetela', group: 'primos' },
  { item: 'naranjas', one: 'una naranja', group: 'hermanos' },
  { item: 'tortas', one: 'una torta', group: 'vecinos' },
];

export const buildMeaning = groupBuilder(meaningModels, {
  color: pictureQuestion('color'),
  choose: pictureQuestion('choose'),
  build: pictureQuestion('build'),

  read: (caseId, random) => {
    // Each case fixes the range of denominators, and with it the group of Spanish words being
    // practised. The cast is needed because the lookup yields `number[]`, not a pair.
    const [fewest, most] = { 'halves-to-fifths': [2, 5], 'sixths-to-tenths': [6, 10], 'elevenths-twelfths': [11, 12] }[
      caseId
    ] as [number, number];
    const denominator = pick(random, fewest, most);
    const numerator = pick(random, 1, denominator - 1);
    // Swapped terms come first, then terms that are off by one or two. Some of these cannot be
    // read: for 1/2 the swap gives 2/1, and `fractionName` throws on a denominator of 1. The
    // `hasFractionName` filter therefore has to run before the names are made.
    const misreadings: Terms[] = [
      [denominator, numerator],
      [numerator + 1, denominator],
      [numerator - 1, denominator],
      [numerator, denominator + 1],
      [numerator, denominator - 1],
      [numerator + 2, denominator],
      [numerator, denominator + 2],
    ];
    return {
      helpId: 'frac-read',
      params: { numerator, denominator },
      math: { kind: 'fraction', fraction: { numerator, denominator } },
      ...completeChoices(
        fractionName(numerator, denominator),
        misreadings.filter((terms) => hasFractionName(...terms)).map((terms) => fractionName(...terms)),
      ),
    };
  },

  quotient: (caseId, random) => {
    // Stories stop at 6 sharers, while the bare expression goes up to 8.
    const denominator = pick(random, 3, caseId === 'story' ? 6 : 8);
    // The numerator is at least 2 and below the denominator, so each share is less than one whole
    // thing. Sharing 3 among 4 gives 3/4, offered with 4/3, 1/4, 3/7 and 1/3.
    const numerator = pick(random, 2, denominator - 1);
    const things = oneOf(random, sharedThings);
    const question = {
      helpId: 'frac-quotient',
      params: { numerator, denominator },
      ...fractionChoices(
        [numerator, denominator],
        [
          [denominator, numerator],
          [1, denominator],
          [numerator, numerator + denominator],
          [1, numerator],
        ],
      ),
    };
    // A story gets its words and an extended case name from `toldAs`, spread last; the other case
    // shows the division itself, such as `3 : 4`.
    return caseId === 'story'
      ? { ...question, ...toldAs(caseId, ['share', 'ribbon'], random, things) }
      : { ...question, data: `${numerator} : ${denominator}` };
  },
});
