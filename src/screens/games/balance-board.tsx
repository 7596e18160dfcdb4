/** The balance: its beam follows the weight on each side, its pans take the weights that the learner places. */
import Sparkles from 'lucide-react-native/icons/sparkles';
import { useEffect, useRef } from 'react';
import { Pressable, Text, View } from 'react-native';
import Animated, {
  Easing,
  type SharedValue,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import Svg, { Circle, Ellipse, Path, Rect } from 'react-native-svg';
import { Icon } from '@/app/ui/icon';
import { oncePerTap } from '@/app/ui/once-per-tap';
import { balanceGuessTotals, balanceTotals, isGuessChallenge, MAX_WEIGHTS_PER_PAN } from '@/games/balance-game';
import type { BalanceChallenge, BalanceGameState, BalanceSide, BalanceWeight } from '@/learning/learner/game-records';
import { useReducedMotion } from '@/platform/reduced-motion';
import { BOARD, boardHeight, tiltAngle } from './balance-geometry';
import { FixedReference, BALANCE_GOLD as gold, type StandIn, WeightFigure } from './balance-weights';
import { panContents } from './balance-words';

/** From the middle of the beam to the cords of a pan, on the canvas. */
const ARM = 112;

/**
 * Shared with the screen, where useResizing glides the board to a new width with it, so a change
 * here alters the tilt of the beam and the resizing together.
 */
export const settle = { duration: 260, easing: Easing.out(Easing.cubic) } as const;
const shine = { duration: 220, easing: Easing.out(Easing.cubic) } as const;

/**
 * Placements map the id of a weight to the side it stands on, and a weight without an entry is
 * still in the tray. The board keeps no copy of them: onPlace and onRemove report the tap, and the
 * new placements come back as props.
 */
type BalanceBoardProps = {
  challenge: BalanceChallenge;
  placements: BalanceGameState['placements'];
  selectedWeightId: string | undefined;
  /** The weight last picked for a hidden one. */
  guessId: string | undefined;
  solved: boolean;
  boardWidth: number;
  onPlace: (side: BalanceSide) => void;
  onRemove: (weightId: string) => void;
};

/**
 * Turns the totals of both sides into one angle and hands that shared value to the pans and the
 * beam. They have to read the same value, or the cords would part from the beam during a swing.
 */
export function BalanceBoard({
  challenge,
  placements,
  selectedWeightId,
  guessId,
  solved,
  boardWidth,
  onPlace,
  onRemove,
}: BalanceBoardProps) {
  const guessing = isGuessChallenge(challenge);
  const { left, right } = guessing
    ? balanceGuessTotals(challenge, solved ? undefined : guessId)
    : balanceTotals(challenge, placements);
  // The difference is positive when the left side is heavier and 0 when both weigh the same: 8
  // against 5 + 3 gives 0, 8 against 5 gives 3.
  const angle = useTilt(tiltAngle(left - right, guessing));
  const height = boardHeight(boardWidth);
  // A plain function that returns an element, not a component: a component defined here would be a
  // new type at each render and would remount both pans.
  const pan = (side: BalanceSide) => (
    <Pan
      angle={angle}
      boardWidth={boardWidth}
      challenge={challenge}
      isLit={selectedWeightId !== undefined && !solved}
      onPlace={onPlace}
      onRemove={onRemove}
      placements={placements}
      side={side}
      solved={solved}
      stand={guessing ? standIn(challenge, guessId) : undefined}
    />
  );
  // Later siblings are painted over earlier ones, so the order matters: the column stands behind
  // the pans, the beam covers the tops of their cords, and the mark comes last.
  return (
    <View className="self-center" style={{ width: boardWidth, height }}>
      <Support height={height} width={boardWidth} />
      {pan('left')}
      {pan('right')}
      <Beam angle={angle} boardWidth={boardWidth} />
      <SolvedMark solved={solved} />
    </View>
  );
}

/**
 * Finds the guessed weight together with its place in the list, which decides its colour. Without
 * a guess findIndex gives -1, weights[-1] is undefined, and so is the result.
 */
function standIn({ weights }: BalanceChallenge, guessId: string | undefined): StandIn | undefined {
  const colorIndex = weights.findIndex(({ id }) => id === guessId);
  const weight = weights[colorIndex];
  return weight && { value: weight.value, colorIndex };
}

/** Opens at the angle that the balance was left at, and follows it from there. */
function useTilt(target: number): SharedValue<number> {
  const still = useReducedMotion();
  const angle = useSharedValue(target);
  // Remembers the last target that was acted on. At the first run it equals the target, so opening
  // a saved game does not swing the beam, and a change of the motion setting alone starts nothing.
  const shown = useRef(target);
  useEffect(() => {
    if (shown.current === target) return;
    shown.current = target;
    // With reduced motion the angle jumps to its target. Otherwise a target that changes during a
    // swing takes over from the angle reached so far.
    angle.set(still ? target : withTiming(target, settle));
  }, [angle, target, still]);
  return angle;
}

// The pans -----------------------------------------------------------------------------------------

const sideNames: Record<BalanceSide, string> = { left: 'izquierdo', right: 'derecho' };

/**
 * Equals the height of the viewBox in PanDrawing, so a vertical unit of that drawing is one point
 * on the screen whatever the board width. The fixed offsets of the weights and the label rely on
 * this.
 */
const PAN_HEIGHT = 180;
/**
 * Further items go to a second row: one fixed item and three placed weights make a row of three
 * and a row of one, 28 points lower.
 */
const ITEMS_IN_A_ROW = 3;

/**
 * Both pans get the same props except for the side. What differs between them, such as whether
 * they accept weights, is worked out inside Pan.
 */
type PanProps = Pick<
  BalanceBoardProps,
  'challenge' | 'placements' | 'solved' | 'boardWidth' | 'onPlace' | 'onRemove'
> & {
  side: BalanceSide;
  angle: SharedValue<number>;
  /** A weight waits to be placed. */
  isLit: boolean;
  /**
   * Undefined in a placing challenge, and in a guess challenge until a weight is picked.
   */
  stand: StandIn | undefined;
};

/**
 * A tap on the pan has two meanings. While it is lit, the whole area places the selected weight;
 * otherwise the area is disabled and taps reach the placed weights, which then remove themselves.
 */
function Pan({ side, challenge, placements, solved, boardWidth, angle, isLit, stand, onPlace, onRemove }: PanProps) {
  // The index comes from the full list of weights, before filtering, so a weight keeps the colour
  // it has in the tray. On the pan the weights follow the order of that list, not the order in
  // which they were placed.
  const placed = challenge.weights.flatMap(({ id, value }, colorIndex) =>
    placements[id] === side ? [{ id, value, colorIndex }] : [],
  );
  // The right pan takes weights in every placing challenge, the left one only when the challenge
  // allows both pans. In a guess challenge neither does.
  const usable = !isGuessChallenge(challenge) && (side === 'right' || challenge.bothPans);
  // Counts the weights that the learner placed. The fixed items of the challenge take up no part
  // of this limit.
  const full = placed.length >= MAX_WEIGHTS_PER_PAN;
  const lit = isLit && usable && !full;

  // The length of the arm in screen points, negative on the left so that one angle lifts one pan
  // as it lowers the other. On a board as wide as the canvas it is 112, and an angle of 10 degrees
  // moves the right pan down and the left pan up by about 19.
  const drop = (ARM * boardWidth * (side === 'left' ? -1 : 1)) / BOARD.width;
  // The angle is in degrees and Math.sin takes radians, hence the conversion. The pan is shifted
  // and not rotated, so it hangs upright while the beam turns.
  const hang = useAnimatedStyle(() => ({
    transform: [{ translateY: drop * Math.sin((angle.get() * Math.PI) / 180) }],
  }));

  // Fixed items come first, so placing or removing a weight does not move them. The list is flat
  // because the rows are cut from it by position.
  const items = [
    ...challenge[side].map((item) => <FixedReference item={item} key={item.id} solved={solved} stand={stand} />),
    ...placed.map((weight) => (
      <PlacedWeight key={weight.id} {...weight} onRemove={onRemove} side={side} solved={solved} />
    )),
  ];
  // The Pressable lies below the weights, and the band above it lets touches between them through.
  // If it came after the band, it would cover the weights and they could not be removed.
  return (
    <Animated.View style={[panPlaces[side], hang]}>
      <PanDrawing lit={lit} width={boardWidth * PAN_SHARE} />
      <Pressable
        accessibilityHint={panHint(lit, full, isGuessChallenge(challenge), usable)}
        accessibilityLabel={`Platillo ${sideNames[side]}`}
        accessibilityValue={{ text: panContents(challenge[side], placed, solved) }}
        className="absolute inset-0"
        disabled={!lit}
        onPress={() => onPlace(side)}
        role="button"
      />
      <View pointerEvents="box-none" style={itemBand}>
        {[items.slice(0, ITEMS_IN_A_ROW), items.slice(ITEMS_IN_A_ROW)].map(
          (row, index) =>
            row.length > 0 && (
              <View
                className="absolute inset-x-0 h-[44px] flex-row items-end justify-center"
                // Else a phone moves the weights to another view whenever `pointerEvents` change, and may lose them.
                collapsable={false}
                key={row[0]?.key}
                // The whole area of a lit pan takes the weight that the learner holds.
                pointerEvents={lit ? 'none' : 'box-none'}
                style={{ top: index * 28 }}
              >
                {row}
              </View>
            ),
        )}
      </View>
      <View className="absolute inset-x-0 top-[100px] items-center" pointerEvents="none">
        <Text
          allowFontScaling={false}
          aria-hidden
          className={`rounded-full px-2.5 py-0.5 text-xs font-extrabold ${lit ? 'bg-[#73D4FF] text-ink' : 'bg-night text-night-text'}`}
        >
          {side === 'left' ? 'IZQUIERDA' : 'DERECHA'}
        </Text>
      </View>
    </Animated.View>
  );
}

type PlacedWeightProps = Pick<PanProps, 'side' | 'solved' | 'onRemove'> & BalanceWeight & { colorIndex: number };

/**
 * A tap takes the weight off its pan until the balance is solved, after which the button is
 * disabled. It may shrink below 44 points wide when a row of three does not fit a narrow pan.
 */
function PlacedWeight({ id, value, colorIndex, side, solved, onRemove }: PlacedWeightProps) {
  return (
    <Pressable
      accessibilityLabel={`Quitar la pesa ${value} del platillo ${sideNames[side]}`}
      className="size-[44px] shrink items-center justify-end active:opacity-78"
      disabled={solved}
      onPress={oncePerTap(() => onRemove(id))}
      role="button"
    >
      <WeightFigure colorIndex={colorIndex} compact label={value} />
    </Pressable>
  );
}

/**
 * Must match the width in panPlace: the style sizes the view in percent, while the drawing needs
 * the same share as a number.
 */
const PAN_SHARE = 0.48;
/**
 * Two pans of 48% leave a gap of 4% in the middle of the board. Top and width follow the board,
 * but the height stays fixed.
 */
const panPlace = { position: 'absolute', top: '17%', width: '48%', height: PAN_HEIGHT } as const;
const panPlaces = { left: { ...panPlace, left: 0 }, right: { ...panPlace, right: 0 } } as const;
/**
 * The height holds two overlapping rows: the second starts at 28 and is 44 high, which makes 72.
 * With the offset of 16, the first row ends at 60, on the rim that PanDrawing draws from 58 to 64.
 */
const itemBand = { position: 'absolute', left: 0, right: 0, top: 16, height: 72 } as const;

/**
 * The order of the checks decides which reason is spoken when several apply: a full pan is
 * reported before the kind of challenge. The text for a full pan says three, so it has to change
 * along with MAX_WEIGHTS_PER_PAN.
 */
function panHint(lit: boolean, full: boolean, guessing: boolean, usable: boolean): string {
  if (lit) {
    return 'Este platillo está iluminado. Toca en cualquier parte del área resaltada para colocar la pesa seleccionada';
  }
  if (full) return 'Este platillo ya tiene tres pesas. Quita una para hacer espacio';
  if (guessing) return 'En este reto no se colocan pesas: elige la pesa que pesa lo mismo que el peso oculto';
  return usable
    ? 'Selecciona una pesa para usar este platillo'
    : 'En este reto no se colocan pesas en el platillo izquierdo';
}

// The drawing --------------------------------------------------------------------------------------

const cord = { stroke: gold.cord, strokeWidth: 2, strokeLinecap: 'round' } as const;

/**
 * The aspect ratio is given up on purpose: the canvas of 150 by 180 stretches sideways to the pan,
 * while its heights stay true to PAN_HEIGHT.
 */
function PanDrawing({ lit, width }: { lit: boolean; width: number }) {
  return (
    <Svg
      aria-hidden
      height={PAN_HEIGHT}
      preserveAspectRatio="none"
      style={atOrigin}
      viewBox="0 0 150 180"
      width={width}
    >
      {lit && <Ellipse cx={75} cy={56} fill="#73D4FF" opacity={0.28} rx={74} ry={50} />}
      <Path d="M75 0L10 62M75 0L140 62" {...cord} />
      <Path d="M4 61H146C140 80 112 87 75 87S10 80 4 61Z" fill={gold.shade} stroke={gold.line} strokeWidth={2} />
      <Path d="M4 61H146C143 70 128 76 96 78C60 80 14 74 4 61Z" fill={gold.base} />
      <Rect
        fill={lit ? '#C9F0FF' : gold.light}
        height={6}
        rx={3}
        stroke={gold.line}
        strokeWidth={1.6}
        width={146}
        x={2}
        y={58}
      />
    </Svg>
  );
}

const atOrigin = { position: 'absolute', left: 0, top: 0 } as const;

/**
 * Drawn on a canvas of 360 by 290 and scaled to the board. It takes no angle, so a tilt leaves it
 * still.
 */
function Support({ width, height }: { width: number; height: number }) {
  return (
    <Svg aria-hidden height={height} style={atOrigin} viewBox="0 0 360 290" width={width}>
      <Circle cx={180} cy={138} fill="#3C7CB0" opacity={0.16} r={134} />
      <Circle cx={180} cy={138} fill="#3C7CB0" opacity={0.16} r={98} />
      {stars.map(([x, y, size]) => (
        <Path
          d={`M${x} ${y - size}Q${x} ${y} ${x + size} ${y}Q${x} ${y} ${x} ${y + size}Q${x} ${y} ${x - size} ${y}Q${x} ${y} ${x} ${y - size}Z`}
          fill="#FFE9A8"
          key={x}
          opacity={0.7}
        />
      ))}
      <Ellipse cx={180} cy={278} fill="#04101C" opacity={0.45} rx={104} ry={8} />
      <Path d="M171 50H189L196 252H164Z" fill={gold.base} stroke={gold.line} strokeWidth={2} />
      <Path d="M183 51H188L194.5 251H186Z" fill={gold.shade} />
      <Path d="M174.5 60L170 244" stroke={gold.light} strokeLinecap="round" strokeWidth={3} />
      <Path
        d="M112 276C112 260 132 250 160 248H200C228 250 248 260 248 276Z"
        fill={gold.base}
        stroke={gold.line}
        strokeLinejoin="round"
        strokeWidth={2}
      />
      <Path d="M113 275C114 269 118 264 124 260C160 268 214 268 238 262C243 266 246 270 247 275Z" fill={gold.shade} />
    </Svg>
  );
}

/**
 * Centre x, centre y and the reach of the points. The x also serves as the React key, so two stars
 * must not share it.
 */
const stars = [
  [70, 22, 6],
  [262, 14, 5],
  [322, 40, 4],
  [30, 226, 4],
  [316, 236, 6],
] as const;

/** Lies over the pans, and lets every touch through to them. */
function Beam({ angle, boardWidth }: { angle: SharedValue<number>; boardWidth: number }) {
  // The same share as the width of 83.4% in beamPlace. With 8.3% on the left, the beam is centred
  // on the board.
  const width = boardWidth * 0.834;
  // The turn is around the middle of the view, which is the default origin. The hub stands outside
  // this view, so its shading does not rotate with the beam.
  const turn = useAnimatedStyle(() => ({ transform: [{ rotate: `${angle.get()}deg` }] }));
  const scale = boardWidth / BOARD.width;
  return (
    <View pointerEvents="none" style={beamPlace}>
      <Animated.View style={turn}>
        <Svg aria-hidden height={BEAM_HEIGHT} preserveAspectRatio="none" viewBox="0 0 300 30" width={width}>
          <Path
            d="M9 10.5Q150 2 291 10.5Q297 11 297 15T291 19.5Q150 28 9 19.5Q3 19 3 15T9 10.5Z"
            fill={gold.base}
            stroke={gold.line}
            strokeWidth={2}
          />
          <Path d="M5 17Q150 21 295 17Q294 19 290 18.9Q150 27 10 18.9Q6 19 5 17Z" fill={gold.shade} />
          <Path d="M14 12.5Q150 5.5 286 12.5" fill="none" stroke={gold.light} strokeLinecap="round" strokeWidth={2} />
          {[54, 246].map((x) => (
            <Circle cx={x} cy={15} fill={gold.light} key={x} r={6} stroke={gold.line} strokeWidth={2} />
          ))}
        </Svg>
      </Animated.View>
      <View style={[hubPlace, { top: (PIVOT - HUB / 2 - BEAM_TOP * BOARD.height) * scale }]}>
        <Svg aria-hidden height={HUB * scale} viewBox="0 0 36 36" width={HUB * scale}>
          <Circle cx={18} cy={18} fill={gold.base} r={15} stroke={gold.line} strokeWidth={2.4} />
          <Path d="M18 33A15 15 0 0 0 32.5 14A16 16 0 0 1 8 29.5A15 15 0 0 0 18 33Z" fill={gold.shade} />
          <Circle cx={18} cy={18} fill={gold.light} r={6} stroke={gold.line} strokeWidth={2} />
        </Svg>
      </View>
    </View>
  );
}

/**
 * Stays 30 points on boards of different widths, as high as the beam's viewBox, so the beam grows
 * longer but not thicker. The hub does scale with the board.
 */
const BEAM_HEIGHT = 30;
/**
 * A share of the board height, used both to place the beam and to find the hub inside it. On a
 * canvas 290 high it is 34.22, so the hub starts at 47 - 18 - 34.22 = -5.22, a little above the
 * beam's box.
 */
const BEAM_TOP = 0.118;
/** The pivot on the canvas, and the hub over it. */
const PIVOT = 47;
const HUB = 36;
const beamPlace = {
  position: 'absolute',
  left: '8.3%',
  top: `${100 * BEAM_TOP}%`,
  width: '83.4%',
  height: BEAM_HEIGHT,
} as const;
const hubPlace = { position: 'absolute', left: 0, right: 0, alignItems: 'center' } as const;

/** Appears the moment the balance is solved, and stands there at once when it was solved before. */
function SolvedMark({ solved }: { solved: boolean }) {
  const still = useReducedMotion();
  // Starts at 1 for a balance that is already solved, so the effect below animates from 1 to 1 and
  // nothing seems to move.
  const shown = useSharedValue(solved ? 1 : 0);
  useEffect(() => {
    // Only the appearance is animated. When the next balance replaces a solved one, the mark goes
    // to 0 at once and does not linger over the new challenge.
    shown.set(solved && !still ? withTiming(1, shine) : solved ? 1 : 0);
  }, [shown, solved, still]);
  // One value drives fading, rising and growing together: at 0 the mark is invisible, 5 points low
  // and at 0.88 of its size; at 0.5 it is half opaque, 2.5 low and at 0.94.
  const appear = useAnimatedStyle(() => {
    const share = shown.get();
    return { opacity: share, transform: [{ translateY: 5 - 5 * share }, { scale: 0.88 + 0.12 * share }] };
  });
  return (
    <Animated.View pointerEvents="none" style={[markPlace, appear]}>
      <Icon color="white" filled icon={Sparkles} size={28} />
    </Animated.View>
  );
}

const markPlace = { position: 'absolute', left: 0, right: 0, top: '2%', alignItems: 'center' } as const;
