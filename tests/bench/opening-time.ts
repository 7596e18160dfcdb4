/** How long a slow phone that has the app takes from opening it to something that can be used. */
import type { BrowserContext } from 'playwright-core';

/** The browser keeps the compiled scripts of a page only after a few visits, and the app tidies up once the map stands. */
export const FIRST_VISITS = 2;
export const LOOK_AT_THE_MAP_MS = 5_000;
export const FIRST_STOP = '[role=button][aria-label$=", recomendado"]';

/** Milliseconds from opening the address until the element is drawn and nothing covers it. */
export async function openingTime(
  phone: BrowserContext,
  address: string,
  selector: string,
  stay: number,
): Promise<number> {
  const page = await phone.newPage();
  const slowPhone = await phone.newCDPSession(page);
  await slowPhone.send('Emulation.setCPUThrottlingRate', { rate: 4 });
  await page.addInitScript((wanted) => {
    const look = () => {
      const element = document.querySelector(wanted);
      const { x = 0, y = 0, width = 0, height = 0 } = element?.getBoundingClientRect() ?? {};
      const inFront = element?.contains(document.elementFromPoint(x + width / 2, y + height / 2));
      if (inFront) setTimeout(() => performance.mark('ready'));
      else requestAnimationFrame(look);
    };
    requestAnimationFrame(look);
  }, selector);
  await page.goto(address, { waitUntil: 'commit' });
  const ready = await page.waitForFunction(() => performance.getEntriesByName('ready')[0]?.startTime, undefined, {
    polling: 200,
    timeout: 60_000,
  });
  const time = await ready.jsonValue();
  await page.waitForTimeout(stay);
  await page.close();
  return time!;
}
