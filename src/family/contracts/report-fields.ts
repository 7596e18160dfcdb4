/** Fields that the reports about the app have in common. Each fails with a message that names the field. */
import type { JsonRecord } from './json-records';

export const isGiven = (value: unknown): boolean => value !== undefined && value !== null;

/** A text with something in it, without the blanks around it and cut to its longest. */
export function cutText(of: JsonRecord, field: string, longest: number): string {
  const value = of[field];
  const text = typeof value === 'string' ? value.trim() : '';
  if (!text) throw new Error(`${field} no es válido`);
  return text.slice(0, longest);
}

export function optionalText(of: JsonRecord, field: string, longest: number): string | null {
  return isGiven(of[field]) ? cutText(of, field, longest) : null;
}

export function lowerCaseUuid(of: JsonRecord, field: string): string {
  const value = of[field];
  const isUuid = typeof value === 'string' && /^[0-9a-f]{8}(?:-[0-9a-f]{4}){3}-[0-9a-f]{12}$/i.test(value);
  if (!isUuid) throw new Error(`${field} no es válido`);
  return value.toLowerCase();
}
