/** The frame that centres the mathematical line of a question. */
import type { ViewProps } from 'react-native';
import { SpokenPicture } from './spoken-picture';

type MathDataCardProps = ViewProps & {
  align?: 'center' | 'stretch';
  /** What a screen reader says in place of all that the card holds. */
  label?: string | undefined;
};

export function MathDataCard({ align = 'center', label, ...props }: MathDataCardProps) {
  return (
    <SpokenPicture
      className={`w-full ${align === 'center' ? 'items-center' : 'items-stretch'}`}
      label={label}
      {...props}
    />
  );
}
