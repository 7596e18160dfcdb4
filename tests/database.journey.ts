/*
 * Drives the app in browser pages to check that what a learner does is kept in IndexedDB when
 * pages close at once, two tabs are open, storage is cleared or the disk is full. Each test takes
 * a phone of its own, and the pages opened on it share one storage, so a change in one page can be
 * looked for in another. Several tests close the page and then read the grade through activeGrade,
 * which starts the app afresh and so sees stored state rather than memory. Failures are played by
 * replacing IndexedDB methods in the page.
 */
import type { BrowserContext, Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { journeyPhones } from './browser';
import { answerQuestion, answerQuestions, introduce, startAsNewLearner } from './learner';

const phones = journeyPhones();

test('a page closed right after a tap has kept it', async () => {
  const phone = await phones.newPhone();
  const page = await phone.newPage();
  await startAsNewLearner(page, 2);
  await chooseThirdGrade(page);
  // Nothing is awaited between the tap and this close, so the choice must be kept by what the app
  // does at the tap itself.
  await page.close();

  expect(await activeGrade(phone)).toBe('3.er grado');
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
    // A transaction commits once it has no request pending. Each count asks for the next, so this
    // one stays open, and any other readwrite transaction on the same store has to wait until the
    // page closes.
    const keepWriting = () => {
      files.count().onsuccess = keepWriting;
    };
    keepWriting();
  });
  await chooseThirdGrade(page);
  await page.getByRole('button', { name: /^Cambiar grado activo, 3/ }).waitFor();
  await page.close();

  expect(await activeGrade(phone)).toBe('3.er grado');
});

test('an older tab goes on with what a newer one has saved', async () => {
  const phone = await phones.newPhone();
  const older = await phone.newPage();
  await startAsNewLearner(older, 2);
  const newer = await phone.newPage();
  await newer.goto('/');
  await chooseThirdGrade(newer);
  await newer.getByRole('button', { name: /^Cambiar grado activo, 3/ }).waitFor();

  // The older tab is not reloaded. This click is all it gets before its button must show the grade
  // chosen in the other tab.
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
      // Only timers of exactly 1_500 ms are held back; one of 1_499 runs as usual. A later task
      // replaces an earlier one in tidyUp.
      if (delay !== 1_500) return setTimeout(task, delay);
      Object.assign(window, { tidyUp: task });
      return 0;
    };
    Object.assign(window, { setTimeout: later });
  });
  const older = await phone.newPage();
  await older.goto('/');
  // The older tab must have planned its tidying before the newer one changes the grade, or the
  // task would not stem from the state before the change.
  await older.waitForFunction(() => 'tidyUp' in window);
  const newer = await phone.newPage();
  await newer.goto('/');
  await chooseThirdGrade(newer);
  await newer.getByRole('button', { name: /^Cambiar grado activo, 3/ }).waitFor();
  await older.evaluate(() => (window as unknown as { tidyUp: () => void }).tidyUp());
  await newer.close();

  expect(await activeGrade(phone)).toBe('3.er grado');
});

test('a page whose storage the browser has closed starts anew at the next touch, and saves again', async () => {
  const phone = await phones.newPhone();
  const page = await phone.newPage();
  await startAsNewLearner(page, 2);
  const browser = await phone.newCDPSession(page);
  const { origin } = new URL(page.url());
  await browser.send('Storage.clearDataForOrigin', { origin, storageTypes: 'indexeddb' });
  await page.touchscreen.tap(10, 300);
  await page.getByRole('button', { name: '¡Vamos!' }).click();
  // The first learner was in second grade, so finding the third at the end proves that this new
  // start was saved.
  await introduce(page, 'Ana', 'Pimu', 3);
  await page.close();

  expect(await activeGrade(phone)).toBe('3.er grado');
});

test('a disk that fills up takes away neither the question nor the result', async () => {
  const phone = await phones.newPhone();
  const page = await phone.newPage();
  const button = (name: string | RegExp) => page.getByRole('button', { name });
  const notice = page.getByRole('alert').getByText('Pimu no pudo guardar esto. Inténtalo otra vez.');
  await startAsNewLearner(page, 2);
  await button(/^Formar el 10/).click();
  // The question has to be on screen before the room is limited, or changes made while opening the
  // practice would be counted too.
  await button('Comprobar').waitFor();
  // The choice and the answer still fit; what the mascot notes about its first explanation does not.
  await leaveRoom(page, 2);
  await answerQuestion(page, 'wrong');
  await notice.waitFor();
  // The room is still used up here, so this second try fails as well and brings the message that
  // asks for help.
  await button('Continuar').click();
  await page
    .getByRole('alert')
    .getByText('Pimu no puede guardar. Pide a una persona adulta que libere espacio.')
    .waitFor();
  await leaveRoom(page, Number.POSITIVE_INFINITY);
  await button('Continuar').click();

  // One wrong answer, these six and the one below make eight questions with seven right, hence "7
  // de 8" at the end.
  await answerQuestions(page, Array(6).fill('right'));
  await answerQuestion(page, 'right');
  await leaveRoom(page, 1);
  await button('Terminar práctica').click();
  await notice.waitFor();
  await button(/^Formar el 10/).waitFor();
  await leaveRoom(page, Number.POSITIVE_INFINITY);
  await button(/^Formar el 10/).click();
  await page.getByText('7 de 8').waitFor();
});

test('a browser that refuses the whole file, and says that it has kept it, loses nothing', async () => {
  const phone = await phones.newPhone();
  // As Safari does in a private window.
  await phone.addInitScript(() => {
    const { add, put } = IDBObjectStore.prototype;
    IDBObjectStore.prototype.put = function (record, name) {
      // Records without a Blob are written as usual; only the whole file is refused.
      if (!(record.bytes instanceof Blob)) return put.call(this, record, name);
      put.call(this, {}, 'taken');
      // Adding under a key that was just put fails with a constraint error. Preventing the default
      // of its error event keeps the transaction from aborting, so the request fails while the
      // transaction still completes.
      const refused = add.call(this, {}, 'taken');
      refused.onerror = (event) => event.preventDefault();
      this.transaction.commit = () => {}; // Chromium would call it off after all.
      this.transaction.addEventListener('complete', () => Object.assign(window, { isDone: true }));
      return refused;
    };
  });
  const page = await phone.newPage();
  await startAsNewLearner(page, 3);
  // Closing earlier could end the page before the refusal has taken place, and the test would
  // prove nothing.
  await page.waitForFunction(() => 'isDone' in window);
  await page.close();

  expect(await activeGrade(phone)).toBe('3.er grado');
});

test('data are deleted altogether, or not at all when the disk is full', async () => {
  const page = await (await phones.newPhone()).newPage();
  await startAsNewLearner(page, 2);
  await page.goto('/me');
  await expect.poll(() => page.evaluate(keptTexts)).toContain('Lía');
  const messages: string[] = [];
  // With a listener in place, Playwright leaves the dialog to it: unless accepted or dismissed, it
  // would block the page.
  page.on('dialog', (dialog) => {
    messages.push(dialog.message());
    dialog.accept();
  });
  const deleteAll = page.getByRole('button', { name: /^Borrar todos mis datos/ });

  await leaveRoom(page, 0);
  await deleteAll.click();
  await expect.poll(() => messages.at(-1)).toContain('Tus datos siguen aquí');
  await leaveRoom(page, Number.POSITIVE_INFINITY);
  await deleteAll.click();
  await page.getByRole('button', { name: '¡Vamos!' }).waitFor();
  await expect.poll(() => page.evaluate(keptTexts)).not.toContain('Lía');
});

async function chooseThirdGrade(page: Page) {
  await page.getByRole('button', { name: /^Cambiar grado activo/ }).click();
  await page.getByRole('radio', { name: /^Tercer grado/ }).click();
}

/** Everything that the browser keeps of the learners, as text. Runs in the page. */
async function keptTexts() {
  // The function is sent to the page as source text, so it can use nothing from this module.
  const texts: string[] = [];
  for (const name of ['vamopimu-student.db', 'vamopimu-student.db-file']) {
    const opening = indexedDB.open(name);
    await new Promise((resolve) => {
      opening.onsuccess = resolve;
    });
    const names = [...opening.result.objectStoreNames];
    const reading = opening.result.transaction(names);
    // All reads are requested before the first wait, so when the transaction completes every
    // result is there.
    const stores = names.map((store) => reading.objectStore(store).getAll());
    await new Promise((resolve) => {
      reading.oncomplete = resolve;
    });
    // A connection left open would block the app from deleting the database.
    opening.result.close();
    for (const record of stores.flatMap(({ result }) => result)) {
      texts.push(record.bytes instanceof Blob ? await record.bytes.text() : JSON.stringify(record));
    }
  }
  return texts.join();
}

/** From now on only so many changes fit on the disk. */
async function leaveRoom(page: Page, changes: number) {
  await page.evaluate((room) => {
    const { prototype } = IDBObjectStore;
    const shared = window as unknown as { add?: typeof prototype.add };
    // The browser's own method is kept at the first call, so a later call wraps that one and not
    // the previous limit. Otherwise giving back endless room would still run into the old count.
    shared.add ??= prototype.add;
    const { add } = shared;
    let left = room;
    prototype.add = function (...values) {
      // With room for 2, the count goes to 1, then 0, and the third add throws. Infinity less one
      // stays Infinity, so nothing is refused. Calls to put are not counted.
      left -= 1;
      if (left < 0) throw new Error('disk full');
      return add.apply(this, values);
    };
  }, changes);
}

/** What the next start of the app shows. */
async function activeGrade(phone: BrowserContext) {
  const page = await phone.newPage();
  await page.goto('/');
  return page.getByRole('button', { name: /^Cambiar grado activo/ }).innerText();
}
