/** Whether the person has asked the phone for less motion, also when they ask while the app runs. */
import { useSyncExternalStore } from 'react';
import { AccessibilityInfo } from 'react-native';
import { useReducedMotion as useReducedMotionAtStart } from 'react-native-reanimated';

let changedTo: boolean | undefined;
const watchers = new Set<() => void>();
let listening = false;

function watch(onChange: () => void): () => void {
  watchers.add(onChange);
  if (!listening) {
    listening = true;
    AccessibilityInfo.addEventListener('reduceMotionChanged', (reduced) => {
      changedTo = reduced;
      for (const notify of watchers) notify();
    });
  }
  return () => void watchers.delete(onChange);
}

export function useReducedMotion(): boolean {
  const atStart = useReducedMotionAtStart();
  return useSyncExternalStore(watch, () => changedTo ?? atStart);
}
