/*
 * Tries out the functions behind the game cards: which games a grade lists, what a card says,
 * which game is suggested and when a saved one is replaced. One new game of each kind is made for
 * grade 5, and the cases spread their changes over copies of it, so that they do not disturb each
 * other. Card status feeds the label and the suggestion, so those are tested through it rather
 * than with statuses made by hand.
 */
import { describe, expect, test } from 'vitest';
import { newBalanceGame } from '@/games/balance-game';
import { newMemoryGame } from '@/games/memory-game';
import { newNumberBuilderGame } from '@/games/number-builder-game';
import { newWholeGame } from '@/games/whole-game';
import type { GameId, GameProgress } from '@/learning/learner/game-records';
import { createInitialStudentState, type StudentState } from '@/learning/learner/student-state';
import { gameCardStatus, gamesForGrade, playLabel, roundInWords, suggestedGame, withGameToPlay } from './game-status';

const GRADE = 5;
const whole = newWholeGame(undefined, GRADE);
const memory = newMemoryGame(undefined, GRADE);
const numberBuilder = newNumberBuilderGame(undefined, GRADE);
const balance = newBalanceGame(undefined, GRADE);
/**
 * The ids of the whole first board: one of them makes an open card, all of them as matched make a
 * solved board.
 */
const wholeBoard = memory.cards.map(({ id }) => id);

test('fractions come with grade 4', () => {
  const listed = (grade: number) => gamesForGrade(grade).map(({ id }) => id);
  expect(listed(3)).toEqual(['numberBuilder', 'balance', 'memory']);
  expect(listed(4)).toEqual(['numberBuilder', 'balance', 'whole', 'memory']);
  // Both places hold the memory game, which moves from third to fourth when the fractions game
  // comes in before it.
  expect(gamesForGrade(3)[2]?.description).not.toBe(gamesForGrade(4)[3]?.description);
});

describe('a card says how far the learner is', () => {
  // The last column is the button label or, for a game under way, the rounds solved and the round
  // the learner is at. Round index 3 in play gives "3, 4".
  test.each<[string, GameId, GameProgress, string]>([
    ['nothing saved', 'whole', {}, 'Jugar'],
    ['an untouched game', 'balance', { balance }, 'Jugar'],
    ['a game of another grade', 'memory', { memory: { ...memory, grade: 4, round: 3 } }, 'Jugar'],
    [
      'a digit in the hand',
      'numberBuilder',
      { numberBuilder: { ...numberBuilder, selectedDigitId: 'digit-0' } },
      '0, 1',
    ],
    ['a piece in the bar', 'whole', { whole: { ...whole, selected: ['piece-0'] } }, '0, 1'],
    ['a weight on a pan', 'balance', { balance: { ...balance, placements: { 'weight-0': 'right' } } }, '0, 1'],
    ['an open card', 'memory', { memory: { ...memory, openIds: wholeBoard.slice(0, 1) } }, '0, 1'],
    ['the fourth round', 'balance', { balance: { ...balance, round: 3 } }, '3, 4'],
    ['a solved board', 'memory', { memory: { ...memory, round: 3, matchedIds: wholeBoard } }, '4, 5'],
    ['the last round solved', 'whole', { whole: { ...whole, round: 9, phase: 'correct' } }, '10, 10'],
    ['the end', 'numberBuilder', { numberBuilder: { ...numberBuilder, round: 9, phase: 'done' } }, 'Jugar otra vez'],
    ['all boards solved', 'memory', { memory: { ...memory, round: 9, matchedIds: wholeBoard } }, 'Jugar otra vez'],
  ])('%s', (_, id, progress, expected) => {
    const status = gameCardStatus(progress, id, GRADE);
    const label = playLabel(status);
    // An untouched game has a total of 0, so the pattern finds nothing and the empty array stands
    // in. The number is read only when the label is "Continuar".
    const [, round] = /(\d+) de 10$/.exec(roundInWords(status)) ?? [];
    expect(label === 'Continuar' ? `${status.solved}, ${round}` : label).toBe(expected);
  });
});

test('Pimu suggests the first game under way, else the one that was finished least often', () => {
  const suggested = (progress: GameProgress) =>
    suggestedGame(
      gamesForGrade(GRADE).map((game) => ({
        game,
        status: gameCardStatus(progress, game.id, GRADE),
        runs: progress.completedRuns?.[game.id] ?? 0,
      })),
    )?.game.id;
  expect(suggested({})).toBe('numberBuilder');
  // The game without a count has 0 runs, fewer than the 1 of two others.
  expect(suggested({ completedRuns: { numberBuilder: 2, balance: 1, memory: 1 } })).toBe('whole');
  expect(suggested({ balance: { ...balance, round: 2 }, memory: { ...memory, round: 1 } })).toBe('balance');
  // A finished game counts as started too, but must not be suggested as under way.
  expect(suggested({ whole: { ...whole, phase: 'done' }, completedRuns: { whole: 1 } })).toBe('numberBuilder');
});

test('a finished game gives way to a new one, and so does one of another grade', () => {
  const told = { start: true } as const;
  const learner = (game: Partial<typeof balance>): StudentState => ({
    ...createInitialStudentState('lia'),
    activeGrade: GRADE,
    gameProgress: { balance: { ...balance, acknowledgedNotices: told, round: 9, ...game } },
  });
  const underWay = learner({});
  // The very same object has to come back, not an equal copy, also for a game with nothing saved.
  expect(withGameToPlay(underWay, 'balance')).toBe(underWay);
  expect(withGameToPlay(underWay, 'memory')).toBe(underWay);

  const again = withGameToPlay(learner({ phase: 'done' }), 'balance').gameProgress;
  expect(again).toMatchObject({ balance: { round: 0, phase: 'play', grade: GRADE, acknowledgedNotices: told } });
  expect(again.completedRuns).toBeUndefined();
  const grown = withGameToPlay(learner({ grade: 4 }), 'balance').gameProgress.balance;
  expect(grown).toMatchObject({ round: 0, grade: GRADE });
  // Notices are carried over only within a grade.
  expect(grown).not.toHaveProperty('acknowledgedNotices');
});
