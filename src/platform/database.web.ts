/**
 * The learner database in the browser: SQLite in memory, kept in IndexedDB as the whole file and the changes since.
 * A committed change is handed to the browser within the same call, so closing the page right after a tap loses nothing.
 */
import { Asset } from 'expo-asset';
import initSqlite from 'sql.js';
import sqliteProgram from 'sql.js/dist/sql-wasm-browser.wasm';
import { kept, openStorage, result, write } from './browser-storage';
import type { OpenDatabase } from './database-types';
import { type Change, type Keeper, replay, type WasmDatabase, wasmDatabase } from './database-wasm';
import { becomeOnlyTab } from './only-tab';

/** When a start had to run changes again, it writes the whole file anew: after this time, when the first screen stands. */
const REWRITE_DELAY_MS = 1_500;

const FILES = 'files';
const CHANGES = 'changes';

export const openDatabase: OpenDatabase = async (fileName) => {
  const sqlite = initSqlite({ locateFile: () => Asset.fromModule(sqliteProgram).uri });
  // A browser writes one thing after the other in each storage. The whole file takes it long, so that it has a storage of
  // its own: a tap does not wait for it.
  const [forChanges, forFile] = await Promise.all([
    openStorage(fileName, (storage) => storage.createObjectStore(CHANGES, { autoIncrement: true })),
    openStorage(`${fileName}-file`, (storage) => storage.createObjectStore(FILES)),
  ]);
  const keeper = keepIn(forChanges, forFile, fileName);
  await becomeOnlyTab(fileName, () => {
    keeper.stop();
    return Promise.all([settled(forChanges, CHANGES), settled(forFile, FILES)]);
  });

  const reading = forChanges.transaction(CHANGES);
  const [file, changes, changeKeys] = await Promise.all([
    result<KeptFile | undefined>(forFile.transaction(FILES).objectStore(FILES).get(fileName)),
    result<Change[][]>(reading.objectStore(CHANGES).getAll()),
    result<IDBValidKey[]>(reading.objectStore(CHANGES).getAllKeys()),
  ]);

  const bytes = file && new Uint8Array(await file.bytes.arrayBuffer());
  const database = wasmDatabase(await sqlite, bytes, keeper);
  replay(database, changes.filter((_, index) => changeKeys[index]! > (file?.lastChange ?? 0)).flat());
  keeper.start(database);
  if (!file || changes.length > 0) setTimeout(keeper.tidyUp, REWRITE_DELAY_MS);
  return database;
};

interface KeptFile {
  /** Not the bare bytes: a browser reads a Blob much faster. */
  bytes: Blob;
  /** The key of the last change that the bytes hold already. */
  lastChange: IDBValidKey;
}

interface BrowserKeeper extends Keeper {
  /** From here on the database's changes are kept; those before came from the storage itself. */
  start(database: WasmDatabase): void;
  /** Refuses every further change: another tab has taken over. */
  stop(): void;
  /** Writes the whole file in place of the changes since the last time, if the browser can. */
  tidyUp(): void;
}

const NO_ROOM =
  'Tus datos siguen aquí: este navegador ya no puede guardar cambios. Libera espacio en el dispositivo, vuelve a cargar la página e inténtalo de nuevo.';

/** Keeps every change. When one cannot be kept, the whole file is tried; when that fails too, no more changes are taken. */
function keepIn(forChanges: IDBDatabase, forFile: IDBDatabase, fileName: string): BrowserKeeper {
  let stopped = false;
  let database: WasmDatabase | undefined;
  let failure: unknown;

  const rewrite = async () => {
    if (!database || stopped) return;
    const bytes = new Blob([database.exportBytes() as Uint8Array<ArrayBuffer>]);
    const mended = failure;
    const heldChanges = await result(forChanges.transaction(CHANGES).objectStore(CHANGES).getAllKeys());
    if (stopped) return;
    const file: KeptFile = { bytes, lastChange: heldChanges.at(-1) ?? 0 };
    await kept(write(forFile, FILES, (files) => files.put(file, fileName)));
    if (failure === mended) failure = undefined;
    write(forChanges, CHANGES, (changes) => changes.delete(IDBKeyRange.upperBound(file.lastChange)));
  };
  const tidyUp = () => void rewrite().catch(() => {}); // The changes stand there still.

  const beforeChange = () => {
    if (stopped) throw new Error('Another tab works with the data now');
    if (database && failure) {
      tidyUp(); // so that a later try can work, once there is room again
      throw new Error('The browser cannot keep any more changes', { cause: failure });
    }
  };

  return {
    start(opened) {
      database = opened;
    },
    tidyUp,
    stop() {
      stopped = true;
    },
    async ensureRoom() {
      try {
        if (failure) await rewrite();
        beforeChange();
        await kept(write(forChanges, CHANGES, (records) => records.add([])));
      } catch (cause) {
        throw new Error(NO_ROOM, { cause });
      }
    },
    beforeChange,
    keep(changes) {
      if (!database) return;
      kept(write(forChanges, CHANGES, (records) => records.add(changes))).catch((error) => {
        failure = error;
        tidyUp();
      });
      // What has been deleted goes from the kept file, too.
      if (changes[0]?.sql === 'VACUUM') tidyUp();
    },
  };
}

/** Resolves once everything written so far is in the storage. */
function settled(storage: IDBDatabase, name: string): Promise<unknown> {
  return result(storage.transaction(name, 'readwrite').objectStore(name).count());
}
