/** The stops of the map: a round button with its picture, and around it all that tells how the learner stands there. */
import type { ReactNode } from 'react';
import { Image, Pressable, type StyleProp, Text, View, type ViewStyle } from 'react-native';
import Animated, { type SharedValue, useAnimatedStyle } from 'react-native-reanimated';
import { withoutGroups } from '@/exercises/core/numbers/number-format';
import { usePageSize } from '@/platform/page-size';
import { useReducedMotion } from '@/platform/reduced-motion';
import { EXAM_COLORS, examEmblem } from './exam-look';
import { learningPathLandmarkPresentationForNode } from './landmarks';
import { fittingFontSize } from './map-layout';
import {
  CelebrationSparkles,
  CornerBadge,
  type Crowns,
  Floating,
  LARGEST_LETTERS,
  NodeCrownBadge,
  RecommendationBubble,
  type StopBadge,
  useHasMoved,
} from './stop-marks';

/**
 * Draws the practice stops and the exam stops of the map. Both exported stops turn what is known
 * of the learner into a look, a spoken label, a badge and a picture, and hand these to one shared
 * frame. The frame places the column, draws the round button and sets badge, sparkles, words,
 * crowns and bubble around it. Position and animation values pass through the two stops to the
 * frame, so the caller decides when a stop pulses or celebrates.
 */
const nodeLooks = {
  passed: { fill: '#D5EFDF', border: '#5CB783', title: '#176B44' },
  failed: { fill: '#FFE4DA', border: '#E8825A', title: '#A2401C' },
  recommended: { fill: '#FFFFFF', border: '#195DB5', title: '#17324D' },
  open: { fill: '#E6F1FB', border: '#AFC7DA', title: '#17324D' },
} as const;

/**
 * Has the same four keys as the practice looks, so the frame can draw either kind. A recommended
 * exam differs from an open one only in its border, which takes the blue of a recommended
 * practice.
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

/**
 * Indexed with the keys of the practice looks, so this compiles only while the exam looks have
 * each of those keys too.
 */
type StopLook = (typeof nodeLooks | typeof examLooks)[keyof typeof nodeLooks];

/** Where a stop stands on the map, and what the map is playing at it. */
export type StopSetting = {
  /**
   * The centre of the round button, not a corner of the column. The frame takes off half the
   * column width and half the button size.
   */
  x: number;
  y: number;
  columnWidth: number;
  recommended: boolean;
  /** The stop is being celebrated: it sparkles. */
  celebrating: boolean;
  /** The pulse that runs through the stop now. */
  scale: SharedValue<number> | undefined;
  /** A new key lets the crowns pop, after a delay in milliseconds. */
  crownPop: { key: number; delay: number } | undefined;
};

type NodeStopProps = StopSetting & {
  id: string;
  title: string;
  goal: string;
  status: 'passed' | 'failed' | 'unstarted';
  /** Once the learner has tried the stop. */
  crowns: Crowns | undefined;
  /** What the bubble over a recommended stop says; nothing while it is held back. */
  bubble: string | undefined;
  bubblePops: boolean;
  onPress: () => void;
};

export function NodeStop({ id, title, goal, status, crowns, bubble, bubblePops, onPress, ...setting }: NodeStopProps) {
  const { recommended, columnWidth } = setting;
  const reducedMotion = useReducedMotion();
  // A result outranks the recommendation: a failed stop that is recommended keeps the failed
  // colours, and shows that it is recommended by its size, shadow and badge.
  const look = nodeLooks[status !== 'unstarted' ? status : recommended ? 'recommended' : 'open'];
  const landmark = learningPathLandmarkPresentationForNode(id);
  // Parts that do not apply are false or undefined and drop out in the filter below. A failed,
  // recommended stop with 1 of 3 crowns is read as its title, then "práctica terminada, necesita
  // repaso", "1 de 3 coronas" and "recomendado".
  const spoken = [
    title,
    status === 'passed' && 'práctica superada',
    status === 'failed' && 'práctica terminada, necesita repaso',
    crowns && `${crowns.count} de ${crowns.maximum} coronas`,
    recommended && 'recomendado',
  ];
  // The badge follows another order than the look: recommended wins over failed, but passed wins
  // over recommended. An unstarted stop has a badge only when it is recommended. The picture stays
  // slightly faded until the stop is recommended or has crowns to show.
  return (
    <Stop
      {...setting}
      accessibilityHint={goal}
      accessibilityLabel={spoken.filter(Boolean).join(', ')}
      badge={status !== 'passed' && recommended ? 'recommended' : status === 'unstarted' ? undefined : status}
      border={{ width: 3, bottom: recommended ? 6 : 4 }}
      bubble={bubble === undefined ? null : <RecommendationBubble label={bubble} pop={bubblePops} />}
      crowns={crowns}
      look={look}
      onPress={onPress}
      shadow={recommended ? shadows.recommended : status === 'passed' ? shadows.raised : shadows.flat}
      size={recommended ? 96 : 84}
      text={
        <StopText className="leading-[18px] font-bold" color={look.title} lines={3} size={15} width={columnWidth}>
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
  result: { passed: boolean; best: number; total: number } | undefined;
  crowns: Crowns | undefined;
  onPress: () => void;
};

export function ExamStop({ title, unitTitle, result, crowns, onPress, ...setting }: ExamStopProps) {
  const { recommended, celebrating, columnWidth } = setting;
  // As with a practice, the result comes before the recommendation, so a failed exam keeps its
  // colours when it is recommended again.
  const look = examLooks[result ? (result.passed ? 'passed' : 'failed') : recommended ? 'recommended' : 'open'];
  // The emblem is scaled from this size: 74 wide in a button of 100, just under 80 in one of 108.
  const size = recommended ? 108 : 100;
  const spoken = [
    `${title}: ${unitTitle}`,
    result && (result.passed ? 'aprobado' : 'puedes repetirlo'),
    result && `mejor resultado ${result.best} de ${result.total}`,
    recommended && 'recomendado',
  ];
  // Only a passed exam carries a badge; a failed one is told by its colours and its label. The
  // bubble is held back while the stop celebrates and returns once that ends, if the exam is still
  // recommended.
  return (
    <Stop
      {...setting}
      accessibilityLabel={spoken.filter(Boolean).join(', ')}
      badge={result?.passed ? 'passed' : undefined}
      border={{ width: 4, bottom: 7 }}
      bubble={recommended && !celebrating ? <RecommendationBubble label="¡Haz el examen!" /> : null}
      crowns={crowns}
      look={look}
      onPress={onPress}
      shadow={recommended ? shadows.recommended : shadows.raised}
      size={size}
      text={
        <>
          <StopText
            className="leading-[19px] font-extrabold"
            color={look.title}
            lines={2}
            size={14}
            width={columnWidth}
          >
            {title}
          </StopText>
          <StopText
            className="leading-[17px] font-normal text-secondary"
            lines={2}
            size={12.25}
            weight="regular"
            width={columnWidth}
          >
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

type StopProps = StopSetting & {
  size: number;
  look: StopLook;
  /**
   * The bottom edge is given apart because it is thicker than the others, which makes the button
   * look raised. It overrides the general width on that side.
   */
  border: { width: number; bottom: number };
  shadow: string;
  /** The picture in the button. */
  children: ReactNode;
  badge: StopBadge | undefined;
  bubble: ReactNode;
  text: ReactNode;
  crowns: Crowns | undefined;
  accessibilityLabel: string;
  accessibilityHint?: string;
  onPress: () => void;
};

/**
 * The button alone speaks for the whole stop: picture, words, badge and crowns are hidden from
 * screen readers, so whatever they tell has to be in the label as well.
 */
function Stop({
  x,
  y,
  columnWidth,
  recommended,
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
  // With reduced motion the badge appears without a zoom and the sparkles are left out. The pulse
  // is not checked here: a scale that is passed in is applied.
  const reducedMotion = useReducedMotion();
  // The two columns are different components, so a change between them mounts the whole stop anew.
  // The hook allows that change once, from still to pulsing, and never back, so the end of a pulse
  // does not rebuild the stop.
  const Column = useHasMoved(recommended || scale !== undefined) ? PulsingColumn : StillColumn;
  // A stop at x 200 and y 300 with a column of 120 and a size of 84 starts at left 140 and top
  // 258. At size 96 the top is 252, so the button grows around the same centre. Words and crowns
  // follow below.
  return (
    <Column scale={scale} style={[columnStyle, { left: x - columnWidth / 2, top: y - size / 2, width: columnWidth }]}>
      <View style={{ width: size, height: size }}>
        <Pressable
          accessibilityHint={accessibilityHint}
          accessibilityLabel={withoutGroups(accessibilityLabel)}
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
        {badge && <CornerBadge badge={badge} zooms={celebrating && !reducedMotion} />}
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
    </Column>
  );
}

type ColumnProps = { scale: SharedValue<number> | undefined; style: StyleProp<ViewStyle>; children: ReactNode };

/**
 * Without a shared value the scale rests at 1, so the column can stay mounted after the caller has
 * taken the pulse away. Its own empty area lets touches through to what lies beneath.
 */
function PulsingColumn({ scale, style, children }: ColumnProps) {
  const pulse = useAnimatedStyle(() => ({ transform: [{ scale: scale ? scale.get() : 1 }] }));
  return (
    <Animated.View pointerEvents="box-none" style={[style, pulse]}>
      {children}
    </Animated.View>
  );
}

/** Most stops never move: a plain view is there much sooner. */
function StillColumn({ style, children }: ColumnProps) {
  return (
    <View pointerEvents="box-none" style={style}>
      {children}
    </View>
  );
}

/**
 * Each stop is placed by itself, so a long title pushes no other stop away. The gap separates
 * button, words and crowns; the bubble is positioned absolutely and takes no room among them.
 */
const columnStyle = { position: 'absolute', alignItems: 'center', gap: 5 } as const;

type StopTextProps = {
  className: string;
  color?: string;
  lines: number;
  width: number;
  /** Of the letters, where the lines suffice for them. */
  size: number;
  /**
   * Used for measuring only. The weight that is drawn comes from the class name, so the two have
   * to agree or the fitted size is wrong.
   */
  weight?: 'regular' | 'bold';
  children: string;
};

/** The words under a stop. The stop's own label speaks for them. */
function StopText({ className, color, lines, width, size, weight = 'bold', children }: StopTextProps) {
  // With the larger letters of a phone, it has to fit as well.
  const growth = Math.min(usePageSize().fontScale, LARGEST_LETTERS);
  // The phone enlarges the letters when it draws them, so they are measured against a column
  // narrowed by the same factor. At a growth of 1.15, a width of 120 counts as about 104, and the
  // size found still fits after the enlargement.
  const fontSize = fittingFontSize(children, { lines, width: width / growth, weight, largest: size });
  return (
    <Text
      aria-hidden
      className={`text-center text-balance ${className}`}
      maxFontSizeMultiplier={LARGEST_LETTERS}
      numberOfLines={lines}
      style={{ fontSize, ...(color ? { color } : {}) }}
      textBreakStrategy="balanced"
    >
      {children}
    </Text>
  );
}
