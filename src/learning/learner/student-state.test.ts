/*
 * Checks the learner record and what is derived from it: the defaults and ids of new learners, the
 * last practice, the count of practice days, and the lists of learners. Path times come from
 * finishing and starting a stop, session times are put on fixture sessions by hand, and both are
 * then read together. Each moment is fixed and built from local date parts, since days are counted
 * by the local calendar.
 */
import { expect, test } from 'vitest';
import {
  emptyLearningPathProgress,
  finishLearningPathNode,
  startLearningPathNodeRun,
} from '../path/learning-path-progress';
import { createUuid } from '../uuid';
import { learnerWith, sessionConfig, yesNoSession } from './session-fixtures';
import {
  createInitialStudentState,
  lastPractisedAt,
  learnerSummary,
  practiceDays,
  practisedToday,
  readyLearners,
  withLiveLearner,
} from './student-state';

const uuidForm = /^[0-9a-f]{8}-[0-9a-f]{4}-4[0-9a-f]{3}-[89ab][0-9a-f]{3}-[0-9a-f]{12}$/;

test('new learners share nothing but their defaults', () => {
  const [one, other] = [createInitialStudentState(), createInitialStudentState()];
  expect(one.learnerId).toMatch(uuidForm);
  expect(one.learnerId).not.toBe(other.learnerId);
  expect({ ...one, learnerId: '' }).toEqual({ ...other, learnerId: '' });
  // Equal defaults are not enough: an object handed to both learners would fail here, as each
  // needs its own.
  for (const [key, value] of Object.entries(one)) {
    if (typeof value === 'object') expect(value).not.toBe(other[key as keyof typeof other]);
  }
  expect(one).not.toHaveProperty('sponsor');
});

test.each([
  ['no platform randomness', {}],
  ['random bytes only', { getRandomValues: (bytes: Uint8Array) => bytes.fill(255) }],
])('an id has its form with %s', (_, randomness) => {
  // With every byte at 255 each digit would be f, so the 4 and the 8, 9, a or b of the pattern
  // must have been set on purpose.
  expect(createUuid(randomness)).toMatch(uuidForm);
});

test('the last practice is the latest known time of the path', () => {
  expect(lastPractisedAt(undefined)).toBeUndefined();
  // The missing map and the NaN are skipped; a NaN let through would make the maximum NaN instead
  // of 9.
  expect(lastPractisedAt({ visitedAt: { a: 5 }, passedAt: { b: 9, c: Number.NaN } })).toBe(9);
  expect(learnerSummary(createInitialStudentState())).not.toHaveProperty('lastPractisedAt');
});

test('every day counts on which a practice was finished, at whatever stop, also while it is played again', () => {
  const noonOf = (day: number) => new Date(2026, 2, day, 12).getTime();
  const practices = [1, 2, 3, 4, 5].map((day) => ({
    ...yesNoSession(`day ${day}`, sessionConfig('scored')),
    completedAt: noonOf(day),
  }));
  // The path ends up knowing only days 1 and 5. Days 2 to 4 come from the sessions, and the one
  // under way has no finish to add.
  const started = startLearningPathNodeRun(emptyLearningPathProgress(), 'stop', noonOf(1));
  const finished = finishLearningPathNode(started, 'stop', false, false, noonOf(5));
  const learner = learnerWith(...practices, yesNoSession('under way', sessionConfig('scored')));
  for (const learningPath of [finished, startLearningPathNodeRun(finished, 'stop', noonOf(5))]) {
    expect(practiceDays({ ...learner, learningPath })).toBe(5);
  }
});

test('who finishes a stop again has practised today, also after a day with the clock ahead', () => {
  const [ahead, now] = [new Date(2035, 0, 1).getTime(), new Date(2026, 2, 7).getTime()];
  const finished = finishLearningPathNode(emptyLearningPathProgress(), 'stop', false, false, ahead);
  const learningPath = finishLearningPathNode(finished, 'stop', false, false, now);
  const [today, later] = [now, ahead].map((completedAt) => ({
    ...yesNoSession(`done at ${completedAt}`, sessionConfig('scored')),
    completedAt,
  }));
  // The path still holds a time in 2035, so the sessions decide: one finished in 2035 is not
  // today, one finished now is.
  expect(practisedToday({ ...learnerWith(later!), learningPath }, now)).toBe(false);
  expect(practisedToday({ ...learnerWith(today!, later!), learningPath }, now)).toBe(true);
});

test('lists show the live learner first, as it is now', () => {
  const live = { ...createInitialStudentState('live'), crowns: 7 };
  // The stored copy of the live learner has 0 crowns and stands second; the list must drop it and
  // show 7 crowns first.
  const stored = ['other', 'live'].map((id) => learnerSummary(createInitialStudentState(id)));
  expect(withLiveLearner(stored, live).map(({ learnerId, crowns }) => [learnerId, crowns])).toEqual([
    ['live', 7],
    ['other', 0],
  ]);
});

test('only onboarded learners with a name are ready', () => {
  const learner = learnerSummary(createInitialStudentState());
  const ready = { ...learner, name: 'Ana', onboarded: true };
  expect(readyLearners([learner, { ...ready, name: '  ' }, { ...ready, onboarded: false }, ready])).toEqual([ready]);
});
