/*
 * Checks that spokenMath turns operations, powers and roots into Spanish words, yet returns a
 * sentence with a list colon, a time and a unit unchanged.
 */
import { expect, test } from 'vitest';
import { spokenMath } from './notation-text';

test.each([
  ['(10 + 12) : 2 = 11', '(10 + 12) dividido entre 2 = 11'],
  ['4 · 10⁴ + 3² · 5³', '4 por 10 elevado a la 4 + 3 al cuadrado por 5 al cubo'],
  ['8 · √49', '8 por raíz cuadrada de 49'],
  ['Hoja 2: a las 3:45 en 12 m²', 'Hoja 2: a las 3:45 en 12 m²'],
])('%s is heard with its operations, and a sentence as it is written', (text, spoken) => {
  expect(spokenMath(text)).toBe(spoken);
});
