/** The button that opens the explanation of an exercise. */
import listenPicture from '@assets/learning/audio-listen.png';
import { Image, Pressable, Text } from 'react-native';
import Svg, { Line, Path } from 'react-native-svg';

/**
 * The default for the bubble's outline and text lines. The spark stays in the two crown colours,
 * whatever colour a caller passes.
 */
const brand = '#195DB5';
const crown = '#FFC83D';
const crownEdge = '#D99A0B';

/** A speech bubble with two lines of text and a spark of insight. */
export function ExplanationIcon({ color = brand }: { color?: string }) {
  // Spread into both text lines, so that they follow the outline's colour. Without "as const" the
  // cap would widen to a plain string, which the Line type refuses.
  const text = { stroke: color, strokeWidth: 1.8, strokeLinecap: 'round' } as const;
  // The drawing is 28 units wide and shown at 26 points, so a stroke of 1.9 comes out at about 1.8
  // points.
  return (
    <Svg aria-hidden fill="none" height={26} viewBox="0 0 28 28" width={26}>
      <Path
        d="M11 18 6.25 21V18H5.25A3.25 3.25 0 0 1 2 14.75v-5A3.25 3.25 0 0 1 5.25 6.5h14a3.25 3.25 0 0 1 3.25 3.25v5A3.25 3.25 0 0 1 19.25 18Z"
        stroke={color}
        strokeLinecap="round"
        strokeLinejoin="round"
        strokeWidth={1.9}
      />
      <Line x1={7.5} x2={14.5} y1={11} y2={11} {...text} />
      <Line x1={7.5} x2={12.5} y1={14.25} y2={14.25} {...text} />
      <Path
        d="M21.5 1.75c.5 2.8 1.4 3.8 4.25 4.37-2.85.58-3.75 1.58-4.25 4.38-.5-2.8-1.4-3.8-4.25-4.38 2.85-.57 3.75-1.57 4.25-4.37Z"
        fill={crown}
        stroke={crownEdge}
        strokeLinejoin="round"
        strokeWidth={0.6}
      />
    </Svg>
  );
}

/** Stands beside it where the explanation can be listened to. */
export function ListenIcon({ size = 22 }: { size?: number }) {
  return <Image aria-hidden fadeDuration={0} source={listenPicture} style={{ width: size, height: size }} />;
}

/**
 * With audio, both the hint and the picture change. The picture is hidden from screen readers, so
 * the hint alone tells a listener that there is sound: change the two together.
 */
export function ExplanationAction({ onPress, hasAudio = false }: { onPress: () => void; hasAudio?: boolean }) {
  // The slop adds 6 points on each side: a button 42 points high answers to touches over 54.
  return (
    <Pressable
      accessibilityHint={
        hasAudio
          ? 'Abre la explicación de este ejercicio. También puedes escucharla.'
          : 'Abre la explicación de este ejercicio'
      }
      accessibilityLabel="Ver explicación"
      className="min-h-[42px] flex-row items-center justify-center gap-[4px] rounded-control border border-brand-line bg-brand-soft px-3 active:bg-brand-tint"
      hitSlop={6}
      onPress={onPress}
      role="button"
    >
      <ExplanationIcon />
      <Text className="text-base font-extrabold text-brand">Ver explicación</Text>
      {hasAudio && <ListenIcon />}
    </Pressable>
  );
}
