/** One page of a lesson on its own: the way back, the explanation, and one large button to go on. */
import type { ReactNode } from 'react';
import { OnboardingFooterButton } from '@/app/ui/onboarding-footer-button';
import { Back, Screen } from '@/app/ui/ui-kit';

type ExplanationPageProps = {
  children: ReactNode;
  title?: string | undefined;
  onBack?: (() => void) | undefined;
  actionLabel: string;
  onAction: () => void;
  /** The button leads to another explanation. */
  leadsOn?: boolean;
};

export function ExplanationPage({
  children,
  title,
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
      <Back onPress={onBack} title={title} />
      {children}
    </Screen>
  );
}
