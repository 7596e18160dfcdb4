/** Grade 6 stories of unknown amounts and their total: which equation tells them, and what the amounts are. */
import { pick } from '../../core/making/generator-helpers';
import { completeChoices, groupBuilder, withDistractors } from '../../core/making/practice-unit';
import type { RandomSource } from '../../core/numbers/seeded-random';

/**
 * `as const` keeps the case names as literals. ChosenStory and StoryId are built from them, so a
 * new name here does not compile until `amounts` has an entry for it, and `leftSides` too if it
 * belongs to choose_equation.
 */
export const problemsModels = {
  choose_equation: ['times-boxes', 'times-shells', 'more-runs', 'more-siblings', 'double-plus-train', 'consecutive'],
  solve_problem: [
    'times-ribbon',
    'times-garden',
    'more-board',
    'more-shelves',
    'double-plus-juice',
    'triple-plus-farm',
  ],
} as const;

type ChosenStory = (typeof problemsModels.choose_equation)[number];
type StoryId = ChosenStory | (typeof problemsModels.solve_problem)[number];

export const buildProblems = groupBuilder(problemsModels, {
  choose_equation: (caseId, random) => {
    const params = drawnStory(caseId, random);
    // The first left side is the right one and the rest are wrong, so the order inside `leftSides`
    // matters. For times-boxes with x = 10 and times = 2 the total is 30: "x + 2x = 30" is right,
    // "x + 2 = 30" is wrong.
    const [correct = '', ...wrong] = leftSides[caseId](params).map((side) => `${side} = ${params.total}`);
    return { helpId: 'prob6-equation', params, ...completeChoices(correct, wrong) };
  },

  solve_problem: (caseId, random) => {
    const story = drawnStory(caseId, random);
    const { x, times, difference, total } = story;
    const other = times * x + difference;
    // These two stories ask for the second amount; the others ask for x. For more-board with x =
    // 40 and a difference of 10, the other amount is 50, the total 90 and the answer 50.
    const asksOther = caseId === 'more-board' || caseId === 'double-plus-juice';
    const answer = asksOther ? other : x;
    // In the same more-board story this gives 40, 45, 80, 60, 51 and 49. When the difference is 0,
    // `total - difference` is the total, which the filter below drops, and `answer + difference`
    // is the answer itself, which that filter lets through.
    const near = [
      asksOther ? x : other,
      Math.floor(total / 2),
      total - difference,
      answer + difference,
      answer + 1,
      answer - 1,
    ];
    return {
      helpId: 'prob6-solve',
      params: { ...story, answer },
      ...withDistractors(
        answer,
        near.filter((number) => number !== total && number !== difference),
      ),
    };
  },
});

/** One amount is x, and the other is `times` x and `difference` more. */
interface Amounts {
  x: number;
  times: number;
  difference: number;
}

/**
 * Both ends can be drawn, so [1, 1] fixes the value at 1.
 */
type Range = readonly [least: number, most: number];

/** `multiplier` is 2 or 3, for the stories that name it. */
const amounts: Record<StoryId, (random: RandomSource, multiplier: number) => Amounts> = {
  'times-boxes': multiple([6, 30]),
  'times-shells': multiple([6, 30]),
  'times-ribbon': multiple([10, 40]),
  'times-garden': multiple([6, 30]),
  'more-runs': plus(1, [5, 9], [2, 4]),
  'more-siblings': plus(1, [6, 14], [2, 12]),
  'more-board': plus(1, [4, 12], [1, 4], 5),
  'more-shelves': plus(1, [12, 40], [2, 12]),
  'double-plus-train': plus(2, [15, 50], [3, 15]),
  'double-plus-juice': plus(2, [15, 50], [3, 15]),
  'triple-plus-farm': plus(3, [4, 15], [2, 10]),
  consecutive: plus(1, [10, 60], [1, 1]),
};

/**
 * The multiplier becomes `times`, and with a difference of 0 the second amount is an exact
 * multiple of x.
 */
function multiple([least, most]: Range) {
  return (random: RandomSource, times: number): Amounts => ({ x: pick(random, least, most), times, difference: 0 });
}

/**
 * Ignores the multiplier, since `times` is fixed for each story. `unit` scales both draws:
 * more-board gets x from 20 to 60 and a difference from 5 to 20, all multiples of 5.
 */
function plus(times: number, x: Range, difference: Range, unit = 1) {
  return (random: RandomSource): Amounts => ({
    x: unit * pick(random, ...x),
    times,
    difference: unit * pick(random, ...difference),
  });
}

function drawnStory(storyContext: StoryId, random: RandomSource) {
  // Drawn for every story, even where `plus` ignores it. Moving this draw or making it conditional
  // would change what a given seed produces.
  const multiplier = pick(random, 2, 3);
  // The total is x + times · x + difference, so x = 20, doubled and 5 more, gives 65. The
  // consecutive story has three numbers, x, x + 1 and x + 2, hence its own sum of 3x + 3: 33 for x
  // = 10.
  const { x, times, difference } = amounts[storyContext](random, multiplier);
  return {
    storyContext,
    x,
    times,
    timesWord: multiplier === 2 ? 'doble' : 'triplo',
    difference,
    total: storyContext === 'consecutive' ? 3 * x + 3 : x + times * x + difference,
  };
}

// Equations: the right left side, then what a hasty reader writes.

const leftSides: Record<ChosenStory, (amounts: Amounts) => string[]> = {
  'times-boxes': timesSides,
  'times-shells': timesSides,
  'more-runs': moreSides,
  'more-siblings': moreSides,
  'double-plus-train': ({ difference: d }) => [`x + (2x + ${d})`, `x + 2(x + ${d})`, `x + (2x − ${d})`, `2x + ${d}`],
  consecutive: () => ['x + (x + 1) + (x + 2)', 'x + 1 + 2', 'x + 2x + 3x', 'x + (x + 2) + (x + 4)'],
};

function timesSides({ times: m }: Amounts): string[] {
  return [`x + ${m}x`, `x + ${m}`, `${m}x`, `x + (x + ${m})`];
}

/**
 * With d = 4 the right side is "x + (x + 4)". The wrong ones leave out an amount, multiply by 4,
 * or subtract 4.
 */
function moreSides({ difference: d }: Amounts): string[] {
  return [`x + (x + ${d})`, `x + ${d}`, `x + ${d}x`, `x + (x − ${d})`];
}
