/*
 * Checks rounding half up together with everything recorded about it: the digits cut off, the
 * direction and how far a carry ran. Fixed cases cover the boundaries, and a seeded random run
 * compares the result with the definition of the nearest value. Comparison and digit lookup are
 * tested on their own, errors included.
 */
import { expect, test } from 'vitest';
import { decimal } from '../checks/family-fixtures';
import { formatDecimal } from './exact-decimal';
import { compareExactDecimals, roundExactDecimal, roundingPositionDigit } from './exact-rounding';
import { seededRandom } from './seeded-random';

// Only the first discarded digit decides, so 2,4999 goes down to 2. A carry counts the trailing 9s
// of the kept digits: 1,2996 keeps 1299, and its two 9s are fewer than the three places, so the
// carry stops within the decimals. 9,96 keeps 99, and two 9s against one place reach the integer
// part.
test.each([
  // value, places, rounded, deciding digit, discarded, direction, carry places, within the decimals, into the integer
  ['3,14159', 2, '3,14', 1, '159', 'DOWN', 0, false, false],
  ['2,675', 2, '2,68', 5, '5', 'UP', 0, false, false],
  ['3,96', 1, '4,0', 6, '6', 'UP', 1, false, true],
  ['1,2996', 3, '1,300', 6, '6', 'UP', 2, true, false],
  ['9,96', 1, '10,0', 6, '6', 'UP', 2, false, true],
  ['2,4999', 0, '2', 4, '4999', 'DOWN', 0, false, false],
  ['2,500', 0, '3', 5, '500', 'UP', 0, false, false],
  ['9,5', 0, '10', 5, '5', 'UP', 1, false, true],
  ['0,05', 1, '0,1', 5, '5', 'UP', 0, false, false],
  ['5,300', 1, '5,3', 0, '00', 'UNCHANGED', 0, false, false],
  ['5,901', 1, '5,9', 0, '01', 'DOWN', 0, false, false],
  ['7,25', 3, '7,250', undefined, '', 'UNCHANGED', 0, false, false],
  ['0,000', 1, '0,0', 0, '00', 'UNCHANGED', 0, false, false],
  ['9007199254,740991', 5, '9007199254,74099', 1, '1', 'DOWN', 0, false, false],
])('%s to %i places is %s', (written, places, rounded, decidingDigit, discardedDigits, direction, ...carry) => {
  const result = roundExactDecimal(decimal(written), places);
  const [carryPlaces, carryWithinDecimal, carryIntoInteger] = carry;
  expect(formatDecimal(result.rounded)).toBe(rounded);
  // Strict equality tells a missing key from one set to undefined, so the deciding digit must be
  // absent when nothing is cut.
  expect(result).toStrictEqual({
    rounded: decimal(rounded),
    discardedDigits,
    ...(decidingDigit === undefined ? {} : { decidingDigit }),
    direction,
    carryPlaces,
    carryWithinDecimal,
    carryIntoInteger,
  });
});

test('a rounded value is the nearest one, and half goes up', () => {
  const random = seededRandom('rounding');
  const draw = (count: number) => Math.floor(random() * count);
  for (let round = 0; round < 500; round += 1) {
    const scale = 1 + draw(6);
    // Fewer places than the scale, so at least one digit is cut in each round.
    const places = draw(scale);
    const value = { coefficient: draw(10 ** (scale + 2)), scale };
    const { rounded, direction } = roundExactDecimal(value, places);
    // The error is counted in units of the source's last place: 2,675 to two places gives 268 · 10
    // − 2675 = 5, exactly half. Plus half is allowed and minus half is not, which is what rounding
    // half up means.
    const error = rounded.coefficient * 10 ** (scale - places) - value.coefficient;
    const half = 10 ** (scale - places) / 2;
    expect(error).toBeGreaterThan(-half);
    expect(error).toBeLessThanOrEqual(half);
    expect(direction).toBe(error > 0 ? 'UP' : error < 0 ? 'DOWN' : 'UNCHANGED');
  }
});

test('values are compared past the safe range', () => {
  const largest = decimal('9007199254740991');
  expect(compareExactDecimals(decimal('2,50'), decimal('2,5'))).toBe(0);
  expect(compareExactDecimals(decimal('0,1'), decimal('0,09'))).toBe(1);
  // Bringing both to scale 6 multiplies the larger coefficient by a million, far past the safe
  // range, so the products need BigInt.
  expect(compareExactDecimals(largest, decimal('9007199254,740991'))).toBe(1);
  expect(compareExactDecimals({ coefficient: 9007199254740990, scale: 0 }, largest)).toBe(-1);
});

test('digits are found by position, and what does not exist is an error', () => {
  const value = decimal('4,372');
  expect([0, 1, 2, 3].map((position) => roundingPositionDigit(value, position))).toEqual([4, 3, 7, 2]);
  for (const position of [4, -1, 0.5]) {
    expect(() => roundingPositionDigit(value, position)).toThrow('Digit position does not exist');
  }
  for (const places of [7, -1, 0.5]) {
    expect(() => roundExactDecimal(value, places)).toThrow('Invalid decimal scale');
  }
  // Asking for more places than the value has appends zeros, and ten times this coefficient is no
  // longer a safe integer.
  expect(() => roundExactDecimal(decimal('9007199254740991'), 1)).toThrow('Invalid exact decimal');
});
