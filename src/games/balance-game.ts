/**
 * The balance game: the learner levels a balance with weights, or finds out what a hidden weight weighs. Ten challenges make
 * a game. An action that does not apply gives back the very state that it was given.
 */

import type { RandomSource } from '@/exercises/core/numbers/seeded-random';
import type { BalanceChallenge, BalanceGameState, BalanceNotice, BalanceSide } from '@/learning/learner/game-records';
import {
  balanceLimit,
  balanceRounds,
  balanceSolutions,
  createBalanceChallenge,
  totalValue,
} from './balance-challenges';
import { GAME_TABLES, gameGrade } from './game-basics';

/** Fixed items do not count. */
export const MAX_WEIGHTS_PER_PAN = 3;

type BalanceMove =
  | Readonly<{ type: 'select' | 'remove'; id: string }>
  | Readonly<{ type: 'place'; side: BalanceSide }>
  | Readonly<{ type: 'clear' }>;

export type BalanceAction =
  BalanceMove | Readonly<{ type: 'next' }> | Readonly<{ type: 'acknowledgeNotice'; notice: BalanceNotice }>;

/**
 * The challenges take their draws from one source in the order of the rounds. `table` marks the
 * generation of the rounds, which a saved game must match to go on.
 */
export function newBalanceGame(random: RandomSource = Math.random, grade = 6): BalanceGameState {
  return {
    grade: gameGrade(grade),
    table: GAME_TABLES,
    challenges: balanceRounds(grade).map((_, round) => createBalanceChallenge(round, random, grade)),
    round: 0,
    placements: {},
    phase: 'play',
  };
}

/**
 * Deals with notices and the step to the next round itself, and hands the moves to `withGuess` or
 * `withWeights` according to the mode of the current challenge. States are copied, never modified,
 * so a caller can tell by identity whether anything happened.
 */
export function balanceTransition(state: BalanceGameState, action: BalanceAction): BalanceGameState {
  const { challenges, round, phase, acknowledgedNotices } = state;
  const challenge = challenges[round];
  if (!challenge) return state;

  switch (action.type) {
    case 'acknowledgeNotice':
      return acknowledgedNotices?.[action.notice]
        ? state
        : { ...state, acknowledgedNotices: { ...acknowledgedNotices, [action.notice]: true } };
    case 'next': {
      if (phase !== 'correct') return state;
      if (round === challenges.length - 1) return { ...state, phase: 'done' };
      // Selection, guess and tried weights belong to one challenge. Were `tried` carried on, a
      // weight with the same id would be refused in the next one.
      const { selectedWeightId, guess, tried, ...game } = state;
      return { ...game, round: round + 1, placements: {}, phase: 'play' };
    }
    default:
      if (phase !== 'play') return state;
      return isGuessChallenge(challenge) ? withGuess(state, challenge, action) : withWeights(state, challenge, action);
  }
}

/**
 * A wrong guess stays as the current one and joins `tried`; a right one ends the challenge.
 * Clearing removes the guess but keeps `tried`.
 */
function withGuess(state: BalanceGameState, challenge: BalanceChallenge, move: BalanceMove): BalanceGameState {
  const { guess, ...game } = state;
  if (move.type === 'clear') return guess === undefined ? state : game;

  const { tried = [] } = state;
  const weight = move.type === 'select' && challenge.weights.find(({ id }) => id === move.id);
  if (!weight || tried.includes(weight.id)) return state;
  return weight.value === hiddenWeight(challenge)
    ? { ...state, guess: weight.id, phase: 'correct' }
    : { ...state, guess: weight.id, tried: [...tried, weight.id] };
}

function withWeights(state: BalanceGameState, challenge: BalanceChallenge, move: BalanceMove): BalanceGameState {
  // Returning `game` instead of `state` is what drops the selection.
  const { selectedWeightId, ...game } = state;
  const { placements } = state;
  const isFree = (id: string) => !placements[id] && challenge.weights.some((weight) => weight.id === id);

  switch (move.type) {
    case 'clear':
      return selectedWeightId === undefined && Object.keys(placements).length === 0
        ? state
        : { ...game, placements: {} };
    case 'select':
      if (!isFree(move.id)) return state;
      return move.id === selectedWeightId ? game : { ...game, selectedWeightId: move.id };
    case 'remove': {
      const { [move.id]: side, ...others } = placements;
      if (!side) return state;
      // Taking a weight off can solve the balance: with a target of 8, removing the 2 from 5, 2
      // and 3 leaves 8. Only then is the selection dropped; otherwise it stays for the next
      // placing.
      return isLevel(challenge, others)
        ? { ...game, placements: others, phase: 'correct' }
        : { ...state, placements: others };
    }
    case 'place': {
      const { side } = move;
      // The left pan takes weights only in challenges for both pans, and a fourth weight on a pan
      // is refused.
      const hasRoom = !isPanFull(placements, side) && (side === 'right' || challenge.bothPans);
      if (selectedWeightId === undefined || !isFree(selectedWeightId) || !hasRoom) return state;
      const placed = { ...placements, [selectedWeightId]: side };
      return { ...game, placements: placed, phase: isLevel(challenge, placed) ? 'correct' : 'play' };
    }
    default:
      return move satisfies never;
  }
}

export function isPanFull(placements: BalanceGameState['placements'], side: BalanceSide): boolean {
  return weightsOn(placements, side) >= MAX_WEIGHTS_PER_PAN;
}

function weightsOn(placements: BalanceGameState['placements'], side: BalanceSide): number {
  return Object.values(placements).filter((other) => other === side).length;
}

function isLevel(challenge: BalanceChallenge, placements: BalanceGameState['placements']): boolean {
  const { left, right } = balanceTotals(challenge, placements);
  // Equal pans above the limit do not count as level. Comparing the left one is enough, as both
  // weigh the same by then.
  return left === right && left <= balanceLimit(challenge);
}

type PanTotals = Readonly<Record<BalanceSide, number>>;

/** What each pan weighs with the weights that lie on it. */
export function balanceTotals(
  { left, right, weights }: BalanceChallenge,
  placements: BalanceGameState['placements'],
): PanTotals {
  const placed = (side: BalanceSide) => totalValue(weights.filter(({ id }) => placements[id] === side));
  return { left: totalValue(left) + placed('left'), right: totalValue(right) + placed('right') };
}

/** Whether other weights can level the balance while those on the pans stay where they are. */
export function canBeLevelled(challenge: BalanceChallenge, placements: BalanceGameState['placements']): boolean {
  // Looks for one solution that has all the placed weights on the same pans. With a target of 8
  // and 5, 3, 2, 8, 1 to place on the right, 3 and 2 together lead nowhere: 5 + 3 and 5 + 2 + 1
  // both make 8, but no sum of 8 contains the two of them.
  return balanceSolutions(challenge).some(
    (solution) =>
      Object.entries(placements).every(([id, side]) => solution[id] === side) &&
      Math.max(weightsOn(solution, 'left'), weightsOn(solution, 'right')) <= MAX_WEIGHTS_PER_PAN,
  );
}

/** What each pan would weigh with this weight in every hidden place. */
export function balanceGuessTotals({ left, right, weights }: BalanceChallenge, weightId?: string): PanTotals {
  const guessed = weights.find(({ id }) => id === weightId);
  // The guess stands in for each hidden item: a known 4 and two hidden ones weigh 14 when 5 is
  // guessed. Without a matching weight the hidden items count with their own values.
  return { left: totalValue(left.map((item) => (item.mystery && guessed) || item)), right: totalValue(right) };
}

export function isGuessChallenge(challenge: BalanceChallenge | undefined): boolean {
  return challenge?.mode === 'guess';
}

/** What the hidden weight weighs, 0 without one. */
export function hiddenWeight({ left }: BalanceChallenge): number {
  return left.find(({ mystery }) => mystery)?.value ?? 0;
}

/** Earlier games had weights placed beside hidden ones. They do not go on. */
export function hasLegacyHiddenWeights(game: BalanceGameState | undefined): boolean {
  // A hidden weight without the guess mode marks such a game; one challenge of that kind is
  // enough, and no game gives false.
  return game?.challenges.some((challenge) => hiddenWeight(challenge) > 0 && !isGuessChallenge(challenge)) ?? false;
}

export type BalanceOpening = 'mystery' | 'both-pans' | 'one-pan';

/** What the learner is told at the start: the kind of the first challenge. */
export function balanceOpening({ challenges: [first] }: BalanceGameState): BalanceOpening {
  if (first && hiddenWeight(first) > 0) return 'mystery';
  return first?.bothPans ? 'both-pans' : 'one-pan';
}

/** The notice that is due: at a start that needs one, and when the challenges first change their kind. */
export function pendingBalanceNotice(game: BalanceGameState): BalanceNotice | undefined {
  const challenge = game.challenges[game.round];
  if (game.phase === 'done' || !challenge) return undefined;
  const opening = balanceOpening(game);
  // What the game opened with counts as known: an opening with both pans makes the later notice
  // about them unnecessary, and an opening with a hidden weight rules out both later notices.
  const due: Readonly<Record<BalanceNotice, boolean>> = {
    start: game.round === 0 && opening !== 'one-pan',
    'mystery-weight': hiddenWeight(challenge) > 0 && opening !== 'mystery',
    'both-pans': challenge.bothPans && opening === 'one-pan',
  };
  const notices = ['start', 'mystery-weight', 'both-pans'] as const;
  // When several are due, the order of the list decides, and the next one follows once this one is
  // acknowledged.
  return notices.find((notice) => due[notice] && !game.acknowledgedNotices?.[notice]);
}
