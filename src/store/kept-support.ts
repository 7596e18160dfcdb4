/**
 * Which skills need support is found out by reading every session. It is kept, so that the map of a finished path can tell
 * at the next start where to go on. Any later answer makes it unknown again.
 */
import type { StudentState } from '@/learning/learner/student-state';
import { type KnownSupport, knownSupport, NOTHING_KNOWN, rememberSupport } from '@/learning/practice/skill-evidence';
import type { Database } from '@/platform/database-types';
import { upsert } from './upsert';

/** Its place among the phone's own records. */
export const supportKey = (learnerId: string) => `support ${learnerId}`;

export function loadSupport(database: Database, { learnerId, sessions }: StudentState): KnownSupport {
  const row = database.getFirstSync<{ value_json: string }>('SELECT value_json FROM device_state WHERE key = ?', [
    supportKey(learnerId),
  ]);
  if (row) rememberSupport(sessions, readSupport(row.value_json));
  return knownSupport(sessions);
}

function readSupport(json: string): KnownSupport {
  try {
    const support: KnownSupport = JSON.parse(json);
    if (Object.values(support).every((needed) => typeof needed === 'boolean')) return support;
  } catch {
    // It only saves time.
  }
  return NOTHING_KNOWN;
}

export function saveSupport(
  database: Database,
  { learnerId, sessions }: StudentState,
  stored: KnownSupport | undefined,
): KnownSupport {
  const support = knownSupport(sessions);
  if (support === stored) return support;
  const key = supportKey(learnerId);
  if (support === NOTHING_KNOWN) database.runSync('DELETE FROM device_state WHERE key = ?', [key]);
  else upsert(database, 'device_state', { key }, { value_json: JSON.stringify(support) });
  return support;
}
