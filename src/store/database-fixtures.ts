/** Databases for tests: one that fails on demand, and the file as another start of the app would find it. */
import { openMemoryDatabase } from '@/platform/database-node';
import type { Database } from '@/platform/database-types';
import { openStudentStore, type StudentStore } from './student-store';

export interface FaultyDatabase extends Database {
  /** Lets the k-th call from now on fail, commits included. */
  failAt(k: number): void;
  /** Stops failing. Tells whether the failure has happened. */
  heal(): boolean;
  /** What has been kept so far, as a new start of the app finds it. */
  copy(): Promise<FaultyDatabase>;
  /** The learner store that a new start of the app opens on it. */
  restart(): Promise<StudentStore>;
}

export async function faultyDatabase(bytes?: Uint8Array): Promise<FaultyDatabase> {
  const database = await openMemoryDatabase(bytes);
  let callsLeft = Number.POSITIVE_INFINITY;
  const call = () => {
    callsLeft -= 1;
    if (callsLeft === 0) throw new Error('disk full');
  };
  const copy = () => faultyDatabase(database.exportBytes());
  return {
    copy,
    failAt(k) {
      callsLeft = k;
    },
    heal() {
      const failed = callsLeft <= 0;
      callsLeft = Number.POSITIVE_INFINITY;
      return failed;
    },
    restart: () => openStudentStore(copy),
    execSync(sql) {
      call();
      database.execSync(sql);
    },
    runSync(sql, params) {
      call();
      return database.runSync(sql, params);
    },
    getAllSync(sql, params) {
      call();
      return database.getAllSync(sql, params);
    },
    getFirstSync(sql, params) {
      call();
      return database.getFirstSync(sql, params);
    },
    withTransactionSync(task) {
      call();
      database.withTransactionSync(() => {
        task();
        call();
      });
    },
    ensureRoom: database.ensureRoom,
    closeSync() {},
  };
}
