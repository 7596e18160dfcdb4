/** How the app tells the family service what is used and what is not. No report names a child or a phone. */
import { isRecord } from './json-records';
import { cutText, isGiven, lowerCaseUuid, optionalText } from './report-fields';

export const APP_USAGE_KINDS = [
  'app_open',
  'practice_start',
  'answer',
  'practice_end',
  'explanation_open',
  'audio_play',
  'audio_end',
  'tip_shown',
] as const;
export type AppUsageKind = (typeof APP_USAGE_KINDS)[number];

/**
 * Too many events refuse the whole request, while data that goes over its limits is shortened
 * without an error.
 */
export const APP_USAGE_LIMITS = { eventsPerRequest: 50, dataKeys: 12, dataText: 160 } as const;

export type AppUsageData = Readonly<Record<string, string | number | boolean>>;

export type AppUsageEvent = Readonly<{
  id: string;
  kind: AppUsageKind;
  occurredAt: string;
  /** Random ids, made on the phone for these reports alone. */
  install: string;
  learner: string;
  grade: number | null;
  appVersion: string;
  updateId: string | null;
  build: 'release' | 'dev';
  data: AppUsageData;
}>;

/** What a request brings, as the family service reads it. */
export function parseAppUsageEvents(body: unknown): AppUsageEvent[] {
  // A body that is no record leaves `events` undefined, so it fails with the same message as a
  // missing list.
  const events = isRecord(body) ? body.events : undefined;
  const isValid = Array.isArray(events) && events.length > 0 && events.length <= APP_USAGE_LIMITS.eventsPerRequest;
  if (!isValid) throw new Error('events no es válido');
  // An error in one event leaves `map` at once, so a single bad event costs the whole request.
  return events.map(parseAppUsageEvent);
}

export function parseAppUsageEvent(value: unknown): AppUsageEvent {
  if (!isRecord(value)) throw new Error('Evento inválido');
  const kind = APP_USAGE_KINDS.find((each) => each === value.kind);
  if (!kind) throw new Error('kind no es válido');
  // The text is read as a point in time and written again in UTC: "2030-01-01T08:00:00-04:00"
  // comes out as "2030-01-01T12:00:00.000Z".
  const time = typeof value.occurredAt === 'string' ? Date.parse(value.occurredAt) : Number.NaN;
  if (Number.isNaN(time)) throw new Error('occurredAt no es válido');
  if (value.build !== 'release' && value.build !== 'dev') throw new Error('build no es válido');
  // The default covers a missing grade and null passes as it is, so both end as null. The check
  // stops fractions as well as values outside 1 to 12.
  const { grade = null } = value;
  if (grade !== null && !(Number.isInteger(grade) && Number(grade) >= 1 && Number(grade) <= 12)) {
    throw new Error('grade no es válido');
  }
  return {
    id: lowerCaseUuid(value, 'id'),
    kind,
    occurredAt: new Date(time).toISOString(),
    install: lowerCaseUuid(value, 'install'),
    learner: lowerCaseUuid(value, 'learner'),
    grade: grade as number | null,
    appVersion: cutText(value, 'appVersion', 40),
    updateId: optionalText(value, 'updateId', 80),
    build: value.build,
    data: parseData(value.data),
  };
}

/** What is no plain value under a plain name is left out. */
function parseData(value: unknown): AppUsageData {
  if (!isGiven(value)) return {};
  if (!isRecord(value)) throw new Error('data no es válido');
  // The cut comes before the filter, so entries that are dropped below still take up places: of 13
  // entries with a bad first key, 11 remain.
  const entries = Object.entries(value).slice(0, APP_USAGE_LIMITS.dataKeys);
  return Object.fromEntries(
    entries.flatMap(([key, detail]): [string, AppUsageData[string]][] => {
      // One letter and up to 29 letters or digits, so a name has at most 30 characters.
      if (!/^[a-zA-Z][a-zA-Z0-9]{0,29}$/.test(key)) return [];
      if (typeof detail === 'string') return [[key, detail.slice(0, APP_USAGE_LIMITS.dataText)]];
      // `Number.isFinite` converts nothing: null, lists, objects, NaN and the text "5" all give
      // false. That is what makes the cast hold.
      return typeof detail === 'boolean' || Number.isFinite(detail) ? [[key, detail as boolean | number]] : [];
    }),
  );
}
