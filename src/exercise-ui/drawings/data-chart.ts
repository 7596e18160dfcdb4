/** What a chart says, and where its bars stand. */
import { counted } from '@/exercises/core/numbers/number-format';
import type { DataChartPresentation } from '@/exercises/core/record/presentations';

type ChartOf<Kind extends DataChartPresentation['kind']> = Extract<DataChartPresentation, { kind: Kind }>;
export type GridChart = ChartOf<'grid'>;
export type BarChart = ChartOf<'bars'>;
export type Pictogram = ChartOf<'pictogram'>;
export type TableChart = ChartOf<'table'>;

export const pictogramNouns = {
  mango: { one: 'mango', many: 'mangos' },
  ball: { one: 'pelota', many: 'pelotas' },
  book: { one: 'libro', many: 'libros' },
} as const;

/** The whole chart in words. */
export function describeChart(chart: DataChartPresentation): string {
  switch (chart.kind) {
    case 'grid': {
      const rows = chart.rows.map(
        ({ label, values }) =>
          `${label}: ${values.map((value, column) => `${chart.columns[column] ?? ''}, ${value}`).join('; ')}`,
      );
      return `Tabla. ${rows.join('. ')}.`;
    }
    case 'pictogram': {
      const { one, many } = pictogramNouns[chart.symbol];
      const { perSymbol = 1 } = chart;
      const rows = chart.rows.map(({ label, value }) => `${label}: ${counted(value / perSymbol, 'dibujo')}`);
      return `Pictograma «${chart.title}». Cada dibujo de ${one} representa ${counted(perSymbol, one, many)}. ${rows.join('; ')}.`;
    }
    case 'table':
    case 'bars': {
      const name = chart.kind === 'table' ? 'Tabla' : 'Gráfico de barras';
      return `${name} «${chart.title}». ${chart.rows.map(({ label, value }) => `${label}: ${value}`).join('; ')}.`;
    }
    default:
      return chart satisfies never;
  }
}

/** The box in which a bar chart is drawn. */
export const barPlot = { width: 300, height: 190, left: 36, right: 296, baseline: 166, barHeight: 156 } as const;

/** All bands together; they are centred on the plot. */
const BANDS_WIDTH = 264;
const BANDS_START = (barPlot.left + barPlot.right - BANDS_WIDTH) / 2;

export interface Bar {
  label: string;
  x: number;
  top: number;
  width: number;
  height: number;
  /** The middle of the bar's band, where its label stands. */
  center: number;
}

/** The marks of the value axis and the bars, in the coordinates of the box, or of one that much lower. */
export function barChartLayout({ rows, step = 1 }: BarChart, lowerBy = 0) {
  const top = Math.ceil(Math.max(0, ...rows.map(({ value }) => value)) / step) * step || step;
  const baseline = barPlot.baseline - lowerBy;
  const height = (value: number) => (value / top) * (barPlot.barHeight - lowerBy);
  const band = BANDS_WIDTH / rows.length;
  const width = Math.min(40, band * 0.55);
  return {
    top,
    band,
    marks: Array.from({ length: top / step + 1 }, (_, index) => ({
      value: index * step,
      y: baseline - height(index * step),
    })),
    bars: rows.map(({ label, value }, index): Bar => {
      const center = BANDS_START + band * (index + 0.5);
      return {
        label,
        x: center - width / 2,
        top: baseline - height(value),
        width,
        height: height(value),
        center,
      };
    }),
  };
}
