/** SQLite compiled to WebAssembly behind the app's few database calls: for the browser and for plain Node. */
import type { BindParams, SqlJsStatic, Statement, Database as WasmFile } from 'sql.js';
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

/** Where a database in memory is kept for the next start. */
export interface Keeper {
  /** Throws when nothing more can be kept, before anything is changed. */
  beforeChange(): void;
  /** Receives, once each, the changes that are being committed. When it throws, a transaction is undone. */
  keep(changes: readonly Change[]): void;
  ensureRoom(): Promise<void>;
}

const keepNothing: Keeper = { beforeChange() {}, keep() {}, async ensureRoom() {} };

/** True for what is asked of the connection: it changes nothing in the file. */
function concernsConnection(sql: string): boolean {
  return /^PRAGMA foreign_keys = \w+$/.test(sql);
}

export function wasmDatabase(sqlite: SqlJsStatic, bytes?: Uint8Array, keeper: Keeper = keepNothing): WasmDatabase {
  const file: WasmFile = new sqlite.Database(bytes);
  // Any other journal would be one more file in memory, written with every tap.
  const setUpConnection = () => file.run('PRAGMA foreign_keys = ON; PRAGMA journal_mode = MEMORY');
  let uncommitted: Change[] | undefined;
  setUpConnection();

  /** The app says the same few things with every tap, and preparing a statement takes longer than running it. */
  const prepared = new Map<string, Statement>();

  function run(sql: string, params: readonly SqlValue[] = []): void {
    let statement = prepared.get(sql);
    if (!statement) {
      statement = file.prepare(sql);
      prepared.set(sql, statement);
    }
    try {
      statement.bind(params as BindParams);
      statement.step();
    } finally {
      statement.reset();
    }
  }

  function change<Result>(made: Change, run: () => Result): Result {
    if (uncommitted) {
      const result = run();
      uncommitted.push(made);
      return result;
    }
    keeper.beforeChange();
    const result = run();
    keeper.keep([made]);
    return result;
  }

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
      if (concernsConnection(sql)) file.exec(sql);
      else change({ sql }, () => file.exec(sql));
    },
    runSync(sql, params = []) {
      return change({ sql, params }, () => {
        run(sql, params);
        return { changes: file.getRowsModified() };
      });
    },
    getAllSync<Row>(sql: string, params: readonly SqlValue[] = []) {
      return [...rows(sql, params)] as Row[];
    },
    getFirstSync<Row>(sql: string, params: readonly SqlValue[] = []) {
      for (const row of rows(sql, params)) return row as Row;
      return null;
    },
    withTransactionSync(task) {
      keeper.beforeChange();
      run('BEGIN IMMEDIATE');
      const changes: Change[] = [];
      uncommitted = changes;
      try {
        task();
        if (changes.length > 0) keeper.keep(changes);
        run('COMMIT');
      } catch (error) {
        run('ROLLBACK');
        throw error;
      } finally {
        uncommitted = undefined;
      }
    },
    exportBytes() {
      const exported = file.export();
      // Exporting reopens the file, which ends the connection and its statements.
      prepared.clear();
      setUpConnection();
      return exported;
    },
    ensureRoom: keeper.ensureRoom,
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
