/*
 * Checks on which days a phone reminds its learners and with which words. Small builders make a
 * grade 2 learner from stored path progress and plan the reminders for a fixed moment, so that no
 * result depends on the real clock. The path's nodes and exams come from the real content, and
 * expected texts are built from their titles where they can be.
 */
import { expect, test } from 'vitest';
import { createInitialStudentState, learnerSummary, type StudentState } from '../learner/student-state';
import { allLearningPathNodesForGrade } from '../path/learning-path';
import { normalizeLearningPathProgress, type StoredLearningPathProgress } from '../path/learning-path-progress';
import { learningPathExamsForGrade } from './learning-path-exams';
import { planReminders, reminderBody } from './reminders';

/** 2026-05-18 is a Monday. */
const at = (day: number, hour: number) => new Date(2026, 4, day, hour);
const nodes = allLearningPathNodesForGrade(2);
const [first, second] = nodes;

const learner = (name: string, path: StoredLearningPathProgress = {}): StudentState => ({
  ...createInitialStudentState(name),
  profile: { name, age: '', schoolGrade: 2, avatar: 'pimu' },
  onboarded: name !== '',
  activeGrade: 2,
  learningPath: normalizeLearningPathProgress(path),
});
/**
 * The first learner is the live one. The full state goes in for that learner, and a summary for
 * each, as both are read depending on how many are ready.
 */
const plan = (now: Date, learners: readonly StudentState[], enabled = true) =>
  planReminders({
    device: { reminders: { enabled, hour: 17 } },
    active: learners[0]!,
    learners: learners.map(learnerSummary),
    now,
  });

const ana = learner('Ana');
const anaPractised = (day: number) => learner('Ana', { visitedAt: { [first!.id]: at(day, 9).getTime() } });

// The horizon is seven days with today as the first, so Saturday 23 still reaches Friday 29. At
// exactly 17:00 today's reminder is already gone, because a time must lie after now.
test.each([
  ['a Monday before the hour', at(18, 16), ana, [18, 20, 22]],
  ['a Monday after the hour', at(18, 18), ana, [20, 22]],
  ['exactly at the hour', at(18, 17), ana, [20, 22]],
  ['a Monday after practising', at(18, 10), anaPractised(18), [20, 22]],
  ['a Monday after practising on Sunday', at(18, 10), anaPractised(17), [18, 20, 22]],
  ['a Saturday', at(23, 10), ana, [25, 27, 29]],
  ['the end of a month', at(30, 10), ana, [1, 3, 5]],
])('reminds on Monday, Wednesday and Friday, seen from %s', (_, now, active, days) => {
  const times = plan(now, [active]).map((reminder) => reminder.at);
  expect(times.map((time) => time.getDate())).toEqual(days);
  expect(times.every((time) => time.getHours() === 17 && time.getMinutes() === 0)).toBe(true);
});

test('a phone with reminders off plans none', () => {
  expect(plan(at(18, 16), [ana], false)).toEqual([]);
});

test('every second reminder has another text', () => {
  const own = `Tu primer paso es «${first!.title}». ¡Pimu te acompaña!`;
  // The dates are 18, 20 and 22. The second reminder takes an alternate, and its even date picks
  // the first one.
  expect(plan(at(18, 16), [ana]).map(({ title, body }) => [title, body])).toEqual([
    ['Pimu te espera', own],
    ['Pimu te espera', '¿Unos minutos de matemáticas? Pimu te espera.'],
    ['Pimu te espera', own],
  ]);
});

test('learners who share a phone are called together, until all of them have practised', () => {
  // The trailing space must not show up in the joined names below.
  const luis = learner('Luis ');
  expect(plan(at(18, 16), [anaPractised(18), luis])[0]).toEqual({
    at: at(18, 17),
    title: 'Pimu los espera',
    body: 'Ana y Luis, ¿practicamos un poco?',
  });
  // Luis's profile on Ana's progress makes a second learner who practised on the 18th. With both
  // done, today's reminder drops out and the 20th comes first.
  const luisToo = { ...anaPractised(18), profile: luis.profile };
  expect(plan(at(18, 16), [anaPractised(18), luisToo])[0]?.at).toEqual(at(20, 17));
  // A learner without a name is not onboarded and does not count, so the title stays singular.
  expect(plan(at(18, 16), [ana, learner('')])[0]?.title).toBe('Pimu te espera');
});

test('the text names the next stop', () => {
  const [exam] = learningPathExamsForGrade(2);
  // One map of times serves as visited, finished and passed, which makes the nodes count as done.
  const done = (ids: readonly string[]) => {
    const times = Object.fromEntries(ids.map((id, index) => [id, index + 1]));
    return { visitedAt: times, finishedAt: times, passedAt: times };
  };
  expect(reminderBody(learner('Ana', done([first!.id])))).toBe(`Tu siguiente paso es «${second!.title}». ¿Lo hacemos?`);
  expect(reminderBody(learner('Ana', done(exam!.nodes.map(({ id }) => id))))).toMatch(
    /^Tu primer examen .+ está listo\. ¡Demuestra lo que sabes!$/,
  );
  const allButOne = done(nodes.slice(1).map(({ id }) => id));
  // The first node is finished but has no passing time, which is what makes it failed. All exams
  // get a result below, so that the failed node is the next stop and not an exam.
  const failed = { ...allButOne, finishedAt: { ...allButOne.finishedAt, [first!.id]: 1 } };
  const examResults = Object.fromEntries(
    learningPathExamsForGrade(2).map(({ id }) => [
      id,
      { attempts: 1, lastCorrect: 9, lastTotal: 10, lastTakenAt: 1, bestCorrect: 9, crowns: 9 },
    ]),
  );
  expect(reminderBody(learner('Ana', { ...failed, examResults }))).toBe(
    `¿Repasamos «${first!.title}»? Son solo 4 preguntas.`,
  );
});
