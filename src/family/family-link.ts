/**
 * A learner's link to their family: how it comes about, how progress goes over it, and how a learner's data are deleted
 * for good, there and here. The screens see what is published; what fails, fails with a sentence for the learner.
 */
import type { DeviceSettings, LearnerSummary, StudentState } from '@/learning/learner/student-state';
import {
  type ClaimedLink,
  checkChildInvite,
  claimSponsor,
  clearChildInvites,
  clearSponsorDeviceId,
  clearSponsorToken,
  createChildInvite,
  deletePendingChildInviteData,
  deleteSyncedStudentData,
  forgetChildInvite,
  isInviteKept,
  readChildInvites,
  SponsorBarrier,
  sendSponsorProgress,
} from './client';
import type { ChildInviteResponse, ChildInviteStatus } from './contracts/pairing';
import { acknowledgeSponsorBatch, nextSponsorBatch, withNewLink } from './outbox';

/** The most requests of one run: the timers start the next one. */
const SYNC_MAX_BATCHES = 20;

export type FamilyOperations = Readonly<{
  /** Links the learner by a code that a family member gave them. Resolves to that member's name. */
  connectSponsor(code: string): Promise<string | undefined>;
  /** The learner's invite for a family member: the one that is still open, unless a `fresh` one is wanted. */
  createChildInvite(options?: Readonly<{ fresh?: boolean }>): Promise<ChildInviteResponse>;
  /** Whether somebody has accepted the invite with this poll token. If so, the learner is linked by then. */
  checkChildInvite(pollToken: string): Promise<ChildInviteStatus>;
  /** Sends the progress that waits. It never fails: `sponsorSyncError` tells what went wrong. */
  syncSponsor(): Promise<void>;
  /**
   * Deletes the learner's data, first what the family service has, then what the phone has, and opens another learner.
   * Where nobody gets through to the service or it refuses, it fails with a `SponsorBarrier`: then only what the phone has
   * can still be deleted.
   */
  clearDatabase(options?: Readonly<{ onlyHere?: boolean }>): Promise<void>;
}>;

export type FamilyData = Readonly<{
  /** Why the learner's progress could not be sent to their family, until the next try begins. */
  sponsorSyncError: string | undefined;
  /** While a learner's data are being deleted, nobody is added or changed. */
  deletingData: boolean;
}>;

/** What the link needs of the live state. */
export type LearnerRecords = Readonly<{
  latest(): StudentState;
  device(): DeviceSettings;
  learners(): readonly LearnerSummary[];
  /** Changes a learner, live or stored, and saves them. Returns whether the phone still has them. */
  changeLearner(learnerId: string, update: (latest: StudentState) => StudentState): boolean;
  changeDevice(update: (latest: DeviceSettings) => DeviceSettings): void;
  /** Fails when the phone cannot keep any change. */
  ensureRoom(): Promise<void>;
  /** Removes a learner for good and opens the one who was saved last, or a new one. */
  removeLearner(learnerId: string): void;
  publish(): void;
}>;

export type FamilyLink = Readonly<{
  data(): FamilyData;
  /** The operations for one learner, whoever is live by the time that they end. */
  operationsFor(learnerId: string): FamilyOperations;
  /** Sends the live learner's progress, and fails when it could not be sent. */
  send(): Promise<void>;
  /** For another learner. Whoever calls publishes it. */
  forgetError(): void;
}>;

export function familyLink(records: LearnerRecords): FamilyLink {
  let syncError: string | undefined;
  /** Learners whose progress is on its way: each has a sending of their own, and none waits for a sibling's. */
  const sending = new Set<string>();
  let deleting = false;
  /** Sendings, claims, invites and checks under way. */
  const requests = new Set<Readonly<{ learnerId: string; ended: Promise<unknown> }>>();
  const checks = new Map<string, Promise<ChildInviteStatus>>();
  const newInvites = new Map<string, Promise<ChildInviteResponse>>();

  // Sending

  async function send(): Promise<void> {
    const { learnerId, sponsor } = records.latest();
    if (sending.has(learnerId) || deleting || !sponsor) return;
    syncError = undefined;
    sending.add(learnerId);
    const sent = ask(learnerId, () => sendOutbox(learnerId));
    records.publish();
    try {
      await sent;
    } catch (error) {
      const message = error instanceof Error ? error.message : '';
      if (isLive(learnerId)) syncError = message || 'Tu progreso está guardado. Lo enviaremos cuando haya conexión.';
      throw error;
    } finally {
      sending.delete(learnerId);
      records.publish();
    }
  }

  async function sendOutbox(learnerId: string): Promise<void> {
    for (let count = 0; count < SYNC_MAX_BATCHES && isLive(learnerId) && !deleting; count += 1) {
      const link = records.latest().sponsor;
      const batch = link && nextSponsorBatch(link);
      if (!batch) return;
      // A new link begins to count its revisions anew and sends everything once more. Nothing of the old one concerns it.
      // Nor is a reply noted for a learner who has left meanwhile: their outbox sends it again, under the same ids.
      const isCurrent = () => isLive(learnerId) && records.latest().sponsor?.connection === link.connection;
      try {
        const { familyNames } = await sendSponsorProgress(learnerId, batch.body);
        if (!isCurrent()) continue;
        const now = new Date().toISOString();
        records.changeLearner(learnerId, (latest) =>
          acknowledgeSponsorBatch(latest, link.connection.deviceId, batch.sent, batch.eventIds, now, familyNames),
        );
      } catch (error) {
        if (isCurrent()) throw error;
      }
    }
  }

  const isLive = (learnerId: string) => records.latest().learnerId === learnerId;

  // Linking

  /** A deletion lets no request begin, and waits for those that have. */
  function ask<Reply>(learnerId: string, request: () => Promise<Reply>): Promise<Reply> {
    const reply = request();
    const entry = { learnerId, ended: reply.catch(() => {}) };
    requests.add(entry);
    entry.ended.then(() => requests.delete(entry));
    return reply;
  }

  function learnerWhoAsks(learnerId: string): StudentState {
    if (deleting) throw new Error('Estamos borrando los datos. Espera un momento.');
    if (!isLive(learnerId)) throw new Error('Ahora está aprendiendo otro niño.');
    return records.latest();
  }

  /** The link belongs to the learner for whom it was asked, whoever is live by now. */
  async function saveLink(learnerId: string, link: ClaimedLink): Promise<void> {
    let isKnown: boolean;
    try {
      isKnown = records.changeLearner(learnerId, (latest) => withNewLink(latest, link));
    } catch (cause) {
      throw new Error('No pudimos guardar la conexión con tu familia. Inténtalo de nuevo.', { cause });
    }
    if (!isKnown) {
      // The learner has been given up meanwhile: nobody would ever delete what the service has now.
      await deleteSyncedStudentData(learnerId, link.childId, link.deviceId);
      await clearSponsorToken(learnerId);
    } else if (isLive(learnerId)) {
      syncError = undefined;
      records.publish();
    }
  }

  async function check(learnerId: string, pollToken: string): Promise<ChildInviteStatus> {
    const reply = await checkChildInvite(pollToken, learnerId);
    if (reply.status === 'connected') {
      await saveLink(learnerId, reply.connection);
      // Not before: the app may be closed at any moment, and the next start asks again.
      await newInvites.get(learnerId)?.catch(() => {}); // it changes the same list
      await forgetChildInvite(learnerId, pollToken);
    }
    return reply.status;
  }

  // Deleting. Whatever the family service has confirmed is remembered, so that a deletion that failed halfway can be
  // repeated, also after a restart.

  async function deleteLearner(learnerId: string, onlyHere: boolean): Promise<void> {
    if (deleting) return;
    learnerWhoAsks(learnerId);
    deleting = true;
    records.publish();
    try {
      await records.ensureRoom();
      await Promise.all([...requests].filter((request) => request.learnerId === learnerId).map(({ ended }) => ended));
      await deleteEverything(learnerId, onlyHere);
    } finally {
      deleting = false;
      records.publish();
    }
  }

  async function deleteEverything(learnerId: string, onlyHere: boolean): Promise<void> {
    let isConfirmed = !onlyHere && hasDeletedInvite(records.device(), learnerId);
    const onPhone = async (step: () => unknown) => {
      try {
        await step();
      } catch (cause) {
        throw new Error(isConfirmed ? PHONE_NOT_DELETED : NOTHING_DELETED, { cause });
      }
    };

    if (!onlyHere) {
      /** For what the service keeps. It is still asked to delete the rest. */
      const barriers: SponsorBarrier[] = [];
      const invites = isConfirmed ? [] : await readChildInvites(learnerId);
      for (const invite of invites) {
        const barrier = await barrierTo(deletePendingChildInviteData(invite));
        if (barrier && (await isInviteKept(invite))) barriers.push(barrier);
      }
      if (invites.length > 0 && barriers.length === 0) {
        isConfirmed = true;
        await onPhone(() => records.changeDevice((device) => withDeletedInvite(device, learnerId, true)));
      }
      const connection = records.latest().sponsor?.connection;
      if (connection) {
        const barrier = await barrierTo(deleteSyncedStudentData(learnerId, connection.childId, connection.deviceId));
        if (barrier) barriers.push(barrier);
        else {
          isConfirmed = true;
          // Without a link, the app would ask about the invites that the service keeps, and send everything anew.
          if (barriers.length === 0) {
            await onPhone(() => records.changeLearner(learnerId, ({ sponsor: _deleted, ...learner }) => learner));
          }
        }
      }
      if (barriers[0]) throw barriers[0];
    }

    await onPhone(async () => {
      await Promise.all([clearSponsorToken(learnerId), clearChildInvites(learnerId)]);
      if (records.learners().every((learner) => learner.learnerId === learnerId)) await clearSponsorDeviceId();
      records.changeDevice((device) => withDeletedInvite(device, learnerId, false));
      records.removeLearner(learnerId);
    });
  }

  return {
    data: () => ({ sponsorSyncError: syncError, deletingData: deleting }),
    send,
    forgetError() {
      syncError = undefined;
    },
    operationsFor: (learnerId) => ({
      async connectSponsor(code) {
        const learner = learnerWhoAsks(learnerId);
        return ask(learnerId, async () => {
          const link = await claimSponsor(code, learner);
          await saveLink(learnerId, link);
          if (!isLive(learnerId)) return undefined;
          send().catch(() => {});
          return link.sponsorDisplayName;
        });
      },
      async createChildInvite({ fresh = false } = {}) {
        const learner = learnerWhoAsks(learnerId);
        if (!learner.profile.name.trim()) throw new Error('Escribe tu nombre antes de invitar.');
        const known = newInvites.get(learnerId);
        if (known) return known;
        const created = ask(learnerId, async () => {
          if (hasDeletedInvite(records.device(), learnerId)) {
            await clearChildInvites(learnerId);
            records.changeDevice((device) => withDeletedInvite(device, learnerId, false));
          }
          return createChildInvite(learner, { fresh });
        }).finally(() => newInvites.delete(learnerId));
        newInvites.set(learnerId, created);
        return created;
      },
      async checkChildInvite(pollToken) {
        if (deleting) return 'waiting';
        // The screen and the app itself ask about the same invite.
        const known = checks.get(pollToken);
        if (known) return known;
        const checked = ask(learnerId, () => check(learnerId, pollToken)).finally(() => checks.delete(pollToken));
        checks.set(pollToken, checked);
        return checked;
      },
      syncSponsor: () => send().catch(() => {}),
      clearDatabase: ({ onlyHere = false } = {}) => deleteLearner(learnerId, onlyHere),
    }),
  };
}

/** What stands in the way of a request for good, if anything does. */
async function barrierTo(request: Promise<void>): Promise<SponsorBarrier | undefined> {
  try {
    await request;
    return undefined;
  } catch (failure) {
    if (failure instanceof SponsorBarrier) return failure;
    throw failure;
  }
}

const PHONE_NOT_DELETED =
  'El servicio familiar confirmó el borrado, pero no pudimos completar el borrado del dispositivo. Vuelve a intentarlo.';

const NOTHING_DELETED =
  'Tus datos siguen aquí: no pudimos borrarlos de este dispositivo. Libera espacio e inténtalo de nuevo.';

/** Whether the family service has deleted the learner's invite, while the phone still holds its secrets. */
export function hasDeletedInvite({ deletedInvites = [] }: DeviceSettings, learnerId: string): boolean {
  return deletedInvites.includes(learnerId);
}

function withDeletedInvite(device: DeviceSettings, learnerId: string, isDeleted: boolean): DeviceSettings {
  if (hasDeletedInvite(device, learnerId) === isDeleted) return device;
  const { deletedInvites = [], ...others } = device;
  const learnerIds = isDeleted ? [...deletedInvites, learnerId] : deletedInvites.filter((id) => id !== learnerId);
  return learnerIds.length > 0 ? { ...others, deletedInvites: learnerIds } : others;
}
