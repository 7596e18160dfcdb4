/** One page of a lesson on its own: the way back, the explanation, and one large button to go on. */
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { OnboardingFooterButton } from '@/app/ui/onboarding-footer-button';
import { Back, Screen } from '@/app/ui/ui-kit';

type ExplanationPageProps = {
  children: ReactNode;
  title?: string | undefined;
  /** Lets the learner listen to it. */
  audioButton: ReactNode;
  onBack?: (() => void) | undefined;
  actionLabel: string;
  onAction: () => void;
  /** The button leads to another explanation. */
  leadsOn?: boolean;
};

export function ExplanationPage({
  children,
  title,
  audioButton,
  onBack,
  actionLabel,
  onAction,
  leadsOn = false,
}: ExplanationPageProps) {
  return (
    <Screen
      footer={<OnboardingFooterButton label={actionLabel} onPress={onAction} showArrow={leadsOn} wide />}
      spacing={18}
    >
      <View className="flex-row items-center gap-3">
        <View className="min-w-[42px] flex-1">
          <Back onPress={onBack} title={title} />
        </View>
        {audioButton}
      </View>
      {children}
    </Screen>
  );
}
