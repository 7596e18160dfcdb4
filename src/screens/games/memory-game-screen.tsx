/** "Memoria de parejas": the learner turns cards two at a time, and keeps those that are worth the same. */
import { useEffect, useEffectEvent, useState } from 'react';
import { Text, View } from 'react-native';
import { useHapticOnIncrease } from '@/app/state/sounds';
import { useLiveData } from '@/app/state/state-provider';
import { LOW_BELOW } from '@/exercise-ui/text/page-width';
import { counted } from '@/exercises/core/numbers/number-format';
import { savedGameFitsGrade } from '@/games/game-basics';
import { createMemoryRound } from '@/games/memory-board';
import {
  isMemoryGameComplete,
  isMemoryRoundComplete,
  MEMORY_ROUND_COUNT,
  type MemoryAction,
  memoryBoardKind,
  memoryRoundIndex,
  memoryTransition,
  newMemoryGame,
  normalizeMemoryState,
} from '@/games/memory-game';
import { MEMORY_CHALLENGE_FIRST_ROUND, PIMU_CHALLENGE_ROUNDS } from '@/games/pimu-challenges';
import type { MemoryGameState } from '@/learning/learner/game-records';
import { say } from '@/platform/screen-reader';
import { useChallengeGame } from './challenge-game';
import { CHALLENGE_WON, GameFrame } from './game-frame';
import type { Speech } from './game-kit';
import { GAME_COLUMN } from './game-page';
import { useGameRoom } from './game-room';
import { type CardSide, PlayedCard, spokenFace } from './memory-card';
import { MemoryInstructionsIllustration } from './memory-example';
import { memoryGoal, memorySpeech } from './memory-words';
import { type SetGame, useSavedGame } from './saved-game';

/**
 * Runs the memory game for two entrances, the saved game of the active grade and the mascot's
 * challenge, which share one content component and differ in where the game is kept and when it
 * ends. The stored game is normalized for drawing, and every move goes back as an action applied
 * to the latest stored game. The board sends a flip for a tap and, after two cards that do not
 * match, a delayed action that covers them. The frame around it gets the speech, the round count
 * and the ways to go on or start again.
 */
export function MemoryGameScreen() {
  const grade = useLiveData(({ state }) => state.activeGrade);
  // The active grade goes into both functions: the one that makes a new game and the one that
  // tells whether a saved game fits.
  const [game, setGame] = useSavedGame(
    'memory',
    () => newMemoryGame(Math.random, grade),
    (saved) => savedGameFitsGrade(saved, grade),
  );
  return <MemoryGameContent challenge={false} savedGame={game} setGame={setGame} />;
}

export function PimuMemoryChallengeScreen() {
  const [game, setGame] = useChallengeGame('memory');
  // Without a challenge game nothing is drawn.
  return game ? <MemoryGameContent challenge savedGame={game} setGame={setGame} /> : null;
}

const steps = [
  { id: 'turn', label: 'Toca una tarjeta para verla.' },
  { id: 'compare', label: 'Toca otra: si no son pareja, se vuelven a tapar.' },
  { id: 'remember', label: 'Recuerda dónde están y encuentra todas las parejas.' },
];

type MemoryGameProps = { savedGame: MemoryGameState; setGame: SetGame<MemoryGameState>; challenge: boolean };

function MemoryGameContent({ savedGame, setGame, challenge }: MemoryGameProps) {
  // Done on every render, so the board is drawn from a normalized game even before the stored one
  // has been brought up to date.
  const game = normalizeMemoryState(savedGame);
  // The attempts belong to the board in play and the total to the whole game; the closing text
  // uses the total. Matched ids count cards, so 4 ids on a board of 12 cards read "2 de 6
  // parejas".
  const { cards, matchedIds, attempts, totalAttempts, grade } = game;
  const round = memoryRoundIndex(game);
  const solved = isMemoryRoundComplete(game);
  // Challenge boards sit further along in the common numbering. Taking off the first one's index
  // makes the count start at 0, so of two boards the last is number 1.
  const challengeRound = round - MEMORY_CHALLENGE_FIRST_ROUND;
  // A challenge ends with its own last board, solved, not with the last round of the ordinary
  // game.
  const finished = challenge ? solved && challengeRound >= PIMU_CHALLENGE_ROUNDS - 1 : isMemoryGameComplete(game);
  useHapticOnIncrease(matchedIds.length, 'success');

  // Compared by identity: the stored game counts as up to date when normalizing hands back the
  // very same object.
  const upToDate = game === savedGame;
  // Passes the function itself, so the latest stored game is normalized and a move made since this
  // render is kept.
  const bringUpToDate = useEffectEvent(() => setGame(normalizeMemoryState));
  useEffect(() => {
    if (upToDate) return;
    // The write waits for the next turn of the event loop, and the cleanup cancels it if the
    // screen goes away or the game has been brought up to date first.
    const timer = setTimeout(() => bringUpToDate(), 0);
    return () => clearTimeout(timer);
  }, [upToDate]);

  // What helps after two cards that are no pair stays when they are covered, until the next one is turned.
  const [hint, setHint] = useState<Speech>();
  const speech = hint ?? memorySpeech(game);
  const act = (action: MemoryAction) => {
    // Covering the cards ends the mismatch from which the speech was derived, so the sentence now
    // on show is kept by hand. A flip or the next board clears it, and the speech follows the game
    // again.
    setHint(action.type === 'continue' ? speech : undefined);
    // The transition is applied to the latest game, because the covering action comes from a timer
    // and may arrive after other changes.
    setGame((latest) => memoryTransition(latest, action));
  };
  // Put together on every render, but handed to the frame only once the game is finished.
  const end = challenge
    ? { title: CHALLENGE_WON, detail: '2/2 · ¡Completaste los dos tableros!' }
    : {
        title: '¡Completaste los 10 retos!',
        detail: `Encontraste las parejas en ${counted(totalAttempts, 'intento')}. ¡Muy bien!`,
      };
  return (
    <GameFrame
      challenge={challenge}
      end={finished ? end : undefined}
      endInSight={solved}
      game="memory"
      instructions={{
        illustration: <MemoryInstructionsIllustration cards={cards} />,
        idea:
          memoryBoardKind(cards) === 'operation'
            ? 'Son pareja la operación y su resultado.'
            : 'Son pareja si valen lo mismo.',
        steps,
      }}
      onNext={() => act({ type: 'next', cards: createMemoryRound(round + 1, grade) })}
      onReplay={() => setGame(newMemoryGame(Math.random, grade))}
      // Beside a large board there is no room for it on a phone.
      pimuFrom={cards.length > 9 ? 960 : LOW_BELOW}
      rounds={
        challenge
          ? { round: challengeRound, solved, total: PIMU_CHALLENGE_ROUNDS }
          : { round, solved, total: MEMORY_ROUND_COUNT }
      }
      speech={speech}
    >
      <View className="gap-1">
        <Text className="text-[22px] leading-[27px] font-extrabold text-white" role="heading">
          ¿Cuáles van juntas?
        </Text>
        <Text className="text-base leading-[21px] text-balance text-night-text" textBreakStrategy="balanced">
          {memoryGoal(cards)}
        </Text>
      </View>
      <View className="flex-row justify-between">
        <Text accessibilityLiveRegion="polite" className="text-base font-bold text-white">
          {/* In one piece: a browser says what has changed, and of more than one only the number. */}
          {`${matchedIds.length / 2} de ${cards.length / 2} parejas`}
        </Text>
        <Text className="text-base font-semibold text-night-text">{counted(attempts, 'intento')}</Text>
      </View>
      <MemoryBoard act={act} game={game} solved={solved} />
    </GameFrame>
  );
}

/** Two cards that are no pair stay open for so long, and nothing else can be turned meanwhile. */
const COVER_AFTER_MS = 1500;

/**
 * Used for drawing the gaps and for working out the card sizes; the two must agree or the rows
 * break at the wrong card.
 */
const CARD_GAP = 8;

type BoardProps = { game: MemoryGameState; solved: boolean; act: (action: MemoryAction) => void };

function MemoryBoard({ game: { cards, openIds, matchedIds, feedback }, solved, act }: BoardProps) {
  // Both conditions are needed: the cards wait to be covered only while two of them are really
  // open.
  const mismatch = feedback === 'mismatch' && openIds.length === 2;
  const cover = useEffectEvent(() => act({ type: 'continue' }));
  // Depends on the flag alone, so rendering again during the wait does not restart the timer.
  // Leaving the board clears it.
  useEffect(() => {
    if (!mismatch) return;
    const timer = setTimeout(() => cover(), COVER_AFTER_MS);
    return () => clearTimeout(timer);
  }, [mismatch]);

  // The board is made exactly as wide as its row: 3 cards of 100 with gaps of 8 give 3 · 108 − 8 =
  // 316, so the fourth card wraps.
  const { inARow, width, height } = useCards(cards.length);
  // Matched is asked first, so a card found in both lists shows as matched.
  const sideOf = (id: string): CardSide =>
    matchedIds.includes(id) ? 'matched' : openIds.includes(id) ? 'open' : 'back';
  return (
    <View
      className="flex-row flex-wrap self-center"
      style={{ gap: CARD_GAP, width: inARow * (width + CARD_GAP) - CARD_GAP }}
    >
      {cards.map((card, index) => {
        // A card can be pressed while it is covered, fewer than two are open and the board is
        // unsolved. This keeps a third card from being turned during the wait.
        const shown = sideOf(card.id);
        return (
          <PlayedCard
            card={card}
            disabled={solved || shown !== 'back' || openIds.length >= 2}
            height={height}
            key={card.id}
            onPress={() => {
              // Taken from the card itself, because in this render its shown side is still the
              // back and the button's label would not name the face.
              say(spokenFace(card));
              act({ type: 'flip', id: card.id });
            }}
            place={index + 1}
            shown={shown}
            width={width}
          />
        );
      })}
    </View>
  );
}

const LOWEST_CARD = 64;
const LARGEST_CARD = 132;

/**
 * A child who remembers where the cards are has to see them all. On a low page they are wider than high: a long operation needs
 * the room at its sides.
 */
function useCards(count: number): { inARow: number; width: number; height: number } {
  const room = useGameRoom();
  // The height taken up by everything but the cards. The texts grow with the font, the rest does
  // not: at a font scale of 1 it is 285 on a low page and 313 otherwise.
  const around = (room.low ? 52 : 80) + 233 * room.fontScale;
  // The height a card may have if all rows are to fit. With 12 cards in 3 columns and a room 700
  // high: (700 − 313 + 8) / 4 − 8 = 90.75. The added gap makes up for the last row, which has none
  // below it.
  const highest = (columns: number) => (room.height - around + CARD_GAP) / Math.ceil(count / columns) - CARD_GAP;
  // Three in a row unless that makes the cards too low. In a room 560 high, 12 cards would get
  // 55.75, below 64, so there are 4 in a row and 3 rows.
  const inARow = highest(3) < LOWEST_CARD ? 4 : 3;
  const column = Math.min(room.width, GAME_COLUMN.width) - 2 * GAME_COLUMN.margin;
  // Whatever the column allows, up to the largest size: a column of 340 gives 108 for 3 in a row
  // and 79 for 4. Rounding down keeps the row from outgrowing the column.
  const width = Math.floor(Math.min(LARGEST_CARD, (column + CARD_GAP) / inARow - CARD_GAP));
  // No card is higher than wide. Height stops shrinking at 64 even if the rows then need more than
  // the room has, unless the width itself is smaller. For 4 in a row in the 560 example, 77 fits
  // under the width of 79.
  return { inARow, width, height: Math.floor(Math.min(width, Math.max(highest(inARow), LOWEST_CARD))) };
}
