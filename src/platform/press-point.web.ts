/** The browser reports a press in the window, so the place of the pressed view is taken off. */
import type { GestureResponderEvent } from 'react-native';
import type { PressPoint } from './press-point';

export function pressPoint({ nativeEvent, currentTarget }: GestureResponderEvent): PressPoint | undefined {
  const { clientX, clientY, detail, target } = nativeEvent as unknown as MouseEvent;
  const view = currentTarget as unknown as HTMLElement;
  const { left, top } = view.getBoundingClientRect();
  if (detail !== 0) return at(clientX - left, clientY - top);
  // A click without a count comes from a keyboard or a screen reader, and means the part of the view that it names.
  if (target === view || !(target instanceof Element)) return undefined;
  const part = target.getBoundingClientRect();
  return at((part.left + part.right) / 2 - left, (part.top + part.bottom) / 2 - top);
}

function at(x: number, y: number): PressPoint | undefined {
  return Number.isFinite(x) && Number.isFinite(y) ? { x, y } : undefined;
}
