/** Writes a row of the learner database: a new one, or the values of the one that is there. */
import type { Database, SqlValue } from '@/platform/database-types';

export function upsert(
  database: Database,
  table: string,
  identity: Readonly<Record<string, SqlValue>>,
  values: Readonly<Record<string, SqlValue>>,
): void {
  const row = { ...identity, ...values };
  const columns = Object.keys(row);
  const replaced = Object.keys(values).map((column) => `${column} = excluded.${column}`);
  database.runSync(
    `INSERT INTO ${table} (${columns.join(', ')}) VALUES (${columns.map(() => '?').join(', ')})
      ON CONFLICT DO UPDATE SET ${replaced.join(', ')}`,
    Object.values(row),
  );
}
