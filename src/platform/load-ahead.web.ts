/** Fetches every small picture and sound while there is a network: the browser then has them when there is none. */
import { Asset } from 'expo-asset';

const small = require.context('../../assets', true, /\.(?:webp|wav)$|^\.\/.+\/.+\.png$/);

/** The screen that calls comes first. */
const DELAY_MS = 3_000;

let begun = false;

/** One after the other, so that whatever the learner opens meanwhile does not have to wait. */
export function loadAhead(): void {
  if (begun) return;
  begun = true;
  setTimeout(async () => {
    for (const path of small.keys()) {
      // A later use fetches what failed here.
      await fetch(Asset.fromModule(small(path)).uri, { priority: 'low' }).catch(() => {});
    }
  }, DELAY_MS);
}
