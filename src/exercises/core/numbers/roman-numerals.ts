/** Roman numerals: written, read, and taken apart into symbols and subtractive pairs. */
import { isWholeWithin } from './integers';

export interface RomanSymbol {
  readonly symbol: string;
  readonly value: number;
}

/** By rising value: the neighbour of a symbol stands before it. */
export const romanSymbols: readonly RomanSymbol[] = [
  { symbol: 'I', value: 1 },
  { symbol: 'V', value: 5 },
  { symbol: 'X', value: 10 },
  { symbol: 'L', value: 50 },
  { symbol: 'C', value: 100 },
  { symbol: 'D', value: 500 },
  { symbol: 'M', value: 1000 },
];

export const subtractivePairs: readonly RomanSymbol[] = [
  { symbol: 'IV', value: 4 },
  { symbol: 'IX', value: 9 },
  { symbol: 'XL', value: 40 },
  { symbol: 'XC', value: 90 },
  { symbol: 'CD', value: 400 },
  { symbol: 'CM', value: 900 },
];

const largestFirst = [...romanSymbols, ...subtractivePairs].sort((a, b) => b.value - a.value);

/** 1994 as "MCMXCIV". */
export function toRoman(value: number): string {
  if (!isWholeWithin(value, 1, 3999)) throw new Error(`Roman numeral value is outside 1–3999: ${value}`);
  let rest = value;
  return largestFirst
    .map((part) => {
      const count = Math.floor(rest / part.value);
      rest %= part.value;
      return part.symbol.repeat(count);
    })
    .join('');
}

/** Nothing for a text that is not the one right way to write its value: "IIII" and "iv" have none. */
export function valueOfCanonicalRoman(numeral: string): number | undefined {
  const value = tokenizeRomanNumeral(numeral)?.reduce((sum, token) => sum + token.value, 0);
  return isWholeWithin(value, 1, 3999) && toRoman(value) === numeral ? value : undefined;
}

export interface RomanToken extends RomanSymbol {
  /** 1, 10, 100 or 1000. */
  readonly order: number;
  /** True for a pair such as IV. */
  readonly subtractive: boolean;
}

const tokens: ReadonlyMap<string, RomanToken> = new Map(
  largestFirst.map((part) => [
    part.symbol,
    { ...part, order: 10 ** (String(part.value).length - 1), subtractive: part.symbol.length === 2 },
  ]),
);

/** MCMXCIV gives M, CM, XC, IV; undefined when a character is no Roman symbol. */
export function tokenizeRomanNumeral(numeral: string): RomanToken[] | undefined {
  const found: RomanToken[] = [];
  for (let index = 0; index < numeral.length; ) {
    const token = tokens.get(numeral.slice(index, index + 2)) ?? tokens.get(numeral.charAt(index));
    if (!token) return undefined;
    found.push(token);
    index += token.symbol.length;
  }
  return found;
}
