/**
 * The memory game: cards lie face down, and the learner turns two at a time to find those of equal value. Ten boards make
 * a game. An action that does not apply gives back the very state that it was given.
 */

import type { RandomSource } from '@/exercises/core/numbers/seeded-random';
import type { GameFraction, MemoryCard, MemoryGameState } from '@/learning/learner/game-records';
import { GAME_TABLES, gameGrade } from './game-basics';
import { createMemoryRound, memoryRoundPairCount } from './memory-board';

export const MEMORY_ROUND_COUNT = 10;

export type MemoryAction =
  | Readonly<{ type: 'flip'; id: string }>
  /** Turns back two cards that were no pair. */
  | Readonly<{ type: 'continue' }>
  | Readonly<{ type: 'next'; cards: readonly MemoryCard[] }>;

/** The oldest saved games count neither their boards nor the turns of all boards. */
export type SavedMemoryGame = Omit<MemoryGameState, 'round' | 'totalAttempts'> &
  Partial<Pick<MemoryGameState, 'round' | 'totalAttempts'>>;

export function newMemoryGame(random: RandomSource = Math.random, grade = 6): MemoryGameState {
  return {
    ...newMemoryState(createMemoryRound(0, grade, random), 0),
    grade: gameGrade(grade),
    table: GAME_TABLES,
  };
}

/** An untouched board. Without a round, it counts as the first one with so many cards. */
export function newMemoryState(cards: readonly MemoryCard[], round?: number): MemoryGameState {
  const state = { cards, openIds: [], matchedIds: [], attempts: 0, totalAttempts: 0 };
  return { ...state, round: round ?? memoryRoundIndex(state) };
}

export function memoryTransition(state: MemoryGameState, action: MemoryAction): MemoryGameState {
  const { feedback, ...game } = normalizeMemoryState(state);
  switch (action.type) {
    case 'flip':
      return withCardTurned(game, action.id) ?? state;
    case 'continue':
      return feedback === 'mismatch' ? { ...game, openIds: [] } : state;
    case 'next': {
      const round = memoryRoundIndex(game) + 1;
      const fits = action.cards.length === 2 * memoryRoundPairCount(round, game.grade);
      if (!isMemoryRoundComplete(game) || round >= MEMORY_ROUND_COUNT || !fits) return state;
      return { ...game, cards: action.cards, openIds: [], matchedIds: [], attempts: 0, round };
    }
    default:
      return action satisfies never;
  }
}

function withCardTurned(game: MemoryGameState, id: string): MemoryGameState | undefined {
  const { cards, openIds, matchedIds } = game;
  const card = cards.find((candidate) => candidate.id === id);
  if (!card || openIds.length >= 2 || openIds.includes(id) || matchedIds.includes(id)) return undefined;

  const first = cards.find((candidate) => candidate.id === openIds[0]);
  if (!first) return { ...game, openIds: [id] };

  const tried = { ...game, attempts: game.attempts + 1, totalAttempts: game.totalAttempts + 1 };
  return sameFraction(first.fraction, card.fraction)
    ? { ...tried, openIds: [], matchedIds: [...matchedIds, first.id, id], feedback: 'match' }
    : { ...tried, openIds: [first.id, id], feedback: 'mismatch' };
}

export function sameFraction(a: GameFraction, b: GameFraction): boolean {
  return a.numerator * b.denominator === b.numerator * a.denominator;
}

export function isMemoryRoundComplete({ cards, matchedIds }: SavedMemoryGame): boolean {
  return cards.length > 0 && cards.every(({ id }) => matchedIds.includes(id));
}

export function isMemoryGameComplete(state: SavedMemoryGame): boolean {
  return memoryRoundIndex(state) === MEMORY_ROUND_COUNT - 1 && isMemoryRoundComplete(state);
}

/** How many pairs the boards had when saved games did not yet count them. */
const LEGACY_PAIR_COUNTS = [3, 3, 4, 4, 5, 5, 5, 6, 6, 6];

/** Which board of the game is being played, from 0. */
export function memoryRoundIndex({ round, cards }: Pick<SavedMemoryGame, 'round' | 'cards'>): number {
  if (round !== undefined && Number.isInteger(round) && round >= 0) return Math.min(round, MEMORY_ROUND_COUNT - 1);
  return Math.max(0, LEGACY_PAIR_COUNTS.indexOf(cards.length / 2));
}

/** Brings the oldest saved games up to date; any other comes back as it is. */
export function normalizeMemoryState(state: SavedMemoryGame): MemoryGameState {
  if (isCounted(state)) return state;
  return { ...state, round: memoryRoundIndex(state), totalAttempts: state.totalAttempts ?? state.attempts };
}

function isCounted(state: SavedMemoryGame): state is MemoryGameState {
  return state.round !== undefined && state.totalAttempts !== undefined;
}

export type MemoryBoardKind = 'operation' | 'picture' | 'decimal' | 'mixed' | 'equivalent';

/** What the learner looks for on a board. */
export function memoryBoardKind(cards: readonly MemoryCard[]): MemoryBoardKind {
  const count = (face: MemoryCard['face']) => cards.filter((card) => card.face === face).length;
  if (count('operation') > 0) return 'operation';
  if (count('picture') === cards.length / 2) return 'picture';
  if (count('decimal') === cards.length / 2) return 'decimal';
  return count('picture') + count('decimal') > 0 ? 'mixed' : 'equivalent';
}

/** "0,75". */
export function decimalText({ numerator, denominator }: GameFraction): string {
  return String(Number((numerator / denominator).toFixed(3))).replace('.', ',');
}
