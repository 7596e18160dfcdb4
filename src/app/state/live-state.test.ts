/*
 * Drives the live state through a real store opened on a database that can be told to fail, be
 * healed, restarted or copied. One test arms a failure at each successive step of an action, and a
 * seeded one mixes random actions, failures and restarts; both compare what is published with what
 * a second start loads. The remaining tests pin down single rules on learners, sessions, unchanged
 * updates and the mascot. The helpers at the top build the phones, and a failure must be armed
 * after the setup, or it would hit the setup's own writes.
 */
import { describe, expect, onTestFinished, test, vi } from 'vitest';
import { seededRandom } from '@/exercises/core/numbers/seeded-random';
import { activePimuChallenge, newPimuChallenge } from '@/games/pimu-offers';
import type { GameId } from '@/learning/learner/game-records';
import { actionFor, type Move, sessionConfig, yesNoExercise } from '@/learning/learner/session-fixtures';
import type { StudentState } from '@/learning/learner/student-state';
import { type FaultyDatabase, faultyDatabase } from '@/store/database-fixtures';
import { openStudentStore } from '@/store/student-store';
import { type LiveState, operationsFor, startLiveState } from './live-state';

async function start() {
  const file = await faultyDatabase();
  const playSound = vi.fn();
  const live = startLiveState(await openStudentStore(async () => file), playSound);
  return { file, live, playSound };
}

/**
 * Curried, so that its result can be passed straight to setState as an updater. The rest of the
 * profile is kept.
 */
const onboard =
  (name: string) =>
  (state: StudentState): StudentState => ({ ...state, onboarded: true, profile: { ...state.profile, name } });

/** A phone that Lía uses, and that her brother Teo has used before. */
async function startWithSiblings() {
  // Teo has to be live while he is onboarded and his id is read, since addLearner replaces the
  // live state with a new learner's.
  const phone = await start();
  phone.live.setState(onboard('Teo'));
  const teo = phone.live.getData().state.learnerId;
  await phone.live.addLearner();
  phone.live.setState(onboard('Lía'));
  return { ...phone, teo, lia: phone.live.getData().state.learnerId };
}

const build = () => [yesNoExercise('q0'), yesNoExercise('q1')];
const nodePractice = sessionConfig('scored');

/**
 * The session is read again before each move, because every change publishes a new state and an
 * action made from an older session would not fit the current one.
 */
function play(live: LiveState, sessionId: string, ...moves: Move[]) {
  for (const move of moves) {
    live.sendSessionAction(sessionId, actionFor(live.getData().state.sessions[sessionId]!, move));
  }
}

/** What the next start of the app would show. */
async function afterRestart(file: FaultyDatabase) {
  return startLiveState(await file.restart(), () => {}).getData();
}

describe('whatever fails, the screen shows what is saved, and the next try works', () => {
  type Phone = Awaited<ReturnType<typeof startWithSiblings>>;
  // `prepare` runs before the failure is armed; `act` runs with it armed, and once more after
  // healing if it failed. So `act` must be repeatable on the same phone.
  const cases: Record<string, { prepare?: (phone: Phone) => unknown; act: (phone: Phone) => unknown }> = {
    'an answer': {
      // The session begun here is unfinished, so the startSession in `act` resumes it and the
      // submit lands on the answer already chosen.
      prepare: ({ live }) => play(live, live.startSession(nodePractice, build), 'yes'),
      act: ({ live }) => play(live, live.startSession(nodePractice, build), 'submit'),
    },
    'a new session': { act: ({ live }) => live.startSession(nodePractice, build) },
    'a change of learner': { act: ({ live, teo }) => live.chooseLearner(teo) },
    'a new learner': {
      // Two learners fill the phone, and addLearner would return false without writing. Marking
      // Lía as not onboarded lets cancelNewLearner remove her, which leaves room for one.
      prepare: ({ live }) => {
        live.setState((state) => ({ ...state, onboarded: false }));
        return live.cancelNewLearner();
      },
      act: ({ live }) => live.addLearner(),
    },
    'giving up a new learner': {
      prepare: ({ live }) => live.setState((state) => ({ ...state, onboarded: false })),
      act: ({ live }) => live.cancelNewLearner(),
    },
    'a setting of the phone': { act: ({ live }) => live.setDevice((device) => ({ ...device, lastNoticeDay: 'hoy' })) },
  };

  test.each(Object.entries(cases))('%s', async (_, { prepare, act }) => {
    // Moves the failure one step further on a fresh phone each round, until the action finishes
    // before reaching it. If an action can fail at steps 1 and 2, the rounds k = 1 and 2 run the
    // retry, and k = 3 succeeds and ends the loop.
    for (let k = 1, failed = true; failed; k += 1) {
      const phone = await startWithSiblings();
      await prepare?.(phone);
      const before = phone.live.getData();

      phone.file.failAt(k);
      try {
        // Awaiting covers both kinds of failure: setState and startSession throw within the call,
        // while the learner operations reject their promise.
        await act(phone);
      } catch {}
      failed = phone.file.heal();
      if (failed) expect(phone.live.getData()).toEqual({ ...before, saveError: new Error('disk full') });
      // State and device alone are compared: saveError is not stored, and a restart works out
      // learnerChosen anew.
      expect(await afterRestart(phone.file)).toMatchObject({
        state: phone.live.getData().state,
        device: phone.live.getData().device,
      });

      if (failed) {
        // The same phone must recover without a restart. The comparison with `before` makes sure
        // that the retry did change something, and a successful publication clears saveError.
        await act(phone);
        expect(phone.live.getData()).not.toEqual(before);
        expect(phone.live.getData().saveError).toBeUndefined();
        expect((await afterRestart(phone.file)).state).toEqual(phone.live.getData().state);
      }
    }
  });
});

// Seeds 0 to 11 give twelve fixed afternoons, so a failing one can be replayed by its number.
test.each(Array.from({ length: 12 }, (_, seed) => seed))(
  'any afternoon of a family survives failures and restarts: %i',
  async (seed) => {
    const random = seededRandom(seed);
    // Gives a whole number from 0 to count - 1: a draw of 0.5 with a count of 9 gives 4.
    const below = (count: number) => Math.floor(random() * count);
    const pick = <Item>(items: readonly Item[]) => items[below(items.length)]!;
    // Faking Date alone leaves real timers and promises running, which the awaited store calls may
    // need. Months count from zero here, so 8 is September.
    vi.useFakeTimers({ toFake: ['Date'], now: new Date(2026, 8, 7, 8) });
    onTestFinished(() => void vi.useRealTimers());

    // Text that is hard to store and read back unchanged: quotes, SQL, joined emoji, a long name,
    // a NUL character and half of a surrogate pair.
    const names = ["O'Brien", '"; DROP TABLE learner_state; --', '👩‍🚀 Lía', 'ñ'.repeat(200), '\u0000', '\ud83d'];
    const configs = [
      nodePractice,
      sessionConfig('guided'),
      sessionConfig('scored', { kind: 'epigraph-assessment', activityId: 'sumas/assessment' }),
      sessionConfig('scored', { kind: 'practice', activityDate: '2026-09-07' }),
    ];
    // Submit and next appear twice, so each is drawn with a chance of 2 in 9 instead of 1 in 9,
    // and more sessions get somewhere.
    const moves: Move[] = ['yes', 'no', 'submit', 'submit', 'next', 'next', 'previous', 'retry', 'help'];
    let { file, live } = await start();
    // These closures read `live` when they are called, so they follow the phone after it is
    // swapped for a restarted one. The clock may jump either way, by up to 1e9 ms, about eleven
    // and a half days.
    const actions = [
      () => live.setState(onboard(pick(names))),
      () => live.setDevice((device) => ({ ...device, lastNoticeDay: pick(names) })),
      () => live.addLearner(),
      () => live.cancelNewLearner(),
      () => live.chooseLearner(pick(live.getData().learners).learnerId),
      () => vi.setSystemTime(Date.now() + pick([-1, 1]) * below(1e9)),
      ...configs.map((config) => () => {
        const sessionId = live.startSession(config, build);
        for (let count = below(12); count > 0; count -= 1) play(live, sessionId, pick(moves));
      }),
    ];
    for (let count = 0; count < 60; count += 1) {
      // About one action in four is armed. The chosen step, 1 to 20, may lie beyond what the
      // action does, and then it simply succeeds.
      if (below(4) === 0) file.failAt(1 + below(20));
      try {
        await pick(actions)();
      } catch (error) {
        // Lets the planned failure through and nothing else: any other error fails the test here.
        expect(error).toEqual(new Error('disk full'));
      }
      file.heal();

      const { state, device, learners } = live.getData();
      // Restarting on a copy leaves the running phone untouched, so it can carry on with its own
      // file.
      const next = await file.copy();
      const restarted = startLiveState(await openStudentStore(async () => next), () => {});
      expect(restarted.getData()).toMatchObject({ state, device });
      // toMatchObject ignores the order of keys, so the order of the sessions is checked apart.
      expect(Object.keys(restarted.getData().state.sessions)).toEqual(Object.keys(state.sessions));
      // Compared as sets, because the order of the learners may differ after a restart.
      expect(new Set(restarted.getData().learners)).toEqual(new Set(learners));
      // Now and then the restarted phone takes over, so later actions build on loaded data. File
      // and live state must be swapped together.
      if (below(4) === 0) [file, live] = [next, restarted];
    }
  },
);

describe('the learners of a phone', () => {
  test('are asked for at the start once two of them are ready', async () => {
    const { live } = await start();
    expect(live.getData()).toMatchObject({ learnerChosen: true, canAddLearner: true, state: { onboarded: false } });
    const { file, teo, lia } = await startWithSiblings();
    const data = await afterRestart(file);
    expect(data.learnerChosen).toBe(false);
    expect(data.learners.map(({ learnerId }) => learnerId)).toEqual([lia, teo]);
  });

  test('a second tap on "add" opens nobody, so that no sibling is onboarded again', async () => {
    const { live } = await start();
    live.setState(onboard('Teo'));
    // Each call does its work before it returns its promise, so the second already finds two
    // learners stored and no room.
    expect(await Promise.all([live.addLearner(), live.addLearner()])).toEqual([true, false]);
    expect(live.getData()).toMatchObject({ canAddLearner: false, state: { onboarded: false, profile: { name: '' } } });
    expect(live.getData().learners).toHaveLength(2);
  });

  test('a learner who gives up leaves no trace, and the one before is back', async () => {
    const { live, teo, lia } = await startWithSiblings();
    await live.cancelNewLearner();
    expect(live.getData().state.learnerId).toBe(lia); // she has finished onboarding

    // Once she counts as unfinished, the same call removes her and opens Teo.
    live.setState((state) => ({ ...state, onboarded: false }));
    await live.cancelNewLearner();
    expect(live.getData()).toMatchObject({ state: { learnerId: teo, profile: { name: 'Teo' } }, canAddLearner: true });
    expect(live.getData().learners).toHaveLength(1);
  });

  test('a screen that outlives its learner changes nobody', async () => {
    const { live, teo, lia } = await startWithSiblings();
    const screenOfLia = operationsFor(live, lia);
    await screenOfLia.chooseLearner(teo);
    const { state } = live.getData();
    screenOfLia.setState(onboard('Lía'));
    expect(() => screenOfLia.startSession(nodePractice, build)).toThrow();
    screenOfLia.startEpigraphAssessment('sumas', build);
    // Identity, not mere equality, shows that no change went through. startSession has to throw
    // because it owes its caller an id; the other two calls are dropped silently.
    expect(live.getData().state).toBe(state);
  });
});

describe('a session', () => {
  test('is resumed until it is completed, and attached each time', async () => {
    const { live } = await start();
    const attach = vi.fn((state: StudentState) => ({ ...state, crowns: state.crowns + 1 }));
    const builder = vi.fn(build);
    const first = live.startSession(nodePractice, builder, attach);
    // Resuming skips the builder but still runs `attach`, hence one build and two crowns below.
    // The start for another activity passes neither mock.
    expect(live.startSession(nodePractice, builder, attach)).toBe(first);
    expect(live.startSession(sessionConfig('scored', { activityId: 'another' }), build)).not.toBe(first);
    expect(builder).toHaveBeenCalledTimes(1);
    expect(live.getData().state.crowns).toBe(2);

    play(live, first, 'yes', 'submit', 'next', 'no', 'submit', 'next');
    expect(live.getData().state.sessions[first]?.status).toBe('completed');
    expect(live.startSession(nodePractice, build)).not.toBe(first);
  });

  test('sounds once for each answer, before it shows', async () => {
    const { live, playSound } = await start();
    const sessionId = live.startSession(nodePractice, build);
    // The check runs inside sendSessionAction, at the moment of the sound, when the graded answer
    // must not be in the state yet. The second submit grades nothing and stays silent.
    playSound.mockImplementation(() => expect(live.getData().state.sessions[sessionId]?.results).toEqual({}));
    play(live, sessionId, 'yes', 'submit', 'submit');
    expect(playSound.mock.calls).toEqual([['success']]);
  });

  test('of the lessons is remembered as the last activity, one of the path is not', async () => {
    const { live } = await start();
    live.startSession(nodePractice, build);
    expect(live.getData().state.lastLearningActivityByGrade).toEqual({});
    const assessment = sessionConfig('scored', { kind: 'epigraph-assessment', activityId: 'sumas/assessment' });
    const sessionId = live.startSession(assessment, build);
    expect(live.getData().state.lastLearningActivityByGrade).toEqual({ 2: { kind: 'session', sessionId } });
  });

  test('of a development screen is shown and never saved', async () => {
    const { live, file } = await start();
    const sessionId = live.startDemoSession(nodePractice, build);
    play(live, sessionId, 'yes', 'submit');
    // An ordinary change after the demo session forces a save: the demo session is taken out of
    // what is written and put back into what is shown.
    live.setState(onboard('Lía'));
    expect(live.getData().state.sessions).toHaveProperty([sessionId]);
    expect((await afterRestart(file)).state).toMatchObject({ profile: { name: 'Lía' }, sessions: {} });
  });
});

test('a change that changes nothing is neither saved nor published', async () => {
  const { live, file } = await start();
  const listener = vi.fn();
  live.subscribe(listener);
  // With the first step set to fail, any attempt to write would throw out of setState.
  file.failAt(1);
  live.setState((state) => state);
  expect(listener).not.toHaveBeenCalled();
});

test('the mascot remembers the game that was played last', async () => {
  const { live } = await start();
  const memory = { cards: [], openIds: [], matchedIds: [], attempts: 0, round: 0, totalAttempts: 0 };
  // The game is recognised by its progress being a different object from before, so a new `memory`
  // object is enough.
  live.setState((state) => ({ ...state, gameProgress: { ...state.gameProgress, memory } }));
  expect(live.getData().state.pimuOffer).toMatchObject({ lastPlayedGameId: 'memory', homeVisitsSinceOffer: 0 });
});

describe("the mascot's challenges", () => {
  const open = (game: GameId) => (state: StudentState) => {
    const challenge = { ...newPimuChallenge(game, 4), status: 'in-progress' } as const;
    return { ...state, pimuChallenges: { ...state.pimuChallenges, [challenge.id]: challenge } };
  };
  const statuses = ({ pimuChallenges }: StudentState) => Object.values(pimuChallenges).map(({ status }) => status);

  test('are open one at a time, and the end of one is noted', async () => {
    const { live } = await start();
    live.setState(open('memory'));
    // The challenge that was already open wins and the newcomer is abandoned. Since the open one
    // has not ended, lastFinishedAt stays unset.
    live.setState(open('balance'));
    expect(statuses(live.getData().state)).toEqual(['in-progress', 'abandoned']);
    expect(live.getData().state.pimuOffer.lastFinishedAt).toBeUndefined();

    live.setState((state) => {
      const challenge = activePimuChallenge(state.pimuChallenges)!;
      const pimuChallenges = {
        ...state.pimuChallenges,
        [challenge.id]: { ...challenge, status: 'completed' } as const,
      };
      return { ...state, pimuChallenges };
    });
    expect(live.getData().state.pimuOffer.lastFinishedAt).toBeGreaterThan(0);
  });

  test('that were left open together are down to one after a start', async () => {
    const { file } = await start();
    const store = await file.restart();
    // Saving straight to the store bypasses the rule that setState applies, which is how two open
    // challenges get there. The start must both reduce them and save the result, as the last line
    // checks.
    store.save(open('balance')(open('memory')(store.load())));
    const { state } = startLiveState(store, () => {}).getData();
    expect(statuses(state)).toEqual(['in-progress', 'abandoned']);
    expect(store.load()).toEqual(state);
  });
});
