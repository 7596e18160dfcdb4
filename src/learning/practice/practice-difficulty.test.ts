/*
 * Pins down how a practice's questions are split over three levels, how the preferences of its
 * skills merge into one, and how a candidate question scores against the split.
 */
import { expect, test } from 'vitest';
import {
  editorialDifficultyCurveScore,
  editorialDifficultyQuota,
  practiceDifficultyPreference,
} from './practice-difficulty';

// For 5 baseline questions the shares are 1.875, 1.875 and 1.25. Rounding down gives 1, 1, 1, and
// the two left over go to the largest remainders: 2, 2, 1.
test.each([
  ['baseline', 4, [2, 1, 1]],
  ['baseline', 5, [2, 2, 1]],
  ['recent-success', 4, [1, 2, 1]],
  ['recent-success', 6, [1, 3, 2]],
  ['demonstrated', 8, [1, 3, 4]],
  ['demonstrated', 10, [1, 4, 5]],
  ['support', 4, [2, 2, 0]],
  ['support', 10, [5, 4, 1]],
  ['support', 0, [0, 0, 0]],
] as const)('a %s practice of %i questions wants %j', (preference, count, quota) => {
  expect(editorialDifficultyQuota(preference, count)).toEqual(quota);
});

test.each([
  ['baseline', []],
  ['recent-success', ['demonstrated', 'recent-success']],
  ['baseline', ['demonstrated', 'baseline']],
  ['support', ['baseline', 'support']],
  ['demonstrated', ['demonstrated', 'demonstrated']],
] as const)('a practice is %s for the skills %j', (expected, preferences) => {
  expect(practiceDifficultyPreference(preferences)).toBe(expected);
});

test('the level that is missing most scores highest', () => {
  const scores = (chosen: [number, number][], inPlay = [1, 2, 3]) =>
    [1, 2, 3, undefined].map((level) =>
      editorialDifficultyCurveScore(level, [3, 3, 2], new Map(chosen), new Set(inPlay)),
    );
  expect(scores([])).toEqual([30, 29, 18, 0]);
  // One easy question taken leaves deficits of 2, 3 and 2, so medium gets 30 and its neighbours 20
  // - 1.
  expect(scores([[1, 1]])).toEqual([19, 30, 19, 0]);
  expect(scores([], [2])).toEqual([0, 0, 0, 0]);
});
