/** Opens one exercise of a lab. Its key stands under the label, so that what is seen can be named. */
import { Pressable, Text, View } from 'react-native';

type DevelopmentExerciseButtonProps = { label: string; exerciseId: string; onPress: () => void };

export function DevelopmentExerciseButton({ label, exerciseId, onPress }: DevelopmentExerciseButtonProps) {
  return (
    <Pressable
      accessibilityLabel={`${label}. Clave: ${exerciseId}`}
      className="min-h-[68px] items-center justify-center gap-2 rounded-[16px] border border-b-[3px] border-interactive bg-white px-4 py-3 active:translate-y-px active:bg-brand-soft"
      onPress={onPress}
      role="button"
    >
      <Text className="text-center text-lg font-bold text-ink">{label}</Text>
      <View className="max-w-full rounded-full bg-brand-soft px-3 py-1">
        <Text className="text-center text-xs text-brand">{exerciseId}</Text>
      </View>
    </Pressable>
  );
}
