/** Every tap is saved: a year of stored sessions must not slow it down. */

import { applySessionAction } from '@/learning/learner/session-actions';
import { actionFor, learnerWith, sessionConfig, yesNoSession } from '@/learning/learner/session-fixtures';
import type { StudentState } from '@/learning/learner/student-state';
import { openMemoryDatabase } from '@/platform/database-node';
import { openStudentStore } from '@/store/student-store';
import type { Figure } from './figures';

const SAVES = 400;

export async function figure(): Promise<Figure> {
  const few = await learnerWithSessions(10);
  const many = await learnerWithSessions(1_000);
  let fewest = Number.POSITIVE_INFINITY;
  let most = Number.POSITIVE_INFINITY;
  // Both learners save in turn, so a slow spell of the machine meets both. The fastest of the 400
  // saves counts, as disturbances only add time.
  for (let count = 0; count < SAVES; count += 1) {
    fewest = Math.min(fewest, few());
    most = Math.min(most, many());
  }
  return { name: 'a save after one answer with 1000 stored sessions, against 10', ratio: most / fewest, most: 1.5 };
}

/** Returns what answers a question of the learner's last session and tells how long saving it took. */
async function learnerWithSessions(count: number): Promise<() => number> {
  const store = await openStudentStore(() => openMemoryDatabase());
  const sessions = Array.from({ length: count }, (_, index) =>
    yesNoSession(`session-${index}`, sessionConfig('scored'), 8),
  );
  const playing = sessions.at(-1)!;
  let state: StudentState = learnerWith(...sessions);
  // Stores all sessions before anything is timed, so the measured saves start from a full
  // database.
  store.save(state);
  let option: 'yes' | 'no' = 'yes';
  return () => {
    // Changes the answer each time, first to "no" and then back to "yes", so that a save does not
    // get the same choice twice in a row.
    option = option === 'yes' ? 'no' : 'yes';
    state = applySessionAction(state, playing.id, actionFor(playing, option), 0);
    // The clock starts after the action has been applied: only the time until save returns is
    // counted.
    const started = performance.now();
    store.save(state);
    return performance.now() - started;
  };
}
