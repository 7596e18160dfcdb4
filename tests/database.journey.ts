import type { BrowserContext } from 'playwright-core';
import { expect, test } from 'vitest';
import { journeyPhones } from './browser';
import { answerQuestion, startAsNewLearner } from './learner';

const phones = journeyPhones();

test('a page closed right after a tap has kept it', async () => {
  const phone = await phones.newPhone();
  const page = await phone.newPage();
  await startAsNewLearner(page, 2);
  await page.getByRole('button', { name: /^Cambiar grado activo/ }).click();
  await page.getByRole('radio', { name: /^Tercer grado/ }).click();
  await page.close();

  expect(await activeGrade(phone)).toBe('3.º grado');
});

test('a tap does not wait for the whole file to be written', async () => {
  const phone = await phones.newPhone();
  const page = await phone.newPage();
  await startAsNewLearner(page, 2);
  await page.evaluate(async () => {
    const request = indexedDB.open('vamopimu-student.db-file');
    await new Promise((resolve) => {
      request.onsuccess = resolve;
    });
    // As long as the page is open, as if the file were endless.
    const files = request.result.transaction('files', 'readwrite').objectStore('files');
    const keepWriting = () => {
      files.count().onsuccess = keepWriting;
    };
    keepWriting();
  });
  await page.getByRole('button', { name: /^Cambiar grado activo/ }).click();
  await page.getByRole('radio', { name: /^Tercer grado/ }).click();
  await page.getByRole('button', { name: /^Cambiar grado activo, 3/ }).waitFor();
  await page.close();

  expect(await activeGrade(phone)).toBe('3.º grado');
});

test('an older tab goes on with what a newer one has saved', async () => {
  const phone = await phones.newPhone();
  const older = await phone.newPage();
  await startAsNewLearner(older, 2);
  const newer = await phone.newPage();
  await newer.goto('/');
  await newer.getByRole('button', { name: /^Cambiar grado activo/ }).click();
  await newer.getByRole('radio', { name: /^Tercer grado/ }).click();
  await newer.getByRole('button', { name: /^Cambiar grado activo, 3/ }).waitFor();

  await older.mouse.click(10, 300);
  await older.getByRole('button', { name: /^Cambiar grado activo, 3/ }).waitFor();
});

test('what an older tab still wanted to tidy up never replaces what a newer one has saved', async () => {
  const phone = await phones.newPhone();
  const first = await phone.newPage();
  await startAsNewLearner(first, 2);
  await first.close();

  // The tidying waits for this test, in both tabs.
  await phone.addInitScript(() => {
    const { setTimeout } = window;
    const later = (task: () => void, delay?: number) => {
      if (delay !== 1_500) return setTimeout(task, delay);
      Object.assign(window, { tidyUp: task });
      return 0;
    };
    Object.assign(window, { setTimeout: later });
  });
  const older = await phone.newPage();
  await older.goto('/');
  await older.waitForFunction(() => 'tidyUp' in window);
  const newer = await phone.newPage();
  await newer.goto('/');
  await newer.getByRole('button', { name: /^Cambiar grado activo/ }).click();
  await newer.getByRole('radio', { name: /^Tercer grado/ }).click();
  await newer.getByRole('button', { name: /^Cambiar grado activo, 3/ }).waitFor();
  await older.evaluate(() => (window as unknown as { tidyUp: () => void }).tidyUp());
  await newer.close();

  expect(await activeGrade(phone)).toBe('3.º grado');
});

test('a disk that fills up right after an answer leaves the question in sight', async () => {
  const phone = await phones.newPhone();
  const page = await phone.newPage();
  await startAsNewLearner(page, 2);
  await page.goto('/learning-path-activity?nodeId=grade-2-make-ten');
  await page.getByRole('button', { name: 'Comprobar' }).waitFor();
  // The choice and the answer still fit; what the mascot notes about its first explanation does not.
  await page.evaluate(() => {
    const { add } = IDBObjectStore.prototype;
    let room = 2;
    IDBObjectStore.prototype.add = function (...values) {
      room -= 1;
      if (room < 0) throw new Error('disk full');
      return add.apply(this, values);
    };
  });
  await answerQuestion(page, 'wrong');
  await page.getByRole('alert').getByText('Pimu no pudo guardar esto. Inténtalo otra vez.').waitFor();
  await page.getByRole('button', { name: 'Continuar' }).waitFor();
});

/** What the next start of the app shows. */
async function activeGrade(phone: BrowserContext) {
  const page = await phone.newPage();
  await page.goto('/');
  return page.getByRole('button', { name: /^Cambiar grado activo/ }).innerText();
}
