/** Rows of drawn things whose place is all that tells them apart: counters, ticks, cells, pieces of a text. */
import { createElement, Fragment, type ReactNode } from 'react';

export function drawEach<Item>(items: readonly Item[], draw: (item: Item, index: number) => ReactNode): ReactNode {
  // As arguments of their own, children go by their place and need no keys.
  return createElement(Fragment, null, ...items.map(draw));
}

export function drawTimes(count: number, draw: (index: number) => ReactNode): ReactNode {
  return drawEach(Array.from({ length: count }), (_, index) => draw(index));
}
