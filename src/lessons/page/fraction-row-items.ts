/** Cuts a worked line into its fractions and the text between them. */
import { cutText } from '@/exercise-ui/text/cut-text';
import type { MixedNumberValue } from '@/exercises/core/numbers/values';

export type FractionRowItem =
  | string
  | readonly [numerator: number, denominator: number]
  | MixedNumberValue
  /** A fraction of this denominator whose numerator is to be found. */
  | { missing: number };

const fractions = /(?:(\d+) )?(\d+|\?)\/(\d+)/g;

export function hasFraction(text: string): boolean {
  return text.search(fractions) >= 0;
}

/** "2 1/4 = ?/4" as a mixed number, "=" and a fraction without its numerator. */
export function fractionRowItems(line: string): FractionRowItem[] {
  return cutText(line, fractions).flatMap(({ text, match }): FractionRowItem[] => {
    if (!match) return text.trim() === '' ? [] : [text.trim()];
    const [, whole, numerator, denominator] = match;
    if (numerator === '?') return [{ missing: Number(denominator) }];
    const fraction = [Number(numerator), Number(denominator)] as const;
    if (whole === undefined) return [fraction];
    return [{ whole: Number(whole), numerator: fraction[0], denominator: fraction[1] }];
  });
}
