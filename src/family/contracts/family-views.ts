/** What a family member reads from a child's map and events: counted in the calendar days of Havana, where they live. */
import type { FamilyMapEvent, FamilyMapNext, FamilyMapSnapshot } from '@/learning/learner/family-records';
import { examPassed } from '@/learning/session/result-rules';

/** How many items the family's history shows. */
export const FAMILY_APP_HISTORY_ITEMS = 20;

const DAYS_OF_WEEK = 7;
const DAY_MS = 86_400_000;

export type FamilySummary = Readonly<{
  passedSteps: number;
  totalSteps: number;
  reviewSteps: number;
  examsPassed: number;
  examsTotal: number;
  next: FamilyMapNext | null;
  /** What the child could practise again. */
  reinforce:
    | Readonly<{ kind: 'exam'; id: string; title: string; lastCorrect: number; lastTotal: number }>
    | Readonly<{ kind: 'step'; id: string; title: string; blockTitle: string }>
    | null;
  practiceDaysThisWeek: number;
  /** Newest first. */
  history: readonly (Pick<FamilyMapEvent, 'id' | 'kind' | 'title' | 'localDate' | 'correct' | 'total'> &
    Readonly<{ passed: boolean }>)[];
  lastActivityAt: string | null;
}>;

export type FamilyCourseDetail = Readonly<{
  /** The last seven days, today last. */
  week: readonly Readonly<{ day: string; practised: boolean; passed: number }>[];
  blocks: readonly Readonly<{
    id: string;
    title: string;
    sectionTitle: string;
    passed: number;
    review: number;
    total: number;
  }>[];
  exams: readonly Readonly<{
    id: string;
    title: string;
    unitTitle: string;
    result: Readonly<{ attempts: number; lastCorrect: number; lastTotal: number; passed: boolean }> | null;
  }>[];
}>;

export function familySummary(
  snapshot: FamilyMapSnapshot,
  events: readonly FamilyMapEvent[],
  now = new Date(),
): FamilySummary {
  const steps = snapshot.sections.flatMap(({ blocks }) => blocks.flatMap((block) => block.steps));
  const newestFirst = latestById(events).sort(
    (a, b) => Date.parse(b.occurredAt) - Date.parse(a.occurredAt) || (a.id < b.id ? -1 : 1),
  );
  const week = lastDays(now);
  return {
    passedSteps: steps.filter(({ status }) => status === 'passed').length,
    totalSteps: steps.length,
    reviewSteps: steps.filter(({ status }) => status === 'review').length,
    examsPassed: snapshot.exams.filter(({ result }) => result?.passed).length,
    examsTotal: snapshot.exams.length,
    next: snapshot.next,
    reinforce: toReinforce(snapshot),
    practiceDaysThisWeek: new Set(newestFirst.map(({ localDate }) => localDate).filter((day) => week.includes(day)))
      .size,
    history: newestFirst
      .filter(({ kind }) => kind !== 'step_practised')
      .map(({ id, kind, title, localDate, correct, total }) => {
        const passed = kind === 'step_passed' || (correct !== null && total !== null && examPassed(correct, total));
        return { id, kind, title, localDate, correct, total, passed };
      }),
    lastActivityAt: newestFirst[0]?.occurredAt ?? null,
  };
}

export function familyAppCourseDetail(
  snapshot: FamilyMapSnapshot,
  events: readonly FamilyMapEvent[],
  now = new Date(),
): FamilyCourseDetail {
  const different = latestById(events);
  return {
    week: lastDays(now).map((day) => {
      const ofDay = different.filter(({ localDate }) => localDate === day);
      return { day, practised: ofDay.length > 0, passed: ofDay.filter(({ kind }) => kind === 'step_passed').length };
    }),
    blocks: snapshot.sections.flatMap((section) =>
      section.blocks.map(({ id, title, steps }) => ({
        id,
        title,
        sectionTitle: section.title,
        passed: steps.filter(({ status }) => status === 'passed').length,
        review: steps.filter(({ status }) => status === 'review').length,
        total: steps.length,
      })),
    ),
    exams: snapshot.exams.map(({ id, title, unitTitle, result }) => {
      if (!result) return { id, title, unitTitle, result };
      const { attempts, lastCorrect, lastTotal, passed } = result;
      return { id, title, unitTitle, result: { attempts, lastCorrect, lastTotal, passed } };
    }),
  };
}

/** An exam that was not passed comes before a step that was not. */
function toReinforce({ exams, sections }: FamilyMapSnapshot): FamilySummary['reinforce'] {
  for (const { id, title, result } of exams) {
    if (result && !result.passed) {
      return { kind: 'exam', id, title, lastCorrect: result.lastCorrect, lastTotal: result.lastTotal };
    }
  }
  for (const block of sections.flatMap(({ blocks }) => blocks)) {
    const step = block.steps.find(({ status }) => status === 'review');
    if (step) return { kind: 'step', id: step.id, title: step.title, blockTitle: block.title };
  }
  return null;
}

/** Each event once, with the values that came last. */
function latestById(events: readonly FamilyMapEvent[]): FamilyMapEvent[] {
  return [...new Map(events.map((event) => [event.id, event])).values()];
}

function lastDays(now: Date): string[] {
  // From noon on, whole days back never miss a day.
  const today = Date.parse(`${cubanDay(now)}T12:00:00.000Z`);
  return Array.from({ length: DAYS_OF_WEEK }, (_, index) =>
    new Date(today - (DAYS_OF_WEEK - 1 - index) * DAY_MS).toISOString().slice(0, 10),
  );
}

/** The day in Havana at an instant. The rule is written out here because some phones come without time zones. */
export function cubanDay(instant: Date): string {
  const year = instant.getUTCFullYear();
  const isSummer = instant.getTime() >= sunday(year, 3, 8) && instant.getTime() < sunday(year, 11, 1);
  return new Date(instant.getTime() - (isSummer ? 4 : 5) * 3_600_000).toISOString().slice(0, 10);
}

/** Clocks change at midnight (standard time) of the first Sunday from this day on. */
function sunday(year: number, month: number, from: number): number {
  const weekday = new Date(Date.UTC(year, month - 1, from)).getUTCDay();
  return Date.UTC(year, month - 1, from + ((7 - weekday) % 7), 5);
}
