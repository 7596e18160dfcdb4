/** Tells the family service about errors that nobody caught, or only a page: each of them once, and never to the learner. */
import { appVersion, osVersion } from '@/platform/app-info';
import { watchForeground } from '@/platform/foreground';
import { watchUncaughtErrors } from '@/platform/uncaught-errors';
import { APP_ERROR_LIMITS, type AppErrorReport } from './contracts/errors';
import { familyServiceAddress, postReports } from './service';

const LONGEST_QUEUE = 10;
/** After so many different errors, more of them tell nothing new. */
const MOST_ERRORS = 20;

let queue: AppErrorReport[] = [];
const seen = new Set<string>();
let uploading = false;

/** Call once, as early as possible. */
export function installErrorReporting(): void {
  watchUncaughtErrors(recordError);
  watchForeground((inFront) => {
    if (inFront) upload();
  });
}

export function recordError(thrown: unknown, fatal = false): void {
  const { message, name, stack } = thrown instanceof Error ? thrown : new Error(written(thrown));
  const report: AppErrorReport = {
    message: cut(message, APP_ERROR_LIMITS.message) ?? cut(name, APP_ERROR_LIMITS.message) ?? 'Error',
    stack: cut(stack, APP_ERROR_LIMITS.stack),
    fatal,
    appVersion: appVersion(),
    updateId: null,
    platform: 'android',
    osVersion: osVersion(),
  };
  const key = `${report.message}\n${report.stack ?? ''}`;
  if (seen.has(key) || seen.size >= MOST_ERRORS) return;
  seen.add(key);
  queue = [...queue, report].slice(-LONGEST_QUEUE);
  upload();
}

function written(value: unknown): string {
  try {
    return String(value);
  } catch {
    return '';
  }
}

/** None for a text of blanks only: the service would refuse the whole batch for it. */
function cut(text: unknown, longest: number): string | null {
  return typeof text === 'string' ? text.trim().slice(0, longest) || null : null;
}

/** Sends one batch. The others wait for the next error, or until the learner comes back to the app. */
async function upload(): Promise<void> {
  if (uploading || queue.length === 0 || !familyServiceAddress()) return;
  uploading = true;
  const reports = queue.slice(0, APP_ERROR_LIMITS.reportsPerRequest);
  try {
    if (await postReports('/api/errors', { reports })) queue = queue.filter((report) => !reports.includes(report));
  } catch {
    // Without a connection they wait for the next time.
  } finally {
    uploading = false;
  }
}
