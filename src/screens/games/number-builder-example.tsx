/** Digits put in order, from the largest to the smallest, for the instructions of the number builder game. */
import Check from 'lucide-react-native/icons/check';
import { Text, View } from 'react-native';
import { G, Path, Svg } from 'react-native-svg';
import { Icon } from '@/app/ui/icon';
import { drawEach } from '@/exercise-ui/text/draw-each';
import { numberRules, RuleCard } from './number-builder-pieces';

/** Each digit keeps its colour, so that one sees where it goes. */
const digits = [
  { value: 2, colour: '#A9D4FF' },
  { value: 5, colour: '#FFDD7A' },
  { value: 8, colour: '#D3C4FB' },
] as const;

const TILE = 52;
const STEP = TILE + 20;
const ARROWS = 44;

export function NumberBuilderExample({ places }: { places: number }) {
  const given = digits.slice(0, places);
  const ordered = [...given].reverse();
  const values = ordered.map(({ value }) => value);
  const centre = (index: number) => TILE / 2 + index * STEP;
  return (
    <View className="w-full gap-2">
      <RuleCard mode="largest">{numberRules.largest}</RuleCard>
      <Text className="text-center text-base text-night-text">Con estas cifras…</Text>
      <View className="self-center">
        <Digits digits={given} />
        <Svg height={ARROWS} width={centre(given.length - 1) + TILE / 2}>
          {drawEach(given, ({ colour }, index) => (
            <Arrow colour={colour} from={centre(index)} to={centre(given.length - 1 - index)} />
          ))}
        </Svg>
        <Digits digits={ordered} />
      </View>
      <View className="flex-row items-center justify-center gap-2">
        <View className="size-[22px] items-center justify-center rounded-full bg-success">
          <Icon color="white" icon={Check} size={15} strokeWidth={4} />
        </View>
        <Text className="text-lg font-bold text-white">
          …el mayor es {values.join('')}: {values.join(' > ')}
        </Text>
      </View>
    </View>
  );
}

function Digits({ digits: shown }: { digits: readonly (typeof digits)[number][] }) {
  return (
    <View className="flex-row" style={{ gap: STEP - TILE }}>
      {shown.map(({ value, colour }) => (
        <View
          className="items-center justify-center rounded-[14px]"
          key={value}
          style={{ width: TILE, height: TILE, backgroundColor: colour }}
        >
          <Text className="text-[28px] font-extrabold text-ink" maxFontSizeMultiplier={1.2}>
            {value}
          </Text>
        </View>
      ))}
    </View>
  );
}

/** From a tile down to its place in the row below. */
function Arrow({ from, to, colour }: { from: number; to: number; colour: string }) {
  const tip = ARROWS - 4;
  return (
    <G fill="none" stroke={colour} strokeLinecap="round" strokeLinejoin="round" strokeWidth={4}>
      <Path d={`M${from} 4C${from} ${ARROWS / 2} ${to} ${ARROWS / 2 - 6} ${to} ${tip}`} />
      <Path d={`M${to - 7} ${tip - 8}L${to} ${tip}L${to + 7} ${tip - 8}`} />
    </G>
  );
}
