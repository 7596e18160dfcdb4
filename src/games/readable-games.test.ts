/*
 * Feeds saved games and challenges with missing, null or unknown parts to the readers and checks
 * what survives. Fresh games serve as the sound starting point, and each case spoils one detail of
 * them. A game that fails is left out of the result, while a challenge that loses its game stays
 * in the record as abandoned.
 */
import { expect, test } from 'vitest';
import type { GameId, GameStates } from '@/learning/learner/game-records';
import { newBalanceGame } from './balance-game';
import { newMemoryGame } from './memory-game';
import { newNumberBuilderGame } from './number-builder-game';
import { newPimuChallenge } from './pimu-offers';
import { readableChallenges, withReadableGames } from './readable-games';
import { newWholeGame } from './whole-game';

const games: GameStates = {
  memory: newMemoryGame(),
  whole: newWholeGame(),
  numberBuilder: newNumberBuilderGame(),
  balance: newBalanceGame(),
};

test('games that can go on stay as they are, and the others start anew', () => {
  const read = (kept: object) => withReadableGames(kept);
  const runs = { completedRuns: { whole: 2 } };
  // Neither field is in the sample for memory, and a missing round counts as 0, so a record
  // without them can still go on.
  const { totalAttempts, round, ...oldest } = games.memory;
  expect(read({ ...games, ...runs, memory: oldest })).toEqual({ ...games, ...runs, memory: oldest });

  const incomplete = Object.fromEntries(Object.keys(games).map((id) => [id, { grade: 4, table: 2 }]));
  expect(read({ ...incomplete, ...runs })).toEqual(runs);
  // Ten puzzles have the indexes 0 to 9, so round 10 points at none.
  expect(read({ whole: { ...games.whole, round: 10 } })).toEqual({});
});

test('neither an empty field nor an empty round is gone on with', () => {
  const { memory, whole, balance, numberBuilder } = games;
  // A null is refused in any field of memory, even one that the sample does not name.
  const empty = [
    ...Object.keys(memory).map((field) => ({ memory: { ...memory, [field]: null } })),
    { memory: null, completedRuns: null },
    { memory: { ...memory, cards: [...memory.cards, {}] } },
    { whole: { ...whole, puzzles: whole.puzzles.map(() => ({})) } },
    { balance: { ...balance, challenges: balance.challenges.map(({ weights, ...others }) => others) } },
    { numberBuilder: { ...numberBuilder, challenges: [null] } },
  ];
  expect(empty.map((kept) => withReadableGames(kept as object))).toEqual(empty.map(() => ({})));
  expect(withReadableGames(null as unknown as object)).toEqual({});
});

test('a challenge without a game that can go on counts as abandoned', () => {
  const challenge = newPimuChallenge('whole', 4);
  const statusOf = (change: object) => readableChallenges({ kept: { ...challenge, ...change } }).kept?.status;
  expect(statusOf({})).toBe('pending');
  // The first change names a game that is not known here; the second leaves a game without
  // puzzles, which is dropped before the status is decided.
  expect(statusOf({ gameId: 'race' as GameId, race: {} })).toBe('abandoned');
  expect(statusOf({ whole: { grade: 4 } })).toBe('abandoned');
});
