/*
 * Pins how an expression with a gap breaks into lines and how large it is drawn for a given page
 * width. Texts are parsed first and then measured, so the expected sizes rest on the widths that
 * textEm gives.
 */
import { expect, test } from 'vitest';
import {
  bracketRows,
  expressionMeasures,
  longSequenceRows,
  parseMissingExpression,
  parseMissingSum,
  rowMeasures,
  sumRows,
} from './missing-value';

const measured = (text: string, longestValue: string, width = 390) =>
  expressionMeasures(parseMissingExpression(text), { longestValue }, width);

test('an expression stays on one line unless two lines make it a quarter larger', () => {
  expect(measured('345 + □ = 1 000', '655')).toMatchObject({ fontSize: 34, stacked: false });
  // Two lines are capped at 42, so they win only over a single line of 33 or less: 33 · 1.25 is
  // 41.25, but 34 · 1.25 is 42.5.
  expect(measured('1 300 − □ = 600', '7 000', 360)).toMatchObject({ fontSize: 42, stacked: true });
  expect(measured('9,3 < □ < 9,4', '9,33', 360)).toMatchObject({ stacked: false });
});

test('an expression too long for the smallest size breaks instead of leaving the page', () => {
  // 23 is below 20 · 1.25 = 25, so the quarter rule cannot stack this; it breaks because one line
  // would need a size under the minimum of 20.
  expect(measured('7 350 − 10 = □ − 7 340 + 7 335', '17 346', 360)).toMatchObject({ fontSize: 23, stacked: true });
});

test('a sequence that does not stay on one line is cut in the middle, wherever its gap stands', () => {
  const rows = (text: string, longestValue = '7 346') => longSequenceRows(text, { longestValue }, 360);
  expect(rows('7 350; □; 7 340; 7 335; 7 330')).toEqual(['7 350; □; 7 340;', '7 335; 7 330']);
  // Nothing follows a gap at the end, so expressionMeasures does not stack it; the cut comes from
  // the one-line size falling below 20.
  expect(rows('7 350; 7 345; 7 340; 7 335; □')).toEqual(['7 350; 7 345; 7 340;', '7 335; □']);
  expect(rows('240; □; 260; 270; 280', '350')).toEqual(['240; □; 260;', '270; 280']);
  expect(rows('50; □; 40; 35; 30')).toBeUndefined();
});

test('a gap in brackets moves to the second line with them', () => {
  const rows = (text: string, width: number) => bracketRows(text, { longestValue: '70' }, width);
  expect(rows('8 · 70 = (8 · □) · 10', 360)).toEqual(['8 · 70 =', '(8 · □) · 10']);
  expect(rows('8 · 70 = (8 · □) · 10', 900)).toBeUndefined();
  expect(rows('(2 + 3) · 40 = □ · 10', 360)).toBeUndefined();
});

test('a long sum gets a line for its total and one for its terms', () => {
  const sum = parseMissingSum('1 000 = 250 + □ + 300 + 150');
  expect(sum).toEqual({ total: '1 000', terms: ['250', '□', '300', '150'] });
  expect(rowMeasures(sumRows(sum!.total, sum!.terms), { longestValue: '300' }, 390)).toEqual({
    fontSize: 26,
    boxHeight: 35,
    boxMinWidth: 72,
  });
});

// Refused in turn for a gap in the total, only two terms, an arrow, and no gap.
test.each(['□ = 2 + 3 + 4', '9 = 4 + □', '9 = 1 + □ + 3 → 5', '9 = 1 + 2 + 6'])('no such sum: %s', (text) => {
  expect(parseMissingSum(text)).toBeUndefined();
});

test('the box keeps its width whatever is chosen', () => {
  const parts = parseMissingExpression('2 + □ = 12');
  const widths = [undefined, '1', '10', '100'].map(
    (value) => expressionMeasures(parts, { value, longestValue: '100' }, 390).boxMinWidth,
  );
  expect(new Set(widths).size).toBe(1);
});
