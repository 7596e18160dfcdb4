/**
 * The challenges of the balance game. In some, weights are placed until both pans weigh the same; in the others the balance
 * is level from the start, and one finds the weight that equals a hidden one.
 */

import type { RandomSource } from '@/exercises/core/numbers/seeded-random';
import type { SchoolGrade } from '@/exercises/core/record/school-grade';
import type { BalanceChallenge, BalanceFixedItem, BalanceSide } from '@/learning/learner/game-records';
import { gameGrade, integerBetween, roundFallbackRandom, shuffle } from './game-basics';

type Range = readonly [min: number, max: number];

/** `minimum` is the least number of weights that level the pans, `maxWeight` the heaviest that a weight can be. */
type PlacementRow = Readonly<{ count: number; minimum: number; maxWeight: number }> &
  (Readonly<{ kind: 'target'; range: Range }> | Readonly<{ kind: 'two-known'; range: Range; right: Range }>);

/** `range` is of the hidden weight, `known` of what lies beside it. */
type GuessRow = Readonly<{ count: number }> &
  (
    | Readonly<{ kind: 'mystery'; range: Range }>
    | Readonly<{ kind: 'mixed-mystery' | 'double-mystery'; range: Range; known: Range }>
  );

/**
 * Only placement rows have `minimum`, and `createBalanceChallenge` tells the two sorts apart by
 * it; a guess row must not get a field of that name.
 */
type ChallengeRow = PlacementRow | GuessRow;

/** The most that a level pan may weigh. */
type Limited = Readonly<{ limit: number }>;

/**
 * Every row has to stay within its grade's limit even at its largest numbers. The heaviest guess
 * scene is in grade 6: 2 × 30 + 25 = 85, below 100.
 */
const limits: Readonly<Record<SchoolGrade, number>> = { 2: 40, 3: 60, 4: 80, 5: 100, 6: 100 };

/**
 * A row's position is its round number, counted from 0, so moving a row changes what a round asks.
 * `count` is how many weights are on offer. The numbers of a placement row must leave a solution
 * within reach: for a target from 22 to 27 with weights up to 9, two weights make 18 at most, and
 * three reach 27 only as 9 + 9 + 9.
 */
const challengeRows: Readonly<Record<SchoolGrade, readonly ChallengeRow[]>> = {
  2: [
    { kind: 'target', range: [5, 10], count: 3, minimum: 2, maxWeight: 9 },
    { kind: 'target', range: [8, 12], count: 3, minimum: 2, maxWeight: 9 },
    { kind: 'target', range: [10, 14], count: 4, minimum: 2, maxWeight: 9 },
    { kind: 'target', range: [12, 17], count: 4, minimum: 2, maxWeight: 9 },
    { kind: 'target', range: [12, 17], count: 4, minimum: 3, maxWeight: 9 },
    { kind: 'target', range: [15, 20], count: 4, minimum: 3, maxWeight: 9 },
    { kind: 'target', range: [15, 20], count: 5, minimum: 3, maxWeight: 9 },
    { kind: 'target', range: [18, 23], count: 5, minimum: 3, maxWeight: 9 },
    { kind: 'target', range: [20, 25], count: 5, minimum: 3, maxWeight: 9 },
    { kind: 'target', range: [22, 27], count: 5, minimum: 3, maxWeight: 9 },
  ],
  3: [
    { kind: 'target', range: [10, 18], count: 3, minimum: 2, maxWeight: 9 },
    { kind: 'target', range: [15, 25], count: 4, minimum: 2, maxWeight: 14 },
    { kind: 'target', range: [20, 35], count: 4, minimum: 3, maxWeight: 14 },
    { kind: 'target', range: [30, 45], count: 5, minimum: 3, maxWeight: 20 },
    { kind: 'two-known', range: [13, 29], right: [6, 22], count: 5, minimum: 2, maxWeight: 14 },
    { kind: 'two-known', range: [18, 34], right: [6, 22], count: 5, minimum: 2, maxWeight: 14 },
    { kind: 'two-known', range: [25, 45], right: [10, 30], count: 5, minimum: 2, maxWeight: 20 },
    { kind: 'two-known', range: [18, 34], right: [6, 22], count: 5, minimum: 3, maxWeight: 14 },
    { kind: 'two-known', range: [25, 45], right: [10, 30], count: 5, minimum: 3, maxWeight: 20 },
    { kind: 'two-known', range: [30, 50], right: [10, 35], count: 6, minimum: 3, maxWeight: 20 },
  ],
  4: [
    { kind: 'target', range: [15, 30], count: 4, minimum: 2, maxWeight: 14 },
    { kind: 'target', range: [30, 50], count: 5, minimum: 3, maxWeight: 20 },
    { kind: 'two-known', range: [18, 34], right: [6, 22], count: 5, minimum: 2, maxWeight: 14 },
    { kind: 'two-known', range: [25, 45], right: [10, 30], count: 5, minimum: 3, maxWeight: 20 },
    { kind: 'mystery', range: [4, 15], count: 4 },
    { kind: 'mystery', range: [8, 20], count: 4 },
    { kind: 'mystery', range: [10, 25], count: 5 },
    { kind: 'mixed-mystery', range: [4, 15], known: [2, 12], count: 5 },
    { kind: 'mixed-mystery', range: [8, 20], known: [5, 15], count: 5 },
    { kind: 'double-mystery', range: [2, 10], known: [2, 9], count: 6 },
  ],
  5: [
    { kind: 'two-known', range: [25, 45], right: [10, 30], count: 5, minimum: 2, maxWeight: 20 },
    { kind: 'two-known', range: [35, 60], right: [15, 40], count: 5, minimum: 3, maxWeight: 25 },
    { kind: 'mystery', range: [4, 15], count: 4 },
    { kind: 'mystery', range: [10, 25], count: 5 },
    { kind: 'mystery', range: [15, 35], count: 5 },
    { kind: 'mixed-mystery', range: [4, 15], known: [2, 12], count: 5 },
    { kind: 'mixed-mystery', range: [10, 25], known: [5, 20], count: 5 },
    { kind: 'mixed-mystery', range: [15, 35], known: [5, 25], count: 5 },
    { kind: 'double-mystery', range: [2, 10], known: [2, 9], count: 6 },
    { kind: 'double-mystery', range: [5, 15], known: [2, 15], count: 6 },
  ],
  6: [
    { kind: 'mystery', range: [4, 15], count: 4 },
    { kind: 'mystery', range: [10, 25], count: 5 },
    { kind: 'mixed-mystery', range: [4, 15], known: [2, 12], count: 5 },
    { kind: 'mixed-mystery', range: [10, 25], known: [5, 20], count: 5 },
    { kind: 'mixed-mystery', range: [15, 35], known: [5, 25], count: 5 },
    { kind: 'double-mystery', range: [2, 10], known: [2, 9], count: 6 },
    { kind: 'double-mystery', range: [5, 15], known: [2, 15], count: 6 },
    { kind: 'double-mystery', range: [8, 20], known: [5, 20], count: 6 },
    { kind: 'double-mystery', range: [10, 25], known: [5, 20], count: 6 },
    { kind: 'double-mystery', range: [12, 30], known: [5, 25], count: 6 },
  ],
};

/** The rows of a grade's table, each with the limit of its pans. */
export function balanceRounds(grade = 6): (ChallengeRow & Limited)[] {
  // The same table grade picks both the rows and the limit, so the two cannot come from different
  // grades.
  const tableGrade = gameGrade(grade);
  return challengeRows[tableGrade].map((row) => ({ ...row, limit: limits[tableGrade] }));
}

/** One try in ten succeeds in the hardest rows. */
const TRIES = 600;
/**
 * These further tries draw from a source of the round's own. A caller's source that keeps giving
 * the same numbers would otherwise build the same unfit challenge again and again.
 */
const FALLBACK_TRIES = 20_000;

/**
 * Guess rounds are built in one go, since their scene is level by construction. Placement rounds
 * are drawn at random and thrown away until one is exactly as hard as its row says. A round
 * outside the table throws, as does a row that finds nothing in all its tries.
 */
export function createBalanceChallenge(round: number, random: RandomSource = Math.random, grade = 6): BalanceChallenge {
  const row = balanceRounds(grade)[round];
  if (!row) throw new Error(`Unknown balance round: ${round}`);
  if (!('minimum' in row)) return guessChallenge(row, random);

  // Made once, ahead of the loop, so that the tries share one source instead of each beginning a
  // new one.
  const fallback = roundFallbackRandom(grade, round);
  for (let attempt = 0; attempt < TRIES + FALLBACK_TRIES; attempt += 1) {
    const challenge = placementChallenge(row, attempt < TRIES ? random : fallback);
    if (isAsHardAsPlanned(challenge)) return challenge;
  }
  throw new Error(`No balance challenge for grade ${grade}, round ${round}`);
}

// Weights to place

function placementChallenge(row: PlacementRow & Limited, random: RandomSource): BalanceChallenge {
  // Two weights may have the same value, so only the id tells them apart. Ids are given before the
  // shuffle and say nothing about the place of a weight in the list.
  const weights = Array.from({ length: row.count }, (_, index) => ({
    id: `weight-${index}`,
    value: integerBetween(random, 1, row.maxWeight),
  }));
  // The weights are drawn first, then their order, then the pans. With a seeded source, another
  // order of these steps gives other challenges for the same seed.
  const shared = { weights: shuffle(weights, random), minimumPieces: row.minimum, limit: row.limit };
  if (row.kind === 'target') {
    return { ...shared, left: [{ id: 'target', value: drawn(row.range, random) }], right: [], bothPans: false };
  }
  // Both pans may draw the same value. Such a challenge is level without any weight and is turned
  // down by `isAsHardAsPlanned`.
  const right = [{ id: 'reference-right', value: drawn(row.right, random) }];
  return { ...shared, left: [{ id: 'reference-left', value: drawn(row.range, random) }], right, bothPans: true };
}

function drawn([min, max]: Range, random: RandomSource): number {
  return integerBetween(random, min, max);
}

/** Pans that are level from the start have a solution without weights, so they do not pass either. */
function isAsHardAsPlanned(challenge: BalanceChallenge): boolean {
  // Each solution becomes the list of sides used, one for each weight placed, so its length is the
  // number of pieces. Without any solution `Math.min` gives Infinity, which equals no minimum, and
  // the challenge fails. With both pans open, a solution on one side only spoils it too: for 20
  // against 14, the weights 2 and 4 both on the right would do, so that challenge is drawn again.
  const solutions = balanceSolutions(challenge).map((placements) => Object.values(placements));
  return (
    Math.min(...solutions.map((sides) => sides.length)) === challenge.minimumPieces &&
    (!challenge.bothPans || solutions.every((sides) => sides.includes('left') && sides.includes('right')))
  );
}

/** Every way to place weights, or none, that levels the pans within their limit. */
export function balanceSolutions(challenge: BalanceChallenge): Record<string, BalanceSide>[] {
  // Goes through the weights one by one and tries each left out, on the right and, if both pans
  // are open, on the left. Six weights on two pans could give 3 × 3 × 3 × 3 × 3 × 3 = 729 endings,
  // and the search runs for every try of a placement round, so hopeless branches are cut early.
  const { weights, bothPans } = challenge;
  const limit = balanceLimit(challenge);
  const solutions: Record<string, BalanceSide>[] = [];
  const sides: (BalanceSide | undefined)[] = [];

  const place = (index: number, left: number, right: number, rest: number) => {
    // `rest` is the sum of the weights not yet decided. Pans only get heavier, so one above the
    // limit stays above it, and a difference larger than `rest` can no longer be closed. For 12
    // against 0 with weights 5, 7 and 3, leaving out the 5 leaves a rest of 10, and the branch
    // ends. After the last weight `rest` is 0, so this line also ensures that the pans are equal.
    if (Math.max(left, right) > limit || Math.abs(left - right) > rest) return;
    const weight = weights[index];
    if (!weight) {
      // `sides` is reused by all branches, so a solution is copied out here. By now every index
      // has been set on this path, and nothing is left over from an earlier one. Weights left out
      // do not appear in the record.
      solutions.push(Object.fromEntries(weights.flatMap(({ id }, at) => (sides[at] ? [[id, sides[at]]] : []))));
      return;
    }
    const { value } = weight;
    sides[index] = undefined;
    place(index + 1, left, right, rest - value);
    sides[index] = 'right';
    place(index + 1, left, right + value, rest - value);
    if (!bothPans) return;
    sides[index] = 'left';
    place(index + 1, left + value, right, rest - value);
  };
  place(0, totalValue(challenge.left), totalValue(challenge.right), totalValue(weights));
  return solutions;
}

/**
 * The 50 serves challenges that carry no limit; those created here bring the limit of their grade.
 */
export function balanceLimit({ limit = 50 }: BalanceChallenge): number {
  return limit;
}

/**
 * An empty pan weighs 0, as the right one does at the start of a target round.
 */
export function totalValue(items: readonly Readonly<{ value: number }>[]): number {
  return items.reduce((total, { value }) => total + value, 0);
}

// Hidden weights to find

/** The pans, and what a child may come to who mistakes what to add, subtract or halve. */
type Scene = Readonly<{ left: readonly BalanceFixedItem[]; right: readonly BalanceFixedItem[]; mistakes: number[] }>;

function guessChallenge(row: GuessRow & Limited, random: RandomSource): BalanceChallenge {
  const hidden = drawn(row.range, random);
  const { left, right, mistakes } = guessScene(row, hidden, random);
  // No offset is 0, so none of these equals the hidden weight. Those below 1 are sorted out later.
  const nearby = shuffle([1, -1, 2, -2, 3, -3, 4, 5], random).map((offset) => hidden + offset);

  const shown = new Set([...left, ...right].map(({ value }) => value)); // the hidden one included
  // Mistakes stand before nearby values, so the cut to `row.count - 1` prefers them. With 9 hidden
  // beside 4 against 13, the mistakes are 17, 19 and -1; -1 is dropped, and with a count of 5 two
  // nearby values fill up, but never 13, which a pan already shows.
  const decoys = [...new Set([...mistakes, ...nearby])].filter((value) => value >= 1 && !shown.has(value));
  // Ids are given after this shuffle. Before it the hidden weight is always first, and 'weight-0'
  // would give the answer away.
  const values = shuffle([hidden, ...decoys.slice(0, row.count - 1)], random);
  return {
    left,
    right,
    weights: values.map((value, index) => ({ id: `weight-${index}`, value })),
    bothPans: false,
    minimumPieces: 1,
    limit: row.limit,
    mode: 'guess',
  };
}

function guessScene(row: GuessRow, hidden: number, random: RandomSource): Scene {
  if (row.kind === 'mystery') {
    // Keeps both parts at 2 or more once the hidden weight is at least 4, where the ranges of
    // these rows begin. For 9, the first part is from 2 to 7. The `Math.max` keeps the upper end
    // from falling below the lower one for smaller weights.
    const a = integerBetween(random, 2, Math.max(2, hidden - 2));
    const b = hidden - a;
    return {
      left: [{ id: 'mystery', value: hidden, mystery: true }],
      right: [
        { id: 'reference-right', value: a },
        { id: 'reference-right-2', value: b },
      ],
      mistakes: [Math.abs(a - b), hidden + 10, hidden - 10],
    };
  }

  const known = drawn(row.known, random);
  const beside = { id: 'reference-left', value: known };
  if (row.kind === 'mixed-mystery') {
    // With 9 hidden and 4 known the right pan shows 13. Adding the 4 instead of taking it away
    // gives the mistake 17.
    const total = hidden + known;
    return {
      left: [{ id: 'mystery', value: hidden, mystery: true }, beside],
      right: [{ id: 'reference-right', value: total }],
      mistakes: [total + known, hidden + 10, hidden - 10],
    };
  }
  // With 7 hidden twice and 5 known the total is 19. The mistakes are 14, where the halving is
  // forgotten, 9, where the 5 is also taken off twice, and 12, which is one hidden weight with the
  // known one still added.
  const total = 2 * hidden + known;
  return {
    left: [
      { id: 'mystery-1', value: hidden, mystery: true },
      { id: 'mystery-2', value: hidden, mystery: true },
      beside,
    ],
    right: [{ id: 'reference-right', value: total }],
    mistakes: [total - known, total - 2 * known, hidden + known],
  };
}
