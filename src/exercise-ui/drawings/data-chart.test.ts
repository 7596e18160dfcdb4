/*
 * Checks where the bars of a chart stand and how charts are spoken, by calling the layout and the
 * description directly, without rendering. The expected positions follow from the constants of
 * `barPlot`, so a change to that box changes them too.
 */
import { expect, test } from 'vitest';
import { barChartLayout, barPlot, describeChart } from './data-chart';

const titled = { title: 'Pelotas en cada caja', categoryLabel: 'Caja', valueLabel: 'Pelotas' };
const rows = (...values: number[]) => values.map((value, index) => ({ label: `Caja ${index + 1}`, value }));

test('bars end at their values, under a top that is a multiple of the step', () => {
  const { top, marks, bars } = barChartLayout({ kind: 'bars', ...titled, rows: rows(15, 20), step: 5 });
  expect(top).toBe(20);
  expect(marks.map(({ value }) => value)).toEqual([0, 5, 10, 15, 20]);
  // Height is 15 / 20 * 156 = 117 and top is 166 - 117 = 49. The band of 132 would allow 72.6, so
  // the width stops at 40.
  expect(bars[0]).toMatchObject({ top: 49, height: 117, width: 40 });
  expect(barChartLayout({ kind: 'bars', ...titled, rows: rows(12, 7), step: 5 }).top).toBe(15);
});

test.each([1, 4, 5, 12])('%i bars stand apart, inside the plot', (count) => {
  const { bars } = barChartLayout({ kind: 'bars', ...titled, rows: rows(...Array<number>(count).fill(3)) });
  const edges = bars.flatMap(({ x, width }) => [x, x + width]);
  // Left and right edges alternate, so an overlap would put them out of order.
  expect(edges).toEqual([...edges].sort((a, b) => a - b));
  expect(edges[0]).toBeGreaterThan(barPlot.left);
  expect(edges.at(-1)).toBeLessThan(barPlot.right);
});

test('a chart is spoken as a whole', () => {
  // 8 / 2 and 2 / 2 give both the plural and the singular.
  expect(describeChart({ kind: 'pictogram', ...titled, rows: rows(8, 2), symbol: 'ball', perSymbol: 2 })).toBe(
    'Pictograma «Pelotas en cada caja». Cada dibujo de pelota representa 2 pelotas. Caja 1: 4 dibujos; Caja 2: 1 dibujo.',
  );
  expect(describeChart({ kind: 'bars', ...titled, rows: rows(15, 20), step: 5 })).toBe(
    'Gráfico de barras «Pelotas en cada caja». Caja 1: 15; Caja 2: 20.',
  );
  const days = { kind: 'grid', columns: ['Lunes', 'Martes'], rows: [{ label: 'Ana', values: [3, 5] }] } as const;
  expect(describeChart(days)).toBe('Tabla. Ana: Lunes, 3; Martes, 5.');
});
