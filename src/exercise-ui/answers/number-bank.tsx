/** The number tiles under a fraction or a mixed number: a tap puts one into the waiting box, a drag into any. */
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { Text, View } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import Animated, {
  type AnimatedRef,
  FadeOut,
  measure,
  type SharedValue,
  useAnimatedStyle,
  useSharedValue,
  withSpring,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { playStudentHaptic } from '@/app/state/sounds';
import { formatNumber } from '@/exercises/core/numbers/number-format';
import { availableNumberTokens } from '@/exercises/fractions/builders/number-bank';
import { pressedWithoutTouch } from '@/platform/press-without-touch';
import { usePageWidth, useShortPage } from '../text/page-width';
import { unbroken } from '../text/prompt-text';
import { type DropLayout, targetForPoint } from './drop-target';

type TileProps = {
  /** As the spoken help names the box that a tap fills. */
  activeSlotLabel: string;
  disabled: boolean;
  /** The view that holds the boxes. */
  dropAreaRef: AnimatedRef<View>;
  dropLayout: DropLayout;
  /** The box under a dragged tile, as `targetForPoint` counts: the boxes light up by it. */
  dropTarget: SharedValue<number>;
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
  const [fullHeight, setFullHeight] = useState(0);
  return (
    <View
      className="w-full flex-row flex-wrap content-start justify-center"
      onLayout={({ nativeEvent }) => setFullHeight((height) => Math.max(height, nativeEvent.layout.height))}
      // Its rows are kept when tiles leave: the boxes must not slip away from under a quick finger.
      style={{ gap: look.gap, minHeight: fullHeight, ...(tile.columns ? {} : { maxWidth }) }}
    >
      {availableNumberTokens(numberBank, placedValues).map(({ id, value }) => (
        <DraggableNumber key={id} look={look} onDraggingChange={hold} value={value} {...tile} />
      ))}
    </View>
  );
}

const regularTiles = { size: 56, gap: 10.5, padding: 12 };
/** Six of them stand in one row. */
const smallTiles = { size: 48, gap: 7, padding: 4 };
const BORDER = 2;
const DIGIT_WIDTH = 11;
const PAGE_MARGINS = 35;

/**
 * The width in which the tiles make rows of equal length: three and three, never five and one. On a short page they are
 * smaller where that saves the second row, which would lie below the edge.
 */
function useEvenRows(numberBank: readonly number[]) {
  const room = usePageWidth() - PAGE_MARGINS;
  const digits = Math.max(1, ...numberBank.map((number) => formatNumber(number).length));
  const widest = ({ size, gap, padding }: typeof regularTiles) =>
    Math.max(size, 2 * (padding + BORDER) + DIGIT_WIDTH * digits) + gap;
  const rows = (look: typeof regularTiles) => Math.ceil((numberBank.length * widest(look)) / (room + look.gap));
  const savesRow = rows(regularTiles) > 1 && rows(smallTiles) === 1;
  const look = useShortPage() && savesRow ? smallTiles : regularTiles;
  return { look, maxWidth: Math.ceil(numberBank.length / rows(look)) * widest(look) };
}

/**
 * Several gestures follow each finger, and two fingers may hold a tile each. Only the first beginning and the last end
 * are passed on; the view's own end ends them all.
 */
function useFirstAndLast(onChange: (underWay: boolean) => void) {
  const count = useRef(0);
  const stop = useEffectEvent(() => {
    if (count.current > 0) onChange(false);
  });
  useEffect(() => stop, []);
  return (begins: boolean) => {
    count.current += begins ? 1 : -1;
    if (count.current === (begins ? 1 : 0)) onChange(begins);
  };
}

const DRAG_FROM = 8;
/** A slow finger taps, too. */
const LONGEST_TAP_MS = 60_000;
const flyingBack = { damping: 18, stiffness: 220 };

function DraggableNumber({
  value,
  look,
  activeSlotLabel,
  disabled,
  dropAreaRef,
  dropLayout,
  dropTarget,
  columns,
  onChoose,
  onDrop,
  onDraggingChange,
}: TileProps & { value: number; look: typeof regularTiles }) {
  const x = useSharedValue(0);
  const y = useSharedValue(0);
  const dragging = useSharedValue(false);
  /** Where the finger came down, and how far it went before the drag was one. */
  const start = useSharedValue({ x: 0, y: 0 });
  const head = useSharedValue({ x: 0, y: 0 });
  /** Its own target: another finger may carry another tile. */
  const target = useSharedValue(0);
  const hold = useFirstAndLast(onDraggingChange);
  const choose = () => {
    if (!disabled) onChoose(value);
  };
  const drop = (over: number) => {
    if (over > 0) playStudentHaptic('snap');
    onDrop(value, over);
  };

  const tap = Gesture.Tap()
    .enabled(!disabled)
    .maxDuration(LONGEST_TAP_MS)
    .onBegin(() => scheduleOnRN(hold, true))
    .onEnd((_event, success) => {
      if (success) scheduleOnRN(choose);
    })
    .onFinalize(() => scheduleOnRN(hold, false));
  const drag = Gesture.Pan()
    .enabled(!disabled)
    .minDistance(DRAG_FROM)
    .onBegin(({ absoluteX, absoluteY }) => {
      start.set({ x: absoluteX, y: absoluteY });
      dragging.set(true);
      target.set(0);
      dropTarget.set(0);
      scheduleOnRN(hold, true);
    })
    .onStart(({ absoluteX, absoluteY }) => {
      const { x: startX, y: startY } = start.get();
      head.set({ x: absoluteX - startX, y: absoluteY - startY });
    })
    .onUpdate(({ translationX, translationY }) => {
      // The way of the first finger: a second one on the same tile moves nothing.
      const offsetX = head.get().x + translationX;
      const offsetY = head.get().y + translationY;
      x.set(offsetX);
      y.set(offsetY);
      const { x: startX, y: startY } = start.get();
      const area = measure(dropAreaRef);
      const over = area
        ? targetForPoint(
            dropLayout,
            area.pageX,
            area.pageY,
            area.width,
            area.height,
            startX + offsetX,
            startY + offsetY,
          )
        : 0;
      target.set(over);
      dropTarget.set(over);
    })
    .onEnd((_event, success) => {
      if (success) scheduleOnRN(drop, target.get());
    })
    .onFinalize(() => {
      dragging.set(false);
      dropTarget.set(0);
      x.set(withSpring(0, flyingBack));
      y.set(withSpring(0, flyingBack));
      scheduleOnRN(hold, false);
    });

  const order = useAnimatedStyle(() => ({ zIndex: dragging.get() ? 100 : 0 }));
  const place = useAnimatedStyle(() => ({
    elevation: dragging.get() ? 12 : 0,
    transform: [{ translateX: x.get() }, { translateY: y.get() }],
  }));
  return (
    <Animated.View exiting={FadeOut.duration(120)} style={[columns ? third : null, order]}>
      <GestureDetector gesture={Gesture.Race(drag, tap)}>
        <Animated.View
          accessibilityActions={[{ name: 'activate', label: `Colocar ${value}` }]}
          accessibilityLabel={`Número ${value}. Toca para colocarlo en ${activeSlotLabel} o arrástralo a una casilla.`}
          accessible
          aria-disabled={disabled}
          onAccessibilityAction={choose}
          role="button"
          style={[
            tileLook,
            { height: look.size, paddingHorizontal: look.padding, ...(columns ? {} : { minWidth: look.size }) },
            place,
          ]}
          {...pressedWithoutTouch(choose)}
        >
          <Text className="text-xl font-extrabold text-ink" maxFontSizeMultiplier={1.3}>
            {unbroken(formatNumber(value))}
          </Text>
        </Animated.View>
      </GestureDetector>
    </Animated.View>
  );
}

const third = { width: '30%' } as const;
const tileLook = {
  alignItems: 'center',
  justifyContent: 'center',
  borderWidth: BORDER,
  borderRadius: 14,
  borderColor: '#C8D5E1',
  backgroundColor: '#FFFFFF',
} as const;
