/*
 * Checks how grades are rounded and limited, which saved games may go on, and that draws stay in
 * range and repeat.
 */
import { expect, test } from 'vitest';
import { gameGrade, integerBetween, roundFallbackRandom, savedGameFitsGrade, shuffle } from './game-basics';

test('a learner gets the games of the nearest grade that has any, and saved games only of these', () => {
  expect([1, 4.49, 4.5, 7, undefined].map((grade) => gameGrade(grade))).toEqual([2, 4, 5, 6, 6]);
  const saved = { grade: 5, table: 2 };
  expect([4, 5, 4.5].map((grade) => savedGameFitsGrade(saved, grade))).toEqual([false, true, true]);
  expect([undefined, { grade: 5, table: 1 }, { grade: 5 }].map((game) => savedGameFitsGrade(game, 5))).toEqual([
    true,
    false,
    false,
  ]);
});

// A draw of 0.5 gives 3 + floor(0.5 × 4) = 5; one of 1 is held just below 1, or it would give 7.
test('draws stay in their range, whatever the source gives', () => {
  expect([-1, 0, 0.5, 1, 2].map((draw) => integerBetween(() => draw, 3, 6))).toEqual([3, 3, 5, 6, 6]);
  expect(shuffle([1, 2, 3], () => 1)).toEqual([1, 2, 3]);
});

// Grade 1 counts as 2, so the seed is 2 × 100 + 0 + 1 = 201.
test('the draws that replace useless ones are the same on every phone', () => {
  const random = roundFallbackRandom(1, 0);
  expect([random(), random()]).toEqual([expect.closeTo(0.313966, 6), expect.closeTo(0.5100237, 6)]);
});
