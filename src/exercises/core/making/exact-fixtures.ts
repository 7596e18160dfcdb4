/** For tests: what an expression is worth, worked out exactly from its written form and never from what built it. */
import { plainDigits } from '../numbers/power-text';

/** A fraction in lowest terms with a positive denominator. */
export interface Ratio {
  readonly top: bigint;
  readonly bottom: bigint;
}

/**
 * Equal values get identical fields, which is what same relies on.
 */
export function ratio(top: bigint | number, bottom: bigint | number = 1): Ratio {
  const [a, b] = [BigInt(top), BigInt(bottom)];
  if (b === 0n) throw new Error('Division by zero');
  // The sign of b goes into the divisor, so the denominator comes out positive: ratio(3, -6)
  // divides by -3 and gives -1/2.
  const shared = commonDivisor(a < 0n ? -a : a, b < 0n ? -b : b) * (b < 0n ? -1n : 1n);
  return { top: a / shared, bottom: b / shared };
}

function commonDivisor(a: bigint, b: bigint): bigint {
  return b === 0n ? a : commonDivisor(b, a % b);
}

export const plus = (a: Ratio, b: Ratio) => ratio(a.top * b.bottom + b.top * a.bottom, a.bottom * b.bottom);
export const minus = (a: Ratio, b: Ratio) => plus(a, ratio(-b.top, b.bottom));
export const times = (a: Ratio, b: Ratio) => ratio(a.top * b.top, a.bottom * b.bottom);
export const over = (a: Ratio, b: Ratio) => ratio(a.top * b.bottom, a.bottom * b.top);
export const same = (a: Ratio, b: Ratio) => a.top === b.top && a.bottom === b.bottom;
/** Below 0, 0 or above 0 as `a` is less than, equal to or greater than `b`. */
export const compared = (a: Ratio, b: Ratio) =>
  Number(a.top * b.bottom - b.top * a.bottom > 0n) - Number(a.top * b.bottom - b.top * a.bottom < 0n);

/**
 * Sticky, so each match must begin where the last one ended. Grouped digits are tried first, which
 * makes "12 345" one number; the lookahead keeps "1 2345" from being read as 1 234 and a 5.
 */
const TOKEN = /\s*(?:(\d{1,3}(?:[ \u00a0\u202f]\d{3})+(?!\d)|\d+)(?:,(\d+))?|([⁰¹²³⁴⁵⁶⁷⁸⁹]+)|([-+−·×:/()[\]{}√∛]))/y;

/**
 * "2 1/3 + 1/3", "3 · (12 − 4)", "√36 : 2", "2³ − 0,5" or "12 345"; nothing for a text that is no calculation. A root
 * must come out whole.
 */
export function exactValue(text: string): Ratio | undefined {
  // Without trim, a space at the end would match no token and spoil the whole text.
  const tokens = tokensOf(text.trim());
  if (!tokens || tokens.length === 0) return undefined;
  let place = 0;
  const takes = (...signs: string[]) => {
    const token = tokens[place];
    if (typeof token !== 'string' || !signs.includes(token)) return undefined;
    place += 1;
    return token;
  };

  const atom = (): Ratio => {
    if (takes('(', '[', '{')) {
      const inner = sum();
      if (!takes(')', ']', '}')) throw new Error('Open bracket');
      return inner;
    }
    const root = takes('√', '∛');
    // Calling power() rather than atom() puts an exponent under the root: √3² is the root of 9.
    if (root) return wholeRoot(power(), root === '√' ? 2n : 3n);
    const token = tokens[place];
    if (typeof token !== 'object' || 'exponent' in token) throw new Error('No number');
    place += 1;
    return token;
  };
  const power = (): Ratio => {
    const base = atom();
    const token = tokens[place];
    if (typeof token !== 'object' || !('exponent' in token)) return base;
    place += 1;
    return ratio(base.top ** token.exponent, base.bottom ** token.exponent);
  };
  const fraction = (): Ratio => {
    const first = power();
    if (takes('/')) return over(first, power());
    // A mixed number: 2 1/3
    const [next, slash] = [tokens[place], tokens[place + 1]];
    // Two numbers side by side make a mixed number only when a slash follows the second: 2 1/3
    // gives 7/3, while 2 3 leaves the 3 unread.
    if (typeof next !== 'object' || 'exponent' in next || slash !== '/') return first;
    return plus(first, fraction());
  };
  const product = (): Ratio => {
    let value = fraction();
    // Works from left to right, so 2 · 3² : 4 is 18 : 4 = 9/2.
    for (let sign = takes('·', '×', ':'); sign; sign = takes('·', '×', ':')) {
      value = sign === ':' ? over(value, fraction()) : times(value, fraction());
    }
    return value;
  };
  const sum = (): Ratio => {
    // A leading minus covers the whole first product: −3² is 0 − 9 = −9.
    let value = takes('−', '-') ? minus(ratio(0), product()) : product();
    for (let sign = takes('+', '−', '-'); sign; sign = takes('+', '−', '-')) {
      value = sign === '+' ? plus(value, product()) : minus(value, product());
    }
    return value;
  };

  // Division by zero, an open bracket and a root that is not whole all throw further down and come
  // out here as undefined.
  try {
    const value = sum();
    return place === tokens.length ? value : undefined;
  } catch {
    return undefined;
  }
}

type Token = string | Ratio | { exponent: bigint };

function tokensOf(text: string): Token[] | undefined {
  const tokens: Token[] = [];
  // A copy starts at 0; the shared pattern would keep lastIndex from the text before.
  const pattern = new RegExp(TOKEN);
  while (pattern.lastIndex < text.length) {
    const match = pattern.exec(text);
    if (!match) return undefined;
    const [, whole, decimals = '', exponent, sign] = match;
    // Dropping the comma scales by ten for each decimal: 0,25 is 25/100, stored as 1/4.
    if (whole) tokens.push(ratio(BigInt(whole.replace(/\D/g, '') + decimals), 10n ** BigInt(decimals.length)));
    else if (exponent) tokens.push({ exponent: BigInt(plainDigits(exponent)) });
    else tokens.push(sign ?? '');
  }
  return tokens;
}

function wholeRoot({ top, bottom }: Ratio, index: bigint): Ratio {
  let root = 0n;
  // Counts up until the power reaches top: for √2 it stops at 2, whose square 4 is not 2, so there
  // is no whole root. A negative top skips the loop and is refused below.
  while (root ** index < top) root += 1n;
  if (root ** index !== top || bottom !== 1n) throw new Error('No whole root');
  return ratio(root);
}
