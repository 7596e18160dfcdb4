/*
 * Pins the rating for chosen totals, where a score's place in the list is its number of right
 * answers, and compares two pass rules over many totals.
 */
import { expect, test } from 'vitest';
import { examPassed, learningResultRating } from './result-rules';

test.each([
  [10, ['M', 'M', 'M', 'M', 'M', 'M', 'R', 'B', 'MB', 'E', 'E']],
  [8, ['M', 'M', 'M', 'M', 'M', 'R', 'B', 'MB', 'E']],
  [0, [undefined]],
])('ratings out of %i', (total, ratings) => {
  expect(ratings.map((_, correct) => learningResultRating(correct, total))).toEqual(ratings);
});

test('an exam passes exactly when its rating is "B" or better', () => {
  for (let total = 0; total <= 200; total += 1) {
    for (let correct = 0; correct <= total; correct += 1) {
      const good = ['E', 'MB', 'B'].includes(learningResultRating(correct, total) ?? '');
      // At 7 of 10 one rule compares 0.7 with 0.7 and the other 700 with 700, so rounding in the
      // division would show here.
      if (examPassed(correct, total) !== good) expect.unreachable(`${correct} of ${total}`);
    }
  }
});
