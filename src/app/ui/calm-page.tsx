/** A page with one message and one thing to do: Pimu stands in for a screen that cannot be shown. */
import { Text, View } from 'react-native';
import { BigTitle } from './big-title';
import { OnboardingFooterButton } from './onboarding-footer-button';
import { Mascot, Screen } from './ui-kit';

type CalmPageProps = {
  title: string;
  text: string;
  action: string;
  onPress: () => void;
};

export function CalmPage({ title, text, action, onPress }: CalmPageProps) {
  return (
    <Screen
      footer={<OnboardingFooterButton label={action} onPress={onPress} showArrow={false} wide />}
      footerDivider={false}
      spacing={0}
    >
      <View className="grow items-center justify-center gap-3">
        <Mascot name="thinking" />
        <BigTitle lineHeight={34} size={28}>
          {title}
        </BigTitle>
        <Text className="text-center text-body text-balance text-secondary" textBreakStrategy="balanced">
          {text}
        </Text>
      </View>
    </Screen>
  );
}
