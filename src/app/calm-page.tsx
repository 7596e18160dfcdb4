/** A page with one message and one thing to do: Pimu stands in for a screen that cannot be shown. */
import { Text, View } from 'react-native';
import { Button, Mascot, Screen } from './ui-kit';

type CalmPageProps = { title: string; text: string; action: string; onPress: () => void };

export function CalmPage({ title, text, action, onPress }: CalmPageProps) {
  return (
    <Screen>
      <View className="grow items-center justify-center gap-4">
        <Mascot name="thinking" />
        <Text className="text-center font-title text-title text-ink" role="heading">
          {title}
        </Text>
        <Text className="text-center text-body text-secondary">{text}</Text>
      </View>
      <Button label={action} onPress={onPress} />
    </Screen>
  );
}
