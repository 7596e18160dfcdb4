/** The data of an exercise as a table, a pictogram, a bar chart or a grid; spoken as one sentence. */
import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import Svg, { Line, Rect } from 'react-native-svg';
import type { DataChartPresentation } from '@/exercises/core/record/presentations';
import { FittingText } from '@/platform/fitting-text';
import { drawTimes } from '../text/draw-each';
import { OUTLINE } from '../text/drawing-colors';
import { DrawnText } from '../text/drawn-text';
import { useShortPage } from '../text/page-width';
import { SpokenPicture } from '../text/spoken-picture';
import {
  type BarChart,
  barChartLayout,
  barPlot,
  describeChart,
  type GridChart,
  type Pictogram,
  pictogramNouns,
  type TableChart,
} from './data-chart';
import { ObjectPicture } from './object-picture';

/**
 * Behind the heading row of both the table and the grid.
 */
const HEADER_GROUND = '#EFF6FF';
/** "Estante A" keeps the letter that tells it from "Estante B", and "Pelotas" its one line. */
const LARGEST_LABELS = 1.2;
/**
 * Taken in turn by position: the fifth bar gets the first colour again. The remainder stays below
 * the length of the list, which is what the `!` at its use relies on.
 */
const barFills = ['#2F8FE8', '#F5B820', '#52AE79', '#F0504A'] as const;

/**
 * One spoken label covers the title and the drawing together. A grid gets no title here, and
 * `describeChart` speaks it without one too.
 */
export function DataChart({ chart }: { chart: DataChartPresentation }) {
  return (
    <SpokenPicture className={`w-full ${useShortPage() ? 'gap-1' : 'gap-2'}`} label={describeChart(chart)}>
      {chart.kind === 'grid' ? null : (
        <Text className="text-center text-base font-extrabold text-ink">{chart.title}</Text>
      )}
      <Frame>{drawnChart(chart)}</Frame>
    </SpokenPicture>
  );
}

/**
 * A plain function that calls no hooks itself. Each kind is returned as an element, so the hooks
 * inside belong to that component and may differ from kind to kind.
 */
function drawnChart(chart: DataChartPresentation): ReactNode {
  switch (chart.kind) {
    case 'grid':
      return <GridOfValues chart={chart} />;
    case 'table':
      return <Table chart={chart} />;
    case 'pictogram':
      return <RowsOfPictures chart={chart} />;
    case 'bars':
      return <Bars chart={chart} />;
    default:
      // A new kind of chart fails to compile here until it has a case above.
      return chart satisfies never;
  }
}

/**
 * Clipping keeps the tinted heading row inside the rounded corners.
 */
function Frame({ children }: { children: ReactNode }) {
  return <View className="overflow-hidden rounded-[14px] border-2 border-line bg-white">{children}</View>;
}

/**
 * Digits of equal width, so that units and tens line up from row to row.
 */
const valueText = { fontVariant: ['tabular-nums' as const] };
/**
 * The same for the heading and the values, so that the heading stands over its numbers. The labels
 * take whatever width is left.
 */
const valueColumn = { width: 98 };

/**
 * Rows are keyed by their label, so two rows of one table must not share a label.
 */
function Table({ chart: { categoryLabel, valueLabel, rows } }: { chart: TableChart }) {
  // A short page only tightens the padding; the letters keep their size.
  const short = useShortPage();
  return (
    <>
      <View
        className={`flex-row items-center px-3.5 ${short ? 'py-1.5' : 'py-2.5'}`}
        style={{ backgroundColor: HEADER_GROUND }}
      >
        <Text className="flex-1 text-base font-extrabold text-ink" maxFontSizeMultiplier={LARGEST_LABELS}>
          {categoryLabel}
        </Text>
        <Text
          className="text-right text-base font-extrabold text-ink"
          maxFontSizeMultiplier={LARGEST_LABELS}
          style={valueColumn}
        >
          {valueLabel}
        </Text>
      </View>
      {rows.map(({ label, value }) => (
        <View className={`flex-row items-center border-t border-line px-3.5 ${short ? 'py-1' : 'py-2'}`} key={label}>
          <Text className="flex-1 text-lg font-semibold text-ink">{label}</Text>
          <Text className="text-right text-lg font-extrabold text-ink" style={[valueColumn, valueText]}>
            {value}
          </Text>
        </View>
      ))}
    </>
  );
}

/**
 * A value of 8 with 2 per symbol draws 4 pictures. Only the drawing rounds down, so the value has
 * to be a multiple of `perSymbol` for the pictures to agree with the count `describeChart` speaks.
 * That function also has the same default of 1, and the two must change together.
 */
function RowsOfPictures({ chart: { rows, symbol, perSymbol = 1 } }: { chart: Pictogram }) {
  const short = useShortPage();
  return (
    <View className={`px-2 ${short ? 'gap-1 py-1.5' : 'gap-2 py-3'}`}>
      {rows.map(({ label, value }) => (
        <View className="min-h-[30px] flex-row items-center" key={label}>
          <Text
            className="text-base font-bold text-ink"
            maxFontSizeMultiplier={LARGEST_LABELS}
            numberOfLines={1}
            style={{ width: 84 }}
          >
            {label}
          </Text>
          <View className="flex-1 flex-row flex-wrap" style={{ gap: 1 }}>
            {drawTimes(Math.floor(value / perSymbol), () => (
              <ObjectPicture object={symbol} size={26} />
            ))}
          </View>
        </View>
      ))}
      <View
        className={`flex-row items-center justify-center gap-2 border-t border-line ${short ? 'pt-1.5' : 'pt-2.5'}`}
      >
        <ObjectPicture object={symbol} size={22} />
        <Text className="text-base font-bold text-secondary">
          = {perSymbol} {pictogramNouns[symbol].many}
        </Text>
      </View>
    </View>
  );
}

/** How much lower bars are on a short phone. */
const LOWER_BY = 42;

/**
 * Lines, bars and labels share the coordinates of the view box, which is scaled as a whole to fit
 * the width. Grid lines are drawn first so that the bars cover them.
 */
function Bars({ chart }: { chart: BarChart }) {
  // The same amount must go to the layout and to the box height. On a short page the box falls
  // from 190 to 148, the baseline from 166 to 124 and the tallest possible bar from 156 to 114.
  const lowerBy = useShortPage() ? LOWER_BY : 0;
  // `band` is the width each bar has for its label. Twelve bars get 264 / 12 = 22, so "Caja 1"
  // with its 6 letters is set at 22 / (6 * 0.6), about 6.1, instead of 12.
  const { marks, bars, band } = barChartLayout(chart, lowerBy);
  // The height of the whole box, from which the labels under the bars are placed. Inside the loop
  // that draws the bars, the same name means the height of one bar.
  const height = barPlot.height - lowerBy;
  return (
    <View className="p-1.5">
      <Svg height={height} viewBox={`0 0 ${barPlot.width} ${height}`} width="100%">
        {marks.map(({ value, y }) => (
          <Line
            key={value}
            stroke={value === 0 ? OUTLINE : '#D5DEE8'}
            strokeWidth={value === 0 ? 2 : 1}
            x1={barPlot.left}
            x2={barPlot.right}
            y1={y}
            y2={y}
          />
        ))}
        {marks.map(({ value, y }) => (
          <DrawnText anchor="end" color="#52677C" fontSize={11} key={value} x={30} y={y + 4}>
            {value}
          </DrawnText>
        ))}
        {bars.map(({ label, x, top, width, height }, index) => (
          <Rect
            fill={barFills[index % barFills.length]!}
            height={height}
            key={label}
            stroke={OUTLINE}
            strokeWidth={1.5}
            width={width}
            x={x}
            y={top}
          />
        ))}
        {bars.map(({ label, center }) => (
          // Labels of many bars shrink, so that neighbours stay apart.
          <DrawnText
            color={OUTLINE}
            fontSize={Math.min(12, band / (label.length * 0.6))}
            key={label}
            x={center}
            y={height - 6}
          >
            {label}
          </DrawnText>
        ))}
      </Svg>
    </View>
  );
}

/**
 * Values belong to columns by position. A row with too few leaves empty cells, and values beyond
 * the last column are not drawn. Each column takes 22% of the width, so four of them leave 12% for
 * the row labels.
 */
function GridOfValues({ chart: { columns, rows } }: { chart: GridChart }) {
  // Heading and rows need the same side padding and an equal first cell, or the 22% columns would
  // no longer line up.
  return (
    <>
      <View className="flex-row items-center px-3 py-2.5" style={{ backgroundColor: HEADER_GROUND }}>
        <View className="flex-1" />
        {columns.map((column) => (
          <FittingText
            className="text-center text-sm font-extrabold text-ink"
            key={column}
            minimumFontScale={0.6}
            style={{ width: '22%' }}
          >
            {column}
          </FittingText>
        ))}
      </View>
      {rows.map(({ label, values }) => (
        <View className="flex-row items-center border-t border-line px-3 py-2" key={label}>
          <Text className="flex-1 text-lg font-bold text-ink" numberOfLines={1}>
            {label}
          </Text>
          {columns.map((column, index) => (
            <Text
              className="text-center text-xl font-extrabold text-ink"
              key={column}
              style={[valueText, { width: '22%' }]}
            >
              {values[index]}
            </Text>
          ))}
        </View>
      ))}
    </>
  );
}
