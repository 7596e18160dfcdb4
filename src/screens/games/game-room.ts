/** How much room a game has: what belongs to it stands closer together where there is little, and all of it stays in sight. */
import { LOW_BELOW } from '@/exercise-ui/text/page-width';
import { type PageSize, usePageSize } from '@/platform/page-size';

export type GameRoom = PageSize & {
  /** Most phones with bars of their own are. */
  low: boolean;
  /** Low for letters as large as its owner wants them. */
  cramped: boolean;
};

export function useGameRoom(): GameRoom {
  const page = usePageSize();
  return { ...page, low: page.height < LOW_BELOW, cramped: page.height / page.fontScale < 520 };
}
