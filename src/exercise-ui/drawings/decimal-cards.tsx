/** What questions on decimals lay out: digits that repeat, a rounding and the prices of a purchase. */
import { Text, View } from 'react-native';
import { formatDecimal } from '@/exercises/core/numbers/exact-decimal';
import { periodDiscoveryText } from '@/exercises/core/numbers/rational-decimal-analysis';
import type {
  EstimatePresentation,
  PeriodicPresentation,
  RoundingPresentation,
} from '@/exercises/core/record/presentations';
import { FittingText } from '@/platform/fitting-text';
import { SpokenPicture, SpokenText, spokenProps } from '../text/spoken-picture';

/** The digits after the comma, written on until their period can be discovered. */
export function PeriodDiscoveryView({ decimal }: { decimal: PeriodicPresentation }) {
  // One string is both drawn and spoken, so the two can't drift apart.
  const text = periodDiscoveryText(decimal);
  return (
    <FittingText
      className="w-full text-center text-[42px] leading-[52px] font-extrabold text-ink"
      minimumFontScale={0.6}
      {...spokenProps(text)}
    >
      {text}
    </FittingText>
  );
}

/**
 * Nothing is rounded here: `rounded` is shown as it comes, so it must already be the right
 * approximation of `source`.
 */
export function RoundingResultView({ data: { source, rounded } }: { data: RoundingPresentation }) {
  // The drawn and the spoken text share these strings. `map` also passes the index, so an optional
  // second parameter added to `formatDecimal` would receive 0 and 1 here.
  const [before, after] = [source, rounded].map(formatDecimal);
  return (
    <SpokenPicture
      className="flex-row flex-wrap items-center justify-center gap-x-3 rounded-card bg-brand-soft p-4"
      label={`${before} se aproxima a ${after}`}
    >
      <Text className="text-[31.5px] leading-[38px] font-extrabold text-ink">{before}</Text>
      <Text className="text-[31.5px] leading-[38px] font-bold text-secondary">≈</Text>
      <Text className="text-[31.5px] leading-[38px] font-extrabold text-ink">{after}</Text>
    </SpokenPicture>
  );
}

/**
 * Lists the prices without adding them up. Rows are keyed by `productId`, so two items may have
 * the same name but not the same id.
 */
export function EstimateShoppingView({ data }: { data: EstimatePresentation }) {
  // A price that doesn't fit beside its name wraps below it. The dollar sign and the number are
  // joined in one string, so that `SpokenText` gets a single piece of text.
  return (
    <View className="gap-2 rounded-card bg-brand-soft p-4">
      {data.items.map(({ productId, name, price }) => (
        <View className="flex-row flex-wrap items-baseline justify-between gap-x-4" key={productId}>
          <Text className="text-[19px] leading-[25px] font-semibold text-ink">{name}</Text>
          <SpokenText className="text-[19px] leading-[25px] font-bold text-ink">{`$${formatDecimal(price)}`}</SpokenText>
        </View>
      ))}
    </View>
  );
}
