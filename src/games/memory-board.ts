/** The boards of the memory game: cards in pairs of equal value, and no two pairs of the same value. */

import type { RandomSource } from '@/exercises/core/numbers/seeded-random';
import type { SchoolGrade } from '@/exercises/core/record/school-grade';
import type { GameFraction, MemoryCard } from '@/learning/learner/game-records';
import { gameGrade, groupedNumber, integerBetween, reducedKey, shuffle, simplifiedFraction } from './game-basics';

/** The pairs of a board that nobody asks to be larger or smaller. */
export const DEFAULT_MEMORY_PAIR_COUNT = 6;

/**
 * Taken from the keys of the two tables below, so a new entry there becomes a kind that a row can
 * name.
 */
type PairKind = keyof typeof operations | keyof typeof fractionPairs;

/** The kinds take turns. */
type BoardRow = Readonly<{ pairs: number; kinds: readonly PairKind[]; hard?: boolean }>;

/**
 * The position in a grade's list is the number of the round, from 0. Each list has ten rows, as
 * many as a game has boards, and a shorter one would leave a game without its next board.
 */
const boardRows: Readonly<Record<SchoolGrade, readonly BoardRow[]>> = {
  2: [
    { pairs: 3, kinds: ['add20'] },
    { pairs: 4, kinds: ['add20'] },
    { pairs: 4, kinds: ['sub20'] },
    { pairs: 4, kinds: ['add100'] },
    { pairs: 5, kinds: ['add100', 'sub100'] },
    { pairs: 4, kinds: ['times'] },
    { pairs: 5, kinds: ['times'] },
    { pairs: 5, kinds: ['times', 'divide'] },
    { pairs: 6, kinds: ['times', 'divide'], hard: true },
    { pairs: 6, kinds: ['add100', 'sub100', 'times', 'divide'], hard: true },
  ],
  3: [
    { pairs: 3, kinds: ['times'], hard: true },
    { pairs: 4, kinds: ['times', 'divide'], hard: true },
    { pairs: 4, kinds: ['addHundreds'] },
    { pairs: 4, kinds: ['addHundreds', 'subHundreds'] },
    { pairs: 5, kinds: ['timesTens'] },
    { pairs: 5, kinds: ['timesTens', 'divideTens'] },
    { pairs: 5, kinds: ['addHundreds', 'timesTens'] },
    { pairs: 6, kinds: ['times', 'divide', 'timesTens'], hard: true },
    { pairs: 6, kinds: ['subHundreds', 'divideTens'] },
    { pairs: 6, kinds: ['addHundreds', 'subHundreds', 'timesTens', 'divideTens'] },
  ],
  4: [
    { pairs: 3, kinds: ['picture'] },
    { pairs: 4, kinds: ['picture'] },
    { pairs: 3, kinds: ['equivalent'] },
    { pairs: 4, kinds: ['equivalent'] },
    { pairs: 4, kinds: ['picture', 'equivalent'] },
    { pairs: 5, kinds: ['picture', 'equivalent'] },
    { pairs: 5, kinds: ['equivalent'] },
    { pairs: 5, kinds: ['equivalent'], hard: true },
    { pairs: 6, kinds: ['picture', 'equivalent'], hard: true },
    { pairs: 6, kinds: ['equivalent'], hard: true },
  ],
  5: [
    { pairs: 3, kinds: ['picture'] },
    { pairs: 4, kinds: ['equivalent'] },
    { pairs: 4, kinds: ['equivalent'], hard: true },
    { pairs: 3, kinds: ['decimal'] },
    { pairs: 4, kinds: ['decimal'] },
    { pairs: 5, kinds: ['equivalent', 'decimal'] },
    { pairs: 5, kinds: ['decimal'] },
    { pairs: 5, kinds: ['equivalent', 'decimal'], hard: true },
    { pairs: 6, kinds: ['equivalent', 'decimal'], hard: true },
    { pairs: 6, kinds: ['decimal'], hard: true },
  ],
  6: [
    { pairs: 3, kinds: ['equivalent'] },
    { pairs: 4, kinds: ['equivalent'], hard: true },
    { pairs: 4, kinds: ['decimal'] },
    { pairs: 4, kinds: ['equivalent', 'decimal'] },
    { pairs: 5, kinds: ['decimal'] },
    { pairs: 5, kinds: ['equivalent', 'decimal'] },
    { pairs: 5, kinds: ['decimal'], hard: true },
    { pairs: 6, kinds: ['equivalent', 'decimal'], hard: true },
    { pairs: 6, kinds: ['decimal'], hard: true },
    { pairs: 6, kinds: ['equivalent', 'decimal'], hard: true },
  ],
};

/** The shuffled cards of one board of the grade's table. */
export function createMemoryRound(round: number, grade = 6, random: RandomSource = Math.random): MemoryCard[] {
  const row = boardRows[gameGrade(grade)][round];
  // A round past the end of the table throws here, whereas `memoryRoundPairCount` answers with a
  // number for it.
  if (!row) throw new Error(`Unknown memory round: ${round}`);
  return memoryCards(row, random);
}

/** A board of fractions and their pictures, of any size. */
export function createMemoryBoard(pairs: number, random: RandomSource = Math.random): MemoryCard[] {
  // The pictures offer 11 different values: one half, two thirds, two quarters, two sixths and
  // four eighths that no other denominator gives. Asking for more pairs than that ends in the
  // error of `memoryCards`.
  return memoryCards({ pairs, kinds: ['picture'] }, random);
}

export function memoryRoundPairCount(round: number, grade = 6): number {
  // The fallback matters at the end of a game: `memoryTransition` asks for the round after the
  // last one before it checks the limit, and must get a number, not an error.
  return boardRows[gameGrade(grade)][round]?.pairs ?? 3;
}

/**
 * Builds the pairs one after another and remembers the value of each. Two pairs of equal value
 * would let a learner match cards across pairs, which could leave cards whose partner is gone.
 */
function memoryCards({ pairs, kinds, hard = false }: BoardRow, random: RandomSource): MemoryCard[] {
  const values = new Set<string>();
  const cards: MemoryCard[] = [];
  for (let pair = 0; pair < pairs; pair += 1) {
    // With five pairs and two kinds, the first kind gets pairs 0, 2 and 4 and the second gets 1
    // and 3.
    const kind = kinds[pair % kinds.length] ?? 'picture';
    const secondKind = kind in operations ? 'times' : 'picture';
    // When a kind yields no new value, the pair comes from a broader one, so that the board keeps
    // its size: products with all factors for arithmetic, pictures for fractions. Only if that
    // fails too is the board given up.
    const faces = memoryPair(kind, hard, values, random) ?? memoryPair(secondKind, true, values, random);
    if (!faces) throw new Error('Not enough fractions for the memory board');
    const [first, second] = faces;
    // One key is enough for the pair, since both cards have the same value.
    values.add(reducedKey(first.fraction));
    // In an `equivalent` pair both cards have the face `fraction` and would get the same id. The
    // second becomes `pair-0-other`, because the game finds cards by id alone.
    const secondName = second.face === first.face ? 'other' : second.face;
    cards.push({ id: `pair-${pair}-${first.face}`, ...first }, { id: `pair-${pair}-${secondName}`, ...second });
  }
  return shuffle(cards, random);
}

type CardFace = Omit<MemoryCard, 'id'>;
type PairFaces = readonly [CardFace, CardFace];

/** Two cards of a value that the board does not have yet, if there is any. */
function memoryPair(
  kind: PairKind,
  hard: boolean,
  values: ReadonlySet<string>,
  random: RandomSource,
): PairFaces | undefined {
  return isOperation(kind) ? operationPair(kind, hard, values, random) : fractionPair(kind, hard, values, random);
}

/**
 * An `in` test doesn't narrow `kind` by itself, so the result is declared as a type predicate for
 * `memoryPair`.
 */
function isOperation(kind: PairKind): kind is keyof typeof operations {
  return kind in operations;
}

// Operations and their results

type Operation = readonly [a: number, sign: keyof typeof results, b: number];

/**
 * The keys are also the signs printed on the cards. The minus is the typographic one, not a
 * hyphen, and whoever reads a label has to look for the same character.
 */
const results = {
  '+': (a: number, b: number) => a + b,
  '−': (a: number, b: number) => a - b,
  '·': (a: number, b: number) => a * b,
  ':': (a: number, b: number) => a / b,
};

type Draw = (min: number, max: number) => number;

/**
 * Each entry draws its second number within limits set by the first, or builds the first from the
 * second, so that results are whole and positive. `satisfies` checks the entries but keeps their
 * names for `PairKind`.
 */
const operations = {
  // With a = 12 the second number goes up to 8, so no sum passes 20.
  add20: (draw) => {
    const a = draw(2, 12);
    return [a, '+', draw(2, 20 - a)];
  },
  // The upper limit a − 2 keeps the difference at 2 or more: from 8 at most 6 is taken.
  sub20: (draw) => {
    const a = draw(8, 20);
    return [a, '−', draw(2, a - 2)];
  },
  add100: (draw) => {
    const a = draw(12, 90);
    return [a, '+', draw(3, Math.min(9, 100 - a))];
  },
  sub100: (draw) => [draw(21, 99), '−', draw(3, 9)],
  times: (draw, factors) => [drawnFactor(draw, factors), '·', draw(2, 9)],
  // Starts from the divisor and the quotient and multiplies them, so the division has no
  // remainder: 4 and 7 give 28 : 4. `divideTens` does the same with a quotient in tens, as in 420
  // : 6 = 70.
  divide: (draw, factors) => {
    const divisor = drawnFactor(draw, factors);
    return [divisor * draw(2, 9), ':', divisor];
  },
  addHundreds: (draw) => [100 * draw(2, 9), '+', 100 * draw(2, 9)],
  // From 500 at most 300 is taken, so at least 200 remain. The first number can reach 1800.
  subHundreds: (draw) => {
    const hundreds = draw(5, 18);
    return [100 * hundreds, '−', 100 * draw(2, Math.min(9, hundreds - 2))];
  },
  timesTens: (draw) => [10 * draw(2, 9), '·', draw(2, 9)],
  divideTens: (draw) => {
    const divisor = draw(2, 9);
    return [divisor * 10 * draw(2, 9), ':', divisor];
  },
} satisfies Record<string, (draw: Draw, factors: readonly number[]) => Operation>;

/**
 * Of all the kinds only `times` and `divide` use these lists, so `hard` makes no difference to the
 * other operations.
 */
const EASY_FACTORS = [2, 3, 4, 5, 10];
const ALL_FACTORS = [2, 3, 4, 5, 6, 7, 8, 9];

function drawnFactor(draw: Draw, factors: readonly number[]): number {
  return factors[draw(0, factors.length - 1)]!;
}

function operationPair(
  kind: keyof typeof operations,
  hard: boolean,
  values: ReadonlySet<string>,
  random: RandomSource,
): PairFaces | undefined {
  const draw: Draw = (min, max) => integerBetween(random, min, max);
  // Draws at random until a value is new, but not for ever, since the board may already hold what
  // this kind can easily give. Returning undefined then lets `memoryCards` turn to its second
  // kind.
  for (let attempt = 0; attempt < 80; attempt += 1) {
    const [a, sign, b]: Operation = operations[kind](draw, hard ? ALL_FACTORS : EASY_FACTORS);
    const fraction = { numerator: results[sign](a, b), denominator: 1 };
    // 3 · 4 is refused if 2 · 6 is on the board, as both are 12.
    if (fraction.numerator < 1 || values.has(reducedKey(fraction))) continue;
    // Ordinary spaces separate the three parts and must occur nowhere else in the label. The
    // thousands are grouped with a space that doesn't break, so splitting at ordinary spaces still
    // gives three parts.
    const label = `${groupedNumber(a)} ${sign} ${groupedNumber(b)}`;
    return [
      { face: 'operation', fraction, label },
      { face: 'number', fraction },
    ];
  }
  return undefined;
}

// Fractions and what equals them

type FractionPairs = Readonly<{
  candidates(hard: boolean): GameFraction[];
  partner(drawn: GameFraction, hard: boolean, random: RandomSource): CardFace;
}>;

const fractionPairs = {
  picture: {
    // Not reduced, unlike the other two kinds: 2/4 may be drawn as a picture in quarters while its
    // partner card reads 1/2.
    candidates: () => properFractions([2, 3, 4, 6, 8]),
    partner: (drawn) => ({ face: 'picture', fraction: drawn }),
  },
  decimal: {
    // These denominators have no prime factors but 2 and 5, so each decimal ends, after three
    // places at most (1/8 = 0,125). `decimalText` rounds to three places, so a denominator such as
    // 3 would show a value that isn't exact.
    candidates: (hard) => reducedFractions(hard ? [4, 5, 8, 20, 25] : [2, 4, 5, 10]),
    partner: (drawn) => ({ face: 'decimal', fraction: drawn }),
  },
  equivalent: {
    candidates: (hard) => reducedFractions(hard ? [2, 3, 4, 5, 6, 8] : [2, 3, 4, 5]),
    partner: ({ numerator, denominator }, hard, random) => {
      // The factor is at least 2, so the second card never repeats the first: 3/4 with factor 3
      // becomes 9/12.
      const factor = integerBetween(random, 2, hard ? 5 : 3);
      return { face: 'fraction', fraction: { numerator: numerator * factor, denominator: denominator * factor } };
    },
  },
} satisfies Record<string, FractionPairs>;

function fractionPair(
  kind: keyof typeof fractionPairs,
  hard: boolean,
  values: ReadonlySet<string>,
  random: RandomSource,
): PairFaces | undefined {
  const { candidates, partner }: FractionPairs = fractionPairs[kind];
  // Goes through all candidates in random order, so it comes back empty only when the board has
  // every one of their values.
  const drawn = shuffle(candidates(hard), random).find((fraction) => !values.has(reducedKey(fraction)));
  if (!drawn) return undefined;
  // The first card is reduced, but the partner gets the fraction as drawn, which is what keeps 2/4
  // in its picture.
  const fraction = simplifiedFraction(drawn.numerator, drawn.denominator);
  return [{ face: 'fraction', fraction }, partner(drawn, hard, random)];
}

/**
 * For 2 and 3 it gives 1/2, 1/3 and 2/3: never 0 and never a whole.
 */
function properFractions(denominators: readonly number[]): GameFraction[] {
  return denominators.flatMap((denominator) =>
    Array.from({ length: denominator - 1 }, (_, index) => ({ numerator: index + 1, denominator })),
  );
}

/** Each value once, in lowest terms. */
function reducedFractions(denominators: readonly number[]): GameFraction[] {
  const fractions = properFractions(denominators).map((f) => simplifiedFraction(f.numerator, f.denominator));
  // Without this, 1/2 would be there again as 2/4 and be drawn more often than the others.
  return [...new Map(fractions.map((fraction) => [reducedKey(fraction), fraction])).values()];
}
