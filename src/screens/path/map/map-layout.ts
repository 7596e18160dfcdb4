/** Where the stops and headings of the map stand, and how the route winds between them. All measures are in points. */
import {
  type LearningPath,
  type LearningPathBlock,
  type LearningPathNode,
  learningPathNodes,
} from '@/learning/path/learning-path';
import type { LearningPathExam } from '@/learning/practice/learning-path-exams';

type StopContent =
  | { readonly node: LearningPathNode; readonly exam?: never }
  | { readonly exam: LearningPathExam; readonly node?: never };

/** A stop, placed by its centre. */
export type MapPoint = StopContent & {
  readonly id: string;
  readonly x: number;
  readonly y: number;
  /** An exam belongs to the block of the node before it. */
  readonly block: LearningPathBlock;
};

/** The strip across the map where a block begins, placed by its top. */
export interface MapHeading {
  readonly block: LearningPathBlock;
  readonly y: number;
}

export interface MapLayout {
  readonly points: readonly MapPoint[];
  readonly headings: readonly MapHeading[];
  readonly height: number;
}

export const HEADING_HEIGHT = 40;
/** The route keeps this far from the sides of the map and of a stop's column. */
const ROUTE_MARGIN = 14;
/** How far beside a heading the route passes it. */
const DETOUR_CLEARANCE = 28.5;
/** How far above and below a heading the route runs straight; the heading's rule leaves it as much room. */
const DETOUR_REACH = 18.5;

export function mapWidthFor(windowWidth: number): number {
  return Math.min(Math.max(windowWidth - 32, 0), 520);
}

export function stopColumnWidth(mapWidth: number): number {
  return Math.min(0.56 * mapWidth, 176);
}

export function headingWidth(mapWidth: number): number {
  return Math.min(0.62 * mapWidth, 300);
}

/** How wide a letter is in a name of many wide ones, for a font size of 1. */
const LETTER_WIDTH = { regular: 0.5, title: 0.55, bold: 0.575 } as const;

type Lines = { lines: number; width: number; weight: keyof typeof LETTER_WIDTH; largest: number };

/** The font size with which a name keeps to its lines, broken between words as evenly as they allow. */
export function fittingFontSize(name: string, { lines, width, weight, largest }: Lines): number {
  const words = name.split(' ').map((word) => word.length);
  let longestLine = Math.max(...words);
  while (linesOf(words, longestLine) > lines) longestLine += 1;
  return Math.min(largest, width / (longestLine * LETTER_WIDTH[weight]));
}

function linesOf(words: readonly number[], longest: number): number {
  let [lines, used] = [0, longest];
  for (const word of words) {
    used += 1 + word;
    if (used > longest) [lines, used] = [lines + 1, word];
  }
  return lines;
}

/** Stops alternate between left and right along the whole path. */
export function nodePoints(
  path: LearningPath,
  mapWidth: number,
  exams: readonly LearningPathExam[],
  recommendedId?: string,
): MapLayout {
  const nodes = learningPathNodes(path);
  const points: MapPoint[] = [];
  const headings: MapHeading[] = [];
  const nextX = () => (points.length % 2 === 0 ? 0.28 : 0.72) * mapWidth;
  let cursor = 14;

  for (const block of path.blocks) {
    headings.push({ block, y: cursor });
    const [first] = block.nodes;
    cursor += first !== undefined && first.id === recommendedId ? 88 : 64;
    for (const node of nodes.filter(({ blockId }) => blockId === block.id)) {
      points.push({ id: node.id, x: nextX(), y: cursor + 40, block, node });
      cursor += 184;
      for (const exam of exams.filter(({ afterNodeId }) => afterNodeId === node.id)) {
        points.push({ id: exam.id, x: nextX(), y: cursor + 48, block, exam });
        cursor += 206;
      }
    }
    cursor += 20;
  }
  return { points, headings, height: cursor + 10 };
}

// The route ----------------------------------------------------------------------------------------

export type Spot = readonly [x: number, y: number];

/** A chain of cubic curves, each from the end of the one before: two controls and an end. */
export interface RouteCurve {
  readonly start: Spot;
  readonly segments: readonly (readonly [control1: Spot, control2: Spot, end: Spot])[];
}

/** The route from one stop to the next. Into another block it bends round that block's heading. */
export function routeEdge(a: MapPoint, b: MapPoint, headings: readonly MapHeading[], mapWidth: number): RouteCurve {
  const direction = b.x > a.x ? 1 : -1;
  const side = within(
    a.x + direction * (stopColumnWidth(mapWidth) / 2 + ROUTE_MARGIN),
    ROUTE_MARGIN,
    mapWidth - ROUTE_MARGIN,
  );
  const start: Spot = [a.x, a.y];
  const heading = a.block.id === b.block.id ? undefined : headings.find(({ block }) => block.id === b.block.id);

  if (!heading) {
    const entry = b.x - 40 * direction;
    return {
      start,
      segments: [
        [
          [a.x + 42 * direction, a.y],
          [side, a.y + 14],
          [side, a.y + 38],
        ],
        [
          [side, a.y + 52],
          [entry, b.y - 52],
          [entry, b.y - 32],
        ],
        [
          [entry, b.y - 14],
          [b.x - 16 * direction, b.y - 10],
          [b.x, b.y],
        ],
      ],
    };
  }
  const detour = detourLine(direction, mapWidth);
  const above = heading.y - DETOUR_REACH;
  const below = heading.y + HEADING_HEIGHT + DETOUR_REACH;
  return {
    start,
    segments: [
      [
        [a.x + 52 * direction, a.y],
        [side, a.y + 14],
        [side, a.y + 38],
      ],
      [
        [side, a.y + 64],
        [detour, above - 24],
        [detour, above],
      ],
      [
        [detour, heading.y + 10],
        [detour, heading.y + 30],
        [detour, below],
      ],
      [
        [detour, below + 34],
        [b.x + 18 * direction, b.y - 64],
        [b.x, b.y],
      ],
    ],
  };
}

/** Where the route passes a heading, on its way to the right (1) or to the left (−1). */
function detourLine(direction: 1 | -1, mapWidth: number): number {
  const left = (mapWidth - headingWidth(mapWidth)) / 2;
  return direction === 1
    ? Math.min(mapWidth - ROUTE_MARGIN, mapWidth - left + DETOUR_CLEARANCE)
    : Math.max(ROUTE_MARGIN, left - DETOUR_CLEARANCE);
}

/** The pieces of the rule behind a heading, with a gap where the route crosses it. */
export function headingRule(heading: MapHeading, points: readonly MapPoint[], mapWidth: number): Spot[] {
  const first = points.findIndex(({ block }) => block.id === heading.block.id);
  const [before, entered] = [points[first - 1], points[first]];
  if (!before || !entered) return [[0, mapWidth]];
  const crossing = detourLine(entered.x > before.x ? 1 : -1, mapWidth);
  return [
    [0, Math.max(0, crossing - DETOUR_REACH)],
    [Math.min(mapWidth, crossing + DETOUR_REACH), mapWidth],
  ];
}

// The visible part ---------------------------------------------------------------------------------

/** Where the list stands: how far it is scrolled, how much of it shows, and where the map begins in it. */
export interface ScrollMetrics {
  readonly y: number;
  readonly viewport: number;
  readonly mapTop: number;
}

/** Where a stop comes to stand, counted from the map's own top, when the list scrolls to it. */
const STOP_FROM_TOP = 190;
/** From the middle of a stop to the top of the bubble over it, and to the end of what is written under it. */
const STOP_HEAD = 94;
/** With its tip. */
const BUBBLE_HEIGHT = 44;
const STOP_FOOT = 150;
const EXAM_FOOT = 170;

type StandingStop = Pick<MapPoint, 'y' | 'exam'>;

/** Between which offsets of the list a stop is whole in sight, and the next one with it where both have room. */
function offsetsShowing(stop: StandingStop, next: StandingStop, { viewport, mapTop }: Omit<ScrollMetrics, 'y'>) {
  const showing = (...stops: StandingStop[]) => ({
    least: Math.max(...stops.map(({ y, exam }) => mapTop + y + (exam ? EXAM_FOOT : STOP_FOOT) - viewport)),
    most: Math.min(...stops.map(({ y }) => mapTop + y - STOP_HEAD)),
  });
  const both = showing(stop, next);
  return both.least <= both.most ? both : showing(stop);
}

/** How far to scroll the list to a stop: on a low screen, or for the next stop, as far as it takes to see them whole. */
export function scrollOffsetTo(stop: StandingStop, metrics: Omit<ScrollMetrics, 'y'>, next = stop): number {
  const { least, most } = offsetsShowing(stop, next, metrics);
  return within(Math.max(0, stop.y - STOP_FROM_TOP), least, most);
}

/** Whether that has been reached. The list stands at whole points of the screen only. */
export function isInSight(stop: StandingStop, metrics: ScrollMetrics, next = stop): boolean {
  const { least, most } = offsetsShowing(stop, next, metrics);
  return metrics.y > least - 1 && metrics.y < most + 1;
}

/** On which side the bubble over a stop is cut off; nothing while it calls the learner. */
export function offscreenSide(
  stopY: number | undefined,
  { y, viewport, mapTop }: ScrollMetrics,
): 'above' | 'below' | undefined {
  if (stopY === undefined || viewport === 0 || mapTop === 0) return undefined;
  const bubbleTop = mapTop + stopY - STOP_HEAD;
  if (y >= bubbleTop + 1) return 'above';
  return bubbleTop + BUBBLE_HEIGHT > y + viewport ? 'below' : undefined;
}

/** From the top of the list to the top of the map; rather too much. */
const MAP_FROM_TOP = 240;

/** What of the map is on the screen, rather too much, when it opens at a stop or at its own end. */
export function partSeenFirst(opensAt: number, screenHeight: number, mapHeight: number) {
  const top = Math.min(Math.max(0, opensAt - STOP_FROM_TOP) - MAP_FROM_TOP, mapHeight - screenHeight);
  return { top, bottom: Math.max(top + screenHeight, opensAt + EXAM_FOOT) };
}

function within(value: number, least: number, most: number): number {
  return Math.min(Math.max(value, least), most);
}
