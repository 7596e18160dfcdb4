/** The row above a question or lesson step: back, how far the learner is, and close. */
import ArrowLeft from 'lucide-react-native/icons/arrow-left';
import X from 'lucide-react-native/icons/x';
import { Pressable, Text, View } from 'react-native';
import { Icon } from '@/app/ui/icon';
import { oncePerTap } from '@/app/ui/once-per-tap';
import { drawTimes } from '../text/draw-each';

type LearningProgressHeaderProps = {
  /** From 0. */
  current: number;
  total: number;
  /**
   * When absent, the back button stays in its place, faded and disabled, so the rest of the row
   * does not shift.
   */
  onPrevious?: (() => void) | undefined;
  onClose: () => void;
  /**
   * Nothing is drawn for an absent or empty label. The badge is hidden from screen readers; the
   * progress bar speaks the position.
   */
  countLabel?: string | undefined;
  previousAccessibilityLabel?: string | undefined;
  closeAccessibilityLabel?: string | undefined;
};

/**
 * Shared by both buttons. The border colour is left out because each button adds its own.
 */
const roundButton = 'size-[42px] items-center justify-center rounded-full border bg-white';

/**
 * Going back is wrapped in `oncePerTap`, and only when there is a handler; closing is passed on as
 * it is.
 */
export function LearningProgressHeader({
  current,
  total,
  onPrevious,
  onClose,
  countLabel,
  previousAccessibilityLabel = 'Paso anterior',
  closeAccessibilityLabel = 'Cerrar aprendizaje',
}: LearningProgressHeaderProps) {
  return (
    <View className="w-full flex-row items-center gap-3">
      <Pressable
        accessibilityLabel={previousAccessibilityLabel}
        className={`${roundButton} ${onPrevious ? 'border-line active:bg-subtle' : 'border-[#E8EDF2] opacity-40'}`}
        disabled={!onPrevious}
        hitSlop={6}
        onPress={onPrevious && oncePerTap(onPrevious)}
        role="button"
      >
        <Icon icon={ArrowLeft} size={21} />
      </Pressable>
      <Progress current={current} total={total} />
      {countLabel ? (
        <View aria-hidden className="rounded-full bg-brand-soft px-2.5 py-0.5">
          <Text className="text-[17px] leading-[22px] font-extrabold text-brand">{countLabel}</Text>
        </View>
      ) : null}
      <Pressable
        accessibilityLabel={closeAccessibilityLabel}
        className={`${roundButton} border-line active:bg-line`}
        hitSlop={6}
        onPress={onClose}
        role="button"
      >
        <Icon icon={X} size={21} />
      </Pressable>
    </View>
  );
}

/** With more steps than this, single segments would be too small to count. */
const MAX_SEGMENTS = 12;

/**
 * From 2 to 12 steps are drawn as segments; a single step or more than 12 become one bar, whose
 * two parts share the width by `flex`. At `current` 3 of 20, `now` is 4 and the parts are 4 and
 * 16, a fifth filled. `Math.max` keeps the rest from going negative when `now` passes `total`.
 */
function Progress({ current, total }: { current: number; total: number }) {
  // The step being worked on counts as filled: at `current` 2 of 5, segments 0 to 2 are coloured,
  // segment 2 has the outline, and "paso 3 de 5" is spoken.
  const now = current + 1;
  return (
    <View
      accessibilityLabel={`Progreso: paso ${now} de ${total}`}
      accessible
      aria-valuemax={total}
      aria-valuemin={0}
      aria-valuenow={now}
      className="min-w-0 flex-1"
      role="progressbar"
    >
      {total > 1 && total <= MAX_SEGMENTS ? (
        <View className="flex-row gap-1">
          {drawTimes(total, (index) => (
            <View
              className={`h-[11px] min-w-0 flex-1 rounded-full ${index < now ? 'bg-brand' : 'bg-brand-tint'} ${index === current ? 'border-2 border-[#8DB8EC]' : ''}`}
            />
          ))}
        </View>
      ) : (
        <View className="h-[11px] flex-row overflow-hidden rounded-full bg-brand-tint">
          <View className="rounded-full bg-brand" style={{ flex: now }} />
          <View style={{ flex: Math.max(0, total - now) }} />
        </View>
      )}
    </View>
  );
}
