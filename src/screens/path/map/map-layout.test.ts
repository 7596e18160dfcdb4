/*
 * Checks the geometry of the map as plain numbers, without drawing anything. A small path of two
 * blocks with an exam between them is laid out once, and its points and headings then feed the
 * checks of the route and the rule. The later tables need no path: they hand bare heights and
 * scroll metrics to the functions that decide what is in sight. Their values sit right at the
 * limits, so a change to a spacing constant in the layout shows up here.
 */
import { describe, expect, test } from 'vitest';
import type { LearningPath } from '@/learning/path/learning-path';
import type { LearningPathExam } from '@/learning/practice/learning-path-exams';
import { learningPathLandmarkIdForNode } from './landmark-ids';
import {
  headingRule,
  isInSight,
  type MapPoint,
  mapWidthFor,
  nodePoints,
  offscreenSide,
  routeEdge,
  scrollOffsetTo,
} from './map-layout';

const node = (id: string) => ({ id, title: id, goal: id, icon: 'add' as const, skills: [] });
const path: LearningPath = {
  id: 'path',
  grade: 2,
  epigraphId: 'lesson',
  title: 'Path',
  units: [],
  blocks: [
    { id: 'first', title: 'First', sectionTitle: 'Section', nodes: [node('a'), node('b')] },
    { id: 'second', title: 'Second', sectionTitle: 'Section', nodes: [node('c')] },
  ],
};
/**
 * Following the last node of the first block, it stands before the second heading and shifts the
 * side of every stop after it.
 */
const exam: LearningPathExam = {
  id: 'exam',
  grade: 2,
  number: 1,
  title: 'Exam',
  unitTitle: 'Unit',
  nodes: [],
  afterNodeId: 'b',
};

describe('a map 360 points wide, with an exam between its two blocks', () => {
  const width = mapWidthFor(392);
  const { points, headings, height } = nodePoints(path, width, [exam], 'a');
  const [a, b, examPoint, c] = points as [MapPoint, MapPoint, MapPoint, MapPoint];

  test('stops alternate over blocks and exams, and a recommended first stop gets more room', () => {
    // The first heading starts at 14 and takes 88 instead of 64, as its first stop is recommended;
    // the centre of a lies 40 further, at 142. Each node then adds 184 and the exam 206.
    expect(points.map(({ id, x, y }) => [id, Number(x.toFixed(4)), y])).toEqual([
      ['a', 100.8, 142],
      ['b', 259.2, 326],
      ['exam', 100.8, 518],
      ['c', 259.2, 800],
    ]);
    expect(headings.map(({ y }) => y)).toEqual([14, 696]);
    expect(height).toBe(974);
    // Only the first stop of a block gets the 24 extra points, so recommending b saves them.
    expect(nodePoints(path, width, [exam], 'b').height).toBe(974 - 24);
  });

  test('the route runs straight into a stop of its block, and round the heading of the next', () => {
    const corners = ({ segments }: ReturnType<typeof routeEdge>) =>
      segments.map(([, , end]) => end.map((value) => Number(value.toFixed(4))));
    // The column is 176 wide, so the route descends at 100.8 + 88 + 14 = 202.8.
    expect(corners(routeEdge(a, b, headings, width))).toEqual([
      [202.8, 180],
      [219.2, 294],
      [259.2, 326],
    ]);
    // The strip ends at 291.6 and the route passes 28.5 beside it, straight from 18.5 above the
    // heading to 18.5 below.
    expect(corners(routeEdge(examPoint, c, headings, width))).toEqual([
      [202.8, 556],
      [320.1, 677.5],
      [320.1, 754.5],
      [259.2, 800],
    ]);
    const rule = headingRule(headings[1]!, points, width).flat();
    // The gap reaches 18.5 to either side of the crossing at 320.1.
    expect(rule.map((value) => Number(value.toFixed(4)))).toEqual([0, 301.6, 338.6, 360]);
    expect(headingRule(headings[0]!, points, width)).toEqual([[0, 360]]);
  });
});

test.each([
  [20, 0],
  [412, 380],
  [900, 520],
])('a window %i wide holds a map %i wide', (windowWidth, width) => {
  expect(mapWidthFor(windowWidth)).toBe(width);
});

// The bubble spans 1006 to 1050 in the list. One point of scroll beyond its top is needed for
// 'above'; 'below' starts once the screen ends before 1050.
test.each([
  [900, 1006, undefined],
  [900, 1007, 'above'],
  [900, 350, undefined],
  [900, 349, 'below'],
  [undefined, 0, undefined],
])('the bubble over a stop at %s is cut off in a list scrolled by %i: %s', (stopY, y, side) => {
  expect(offscreenSide(stopY, { y, viewport: 700, mapTop: 200 })).toBe(side);
});

// The wish is 500 − 190 = 310, but the low phone must reach 230 + 500 + 150 − 480 = 400 to show
// the foot.
test.each([
  ['a phone', 660, 310],
  ['a low phone', 480, 400],
])('on %s the list scrolls so far that the stop is in sight', (_, viewport, offset) => {
  const metrics = { y: offset, viewport, mapTop: 230 };
  expect(scrollOffsetTo({ y: 500 }, metrics)).toBe(offset);
  expect(offscreenSide(500, metrics)).toBeUndefined();
  expect(scrollOffsetTo({ y: 142 }, metrics)).toBe(viewport === 480 ? 42 : 0);
});

// The next stop sets the least offset, as in 230 + 684 + 150 − 660 = 404. In the last row both
// would need 670, past the 636 at which the first is cut off, so that one counts alone.
test.each([
  ['a phone, with the next one', 660, { y: 684 }, 404],
  ['a phone, with an exam after it', 660, { y: 692, exam }, 432],
  ['a low phone, with the next one', 510, { y: 684 }, 554],
  ['a low phone, where a heading lies between them', 510, { y: 800 }, 370],
])('on %s, the list scrolls to a stop and rests while it is in sight', (_, viewport, next, offset) => {
  const metrics = { viewport, mapTop: 230 };
  expect(scrollOffsetTo({ y: 500 }, metrics, next)).toBe(offset);
  const [least, most] = [offset, 230 + 500 - 94];
  const isAtRest = (y: number) => isInSight({ y: 500 }, { ...metrics, y }, next);
  expect([least - 1, least, most, most + 1].map(isAtRest)).toEqual([false, true, true, false]);
});

// Here the upper stop sets the most: 230 + 316 − 94 = 452. At 48 it would be 184, below the 220
// that the stop itself needs.
test.each([
  ['with the one above it', 316, 452],
  ['alone where both have no room', 48, 636],
])('the list scrolls to a stop %s', (_, aboveY, most) => {
  const metrics = { viewport: 660, mapTop: 230 };
  const above = { y: aboveY };
  const isAtRest = (y: number) => isInSight({ y: 500 }, { ...metrics, y }, above);
  expect([most, most + 1].map(isAtRest)).toEqual([true, false]);
  expect(isAtRest(scrollOffsetTo({ y: 500 }, metrics, above))).toBe(true);
});

test('a node has the same landmark on every phone', () => {
  expect(learningPathLandmarkIdForNode('grade-2-make-ten')).toBe('chest');
  expect(learningPathLandmarkIdForNode('grade-2-numbers')).toBe('volcano');
});
