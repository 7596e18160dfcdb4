/** What every contract with the family service needs to know about a decoded JSON value. */

export type JsonRecord = Readonly<Record<string, unknown>>;

/** An object with named members: neither null nor a list. */
export function isRecord(value: unknown): value is JsonRecord {
  return typeof value === 'object' && value !== null && !Array.isArray(value);
}

/** A full date and time in ISO-8601 form. A day alone is none. */
export function isDateTime(text: string): boolean {
  return /^\d{4}-\d{2}-\d{2}T/.test(text) && !Number.isNaN(Date.parse(text));
}
