/** Reads a learner from the rows of the learner database. What cannot be read of one practice takes no other away. */
import { isKnownExercise } from '@/exercises/core/record/exercise-evaluation';
import type { SchoolGrade } from '@/exercises/core/record/school-grade';
import { readableChallenges, withReadableGames } from '@/games/readable-games';
import { type SponsorLink, withCurrentOutbox } from '@/learning/learner/family-records';
import type { GameProgress } from '@/learning/learner/game-records';
import type { ClassProgress, EpigraphActivity, EpigraphProgress } from '@/learning/learner/lesson-records';
import {
  type LearnerProfile,
  type LearnerSummary,
  lastPractisedAt,
  type StudentState,
} from '@/learning/learner/student-state';
import { normalizeLearningPathProgress } from '@/learning/path/learning-path-progress';
import type { ExerciseSession, SessionKind } from '@/learning/session/session-machine';
import type { Database } from '@/platform/database-types';
import { lateRecord } from './late-record';
import { assertContentRevision, assertSessionFormat } from './schema';

/**
 * Mirrors the columns of `learner_state` that are read here. The database does not check these
 * types, so a column changed in the schema must be changed here by hand. `RecordColumn` goes by
 * the ending `_json`, which a new JSON column must therefore have.
 */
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

/** What a row holds as JSON. */
export type RecordColumn = Extract<keyof LearnerRow, `${string}_json`>;

/**
 * Must name the same columns as `SELECT_SUMMARIES`; a column missing from the query would be
 * `undefined` at run time without a type error.
 */
type SummaryRow = Pick<
  LearnerRow,
  'learner_id' | 'profile_json' | 'onboarded' | 'active_grade' | 'crowns' | 'learning_path_json'
>;

/**
 * `updated_at` is text, so the latest comes first as long as times are written in a form that
 * sorts like time, such as `2025-05-01T10:00:00.000Z`.
 */
const SELECT_SUMMARIES = `SELECT learner_id, profile_json, onboarded, active_grade, crowns, learning_path_json
  FROM learner_state ORDER BY updated_at DESC`;

/** Every learner of the phone, the one saved last first. */
export function loadSummaries(database: Database): LearnerSummary[] {
  return database.getAllSync<SummaryRow>(SELECT_SUMMARIES).map(summaryFromRow);
}

/**
 * Practices are listed here but not read yet. Unlike a damaged practice, a learner column that is
 * no JSON ends the load with an error that names it.
 */
export function loadStudentState(database: Database, learnerId: string): StudentState {
  const row = database.getFirstSync<LearnerRow>('SELECT * FROM learner_state WHERE learner_id = ?', [learnerId]);
  if (!row) throw new Error('The learner is not stored');
  // `sponsor_json` holds the text `null` while no family is linked. The key `sponsor` is then left
  // out altogether instead of being set to `null`.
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

/**
 * Puts lessons together from two tables in a fixed order: `epigraph_state` first, as it knows the
 * last class, then `class_progress`, which fills in the classes.
 */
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
    // A row without a last class makes no entry yet; the second loop makes one if there is
    // progress in a class.
    if (row.last_class_id) epigraphProgress[row.epigraph_id] = { lastClassId: row.last_class_id, classes: {} };
    // The assessment session counts only together with a last activity; without one, the row
    // leaves nothing in `epigraphActivities`.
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
    // Without a last class from the first loop, the first class read stands in for it: a lone row
    // for `clase-1` gives `lastClassId: 'clase-1'`. An entry that exists keeps its own last class.
    epigraphProgress[row.epigraph_id] ??= { lastClassId: row.class_id, classes: {} };
    // `completed_at` is `null` for an unfinished class and for rows older than that column. The
    // key is then left out, so whoever reads it need not tell `null` from missing.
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
  // Leaves out `session_json`, so the start does not load the text of old practices.
  const rows = database.getAllSync<Omit<SessionRow, 'session_json'>>(
    'SELECT session_id, session_format_version FROM sessions WHERE learner_id = ? ORDER BY rowid',
    [learnerId],
  );
  // The object keeps the row order because its keys are texts. Ids that look like whole numbers,
  // such as `7`, would be moved to the front by JavaScript.
  return Object.fromEntries(
    rows.map(({ session_id: id, session_format_version: version }) => {
      // Checked while listing, outside the `try` of `readSession`. A format that this code cannot
      // read thus stops the load, where it would otherwise pass for damage and turn into an empty
      // practice.
      assertSessionFormat(version);
      // Asking for `id` needs no query. Anything else queries the database at that later time, so
      // the connection must still be open then.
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
  // Stands before the `try` on purpose of order: a missing row is an error for the caller, not a
  // damaged practice to be replaced.
  if (!row) throw new Error(`Session ${sessionId} is not stored`);
  // These stand in columns of their own, too, and are never missing there.
  const context = { kind: row.activity_kind, activityId: row.activity_id, grade: row.grade_id };
  // Covers parsing, the merge with the columns and `isUsable`, which may itself throw on missing
  // parts. All of these lead to the same empty practice below.
  try {
    const { config, ...stored } = readSessionSnapshot(row);
    // The columns are spread last and win over the JSON. Spreading a missing `config` adds
    // nothing, so such a practice still gets its context, though no `mode`.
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
  // A missing part may also throw here, as `instances.every` does without `instances`;
  // `readSession` takes that for a refusal. An exercise without `generation` passes, but a
  // `generation` without `params` does not. Outside the learning path the exercise must also be a
  // known one.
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

/**
 * Gives the JSON as it was stored, without the repairs of `readSession`, and throws on a wrong
 * format or broken text. Nothing checks that the result has the shape of its type.
 */
export function readSessionSnapshot(row: SessionRow): ExerciseSession {
  assertSessionFormat(row.session_format_version);
  return parse(row.session_json, `session ${row.session_id}`);
}

function loadRewards(
  database: Database,
  learnerId: string,
): Pick<StudentState, 'grantedSessionRewards' | 'dailyRewardSessions'> {
  // Sorted by row number, so the keys come in the order in which their rows were added.
  const granted = database.getAllSync<{ reward_key: string }>(
    'SELECT reward_key FROM granted_session_rewards WHERE learner_id = ? ORDER BY rowid',
    [learnerId],
  );
  const daily = database.getAllSync<{ reward_key: string; session_id: string }>(
    'SELECT reward_key, session_id FROM daily_reward_sessions WHERE learner_id = ?',
    [learnerId],
  );
  // The primary key of learner and reward key rules out two daily rows with the same key, so no
  // entry overwrites another.
  return {
    grantedSessionRewards: granted.map((row) => row.reward_key),
    dailyRewardSessions: Object.fromEntries(daily.map((row) => [row.reward_key, row.session_id])),
  };
}

/**
 * Works from the learner row alone, so listing learners costs the same however much they have
 * practised. `lastPractisedAt` is left out for a learning path that yields no time.
 */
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

/**
 * `Value` is the caller's promise and is not checked: `null` or `{}` pass as whatever type was
 * asked for.
 */
export function parse<Value>(json: string, what: string): Value {
  try {
    return JSON.parse(json);
  } catch (cause) {
    // `what` tells which record is broken, as in `Invalid persisted notebook`, and `cause` keeps
    // the parser's own error.
    throw new Error(`Invalid persisted ${what}`, { cause });
  }
}
