/**
 * The strip across the map where a block begins: its number, its title and how much of it is passed. The route leaves it
 * no room to grow with the letters of the phone.
 */
import Check from 'lucide-react-native/icons/check';
import { Text, View } from 'react-native';
import { Icon } from '@/app/ui/icon';
import { counted, withoutGroups } from '@/exercises/core/numbers/number-format';
import { fittingFontSize, HEADING_HEIGHT, headingWidth, type Spot } from './map-layout';

/** One after the other, from the top of the map. */
const chipColours = ['#BEDAF2', '#BFE3EA', '#D9D2F4', '#F3C3D4', '#C5D4F2', '#E7C5EA', '#B9D9E8', '#DCCBF0'] as const;
const RULE_COLOUR = '#B9D7EE';
const PASSED_COLOUR = '#329F68';

type BlockHeadingProps = {
  /** From 1. */
  number: number;
  title: string;
  passed: number;
  total: number;
  /** Its top on the map. */
  y: number;
  mapWidth: number;
  rule: readonly Spot[];
};

export function BlockHeading({ number, title, passed, total, y, mapWidth, rule }: BlockHeadingProps) {
  const chipColour = chipColours[(number - 1) % chipColours.length];
  const width = headingWidth(mapWidth);
  return (
    <View
      className="absolute left-0 items-center justify-center"
      style={{ top: y, width: mapWidth, height: HEADING_HEIGHT }}
    >
      {rule.map(([from, to]) => (
        <View key={from} style={[ruleStyle, { left: from, width: to - from }]} />
      ))}
      <View className="h-[36px] flex-row items-center gap-0.5 rounded-full bg-white/95 px-[2px]" style={{ width }}>
        <View className="size-[32px] items-center justify-center rounded-full" style={{ backgroundColor: chipColour }}>
          <Text allowFontScaling={false} className="text-base font-extrabold text-ink">
            {number}
          </Text>
        </View>
        <Text
          accessibilityLabel={withoutGroups(title)}
          allowFontScaling={false}
          aria-level={2}
          className="flex-1 px-1 text-center leading-[17px] font-bold text-balance text-ink"
          numberOfLines={2}
          role="heading"
          style={{ fontSize: titleSize(title, width) }}
          textBreakStrategy="balanced"
        >
          {title}
        </Text>
        {passed === total ? (
          <View
            accessibilityLabel="Bloque superado"
            accessible
            className="mr-1 size-[26px] items-center justify-center rounded-full"
            role="img"
            style={{ backgroundColor: PASSED_COLOUR }}
          >
            <Icon color="white" icon={Check} size={17} strokeWidth={3.5} />
          </View>
        ) : (
          <Text
            accessibilityLabel={`${passed} de ${counted(total, 'paso superado', 'pasos superados')}`}
            allowFontScaling={false}
            className="min-w-[28px] text-center text-sm font-bold text-secondary"
            role="img"
          >
            {passed}/{total}
          </Text>
        )}
      </View>
    </View>
  );
}

const ruleStyle = {
  position: 'absolute',
  top: HEADING_HEIGHT / 2 - 1,
  height: 2,
  borderRadius: 1,
  backgroundColor: RULE_COLOUR,
} as const;

/** What the number, the progress and the ends of the strip take of its width. */
const BESIDE_TITLE = 68;

/** The less room each letter has on the strip, the smaller the title: it keeps to two lines. */
function titleSize(title: string, width: number): number {
  const roomForLetter = width / title.length;
  const largest = roomForLetter < 6.5 ? 12 : roomForLetter < 8.4 ? 13 : 15;
  return fittingFontSize(title, { lines: 2, width: width - BESIDE_TITLE, weight: 'bold', largest });
}
