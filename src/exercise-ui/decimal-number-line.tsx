/** A number line between two exact values in ten equal steps, with marked points and, for some, a closer look. */
import { useState } from 'react';
import { Pressable, Text, View } from 'react-native';
import type { DecimalNumberLinePresentation } from '@/exercises/core/presentations';
import { lineFigure, linePercent, TICK_COUNT, tickPercent, zoomRange } from './decimal-line-figure';
import { drawEach, drawTimes } from './draw-each';
import { spokenPicture } from './spoken-picture';

/**
 * `presentation` alone is required. `showPointLabels` does nothing in the default look, nor when
 * the presentation has no `additionalMarkers`.
 */
type DecimalNumberLineProps = {
  presentation: DecimalNumberLinePresentation;
  /** "teaching" is the look of a lesson figure: no frame, and larger dots on stems. */
  appearance?: 'default' | 'teaching' | undefined;
  /** In the teaching look: the labels of the marked points, under the line. */
  showPointLabels?: boolean | undefined;
  /**
   * Shown unless set to false. It removes only the text under the ticks: the ticks stay, and the
   * spoken sentence doesn't depend on it.
   */
  showAxisLabels?: boolean | undefined;
  /** Names the start of the line, among the point labels and aloud. */
  startPointLabel?: string | undefined;
};

/**
 * Looked up by a marker's `color`, so a new colour there needs an entry here. Single dots without
 * stems don't use this table; they take the `bg-brand` class.
 */
const markerColors = {
  brand: { dot: '#195DB5', label: '#195DB5' },
  purple: { dot: '#8A4DB3', label: '#773D9D' },
} as const;
/**
 * The start is not one of the markers, so its label brings its own colour and is placed at tick 0.
 */
const START_POINT_COLOR = '#8A5B00';
const ZOOM_BAND = '#E7B52C';

/**
 * Each tick is centred in a box this wide, which gives its label room on one line. Half the width
 * as a negative margin puts the middle of the box, and so the tick, on its percent.
 */
const TICK_WIDTH = 64;
const POINT_LABEL_WIDTH = 42;

export function DecimalNumberLine({
  presentation,
  appearance = 'default',
  showPointLabels = false,
  showAxisLabels = true,
  startPointLabel,
}: DecimalNumberLineProps) {
  // Lives as long as the component stays mounted. A new `presentation` doesn't reset it; a new
  // `key` from the caller does.
  const [zoomed, setZoomed] = useState(false);
  const teaching = appearance === 'teaching';
  const pointLabels = teaching && showPointLabels;
  // The presence of `additionalMarkers` decides, not its length: even an empty array selects
  // stemmed dots and drops the "Punto azul" line.
  const { markerLabel, additionalMarkers, zoomable } = presentation;
  // All marker percents are measured in `range`, so anything else placed on the line, such as the
  // zoom band, has to be measured in that same range.
  const { range, markers, tickLabels, spoken } = lineFigure(presentation, zoomed, startPointLabel);
  // Read whether or not the line is zoomed, so that the button remains to lead back.
  const zoom = zoomRange(presentation);
  // Later children lie over earlier ones: the line, then the band, the ticks and last the dots.
  // Reordering them would hide the band under the line or cut the dots with ticks.
  return (
    <View className={`w-full gap-3 ${teaching ? '' : 'rounded-card border border-line bg-white py-3.5'}`}>
      <View style={{ height: teaching ? (pointLabels ? 28 : 42) : 56 }} {...spokenPicture(spoken)}>
        <View className="absolute rounded-full bg-ink" style={[lineBar, { left: '8%', width: '84%' }]} />
        {teaching && zoom ? (
          <View
            style={[
              lineBar,
              {
                position: 'absolute',
                left: `${linePercent(zoom.start, range)}%`,
                width: `${linePercent(zoom.end, range) - linePercent(zoom.start, range)}%`,
                backgroundColor: ZOOM_BAND,
              },
            ]}
          />
        ) : null}
        {drawTimes(TICK_COUNT, (tick) => (
          <View
            className="absolute items-center gap-1"
            style={{ top: 7, left: `${tickPercent(tick)}%`, width: TICK_WIDTH, marginLeft: -TICK_WIDTH / 2 }}
          >
            <View className="bg-ink" style={{ width: 1.75, height: 17.5 }} />
            {showAxisLabels && tickLabels.has(tick) ? (
              <Text className={`font-bold text-ink ${teaching ? 'text-xs' : 'text-base'}`} numberOfLines={1}>
                {tickLabels.get(tick)?.replaceAll(' ', '\u00a0')}
              </Text>
            ) : null}
          </View>
        ))}
        {additionalMarkers
          ? drawEach(markers, ({ percent, color }) => (
              <StemmedDot color={markerColors[color].dot} percent={percent} size={teaching ? 18 : 14} />
            ))
          : drawEach(markers, ({ percent }) => (
              <View
                className="absolute rounded-full border-2 border-white bg-brand"
                style={{ top: 7, left: `${percent}%`, marginLeft: -10, width: 17.5, height: 17.5 }}
              />
            ))}
      </View>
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
          <Text className="text-sm font-bold text-brand">Punto azul: {markerLabel}</Text>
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
 * Shared by the ink line and the zoom band, so that the band covers the line exactly. Its middle
 * is 14 + 3.5 / 2 = 15.75, the same as that of the ticks, 7 + 17.5 / 2. Move one and the other
 * must follow.
 */
const lineBar = { top: 14, height: 3.5 } as const;

/**
 * The stem fills the first 7 units, so the dot starts at 7 and reaches 21 at size 14 or 25 at size
 * 18. Either way it covers the line, which lies between 14 and 17.5.
 */
function StemmedDot({ color, percent, size }: { color: string; percent: number; size: number }) {
  return (
    <View
      className="absolute items-center"
      style={{ top: 0, left: `${percent}%`, width: TICK_WIDTH, marginLeft: -TICK_WIDTH / 2 }}
    >
      <View style={{ width: 1.75, height: 7, backgroundColor: color }} />
      <View
        className="rounded-full border-2 border-white"
        style={{ width: size, height: size, backgroundColor: color }}
      />
    </View>
  );
}

/**
 * Takes the percents worked out for the dots unchanged, because its row is as wide as the plot.
 * Text too long for the fixed width is cut, not wrapped.
 */
function PointLabel({ color, percent, text }: { color: string; percent: number; text: string }) {
  return (
    <Text
      className="absolute text-center text-lg font-extrabold"
      numberOfLines={1}
      style={{ left: `${percent}%`, marginLeft: -24, width: POINT_LABEL_WIDTH, color }}
    >
      {text}
    </Text>
  );
}
