/** Text on one line that shrinks until it fits its box. */
import { Text, type TextProps } from 'react-native';
import { usePageSize } from './page-size';

export type FittingTextProps = TextProps & {
  /** The smallest share of the font size to count on: a browser cuts what is longer, Android shrinks it further. */
  minimumFontScale: number;
};

export function FittingText(props: FittingTextProps) {
  // A text shrinks once. On a tablet that has been turned, it begins anew.
  return <Text adjustsFontSizeToFit key={usePageSize().width} numberOfLines={1} {...props} />;
}
