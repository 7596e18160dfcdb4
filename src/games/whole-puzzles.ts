/** The puzzles of the whole game: pieces of which only one set of sizes fills the whole, and some that are left over. */

import type { RandomSource } from '@/exercises/core/numbers/seeded-random';
import type { WholePuzzle } from '@/learning/learner/game-records';
import {
  FRACTION_GAMES_MIN_GRADE,
  gameGrade,
  integerBetween,
  reducedKey,
  roundFallbackRandom,
  shuffle,
  simplifiedFraction,
} from './game-basics';

/** `parts` pieces fill the whole, "all" of them with one unit each. */
type PuzzleRow = readonly [denominators: readonly number[], parts: number | 'all', extras: number];

/**
 * The index in a grade's list is the round, so each list needs WHOLE_ROUND_COUNT rows. `[[5, 6],
 * 3, 1]` means fifths or sixths, three pieces that fill the whole and one left over. The parts, at
 * the smallest size that drawnPieces allows, must fit into each denominator: five parts of 18 take
 * at least 15.
 */
const puzzleRows: Readonly<Record<4 | 5 | 6, readonly PuzzleRow[]>> = {
  4: [
    [[2], 'all', 1],
    [[3], 'all', 1],
    [[4], 3, 1],
    [[5, 6], 3, 1],
    [[6, 8], 3, 1],
    [[8], 3, 2],
    [[6, 10], 3, 2],
    [[10, 12], 4, 1],
    [[8, 10], 4, 2],
    [[12], 4, 2],
  ],
  5: [
    [[4, 6], 2, 1],
    [[6, 8], 3, 1],
    [[8], 3, 2],
    [[10], 3, 2],
    [[12], 3, 2],
    [[10, 12], 4, 1],
    [[12], 4, 2],
    [[12, 15], 4, 2],
    [[15, 16], 4, 2],
    [[16, 18], 4, 2],
  ],
  6: [
    [[6, 8], 3, 1],
    [[10, 12], 3, 2],
    [[12], 4, 1],
    [[12, 15], 4, 2],
    [[16, 18], 4, 2],
    [[18, 20], 4, 2],
    [[20, 24], 4, 2],
    [[12, 16], 5, 1],
    [[18, 20], 5, 1],
    [[24], 5, 1],
  ],
};

export const WHOLE_ROUND_COUNT = 10;

/** The grade whose puzzles a learner gets: fractions start late. */
export function wholeGameGrade(grade?: number): 4 | 5 | 6 {
  // The cast holds only while gameGrade gives whole numbers up to 6, the last key of `puzzleRows`.
  return Math.max(FRACTION_GAMES_MIN_GRADE, gameGrade(grade)) as 4 | 5 | 6;
}

/** One try in twelve succeeds in the hardest rows. */
const TRIES = 400;
/**
 * Tries made with a second source once the caller's has failed 400 times. The limit also keeps the
 * loop from running for ever.
 */
const FALLBACK_TRIES = 5000;

/**
 * Draws pieces until exactly one set of sizes fills the whole and the title is true of them. A
 * round outside 0 to 9 throws.
 */
export function createWholeRound(round: number, grade = 6, random: RandomSource = Math.random): WholePuzzle {
  const row = puzzleRows[wholeGameGrade(grade)][round];
  if (!row) throw new Error(`Unknown whole round: ${round}`);
  const fallback = roundFallbackRandom(grade, round);

  for (let attempt = 0; attempt < TRIES + FALLBACK_TRIES; attempt += 1) {
    const pieces = drawnPieces(row, attempt < TRIES ? random : fallback);
    // The drawn solution already counts as one way, so this refuses draws whose extras open
    // another. For 1+1+2 of 4, an extra 2 allows 2+2 and an extra 3 allows 1+3; only an extra 1
    // passes.
    if (wholeBoardSolutionSignatures(pieces.pieceUnits, pieces.denominator).size !== 1) continue;
    const title = round === WHOLE_ROUND_COUNT - 1 ? 'Desafío final' : puzzleTitle(pieces);
    // The title is taken from all pieces, extras included. With 4, 4, 4 of 12 and extras of 5, it
    // would promise different fractions although the solution is made of thirds alone.
    if (title === MIXED_TITLE && new Set(pieces.solutionUnits).size === 1) continue; // it would be untrue
    return createWholePuzzle({ ...pieces, title }, random);
  }
  throw new Error(`No whole puzzle for grade ${grade}, round ${round}`);
}

/** Sizes are in units, of which `denominator` make the whole. */
export type WholePuzzleDefinition = Readonly<{
  denominator: number;
  title: string;
  /** Of every piece, those of the solution first. */
  pieceUnits: readonly number[];
  solutionUnits: readonly number[];
}>;

/**
 * Builds the solution first, so that it fills the whole by construction, then adds the extras
 * without checking whether they open another way.
 */
function drawnPieces([denominators, parts, extras]: PuzzleRow, random: RandomSource) {
  const denominator = denominators[integerBetween(random, 0, denominators.length - 1)]!;
  // No piece is smaller than an eighth of the whole, rounded up: 2 units of 12, 3 of 20.
  const smallest = parts === 'all' ? 1 : Math.ceil(denominator / 8);
  const solutionUnits = Array<number>(parts === 'all' ? denominator : parts).fill(smallest);
  // What is left after the smallest sizes is dealt out unit by unit, so the sum ends at exactly
  // `denominator`. Five parts of 18 start at 3 each and share the remaining 3.
  for (let rest = denominator - smallest * solutionUnits.length; rest > 0; rest -= 1) {
    solutionUnits[integerBetween(random, 0, solutionUnits.length - 1)]! += 1;
  }
  // The upper limit keeps an extra from filling the whole alone. In an "all" row it equals the
  // other pieces and can replace any of them.
  const extraUnits = Array.from({ length: extras }, () =>
    parts === 'all' ? 1 : integerBetween(random, smallest, denominator - smallest),
  );
  return { denominator, solutionUnits, pieceUnits: [...solutionUnits, ...extraUnits] };
}

const fractionNames: Readonly<Record<number, string>> = {
  2: 'mitades',
  3: 'tercios',
  4: 'cuartos',
  5: 'quintos',
  6: 'sextos',
  8: 'octavos',
  10: 'décimos',
  12: 'doceavos',
};

const MIXED_TITLE = 'Combina fracciones distintas';

/**
 * Names the fraction when all pieces, once simplified, share one denominator: 4 units of 12 each
 * are thirds. A shared denominator without an entry in `fractionNames` gets the mixed title too.
 */
function puzzleTitle({ denominator, pieceUnits }: Pick<WholePuzzleDefinition, 'denominator' | 'pieceUnits'>): string {
  const denominators = new Set(pieceUnits.map((units) => simplifiedFraction(units, denominator).denominator));
  const [only = 0] = denominators;
  const name = denominators.size === 1 && fractionNames[only];
  return name ? `Completa con ${name}` : MIXED_TITLE;
}

export function createWholePuzzle(
  { denominator, title, pieceUnits, solutionUnits }: WholePuzzleDefinition,
  random: RandomSource = Math.random,
): WholePuzzle {
  const fills = sum(solutionUnits) === denominator && sum(pieceUnits) > denominator;
  // This compares sizes, not how often they occur. A solution that uses a size more often than
  // there are pieces is caught by the signatures below.
  if (!fills || !solutionUnits.every((units) => pieceUnits.includes(units))) {
    throw new Error(`Invalid whole puzzle definition for ${title}`);
  }
  // If nothing fills the whole, `signature` is undefined and matches no solution, so that is
  // refused as well.
  const [signature, ...others] = wholeBoardSolutionSignatures(pieceUnits, denominator);
  if (signature !== solutionSignature(solutionUnits, denominator) || others.length > 0) {
    throw new Error(`Whole puzzle must have one intended solution for ${title}`);
  }
  // Ids are given before the shuffle and follow `pieceUnits`, not the place on the board.
  const pieces = pieceUnits.map((units, index) => ({
    id: `piece-${index}`,
    units,
    fraction: simplifiedFraction(units, denominator),
  }));
  return { denominator, title, pieces: shuffle(pieces, random) };
}

/** Every way to fill the whole. Pieces of one size can stand for each other: that is no other way. */
export function wholeBoardSolutionSignatures(pieceUnits: readonly number[], total: number): Set<string> {
  const signatures = new Set<string>();
  // Goes through every subset but the empty one, with one bit per piece. The work doubles with
  // each piece: six pieces, the most in the rows, make 63 subsets. The 32-bit shift rules out
  // lists of 32 or more.
  for (let choice = 1; choice < 2 ** pieceUnits.length; choice += 1) {
    const chosen = pieceUnits.filter((_, index) => choice & (1 << index));
    if (sum(chosen) === total) signatures.add(solutionSignature(chosen, total));
  }
  return signatures;
}

/** "1/4+1/4+1/2". */
function solutionSignature(units: readonly number[], total: number): string {
  // Sorts a copy, as the list belongs to the caller. Without the order, 1+2+1 and 1+1+2 would
  // count as two solutions.
  const rising = [...units].sort((a, b) => a - b);
  return rising.map((size) => reducedKey({ numerator: size, denominator: total })).join('+');
}

function sum(numbers: readonly number[]): number {
  return numbers.reduce((total, number) => total + number, 0);
}
