/** How long taps take on a slow phone that holds a year of practice. */
import type { Browser, Locator, Page } from 'playwright-core';
import { inject } from 'vitest';
import { learnerWith, sessionConfig, withFirstAnswers, yesNoSession } from '@/learning/learner/session-fixtures';
import type { StudentState } from '@/learning/learner/student-state';
import { SMALL_PHONE } from '../browser';
import { bringLearner } from '../kept-database';

const STORED_SESSIONS = 1_000;
/** After this time a tap is no longer taken for the second half of the one before, and nothing of that is left to do. */
export const SETTLED_MS = 600;

/** The map of a learner who has practised every day. */
export async function phoneAfterAYear(browser: Browser): Promise<Page> {
  const phone = await browser.newContext({
    baseURL: inject('address'),
    viewport: SMALL_PHONE,
    hasTouch: true,
    reducedMotion: 'reduce',
  });
  await phone.addInitScript(() => Object.assign(globalThis, { vamopimuTests: true }));
  await bringLearner(phone, practisedLearner());
  const page = await phone.newPage();
  await page.goto('/my-path');
  return page;
}

export async function slowDown(page: Page) {
  const slowPhone = await page.context().newCDPSession(page);
  await slowPhone.send('Emulation.setCPUThrottlingRate', { rate: 4 });
}

function practisedLearner(): StudentState {
  const sessions = Array.from({ length: STORED_SESSIONS }, (_, index) => ({
    ...withFirstAnswers(yesNoSession(`session-${index}`, sessionConfig('scored'), 8), Array(8).fill(true)),
    status: 'completed' as const,
  }));
  const learner = learnerWith(...sessions);
  return { ...learner, profile: { ...learner.profile, name: 'Lía' }, activeGrade: 2, onboarded: true };
}

/** How long a tap takes that changes one word of the page: the measure for all others. */
export async function wordTime(page: Page): Promise<number> {
  await page.evaluate(addWord);
  const time = await tapTime(page, page.locator('#word'));
  await page.evaluate(() => document.querySelector('#word')?.remove());
  return time;
}

function addWord() {
  const word = document.createElement('button');
  word.id = 'word';
  word.textContent = 'antes';
  word.style.cssText = 'position: absolute; top: 0; left: 0; padding: 8px';
  word.onclick = () => {
    word.textContent = 'después';
  };
  document.querySelector('#root')?.append(word);
}

/** The browser does not tell of a tap that was quicker. It counts as one of this time. */
const SHORTEST_MS = 16;

/** From the finger's touch to the frame that shows what it did, as the browser itself measures it. */
export async function tapTime(page: Page, target: Locator): Promise<number> {
  await page.waitForTimeout(SETTLED_MS);
  const measuring = await page.evaluateHandle(
    ({ shortest, settled }) => {
      const shown = new Promise<number>((resolve) => {
        const observer = new PerformanceObserver((list) => {
          const click = list.getEntriesByName('click')[0];
          if (!click) return;
          observer.disconnect();
          resolve(click.duration);
        });
        observer.observe({ type: 'event', durationThreshold: shortest } as PerformanceObserverInit);
        // After the frame has been shown, however long that took.
        const tooQuick = () => setTimeout(() => resolve(shortest), settled);
        const shownOnce = () => requestAnimationFrame(() => requestAnimationFrame(tooQuick));
        addEventListener('click', shownOnce, { capture: true, once: true });
      });
      return { shown };
    },
    { shortest: SHORTEST_MS, settled: SETTLED_MS },
  );
  await target.tap();
  return measuring.evaluate(({ shown }) => shown);
}
