/** The room on the page: the width of its column, by which mathematics is sized, and whether it is a short one. */
import { usePageSize } from '@/platform/page-size';

/** The widest that the column of a page becomes, its side margins included. */
const PAGE_MAX_WIDTH = 504;

export function usePageWidth(): number {
  return Math.min(usePageSize().width, PAGE_MAX_WIDTH);
}

const NARROW_BELOW = 350;

/** On the narrowest phones, two figures share a row only when they are small. */
export function useNarrowPage(): boolean {
  return usePageSize().width < NARROW_BELOW;
}

const SHORT_BELOW = 800;

/** On a short phone, drawings are lower, so that the answers stay in sight. */
export function useShortPage(): boolean {
  return usePageSize().height < SHORT_BELOW;
}

export const LOW_BELOW = 700;

/** On the lowest phones, what belongs together stands side by side, so that nothing to tap lies below the edge. */
export function useLowPage(): boolean {
  return usePageSize().height < LOW_BELOW;
}
