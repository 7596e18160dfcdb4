/** Offers to go back to a stop that did not work out the last time. */
import bookPicture from '@assets/learning/objects/book.webp';
import { Image, Text, View } from 'react-native';
import { AnimatedPimu } from '@/app/pimu/animated-pimu';
import { ListenIcon } from '@/app/ui/explanation-action';
import { spokenTitle } from '@/app/ui/spoken-title';
import { REVIEW_PRACTICE_QUESTIONS } from '@/learning/practice/learning-path-recommendation';
import { NoticeSheet } from './notice-sheet';

/**
 * Draws the offer to repeat a stop on the shared notice sheet and hands the answer to its parent,
 * keeping no state of its own. The sheet stays mounted, and the title alone decides whether it is
 * visible: undefined or empty hides it. The two flags about the explanation only change the words
 * under the title.
 */
type ReviewOfferProps = {
  /** The offer shows while there is one. */
  nodeTitle: string | undefined;
  /** An explanation comes before the exercises. */
  withExplanation: boolean;
  /**
   * Counts only together with an explanation: without one, the line about listening stays away
   * even if this is true.
   */
  explanationHasAudio?: boolean;
  onAccept: () => void;
  onDecline: () => void;
};

export function ReviewOffer({
  nodeTitle,
  withExplanation,
  explanationHasAudio = false,
  onAccept,
  onDecline,
}: ReviewOfferProps) {
  // The content is built while the sheet is hidden too, when there is no title, hence the empty
  // string as a fallback for the spoken one.
  return (
    <NoticeSheet
      acceptLabel="Sí, repasar"
      declineLabel="Más tarde"
      mascot={<AnimatedPimu mood="think" size={128} />}
      onAccept={onAccept}
      onDecline={onDecline}
      title="¿Repasamos juntos?"
      visible={Boolean(nodeTitle)}
    >
      <View className="flex-row items-center gap-2.5 rounded-control bg-brand-soft px-4 py-2.5">
        <Image aria-hidden fadeDuration={0} resizeMode="contain" source={bookPicture} style={bookSize} />
        <Text
          className="shrink text-lg font-bold text-balance text-ink"
          textBreakStrategy="balanced"
          {...spokenTitle(nodeTitle ?? '')}
        >
          {nodeTitle}
        </Text>
      </View>
      <Text className="text-center text-body text-balance text-secondary" textBreakStrategy="balanced">
        {withExplanation
          ? `Pimu te lo explica y luego haces ${REVIEW_PRACTICE_QUESTIONS} ejercicios.`
          : `Haces ${REVIEW_PRACTICE_QUESTIONS} ejercicios para repasar.`}
      </Text>
      {withExplanation && explanationHasAudio && (
        <View className="flex-row items-center gap-2">
          <ListenIcon size={24} />
          <Text className="text-base text-secondary">También puedes escucharlo.</Text>
        </View>
      )}
    </NoticeSheet>
  );
}

/**
 * Kept outside the component, so each render passes the image the same object.
 */
const bookSize = { width: 28, height: 28 } as const;
