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
  const [forChanges, forFile] = await Promise.all([openStorage(fileName), openStorage(`${fileName}-file`)]);
  const keeper = keepIn(forChanges, forFile, fileName);
  await becomeOnlyTab(fileName, () => {
    keeper.stop();
    return Promise.all([settled(forChanges), settled(forFile)]);
  });

  const reading = forChanges.transaction([FILES, CHANGES]);
  const [file, earlierFile, changes, changeKeys] = await Promise.all([
    result<KeptFile | undefined>(forFile.transaction(FILES).objectStore(FILES).get(fileName)),
    result<Uint8Array | undefined>(reading.objectStore(FILES).get(fileName)),
    result<Change[][]>(reading.objectStore(CHANGES).getAll()),
    result<IDBValidKey[]>(reading.objectStore(CHANGES).getAllKeys()),
  ]);

  const { bytes: kept, lastChange } = file ?? { bytes: earlierFile, lastChange: 0 };
  const bytes = kept instanceof Blob ? new Uint8Array(await kept.arrayBuffer()) : kept;
  const database = wasmDatabase(await sqlite, bytes, keeper);
  replay(database, changes.filter((_, index) => changeKeys[index]! > lastChange).flat());
  keeper.start(database);
  if (!bytes || changes.length > 0) setTimeout(keeper.rewrite, REWRITE_DELAY_MS);
  return database;
};

interface KeptFile {
  /** As a Blob, which a browser reads much faster. Older files hold the bare bytes. */
  bytes: Blob | Uint8Array;
  /** The key of the last change that the bytes hold already. */
  lastChange: IDBValidKey;
}

interface BrowserKeeper extends Keeper {
  /** From here on the database's changes are kept; those before came from the storage itself. */
  start(database: WasmDatabase): void;
  /** Refuses every further change: another tab has taken over. */
  stop(): void;
  /** Writes the whole file in place of the changes since the last time. */
  rewrite(): void;
}

/** Keeps every committed change. When one cannot be kept, the whole file is tried; when that fails too, no more changes are taken. */
function keepIn(forChanges: IDBDatabase, forFile: IDBDatabase, fileName: string): BrowserKeeper {
  let stopped = false;
  let kept: WasmDatabase | undefined;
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
      };
      write(forFile, FILES, (files) => files.put(file, fileName)).oncomplete = () => {
        if (failure === mended) failure = undefined;
        write(forChanges, CHANGES, (changes) => changes.delete(IDBKeyRange.upperBound(file.lastChange)));
        write(forChanges, FILES, (files) => files.clear());
      };
    };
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
      const transaction = write(forChanges, CHANGES, (records) => records.add(changes));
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
