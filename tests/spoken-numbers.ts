/** Reads what a voice says back into figures: "Seis más cuatro es diez" becomes "6 + 4 = 10". */
import { numberToSpanishWords } from '../src/exercises/core/numbers/number-format';
import { inSigns } from '../src/lessons/page/sums-fixtures';

/**
 * The loop below starts at 1 and keeps only numbers that are a single word, so zero and the
 * "ciento" of "ciento uno" are entered by hand.
 */
const values = new Map([
  ['cero', 0],
  ['ciento', 100],
]);
for (let value = 1; value < 1_000; value++) {
  const words = numberToSpanishWords(`${value}`);
  if (!words.includes(' ')) values.set(words, value).set(words.replace('ientos', 'ientas'), value);
}

/**
 * Longer names are tried first, so that "dos" does not get in ahead of "doscientos".
 */
const word = `(?:${[...values.keys(), 'mil', 'millón', 'millones'].sort((a, b) => b.length - a.length).join('|')})`;
/**
 * A match may not begin or end inside another word, except before "avos": "onceavos" becomes
 * "11avos".
 */
const numbers = new RegExp(`(?<!\\p{L})${word}(?:(?: y)? ${word})*(?=avos|(?!\\p{L}))`, 'giu');

/** A row of number words can hold several numbers, as in "siete y quince". */
function figures(row: string): string {
  const found: number[] = [];
  let millions = 0;
  let thousands = 0;
  let rest: number | undefined;
  const end = () => {
    // `rest` is undefined until a word sets it, which tells a spoken "cero" from no number at all.
    if (millions || thousands || rest !== undefined) found.push(millions + thousands + (rest ?? 0));
    millions = thousands = 0;
    rest = undefined;
  };
  for (const [, and, name = ''] of row.toLowerCase().matchAll(/(y )?(\p{L}+)/gu)) {
    const value = values.get(name);
    if (value === undefined) {
      if (and || (name === 'mil' && thousands)) end();
      if (name === 'mil') thousands = 1_000 * (rest ?? 1);
      else millions = 1_000_000 * (thousands + (rest ?? 1));
      if (name !== 'mil') thousands = 0;
      rest = undefined;
      continue;
    }
    // "Treinta y uno", "ciento uno", "mil uno".
    const tens = (rest ?? 0) % 100;
    // "Treinta y uno" goes on to 31, but in "siete y quince" the tens are 7, so 7 ends and 15
    // begins.
    const goesOn = and ? tens >= 30 && tens % 10 === 0 && value < 10 : !rest || (tens === 0 && value < 100);
    if (!goesOn || value === 0 || rest === 0) end();
    rest = (rest ?? 0) + value;
  }
  end();
  return found.join(' y ');
}

export function inFigures(spoken: string): string {
  // Number words go first, because the later patterns look for digits: "seis entre dos es tres"
  // becomes "6 entre 2 es 3", then "6 : 2 = 3".
  return inSigns(
    spoken
      .replace(numbers, figures)
      .replace(/(?<=\d) entre (?=\d)/g, ' : ')
      .replace(/ (?:es|son|es igual a) (?=\d)/g, ' = '),
  );
}
