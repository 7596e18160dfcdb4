/** The reader of sums has to read them well, or it finds no fault on any page. */
import { expect, test } from 'vitest';
import { statements } from './sums-fixtures';

// Each sign between two readable sides earns a mark of its own, so a chain counts more than once:
// in the first row 3 + 8 equals 3 + 7 + 1 and that equals 11, two ✓, while 4 · 2 = 9 adds the ✗.
// Write the ✓ before the ✗ in a new row, whatever their order in the text.
test.each([
  ['Suma 3 + 8 = 3 + 7 + 1 = 11. Después, 4 · 2 = 9.', '✓✓✗'],
  ['12 345 − 1 = 12\u00a0344 y 0,6 · 1 000 = 600, no 60 = 6', '✓✓✗'],
  ['(35 + 65) · 4 = 400 (es 100 · 4 = 400), no 35 + 65 · 4 = 400', '✓✓✗'],
  ['2/3 : 4/5 = 10/12 = 5/6; 3 2/7 = (3 · 7 + 2)/7 = 24/7', '✓✓✓✗'],
  ['11 sobre 4 = 2 enteros y 3 sobre 4 = 5/2; 0,15 = 150 milésimas', '✓✓✗'],
  ['3/4 de 80 = 60; 14 de 20 = 7/10; 3/4 de 80 = 80', '✓✓✗'],
  ['10 · 3² = 90, √(81 + 144) = √225 = 15, ∛8 = 2³', '✓✓✓✗'],
  ['1/2 < 5/8 < 3/4; 5,60 < 5,63; 10 ≤ 10; 10 < 10; 12,4 ≠ 12,40', '✓✓✓✓✗✗'],
  ['75 : 11 = 6,8181…, 1 : 6 = 0,1666…, 1 : 6 = 0,1616…', '✓✓✗'],
  ['4 · 10² +\n2 · 10 = 420\n= 3, 5 +\n1 = 7', '✓✗'],
  ['2 enteros y 1 sobre 2 = 5 sobre 2; 1 sobre 2 = 2', '✓✗'],
  [
    'abre paréntesis 3 más 9, cierra, por 3 = 36; 2 al cubo es menor que 3 al cuadrado; raíz cuadrada de 16 = 5; 6 dividido entre 2 menos 1 = 2; 10 elevado a la 2 es mayor o igual que 101',
    '✓✓✓✗✗',
  ],
  ['263 : 4 = 65, resto 3; 119 : 2 → resto 1; 54 : 4 = 13 resto 1', '✓✓✗'],
  ['27 : 5 = 5 y sobran 2; 27 : 5 = 5 y sobran 1', '✓✗'],
  [
    '3 m = 300 cm, x + 3 = 5, M10 = 10, mcm (6; 10) = 30, 7 y 6 saltos de 0,1 = 7,6, $4 = 400 ¢, 4 · □ = 8, ?/4 = 3/4, valor que falta sobre 4 = 3/4',
    '',
  ],
])('reads %s', (text, verdicts) => {
  const found = statements(text).map(({ sum, holds }) => [sum, holds ? '✓' : '✗']);
  // Divisions with a remainder are found before all other statements, so the marks are sorted, ✓
  // first. The unsorted pairs serve as the failure message, showing which sum got which mark.
  expect(
    found
      .map(([, verdict]) => verdict)
      .sort()
      .join(''),
    JSON.stringify(found),
  ).toBe(verdicts);
});
