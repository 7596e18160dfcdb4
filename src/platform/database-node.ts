/** The learner database in plain Node, in memory: for tests and scripts. */
import initSqlite from 'sql.js';
import { type WasmDatabase, wasmDatabase } from './database-wasm';

/** Opens an empty database, or the database file whose bytes are given. */
export async function openMemoryDatabase(bytes?: Uint8Array): Promise<WasmDatabase> {
  return wasmDatabase(await initSqlite(), bytes);
}
