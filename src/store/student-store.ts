/** The learners of the phone, in its database. Every operation runs within its call; what it writes is kept whole or not at all. */

import {
  createInitialStudentState,
  type DeviceSettings,
  type LearnerSummary,
  type StudentState,
} from '@/learning/learner/student-state';
import type { KnownSupport } from '@/learning/practice/skill-evidence';
import type { Database, OpenDatabase } from '@/platform/database-types';
import { loadSupport, saveSupport, supportKey } from './kept-support';
import { loadStudentState, loadSummaries, parse } from './read-learner';
import { migrateDatabase } from './schema';
import { upsert } from './upsert';
import { saveStudentState } from './write-learner';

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
      const learnerIds = database
        .getAllSync<{ learner_id: string }>('SELECT learner_id FROM learner_state ORDER BY updated_at DESC')
        .map((row) => row.learner_id);
      const learnerId = learnerToOpen(learnerIds, requestedId, store.loadDevice());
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
    list: () => loadSummaries(database),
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

/** `learnerIds` are those of the phone, the one saved last first. */
export function learnerToOpen(
  learnerIds: readonly string[],
  requestedId: string | undefined,
  { activeLearnerId }: DeviceSettings,
): string | undefined {
  return [requestedId, activeLearnerId].find((id) => id !== undefined && learnerIds.includes(id)) ?? learnerIds[0];
}
