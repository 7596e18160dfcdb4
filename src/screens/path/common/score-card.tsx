/** How many answers were right at the first try, with whatever else the score brings under it. */
import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import { onboardingTitleStyle } from '@/app/ui/onboarding-fonts';

/**
 * Puts the score in a bordered card, with room for the caller's own content beneath it. The texts
 * of the score form one accessible element, read as a single sentence such as "7 de 10 respuestas
 * correctas"; the children stay outside it and keep their own accessibility.
 */
type ScoreCardProps = { correct: number; total: number; children?: ReactNode };

export function ScoreCard({ correct, total, children }: ScoreCardProps) {
  return (
    <View className="items-center gap-3 self-stretch rounded-[24px] border border-b-4 border-line bg-white px-4 pt-3 pb-3">
      <View
        accessibilityLabel={`${correct} de ${total} respuestas correctas`}
        accessible
        className="items-center"
        role="img"
      >
        <Text className="text-base font-bold text-secondary">Respuestas correctas</Text>
        <Text className="text-[34px] leading-[42px] text-ink" style={onboardingTitleStyle}>
          {correct}
          <Text className="text-[22px] text-secondary"> de {total}</Text>
        </Text>
      </View>
      {children}
    </View>
  );
}
