/** Two fractions on one line from zero to one, each in its own colour. */
import { Text, View } from 'react-native';
import Svg, { Circle, Line } from 'react-native-svg';
import type { FractionValue } from '@/exercises/core/numbers/values';
import { drawEach } from '../text/draw-each';
import { DrawnText } from '../text/drawn-text';
import { fractionLabel } from '../text/notation-text';
import { SpokenPicture } from '../text/spoken-picture';

const AXIS = '#233B53';
const FIRST = { dot: '#2468C5', label: '#195DB5', name: 'Primera fracción' };
const SECOND = { dot: '#D59512', label: '#9B6500', name: 'Segunda fracción' };

/**
 * The ticks, stems and dots are placed by literal numbers around this height: the ticks run from
 * 48 to 68, ten to each side of 58. Moving the line means moving those too.
 */
const LINE_Y = 58;
const FONT_SIZE = 15;
/**
 * Zero lands at 38 and one at 282, the two ends of the drawn axis, so 3/4 stands at 38 + 183 =
 * 221. The formula does not clamp: a fraction above one falls to the right of the axis, and a zero
 * denominator gives no finite place.
 */
const xOf = ({ numerator, denominator }: FractionValue) => 38 + (244 * numerator) / denominator;

export function FractionComparisonNumberLine({ left, right }: { left: FractionValue; right: FractionValue }) {
  // The fraction further left gets its label above the line and the other below, so the two labels
  // cannot collide however close the points are. With 1/2 and 2/4 both stand at 160, and the tie
  // puts `left` above.
  const firstAbove = xOf(left) <= xOf(right);
  // One list feeds the stems, the dots, the labels and the legend, which keeps colour and fraction
  // together in all four. The stems are drawn before the dots, so each dot covers the start of its
  // stem.
  const marked = [
    { ...FIRST, fraction: left, x: xOf(left), above: firstAbove },
    { ...SECOND, fraction: right, x: xOf(right), above: !firstAbove },
  ];
  return (
    <SpokenPicture
      className="w-full rounded-card border border-line bg-white p-3"
      label={`Rayo numérico de cero a uno. ${fractionLabel(left)} y ${fractionLabel(right)} están marcadas para compararlas.`}
    >
      <Svg height={130} preserveAspectRatio="none" viewBox="0 0 320 130" width="100%">
        <Line stroke={AXIS} strokeLinecap="round" strokeWidth={4} x1={38} x2={282} y1={LINE_Y} y2={LINE_Y} />
        {drawEach([0, 1, 2, 3, 4], (quarter) => {
          // The ticks mark quarters whatever the denominators of the two fractions are: 38, 99,
          // 160, 221 and 282.
          const x = xOf({ numerator: quarter, denominator: 4 });
          return <Line stroke={AXIS} strokeLinecap="round" strokeWidth={2.5} x1={x} x2={x} y1={48} y2={68} />;
        })}
        {drawEach([0, 1], (end) => (
          <DrawnText color={AXIS} fontSize={FONT_SIZE} x={xOf({ numerator: end, denominator: 1 })} y={86}>
            {end}
          </DrawnText>
        ))}
        {drawEach(marked, ({ dot, x, above }) => (
          <Line stroke={dot} strokeWidth={2} x1={x} x2={x} y1={56} y2={above ? 38 : 89} />
        ))}
        {drawEach(marked, ({ dot, x }) => (
          <Circle cx={x} cy={LINE_Y} fill={dot} r={8} stroke="#FFFFFF" strokeWidth={3} />
        ))}
        {drawEach(marked, ({ label, x, above, fraction }) => (
          <StackedFraction color={label} fraction={fraction} top={above ? 2 : 90} x={Math.min(293, Math.max(27, x))} />
        ))}
      </Svg>
      <View className="flex-row flex-wrap justify-center gap-x-5">
        {marked.map(({ dot, name }) => (
          <View className="flex-row items-center gap-1.5" key={name}>
            <View className="size-[8.75px] rounded-full" style={{ backgroundColor: dot }} />
            <Text className="text-xs font-semibold text-secondary">{name}</Text>
          </View>
        ))}
      </View>
    </SpokenPicture>
  );
}

type StackedFractionProps = { fraction: FractionValue; x: number; top: number; color: string };

/**
 * Everything hangs from `top`: 2 puts the numerator's baseline at 15 and the denominator's at 34,
 * and 90 puts them at 103 and 122, inside the 130 of the view box.
 */
function StackedFraction({ fraction: { numerator, denominator }, x, top, color }: StackedFractionProps) {
  return (
    <>
      <DrawnText color={color} fontSize={FONT_SIZE} x={x} y={top + 13}>
        {numerator}
      </DrawnText>
      <Line stroke={color} strokeWidth={1.5} x1={x - 9} x2={x + 9} y1={top + 17} y2={top + 17} />
      <DrawnText color={color} fontSize={FONT_SIZE} x={x} y={top + 32}>
        {denominator}
      </DrawnText>
    </>
  );
}
