/** The learner's home and the family's, with what joins them: grey while nothing does, blue once they are connected. */
import familyPicture from '@assets/family-connection/vamopimu-family-connection2.webp';
import { useEffect } from 'react';
import { Image, View } from 'react-native';
import Animated, {
  cancelAnimation,
  useAnimatedStyle,
  useSharedValue,
  withRepeat,
  withTiming,
} from 'react-native-reanimated';
import Svg, { Circle, Defs, LinearGradient, Path, Stop } from 'react-native-svg';
import { usePageSize } from '@/platform/page-size';
import { useReducedMotion } from '@/platform/reduced-motion';

/** All places are in units of this canvas. */
const WIDTH = 399;
const HEIGHT = 283;
/**
 * Each drawing uses this view box, so its paths keep their canvas coordinates however wide the
 * artwork is shown.
 */
const VIEW_BOX = `0 0 ${WIDTH} ${HEIGHT}`;
/**
 * `x` and `y` are the centre of the avatar, not its corner: half the diameter is taken off when it
 * is placed.
 */
const AVATAR = { x: 92, y: 135, diameter: 78 } as const;

const LINKS = 'M151 74C160 70 166 67 172 65M234 65C254 69 270 78 288 94';
const RAYS = 'M202 5V22M176 20L182 28M228 20L222 28';
const CHECK = 'M187 65L197 75L216 52';

const GREY = '#B7C5D7';
const LIGHT_BLUE = '#A7D9F8';
const RAY_BLUE = '#078BEE';
const BADGE_BLUES = ['#0CA8F4', '#0763E7'] as const;

/** With less than this left of the window's height, the picture would push the button below it out of sight. */
const HEIGHT_LEFT = 375;
/** In a window that is lower still, the page scrolls. */
const LEAST_WIDTH = 160;

/** As wide as the window and the texts around it let it be. */
export function useArtworkWidth(): number {
  // Larger text takes more of the height, so the reserve grows with `fontScale` and the least
  // width shrinks. At scale 1, a window 390 wide and 700 high gives 700 − 375 = 325; at a height
  // of 500 the 125 left over is raised to 160. The result is never wider than the window or the
  // canvas.
  const { width, height, fontScale } = usePageSize();
  return Math.min(width, Math.max(height - HEIGHT_LEFT * fontScale, LEAST_WIDTH / fontScale), WIDTH);
}

type ArtworkProps = {
  /** A family member is connected. */
  accepted: boolean;
  avatarSource: number;
  /** A code is being claimed. */
  connecting: boolean;
  width: number;
};

export function FamilyConnectionArtwork({ accepted, avatarSource, connecting, width }: ArtworkProps) {
  const reducedMotion = useReducedMotion();
  const checkProgress = useSharedValue(0);
  // −1 stands for "no code is being claimed": `pulsing` turns every value below 0 into an opacity
  // of 0.
  const connectingProgress = useSharedValue(-1);

  useEffect(() => {
    // Runs both ways, so the badge also fades out when `accepted` becomes false again. With
    // reduced motion the duration is 0 and the end state is there without a visible change.
    checkProgress.set(withTiming(accepted ? 1 : 0, { duration: reducedMotion ? 0 : 320 }));
  }, [accepted, reducedMotion, checkProgress]);
  useEffect(() => {
    if (!connecting) return;
    // With reduced motion the value goes straight to 1 and the light links simply stay lit.
    // Otherwise it runs to 1 in 550 ms and back, without end, until the cleanup below.
    connectingProgress.set(reducedMotion ? 1 : withRepeat(withTiming(1, { duration: 550 }), -1, true));
    return () => {
      // The repeat has no end of its own, so it is cancelled first; putting −1 back then hides the
      // layer.
      cancelAnimation(connectingProgress);
      connectingProgress.set(-1);
    };
  }, [connecting, reducedMotion, connectingProgress]);

  const pulsing = useAnimatedStyle(() => {
    const progress = connectingProgress.get();
    // From 0 upwards the opacity lies between 0.25 and 1: a progress of 0.5 gives 0.625.
    return { opacity: progress < 0 ? 0 : 0.25 + 0.75 * progress };
  });
  // Opacity and size follow one value: halfway, the layer is half opaque at a scale of 0.925.
  const growing = useAnimatedStyle(() => ({
    opacity: checkProgress.get(),
    transform: [{ scale: 0.85 + 0.15 * checkProgress.get() }],
  }));

  // Turns canvas units into layout points. A width of 133 makes a unit one third: the avatar is 26
  // across, and its top lies at 135 / 3 − 13 = 32.
  const unit = width / WIDTH;
  const size = { width, height: HEIGHT * unit };
  const diameter = AVATAR.diameter * unit;
  const avatarPlace = {
    left: AVATAR.x * unit - diameter / 2,
    top: AVATAR.y * unit - diameter / 2,
    width: diameter,
    height: diameter,
    borderRadius: diameter / 2,
  };
  // The order of the layers matters: the grey drawing is always there, and the two blue ones fade
  // in over it without it being taken away. The whole is decoration, hidden from screen readers
  // and from touches.
  return (
    <View aria-hidden className="self-center overflow-hidden" pointerEvents="none" style={size}>
      <Image fadeDuration={0} resizeMode="contain" source={familyPicture} style={size} />
      <Image fadeDuration={0} source={avatarSource} style={[layer, avatarPlace]} />
      <View style={[layer, size]}>
        <Svg height="100%" viewBox={VIEW_BOX} width="100%">
          <Links colour={GREY} />
          <Rays colour={GREY} />
          <Circle cx={202} cy={65} fill={GREY} r={31} />
        </Svg>
      </View>
      <Animated.View style={[layer, size, pulsing]}>
        <Svg height="100%" viewBox={VIEW_BOX} width="100%">
          <Links colour={LIGHT_BLUE} />
        </Svg>
      </Animated.View>
      <Animated.View style={[layer, size, growing]}>
        <Svg height="100%" viewBox={VIEW_BOX} width="100%">
          <Defs>
            <LinearGradient gradientUnits="userSpaceOnUse" id="family-badge" x1={185} x2={220} y1={34} y2={94}>
              <Stop offset={0} stopColor={BADGE_BLUES[0]} />
              <Stop offset={1} stopColor={BADGE_BLUES[1]} />
            </LinearGradient>
          </Defs>
          <Links colour={LIGHT_BLUE} />
          <Rays colour={RAY_BLUE} />
          <Circle cx={202} cy={65} fill="url(#family-badge)" r={31} />
          <Path d={CHECK} fill="none" stroke="white" strokeLinecap="round" strokeLinejoin="round" strokeWidth={9} />
        </Svg>
      </Animated.View>
    </View>
  );
}

/**
 * Used by the component above, which is only rendered after the module has been evaluated, so the
 * constant is set by then.
 */
const layer = { position: 'absolute', left: 0, top: 0 } as const;

/**
 * Dashes of 1 with round ends on a stroke 6 wide come out as dots about 7 long, with some 4 units
 * free between them.
 */
const Links = ({ colour }: { colour: string }) => (
  <Path d={LINKS} fill="none" stroke={colour} strokeDasharray={[1, 10]} strokeLinecap="round" strokeWidth={6} />
);

const Rays = ({ colour }: { colour: string }) => (
  <Path d={RAYS} fill="none" stroke={colour} strokeLinecap="round" strokeWidth={8} />
);
