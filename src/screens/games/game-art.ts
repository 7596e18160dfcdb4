/** Where each game is played. */
import type { GameId } from '@/learning/learner/game-records';

export const gameRoutes = {
  numberBuilder: '/game-number-builder',
  balance: '/game-balance',
  whole: '/game-whole',
  memory: '/game-memory',
} as const satisfies Record<GameId, string>;
