/** Text on one line that shrinks until it fits its box; the browser has nothing ready for that. */
import { useLayoutEffect, useRef, useSyncExternalStore } from 'react';
import { Dimensions, Text } from 'react-native';
import type { FittingTextProps } from './fitting-text';

export function FittingText({ minimumFontScale, ...props }: FittingTextProps) {
  const text = useRef<Text>(null);
  // The box changes with the window, and so with each drawing.
  useSyncExternalStore(watchWindow, windowSize);
  useLayoutEffect(() => {
    const element = text.current as unknown as HTMLElement | null;
    if (!element) return;
    // Only what has shrunk is measured afresh: most texts fit, and need no second layout of the page.
    if (element.style.zoom) element.style.zoom = '';
    const { clientWidth, scrollWidth } = element;
    // A hair less than what fits, because both widths are rounded to whole pixels.
    if (scrollWidth > clientWidth || sticksOut(element)) {
      element.style.zoom = String(Math.max(minimumFontScale, (clientWidth / scrollWidth) * 0.985));
    }
  });
  return <Text numberOfLines={1} ref={text} {...props} />;
}

/** Also by less than a pixel, which is enough for the browser to cut the end off. */
function sticksOut(element: HTMLElement): boolean {
  const text = document.createRange();
  text.selectNodeContents(element);
  return text.getBoundingClientRect().width > element.getBoundingClientRect().width;
}

/** The toolkit's own hook draws each new text a second time. */
function watchWindow(onChange: () => void): () => void {
  const subscription = Dimensions.addEventListener('change', onChange);
  return () => subscription.remove();
}

const windowSize = () => Dimensions.get('window');
