/*
 * Checks a table of written mathematics against the Spanish words that a voice should say. Each
 * row holds a name for the test title, the written text and the exact result, spaces and commas
 * included. The text goes through `spokenMath` once, and the result goes through it again and must
 * come out unchanged. Many rows mix several signs, because the reading of a sign depends on what
 * stands around it.
 */
import { expect, test } from 'vitest';
import { spokenMath } from './spoken-math';

// The box is a digit in "32□0", a sign in "MMD □ 2 527" and a value in "5 kg □ g", so a change to
// one pattern or to the order of patterns can break a row that seems unrelated. Rows whose text
// and result are equal, such as "mcd (6; 8) en metros (m)", guard against patterns that reach too
// far.
test.each([
  ['operations', '4 · 10⁴ + 3² : 5³ − 1', '4 por 10 elevado a la 4 más 3 al cuadrado dividido entre 5 al cubo menos 1'],
  ['brackets', '(3 + 9) · 3 = 36', 'abre paréntesis 3 más 9, cierra, por 3 = 36'],
  ['brackets at the end', '¿Cuánto es 3(x + 6)?', '¿Cuánto es 3 abre paréntesis x más 6, cierra?'],
  [
    'raised brackets',
    '(2 + 1)² + (3 · 7)/7',
    'abre paréntesis 2 más 1, cierra, al cuadrado más abre paréntesis 3 por 7, cierra, sobre 7',
  ],
  ['a root', '8 · √(81 + 19)', '8 por raíz cuadrada de abre paréntesis 81 más 19, cierra'],
  ['other brackets', 'mcd (6; 8) en metros (m)', 'mcd (6; 8) en metros (m)'],
  ['fractions', '1/4 < 2 1/2 y 3 cm < 5 cm', '1 sobre 4 es menor que 2 enteros y 1 sobre 2 y 3 cm es menor que 5 cm'],
  ['comparisons', 'x ≤ 6; x > □', 'x es menor o igual que 6; x es mayor que valor que falta'],
  ['a sign', '≥', 'mayor o igual que'],
  ['a sign in a sentence', 'El signo < no cambia.', 'El signo menor que no cambia.'],
  ['a row of signs', '<\u2003>\u2003=', 'menor que, mayor que, ='],
  ['a missing sign', 'MMD □ 2 527', 'M, M, D, signo por completar, 2527'],
  ['missing digits', '32□0 = □□5', '32, cifra que falta, 0 = cifra que falta, cifra que falta, 5'],
  [
    'missing values',
    '5 kg □ g; ?; 3 · ? = 6/?',
    '5 kg valor que falta g; valor que falta; 3 por valor que falta = 6 sobre valor que falta',
  ],
  ['steps', '8 : 4 = 2  →  80 : 4 = 20', '8 dividido entre 4 = 2; 80 dividido entre 4 = 20'],
  ['dots between words', '6 400 sí · 6 430 no · 7 sí; uno · Dos', '6400 sí, 6430 no, 7 sí; uno, Dos'],
  ['numerals', 'XL no es X ni DI9', 'X, L no es X ni DI9'],
  ['the set of a variable', 'x + 2 ≤ 3   (x ∈ ℕ)', 'x más 2 es menor o igual que 3, x es un número natural'],
  ['numbers', '−3 y 12 345 678,25; 1 234', 'menos 3 y 12345678,25; 1234'],
  ['a sign that is asked for', ':', 'dividido entre'],
  ['rounding', '4 142 ≈ 4 000; 12,4 ≠ 12,04', '4142 es aproximadamente 4000; 12,4 es distinto de 12,04'],
  [
    'sets',
    'S = {0; 1; …; 8}; 1\u00a0098 … 1\u00a0104; S = Ø',
    'S = {0; 1; y así hasta 8}; 1098 y así hasta 1104; S = conjunto vacío',
  ],
  [
    'what goes on',
    '35; 55; …. Prueba 0, 1, 2… en 1 : 3 = 0,333…\nFin',
    '35; 55; y así sigue. Prueba 0, 1, 2, y así sigue, en 1 dividido entre 3 = 0,333, y así sigue. Fin',
  ],
  [
    'money',
    '$1 y 33 ¢ = 133 ¢; $1 250, $3,50 y 1\u00a0¢',
    '1 peso y 33 centavos = 133 centavos; 1250 pesos, 3,50 pesos y 1 centavo',
  ],
  [
    'lines',
    '7 · 6\n= 42\n2 · 6 = 12\nComprueba:\nx = 6\ny sobra 1\nmcd = 3',
    '7 por 6 = 42. 2 por 6 = 12. Comprueba: x = 6 y sobra 1. mcd = 3',
  ],
  ['lines that ask', '¿Cuánto falta?\n5 + ?\n2 + 5', '¿Cuánto falta? 5 más valor que falta. 2 más 5'],
  ['numbers put in order', '806; 1 250; 589\n→ 589; 806; 1 250', '806; 1250; 589; en orden: 589; 806; 1250'],
  ['a sentence', 'Hoja 2: ¿a las 3:45, en 12 m² (o más)?', 'Hoja 2: ¿a las 3:45, en 12 m² (o más)?'],
])('%s in words', (_, text, spoken) => {
  expect(spokenMath(text)).toBe(spoken);
  // The words must not match a pattern themselves. "MMD" becomes "M, M, D", whose single letters
  // are no longer read as a numeral, so the second pass leaves them alone.
  expect(spokenMath(spoken)).toBe(spoken);
});
