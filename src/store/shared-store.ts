/** The one learner store of the running app. */
import { openDatabase } from '@/platform/database';
import { openStudentStore, type StudentStore } from './student-store';

let opening: Promise<StudentStore> | undefined;

/** Opens the learner database at the first call. After a failure the next call tries again from the start. */
export function getStudentStore(): Promise<StudentStore> {
  opening ??= openStudentStore(openDatabase).catch((error) => {
    opening = undefined;
    throw error;
  });
  return opening;
}
