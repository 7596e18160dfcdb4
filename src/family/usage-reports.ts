/**
 * Reports how the app is used, under random ids that only the phone can match with its learners. Recording never waits
 * and never fails: reports are kept on the phone and sent in batches when there is a connection. After a failure they wait
 * until the learner leaves or comes back, or a connection does: what is sent in vain costs the family money.
 */
import { createUuid } from '@/learning/uuid';
import { appVersion } from '@/platform/app-info';
import { watchForeground } from '@/platform/foreground';
import { keepText, readText } from '@/platform/key-value-store';
import { isRecord } from './contracts/json-records';
import { APP_USAGE_LIMITS, type AppUsageData, type AppUsageEvent, type AppUsageKind } from './contracts/usage';
import { familyServiceAddress, postReports } from './service';

const QUEUE_KEY = 'vamopimu.usage.queue';
const IDS_KEY = 'vamopimu.usage.ids';
const LONGEST_QUEUE = 1_000;
const SAVE_DELAY_MS = 1_500;
const UPLOAD_DELAY_MS = 5_000;

type UsageIds = Readonly<{ install: string; learners: Readonly<Record<string, string>> }>;

let queue: AppUsageEvent[] = [];
let ids: UsageIds;
let loading: Promise<void> | undefined;
let learner: Readonly<{ id: string; grade: number }> | undefined;
let uploading = false;
/** Not after a failure, until something has happened that may have changed the network. */
let worthTrying = true;
let watching = false;
let saveTimer: ReturnType<typeof setTimeout>;
let uploadTimer: ReturnType<typeof setTimeout>;

/** Names the learner whose reports follow. */
export function setUsageLearner(id: string, grade: number): void {
  learner = { id, grade };
  if (watching || !familyServiceAddress()) return;
  watching = true;
  watchForeground((inFront) => {
    worthTrying = true;
    if (inFront) recordUsage('app_open');
    else upload();
  });
}

export function recordUsage(kind: AppUsageKind, data: AppUsageData = {}): void {
  if (!learner || !familyServiceAddress()) return;
  const { id, grade } = learner;
  const occurredAt = new Date().toISOString();
  loaded().then(() => {
    queue.push({
      id: createUuid(),
      kind,
      occurredAt,
      install: ids.install,
      learner: pseudonym(id),
      grade,
      appVersion: appVersion(),
      updateId: null,
      build: 'release',
      data,
    });
    queue = queue.slice(-LONGEST_QUEUE);
    saveSoon();
    clearTimeout(uploadTimer);
    uploadTimer = setTimeout(upload, UPLOAD_DELAY_MS);
  });
}

/** Sends what waits, also after a failure: a connection is back. */
export function flushUsage(): Promise<void> {
  worthTrying = true;
  return upload();
}

/** Sends what waits, until it is gone or a batch fails. */
async function upload(): Promise<void> {
  if (uploading || !worthTrying || !familyServiceAddress()) return;
  uploading = true;
  worthTrying = false;
  try {
    await loaded();
    while (queue.length > 0) {
      const events = queue.slice(0, APP_USAGE_LIMITS.eventsPerRequest);
      if (!(await postReports('/api/usage', { events }))) return;
      const sent = new Set(events.map(({ id }) => id));
      queue = queue.filter(({ id }) => !sent.has(id));
      saveSoon();
    }
    worthTrying = true;
  } catch {
    // Without a connection they wait for the next time.
  } finally {
    uploading = false;
  }
}

function pseudonym(learnerId: string): string {
  const known = ids.learners[learnerId];
  if (known) return known;
  const created = createUuid();
  ids = { ...ids, learners: { ...ids.learners, [learnerId]: created } };
  save(IDS_KEY, ids);
  return created;
}

function saveSoon(): void {
  clearTimeout(saveTimer);
  saveTimer = setTimeout(() => save(QUEUE_KEY, queue), SAVE_DELAY_MS);
}

function save(key: string, record: unknown): void {
  keepText(key, JSON.stringify(record)).catch(() => {});
}

function loaded(): Promise<void> {
  loading ??= load();
  return loading;
}

async function load(): Promise<void> {
  const [storedQueue, storedIds] = await Promise.all([read(QUEUE_KEY), read(IDS_KEY)]);
  if (Array.isArray(storedQueue)) queue = storedQueue;
  if (isRecord(storedIds) && typeof storedIds.install === 'string' && isRecord(storedIds.learners)) {
    ids = storedIds as UsageIds;
  } else {
    ids = { install: createUuid(), learners: {} };
    save(IDS_KEY, ids);
  }
}

/** What cannot be read counts as nothing. */
async function read(key: string): Promise<unknown> {
  try {
    return JSON.parse((await readText(key)) ?? 'null');
  } catch {
    return null;
  }
}
