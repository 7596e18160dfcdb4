import { Text, View } from 'react-native';

export default function Index() {
  return (
    <View className="flex-1 items-center justify-center gap-4 bg-paper p-6">
      <Text className="font-title text-4xl text-brand">VamoPimu</Text>
      <Text className="text-base text-secondary">Matemáticas paso a paso, con Pimu.</Text>
    </View>
  );
}
