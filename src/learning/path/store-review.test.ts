/*
 * Checks when the learner may be asked for a rating: it takes enough passed nodes, spread over
 * more than one day of use, and then a limit on repeated requests.
 */
import { expect, test } from 'vitest';
import { normalizeLearningPathProgress } from './learning-path-progress';
import { learningPathUseDays, recordReviewRequest, shouldRequestReview } from './store-review';

const day = (date: number, hour = 12) => new Date(2026, 2, date, hour).getTime();
/**
 * Repeating a date makes several nodes passed at the same moment, since each gets an id from its
 * position.
 */
const passedOn = (...days: number[]) => ({
  passedAt: Object.fromEntries(days.map((date, i) => [`node-${i}`, day(date)])),
});

// The last case has visits only an hour apart, at 23:00 and 0:00, but the second falls on a new
// day.
test.each([
  ['three nodes on one day', passedOn(5, 5, 5), false],
  ['two nodes, however many days', { ...passedOn(1, 2), visitedAt: { c: day(3), d: day(4) } }, false],
  ['three nodes on two days', passedOn(5, 5, 6), true],
  ['a day on which a node was only opened', { ...passedOn(5, 5, 5), visitedAt: { c: day(4) } }, true],
  ['an evening and the morning after', { ...passedOn(5, 5, 5), visitedAt: { c: day(5, 23), d: day(6, 0) } }, true],
])('asks for a rating after %s: %s', (_, stored, expected) => {
  expect(shouldRequestReview(normalizeLearningPathProgress(stored), true, day(7))).toBe(expected);
});

test('asks three times at most, with 90 days between, and never when it may not', () => {
  let progress = normalizeLearningPathProgress(passedOn(1, 2, 3));
  expect(learningPathUseDays(progress)).toBe(3);
  expect(shouldRequestReview(progress, false, day(4))).toBe(false);
  let now = day(4);
  for (let request = 0; request < 3; request += 1) {
    progress = recordReviewRequest(progress, now);
    expect(shouldRequestReview(progress, true, now + 89 * 86_400_000)).toBe(false);
    expect(shouldRequestReview(progress, true, now - 1)).toBe(false); // the clock was set back
    now += 90 * 86_400_000;
    // True after the first and second request; after the third, even 90 days bring no further one.
    expect(shouldRequestReview(progress, true, now)).toBe(request < 2);
  }
});
