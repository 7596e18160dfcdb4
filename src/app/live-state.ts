/**
 * The live data of the running app and the one road by which they change. It knows no views: the state provider shows
 * what it publishes, and tests drive it in plain Node.
 */
import type { Exercise } from '@/exercises/core/exercise';
import type { RandomSource } from '@/exercises/core/seeded-random';
import type { SessionAction, SessionConfig } from '@/learning/session-machine';
import type { DemoState, DeviceSettings, LearnerSummary, StudentState } from '@/learning/student-state';

/** What is published. Every change publishes a new record, and only after it has been saved. */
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
}>;

export type ExerciseBuilder = (random: RandomSource) => readonly Exercise[];

/** Links a session to whatever it is played for, in the same change that starts or resumes it. */
export type AttachSession = (state: StudentState, sessionId: string) => StudentState;

export type LiveOperations = Readonly<{
  /**
   * Changes the learner's state, saves it and publishes it, all within the call. An updater that returns the state it was
   * given changes nothing. When saving fails the error is thrown and everything stays as it was.
   */
  setState(next: StudentState | ((latest: StudentState) => StudentState)): void;
  setDemo(next: DemoState | ((latest: DemoState) => DemoState)): void;
  setDevice(update: (latest: DeviceSettings) => DeviceSettings): void;

  /** Resumes the active session of the same activity, or creates one. Returns the id of the session to play. */
  startSession(config: SessionConfig, buildExercises: ExerciseBuilder, attach?: AttachSession): string;
  /** Starts a session that is never saved and earns nothing. Returns its id. */
  startDemoSession(config: SessionConfig, buildExercises: ExerciseBuilder): string;
  /** Plays the answer's sound when the action gets an answer graded, then applies the action. */
  sendSessionAction(sessionId: string, action: SessionAction): void;

  chooseLearner(learnerId: string): Promise<void>;
  /** Adds a learner and makes them live. Resolves to false when no new learner was opened: there was no room, or another switch was under way. */
  addLearner(): Promise<boolean>;
  /** Gives up a learner who has not finished onboarding and goes back to one who has. */
  cancelNewLearner(): Promise<void>;
}>;
