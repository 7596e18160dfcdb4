/** A phone-sized browser for the journeys. Each one has storage of its own, and any error on the page fails the journey. */
import { type Browser, type BrowserContext, chromium, type Page } from 'playwright-core';
import { afterAll, afterEach, beforeAll, expect, inject } from 'vitest';
import { chromium as findChromium } from '../scripts/chromium.mjs';

export const SMALL_PHONE = { width: 360, height: 740 };
/** Five inches, less the bars of its browser. */
export const SHORT_PHONE = { width: 360, height: 592 };
export const LARGE_PHONE = { width: 412, height: 915 };

const QUIET = [
  '--disable-gpu',
  '--disable-quic',
  '--no-first-run',
  '--disable-background-networking',
  '--disable-component-update',
  '--disable-sync',
];

/** Call once in a journey file; `newPhone` then gives each journey a new phone with nothing on it. */
export function journeyPhones() {
  let browser: Browser;
  const phones: BrowserContext[] = [];
  const errors: string[] = [];

  beforeAll(async () => {
    browser = await chromium.launch({ executablePath: await findChromium(), args: QUIET });
  });
  afterEach(async () => {
    await Promise.all(phones.splice(0).map((phone) => phone.close()));
    expect(errors.splice(0)).toEqual([]);
  });
  afterAll(() => browser.close());

  return {
    /** `bars` are the phone's own, over the edges of every page. `breaks` names the errors that the journey brings about itself. */
    async newPhone({
      size = SMALL_PHONE,
      bars = { top: 0, bottom: 0 },
      reducedMotion = true,
      breaks = /^$/,
    } = {}): Promise<BrowserContext> {
      const phone = await browser.newContext({
        baseURL: inject('address'),
        viewport: size,
        hasTouch: true,
        isMobile: true,
        locale: 'es-MX',
        reducedMotion: reducedMotion ? 'reduce' : 'no-preference',
      });
      phone.on('page', (page: Page) =>
        page.on('pageerror', (error) => {
          if (!breaks.test(error.message)) errors.push(error.stack ?? error.message);
        }),
      );
      const newPage = phone.newPage.bind(phone);
      phone.newPage = async () => {
        const page = await newPage();
        const screen = await phone.newCDPSession(page);
        await screen.send('Emulation.setSafeAreaInsetsOverride', { insets: bars });
        return page;
      };
      phones.push(phone);
      return phone;
    },
  };
}
