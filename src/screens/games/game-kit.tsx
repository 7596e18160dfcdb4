/** What all games share: their header, the rounds, the mascot's words, fractions, and the celebration at the end. */
import crownPicture from '@assets/welcome/crown.webp';
import { useRouter } from 'expo-router';
import RotateCcw from 'lucide-react-native/icons/rotate-ccw';
import X from 'lucide-react-native/icons/x';
import { Image, Pressable, Text, View } from 'react-native';
import { Rect, Svg } from 'react-native-svg';
import { AnimatedPimu } from '@/app/pimu/animated-pimu';
import { OpeningTitle } from '@/app/ui/big-title';
import { Icon } from '@/app/ui/icon';
import { Mascot } from '@/app/ui/ui-kit';
import { drawTimes } from '@/exercise-ui/text/draw-each';
import { INK } from '@/exercise-ui/text/drawing-colors';
import { keepNumbersWithWords } from '@/exercise-ui/text/prompt-text';
import { spokenMath } from '@/exercise-ui/text/spoken-math';
import { SpokenPicture } from '@/exercise-ui/text/spoken-picture';
import { counted } from '@/exercises/core/numbers/number-format';
import { PIMU_CHALLENGE_CROWNS } from '@/games/pimu-challenges';
import type { GameFraction as Fraction, GameId } from '@/learning/learner/game-records';
import { keepSumsTogether } from '@/lessons/page/lesson-text';
import { useReadFrom } from '@/platform/screen-reader';
import { gameRoutes } from './game-art';
import { GameButton, RoundButton } from './game-page';
import { useGameRoom } from './game-room';

/**
 * Goes back to the games if they are still in the stack, and otherwise puts them in the place of
 * the current screen. A game opened from elsewhere can therefore be closed in the same way.
 */
export function useBackToGames(): () => void {
  const router = useRouter();
  return () => router.dismissTo('/games');
}

/**
 * Leaving asks no question and saves nothing here, so the state of a game has to be kept by the
 * game itself. Without `onHelp` there is no help button.
 */
export function GameHeader({ title, onHelp }: { title: string; onHelp?: () => void }) {
  const backToGames = useBackToGames();
  return (
    <View className="flex-row items-center gap-3">
      <RoundButton accessibilityLabel="Cerrar juego y volver a Juegos" icon={X} onPress={backToGames} />
      <Text className="flex-1 text-lg leading-[22px] font-bold text-balance text-white" textBreakStrategy="balanced">
        {title}
      </Text>
      {onHelp && <RoundButton accessibilityLabel="Ver instrucciones del juego" onPress={onHelp} sign="?" />}
    </View>
  );
}

type ClearButtonProps = { accessibilityLabel: string; disabled?: boolean; onPress: () => void };

/** Takes back all that has been placed in a round. */
export function ClearButton({ accessibilityLabel, disabled = false, onPress }: ClearButtonProps) {
  // The button looks low but is easy to hit: at its least height of 36, the 8 of `hitSlop` above
  // and below make 52. While disabled it stays in place, paler, so that nothing around it moves.
  return (
    <Pressable
      accessibilityLabel={accessibilityLabel}
      className={`min-h-[36px] flex-row items-center gap-2 rounded-full px-3 active:bg-night-raised ${disabled ? 'opacity-50' : ''}`}
      disabled={disabled}
      hitSlop={8}
      onPress={onPress}
      role="button"
    >
      <Icon color="night-text" icon={RotateCcw} size={18} strokeWidth={2.5} />
      <Text className="text-base font-bold text-night-text">Borrar</Text>
    </Pressable>
  );
}

// The rounds ---------------------------------------------------------------------------------------

const segments = { solved: '#FFD777', current: '#8BC6FF', ahead: '#28475F' } as const;

/**
 * `round` counts from 0 and `total` from 1, so the last round is `total` − 1.
 */
type GameRoundsProps = {
  /** The one being played, from 0. */
  round: number;
  total: number;
  solved?: boolean;
  /** Says how many are solved, in place of which one is being played. */
  short?: boolean;
  badge?: string | undefined;
};

export function GameRounds({ round, total, solved = false, short = false, badge }: GameRoundsProps) {
  // The current round counts as done as soon as it is solved, before the learner goes on. With
  // `round` 2 of 5, two segments are filled while it is being played and three once it is solved.
  const done = solved ? round + 1 : round;
  const name = `Reto ${round + 1} de ${total}`;
  // The segments are one element for a screen reader, with the round and the number solved in its
  // label. The visible count below is hidden from it, so that it is not read twice. A segment is
  // tested for `solved` before `current`: in a solved round no segment is shown as current.
  return (
    <View className="gap-1.5">
      <View
        accessibilityLabel={`${name}. ${counted(done, 'resuelto')}.`}
        accessible
        className="flex-row gap-1"
        ref={useReadFrom<View>(round)}
        role="progressbar"
      >
        {drawTimes(total, (index) => (
          <View
            className="h-[8px] flex-1 rounded-full"
            style={{ backgroundColor: segments[index < done ? 'solved' : index === round ? 'current' : 'ahead'] }}
          />
        ))}
      </View>
      <View className="min-h-[24px] flex-row items-center justify-between">
        <Text aria-hidden className="text-base font-bold" style={{ color: segments.solved }}>
          {short ? `${done}/${total}` : name}
        </Text>
        {badge && (
          <View className="rounded-full bg-achievement px-3 py-0.5">
            <Text className="text-sm font-extrabold text-ink">{badge}</Text>
          </View>
        )}
      </View>
    </View>
  );
}

// The mascot ---------------------------------------------------------------------------------------

/** Clear enough to be told apart on the dark page. */
const bubbles = { tip: '#DCE8F3', hint: '#FFE5A8', success: '#C5F0D5' } as const;

/** What the mascot says, and how it means it. */
export type Speech = Readonly<{
  /**
   * Chooses the colour of the bubble and the mood of the mascot, which celebrates on `success` and
   * thinks on the other two.
   */
  tone: keyof typeof bubbles;
  /**
   * Plain text with its mathematical signs. The bubble makes the spoken form and the line breaks
   * from it, so callers do not prepare either.
   */
  text: string;
  /** A screen reader says it only when it is asked to. */
  quiet?: boolean;
}>;

type GamePimuProps = Speech & {
  /** Without the mascot, where the page is short of room. */
  wordsOnly: boolean;
};

export function GamePimu({ text, tone, quiet = false, wordsOnly }: GamePimuProps) {
  // Four lines in the largest letters would cover what they speak of.
  const { cramped } = useGameRoom();
  // The bubble is a live region: new words are announced after what is being read, unless the
  // speech is `quiet`. The label carries the spoken form of the text. On a cramped page the
  // letters keep a fixed size, and without the mascot the words are centred and the corner that
  // points to it is round like the others.
  return (
    <View className="flex-row items-center gap-2">
      {!wordsOnly && <AnimatedPimu mood={tone === 'success' ? 'celebrate' : 'think'} size={76} />}
      <View
        aria-live={quiet ? 'off' : 'polite'}
        className={`flex-1 rounded-[18px] px-4 py-2.5 ${wordsOnly ? '' : 'rounded-bl-[4px]'}`}
        collapsable={false}
        style={{ backgroundColor: bubbles[tone] }}
      >
        <Text
          accessibilityLabel={spokenMath(text)}
          allowFontScaling={!cramped}
          className={`${cramped ? 'text-[16px] leading-[20px]' : 'text-base leading-[21px]'} font-semibold text-balance text-ink ${wordsOnly ? 'text-center' : ''}`}
          role="img"
          textBreakStrategy="balanced"
        >
          {keepNumbersWithWords(keepSumsTogether(text))}
        </Text>
      </View>
    </View>
  );
}

// Fractions ----------------------------------------------------------------------------------------

const fractionSizes = {
  regular: { text: 'text-[26px] leading-[30px]', bar: 'h-[3px] min-w-[34px]' },
  small: { text: 'text-lg leading-[21px]', bar: 'h-[2px] min-w-[24px]' },
} as const;

export function GameFraction({
  fraction: { numerator, denominator },
  small = false,
  color = INK,
}: {
  fraction: Fraction;
  small?: boolean;
  color?: string;
}) {
  // The size sets the letters together with the thickness and the least width of the bar, so that
  // the two stay in proportion.
  const { text, bar } = fractionSizes[small ? 'small' : 'regular'];
  // Draws one number of the fraction. Both go through it, so they share size, colour and the cap
  // on enlarged letters.
  const term = (value: number) => (
    <Text className={`text-center font-extrabold ${text}`} maxFontSizeMultiplier={1.3} style={{ color }}>
      {value}
    </Text>
  );
  // Read as one picture, «3 sobre 4», and not as two loose numbers. Centring the outer box makes
  // the inner one shrink to its content, and this is what gives the bar its width.
  return (
    <SpokenPicture label={`${numerator} sobre ${denominator}`} style={{ alignItems: 'center' }}>
      {/* The bar is as wide as the longer term. */}
      <View>
        {term(numerator)}
        <View className={`rounded-full ${bar}`} style={{ backgroundColor: color }} />
        {term(denominator)}
      </View>
    </SpokenPicture>
  );
}

/** A rectangle in equal parts, some of them coloured. */
export function FractionPicture({
  fraction: { numerator, denominator },
  width = 72,
}: {
  fraction: Fraction;
  /**
   * The height follows from it at 52 to 72, so the picture grows without being distorted.
   */
  width?: number;
}) {
  // Even denominators above 4 are split into two rows, as a single row of them would have very
  // narrow parts. 8 gives two rows of 4, while 4 and 9 stay in one row.
  const rows = denominator % 2 === 0 && denominator > 4 ? 2 : 1;
  // Always whole for a whole denominator, because two rows are used for even ones only.
  const columns = denominator / rows;
  // The parts share 68 × 48 of a canvas of 72 × 52. The margin of 2 on each side keeps the outer
  // strokes from being cut. Eighths measure 68 / 4 = 17 by 48 / 2 = 24.
  const part = { width: 68 / columns, height: 48 / rows };
  // Parts are numbered row by row, and the first `numerator` of them are coloured. Of eighths,
  // part 5 lies in column 1 of row 1, at x = 2 + 17 = 19 and y = 2 + 24 = 26. With a numerator of
  // 0 all parts stay pale.
  return (
    <SpokenPicture label={`${denominator} partes iguales; ${counted(numerator, 'coloreada')}`}>
      <Svg height={(width * 52) / 72} viewBox="0 0 72 52" width={width}>
        {drawTimes(denominator, (index) => (
          <Rect
            {...part}
            fill={index < numerator ? '#3F8FE5' : '#EEF4FA'}
            stroke="#195DB5"
            strokeWidth={1.4}
            x={2 + (index % columns) * part.width}
            y={2 + Math.floor(index / columns) * part.height}
          />
        ))}
      </Svg>
    </SpokenPicture>
  );
}

// The end ------------------------------------------------------------------------------------------

type GameCelebrationProps = { title: string; detail: string; onReplay: () => void; challenge?: GameId | undefined };

/** With a `challenge`, it ends one of the mascot's: that is not played again, and leads on to the game itself. */
export function GameCelebration({ title, detail, onReplay, challenge }: GameCelebrationProps) {
  const backToGames = useBackToGames();
  const { cramped } = useGameRoom();
  // Grows to fill the page and centres what it holds, but can get taller than that when the
  // letters are large. The mascot is made smaller on a cramped page, and otherwise keeps its own
  // default size.
  return (
    <View className="grow items-center justify-center gap-4 py-6">
      <Mascot name="celebrate" size={cramped ? 112 : undefined} />
      <OpeningTitle lineHeight={36} size={30} white>
        {title}
      </OpeningTitle>
      <Text className="text-center text-lg text-balance text-night-text" textBreakStrategy="balanced">
        {detail}
      </Text>
      {challenge ? (
        <ChallengeEnd game={challenge} />
      ) : (
        <View className="mt-4 w-full gap-3">
          <GameButton label="Jugar otra vez" onPress={onReplay} />
          <GameButton label="Volver a Juegos" onPress={backToGames} secondary />
        </View>
      )}
    </View>
  );
}

/**
 * Announces the crowns but does not award them: no state is changed here. The label and the
 * visible text take the number from the same constant, so they cannot differ.
 */
function ChallengeEnd({ game }: { game: GameId }) {
  const router = useRouter();
  // A fragment and not a box, so that the crowns and the buttons are spaced by the gap of the
  // celebration around them. The game replaces the finished challenge in the stack, so going back
  // from it does not return to this celebration.
  return (
    <>
      <View
        accessibilityLabel={`Ganaste ${PIMU_CHALLENGE_CROWNS} coronas`}
        accessible
        className="flex-row items-center gap-2 rounded-full bg-achievement-soft py-2 pr-5 pl-4"
        role="img"
      >
        <Image fadeDuration={0} resizeMode="contain" source={crownPicture} style={crownSize} />
        <Text className="text-xl font-extrabold text-achievement-text">+{PIMU_CHALLENGE_CROWNS} coronas</Text>
      </View>
      <View className="mt-4 w-full gap-3">
        <GameButton label="Seguir jugando" onPress={() => router.replace(gameRoutes[game])} />
        <Pressable
          className="min-h-[48px] items-center justify-center self-center rounded-full px-6 active:bg-night-raised"
          onPress={() => router.dismissTo('/my-path')}
          role="button"
        >
          <Text className="text-lg font-bold text-night-text">Volver a mi camino</Text>
        </Pressable>
      </View>
    </>
  );
}

/**
 * Does not grow with the letters beside it, as an image takes no part in the scaling of fonts.
 */
const crownSize = { width: 24, height: 24 } as const;
