/** The learner database as the app sees it: a few synchronous calls, the same on the phone, in the browser and in tests. */

export type SqlValue = string | number | null | Uint8Array;

export interface Database {
  /** Runs one or more statements without parameters. */
  execSync(sql: string): void;
  /** Runs one statement and tells how many rows it changed. */
  runSync(sql: string, params?: readonly SqlValue[]): { changes: number };
  getAllSync<Row>(sql: string, params?: readonly SqlValue[]): Row[];
  getFirstSync<Row>(sql: string, params?: readonly SqlValue[]): Row | null;
  /** Runs the task in one transaction: all of it is kept, or, when it throws, none of it, and the error goes on. */
  withTransactionSync(task: () => void): void;
  /** Fails, with a sentence for the learner, when nothing more can be kept. A browser tells that only after a change. */
  ensureRoom(): Promise<void>;
  closeSync(): void;
}

/** Opens (or creates) the database file of that name. Each platform has its own twin: `database.ts`, `database.web.ts`. */
export type OpenDatabase = (fileName: string) => Promise<Database>;
