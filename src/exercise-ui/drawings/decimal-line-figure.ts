/** Where the values of a number line stand, which labels it shows, and how it is spoken. */
import { decimalPower, formatDecimal } from '@/exercises/core/numbers/exact-decimal';
import { counted, formatNumber } from '@/exercises/core/numbers/number-format';
import type { ExactDecimal } from '@/exercises/core/numbers/values';
import type { DecimalNumberLineMarker, DecimalNumberLinePresentation } from '@/exercises/core/record/presentations';

export interface LineRange {
  start: ExactDecimal;
  end: ExactDecimal;
}

/** The line spans these percents of its plot. */
const FIRST_PERCENT = 8;
const PERCENT_SPAN = 84;
export const TICK_COUNT = 11;

export function tickPercent(tick: number): number {
  return FIRST_PERCENT + (PERCENT_SPAN * tick) / (TICK_COUNT - 1);
}

export function linePercent(value: ExactDecimal, range: LineRange): number {
  return FIRST_PERCENT + PERCENT_SPAN * lineShare(value, range);
}

/** 0 at the start of the range, 1 at its end. */
function lineShare(value: ExactDecimal, { start, end }: LineRange): number {
  // On a common scale the ends and the value are whole numbers.
  const scale = Math.max(start.scale, end.scale, value.scale);
  const [from, to, at] = [start, end, value].map((each) => each.coefficient * decimalPower(scale - each.scale));
  return (at! - from!) / (to! - from!);
}

/** Whole numbers in groups of three, decimals with all their places: 1 200 and 1,20. */
function lineValueText(value: ExactDecimal): string {
  return value.scale === 0 ? formatNumber(value.coefficient) : formatDecimal(value);
}

/** The stretch of a line that a zoom opens; nothing where the line offers none. */
export function zoomRange({ zoomStart, zoomEnd }: DecimalNumberLinePresentation): LineRange | undefined {
  return zoomStart && zoomEnd && { start: zoomStart, end: zoomEnd };
}

/** What stands on the line in its whole or zoomed range. */
export function lineFigure(presentation: DecimalNumberLinePresentation, zoomed: boolean, startPointLabel?: string) {
  const { start, end, marker, markerLabel = lineValueText(marker), additionalMarkers = [] } = presentation;
  const zoom = zoomRange(presentation);
  const range: LineRange = (zoomed && zoom) || { start, end };
  const all: Required<DecimalNumberLineMarker>[] = [
    { value: marker, label: markerLabel, color: 'brand' },
    ...additionalMarkers.map((each) => ({ color: 'brand' as const, ...each })),
  ];
  const markers = all
    .map((each) => ({ ...each, share: lineShare(each.value, range) }))
    .filter(({ share }) => share >= 0 && share <= 1)
    .map(({ share, ...each }) => ({ ...each, percent: FIRST_PERCENT + PERCENT_SPAN * share }));
  return {
    range,
    markers,
    tickLabels: range === zoom ? zoomedTickLabels(range, markerLabel) : wholeTickLabels(range, zoom),
    spoken: spokenLine(range, markers, startPointLabel),
  };
}

/** Labels by tick. Where two fall on one tick, the first named here stands. */
type TickLabels = ReadonlyMap<number, string>;

function tickLabels(labels: readonly (readonly [tick: number, text: string])[]): TickLabels {
  return new Map([...labels].reverse());
}

function zoomedTickLabels({ start, end }: LineRange, markerLabel: string): TickLabels {
  return tickLabels([
    [0, lineValueText(start)],
    [5, markerLabel],
    [10, lineValueText(end)],
  ]);
}

function wholeTickLabels(range: LineRange, zoom: LineRange | undefined): TickLabels {
  const atNearestTick = (value: ExactDecimal) =>
    [Math.round(lineShare(value, range) * 10), lineValueText(value)] as const;
  return tickLabels([
    [0, lineValueText(range.start)],
    ...(zoom ? [atNearestTick(zoom.start), atNearestTick(zoom.end)] : []),
    [10, lineValueText(range.end)],
  ]);
}

function spokenLine(
  range: LineRange,
  markers: readonly Required<DecimalNumberLineMarker>[],
  startPointLabel?: string,
): string {
  const [start, end] = [lineValueText(range.start), lineValueText(range.end)];
  const labels = markers.map(({ label }) => label);
  if (startPointLabel !== undefined) {
    return `Recta numérica de ${startPointLabel} a ${labels.at(-1) ?? end}. Valores señalados: ${[startPointLabel, ...labels].join(', ')}.`;
  }
  const line = `Recta numérica de ${start} a ${end}`;
  const sought = markers.find(({ label }) => label === '?');
  if (sought) {
    const jumps = lineShare(sought.value, range) * (TICK_COUNT - 1);
    return `${line}, dividida en 10 saltos iguales. Un punto está marcado a ${counted(jumps, 'salto')} desde ${start}.`;
  }
  return labels.length === 0 ? `${line}.` : `${line}. Puntos marcados en ${labels.join(' y ')}.`;
}
