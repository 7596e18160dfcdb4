/*
 * Follows fractions through long division to decimals and back again. Tables pin the written
 * forms, a sweep over many denominators checks the round trip, and the other tests pin keys,
 * spoken and drawn texts, and the messages for digits, bounds and sizes that are refused. The two
 * builders below check nothing, so they can also make values that must fail.
 */
import { expect, test } from 'vitest';
import {
  analyzeRational,
  decimalRepresentationFraction,
  decimalRepresentationKey,
  decimalRepresentationMatches,
  decimalRepresentationText,
  periodDiscoveryText,
  periodicDecimalLabel,
  validateDecimalRepresentation,
} from './rational-decimal-analysis';

const fraction = (numerator: number, denominator: number) => ({ numerator, denominator });
const periodic = (integerPart: number, nonRepeatingDigits: string, repeatingDigits: string) =>
  ({ kind: 'periodic', integerPart, nonRepeatingDigits, repeatingDigits }) as const;

test.each([
  [3, 8, '0,375'],
  [10, 5, '2'],
  [0, 7, '0'],
  [1, 3, '0,(3)'],
  [1, 6, '0,1(6)'],
  [7, 12, '0,58(3)'],
  [22, 7, '3,(142857)'],
  [1, 17, '0,(0588235294117647)'],
  [1, 101, '0,(0099)'],
])('%i/%i is written %s', (numerator, denominator, written) => {
  // Digits are kept as text, so the leading zeros of a period survive: 1/101 gives 0099.
  expect(decimalRepresentationText(analyzeRational(fraction(numerator, denominator)).decimal)).toBe(written);
});

test('an analysis tells everything about its fraction', () => {
  // 14/24 is first reduced to 7/12. The remainders are 7, 10, 4 and again 4, with digits 5, 8 and
  // 3; remainder 4 was first seen at index 2, so "58" stands before the period "3".
  expect(analyzeRational(fraction(14, 24))).toEqual({
    reduced: fraction(7, 12),
    integerPart: 0,
    nonRepeatingDigits: '58',
    repeatingDigits: '3',
    classification: 'periodic',
    decimal: periodic(0, '58', '3'),
  });
  // The coefficient joins both parts: 1 × 10³ + 375 = 1375.
  expect(analyzeRational(fraction(11, 8))).toEqual({
    reduced: fraction(11, 8),
    integerPart: 1,
    nonRepeatingDigits: '375',
    repeatingDigits: '',
    classification: 'finite',
    decimal: { kind: 'finite', value: { coefficient: 1375, scale: 3 } },
  });
});

test('every decimal that an exercise may show gives its fraction back', () => {
  let shown = 0;
  for (let denominator = 2; denominator <= 404; denominator += 1) {
    for (const numerator of [1, denominator - 1, denominator + 1, 9 * denominator + 1]) {
      const source = fraction(numerator, denominator);
      // 1/128 needs seven decimal places, one more than a finite decimal may have, so its analysis
      // would throw.
      if (denominator % 128 === 0) continue;
      const { decimal, repeatingDigits, nonRepeatingDigits } = analyzeRational(source);
      // Reading a periodic decimal back takes at most six repeating and three other digits. The
      // limit of three does not apply to finite decimals.
      if (repeatingDigits.length > 6 || (repeatingDigits && nonRepeatingDigits.length > 3)) continue;
      expect(() => validateDecimalRepresentation(decimal)).not.toThrow();
      expect(decimalRepresentationMatches(decimal, source)).toBe(true);
      shown += 1;
    }
  }
  // Keeps the sweep from passing with nearly everything skipped.
  expect(shown).toBeGreaterThan(200);
});

test.each([
  ['0,(33)', periodic(0, '', '33')],
  ['0,3(3)', periodic(0, '3', '3')],
  ['0,(9)', periodic(0, '', '9')],
  ['0,4(9)', periodic(0, '4', '9')],
  ['0,(0)', periodic(0, '', '0')],
])('%s is not the shortest writing of its value', (_, decimal) => {
  // The digits are well formed, but analysing their value gives another key: 0,4(9) is 45/90, or
  // 1/2, which is finite.
  expect(() => validateDecimalRepresentation(decimal)).toThrow('Periodic representation is not minimal/canonical');
});

test('finite decimals may keep trailing zeros', () => {
  const half = { kind: 'finite', value: { coefficient: 50, scale: 2 } } as const;
  expect(() => validateDecimalRepresentation(half)).not.toThrow();
  expect(decimalRepresentationFraction(half)).toEqual(fraction(1, 2));
  // The key follows the writing, not the value, so the trailing zero stays in it.
  expect(decimalRepresentationKey(half)).toBe('finite:0,50');
  expect(decimalRepresentationKey(periodic(0, '1', '6'))).toBe('periodic:0:1:6');
});

test('a periodic decimal can be discovered and read aloud', () => {
  // A period of one digit is written six times, a longer one three times.
  expect(periodDiscoveryText(periodic(0, '1', '6'))).toBe('0,1666666…');
  expect(periodDiscoveryText(periodic(0, '', '09'))).toBe('0,090909…');
  expect(periodDiscoveryText(periodic(3, '', '142857'))).toBe('3,142857142857142857…');
  expect(periodDiscoveryText(periodic(3, '5', ''))).toBe('3,5…');
  expect(periodicDecimalLabel(periodic(0, '', '3'))).toBe('0,, período 3');
});

test('long division stops at its bound', () => {
  expect(() => analyzeRational(fraction(1, 7), 5)).toThrow('Long division step limit exceeded');
  // Six digits are enough for 1/7: the remainder 1 is back after the sixth, and the loop ends
  // before it checks the bound again.
  expect(analyzeRational(fraction(1, 7), 6).repeatingDigits).toBe('142857');
  for (const bound of [0, 10_001, 1.5]) {
    expect(() => analyzeRational(fraction(1, 3), bound)).toThrow('Invalid long division bound');
  }
});

test('what cannot be held exactly is an error', () => {
  const domain = 'Decimal analysis exceeds safe integer domain';
  expect(() => analyzeRational(fraction(1, 0))).toThrow('Invalid rational source');
  expect(() => analyzeRational(fraction(1, 128))).toThrow('Invalid decimal scale');
  // The fraction itself is valid, but joining its whole part with one decimal digit passes the
  // largest safe integer.
  expect(() => analyzeRational(fraction(Number.MAX_SAFE_INTEGER, 2))).toThrow(domain);
  expect(() => decimalRepresentationFraction(periodic(Number.MAX_SAFE_INTEGER, '', '3'))).toThrow(domain);
  expect(() => decimalRepresentationFraction(periodic(-1, '', '3'))).toThrow(domain);
  // In turn: four digits before the period, seven in it, none in it, and a character that is no
  // digit.
  for (const digits of [
    periodic(0, '1234', '3'),
    periodic(0, '', '1234567'),
    periodic(0, '', ''),
    periodic(0, 'x', '3'),
  ]) {
    expect(() => decimalRepresentationFraction(digits)).toThrow('Invalid periodic decimal digits');
  }
});
