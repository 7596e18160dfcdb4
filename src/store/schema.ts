/** The tables of the learner database, and the steps that bring an older file up to them without losing a row. */
import type { Database } from '@/platform/database-types';

/** Revision of the lesson ids in epigraph_state and class_progress. */
export const CONTENT_REVISION = 1;
/**
 * Written beside each session. Raising it makes `assertSessionFormat` refuse the rows already
 * stored until something converts them.
 */
export const SESSION_FORMAT_VERSION = 1;

/**
 * Deleting a learner takes the rows of the other tables along, and deleting a session takes its
 * rewards. A class row needs its epigraph row to exist first, since it refers to it.
 */
const TABLES_OF_VERSION_1 = `
CREATE TABLE learner_state (
  learner_id TEXT PRIMARY KEY NOT NULL,
  profile_json TEXT NOT NULL,
  onboarded INTEGER NOT NULL,
  active_grade INTEGER NOT NULL,
  crowns INTEGER NOT NULL,
  updated_at TEXT NOT NULL
);
CREATE TABLE epigraph_state (
  learner_id TEXT NOT NULL,
  epigraph_id TEXT NOT NULL,
  last_class_id TEXT,
  last_activity TEXT,
  assessment_session_id TEXT,
  content_revision INTEGER NOT NULL,
  PRIMARY KEY (learner_id, epigraph_id),
  FOREIGN KEY (learner_id) REFERENCES learner_state(learner_id) ON DELETE CASCADE
);
CREATE TABLE class_progress (
  learner_id TEXT NOT NULL,
  epigraph_id TEXT NOT NULL,
  class_id TEXT NOT NULL,
  step_id TEXT NOT NULL,
  session_ids_json TEXT NOT NULL,
  content_revision INTEGER NOT NULL,
  PRIMARY KEY (learner_id, epigraph_id, class_id),
  FOREIGN KEY (learner_id, epigraph_id)
    REFERENCES epigraph_state(learner_id, epigraph_id) ON DELETE CASCADE
);
CREATE TABLE sessions (
  session_id TEXT PRIMARY KEY NOT NULL,
  learner_id TEXT NOT NULL,
  session_format_version INTEGER NOT NULL,
  activity_kind TEXT NOT NULL,
  activity_id TEXT NOT NULL,
  grade_id INTEGER NOT NULL,
  activity_date TEXT,
  status TEXT NOT NULL,
  session_json TEXT NOT NULL,
  updated_at TEXT NOT NULL,
  FOREIGN KEY (learner_id) REFERENCES learner_state(learner_id) ON DELETE CASCADE
);
CREATE TABLE granted_session_rewards (
  learner_id TEXT NOT NULL,
  reward_key TEXT NOT NULL,
  session_id TEXT NOT NULL,
  instance_id TEXT NOT NULL,
  granted_at TEXT NOT NULL,
  PRIMARY KEY (learner_id, reward_key),
  FOREIGN KEY (learner_id) REFERENCES learner_state(learner_id) ON DELETE CASCADE,
  FOREIGN KEY (session_id) REFERENCES sessions(session_id) ON DELETE CASCADE
);
CREATE TABLE daily_reward_sessions (
  learner_id TEXT NOT NULL,
  reward_key TEXT NOT NULL,
  session_id TEXT NOT NULL,
  activity_date TEXT NOT NULL,
  PRIMARY KEY (learner_id, reward_key),
  FOREIGN KEY (learner_id) REFERENCES learner_state(learner_id) ON DELETE CASCADE,
  FOREIGN KEY (session_id) REFERENCES sessions(session_id) ON DELETE CASCADE
);`;

/** Step n leads from version n - 1 to version n. A released step never changes: files out there have run it. */
const STEPS = [
  TABLES_OF_VERSION_1,
  "ALTER TABLE learner_state ADD COLUMN last_learning_activity_json TEXT NOT NULL DEFAULT '{}';",
  "ALTER TABLE learner_state ADD COLUMN game_progress_json TEXT NOT NULL DEFAULT '{}';",
  `ALTER TABLE learner_state ADD COLUMN sponsor_json TEXT NOT NULL DEFAULT 'null';
   ALTER TABLE class_progress ADD COLUMN completed_at INTEGER;`,
  "ALTER TABLE learner_state ADD COLUMN pimu_challenges_json TEXT NOT NULL DEFAULT '{}';",
  `ALTER TABLE learner_state ADD COLUMN pimu_offer_json TEXT NOT NULL DEFAULT '{"homeVisitsSinceOffer":0}';`,
  "ALTER TABLE learner_state ADD COLUMN learning_path_json TEXT NOT NULL DEFAULT '{}';",
  "ALTER TABLE learner_state ADD COLUMN notebook_json TEXT NOT NULL DEFAULT '{}';",
  'CREATE TABLE IF NOT EXISTS device_state (key TEXT PRIMARY KEY NOT NULL, value_json TEXT NOT NULL);',
];

/**
 * Follows from the list, so adding a step at its end raises the version; nine steps make version
 * 9.
 */
export const DATABASE_VERSION = STEPS.length;

/**
 * Prepares a connection that has just been opened. Each missing step is one transaction with its version number, so an
 * upgrade that was cut short goes on from its last whole step.
 */
export function migrateDatabase(database: Database): void {
  // SQLite keeps this setting per connection and ignores a change inside a transaction, so it is
  // made here, before the steps. Without it the `ON DELETE CASCADE` rules might do nothing.
  database.execSync('PRAGMA foreign_keys = ON');
  // A new, empty file reports 0 and so runs the steps from the first one on.
  const found = database.getFirstSync<{ user_version: number }>('PRAGMA user_version')?.user_version ?? 0;
  // Refused before any table is touched, so a newer app can still open the file afterwards.
  if (found > DATABASE_VERSION) throw new Error(`Unsupported VamoPimu database version ${found}`);

  for (const [index, statements] of STEPS.entries()) {
    const version = index + 1;
    // A file at version 7 skips the first seven steps and runs the eighth and ninth.
    if (version <= found) continue;
    // The version number is set inside the same transaction. Set apart, a break between the two
    // would run the step again, and adding a column twice is an error.
    database.withTransactionSync(() => database.execSync(`${statements} PRAGMA user_version = ${version};`));
  }
}

/**
 * Asks for the exact revision, since stored lesson ids are used as they are and nothing here
 * translates them.
 */
export function assertContentRevision(revision: number): void {
  if (revision !== CONTENT_REVISION) throw new Error(`Missing content migration from revision ${revision}`);
}

/**
 * Two messages for two cases: with 1 as the current format, 2 is unsupported because a newer app
 * wrote it, while 0 lacks a migration. `loadSessions` calls this for each row before reading any
 * practice.
 */
export function assertSessionFormat(version: number): void {
  if (version > SESSION_FORMAT_VERSION) throw new Error(`Unsupported session format ${version}`);
  if (version !== SESSION_FORMAT_VERSION) throw new Error(`Missing migration for session format ${version}`);
}
