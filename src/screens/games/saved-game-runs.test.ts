/*
 * Checks when withGameMoved counts a finished run and when it leaves the learner untouched.
 * Hand-made game states are fed through it one after another, each move starting from the state
 * the previous one left, and the tests then read the counter or compare the result.
 */
import { expect, test } from 'vitest';
import { newMemoryGame } from '@/games/memory-game';
import { newWholeGame } from '@/games/whole-game';
import { createInitialStudentState, type StudentState } from '@/learning/learner/student-state';
import { type SavedGame, type SavedGameKey, savedGame, withGameMoved } from './saved-game-runs';

const learner = createInitialStudentState('lia');

/** Plays one game through the given states. */
function play<Key extends SavedGameKey>(key: Key, ...games: SavedGame<Key>[]): StudentState {
  // With nothing saved yet, the first game is compared with itself, which changes nothing; it
  // serves as the starting point for the second.
  return games.reduce((state, game) => withGameMoved(state, key, savedGame(state, key) ?? games[0]!, game), learner);
}

test('a run counts when its last round is closed, and once', () => {
  const fresh = newWholeGame(undefined, 4);
  const solved = { ...fresh, round: 9, phase: 'correct' } as const;
  // Phase 'correct' is a solved last round still open; 'done' closes it, and that step counts.
  const done = { ...solved, phase: 'done' } as const;
  const runs = (...games: (typeof fresh)[]) => play('whole', ...games).gameProgress.completedRuns;
  expect(runs(fresh, solved)).toBeUndefined();
  expect(runs(fresh, solved, done)).toEqual({ whole: 1 });
  // The copy is a new object, so it passes as a move, but it starts from a finished game and adds
  // nothing.
  expect(runs(fresh, solved, done, { ...done }, fresh)).toEqual({ whole: 1 });
  expect(runs(fresh, solved, done, fresh, solved, done)).toEqual({ whole: 2 });
});

test('a memory game is finished by the last pair of its tenth board', () => {
  const first = newMemoryGame(undefined, 2);
  const matchedIds = first.cards.map(({ id }) => id);
  const runs = (...games: (typeof first)[]) => play('memory', first, ...games).gameProgress.completedRuns;
  expect(runs({ ...first, matchedIds })).toBeUndefined();
  // Rounds count from 0, so 9 is the tenth board.
  expect(runs({ ...first, round: 9 }, { ...first, round: 9, matchedIds })).toEqual({ memory: 1 });
});

test('a move that does not apply leaves the learner as they are', () => {
  const game = newMemoryGame(undefined, 2);
  const state = play('memory', game, { ...game, attempts: 1 });
  // toBe asks for the same object, not merely an equal one.
  expect(withGameMoved(state, 'memory', state.gameProgress.memory!, state.gameProgress.memory!)).toBe(state);
});
