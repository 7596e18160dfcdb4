/** What the pages of the island are built of. */
import type { ReactNode } from 'react';
import { Pressable, Text, View } from 'react-native';
import { selected as chosen } from '@/exercise-ui/answers/number-slot';
import type { IslandAction } from '@/games/island-adventure';
import type { IslandAdventureState } from '@/learning/learner/game-records';

/**
 * Gives the island's pages their shared props and their two building blocks, a button and a framed
 * panel. The props pass the game down and actions up, so a page reads the state and asks for
 * changes without holding any.
 */
export type IslandProps = { game: IslandAdventureState; dispatch: (action: IslandAction) => void };

type SmallButtonProps = {
  label: string;
  onPress: () => void;
  /**
   * Left out, the button is a plain one; false means a choice that is not taken. Only a button
   * given true or false gets the selection props.
   */
  selected?: boolean;
  disabled?: boolean;
  accessibilityLabel?: string;
};

export function SmallButton({
  label,
  onPress,
  selected,
  disabled = false,
  accessibilityLabel = label,
}: SmallButtonProps) {
  // Disabled is tested first, so a button that is both disabled and selected looks disabled.
  const look = disabled
    ? { box: 'border-line bg-subtle', label: 'text-muted' }
    : selected
      ? { box: 'border-lagoon bg-lagoon-soft', label: 'text-lagoon-text' }
      : { box: 'border-line bg-white active:bg-lagoon-soft', label: 'text-ink' };
  return (
    <Pressable
      accessibilityLabel={accessibilityLabel}
      className={`min-h-[48px] items-center justify-center rounded-control border-2 px-2 py-2 ${look.box}`}
      disabled={disabled}
      onPress={onPress}
      role="button"
      {...(selected === undefined ? {} : chosen(selected))}
    >
      <Text className={`text-center font-bold ${label.length === 1 ? 'text-2xl' : 'text-base'} ${look.label}`}>
        {label}
      </Text>
    </Pressable>
  );
}

/**
 * The title is optional, and without one no heading is rendered.
 */
export function Panel({ title, children }: { title?: string; children: ReactNode }) {
  return (
    <View className="gap-3 rounded-card border border-line bg-white p-4">
      {title && (
        <Text className="text-xl font-extrabold text-ink" role="heading">
          {title}
        </Text>
      )}
      {children}
    </View>
  );
}
