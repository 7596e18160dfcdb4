/** Fetches the other screens, small pictures and sounds while there is a network: the browser has them when there is none. */
import { Asset } from 'expo-asset';

/** The first page comes first, and a tap on it may need another one soon. */
const PICTURES_DELAY_MS = 3_000;

let begun = false;

/** A later use fetches what failed here. */
export function loadAhead(loadScreens: () => Promise<unknown>): void {
  if (begun) return;
  begun = true;
  setTimeout(() => loadScreens().catch(() => {}));
  setTimeout(async () => {
    const small = require.context('../../assets', true, /\.(?:webp|wav)$|^\.\/.+\/.+\.png$/);
    // One after the other, so that whatever the learner opens meanwhile does not have to wait.
    for (const path of small.keys()) {
      await fetch(Asset.fromModule(small(path)).uri, { priority: 'low' }).catch(() => {});
    }
  }, PICTURES_DELAY_MS);
}
