/**
 * The whole game: the learner picks pieces until they fill the bar exactly. Ten puzzles make a game. An action that does
 * not apply gives back the very state that it was given.
 */

import type { RandomSource } from '@/exercises/core/numbers/seeded-random';
import type { WholeGameState, WholePuzzle } from '@/learning/learner/game-records';
import { GAME_TABLES } from './game-basics';
import { createWholeRound, WHOLE_ROUND_COUNT, wholeGameGrade } from './whole-puzzles';

export type WholeAction = Readonly<{ type: 'toggle'; id: string }> | Readonly<{ type: 'next' }>;

export function newWholeGame(random: RandomSource = Math.random, grade = 6): WholeGameState {
  return {
    grade: wholeGameGrade(grade),
    table: GAME_TABLES,
    puzzles: Array.from({ length: WHOLE_ROUND_COUNT }, (_, round) => createWholeRound(round, grade, random)),
    round: 0,
    selected: [],
    phase: 'play',
  };
}

export function wholeTransition(state: WholeGameState, action: WholeAction): WholeGameState {
  const { puzzles, round, phase, selected } = state;
  switch (action.type) {
    case 'next':
      if (phase !== 'correct') return state;
      return round === puzzles.length - 1
        ? { ...state, phase: 'done' }
        : { ...state, round: round + 1, selected: [], phase: 'play' };
    case 'toggle': {
      const puzzle = puzzles[round];
      if (phase !== 'play' || !puzzle?.pieces.some(({ id }) => id === action.id)) return state;
      const chosen = selected.includes(action.id)
        ? selected.filter((id) => id !== action.id)
        : [...selected, action.id];
      const full = selectedWholeUnits(puzzle, chosen) === puzzle.denominator;
      return { ...state, selected: chosen, phase: full ? 'correct' : 'play' };
    }
    default:
      return action satisfies never;
  }
}

/** How many units of the whole the selected pieces have together. */
export function selectedWholeUnits({ pieces }: WholePuzzle, selected: readonly string[]): number {
  return pieces.reduce((total, { id, units }) => total + (selected.includes(id) ? units : 0), 0);
}

/** Whether some of the other pieces fill exactly what the selected ones leave free. */
export function canBeFilled(puzzle: WholePuzzle, selected: readonly string[]): boolean {
  const others = puzzle.pieces.filter(({ id }) => !selected.includes(id));
  const sums = others.reduce((reached, { units }) => reached.concat(reached.map((sum) => sum + units)), [0]);
  return sums.includes(puzzle.denominator - selectedWholeUnits(puzzle, selected));
}
