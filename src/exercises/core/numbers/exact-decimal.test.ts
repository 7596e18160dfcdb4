/*
 * Pins how exact decimals are written, shown, read, normalized and compared. The raw pairs of
 * coefficient and scale are built here without any check, so that broken values can be passed in
 * as well. Writing and reading are tested as inverses, while the field draft is looser than the
 * parser because it must accept unfinished input.
 */
import { expect, test } from 'vitest';
import {
  decimalDigit,
  decimalInputDraft,
  decimalPower,
  decimalRepresentationsEqual,
  decimalsEquivalent,
  displayDecimal,
  formatDecimal,
  normalizeDecimal,
  parseDecimal,
} from './exact-decimal';

const MAX = Number.MAX_SAFE_INTEGER;
const decimal = (coefficient: number, scale: number) => ({ coefficient, scale });

test.each([
  [decimal(7, 0), '7'],
  [decimal(5, 3), '0,005'],
  [decimal(1234, 2), '12,34'],
  [decimal(120, 1), '12,0'],
  [decimal(0, 2), '0,00'],
  [decimal(MAX, 6), '9007199254,740991'],
])('%o is written %s and reads back as itself', (value, written) => {
  // Small coefficients are padded to one digit more than the scale, so 5 with scale 3 becomes 0005
  // and then 0,005, with a digit before the comma.
  expect(formatDecimal(value)).toBe(written);
  expect(parseDecimal(written)).toEqual(value);
});

test.each([
  [decimal(1000, 0), '1\u00a0000'],
  [decimal(9995, 1), '999,5'],
  [decimal(123456789, 2), '1\u00a0234\u00a0567,89'],
  [decimal(1234567, 6), '1,234567'],
])('%o is shown as %s', (value, shown) => {
  expect(displayDecimal(value)).toBe(shown);
});

test('a learner may type a point, leading zeros and trailing zeros', () => {
  expect(parseDecimal('2.50')).toEqual(decimal(250, 2));
  expect(parseDecimal('007')).toEqual(decimal(7, 0));
  // Exactly 24 characters, the longest text that is read; one more zero is refused below even
  // though the value would still be 1.
  expect(parseDecimal(`${'0'.repeat(23)}1`)).toEqual(decimal(1, 0));
});

// The digit class is plain 0 to 9, so other scripts' digits fail, and the end anchor does not
// tolerate a final line break. 900719925474099,2 fails because its joined digits make
// 9007199254740992, one past the safe bound.
test.each([
  ['no digits before or after the separator', ['', ',', ',5', '5,']],
  ['anything but digits and one separator', ['1,2,3', '1 000', '−1', '-1', '1e3', ' 1', '1\n', '٣']],
  ['more than six places', ['1,1234567']],
  ['a coefficient past the safe bound', ['9007199254740992', '900719925474099,2', '9'.repeat(24)]],
  ['more than 24 characters', [`${'0'.repeat(24)}1`]],
])('what is refused as a decimal: %s', (_, texts) => {
  for (const text of texts) expect(parseDecimal(text), text).toBeUndefined();
});

// Texts such as "3," or "," are kept here though they do not parse yet, since a learner passes
// through them while typing. The limit of 17 characters counts the comma too.
test.each([
  ['', ''],
  ['3.', '3,'],
  [',5', ',5'],
  [',', ','],
  ['12345678901234567', '12345678901234567'],
  ['123456789012345678', undefined],
  ['12,1234567', undefined],
  ['1,2,', undefined],
  ['1 ', undefined],
])('a field that now reads "%s" keeps %o', (typed, kept) => {
  expect(decimalInputDraft(typed)).toBe(kept);
});

test('value and representation are compared apart', () => {
  expect(decimalsEquivalent(decimal(250, 2), decimal(25, 1))).toBe(true);
  expect(decimalRepresentationsEqual(decimal(250, 2), decimal(25, 1))).toBe(false);
  expect(decimalsEquivalent(decimal(0, 3), decimal(0, 0))).toBe(true);
  // Validity is checked first, so a broken decimal does not even equal itself.
  expect(decimalsEquivalent(decimal(1, 7), decimal(1, 7))).toBe(false);
  expect(decimalRepresentationsEqual(decimal(-1, 0), decimal(-1, 0))).toBe(false);
});

test('the normal form drops zeros after the comma only', () => {
  expect(normalizeDecimal(decimal(1200, 2))).toEqual(decimal(12, 0));
  expect(normalizeDecimal(decimal(1200, 0))).toEqual(decimal(1200, 0));
  expect(normalizeDecimal(decimal(0, 3))).toEqual(decimal(0, 0));
});

test('digits are counted from the comma', () => {
  // For place 2 of 4,372 the coefficient is divided by 10 to the power 3 − 2, giving 437, whose
  // last digit is 7.
  expect([1, 2, 3].map((place) => decimalDigit(decimal(4372, 3), place))).toEqual([3, 7, 2]);
  for (const place of [0, 4, 1.5]) {
    expect(() => decimalDigit(decimal(4372, 3), place)).toThrow('Requested decimal place does not exist');
  }
});

test('broken decimals and scales are refused', () => {
  for (const broken of [
    decimal(1, 7),
    decimal(1, -1),
    decimal(1, 0.5),
    decimal(-1, 0),
    decimal(0.5, 0),
    decimal(MAX + 1, 0),
  ]) {
    expect(() => formatDecimal(broken)).toThrow('Invalid exact decimal');
  }
  for (const scale of [7, 1.5, -1]) expect(() => decimalPower(scale)).toThrow('Invalid decimal scale');
});
