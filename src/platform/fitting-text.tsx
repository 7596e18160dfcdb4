/** Text on one line that shrinks until it fits its box. */
import { Text, type TextProps } from 'react-native';

export type FittingTextProps = TextProps & {
  /** The smallest share of the font size to count on: a browser cuts what is longer, Android shrinks it further. */
  minimumFontScale: number;
};

export function FittingText(props: FittingTextProps) {
  return <Text adjustsFontSizeToFit numberOfLines={1} {...props} />;
}
