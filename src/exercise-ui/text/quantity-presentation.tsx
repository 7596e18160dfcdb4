/** Quantities with their unit words: one in large type, or several as a sum. */
import { Text, View } from 'react-native';
import { drawEach } from './draw-each';
import { MathHeroText } from './math-text';
import { parseQuantity, parseQuantityComposition } from './quantity-text';
import { SpokenPicture } from './spoken-picture';

export function QuantityPresentation({ text }: { text: string }) {
  const quantity = parseQuantity(text);
  if (!quantity) return <Text className="text-center text-3xl font-bold text-ink">{text}</Text>;
  return (
    <SpokenPicture className="w-full" label={text}>
      <MathHeroText text={quantity.number} />
      <Text className="text-center text-xl font-semibold text-ink">{quantity.unit}</Text>
    </SpokenPicture>
  );
}

/** One line for each part, with "+" before every part but the first; nothing for a text of another form. */
export function QuantityComposition({ text }: { text: string }) {
  const parts = parseQuantityComposition(text);
  if (!parts) return null;
  return (
    <SpokenPicture className="max-w-[360px] gap-1 self-center pr-8" label={text}>
      {drawEach(parts, ({ number, unit }, index) => (
        <View className="flex-row items-baseline">
          <Text className="w-8 text-center text-xl font-bold text-ink">{index > 0 ? '+' : ''}</Text>
          <Text className="shrink text-xl font-bold text-ink">
            {number.replace(/[ \u202f]/g, '\u00a0')} {unit}
          </Text>
        </View>
      ))}
    </SpokenPicture>
  );
}
