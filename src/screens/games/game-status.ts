/** Which games a learner finds on the games tab, how far they are in each, and which one Pimu suggests. */
import { newBalanceGame } from '@/games/balance-game';
import { FRACTION_GAMES_MIN_GRADE, savedGameFitsGrade } from '@/games/game-basics';
import { isMemoryRoundComplete, MEMORY_ROUND_COUNT, memoryRoundIndex, newMemoryGame } from '@/games/memory-game';
import { newNumberBuilderGame } from '@/games/number-builder-game';
import { newWholeGame } from '@/games/whole-game';
import { WHOLE_ROUND_COUNT } from '@/games/whole-puzzles';
import type { GameId, GamePhase, GameProgress, GameStates } from '@/learning/learner/game-records';
import type { StudentState } from '@/learning/learner/student-state';
import { isSavedGameFinished } from './saved-game-runs';

export type ListedGame = Readonly<{ id: GameId; description: string; rounds: number; accent: string }>;

/**
 * The order matters beyond the list itself: it decides which of several games under way is
 * suggested, and which of several with equally few runs. A game without fromGrade is there for
 * every grade from 0 up.
 */
const games: readonly (ListedGame & { fromGrade?: number })[] = [
  { id: 'numberBuilder', description: 'Ordena las cifras y cumple el reto.', rounds: 10, accent: '#208364' },
  { id: 'balance', description: 'Coloca las pesas y encuentra la igualdad.', rounds: 10, accent: '#A66A00' },
  {
    id: 'whole',
    description: 'Junta las piezas y construye un entero.',
    rounds: WHOLE_ROUND_COUNT,
    accent: '#195DB5',
    fromGrade: FRACTION_GAMES_MIN_GRADE,
  },
  {
    id: 'memory',
    description: 'Encuentra las parejas que valen lo mismo.',
    rounds: MEMORY_ROUND_COUNT,
    accent: '#6745C2',
  },
];

export function gamesForGrade(grade: number): readonly ListedGame[] {
  // The shared entry is copied for the lower grades and not changed, since the same list serves
  // every later call.
  return games
    .filter(({ fromGrade = 0 }) => grade >= fromGrade)
    .map((game) =>
      game.id === 'memory' && grade < FRACTION_GAMES_MIN_GRADE
        ? { ...game, description: 'Encuentra cada operación y su resultado.' }
        : game,
    );
}

export type GameCardStatus = Readonly<{
  finished: boolean;
  /** The learner has touched it. */
  started: boolean;
  /**
   * Includes the current round once that is solved, so it can be equal to total.
   */
  solved: number;
  total: number;
  /** What is saved was made for another grade, and is not gone on with. */
  otherGrade: boolean;
}>;

const untouched: GameCardStatus = { finished: false, started: false, solved: 0, total: 0, otherGrade: false };

export function gameCardStatus(progress: GameProgress, id: GameId, grade: number): GameCardStatus {
  const saved = progress[id];
  if (!saved) return untouched;
  // The grade is checked before any round is read, so rounds made for another grade never show up
  // as progress.
  if (!savedGameFitsGrade(saved, grade)) return { ...untouched, otherGrade: true };
  return { ...courseOf(progress, id), finished: isSavedGameFinished(id, saved), otherGrade: false };
}

type Course = Pick<GameCardStatus, 'started' | 'solved' | 'total'>;

/**
 * Each branch asks for the id and the saved game together, which also tells the type checker which
 * state it has.
 */
function courseOf({ whole, memory, numberBuilder, balance }: GameProgress, id: GameId): Course {
  if (id === 'whole' && whole) return courseOfRounds(whole, whole.puzzles.length, whole.selected.length > 0);
  if (id === 'numberBuilder' && numberBuilder) {
    const { challenges, slots, selectedDigitId } = numberBuilder;
    return courseOfRounds(numberBuilder, challenges.length, Boolean(selectedDigitId) || slots.some(Boolean));
  }
  if (id === 'balance' && balance) {
    const { challenges, placements, selectedWeightId } = balance;
    return courseOfRounds(balance, challenges.length, Boolean(selectedWeightId) || Object.keys(placements).length > 0);
  }
  if (id !== 'memory' || !memory) return untouched;
  const { openIds, matchedIds, attempts } = memory;
  const round = memoryRoundIndex(memory);
  // Attempts count as well: after a failed pair no card may be open or matched, and yet the board
  // has been played.
  return {
    started: round > 0 || openIds.length > 0 || matchedIds.length > 0 || attempts > 0,
    solved: isMemoryRoundComplete(memory) ? round + 1 : round,
    total: MEMORY_ROUND_COUNT,
  };
}

function courseOfRounds(
  { round, phase }: Readonly<{ round: number; phase: GamePhase }>,
  total: number,
  touched: boolean,
): Course {
  // Rounds count from 0. With 10 rounds, index 3 gives 3 while in play and 4 once correct; "done"
  // gives 10 whatever the index is.
  const solved = { play: round, correct: round + 1, done: total }[phase];
  return { started: touched || round > 0 || phase !== 'play', solved, total };
}

export function playLabel({ finished, started }: GameCardStatus): string {
  // Has to come first, because a finished game is a started one too.
  if (finished) return 'Jugar otra vez';
  return started ? 'Continuar' : 'Jugar';
}

/** Which round the learner is at. */
export function roundInWords({ solved, total }: GameCardStatus): string {
  // With the last of 10 rounds solved, solved + 1 would be 11, so it is held at 10. An untouched
  // status would read "0 de 0", so this suits only a game that has been started.
  return `Vas por el reto ${Math.min(solved + 1, total)} de ${total}`;
}

/** The first game that is under way, else the one that has been finished least often. */
export function suggestedGame<Listed extends Readonly<{ game: ListedGame; status: GameCardStatus; runs: number }>>(
  listed: readonly Listed[],
): Listed | undefined {
  const underWay = listed.find(({ status }) => status.started && !status.finished);
  // Sorts a copy, as sort changes its array. Equal runs keep the order of the list, and an empty
  // list gives undefined.
  return underWay ?? [...listed].sort((a, b) => a.runs - b.runs)[0];
}

/**
 * The mapped type demands a maker for every game id, and each has to return the state of its own
 * game.
 */
const newGames: { readonly [Id in GameId]: (grade: number) => GameStates[Id] } = {
  balance: (grade) => newBalanceGame(Math.random, grade),
  memory: (grade) => newMemoryGame(Math.random, grade),
  numberBuilder: (grade) => newNumberBuilderGame(Math.random, grade),
  whole: (grade) => newWholeGame(Math.random, grade),
};

/** Puts a new game in the place of one that cannot go on. What the learner has been told about the balance stays told. */
export function withGameToPlay(state: StudentState, id: GameId): StudentState {
  const { activeGrade, gameProgress } = state;
  const { finished, otherGrade } = gameCardStatus(gameProgress, id, activeGrade);
  // Nothing saved is neither finished nor of another grade, so no game is made here for it.
  // Returning the same object lets a caller see that nothing changed.
  if (!finished && !otherGrade) return state;
  const game = newGames[id](activeGrade);
  // A game of another grade starts without the old notices, even if it had been played to its end.
  const told = id === 'balance' && !otherGrade && gameProgress.balance?.acknowledgedNotices;
  const next = told ? { ...game, acknowledgedNotices: told } : game;
  // Only this game is replaced; the other games and the completed runs stay as they were, so a run
  // is not counted here.
  return { ...state, gameProgress: { ...gameProgress, [id]: next } };
}
