/** Quantities with their unit words: one in large type, or several as a sum. */
import { Text, View } from 'react-native';
import { drawEach } from './draw-each';
import { MathHeroText } from './math-text';
import { parseQuantity, parseQuantityComposition } from './quantity-text';
import { spokenPicture } from './spoken-picture';

export function QuantityPresentation({ text }: { text: string }) {
  const quantity = parseQuantity(text);
  if (!quantity) return <Text className="text-center text-3xl font-bold text-ink">{text}</Text>;
  return (
    <View className="w-full" {...spokenPicture(text)}>
      <MathHeroText text={quantity.number} />
      <Text className="text-center text-xl font-semibold text-ink">{quantity.unit}</Text>
    </View>
  );
}

/** One line for each part, with "+" before every part but the first; nothing for a text of another form. */
export function QuantityComposition({ text }: { text: string }) {
  const parts = parseQuantityComposition(text);
  if (!parts) return null;
  return (
    <View className="max-w-[360px] gap-1 self-center pr-8" {...spokenPicture(text)}>
      {drawEach(parts, ({ number, unit }, index) => (
        <View className="flex-row items-baseline">
          <Text className="w-8 text-center text-xl font-bold text-ink">{index > 0 ? '+' : ''}</Text>
          <Text className="shrink text-xl font-bold text-ink">
            {number.replace(/[ \u202f]/g, '\u00a0')} {unit}
          </Text>
        </View>
      ))}
    </View>
  );
}
