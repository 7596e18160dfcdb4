/** Text on one line that shrinks until it fits its box; the browser has nothing ready for that. */
import { useLayoutEffect, useRef } from 'react';
import { Text } from 'react-native';
import type { FittingTextProps } from './fitting-text';

export function FittingText({ minimumFontScale, ...props }: FittingTextProps) {
  const text = useRef<Text>(null);
  useLayoutEffect(() => {
    const element = text.current as unknown as HTMLElement | null;
    // Its box also changes without a new drawing of the text: options move together, and the window turns.
    return element ? onNewWidth(element.parentElement, () => shrink(element, minimumFontScale)) : undefined;
  }, [minimumFontScale]);
  useLayoutEffect(() => {
    const element = text.current as unknown as HTMLElement | null;
    if (element) shrink(element, minimumFontScale);
  });
  return <Text numberOfLines={1} ref={text} {...props} />;
}

function shrink(element: HTMLElement, minimumFontScale: number): void {
  // Only what has shrunk is measured afresh: most texts fit, and need no second layout of the page.
  if (element.style.zoom) element.style.zoom = '';
  let scale = 1;
  // More than once in Safari, where letters do not shrink as their size does.
  while (scale > minimumFontScale && isCut(element)) {
    // A hair less than what fits, because both widths are rounded to whole pixels.
    scale = Math.max(minimumFontScale, scale * (element.clientWidth / element.scrollWidth) * 0.985);
    element.style.zoom = String(scale);
  }
}

/** Also by less than a pixel, which is enough for the browser to cut the end off. */
function isCut(element: HTMLElement): boolean {
  if (element.scrollWidth > element.clientWidth) return true;
  const text = document.createRange();
  text.selectNodeContents(element);
  return text.getBoundingClientRect().width > element.getBoundingClientRect().width;
}

/** Not for a new height: a text that shrinks makes its box lower. */
function onNewWidth(box: HTMLElement | null, onChange: () => void): (() => void) | undefined {
  if (!box) return undefined;
  const widthOf = () => box.getBoundingClientRect().width;
  let width = widthOf();
  const observer = new ResizeObserver(() => {
    const before = width;
    width = widthOf();
    if (width !== before) onChange();
  });
  observer.observe(box);
  return () => observer.disconnect();
}
