import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest';
import { startFamilySchedule } from '@/app/state/family-schedule';
import { type LiveState, operationsFor, startLiveState } from '@/app/state/live-state';
import { actionFor, yesNoExercise } from '@/learning/learner/session-fixtures';
import { allLearningPathNodesForGrade } from '@/learning/path/learning-path';
import { nodePracticeSessionConfig } from '@/learning/practice/node-practice';
import { phone } from '@/platform/phone-fixtures';
import { type FaultyDatabase, faultyDatabase } from '@/store/database-fixtures';
import { openStudentStore, type StudentStore } from '@/store/student-store';
import { networkTo, type Trouble } from '../../tests/family-network';
import { type FamilyService, familyService } from '../../tests/family-service';
import { defineSponsorSync, setLiveSponsorSync } from './background-sync';
import { readChildInvites, SponsorBarrier } from './client';

vi.mock('@/platform/secure-store', async () => (await import('@/platform/phone-fixtures')).secureStore);
vi.mock('@/platform/key-value-store', async () => (await import('@/platform/phone-fixtures')).keyValueStore);
vi.mock('@/platform/app-info', async () => (await import('@/platform/phone-fixtures')).appInfo);
vi.mock('@/platform/network-state', async () => (await import('@/platform/phone-fixtures')).networkState);
vi.mock('@/platform/foreground', async () => (await import('@/platform/phone-fixtures')).foreground);
vi.mock('@/platform/background-task', async () => (await import('@/platform/phone-fixtures')).backgroundTask);
/**
 * Hoisted because the mock below is lifted above the imports. `start` puts the store in later.
 */
const shared = vi.hoisted(() => ({ store: undefined as StudentStore | undefined }));
// Reads `shared.store` at each call, so after a restart it gives the new store.
vi.mock('@/store/shared-store', () => ({ getStudentStore: async () => shared.store }));

let service: FamilyService;
let file: FaultyDatabase;
let live: LiveState;
let trouble: Trouble | undefined;
/** Requests that the service refuses: for now, or for good. */
let refused: RegExp;
/**
 * The kind of trouble that a path matching `refused` meets.
 */
let refusal: Trouble;
let requests: string[];
/** The request during which the phone's safe breaks. */
let breakSafeAt: RegExp;
let stopSchedule = () => {};

beforeEach(async () => {
  // The fake clock comes before `start`, so that timers made there run on it too.
  vi.useFakeTimers({ now: new Date(2026, 8, 7, 8) });
  vi.stubEnv('EXPO_PUBLIC_FAMILY_URL', 'https://family.test');
  phone.secrets.clear();
  phone.safeIsBroken = false;
  phone.isConnected = true;
  phone.isScheduled = false;
  trouble = undefined;
  // Matches nothing but an empty text, so no noted path is refused until a test sets another
  // pattern.
  refused = /^$/;
  refusal = 'maintenance';
  breakSafeAt = /^$/;
  requests = [];
  service = familyService();
  // Looks at the latest noted path, which is why the stub below notes a request before it passes
  // it on.
  const network = networkTo(service, () => (refused.test(requests.at(-1) ?? '') ? refusal : trouble));
  vi.stubGlobal('fetch', (address: string, request: RequestInit) => {
    const path = new URL(address).pathname.replace('/api/', '');
    // Usage reports are left out, since tests compare this list exactly.
    if (path !== 'usage') requests.push(path);
    // Once broken, the safe stays broken for later requests, until a test mends it.
    phone.safeIsBroken ||= breakSafeAt.test(path);
    return network(address, request);
  });
  file = await faultyDatabase();
  await start();
  live.setState(named('Lía'));
});
afterEach(() => {
  stopSchedule();
  setLiveSponsorSync(undefined);
  vi.useRealTimers();
  vi.unstubAllEnvs();
  vi.unstubAllGlobals();
});

/**
 * Needs `file` to be set. The new store and live state take the place of the former ones.
 */
async function start() {
  shared.store = await openStudentStore(async () => file);
  live = startLiveState(shared.store, () => {});
}

/** Closes the app and opens it again. */
async function restart() {
  stopSchedule();
  // The copy carries over what has been stored, while the phone's secrets and the service stay as
  // they are. The schedule does not start again by itself.
  file = await file.copy();
  await start();
}

/**
 * Also marks the learner as onboarded, which the deletion tests use to tell a real learner from
 * the blank one that follows.
 */
const named =
  (name: string) =>
  (state: ReturnType<LiveState['getData']>['state']): typeof state => ({
    ...state,
    onboarded: true,
    profile: { ...state.profile, name },
  });

const learnerId = () => live.getData().state.learnerId;
/**
 * Bound to whoever plays at the moment of the call, so an operation begun for one learner stays
 * theirs after a switch.
 */
const family = () => operationsFor(live, learnerId());
const pass = (ms: number) => vi.advanceTimersByTimeAsync(ms);

/** What comes of an operation once half a minute has passed; its message when it fails. */
async function outcome<Result>(operation: Promise<Result>): Promise<Result | string> {
  // The catch is attached before time moves, so a failure on the way is not reported as unhandled.
  // An operation that needs more than these 31 seconds would leave the test waiting, as nothing
  // else moves the clock.
  const settled = operation.catch((error: Error) => error.message);
  await pass(31_000);
  return settled;
}

/**
 * Gives "Ana" when the link is made, and otherwise the message of the failure.
 */
const link = () => outcome(family().connectSponsor(service.giveCode('Ana')));

/**
 * Adding a learner also switches to them, so Lía's id is read before and Teo's after. Teo is the
 * one playing when this returns.
 */
async function addTeo() {
  const lia = learnerId();
  await live.addLearner();
  live.setState(named('Teo'));
  return { lia, teo: learnerId() };
}

/**
 * Finishes one practice with a single question, which the family later sees as one event.
 */
function practise() {
  const [node] = allLearningPathNodesForGrade(live.getData().state.activeGrade);
  const sessionId = live.startSession(nodePracticeSessionConfig(node!.id), () => [yesNoExercise('q')]);
  // The session is read again for each move, because the move before has changed it.
  for (const move of ['yes', 'submit', 'next'] as const) {
    live.sendSessionAction(sessionId, actionFor(live.getData().state.sessions[sessionId]!, move));
  }
}

/** By name, how many events the service has of each child. */
const followed = () =>
  Object.fromEntries([...service.children.values()].map(({ name, events }) => [name, events.size]));

test('a learner links by a code, and the family sees at once what they have done', async () => {
  practise();
  expect(await link()).toBe('Ana');
  expect(followed()).toEqual({ Lía: 1 });
  expect(live.getData().state.sponsor).toMatchObject({ outbox: [], familyNames: ['Ana'] });
  // A code that the service never gave comes back as a message for the learner.
  expect(await outcome(family().connectSponsor('000000'))).toMatch(/^Ese código no existe/);
});

test('a network that takes 20 seconds for each answer links a learner, and carries what they do once', async () => {
  trouble = 'late reply';
  expect(await link()).toBe('Ana');
  practise();
  stopSchedule = startFamilySchedule(live);
  await pass(120_000);
  expect(live.getData().state.sponsor?.outbox).toEqual([]);
  // One claim and two syncs in all. Sending again because an answer is slow would add to this
  // list.
  expect(requests).toEqual(['pairing/claim', 'progress/sync', 'progress/sync']);
});

test('an answer that comes when a sibling plays still belongs to the child who asked', async () => {
  const { lia, teo } = await addTeo();
  await live.chooseLearner(lia);
  practise();
  const claim = family().connectSponsor(service.giveCode('Ana'));
  await live.chooseLearner(teo);
  // The claim ends without a name once a sibling plays. The link still lands with Lía, as the last
  // lines show, and her practice waits in the outbox since no schedule runs here.
  expect(await outcome(claim)).toBeUndefined();
  expect(live.getData().state).not.toHaveProperty('sponsor');
  await live.chooseLearner(lia);
  expect(live.getData().state.sponsor?.outbox[0]?.progress.learning.events).toHaveLength(1);
});

test.each<Trouble>(['late reply', 'lost request'])(
  'a sibling plays and is heard at once while the progress of the child before is on its way: %s',
  async (fate) => {
    const { lia, teo } = await addTeo();
    for (const id of [teo, lia]) {
      await live.chooseLearner(id);
      await link();
    }
    stopSchedule = startFamilySchedule(live);
    await pass(2_000);
    practise();
    // Set after the practice and cleared two seconds later, so that it strikes the sync that
    // follows the change while Teo's requests meet a working network.
    trouble = fate;
    await pass(2_000);
    trouble = undefined;

    // Deliberately not awaited: the next line expects the switch to have happened at once.
    live.chooseLearner(teo);
    expect(learnerId()).toBe(teo);
    practise();
    await pass(2_000);
    expect(followed()).toMatchObject({ Teo: 1 });
    expect(live.getData().state.sponsor?.outbox).toEqual([]);

    // Switching back and forth must neither lose nor double anything. After 40 seconds each child
    // has exactly one event, whether the earlier request was lost or just answered late.
    for (const id of [lia, teo, lia]) await live.chooseLearner(id);
    await pass(40_000);
    expect(followed()).toEqual({ Lía: 1, Teo: 1 });
    expect(live.getData()).toMatchObject({ state: { sponsor: { outbox: [] } }, sponsorSyncError: undefined });
  },
);

test('whoever joins the family while it hears from the app misses nothing', async () => {
  const first = family().connectSponsor(service.giveCode('Ana'));
  await pass(100);
  const second = family().connectSponsor(service.giveCode('Luis'));
  await pass(150); // the first link is there, and its first message on the way
  // Changed while the first message is under way, so that message cannot carry it. The service
  // must still end up with 7 crowns.
  live.setState((state) => ({ ...state, crowns: 7 }));
  await outcome(Promise.all([first, second]));
  const [child] = service.children.values();
  expect([...child!.courses.values()].map(({ crowns }) => crowns)).toEqual([7]);
  expect(live.getData().state.sponsor).toMatchObject({ outbox: [], familyNames: ['Ana', 'Luis'] });
});

test('what cannot be sent waits, and only the background task hears of it', async () => {
  await link();
  practise();
  trouble = 'maintenance';
  // `syncSponsor` ends without a failure and leaves the message in `sponsorSyncError`, whereas
  // `send` hands the same message to its caller.
  expect(await outcome(family().syncSponsor())).toBeUndefined();
  expect(live.getData().sponsorSyncError).toBe('Estamos en mantenimiento.');
  expect(await outcome(live.family.send())).toBe('Estamos en mantenimiento.');
  trouble = undefined;
  await outcome(family().syncSponsor());
  expect(live.getData()).toMatchObject({ sponsorSyncError: undefined, state: { sponsor: { outbox: [] } } });
});

describe('deleting all data of a learner', () => {
  test('begins at the service, invites included, and leaves the sibling alone', async () => {
    // Teo plays after `addTeo`, so the first link is his and the second, after the switch, is
    // Lía's.
    const { lia } = await addTeo();
    await link();
    await live.chooseLearner(lia);
    await link();
    await outcome(family().createChildInvite());
    // Cleared so that the list shows the deletion alone: first the invite, then the link.
    requests = [];
    expect(await outcome(family().clearDatabase())).toBeUndefined();
    expect(requests).toEqual(['pairing/invite/delete', 'progress/delete']);
    expect(followed()).toEqual({ Teo: 0 });
    expect(live.getData()).toMatchObject({ state: { profile: { name: 'Teo' } }, learners: [{ name: 'Teo' }] });
    expect([...phone.secrets.keys()].filter((key) => key.includes(lia))).toEqual([]);
    expect(phone.secrets.size).toBe(2); // Teo's, and the phone's own id

    // Teo plays now and is the last learner. With him the phone's own id goes too, and a blank
    // learner takes his place.
    await outcome(family().clearDatabase());
    expect(phone.secrets.size).toBe(0);
    expect(live.getData()).toMatchObject({ state: { onboarded: false }, learners: [{ name: '' }] });
  });

  test('reaches the invites that newer ones have replaced', async () => {
    // The first call makes an invite and each `fresh` one adds another, so three are open at the
    // service.
    for (const fresh of [false, true, true]) await outcome(family().createChildInvite({ fresh }));
    expect(service.secrets()).toHaveLength(3);
    // The first deletion fails, and the restart shows that the older invites are remembered beyond
    // the running app.
    refused = /invite.delete/;
    await outcome(family().clearDatabase());
    await restart();
    refused = /^$/;
    expect(await outcome(family().clearDatabase())).toBeUndefined();
    expect(service.secrets()).toEqual([]);
    expect(phone.secrets.size).toBe(0);
  });

  test.each(['expired', 'lost reply'])('needs no invite that the service no longer has: %s', async (reason) => {
    await outcome(family().createChildInvite());
    // Four days later the invite has run out at the service.
    if (reason === 'expired') vi.setSystemTime(Date.now() + 4 * 86_400_000);
    else {
      // The service carries out the deletion but the app does not hear of it. The second attempt
      // then asks about an invite that is already gone, and must succeed.
      trouble = 'lost reply';
      expect(await outcome(family().clearDatabase())).toMatch(/^El borrado de la invitación tardó/);
      trouble = undefined;
    }
    expect(await outcome(family().clearDatabase())).toBeUndefined();
    expect(live.getData().state.onboarded).toBe(false);
  });

  test.each(['a link that has ended', 'a new phone', 'an invite that the service keeps'])(
    'goes as far as the service lets it, and then on the phone alone: %s',
    async (reason) => {
      await outcome(family().createChildInvite());
      await link();
      if (reason === 'a link that has ended') service.revoke([...service.children.keys()][0]!);
      else if (reason === 'a new phone') phone.secrets.clear();
      else [refused, refusal] = [/invite.delete/, 'refusal'];
      // The promise is kept because `outcome` gives just the message, while the check below needs
      // the class of the error.
      const deletion = family().clearDatabase();
      await outcome(deletion);
      await expect(deletion).rejects.toThrow(SponsorBarrier);
      // Open invites, then children. An ended link still lets the invite go; a phone without its
      // secrets can delete neither; a kept invite does not stop the link from being deleted.
      expect([service.openInvites().length, service.children.size]).toEqual(
        { 'a link that has ended': [0, 1], 'a new phone': [1, 1] }[reason] ?? [1, 0],
      );
      expect(live.getData().state.profile.name).toBe('Lía');

      // Without a connection the deletion can succeed only if it asks nothing of the service.
      phone.isConnected = false;
      expect(await outcome(family().clearDatabase({ onlyHere: true }))).toBeUndefined();
      expect(live.getData().state.profile.name).toBe('');
      expect(phone.secrets.size).toBe(0);
    },
  );

  test("is not done where a hotel's page answers, and can still be done on the phone alone", async () => {
    await outcome(family().createChildInvite());
    trouble = "a hotel's page";
    const deletion = family().clearDatabase();
    await outcome(deletion);
    await expect(deletion).rejects.toThrow(SponsorBarrier);
    // The page answered in place of the service, so the invite there is untouched and the phone
    // must not take the answer for a confirmation.
    expect(service.openInvites()).toHaveLength(1);
    expect(live.getData().state.profile.name).toBe('Lía');
    expect(await outcome(family().clearDatabase({ onlyHere: true }))).toBeUndefined();
    expect(live.getData().state.profile.name).toBe('');
  });

  test('sends nothing anew while the service keeps an invite that somebody has accepted', async () => {
    stopSchedule = startFamilySchedule(live);
    const invite = family().createChildInvite();
    await outcome(invite);
    await link();
    // This acceptance is waiting to be picked up. If the running schedule still asked about the
    // invite, the child would be linked again after the failed deletion.
    service.acceptInvite((await invite).code, 'Luis');
    [refused, refusal] = [/invite.delete/, 'refusal'];
    expect(await outcome(family().clearDatabase())).toBeTypeOf('string');
    expect(service.children.size).toBe(0);
    await pass(60_000);
    expect(service.children.size).toBe(0);
  });

  test('waits for what is on its way to the family, and lets nothing follow', async () => {
    await link();
    // Work in two grades leaves two courses to send, so the sync would go on with a second request
    // if the deletion did not hold it back.
    for (const grade of [3, 4] as const) {
      live.setState((state) => ({ ...state, activeGrade: grade }));
      practise();
    }
    requests = [];
    const sending = family().syncSponsor();
    await pass(50);
    const deletion = family().clearDatabase();
    // The deletion has begun but sends nothing yet, because the first sync is still under way.
    await pass(100);
    expect(requests).toEqual(['progress/sync']);
    await outcome(Promise.all([sending, deletion]));
    expect(requests).toEqual(['progress/sync', 'progress/delete']);
  });

  test('takes with it what a request has still brought', async () => {
    const claim = family().connectSponsor(service.giveCode('Ana'));
    // Starts before the claim has an answer. The mark is set at once, and new operations such as
    // an invite are turned away.
    const deletion = family().clearDatabase();
    expect(live.getData().deletingData).toBe(true);
    await expect(family().createChildInvite()).rejects.toThrow('Estamos borrando');
    // With this deletion refused, the link that the claim brought stays visible, and the learner
    // is kept along with it.
    refused = /progress.delete/;
    expect(await outcome(Promise.all([claim, deletion]))).toBe('Estamos en mantenimiento.');
    expect(live.getData()).toMatchObject({ state: { profile: { name: 'Lía' }, sponsor: {} }, deletingData: false });
    refused = /^$/;
    // The second attempt also removes the child that the late claim created at the service.
    await outcome(family().clearDatabase());
    expect(followed()).toEqual({});
    expect(live.getData()).toMatchObject({ state: { onboarded: false }, deletingData: false });
  });

  test('deletes nothing here while the service does not confirm it', async () => {
    await link();
    // The refusal must come before anything is removed, so both the profile and the link are still
    // there.
    phone.isConnected = false;
    expect(await outcome(family().clearDatabase())).toMatch(/^Necesitas conexión/);
    expect(live.getData().state).toMatchObject({ profile: { name: 'Lía' }, sponsor: {} });
  });

  test('opens no sibling before it has ended, and does not wait for what a sibling sends', async () => {
    const { lia, teo } = await addTeo();
    await link();
    practise();
    trouble = 'late reply';
    const sending = family().syncSponsor();
    await pass(200);
    // The late reply is meant for Teo's sync alone, which began 200 ms ago. What Lía's deletion
    // sends is answered normally.
    trouble = undefined;
    await live.chooseLearner(lia);
    const deletion = family().clearDatabase();
    // Neither call has an effect while the deletion runs: Lía still plays, and afterwards the list
    // holds Teo and no new learner.
    await Promise.all([live.chooseLearner(teo), live.addLearner()]);
    expect(learnerId()).toBe(lia);
    // Half a second is far less than the late reply takes, so the deletion has not waited for
    // Teo's sync.
    await pass(500);
    expect(live.getData()).toMatchObject({ state: { learnerId: teo }, learners: [{ learnerId: teo }] });
    await outcome(Promise.all([deletion, sending]));
  });

  test.each(['a link', 'an invite'])('that has failed halfway goes on after a restart: %s', async (kind) => {
    if (kind === 'a link') await link();
    else await outcome(family().createChildInvite());
    // Matches the deletion of a link and of an invite. The service confirms, and then the phone
    // cannot clear its own secrets.
    breakSafeAt = /delete$/;
    expect(await outcome(family().clearDatabase())).toMatch(/^El servicio familiar confirmó el borrado, pero/);
    expect(live.getData().state).toMatchObject({ profile: { name: 'Lía' } });
    // The link is already gone from the record although the learner remains, so a later attempt
    // knows that the service has done its part.
    expect(live.getData().state).not.toHaveProperty('sponsor');

    await restart();
    phone.safeIsBroken = false;
    // The second attempt must get by without the service, as the confirmation was kept through the
    // restart.
    phone.isConnected = false;
    expect(await outcome(family().clearDatabase())).toBeUndefined();
    expect(live.getData().state.profile.name).toBe('');
    // Nothing about the half-finished deletion is left behind on the device.
    expect(live.getData().device).toEqual({ activeLearnerId: learnerId() });
  });
});

describe('the family hears from the app', () => {
  // Two seconds let the first messages of the schedule pass, so that `requests` then holds only
  // what the test causes.
  const begin = async () => {
    stopSchedule = startFamilySchedule(live);
    await pass(2_000);
    requests = [];
  };

  test('soon after a change, and again a minute after a failure', async () => {
    await link();
    await begin();
    practise();
    // Nothing has gone after 1.4 seconds and the sync is there after 1.8, so the wait after a
    // change ends between the two.
    await pass(1_400);
    expect(requests).toEqual([]);
    trouble = 'maintenance';
    await pass(400);
    expect(requests).toEqual(['progress/sync']);
    trouble = undefined;
    practise(); // changes nothing about the wait
    // Just short of a minute after the failure, the new practice has not brought the retry
    // forward. Four seconds later both practices arrive together.
    await pass(58_000);
    expect(followed()).toEqual({ Lía: 0 });
    await pass(4_000);
    expect(followed()).toEqual({ Lía: 2 });
  });

  test('also when it should have heard during a deletion that fails', async () => {
    await link();
    await begin();
    practise();
    trouble = 'maintenance';
    // The retry is due about a minute after the first failure. The deletion starts before that and
    // is still waiting when the moment comes, so the message has to be made up for afterwards.
    await pass(55_000);
    trouble = 'lost request';
    expect(await outcome(family().clearDatabase())).toMatch(/^El borrado remoto tardó/);
    trouble = undefined;
    await pass(61_000);
    expect(followed()).toEqual({ Lía: 1 });
  });

  test('when the connection or the learner comes back', async () => {
    await link();
    await begin();
    // The phone was connected already, so this is no return and must send nothing.
    phone.connect(true);
    practise();
    await pass(0);
    expect(requests).toEqual([]);
    phone.connect(false);
    phone.connect(true);
    // Shorter than the usual wait after a change, so it is the return of the connection that sends
    // the practice. The same holds for coming back to the app below.
    await pass(500);
    expect(followed()).toEqual({ Lía: 1 });
    practise();
    phone.leave();
    phone.comeBack();
    await pass(500);
    expect(followed()).toEqual({ Lía: 2 });
  });

  test('until an invite is accepted or has expired', async () => {
    await begin();
    await pass(30_000);
    expect(requests).toEqual([]);
    const first = await outcome(family().createChildInvite());
    // Moves the clock without running timers. The next 30 seconds let the schedule notice that the
    // invite is over, and the minute after must then be silent.
    vi.setSystemTime(Date.now() + 4 * 86_400_000);
    await pass(30_000);
    requests = [];
    await pass(60_000);
    expect(requests).toEqual([]);

    const invite = await outcome(family().createChildInvite());
    // An expired invite is not handed out again, even though `fresh` was not asked for.
    expect(invite).not.toEqual(first);
    if (typeof invite === 'string') throw new Error(invite);
    service.acceptInvite(invite.code, 'Rosa');
    // The accepted link cannot be stored while the database fails, so the app must keep the invite
    // and ask again. Dropping it here would lose Rosa.
    file.failAt(1);
    await pass(10_000);
    expect(live.getData().state).not.toHaveProperty('sponsor');
    file.heal();
    await pass(15_000);
    expect(live.getData().state.sponsor?.connection.sponsorDisplayName).toBe('Rosa');
    expect(followed()).toEqual({ Lía: 0 });
    // The invite's secret may go only now that the link is stored.
    expect([...phone.secrets.keys()].filter((key) => key.includes('pending-invite'))).toEqual([]);
    expect(phone.isScheduled).toBe(true);
  });
});

test('an invite is asked about again after the page of a hotel has answered in place of the service', async () => {
  const invite = family().createChildInvite();
  await outcome(invite);
  trouble = "a hotel's page";
  stopSchedule = startFamilySchedule(live);
  // Long enough for the schedule to ask about the invite and get the page instead. Such an answer
  // must not count as the end of the invite.
  await pass(15_000);
  trouble = undefined;
  service.acceptInvite((await invite).code, 'Rosa');
  await pass(11_000);
  expect(live.getData().state.sponsor?.connection.sponsorDisplayName).toBe('Rosa');
});

test('whichever invite is accepted links the learner, and those asked for at once are one', async () => {
  stopSchedule = startFamilySchedule(live);
  const [first, same] = await Promise.all([outcome(family().createChildInvite()), family().createChildInvite()]);
  // The very same object, so the second call joined the first instead of making another invite.
  expect(first).toBe(same);
  const latest = await outcome(family().createChildInvite({ fresh: true }));
  // The older invite is accepted, not the latest. The latest stays open and is still listed below.
  service.acceptInvite(same.code, 'Rosa');
  await pass(11_000);
  expect(live.getData().state.sponsor?.connection.sponsorDisplayName).toBe('Rosa');
  expect(await outcome(readChildInvites(learnerId()))).toEqual([typeof latest === 'object' && latest.pollToken]);
});

test('two parents who accept two invites while the app is closed are both heard', async () => {
  for (const name of ['Rosa', 'Luis']) {
    const invite = family().createChildInvite({ fresh: true });
    await outcome(invite);
    // No schedule runs yet, so both acceptances wait at the service until the next line but one
    // starts it.
    service.acceptInvite((await invite).code, name);
  }
  stopSchedule = startFamilySchedule(live);
  await pass(11_000);
  expect(live.getData().state.sponsor?.connection).toBeDefined();
  // Both invites are used up, so the second was not dropped when the first had linked the learner.
  expect(await outcome(readChildInvites(learnerId()))).toEqual([]);
});

describe('the background task', () => {
  // Runs after the outer setup, when the live state and the store of this test exist.
  beforeEach(defineSponsorSync);

  test('sends what the siblings have done, a part of a long history at a time', async () => {
    const { lia, teo } = await addTeo();
    for (const id of [teo, lia]) {
      await live.chooseLearner(id);
      // Eleven practices before the link and one after it make the twelve expected for each child.
      for (let count = 0; count < 11; count += 1) practise();
      await link();
      practise();
    }
    // A single run has to send for both siblings, although only Lía is playing.
    expect(await outcome(phone.runTask())).toBe(true);
    expect(followed()).toEqual({ Lía: 12, Teo: 12 });
  });
});
