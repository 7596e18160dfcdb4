/** SQLite compiled to WebAssembly behind the app's few database calls: for the browser and for plain Node. */
import type { BindParams, Database as WasmFile, SqlJsStatic } from 'sql.js';
import type { Database, SqlValue } from './database-types';

/** One statement that may have written something, so that it can be run again on an older copy of the file. */
export interface Change {
  sql: string;
  /** Absent for a script of several statements. */
  params?: readonly SqlValue[];
}

export interface WasmDatabase extends Database {
  /** The whole database file. */
  exportBytes(): Uint8Array;
}

/** `onCommit` receives, once each, the changes that have just become permanent. It may throw before anything is written. */
export function wasmDatabase(
  sqlite: SqlJsStatic,
  bytes?: Uint8Array,
  onCommit: (changes: readonly Change[]) => void = () => {},
): WasmDatabase {
  const file: WasmFile = new sqlite.Database(bytes);
  const setUpConnection = () => file.run('PRAGMA foreign_keys = ON');
  let uncommitted: Change[] | undefined;
  setUpConnection();

  const record = (change: Change) => {
    if (uncommitted) uncommitted.push(change);
    else onCommit([change]);
  };

  function* rows(sql: string, params: readonly SqlValue[]) {
    const statement = file.prepare(sql);
    try {
      statement.bind(params as BindParams);
      while (statement.step()) yield statement.getAsObject();
    } finally {
      statement.free();
    }
  }

  return {
    execSync(sql) {
      file.exec(sql);
      record({ sql });
    },
    runSync(sql, params = []) {
      file.run(sql, params as BindParams);
      const changes = file.getRowsModified();
      record({ sql, params });
      return { changes };
    },
    getAllSync<Row>(sql: string, params: readonly SqlValue[] = []) {
      return [...rows(sql, params)] as Row[];
    },
    getFirstSync<Row>(sql: string, params: readonly SqlValue[] = []) {
      for (const row of rows(sql, params)) return row as Row;
      return null;
    },
    withTransactionSync(task) {
      file.run('BEGIN IMMEDIATE');
      uncommitted = [];
      try {
        task();
        const changes = uncommitted;
        uncommitted = undefined;
        onCommit(changes);
        file.run('COMMIT');
      } catch (error) {
        uncommitted = undefined;
        file.run('ROLLBACK');
        throw error;
      }
    },
    exportBytes() {
      const exported = file.export();
      setUpConnection(); // exporting reopens the file
      return exported;
    },
    closeSync: () => file.close(),
  };
}

/** Runs recorded changes again, in their order. */
export function replay(database: Database, changes: readonly Change[]): void {
  for (const { sql, params } of changes) {
    if (params) database.runSync(sql, params);
    else database.execSync(sql);
  }
}
