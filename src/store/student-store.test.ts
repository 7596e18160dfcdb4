/*
 * Exercises the learner store through its public operations on a real SQL database, with damage,
 * failures and restarts in between. Each test opens a database of its own, saves learners, and
 * then compares either what a restarted store loads or the raw rows of every table. The restart
 * matters because a running store remembers the records it last read or wrote, and only a new one
 * shows what really stands in the rows. The sample learner is shared by the tests, so changes to
 * it are made on copies.
 */
import { describe, expect, test } from 'vitest';
import {
  actionFor,
  learnerWith,
  sessionConfig,
  withFirstAnswers,
  yesNoSession,
} from '@/learning/learner/session-fixtures';
import { createInitialStudentState, type StudentState } from '@/learning/learner/student-state';
import { nodeNeedsSupport } from '@/learning/practice/skill-evidence';
import { transitionSession } from '@/learning/session/session-machine';
import { openMemoryDatabase } from '@/platform/database-node';
import type { Database } from '@/platform/database-types';
import { faultyDatabase } from './database-fixtures';
import { readSessionSnapshot } from './read-learner';
import { learnerToOpen, openStudentStore } from './student-store';

/**
 * The opener ignores the name it is given and hands over this very database, so a test can damage
 * rows or make writes fail underneath the running store.
 */
async function openStore() {
  const database = await faultyDatabase();
  return { database, store: await openStudentStore(async () => database) };
}

/**
 * The date is the one in the sample learner's daily reward key, `practice:2026-03-07`.
 */
const practice = sessionConfig('scored', { kind: 'practice', activityDate: '2026-03-07' });

/** A learner with something in every table. */
const lia: StudentState = {
  ...learnerWith(yesNoSession('z', practice), yesNoSession('a', sessionConfig('guided', { kind: 'epigraph' }))),
  profile: { name: 'Lía "la rápida"', age: '', schoolGrade: 3, avatar: 'girl_hero' },
  onboarded: true,
  activeGrade: 3,
  crowns: 27,
  epigraphProgress: {
    sumas: {
      lastClassId: 'clase-2',
      classes: {
        'clase-1': { stepId: 'fin', sessionIds: { 'paso-1': 'z' }, completedAt: 5 },
        'clase-2': { stepId: 'paso-1', sessionIds: {} },
      },
    },
  },
  epigraphActivities: { restas: { lastActivity: 'assessment', assessmentSessionId: 'a' } },
  grantedSessionRewards: ['answer:z:z:1', 'answer:z:z:0'],
  dailyRewardSessions: { 'practice:2026-03-07': 'z' },
};

/** Everything in the file, apart from the times at which rows were written. */
function contents(database: Database) {
  // The table names come from the database itself, so a table added to the schema is compared
  // without any change here.
  const tables = database.getAllSync<{ name: string }>("SELECT name FROM sqlite_master WHERE type = 'table'");
  // Blank times replace the real ones because two stores write at different moments. Sorting the
  // rows as text keeps the order of insertion from counting as a difference.
  return tables.map(({ name }) =>
    database
      .getAllSync<object>(`SELECT * FROM ${name}`)
      .map((row) => JSON.stringify({ ...row, updated_at: '', granted_at: '' }))
      .sort(),
  );
}

/**
 * Gives a new state in which only the session map and this one session are replaced. The other
 * records remain the same objects, and that identity is how a save tells what it may leave alone.
 * The session must exist in the state.
 */
function answered(state: StudentState, sessionId: string): StudentState {
  const session = state.sessions[sessionId]!;
  return {
    ...state,
    sessions: { ...state.sessions, [sessionId]: transitionSession(session, actionFor(session, 'yes'), 0) },
  };
}

test('a learner comes back as they were saved, their sessions in the order in which they began', async () => {
  const { database, store } = await openStore();
  store.save(createInitialStudentState('sibling'));
  store.save(lia);
  const loaded = (await database.restart()).load('learner');
  expect(loaded).toEqual(lia);
  // `toEqual` ignores the order of keys, so the order needs a check of its own. With `z` begun
  // before `a`, sorting by id would be noticed.
  expect(Object.keys(loaded.sessions)).toEqual(['z', 'a']);
  expect(loaded.grantedSessionRewards).toEqual(lia.grantedSessionRewards);
});

test('a start reads no session, not even to tell which skills need support, until there is a new one', async () => {
  const { database, store } = await openStore();
  const state = learnerWith(withFirstAnswers(yesNoSession('a', sessionConfig('scored')), [false, false]));
  const node = { skills: ['math.grade2.numbers-to-100'] };
  expect(nodeNeedsSupport(state.sessions, node)).toBe(true);
  store.save(state);
  // From here on no session can be parsed, so a correct answer after the restart can only come
  // from what was stored about the skills beside the sessions.
  database.runSync("UPDATE sessions SET session_json = 'damaged'");

  const restarted = await database.restart();
  const { sessions, ...learner } = restarted.load();
  expect(nodeNeedsSupport(sessions, node)).toBe(true);
  // A new session makes the kept verdict out of date, and the sessions themselves have to be
  // consulted. The damaged one contributes no wrong answers and `late` has no answers yet, so the
  // need for support is gone.
  restarted.save({ ...learner, sessions: { ...sessions, late: yesNoSession('late', practice) } });
  expect(nodeNeedsSupport(restarted.load().sessions, node)).toBe(false);
});

// The second value is an SQL expression. The first case leaves JSON that ends after 99 characters;
// the second leaves valid JSON whose content is not accepted, so both parsing and checking are
// covered.
test.each([
  ['cut short', 'substr(session_json, 1, 99)'],
  ['with a question of an unknown kind', `replace(session_json, '"multiple-choice"', '"hologram"')`],
])('a practice %s counts as finished without questions, and its row stays as it is', async (_, damaged) => {
  const { database, store } = await openStore();
  store.save(createInitialStudentState('sibling'));
  store.save(lia);
  database.execSync(`UPDATE sessions SET session_json = ${damaged} WHERE session_id = 'a'`);
  const rowIn = (file: Database) => file.getFirstSync<object>("SELECT * FROM sessions WHERE session_id = 'a'");
  const before = rowIn(database);

  const restarted = await database.restart();
  const loaded = restarted.load('learner');
  expect(loaded.sessions.z).toEqual(lia.sessions.z);
  expect(loaded.sessions.a).toMatchObject({ id: 'a', status: 'completed', instances: [], results: {} });
  expect(loaded.sessions.a?.config).toEqual(lia.sessions.a?.config);
  // Loading the sibling makes the store forget this learner's records, so the save that follows
  // compares with nothing and would write every session. Only the rule that a session without
  // questions is skipped then protects the damaged row.
  restarted.load('sibling');
  restarted.save(loaded);
  expect(rowIn(restarted.database)).toEqual(before);
});

// The reader itself throws and names the session, while loading a whole learner, as tested above,
// puts a finished session without questions in its place.
test('a stored session that does not parse is refused', () => {
  const row = { session_id: 'a', session_format_version: 1, session_json: '{' };
  expect(() => readSessionSnapshot(row)).toThrow('Invalid persisted session a');
});

test('an empty phone gets its first learner, who is stored at once', async () => {
  const { store } = await openStore();
  const first = store.load();
  expect(store.list()).toMatchObject([{ learnerId: first.learnerId, onboarded: false }]);
});

// The ids are given with the learner saved last in front, hence `a` as the last resort. In the
// second case `gone` is not among the ids, so the search moves on to the active `c`.
test.each([
  ['the one asked for', 'b', 'c', 'b'],
  ['the active one when the one asked for is gone', 'gone', 'c', 'c'],
  ['the one saved last when the active one is gone too', undefined, 'gone', 'a'],
])('opens %s', (_, requestedId, activeLearnerId, opened) => {
  expect(learnerToOpen(['a', 'b', 'c'], requestedId, { activeLearnerId })).toBe(opened);
});

describe('a save', () => {
  test('writes only what changed, and leaves the file as if it had written everything', async () => {
    const { database, store } = await openStore();
    store.save(lia);
    // The changes build on one another. The rewards for `late` come before their session and are
    // left out at first; when the session arrives, the save must go back to rewards it already
    // knows. `answer:late:late:0` then yields session `late` and instance `late:0`.
    const changes: ((state: StudentState) => StudentState)[] = [
      (state) => answered(state, 'a'),
      (state) => ({ ...state, crowns: 28, learningPath: { ...state.learningPath, nodeCrowns: { step: 1 } } }),
      (state) => ({ ...state, grantedSessionRewards: [...state.grantedSessionRewards, 'answer:late:late:0'] }),
      (state) => ({ ...state, dailyRewardSessions: { ...state.dailyRewardSessions, 'practice:2026-03-08': 'late' } }),
      (state) => ({ ...state, sessions: { ...state.sessions, late: yesNoSession('late', practice) } }),
      (state) => ({ ...state, epigraphActivities: { sumas: { lastActivity: 'learning' } } }),
      (state) => ({
        ...state,
        epigraphProgress: { ...state.epigraphProgress, 'otra-clase': { lastClassId: 'x', classes: {} } },
      }),
    ];
    let state = lia;
    for (const change of changes) {
      state = change(state);
      store.save(state);

      // The comparison file also starts from the first state, because saving a learner deletes no
      // lesson rows: `restas`, dropped by one of the changes, keeps its row in both files.
      const rewritten = await openStore();
      rewritten.store.save(lia);
      rewritten.store.save(createInitialStudentState('someone else')); // nothing is known to be stored after this
      // Takes the extra learner out again, since their rows would make the two files differ.
      rewritten.store.remove('someone else');
      rewritten.store.save(state);
      expect(contents(database)).toEqual(contents(rewritten.database));
    }

    // These marks are made behind the store's back. It still takes its remembered records for what
    // stands in the rows, so a mark survives exactly where the next save does not write.
    database.runSync("UPDATE sessions SET updated_at = 'untouched'");
    database.runSync("UPDATE learner_state SET learning_path_json = 'untouched'");
    store.save(answered(state, 'late'));
    expect(database.getAllSync('SELECT learning_path_json FROM learner_state')).toEqual([
      { learning_path_json: 'untouched' },
    ]);
    expect(database.getAllSync("SELECT session_id FROM sessions WHERE updated_at <> 'untouched'")).toEqual([
      { session_id: 'late' },
    ]);
  });

  test('that fails keeps the last one whole, and the next try works', async () => {
    const next = answered({ ...lia, crowns: 28 }, 'a');
    // Moves the failure one step further on each pass, until `heal()` reports that none occurred.
    // That last pass is the one in which the first save must have succeeded.
    for (let k = 1, failed = true; failed; k += 1) {
      const { database, store } = await openStore();
      store.save(lia);
      database.failAt(k);
      try {
        store.save(next);
      } catch {}
      failed = database.heal();
      expect((await database.restart()).load()).toEqual(failed ? lia : next);
      // Uses the store that has just failed, not a restarted one. Had it kept `next` as its
      // remembered state after a failed commit, this save would find every record unchanged and
      // leave the old rows in place.
      store.save(next);
      expect((await database.restart()).load()).toEqual(next);
    }
  });
});

test('operations run together are kept together or not at all', async () => {
  const { database, store } = await openStore();
  store.save(lia);
  const next = answered(lia, 'a');
  const halfDone = () =>
    store.together(() => {
      // Both calls join the transaction already under way instead of opening their own, so the
      // error below undoes them together, along with what the store remembers.
      store.save(next);
      store.remove('learner');
      throw new Error('interrupted');
    });
  expect(halfDone).toThrow('interrupted');
  expect((await database.restart()).load()).toEqual(lia);
  store.save(next);
  expect((await database.restart()).load()).toEqual(next);
});

test('removing a learner takes every row of theirs and none of the sibling or the phone', async () => {
  const { database, store } = await openStore();
  store.save(createInitialStudentState('sibling'));
  store.saveDevice({ activeLearnerId: 'sibling' });
  const before = contents(database);
  nodeNeedsSupport(lia.sessions, { skills: ['math.grade2.numbers-to-100'] }); // what it finds out is stored, too
  store.save(lia);
  // One key holds the phone's settings, the other what is known about this learner's skills. It
  // proves that there is something outside the learner's own row to be removed.
  expect(database.getAllSync('SELECT key FROM device_state')).toHaveLength(2);
  store.remove('learner');
  expect(contents(database)).toEqual(before);
  // The very same object is saved again, so this works only if the removal made the store forget
  // it. Otherwise the sessions would be taken for stored and skipped.
  store.save(lia);
  expect(store.load('learner')).toEqual(lia);
});

test('what has been removed cannot be read in the file any more, and the rest keeps its order', async () => {
  const database = await openMemoryDatabase();
  const store = await openStudentStore(async () => database);
  const sibling = createInitialStudentState('sibling');
  store.save({ ...sibling, profile: { ...sibling.profile, name: 'Anastasia' } });
  store.save(lia);
  const holdsName = () => Buffer.from(database.exportBytes()).includes('Anastasia');
  store.remove('sibling');
  // SQLite leaves deleted content in its pages until they are reused or rebuilt. Finding the name
  // here also shows that the search works, which gives the later `false` its meaning.
  expect(holdsName()).toBe(true);
  store.wipeRemoved();
  expect(holdsName()).toBe(false);
  // VACUUM may renumber implicit row ids, so the order of the sessions must survive it.
  expect(Object.keys(store.load().sessions)).toEqual(['z', 'a']);
});

test('a reset leaves one new learner and no settings', async () => {
  const { store } = await openStore();
  store.save(lia);
  store.saveDevice({ activeLearnerId: 'learner' });
  const fresh = store.reset();
  expect(store.list().map(({ learnerId }) => learnerId)).toEqual([fresh.learnerId]);
  expect(store.loadDevice()).toEqual({});
});

test.each([
  ["UPDATE learner_state SET profile_json = '{'", 'Invalid persisted learner profile'],
  ["UPDATE learner_state SET learning_path_json = ''", 'Invalid persisted learning path'],
  ["UPDATE class_progress SET session_ids_json = '['", 'Invalid persisted class session IDs'],
  ['UPDATE sessions SET session_format_version = 2', 'Unsupported session format 2'],
  ['UPDATE sessions SET session_format_version = 0', 'Missing migration for session format 0'],
  ['UPDATE epigraph_state SET content_revision = 2', 'Missing content migration from revision 2'],
  ["INSERT INTO device_state VALUES ('device', '{')", 'Invalid persisted device settings'],
])('%s: reading stops with "%s" and changes nothing', async (damage, message) => {
  const { database, store } = await openStore();
  store.save(lia);
  database.execSync(damage);
  const before = contents(database);
  // Loading alone reads no session, so a damaged format version would go unnoticed. Turning the
  // learner into JSON touches every part and brings the error out.
  expect(() => JSON.stringify(store.load())).toThrow(message);
  expect(contents(database)).toEqual(before);
});

// The text after the last colon, `hoy`, is not in the form of a date. Session `z` exists and the
// key is new to the store, so the save does reach that check.
test('a daily reward without a day is refused', async () => {
  const { store } = await openStore();
  const wrong = { ...lia, dailyRewardSessions: { 'practice:hoy': 'z' } };
  expect(() => store.save(wrong)).toThrow('Invalid daily reward key practice:hoy');
});
