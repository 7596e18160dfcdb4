/*
 * Runs the background sending against a real store on an in-memory database, with only the phone's
 * task and the request replaced. `storeLinked` writes a learner with a queue of events, `run`
 * makes one pass over the stored queues with a given `send`, and `waiting` counts what is left.
 * The live hooks are module state of the code under test, so they are cleared after each test.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import type { SponsorLink } from '@/learning/learner/family-records';
import { createInitialStudentState } from '@/learning/learner/student-state';
import { openMemoryDatabase } from '@/platform/database-node';
import { phone } from '@/platform/phone-fixtures';
import { openStudentStore, type StudentStore } from '@/store/student-store';
import { defineSponsorSync, setLiveSponsorSync, sponsorQueues, syncStoredSponsorQueues } from './background-sync';
import type { ProgressSyncRequest } from './contracts/pairing';
import { buildSponsorProgress } from './course-progress';

// `vi.mock` is moved above the imports, so the factory has to load the fixtures itself. The store
// mock below reads `store` only when called, and so gets the one of the current test.
vi.mock('@/platform/background-task', async () => (await import('@/platform/phone-fixtures')).backgroundTask);
vi.mock('@/store/shared-store', () => ({ getStudentStore: async () => store }));

let store: StudentStore;
beforeEach(async () => {
  store = await openStudentStore(() => openMemoryDatabase());
});
// Hooks left behind would make the next test skip the learner they name and call the old `sync`.
afterEach(() => setLiveSponsorSync(undefined));

/** Stores a learner whose family has still so many events to hear of. */
function storeLinked(name: string, events: number, version = 2): string {
  const learner = createInitialStudentState(name);
  const progress = buildSponsorProgress(learner, 6, 'now');
  const waiting = Array.from({ length: events }, (_, index) => ({ id: `${name}-${index}` }));
  const sponsor = {
    connection: { childId: name, deviceId: 'phone' },
    sequence: 1,
    outbox: [{ revision: 1, progress: { ...progress, learning: { ...progress.learning, version, events: waiting } } }],
  };
  // The link holds only the fields that these tests need, which is why it has to be cast.
  store.save({ ...learner, sponsor: sponsor as unknown as SponsorLink });
  return name;
}

const waiting = (learnerId: string) =>
  store.load(learnerId).sponsor?.outbox.flatMap(({ progress }) => progress.learning.events).length;

/**
 * Awaiting `send` lets its error reach the code under test. The empty answer stands for a service
 * that returns no family names.
 */
const run = (send: (learnerId: string, body: ProgressSyncRequest) => unknown) =>
  syncStoredSponsorQueues(sponsorQueues(store.database), async (...words) => {
    await send(...words);
    return {};
  });

test('a long history is sent in parts, and one learner who fails does not stop the others', async () => {
  storeLinked('Lía', 1_500);
  storeLinked('Teo', 5);
  storeLinked('Ana', 5);
  store.save(createInitialStudentState('nobody follows'));
  const sent = vi.fn();
  const result = await run((learnerId, body) => {
    if (learnerId === 'Teo') throw new Error('no connection');
    sent(learnerId, body.progress.learning.events.length);
  });
  expect(result).toEqual({ linked: 3, failed: true });
  expect(sent.mock.calls.filter(([learnerId]) => learnerId === 'Lía')).toEqual(Array(10).fill(['Lía', 100]));
  // Ten requests of 100 events take 1 000 of Lía's 1 500 and leave 500 for a later run. Teo keeps
  // all 5, because a batch is taken off only after its request succeeds.
  expect([waiting('Lía'), waiting('Teo'), waiting('Ana')]).toEqual([500, 5, 0]);
});

test('the learner who is using the app is left to the app, whose failure counts', async () => {
  storeLinked('Lía', 1);
  const sync = vi.fn(async () => {});
  setLiveSponsorSync({ learnerId: () => 'Lía', sync });
  // `expect.unreachable` throws if the stored queue is sent after all, which would turn `failed`
  // to true here.
  expect(await run(() => expect.unreachable())).toEqual({ linked: 1, failed: false });
  sync.mockRejectedValue(new Error('no connection'));
  expect(await run(() => expect.unreachable())).toEqual({ linked: 1, failed: true });
});

test('what the app has changed meanwhile is never overwritten', async () => {
  storeLinked('Lía', 150);
  // The new queue is saved while the request is under way. The stored text is then no longer the
  // expected one, so the replacement does nothing, the loop ends without a failure and all 200
  // events stay.
  const result = await run(() => storeLinked('Lía', 200));
  expect(result.failed).toBe(false);
  expect(waiting('Lía')).toBe(200);
});

test('what cannot be read, or is of an earlier version, is passed over', async () => {
  storeLinked('Lía', 1, 1);
  store.save(createInitialStudentState('Teo'));
  // Written past the store, since this is valid JSON but no link. The row still counts as linked,
  // because its text is not 'null'.
  store.database.runSync(`UPDATE learner_state SET sponsor_json = '[7]' WHERE learner_id = 'Teo'`);
  expect(await run(() => expect.unreachable())).toEqual({ linked: 2, failed: false });
  expect(store.load('Lía').sponsor?.outbox).toEqual([]);
});

test('a phone on which nobody is linked any more is left in peace', async () => {
  // Set beforehand, or the check that the task has been stopped would prove nothing.
  phone.isScheduled = true;
  defineSponsorSync();
  expect(await phone.runTask()).toBe(true);
  expect(phone.isScheduled).toBe(false);
  // A database that cannot be read makes the task itself reject. It must not pass for a phone
  // without links, which would end the task.
  vi.spyOn(store.database, 'getAllSync').mockImplementation(() => {
    throw new Error('disk broken');
  });
  await expect(phone.runTask()).rejects.toThrow();
});
