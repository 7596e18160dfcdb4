/** From the tap on "Comprobar" to the painted feedback, saving included, on a slow phone with a year of practice. */
import { type Browser, chromium, type Locator, type Page } from 'playwright-core';
import { inject } from 'vitest';
import { learnerWith, sessionConfig, withFirstAnswers, yesNoSession } from '@/learning/learner/session-fixtures';
import { openMemoryDatabase } from '@/platform/database-node';
import { openStudentStore } from '@/store/student-store';
import { chromium as findChromium } from '../../scripts/chromium.mjs';
import { SMALL_PHONE } from '../browser';
import type { Figure } from './figures';
import { median } from './median';

const STORED_SESSIONS = 1_000;
/** Questions differ in what there is to draw: one practice alone says little. */
const PRACTICES = 3;
const QUESTIONS = 8;
/** Until then the browser is still compiling what the phone gets compiled. */
const WARM_UP = 3;
/** After this time a tap is no longer taken for the second half of the one before, and nothing of that is left to do. */
const SETTLED_MS = 600;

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
  const page = await browser.newPage({
    baseURL: inject('address'),
    viewport: SMALL_PHONE,
    hasTouch: true,
    reducedMotion: 'reduce',
  });
  await startAfterAYear(page);
  await page.getByRole('button', { name: /^Formar el 10/ }).click();
  await page.getByRole('button', { name: 'Comprobar' }).waitFor();
  const slowPhone = await page.context().newCDPSession(page);
  await slowPhone.send('Emulation.setCPUThrottlingRate', { rate: 4 });

  const times: { feedback: number; word: number }[] = [];
  for (let question = 0; question < QUESTIONS; question += 1) {
    await page.locator('[role=radio], [role=checkbox]').first().tap();
    await page.evaluate(addWord);
    const word = await tapTime(page, page.locator('#word'));
    await page.evaluate(() => document.querySelector('#word')?.remove());
    const feedback = await tapTime(page, page.getByRole('button', { name: 'Comprobar' }));
    times.push({ feedback, word });
    await page.waitForTimeout(SETTLED_MS);
    await page.getByRole('button', { name: /^(Continuar|Terminar práctica)$/ }).tap();
    await page.waitForTimeout(SETTLED_MS);
  }
  await page.close();
  return times.slice(WARM_UP);
}

/** Puts the database of a learner who has practised every day where the browser keeps it, and opens the map. */
async function startAfterAYear(page: Page) {
  const database = await openMemoryDatabase();
  const sessions = Array.from({ length: STORED_SESSIONS }, (_, index) => ({
    ...withFirstAnswers(yesNoSession(`session-${index}`, sessionConfig('scored'), 8), Array(8).fill(true)),
    status: 'completed' as const,
  }));
  const store = await openStudentStore(async () => database);
  const learner = learnerWith(...sessions);
  store.save({ ...learner, profile: { ...learner.profile, name: 'Lía' }, activeGrade: 2, onboarded: true });

  await page.goto('/');
  await page.getByRole('button', { name: '¡Vamos!' }).waitFor();
  // A page without the app, which would write its own data over these.
  await page.goto('/metadata.json');
  await page.evaluate(async (bytes) => {
    const done = (request: IDBRequest) =>
      new Promise((resolve) => {
        request.onsuccess = resolve;
      });
    await done(indexedDB.deleteDatabase('vamopimu-student.db'));
    const opening = indexedDB.open('vamopimu-student.db-file');
    await done(opening);
    const files = opening.result.transaction('files', 'readwrite').objectStore('files');
    const file = { bytes: Uint8Array.from(atob(bytes), (character) => character.charCodeAt(0)), lastChange: 0 };
    await done(files.put(file, 'vamopimu-student.db'));
    opening.result.close();
  }, Buffer.from(database.exportBytes()).toString('base64'));
  await page.goto('/my-path');
}

/** Puts a word on the page that a tap changes into another. */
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

/** From the finger's touch to the frame that shows what it did, as the browser itself measures it. */
async function tapTime(page: Page, target: Locator): Promise<number> {
  await page.waitForTimeout(SETTLED_MS);
  const measuring = await page.evaluateHandle(() => {
    const shown = new Promise<number>((resolve) => {
      const observer = new PerformanceObserver((list) => {
        const click = list.getEntriesByName('click')[0];
        if (!click) return;
        observer.disconnect();
        resolve(click.duration);
      });
      observer.observe({ type: 'event', durationThreshold: 16 } as PerformanceObserverInit);
    });
    return { shown };
  });
  await target.tap();
  return measuring.evaluate(({ shown }) => shown);
}
