/** The mascot as a moving puppet: it breathes, thinks or celebrates, and hops from one mood to the next. */
import { useIsFocused } from 'expo-router';
import { type ReactNode, useEffect, useRef, useState } from 'react';
import { Image, View } from 'react-native';
import Animated, {
  Easing,
  type SharedValue,
  useAnimatedStyle,
  useFrameCallback,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import { useReducedMotion } from '@/platform/reduced-motion';
import { PIMU_CANVAS, type PimuLayer, pimuLayers, pimuPivots } from './pimu-layers';
import { CROUCH, moodMotion, type PimuMood, type PuppetPose, poseAt, restingPose } from './pimu-motion';

type AnimatedPimuProps = {
  mood?: PimuMood | undefined;
  /** The width in points. */
  size?: number | undefined;
  /** Without a label the puppet is decoration. */
  accessibilityLabel?: string | undefined;
};

export function AnimatedPimu({ mood = 'idle', size = 176, accessibilityLabel }: AnimatedPimuProps) {
  const { shownMood, pose, crouch } = usePuppet(mood);
  const scale = size / PIMU_CANVAS.width;
  const box = { width: size, height: PIMU_CANVAS.height * scale };
  const whole = useAnimatedStyle(() => {
    const { lift, squash: ownSquash } = pose.get();
    const squash = ownSquash + (CROUCH.squash - ownSquash) * crouch.get();
    return { transform: [{ translateY: lift * scale }, { scaleX: 2 - squash }, { scaleY: squash }] };
  });
  const spoken = accessibilityLabel
    ? { accessible: true, accessibilityLabel, role: 'img' as const }
    : { 'aria-hidden': true };
  return (
    <View className="self-center" pointerEvents="none" style={box} {...spoken}>
      <Animated.View aria-hidden style={[box, { transformOrigin: [box.width / 2, box.height, 0] }, whole]}>
        {/* While it crouches, the next puppet stands ready behind it: its pictures have loaded when it takes over. */}
        {[...new Set([shownMood, mood])].map((each) => (
          <View collapsable={false} key={each} style={[canvas, { opacity: each === shownMood ? 1 : 0 }]}>
            {each === 'think' ? (
              <ThinkingPuppet pose={pose} scale={scale} />
            ) : (
              <StandingPuppet celebrates={each === 'celebrate'} pose={pose} scale={scale} />
            )}
          </View>
        ))}
      </Animated.View>
    </View>
  );
}

/**
 * Moves the puppet on one clock for as long as it is shown. When another mood is wanted it crouches first, and changes at
 * the lowest point. With reduced motion it changes at once and holds still. Under another screen it rests: a cheap phone
 * needs its time for that one.
 */
function usePuppet(mood: PimuMood) {
  const reducedMotion = useReducedMotion();
  const inFront = useIsFocused();
  const [shownMood, setShownMood] = useState(mood);
  const previousMood = useRef(mood);
  const motion = useSharedValue(restingPose(mood));
  const startedAt = useSharedValue<number | null>(null);
  const pose = useSharedValue(poseAt(restingPose(mood), 0));
  const crouch = useSharedValue(0);

  const clock = useFrameCallback(({ timestamp }) => {
    const start = startedAt.get() ?? timestamp;
    startedAt.set(start);
    pose.set(poseAt(motion.get(), timestamp - start));
  }, false);

  useEffect(() => {
    if (mood === shownMood) return;
    if (reducedMotion) {
      setShownMood(mood);
      return;
    }
    const bend = { duration: CROUCH.duration, easing: Easing.inOut(Easing.quad) };
    crouch.set(withTiming(1, bend));
    const change = setTimeout(() => setShownMood(mood), CROUCH.duration);
    return () => {
      clearTimeout(change);
      crouch.set(withTiming(0, bend));
    };
  }, [mood, shownMood, reducedMotion, crouch]);

  useEffect(() => {
    const entrance = previousMood.current !== shownMood && !reducedMotion;
    previousMood.current = shownMood;
    const next = reducedMotion ? restingPose(shownMood) : moodMotion(shownMood, entrance);
    crouch.set(0);
    motion.set(next);
    startedAt.set(null);
    pose.set(poseAt(next, 0));
  }, [shownMood, reducedMotion, crouch, motion, pose, startedAt]);

  useEffect(() => clock.setActive(inFront && !reducedMotion), [inFront, reducedMotion, clock]);

  return { shownMood, pose, crouch };
}

// The two puppets, from back to front --------------------------------------------------------------

type PuppetProps = { pose: SharedValue<PuppetPose>; scale: number };

function StandingPuppet({ celebrates, ...puppet }: PuppetProps & { celebrates: boolean }) {
  return (
    <>
      <Turning {...puppet} by="armLeft">
        <Layer {...puppet} id="armLeft" />
        <Turning {...puppet} by="handLeft">
          <Layer {...puppet} id="handLeft" />
        </Turning>
      </Turning>
      <Turning {...puppet} by="armRight">
        <Layer {...puppet} id="armRight" />
        <Turning {...puppet} by="handRight">
          <Layer {...puppet} id="handRight" />
        </Turning>
      </Turning>
      <Layer {...puppet} id="body" />
      <Layer {...puppet} id={celebrates ? 'mouthOpen' : 'mouthClosed'} />
      <Raised {...puppet}>
        <Layer {...puppet} id="brows" />
      </Raised>
      <Either {...puppet} by="blink" off="eyesOpen" on="eyesClosed" />
    </>
  );
}

function ThinkingPuppet(puppet: PuppetProps) {
  return (
    <>
      <Layer {...puppet} id="thinkShoulders" />
      <Layer {...puppet} id="thinkBody" />
      <Either {...puppet} by="talk" off="thinkMouthClosed" on="thinkMouthOpen" />
      <Raised {...puppet}>
        <Layer {...puppet} id="thinkBrows" />
      </Raised>
      <Either {...puppet} by="blink" off="thinkEyesOpen" on="thinkEyesClosed" />
      <Layer {...puppet} id="thinkArmHip" />
      <Turning {...puppet} by="tap">
        <Layer {...puppet} id="thinkArmPoint" />
      </Turning>
    </>
  );
}

// Moving parts. Each covers the whole canvas, so that its content and its pivot keep their own coordinates. The pivot is
// given in numbers: a phone reads "84.6px" as 6.

function Turning({ pose, scale, by, children }: PuppetProps & { by: keyof typeof pimuPivots; children: ReactNode }) {
  const pivot = pimuPivots[by];
  const turn = useAnimatedStyle(() => ({ transform: [{ rotate: `${pose.get()[by]}deg` }] }));
  return (
    <Animated.View style={[canvas, { transformOrigin: [pivot.x * scale, pivot.y * scale, 0] }, turn]}>
      {children}
    </Animated.View>
  );
}

function Raised({ pose, scale, children }: PuppetProps & { children: ReactNode }) {
  const raise = useAnimatedStyle(() => ({ transform: [{ translateY: pose.get().brows * scale }] }));
  return <Animated.View style={[canvas, raise]}>{children}</Animated.View>;
}

/** Two pictures of which one shows. Both stay loaded, so that nothing flickers. */
function Either({ pose, scale, by, on, off }: PuppetProps & { by: 'blink' | 'talk'; on: LayerId; off: LayerId }) {
  const whenOn = useAnimatedStyle(() => ({ opacity: pose.get()[by] > 0.5 ? 1 : 0 }));
  const whenOff = useAnimatedStyle(() => ({ opacity: pose.get()[by] > 0.5 ? 0 : 1 }));
  return (
    <>
      <Animated.View style={[canvas, whenOn]}>
        <Layer id={on} scale={scale} />
      </Animated.View>
      <Animated.View style={[canvas, whenOff]}>
        <Layer id={off} scale={scale} />
      </Animated.View>
    </>
  );
}

type LayerId = keyof typeof pimuLayers;

function Layer({ id, scale }: { id: LayerId; scale: number }) {
  const { source, x, y, width, height }: PimuLayer = pimuLayers[id];
  const place = { left: x * scale, top: y * scale, width: width * scale, height: height * scale };
  return <Image className="absolute" fadeDuration={0} source={source} style={place} />;
}

const canvas = { position: 'absolute', top: 0, right: 0, bottom: 0, left: 0 } as const;
