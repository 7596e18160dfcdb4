/**
 * A family service to test and try the app with. It keeps the contracts, and forgets everything when it ends. Whoever
 * uses it plays the family member: gives codes, accepts invites, ends links, and looks at what has arrived.
 */
import { randomInt, randomUUID } from 'node:crypto';
import { type AppErrorReport, parseAppErrorReports } from '@/family/contracts/errors';
import { isRecord } from '@/family/contracts/json-records';
import {
  MAX_FAMILY_NAMES,
  type PairingClaimResponse,
  parseChildInviteCreateRequest,
  parsePairingClaimRequest,
  parseProgressSyncRequest,
} from '@/family/contracts/pairing';
import { type AppUsageEvent, parseAppUsageEvents } from '@/family/contracts/usage';
import type { FamilyMapEvent, FamilyMapSnapshot } from '@/learning/learner/family-records';

/**
 * 259_200_000 ms.
 */
const INVITE_VALID_MS = 3 * 86_400_000;

/** What the service knows of a child. */
export interface FollowedChild {
  /**
   * This id and deviceId are drawn by the service at the first link. localChildId and
   * devicePublicId come from the phone, and the two together tell whether a child is already
   * known.
   */
  readonly id: string;
  readonly deviceId: string;
  readonly localChildId: string;
  readonly devicePublicId: string;
  /**
   * Taken from the first link; a later link under another name does not change it.
   */
  readonly name: string;
  /** Who follows the child, by link. */
  readonly family: Map<string, string>;
  /** The newest map of each course. */
  readonly courses: Map<string, FamilyMapSnapshot>;
  /**
   * By event id and across all courses, so an event that is sent twice is held once.
   */
  readonly events: Map<string, FamilyMapEvent>;
}

type ChildOnPhone = Pick<FollowedChild, 'localChildId' | 'devicePublicId'> & { displayName: string };
/**
 * linkId and acceptedBy are missing until acceptInvite sets both.
 */
type Invite = ChildOnPhone & { code: string; expiresAt: number; linkId?: string; acceptedBy?: string };

export type ServiceReply = Readonly<{ status: number; body: unknown }>;
export type FamilyService = ReturnType<typeof familyService>;

/**
 * Thrown inside a route to choose the status of the reply; answer turns any other error into a
 * 400.
 */
class Refusal extends Error {
  constructor(
    readonly status: number,
    message: string,
  ) {
    super(message);
  }
}

export function familyService() {
  const children = new Map<string, FollowedChild>();
  // By the six digits. A claim does not use a code up, so a phone that missed the reply can claim
  // it again and gets the same link.
  const codes = new Map<string, { sponsor: string; linkId: string }>();
  /** By poll token. */
  const invites = new Map<string, Invite>();
  /** The child for whom each secret was given, whether or not it still opens anything. */
  const tokens = new Map<string, { childId: string; isRevoked: boolean }>();
  const usage: AppUsageEvent[] = [];
  const errors: AppErrorReport[] = [];

  // Finds or creates the child, adds the sponsor under the link and gives out a secret. Two
  // sponsors thus end up with one child, whose courses and events they share.
  function link(phone: ChildOnPhone, sponsor: string, linkId: string): PairingClaimResponse {
    const { localChildId, devicePublicId, displayName } = phone;
    const known = [...children.values()].find(
      (child) => child.localChildId === localChildId && child.devicePublicId === devicePublicId,
    );
    const child = known ?? {
      id: randomUUID(),
      deviceId: randomUUID(),
      localChildId,
      devicePublicId,
      name: displayName,
      family: new Map(),
      courses: new Map(),
      events: new Map(),
    };
    children.set(child.id, child);
    // Must be read before the next line adds the link, or every claim would look like a repeat.
    const idempotentReplay = child.family.has(linkId);
    child.family.set(linkId, sponsor);
    // A new secret for each call, even for a repeat. Earlier ones go on working until they are
    // revoked.
    const syncToken = `secret-${randomUUID()}`;
    tokens.set(syncToken, { childId: child.id, isRevoked: false });
    return {
      childId: child.id,
      deviceId: child.deviceId,
      linkId,
      sponsorDisplayName: sponsor,
      syncToken,
      idempotentReplay,
      familyNames: [...child.family.values()].slice(0, MAX_FAMILY_NAMES),
    };
  }

  /** The child, if the token opens it; none when it has been deleted. */
  function authorised(token: string | undefined, childId: string): FollowedChild | undefined {
    const known = tokens.get(token ?? '');
    // An unknown token has no childId and fails the first comparison. The secret of a deleted
    // child still passes, which is how the caller gets undefined instead of a refusal.
    if (known?.childId !== childId || known.isRevoked) throw new Refusal(401, 'Unknown token');
    return children.get(childId);
  }

  const routes: Record<string, (body: unknown, token: string | undefined) => unknown> = {
    '/api/pairing/claim'(body) {
      const request = parsePairingClaimRequest(body);
      const offer = codes.get(request.code);
      if (!offer) throw new Refusal(404, 'Ese código no existe. Revísalo o pide otro.');
      return link(request, offer.sponsor, offer.linkId);
    },
    '/api/pairing/invite'(body) {
      const request = parseChildInviteCreateRequest(body);
      const invite = { ...request, code: sixDigits(), expiresAt: Date.now() + INVITE_VALID_MS };
      // Two keys to one invite: the family gets the six digits, while the phone asks for the
      // outcome with this secret.
      const pollToken = `secret-${randomUUID()}`;
      invites.set(pollToken, invite);
      return { code: invite.code, pollToken, expiresAt: new Date(invite.expiresAt).toISOString() };
    },
    '/api/pairing/invite/status'(body) {
      const invite = invites.get(textOf(body, 'pollToken'));
      // Acceptance is looked at before expiry, so an invite accepted in time still answers
      // "connected" after the three days. Asking again links with the same linkId and adds no
      // second family member.
      if (invite?.acceptedBy && invite.linkId) {
        return { status: 'connected', connection: link(invite, invite.acceptedBy, invite.linkId) };
      }
      return { status: invite && invite.expiresAt > Date.now() ? 'waiting' : 'expired' };
    },
    '/api/pairing/invite/delete'(body) {
      const invite = invites.get(textOf(body, 'pollToken'));
      invites.delete(textOf(body, 'pollToken'));
      // An accepted invite counts as known however old it is; an open one only until it expires.
      const isKnown = invite && (invite.acceptedBy || invite.expiresAt > Date.now());
      if (!isKnown) throw new Refusal(404, 'Esa invitación no existe.');
      for (const child of children.values()) {
        // The child goes as a whole, with any links made through other codes.
        if (invite.linkId && child.family.has(invite.linkId)) children.delete(child.id);
      }
      return { ok: true };
    },
    '/api/progress/sync'(body, token) {
      const { progress, childId, deviceId } = parseProgressSyncRequest(body);
      const child = authorised(token, childId);
      // Also catches a deleted child: undefined never equals the deviceId that was sent.
      if (child?.deviceId !== deviceId) throw new Refusal(401, 'The child is gone');
      child.courses.set(progress.courseId, progress.learning);
      // Events are added, while the map above is replaced. One that a newer map no longer carries
      // therefore stays.
      for (const event of progress.learning.events) child.events.set(event.id, event);
      return { ok: true, familyNames: [...child.family.values()].slice(0, MAX_FAMILY_NAMES) };
    },
    /** A phone that has missed the reply asks again. */
    '/api/progress/delete'(body, token) {
      const childId = textOf(body, 'childId');
      // The secret outlives the child, so a second request passes here, and deleting what is gone
      // does nothing. A revoked secret is refused with 401.
      authorised(token, childId);
      children.delete(childId);
      return { ok: true };
    },
    '/api/usage'(body) {
      usage.push(...parseAppUsageEvents(body));
      return {};
    },
    '/api/errors'(body) {
      errors.push(...parseAppErrorReports(body));
      return {};
    },
  };

  // The collections are handed out themselves, not as copies, so a test that holds them sees what
  // arrives later.
  return {
    children,
    usage,
    errors,
    /** Every secret that was ever given away. */
    secrets: () => [...tokens.keys(), ...invites.keys()],

    /** A code with which a child can link to this family member. */
    giveCode(sponsor: string): string {
      const code = sixDigits();
      codes.set(code, { sponsor, linkId: randomUUID() });
      return code;
    },
    acceptInvite(code: string, sponsor: string): void {
      const invite = [...invites.values()].find((each) => each.code === code);
      // A plain error for the caller: the family's side does not go through answer, so no reply is
      // made of it.
      if (!invite || invite.expiresAt <= Date.now()) throw new Error('There is no such invite');
      invite.acceptedBy = sponsor;
      // Accepting twice changes the name but keeps the link.
      invite.linkId ??= randomUUID();
    },
    openInvites: () =>
      [...invites.values()]
        .filter(({ acceptedBy, expiresAt }) => !acceptedBy && expiresAt > Date.now())
        .map(({ code }) => code),
    /** Ends all links of a child. What has arrived stays. */
    revoke(childId: string): void {
      // Secrets are marked, not removed. Linking again gives a fresh one that works, to the same
      // child.
      for (const token of tokens.values()) if (token.childId === childId) token.isRevoked = true;
    },

    answer(path: string, body: unknown, token?: string): ServiceReply {
      const route = routes[path];
      if (!route) return { status: 404, body: { error: 'Nothing is here' } };
      try {
        return { status: 200, body: route(body, token) };
      } catch (error) {
        const status = error instanceof Refusal ? error.status : 400;
        return { status, body: { error: error instanceof Error ? error.message : '' } };
      }
    },
  };
}

/**
 * The upper bound is excluded: 100000 to 999999, six digits without a leading zero.
 */
const sixDigits = () => String(randomInt(100_000, 1_000_000));

function textOf(body: unknown, field: string): string {
  const value = isRecord(body) ? body[field] : undefined;
  if (typeof value !== 'string') throw new Refusal(400, `${field} debe ser texto`);
  return value;
}
