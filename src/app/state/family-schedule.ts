/**
 * When the learner's family hears from the app: soon after something has changed, when the app or the connection comes
 * back, and now and then while something still waits. It also asks whether an invite has been accepted.
 */
import { scheduleSponsorSync, setLiveSponsorSync } from '@/family/background-sync';
import { readChildInvites, SponsorRefusal } from '@/family/client';
import { hasDeletedInvite } from '@/family/family-link';
import { familyServiceAddress } from '@/family/service';
import { flushUsage, recordUsage, setUsageLearner } from '@/family/usage-reports';
import { watchForeground } from '@/platform/foreground';
import { watchNetwork } from '@/platform/network-state';
import type { LiveState } from './live-state';

/** Changes come in bursts: one request for all of them. */
const SEND_DELAY_MS = 1_500;
const RETRY_DELAY_MS = 60_000;
const INVITE_POLL_MS = 10_000;

/** The first screen comes first. */
const START_DELAY_MS = 1_000;

/** Returns what ends it. Without a family service nothing begins. */
export function startFamilySchedule(live: LiveState): () => void {
  if (!familyServiceAddress()) return () => {};
  const stopNaming = nameForReports(live);
  let end: (() => void) | undefined;
  const cancel = after(START_DELAY_MS, () => {
    end = begin(live);
  });
  return () => {
    stopNaming();
    cancel();
    end?.();
  };
}

/** Usage reports tell of the live learner, from the first tap on. */
function nameForReports({ getData, subscribe }: LiveState): () => void {
  const name = () => setUsageLearner(getData().state.learnerId, getData().state.activeGrade);
  name();
  return subscribe(name);
}

function begin({ family, getData, subscribe }: LiveState): () => void {
  const send = () => void family.send().catch(() => {}); // published as `sponsorSyncError`
  /** Nothing is sent while data are being deleted. A deletion that has failed leaves everything waiting anew. */
  const outbox = () => (getData().deletingData ? undefined : getData().state.sponsor?.outbox);

  const stops = [
    whileSame(
      () => [outbox(), getData().sponsorSyncError] as const,
      ([waiting, error]) => (waiting?.length && error === undefined ? after(SEND_DELAY_MS, send) : undefined),
    ),
    whileSame(
      () => [Boolean(outbox()?.length), getData().sponsorSyncError] as const,
      ([isWaiting, error]) => (isWaiting && error !== undefined ? after(RETRY_DELAY_MS, send) : undefined),
    ),
    whileSame(
      () => [getData().state.learnerId, getData().state.sponsor !== undefined] as const,
      ([learnerId, isLinked]) => {
        if (!isLinked) return pollInvites(learnerId);
        scheduleSponsorSync();
        return undefined;
      },
    ),
    watchForeground((inFront) => {
      if (inFront) send();
    }),
    watchReconnection(() => {
      send();
      flushUsage();
    }),
  ];
  setLiveSponsorSync({ learnerId: () => getData().state.learnerId, sync: family.send });
  recordUsage('app_open');
  return () => {
    setLiveSponsorSync(undefined);
    for (const stop of stops) stop();
  };

  /** Begins anew whenever one of the values has changed, once what was begun before has been ended. */
  function whileSame<Values extends readonly unknown[]>(
    read: () => Values,
    start: (values: Values) => (() => void) | undefined,
  ): () => void {
    let values = read();
    let end = start(values);
    const unsubscribe = subscribe(() => {
      const latest = read();
      if (latest.every((value, index) => value === values[index])) return;
      end?.();
      values = latest;
      end = start(values);
    });
    return () => {
      unsubscribe();
      end?.();
    };
  }

  /** Asks at once and then every few seconds whether somebody has accepted one of the learner's invites. */
  function pollInvites(learnerId: string): () => void {
    let isAsking = false;
    /** Kept for the day on which the learner's data are deleted, and asked for no more. */
    const expired = new Set<string>();
    const { checkChildInvite } = family.operationsFor(learnerId);
    const poll = async () => {
      if (isAsking || hasDeletedInvite(getData().device, learnerId)) return;
      isAsking = true;
      const invites = await readChildInvites(learnerId).catch(() => []);
      for (const invite of invites) {
        if (expired.has(invite)) continue;
        const status = await checkChildInvite(invite).catch(
          (failure) => (failure instanceof SponsorRefusal ? 'expired' : 'waiting'), // the next time may find a connection
        );
        if (status === 'expired') expired.add(invite);
      }
      isAsking = false;
    };
    poll();
    const timer = setInterval(poll, INVITE_POLL_MS);
    return () => clearInterval(timer);
  }
}

function after(delay: number, task: () => void): () => void {
  const timer = setTimeout(task, delay);
  return () => clearTimeout(timer);
}

/** Calls the listener when a connection follows on a time without one. What the first event tells is no change. */
function watchReconnection(listener: () => void): () => void {
  let wasConnected = true;
  return watchNetwork((isConnected) => {
    if (isConnected && !wasConnected) listener();
    wasConnected = isConnected;
  });
}
