/*
 * Plays whole memory games at random and checks that no sequence of moves can leave a board
 * unsolvable. The values of the cards are worked out from what they show, and the verdicts, the
 * turn count and the end of the game are held against them. Further tests share one seeded game of
 * grade 4 and check that a move without effect returns the same object, that older saved games are
 * completed, and what kind each board is. The games are made of plain states passed through
 * `memoryTransition`, so the shared one is never changed.
 */
import { expect, test } from 'vitest';
import { seededRandom } from '@/exercises/core/numbers/seeded-random';
import type { MemoryCard, MemoryGameState } from '@/learning/learner/game-records';
import { integerBetween } from './game-basics';
import { ensure, oneOf, playGames } from './game-fixtures';
import { createMemoryRound, memoryRoundPairCount } from './memory-board';
import {
  decimalText,
  isMemoryGameComplete,
  isMemoryRoundComplete,
  type MemoryAction,
  memoryBoardKind,
  memoryTransition,
  newMemoryGame,
  normalizeMemoryState,
} from './memory-game';

/**
 * Kept apart from the table that builds the cards, so a wrong result there shows up as a
 * difference here.
 */
const signs: Record<string, (a: number, b: number) => number> = {
  '+': (a, b) => a + b,
  '−': (a, b) => a - b,
  '·': (a, b) => a * b,
  ':': (a, b) => a / b,
};

/** What a child reads on the card, worked out. */
function shownValue({ face, fraction, label = '' }: MemoryCard): string {
  // Undoes the formatting before converting: the grouping space of the thousands is dropped and
  // the decimal comma becomes a point, so "0,75" is read as 0.75.
  const read = (text: string) => Number(text.replaceAll('\u00a0', '').replace(',', '.'));
  const [a = '', sign = '', b = ''] = label.split(' ');
  const value = {
    operation: () => signs[sign]!(read(a), read(b)),
    decimal: () => read(decimalText(fraction)),
  };
  const { numerator, denominator } = fraction;
  // Rounded to a text of fixed length, so that 1/3 and 2/6 or 0,75 and 3/4 compare equal as
  // strings.
  return (face === 'operation' || face === 'decimal' ? value[face]() : numerator / denominator).toFixed(6);
}

test('every board of every grade can be paired off by what its cards show, whatever was touched before', () => {
  playGames([2, 3, 4, 5, 6], (grade, random) => {
    let game = newMemoryGame(random, grade);
    let tries = 0;
    let values = new Map<string, string>();
    const act = (action: MemoryAction) => {
      const before = game;
      game = memoryTransition(before, action);
      const [first] = before.openIds;
      // Only a flip that changes the state while another card is open is a turn. The first card of
      // a turn, a refused flip and the other actions end here and aren't counted.
      if (game === before || action.type !== 'flip' || !first) return;
      tries += 1;
      const isPair = values.get(first) === values.get(action.id);
      ensure(game.feedback === (isPair ? 'match' : 'mismatch'), 'Wrong verdict', game);
    };

    for (let round = 0; round < 10; round += 1) {
      values = new Map(game.cards.map((card) => [card.id, shownValue(card)]));
      const cards = [...values].sort(([, a], [, b]) => Number(a) - Number(b));
      // Sorted by value, each card at an even position must equal the next, and each at an odd
      // position must not. 4, 4, 7, 7 passes. A value that occurs four times fails at position 1,
      // where the next card is equal again.
      const paired = cards.every(([, value], at) => (value === cards[at + 1]?.[1]) === (at % 2 === 0));
      ensure(paired && cards.length === 2 * memoryRoundPairCount(round, grade), 'No board of pairs', game.cards);

      // Up to twelve moves without a plan, some of them invalid, leave the board in an arbitrary
      // state before it is solved.
      for (let count = integerBetween(random, 0, 12); count > 0; count -= 1) {
        act(
          oneOf<MemoryAction>(random, [
            { type: 'flip', id: oneOf(random, game.cards).id },
            { type: 'flip', id: oneOf(random, game.cards).id },
            { type: 'flip', id: 'no such card' },
            { type: 'continue' },
          ]),
        );
      }
      act({ type: 'continue' });
      for (let at = 0; at < cards.length; at += 2) {
        // Twice, since another card may still have been open.
        const pair = cards.slice(at, at + 2);
        // If a strange card is open, the first flip is a mismatch and is turned back, the second
        // opens the other card of the pair, and the third completes it. Flips left over hit
        // matched cards and do nothing.
        for (const [id] of [...pair, ...pair]) {
          act({ type: 'flip', id });
          act({ type: 'continue' });
        }
      }
      ensure(isMemoryRoundComplete(game), 'A dead end', game);
      ensure(isMemoryGameComplete(game) === (round === 9), 'Over too early or never', game);
      if (round < 9)
        game = memoryTransition(game, { type: 'next', cards: createMemoryRound(round + 1, grade, random) });
    }
    // The total runs on across all ten boards, while `attempts` starts again on each.
    ensure(game.totalAttempts === tries, 'Miscounted turns', game);
  });
});

const game = newMemoryGame(seededRandom('still'), 4);
/**
 * These ids hold because the first board of grade 4 has only picture pairs, three of them.
 */
const pairIds = (pair: number) => [`pair-${pair}-fraction`, `pair-${pair}-picture`] as const;
const flip = (state: MemoryGameState, ...ids: string[]) =>
  ids.reduce((current, id) => memoryTransition(current, { type: 'flip', id }), state);

test('what does not apply gives back the very state, older ones included', () => {
  const [a, b] = pairIds(0);
  const [c, d] = pairIds(1);
  // Without these two fields the state looks like an old saved game. A refused action must still
  // return that object itself, not the completed copy the transition works with.
  const { round, totalAttempts, ...older } = flip(game, a, c);
  const mismatch = older as MemoryGameState;
  expect(mismatch.feedback).toBe('mismatch');
  for (const id of [a, b, d, 'no such card']) expect(flip(mismatch, id)).toBe(mismatch);

  const matched = flip(game, a, b);
  const nextBoard = createMemoryRound(1, 4, seededRandom('next'));
  for (const action of [{ type: 'continue' }, { type: 'flip', id: a }, { type: 'next', cards: nextBoard }] as const) {
    expect(memoryTransition(matched, action)).toBe(matched);
  }
  const solved = flip(game, ...pairIds(0), ...pairIds(1), ...pairIds(2));
  // One pair short: six cards where the second board needs eight.
  expect(memoryTransition(solved, { type: 'next', cards: nextBoard.slice(2) })).toBe(solved);
  expect(memoryTransition(solved, { type: 'next', cards: nextBoard })).toEqual({
    ...game,
    cards: nextBoard,
    round: 1,
    totalAttempts: 3,
  });
});

test('an older game learns which board it is at, and how many turns it has taken', () => {
  // The cards come from round 5, but the game is expected at round 4: without a stored round only
  // the number of pairs counts, and the first old board with five pairs is number 4.
  const { round, totalAttempts, ...older } = { ...game, cards: createMemoryRound(5, 4), attempts: 7 };
  expect(normalizeMemoryState(older)).toEqual({ ...older, round: 4, totalAttempts: 7 });
  expect(normalizeMemoryState(game)).toBe(game);
});

test('a board says what there is to look for, and groups its thousands', () => {
  const kind = (grade: number, round: number) => memoryBoardKind(createMemoryRound(round, grade));
  expect([kind(2, 0), kind(4, 0), kind(4, 2), kind(4, 4), kind(5, 3)]).toEqual([
    'operation',
    'picture',
    'equivalent',
    'mixed',
    'decimal',
  ]);
  // The row mixes sums and differences of hundreds at random, so many seeds are tried to find a
  // difference that starts above a thousand.
  const labels = Array.from({ length: 40 }, (_, seed) => createMemoryRound(3, 3, seededRandom(seed))).flat();
  expect(labels.map(({ label }) => label)).toContainEqual(expect.stringMatching(/^1\u00a0[1-8]00 − \d00$/));
  expect(() => createMemoryRound(10, 4)).toThrow('Unknown memory round: 10');
});
