/** A text inside a drawing: bold, in the system font, and centred on its place unless told otherwise. */
import { Text } from 'react-native-svg';

type DrawnTextProps = {
  x: number;
  /** The line on which the text stands. */
  y: number;
  fontSize: number;
  color: string;
  anchor?: 'start' | 'middle' | 'end' | undefined;
  children: string | number;
};

export function DrawnText({ x, y, fontSize, color, anchor = 'middle', children }: DrawnTextProps) {
  return (
    <Text fill={color} fontFamily="sans-serif" fontSize={fontSize} fontWeight="bold" textAnchor={anchor} x={x} y={y}>
      {children}
    </Text>
  );
}
