/** Reads the learner's past practices while they look at the first screen: the next practice is chosen after them. */
import { readNow } from '@/store/late-record';
import type { LiveState } from './live-state';

const START_DELAY_MS = 2_000;
/** So few at a time that no tap waits for them. */
const AT_ONCE = 8;
const PAUSE_MS = 30;

/** Returns what ends it. */
export function readPastSessions(live: LiveState): () => void {
  const waiting = Object.values(live.getData().state.sessions);
  const readSome = () => {
    waiting.splice(0, AT_ONCE).forEach(readNow);
    if (waiting.length > 0) timer = setTimeout(readSome, PAUSE_MS);
  };
  let timer = setTimeout(readSome, START_DELAY_MS);
  return () => clearTimeout(timer);
}
