/*
 * Tests the family client over a stubbed `fetch` that leads to a family service made for tests,
 * with the phone's secure store replaced by a fixture. Time is fake, so `outcome` can run an
 * operation past its time limit without waiting. The first part brings about each kind of failure
 * and compares the sentence that every operation gives. The rest checks which failures are final,
 * when an invite is kept, and where secrets and the phone's id are stored.
 */
import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest';
import { createInitialStudentState } from '@/learning/learner/student-state';
import { phone } from '@/platform/phone-fixtures';
import { networkTo } from '../../tests/family-network';
import { familyService } from '../../tests/family-service';
import {
  checkChildInvite,
  claimSponsor,
  createChildInvite,
  deletePendingChildInviteData,
  deleteSyncedStudentData,
  isInviteKept,
  readPendingChildInvite,
  SPONSOR_RECONNECT_MESSAGE,
  SponsorBarrier,
  SponsorRefusal,
  sendSponsorProgress,
} from './client';
import type { ProgressSyncRequest } from './contracts/pairing';

vi.mock('@/platform/secure-store', async () => (await import('@/platform/phone-fixtures')).secureStore);

const newLearner = (name: string) => {
  const learner = createInitialStudentState();
  return { ...learner, profile: { ...learner.profile, name } };
};
const lia = newLearner('Lía');
let service = familyService();

// The service is replaced before `fetch` is stubbed, so the network leads to the new one. The
// secrets are emptied because the fixture is shared by all the tests.
beforeEach(() => {
  service = familyService();
  vi.useFakeTimers({ now: new Date(2026, 8, 7, 8) });
  vi.stubEnv('EXPO_PUBLIC_FAMILY_URL', 'https://family.test/');
  vi.stubGlobal('fetch', vi.fn(networkTo(service)));
  phone.secrets.clear();
});
afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllEnvs();
  vi.unstubAllGlobals();
});

/** What comes of an operation, once all the time that it may take has passed. */
async function outcome<Result>(operation: Promise<Result>): Promise<Result | string> {
  // The handler is attached before the clock moves. An operation that fails while time advances
  // would otherwise be an unhandled rejection. Success keeps its value and failure becomes its
  // message.
  const settled = operation.catch((error: Error) => error.message);
  // Longer than any time limit these operations have, or the 'no answer' case would never settle.
  // It also moves the clock on for whatever follows in the same test.
  await vi.advanceTimersByTimeAsync(31_000);
  return settled;
}

/**
 * Works only while `fetch` is the mock from `beforeEach`; the function that `answerWith` puts in
 * its place records no calls.
 */
const requests = () =>
  vi.mocked(fetch).mock.calls.map(([address]) => String(address).replace('https://family.test', ''));

/** The answer to every request from here on. */
const answerWith = (status: number, text: string) => vi.stubGlobal('fetch', async () => new Response(text, { status }));

describe('each way of failing has its sentence', () => {
  // The order counts: the sentences of each failure below are listed in the order of these six
  // operations.
  const operations = {
    claim: () => claimSponsor('123456', lia),
    'ask about an invite': () => checkChildInvite('poll', lia.learnerId),
    invite: () => createChildInvite(lia),
    'delete the invite': () => deletePendingChildInviteData('poll'),
    send: () => sendSponsorProgress(lia.learnerId, {} as ProgressSyncRequest),
    delete: () => deleteSyncedStudentData(lia.learnerId, 'child', 'device'),
  };
  // For failures that sound the same whatever was being done: one copy of the sentence for each
  // operation.
  const always = (sentence: RegExp) => Object.keys(operations).map(() => sentence);
  // The promise settles only when the caller aborts the request, so nothing but the client's own
  // time limit can end it.
  const hangs = () =>
    vi.stubGlobal(
      'fetch',
      (_: string, { signal }: RequestInit) =>
        new Promise((_resolve, reject) => signal?.addEventListener('abort', reject)),
    );
  const notConnected = [
    /^No pudimos conectar. Revisa tu conexión e inténtalo de nuevo.$/,
    /^No pudimos conectar. Revisa tu conexión e inténtalo de nuevo.$/,
    /^No pudimos crear la invitación. Revisa/,
    /^Necesitas conexión para borrar los datos de la invitación/,
    /^No pudimos conectar. Tu progreso está guardado/,
    /^Necesitas conexión para borrar los datos sincronizados/,
  ];
  // Each entry begins with the step that brings the failure about, followed by six sentences. The
  // stubs last for one test, as `afterEach` removes them.
  const failures: Record<string, [bring: () => unknown, ...said: RegExp[]]> = {
    'no connection': [
      () => vi.stubGlobal('fetch', () => Promise.reject(new TypeError('Network request failed'))),
      ...notConnected,
    ],
    "a hotel's page": [() => answerWith(200, '<html>'), ...notConnected],
    "a hotel's page that says it is none": [() => answerWith(511, '<html>'), ...notConnected],
    "a filter's page": [() => answerWith(401, '<html>'), ...notConnected],
    "a filter's record": [() => answerWith(403, '{"blocked":true}'), ...notConnected],
    'no answer': [
      hangs,
      /^La solicitud tardó demasiado/,
      /^La solicitud tardó demasiado/,
      /^La creación de la invitación tardó/,
      /^El borrado de la invitación tardó/,
      /^La solicitud tardó demasiado/,
      /^El borrado remoto tardó/,
    ],
    'a service in trouble': [
      () => answerWith(502, '<html>'),
      /^El servicio no respondió correctamente/,
      /^El servicio no respondió correctamente/,
      /^El servicio de invitaciones no respondió/,
      /^No pudimos confirmar el borrado. Tu perfil sigue/,
      /^El servicio no respondió correctamente/,
      /^No pudimos confirmar el borrado. Tu perfil sigue/,
    ],
    'an answer that confirms nothing': [
      () => answerWith(200, '{"ok":false}'),
      /^childId debe ser texto$/,
      /^status no es válido$/,
      /^code debe ser texto$/,
      /^No pudimos confirmar el borrado de la invitación.$/,
      /^El envío no se confirmó/,
      /^No pudimos confirmar el borrado remoto.$/,
    ],
    'a link that has been ended': [
      () => answerWith(401, '{"error":"x"}'),
      ...always(new RegExp(`^${SPONSOR_RECONNECT_MESSAGE}$`)),
    ],
    'a link that has been ended without a word': [
      () => answerWith(401, ''),
      ...always(new RegExp(`^${SPONSOR_RECONNECT_MESSAGE}$`)),
    ],
    'a reason that the service gives': [
      () => answerWith(409, '{"error":"Ese código ya venció."}'),
      ...always(/^Ese código ya venció.$/),
    ],
    'no reason': [
      () => answerWith(500, `{"error":"${'x'.repeat(1000)}"}`),
      ...always(/^No pudimos conectar. Intenta más tarde.$/),
    ],
    'no family service': [
      () => vi.stubEnv('EXPO_PUBLIC_FAMILY_URL', ''),
      ...always(/^La conexión con tu familia todavía no está disponible/),
    ],
  };
  test.each(Object.entries(failures))('%s', async (_, [bring, ...said]) => {
    // Without a stored token, sending would stop at the message to reconnect and never meet the
    // failure being tested.
    phone.secrets.set(`vamopimu.sponsor.token.${lia.learnerId}`, 'token');
    bring();
    const told = [];
    // One at a time, since every `outcome` moves the same clock.
    for (const operation of Object.values(operations)) told.push(await outcome<unknown>(operation()));
    expect(told).toEqual(said.map((sentence) => expect.stringMatching(sentence)));
    expect(phone.secrets.size).toBeLessThanOrEqual(2); // the token, and the phone's own id
  });
});

// The last column is the kind of error. A 4xx with a reason in JSON, or a 200 that confirms
// nothing, is a refusal; a page, an empty text or a record without a reason is a barrier. 408,
// 429, 502 and 503 give neither, even with a reason, while 511 is a barrier.
test.each([
  [400, '{"error":"No."}', SponsorRefusal],
  [401, '{"error":"No."}', SponsorRefusal],
  [200, '{"ok":false}', SponsorRefusal],
  [200, '<html>', SponsorBarrier],
  [401, '', SponsorBarrier],
  [404, '<html>', SponsorBarrier],
  [404, '{}', SponsorBarrier],
  [511, '<html>', SponsorBarrier],
  [408, '{"error":"No."}', undefined],
  [429, '{"error":"No."}', undefined],
  [503, '{"error":"No."}', undefined],
  [502, '<html>', undefined],
])(
  'an answer of %d with "%s" stands in the way for good, as the word of whoever gave it',
  async (status, text, word) => {
    answerWith(status, text);
    const failure = await deletePendingChildInviteData('poll').catch((error: unknown) => error);
    expect(failure).toBeInstanceOf(Error);
    // Gives undefined when the failure is of neither kind, which is what the passing troubles
    // expect.
    expect([SponsorRefusal, SponsorBarrier].find((kind) => failure instanceof kind)).toBe(word);
  },
);

// Only the service's own word ends an invite: a status of expired, or a 404 with a reason in JSON.
// A 404 page or a foreign record proves nothing, so the invite counts as kept.
test.each([
  [200, '{"status":"waiting"}', true],
  [200, '{"status":"expired"}', false],
  [404, '{"error":"No."}', false],
  [404, '<html>', true],
  [200, '{"blocked":true}', true],
])('the service may still have an invite after an answer of %d with "%s": %s', async (status, text, isKept) => {
  answerWith(status, text);
  expect(await isInviteKept('poll')).toBe(isKept);
});

test('a link keeps its secret in the safe and out of the record', async () => {
  const link = await outcome(claimSponsor(service.giveCode('Ana'), lia));
  expect(link).toMatchObject({ sponsorDisplayName: 'Ana', familyNames: ['Ana'] });
  const [secret] = service.secrets();
  // The record must not carry the secret anywhere, at whatever depth, so its whole text is
  // searched.
  expect(JSON.stringify(link)).not.toContain(secret);
  expect(phone.secrets.get(`vamopimu.sponsor.token.${lia.learnerId}`)).toBe(secret);
  // Tokens are stored per learner: the one just saved for Lía does not serve another learner.
  expect(await outcome(sendSponsorProgress('another learner', {} as ProgressSyncRequest))).toBe(
    SPONSOR_RECONNECT_MESSAGE,
  );
});

test('two siblings who link at the same time name the same phone', async () => {
  // Both claims start before either has finished, so both may find the phone without an id. If
  // each then made its own, the two children would name different devices.
  const both = ['Lía', 'Teo'].map((name) => claimSponsor(service.giveCode('Ana'), newLearner(name)));
  await outcome(Promise.all(both));
  const [one, other] = [...service.children.values()].slice(-2);
  expect(one?.devicePublicId).toBe(other?.devicePublicId);
});

test('an open invite is shown again while it is worth it, and stays until its link has been saved', async () => {
  const invite = await createAfter(0);
  expect(await createAfter(0)).toEqual(invite);
  expect(await createAfter(0, { fresh: true })).not.toEqual(invite);

  const latest = await createAfter(0);
  // Each `outcome` adds 31 seconds, so 62 have passed since the fresh invite was made. Of three
  // days, 60 minutes and 58 seconds are left, just over the hour.
  expect(await createAfter(3 * 86_400_000 - 62 * 60_000)).toEqual(latest);
  // After another 31 seconds and these 3 minutes, 57 minutes and 27 seconds remain.
  const next = await createAfter(3 * 60_000); // less than an hour is left
  expect(next).not.toEqual(latest);
  // The first, the fresh and the late invite each took a request; the repeated ones came from what
  // the phone had kept.
  expect(requests().filter((path) => path === '/api/pairing/invite')).toHaveLength(3);

  service.acceptInvite(next.code, 'Rosa');
  expect(await outcome(checkChildInvite(next.pollToken, lia.learnerId))).toMatchObject({ status: 'connected' });
  // Learning that the invite was accepted does not remove it, so an app that closes before saving
  // the link can ask again.
  expect(await outcome(readPendingChildInvite(lia.learnerId))).toBe(next.pollToken);

  // Once a different text stands under the pending key, the earlier invite is no longer shown.
  phone.secrets.set(`vamopimu.sponsor.pending-invite.${lia.learnerId}`, 'another');
  expect(await createAfter(0)).not.toEqual(next);

  // Moves the clock first and then asks for an invite. `outcome` turns a failure into text, so
  // text is thrown again here instead of being compared as an invite.
  async function createAfter(ms: number, options = {}) {
    vi.setSystemTime(Date.now() + ms);
    const created = await outcome(createChildInvite(lia, options));
    if (typeof created === 'string') throw new Error(created);
    return created;
  }
});
