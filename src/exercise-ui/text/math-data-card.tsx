/** The frame that centres the mathematical line of a question. */
import { View, type ViewProps } from 'react-native';

type MathDataCardProps = ViewProps & { align?: 'center' | 'stretch' };

export function MathDataCard({ align = 'center', ...props }: MathDataCardProps) {
  return <View className={`w-full ${align === 'center' ? 'items-center' : 'items-stretch'}`} {...props} />;
}
