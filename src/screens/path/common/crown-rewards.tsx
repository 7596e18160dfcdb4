/** The crowns of a result: a node's row that fills up, and the badge that counts what was won. */

import crownPicture from '@assets/welcome/crown.webp';
import { useEffect, useRef, useState } from 'react';
import { Image, Text, View } from 'react-native';
import Animated, {
  cancelAnimation,
  useAnimatedStyle,
  useSharedValue,
  withSequence,
  withTiming,
} from 'react-native-reanimated';
import { crownsInWords } from '@/app/ui/ui-kit';
import { drawTimes } from '@/exercise-ui/text/draw-each';
import { useReducedMotion } from '@/platform/reduced-motion';
import { say } from '@/platform/screen-reader';

/**
 * Shows the crowns of a result in two separate ways: a row of slots that fills one by one, and a
 * badge whose number climbs. In both, an effect sets timers that raise a count held in state, and
 * what is drawn follows from that count, so clearing the timers is enough to stop the climb. With
 * reduced motion, both show the final number from the start. The spoken message goes through one
 * shared hook and does not wait for the count to finish.
 */
const EMPTY_CROWN = '#D5E3F1';

type NodeCrownsProps = {
  /** Won by this practice. */
  earned: number;
  /** The node's crowns now, and the most it can hold. */
  total: number;
  maximum: number;
};

export function NodeCrowns({ earned, total, maximum }: NodeCrownsProps) {
  // The row opens with what the node held before this practice: with 3 earned and a total of 5,
  // two crowns are filled at first and three follow. The lower bound keeps the start at zero if
  // more was earned than the total holds.
  const shown = useFillingCount(Math.max(0, total - earned), total);
  useWonCrownsSpoken(earned);
  return (
    <View
      accessibilityLabel={`Tienes ${total} de ${maximum} coronas en este paso.`}
      accessible
      className="items-center gap-2"
      role="img"
    >
      <View className="min-h-[28px] flex-row items-center gap-2">
        <Text className="text-base font-bold text-secondary">Coronas de este paso</Text>
        {earned > 0 && (
          <View className="rounded-full bg-achievement px-2.5 py-0.5">
            <Text className="text-base font-extrabold text-ink">+{earned}</Text>
          </View>
        )}
      </View>
      <View className="flex-row flex-wrap justify-center gap-x-0.5 gap-y-1">
        {drawTimes(maximum, (place) => (
          <CrownSlot filled={place < shown} size={maximum > 8 ? 26 : 30} />
        ))}
      </View>
    </View>
  );
}

/** Counts up to the total, one crown after another. */
function useFillingCount(start: number, total: number): number {
  const still = useReducedMotion();
  const [shown, setShown] = useState(start);
  useEffect(() => {
    if (still) return;
    // The initial state counts only for the first render, so new numbers on a mounted row need
    // this to begin again.
    setShown(start);
    // From 2 to 5, three timers set 3, 4 and 5 after 500, 640 and 780 ms. Equal numbers give no
    // timers.
    const timers = Array.from({ length: total - start }, (_, step) =>
      setTimeout(() => setShown(start + step + 1), 500 + step * 140),
    );
    return () => timers.forEach(clearTimeout);
  }, [still, start, total]);
  return still ? total : shown;
}

function useWonCrownsSpoken(count: number): void {
  useEffect(() => {
    if (count > 0) say(`Has ganado ${crownsInWords(count)}.`);
  }, [count]);
}

/** Pops when it is filled before the learner's eyes. */
function CrownSlot({ filled, size }: { filled: boolean; size: number }) {
  const still = useReducedMotion();
  // The ref keeps the value of the first render, so a crown that was already there does not pop.
  const filledAtFirst = useRef(filled);
  const scale = useSharedValue(1);
  const pop = useAnimatedStyle(() => ({ transform: [{ scale: scale.get() }] }));
  useEffect(() => {
    if (!filled || filledAtFirst.current || still) return;
    scale.set(withSequence(withTiming(1.35, { duration: 140 }), withTiming(1, { duration: 140 })));
    // A pop cut short would otherwise leave the crown enlarged.
    return () => {
      cancelAnimation(scale);
      scale.set(1);
    };
  }, [filled, still, scale]);
  return (
    <Animated.View style={pop}>
      <Image
        fadeDuration={0}
        resizeMode="contain"
        source={crownPicture}
        style={{ width: size, height: size }}
        {...(filled ? {} : { tintColor: EMPTY_CROWN })}
      />
    </Animated.View>
  );
}

/** Floats over the top of its page and counts up the crowns just won. */
export function CrownReward({ count }: { count: number }) {
  const still = useReducedMotion();
  const [shown, setShown] = useState(1);
  const scale = useSharedValue(1);
  const pulse = useAnimatedStyle(() => ({ transform: [{ scale: scale.get() }] }));
  useWonCrownsSpoken(count);
  useEffect(() => {
    if (still) return;
    setShown(1);
    scale.set(withSequence(withTiming(1.05, { duration: 160 }), withTiming(1, { duration: 160 })));
    // The climb lasts 600 ms at most: 5 crowns come 80 ms apart, 16 crowns 40 ms apart. The inner
    // maximum avoids a division by zero for a single crown.
    const step = Math.min(80, 600 / Math.max(count - 1, 1));
    // The badge already shows 1, so the first timer sets 2 and the last one sets the count.
    const timers = Array.from({ length: count - 1 }, (_, index) =>
      setTimeout(() => setShown(index + 2), (index + 1) * step),
    );
    return () => {
      timers.forEach(clearTimeout);
      cancelAnimation(scale);
      scale.set(1);
    };
  }, [still, count, scale]);
  return (
    <View aria-hidden className="absolute inset-x-0 top-4 z-10 items-center" pointerEvents="none">
      <Animated.View
        className="flex-row items-center gap-2 rounded-full border border-b-[3px] border-achievement-line bg-achievement-soft py-1.5 pr-4 pl-3"
        style={pulse}
      >
        <Image fadeDuration={0} resizeMode="contain" source={crownPicture} style={badgeCrownSize} />
        <Text className="text-2xl font-extrabold text-achievement-text">+{still ? count : shown}</Text>
      </Animated.View>
    </View>
  );
}

const badgeCrownSize = { width: 32, height: 32 } as const;
