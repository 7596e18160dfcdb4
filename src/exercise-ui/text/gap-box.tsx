/** The box in a drawing that waits for the answer and then holds the learner's choice. */
import { View, type ViewProps } from 'react-native';

type GapBoxProps = ViewProps & { filled: boolean };

export function GapBox({ filled, className = '', ...props }: GapBoxProps) {
  const look = filled ? 'border-brand bg-brand-soft' : 'border-interactive bg-white';
  return <View className={`items-center justify-center rounded-[11px] border-2 ${look} ${className}`} {...props} />;
}
