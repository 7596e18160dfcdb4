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

/** No more than this stays together: a line of a question holds some twenty characters. */
const LONGEST_GROUP = 17;
/** They follow a number without belonging to it: "la caja 1 tiene", "el 5 y el 7". */
const startsAnew =
  /^(?:hay|tienen?|está|están|es|son|y|e|o|u|a|al|en|de|del|con|sin|por|para|que|se|más|menos|entre)\b/;

/** Keeps a number with the word that it counts or names: "25 lápices", "la caja 1"; and a short sum on one line. */
export function keepNumbersWithWords(text: string): string {
  const words = text.split(' ');
  const groups = words.map((word) => [word]);
  const join = (first: number, second: number) => {
    const [left, right] = [groups[first], groups[second]];
    if (!left || !right || left === right) return;
    const joined = [...left, ...right];
    if (joined.join(' ').length > LONGEST_GROUP) return;
    for (const [index, group] of groups.entries()) if (group === left || group === right) groups[index] = joined;
  };
  const isNumber = (word = '') => /^[¿(]?\d/.test(word);
  const goesOn = (word = '') => !/[.,:;?!)]$/.test(word);
  words.forEach((word, index) => {
    const next = words[index + 1];
    if (isNumber(word) && goesOn(word) && next && !startsAnew.test(next)) join(index, index + 1);
  });
  words.forEach((word, index) => {
    const counts = groups[index] === groups[index + 1];
    if (isNumber(word) && !counts && index > 0 && goesOn(words[index - 1])) join(index - 1, index);
  });
  return [...new Set(groups)].map((group) => group.join('\u00a0')).join(' ');
}
