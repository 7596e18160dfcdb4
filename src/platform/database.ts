/** The learner database on the phone: its own SQLite. */
import { openDatabaseSync } from 'expo-sqlite';
import type { OpenDatabase, SqlValue } from './database-types';

/** How long a write waits for another connection (the background sync has one of its own) before it fails. */
const BUSY_TIMEOUT_MS = 5_000;

export const openDatabase: OpenDatabase = async (fileName) => {
  const file = openDatabaseSync(fileName, { useNewConnection: true });
  // With a log written ahead, a commit is one short write, and it is on the disk before the next question.
  file.execSync(`PRAGMA busy_timeout = ${BUSY_TIMEOUT_MS}; PRAGMA journal_mode = WAL`);
  return {
    execSync: (sql) => file.execSync(sql),
    runSync: (sql, params = []) => ({ changes: file.runSync(sql, params as SqlValue[]).changes }),
    getAllSync: <Row>(sql: string, params: readonly SqlValue[] = []) => file.getAllSync<Row>(sql, params as SqlValue[]),
    getFirstSync: <Row>(sql: string, params: readonly SqlValue[] = []) =>
      file.getFirstSync<Row>(sql, params as SqlValue[]),
    withTransactionSync(task) {
      file.execSync('BEGIN IMMEDIATE');
      try {
        task();
        file.execSync('COMMIT');
      } catch (error) {
        // A full disk ends the transaction by itself; the first error is the one to tell.
        if (file.isInTransactionSync()) file.execSync('ROLLBACK');
        throw error;
      }
    },
    async ensureRoom() {}, // Each change fails by itself.
    closeSync: () => file.closeSync(),
  };
};
