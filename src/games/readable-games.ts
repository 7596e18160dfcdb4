/**
 * What the phone has kept of games for years may be incomplete, or come from a version that knew other games. It is
 * sorted out here, as it is read: no screen has to expect it.
 */
import type { GameId, GameStates, PimuChallenge } from '@/learning/learner/game-records';

const fraction = { numerator: 1, denominator: 1 };
const weight = { id: '', value: 1 };

/** What every game that is shown and gone on with has. */
const samples = {
  memory: { cards: [{ id: '', fraction, face: 'number' }], openIds: [''], matchedIds: [''], attempts: 0 },
  whole: {
    puzzles: [{ denominator: 1, title: '', pieces: [{ id: '', units: 1, fraction }] }],
    round: 0,
    selected: [''],
    phase: 'play',
  },
  numberBuilder: { challenges: [{ digits: [weight], mode: 'largest' }], round: 0, slots: [], phase: 'play' },
  balance: {
    challenges: [{ left: [weight], right: [weight], weights: [weight], bothPans: true, minimumPieces: 1 }],
    round: 0,
    placements: {},
    phase: 'play',
  },
} as const satisfies { readonly [Id in GameId]: Partial<GameStates[Id]> };

const gameIds = Object.keys(samples) as GameId[];

/** Whether a value has all parts of the sample, each of the same kind. The first entry of a list speaks for the others. */
function isLike(sample: unknown, value: unknown): boolean {
  if (Array.isArray(sample)) {
    return Array.isArray(value) && (sample.length === 0 || value.every((entry) => isLike(sample[0], entry)));
  }
  if (!(sample instanceof Object)) return typeof value === typeof sample;
  const parts = value instanceof Object ? new Map(Object.entries(value)) : undefined;
  return parts !== undefined && Object.entries(sample).every(([name, part]) => isLike(part, parts.get(name)));
}

function canGoOn(id: GameId, saved: object): boolean {
  const { round = 0, puzzles, challenges = puzzles }: { round?: number; puzzles?: object; challenges?: object } = saved;
  return isLike(samples[id], saved) && !Object.values(saved).includes(null) && (!challenges || round in challenges);
}

/** Leaves out what is empty, and the games that cannot go on, so that they start anew. */
export function withReadableGames<Kept extends Partial<GameStates>>(kept: Kept): Kept {
  const readable = Object.entries(kept ?? {}).filter(([name, value]) => {
    const id = gameIds.find((gameId) => gameId === name);
    return value !== null && (!id || canGoOn(id, value));
  });
  return Object.fromEntries(readable) as Kept;
}

/** A challenge without an aim or a game that can go on counts as abandoned: it would keep every later one away. */
export function readableChallenges(stored: Readonly<Record<string, PimuChallenge>>): Record<string, PimuChallenge> {
  const read = (kept: PimuChallenge): PimuChallenge => {
    const challenge = withReadableGames(kept);
    const canBeWon = challenge.objective && gameIds.some((id) => id === challenge.gameId && challenge[id]);
    return canBeWon ? challenge : { ...challenge, status: 'abandoned' };
  };
  return Object.fromEntries(Object.entries(stored ?? {}).map(([id, challenge]) => [id, read(challenge)]));
}
