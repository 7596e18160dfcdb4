/** The mascot's challenges: two rounds of one game. Who finishes them earns crowns, once. */

import type {
  BalanceGameState,
  GameId,
  GameStates,
  MemoryGameState,
  NumberBuilderGameState,
  PimuChallenge,
  WholeGameState,
} from '@/learning/learner/game-records';
import type { StudentState } from '@/learning/learner/student-state';
import { createUuid } from '@/learning/uuid';
import { createBalanceChallenge } from './balance-challenges';
import { hasLegacyHiddenWeights } from './balance-game';
import { GAME_TABLES, gameGrade } from './game-basics';
import { createMemoryRound } from './memory-board';
import { isMemoryRoundComplete, memoryRoundIndex, newMemoryState } from './memory-game';
import { createNumberBuilderChallenge } from './number-builder-challenges';
import { emptySlots } from './number-builder-game';
import { createWholeRound } from './whole-puzzles';

export const PIMU_CHALLENGE_ROUNDS = 2;

export const PIMU_CHALLENGE_CROWNS = 2;

/** The board of the memory game at which a challenge starts. */
export const MEMORY_CHALLENGE_FIRST_ROUND = 1;

/** The ids are keys of saved records: they stay, whatever they say. */
const descriptions: Readonly<Record<GameId, Pick<PimuChallenge, 'id' | 'objective'>>> = {
  memory: { id: 'memory-one-round', objective: 'Completa dos tableros de parejas' },
  whole: { id: 'whole-two-puzzles', objective: 'Forma dos enteros' },
  numberBuilder: { id: 'number-two-builds', objective: 'Arma dos números' },
  balance: { id: 'balance-three-equilibriums', objective: 'Resuelve dos balanzas' },
};

export function newMemoryPimuChallenge(difficulty = 6): PimuChallenge {
  const round = MEMORY_CHALLENGE_FIRST_ROUND;
  const memory = { ...newMemoryState(createMemoryRound(round, difficulty), round), ...origin(difficulty) };
  return { ...newChallenge('memory', difficulty), memory };
}

export function newWholePimuChallenge(difficulty: number): PimuChallenge {
  const puzzles = [2, 6].map((round) => createWholeRound(round, difficulty));
  return {
    ...newChallenge('whole', difficulty),
    whole: { ...origin(difficulty), puzzles, round: 0, selected: [], phase: 'play' },
  };
}

export function newNumberBuilderPimuChallenge(difficulty: number): PimuChallenge {
  const challenges = [2, 5].map((round) => createNumberBuilderChallenge(round, undefined, difficulty));
  return {
    ...newChallenge('numberBuilder', difficulty),
    numberBuilder: {
      ...origin(difficulty),
      challenges,
      round: 0,
      slots: emptySlots(challenges[0]),
      phase: 'play',
    },
  };
}

export function newBalancePimuChallenge(difficulty: number): PimuChallenge {
  const challenges = [2, 5].map((round) => createBalanceChallenge(round, undefined, difficulty));
  return {
    ...newChallenge('balance', difficulty),
    balance: { ...origin(difficulty), challenges, round: 0, placements: {}, phase: 'play' },
  };
}

function newChallenge(gameId: GameId, difficulty: number): PimuChallenge {
  return {
    ...descriptions[gameId],
    instanceId: createUuid(),
    gameId,
    status: 'in-progress',
    targetCount: PIMU_CHALLENGE_ROUNDS,
    completedCount: 0,
    difficulty,
  };
}

function origin(difficulty: number) {
  return { grade: gameGrade(difficulty), table: GAME_TABLES };
}

// Each update gives back the very challenge when the game is not its own or has not changed.

export function updateMemoryPimuChallenge(challenge: PimuChallenge, memory: MemoryGameState): PimuChallenge {
  if (challenge.gameId !== 'memory' || !challenge.memory || challenge.memory === memory) return challenge;
  const solved = isMemoryRoundComplete(memory) ? 1 : 0;
  return withProgress({ ...challenge, memory }, memoryRoundIndex(memory) - MEMORY_CHALLENGE_FIRST_ROUND + solved);
}

export function updateBalancePimuChallenge(challenge: PimuChallenge, balance: BalanceGameState): PimuChallenge {
  if (challenge.gameId !== 'balance' || !challenge.balance || challenge.balance === balance) return challenge;
  return withProgress({ ...challenge, balance }, solvedRounds(balance));
}

/** For the whole game and the number builder game. */
export function updateShortPimuChallenge(
  challenge: PimuChallenge,
  game: WholeGameState | NumberBuilderGameState,
): PimuChallenge {
  const { gameId } = challenge;
  if ((gameId !== 'whole' && gameId !== 'numberBuilder') || challenge[gameId] === game) return challenge;
  return withProgress({ ...challenge, [gameId]: game }, solvedRounds(game));
}

function solvedRounds({ round, phase }: Pick<WholeGameState, 'round' | 'phase'>): number {
  return phase === 'play' ? round : round + 1;
}

function withProgress(challenge: PimuChallenge, completedCount: number): PimuChallenge {
  const status = completedCount === challenge.targetCount ? 'completed' : 'in-progress';
  return { ...challenge, completedCount, status };
}

const updates: { readonly [Id in GameId]: (challenge: PimuChallenge, game: GameStates[Id]) => PimuChallenge } = {
  memory: updateMemoryPimuChallenge,
  balance: updateBalancePimuChallenge,
  whole: updateShortPimuChallenge,
  numberBuilder: updateShortPimuChallenge,
};

/** The game of the learner's last challenge of this kind, whatever has become of it. */
export function challengeGame<Id extends GameId>(
  { pimuChallenges }: Pick<StudentState, 'pimuChallenges'>,
  gameId: Id,
): GameStates[Id] | undefined {
  const games: Partial<GameStates> | undefined = pimuChallenges[descriptions[gameId].id];
  return games?.[gameId];
}

/** The learner after a move in a challenge. The move that completes it pays its crowns. */
export function withChallengeMoved<Id extends GameId>(
  state: StudentState,
  gameId: Id,
  move: (game: GameStates[Id]) => GameStates[Id],
  now: number,
): StudentState {
  const { id } = descriptions[gameId];
  const challenge = state.pimuChallenges[id];
  const game = challengeGame(state, gameId);
  if (!challenge || !game) return state;
  const moved = updates[gameId](challenge, move(game));
  if (moved === challenge) return state;
  return rewardCompletedChallenge({ ...state, pimuChallenges: { ...state.pimuChallenges, [id]: moved } }, id, now);
}

/** A balance challenge of older rules cannot go on: the learner gets a new one in its place. */
export function withPlayableBalanceChallenge(state: StudentState): StudentState {
  const { id } = descriptions.balance;
  const challenge = state.pimuChallenges[id];
  if (!challenge?.balance || !isOutdatedBalance(challenge.balance)) return state;
  const renewed = newBalancePimuChallenge(challenge.difficulty);
  return { ...state, pimuChallenges: { ...state.pimuChallenges, [id]: renewed } };
}

/** What is done stays, whatever its rules were. */
export function isOutdatedBalance(game: BalanceGameState | undefined): boolean {
  return hasLegacyHiddenWeights(game) && game?.phase !== 'done';
}

/** Pays the crowns of a completed challenge, unless they have been paid. */
export function rewardCompletedChallenge(state: StudentState, challengeId: string, now: number): StudentState {
  const challenge = state.pimuChallenges[challengeId];
  if (challenge?.status !== 'completed' || challenge.rewardedAt !== undefined) return state;
  return {
    ...state,
    crowns: state.crowns + PIMU_CHALLENGE_CROWNS,
    pimuChallenges: { ...state.pimuChallenges, [challengeId]: { ...challenge, rewardedAt: now } },
  };
}
