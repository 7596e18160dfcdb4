/** The mascot beside the stop that matters now: it drops in on the first visit, muses, and hops when there is reason to. */
import { useIsFocused } from 'expo-router';
import { useEffect, useState } from 'react';
import { View } from 'react-native';
import Animated, {
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withSequence,
  withSpring,
  withTiming,
} from 'react-native-reanimated';
import { AnimatedPimu } from '@/app/pimu/animated-pimu';

export const COMPANION_SIZE = 76;

const IDLE_MS = 3000;
const THINKING_MS = 5000;
/** Over how many points of its fall the mascot appears, and from how high up it throws a shadow. */
const FADE_IN = 24;
const SHADOW_REACH = 140;

type MapCompanionProps = {
  /** Counts when the companion first appears: then it falls onto the map from above. */
  arriving?: boolean;
  celebrating: boolean;
  reducedMotion: boolean;
  left: number;
  top: number;
};

export function MapCompanion({ arriving = false, celebrating, reducedMotion, left, top }: MapCompanionProps) {
  const inFront = useIsFocused();
  const musing = useMusing(inFront && !celebrating && !reducedMotion);
  const [fallsFrom] = useState(arriving ? -(top + COMPANION_SIZE + 24) : 0);
  const arrival = useSharedValue(fallsFrom);
  const hop = useSharedValue(0);
  const tilt = useSharedValue(0);

  useEffect(() => {
    if (fallsFrom === 0) return;
    const fall = withTiming(0, { duration: 650, easing: Easing.in(Easing.quad) });
    const bounce = withTiming(-12, { duration: 130, easing: Easing.out(Easing.quad) });
    arrival.set(withDelay(300, withSequence(fall, bounce, withSpring(0, { damping: 9, stiffness: 200, mass: 1 }))));
  }, [fallsFrom, arrival]);

  useEffect(() => {
    if (!celebrating || reducedMotion) return;
    hop.set(withSequence(withTiming(-6, { duration: 180 }), withSpring(0)));
    tilt.set(withSequence(withTiming(-4, { duration: 170 }), withTiming(3, { duration: 170 }), withSpring(0)));
  }, [celebrating, reducedMotion, hop, tilt]);

  const moves = useAnimatedStyle(() => ({
    opacity: fallsFrom === 0 ? 1 : Math.min(1, (arrival.get() - fallsFrom) / FADE_IN),
    transform: [{ translateY: hop.get() + arrival.get() }, { rotate: `${tilt.get()}deg` }],
  }));
  const shade = useAnimatedStyle(() => {
    const closeness = 1 + Math.min(0, hop.get() + arrival.get()) / SHADOW_REACH;
    return { opacity: Math.max(0, closeness), transform: [{ scale: Math.max(0.3, closeness) }] };
  });
  return (
    <View pointerEvents="none" style={[box, { left, top }]}>
      <Animated.View style={[shadow, shade]} />
      <Animated.View style={moves}>
        <AnimatedPimu
          accessibilityLabel="Pimu te acompaña en el recorrido"
          mood={celebrating ? 'celebrate' : musing}
          size={COMPANION_SIZE}
        />
      </Animated.View>
    </View>
  );
}

/** Turns between standing and thinking for as long as it is active. */
function useMusing(active: boolean): 'idle' | 'think' {
  const [mood, setMood] = useState<'idle' | 'think'>('idle');
  useEffect(() => {
    if (!active) return;
    const timer = setTimeout(
      () => setMood(mood === 'idle' ? 'think' : 'idle'),
      mood === 'idle' ? IDLE_MS : THINKING_MS,
    );
    return () => clearTimeout(timer);
  }, [active, mood]);
  useEffect(() => {
    if (!active) setMood('idle');
  }, [active]);
  return mood;
}

const box = {
  position: 'absolute',
  width: COMPANION_SIZE,
  height: COMPANION_SIZE,
  justifyContent: 'flex-end',
} as const;
const shadow = {
  position: 'absolute',
  bottom: -3,
  alignSelf: 'center',
  width: 0.52 * COMPANION_SIZE,
  height: 7,
  borderRadius: '50%',
  backgroundColor: 'rgba(23, 50, 77, 0.16)',
} as const;
