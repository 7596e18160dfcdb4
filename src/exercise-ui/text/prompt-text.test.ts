/*
 * Pins where a question's text may break across lines and how numbers and fractions are cut out of
 * it. Start positions are checked too, since they refer to the whole text.
 */
import { expect, test } from 'vitest';
import { keepNumbersTogether, keepNumbersWithWords, promptFractionParts, promptNumberParts } from './prompt-text';

// "1 2345" and "12 34" stay as they are: a group is exactly three digits.
test.each([
  ['12 345 pesos', '12\u00a0345 pesos'],
  ['1 234 567', '1\u00a0234\u00a0567'],
  ['1 2345 y 12 34', '1 2345 y 12 34'],
])('only thousands groups hold together: %s', (text, joined) => {
  expect(keepNumbersTogether(text)).toBe(joined);
});

test.each([
  '¿Cuántos hay más en la caja_1 que en la caja_2?',
  'El estante_12 tiene 1_234_libros.',
  'Reparte las 25_manzanas en 5_platos.',
  '¿Cuánto es 35_+_27?',
])('words and their numbers do not part at the end of a line: %s', (written) => {
  // Underscores stand for no-break spaces. Thousands are joined first, so that "1 234" already
  // counts as one word when words are grouped.
  const text = written.replaceAll('_', ' ');
  expect(keepNumbersWithWords(keepNumbersTogether(text)).replaceAll('\u00a0', '_')).toBe(written);
});

test('a whole number with its groups and decimals is one coloured piece', () => {
  const numbers = promptNumberParts('Pagó 1\u00a0250 pesos por 3,5 kg.').filter((part) => part.number);
  expect(numbers).toEqual([
    { text: '1\u00a0250', number: true, start: 5 },
    { text: '3,5', number: true, start: 21 },
  ]);
});

test('fractions come out of the sentence, and nothing of it is lost', () => {
  // "3/4" starts at 11 and is three characters long, so the rest begins at 14.
  expect(promptFractionParts('¿Cuánto es 3/4 de 12?')).toEqual([
    { text: '¿Cuánto es ', start: 0 },
    { fraction: { numerator: 3, denominator: 4 }, start: 11 },
    { text: ' de 12?', start: 14 },
  ]);
  expect(promptFractionParts('')).toEqual([]);
});
