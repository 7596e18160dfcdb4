/*
 * Checks the estimated font sizes against window widths, and how lines with roots and exponents
 * are split for drawing and put into words. The sizes are exact whole numbers, so a change to a
 * glyph width, an inset or a limit can break them.
 */
import { expect, test } from 'vitest';
import { hasDrawnMath, hasRadical, radicalAccessibilityText, splitRadicals } from './drawn-math';
import { heroTextStyle, mathHeroFontSize, sharedOptionFontSize } from './math-text-sizing';

test('a line under the question is as large as the window allows', () => {
  expect(mathHeroFontSize('1 234 567', 390)).toBe(42);
  // The text is about 14.29 em wide and has 350 × 0.94 = 329 to fill, which gives 23.02, rounded
  // down to 23.
  expect(mathHeroFontSize('123 456 + 654 321 = 777 777', 390)).toBe(23);
  // With only 20 left beside the reserved width, the minimum of 20 wins over the fitting size.
  expect(mathHeroFontSize('123 456 + 654 321 = 777 777', 360, 300)).toBe(20);
  expect([42, 23].map((size) => heroTextStyle(size).lineHeight)).toEqual([52, 28]);
});

test('the longest option gives all of them their size', () => {
  expect(sharedOptionFontSize('grid', ['7', '1 200'], 390)).toBe(30);
  // A grid cell leaves 141, of which 95% is used: 133.95 / 4.88 em gives 27.
  expect(sharedOptionFontSize('grid', ['7', '1 234 567'], 390)).toBe(27);
  expect(sharedOptionFontSize('wide', ['1 234 567 + 12'], 390)).toBe(26);
  expect(sharedOptionFontSize('wide', ['x'.repeat(80)], 390)).toBe(14);
});

const root = (index: 2 | 3, radicand: string) => ({ type: 'root', index, radicand });
const text = (plain: string) => ({ type: 'text', text: plain });

// A root covers digits or parentheses only, so "√a" stays text and "√25 + 3" ends its root at 25.
// Parentheses are dropped from the radicand and put back in speech when it holds an operation.
test.each([
  ['√144', [root(2, '144')], 'raíz cuadrada de 144'],
  ['√1 000 000 = 1 000', [root(2, '1 000 000'), text(' = 1 000')], 'raíz cuadrada de 1 000 000 = 1 000'],
  ['√25 + 3', [root(2, '25'), text(' + 3')], 'raíz cuadrada de 25 + 3'],
  ['∛(8 · 8)', [root(3, '8 · 8')], 'raíz cúbica de (8 · 8)'],
  ['√a', [text('√a')], '√a'],
  ['2¹⁰ · 3', [text('2'), { type: 'sup', text: '¹⁰', digits: '10' }, text(' · 3')], '2¹⁰ · 3'],
  ['12 + 3', [text('12 + 3')], '12 + 3'],
])('%s is drawn piece by piece and spoken', (line, pieces, spoken) => {
  expect(splitRadicals(line)).toEqual(pieces);
  expect(radicalAccessibilityText(line)).toBe(spoken);
});

test('exponents are drawn, but are no roots', () => {
  expect([hasDrawnMath('3² = 9'), hasRadical('3² = 9'), hasDrawnMath('3 + 6')]).toEqual([true, false, false]);
});
