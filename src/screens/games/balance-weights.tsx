/** The weights of the balance game, as they stand on its pans and wait beside it. */
import Lock from 'lucide-react-native/icons/lock';
import { useId } from 'react';
import { View } from 'react-native';
import Svg, { Defs, Ellipse, LinearGradient, Path, Stop } from 'react-native-svg';
import { Icon } from '@/app/ui/icon';
import { SpokenPicture } from '@/exercise-ui/text/spoken-picture';
import type { BalanceFixedItem } from '@/learning/learner/game-records';
import { FittingText } from '@/platform/fitting-text';

/**
 * Three stops of a gradient from top to bottom, and the colour of the outline, which also tints
 * the shadow.
 */
type Metal = Readonly<{ top: string; edge: string; bottom: string; outline: string }>;

/**
 * The order matters, because `palette` takes its indexes from it: gold is 0, blue 1, and so on.
 * Moving an entry recolours the weights. `satisfies` checks that each entry has all four colours
 * and still keeps the names known to the compiler, which `weightMetals.blue` relies on.
 */
export const weightMetals = {
  gold: { top: '#FFF5C5', edge: '#FFD66D', bottom: '#E5A52B', outline: '#945B18' },
  blue: { top: '#D7F2FF', edge: '#8BD5FF', bottom: '#3988C6', outline: '#164B7D' },
  violet: { top: '#E6DCFF', edge: '#BDA8FF', bottom: '#8063D0', outline: '#443278' },
  green: { top: '#D3F7E6', edge: '#8BE1B8', bottom: '#3C9D74', outline: '#1F674B' },
  coral: { top: '#FFE0D5', edge: '#FFAD94', bottom: '#D56B52', outline: '#874232' },
  pink: { top: '#F9D7EE', edge: '#EBA5CF', bottom: '#B85891', outline: '#71385C' },
} as const satisfies Record<string, Metal>;

/** A weight keeps the colour of its place among the others, wherever it lies. */
const palette = Object.values(weightMetals);

/** Of the weights that belong to the balance itself. */
const FIXED_COLOR = palette.indexOf(weightMetals.blue);

/**
 * Kept out of `weightMetals` on purpose: no colour index leads to it, so a weight with a known
 * value cannot look like the hidden one.
 */
const hidden: Metal = { top: '#FFD05C', edge: '#8A6AE0', bottom: '#5A3FB5', outline: '#FFD777' };

/** What the balance is made of. */
export const BALANCE_GOLD = {
  light: '#FFE9A8',
  base: '#F2BE4B',
  shade: '#C98A22',
  line: '#7A4E12',
  cord: '#D9C08A',
} as const;

/**
 * The units in which the paths below are written. The viewBox of both figures is built from it, so
 * a change here without redrawn paths would crop the weight or move it.
 */
const FIGURE = { width: 54, height: 58 } as const;

/**
 * `top` is where the line of the number starts, and it has to follow the height. In the regular
 * size the body reaches from about 22 to 66 of 74, and the number stands between 30 and 30 + 22 =
 * 52.
 */
const sizes = {
  regular: { width: 70, height: 74, top: 30, text: { fontSize: 20, lineHeight: 22 } },
  compact: { width: 42, height: 46, top: 17, text: { fontSize: 16, lineHeight: 18 } },
} as const;

type WeightFigureProps = { label: string | number; colorIndex?: number; compact?: boolean };

/**
 * The colour index must be a whole number from 0 up. Past the last of the six metals it starts
 * again: index 7 gives 7 % 6 = 1, which is blue. Without an index the weight is gold.
 */
export function WeightFigure({ label, colorIndex = 0, compact = false }: WeightFigureProps) {
  const { width, height, top, text } = sizes[compact ? 'compact' : 'regular'];
  // The fixed size keeps its room on the pan whatever the label is. The number is placed
  // absolutely over the drawing, so a long one shrinks and does not push the figure wider.
  return (
    <View style={{ width, height }}>
      <Svg height={height} viewBox={`0 0 ${FIGURE.width} ${FIGURE.height}`} width={width}>
        <WeightShape metal={palette[colorIndex % palette.length]!} />
      </Svg>
      <FittingText
        className="absolute inset-x-0 text-center font-extrabold text-[#132F4C]"
        maxFontSizeMultiplier={1.3}
        minimumFontScale={0.58}
        style={[text, { top }]}
      >
        {label}
      </FittingText>
    </View>
  );
}

const BODY =
  'M14 17H40C43 17 44.8 18.5 45.3 21.5L49 45.5C49.6 49.5 47.5 52 43.5 52H10.5C6.5 52 4.4 49.5 5 45.5L8.7 21.5C9.2 18.5 11 17 14 17Z';
/**
 * Its ends reach down to 18, one unit below the top of the body at 17. It is drawn before the
 * body, which covers the ends, so that no gap shows between the two.
 */
const HANDLE = 'M16.5 18V12.5C16.5 0.5 37.5 0.5 37.5 12.5V18H32.5V12.5C32.5 6.5 21.5 6.5 21.5 12.5V18Z';
/** Along the left side, and across near the base. */
const SHINE = 'M13.5 22L10.5 41M11 47.5H43';

/** On a canvas of 54 × 58. */
export function WeightShape({ metal: { top, edge, bottom, outline } }: { metal: Metal }) {
  // Many weights stand on one page. On the web, ids are shared by the whole document, and with a
  // fixed id one weight could be filled with the colours of another.
  const gradient = useId();
  // Later shapes cover earlier ones: the shadow lies lowest, then the handle, the body and the
  // shine.
  return (
    <>
      <Defs>
        <LinearGradient id={gradient} x1="0" x2="0" y1="0" y2="1">
          <Stop offset="0" stopColor={top} />
          <Stop offset="0.48" stopColor={edge} />
          <Stop offset="1" stopColor={bottom} />
        </LinearGradient>
      </Defs>
      <Ellipse cx={27} cy={53.5} fill={outline} opacity={0.45} rx={23} ry={4} />
      <Path d={HANDLE} fill={bottom} stroke={outline} strokeWidth={2.2} />
      <Path d={BODY} fill={`url(#${gradient})`} stroke={outline} strokeWidth={2.2} />
      <Path d={SHINE} opacity={0.6} stroke="#FFFFFF" strokeLinecap="round" strokeWidth={2.2} />
    </>
  );
}

/** A tap on it is meant for the pan under it. */
const slot = {
  width: 38.5,
  height: 44,
  flexShrink: 1,
  alignItems: 'center',
  justifyContent: 'flex-end',
  pointerEvents: 'none',
} as const;

/**
 * Stands on the pan while nothing is being tried in its place. It takes no value, so neither the
 * picture nor the spoken label can give the answer away.
 */
export function MysteryFigure() {
  return (
    <SpokenPicture label="Objeto misterioso; su peso está oculto" style={slot}>
      <View className="items-center" style={mysterySize}>
        <Svg {...mysterySize} style={behind} viewBox={`0 0 ${FIGURE.width} ${FIGURE.height}`}>
          <WeightShape metal={hidden} />
        </Svg>
        <View style={lockPlace}>
          <Icon icon={Lock} size={9} strokeWidth={3.6} />
        </View>
        <FittingText
          allowFontScaling={false}
          className="text-base leading-[15px] font-extrabold text-white"
          minimumFontScale={1}
        >
          ?
        </FittingText>
      </View>
    </SpokenPicture>
  );
}

/**
 * Declared below the component that uses it. That works because it is read when the component
 * renders, after the whole module has run.
 */
const mysterySize = { width: 36, height: 38 } as const;
/**
 * Takes the drawing out of the layout, so that the lock and the question mark are stacked from the
 * top of the same box.
 */
const behind = { position: 'absolute', left: 0, top: 0 } as const;
/**
 * Leaves the handle free above the lock. With a lock 9 high, the question mark starts at 11 + 9 −
 * 1 = 19, and its line of 15 ends at 34, within the height of 38.
 */
const lockPlace = { marginTop: 11, marginBottom: -1 } as const;

/** The weight that the learner tries in the place of the hidden one. */
export type StandIn = Readonly<{ value: number; colorIndex: number }>;

type FixedReferenceProps = { item: BalanceFixedItem; solved: boolean; stand: StandIn | undefined };

/** What belongs to a pan. A solved balance shows what the hidden weight weighs. */
export function FixedReference({ item: { value, mystery }, solved, stand }: FixedReferenceProps) {
  // Once solved, a hidden weight is treated like any other fixed one and shows its value.
  const concealed = mystery && !solved;
  if (concealed && !stand) return <MysteryFigure />;
  // `stand` is sure to be there when the weight is concealed, but the compiler needs the second
  // check to know it. For a hidden 7 with a 5 being tried, the figure shows 5 in the colour of
  // that weight. Once solved, it shows 7 in the fixed blue.
  const [label, figure] =
    concealed && stand
      ? [`Pesa de ${stand.value} en el lugar del peso oculto`, { label: stand.value, colorIndex: stand.colorIndex }]
      : [`Pesa fija de ${value}`, { label: value, colorIndex: FIXED_COLOR }];
  return (
    <SpokenPicture label={label} style={slot}>
      <WeightFigure {...figure} compact />
    </SpokenPicture>
  );
}
