/*
 * Checks that decimal lines turn positions into exact labels, refuse bad input and draw inner
 * ticks, over fixed cases, 300 seeds and one scripted source.
 */
import { expect, test } from 'vitest';
import { decimalLineLabel, decimalLineValue, generateDecimalLineParameters } from './decimal-line';

const line = (start: number, scale: number) => ({ start, step: 1, scale }) as const;

// The start counts units of the last decimal place: 90 at scale 3, ten steps on, is 100
// thousandths, and its zeros stay.
test.each([
  [line(50, 1), 3, '5,3'],
  [line(50, 1), 10, '6,0'],
  [line(30, 2), 0, '0,30'],
  [line(90, 3), 10, '0,100'],
])('%o shows %i as %s', (numbers, position, label) => {
  expect(decimalLineLabel(numbers, position)).toBe(label);
});

test('broken lines and positions are refused', () => {
  for (const position of [11, -1, 2.5]) {
    expect(() => decimalLineValue(line(0, 1), position)).toThrow('Invalid decimal-line position');
  }
  // Position 0 is valid, so the error can only come from the line.
  for (const broken of [line(0, 4), line(0, 0), line(-10, 1), { ...line(0, 1), step: 2 as 1 }]) {
    expect(() => decimalLineValue(broken, 0)).toThrow('Invalid decimal-line scale');
  }
});

test('drawn positions are never ends nor neighbours', () => {
  const lines = Array.from({ length: 300 }, (_, seed) => generateDecimalLineParameters({ seed }));
  for (const drawn of lines) {
    const [first, second] = drawn.positions;
    expect(drawn.line.start % 10).toBe(0);
    expect(Math.abs(first - second)).toBeGreaterThanOrEqual(2);
    for (const position of drawn.positions) {
      expect(position).toBeGreaterThanOrEqual(1);
      expect(position).toBeLessThanOrEqual(9);
    }
  }
  expect(new Set(lines.map(({ caseId, line: { scale } }) => `${scale} ${caseId}`))).toEqual(
    new Set(['1 tenths', '2 hundredths', '3 thousandths']),
  );
  expect(new Set(lines.map((drawn) => drawn.line.start)).size).toBe(10);
});

test('a line takes four draws, in the order of its parts', () => {
  // 0.5 of three cases picks index 1, hundredths; 0.39 of ten starts picks 30; 0 picks position 1,
  // which leaves 3 to 9, and 0.99 of those seven picks 9.
  const draws = [0.5, 0.39, 0, 0.99];
  const drawn = generateDecimalLineParameters({ random: () => draws.shift()! });
  expect(drawn).toEqual({ line: line(30, 2), caseId: 'hundredths', positions: [1, 9] });
  expect(draws).toEqual([]);
});
