/** The box in a drawing that waits for the answer and then holds the learner's choice. */
import { createContext, use } from 'react';
import { Text, View, type ViewProps } from 'react-native';

type GapBoxProps = ViewProps & { filled: boolean; mistaken?: boolean };

export function GapBox({ filled, mistaken = false, className = '', ...props }: GapBoxProps) {
  const look = mistaken
    ? 'border-danger-line bg-danger-soft'
    : filled
      ? 'border-brand bg-brand-soft'
      : 'border-interactive bg-white';
  return <View className={`items-center justify-center rounded-[11px] border-2 ${look} ${className}`} {...props} />;
}

/** Whether the choice that drawings keep has turned out wrong. */
export const MistakeContext = createContext(false);

/** What a drawing says that keeps the learner's choice: a mistake is not to be heard as a fact. */
export function useLabelWithChoice(label: (chosen?: string) => string, chosen: string | undefined): string {
  const spoken = label(chosen);
  return use(MistakeContext) && spoken !== label() ? `${spoken}, respuesta incorrecta` : spoken;
}

type ChoiceBoxProps = { chosen: string | undefined; className: string; textClassName: string };

/** Keeps what the learner chose, also when another answer was right. */
export function ChoiceBox({ chosen, className, textClassName }: ChoiceBoxProps) {
  const isMistake = use(MistakeContext) && Boolean(chosen);
  const color = isMistake ? 'text-danger' : chosen ? 'text-brand' : 'text-muted';
  return (
    <GapBox className={className} filled={Boolean(chosen)} mistaken={isMistake}>
      <Text allowFontScaling={false} className={`font-extrabold ${textClassName} ${color}`}>
        {chosen || '?'}
      </Text>
    </GapBox>
  );
}
