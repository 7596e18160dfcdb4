/** Where inside the pressed view a press took place; nothing when the press has no place, as from a keyboard. */
import type { GestureResponderEvent } from 'react-native';

export type PressPoint = { x: number; y: number };

export function pressPoint({ nativeEvent }: GestureResponderEvent): PressPoint | undefined {
  const { locationX: x, locationY: y } = nativeEvent;
  return Number.isFinite(x) && Number.isFinite(y) ? { x, y } : undefined;
}
