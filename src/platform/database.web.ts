/**
 * The learner database in the browser: SQLite in memory, kept in IndexedDB as the whole file and the changes since.
 * A committed change is handed to the browser within the same call, so closing the page right after a tap loses nothing.
 */
import { Asset } from 'expo-asset';
import initSqlite from 'sql.js';
import sqliteProgram from 'sql.js/dist/sql-wasm-browser.wasm';
import type { OpenDatabase } from './database-types';
import { type Change, type Keeper, replay, type WasmDatabase, wasmDatabase } from './database-wasm';
import { type Answers, type LateDatabase, lateDatabase } from './late-database';
import { becomeOnlyTab } from './only-tab';

/**
 * After this time, when the first screen stands, the database is opened in any case: no tap should have to do it. When
 * there are changes to run again, the whole file is then written anew.
 */
const TIDY_DELAY_MS = 1_500;
/** The answers for the next start are kept when nothing has changed for so long. */
const QUIET_MS = 2_000;

const FILES = 'files';
const CHANGES = 'changes';
const ANSWERS = 'answers';

export const openDatabase: OpenDatabase = async (fileName) => {
  const sqlite = initSqlite({ locateFile: () => Asset.fromModule(sqliteProgram).uri });
  const [forChanges, forFile] = await Promise.all([openStorage(fileName), openStorage(`${fileName}-file`)]);
  const keeper = keepIn(forChanges, forFile, fileName);
  await becomeOnlyTab(fileName, () => {
    keeper.stop();
    return Promise.all([settled(forChanges), settled(forFile)]);
  });

  const reading = forChanges.transaction([FILES, CHANGES]);
  const [file, earlierFile, answers, changes, changeKeys] = await Promise.all([
    result<KeptFile | undefined>(forFile.transaction(FILES).objectStore(FILES).get(fileName)),
    result<Uint8Array | undefined>(reading.objectStore(FILES).get(fileName)),
    result<KeptAnswers | undefined>(reading.objectStore(FILES).get(ANSWERS)),
    result<Change[][]>(reading.objectStore(CHANGES).getAll()),
    result<IDBValidKey[]>(reading.objectStore(CHANGES).getAllKeys()),
  ]);

  const version: FileVersion = file ?? { lastChange: 0 };
  const kept = file?.bytes ?? earlierFile;
  let bytes = kept instanceof Blob ? new Uint8Array(await kept.arrayBuffer()) : kept;
  const isBehind = !bytes || changes.length > 0;
  const program = await sqlite;
  const open = () => {
    const opened = wasmDatabase(program, bytes, keeper);
    replay(opened, changes.filter((_, index) => changeKeys[index]! > version.lastChange).flat());
    keeper.start(opened, database, version);
    bytes = undefined; // Only now: after a failure, the next try needs them.
    return opened;
  };
  const isCurrent = answers?.state === stateOf(version, changeKeys);
  const database = lateDatabase(open, isCurrent ? answers?.answers : undefined);
  setTimeout(() => {
    const wasNeeded = !database.open();
    if (isBehind) keeper.rewrite();
    else if (wasNeeded) keeper.keepAnswers();
  }, TIDY_DELAY_MS);
  return database;
};

interface FileVersion {
  /** The key of the last change that the bytes hold already. */
  lastChange: IDBValidKey;
  /** When the bytes were written. */
  written?: number;
}

interface KeptFile extends FileVersion {
  /** As a Blob, which a browser reads much faster. Older files hold the bare bytes. */
  bytes: Blob | Uint8Array;
}

interface KeptAnswers {
  answers: Answers;
  /** The data that they tell of. */
  state: string;
}

/** Another text after every change and every writing of the file. */
function stateOf({ written, lastChange }: FileVersion, changeKeys: readonly IDBValidKey[]): string {
  return `${written} ${changeKeys.at(-1) ?? lastChange}`;
}

interface BrowserKeeper extends Keeper {
  /** From here on the database's changes are kept; those before came from the storage itself. */
  start(opened: WasmDatabase, database: LateDatabase, file: FileVersion): void;
  /** Refuses every further change: another tab has taken over. */
  stop(): void;
  /** Writes the whole file in place of the changes since the last time. */
  rewrite(): void;
  /** Keeps the answers for the next start. */
  keepAnswers(): void;
}

/** Keeps every committed change. When one cannot be kept, the whole file is tried; when that fails too, no more changes are taken. */
function keepIn(forChanges: IDBDatabase, forFile: IDBDatabase, fileName: string): BrowserKeeper {
  let stopped = false;
  let kept: WasmDatabase | undefined;
  let asked: LateDatabase | undefined;
  let version: FileVersion = { lastChange: 0 };
  let quiet: ReturnType<typeof setTimeout> | undefined;
  let failure: unknown;

  const rewrite = () => {
    if (!kept || stopped) return;
    const bytes = kept.exportBytes();
    const mended = failure;
    const heldChanges = forChanges.transaction(CHANGES).objectStore(CHANGES).getAllKeys();
    heldChanges.onsuccess = () => {
      if (stopped) return;
      const file: KeptFile = {
        bytes: new Blob([bytes as Uint8Array<ArrayBuffer>]),
        lastChange: heldChanges.result.at(-1) ?? 0,
        written: Date.now(),
      };
      write(forFile, FILES, (files) => files.put(file, fileName)).oncomplete = () => {
        if (failure === mended) failure = undefined;
        version = file;
        write(forChanges, CHANGES, (changes) => changes.delete(IDBKeyRange.upperBound(file.lastChange)));
        write(forChanges, FILES, (files) => files.clear());
        keepAnswers();
      };
    };
  };

  const keepAnswers = () => {
    const heldChanges = forChanges.transaction(CHANGES).objectStore(CHANGES).getAllKeys();
    heldChanges.onsuccess = () => {
      const answers = stopped || failure ? undefined : asked?.answers();
      if (!answers) return;
      const state = stateOf(version, heldChanges.result);
      write(forChanges, FILES, (files) => files.put({ answers, state } satisfies KeptAnswers, ANSWERS));
    };
  };

  return {
    start(opened, database, file) {
      kept = opened;
      asked = database;
      version = file;
    },
    rewrite,
    keepAnswers,
    stop() {
      stopped = true;
    },
    beforeChange() {
      if (stopped) throw new Error('Another tab works with the data now');
      if (kept && failure) {
        rewrite(); // so that a later try can work, once there is room again
        throw new Error('The browser cannot keep any more changes', { cause: failure });
      }
    },
    afterCommit(changes) {
      if (!kept) return;
      const transaction = write(forChanges, CHANGES, (records) => records.add(changes));
      clearTimeout(quiet);
      quiet = setTimeout(keepAnswers, QUIET_MS);
      transaction.onabort = () => {
        failure = transaction.error ?? new Error('The browser did not keep the change');
        rewrite();
      };
    },
  };
}

/** Once this returns, the browser finishes the writing, also when the page is closed. */
function write(storage: IDBDatabase, name: string, fill: (records: IDBObjectStore) => void): IDBTransaction {
  const transaction = storage.transaction(name, 'readwrite');
  fill(transaction.objectStore(name));
  transaction.commit();
  return transaction;
}

/**
 * A browser writes one thing after the other in each storage. The whole file takes it long, so that it has a storage of
 * its own: a tap does not wait for it. (Earlier it stood beside the changes, and is still read from there.)
 */
function openStorage(name: string): Promise<IDBDatabase> {
  const request = indexedDB.open(name, 1);
  request.onupgradeneeded = () => {
    request.result.createObjectStore(FILES);
    request.result.createObjectStore(CHANGES, { autoIncrement: true });
  };
  return result(request);
}

/** Resolves once everything written so far is in the storage. */
function settled(storage: IDBDatabase): Promise<unknown> {
  return result(storage.transaction([FILES, CHANGES], 'readwrite').objectStore(FILES).count());
}

function result<Value>(request: IDBRequest): Promise<Value> {
  return new Promise((resolve, reject) => {
    request.onsuccess = () => resolve(request.result);
    request.onerror = () => reject(request.error);
  });
}
