/** Worked lines with their fractions drawn. A lesson writes them as text, so that tests can do their sums again. */
import { Text, View } from 'react-native';
import { MissingNumeratorFraction } from '@/exercise-ui/drawings/fraction-math';
import { drawEach } from '@/exercise-ui/text/draw-each';
import { FractionNotationView } from '@/exercise-ui/text/fraction-notation';
import { MixedNumberNotationView } from '@/exercise-ui/text/mixed-number-notation';
import { unbroken } from '@/exercise-ui/text/prompt-text';
import { type FractionRowItem, fractionRowItems } from './fraction-row-items';
import { VariableText } from './variable-text';

/** Each line of the text under the one before: "3/4 de 80" with its fraction drawn, "80 : 4 = 20" as it is. */
export function FractionLines({ text }: { text: string }) {
  // Splits the text at its line breaks and draws each line as a FractionRow or a MathLine,
  // whichever its items call for.
  return (
    <View className="items-center" style={{ gap: 10.5 }}>
      {drawEach(text.split('\n'), (line) => {
        // "3/4 de 80" gives the pair [3, 4] and the string "de 80", while "80 : 4 = 20" comes back
        // as a single string.
        const items = fractionRowItems(line);
        // An empty line has no items, and every is true for an empty list, so it also goes to
        // MathLine and keeps its place among the others.
        return items.every((item) => typeof item === 'string') ? (
          <MathLine>{line}</MathLine>
        ) : (
          <FractionRow items={items} />
        );
      })}
    </View>
  );
}

export function FractionRow({ items }: { items: readonly FractionRowItem[] }) {
  return (
    <View className="flex-row flex-wrap items-center justify-center" style={{ columnGap: 10.5, rowGap: 7 }}>
      {drawEach(items, (item) => (
        <RowItem item={item} />
      ))}
    </View>
  );
}

function RowItem({ item }: { item: FractionRowItem }) {
  // Strings have to go first, because the in operator below throws on a primitive string.
  if (typeof item === 'string') {
    return (
      <Text className="text-3xl font-extrabold text-ink">
        <VariableText text={unbroken(item)} />
      </Text>
    );
  }
  if ('missing' in item) return <MissingNumeratorFraction denominator={item.missing} />;
  if ('whole' in item) return <MixedNumberNotationView value={item} />;
  // Only the pair is left here: an array has neither a missing nor a whole key, so both checks
  // above let it through.
  const [numerator, denominator] = item;
  return <FractionNotationView fraction={{ numerator, denominator }} />;
}

function MathLine({ children }: { children: string }) {
  return (
    <Text className="text-center text-2xl font-extrabold text-ink">
      <VariableText text={unbroken(children)} />
    </Text>
  );
}
