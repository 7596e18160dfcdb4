/**
 * The live data of the running app and the one road by which they change. It knows no views: the state provider shows
 * what it publishes, and tests drive it in plain Node.
 */

import type { RandomSource } from '@/exercises/core/numbers/seeded-random';
import type { Exercise } from '@/exercises/core/record/exercise';
import type { SchoolGrade } from '@/exercises/core/record/school-grade';
import { type FamilyData, type FamilyLink, type FamilyOperations, familyLink } from '@/family/family-link';
import { enqueueSponsorProgress } from '@/family/outbox';
import { sessionUsageEvents } from '@/family/session-usage';
import { recordUsage } from '@/family/usage-reports';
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
import { openAssessment } from '@/learning/lessons/class-progress';
import { createSession, type SessionAction, type SessionConfig } from '@/learning/session/session-machine';
import { createUuid } from '@/learning/uuid';
import type { StudentStore } from '@/store/student-store';
import { answerSoundForAction, type StudentSound } from './sound-rules';

/** What is published: nothing that has not been saved, development sessions apart. */
export type LiveData = FamilyData &
  Readonly<{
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
  }>;

type ExerciseBuilder = (random: RandomSource) => readonly Exercise[];

/** Links a session to whatever it is played for, in the same change that starts or resumes it. */
type AttachSession = (state: StudentState, sessionId: string) => StudentState;

type LearnerOperations = Readonly<{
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
  /** Opens the check that ends a lesson, also one that was begun or finished before. */
  startEpigraphAssessment(epigraphId: string, buildExercises: ExerciseBuilder, grade?: SchoolGrade): void;
  /** Plays the answer's sound when the action gets an answer graded, then applies the action. */
  sendSessionAction(sessionId: string, action: SessionAction): void;

  chooseLearner(learnerId: string): Promise<void>;
  /** Adds a learner and makes them live. Resolves to whether it did: a phone without room opens nobody new. */
  addLearner(): Promise<boolean>;
  /** Gives up a learner who has not finished onboarding and goes back to one who has. */
  cancelNewLearner(): Promise<void>;
}>;

export type LiveOperations = LearnerOperations & FamilyOperations;

export type LiveState = LearnerOperations &
  Readonly<{
    family: Pick<FamilyLink, 'operationsFor' | 'send'>;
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

  const family = familyLink({
    latest: () => state,
    device: () => device,
    learners: () => stored,
    changeLearner(learnerId, update) {
      if (learnerId === state.learnerId) {
        change(update);
        return true;
      }
      if (!stored.some((learner) => learner.learnerId === learnerId)) return false;
      const learner = store.load(learnerId);
      store.save(enqueueSponsorProgress(learner, update(learner)));
      return true;
    },
    changeDevice,
    ensureRoom: () => store.database.ensureRoom(),
    removeLearner(learnerId) {
      makeLive(() => {
        store.remove(learnerId);
        const [next] = store.list();
        return next ? store.load(next.learnerId) : newLearner();
      });
      store.wipeRemoved();
    },
    publish: () => publish({ ...currentData(), saveError: published.saveError }),
  });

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
      ...family.data(),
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
    const saved = enqueueSponsorProgress(state, withoutSessions(complete, demoSessionIds));
    write(() => store.save(saved));
    for (const report of sessionUsageEvents(state.sessions, complete.sessions)) recordUsage(...report);
    state = saved.sessions === complete.sessions ? saved : { ...saved, sessions: complete.sessions };
    publish();
  }

  function changeDevice(update: (latest: DeviceSettings) => DeviceSettings): void {
    const next = update(device);
    if (next === device) return;
    write(() => store.saveDevice(next));
    device = next;
    publish();
  }

  function newLearner(): StudentState {
    const learner = createInitialStudentState();
    store.save(learner);
    return learner;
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
    family.forgetError();
    publish();
  }

  /** Nobody else is opened while a learner's data are being deleted. Returns whether the learner was. */
  function switchTo(open: () => StudentState): boolean {
    if (family.data().deletingData) return false;
    makeLive(open);
    return true;
  }

  return {
    family,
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
    setDevice: changeDevice,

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
    startEpigraphAssessment(epigraphId, buildExercises, grade) {
      change((latest) => {
        const next = openAssessment(latest, epigraphId, `session-${createUuid()}`, buildExercises, grade);
        return rememberLearningSession(next, next.epigraphActivities[epigraphId]?.assessmentSessionId ?? '');
      });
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
      if (learnerId !== state.learnerId) switchTo(() => store.load(learnerId));
      if (learnerChosen) return;
      learnerChosen = true;
      publish();
    },
    async addLearner() {
      if (stored.length >= MAX_LEARNERS) return false;
      const previous = state.learnerId;
      const isAdded = switchTo(newLearner);
      if (isAdded) learnerToReturnTo = previous;
      return isAdded;
    },
    async cancelNewLearner() {
      if (state.onboarded) return;
      const abandoned = state.learnerId;
      const others = stored.filter((learner) => learner.onboarded && learner.learnerId !== abandoned);
      const next = others.find((learner) => learner.learnerId === learnerToReturnTo) ?? others[0];
      if (!next) return;
      const isGone = switchTo(() => {
        store.remove(abandoned);
        return store.load(next.learnerId);
      });
      if (isGone) learnerToReturnTo = undefined;
    },
  };
}

/**
 * The operations as the screens of one learner get them. A screen may still send a change when its learner has gone, from
 * a timer or a second tap: it never reaches the next learner.
 */
export function operationsFor(live: LiveState, learnerId: string): LiveOperations {
  const isLive = () => live.getData().state.learnerId === learnerId;
  return {
    ...live,
    ...live.family.operationsFor(learnerId),
    setState(next) {
      if (isLive()) live.setState(next);
    },
    startSession(...session) {
      if (!isLive()) throw new Error('Another learner is using the app now');
      return live.startSession(...session);
    },
    startEpigraphAssessment(...assessment) {
      if (isLive()) live.startEpigraphAssessment(...assessment);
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
