/** A line cut into ten steps, whose marks can take taps, with coloured points on some of them. */
import { Pressable, Text, View } from 'react-native';
import { decimalLineLabel } from '@/exercises/core/numbers/decimal-line';
import type { DecimalLine } from '@/exercises/core/numbers/values';
import { drawEach, drawTimes } from '../text/draw-each';

export type DecimalLinePoint = {
  /** The mark on which it stands, 0 to 10. */
  index: number;
  label?: string | undefined;
  color: string;
  /** The place where a point belongs that stands elsewhere. */
  hollow?: boolean | undefined;
};

type DecimalPracticeLineProps = {
  line: DecimalLine;
  points: readonly DecimalLinePoint[];
  /** Receives the mark that was tapped. Without it the line is a picture. */
  onSelect?: ((index: number) => void) | undefined;
  disabled?: boolean | undefined;
};

const LAST_MARK = 10;
const MARK_WIDTH = 28;
const POINT_SIZE = 28;
const LABEL_WIDTH = 72;

const centred = (mark: number, width: number) =>
  ({ position: 'absolute', left: `${mark * 10}%`, width, marginLeft: -width / 2 }) as const;

export function DecimalPracticeLine({ line, points, onSelect, disabled = false }: DecimalPracticeLineProps) {
  const isEnd = (mark: number) => mark === 0 || mark === LAST_MARK;
  /** The points are heard where they stand: a question may ask for their values. */
  const spokenMark = (mark: number) =>
    [
      isEnd(mark) ? decimalLineLabel(line, mark) : `Marca ${mark} desde el extremo izquierdo`,
      ...points
        .filter(({ index }) => index === mark)
        .map(({ label = '', hollow }) => `${hollow ? 'lugar correcto de' : 'punto'} ${label}`.trim()),
    ].join(', ');
  const isShared = (point: DecimalLinePoint) => points.some((other) => other !== point && other.index === point.index);
  // A letter under a point near an end would stand on the number there.
  const endsLower = points.some((point) => isShared(point) && Math.abs(point.index - LAST_MARK / 2) > 2) ? 22 : 0;
  return (
    <View className="w-full rounded-card border border-line bg-white px-3">
      <View style={{ height: 112 + endsLower }}>
        <View className="absolute w-full rounded-full bg-ink" style={{ top: 56, height: 3.5 }} />
        {drawTimes(LAST_MARK + 1, (mark) => (
          <>
            <Pressable
              accessibilityLabel={spokenMark(mark)}
              disabled={disabled || !onSelect}
              onPress={() => onSelect?.(mark)}
              role={onSelect ? 'button' : 'img'}
              style={{ ...centred(mark, MARK_WIDTH), top: 40, height: 52, alignItems: 'center', paddingTop: 8 }}
            >
              <View className="rounded-full bg-ink" style={{ width: 1.75, height: 18 }} />
            </Pressable>
            {isEnd(mark) ? (
              <Text
                allowFontScaling={false}
                aria-hidden
                className="absolute text-lg font-bold text-ink"
                numberOfLines={1}
                // Under the end of the line, and yet within the frame.
                style={{ top: 84 + endsLower, ...(mark === 0 ? { left: -4 } : { right: -4 }) }}
              >
                {decimalLineLabel(line, mark)}
              </Text>
            ) : null}
          </>
        ))}
        {drawEach(points, (point) => (
          <Point point={point} shared={isShared(point)} />
        ))}
      </View>
    </View>
  );
}

/** Lets taps through to the mark under it. */
function Point({
  point: { index, label, color, hollow = false },
  shared,
}: {
  point: DecimalLinePoint;
  shared: boolean;
}) {
  const below = shared && label?.startsWith('B');
  return (
    <View aria-hidden pointerEvents="none" style={{ ...centred(index, LABEL_WIDTH), top: 44, alignItems: 'center' }}>
      <View
        style={{
          width: POINT_SIZE,
          height: POINT_SIZE,
          borderRadius: POINT_SIZE / 2,
          borderWidth: 3,
          borderColor: hollow ? color : 'white',
          // Round another point it is a ring: both are to be seen.
          backgroundColor: hollow ? (shared ? undefined : 'white') : color,
        }}
      />
      {label ? (
        <Text
          allowFontScaling={false}
          className="absolute w-full text-center font-bold"
          style={{ color, fontSize: 20, lineHeight: 24, ...(below ? { top: 36 } : { bottom: 40 }) }}
        >
          {hollow ? `${label} ✓` : label}
        </Text>
      ) : null}
    </View>
  );
}
