/** The browser reports a press in the window, so the place of the pressed view is taken off. */
import type { GestureResponderEvent } from 'react-native';
import type { PressPoint } from './press-point';

export function pressPoint({ nativeEvent, currentTarget }: GestureResponderEvent): PressPoint | undefined {
  const { clientX, clientY, detail } = nativeEvent as unknown as MouseEvent;
  const { left, top } = (currentTarget as unknown as HTMLElement).getBoundingClientRect();
  // A click without a count comes from the keyboard.
  return Number.isFinite(clientX) && Number.isFinite(clientY) && detail !== 0
    ? { x: clientX - left, y: clientY - top }
    : undefined;
}
