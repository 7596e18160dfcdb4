/** Writes a learner into the rows of the learner database: only what has changed. */
import type { StudentState } from '@/learning/learner/student-state';
import type { Database, SqlValue } from '@/platform/database-types';
import type { RecordColumn } from './read-learner';
import { CONTENT_REVISION, SESSION_FORMAT_VERSION } from './schema';
import { upsert } from './upsert';

/** Rows whose record is the same object as in `stored` are left alone: a year of sessions must not slow down a tap. */
export function saveStudentState(database: Database, state: StudentState, stored: StudentState | undefined): void {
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
