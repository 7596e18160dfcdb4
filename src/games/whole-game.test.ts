/*
 * Plays whole games with random moves and checks each state against sums worked out from the
 * fractions on the pieces, not from the units that the game itself counts. Further tests pin down
 * which actions are ignored, how puzzles are titled, and which draws and definitions are refused.
 */
import { expect, test } from 'vitest';
import { seededRandom } from '@/exercises/core/numbers/seeded-random';
import type { WholePiece } from '@/learning/learner/game-records';
import { integerBetween } from './game-basics';
import { ensure, oneOf, playGames } from './game-fixtures';
import { newWholeGame, selectedWholeUnits, type WholeAction, wholeTransition } from './whole-game';
import { createWholePuzzle, createWholeRound } from './whole-puzzles';

/** A whole, in parts so small that every fraction of the game is a number of them. */
const WHOLE = 720;

/** What the fractions on the pieces come to. */
function shownSum(pieces: readonly WholePiece[]): number {
  // Each denominator in the puzzle rows divides 720, so the sums are whole numbers and can be
  // compared exactly: 3/8 comes to 270.
  return pieces.reduce((sum, { fraction }) => sum + (fraction.numerator * WHOLE) / fraction.denominator, 0);
}

test('every puzzle of every grade is filled by one set of fractions, whatever was tried before', () => {
  playGames([4, 5, 6], (grade, random) => {
    let game = newWholeGame(random, grade);
    const act = (action: WholeAction) => {
      game = wholeTransition(game, action);
      const puzzle = game.puzzles[game.round]!;
      const built = shownSum(puzzle.pieces.filter(({ id }) => game.selected.includes(id)));
      ensure((game.phase === 'play') === (built !== WHOLE), 'Wrong verdict', game);
      // Multiplying both sides avoids a division: 2 units of 8 give 2 * 720 = 1440, and the
      // quarter shown gives 180 * 8 = 1440.
      ensure(selectedWholeUnits(puzzle, game.selected) * WHOLE === built * puzzle.denominator, 'Miscounted', game);
    };

    for (const { title, pieces } of game.puzzles) {
      // Each number from 0 up stands for one subset, its bits telling which pieces are in: of
      // three pieces, 5 takes the first and the third.
      const choices = Array.from({ length: 2 ** pieces.length }, (_, choice) =>
        pieces.filter((_, i) => choice & (1 << i)),
      );
      const solutions = choices.filter((choice) => shownSum(choice) === WHOLE);
      // Sorting makes the same sizes in another order give the same text. That numbers are sorted
      // as text here does no harm, since only equality counts.
      const sets = solutions.map((solution) =>
        solution
          .map((piece) => shownSum([piece]))
          .sort()
          .join(),
      );
      const isMixed = solutions.some((solution) => new Set(solution.map((piece) => shownSum([piece]))).size > 1);
      ensure(isMixed || title !== 'Combina fracciones distintas', 'An untrue title', pieces);
      ensure(new Set(sets).size === 1 && shownSum(pieces) > WHOLE, 'Not one solution', pieces);

      // Random toggles leave the board in some arbitrary state, possibly solved by chance.
      for (let count = integerBetween(random, 0, 8); count > 0 && game.phase === 'play'; count -= 1) {
        act({ type: 'toggle', id: oneOf(random, pieces).id });
      }
      const solution = oneOf(random, solutions);
      // Only pieces that differ from the chosen solution are toggled. If the bar fills on the way,
      // later toggles change nothing and the phase stays correct.
      for (const piece of pieces) {
        if (game.selected.includes(piece.id) !== solution.includes(piece)) act({ type: 'toggle', id: piece.id });
      }
      ensure(game.phase === 'correct', 'A dead end', game);
      game = wholeTransition(game, { type: 'next' });
    }
    ensure(game.phase === 'done', 'Never over', game);
  });
});

test('what does not apply gives back the very state', () => {
  const game = newWholeGame(seededRandom('still'), 3);
  expect(game).toMatchObject({ grade: 4, table: 2, puzzles: { length: 10 } });
  expect(wholeTransition(game, { type: 'next' })).toBe(game);
  // The first puzzle of grade 4 has three halves, piece-0 to piece-2, so piece-3 does not exist.
  expect(wholeTransition(game, { type: 'toggle', id: 'piece-3' })).toBe(game);

  // Three toggles leave piece-0 selected, and piece-2 adds the second half, which fills the bar.
  const toggled = ['piece-0', 'piece-0', 'piece-0', 'piece-2'].reduce(
    (state, id) => wholeTransition(state, { type: 'toggle', id }),
    game,
  );
  expect(toggled).toEqual({ ...game, selected: ['piece-0', 'piece-2'], phase: 'correct' });
  expect(wholeTransition(toggled, { type: 'toggle', id: 'piece-0' })).toBe(toggled);
  const done = { ...toggled, round: 9, phase: 'done' } as const;
  expect(wholeTransition(done, { type: 'next' })).toBe(done);
});

test('puzzles say what their pieces have in common', () => {
  const titles = [0, 1, 2, 9].map((round) => createWholeRound(round, 4).title);
  expect(titles).toEqual([
    'Completa con mitades',
    'Completa con tercios',
    'Combina fracciones distintas',
    'Desafío final',
  ]);
});

test('draws that never lead to a puzzle are replaced by others', () => {
  // A constant source repeats one draw, so if the first try fails, all 400 do, and the fallback
  // has to supply the four parts and two extras.
  expect(createWholeRound(5, 6, () => 0.5).pieces).toHaveLength(6);
  expect(() => createWholeRound(10, 6)).toThrow('Unknown whole round: 10');
});

// In the last case both 2+1+1 and 1+3 make 4.
test.each([
  ['no piece is left over', [2, 1, 1], [2, 1, 1], 'Invalid whole puzzle definition for x'],
  ['the solution is too small', [2, 1, 3], [2, 1], 'Invalid whole puzzle definition for x'],
  ['there are two solutions', [2, 1, 1, 3], [2, 1, 1], 'Whole puzzle must have one intended solution for x'],
])('a puzzle is refused when %s', (_, pieceUnits, solutionUnits, message) => {
  expect(() => createWholePuzzle({ denominator: 4, title: 'x', pieceUnits, solutionUnits })).toThrow(message);
});
