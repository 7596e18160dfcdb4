/*
 * Checks exact division and multiplication of decimals through texts in comma notation, which the
 * fixtures turn into values. Quotients are compared as reduced fractions, while transformed
 * divisions and products are compared by coefficient and scale, so a missing or extra trailing
 * zero fails the test. The last test pins which error each kind of unusable input raises.
 */
import { expect, test } from 'vitest';
import { decimal, division } from '../checks/family-fixtures';
import {
  analyzeDecimalDivision,
  decimalDivisionRational,
  divisionIdentity,
  divisionPairsEqual,
  divisionPairsEquivalent,
  finiteDecimalQuotient,
  multiplyDecimalByPower,
  multiplyDecimals,
  transformDecimalDivision,
} from './exact-decimal-division';

test.each([
  ['7,5 : 0,25', 30, 1],
  ['0 : 2,5', 0, 1],
  ['1 : 3', 1, 3],
  // Multiplied before cancelling, both terms would pass the safe bound.
  ['9007199254,740991 : 9007199254,740991', 1, 1],
])('the quotient of %s is %i/%i', (written, numerator, denominator) => {
  expect(decimalDivisionRational(division(written))).toEqual({ numerator, denominator });
});

// The exponent is the scale of the divisor once its trailing zeros are gone: 0,40 normalizes to
// 0,4, so one step is enough and 4,8 : 0,40 becomes 48 : 4. The dividend keeps its zeros, so 2,50
// turns into 25,0.
test.each([
  ['7,5 : 0,25', 2, '750 : 25'],
  ['2,50 : 0,5', 1, '25,0 : 5'],
  ['4,8 : 0,40', 1, '48 : 4'],
  ['1,2 : 3', 0, '1,2 : 3'],
  ['1,2 : 30', 0, '1,2 : 30'],
])('the divisor of %s becomes natural by 10^%i: %s', (written, exponent, transformed) => {
  expect(transformDecimalDivision(division(written))).toEqual({ exponent, ...division(transformed) });
});

test('finite quotients come without trailing zeros, endless ones not at all', () => {
  expect(finiteDecimalQuotient(division('9,360 : 3'))).toEqual(decimal('3,12'));
  expect(() => finiteDecimalQuotient(division('1 : 3'))).toThrow('Calculation requires a finite exact quotient');
  // This quotient does end, but 1/1280 needs eight decimal places and a scale stops at 6.
  expect(() => finiteDecimalQuotient(division('0,1 : 128'))).toThrow('Invalid decimal scale');
  expect(analyzeDecimalDivision(division('0,5 : 0,3')).repeatingDigits).toBe('6');
});

test('divisions are told apart by writing or by value', () => {
  const [first, second] = [division('2,50 : 0,5'), division('2,5 : 0,50')];
  expect(divisionPairsEqual(first, second)).toBe(false);
  expect(divisionPairsEquivalent(first, second)).toBe(true);
  expect(divisionIdentity(first)).toBe('25:1/5:1');
  expect(divisionIdentity(second)).toBe('25:1/5:1');
});

test('products keep all their places', () => {
  expect(multiplyDecimals(decimal('0,25'), decimal('0,4'))).toEqual(decimal('0,100'));
  expect(multiplyDecimalByPower(decimal('2,50'), 1)).toEqual(decimal('25,0'));
  // Three steps with only one decimal place: 25 is multiplied by 10 to the power 2 and the scale
  // stays at 0.
  expect(multiplyDecimalByPower(decimal('2,5'), 3)).toEqual(decimal('2500'));
});

test('zero divisors and results past the safe range are errors', () => {
  for (const operation of [decimalDivisionRational, transformDecimalDivision, finiteDecimalQuotient]) {
    expect(() => operation(division('2,5 : 0,00'))).toThrow('Cannot divide by zero');
  }
  const large = decimal('9007199254740991');
  const range = 'Exact decimal operation exceeds safe range';
  expect(() => multiplyDecimals(large, decimal('2'))).toThrow(range);
  expect(() => multiplyDecimalByPower(large, 1)).toThrow(range);
  expect(() => decimalDivisionRational(division('9007199254740991 : 0,1'))).toThrow(range);
  // The scales add up to 4 + 3 = 7, which the check of the product refuses although its
  // coefficient is only 1.
  expect(() => multiplyDecimals(decimal('0,0001'), decimal('0,001'))).toThrow('Invalid exact decimal');
  // The exponent is checked before it is compared with the scale; otherwise −1 would count as
  // small enough and give scale 4.
  expect(() => multiplyDecimalByPower(decimal('0,001'), -1)).toThrow('Invalid decimal scale');
});
