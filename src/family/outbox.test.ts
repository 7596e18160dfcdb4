/*
 * Puts a learner's finished sessions into the outbox for their family and checks which courses
 * wait, under which revisions and with how many events. The helpers pass whole states along and
 * change none in place, so a test can take a batch from one state and confirm it to a later one.
 * Every change goes through `enqueueSponsorProgress` with the state before and the state after, as
 * what is queued depends on the difference. Expected outboxes are written as triples of grade,
 * revision and number of events, in the order of sending.
 */
import { expect, test } from 'vitest';
import type { SchoolGrade } from '@/exercises/core/record/school-grade';
import type { SponsorConnection } from '@/learning/learner/family-records';
import { learnerWith, sessionConfig, withFirstAnswers, yesNoSession } from '@/learning/learner/session-fixtures';
import type { StudentState } from '@/learning/learner/student-state';
import { allLearningPathNodesForGrade, learningPathsByGrade } from '@/learning/path/learning-path';
import { learningPathExamsForGrade } from '@/learning/practice/learning-path-exams';
import { acknowledgeSponsorBatch, enqueueSponsorProgress, nextSponsorBatch, withNewLink } from './outbox';

/**
 * `deliver` confirms under the same device id, 'phone': with another one here, its confirmations
 * would not count.
 */
const connection: SponsorConnection = {
  childId: 'child',
  deviceId: 'phone',
  linkId: 'link',
  sponsorDisplayName: 'Ana',
  idempotentReplay: false,
};

const nodeOf = (grade: SchoolGrade) => allLearningPathNodesForGrade(grade)[0]!;

/** A finished practice of the grade's first node, or its first exam. */
function finished(id: string, grade: SchoolGrade, kind: 'practice' | 'exam' = 'practice') {
  const stop = kind === 'exam' ? `exam/${learningPathExamsForGrade(grade)[0]!.id}` : `${nodeOf(grade).id}/learn/0`;
  const config = sessionConfig('scored', { grade, activityId: `${learningPathsByGrade[grade].id}/${stop}` });
  // Seven right out of ten: the exam reports these numbers, while a practice reports null for
  // `correct`.
  const session = withFirstAnswers(yesNoSession(id, config, 10), [...Array(7).fill(true), false, false, false]);
  // Months count from 0, so this is noon on 7 September in local time, which gives the expected
  // `localDate` in whatever time zone the test runs.
  return { ...session, status: 'completed' as const, completedAt: new Date(2026, 8, 7, 12).getTime() };
}

/** A learner who explores grade 6 and has practised the grades of these sessions. */
function learner(...sessions: ReturnType<typeof finished>[]): StudentState {
  const state = learnerWith(...sessions);
  // Two sessions of one grade share its first node and leave a single entry.
  const visitedAt = Object.fromEntries(sessions.map(({ config }) => [nodeOf(config.context.grade).id, 1]));
  return { ...state, learningPath: { ...state.learningPath, visitedAt } };
}

const linked = (state: StudentState) => enqueueSponsorProgress(state, withNewLink(state, connection));
const change = (state: StudentState, next: Partial<StudentState>) =>
  enqueueSponsorProgress(state, { ...state, ...next });
const waiting = ({ sponsor }: StudentState) =>
  sponsor?.outbox.map(({ revision, progress }) => [progress.learning.grade, revision, progress.learning.events.length]);

/** Sends the next batch, and confirms it to the state as it is by then. */
function deliver(state: StudentState, later = state): StudentState {
  // The batch comes from `state`, but the confirmation goes to `later`, as when the learner goes
  // on while a request is under way. Something must be waiting in `state`, or this throws.
  const { sent, eventIds } = nextSponsorBatch(state.sponsor!)!;
  return acknowledgeSponsorBatch(later, 'phone', sent, eventIds, 'now');
}

test('a new link queues all that the learner has done, the active course last', () => {
  const state = linked(learner(finished('a', 6), finished('b', 5), finished('c', 5, 'exam')));
  expect(waiting(state)).toEqual([
    [5, 1, 2],
    [6, 2, 1],
  ]);
  expect(state.sponsor?.outbox[0]?.progress.learning.events).toMatchObject([
    { id: 'exam:c', kind: 'exam_completed', correct: 7, total: 10 },
    { id: 'practice:b', kind: 'step_practised', stopId: nodeOf(5).id, localDate: '2026-09-07', correct: null },
  ]);
});

test('later only what has changed is queued, with what nobody has confirmed', () => {
  const state = linked(learner(finished('a', 6), finished('b', 5)));
  // A batch holds one course, so two courses take two deliveries.
  const sent = deliver(deliver(state));
  expect(waiting(sent)).toEqual([]);

  const game = change(sent, { gameProgress: {} });
  // The very same object shows that nothing was queued and no revision was used up.
  expect(game.sponsor).toBe(sent.sponsor);
  const answered = change(sent, { sessions: { ...sent.sessions, c: yesNoSession('c', sessionConfig('scored')) } });
  expect(answered.sponsor).toBe(sent.sponsor);
  expect(waiting(change(sent, { crowns: 1 }))).toEqual([
    [5, 3, 0],
    [6, 4, 0],
  ]);
  // Unsent entries are replaced, not doubled: each course keeps its one event and moves on to a
  // new revision.
  expect(waiting(change(state, { crowns: 1 }))).toEqual([
    [5, 3, 1],
    [6, 4, 1],
  ]);
  const practised = change(sent, { sessions: { ...sent.sessions, c: finished('c', 6) } });
  expect(waiting(practised)).toEqual([[6, 3, 1]]);
  // The order follows the active course, not the revisions: grade 5 now goes last, though its
  // revision is the lower one.
  expect(waiting(change(sent, { activeGrade: 5 }))).toEqual([
    [6, 4, 0],
    [5, 3, 0],
  ]);
});

test('a course that changes on the way is sent again, without the events that have arrived', () => {
  const state = linked(learner(finished('a', 6)));
  const practised = change(state, { sessions: { ...state.sessions, b: finished('b', 6) } });
  // Revision 1 carried only `a`. Its confirmation takes `a` out of revision 2, which still waits
  // with `b`.
  const confirmed = deliver(state, practised);
  expect(waiting(confirmed)).toEqual([[6, 2, 1]]);
  expect(waiting(deliver(confirmed))).toEqual([]);
  // No event is left, yet the course stays queued, because the crowns changed after revision 1 was
  // taken.
  expect(waiting(deliver(state, change(state, { crowns: 1 })))).toEqual([[6, 2, 0]]);
});

test('a long history goes in requests of a hundred events', () => {
  let state = linked(learner(...Array.from({ length: 230 }, (_, index) => finished(`s${index}`, 6))));
  const sizes: number[] = [];
  // The course stays in the outbox until its last events are confirmed, and the loop ends when no
  // batch is left.
  for (; nextSponsorBatch(state.sponsor!); state = deliver(state)) {
    sizes.push(nextSponsorBatch(state.sponsor!)!.body.progress.learning.events.length);
  }
  expect(sizes).toEqual([100, 100, 30]);
});

test('another link hears everything, also that a course is no longer the active one', () => {
  const explored = deliver(linked({ ...learner(finished('a', 6)), activeGrade: 5 }));
  const back = change(deliver(explored), { activeGrade: 6 });
  // For the new device id revisions start again from 1, and the event of `a`, confirmed over the
  // old link, is queued once more.
  const relinked = enqueueSponsorProgress(back, withNewLink(back, { ...connection, deviceId: 'other' }));
  expect(waiting(relinked)).toEqual([
    [5, 2, 0],
    [6, 1, 1],
  ]);
  const { sent, eventIds } = nextSponsorBatch(back.sponsor!)!;
  // A late reply to the old link leaves the new outbox untouched, even where grades and revisions
  // look alike.
  expect(acknowledgeSponsorBatch(relinked, 'phone', sent, eventIds, 'now')).toBe(relinked);
});
