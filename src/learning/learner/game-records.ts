/**
 * What a learner's saved games and mascot challenges look like. The rules that make and change them live in src/games;
 * the records stand here because the learner state keeps them, in this very shape, for years.
 */

export type GameId = 'memory' | 'balance' | 'numberBuilder' | 'whole';

/** Which grade a game was made for, and from which generation of the round tables. */
type GameOrigin = Readonly<{ grade: number; table: number }>;

/** "correct" waits for the learner to go on; "done" is final. */
export type GamePhase = 'play' | 'correct' | 'done';

export type GameFraction = Readonly<{ numerator: number; denominator: number }>;

export type MemoryCard = Readonly<{
  id: string;
  fraction: GameFraction;
  face: 'fraction' | 'picture' | 'operation' | 'number' | 'decimal';
  /** Only on operation cards: the operation as shown. */
  label?: string;
}>;

export type MemoryGameState = Readonly<{
  cards: readonly MemoryCard[];
  openIds: readonly string[];
  matchedIds: readonly string[];
  attempts: number;
  round: number;
  totalAttempts: number;
  feedback?: 'match' | 'mismatch';
}> &
  Partial<GameOrigin>;

export type WholePiece = Readonly<{ id: string; units: number; fraction: GameFraction }>;

export type WholePuzzle = Readonly<{ denominator: number; title: string; pieces: readonly WholePiece[] }>;

export type WholeGameState = GameOrigin &
  Readonly<{ puzzles: readonly WholePuzzle[]; round: number; selected: readonly string[]; phase: GamePhase }>;

export type BalanceSide = 'left' | 'right';

export type BalanceNotice = 'start' | 'mystery-weight' | 'both-pans';

export type BalanceFixedItem = Readonly<{ id: string; value: number; mystery?: true }>;

export type BalanceWeight = Readonly<{ id: string; value: number }>;

export type BalanceChallenge = Readonly<{
  left: readonly BalanceFixedItem[];
  right: readonly BalanceFixedItem[];
  weights: readonly BalanceWeight[];
  bothPans: boolean;
  minimumPieces: number;
  limit?: number;
  mode?: 'guess';
}>;

export type BalanceGameState = GameOrigin &
  Readonly<{
    challenges: readonly BalanceChallenge[];
    round: number;
    placements: Readonly<Record<string, BalanceSide>>;
    phase: GamePhase;
    selectedWeightId?: string;
    guess?: string;
    tried?: readonly string[];
    acknowledgedNotices?: Readonly<Partial<Record<BalanceNotice, true>>>;
  }>;

export type DigitCard = Readonly<{ id: string; value: number }>;

export type NumberBuilderChallenge = Readonly<{
  digits: readonly DigitCard[];
  mode: 'largest' | 'smallest' | 'closest';
  places?: number;
  decimals?: number;
  target?: number;
}>;

export type NumberBuilderGameState = GameOrigin &
  Readonly<{
    challenges: readonly NumberBuilderChallenge[];
    round: number;
    slots: readonly (string | null)[];
    phase: GamePhase;
    selectedDigitId?: string;
    feedback?: 'try-again';
  }>;

export type IslandPlace = 'beach' | 'tides' | 'camp' | 'ruins' | 'observatory';

export type IslandBag = 'large' | 'small';

export type IslandItem = 'battery' | 'rope' | 'water' | 'food';

export type IslandAdventureState = Readonly<{
  grade: number;
  view: 'intro' | 'map' | 'scene' | 'challenge' | 'discovery' | 'revelation' | 'ending';
  place: IslandPlace | null;
  completed: readonly IslandPlace[];
  started: readonly IslandPlace[];
  observed: Readonly<Partial<Record<IslandPlace, readonly string[]>>>;
  coordinate: string | null;
  tide: number | null;
  bags: Readonly<Record<IslandItem, IslandBag | null>>;
  water: number;
  dials: readonly [sun: number, waves: number, stone: number];
  hints: Readonly<Record<IslandPlace, number>>;
  feedback: string | null;
  choice: 'diary' | 'signal' | null;
}>;

/** What is kept of each game that has been begun. */
export type GameStates = Readonly<{
  balance: BalanceGameState;
  memory: MemoryGameState;
  numberBuilder: NumberBuilderGameState;
  whole: WholeGameState;
}>;

/** The free-play games of one learner. A learner who has played nothing has an empty record. */
export type GameProgress = Readonly<{
  instructionsSeen?: Readonly<Partial<Record<GameId, true>>>;
  completedRuns?: Readonly<Partial<Record<GameId, number>>>;
  island?: IslandAdventureState;
}> &
  Partial<GameStates>;

/** A short run of one game that the mascot proposes. Its game state stands under the key that `gameId` names. */
export type PimuChallenge = Readonly<{
  id: string;
  /** Tells successive challenges of one game apart. */
  instanceId: string;
  gameId: GameId;
  status: 'pending' | 'in-progress' | 'completed' | 'abandoned';
  targetCount: number;
  completedCount: number;
  difficulty: number;
  objective: string;
  rewardedAt?: number;
}> &
  Partial<GameStates>;

export type PimuTip = 'mapArrival' | 'explanation' | 'audio';

/** What the mascot remembers about its offers, so that it does not insist. */
export type PimuOffer = Readonly<{
  homeVisitsSinceOffer: number;
  lastShownAt?: number;
  lastProposedGameId?: GameId;
  lastShownInstanceId?: string;
  lastFinishedAt?: number;
  lastPlayedGameId?: GameId;
  lastPlayedAt?: number;
  tipsSeenAt?: Readonly<Partial<Record<PimuTip, number>>>;
}>;
