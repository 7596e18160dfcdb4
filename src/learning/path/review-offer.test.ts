/*
 * Checks which failed node is offered for review, and how showing, declining, failing and passing
 * change later offers. Each case completes a few stored fields into a full progress record and
 * passes the time in as a number, so no clock is faked. Dates are built in local time because
 * offers are counted by local day.
 */
import { describe, expect, test } from 'vitest';
import { type LearningPathProgress, normalizeLearningPathProgress } from './learning-path-progress';
import {
  recordReviewOfferAfterRun,
  recordReviewOfferDeclined,
  recordReviewOfferShown,
  reviewOfferHelpStepId,
  reviewOfferNodeId,
} from './review-offer';

const nodes = ['a', 'b', 'c', 'd'].map((id) => ({ id }));
const today = new Date(2026, 8, 7, 12).getTime();
/**
 * Just over twelve hours after the noon above, yet another local day: what counts is the date, not
 * 24 hours gone by.
 */
const tomorrow = new Date(2026, 8, 8, 0, 5).getTime();
const progress = (fields: Partial<LearningPathProgress>) => normalizeLearningPathProgress(fields);
const offered = (fields: Partial<LearningPathProgress>, now = today) => reviewOfferNodeId(progress(fields), nodes, now);

describe('the node that the map offers to review', () => {
  // Milliseconds apart on the same day, so b and c both finished after a, which meets the wait for
  // two others.
  const failedToday = { a: today - 9, b: today - 8, c: today - 7 };
  const run = { nodeId: 'a', mode: 'learn', stepIndex: 0, stepId: 'practice' } as const;

  // In the case of the clock that was ahead, the finish is dated tomorrow but judged as if made
  // now. Taken literally, its day would differ from today and the node would be offered without
  // waiting.
  test.each<[string, Partial<LearningPathProgress>, number, string | undefined]>([
    ['one failed today waits for two others', { finishedAt: { a: today - 9, b: today - 8 } }, today, undefined],
    ['then it comes back', { finishedAt: failedToday }, today, 'a'],
    ['finishes at the same moment are not later', { finishedAt: { a: 5, b: 5, c: 5 } }, 5, undefined],
    ['the next day it need not wait', { finishedAt: { b: today } }, tomorrow, 'b'],
    ['one dated by a clock that was ahead waits, too', { finishedAt: { b: tomorrow } }, today, undefined],
    ['the oldest comes first', { finishedAt: { a: today - 1, b: today - 2 } }, tomorrow, 'b'],
    ['equal times keep the order of the path', { finishedAt: { c: today, b: today } }, tomorrow, 'b'],
    ['never one that was ever passed', { finishedAt: { a: today }, passedAt: { a: 1 } }, tomorrow, undefined],
    ['nor one that is being practised', { finishedAt: { a: today }, activeRuns: { a: run } }, tomorrow, undefined],
  ])('%s', (_, fields, now, expected) => {
    expect(offered(fields, now)).toBe(expected);
  });

  test('one offer a day, and none after two refusals until the node fails again', () => {
    let learner = recordReviewOfferAfterRun(progress({ finishedAt: { a: today } }), 'a', false, 'count-on');
    learner = recordReviewOfferShown(learner, tomorrow);
    expect(reviewOfferNodeId(learner, nodes, tomorrow)).toBeUndefined();

    // A day further on, so that the offer shown above no longer blocks and the refusals alone
    // decide.
    const later = tomorrow + 86_400_000;
    learner = recordReviewOfferDeclined(learner, 'a');
    expect(reviewOfferNodeId(learner, nodes, later)).toBe('a');
    expect(reviewOfferHelpStepId(learner, 'a')).toBe('count-on');
    // The second refusal reaches the limit of 2. The first left the count at 1 and kept the help
    // step.
    learner = recordReviewOfferDeclined(learner, 'a');
    expect(reviewOfferNodeId(learner, nodes, later)).toBeUndefined();

    // A new failure replaces the whole entry: refusals return to 0, and the old help step goes
    // because none is given.
    learner = recordReviewOfferAfterRun(learner, 'a', false);
    expect(reviewOfferNodeId(learner, nodes, later)).toBe('a');
    expect(reviewOfferHelpStepId(learner, 'a')).toBeUndefined();
  });

  test('a passed practice ends the offers of its node alone', () => {
    const failed = recordReviewOfferAfterRun(recordReviewOfferAfterRun(progress({}), 'a', false), 'b', false);
    const passed = recordReviewOfferAfterRun(failed, 'a', true);
    expect(passed.reviewOffer?.nodes).toEqual({ b: { declines: 0 } });
    // With no entry left for the node, the same object comes back rather than an equal copy.
    expect(recordReviewOfferAfterRun(passed, 'a', true)).toBe(passed);
  });

  test('a practice also passes where nothing but the day of the last offer is stored', () => {
    // Parsed JSON escapes the type check, which would demand nodes. The missing map has to be
    // filled in before it is read, or the lookup of the node would throw.
    const stored = normalizeLearningPathProgress(JSON.parse('{ "reviewOffer": { "lastShownDay": "2026-09-07" } }'));
    expect(recordReviewOfferAfterRun(stored, 'a', true)).toBe(stored);
  });
});
