/** The shapes of repeating patterns: one alone, or a sequence with a box for the missing one. */
import { Text } from 'react-native';
import Svg, { Circle, Polygon, Rect } from 'react-native-svg';
import { drawEach } from '../text/draw-each';
import { GapBox } from '../text/gap-box';
import { usePageWidth } from '../text/page-width';
import { SpokenPicture } from '../text/spoken-picture';
import { isPatternShape, type PatternShapeText, patternShapes, shapeSequenceLabel } from './pattern-shapes';

const outline = { stroke: '#14253D', strokeWidth: 3, strokeLinejoin: 'round' } as const;

/** Any other text is drawn as the star. */
export function ShapeIcon({
  shape,
  size = 36,
}: {
  shape: PatternShapeText | (string & {});
  size?: number | undefined;
}) {
  const { fill, figure } = patternShapes[isPatternShape(shape) ? shape : '★'];
  return (
    <Svg height={size} viewBox="0 0 40 40" width={size}>
      {figure.type === 'polygon' ? (
        <Polygon fill={fill} points={figure.points} {...outline} />
      ) : figure.type === 'circle' ? (
        <Circle cx={figure.center} cy={figure.center} fill={fill} r={figure.radius} {...outline} />
      ) : (
        <Rect
          fill={fill}
          height={figure.side}
          rx={figure.cornerRadius}
          width={figure.side}
          x={figure.corner}
          y={figure.corner}
          {...outline}
        />
      )}
    </Svg>
  );
}

type ShapeSequenceProps = {
  /** Shapes and a sign for the missing one, each after a single space. */
  sequence: string;
  /** The shape chosen for the box. */
  value?: string | undefined;
};

/** A whole pattern is read along one line: long ones are drawn a little smaller. */
function shapeSize(count: number, pageWidth: number): number {
  const free = pageWidth - PAGE_MARGINS - GAP_BOX - count * SHAPE_SPACING;
  return Math.max(24, Math.min(36, Math.floor(free / count)));
}

const PAGE_MARGINS = 36;
const GAP_BOX = 42;
const SHAPE_SPACING = 3.5;

export function ShapeSequence({ sequence, value }: ShapeSequenceProps) {
  const tokens = sequence.split(' ');
  const size = shapeSize(tokens.filter(isPatternShape).length, usePageWidth());
  return (
    <SpokenPicture
      className="flex-row flex-wrap items-center justify-center gap-1"
      label={shapeSequenceLabel(sequence)}
    >
      {drawEach(tokens, (token) =>
        isPatternShape(token) ? (
          <ShapeIcon shape={token} size={size} />
        ) : (
          <GapBox className="size-[42px]" filled={value !== undefined}>
            {isPatternShape(value) ? (
              <ShapeIcon shape={value} size={32} />
            ) : (
              <Text className="text-3xl font-extrabold text-secondary" style={{ lineHeight: 34 }}>
                ?
              </Text>
            )}
          </GapBox>
        ),
      )}
    </SpokenPicture>
  );
}
