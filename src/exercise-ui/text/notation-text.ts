/** How fractions, mixed numbers and divisions are written and spoken. */
import { formatDecimal } from '@/exercises/core/numbers/exact-decimal';
import { counted, formatNumber, withoutGroups } from '@/exercises/core/numbers/number-format';
import type { DecimalDivision, FractionValue, MixedNumberValue } from '@/exercises/core/numbers/values';
import { radicalAccessibilityText } from './drawn-math';
import { unbroken } from './prompt-text';

/** 1000 and more in groups of three. */
export function fractionTerm(value: number): string {
  return unbroken(formatNumber(value));
}

export function fractionLabel({ numerator, denominator }: FractionValue): string {
  return `${numerator} sobre ${denominator}`;
}

export function mixedNumberLabel({ whole, ...fraction }: MixedNumberValue): string {
  return `${counted(whole, 'entero')} y ${fractionLabel(fraction)}`;
}

/** Spoken without the spaces between thousands. */
export function decimalDivisionLabel({ dividend, divisor }: DecimalDivision): string {
  return `${formatDecimal(dividend)} dividido entre ${formatDecimal(divisor)}`;
}

const comparisons: Readonly<Record<string, string>> = {
  '<': 'menor que',
  '>': 'mayor que',
  '≤': 'menor o igual que',
  '≥': 'mayor o igual que',
  '≠': 'distinto de',
  '≈': 'aproximadamente',
};
const operations: Readonly<Record<string, string>> = {
  '+': 'más',
  '−': 'menos',
  '·': 'por',
  ':': 'dividido entre',
  '=': 'igual',
};
const powers: Readonly<Record<string, string>> = { '²': 'al cuadrado', '³': 'al cubo' };

/** Both kinds of what `replace` puts in. */
type Reading = readonly [written: RegExp, spoken: string | ((...found: string[]) => string)];

/** In this order: what a row looks for may stand in other words after the rows below it. */
const readings: readonly Reading[] = [
  [/\u00a0/g, ' '],
  [/ *\((\p{L}) ∈ ℕ\)/gu, ', $1 es un número natural'],
  // Where a page explains these signs, the words would say the same twice.
  [/(\p{L}) ∈ ℕ(?: quiere decir que la \1 es un número natural)?/gu, '$1 es un número natural'],
  [/(?<=no es )Ø/g, 'el conjunto vacío'],
  [/Ø(?:, el conjunto vacío)?/g, 'conjunto vacío'],

  [/^[+−·:=]$/, (sign) => operations[sign] ?? sign],
  [/(?<=signo )[+−·:](?![\p{L}\d])/gu, (sign) => (sign === ':' ? 'de dividir' : (operations[sign] ?? sign))],

  // "0; 1; …; 8" and "1, 2, 3… hasta 12" come to an end, "0; 1; 2; …" and "0,333…" do not.
  [/(?<=[\d;,]) …[;,]? (?=\d)|…(?= hasta )/g, (dots) => (dots === '…' ? ' y así' : ' y así hasta ')],
  [/(?<=\d)([;,]?) ?…( \p{Ll})?/gu, (_, mark, word) => `${mark || ','} y así sigue${word ? `,${word}` : ''}`],
  [/(?<=y así sigue)(?= \p{Lu})/gu, '.'],

  // A sign joins two lines, and so does a sentence. Elsewhere a voice without a pause makes one number of "68" and "430".
  [/\n(?=[=<>≤≥≈+−·:→(]|\p{Ll}{2}|y )|(?<=[=+−·:;,.!?])\n/gu, ' '],
  [/\n/g, '. '],

  [/\$(\d+(?:,\d+)?)/g, (_, amount) => `${amount} ${amount === '1' ? 'peso' : 'pesos'}`],
  [/(?<![\d,])1 ¢/g, '1 centavo'],
  [/ ?¢/g, ' centavos'],

  // Only what is compared with something "is" less.
  [
    /([<>≤≥≠≈])(?= *(?:[\d(√∛□?−]|(?:raíz|valor|x|[IVXLCDM]+)(?!\p{L})))/gu,
    (_, sign = '') => ` es ${comparisons[sign]} `,
  ],
  [/([<>≤≥≠≈])( (?=[<=>]))?/g, (_, sign = '', next) => `${comparisons[sign]}${next ? ', ' : ''}`],

  [
    /(\d?)□(?=([\d□]?))/g,
    (gap, before, after) => (before || after ? `${before && `${before}, `}cifra que falta${after && ', '}` : gap),
  ],
  [/(?<=[^\s+−·:=≈;,] +)□(?= +(?:[\d(√∛]|[IVXLCDM]+(?!\p{L})))/gu, ', signo por completar, '],
  [/□|(?<=^|[\s(/])\?(?![\p{L}\d])/gu, 'valor que falta'],

  // Around a sum or a product only: the brackets of "mcd (6; 8)" or "(centenas)" are a pause already.
  [
    /\((?=[^()]* [+−·:] )((?:[^()=\p{L}]|(?<!\p{L})(?:x|raíz c\p{L}+ de|valor que falta)(?!\p{L}))+)\)/gu,
    ' abre paréntesis $1, cierra,',
  ],
  [
    /(?<=\d|\)|cierra,|(?<!\p{L})x)[⁰¹²³⁴⁵⁶⁷⁸⁹]+/gu,
    (raised) => ` ${powers[raised] ?? `elevado a la ${raised.normalize('NFKC')}`}`,
  ],
  // Phones read "3/4" as a date.
  [/(\d+) (?=\d+\/\d)/g, (_, whole) => `${counted(Number(whole), 'entero')} y `],
  [/(?<=\d|falta|cierra,)\/(?=\d|valor)/g, ' sobre '],

  [/(?<=\d; \d+) → (?=\d+;)/g, '; en orden: '],
  [/(?<=[^\s.])\.? *[←→] */g, '; '],
  // "6 400 sí · 6 430 no" is no product, nor is "Lun: lunes · Mar: martes".
  [/(?<= (?:sí|no)) · | +· +(?=\p{Lu})/gu, ', '],
  [/ · /g, ' por '],
  // In a sentence no space stands before a colon.
  [/ : /g, ' dividido entre '],
  [/ \+ /g, ' más '],
  [/(?<=^|[ (])−(?= |\d)/g, 'menos '],
  // As a word, a numeral would tell its value.
  [/(?<![\p{L}\d])[IVXLCDM]{2,}(?![\p{L}\d])/gu, (numeral) => Array.from(numeral).join(', ')],
  [/ +(?=[ ,.])|(?<=cierra),(?=$|[\n.,;:?!)])/g, ''],
];

/**
 * What a voice has to say of a text, sentences included: it passes over many signs, and takes others for something else.
 * Words stay as they are, so a text may come here twice.
 */
export function spokenMath(text: string): string {
  return readings
    .reduce(
      (spoken, [written, words]) => spoken.replace(written, words as string),
      radicalAccessibilityText(withoutGroups(text)),
    )
    .trim();
}
