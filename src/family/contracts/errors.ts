/** How the app tells the family service what broke. */
import { isRecord } from './json-records';
import { cutText, optionalText } from './report-fields';

/**
 * The first two are the lengths given to the field readers; the last counts the list in a request.
 */
export const APP_ERROR_LIMITS = { message: 500, stack: 4000, reportsPerRequest: 5 } as const;

export type AppErrorReport = Readonly<{
  message: string;
  stack: string | null;
  /** Whether it ended the app. */
  fatal: boolean;
  appVersion: string;
  updateId: string | null;
  platform: 'android' | 'ios' | 'web';
  osVersion: string;
}>;

/** What a request brings, as the family service reads it. */
export function parseAppErrorReports(body: unknown): AppErrorReport[] {
  // A body that is no record gives undefined here and so ends in the same error as a missing list.
  const reports = isRecord(body) ? body.reports : undefined;
  // One to five reports pass; an empty list is refused too.
  const isValid = Array.isArray(reports) && reports.length > 0 && reports.length <= APP_ERROR_LIMITS.reportsPerRequest;
  if (!isValid) throw new Error('reports no es válido');
  // One bad report throws and fails the whole request.
  return reports.map(parseAppErrorReport);
}

/**
 * Platform and fatal are checked before the texts, which decides the message when several fields
 * are wrong.
 */
export function parseAppErrorReport(value: unknown): AppErrorReport {
  if (!isRecord(value)) throw new Error('Informe inválido');
  const { platform, fatal } = value;
  if (platform !== 'android' && platform !== 'ios' && platform !== 'web') throw new Error('platform no es válido');
  // The text 'true' is refused, not converted.
  if (typeof fatal !== 'boolean') throw new Error('fatal no es válido');
  return {
    message: cutText(value, 'message', APP_ERROR_LIMITS.message),
    stack: optionalText(value, 'stack', APP_ERROR_LIMITS.stack),
    fatal,
    appVersion: cutText(value, 'appVersion', 40),
    updateId: optionalText(value, 'updateId', 80),
    platform,
    osVersion: cutText(value, 'osVersion', 40),
  };
}
