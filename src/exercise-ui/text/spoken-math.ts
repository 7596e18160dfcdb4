/** What a voice says of mathematics. By itself it passes over many signs, and takes others for something else. */
import { counted, withoutGroups } from '@/exercises/core/numbers/number-format';

const comparisons: Readonly<Record<string, string>> = {
  '<': 'menor que',
  '>': 'mayor que',
  '≤': 'menor o igual que',
  '≥': 'mayor o igual que',
  '≠': 'distinto de',
  '≈': 'aproximadamente',
};
const powers: Readonly<Record<string, string>> = { '²': 'al cuadrado', '³': 'al cubo' };

type Row = readonly [written: RegExp, spoken: string | ((written: string) => string)];

/**
 * At each place of a text the first row that fits holds. Whatever the others say, a row sees the text as it is written, only
 * without the gaps in "12 000". It may look around itself, with (?<=…) and (?=…), but it groups with (?:…) only. What it says
 * may bring a space or a comma too many.
 */
const rows: readonly Row[] = [
  // The next line goes on with this one. "mcm = 72" does not.
  [/\n(?=[=<>≤≥≈+−·:→(]|(?!mc[md])\p{Ll}{2}|y )/u, ' '],
  // This line ends with a mark of its own. A "?" that stands for a number is none.
  [/(?<=[=+−·:;,.!]|[^\s/]\?)\n/u, ' '],
  // Without a pause, a voice makes one number of "68" and "430".
  [/\n/u, '. '],
  // A wide space stands between signs in a row.
  [/\u2003/u, ', '],

  [/\+/u, 'más'],
  [/−/u, 'menos '],
  // "6 400 sí · 6 430 no" is no product, nor is "Lun: lunes · Mar: martes".
  [/·(?= +\p{Lu})|(?<=(?:sí|no) )·/u, ','],
  [/·/u, 'por'],
  // Neither the colon of a sentence nor that of "3:45".
  [/(?<=^| ):(?= |$)/u, 'dividido entre'],
  [/^=$/u, 'igual'],

  // Phones read "3/4" as a date.
  [/\d+ (?=\d+\/\d)/u, (whole) => `${counted(Number(whole), 'entero')} y `],
  [/\/(?=[\d?□])/u, ' sobre '],

  [/√/u, 'raíz cuadrada de '],
  [/∛/u, 'raíz cúbica de '],
  // Not those of "12 m²".
  [/(?<=[\d)x])[⁰¹²³⁴⁵⁶⁷⁸⁹]+/u, (raised) => ` ${powers[raised] ?? `elevado a la ${raised.normalize('NFKC')}`}`],

  // Around a sum or a product only: the brackets of "mcd (6; 8)" or "(centenas)" are a pause already.
  [
    /\((?=[^()]* [+−·:] )(?:[^()=\p{L}]|x)+\)/u,
    (brackets) => ` abre paréntesis ${spokenMath(brackets.slice(1, -1))}, cierra,`,
  ],

  // Only what is compared with something "is" less.
  [/[<>≤≥≠≈](?= *[\d(√∛□?−$xIVXLCDM])/u, (sign) => `es ${comparisons[sign]}`],
  [/[<>≤≥≠≈]/u, (sign) => comparisons[sign] ?? sign],

  // What is asked for: a digit of a number, the sign between two numbers, or a number.
  [/(?<=[\d□])□/u, ', cifra que falta, '],
  [/□(?=[\d□])/u, 'cifra que falta, '],
  [/(?<=[\p{L}\p{N})] +)□(?= +[\d(√∛IVXLCDM])/u, ', signo por completar, '],
  [/□|(?<![^\s(/])\?/u, 'valor que falta'],

  // "0; 1; …; 8" comes to an end, "0; 1; 2; …" and "0,333…" do not.
  [/ …[;,]?(?= \d)/u, ' y así hasta'],
  [/ …/u, ' y así sigue'],
  [/(?<=\d)…/u, ', y así sigue,'],

  // Before a list, an arrow puts it in order. Where a text begins with one, it only points at something.
  [/→(?= \d+;)/u, '; en orden:'],
  [/(?<!^)[←→]/u, ';'],

  [/\$\d+(?:,\d+)?/u, (price) => `${price.slice(1)} ${price === '$1' ? 'peso' : 'pesos'}`],
  [/(?<![\d,])1 ?¢/u, '1 centavo'],
  [/¢/u, ' centavos'],

  // As a word, a numeral would tell its value.
  [/(?<![\p{L}\d])[IVXLCDM]{2,}(?![\p{L}\d])/u, (numeral) => [...numeral].join(', ')],

  [/ *\(x ∈ ℕ\)/u, ', x es un número natural'],
  // Where a page explains these signs, the words would say the same twice.
  [/∈ ℕ(?: quiere decir que la x es un número natural)?/u, 'es un número natural'],
  [/Ø(?:, el conjunto vacío)?/u, 'conjunto vacío'],
];

/** A group for each row. Only that of the row that fits holds something. */
const anyRow = new RegExp(rows.map(([written]) => `(${written.source})`).join('|'), 'gu');

const tooMany = /(?<=\p{L}),(?= *(?:[,.;:?!)]|$))| +(?=[ ,.;])/gu;

/** Words stay as they are, so a text may come here twice. */
export function spokenMath(text: string): string {
  const spoken = withoutGroups(text.replaceAll('\u00a0', ' ')).replace(anyRow, (written, ...groups) => {
    const [, words] = rows[groups.indexOf(written)]!;
    return typeof words === 'string' ? words : words(written);
  });
  return spoken.replace(tooMany, '').trim();
}
