/**
 * The learner database in the browser: SQLite in memory, kept in IndexedDB as the whole file and the changes since.
 * A committed change is handed to the browser within the same call, so closing the page right after a tap loses nothing.
 */
import { Asset } from 'expo-asset';
import initSqlite from 'sql.js';
import sqliteProgram from 'sql.js/dist/sql-wasm-browser.wasm';
import type { OpenDatabase } from './database-types';
import { type Change, type Keeper, replay, type WasmDatabase, wasmDatabase } from './database-wasm';
import { becomeOnlyTab } from './only-tab';

/** When a start had to run changes again, it writes the whole file anew: after this time, when the first screen stands. */
const REWRITE_DELAY_MS = 1_500;

const FILES = 'files';
const CHANGES = 'changes';

export const openDatabase: OpenDatabase = async (fileName) => {
  const sqlite = initSqlite({ locateFile: () => Asset.fromModule(sqliteProgram).uri });
  const storage = await openStorage(fileName);
  const keeper = keepIn(storage, fileName);
  await becomeOnlyTab(fileName, () => {
    keeper.stop();
    return settled(storage);
  });

  const reading = storage.transaction([FILES, CHANGES], 'readonly');
  const bytes = result<Uint8Array | undefined>(reading.objectStore(FILES).get(fileName));
  const changes = result<Change[][]>(reading.objectStore(CHANGES).getAll());

  const wholeFile = await bytes;
  const database = wasmDatabase(await sqlite, wholeFile, keeper);
  replay(database, (await changes).flat());
  keeper.start(database);
  if (!wholeFile || (await changes).length > 0) setTimeout(keeper.rewrite, REWRITE_DELAY_MS);
  return database;
};

interface BrowserKeeper extends Keeper {
  /** From here on the database's changes are kept; those before came from the storage itself. */
  start(database: WasmDatabase): void;
  /** Refuses every further change: another tab has taken over. */
  stop(): void;
  /** Writes the whole file in place of the changes since the last time. */
  rewrite(): void;
}

/** Keeps every committed change. When one cannot be kept, the whole file is tried; when that fails too, no more changes are taken. */
function keepIn(storage: IDBDatabase, fileName: string): BrowserKeeper {
  let stopped = false;
  let kept: WasmDatabase | undefined;
  let failure: unknown;

  const write = (onFailure: () => void, fill: (transaction: IDBTransaction) => void) => {
    const transaction = storage.transaction([FILES, CHANGES], 'readwrite');
    transaction.onabort = () => {
      failure = transaction.error ?? new Error('The browser did not keep the change');
      onFailure();
    };
    fill(transaction);
    transaction.commit();
  };

  const rewrite = () => {
    if (!kept || stopped) return;
    const bytes = kept.exportBytes();
    write(
      () => {},
      (transaction) => {
        transaction.objectStore(FILES).put(bytes, fileName);
        transaction.objectStore(CHANGES).clear();
        transaction.oncomplete = () => {
          failure = undefined;
        };
      },
    );
  };

  return {
    start(database) {
      kept = database;
    },
    rewrite,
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
      write(rewrite, (transaction) => transaction.objectStore(CHANGES).add(changes));
    },
  };
}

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
