/**
 * A database that opens late. What the app asks at every start is answered as it was at the last one, which holds as long
 * as nothing has been written since: the first screen does not wait for SQLite.
 */
import type { Database, SqlValue } from './database-types';
import { concernsConnection } from './database-wasm';

/** Rows by question. */
export type Answers = Readonly<Record<string, readonly unknown[]>>;

export interface LateDatabase extends Database {
  /** Opens the database. Tells whether it was still closed: nothing has needed it before. */
  open(): boolean;
  /** The answers for the next start: to all that has been asked before the first call. None when that was too much to keep. */
  answers(): Answers | undefined;
}

/** A usual start asks a dozen questions; one that had to read every practice is not worth remembering. */
const MOST_QUESTIONS = 40;

type Question = readonly [sql: string, params: readonly SqlValue[]];

export function lateDatabase(openNow: () => Database, known: Answers = {}): LateDatabase {
  let opened: Database | undefined;
  const asked = new Map<string, Question>();
  let isStarting = true;

  const database = () => {
    opened ??= openNow();
    return opened;
  };

  function getAllSync<Row>(sql: string, params: readonly SqlValue[] = []): Row[] {
    const key = JSON.stringify([sql, params]);
    if (isStarting) asked.set(key, [sql, params]);
    const answer = opened ? undefined : known[key];
    return answer ? ([...answer] as Row[]) : database().getAllSync(sql, params);
  }

  return {
    open() {
      const wasClosed = !opened;
      database();
      return wasClosed;
    },
    answers() {
      isStarting = false;
      if (asked.size > MOST_QUESTIONS) return undefined;
      return Object.fromEntries(
        [...asked].map(([key, [sql, params]]) => [key, database().getAllSync(sql, params)] as const),
      );
    },
    getAllSync,
    getFirstSync: <Row>(sql: string, params?: readonly SqlValue[]) => getAllSync<Row>(sql, params)[0] ?? null,
    execSync(sql) {
      // Whatever a connection needs, it has from its opening on.
      if (opened || !concernsConnection(sql)) database().execSync(sql);
    },
    runSync: (sql, params) => database().runSync(sql, params),
    withTransactionSync: (task) => database().withTransactionSync(task),
    closeSync: () => opened?.closeSync(),
  };
}
