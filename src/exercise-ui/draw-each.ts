/** Rows of drawn things whose place is all that tells them apart: counters, ticks, cells, pieces of a text. */
import { Children, type ReactNode } from 'react';

export function drawEach<Item>(items: readonly Item[], draw: (item: Item, index: number) => ReactNode): ReactNode[] {
  return Children.toArray(items.map(draw));
}

export function drawTimes(count: number, draw: (index: number) => ReactNode): ReactNode[] {
  return Children.toArray(Array.from({ length: count }, (_, index) => draw(index)));
}
