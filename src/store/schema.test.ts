/*
 * Builds files as versions 1 to 9 of the schema leave them, each with something in it, and opens
 * them through the store to see that their contents arrive. The SQL is spelled out here instead of
 * being taken from `schema.ts`, so a changed step there does not change the old files along with
 * it. A second part breaks an upgrade off at one database call after another and starts again from
 * what was kept. The last test checks that a newer file is refused.
 */
import { describe, expect, test } from 'vitest';
import { openMemoryDatabase } from '@/platform/database-node';
import { faultyDatabase } from './database-fixtures';
import { migrateDatabase } from './schema';
import { openStudentStore } from './student-store';

/** The file as version 1 of the app left it. */
const version1 = `
CREATE TABLE learner_state (learner_id TEXT PRIMARY KEY NOT NULL, profile_json TEXT NOT NULL, onboarded INTEGER NOT NULL,
  active_grade INTEGER NOT NULL, crowns INTEGER NOT NULL, updated_at TEXT NOT NULL);
CREATE TABLE epigraph_state (learner_id TEXT NOT NULL, epigraph_id TEXT NOT NULL, last_class_id TEXT, last_activity TEXT,
  assessment_session_id TEXT, content_revision INTEGER NOT NULL, PRIMARY KEY (learner_id, epigraph_id),
  FOREIGN KEY (learner_id) REFERENCES learner_state(learner_id) ON DELETE CASCADE);
CREATE TABLE class_progress (learner_id TEXT NOT NULL, epigraph_id TEXT NOT NULL, class_id TEXT NOT NULL,
  step_id TEXT NOT NULL, session_ids_json TEXT NOT NULL, content_revision INTEGER NOT NULL,
  PRIMARY KEY (learner_id, epigraph_id, class_id), FOREIGN KEY (learner_id, epigraph_id)
  REFERENCES epigraph_state(learner_id, epigraph_id) ON DELETE CASCADE);
CREATE TABLE sessions (session_id TEXT PRIMARY KEY NOT NULL, learner_id TEXT NOT NULL,
  session_format_version INTEGER NOT NULL, activity_kind TEXT NOT NULL, activity_id TEXT NOT NULL,
  grade_id INTEGER NOT NULL, activity_date TEXT, status TEXT NOT NULL, session_json TEXT NOT NULL, updated_at TEXT NOT NULL,
  FOREIGN KEY (learner_id) REFERENCES learner_state(learner_id) ON DELETE CASCADE);
CREATE TABLE granted_session_rewards (learner_id TEXT NOT NULL, reward_key TEXT NOT NULL, session_id TEXT NOT NULL,
  instance_id TEXT NOT NULL, granted_at TEXT NOT NULL, PRIMARY KEY (learner_id, reward_key),
  FOREIGN KEY (learner_id) REFERENCES learner_state(learner_id) ON DELETE CASCADE,
  FOREIGN KEY (session_id) REFERENCES sessions(session_id) ON DELETE CASCADE);
CREATE TABLE daily_reward_sessions (learner_id TEXT NOT NULL, reward_key TEXT NOT NULL, session_id TEXT NOT NULL,
  activity_date TEXT NOT NULL, PRIMARY KEY (learner_id, reward_key),
  FOREIGN KEY (learner_id) REFERENCES learner_state(learner_id) ON DELETE CASCADE,
  FOREIGN KEY (session_id) REFERENCES sessions(session_id) ON DELETE CASCADE);
INSERT INTO learner_state VALUES ('lia', '{"name":"Lía","age":"","schoolGrade":3,"avatar":"girl_hero"}', 1, 3, 27,
  '2025-05-01T10:00:00.000Z');
INSERT INTO epigraph_state VALUES ('lia', 'sumas', NULL, NULL, NULL, 1);
INSERT INTO class_progress VALUES ('lia', 'sumas', 'clase-1', 'paso-2', '{"paso-1":"s1"}', 1);
INSERT INTO sessions VALUES ('s1', 'lia', 1, 'epigraph', 'sumas/paso-1', 3, NULL, 'completed', '{"id":"s1"}', '2025-05-01');
INSERT INTO granted_session_rewards VALUES ('lia', 'answer:s1:s1:0', 's1', 's1:0', '2025-05-01');
INSERT INTO daily_reward_sessions VALUES ('lia', 'practice:2025-05-01', 's1', '2025-05-01');
PRAGMA user_version = 1;`;

/** What each later version added to the file, with something in it. */
const additions = [
  `ALTER TABLE learner_state ADD COLUMN last_learning_activity_json TEXT NOT NULL DEFAULT '{}';
   UPDATE learner_state SET last_learning_activity_json = '{"3":{"kind":"explore"}}'`,
  `ALTER TABLE learner_state ADD COLUMN game_progress_json TEXT NOT NULL DEFAULT '{}';
   UPDATE learner_state SET game_progress_json = '{"completedRuns":{"memory":2}}'`,
  `ALTER TABLE learner_state ADD COLUMN sponsor_json TEXT NOT NULL DEFAULT 'null';
   ALTER TABLE class_progress ADD COLUMN completed_at INTEGER; UPDATE class_progress SET completed_at = 1746000000000`,
  `ALTER TABLE learner_state ADD COLUMN pimu_challenges_json TEXT NOT NULL DEFAULT '{}';
   UPDATE learner_state SET pimu_challenges_json = '{"pimu-memory":{"id":"pimu-memory","status":"completed"}}'`,
  `ALTER TABLE learner_state ADD COLUMN pimu_offer_json TEXT NOT NULL DEFAULT '{"homeVisitsSinceOffer":0}';
   UPDATE learner_state SET pimu_offer_json = '{"homeVisitsSinceOffer":0,"lastShownAt":5}'`,
  `ALTER TABLE learner_state ADD COLUMN learning_path_json TEXT NOT NULL DEFAULT '{}';
   UPDATE learner_state SET learning_path_json = '{"passedAt":{"node":7}}'`,
  `ALTER TABLE learner_state ADD COLUMN notebook_json TEXT NOT NULL DEFAULT '{}';
   UPDATE learner_state SET notebook_json = '{"tema/hoja":{"seed":"a","answers":{}}}'`,
  `CREATE TABLE device_state (key TEXT PRIMARY KEY NOT NULL, value_json TEXT NOT NULL);
   INSERT INTO device_state VALUES ('device', '{"activeLearnerId":"lia"}')`,
];

/**
 * The first addition leads to version 2, hence `index + 2`. Version 3 is the first file plus two
 * additions and ends with `user_version = 3`; version 1 takes none.
 */
const fileOfVersion = (version: number) =>
  [
    version1,
    ...additions.slice(0, version - 1).map((sql, index) => `${sql}; PRAGMA user_version = ${index + 2};`),
  ].join('\n');

describe('a file of an older version', () => {
  // The last number is the count of additions plus one. A new step in the schema needs an entry in
  // `additions` and a number here, or files of the version before it go untested.
  test.each([1, 2, 3, 4, 5, 6, 7, 8, 9])('%i opens with everything that was in it', async (version) => {
    const database = await openMemoryDatabase();
    database.execSync(fileOfVersion(version));
    const store = await openStudentStore(async () => database);

    // Gives the value from the version that added it onwards, and before that what the column's
    // default reads as: `since(3, x, {})` is `{}` for version 2 and `x` for version 3.
    const since = (added: number, value: unknown, empty: unknown) => (version >= added ? value : empty);
    // Files before version 9 have no record of an active learner, and Lía must be found all the
    // same.
    const lia = store.load();
    // The JSON of `s1` holds nothing but its id, so it is read as an empty, finished practice.
    // That is why no more than the id is asked for.
    expect(lia).toMatchObject({
      learnerId: 'lia',
      profile: { name: 'Lía', schoolGrade: 3, avatar: 'girl_hero' },
      onboarded: true,
      activeGrade: 3,
      crowns: 27,
      sessions: { s1: { id: 's1' } },
      grantedSessionRewards: ['answer:s1:s1:0'],
      dailyRewardSessions: { 'practice:2025-05-01': 's1' },
    });
    const lesson = { stepId: 'paso-2', sessionIds: { 'paso-1': 's1' } };
    // The epigraph row has no last class, so `clase-1` comes from the class row. The time of
    // completion exists from version 4 on.
    expect(lia.epigraphProgress).toEqual({
      sumas: {
        lastClassId: 'clase-1',
        classes: { 'clase-1': { ...lesson, ...(version < 4 ? {} : { completedAt: 1746000000000 }) } },
      },
    });
    expect(lia.epigraphActivities).toEqual({});
    expect(lia.lastLearningActivityByGrade).toEqual(since(2, { 3: { kind: 'explore' } }, {}));
    expect(lia.gameProgress).toEqual(since(3, { completedRuns: { memory: 2 } }, {}));
    // The column's default is the text `null`, which must load as no key at all.
    expect(lia).not.toHaveProperty('sponsor');
    expect(Object.keys(lia.pimuChallenges)).toEqual(since(5, ['pimu-memory'], []));
    expect(lia.pimuOffer.lastShownAt).toBe(since(6, 5, undefined));
    expect(lia.learningPath.passedAt).toEqual(since(7, { node: 7 }, {}));
    expect(Object.keys(lia.notebook)).toEqual(since(8, ['tema/hoja'], []));
    expect(store.loadDevice()).toEqual(since(9, { activeLearnerId: 'lia' }, {}));

    // Saving what was just loaded must change nothing, so the round trip runs on upgraded files as
    // well as on the one that needs no upgrade.
    store.save(lia);
    expect(store.load()).toEqual(lia);
  });

  test('survives an upgrade that fails at any point, and the next start finishes it', async () => {
    // Lets the first call fail, then the second, and so on, each time on a fresh file. The loop
    // ends with the first opening that gets through, when `k` has passed the last call.
    for (let k = 1, failed = true; failed; k += 1) {
      const database = await faultyDatabase();
      database.execSync(version1);
      // Set after the old file is written, so the calls counted are those of the opening. An
      // upgrade step takes three: the start of its transaction, its SQL and its commit.
      database.failAt(k);
      const opening = openStudentStore(async () => database);
      failed = await opening.then(
        () => false,
        () => true,
      );
      // The opening must fail exactly when the planned failure struck: it may neither swallow that
      // error nor fail for another reason.
      expect(database.heal()).toBe(failed);
      // Starts again from the bytes kept at the break. Steps that were committed are skipped, and
      // the others run now.
      expect((await database.restart()).load()).toMatchObject({ learnerId: 'lia', crowns: 27 });
      // Keeps the loop from running for ever if the opening never succeeds.
      expect(k).toBeLessThan(100);
    }
  });
});

test('a file of a newer version is refused and left as it is', async () => {
  const database = await openMemoryDatabase();
  // One above the current version; this number and the one in the message have to grow with the
  // next step.
  database.execSync('CREATE TABLE future (id); PRAGMA user_version = 10');
  expect(() => migrateDatabase(database)).toThrow('Unsupported VamoPimu database version 10');
  // Finding just the one table shows that the refusal came before any step had created its own.
  expect(database.getAllSync('SELECT name FROM sqlite_master')).toEqual([{ name: 'future' }]);
});
