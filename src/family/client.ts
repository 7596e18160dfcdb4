/**
 * Everything that the app asks of the family service for a learner's link, and the secrets that it needs for that. What
 * fails, fails with a sentence for the learner. Secrets stay in the phone's safe: no state, log or message holds one.
 */
import type { SponsorConnection } from '@/learning/learner/family-records';
import type { StudentState } from '@/learning/learner/student-state';
import { createUuid } from '@/learning/uuid';
import { forgetSecret, keepSecret, readSecret } from '@/platform/secure-store';
import { isRecord, type JsonRecord } from './contracts/json-records';
import {
  type ChildInviteCreateRequest,
  type ChildInviteDeleteRequest,
  type ChildInviteResponse,
  type ChildInviteStatusRequest,
  type ChildInviteStatusResponse,
  type PairingClaimRequest,
  type PairingClaimResponse,
  type ProgressDeleteRequest,
  type ProgressSyncRequest,
  parseChildInviteResponse,
  parseChildInviteStatusResponse,
  parsePairingClaimResponse,
  parseProgressSyncResponse,
} from './contracts/pairing';
import { familyServiceAddress, postToFamilyService } from './service';

/** On the networks that many learners have, an answer may take 20 seconds. */
export const SPONSOR_REQUEST_TIMEOUT_MS = 30_000;
/** An invite is shown again only while it stays valid for longer than this. */
export const PENDING_INVITE_REUSE_MARGIN_MS = 3_600_000;
export const SPONSOR_RECONNECT_MESSAGE = 'La conexión familiar necesita renovarse. Pide un nuevo código.';

const DEVICE_KEY = 'vamopimu.sponsor.device';
const tokenKey = (learnerId: string) => `vamopimu.sponsor.token.${learnerId}`;
const pendingInviteKey = (learnerId: string) => `vamopimu.sponsor.pending-invite.${learnerId}`;
const pendingDetailsKey = (learnerId: string) => `vamopimu.sponsor.pending-invite-details.${learnerId}`;
const replacedInvitesKey = (learnerId: string) => `vamopimu.sponsor.replaced-invites.${learnerId}`;

/** A claimed link as the app keeps it: without the secret. */
export type ClaimedLink = SponsorConnection & Pick<PairingClaimResponse, 'familyNames'>;

// Linking

/** Links the learner by the code of a family member. */
export async function claimSponsor(code: string, learner: StudentState): Promise<ClaimedLink> {
  const request: PairingClaimRequest = {
    code,
    localChildId: learner.learnerId,
    devicePublicId: await getDevicePublicId(),
    displayName: learner.profile.name,
    grade: learner.profile.schoolGrade,
    progress: null,
  };
  const reply = await post('/api/pairing/claim', request, { messages: linkingMessages });
  return keepToken(learner.learnerId, parsePairingClaimResponse(reply));
}

/** The learner's open invite, or a new one when there is none or a `fresh` one is wanted. */
export async function createChildInvite(learner: StudentState, { fresh = false } = {}): Promise<ChildInviteResponse> {
  const { learnerId, profile } = learner;
  const reused = fresh ? undefined : await reusableInvite(learnerId);
  if (reused) return reused;
  const request: ChildInviteCreateRequest = {
    localChildId: learnerId,
    displayName: profile.name,
    grade: profile.schoolGrade,
    devicePublicId: await getDevicePublicId(),
  };
  const reply = await post('/api/pairing/invite', request, {
    messages: {
      network: 'No pudimos crear la invitación. Revisa tu conexión e inténtalo de nuevo.',
      timeout: 'La creación de la invitación tardó demasiado. Inténtalo de nuevo.',
      invalidResponse: 'El servicio de invitaciones no respondió correctamente. Inténtalo más tarde.',
    },
  });
  const invite = parseChildInviteResponse(reply);
  const known = await readChildInvites(learnerId);
  if (known.length > 0) await keepSecret(replacedInvitesKey(learnerId), JSON.stringify(known));
  await savePendingChildInvite(learnerId, invite.pollToken);
  await keepSecret(pendingDetailsKey(learnerId), JSON.stringify(invite));
  return invite;
}

async function reusableInvite(learnerId: string): Promise<ChildInviteResponse | undefined> {
  const invite = await readPendingInviteDetails(learnerId);
  if (!invite || invite.pollToken !== (await readPendingChildInvite(learnerId))) return undefined;
  if (Date.parse(invite.expiresAt) - Date.now() <= PENDING_INVITE_REUSE_MARGIN_MS) return undefined;
  const { status } = await askForInvite(invite.pollToken);
  return status === 'expired' ? undefined : invite;
}

export type CheckedInvite =
  Readonly<{ status: 'waiting' | 'expired' }> | Readonly<{ status: 'connected'; connection: ClaimedLink }>;

/**
 * Whether a family member has accepted the invite. The pending invite stays until its link has been saved: the app may be
 * closed in between.
 */
export async function checkChildInvite(pollToken: string, learnerId: string): Promise<CheckedInvite> {
  const reply = await askForInvite(pollToken);
  if (reply.status !== 'connected') return reply;
  return { status: 'connected', connection: await keepToken(learnerId, reply.connection) };
}

async function askForInvite(pollToken: string): Promise<ChildInviteStatusResponse> {
  const request: ChildInviteStatusRequest = { pollToken };
  const reply = await post('/api/pairing/invite/status', request, { messages: linkingMessages });
  return parseChildInviteStatusResponse(reply);
}

async function keepToken(learnerId: string, reply: PairingClaimResponse): Promise<ClaimedLink> {
  const { syncToken, ...link } = reply;
  await keepSecret(tokenKey(learnerId), syncToken);
  return link;
}

// Progress

export async function sendSponsorProgress(
  learnerId: string,
  body: ProgressSyncRequest,
): Promise<Pick<PairingClaimResponse, 'familyNames'>> {
  const token = await readSecret(tokenKey(learnerId));
  if (!token) throw new Error(SPONSOR_RECONNECT_MESSAGE);
  const reply = await post('/api/progress/sync', body, { token });
  if (reply.ok !== true) {
    throw new Error('El envío no se confirmó. Conservaremos tu progreso para volver a intentarlo.');
  }
  const { familyNames } = parseProgressSyncResponse(reply);
  return familyNames ? { familyNames } : {};
}

// Deleting what the service has

export async function deleteSyncedStudentData(learnerId: string, childId: string, deviceId: string): Promise<void> {
  const token = await readSecret(tokenKey(learnerId));
  if (!token) throw new SponsorRefusal('La conexión familiar debe renovarse antes de borrar los datos.');
  const request: ProgressDeleteRequest = { childId, deviceId };
  const reply = await post('/api/progress/delete', request, {
    token,
    messages: {
      network:
        'Necesitas conexión para borrar los datos sincronizados. Tu perfil sigue guardado; inténtalo de nuevo cuando tengas internet.',
      timeout:
        'El borrado remoto tardó demasiado. Tu perfil sigue guardado; comprueba la conexión e inténtalo de nuevo.',
      invalidResponse: DELETION_NOT_CONFIRMED,
    },
  });
  if (reply.ok !== true) throw new SponsorRefusal('No pudimos confirmar el borrado remoto.');
}

export async function deletePendingChildInviteData(pollToken: string): Promise<void> {
  const request: ChildInviteDeleteRequest = { pollToken };
  const reply = await post('/api/pairing/invite/delete', request, { messages: inviteDeletionMessages });
  if (reply.ok !== true) throw new SponsorRefusal('No pudimos confirmar el borrado de la invitación.');
}

/** Whether the service may still have an invite. It need not answer for one that it no longer knows. */
export async function isInviteKept(pollToken: string): Promise<boolean> {
  const request: ChildInviteStatusRequest = { pollToken };
  try {
    const { status } = await post('/api/pairing/invite/status', request, { messages: inviteDeletionMessages });
    return status !== 'expired';
  } catch (failure) {
    if (!(failure instanceof SponsorBarrier)) throw failure;
    return !(failure instanceof SponsorRefusal);
  }
}

const DELETION_NOT_CONFIRMED = 'No pudimos confirmar el borrado. Tu perfil sigue guardado; inténtalo de nuevo.';

const inviteDeletionMessages: Messages = {
  network:
    'Necesitas conexión para borrar los datos de la invitación. Tu perfil sigue guardado; inténtalo de nuevo cuando tengas internet.',
  timeout: 'El borrado de la invitación tardó demasiado. Tu perfil sigue guardado; inténtalo de nuevo.',
  invalidResponse: DELETION_NOT_CONFIRMED,
};

// Secrets

export const clearSponsorToken = (learnerId: string): Promise<void> => forgetSecret(tokenKey(learnerId));
export const clearSponsorDeviceId = (): Promise<void> => forgetSecret(DEVICE_KEY);

export const savePendingChildInvite = (learnerId: string, pollToken: string): Promise<void> =>
  keepSecret(pendingInviteKey(learnerId), pollToken);

export async function readPendingChildInvite(learnerId: string): Promise<string | undefined> {
  return (await readSecret(pendingInviteKey(learnerId))) || undefined;
}

export async function clearPendingChildInvite(learnerId: string): Promise<void> {
  await forgetSecret(pendingInviteKey(learnerId));
  await forgetSecret(pendingDetailsKey(learnerId));
}

/** All invites of the learner that the service may still have, replaced ones too: only their poll tokens can delete them. */
export async function readChildInvites(learnerId: string): Promise<readonly string[]> {
  const replaced = await readReplacedInvites(learnerId);
  const pending = await readPendingChildInvite(learnerId);
  return pending && !replaced.includes(pending) ? [...replaced, pending] : replaced;
}

async function readReplacedInvites(learnerId: string): Promise<readonly string[]> {
  return JSON.parse((await readSecret(replacedInvitesKey(learnerId))) || '[]');
}

/** Once its link has been saved. The learner's other invites stay. */
export async function forgetChildInvite(learnerId: string, pollToken: string): Promise<void> {
  const replaced = await readReplacedInvites(learnerId);
  const others = replaced.filter((invite) => invite !== pollToken);
  if (others.length < replaced.length) await keepSecret(replacedInvitesKey(learnerId), JSON.stringify(others));
  if ((await readPendingChildInvite(learnerId)) === pollToken) await clearPendingChildInvite(learnerId);
}

/** Once the service has deleted them. */
export async function clearChildInvites(learnerId: string): Promise<void> {
  await clearPendingChildInvite(learnerId);
  await forgetSecret(replacedInvitesKey(learnerId));
}

async function readPendingInviteDetails(learnerId: string): Promise<ChildInviteResponse | undefined> {
  const details = await readSecret(pendingDetailsKey(learnerId));
  try {
    return parseChildInviteResponse(JSON.parse(details ?? ''));
  } catch {
    return undefined;
  }
}

let deviceId: Promise<string> | undefined;

/** All learners of a phone name the same one, also when two of them ask for the first at the same time. */
function getDevicePublicId(): Promise<string> {
  deviceId ??= readOrMakeDeviceId().finally(() => {
    deviceId = undefined;
  });
  return deviceId;
}

async function readOrMakeDeviceId(): Promise<string> {
  const known = await readSecret(DEVICE_KEY);
  if (known) return known;
  const created = createUuid();
  await keepSecret(DEVICE_KEY, created);
  return created;
}

// Requests

type Messages = Readonly<{ network: string; timeout: string; invalidResponse: string }>;

const usualMessages: Messages = {
  network: 'No pudimos conectar. Tu progreso está guardado y lo enviaremos cuando haya conexión.',
  timeout: 'La solicitud tardó demasiado. Intenta de nuevo.',
  invalidResponse: 'El servicio no respondió correctamente. Intenta más tarde.',
};

/** Whoever links a learner has to try again themselves: nothing of it is sent later. */
const linkingMessages: Messages = {
  ...usualMessages,
  network: 'No pudimos conectar. Revisa tu conexión e inténtalo de nuevo.',
};

/** What is longer is not meant for a learner. */
const LONGEST_SENTENCE = 300;

/** A failure that an answer has brought about: its message reaches the learner as it is. */
class SponsorApiError extends Error {}

/** What may stay as it is however often one asks: the page of a hotel or of a filter answers in place of the service. */
export class SponsorBarrier extends SponsorApiError {}

/** What the service itself will not do. */
export class SponsorRefusal extends SponsorBarrier {}

/** Sends one request and gives the object that comes back. Every way of failing has its sentence. */
export async function post(
  path: string,
  body: object,
  { token, messages = usualMessages }: Readonly<{ token?: string; messages?: Messages }> = {},
): Promise<JsonRecord> {
  if (!familyServiceAddress()) {
    throw new Error('La conexión con tu familia todavía no está disponible. Puedes seguir aprendiendo.');
  }
  const abort = new AbortController();
  const timer = setTimeout(() => abort.abort(), SPONSOR_REQUEST_TIMEOUT_MS);
  try {
    const response = await postToFamilyService(path, body, { token, signal: abort.signal });
    const text = await response.text().catch(() => undefined);
    const reply = fromJson(text);
    if (response.ok && isRecord(reply)) return reply;
    // The service may end a link without a reason. Only a page comes from somebody else.
    const isEnd = response.status === 401 && text !== undefined && !/^\s*</.test(text);
    throw failureOf(response.status, reply, isEnd ? { ...messages, network: SPONSOR_RECONNECT_MESSAGE } : messages);
  } catch (error) {
    if (abort.signal.aborted) throw new Error(messages.timeout);
    throw error instanceof SponsorApiError ? error : new Error(messages.network);
  } finally {
    clearTimeout(timer);
  }
}

function fromJson(text = ''): unknown {
  try {
    return JSON.parse(text);
  } catch {
    return undefined;
  }
}

/** Only a record with its reason is the service's own word, whatever the status says. */
function failureOf(status: number, reply: unknown, messages: Messages): SponsorApiError {
  // 511 comes from a network that one has to sign in to.
  const isForNow = status === 408 || status === 429 || (status >= 500 && status !== 511);
  const reason = isRecord(reply) ? reply.error : undefined;
  if (typeof reason !== 'string' && !isForNow) return new SponsorBarrier(messages.network);
  if (!isRecord(reply)) return new SponsorApiError(messages.invalidResponse);
  const Failure = isForNow ? SponsorApiError : SponsorRefusal;
  if (status === 401) return new Failure(SPONSOR_RECONNECT_MESSAGE);
  const isSentence = typeof reason === 'string' && reason.length <= LONGEST_SENTENCE;
  return new Failure(isSentence ? reason : 'No pudimos conectar. Intenta más tarde.');
}
