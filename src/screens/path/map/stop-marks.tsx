/** The marks at a stop of the map: its badge, its crowns, the bubble over it, and how it moves and sparkles. */
import { useIsFocused } from 'expo-router';
import Check from 'lucide-react-native/icons/check';
import Crown from 'lucide-react-native/icons/crown';
import Sparkle from 'lucide-react-native/icons/sparkle';
import Sparkles from 'lucide-react-native/icons/sparkles';
import Undo from 'lucide-react-native/icons/undo-2';
import { type ReactNode, useEffect, useState } from 'react';
import { type StyleProp, Text, View, type ViewStyle } from 'react-native';
import Animated, {
  cancelAnimation,
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withRepeat,
  withSequence,
  withTiming,
  ZoomIn,
} from 'react-native-reanimated';
import { Icon } from '@/app/ui/icon';

/** Stops stand close: with the largest letters of the phone, their texts would run into each other. */
export const LARGEST_LETTERS = 1.15;

/**
 * The keys also form the badge type, so a new entry here widens that type. The light yellow badge
 * takes a dark icon, the two stronger colours a white one.
 */
const badges = {
  passed: { colour: '#329F68', icon: Check, iconColour: 'white' },
  failed: { colour: '#E8825A', icon: Undo, iconColour: 'white' },
  recommended: { colour: '#F3C64E', icon: Sparkles, iconColour: 'ink' },
} as const;

export type StopBadge = keyof typeof badges;

/**
 * Hangs over the top right corner of the box around the button and takes no touches, so a press on
 * it still reaches the button.
 */
export function CornerBadge({ badge, zooms }: { badge: StopBadge; zooms: boolean }) {
  const { colour, icon, iconColour } = badges[badge];
  return (
    <Zooming style={[cornerStyle, { backgroundColor: colour }]} zooms={zooms}>
      <Icon color={iconColour} icon={icon} size={16} strokeWidth={3} />
    </Zooming>
  );
}

type ZoomingProps = { zooms: boolean; style: StyleProp<ViewStyle>; children: ReactNode };

/** Only a new view comes in with a zoom, and what stands still is drawn much faster as a plain one. */
function Zooming({ zooms, ...view }: ZoomingProps) {
  // A change of the flag swaps one component for another, so React mounts a new view. That is why
  // a badge already on show zooms in when its stop begins to celebrate; when the flag falls, the
  // plain view takes over without a zoom.
  return zooms ? (
    <Animated.View aria-hidden entering={ZoomIn.duration(260)} pointerEvents="none" {...view} />
  ) : (
    <View aria-hidden pointerEvents="none" {...view} />
  );
}

/** True from the first time on: a view that has begun to move stays one that can. */
export function useHasMoved(moves: boolean): boolean {
  // For moves of false, true, false the result is false, true, true.
  const [moved, setMoved] = useState(moves);
  // React allows a component to set its own state while rendering and renders it again at once.
  // The check on the old value keeps this from looping.
  if (moves && !moved) setMoved(true);
  return moves || moved;
}

const cornerStyle = {
  position: 'absolute',
  top: -3,
  right: -3,
  width: 30,
  height: 30,
  alignItems: 'center',
  justifyContent: 'center',
  borderRadius: 15,
  borderWidth: 3,
  borderColor: '#FFFFFF',
} as const;

/**
 * The sparkles come in one after the other, with delays of 0, 100 and 180 ms, and the last is
 * complete after 420 ms. Nothing here takes them away: they stay until the stop stops rendering
 * them.
 */
export function CelebrationSparkles() {
  return (
    <View aria-hidden pointerEvents="none" style={everywhere}>
      <Animated.View entering={ZoomIn.duration(230)} style={{ position: 'absolute', left: -16, top: -8 }}>
        <Sparkle color="#E5A50A" fill="#FFC83D" size={26} />
      </Animated.View>
      <Animated.View entering={ZoomIn.duration(260).delay(100)} style={{ position: 'absolute', right: -26, top: 42 }}>
        <Sparkle color="#329F68" fill="#5CB783" size={22} />
      </Animated.View>
      <Animated.View entering={ZoomIn.duration(240).delay(180)} style={{ position: 'absolute', left: -18, bottom: 4 }}>
        <Sparkle color="#195DB5" fill="#6AA5E8" size={18} />
      </Animated.View>
    </View>
  );
}

const everywhere = { position: 'absolute', top: 0, right: 0, bottom: 0, left: 0 } as const;

export type Crowns = { count: number; maximum: number };

type NodeCrownBadgeProps = Crowns & {
  /**
   * Undefined means no pop. A change to another number starts a new one; the same number again
   * does nothing.
   */
  animationKey?: number | undefined;
  delay: number;
  reducedMotion: boolean;
};

/** The crowns won at a stop. The stop's own label speaks for it. */
export function NodeCrownBadge({ count, maximum, ...pop }: NodeCrownBadgeProps) {
  const badge = (
    <View className="flex-row items-center gap-1 rounded-full border border-achievement-line bg-achievement-soft px-2.5 py-0.5">
      <Icon color="achievement" filled icon={Crown} size={15} />
      <Text className="text-sm font-extrabold text-achievement-text" maxFontSizeMultiplier={LARGEST_LETTERS}>
        {count}/{maximum}
      </Text>
    </View>
  );
  // Crowns that have never had a key stay in a plain view. After the first key the animated view
  // remains, even if the key is taken away.
  return useHasMoved(pop.animationKey !== undefined) ? (
    <Popping {...pop}>{badge}</Popping>
  ) : (
    <View aria-hidden pointerEvents="none">
      {badge}
    </View>
  );
}

type PoppingProps = Omit<NodeCrownBadgeProps, keyof Crowns> & { children: ReactNode };

function Popping({ animationKey, delay, reducedMotion, children }: PoppingProps) {
  const scale = useSharedValue(1);
  const pop = useAnimatedStyle(() => ({ transform: [{ scale: scale.get() }] }));
  useEffect(() => {
    // This view is first mounted with the key already set, so the first pop starts from here on
    // mounting.
    if (animationKey === undefined || reducedMotion) return;
    const ease = { duration: 160, easing: Easing.out(Easing.cubic) };
    // Grows to 112 percent in 160 ms and shrinks back in another 160. With a delay of 300 the pop
    // is over after 620 ms.
    scale.set(withDelay(delay, withSequence(withTiming(1.12, ease), withTiming(1, ease))));
    // Also runs before the next pop, so one that is cut short does not leave the crowns enlarged.
    return () => {
      cancelAnimation(scale);
      scale.set(1);
    };
  }, [animationKey, delay, reducedMotion, scale]);
  return (
    <Animated.View aria-hidden pointerEvents="none" style={pop}>
      {children}
    </Animated.View>
  );
}

/** Points at the stop to go to now. */
export function RecommendationBubble({ label, pop = false }: { label: string; pop?: boolean }) {
  return (
    <Zooming style={bubbleStyle} zooms={pop}>
      <View className="rounded-full bg-brand px-3.5 py-1.5">
        <Text
          className="text-[15px] leading-[18px] font-extrabold text-white"
          maxFontSizeMultiplier={LARGEST_LETTERS}
          numberOfLines={1}
        >
          {label}
        </Text>
      </View>
      <View style={bubbleTipStyle} />
    </Zooming>
  );
}

/**
 * Lifted 40 above the top of the column and out of its flow, so the stop does not shift when the
 * bubble comes or goes.
 */
const bubbleStyle = { position: 'absolute', top: -40, alignItems: 'center' } as const;
/**
 * A box without size shows only its borders: with both sides transparent, the top one is left as a
 * triangle 14 wide and 8 high that points down at the stop.
 */
const bubbleTipStyle = {
  width: 0,
  height: 0,
  borderLeftWidth: 7,
  borderRightWidth: 7,
  borderTopWidth: 8,
  borderLeftColor: 'transparent',
  borderRightColor: 'transparent',
  borderTopColor: '#195DB5',
} as const;

/** Lets its content rise and sink for as long as it is active and no other screen lies over it. */
export function Floating({ active, children }: { active: boolean; children: ReactNode }) {
  // Content that has never been active gets a plain view and no animation hooks. The first
  // activation mounts it anew in the animated one, where it stays.
  return useHasMoved(active) ? <Lifted active={active}>{children}</Lifted> : <View>{children}</View>;
}

function Lifted({ active, children }: { active: boolean; children: ReactNode }) {
  const inFront = useIsFocused();
  const lift = useSharedValue(0);
  const float = useAnimatedStyle(() => ({ transform: [{ translateY: lift.get() }] }));
  useEffect(() => {
    if (!active || !inFront) return;
    // Rises by 4 in 1.3 seconds and sinks back in the same time; -1 repeats this without end, and
    // true lets every second run go backwards.
    lift.set(withRepeat(withTiming(-4, { duration: 1300, easing: Easing.inOut(Easing.quad) }), -1, true));
    // The repeat has no end of its own, so it is cancelled when the stop is no longer active or
    // the screen loses focus. Going back to 0 lets the next run start from rest.
    return () => {
      cancelAnimation(lift);
      lift.set(0);
    };
  }, [active, inFront, lift]);
  return <Animated.View style={float}>{children}</Animated.View>;
}
