/**
 * Two siblings, their phone and their family's service, through whatever can happen to them. In the end the family has
 * every practice once, and nothing of anybody else.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { seededRandom } from '@/exercises/core/numbers/seeded-random';
import { defineSponsorSync, setLiveSponsorSync } from '@/family/background-sync';
import { SPONSOR_RECONNECT_MESSAGE } from '@/family/client';
import { localDayKey } from '@/learning/day-key';
import { actionFor, yesNoExercise } from '@/learning/learner/session-fixtures';
import { allLearningPathNodesForGrade, grades } from '@/learning/path/learning-path';
import { nodePracticeSessionConfig } from '@/learning/practice/node-practice';
import { openNodePractice } from '@/learning/practice/open-practice';
import { KilledError, phone } from '@/platform/phone-fixtures';
import { type FaultyDatabase, faultyDatabase } from '@/store/database-fixtures';
import { openStudentStore, type StudentStore } from '@/store/student-store';
import { networkTo, type Trouble } from '../../../tests/family-network';
import { familyService } from '../../../tests/family-service';
import { startFamilySchedule } from './family-schedule';
import { type LiveState, operationsFor, startLiveState } from './live-state';

// Vitest lifts these mocks above the imports, which is why each factory loads the fixtures itself.
// They all come from one module, whose `phone` steers them in the steps below.
vi.mock('@/platform/secure-store', async () => (await import('@/platform/phone-fixtures')).secureStore);
vi.mock('@/platform/key-value-store', async () => (await import('@/platform/phone-fixtures')).keyValueStore);
vi.mock('@/platform/app-info', async () => (await import('@/platform/phone-fixtures')).appInfo);
vi.mock('@/platform/network-state', async () => (await import('@/platform/phone-fixtures')).networkState);
vi.mock('@/platform/foreground', async () => (await import('@/platform/phone-fixtures')).foreground);
vi.mock('@/platform/background-task', async () => (await import('@/platform/phone-fixtures')).backgroundTask);
/**
 * Hoisted along with the mocks, so that it exists when the factory below needs it. The store is
 * read from this object at each call, which lets `start` put another one in its place after a
 * kill.
 */
const shared = vi.hoisted(() => ({ store: undefined as StudentStore | undefined }));
vi.mock('@/store/shared-store', () => ({ getStudentStore: async () => shared.store }));

beforeEach(() => {
  // Months count from 0, so this is 7 September 2026 at eight in the morning, local time. The
  // clock stands still until a test moves it.
  vi.useFakeTimers({ now: new Date(2026, 8, 7, 8) });
  vi.stubEnv('EXPO_PUBLIC_FAMILY_URL', 'https://family.test/');
});
afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllEnvs();
  vi.unstubAllGlobals();
});

// Before all others: afterwards the reports know a learner.
test('a practice that begins as soon as the app has started is reported', async () => {
  const service = familyService();
  vi.stubGlobal(
    'fetch',
    networkTo(service, () => undefined),
  );
  const live = startLiveState(await openStudentStore(() => faultyDatabase()), () => {});
  startFamilySchedule(live);
  // No time has passed yet, so the schedule's start delay of one second is still running. Only the
  // naming of the learner, which `startFamilySchedule` does at once, can have happened before this
  // practice.
  live.startSession(nodePracticeSessionConfig('stop'), () => [yesNoExercise('q')]);
  await vi.advanceTimersByTimeAsync(10_000);
  expect(service.usage.map(({ kind }) => kind)).toContain('practice_start');
});

const STEPS = 800;

test.each([1, 2, 3])('phone and service agree after a year of troubles: %i', async (seed) => {
  // Every choice below draws from this one sequence, so a seed that fails can be run again. An
  // added or removed draw changes all that follow it.
  const random = seededRandom(seed);
  const below = (count: number) => Math.floor(random() * count);
  // An empty list gives undefined in spite of the type. The steps that pick from invites or
  // children count on that and check for it.
  const pick = <Item>(items: readonly Item[]) => items[below(items.length)]!;
  const service = familyService();
  let isCalm = false;
  // Three in ten requests meet a trouble, and none while it is calm.
  const trouble = (): Trouble | undefined =>
    isCalm || below(10) < 7
      ? undefined
      : pick([
          'lost request',
          'lost reply',
          'late reply',
          'repeated request',
          'garbled reply',
          'maintenance',
          'refusal',
          "a hotel's page",
        ]);
  vi.stubGlobal('fetch', networkTo(service, trouble));
  defineSponsorSync();

  let file: FaultyDatabase = await faultyDatabase();
  let live: LiveState;
  const start = async () => {
    shared.store = await openStudentStore(async () => file);
    live = startLiveState(shared.store, () => {});
    startFamilySchedule(live);
  };
  await start();

  /** What each learner has done, event by event, with its day. */
  const done = new Map<string, Map<string, string>>();
  const deleted = new Set<string>();
  const learnerId = () => live.getData().state.learnerId;
  // Files the event under whoever is live now, with the day of the fake clock, which a step may
  // have moved by up to two days.
  const note = (eventId: string) => {
    const events = done.get(learnerId()) ?? new Map();
    done.set(learnerId(), events.set(eventId, localDayKey(Date.now())));
  };
  /** A claim whose reply was lost leaves a child behind of whom the service knows nothing but the name. */
  const childrenOnService = (id: string) =>
    [...service.children.values()].filter((child) => child.localChildId === id && child.courses.size > 0);
  const told: string[] = [];
  /** Begins something that may take long, fail or never end. */
  const attempt = (operation: Promise<unknown>) =>
    void operation.catch((error: unknown) => {
      // An operation cut off by a kill is expected to fail. Other messages are kept, to be
      // searched for names and secrets at the end.
      if (!(error instanceof KilledError)) told.push(error instanceof Error ? error.message : '');
    });
  const family = () => operationsFor(live, learnerId());
  /** Whoever is new on the phone says who they are. */
  const introduce = () =>
    live.getData().state.onboarded ||
    live.setState((state) => ({
      ...state,
      onboarded: true,
      profile: { ...state.profile, name: pick(['Lía Pérez', 'Teo Pérez']) },
    }));
  const pass = (ms: number) => vi.advanceTimersByTimeAsync(ms);

  // The weights add up to 50, so a practice, with 12, comes up in about 24 of 100 steps.
  const steps: Record<string, [weight: number, () => unknown]> = {
    practise: [
      12,
      () => {
        const node = pick(allLearningPathNodesForGrade(live.getData().state.activeGrade));
        live.setState((state) => openNodePractice(state, node.id, Date.now()));
        const sessionId = live.startSession(nodePracticeSessionConfig(node.id), () => [yesNoExercise('q')]);
        for (const move of [pick(['yes', 'no'] as const), 'submit', 'next'] as const) {
          // The session is read anew for each move, because the move before has changed it.
          live.sendSessionAction(sessionId, actionFor(live.getData().state.sessions[sessionId]!, move));
        }
        // Comes after the moves: if a full disk makes one of them throw, nothing is noted.
        note(`practice:${sessionId}`);
        // One practice in three goes on to pass its node, unless it was passed before: a node is
        // noted as passed only when it is new.
        if (below(3) > 0 || live.getData().state.learningPath.passedAt[node.id]) return;
        live.setState((state) => ({
          ...state,
          learningPath: {
            ...state.learningPath,
            passedAt: { ...state.learningPath.passedAt, [node.id]: Date.now() },
          },
        }));
        note(`passed:${node.id}`);
      },
    ],
    'another grade': [1, () => live.setState((state) => ({ ...state, activeGrade: pick(grades) }))],
    'link by code': [
      2,
      () => attempt(family().connectSponsor(below(5) ? service.giveCode(pick(['Ana', 'Luis'])) : '12 34')),
    ],
    invite: [2, () => attempt(family().createChildInvite({ fresh: below(2) === 0 }))],
    accept: [
      2,
      () => {
        const code = pick(service.openInvites());
        if (code) service.acceptInvite(code, 'Rosa');
      },
    ],
    revoke: [1, () => below(3) || service.revoke(pick([...service.children.keys()]) ?? '')],
    'add a sibling': [1, () => attempt(live.addLearner())],
    switch: [3, () => attempt(live.chooseLearner(pick(live.getData().learners).learnerId))],
    delete: [
      1,
      () => {
        // Taken before the deletion, after which another learner may be live.
        const id = learnerId();
        if (below(3)) return;
        const isGone = () => live.getData().learners.every((learner) => learner.learnerId !== id);
        attempt(
          family()
            .clearDatabase()
            .then(() => isGone() && deleted.add(id)),
        );
      },
    ],
    'lose the connection': [1, () => phone.connect(false)],
    'find a connection': [2, () => phone.connect(true)],
    'run in the background': [2, () => attempt(phone.runTask())],
    'come back': [2, () => phone.comeBack()],
    'set the clock': [1, () => vi.setSystemTime(Date.now() + pick([-1, 1]) * below(2 * 86_400_000))],
    wait: [12, () => pass(below(4) ? below(3_000) : below(90_000))],
    'break the safe': [
      1,
      () => {
        phone.safeIsBroken = below(3) === 0;
      },
    ],
    'fill the disk': [2, () => (below(2) ? file.failAt(1 + below(30)) : file.heal())],
    kill: [
      2,
      async () => {
        // Stands for the end of the process: no timer of the old run may fire in the new one. They
        // are cleared again after the kill, because what settles meanwhile can set new ones.
        vi.clearAllTimers();
        await phone.kill(() => pass(0));
        vi.clearAllTimers();
        setLiveSponsorSync(undefined);
        // Healed before the copy, so that no fault set by an earlier step is still pending when
        // the app starts again.
        file.heal();
        file = await file.copy();
        await start();
      },
    ],
  };

  /** A time in which everything works, long enough to hear from the service. */
  const calmDown = async () => {
    isCalm = true;
    file.heal();
    phone.safeIsBroken = false;
    phone.connect(true);
    introduce();
    // Longer than the schedule's retry delay of 60 seconds, so a send that failed before the calm
    // is tried again.
    await pass(70_000);
    // Gives a linked learner something to send, so that the service has to answer and a link that
    // has ended comes to light.
    steps.practise![1]();
    // Goes on until the outbox is empty or an error is published, which `isApart` then looks at.
    do await pass(70_000 + below(1_000));
    while (live!.getData().state.sponsor?.outbox.length && live!.getData().sponsorSyncError === undefined);
  };
  const expectAgreement = () => {
    const { learnerId: id, crowns, activeGrade, sponsor } = live!.getData().state;
    expect(sponsor?.outbox).toEqual([]);
    // A claim that was repeated after a lost reply must not leave a second child with courses.
    const [child, ...others] = childrenOnService(id);
    expect(others).toEqual([]);
    const heard = [...child!.events.values()].map((event) => [event.id, event.localDate] as const);
    expect(new Map(heard)).toEqual(done.get(id) ?? new Map());
    const courses = [...child!.courses.values()];
    // Each course carries the learner's total: with two courses and 30 crowns both lists are 30,
    // 30.
    expect(courses.map((course) => course.crowns)).toEqual(courses.map(() => crowns));
    expect(courses.filter(({ isActiveCourse }) => isActiveCourse).map(({ grade }) => grade)).toEqual([activeGrade]);
  };
  /** Whether the learner needs a code to go on: never linked, or not any more. */
  const isApart = () =>
    !live!.getData().state.sponsor || live!.getData().sponsorSyncError === SPONSOR_RECONNECT_MESSAGE;

  const deck = Object.values(steps).flatMap(([weight, step]) => Array.from({ length: weight }, () => step));
  for (let count = 1; count <= STEPS; count += 1) {
    try {
      // Inside the try because it writes as well, and the disk may be full.
      introduce();
      await pick(deck)();
    } catch (error) {
      // The one error that a step may throw. Failures of operations begun with `attempt` do not
      // arrive here.
      expect(error).toEqual(new Error('disk full'));
    }
    // Compares both sides after every fortieth step, 20 times in 800.
    if (count % 40 > 0) continue;
    await calmDown();
    if (!isApart()) expectAgreement();
    isCalm = false;
  }

  await calmDown();
  for (const learner of live!.getData().learners) {
    // Not awaited: the calm that follows gives the switch time to finish, and the check of
    // `learnerId` below proves that it did.
    attempt(live!.chooseLearner(learner.learnerId));
    await calmDown();
    // By now each learner on the phone has to agree with the service, so one without a working
    // link gets a new code first.
    if (isApart()) attempt(family().connectSponsor(service.giveCode('Ana')));
    await calmDown();
    expect(learnerId()).toBe(learner.learnerId);
    expectAgreement();
  }
  for (const id of deleted) expect(childrenOnService(id)).toEqual([]);

  // All that the app holds in memory, has told in errors or has written to these two tables. None
  // of the service's secrets may appear in it.
  const kept = [
    live!.getData(),
    told,
    file.getAllSync('SELECT * FROM learner_state'),
    file.getAllSync('SELECT * FROM device_state'),
  ];
  expect(service.secrets().filter((secret) => JSON.stringify(kept).includes(secret))).toEqual([]);
  expect(told.join()).not.toMatch(/Lía|Teo/);
});
