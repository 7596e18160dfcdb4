/** How a finished practice went: its rating as a badge, a small marker and the colours of a card. */
import type { LucideIcon } from 'lucide-react-native';
import Biceps from 'lucide-react-native/icons/biceps-flexed';
import Retry from 'lucide-react-native/icons/rotate-ccw';
import Smile from 'lucide-react-native/icons/smile';
import Star from 'lucide-react-native/icons/star';
import ThumbsUp from 'lucide-react-native/icons/thumbs-up';
import { Text, View } from 'react-native';
import { type PracticeResult, practiceRatings } from '@/learning/session/practice-results';
import type { ResultRating } from '@/learning/session/result-rules';

/**
 * Turns the rating of a finished practice into classes and icons, drawing them from one table. A
 * card takes the soft border and fill, while the marker and the badge take the strong fill with
 * the icon in a fixed dark ink. The card colours and the marker also cope with an undefined result
 * and then turn neutral; the badge requires a result. The table is checked against ResultRating,
 * so a new rating without a row here fails to compile.
 */
const looks = {
  E: { icon: Star, strong: 'bg-result-E', soft: 'border-result-E-line bg-result-E-soft' },
  MB: { icon: ThumbsUp, strong: 'bg-result-MB', soft: 'border-result-MB-line bg-result-MB-soft' },
  B: { icon: Smile, strong: 'bg-result-B', soft: 'border-result-B-line bg-result-B-soft' },
  R: { icon: Biceps, strong: 'bg-result-R', soft: 'border-result-R-line bg-result-R-soft' },
  M: { icon: Retry, strong: 'bg-result-M', soft: 'border-result-M-line bg-result-M-soft' },
} as const satisfies Record<ResultRating, { icon: LucideIcon; strong: string; soft: string }>;

const INK = '#17324D';

/**
 * With a result, surface and marker are the same string, so a marker inside a card shares its
 * tint. Without one they differ: white for the card, subtle grey for the marker.
 */
export function practiceResultAppearance(result: PracticeResult | undefined) {
  if (!result) {
    return { surface: 'border border-line bg-white', text: 'text-secondary', marker: 'border border-line bg-subtle' };
  }
  // Rating 'B' gives 'border border-result-B-line bg-result-B-soft'; the width comes from here
  // because the table holds colours alone.
  const surface = `border ${looks[result.rating].soft}`;
  return { surface, text: 'text-ink', marker: surface };
}

export function PracticeClassResultMarker({ result }: { result: PracticeResult | undefined }) {
  // The empty string is falsy, so a class without a result falls through to the outlined white
  // circle, and the undefined icon draws nothing inside it.
  const { icon: RatingIcon, strong } = result ? looks[result.rating] : { icon: undefined, strong: '' };
  return (
    <View
      aria-hidden
      className={`size-[20px] items-center justify-center rounded-full ${strong || 'border border-interactive bg-white'}`}
    >
      {RatingIcon && <RatingIcon color={INK} size={12} strokeWidth={2.25} />}
    </View>
  );
}

export function PracticeResultBadge({ result, large = false }: { result: PracticeResult; large?: boolean }) {
  const { correct, total, rating } = result;
  const { icon: RatingIcon, strong } = looks[rating];
  const { label } = practiceRatings[rating];
  // The outer view is one accessible element, so a screen reader speaks the sentence with its 'de'
  // instead of reading the label and '3/4 aciertos' separately.
  return (
    <View
      accessibilityLabel={`${label}. ${correct} de ${total} aciertos.`}
      accessible
      className={large ? 'items-start gap-2' : 'flex-row flex-wrap items-center gap-2'}
    >
      <View className={`flex-row items-center gap-1.5 rounded-full ${large ? 'px-4 py-2' : 'px-2.5 py-0.5'} ${strong}`}>
        <View aria-hidden>
          <RatingIcon color={INK} size={large ? 24 : 14} strokeWidth={2.25} />
        </View>
        <Text className={`font-bold text-ink ${large ? 'text-xl' : 'text-sm'}`}>{label}</Text>
      </View>
      <Text className={large ? 'text-3xl font-extrabold text-ink' : 'text-sm font-semibold text-secondary'}>
        {`${correct}/${total} aciertos`}
      </Text>
    </View>
  );
}
