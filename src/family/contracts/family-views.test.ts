/*
 * Checks the family's summary and course detail against one small map, a list of events and a
 * fixed instant, then compares the hand-written Havana calendar with the platform's time zone
 * data. The expected week and counts hang on that instant, so moving it means working them out
 * again.
 */
import { expect, test } from 'vitest';
import type { FamilyMapEvent, FamilyMapSnapshot } from '@/learning/learner/family-records';
import { cubanDay, familyAppCourseDetail, familySummary } from './family-views';

/**
 * Summer time is four hours behind UTC, so this is 23:30 there, and the UTC date is already a day
 * ahead.
 */
const now = new Date('2026-09-08T03:30:00.000Z'); // late in the evening of the 7th in Havana

const event = (id: string, localDate: string, more: Partial<FamilyMapEvent> = {}): FamilyMapEvent => ({
  id,
  kind: 'step_passed',
  stopId: 's1',
  title: 'Sumar',
  occurredAt: `${localDate}T15:00:00.000Z`,
  localDate,
  correct: null,
  total: null,
  ...more,
});
const exam = (correct: number) => ({ kind: 'exam_completed' as const, correct, total: 10 });

/**
 * The week runs from 1 to 7 September, so the event of 31 August appears in the history but not in
 * the week.
 */
const events = [
  event('old', '2026-08-31'),
  event('first', '2026-09-01', { kind: 'step_practised' }),
  event('exam', '2026-09-07', exam(3)),
  event('exam', '2026-09-07', exam(7)), // sent again: the last one counts
  event('failed', '2026-09-06', exam(6)),
];

/**
 * Ids join status and position: passed, review, new gives passed0, review1 and new2, names used in
 * the map and the expectations.
 */
const steps = (...statuses: ('passed' | 'review' | 'new')[]) =>
  statuses.map((status, index) => ({ id: `${status}${index}`, title: `Paso ${index}`, status }));
const examOnMap = { id: 'e1', title: 'Examen', unitTitle: 'Unidad', afterStepId: 'passed0', result: null };
const failed = { attempts: 2, lastCorrect: 6, lastTotal: 10, passed: false, lastTakenAt: now.toISOString() };
const map: FamilyMapSnapshot = {
  version: 2,
  avatarId: 'pimu',
  grade: 4,
  courseTitle: 'Matemática 4.º',
  crowns: 5,
  isActiveCourse: true,
  next: null,
  sections: [{ title: 'Números', blocks: [{ id: 'b1', title: 'Sumas', steps: steps('passed', 'review', 'new') }] }],
  exams: [examOnMap],
  events: [],
};

test('the family reads what was won, what to practise again, and the week in their own days', () => {
  // Practice falls on the 1st, 6th and 7th, hence three days. The practised step counts there but
  // stays out of the history. The exam has no result yet, so the step to review is suggested.
  expect(familySummary(map, events, now)).toMatchObject({
    passedSteps: 1,
    reviewSteps: 1,
    totalSteps: 3,
    examsPassed: 0,
    examsTotal: 1,
    reinforce: { kind: 'step', id: 'review1', blockTitle: 'Sumas' },
    practiceDaysThisWeek: 3,
    history: [
      { id: 'exam', correct: 7, passed: true },
      { id: 'failed', passed: false },
      { id: 'old', passed: true },
    ],
    lastActivityAt: '2026-09-07T15:00:00.000Z',
  });
  // With a failed result the exam goes ahead of review1, which is still on the map.
  expect(familySummary({ ...map, exams: [{ ...examOnMap, result: failed }] }, [], now)).toMatchObject({
    reinforce: { kind: 'exam', lastCorrect: 6 },
    history: [],
    lastActivityAt: null,
  });

  const { week, blocks } = familyAppCourseDetail(map, [...events, event('today', '2026-09-07')], now);
  expect(week.map(({ day }) => day.slice(-2)).join()).toBe('01,02,03,04,05,06,07');
  // The practised days are the 1st, 6th and 7th; only the added event of the 7th is a passed step,
  // as exams do not count here.
  expect(week.filter(({ practised }) => practised).map(({ passed }) => passed)).toEqual([0, 0, 1]);
  expect(blocks).toEqual([{ id: 'b1', title: 'Sumas', sectionTitle: 'Números', passed: 1, review: 1, total: 3 }]);
});

test('the days of Havana are those of the time zone, summer time included', () => {
  // This locale writes year-month-day, the form cubanDay returns.
  const inHavana = new Intl.DateTimeFormat('en-CA', { timeZone: 'America/Havana', dateStyle: 'short' });
  // Date.UTC carries large hour numbers into later days, giving one instant per hour for 1,098
  // days, with both clock changes of each year.
  const hours = Array.from({ length: 3 * 366 * 24 }, (_, hour) => new Date(Date.UTC(2026, 0, 1, hour, 59)));
  expect(hours.filter((hour) => cubanDay(hour) !== inHavana.format(hour))).toEqual([]);
});
