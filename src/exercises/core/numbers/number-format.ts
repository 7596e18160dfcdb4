/** Whole numbers as texts: grouped digits, classes, composition, sequences and Spanish words. */
import { isNatural, isWholeWithin } from './integers';

/**
 * Runs from the greatest class down, because numberClasses takes as many entries from the end as
 * the number has groups. Five classes of three digits match the limit of 15 digits.
 */
const CLASSES = [
  { key: 'billions', one: 'billón', many: 'billones' },
  { key: 'thousands-of-millions', one: 'millar de millones', many: 'millares de millones' },
  { key: 'millions', one: 'millón', many: 'millones' },
  { key: 'thousands', one: 'millar', many: 'millares' },
  { key: 'units', one: 'unidad', many: 'unidades' },
] as const;

/**
 * 12345 as "12 345". Also takes a text that holds numbers, or none: decimal digits stay as they are, and a text that
 * is already grouped does not change.
 */
export function formatNumber(value: number | string): string {
  // A run is matched together with a comma or point before it, and such a run is returned as it
  // is, so decimals stay ungrouped. Elsewhere a space goes in where the digits left are a multiple
  // of three. \B keeps a space from the front of a run such as 234, so grouped text passes
  // unchanged.
  return String(value).replace(/[,.]?\d+/g, (run) => (/^\d/.test(run) ? run.replace(/\B(?=(\d{3})+$)/g, ' ') : run));
}

/** For voices, which take "4 512" for 4 and 512. */
export function withoutGroups(text: string): string {
  // Joins one to three digits with the groups of exactly three that follow, after a plain,
  // no-break or narrow no-break space. The lookarounds refuse a start inside a number or right
  // after a comma, and an end inside a longer run: "12 3456" stays as it is.
  return text.replace(/(?<![\d,])\d{1,3}(?:[ \u00a0\u202f]\d{3})+(?!\d)/g, (number) => number.replace(/\D/g, ''));
}

/** "1 salto", "5 saltos". */
export function counted(count: number, one: string, many = `${one}s`): string {
  return `${count} ${count === 1 ? one : many}`;
}

/** Groups of three digits from the right, leading zeros included. */
export function splitNumberClasses(digits: string): string[] {
  if (!/^\d+$/.test(digits)) throw new Error('Number classes need digits only');
  // The check above leaves no spaces in the text, so the split cuts only at the ones added here:
  // "0012" gives "0" and "012".
  return digits.replace(/\B(?=(\d{3})+$)/g, ' ').split(' ');
}

/** "1 | [234] | 567": the classes of a number, one of them marked. */
export function formatNumberClasses(digits: string, markedClass = ''): string {
  const classes = numberClasses(digits, 'Number classes needs a natural number with 1–15 digits');
  // The empty default marks nothing; any other key must belong to a class that this number
  // reaches.
  if (markedClass !== '' && !classes.some(({ key }) => key === markedClass)) {
    throw new Error(`Class ${markedClass} is not present in ${digits}`);
  }
  return classes.map(({ key, group }) => (key === markedClass ? `[${group}]` : group)).join(' | ');
}

/** "1 millón + 2 millares + 3 unidades". */
export function formatNumberComposition(digits: string): string {
  // For 1002003 the groups 1, 002 and 003 become the counts 1, 2 and 3. A class of 000 counts 0
  // and drops out, and since 0 itself is refused, at least one term remains.
  return numberClasses(digits, 'Number composition needs a natural number with 1–15 digits')
    .map(({ group, one, many }) => ({ count: Number(group), one, many }))
    .filter(({ count }) => count > 0)
    .map(({ count, one, many }) => counted(count, one, many))
    .join(' + ');
}

/** 8905 as 8000, 900 and 5. */
export function placeValues(value: number): number[] {
  const digits = [...String(value)];
  // The exponent is the number of digits to the right: in 8905 the 9 gives 9 × 10² = 900. Zeros
  // are dropped, so 0 gives an empty list.
  return digits.map((digit, index) => Number(digit) * 10 ** (digits.length - 1 - index)).filter((term) => term > 0);
}

/** "8 000 + 900 + 5". */
export function expandedForm(terms: readonly number[]): string {
  // map also passes an index, which formatNumber ignores as long as it has one parameter.
  return terms.map(formatNumber).join(' + ');
}

const PLURAL_PLACES = { unidad: 'unidades', decena: 'decenas', centena: 'centenas', millar: 'millares' } as const;

/** "1 centena", "12 decenas". */
export function countedPlaces(count: number, place: keyof typeof PLURAL_PLACES): string {
  return `${formatNumber(count)} ${count === 1 ? place : PLURAL_PLACES[place]}`;
}

/** "9 700 · 9 800 · ? · 10 000". The terms may come as one text, separated by commas. */
export function formatNumberPattern(terms: readonly number[] | string, missingIndex: number): string {
  const numbers = typeof terms === 'string' ? terms.split(',').map(readWholeNumber) : terms;
  // An unreadable piece of a text arrives here as NaN and is refused together with a bad index.
  // The hidden term must be valid too.
  const valid = numbers.length >= 2 && isWholeWithin(missingIndex, 0, numbers.length - 1) && numbers.every(isNatural);
  if (!valid) throw new Error('Number pattern needs integer terms and a valid missing index');
  return numbers.map((term, index) => (index === missingIndex ? '?' : formatNumber(term))).join(' · ');
}

/** "veintiún mil uno". */
export function numberToSpanishWords(digits: string): string {
  return numberToSpanishWordLines(digits).join(' ');
}

/** The same reading in lines: billions, millions, and the rest. */
export function numberToSpanishWordLines(digits: string): string[] {
  assertNaturalNumber(digits, 'Expected a natural number with 1–15 digits');
  // Exact, because 15 digits stay below the largest safe integer.
  const value = Number(digits);
  // Each part is below a million, as belowMillion needs. 1000001000000 gives 1, 1 and 0, read as
  // "un billón" and "un millón".
  const billions = Math.floor(value / 10 ** 12);
  const millions = Math.floor(value / 10 ** 6) % 10 ** 6;
  const rest = value % 10 ** 6;
  // A part of 0 leaves no line, and a part of 1 takes the singular. Only the words before a noun
  // are shortened, so the last line keeps its "uno".
  return [
    ...(billions > 0 ? [billions === 1 ? 'un billón' : `${shortened(belowMillion(billions))} billones`] : []),
    ...(millions > 0 ? [millions === 1 ? 'un millón' : `${shortened(belowMillion(millions))} millones`] : []),
    ...(rest > 0 ? [belowMillion(rest)] : []),
  ];
}

function assertNaturalNumber(digits: string, message: string): void {
  // Leading zeros are refused as well, so the number of digits is also the number of places.
  if (!/^[1-9]\d{0,14}$/.test(digits)) throw new Error(message);
}

function numberClasses(digits: string, message: string) {
  assertNaturalNumber(digits, message);
  const groups = splitNumberClasses(digits);
  // Both lists are aligned at the units: a number with two groups takes the last two classes. The
  // digits check guarantees one to five groups.
  return CLASSES.slice(-groups.length).map((numberClass, index) => ({ ...numberClass, group: groups[index] ?? '' }));
}

function readWholeNumber(text: string): number {
  // NaN leaves the error to the caller. Without the pattern, Number would turn an empty piece into
  // 0.
  return /^\d+$/.test(text.trim()) ? Number(text) : Number.NaN;
}

// Spanish words. Index 0 is never read: a part without value is left out.

const BELOW_THIRTY =
  ' uno dos tres cuatro cinco seis siete ocho nueve diez once doce trece catorce quince dieciséis diecisiete dieciocho diecinueve veinte veintiuno veintidós veintitrés veinticuatro veinticinco veintiséis veintisiete veintiocho veintinueve'.split(
    ' ',
  );
/**
 * The three leading spaces make empty entries for 0, 1 and 2, so that "treinta" stands at index 3.
 */
const TENS = '   treinta cuarenta cincuenta sesenta setenta ochenta noventa'.split(' ');
const HUNDREDS =
  ' ciento doscientos trescientos cuatrocientos quinientos seiscientos setecientos ochocientos novecientos'.split(' ');

function belowHundred(value: number): string {
  if (value < 30) return BELOW_THIRTY[value] ?? '';
  const tens = TENS[Math.floor(value / 10)] ?? '';
  return value % 10 === 0 ? tens : `${tens} y ${BELOW_THIRTY[value % 10]}`;
}

function belowThousand(value: number): string {
  if (value < 100) return belowHundred(value);
  // Only exactly 100 is "cien", also in "cien mil"; 101 to 199 start with "ciento".
  if (value === 100) return 'cien';
  const hundreds = HUNDREDS[Math.floor(value / 100)] ?? '';
  return value % 100 === 0 ? hundreds : `${hundreds} ${belowHundred(value % 100)}`;
}

function belowMillion(value: number): string {
  const thousands = Math.floor(value / 1000);
  const rest = value % 1000;
  if (thousands === 0) return belowThousand(rest);
  // One thousand is "mil" without a number before it. 21000 goes from "veintiuno" to "veintiún
  // mil".
  const thousandsPhrase = thousands === 1 ? 'mil' : `${shortened(belowThousand(thousands))} mil`;
  return rest === 0 ? thousandsPhrase : `${thousandsPhrase} ${belowThousand(rest)}`;
}

/** The form before "mil", "millones" and "billones": "veintiún", "treinta y un". */
function shortened(words: string): string {
  // The longer ending goes first, since "veintiuno" also ends in "uno" and would otherwise lose
  // its accent. Once replaced, it no longer matches the second pattern.
  return words.replace(/veintiuno$/, 'veintiún').replace(/uno$/, 'un');
}
