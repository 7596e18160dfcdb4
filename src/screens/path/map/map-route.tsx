/** The winding route of the map, one drawing for each stretch between two stops. */
import Animated, { type SharedValue, useAnimatedProps } from 'react-native-reanimated';
import { Path, Svg } from 'react-native-svg';
import type { RouteCurve, Spot } from './map-layout';

/** A stretch with all of it walked, with its first stop to repeat, or still to come. */
export type RouteLook = 'passed' | 'review' | 'open';

const colours: Record<RouteLook, { bed: string; line: string }> = {
  passed: { bed: '#CBE8D5', line: '#52AE79' },
  review: { bed: '#FFDCCD', line: '#EE9470' },
  open: { bed: '#E5EFF6', line: '#9BBFE0' },
};
const revealColours = { passed: '#55B983', review: '#EE9470' } as const;

const BED_WIDTH = 21;
const LINE_WIDTH = 11;
/** Longer than nearly every stretch. */
const REVEAL_LENGTH = 720;

type StretchProps = {
  curve: RouteCurve;
  look: RouteLook;
  /** Colours the stretch from its first stop on, as far as this share. */
  reveal?: { as: keyof typeof revealColours; share: SharedValue<number> } | undefined;
};

export function RouteStretch({ curve, look, reveal }: StretchProps) {
  const path = pathText(curve);
  const { left, top, width, height } = boundsOf(curve);
  const { bed, line } = colours[look];
  return (
    <Svg
      aria-hidden
      height={height}
      pointerEvents="none"
      style={{ position: 'absolute', left, top }}
      viewBox={`${left} ${top} ${width} ${height}`}
      width={width}
    >
      <Path d={path} fill="none" stroke={bed} strokeLinecap="round" strokeWidth={BED_WIDTH} />
      <Path d={path} fill="none" stroke={line} strokeLinecap="round" strokeWidth={LINE_WIDTH} />
      {reveal && <RevealLine colour={revealColours[reveal.as]} path={path} share={reveal.share} />}
    </Svg>
  );
}

const AnimatedPath = Animated.createAnimatedComponent(Path);

function RevealLine({ path, colour, share }: { path: string; colour: string; share: SharedValue<number> }) {
  const offset = useAnimatedProps(() => ({ strokeDashoffset: REVEAL_LENGTH * (1 - share.get()) }));
  return (
    <AnimatedPath
      animatedProps={offset}
      d={path}
      fill="none"
      stroke={colour}
      strokeDasharray={[REVEAL_LENGTH, REVEAL_LENGTH]}
      strokeLinecap="round"
      strokeWidth={LINE_WIDTH}
    />
  );
}

function pathText({ start, segments }: RouteCurve): string {
  return `M${start.join(' ')}${segments.map((spots) => `C${spots.flat().join(' ')}`).join('')}`;
}

/** A curve never leaves the box around its controls. */
function boundsOf({ start, segments }: RouteCurve) {
  const spots: readonly Spot[] = [start, ...segments.flat()];
  const xs = spots.map(([x]) => x);
  const ys = spots.map(([, y]) => y);
  const left = Math.floor(Math.min(...xs) - BED_WIDTH / 2);
  const top = Math.floor(Math.min(...ys) - BED_WIDTH / 2);
  return {
    left,
    top,
    width: Math.ceil(Math.max(...xs) + BED_WIDTH / 2) - left,
    height: Math.ceil(Math.max(...ys) + BED_WIDTH / 2) - top,
  };
}
