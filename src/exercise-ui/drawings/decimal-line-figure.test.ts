/*
 * Checks the positions, tick labels and spoken sentence that `lineFigure` derives from a
 * presentation, without drawing anything. The cases cover a plain line, grouped whole numbers, a
 * lesson with a named start, and a line seen whole and then zoomed.
 */
import { expect, test } from 'vitest';
import type { ExactDecimal } from '@/exercises/core/numbers/values';
import { lineFigure } from './decimal-line-figure';

/**
 * The scale counts decimal places: 76 with scale 1 is 7,6, and 120 with scale 2 is 1,20 with its
 * zero kept.
 */
const decimal = (coefficient: number, scale = 0): ExactDecimal => ({ coefficient, scale });

test('a point stands at its value', () => {
  const line = lineFigure({ start: decimal(7), end: decimal(8), marker: decimal(76, 1) }, false);
  // 7,6 is 0.6 of the way, and 8 + 84 * 0.6 = 58.4.
  expect(line.markers[0]?.percent).toBeCloseTo(58.4, 10);
  // The map is filled from the last label backwards, so 10 comes before 0.
  expect([...line.tickLabels]).toEqual([
    [10, '8'],
    [0, '7'],
  ]);
  expect(line.spoken).toBe('Recta numérica de 7 a 8. Puntos marcados en 7,6.');
});

test('whole numbers are grouped', () => {
  const line = lineFigure({ start: decimal(9000), end: decimal(10000), marker: decimal(9300) }, false);
  expect(line.spoken).toBe('Recta numérica de 9 000 a 10 000. Puntos marcados en 9 300.');
});

test('a lesson names the start and every point', () => {
  const points = {
    start: decimal(120, 2),
    end: decimal(130, 2),
    marker: decimal(127, 2),
    markerLabel: '1,27',
    additionalMarkers: [{ value: decimal(130, 2), label: '1,30', color: 'purple' as const }],
  };
  const line = lineFigure(points, false, '1,20');
  // 1,27 lies at 0.7 of the range: 8 + 84 * 0.7 = 66.8.
  expect(line.markers.map(({ percent, color }) => [Math.round(percent * 10) / 10, color])).toEqual([
    [66.8, 'brand'],
    [92, 'purple'],
  ]);
  expect(line.spoken).toBe('Recta numérica de 1,20 a 1,30. Valores señalados: 1,20, 1,27, 1,30.');
});

test('zooming in leaves out what lies beyond, and names the middle', () => {
  const zoomable = {
    start: decimal(0),
    end: decimal(1),
    marker: decimal(35, 2),
    markerLabel: '?',
    additionalMarkers: [{ value: decimal(7, 1), label: 'B' }],
    zoomStart: decimal(3, 1),
    zoomEnd: decimal(4, 1),
    zoomable: true,
  };
  expect(Object.fromEntries(lineFigure(zoomable, false).tickLabels)).toEqual({ 0: '0', 3: '0,3', 4: '0,4', 10: '1' });
  const zoomed = lineFigure(zoomable, true);
  expect(Object.fromEntries(zoomed.tickLabels)).toEqual({ 0: '0,3', 5: '?', 10: '0,4' });
  // Between 0,3 and 0,4 the value 0,7 has a share of 4 and is dropped, while 0,35 lands at 0.5.
  expect(zoomed.markers.map(({ label, percent }) => [label, percent])).toEqual([['?', 50]]);
  expect(zoomed.spoken).toBe(
    'Recta numérica de 0,3 a 0,4, dividida en 10 saltos iguales. Un punto está marcado a 5 saltos desde 0,3.',
  );
});
