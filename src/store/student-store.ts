/**
 * Turns a learner's state into rows of the learner database and back. Every operation runs within its call; what it
 * writes is kept whole or not at all.
 */

import { isKnownExercise } from '@/exercises/core/record/exercise-evaluation';
import type { SchoolGrade } from '@/exercises/core/record/school-grade';
import { readableChallenges, withReadableGames } from '@/games/readable-games';
import { type SponsorLink, withCurrentOutbox } from '@/learning/learner/family-records';
import type { GameProgress } from '@/learning/learner/game-records';
import type { ClassProgress, EpigraphActivity, EpigraphProgress } from '@/learning/learner/lesson-records';
import {
  createInitialStudentState,
  type DeviceSettings,
  type LearnerProfile,
  type LearnerSummary,
  lastPractisedAt,
  type StudentState,
} from '@/learning/learner/student-state';
import { normalizeLearningPathProgress } from '@/learning/path/learning-path-progress';
import { type KnownSupport, knownSupport, NOTHING_KNOWN, rememberSupport } from '@/learning/practice/skill-evidence';
import type { ExerciseSession, SessionKind } from '@/learning/session/session-machine';
import type { Database, OpenDatabase, SqlValue } from '@/platform/database-types';
import { lateRecord } from './late-record';
import {
  assertContentRevision,
  assertSessionFormat,
  CONTENT_REVISION,
  migrateDatabase,
  SESSION_FORMAT_VERSION,
} from './schema';

export interface StudentStore {
  readonly database: Database;
  /** The named learner when stored, else the phone's active one, else the one saved last, else a new one. */
  load(learnerId?: string): StudentState;
  save(state: StudentState): void;
  /** Empties every table and starts with a new learner. */
  reset(): StudentState;
  /** Every learner of the phone, the one saved last first. */
  list(): LearnerSummary[];
  remove(learnerId: string): void;
  /** Leaves nothing readable of them in the file. When that fails, they are removed all the same. */
  wipeRemoved(): void;
  loadDevice(): DeviceSettings;
  saveDevice(device: DeviceSettings): void;
  /** Runs several of these operations as one: all of them are kept, or none. */
  together<Result>(task: () => Result): Result;
}

/** Opens and upgrades a connection of its own. */
export async function openStudentStore(openDatabase: OpenDatabase): Promise<StudentStore> {
  const database = await openDatabase('vamopimu-student.db');
  try {
    migrateDatabase(database);
  } catch (error) {
    database.closeSync();
    throw error;
  }
  return studentStore(database);
}

/** The operations on a database that is open and up to date. */
function studentStore(database: Database): StudentStore {
  /** The learner as last read or written: a record that is still the same object already stands in its row. */
  let stored: StudentState | undefined;
  /** What is stored about their skills, likewise. */
  let support: KnownSupport | undefined;
  let underWay = false;

  function together<Result>(task: () => Result): Result {
    if (underWay) return task();
    const before = { stored, support };
    let result: Result;
    underWay = true;
    try {
      database.withTransactionSync(() => {
        result = task();
      });
    } catch (error) {
      ({ stored, support } = before);
      throw error;
    } finally {
      underWay = false;
    }
    return result!;
  }

  const store: StudentStore = {
    database,
    together,
    load(requestedId) {
      const learnerId = learnerToOpen(storedLearnerIds(database), requestedId, store.loadDevice());
      if (learnerId === undefined) {
        const state = createInitialStudentState();
        store.save(state);
        return state;
      }
      stored = loadStudentState(database, learnerId);
      support = loadSupport(database, stored);
      return stored;
    },
    save(state) {
      together(() => {
        const same = stored?.learnerId === state.learnerId;
        saveStudentState(database, state, same ? stored : undefined);
        support = saveSupport(database, state, same ? support : undefined);
        stored = state;
      });
    },
    reset() {
      together(() => {
        database.execSync(EMPTY_EVERY_TABLE);
        stored = undefined;
      });
      const state = createInitialStudentState();
      store.save(state);
      return state;
    },
    list: () => database.getAllSync<SummaryRow>(SELECT_SUMMARIES).map(summaryFromRow),
    remove(learnerId) {
      together(() => {
        database.runSync('DELETE FROM learner_state WHERE learner_id = ?', [learnerId]);
        database.runSync('DELETE FROM device_state WHERE key = ?', [supportKey(learnerId)]);
        if (stored?.learnerId === learnerId) stored = undefined;
      });
    },
    wipeRemoved() {
      try {
        database.execSync('VACUUM');
        database.execSync('PRAGMA wal_checkpoint(TRUNCATE)');
      } catch {}
    },
    loadDevice() {
      const row = database.getFirstSync<{ value_json: string }>('SELECT value_json FROM device_state WHERE key = ?', [
        'device',
      ]);
      return row ? parse<DeviceSettings>(row.value_json, 'device settings') : {};
    },
    saveDevice(device) {
      upsert(database, 'device_state', { key: 'device' }, { value_json: JSON.stringify(device) });
    },
  };
  return store;
}

const EMPTY_EVERY_TABLE = `
DELETE FROM daily_reward_sessions;
DELETE FROM granted_session_rewards;
DELETE FROM sessions;
DELETE FROM class_progress;
DELETE FROM epigraph_state;
DELETE FROM learner_state;
DELETE FROM device_state;`;

function storedLearnerIds(database: Database): string[] {
  return database
    .getAllSync<{ learner_id: string }>('SELECT learner_id FROM learner_state ORDER BY updated_at DESC')
    .map((row) => row.learner_id);
}

/** `learnerIds` are those of the phone, the one saved last first. */
export function learnerToOpen(
  learnerIds: readonly string[],
  requestedId: string | undefined,
  { activeLearnerId }: DeviceSettings,
): string | undefined {
  return [requestedId, activeLearnerId].find((id) => id !== undefined && learnerIds.includes(id)) ?? learnerIds[0];
}

// Reading

type LearnerRow = Readonly<{
  learner_id: string;
  profile_json: string;
  onboarded: number;
  active_grade: SchoolGrade;
  crowns: number;
  last_learning_activity_json: string;
  game_progress_json: string;
  pimu_challenges_json: string;
  pimu_offer_json: string;
  sponsor_json: string;
  learning_path_json: string;
  notebook_json: string;
}>;

type RecordColumn = Extract<keyof LearnerRow, `${string}_json`>;

type SummaryRow = Pick<
  LearnerRow,
  'learner_id' | 'profile_json' | 'onboarded' | 'active_grade' | 'crowns' | 'learning_path_json'
>;

const SELECT_SUMMARIES = `SELECT learner_id, profile_json, onboarded, active_grade, crowns, learning_path_json
  FROM learner_state ORDER BY updated_at DESC`;

function loadStudentState(database: Database, learnerId: string): StudentState {
  const row = database.getFirstSync<LearnerRow>('SELECT * FROM learner_state WHERE learner_id = ?', [learnerId]);
  if (!row) throw new Error('The learner is not stored');
  return {
    learnerId: row.learner_id,
    profile: parse<LearnerProfile>(row.profile_json, 'learner profile'),
    onboarded: row.onboarded === 1,
    activeGrade: row.active_grade,
    crowns: row.crowns,
    gameProgress: withReadableGames(parse<GameProgress>(row.game_progress_json, 'game progress')),
    pimuChallenges: readableChallenges(parse(row.pimu_challenges_json, 'Pimu challenges')),
    pimuOffer: parse(row.pimu_offer_json, 'Pimu offer'),
    sessions: loadSessions(database, learnerId),
    ...loadLessons(database, learnerId),
    ...loadRewards(database, learnerId),
    lastLearningActivityByGrade: parse(row.last_learning_activity_json, 'last learning activities'),
    notebook: parse(row.notebook_json, 'notebook'),
    learningPath: normalizeLearningPathProgress(parse(row.learning_path_json, 'learning path')),
    ...(row.sponsor_json === 'null'
      ? {}
      : { sponsor: withCurrentOutbox(parse<SponsorLink>(row.sponsor_json, 'sponsor sync')) }),
  };
}

function loadLessons(
  database: Database,
  learnerId: string,
): Pick<StudentState, 'epigraphProgress' | 'epigraphActivities'> {
  const epigraphProgress: Record<string, EpigraphProgress & { classes: Record<string, ClassProgress> }> = {};
  const epigraphActivities: Record<string, EpigraphActivity> = {};

  for (const row of database.getAllSync<{
    epigraph_id: string;
    last_class_id: string | null;
    last_activity: EpigraphActivity['lastActivity'] | null;
    assessment_session_id: string | null;
    content_revision: number;
  }>(
    `SELECT epigraph_id, last_class_id, last_activity, assessment_session_id, content_revision
      FROM epigraph_state WHERE learner_id = ?`,
    [learnerId],
  )) {
    assertContentRevision(row.content_revision);
    if (row.last_class_id) epigraphProgress[row.epigraph_id] = { lastClassId: row.last_class_id, classes: {} };
    if (row.last_activity) {
      epigraphActivities[row.epigraph_id] = {
        lastActivity: row.last_activity,
        ...(row.assessment_session_id ? { assessmentSessionId: row.assessment_session_id } : {}),
      };
    }
  }

  for (const row of database.getAllSync<{
    epigraph_id: string;
    class_id: string;
    step_id: string;
    session_ids_json: string;
    completed_at: number | null;
    content_revision: number;
  }>(
    `SELECT epigraph_id, class_id, step_id, session_ids_json, completed_at, content_revision
      FROM class_progress WHERE learner_id = ?`,
    [learnerId],
  )) {
    assertContentRevision(row.content_revision);
    epigraphProgress[row.epigraph_id] ??= { lastClassId: row.class_id, classes: {} };
    epigraphProgress[row.epigraph_id]!.classes[row.class_id] = {
      stepId: row.step_id,
      sessionIds: parse(row.session_ids_json, 'class session IDs'),
      ...(row.completed_at ? { completedAt: row.completed_at } : {}),
    };
  }

  return { epigraphProgress, epigraphActivities };
}

type SessionRow = Readonly<{ session_id: string; session_format_version: number; session_json: string }>;

/** In the order in which they were created, which is how rows are numbered. Each is read when it is first looked into. */
function loadSessions(database: Database, learnerId: string): Record<string, ExerciseSession> {
  const rows = database.getAllSync<Omit<SessionRow, 'session_json'>>(
    'SELECT session_id, session_format_version FROM sessions WHERE learner_id = ? ORDER BY rowid',
    [learnerId],
  );
  return Object.fromEntries(
    rows.map(({ session_id: id, session_format_version: version }) => {
      assertSessionFormat(version);
      return [id, lateRecord({ id }, () => readSession(database, id))];
    }),
  );
}

function readSession(database: Database, sessionId: string): ExerciseSession {
  const row = database.getFirstSync<
    SessionRow &
      Readonly<{
        activity_kind: SessionKind;
        activity_id: string;
        grade_id: SchoolGrade;
        status: ExerciseSession['status'];
      }>
  >('SELECT * FROM sessions WHERE session_id = ?', [sessionId]);
  if (!row) throw new Error(`Session ${sessionId} is not stored`);
  // These stand in columns of their own, too, and are never missing there.
  const context = { kind: row.activity_kind, activityId: row.activity_id, grade: row.grade_id };
  try {
    const { config, ...stored } = readSessionSnapshot(row);
    const ownConfig = { ...config, context: { ...config?.context, ...context } };
    const session = { ...stored, id: sessionId, status: row.status, config: ownConfig };
    if (isUsable(session)) return session;
  } catch {
    // One damaged practice must not take all others away.
  }
  // Finished, without a question and without a result: whatever it was played for starts a new one.
  return {
    id: sessionId,
    config: { mode: 'guided', context },
    instances: [],
    index: 0,
    attempts: {},
    results: {},
    status: 'completed',
  };
}

/**
 * Whether it has what every other practice is chosen by: what is refused here is lost to the learner. A practice of the
 * path that lacks more, such as a drawing that this version knows, begins anew when it is opened.
 */
function isUsable({ config: { context }, instances, results }: ExerciseSession): boolean {
  const isText = (value: unknown) => typeof value === 'string';
  return (
    results instanceof Object &&
    instances.every(
      ({ exercise }) =>
        exercise.skills.every(isText) &&
        (!exercise.generation || (isText(exercise.generation.generatorId) && exercise.generation.params)) &&
        (context.kind === 'learning-path' || isKnownExercise(exercise)),
    )
  );
}

export function readSessionSnapshot(row: SessionRow): ExerciseSession {
  assertSessionFormat(row.session_format_version);
  return parse(row.session_json, `session ${row.session_id}`);
}

function loadRewards(
  database: Database,
  learnerId: string,
): Pick<StudentState, 'grantedSessionRewards' | 'dailyRewardSessions'> {
  const granted = database.getAllSync<{ reward_key: string }>(
    'SELECT reward_key FROM granted_session_rewards WHERE learner_id = ? ORDER BY rowid',
    [learnerId],
  );
  const daily = database.getAllSync<{ reward_key: string; session_id: string }>(
    'SELECT reward_key, session_id FROM daily_reward_sessions WHERE learner_id = ?',
    [learnerId],
  );
  return {
    grantedSessionRewards: granted.map((row) => row.reward_key),
    dailyRewardSessions: Object.fromEntries(daily.map((row) => [row.reward_key, row.session_id])),
  };
}

function summaryFromRow(row: SummaryRow): LearnerSummary {
  const { name, avatar, schoolGrade } = parse<LearnerProfile>(row.profile_json, 'learner profile');
  const practisedAt = lastPractisedAt(parse(row.learning_path_json, 'learning path'));
  return {
    learnerId: row.learner_id,
    name,
    avatar,
    schoolGrade,
    activeGrade: row.active_grade,
    crowns: row.crowns,
    onboarded: row.onboarded === 1,
    ...(practisedAt === undefined ? {} : { lastPractisedAt: practisedAt }),
  };
}

function parse<Value>(json: string, what: string): Value {
  try {
    return JSON.parse(json);
  } catch (cause) {
    throw new Error(`Invalid persisted ${what}`, { cause });
  }
}

// Which skills need support is found out by reading every session. It is kept, so that the map of a finished path can tell
// at the next start where to go on. Any later answer makes it unknown again.

const supportKey = (learnerId: string) => `support ${learnerId}`;

function loadSupport(database: Database, { learnerId, sessions }: StudentState): KnownSupport {
  const row = database.getFirstSync<{ value_json: string }>('SELECT value_json FROM device_state WHERE key = ?', [
    supportKey(learnerId),
  ]);
  if (row) rememberSupport(sessions, readSupport(row.value_json));
  return knownSupport(sessions);
}

function readSupport(json: string): KnownSupport {
  try {
    const support: KnownSupport = JSON.parse(json);
    if (Object.values(support).every((needed) => typeof needed === 'boolean')) return support;
  } catch {
    // It only saves time.
  }
  return NOTHING_KNOWN;
}

function saveSupport(
  database: Database,
  { learnerId, sessions }: StudentState,
  stored: KnownSupport | undefined,
): KnownSupport {
  const support = knownSupport(sessions);
  if (support === stored) return support;
  const key = supportKey(learnerId);
  if (support === NOTHING_KNOWN) database.runSync('DELETE FROM device_state WHERE key = ?', [key]);
  else upsert(database, 'device_state', { key }, { value_json: JSON.stringify(support) });
  return support;
}

// Writing

/** Writes a row: a new one, or the values of the one that is there. */
function upsert(
  database: Database,
  table: string,
  identity: Readonly<Record<string, SqlValue>>,
  values: Readonly<Record<string, SqlValue>>,
): void {
  const row = { ...identity, ...values };
  const columns = Object.keys(row);
  const replaced = Object.keys(values).map((column) => `${column} = excluded.${column}`);
  database.runSync(
    `INSERT INTO ${table} (${columns.join(', ')}) VALUES (${columns.map(() => '?').join(', ')})
      ON CONFLICT DO UPDATE SET ${replaced.join(', ')}`,
    Object.values(row),
  );
}

/** Rows whose record is the same object as in `stored` are left alone: a year of sessions must not slow down a tap. */
function saveStudentState(database: Database, state: StudentState, stored: StudentState | undefined): void {
  const savedAt = new Date().toISOString();
  saveLearner(database, state, stored, savedAt);
  saveLessons(database, state, stored);
  const newSessionIds = saveSessions(database, state, stored, savedAt);
  saveRewards(database, state, stored, newSessionIds, savedAt);
}

/** An answer changes none of the records, and the learning path alone can be ten times as long as its session. */
function saveLearner(database: Database, state: StudentState, stored: StudentState | undefined, savedAt: string): void {
  const records = learnerRecords(state);
  const storedRecords: Partial<typeof records> = stored ? learnerRecords(stored) : {};
  const columns = Object.keys(records) as RecordColumn[];
  const changed = columns.filter((column) => records[column] !== storedRecords[column]);
  const values: Record<string, SqlValue> = {
    onboarded: state.onboarded ? 1 : 0,
    active_grade: state.activeGrade,
    crowns: state.crowns,
    updated_at: savedAt,
    ...Object.fromEntries(changed.map((column) => [column, JSON.stringify(records[column])])),
  };
  if (!stored) {
    upsert(database, 'learner_state', { learner_id: state.learnerId }, values);
    return;
  }
  const assignments = Object.keys(values).map((column) => `${column} = ?`);
  database.runSync(`UPDATE learner_state SET ${assignments.join(', ')} WHERE learner_id = ?`, [
    ...Object.values(values),
    state.learnerId,
  ]);
}

/** What a row holds as JSON. A column that is read is written, too. */
function learnerRecords(state: StudentState): Record<RecordColumn, object | null> {
  return {
    profile_json: state.profile,
    last_learning_activity_json: state.lastLearningActivityByGrade,
    game_progress_json: state.gameProgress,
    pimu_challenges_json: state.pimuChallenges,
    pimu_offer_json: state.pimuOffer,
    sponsor_json: state.sponsor ?? null,
    learning_path_json: state.learningPath,
    notebook_json: state.notebook,
  };
}

function saveLessons(database: Database, state: StudentState, stored: StudentState | undefined): void {
  for (const epigraphId of Object.keys({ ...state.epigraphProgress, ...state.epigraphActivities })) {
    const progress = state.epigraphProgress[epigraphId];
    const activity = state.epigraphActivities[epigraphId];
    const storedProgress = stored?.epigraphProgress[epigraphId];
    if (stored && progress === storedProgress && activity === stored.epigraphActivities[epigraphId]) continue;

    const lessonId = { learner_id: state.learnerId, epigraph_id: epigraphId };
    upsert(database, 'epigraph_state', lessonId, {
      last_class_id: progress?.lastClassId ?? null,
      last_activity: activity?.lastActivity ?? null,
      assessment_session_id: activity?.assessmentSessionId ?? null,
      content_revision: CONTENT_REVISION,
    });
    for (const [classId, lesson] of Object.entries(progress?.classes ?? {})) {
      if (lesson === storedProgress?.classes[classId]) continue;
      upsert(
        database,
        'class_progress',
        { ...lessonId, class_id: classId },
        {
          step_id: lesson.stepId,
          session_ids_json: JSON.stringify(lesson.sessionIds),
          content_revision: CONTENT_REVISION,
          completed_at: lesson.completedAt ?? null,
        },
      );
    }
  }
}

/** Returns the ids of the sessions that had no row yet. */
function saveSessions(
  database: Database,
  state: StudentState,
  stored: StudentState | undefined,
  savedAt: string,
): string[] {
  const newSessionIds: string[] = [];
  const storedInOrder = Object.values(stored?.sessions ?? {});
  for (const [position, session] of Object.values(state.sessions).entries()) {
    if (session === storedInOrder[position]) continue; // nearly all of them, without looking any up
    const storedSession = stored?.sessions[session.id];
    // A session without questions stands for a row that could not be read, and may be readable for a later version.
    if (session === storedSession || session.instances.length === 0) continue;
    if (!storedSession) newSessionIds.push(session.id);
    const { kind, activityId, grade, activityDate } = session.config.context;
    upsert(
      database,
      'sessions',
      { session_id: session.id, learner_id: state.learnerId },
      {
        session_format_version: SESSION_FORMAT_VERSION,
        activity_kind: kind,
        activity_id: activityId,
        grade_id: grade,
        activity_date: activityDate ?? null,
        status: session.status,
        session_json: JSON.stringify(session),
        updated_at: savedAt,
      },
    );
  }
  return newSessionIds;
}

/** A reward whose session is gone has nothing to stand on and is left out. */
function saveRewards(
  database: Database,
  state: StudentState,
  stored: StudentState | undefined,
  newSessionIds: readonly string[],
  savedAt: string,
): void {
  const { grantedSessionRewards, dailyRewardSessions } = state;
  const unchanged =
    grantedSessionRewards === stored?.grantedSessionRewards && dailyRewardSessions === stored.dailyRewardSessions;
  if (unchanged && newSessionIds.length === 0) return;

  const sessionIds = Object.keys(state.sessions);
  const knownRewards = new Set(stored?.grantedSessionRewards);
  for (const rewardKey of grantedSessionRewards) {
    // A known reward already stands in its row, unless its session has only just arrived.
    const candidates = knownRewards.has(rewardKey) ? newSessionIds : sessionIds;
    const sessionId = candidates.find((id) => rewardKey.startsWith(`answer:${id}:`));
    const instanceId = sessionId && rewardKey.slice(`answer:${sessionId}:`.length);
    if (!sessionId || !instanceId) continue;
    database.runSync(
      `INSERT OR IGNORE INTO granted_session_rewards (learner_id, reward_key, session_id, instance_id, granted_at)
        VALUES (?, ?, ?, ?, ?)`,
      [state.learnerId, rewardKey, sessionId, instanceId, savedAt],
    );
  }

  for (const [rewardKey, sessionId] of Object.entries(dailyRewardSessions)) {
    const known = stored?.sessions[sessionId] && stored.dailyRewardSessions[rewardKey] === sessionId;
    if (known || !state.sessions[sessionId]) continue;
    upsert(
      database,
      'daily_reward_sessions',
      { learner_id: state.learnerId, reward_key: rewardKey },
      { session_id: sessionId, activity_date: activityDateFromRewardKey(rewardKey) },
    );
  }
}

/** The day at the end of a key such as "practice:2026-03-07". */
export function activityDateFromRewardKey(rewardKey: string): string {
  const day = rewardKey.slice(rewardKey.lastIndexOf(':') + 1);
  if (!/^\d{4}-\d{2}-\d{2}$/.test(day)) throw new Error(`Invalid daily reward key ${rewardKey}`);
  return day;
}
