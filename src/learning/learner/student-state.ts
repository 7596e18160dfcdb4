/**
 * Everything the app knows about one learner, in one immutable record. A change builds new records along its path and
 * shares all the others, so that "the same object" means "nothing changed": saving, syncing and rewards rely on that.
 */
import type { SchoolGrade } from '@/exercises/core/record/school-grade';
import { localDayKey } from '../day-key';
import { emptyLearningPathProgress, type LearningPathProgress } from '../path/learning-path-progress';
import type { ExerciseSession } from '../session/session-machine';
import { createUuid } from '../uuid';
import type { SponsorLink } from './family-records';
import type { GameProgress, PimuChallenge, PimuOffer } from './game-records';
import { isReadableName } from './learner-name';
import type { EpigraphActivity, EpigraphProgress, LearningActivity, NotebookSheetRecord } from './lesson-records';

export type LearnerProfile = Readonly<{ name: string; age: string; schoolGrade: SchoolGrade; avatar: string }>;

export type StudentState = Readonly<{
  learnerId: string;
  profile: LearnerProfile;
  onboarded: boolean;
  /** The grade whose path, chapters and practice the app shows. */
  activeGrade: SchoolGrade;
  /** Never lowered. */
  crowns: number;
  gameProgress: GameProgress;
  pimuChallenges: Readonly<Record<string, PimuChallenge>>;
  pimuOffer: PimuOffer;
  /** By session id, in the order in which the sessions were created. */
  sessions: Readonly<Record<string, ExerciseSession>>;
  epigraphProgress: Readonly<Record<string, EpigraphProgress>>;
  epigraphActivities: Readonly<Record<string, EpigraphActivity>>;
  /** The answers that have earned their crown. */
  grantedSessionRewards: readonly string[];
  /** Which session holds the reward slot of a day. */
  dailyRewardSessions: Readonly<Record<string, string>>;
  lastLearningActivityByGrade: Readonly<Partial<Record<SchoolGrade, LearningActivity>>>;
  notebook: Readonly<Record<string, NotebookSheetRecord>>;
  learningPath: LearningPathProgress;
  /** Absent while no family member is linked. */
  sponsor?: SponsorLink;
}>;

/** A learner as lists and pickers show it. */
export type LearnerSummary = Readonly<{
  learnerId: string;
  name: string;
  avatar: string;
  schoolGrade: SchoolGrade;
  activeGrade: SchoolGrade;
  crowns: number;
  onboarded: boolean;
  lastPractisedAt?: number;
}>;

export type ReminderSettings = Readonly<{ enabled: boolean; hour: number; asked?: true }>;

/** How often a learner has been reminded that their family can follow them. `shown`: what has led to a code in sight. */
export type FamilyNudgeState = Readonly<{ shown: readonly string[]; declines: number; lastShownAt?: number }>;

/** Settings of the phone rather than of a learner. */
export type DeviceSettings = Readonly<{
  activeLearnerId?: string;
  reminders?: ReminderSettings;
  /** The local day of the last once-a-day notice. */
  lastNoticeDay?: string;
  /** By learner id. */
  notices?: Readonly<Record<string, Readonly<{ family?: FamilyNudgeState }>>>;
  /** Learners whose open invite the family service has deleted, while the phone has not yet. */
  deletedInvites?: readonly string[];
}>;

/** What the development screens mark while a learner is open. Never stored. */
export type DemoState = Readonly<{ family: boolean; completed: readonly string[] }>;

/** How many learner profiles one phone holds. */
export const MAX_LEARNERS = 2;

export const emptyDemoState: DemoState = { family: false, completed: [] };

export function createInitialStudentState(learnerId: string = createUuid()): StudentState {
  return {
    learnerId,
    profile: { name: '', age: '', schoolGrade: 6, avatar: 'pimu' },
    onboarded: false,
    activeGrade: 6,
    crowns: 0,
    gameProgress: {},
    pimuChallenges: {},
    pimuOffer: { homeVisitsSinceOffer: 0 },
    sessions: {},
    epigraphProgress: {},
    epigraphActivities: {},
    grantedSessionRewards: [],
    dailyRewardSessions: {},
    lastLearningActivityByGrade: {},
    notebook: {},
    learningPath: emptyLearningPathProgress(),
  };
}

export function learnerSummary(state: StudentState): LearnerSummary {
  const practisedAt = lastPractisedAt(state.learningPath);
  return {
    learnerId: state.learnerId,
    name: state.profile.name,
    avatar: state.profile.avatar,
    schoolGrade: state.profile.schoolGrade,
    activeGrade: state.activeGrade,
    crowns: state.crowns,
    onboarded: state.onboarded,
    ...(practisedAt === undefined ? {} : { lastPractisedAt: practisedAt }),
  };
}

type PracticeTimes = Partial<Pick<LearningPathProgress, 'visitedAt' | 'finishedAt' | 'passedAt'>>;

/** Every moment on the learning path. Stored progress may lack any of its maps. */
function practiceTimes({ visitedAt, finishedAt, passedAt }: PracticeTimes): number[] {
  return [visitedAt, finishedAt, passedAt].flatMap((times) => Object.values(times ?? {})).filter(Number.isFinite);
}

export function lastPractisedAt(progress: PracticeTimes = {}): number | undefined {
  const times = practiceTimes(progress);
  return times.length > 0 ? times.reduce((latest, time) => Math.max(latest, time)) : undefined;
}

/** Whether the learner has been on the path on this day, by the phone's calendar. */
export function practisedToday(
  { learningPath, sessions }: Pick<StudentState, 'learningPath' | 'sessions'>,
  now: number,
): boolean {
  const today = localDayKey(now);
  const times = practiceTimes(learningPath);
  if (times.some((time) => localDayKey(time) === today)) return true;
  if (times.every((time) => time <= now)) return false;
  // After a day with the clock ahead, the path dates each finish later than now. The practices themselves tell, the newest
  // first: older ones may still wait in the database.
  const endedToday = ({ completedAt }: ExerciseSession) =>
    completedAt !== undefined && localDayKey(completedAt) === today;
  return Object.values(sessions).findLast(endedToday) !== undefined;
}

/**
 * On how many days the learner has practised. The path keeps only the latest finish of a stop: on which other days it was
 * finished, the practices and exams themselves tell.
 */
export function practiceDays({ learningPath, sessions }: Pick<StudentState, 'learningPath' | 'sessions'>): number {
  const finishes = Object.values(sessions).flatMap(({ config, completedAt }) =>
    config.context.kind === 'learning-path' && completedAt !== undefined ? completedAt : [],
  );
  return new Set([...practiceTimes(learningPath), ...finishes].map(localDayKey)).size;
}

/** The learners that screens list: the live one first, as it is now, then the stored others. */
export function withLiveLearner(stored: readonly LearnerSummary[], live: StudentState): LearnerSummary[] {
  return [learnerSummary(live), ...stored.filter((learner) => learner.learnerId !== live.learnerId)];
}

/** The learners who can start: onboarded, and with a name. */
export function readyLearners(learners: readonly LearnerSummary[]): LearnerSummary[] {
  return learners.filter((learner) => learner.onboarded && isReadableName(learner.name));
}
