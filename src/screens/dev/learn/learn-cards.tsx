/** The cards of the lesson browser. */

import learningPicture from '@assets/learning.webp';
import ArrowRight from 'lucide-react-native/icons/arrow-right';
import Check from 'lucide-react-native/icons/check';
import ChevronRight from 'lucide-react-native/icons/chevron-right';
import Lock from 'lucide-react-native/icons/lock';
import { Image, Pressable, Text, View } from 'react-native';
import { Icon } from '@/app/ui/icon';
import { navigationCardBase, navigationCardShadow } from '@/app/ui/navigation-card-style';
import { Button, Card } from '@/app/ui/ui-kit';
import { drawEach } from '@/exercise-ui/text/draw-each';

/**
 * The second choice is a pair: alternativeLabel and onAlternativePress are both needed for it to
 * appear. The explicit undefined in the types lets callers pass on a value that may be missing.
 */
type RecommendedCardProps = {
  title: string;
  label: string;
  action: string;
  subtitle?: string | undefined;
  onPress: () => void;
  alternativeLabel?: string | undefined;
  onAlternativePress?: (() => void) | undefined;
};

/**
 * Draws the one step to take next, with a full button for the main choice and a lighter link for
 * the alternative. A label without a handler, or a handler without a label, draws no link, so
 * there is never a link that does nothing or has no name.
 */
export function RecommendedCard({
  title,
  label,
  action,
  subtitle,
  onPress,
  alternativeLabel,
  onAlternativePress,
}: RecommendedCardProps) {
  return (
    <Card>
      <View className="flex-row items-center gap-3">
        <View className="flex-1 gap-1">
          <Text className="text-sm font-bold text-brand">{label}</Text>
          <Text className="text-2xl font-extrabold text-ink">{title}</Text>
          {subtitle ? <Text className="text-base text-secondary">{subtitle}</Text> : null}
        </View>
        <Image aria-hidden resizeMode="contain" source={learningPicture} style={{ width: 84, height: 84 }} />
      </View>
      <Button icon={<Icon color="white" icon={ArrowRight} size={20} />} label={action} onPress={onPress} />
      {alternativeLabel && onAlternativePress ? (
        <Pressable
          accessibilityLabel={alternativeLabel}
          className="min-h-[48px] flex-row items-center justify-center gap-1.5 active:opacity-75"
          onPress={onAlternativePress}
          role="button"
        >
          <Text className="shrink text-center text-base font-bold text-brand">{alternativeLabel}</Text>
          <Icon color="brand" icon={ArrowRight} size={17} />
        </Pressable>
      ) : null}
    </Card>
  );
}

/**
 * The image is a number, as Metro gives for an imported picture on a device. Without an
 * accessibilityLabel the picture counts as decoration and is hidden from screen readers.
 */
type ArtworkProps = { image?: number | undefined; accessibilityLabel?: string | undefined };

/**
 * Draws the chapter's picture in a square, or a circle crossed by a bar when there is none. The
 * test is against undefined, so an image number of 0 would still count as a picture.
 */
function ChapterArtwork({ image, accessibilityLabel, large = false }: ArtworkProps & { large?: boolean }) {
  // The inner measures are shares of this one, so both sizes keep the same proportions. At 56 the
  // circle is 28 wide, the bar about 37 by 5 and the picture about 50; at 112 each is doubled.
  const size = large ? 112 : 56;
  return (
    <View
      className={`items-center justify-center overflow-hidden rounded-[16px] bg-brand-soft ${large ? 'border border-line' : ''}`}
      style={{ width: size, height: size }}
    >
      {image === undefined ? (
        <View aria-hidden className="items-center justify-center">
          <View className="rounded-full bg-brand-tint" style={{ width: size / 2, height: size / 2 }} />
          <View className="absolute rounded-full bg-brand-line" style={{ width: (size * 2) / 3, height: size / 12 }} />
        </View>
      ) : (
        <Image
          accessibilityLabel={accessibilityLabel}
          aria-hidden={accessibilityLabel === undefined}
          fadeDuration={0}
          resizeMode="contain"
          source={image}
          style={{ width: size * 0.9, height: size * 0.9 }}
        />
      )}
    </View>
  );
}

/**
 * Fixes the large size, which ArtworkProps does not let callers choose.
 */
export function ChapterHeaderArtwork(props: ArtworkProps) {
  return <ChapterArtwork {...props} large />;
}

/**
 * onPress is required even for a disabled card, which then ignores it. The id serves as the card's
 * testID.
 */
type ChapterCardProps = {
  id: string;
  title: string;
  subtitle: string;
  disabled?: boolean;
  image?: number | undefined;
  imageAccessibilityLabel?: string | undefined;
  onPress: () => void;
};

/**
 * Draws an open chapter with an arrow, or a locked one with a padlock and "Próximamente". The
 * disabled flag takes away the press handler as well as marking the card for screen readers, so a
 * locked chapter cannot be entered from here.
 */
export function ChapterCard({
  id,
  title,
  subtitle,
  disabled = false,
  image,
  imageAccessibilityLabel,
  onPress,
}: ChapterCardProps) {
  // The label set on the card is what a screen reader says in place of the texts inside, so
  // "Próximamente" has to be added to it: a locked second chapter ends in "Capítulo 2.
  // Próximamente".
  return (
    <Pressable
      accessibilityLabel={`${title}. ${subtitle}${disabled ? '. Próximamente' : ''}`}
      aria-disabled={disabled}
      className={`min-h-[84px] flex-row items-center gap-3.5 rounded-card border border-b-[3px] px-3.5 py-3 ${disabled ? 'bg-subtle' : 'bg-white active:bg-brand-soft'}`}
      disabled={disabled}
      onPress={disabled ? undefined : onPress}
      role="button"
      style={[navigationCardBase, navigationCardShadow]}
      testID={id}
    >
      <ChapterArtwork accessibilityLabel={imageAccessibilityLabel} image={image} />
      <View className="flex-1 gap-0.5">
        <Text className="text-lg font-bold text-ink">{title}</Text>
        {subtitle ? <Text className="text-base text-secondary">{subtitle}</Text> : null}
        {disabled && (
          <View className="flex-row items-center gap-1">
            <Icon color="muted" icon={Lock} size={14} />
            <Text className="text-sm font-semibold text-muted">Próximamente</Text>
          </View>
        )}
      </View>
      {!disabled && (
        <View aria-hidden className="size-[35px] items-center justify-center rounded-full bg-brand-soft">
          <Icon color="brand" icon={ChevronRight} size={21} />
        </View>
      )}
    </Pressable>
  );
}

/**
 * Passing this object at all is what makes EpigraphCard look started. classCompletion holds one
 * entry for each dot, in the order they are drawn, while label and detail are ready-made texts
 * above and below the dots.
 */
export type EpigraphCardProgress = Readonly<{
  label: string;
  classCompletion: readonly { readonly id: string; readonly completed: boolean }[];
  detail: string;
}>;

type EpigraphCardProps = {
  number: number;
  title: string;
  subtitle: string;
  completed: boolean;
  progress?: EpigraphCardProgress | undefined;
  onPress: () => void;
};

/**
 * Shows a lesson in one of three looks: completed, started or untouched. Completed wins when
 * progress is given too, though the dots are then still drawn under the status.
 */
export function EpigraphCard({ number, title, subtitle, completed, progress, onPress }: EpigraphCardProps) {
  // A started lesson gets an empty status because ClassDots brings its own texts; the subtitle is
  // seen only on an untouched lesson. An empty status also drops out of the accessibility label,
  // which is then the title alone.
  const status = completed ? 'Completado' : progress ? '' : subtitle;
  // The cases are tested in the same order as for status, so that colours and text agree. Change
  // the two together.
  const look = completed
    ? 'border-success-line bg-success-soft'
    : progress
      ? 'border-brand-line bg-brand-soft'
      : 'border-line bg-white';
  return (
    <Pressable
      accessibilityLabel={status ? `${title}. ${status}` : title}
      className={`min-h-[70px] flex-row items-center gap-3 rounded-card border px-3.5 py-3 active:opacity-75 ${look}`}
      onPress={onPress}
      role="button"
    >
      <View
        aria-hidden
        className={`size-[38px] items-center justify-center rounded-full ${completed ? 'bg-success' : 'bg-brand-tint'}`}
      >
        {completed ? (
          <Icon color="white" icon={Check} size={21} strokeWidth={3} />
        ) : (
          <Text className="text-lg font-extrabold text-brand">{number}</Text>
        )}
      </View>
      <View className="flex-1 gap-1">
        <Text className="text-lg font-bold text-ink">{title}</Text>
        {status ? (
          <Text className={`text-sm font-bold uppercase ${completed ? 'text-success' : 'text-secondary'}`}>
            {status}
          </Text>
        ) : null}
        {progress && <ClassDots {...progress} />}
      </View>
      <Icon icon={ChevronRight} size={21} />
    </Pressable>
  );
}

/**
 * Sums up the classes as one progress bar for screen readers and as dots for the eye. With two of
 * three classes completed it announces "Clases completadas: 2 de 3", with a value of 2 on a scale
 * from 0 to 3.
 */
function ClassDots({ label, classCompletion, detail }: EpigraphCardProgress) {
  // The count serves only the accessible values. Each dot takes its colour from its own class, so
  // finishing the first and third leaves a gap in the middle instead of two filled dots in a row.
  const done = classCompletion.filter(({ completed }) => completed).length;
  const { length } = classCompletion;
  return (
    <>
      <Text className="text-sm font-bold text-brand">{label}</Text>
      <View
        accessibilityLabel={`Clases completadas: ${done} de ${length}`}
        accessible
        aria-valuemax={length}
        aria-valuemin={0}
        aria-valuenow={done}
        className="flex-row gap-1.5"
        role="progressbar"
      >
        {drawEach(classCompletion, ({ completed }) => (
          <View className={`size-[10px] rounded-full ${completed ? 'bg-brand' : 'bg-line'}`} />
        ))}
      </View>
      <Text className="text-sm text-secondary">{detail}</Text>
    </>
  );
}

/**
 * Keeps no state and tests nothing: whether the chapter's check may be offered is for the page
 * that draws this card to decide, and so is what starting it means.
 */
export function ChapterAssessmentCard({ onPress }: { onPress: () => void }) {
  return (
    <View className="gap-3 border-t border-line pt-5">
      <Text className="text-sm font-bold text-brand uppercase" role="heading">
        Comprobación del capítulo
      </Text>
      <Text className="text-lg font-bold text-ink">¿Listo para comprobar lo aprendido?</Text>
      <Button
        icon={<Icon color="white" icon={ArrowRight} size={20} />}
        label="Comenzar comprobación"
        onPress={onPress}
      />
    </View>
  );
}
