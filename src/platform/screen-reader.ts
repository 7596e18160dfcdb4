/** What the phone's screen reader cannot know by itself: news to be said, and where it goes on when a page has changed. */
import { useEffect, useRef } from 'react';
import { AccessibilityInfo, type Text, type View } from 'react-native';

export function say(news: string): void {
  AccessibilityInfo.announceForAccessibility(news);
}

/** For a text that is said in other words than it is written. */
export function saidAs(label: string) {
  return { accessibilityLabel: label };
}

/** It passes over what is still fading in. */
const SHOWN_AFTER_MS = 300;

/** For the view from which the page is read on, whenever it comes up and under each new `name`. It has to be `accessible`. */
export function useReadFrom<Start extends Text | View>(name?: string | number) {
  const start = useRef<Start>(null);
  // biome-ignore lint/correctness/useExhaustiveDependencies: another name is another page
  useEffect(() => {
    const timer = setTimeout(() => {
      if (start.current) AccessibilityInfo.sendAccessibilityEvent(start.current, 'focus');
    }, SHOWN_AFTER_MS);
    return () => clearTimeout(timer);
  }, [name]);
  return start;
}
