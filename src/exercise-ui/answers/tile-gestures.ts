/** A number tile under a finger: a tap and a drag compete for each touch, and the first one recognised wins. */
import { useEffect, useEffectEvent, useLayoutEffect, useMemo, useRef, useState } from 'react';
import type { View } from 'react-native';
import { Gesture } from 'react-native-gesture-handler';
import { type AnimatedRef, measure, type SharedValue, useSharedValue, withSpring } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { type DropLayout, targetForPoint } from './drop-target';

export type DropArea = {
  /** The view that holds the boxes. */
  dropAreaRef: AnimatedRef<View>;
  dropLayout: DropLayout;
  /** The box under a dragged tile, as `targetForPoint` counts: the boxes light up by it. */
  dropTarget: SharedValue<number>;
};

type TileGestures = DropArea & {
  disabled: boolean;
  onTap: () => void;
  /** Also called for a tile that was let go over no box, with 0. */
  onDrop: (target: number) => void;
  /** Told when a finger takes the tile, and when all that came of it is over. */
  onHold: (held: boolean) => void;
};

const DRAG_FROM = 8;
/** A slow finger taps, too. */
const LONGEST_TAP_MS = 60_000;
/** Without a mass of its own, a spring weighs 4 and swings on and on. */
const flyingBack = { damping: 18, stiffness: 220, mass: 1 };

export function useTileGestures({
  dropAreaRef,
  dropLayout,
  dropTarget,
  disabled,
  onTap,
  onDrop,
  onHold,
}: TileGestures) {
  const x = useSharedValue(0);
  const y = useSharedValue(0);
  const dragging = useSharedValue(false);
  /** Where the finger came down, and how far it went before the drag was one. */
  const start = useSharedValue({ x: 0, y: 0 });
  const head = useSharedValue({ x: 0, y: 0 });
  /** Its own target: another finger may carry another tile. */
  const target = useSharedValue(0);
  const hold = useSteady(useFirstAndLast(onHold));
  const tapped = useSteady(onTap);
  const dropped = useSteady(onDrop);

  // One and the same for as long as it can be: the phone sets gestures up anew whenever they change.
  const gesture = useMemo(() => {
    const tap = Gesture.Tap()
      .enabled(!disabled)
      .maxDuration(LONGEST_TAP_MS)
      .onBegin(() => scheduleOnRN(hold, true))
      .onEnd((_event, success) => {
        if (success) scheduleOnRN(tapped);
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
        if (success) scheduleOnRN(dropped, target.get());
      })
      .onFinalize(() => {
        dragging.set(false);
        dropTarget.set(0);
        x.set(withSpring(0, flyingBack));
        y.set(withSpring(0, flyingBack));
        scheduleOnRN(hold, false);
      });
    return Gesture.Race(drag, tap);
  }, [disabled, dropLayout, dropAreaRef, dropTarget, x, y, dragging, start, head, target, hold, tapped, dropped]);
  return { gesture, x, y, dragging };
}

/** One function for good, though what it does changes with each drawing. */
function useSteady<Words extends unknown[]>(act: (...words: Words) => void) {
  const latest = useRef(act);
  useLayoutEffect(() => {
    latest.current = act;
  });
  const [steady] = useState(
    () =>
      (...words: Words) =>
        latest.current(...words),
  );
  return steady;
}

/**
 * Several gestures follow each finger, and two fingers may hold a tile each. Only the first beginning and the last end
 * are passed on; the view's own end ends them all.
 */
export function useFirstAndLast(onChange: (underWay: boolean) => void) {
  const count = useRef(0);
  const stop = useEffectEvent(() => {
    if (count.current > 0) onChange(false);
    count.current = 0;
  });
  useEffect(() => stop, []);
  return (begins: boolean) => {
    const before = count.current;
    // A phone tells the end of a gesture also when its view has gone before.
    count.current = Math.max(0, before + (begins ? 1 : -1));
    if (before === (begins ? 0 : 1)) onChange(begins);
  };
}
