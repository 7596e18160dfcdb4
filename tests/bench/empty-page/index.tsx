/** What the start of the app is measured against: its router, its style runtime and its theme, with one text to show. */
import { Text, View } from 'react-native';

export default function EmptyPage() {
  return (
    <View className="flex-1 items-center justify-center bg-paper">
      <Text className="text-base font-bold text-ink" testID="text">
        VamoPimu
      </Text>
    </View>
  );
}
