/** Filling the boxes of an answer one after the other: which box waits, and what becomes of the answer. */
import { useState } from 'react';
import type { View } from 'react-native';
import { useAnimatedRef, useSharedValue } from 'react-native-reanimated';
import { say } from '@/platform/screen-reader';

type Slots<Slot extends string> = Readonly<Record<Slot, number | null>>;

type SlotsInUse<Slot extends string> = {
  /** In the order in which they are filled. */
  order: readonly [Slot, ...Slot[]];
  /** As they are spoken: "el numerador". */
  names: Readonly<Record<Slot, string>>;
  answer: Slots<Slot> | undefined;
  disabled: boolean;
  onAnswer: (answer: Slots<Slot>) => void;
};

export function useSlots<Slot extends string>({ order, names, answer, disabled, onAnswer }: SlotsInUse<Slot>) {
  // Opened again, as after a look at its explanation, a question goes on at the first empty box.
  const [active, setActive] = useState(order.find((slot) => answer?.[slot] === null) ?? order[0]);
  const [wasAnswered, setWasAnswered] = useState(answer !== undefined);
  // An answer that was taken back, as for a second try, begins anew.
  if (wasAnswered !== (answer !== undefined)) {
    setWasAnswered(!wasAnswered);
    if (!answer) setActive(order[0]);
  }

  const dropTarget = useSharedValue(0);
  const dropArea = useAnimatedRef<View>();
  const placed = answer ?? (Object.fromEntries(order.map((slot) => [slot, null])) as Slots<Slot>);
  const fill = (slot: Slot | undefined, value: number) => {
    if (disabled || slot === undefined) return;
    say(`${value} en ${names[slot]}`);
    onAnswer({ ...placed, [slot]: value });
    setActive(order[order.indexOf(slot) + 1] ?? slot);
  };
  /** The box waits now, and gives back its number. */
  const press = (slot: Slot) => {
    if (disabled) return;
    setActive(slot);
    if (placed[slot] === null) return;
    say(`${placed[slot]} ya no está en ${names[slot]}`);
    onAnswer({ ...placed, [slot]: null });
  };
  return {
    /** For the view around all boxes. */
    dropArea,
    /** For the `NumberSlot` of a box. */
    slotProps: (slot: Slot) => ({
      disabled,
      dropTarget,
      isActive: active === slot,
      onPress: () => press(slot),
      target: order.indexOf(slot) + 1,
      value: placed[slot],
    }),
    /** For the `DraggableNumberBank` that fills the boxes. */
    bankProps: {
      activeSlotLabel: names[active],
      disabled,
      dropAreaRef: dropArea,
      dropTarget,
      /** A tile was tapped. */
      onChoose: (value: number) => fill(active, value),
      /** A tile was let go over a box, counted from 1, or over none. */
      onDrop: (value: number, target: number) => fill(order[target - 1], value),
      placedValues: order.map((slot) => placed[slot]),
    },
  };
}
