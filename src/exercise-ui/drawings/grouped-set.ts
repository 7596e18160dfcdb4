/** Which groups of counters are highlighted or hidden, and how the picture is spoken. */
import { counted } from '@/exercises/core/numbers/number-format';
import type { GroupedSetVisual } from '@/exercises/core/record/presentations';

export type GroupState = 'hidden' | 'highlighted' | 'neutral';

/** Hidden groups count from the last back, and hiding wins. */
export function groupStates({
  groupCount,
  highlightedGroupCount,
  hiddenGroupCount = 0,
}: GroupedSetVisual): GroupState[] {
  return Array.from({ length: groupCount }, (_, group) =>
    group >= groupCount - hiddenGroupCount ? 'hidden' : group < highlightedGroupCount ? 'highlighted' : 'neutral',
  );
}

export function groupedSetLabel(visual: GroupedSetVisual): string {
  const { groupCount, itemsPerGroup, highlightedGroupCount, hiddenGroupCount: hidden = 0, layout } = visual;
  return layout === 'loose'
    ? `${groupCount} fichas sin agrupar`
    : `${groupCount} grupos iguales de ${counted(itemsPerGroup, 'ficha')}; ${counted(groupCount - hidden, 'visible')}, ${hidden} por descubrir; ${counted(highlightedGroupCount, 'destacado')}`;
}

/** Counters in one row of a group that has room for `capacity`: rows are as even as they can be, as on dice. */
export function countersPerRow(count: number, capacity: number): number {
  return Math.ceil(count / Math.ceil(count / capacity));
}
