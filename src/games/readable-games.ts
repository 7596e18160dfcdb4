/**
 * What the phone has kept of games for years may be incomplete, or come from a version that knew other games. It is
 * sorted out here, as it is read: no screen has to expect it.
 */
import type { GameId, GameStates, PimuChallenge } from '@/learning/learner/game-records';

/** Whether a game can be shown and gone on with. */
const canGoOn: { readonly [Id in GameId]: (saved: Partial<GameStates[Id]>) => boolean } = {
  memory: ({ cards, openIds, matchedIds, attempts }) => areThere(cards, openIds, matchedIds, attempts),
  whole: ({ puzzles, round = -1, selected, phase }) => areThere(puzzles?.[round], selected, phase),
  numberBuilder: ({ challenges, round = -1, slots, phase }) => areThere(challenges?.[round], slots, phase),
  balance: ({ challenges, round = -1, placements, phase }) => areThere(challenges?.[round], placements, phase),
};

const areThere = (...parts: readonly unknown[]) => parts.every((part) => part !== undefined);

const gameIds = Object.keys(canGoOn) as GameId[];

/** Leaves out the games that cannot go on, so that they start anew. */
export function withReadableGames<Kept extends Partial<GameStates>>(kept: Kept): Kept {
  const readable = { ...kept };
  for (const id of gameIds) {
    const saved = kept[id];
    if (saved && !(canGoOn[id] as (game: object) => boolean)(saved)) delete readable[id];
  }
  return readable;
}

/** A challenge without an aim or a game that can go on counts as abandoned: it would keep every later one away. */
export function readableChallenges(stored: Readonly<Record<string, PimuChallenge>>): Record<string, PimuChallenge> {
  const read = (kept: PimuChallenge): PimuChallenge => {
    const challenge = withReadableGames(kept);
    const canBeWon = challenge.objective && gameIds.some((id) => id === challenge.gameId && challenge[id]);
    return canBeWon ? challenge : { ...challenge, status: 'abandoned' };
  };
  return Object.fromEntries(Object.entries(stored).map(([id, challenge]) => [id, read(challenge)]));
}
