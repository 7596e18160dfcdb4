/** A number line between two exact values in ten equal steps, with marked points and, for some, a closer look. */
import { useState } from 'react';
import { Pressable, Text, View } from 'react-native';
import Svg, { Circle, Line } from 'react-native-svg';
import type { DecimalNumberLinePresentation } from '@/exercises/core/record/presentations';
import { drawEach, drawTimes } from '../text/draw-each';
import { INK } from '../text/drawing-colors';
import { unbroken } from '../text/prompt-text';
import { SpokenPicture, spokenProps } from '../text/spoken-picture';
import { lineFigure, linePercent, TICK_COUNT, tickPercent, zoomRange } from './decimal-line-figure';

/**
 * `startPointLabel` changes the spoken sentence in either look, but is drawn only in the row of
 * point labels.
 */
type DecimalNumberLineProps = {
  presentation: DecimalNumberLinePresentation;
  /** "teaching" is the look of a lesson figure: no frame, and larger dots on stems. */
  appearance?: 'default' | 'teaching' | undefined;
  /** In the teaching look: the labels of the marked points, under the line. */
  showPointLabels?: boolean | undefined;
  /**
   * Has no say in what is spoken, since `lineFigure` never receives it.
   */
  showAxisLabels?: boolean | undefined;
  /** Names the start of the line, among the point labels and aloud. */
  startPointLabel?: string | undefined;
};

/**
 * `lineFigure` gives "brand" to the main marker and to added ones that name no colour of their
 * own.
 */
const markerColors = {
  brand: { dot: '#195DB5', label: '#195DB5' },
  purple: { dot: '#8A4DB3', label: '#773D9D' },
} as const;
const START_POINT_COLOR = '#8A5B00';
/**
 * Marks the stretch that can be zoomed, in the teaching look only.
 */
const ZOOM_BAND = '#E7B52C';

/** The height of the line in its plot, from the top. */
const LINE_Y = 15.75;
/**
 * The labels are text laid over the plot, not part of the drawing. Each is centred on its tick by
 * a margin of minus half this width.
 */
const TICK_WIDTH = 64;
const POINT_LABEL_WIDTH = 42;
/** Each label has its place under the line. */
const LARGEST_LETTERS = 1.2;

/**
 * `lineFigure` does the arithmetic and this component only places its results. The line, ticks and
 * dots are drawn as SVG, the axis labels as text below them at 28, where the SVG ends. Both use
 * percents of the same width, which keeps a label under its tick.
 */
export function DecimalNumberLine({
  presentation,
  appearance = 'default',
  showPointLabels = false,
  showAxisLabels = true,
  startPointLabel,
}: DecimalNumberLineProps) {
  // Survives a change of `presentation` for as long as the component stays mounted.
  const [zoomed, setZoomed] = useState(false);
  const teaching = appearance === 'teaching';
  // The plot is 56 high by default and 42 in a lesson. With point labels it is 28, just the height
  // of the SVG, as those labels have a row of their own.
  const pointLabels = teaching && showPointLabels;
  // `markerLabel` is read without the default that `lineFigure` fills in, so a marker without a
  // label gets no "Punto azul" line.
  const { markerLabel, additionalMarkers, zoomable } = presentation;
  // If `zoomed` is set on a line that has no zoom range, the whole range is used. Zooming moves
  // the markers: between 0 and 1, 0,35 stands at 37.4%, and between 0,3 and 0,4 at 50%. Markers
  // outside the range are left out.
  const { range, markers, tickLabels, spoken } = lineFigure(presentation, zoomed, startPointLabel);
  // A new object on each call, so it can't be compared with `range` by identity. On a line from 0
  // to 1 the band from 0,3 to 0,4 runs from 33.2% to 41.6%; once zoomed in, it covers the line
  // from 8% to 92%.
  const zoom = zoomRange(presentation);
  // The full width including the white edge. The edge is 2 wide and lies half outside the circle,
  // so the radius is one less than half the size: 18 gives 8, and 9 with its edge.
  const dotSize = additionalMarkers ? (teaching ? 18 : 14) : 17.5;
  // In the SVG, later shapes cover earlier ones: line, band, ticks, then for each marker its stem
  // and its dot. The dot has to follow the stem, which runs down to the dot's centre.
  return (
    <View className={`w-full gap-3 ${teaching ? '' : 'rounded-card border border-line bg-white px-1.5 py-3.5'}`}>
      <SpokenPicture style={{ height: teaching ? (pointLabels ? 28 : 42) : 56 }} label={spoken}>
        <Svg height={28} width="100%">
          <Line stroke={INK} strokeLinecap="round" strokeWidth={3.5} x1="8%" x2="92%" y1={LINE_Y} y2={LINE_Y} />
          {teaching && zoom ? (
            <Line
              stroke={ZOOM_BAND}
              strokeWidth={3.5}
              x1={`${linePercent(zoom.start, range)}%`}
              x2={`${linePercent(zoom.end, range)}%`}
              y1={LINE_Y}
              y2={LINE_Y}
            />
          ) : null}
          {drawTimes(TICK_COUNT, (tick) => (
            <Line
              stroke={INK}
              strokeWidth={1.75}
              x1={`${tickPercent(tick)}%`}
              x2={`${tickPercent(tick)}%`}
              y1={7}
              y2={24.5}
            />
          ))}
          {drawEach(markers, ({ percent, color }) => (
            <>
              {additionalMarkers ? (
                <Line
                  stroke={markerColors[color].dot}
                  strokeWidth={1.75}
                  x1={`${percent}%`}
                  x2={`${percent}%`}
                  y1={0}
                  y2={LINE_Y}
                />
              ) : null}
              <Circle
                cx={`${percent}%`}
                cy={LINE_Y}
                fill={markerColors[color].dot}
                r={dotSize / 2 - 1}
                stroke="#FFFFFF"
                strokeWidth={2}
              />
            </>
          ))}
        </Svg>
        {showAxisLabels
          ? Array.from(tickLabels, ([tick, text]) => (
              <Text
                className={`absolute text-center font-bold text-ink ${teaching ? 'text-xs' : 'text-base'}`}
                key={tick}
                // Between the ends, "0,3" and "0,4" stand side by side.
                maxFontSizeMultiplier={tickLabels.size > 2 ? 1 : LARGEST_LETTERS}
                numberOfLines={1}
                style={{ top: 28, left: `${tickPercent(tick)}%`, width: TICK_WIDTH, marginLeft: -TICK_WIDTH / 2 }}
              >
                {unbroken(text)}
              </Text>
            ))
          : null}
      </SpokenPicture>
      {pointLabels && additionalMarkers ? (
        <View aria-hidden style={{ height: 28 }}>
          {startPointLabel === undefined ? null : (
            <PointLabel color={START_POINT_COLOR} percent={tickPercent(0)} text={startPointLabel} />
          )}
          {drawEach(markers, ({ label, percent, color }) => (
            <PointLabel color={markerColors[color].label} percent={percent} text={label} />
          ))}
        </View>
      ) : null}
      {markerLabel !== undefined && !additionalMarkers ? (
        <View className="flex-row items-center justify-center gap-2">
          <View aria-hidden className="rounded-full bg-brand" style={{ width: 10.5, height: 10.5 }} />
          <Text className="text-sm font-bold text-brand" {...spokenProps(`Punto azul: ${markerLabel}`)}>
            Punto azul: {markerLabel}
          </Text>
        </View>
      ) : null}
      {zoomable && zoom ? (
        <Pressable
          accessibilityLabel={zoomed ? 'Volver a la recta de cero a uno' : 'Ampliar de 0,3 a 0,4'}
          className="min-h-[42px] justify-center self-center rounded-full border border-interactive px-4 active:bg-brand-soft"
          hitSlop={6}
          onPress={() => setZoomed(!zoomed)}
          role="button"
        >
          <Text className="text-sm font-bold text-brand">{zoomed ? 'Volver a 0–1' : 'Ampliar de 0,3 a 0,4'}</Text>
        </Pressable>
      ) : null}
    </View>
  );
}

/**
 * The row of labels is hidden from screen readers, because the sentence on the plot already names
 * the points.
 */
function PointLabel({ color, percent, text }: { color: string; percent: number; text: string }) {
  // Half the width as a negative margin centres the text under its dot. Longer text is cut to one
  // line.
  return (
    <Text
      className="absolute text-center text-lg font-extrabold"
      maxFontSizeMultiplier={LARGEST_LETTERS}
      numberOfLines={1}
      style={{ left: `${percent}%`, marginLeft: -POINT_LABEL_WIDTH / 2, width: POINT_LABEL_WIDTH, color }}
    >
      {text}
    </Text>
  );
}
