/** Cuts the text of a question into numbers, fractions and the words between them. */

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
  return cut(text, /\d+(?:[ \u00a0]\d{3})*(?:,\d+)?/g).map(({ text: part, match, start }) => ({
    text: part,
    number: match !== undefined,
    start,
  }));
}

export type PromptFractionPart =
  { text: string; start: number } | { fraction: { numerator: number; denominator: number }; start: number };

/** "¿Cuánto es 3/4 de 12?" as "¿Cuánto es ", the fraction and " de 12?". */
export function promptFractionParts(text: string): PromptFractionPart[] {
  return cut(text, /(\d+)\/(\d+)/g).map(({ text: part, match, start }) =>
    match ? { fraction: { numerator: Number(match[1]), denominator: Number(match[2]) }, start } : { text: part, start },
  );
}

/** The matches of a pattern and the non-empty stretches between them, in order. */
function cut(text: string, pattern: RegExp): { text: string; start: number; match?: RegExpExecArray }[] {
  const pieces: { text: string; start: number; match?: RegExpExecArray }[] = [];
  let end = 0;
  for (const match of text.matchAll(pattern)) {
    if (match.index > end) pieces.push({ text: text.slice(end, match.index), start: end });
    pieces.push({ text: match[0], start: match.index, match });
    end = match.index + match[0].length;
  }
  if (end < text.length) pieces.push({ text: text.slice(end), start: end });
  return pieces;
}
