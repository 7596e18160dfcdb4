/** A browser says what is added to a region that stood there before, and reads on from the element that has the focus. */
import { useEffect, useRef } from 'react';
import type { Text, View } from 'react-native';

const region = document.createElement('div');
region.ariaLive = 'polite';
region.style.cssText = 'position: fixed; width: 1px; height: 1px; overflow: hidden; clip-path: inset(50%)';
document.body.append(region);

/** Long enough to be heard; nobody is to find it later at the end of the page. */
const GONE_AFTER_MS = 10_000;

export function say(news: string): void {
  const line = document.createElement('p');
  line.textContent = news;
  region.append(line);
  setTimeout(() => line.remove(), GONE_AFTER_MS);
}

/** A browser says the label of a picture, and never that of a plain text. */
export function saidAs(label: string) {
  return { accessibilityLabel: label, role: 'img' } as const;
}

export function useReadFrom<Start extends Text | View>(name?: string | number) {
  const start = useRef<Start>(null);
  // biome-ignore lint/correctness/useExhaustiveDependencies: another name is another page
  useEffect(() => {
    const element = start.current as unknown as HTMLElement | null;
    if (!element) return;
    element.tabIndex = -1;
    // It takes no keys, so it needs no mark.
    element.style.outline = 'none';
    let frame = 0;
    const focus = () => {
      // What slides in is hidden for its first frames, and cannot take the focus yet.
      if (getComputedStyle(element).visibility === 'hidden') frame = requestAnimationFrame(focus);
      else element.focus({ preventScroll: true });
    };
    focus();
    return () => cancelAnimationFrame(frame);
  }, [name]);
  return start;
}
