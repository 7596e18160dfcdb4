/*
 * Checks the text functions of lesson pages on short Spanish examples: finding the variable,
 * cutting highlights, marking digits, reading an example aloud and joining what must not break.
 * The results are nested lists or hold invisible spaces, so several tests first flatten them into
 * a compact string that can be compared at a glance.
 */
import { expect, test } from 'vitest';
import { highlightedWords, keepSumsTogether, markedCells, spokenExample, variableRuns } from './lesson-text';

test.each([
  ['3x + 35', ['3', 'x*', ' + 35']],
  ['x² es x por x', ['x*', '² es ', 'x*', ' por ', 'x*']],
  ['El X romano, xy y exacto', ['El X romano, xy y exacto']],
])('only a lower-case x that stands alone is the variable: %s', (text, runs) => {
  // A star marks a variable run. The replacement then drops each bar that has no starred run on
  // either side, so the test does not depend on how plain text is cut up.
  const marked = variableRuns(text).map((run) => (run.variable ? `${run.text}*` : run.text));
  // Neighbouring plain runs look like one.
  expect(marked.join('|').replace(/(?<!\*)\|(?!x\*)/g, '')).toBe(runs.join('|'));
});

const tones = { plain: '', gold: 'g', blue: 'b' } as const;

// In the expected text a leading g or b is the tone, a comma parts the pieces of one word and a
// space parts words. Brackets that are never closed stay as plain text.
test.each([
  ['[7]4{7} = [700] + 40', 'g7,4,b7 = g700 + 40'],
  ['6\u00a04[00] sí', '6\u00a04,g00 sí'],
  ['95; [115]; [135]', '95; g115,; g135'],
  ['3 [4 y {5', '3 [4 y {5'],
])('highlights the bracketed parts of %s and keeps each number whole', (expression, words) => {
  const shown = highlightedWords(expression).map((word) => word.map(({ text, tone }) => tones[tone] + text).join(','));
  expect(shown.join(' ')).toBe(words);
});

// In "3 726" the plain space is skipped, so 7 has index 1; a no-break space counts, which moves it
// to 2. Where both marks name the same digit, round wins.
test.each([
  ['3 726 ≈ 3 700', { round: 1, look: 2 }, ['7', '2'], ' ≈ 3 700'],
  ['3\u00a0726 ≈ 3\u00a0700', { round: 2, look: 3 }, ['7', '2'], ' ≈ 3\u00a0700'],
  ['48', { round: 1, look: 1 }, ['8', undefined], ''],
  ['48', { round: 5, look: 6 }, [undefined, undefined], ''],
])('marks digits of %j by their index, which skips plain spaces only', (expression, marks, digits, tail) => {
  const marked = markedCells(expression, marks);
  const digit = (mark: string) =>
    marked.cells.flatMap((cell) => (cell !== 'gap' && cell.mark === mark ? [cell.text] : []))[0];
  expect([digit('round'), digit('look')]).toEqual(digits);
  expect(marked.tail).toBe(tail);
});

test.each([
  [
    { label: 'Raíz', story: 'Un cuadrado.', expression: '[√144]\n= {12}', note: '12 · 12 = 144.' },
    'Raíz: Un cuadrado. raíz cuadrada de 144 = 12. 12 por 12 = 144.',
  ],
  [{ label: 'Suma', expression: '1 + 2\n= 3\n430 + 250 = 680' }, 'Suma: 1 más 2 = 3. 430 más 250 = 680.'],
  [
    { label: 'Falta', expression: '? − 1 = 2\n3/8 + ?/8 = 7/8', note: '¿Cuánto es 2 + 1?' },
    'Falta: valor que falta menos 1 = 2. 3 sobre 8 más valor que falta sobre 8 = 7 sobre 8. ¿Cuánto es 2 más 1?',
  ],
])('reads an example on one line, without the marks of its highlights: %o', (example, spoken) => {
  expect(spokenExample(example)).toBe(spoken);
});

// Underscores stand for the no-break spaces in the result, which would otherwise look like plain
// ones.
test.each([
  ['Luego 3 + 7 = 10 y ya.', 'Luego 3_+_7_=_10 y ya.'],
  ['Los 5 000 g son 5 kg.', 'Los_5_000_g son_5_kg.'],
  ['De 1 a 5 hay 4 más', 'De_1 a_5 hay_4 más'],
  ['Dividir entre 10 y entre 100', 'Dividir entre_10 y entre_100'],
])('keeps on one line what is read in one go: %s', (text, joined) => {
  expect(keepSumsTogether(text).replaceAll('\u00a0', '_')).toBe(joined);
});
