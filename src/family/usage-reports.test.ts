/*
 * Checks how usage reports are recorded, kept and sent, and which events a change of a practice
 * session yields. Before each test the clock is frozen, the fake phone's store is emptied and the
 * reporter is imported afresh, while a stubbed `fetch` notes the size of each request and answers
 * from a fake service or with the status that the test has set. The tests then record reports,
 * move the clock with `pass`, because saving and sending hang on timers, and compare the request
 * sizes with what the service took in. The last test needs none of this and compares sessions
 * directly.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { actionFor, type Move, sessionConfig, yesNoSession } from '@/learning/learner/session-fixtures';
import { type ExerciseSession, transitionSession } from '@/learning/session/session-machine';
import { familyService } from '../../tests/family-service';
import { sessionUsageEvents } from './session-usage';

// Each test loads the reporter anew, as a start of the app does, on the same phone.
const fixtures = await vi.hoisted(() => import('@/platform/phone-fixtures'));
const { phone } = fixtures;
vi.mock('@/platform/key-value-store', () => fixtures.keyValueStore);
vi.mock('@/platform/app-info', () => fixtures.appInfo);
vi.mock('@/platform/foreground', () => fixtures.foreground);

let service = familyService();
/** What the service answers in place of its own answer. */
let status: number | 'never' | undefined;
let batches: number[];
let usage: typeof import('./usage-reports');

beforeEach(async () => {
  // Months count from 0, so this is 7 September, 8 o'clock local time. As the clock stands still
  // between calls of `pass`, a test can expect an exact `occurredAt`.
  vi.useFakeTimers({ now: new Date(2026, 8, 7, 8) });
  vi.stubEnv('EXPO_PUBLIC_FAMILY_URL', 'https://family.test');
  phone.texts.clear();
  service = familyService();
  status = undefined;
  batches = [];
  // The size is noted before the answer is chosen, so failed requests count too. While `status` is
  // a number the service is not asked, and its `usage` stays as it was.
  vi.stubGlobal('fetch', async (_: string, { body, signal }: RequestInit) => {
    const request = JSON.parse(String(body));
    batches.push(request.events.length);
    if (status === 'never') return new Promise((_resolve, reject) => signal?.addEventListener('abort', reject));
    return new Response('{}', { status: status ?? service.answer('/api/usage', request).status });
  });
  await start();
});
afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllEnvs();
  vi.unstubAllGlobals();
});

/** As a new start of the app. */
async function start() {
  vi.clearAllTimers();
  await phone.kill(() => pass(0));
  // Without this the import below would return the module already loaded, with its queue and
  // learner still in memory.
  vi.resetModules();
  usage = await import('./usage-reports');
}
const pass = (ms: number) => vi.advanceTimersByTimeAsync(ms);
const record = (count: number) => {
  for (let index = 0; index < count; index += 1) usage.recordUsage('tip_shown', { index });
};

test('reports go out in batches, under ids that tell nobody who the learners are', async () => {
  record(1); // before anybody is named
  usage.setUsageLearner('Lía', 3);
  record(60);
  usage.setUsageLearner('Teo', 5); // what was recorded stays with Lía
  record(60);
  await pass(5_000);
  // These are 120 reports: the one recorded before a learner was named is dropped, and the others
  // leave in requests of at most 50.
  expect(batches).toEqual([50, 50, 20]);
  expect(new Set(service.usage.map(({ install }) => install)).size).toBe(1);
  expect(new Set(service.usage.map(({ learner, grade }) => `${grade} ${learner}`)).size).toBe(2);
  expect(JSON.stringify(service.usage)).not.toMatch(/Lía|Teo/);
  expect(service.usage[0]).toMatchObject({
    grade: 3,
    occurredAt: new Date(2026, 8, 7, 8).toISOString(),
    data: { index: 0 },
  });
});

test('what cannot be sent waits, also for the next start; what is refused is dropped', async () => {
  usage.setUsageLearner('Lía', 3);
  record(1_001);
  status = 500;
  await pass(7_000);
  // One request although 1000 reports wait, because the first failure ends the run. The 7 seconds
  // also cover the saving of the queue, 1.5 seconds after the last record.
  expect(batches).toEqual([50]);

  await start();
  await usage.flushUsage();
  status = 413;
  await usage.flushUsage();
  // The two requests left out are those that failed with 500. A 413 counts as done with, so the
  // 1000 saved reports go through in twenties of 50.
  expect(batches.slice(2)).toHaveLength(20); // the oldest of 1001 had gone

  usage.setUsageLearner('Lía', 3);
  status = undefined;
  record(1);
  phone.leave();
  await pass(0);
  expect(service.usage).toHaveLength(1);
  phone.comeBack();
  await pass(5_000);
  expect(service.usage.map(({ kind }) => kind)).toEqual(['tip_shown', 'app_open']);
});

test('after a failure a batch goes out again only when the learner leaves or returns, or a connection does', async () => {
  usage.setUsageLearner('Lía', 3);
  record(60);
  status = 500;
  const occasions = [
    () => record(1),
    () => record(1),
    () => phone.leave(),
    () => record(1),
    () => phone.comeBack(),
    () => record(1),
    () => void usage.flushUsage(),
  ];
  const sent = [];
  for (const happen of occasions) {
    happen();
    await pass(6_000);
    // `splice` empties the list, so each number counts the requests of its own occasion only.
    sent.push(batches.splice(0).length);
  }
  expect(sent).toEqual([1, 0, 1, 0, 1, 0, 1]);
});

test('an answer that never comes holds the reports up for a minute', async () => {
  usage.setUsageLearner('Lía', 3);
  record(1);
  status = 'never';
  await pass(30_000);
  status = undefined;
  phone.leave();
  phone.comeBack();
  await pass(30_000);
  // The request left after 5 seconds and is given up at 65. Until then leaving and returning start
  // no second one, but they do permit a new try, which then takes all three reports along.
  expect(batches).toEqual([1]);
  record(1);
  await pass(10_000);
  expect(service.usage.map(({ kind }) => kind)).toEqual(['tip_shown', 'app_open', 'tip_shown']);
});

test('without a family service nothing is kept', async () => {
  vi.stubEnv('EXPO_PUBLIC_FAMILY_URL', '');
  usage.setUsageLearner('Lía', 3);
  record(1);
  await pass(10_000);
  // Loading alone would have written new ids to the phone, so an empty store shows that it did not
  // even come to that.
  expect([batches, [...phone.texts]]).toEqual([[], []]);
});

test('a practice tells how it went, each thing once', () => {
  const begun = yesNoSession('session-7', sessionConfig('scored'));
  const play = (session: ExerciseSession, ...moves: Move[]) =>
    moves.reduce((played, move) => transitionSession(played, actionFor(played, move), 0), session);
  const told = (before: ExerciseSession | undefined, after: ExerciseSession) =>
    sessionUsageEvents(before ? { [before.id]: before } : {}, { [after.id]: after });

  const base = { session: '7', activity: 'some-activity', context: 'learning-path' };
  const question = { ...base, exercise: 'q0', index: 0 };
  expect(told(undefined, begun)).toEqual([['practice_start', { ...base, mode: 'scored', total: 2 }]]);
  expect(told(begun, play(begun, 'yes'))).toEqual([]);

  // The three moves are compared as one change, so the explanation is told as already answered
  // although help came first.
  const answered = play(begun, 'help', 'yes', 'submit');
  expect(told(begun, answered)).toEqual([
    ['explanation_open', { ...question, answered: true }],
    ['answer', { ...question, correct: true, helpUsed: true }],
  ]);
  expect(told(answered, play(answered, 'next', 'no', 'submit', 'next'))).toEqual([
    ['answer', { ...question, exercise: 'q1', index: 1, correct: false, helpUsed: false }],
    ['practice_end', { ...base, total: 2, correct: 1 }],
  ]);
  expect(told(undefined, yesNoSession('demo-session-7', sessionConfig('scored')))).toEqual([]);
});
