/** From the tap on "Comprobar" to the painted feedback, saving included, on a slow phone with a year of practice. */
import { type Browser, chromium } from 'playwright-core';
import { chromium as findChromium } from '../../scripts/chromium.mjs';
import type { Figure } from './figures';
import { median } from './median';
import { phoneAfterAYear, SETTLED_MS, slowDown, tapTime, wordTime } from './taps';

/** Questions differ in what there is to draw: one practice alone says little. */
const PRACTICES = 3;
const QUESTIONS = 8;
/** Until then the browser is still compiling what the phone gets compiled. */
const WARM_UP = 3;

export async function figure(): Promise<Figure> {
  const browser = await chromium.launch({ executablePath: await findChromium(), args: ['--disable-gpu'] });
  try {
    const feedbacks: number[] = [];
    const words: number[] = [];
    for (let practice = 0; practice < PRACTICES; practice += 1) {
      for (const { feedback, word } of await practiceTimes(browser)) {
        feedbacks.push(feedback);
        words.push(word);
      }
    }
    return {
      name: 'from "Comprobar" to its feedback, against a tap that changes one word',
      ratio: median(feedbacks) / median(words),
      most: 3,
    };
  } finally {
    await browser.close();
  }
}

/** Plays one practice on a new phone, and tells the times of each question once the browser has warmed up. */
async function practiceTimes(browser: Browser) {
  const page = await phoneAfterAYear(browser);
  await page.getByRole('button', { name: /^Formar el 10/ }).click();
  await page.getByRole('button', { name: 'Comprobar' }).waitFor();
  await slowDown(page);

  const times: { feedback: number; word: number }[] = [];
  for (let question = 0; question < QUESTIONS; question += 1) {
    await page.locator('[role=radio], [role=checkbox]').first().tap();
    const word = await wordTime(page);
    const feedback = await tapTime(page, page.getByRole('button', { name: 'Comprobar' }));
    times.push({ feedback, word });
    await page.waitForTimeout(SETTLED_MS);
    await page.getByRole('button', { name: /^(Continuar|Terminar práctica)$/ }).tap();
    await page.waitForTimeout(SETTLED_MS);
  }
  await page.close();
  return times.slice(WARM_UP);
}
