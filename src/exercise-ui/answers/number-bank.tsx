/** The number tiles under a fraction or a mixed number: a tap puts one into the waiting box, a drag into any. */
import { View } from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';
import Animated, { FadeOut, useAnimatedStyle } from 'react-native-reanimated';
import { playStudentHaptic } from '@/app/state/sounds';
import { formatNumber } from '@/exercises/core/numbers/number-format';
import { availableNumberTokens } from '@/exercises/fractions/builders/number-bank';
import { FittingText } from '@/platform/fitting-text';
import { usePageSize } from '@/platform/page-size';
import { pressedWithoutTouch } from '@/platform/press-without-touch';
import { useReducedMotion } from '@/platform/reduced-motion';
import { usePageWidth, useShortPage } from '../text/page-width';
import { type DropArea, useFirstAndLast, useTileGestures } from './tile-gestures';

type TileProps = DropArea & {
  /** As the spoken help names the box that a tap fills. */
  activeSlotLabel: string;
  disabled: boolean;
  /** Three tiles to a row. */
  columns?: 3 | undefined;
  onChoose: (value: number) => void;
  /** Also called for a tile that was let go over no box. */
  onDrop: (value: number, target: number) => void;
  onDraggingChange: (dragging: boolean) => void;
};

type DraggableNumberBankProps = TileProps & {
  numberBank: readonly number[];
  /** The numbers in the boxes: their tiles have left the bank. */
  placedValues: readonly (number | null)[];
};

export function DraggableNumberBank({ numberBank, placedValues, onDraggingChange, ...tile }: DraggableNumberBankProps) {
  const hold = useFirstAndLast(onDraggingChange);
  const { look, maxWidth } = useEvenRows(numberBank);
  const free = availableNumberTokens(numberBank, placedValues).map(({ id }) => id);
  return (
    <View
      className="w-full flex-row flex-wrap justify-center"
      style={{ gap: look.gap, ...(tile.columns ? {} : { maxWidth }) }}
    >
      {availableNumberTokens(numberBank, []).map(({ id, value }) =>
        free.includes(id) ? (
          <DraggableNumber key={id} look={look} onDraggingChange={hold} value={value} {...tile} />
        ) : (
          // Its place stays empty: the other tiles must not slip away from under a quick finger.
          <View aria-hidden key={id} style={[tileBox(look, tile.columns), tile.columns ? third : null, unseen]}>
            <TileNumber value={value} />
          </View>
        ),
      )}
    </View>
  );
}

const regularTiles = { size: 56, gap: 10.5, padding: 12 };
/** Six of them stand in one row. */
const smallTiles = { size: 48, gap: 7, padding: 4 };
const BORDER = 2;
const DIGIT_WIDTH = 11;
const PAGE_MARGINS = 35;
/** With larger letters, the tiles would need more rows than a page has. */
const LARGEST_DIGITS = 1.3;

/**
 * The width in which the tiles make rows of equal length: three and three, never five and one. On a short page they are
 * smaller where that saves the second row, which would lie below the edge.
 */
function useEvenRows(numberBank: readonly number[]) {
  const room = usePageWidth() - PAGE_MARGINS;
  const digits = Math.max(1, ...numberBank.map((number) => formatNumber(number).length));
  const digitWidth = DIGIT_WIDTH * Math.min(LARGEST_DIGITS, usePageSize().fontScale);
  const widest = ({ size, gap, padding }: typeof regularTiles) =>
    Math.max(size, 2 * (padding + BORDER) + digitWidth * digits) + gap;
  const rows = (look: typeof regularTiles) => Math.ceil((numberBank.length * widest(look)) / (room + look.gap));
  const savesRow = rows(regularTiles) > 1 && rows(smallTiles) === 1;
  const look = useShortPage() && savesRow ? smallTiles : regularTiles;
  return { look, maxWidth: Math.ceil(numberBank.length / rows(look)) * widest(look) };
}

function DraggableNumber({
  value,
  look,
  activeSlotLabel,
  disabled,
  columns,
  onChoose,
  onDrop,
  onDraggingChange,
  ...dropArea
}: TileProps & { value: number; look: typeof regularTiles }) {
  const choose = () => {
    if (!disabled) onChoose(value);
  };
  const { gesture, x, y, dragging } = useTileGestures({
    ...dropArea,
    disabled,
    onTap: choose,
    onDrop: (target) => {
      if (target > 0) playStudentHaptic('snap');
      onDrop(value, target);
    },
    onHold: onDraggingChange,
  });
  const still = useReducedMotion();
  const order = useAnimatedStyle(() => ({ zIndex: dragging.get() ? 100 : 0 }));
  const place = useAnimatedStyle(() => ({
    elevation: dragging.get() ? 12 : 0,
    transform: [{ translateX: x.get() }, { translateY: y.get() }],
  }));
  return (
    <Animated.View style={[columns ? third : null, order]} {...(still ? {} : { exiting: FadeOut.duration(120) })}>
      <GestureDetector gesture={gesture}>
        <Animated.View
          accessibilityActions={[{ name: 'activate', label: `Colocar ${value}` }]}
          accessibilityLabel={`Número ${value}. Toca para colocarlo en ${activeSlotLabel} o arrástralo a una casilla.`}
          accessible
          aria-disabled={disabled}
          onAccessibilityAction={choose}
          role="button"
          style={[tileBox(look, columns), place]}
          {...pressedWithoutTouch(choose)}
        >
          <TileNumber value={value} />
        </Animated.View>
      </GestureDetector>
    </Animated.View>
  );
}

function TileNumber({ value }: { value: number }) {
  return (
    <FittingText
      className="text-xl font-extrabold text-ink"
      maxFontSizeMultiplier={LARGEST_DIGITS}
      minimumFontScale={0.6}
    >
      {formatNumber(value)}
    </FittingText>
  );
}

function tileBox({ size, padding }: typeof regularTiles, columns: TileProps['columns']) {
  return { ...tileLook, height: size, paddingHorizontal: padding, ...(columns ? {} : { minWidth: size }) };
}

const third = { width: '30%' } as const;
const unseen = { opacity: 0 } as const;
const tileLook = {
  alignItems: 'center',
  justifyContent: 'center',
  borderWidth: BORDER,
  borderRadius: 14,
  borderColor: '#C8D5E1',
  backgroundColor: '#FFFFFF',
} as const;
