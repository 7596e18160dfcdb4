/** What the start of the app is measured against: all that its screens are made with, and one text to show. */
import { Text } from 'react-native';
import Animated, { FadeIn } from 'react-native-reanimated';

export default function EmptyPage() {
  return (
    <Animated.View className="flex-1 items-center justify-center bg-paper" entering={FadeIn.duration(1)}>
      <Text className="text-base font-bold text-ink" testID="text">
        VamoPimu
      </Text>
    </Animated.View>
  );
}
