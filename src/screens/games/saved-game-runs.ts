/** What a move in a game of one's own changes: the saved game, and how often the learner has finished such a game. */
import { isMemoryGameComplete, type SavedMemoryGame } from '@/games/memory-game';
import type { GameProgress, GameStates, IslandAdventureState } from '@/learning/learner/game-records';
import type { StudentState } from '@/learning/learner/student-state';

type SavedGames = GameStates & Readonly<{ island: IslandAdventureState }>;

export type SavedGameKey = keyof SavedGames;

export type SavedGame<Key extends SavedGameKey> = SavedGames[Key];

export function isSavedGameFinished(key: SavedGameKey, saved: unknown): boolean {
  if (typeof saved !== 'object' || saved === null) return false;
  switch (key) {
    case 'memory':
      return isMemoryGameComplete(saved as SavedMemoryGame);
    case 'whole':
    case 'numberBuilder':
    case 'balance':
      return 'phase' in saved && saved.phase === 'done';
    case 'island':
      return false;
    default:
      return key satisfies never;
  }
}

/** One more run for the move that finishes a game. What a finished game still goes through counts nothing. */
export function countFinishedRun(
  { completedRuns }: GameProgress,
  key: SavedGameKey,
  before: unknown,
  after: unknown,
): GameProgress['completedRuns'] {
  if (key === 'island' || isSavedGameFinished(key, before) || !isSavedGameFinished(key, after)) return completedRuns;
  return { ...completedRuns, [key]: (completedRuns?.[key] ?? 0) + 1 };
}

export function savedGame<Key extends SavedGameKey>(
  { gameProgress }: Pick<StudentState, 'gameProgress'>,
  key: Key,
): SavedGame<Key> | undefined {
  const games: Partial<SavedGames> = gameProgress;
  return games[key];
}

/** The learner after a move that led from one game to the next. A move that changed nothing leaves them as they are. */
export function withGameMoved<Key extends SavedGameKey>(
  state: StudentState,
  key: Key,
  current: SavedGame<Key>,
  next: SavedGame<Key>,
): StudentState {
  if (next === current) return state;
  const completedRuns = countFinishedRun(state.gameProgress, key, current, next);
  return {
    ...state,
    gameProgress: { ...state.gameProgress, [key]: next, ...(completedRuns && { completedRuns }) },
  };
}
