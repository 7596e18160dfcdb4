/** Text on one line that shrinks until it fits its box, down to a share of its own size. */
import { Text, type TextProps } from 'react-native';

export type FittingTextProps = TextProps & {
  /** The smallest share of the font size that is allowed. */
  minimumFontScale: number;
};

export function FittingText(props: FittingTextProps) {
  return <Text adjustsFontSizeToFit numberOfLines={1} {...props} />;
}
