/**
 * Sends the progress of every linked learner now and then, also while the app is closed. The learner who is using the app
 * is left to the app itself; the others' outboxes are sent straight from the database.
 */
import { type SponsorLink, withCurrentOutbox } from '@/learning/learner/family-records';
import { defineBackgroundTask, scheduleBackgroundTask, stopBackgroundTask } from '@/platform/background-task';
import type { Database } from '@/platform/database-types';
import { getStudentStore } from '@/store/shared-store';
import { sendSponsorProgress } from './client';
import { isRecord } from './contracts/json-records';
import { acknowledgeSponsorBatch, nextSponsorBatch } from './outbox';

export const SPONSOR_SYNC_TASK = 'vamopimu-sponsor-sync';
export const SPONSOR_SYNC_INTERVAL_MINUTES = 30;
/** The most requests for one stored learner in one run: the phone allows a run little time. */
export const STORED_SYNC_MAX_BATCHES = 10;

/** What the running app lends to the task. */
export type LiveSponsorSync = Readonly<{
  learnerId(): string;
  /** Sends that learner's progress, and fails when it could not be sent. */
  sync(): Promise<void>;
}>;

let live: LiveSponsorSync | undefined;

export function setLiveSponsorSync(hooks: LiveSponsorSync | undefined): void {
  live = hooks;
}

/** Asks the phone to run the task from now on. When it refuses, the app still sends while it is open. */
export async function scheduleSponsorSync(): Promise<void> {
  await scheduleBackgroundTask(SPONSOR_SYNC_TASK, SPONSOR_SYNC_INTERVAL_MINUTES).catch(() => {});
}

/** Call as the app loads: the phone may have started it for the task alone. */
export function defineSponsorSync(): void {
  defineBackgroundTask(SPONSOR_SYNC_TASK, async () => {
    const { database } = await getStudentStore();
    const { linked, failed } = await syncStoredSponsorQueues(sponsorQueues(database), sendSponsorProgress);
    if (linked === 0) await stopBackgroundTask(SPONSOR_SYNC_TASK);
    return !failed;
  });
}

/** The links of the stored learners, as texts. */
export type SponsorQueues = Readonly<{
  linked(): readonly Readonly<{ learnerId: string; text: string }>[];
  /** Replaces a link that is still the expected one. Returns whether it was. */
  replace(learnerId: string, expected: string, text: string): boolean;
}>;

export const sponsorQueues = (database: Database): SponsorQueues => ({
  linked: () =>
    database.getAllSync(
      "SELECT learner_id AS learnerId, sponsor_json AS text FROM learner_state WHERE sponsor_json != 'null'",
    ),
  replace: (learnerId, expected, text) =>
    database.runSync('UPDATE learner_state SET sponsor_json = ? WHERE learner_id = ? AND sponsor_json = ?', [
      text,
      learnerId,
      expected,
    ]).changes > 0,
});

export async function syncStoredSponsorQueues(
  queues: SponsorQueues,
  send: typeof sendSponsorProgress,
  now = () => new Date().toISOString(),
): Promise<{ linked: number; failed: boolean }> {
  const liveLearnerId = live?.learnerId();
  let failed = false;
  const fail = () => {
    failed = true;
  };
  await live?.sync().catch(fail);
  const linked = queues.linked();
  for (const { learnerId, text } of linked) {
    if (learnerId !== liveLearnerId) await drain(learnerId, text).catch(fail);
  }
  return { linked: linked.length, failed };

  async function drain(learnerId: string, stored: string): Promise<void> {
    let text = stored;
    let link = readLink(text);
    for (let count = 0; link && count < STORED_SYNC_MAX_BATCHES; count += 1) {
      const batch = nextSponsorBatch(link);
      if (!batch) return;
      const { familyNames } = await send(learnerId, batch.body);
      const { deviceId } = link.connection;
      link = acknowledgeSponsorBatch(
        { sponsor: link },
        deviceId,
        batch.sent,
        batch.eventIds,
        now(),
        familyNames,
      ).sponsor;
      const next = JSON.stringify(link);
      // The app has changed the learner meanwhile: it still has these events, and sends them again under the same ids.
      if (!queues.replace(learnerId, text, next)) return;
      text = next;
    }
  }
}

/** None when the text holds no link. */
function readLink(text: string): SponsorLink | undefined {
  let link: unknown;
  try {
    link = JSON.parse(text);
  } catch {
    return undefined;
  }
  const isLink = isRecord(link) && isRecord(link.connection) && Array.isArray(link.outbox);
  return isLink ? withCurrentOutbox(link as unknown as SponsorLink) : undefined;
}
