/**
 * The live data of the running app and the one road by which they change. It knows no views: the state provider shows
 * what it publishes, and tests drive it in plain Node.
 */

import type { RandomSource } from '@/exercises/core/numbers/seeded-random';
import type { Exercise } from '@/exercises/core/record/exercise';
import type { ChildInviteResponse, ChildInviteStatus } from '@/family/contracts/pairing';
import { activePimuChallenge, normalizePimuChallenges } from '@/games/pimu-offers';
import { rememberLearningSession } from '@/learning/learner/remembered-activity';
import { applySessionAction } from '@/learning/learner/session-actions';
import { sessionToResume } from '@/learning/learner/session-resumption';
import {
  createInitialStudentState,
  type DemoState,
  type DeviceSettings,
  emptyDemoState,
  type LearnerSummary,
  MAX_LEARNERS,
  readyLearners,
  type StudentState,
  withLiveLearner,
} from '@/learning/learner/student-state';
import { createSession, type SessionAction, type SessionConfig } from '@/learning/session/session-machine';
import { createUuid } from '@/learning/uuid';
import type { StudentStore } from '@/store/student-store';
import { answerSoundForAction, type StudentSound } from './sound-rules';

/** What is published: nothing that has not been saved, development sessions apart. */
export type LiveData = Readonly<{
  /** The learner who is using the app. */
  state: StudentState;
  device: DeviceSettings;
  /** Every learner of the phone, the live one first and as they are now. */
  learners: readonly LearnerSummary[];
  /** Whether the phone has room for another learner. */
  canAddLearner: boolean;
  /** Whether somebody has said who is practising today; true from the start when there is nothing to choose. */
  learnerChosen: boolean;
  demo: DemoState;
  /** Why the last change could not be saved, until another one is. It has left no trace, and the next try may work. */
  saveError: unknown;
  /** Why the learner's progress could not be sent to their family, until the next try begins. */
  sponsorSyncError: string | undefined;
  /** While a learner's data are being deleted, nobody is added or changed. */
  deletingData: boolean;
}>;

type ExerciseBuilder = (random: RandomSource) => readonly Exercise[];

/** Links a session to whatever it is played for, in the same change that starts or resumes it. */
type AttachSession = (state: StudentState, sessionId: string) => StudentState;

/** They fail with a sentence that the learner can read. */
export type FamilyOperations = Readonly<{
  /** Links the learner by a code that a family member gave them. Resolves to that member's name. */
  connectSponsor(code: string): Promise<string | undefined>;
  /** The learner's invite for a family member: the one that is still open, unless a `fresh` one is wanted. */
  createChildInvite(options?: Readonly<{ fresh?: boolean }>): Promise<ChildInviteResponse>;
  /** Whether somebody has accepted the invite with this poll token. If so, the learner is linked by then. */
  checkChildInvite(pollToken: string): Promise<ChildInviteStatus>;
  /** Sends the progress that waits. It never fails: `sponsorSyncError` tells what went wrong. */
  syncSponsor(): Promise<void>;
  /** Deletes the learner's data, first those that the family service has, then those of the phone, and opens another learner. */
  clearDatabase(): Promise<void>;
}>;

export type LiveOperations = FamilyOperations &
  Readonly<{
    /**
     * Changes the learner's state, saves it and publishes it, all within the call. An updater that returns the state it was
     * given changes nothing. When saving fails the error is thrown and everything stays as it was.
     */
    setState(next: StudentState | ((latest: StudentState) => StudentState)): void;
    setDemo(next: DemoState | ((latest: DemoState) => DemoState)): void;
    setDevice(update: (latest: DeviceSettings) => DeviceSettings): void;

    /** Resumes the unfinished session of the same activity, or creates one. Returns the id of the session to play. */
    startSession(config: SessionConfig, buildExercises: ExerciseBuilder, attach?: AttachSession): string;
    /** Starts a session that is never saved and earns nothing. Returns its id. */
    startDemoSession(config: SessionConfig, buildExercises: ExerciseBuilder): string;
    /** Plays the answer's sound when the action gets an answer graded, then applies the action. */
    sendSessionAction(sessionId: string, action: SessionAction): void;

    chooseLearner(learnerId: string): Promise<void>;
    /** Adds a learner and makes them live. Resolves to whether it did: a phone without room opens nobody new. */
    addLearner(): Promise<boolean>;
    /** Gives up a learner who has not finished onboarding and goes back to one who has. */
    cancelNewLearner(): Promise<void>;
  }>;

export type LiveState = LiveOperations &
  Readonly<{
    getData(): LiveData;
    /** Calls the listener after each publication, until the returned function is called. */
    subscribe(listener: () => void): () => void;
  }>;

/** Loads the learner who used the phone last, or creates its first one. */
export function startLiveState(store: StudentStore, playSound: (sound: StudentSound) => void): LiveState {
  let state = store.load();
  const pimuChallenges = normalizePimuChallenges(state.pimuChallenges);
  if (pimuChallenges !== state.pimuChallenges) {
    state = { ...state, pimuChallenges };
    store.save(state);
  }
  let stored = store.list();
  let device = store.loadDevice();
  if (device.activeLearnerId !== state.learnerId) {
    device = { ...device, activeLearnerId: state.learnerId };
    store.saveDevice(device);
  }

  let learnerChosen = readyLearners(stored).length < 2;
  let demo = emptyDemoState;
  /** Sessions of the development screens, which live until another learner is opened. */
  const demoSessionIds = new Set<string>();
  /** Who was using the phone before the learner who was added last. */
  let learnerToReturnTo: string | undefined;

  let published = currentData();
  const listeners = new Set<() => void>();

  function currentData(): LiveData {
    return {
      state,
      device,
      learners: withLiveLearner(stored, state),
      canAddLearner: stored.length < MAX_LEARNERS,
      learnerChosen,
      demo,
      saveError: undefined,
      sponsorSyncError: undefined,
      deletingData: false,
    };
  }

  function publish(data = currentData()): void {
    published = data;
    for (const listener of listeners) listener();
  }

  /** The way of everything that is written: a failure is published, and goes on to the caller. */
  function write<Result>(task: () => Result): Result {
    try {
      return task();
    } catch (error) {
      publish({ ...published, saveError: error });
      throw error;
    }
  }

  /** The road of every change: completed by what follows from it, saved, then shown. */
  function change(next: StudentState | ((latest: StudentState) => StudentState)): void {
    const wanted = typeof next === 'function' ? next(state) : next;
    if (wanted === state) return;
    const now = Date.now();
    const complete = withLastGamePlayed(state, withOneChallenge(state, wanted, now), now);
    write(() => store.save(withoutSessions(complete, demoSessionIds)));
    state = complete;
    publish();
  }

  /** Opens a learner for good or not at all: whatever `open` writes is kept together with the note of who is live. */
  function makeLive(open: () => StudentState): void {
    const opened = write(() =>
      store.together(() => {
        const learner = open();
        const settings = { ...device, activeLearnerId: learner.learnerId };
        store.saveDevice(settings);
        return { learner, settings, learners: store.list() };
      }),
    );
    state = opened.learner;
    device = opened.settings;
    stored = opened.learners;
    learnerChosen = true;
    demo = emptyDemoState;
    demoSessionIds.clear();
    publish();
  }

  return {
    getData: () => published,
    subscribe(listener) {
      listeners.add(listener);
      return () => listeners.delete(listener);
    },

    setState: change,
    setDemo(next) {
      demo = typeof next === 'function' ? next(demo) : next;
      publish();
    },
    setDevice(update) {
      const next = update(device);
      write(() => store.saveDevice(next));
      device = next;
      publish();
    },

    startSession(config, buildExercises, attach = (current) => current) {
      const resumed = sessionToResume(state.sessions, config);
      const session = resumed ?? createSession(`session-${createUuid()}`, config, buildExercises);
      change((latest) => {
        const attached = attach(resumed ? latest : withSession(latest, session), session.id);
        return config.context.kind === 'learning-path' ? attached : rememberLearningSession(attached, session.id);
      });
      return session.id;
    },
    startDemoSession({ mode, context }, buildExercises) {
      const config: SessionConfig = { mode, context: { ...context, kind: 'development' } };
      const session = createSession(`demo-session-${createUuid()}`, config, buildExercises);
      demoSessionIds.add(session.id);
      state = withSession(state, session);
      publish();
      return session.id;
    },
    sendSessionAction(sessionId, action) {
      const session = state.sessions[sessionId];
      const sound = answerSoundForAction(session, action);
      if (sound) playSound(sound);
      change((latest) => {
        const next = applySessionAction(latest, sessionId, action, Date.now());
        const kind = session?.config.context.kind;
        return kind === 'learning-path' || kind === 'development'
          ? next
          : rememberLearningSession(next, sessionId, true);
      });
    },

    async chooseLearner(learnerId) {
      if (learnerId !== state.learnerId) {
        makeLive(() => store.load(learnerId));
      } else if (!learnerChosen) {
        learnerChosen = true;
        publish();
      }
    },
    async addLearner() {
      if (stored.length >= MAX_LEARNERS) return false;
      const previous = state.learnerId;
      makeLive(() => {
        const learner = createInitialStudentState();
        store.save(learner);
        return learner;
      });
      learnerToReturnTo = previous;
      return true;
    },
    async cancelNewLearner() {
      if (state.onboarded) return;
      const abandoned = state.learnerId;
      const others = stored.filter((learner) => learner.onboarded && learner.learnerId !== abandoned);
      const next = others.find((learner) => learner.learnerId === learnerToReturnTo) ?? others[0];
      if (!next) return;
      makeLive(() => {
        store.remove(abandoned);
        return store.load(next.learnerId);
      });
      learnerToReturnTo = undefined;
    },

    connectSponsor: notAvailable,
    createChildInvite: notAvailable,
    checkChildInvite: notAvailable,
    async syncSponsor() {},
    async clearDatabase() {
      makeLive(() => {
        store.remove(state.learnerId);
        const next = store.list()[0];
        if (next) return store.load(next.learnerId);
        const learner = createInitialStudentState();
        store.save(learner);
        return learner;
      });
    },
  };
}

async function notAvailable(): Promise<never> {
  throw new Error('La conexión con tu familia todavía no está disponible. Puedes seguir aprendiendo.');
}

/**
 * The operations as the screens of one learner get them. A screen may still send a change when its learner has gone, from
 * a timer or a second tap: it never reaches the next learner.
 */
export function operationsFor(live: LiveState, learnerId: string): LiveOperations {
  return {
    ...live,
    setState(next) {
      if (live.getData().state.learnerId === learnerId) live.setState(next);
    },
  };
}

function withSession(state: StudentState, session: StudentState['sessions'][string]): StudentState {
  return { ...state, sessions: { ...state.sessions, [session.id]: session } };
}

function withoutSessions(state: StudentState, sessionIds: ReadonlySet<string>): StudentState {
  if (sessionIds.size === 0) return state;
  const kept = Object.entries(state.sessions).filter(([id]) => !sessionIds.has(id));
  return { ...state, sessions: Object.fromEntries(kept) };
}

/** Keeps the mascot's open challenge the only one, and notes for its offers when that one ends. */
function withOneChallenge(before: StudentState, after: StudentState, now: number): StudentState {
  const open = activePimuChallenge(before.pimuChallenges);
  const pimuChallenges = normalizePimuChallenges(after.pimuChallenges, open?.instanceId);
  const state = pimuChallenges === after.pimuChallenges ? after : { ...after, pimuChallenges };
  const status = open && pimuChallenges[open.id]?.status;
  if (status !== 'completed' && status !== 'abandoned') return state;
  return { ...state, pimuOffer: { ...state.pimuOffer, lastFinishedAt: now, homeVisitsSinceOffer: 0 } };
}

/** Notes for the mascot's offers which game the change was made in. */
function withLastGamePlayed(before: StudentState, after: StudentState, now: number): StudentState {
  const games = ['memory', 'balance', 'numberBuilder', 'whole'] as const;
  const played = games.find((game) => after.gameProgress[game] !== before.gameProgress[game]);
  if (!played) return after;
  return { ...after, pimuOffer: { ...after.pimuOffer, lastPlayedGameId: played, lastPlayedAt: now } };
}
