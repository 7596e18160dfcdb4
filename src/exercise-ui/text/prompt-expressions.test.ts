/*
 * Pins how the short data texts of questions are read: each is given as a plain string, and the
 * parsed parts, the label or the font size are compared. Many cases are near misses, for which the
 * parsers return undefined so that a caller can fall back to something else.
 */
import { expect, test } from 'vitest';
import {
  comparisonDisplay,
  comparisonLabel,
  expressionBelowInstruction,
  expressionRuns,
  parseSequence,
  powerOfTenParts,
  sequenceFontSize,
} from './prompt-expressions';
import { parseQuantity, parseQuantityComposition } from './quantity-text';
import { numeralCharacters, romanNumeralLabel } from './roman-numerals';

test('the deciding digit is marked in numbers of equal length only', () => {
  const comparison = comparisonDisplay('4 567 __ 4 576');
  // Positions count the space: in "4 567" the digits stand at 0, 2, 3 and 4, so the second from
  // the right is at 3.
  expect(comparison).toEqual({ left: '4 567', right: '4 576', highlighted: { left: 3, right: 3 } });
  expect(comparisonLabel(comparison!)).toBe('4 567, comparado con, 4 576. Se destaca la primera cifra diferente.');
  expect(comparisonDisplay('999 __ 1 000')).toEqual({ left: '999', right: '1 000' });
  expect(comparisonDisplay('2 090 __ 2 090')?.highlighted).toBeUndefined();
});

test('a sequence has four terms and one gap; the longest text sets its size', () => {
  expect(parseSequence('1 · 2 · ? · 4')).toHaveLength(4);
  expect(parseSequence('1 · 2 · 3 · 4')).toBeUndefined();
  expect(parseSequence('1 · 2 · 3 · 4 · ?')).toBeUndefined();
  // The chosen value counts with its space: "1 000" is five characters long and gives 24, "10 000"
  // is six and gives 20.
  expect([undefined, '100', '1 000', '10 000'].map((chosen) => sequenceFontSize(['1', '?'], chosen))).toEqual([
    32, 30, 24, 20,
  ]);
});

test('powers of ten', () => {
  expect(powerOfTenParts('10⁵')).toEqual({ text: '10⁵', exponent: '⁵' });
  expect(powerOfTenParts('10 elevado a 12')).toEqual({ text: '10¹²' });
});

test('the variable is written small, whatever else the expression holds', () => {
  // Spaces stay in the runs beside the operators, so joining the runs gives back the expression,
  // apart from the lower-case x.
  expect(expressionRuns('X + 15 = 20').map(({ text, kind }) => `${kind}:${text}`)).toEqual([
    'variable:x',
    'other: ',
    'operator:+',
    'other: 15 ',
    'operator:=',
    'other: 20',
  ]);
});

test('an instruction line above an expression is left out', () => {
  expect(expressionBelowInstruction('Compón el número:\n500 000 + 40')).toBe('500 000 + 40');
  expect(expressionBelowInstruction('500 000 + 40')).toBeUndefined();
});

test('quantities and their compositions', () => {
  expect(parseQuantity('12 345 unidades')).toEqual({ number: '12 345', unit: 'unidades' });
  expect(parseQuantity('12 + 3')).toBeUndefined();
  const units = (text: string) => parseQuantityComposition(text)?.map(({ number, unit }) => `${number}${unit[0]}`);
  expect(units('2 millares, 3 centenas y 4 unidades')).toEqual(['2m', '3c', '4u']);
  expect(units('2 millares + 4 unidades')).toEqual(['2m', '4u']);
  expect(units('2 millares')).toBeUndefined();
  // One part without a unit rejects the whole composition; a single quantity, as above, is not a
  // composition either.
  expect(units('2 millares y 4')).toBeUndefined();
});

test('a chosen fragment fills the gaps of a Roman numeral in order', () => {
  expect(numeralCharacters('XC??', 'IV').map(({ text }) => text)).toEqual(['X', 'C', 'I', 'V']);
  // A fragment shorter than the gaps fills the first ones, and the rest are still read as
  // "interrogación".
  expect(romanNumeralLabel('XC??', 'I')).toBe('Número romano incompleto X, C, I, interrogación');
  expect(romanNumeralLabel('MD ? 1 500')).toBe('MD □ 1 500');
  expect(romanNumeralLabel('MD ? 1 500', '=')).toBe('MD = 1 500');
  expect(romanNumeralLabel('XIX')).toBe('Número romano XIX');
});
