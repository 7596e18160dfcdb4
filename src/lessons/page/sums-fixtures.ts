/**
 * For tests: finds the statements in the text of a page, such as "3 + 8 = 11" or "√49 < 2³", and does their sums again.
 * It knows fractions, mixed numbers, decimals, powers, roots and remainders. What stands beside a word is left out.
 */
import { plainDigits, superscriptDigits } from '@/exercises/core/numbers/power-text';

type Token = number | string;

const number = String.raw`\d{1,3}(?:[ \u00a0]\d{3})+(?!\d)(?:,\d+)?|\d+(?:,\d+)?`;
const tokens = new RegExp(
  [
    String.raw`(?<![\p{L}\d$□?]|[□?]/)(?<number>${number})(?![\p{L}□?]|\d)`,
    `(?<power>[${superscriptDigits}]+)`,
    String.raw`(?<=^|\s)(?<sign>[+−·:=≠<>≤≥]|de(?=[ \u00a0]\d))(?=\s|$)`,
    String.raw`(?<=[\d)])(?<over>/)(?=\d)`,
    '(?<bracket>[√∛()])',
    String.raw`(?<other>\S|\n)`,
  ].join('|'),
  'gu',
);

/** What may not be part of a sum: a word, a comma, a question mark. */
const BREAK = '…';
const relations = new Set(['=', '≠', '<', '>', '≤', '≥']);

function plainNumber(text: string): number {
  return Number(text.replace(/[ \u00a0]/g, '').replace(',', '.'));
}

function read(text: string): Token[] {
  const read = Array.from(text.matchAll(tokens), ({ groups = {} }): Token => {
    const { number: written, power, sign, over, bracket } = groups;
    if (written !== undefined) return plainNumber(written);
    if (power !== undefined) return `^${plainDigits(power)}`;
    return sign ?? over ?? bracket ?? BREAK;
  });
  return withoutLooseBrackets(read);
}

/** Brackets belong to a sum only in pairs that hold nothing but numbers and operations. */
function withoutLooseBrackets(all: readonly Token[]): Token[] {
  const kept = new Set<number>();
  let open: number[] = [];
  for (const [index, token] of all.entries()) {
    if (token === '(') open.push(index);
    else if (token === ')') {
      const start = open.pop();
      if (start !== undefined) kept.add(start).add(index);
    } else if (token === BREAK || relations.has(`${token}`)) open = [];
  }
  return all.map((token, index) => ((token === '(' || token === ')') && !kept.has(index) ? BREAK : token));
}

/** The value of one side, or nothing where it is not a whole expression. */
function sideValue(side: readonly Token[]): number | undefined {
  let at = 0;
  const take = (...wanted: string[]) => (wanted.includes(`${side[at]}`) ? side[at++] : undefined);
  const sum = (): number => {
    let value = product();
    for (let sign = take('+', '−'); sign; sign = take('+', '−')) value += sign === '+' ? product() : -product();
    return value;
  };
  /** Products and quotients from left to right. "3/4 de 20" is a product, and "15 de 20" is the part 15/20. */
  const product = (): number => {
    let value = quotient();
    for (let sign = take('·', ':', 'de'); sign; sign = take('·', ':', 'de')) {
      const multiplies = sign === '·' || (sign === 'de' && side[at - 3] === '/');
      value = multiplies ? value * quotient() : value / quotient();
    }
    return value;
  };
  /** A fraction, or a whole number with a fraction behind it. */
  const quotient = (): number => {
    const value = power();
    if (take('/')) return value / power();
    return typeof side[at] === 'number' && side[at + 1] === '/' ? value + quotient() : value;
  };
  const power = (): number => {
    const base = atom();
    const exponent = /^\^(\d+)$/.exec(`${side[at]}`)?.[1];
    if (exponent === undefined) return base;
    at++;
    return base ** Number(exponent);
  };
  const atom = (): number => {
    const token = side[at++];
    if (typeof token === 'number') return token;
    if (token === '√') return Math.sqrt(atom());
    if (token === '∛') return Math.cbrt(atom());
    if (token !== '(') return Number.NaN;
    const value = sum();
    return take(')') ? value : Number.NaN;
  };
  const value = sum();
  return at === side.length && Number.isFinite(value) ? value : undefined;
}

function isTrue(left: number, relation: string, right: number): boolean {
  const same = Math.abs(left - right) < 1e-9 * Math.max(1, Math.abs(left));
  if (relation === '=') return same;
  if (relation === '≠') return !same;
  if (same) return relation === '≤' || relation === '≥';
  return relation === '<' || relation === '≤' ? left < right : left > right;
}

/** "23 : 4 = 5, resto 3" or "23 : 4 = 5 y sobran 3", also without the quotient. */
const divisions = new RegExp(
  `(?<dividend>${number}) : (?<divisor>${number})(?: = (?<quotient>${number}))?(?:(?:[,;]| →)? resto| y sobran) (?<rest>\\d+)`,
  'g',
);

/** The line breaks after a sign: "4 · 10² +" goes on in the next line. */
const brokenSums = new RegExp(`(?<=[\\d${superscriptDigits})] [+−·])\\n`, 'g');

const operand = String.raw`(?=[\d(√∛?]|valor que)`;

/** What screen readers are given in words, as [words, sign]. */
const signs = (
  [
    ['raíz cuadrada de ', '√'],
    ['raíz cúbica de ', '∛'],
    ['abre paréntesis ', '('],
    [', cierra(?:, sobre (?=\\d))', ')/'],
    [', cierra,?', ')'],
    [' al cuadrado', '²'],
    [' al cubo', '³'],
    [' es menor que ', ' < '],
    [' es mayor que ', ' > '],
    [' es menor o igual que ', ' ≤ '],
    [' es mayor o igual que ', ' ≥ '],
    [' es distinto de ', ' ≠ '],
    [', y así sigue', '…'],
    [` más ${operand}`, ' + '],
    [` menos ${operand}`, ' − '],
    [` por ${operand}`, ' · '],
    [' dividido entre ', ' : '],
  ] as const
).map(([words, sign]) => [new RegExp(words, 'g'), sign] as const);

/** "3 por 2 al cuadrado" as "3 · 2²". */
export function inSigns(spoken: string): string {
  return signs
    .reduce((text, [words, sign]) => text.replace(words, sign), spoken)
    .replace(/ elevado a la (\d+)/g, (_, exponent: string) =>
      Array.from(exponent, (digit) => superscriptDigits[+digit]).join(''),
    );
}

/** Every statement in a text, with what each of its signs says of the sides next to it, and whether that is true. */
export function statements(text: string): { sum: string; holds: boolean }[] {
  const found: { sum: string; holds: boolean }[] = [];
  const written = inSigns(text)
    .replaceAll('\u00a0', ' ')
    .replace(brokenSums, ' ')
    .replace(/(\d+,\d*?)(\d+?)\2+…/g, (_, start: string, period: string) => start + period.repeat(15).slice(0, 15))
    .replace(/(?<=\d) sobre (?=\d)/g, '/')
    .replaceAll('valor que falta sobre ', '?/')
    .replace(/(?<=\d) enteros? y (?=\d)/g, ' ')
    .replace(/(?<=,\d+ = \d+) milésimas/g, '/1000');
  const withoutRests = written.replace(divisions, (sum, ...rest) => {
    const {
      dividend = '',
      divisor = '',
      quotient,
      rest: left = '',
    } = rest.at(-1) as Record<string, string | undefined>;
    const [whole, by] = [plainNumber(dividend), plainNumber(divisor)];
    const sameQuotient = quotient === undefined || plainNumber(quotient) === Math.floor(whole / by);
    found.push({ sum, holds: sameQuotient && whole % by === plainNumber(left) });
    return BREAK;
  });
  let sides: { value: number | undefined; relation: string; text: string }[] = [];
  let side: Token[] = [];
  const endSide = (relation: string) => {
    const value = side.length > 0 ? sideValue(side) : undefined;
    const before = sides.at(-1);
    sides.push({ value, relation, text: side.join(' ') });
    if (before?.value !== undefined && value !== undefined) {
      found.push({
        sum: `${before.text} ${before.relation} ${side.join(' ')}`,
        holds: isTrue(before.value, before.relation, value),
      });
    }
    side = [];
  };
  for (const token of [...read(withoutRests), BREAK]) {
    if (token === BREAK) {
      endSide('');
      sides = [];
    } else if (relations.has(`${token}`)) endSide(`${token}`);
    else side.push(token);
  }
  return found;
}
