/** Cuts the text of a question into numbers, fractions and the words between them. */
import { cutText } from './cut-text';

/** Keeps a text on one line. */
export function unbroken(text: string): string {
  return text.replaceAll(' ', '\u00a0');
}

/** Joins thousands groups with no-break spaces, so that "12 345" never breaks across lines. */
export function keepNumbersTogether(text: string): string {
  return text.replace(/(?<=\d) (?=\d{3}\b)/g, '\u00a0');
}

export interface PromptNumberPart {
  text: string;
  number: boolean;
  /** Position of the first character in the whole text. */
  start: number;
}

/** "Pagó 1 250 pesos" as "Pagó ", the number "1 250" and " pesos". */
export function promptNumberParts(text: string): PromptNumberPart[] {
  return cutText(text, /\d+(?:[ \u00a0]\d{3})*(?:,\d+)?/g).map(({ text: part, match, start }) => ({
    text: part,
    number: match !== undefined,
    start,
  }));
}

export type PromptFractionPart =
  { text: string; start: number } | { fraction: { numerator: number; denominator: number }; start: number };

/** "¿Cuánto es 3/4 de 12?" as "¿Cuánto es ", the fraction and " de 12?". */
export function promptFractionParts(text: string): PromptFractionPart[] {
  return cutText(text, /(\d+)\/(\d+)/g).map(({ text: part, match, start }) =>
    match ? { fraction: { numerator: Number(match[1]), denominator: Number(match[2]) }, start } : { text: part, start },
  );
}
