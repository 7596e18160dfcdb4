/** The stops of the map: a round button with its picture, and around it all that tells how the learner stands there. */
import { useIsFocused } from 'expo-router';
import type { LucideIcon } from 'lucide-react-native';
import Check from 'lucide-react-native/icons/check';
import Crown from 'lucide-react-native/icons/crown';
import Sparkle from 'lucide-react-native/icons/sparkle';
import Sparkles from 'lucide-react-native/icons/sparkles';
import Undo from 'lucide-react-native/icons/undo-2';
import { type ReactNode, useEffect } from 'react';
import { Image, Pressable, Text, View } from 'react-native';
import Animated, {
  cancelAnimation,
  Easing,
  type SharedValue,
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withRepeat,
  withSequence,
  withTiming,
  ZoomIn,
} from 'react-native-reanimated';
import { Icon } from '@/app/icon';
import { useReducedMotion } from '@/platform/reduced-motion';
import { EXAM_COLORS, examEmblem } from './exam-look';
import { learningPathLandmarkPresentationForNode } from './landmarks';

/**
 * The keys join two questions: how the last try went, and, for a stop without one, whether it is
 * recommended. `examLooks` must have the same keys, as `StopLook` reads both tables with the keys
 * of this one.
 */
const nodeLooks = {
  passed: { fill: '#D5EFDF', border: '#5CB783', title: '#176B44' },
  failed: { fill: '#FFE4DA', border: '#E8825A', title: '#A2401C' },
  recommended: { fill: '#FFFFFF', border: '#195DB5', title: '#17324D' },
  open: { fill: '#E6F1FB', border: '#AFC7DA', title: '#17324D' },
} as const;

/**
 * A recommended exam differs from an open one only in its border; its larger size, stronger shadow
 * and bubble come from `ExamStop`.
 */
const examLooks = {
  passed: {
    fill: EXAM_COLORS.passedBackground,
    border: EXAM_COLORS.passedBorder,
    title: EXAM_COLORS.passedText,
  },
  failed: {
    fill: EXAM_COLORS.reviewBackground,
    border: EXAM_COLORS.reviewBorder,
    title: EXAM_COLORS.reviewText,
  },
  recommended: { fill: EXAM_COLORS.background, border: '#195DB5', title: EXAM_COLORS.text },
  open: { fill: EXAM_COLORS.background, border: EXAM_COLORS.border, title: EXAM_COLORS.text },
} as const;

type StopLook = (typeof nodeLooks | typeof examLooks)[keyof typeof nodeLooks];

/** Where a stop stands on the map, and what the map is playing at it. */
export type StopSetting = {
  /**
   * `x` and `y` are the centre of the round button, not of the whole column with its texts. A
   * larger button therefore grows evenly around the same point of the way.
   */
  x: number;
  y: number;
  /**
   * The width left for the texts under the button, centred on `x`.
   */
  columnWidth: number;
  recommended: boolean;
  /** The stop is being celebrated: it sparkles. */
  celebrating: boolean;
  /** The pulse that runs through the stop now. */
  scale: SharedValue<number> | undefined;
  /** A new key lets the crowns pop, after a delay in milliseconds. */
  crownPop: { key: number; delay: number } | undefined;
};

/**
 * A stop shows its crowns whenever this object is there, so a count of 0 still appears, as in 0/3.
 * Only `undefined` hides the badge.
 */
export type Crowns = { count: number; maximum: number };

type NodeStopProps = StopSetting & {
  id: string;
  title: string;
  goal: string;
  status: 'passed' | 'failed' | 'unstarted';
  /** Once the learner has tried the stop. */
  crowns: Crowns | undefined;
  /** What the bubble over a recommended stop says; nothing while it is held back. */
  bubble: string | undefined;
  /**
   * Makes the bubble zoom in when it appears; otherwise it is simply there.
   */
  bubblePops: boolean;
  onPress: () => void;
};

/**
 * Turns the status of a practice into colours, badge, size and spoken label, and leaves the layout
 * to `Stop`. The position and the animation values pass through in `setting` untouched. A stop
 * that has no crowns object and is not recommended shows its picture slightly faded.
 */
export function NodeStop({ id, title, goal, status, crowns, bubble, bubblePops, onPress, ...setting }: NodeStopProps) {
  const { recommended, celebrating } = setting;
  const reducedMotion = useReducedMotion();
  // A finished try decides the colours even when the stop is recommended, but the badge follows
  // another order: passed, recommended, failed. So a failed stop that is recommended again keeps
  // the failed colours, yet has the sparkles badge and the larger size of 96.
  const look = nodeLooks[status !== 'unstarted' ? status : recommended ? 'recommended' : 'open'];
  const landmark = learningPathLandmarkPresentationForNode(id);
  // Parts that do not apply are false or undefined and are filtered out before joining. A passed
  // stop with 2 of 3 crowns is read as its title, "práctica superada, 2 de 3 coronas". The label
  // has to say all this because the picture, badge and texts are hidden from screen readers.
  const spoken = [
    title,
    status === 'passed' && 'práctica superada',
    status === 'failed' && 'práctica terminada, necesita repaso',
    crowns && `${crowns.count} de ${crowns.maximum} coronas`,
    recommended && 'recomendado',
  ];
  return (
    <Stop
      {...setting}
      accessibilityHint={goal}
      accessibilityLabel={spoken.filter(Boolean).join(', ')}
      badge={
        status === 'passed' ? (
          <CornerBadge colour={PASSED_BADGE} icon={Check} zooms={celebrating && !reducedMotion} />
        ) : recommended ? (
          <CornerBadge colour={RECOMMENDED_BADGE} icon={Sparkles} iconColour="ink" />
        ) : status === 'failed' ? (
          <CornerBadge colour={REVIEW_BADGE} icon={Undo} />
        ) : null
      }
      border={{ width: 3, bottom: recommended ? 6 : 4 }}
      bubble={bubble === undefined ? null : <RecommendationBubble label={bubble} pop={bubblePops} />}
      crowns={crowns}
      look={look}
      onPress={onPress}
      shadow={recommended ? shadows.recommended : status === 'passed' ? shadows.raised : shadows.flat}
      size={recommended ? 96 : 84}
      text={
        <StopText className="text-[15px] leading-[18px] font-bold" color={look.title} lines={3}>
          {title}
        </StopText>
      }
    >
      <Floating active={recommended && !reducedMotion}>
        <Image
          fadeDuration={0}
          resizeMode="contain"
          source={landmark.source}
          style={{
            width: landmark.size,
            height: landmark.size,
            opacity: recommended || crowns ? 1 : 0.8,
          }}
        />
      </Floating>
    </Stop>
  );
}

type ExamStopProps = StopSetting & {
  title: string;
  unitTitle: string;
  /**
   * Undefined until there is a result, which leaves the look to `recommended`. `best` and `total`
   * are only spoken, not shown.
   */
  result: { passed: boolean; best: number; total: number } | undefined;
  crowns: Crowns | undefined;
  onPress: () => void;
};

/**
 * The counterpart of `NodeStop` for exams: the look comes from the result, if there is one, and
 * the only corner badge is the one for a pass. Its bubble has a fixed text and is held back during
 * a celebration.
 */
export function ExamStop({ title, unitTitle, result, crowns, onPress, ...setting }: ExamStopProps) {
  const { recommended, celebrating } = setting;
  const reducedMotion = useReducedMotion();
  const look = examLooks[result ? (result.passed ? 'passed' : 'failed') : recommended ? 'recommended' : 'open'];
  // The emblem is sized from this value, so it grows with the button: 74 wide in a button of 100,
  // about 80 in one of 108.
  const size = recommended ? 108 : 100;
  const spoken = [
    `${title}: ${unitTitle}`,
    result && (result.passed ? 'aprobado' : 'puedes repetirlo'),
    result && `mejor resultado ${result.best} de ${result.total}`,
    recommended && 'recomendado',
  ];
  return (
    <Stop
      {...setting}
      accessibilityLabel={spoken.filter(Boolean).join(', ')}
      badge={
        result?.passed ? <CornerBadge colour={PASSED_BADGE} icon={Check} zooms={celebrating && !reducedMotion} /> : null
      }
      border={{ width: 4, bottom: 7 }}
      bubble={recommended && !celebrating ? <RecommendationBubble label="¡Haz el examen!" /> : null}
      crowns={crowns}
      look={look}
      onPress={onPress}
      shadow={recommended ? shadows.recommended : shadows.raised}
      size={size}
      text={
        <>
          <StopText className="text-base leading-[19px] font-extrabold" color={look.title} lines={2}>
            {title}
          </StopText>
          <StopText className="text-sm leading-[17px] text-secondary" lines={2}>
            {unitTitle}
          </StopText>
        </>
      }
    >
      <Image
        fadeDuration={0}
        resizeMode="contain"
        source={examEmblem}
        style={{ width: 0.74 * size, height: 0.74 * size }}
      />
    </Stop>
  );
}

// What every stop has ------------------------------------------------------------------------------

const shadows = {
  recommended: '0 8px 18px rgba(25, 93, 181, 0.28)',
  raised: '0 3px 7px rgba(23, 50, 77, 0.12)',
  flat: '0 1px 3px rgba(23, 50, 77, 0.08)',
} as const;

/**
 * The finished parts of a stop. `Stop` knows nothing of status or results; the callers have
 * already turned them into looks, badges and words.
 */
type StopProps = StopSetting & {
  size: number;
  look: StopLook;
  border: { width: number; bottom: number };
  shadow: string;
  /** The picture in the button. */
  children: ReactNode;
  badge: ReactNode;
  bubble: ReactNode;
  text: ReactNode;
  crowns: Crowns | undefined;
  accessibilityLabel: string;
  accessibilityHint?: string;
  onPress: () => void;
};

/**
 * Lays out a stop as a column: the button's box, then the texts, then the crowns. Badge and
 * sparkles are placed against the button's box, the bubble against the column, so none of them
 * pushes the texts down.
 */
function Stop({
  x,
  y,
  columnWidth,
  celebrating,
  scale,
  crownPop,
  size,
  look,
  border,
  shadow,
  children,
  badge,
  bubble,
  text,
  crowns,
  accessibilityLabel,
  accessibilityHint,
  onPress,
}: StopProps) {
  const reducedMotion = useReducedMotion();
  // Without a running pulse the scale is 1. The transform sits on the whole column, so button,
  // texts, crowns and bubble swell together.
  const pulse = useAnimatedStyle(() => ({ transform: [{ scale: scale ? scale.get() : 1 }] }));
  // The column is placed so that the button's centre falls on the given point: with x 200, y 300,
  // a column of 140 and a button of 96, left is 130 and top is 252. `box-none` lets touches beside
  // the button reach what lies under the column, which matters where columns overlap.
  return (
    <Animated.View
      pointerEvents="box-none"
      style={[columnStyle, { left: x - columnWidth / 2, top: y - size / 2, width: columnWidth }, pulse]}
    >
      <View style={{ width: size, height: size }}>
        <Pressable
          accessibilityHint={accessibilityHint}
          accessibilityLabel={accessibilityLabel}
          className="size-full items-center justify-center rounded-full active:scale-95"
          onPress={onPress}
          role="button"
          style={{
            backgroundColor: look.fill,
            borderColor: look.border,
            borderWidth: border.width,
            borderBottomWidth: border.bottom,
            boxShadow: shadow,
          }}
        >
          <View aria-hidden>{children}</View>
        </Pressable>
        {badge}
        {celebrating && !reducedMotion && <CelebrationSparkles />}
      </View>
      {text}
      {crowns && (
        <NodeCrownBadge
          animationKey={crownPop?.key}
          count={crowns.count}
          delay={crownPop?.delay ?? 0}
          maximum={crowns.maximum}
          reducedMotion={reducedMotion}
        />
      )}
      {bubble}
    </Animated.View>
  );
}

/**
 * Centring puts the button in the middle of the column, on which the calculation of `left` relies.
 * It also centres the bubble, which has no horizontal position of its own.
 */
const columnStyle = { position: 'absolute', alignItems: 'center', gap: 5 } as const;

/** Stops stand close: with the largest letters of the phone, their texts would run into each other. */
const LARGEST_LETTERS = 1.15;

/**
 * `lines` is the most that is shown before the text is cut off. Without `color` the colour must
 * come from `className`, as for the unit title under an exam.
 */
type StopTextProps = { className: string; color?: string; lines: number; children: string };

/** A line under a stop. The stop's own label speaks for it. */
function StopText({ className, color, lines, children }: StopTextProps) {
  return (
    <Text
      aria-hidden
      className={`text-center text-balance ${className}`}
      maxFontSizeMultiplier={LARGEST_LETTERS}
      numberOfLines={lines}
      style={color === undefined ? undefined : { color }}
      textBreakStrategy="balanced"
    >
      {children}
    </Text>
  );
}

const PASSED_BADGE = '#329F68';
const REVIEW_BADGE = '#E8825A';
const RECOMMENDED_BADGE = '#F3C64E';

type CornerBadgeProps = { colour: string; icon: LucideIcon; iconColour?: 'white' | 'ink'; zooms?: boolean };

/**
 * The badge is decoration: it takes no touches, so a press on it goes to the button beneath.
 * `entering` plays when the view mounts, so turning `zooms` on for a badge that is already there
 * does not replay it.
 */
function CornerBadge({ colour, icon, iconColour = 'white', zooms = false }: CornerBadgeProps) {
  return (
    <Animated.View
      {...(zooms && { entering: ZoomIn.duration(260) })}
      aria-hidden
      pointerEvents="none"
      style={[cornerStyle, { backgroundColor: colour }]}
    >
      <Icon color={iconColour} icon={icon} size={16} strokeWidth={3} />
    </Animated.View>
  );
}

/**
 * A radius of half the width makes it a circle. The white border of 3 leaves 24 inside for the
 * icon of 16, and the negative offsets let it stand out over the edge of the button's box.
 */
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
 * The sparkles appear one after another through their delays, and the last is fully grown at 180 +
 * 240 = 420 ms. They zoom in on mounting, so each new celebration plays them afresh because `Stop`
 * mounts them only while it lasts.
 */
function CelebrationSparkles() {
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

/**
 * Covers the button's box exactly, so the sparkles' offsets are counted from its edges and the
 * negative ones lie outside.
 */
const everywhere = { position: 'absolute', top: 0, right: 0, bottom: 0, left: 0 } as const;

type NodeCrownBadgeProps = Crowns & {
  /**
   * Undefined means no pop. Its value has no meaning beyond being different from the one before.
   */
  animationKey?: number | undefined;
  delay: number;
  reducedMotion: boolean;
};

/** The crowns won at a stop. The stop's own label speaks for it. */
export function NodeCrownBadge({ count, maximum, animationKey, delay, reducedMotion }: NodeCrownBadgeProps) {
  const scale = useSharedValue(1);
  const pop = useAnimatedStyle(() => ({ transform: [{ scale: scale.get() }] }));
  // Runs again when the key changes, which is how the same badge can pop more than once. With a
  // delay of 200 the crowns are largest at 360 ms and back to size at 520 ms.
  useEffect(() => {
    if (animationKey === undefined || reducedMotion) return;
    const ease = { duration: 160, easing: Easing.out(Easing.cubic) };
    scale.set(withDelay(delay, withSequence(withTiming(1.12, ease), withTiming(1, ease))));
    // Stops a pop that is still waiting or running and puts the size back, so an interrupted one
    // cannot leave the badge enlarged.
    return () => {
      cancelAnimation(scale);
      scale.set(1);
    };
  }, [animationKey, delay, reducedMotion, scale]);
  return (
    <Animated.View aria-hidden pointerEvents="none" style={pop}>
      <View className="flex-row items-center gap-1 rounded-full border border-achievement-line bg-achievement-soft px-2.5 py-0.5">
        <Icon color="achievement" filled icon={Crown} size={15} />
        <Text className="text-sm font-extrabold text-achievement-text" maxFontSizeMultiplier={LARGEST_LETTERS}>
          {count}/{maximum}
        </Text>
      </View>
    </Animated.View>
  );
}

/** Points at the stop to go to now. */
export function RecommendationBubble({ label, pop = false }: { label: string; pop?: boolean }) {
  return (
    <Animated.View
      {...(pop && { entering: ZoomIn.duration(260) })}
      aria-hidden
      pointerEvents="none"
      style={bubbleStyle}
    >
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
    </Animated.View>
  );
}

/**
 * Counted from the top of the column, which is also the top of the button, so the bubble stands
 * above it whatever the button's size.
 */
const bubbleStyle = { position: 'absolute', top: -40, alignItems: 'center' } as const;
/**
 * A box without size whose borders meet at a point: the transparent sides leave only the top
 * border visible, as a triangle 14 wide and 8 high that points down at the stop.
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
  const inFront = useIsFocused();
  const lift = useSharedValue(0);
  const float = useAnimatedStyle(() => ({ transform: [{ translateY: lift.get() }] }));
  // Starts and stops the movement with `active` and the focus of the screen. The repetition has no
  // end of its own, so without the focus check it would go on under a screen opened on top.
  useEffect(() => {
    if (!active || !inFront) return;
    // -1 repeats without end, and `true` runs every second turn backwards: 1.3 s up by 4 and 1.3 s
    // down again, without a jump between them.
    lift.set(withRepeat(withTiming(-4, { duration: 1300, easing: Easing.inOut(Easing.quad) }), -1, true));
    // Ends the endless repetition and sets the content back to its resting height, from which the
    // next start rises.
    return () => {
      cancelAnimation(lift);
      lift.set(0);
    };
  }, [active, inFront, lift]);
  return <Animated.View style={float}>{children}</Animated.View>;
}
