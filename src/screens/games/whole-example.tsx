/** A solved example for the instructions of the whole game: three pieces fill the bar, and one is left over. */
import Check from 'lucide-react-native/icons/check';
import { Text, View } from 'react-native';
import Svg, { Path, Rect } from 'react-native-svg';
import { Icon } from '@/app/ui/icon';
import { INK } from '@/exercise-ui/text/drawing-colors';
import { DrawnText } from '@/exercise-ui/text/drawn-text';
import { GameFraction } from './game-kit';
import { pieceColors } from './whole-pieces';

/**
 * Taken from the colours of the real game, in their order, so the example looks like a first row
 * of pieces there.
 */
const [blue, yellow, lilac] = pieceColors;

/** Where a piece comes from and where it lies in the bar, both on the canvas. */
const chosen = [
  { denominator: 4, color: blue, from: 32, left: 2, width: 74 },
  { denominator: 4, color: yellow, from: 110, left: 76, width: 74 },
  { denominator: 2, color: lilac, from: 190, left: 150, width: 148 },
] as const;

/**
 * The tile row and the drawing share this width at a scale of 1, so an x on the canvas is also an
 * x in the row above it. The positions in chosen rely on that.
 */
const CANVAS = { width: 300, height: 104 } as const;
/**
 * Four tiles of 64 in a width of 300 leave gaps of about 14.7, which puts their centres near 32,
 * 110.7, 189.3 and 268. These are the from values above, rounded, and the x of the word "sobra"
 * under the left-over tile. Changing the size or the number of tiles moves the centres, and the
 * arrows have to follow.
 */
const TILE = 64;

/**
 * Reads from top to bottom: the tiles, an arrow from each chosen one to its place, the filled bar,
 * and a brace under the whole. The widths are true to scale: 74 + 74 + 148 = 296, so the pieces
 * run from x 2 to 298 without a gap. The bar's outline is drawn after the pieces so that it lies
 * over their edges, and the labels come after that. Keys use from and left, since the two quarters
 * share a denominator.
 */
export function WholeInstructionsIllustration() {
  return (
    <View className="items-center gap-1.5">
      <Text className="text-xl font-extrabold text-white">Forma 1 entero</Text>
      <Text className="text-base text-night-text">Con estas piezas…</Text>
      <View className="flex-row justify-between" style={{ width: CANVAS.width }}>
        {chosen.map(({ denominator, color, from }) => (
          <View
            className="items-center justify-center rounded-[14px] border-2 border-white"
            key={from}
            style={{ width: TILE, height: TILE, backgroundColor: color }}
          >
            <GameFraction fraction={{ numerator: 1, denominator }} small />
          </View>
        ))}
        <View
          className="items-center justify-center rounded-[14px] border-2 border-dashed border-[#9DB6CC] bg-[#5F7689]"
          style={{ width: TILE, height: TILE }}
        >
          <GameFraction color="#FFFFFF" fraction={{ numerator: 1, denominator: 3 }} small />
        </View>
      </View>
      <Svg height={CANVAS.height} viewBox={`0 0 ${CANVAS.width} ${CANVAS.height}`} width={CANVAS.width}>
        {chosen.map(({ color, from, left, width }) => {
          // The middle of the piece in the bar, where its arrow ends: the first goes from 32 to 2
          // + 74 / 2 = 39, the last from 190 to 150 + 148 / 2 = 224. The two strokes of the head
          // start 6 to either side of it.
          const to = left + width / 2;
          return (
            <Path
              d={`M${from} 2C${from} 14 ${to} 12 ${to} 28M${to - 6} 22L${to} 29L${to + 6} 22`}
              fill="none"
              key={from}
              stroke={color}
              strokeLinecap="round"
              strokeLinejoin="round"
              strokeWidth={3.5}
            />
          );
        })}
        <DrawnText color="#C7DBED" fontSize={15} x={268} y={18}>
          sobra
        </DrawnText>
        {chosen.map(({ color, left, width }) => (
          <Rect fill={color} height={42} key={left} stroke={INK} strokeWidth={2} width={width} x={left} y={36} />
        ))}
        <Rect fill="none" height={46} rx={6} stroke="#FFFFFF" strokeWidth={3} width={298} x={1} y={34} />
        {chosen.map(({ denominator, left, width }) => (
          <DrawnText color={INK} fontSize={18} key={left} x={left + width / 2} y={63.5}>
            {`1/${denominator}`}
          </DrawnText>
        ))}
        <Path
          d="M3 87V91Q3 95 7 95H146L150 101L154 95H293Q297 95 297 91V87"
          fill="none"
          stroke="#FFFFFF"
          strokeLinecap="round"
          strokeLinejoin="round"
          strokeWidth={2.5}
        />
      </Svg>
      <View className="flex-row items-center gap-2">
        <View className="size-[22px] items-center justify-center rounded-full bg-success">
          <Icon color="white" icon={Check} size={15} strokeWidth={4} />
        </View>
        <Text className="shrink text-base font-semibold text-white">…llenas la barra: es 1 entero</Text>
      </View>
    </View>
  );
}
