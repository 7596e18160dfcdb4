/** The picture of each game, and where it is played. */
import balancePicture from '@assets/games/balance.webp';
import memoryPicture from '@assets/games/memory.webp';
import numberBuilderPicture from '@assets/games/number-builder.webp';
import wholePicture from '@assets/games/whole.webp';
import type { GameId } from '@/learning/learner/game-records';

/**
 * An imported picture is a number that React Native resolves as an image source. The record does
 * not compile if a game lacks its picture.
 */
export const gameArt: Readonly<Record<GameId, number>> = {
  numberBuilder: numberBuilderPicture,
  balance: balancePicture,
  whole: wholePicture,
  memory: memoryPicture,
};

/**
 * `as const` keeps the exact paths for the router, while `satisfies` demands one for each game.
 */
export const gameRoutes = {
  numberBuilder: '/game-number-builder',
  balance: '/game-balance',
  whole: '/game-whole',
  memory: '/game-memory',
} as const satisfies Record<GameId, string>;
