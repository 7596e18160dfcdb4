/** The heaviest answers, written with number tiles: from a tap on a tile, and on "Comprobar", to the painted page. */
import { chromium } from 'playwright-core';
import { chromium as findChromium } from '../../scripts/chromium.mjs';
import type { Figure } from './figures';
import { median } from './median';
import { phoneAfterAYear, SETTLED_MS, slowDown, tapTime, wordTime } from './taps';

const PRACTICES = 6;

export async function figure(): Promise<Figure> {
  const browser = await chromium.launch({ executablePath: await findChromium(), args: ['--disable-gpu'] });
  try {
    const page = await phoneAfterAYear(browser);
    const times = { tile: [] as number[], feedback: [] as number[], word: [] as number[] };
    for (let practice = 0; practice < PRACTICES; practice += 1) {
      // Opening the page anew starts again at a first question, so each practice has one question
      // to warm up and one that counts: six times of each kind in the end.
      await page.goto('/dev/questions?source=samples&only=mixed-number-input');
      await page.getByRole('button', { name: 'Comprobar' }).waitFor();
      await slowDown(page);
      // During the first question the browser is still compiling what the phone gets compiled.
      for (const warm of [false, true]) {
        const tile = page.getByRole('button', { name: /^Número/ }).first();
        const word = await wordTime(page);
        const tapped = await tapTime(page, tile);
        // With the timed tap, these make three tiles before the answer is checked. They are not
        // timed.
        await tile.tap();
        await tile.tap();
        const feedback = await tapTime(page, page.getByRole('button', { name: 'Comprobar' }));
        // Without this pause, the tap on "Continuar" could be taken for the second half of the one
        // on "Comprobar".
        await page.waitForTimeout(SETTLED_MS);
        if (warm) {
          times.word.push(word);
          times.tile.push(tapped);
          times.feedback.push(feedback);
        } else {
          await page.getByRole('button', { name: 'Continuar' }).tap();
        }
      }
    }
    // The slower of the two medians counts, so both kinds of tap have to keep the limit. With 40
    // ms for a tile, 60 ms for the feedback and 24 ms for the word, the ratio is 2.5.
    return {
      name: 'a tap on a number tile, and the check of the answer, against a tap that changes one word',
      ratio: Math.max(median(times.tile), median(times.feedback)) / median(times.word),
      most: 3,
    };
  } finally {
    await browser.close();
  }
}
