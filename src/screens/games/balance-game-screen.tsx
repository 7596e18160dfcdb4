/** "Equilibra la balanza": the learner levels a balance with weights, or finds out what a hidden weight weighs. */
import Check from 'lucide-react-native/icons/check';
import X from 'lucide-react-native/icons/x';
import { useEffect, useEffectEvent, useLayoutEffect, useRef } from 'react';
import { Pressable, Text, View } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { useHapticOnIncrease } from '@/app/state/sounds';
import { useLiveData } from '@/app/state/state-provider';
import { useRecord } from '@/app/state/use-record';
import { Icon } from '@/app/ui/icon';
import { oncePerTap } from '@/app/ui/once-per-tap';
import { selected } from '@/exercise-ui/answers/number-slot';
import { drawEach } from '@/exercise-ui/text/draw-each';
import {
  type BalanceAction,
  balanceOpening,
  balanceTransition,
  hasLegacyHiddenWeights,
  isGuessChallenge,
  newBalanceGame,
  pendingBalanceNotice,
} from '@/games/balance-game';
import { savedGameFitsGrade } from '@/games/game-basics';
import { isOutdatedBalance, withPlayableBalanceChallenge } from '@/games/pimu-challenges';
import type { BalanceChallenge, BalanceGameState, BalanceWeight } from '@/learning/learner/game-records';
import { FittingText } from '@/platform/fitting-text';
import { useReducedMotion } from '@/platform/reduced-motion';
import { BalanceBoard, settle } from './balance-board';
import { balanceInstructions } from './balance-example';
import { boardHeight, boardLayout, ROOMY_FROM } from './balance-geometry';
import { BalanceNoticeDialog } from './balance-notice';
import { WeightFigure } from './balance-weights';
import { balanceSpeech, balanceTask } from './balance-words';
import { useChallengeGame } from './challenge-game';
import { CHALLENGE_WON, GameFrame } from './game-frame';
import { ClearButton } from './game-kit';
import { type GameRoom, useGameRoom } from './game-room';
import { type SetGame, useSavedGame } from './saved-game';

/**
 * Opens the saved game if it fits the active grade and holds no hidden weights of the legacy kind.
 * The first function makes a new game, the second decides whether a saved one may be used.
 */
export function BalanceGameScreen() {
  const grade = useLiveData(({ state }) => state.activeGrade);
  const [game, setGame] = useSavedGame(
    'balance',
    () => newBalanceGame(Math.random, grade),
    (saved) => savedGameFitsGrade(saved, grade) && !hasLegacyHiddenWeights(saved),
  );
  return <BalanceGameContent challengeMode={false} game={game} setGame={setGame} />;
}

/**
 * Runs the same game from a challenge. An outdated balance is replaced through the record, and
 * until the new one arrives nothing is drawn, so the learner cannot start on a balance that is
 * about to change.
 */
export function PimuBalanceChallengeScreen() {
  const [game, setGame] = useChallengeGame('balance');
  const record = useRecord();
  // As an effect event it sees the latest record function without being a dependency. The effect
  // below then runs when the game becomes outdated, and not at every render.
  const renew = useEffectEvent(() => record(withPlayableBalanceChallenge));
  const isOutdated = isOutdatedBalance(game);
  useEffect(() => {
    if (isOutdated) renew();
  }, [isOutdated]);
  return game && !isOutdated ? <BalanceGameContent challengeMode game={game} setGame={setGame} /> : null;
}

/** How long a wrong weight stays on the balance. */
const CLEAR_AFTER_MS = 2200;

type BalanceGameProps = { game: BalanceGameState; setGame: SetGame<BalanceGameState>; challengeMode: boolean };

/**
 * Holds the rules of play that both screens share. The state changes go through balanceTransition,
 * while this component adds the vibration, the timer and the end of the game. Its hooks stand
 * before the early return, because React needs them in the same order at each render.
 */
function BalanceGameContent({ game, setGame, challengeMode }: BalanceGameProps) {
  const { challenges, round, phase, guess, tried, grade } = game;
  // Applies the action to the latest game and not to the one of this render, so a late timer or
  // two quick taps do not overwrite each other.
  const act = (action: BalanceAction) => setGame((latest) => balanceTransition(latest, action));

  const solved = phase === 'correct';
  // Both calls react to a number that grows: solving takes the first from 0 to 1, and a wrong
  // guess adds an entry to tried. A missing list counts as 0.
  useHapticOnIncrease(solved ? 1 : 0, 'success');
  useHapticOnIncrease(tried?.length ?? 0, 'wrong');

  // A right guess moves the phase to correct, so a guess that is still there during play is a
  // wrong one.
  const wrongGuess = phase === 'play' ? guess : undefined;
  const clear = useEffectEvent(() => act({ type: 'clear' }));
  // Takes the wrong weight off after a while. Another guess, the solution or leaving the screen
  // cancels the running timer first, so an old timer cannot clear a newer guess.
  useEffect(() => {
    if (wrongGuess === undefined) return;
    const timer = setTimeout(() => clear(), CLEAR_AFTER_MS);
    return () => clearTimeout(timer);
  }, [wrongGuess]);

  const room = useGameRoom();
  const challenge = challenges[round];
  // A round outside the list has no challenge, and then nothing is drawn.
  if (!challenge) return null;

  const isLast = round === challenges.length - 1;
  // A challenge ends as soon as its last balance is solved, without a further tap: with two
  // balances, that is round 1. The ordinary game ends when its phase is done.
  const finished = phase === 'done' || (challengeMode && isLast && solved);
  // The number of balances is written out in these texts and not taken from the list, so they have
  // to change together with its length.
  const end = challengeMode
    ? { title: CHALLENGE_WON, detail: '2/2 · ¡Resolviste las dos balanzas!' }
    : {
        title: '¡Resolviste las 10 balanzas!',
        detail: 'Usaste sumas e igualdades para resolver cada reto.',
      };
  const notice = pendingBalanceNotice(game);
  // Serves both the start button of the instructions and the dialog itself, so either one settles
  // the notice. Without a pending notice it does nothing.
  const closeNotice = () => notice && act({ type: 'acknowledgeNotice', notice });
  // A replay starts a new game for the same grade but carries over the acknowledged notices, which
  // newBalanceGame alone would not know of. If there are none, the spread adds nothing and the key
  // stays absent.
  return (
    <GameFrame
      challenge={challengeMode}
      end={finished ? end : undefined}
      game="balance"
      instructions={{ ...balanceInstructions(challenge), onStart: closeNotice }}
      onNext={() => act({ type: 'next' })}
      onReplay={() =>
        setGame(({ acknowledgedNotices }) => ({
          ...newBalanceGame(Math.random, grade),
          ...(acknowledgedNotices && { acknowledgedNotices }),
        }))
      }
      pimuFrom={ROOMY_FROM}
      rounds={{ round, total: challenges.length, solved }}
      speech={balanceSpeech(game, challenge)}
    >
      <FittingText
        className="text-[22px] leading-[27px] font-extrabold text-white"
        minimumFontScale={0.6}
        role="heading"
      >
        {balanceTask(challenge)}
      </FittingText>
      <BalanceAndTray act={act} challenge={challenge} game={game} room={room} />
      <BalanceNoticeDialog notice={notice} onDismiss={closeNotice} opening={balanceOpening(game)} />
    </GameFrame>
  );
}

type PlayProps = { game: BalanceGameState; challenge: BalanceChallenge; act: (action: BalanceAction) => void };

/**
 * Shares the room between balance and tray. The rows are cut first, because the layout needs their
 * number to find the board width and to decide whether the weights are drawn low.
 */
function BalanceAndTray({ game, challenge, room, act }: PlayProps & { room: GameRoom }) {
  const { placements, selectedWeightId, guess, phase } = game;
  const solved = phase === 'correct';
  const rows = trayRows(challenge.weights);
  const { boardWidth, spacer, lowWeights } = boardLayout(room, rows.length, solved);
  const resizing = useResizing(boardWidth);
  return (
    <>
      <Animated.View style={[fromTheTop, resizing.balance]}>
        <BalanceBoard
          boardWidth={boardWidth}
          challenge={challenge}
          guessId={guess}
          onPlace={(side) => act({ type: 'place', side })}
          onRemove={(id) => act({ type: 'remove', id })}
          placements={placements}
          selectedWeightId={selectedWeightId}
          solved={solved}
        />
      </Animated.View>
      <View style={{ height: spacer }} />
      <Animated.View style={resizing.below}>
        <Tray act={act} challenge={challenge} compact={lowWeights} game={game} rows={rows} />
      </Animated.View>
    </>
  );
}

/**
 * The scaled board keeps its upper edge in place, so only its lower edge moves. The shift of the
 * part below is calculated from this.
 */
const fromTheTop = { transformOrigin: 'top' } as const;

/** The balance gives way to what was found and grows again after it: it glides, and what stands below goes along. */
function useResizing(width: number) {
  const still = useReducedMotion();
  // Starts with the current width, so the first layout does not glide.
  const before = useRef(width);
  const share = useSharedValue(1);
  // A layout effect runs before the new size is painted. With an ordinary effect, the board could
  // flash at its new size before jumping back to glide.
  useLayoutEffect(() => {
    if (before.current !== width && !still) {
      // Makes the resized board look as wide as before, then lets it run to its real size: from
      // 300 to 200 the share starts at 1.5, and 200 × 1.5 is 300 again.
      share.set(before.current / width);
      share.set(withTiming(1, settle));
    }
    // Updated with reduced motion too, else a later glide would start from a width that is long
    // gone.
    before.current = width;
  }, [share, still, width]);
  // The height of the new layout. Scaling by the share moves the lower edge by (share - 1) times
  // this height, which is exactly how far the tray is shifted: with 1.5 and a height of 160, it
  // starts 80 lower.
  const height = boardHeight(width);
  return {
    balance: useAnimatedStyle(() => ({ transform: [{ scale: share.get() }] })),
    below: useAnimatedStyle(() => ({ transform: [{ translateY: (share.get() - 1) * height }] })),
  };
}

// The weights beside the balance -------------------------------------------------------------------

type ColoredWeight = BalanceWeight & { colorIndex: number };

/**
 * Cuts the weights into rows and gives each its place in the full list as colour, the same index
 * that the pans use.
 */
function trayRows(weights: readonly BalanceWeight[]): ColoredWeight[][] {
  // Four weights make two rows of two instead of three and one. Five become three and two, six
  // become two rows of three, and an empty list gives no rows.
  const inARow = weights.length === 4 ? 2 : 3;
  const coloured = weights.map((weight, colorIndex) => ({ ...weight, colorIndex }));
  return Array.from({ length: Math.ceil(coloured.length / inARow) }, (_, row) =>
    coloured.slice(row * inARow, (row + 1) * inARow),
  );
}

function Tray({
  game: { placements, selectedWeightId, guess, tried, phase },
  challenge,
  rows,
  compact,
  act,
}: PlayProps & { rows: readonly ColoredWeight[][]; compact: boolean }) {
  const solved = phase === 'correct';
  const guessing = isGuessChallenge(challenge);
  // The order decides when several states apply: a wrong guess that is still on the balance
  // already shows as tried. A placed weight counts as placed before its selection is looked at.
  const stateOf = (id: string): WeightState => {
    if (tried?.includes(id)) return 'tried';
    if (guessing && solved && id === guess) return 'found';
    if (placements[id]) return 'placed';
    return id === selectedWeightId ? 'selected' : 'free';
  };
  // A weight that is merely selected can be cleared too. Placements are counted by their keys, so
  // a removed weight must lose its key and not just its value, or the button would stay enabled.
  const untouched = selectedWeightId === undefined && Object.keys(placements).length === 0;
  // Once solved, the clear button goes away, and the minimum height keeps the heading row from
  // collapsing to its text. Guess challenges have no such button and need no minimum.
  return (
    <View className="gap-1.5">
      <View className={`flex-row items-center justify-between ${guessing ? '' : 'min-h-[36px]'}`}>
        <Text className="text-base font-bold text-night-text">
          {guessing ? 'Elige la pesa que pesa lo mismo' : 'Pesas disponibles'}
        </Text>
        {!guessing && !solved && (
          <ClearButton
            accessibilityLabel="Borrar las pesas colocadas"
            disabled={untouched}
            onPress={() => act({ type: 'clear' })}
          />
        )}
      </View>
      {drawEach(rows, (weights) => (
        <View className="flex-row justify-center gap-2">
          {weights.map(({ id, value, colorIndex }) => (
            <TrayWeight
              act={act}
              colorIndex={colorIndex}
              compact={compact}
              id={id}
              key={id}
              locked={solved}
              state={stateOf(id)}
              value={value}
            />
          ))}
        </View>
      ))}
    </View>
  );
}

type WeightState = 'free' | 'selected' | 'placed' | 'tried' | 'found';

/**
 * Added after the value in the spoken label, since colour and the small mark say nothing to a
 * screen reader. The Record type demands a text for a newly added state.
 */
const spokenStates: Record<WeightState, string> = {
  tried: ', ya probada: no es el peso oculto',
  found: ', es el peso oculto',
  placed: ', ya colocada en la balanza y no disponible',
  selected: ', seleccionada',
  free: '',
};

type TrayWeightProps = ColoredWeight & {
  state: WeightState;
  /** The balance is solved. */
  locked: boolean;
  compact: boolean;
  act: (action: BalanceAction) => void;
};

function TrayWeight({ id, value, colorIndex, state, locked, compact, act }: TrayWeightProps) {
  // A selected weight is not taken: it stays pressable, and a tap on it sends select again.
  const taken = state !== 'free' && state !== 'selected';
  // A locked weight that was left over keeps its normal colours. It is disabled and loses its
  // pressed look, but it is not shown as used.
  const tile =
    state === 'selected'
      ? 'scale-104 border-[#73D4FF] bg-[#1F5F93]'
      : taken
        ? 'border-[#4A6276] bg-night'
        : 'border-night-line bg-night-raised';
  // The mark in the corner is a cross for a tried weight and a tick for the other taken states,
  // placed and found.
  return (
    <Pressable
      accessibilityLabel={`Pesa ${value}${spokenStates[state]}`}
      className={`${compact ? 'h-[55px]' : 'h-[76px]'} max-w-[150px] flex-1 items-center justify-center rounded-[18px] border-2 ${tile} ${taken || locked ? '' : 'active:scale-97 active:opacity-84'}`}
      disabled={taken || locked}
      onPress={oncePerTap(() => act({ type: 'select', id }))}
      role="button"
      {...selected(state === 'selected')}
    >
      {/* Else a phone moves the figure to another view when it turns pale, and may lose it. */}
      <View className={taken ? 'opacity-38' : ''} collapsable={false}>
        <WeightFigure colorIndex={colorIndex} compact={compact} label={value} />
      </View>
      {taken && (
        <View
          className={`absolute top-1 right-1 size-[22px] items-center justify-center rounded-full ${state === 'tried' ? 'bg-[#8A3A2E]' : 'bg-[#176A58]'}`}
        >
          <Icon color="white" icon={state === 'tried' ? X : Check} size={15} strokeWidth={3.5} />
        </View>
      )}
    </Pressable>
  );
}
