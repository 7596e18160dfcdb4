/*
 * Follows learners through what happens to a phone over time: siblings who share it, stored data
 * that cannot be read, downloads that fail, a network that goes away and a change that cannot be
 * saved. Each test takes a fresh phone, and pages opened on the same phone share its storage,
 * which is how a later start finds what an earlier one left. Damage is done through
 * changeDatabase, which leaves the app, adds an SQL statement to the stored changes and relies on
 * the next goto to have it applied.
 */
import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { journeyPhones } from './browser';
import { answerQuestion, introduce, startAsNewLearner } from './learner';

const phones = journeyPhones();

/**
 * The label of the tab ends with the name of the learner, so only its beginning is matched.
 */
async function openProfile(page: Page) {
  await page.getByRole('tab', { name: /^Perfil de/ }).click();
}

test('two siblings share a phone, and each finds everything as it was left', async () => {
  const phone = await phones.newPhone();
  const page = await phone.newPage();
  await page.goto('/');
  await page.getByRole('button', { name: '¡Vamos!' }).click();
  await page.getByLabel('Nombre o apodo').fill('Lí');
  // The name is half typed when the page is loaded again; the app has to bring back these two
  // letters.
  await page.reload();
  await page.getByRole('button', { name: '¡Vamos!' }).click();
  expect(await page.getByLabel('Nombre o apodo').inputValue()).toBe('Lí');
  await introduce(page, 'Lía', 'Superheroína', 2);

  // A sibling who changes their mind, then one who stays, added by a hasty double tap.
  await openProfile(page);
  await page.getByRole('button', { name: /^Añadir otro niño/ }).click();
  await page.getByLabel('Nombre o apodo').fill('Nadie');
  // Leaving for the choice of children with a profile unfinished leads back to the onboarding.
  // Going back from there drops the new child and returns to the path of the first.
  await page.goto('/who');
  await page.waitForURL('**/onboarding');
  await page.getByRole('button', { name: 'Volver' }).click();
  await page.waitForURL('**/my-path');
  await openProfile(page);
  await page.getByRole('button', { name: /^Añadir otro niño/ }).dblclick();
  await introduce(page, 'Teo', 'Futbolista', 3);

  await openProfile(page);
  // With two children on the phone, the button to add another is gone.
  expect(await page.getByRole('button', { name: /^Añadir otro niño/ }).count()).toBe(0);
  await page.getByRole('button', { name: 'Cambiar de niño' }).click();
  // The card of the live learner comes first: after the first tap another child stands under the finger.
  await page.getByRole('button', { name: 'Lía, 2.º grado, 0 coronas' }).dblclick();
  await page.waitForURL('**/my-path');
  await openProfile(page);
  await page.getByRole('heading', { name: 'Lía' }).waitFor();
  await page.getByRole('button', { name: /Cambiar de grado$/ }).click();
  await page.getByRole('radio', { name: /^Cuarto grado/ }).click();
  await page.getByRole('button', { name: 'Cambiar tu avatar' }).click();
  await page.getByRole('radio', { name: 'Elegir avatar Astronauta' }).click();
  await page.getByRole('heading', { name: 'Lía' }).waitFor();

  await page.goto('/');
  // Teo is still in third grade, although the grade was changed meanwhile for Lía. Her own card
  // further down shows the fourth.
  await page.getByRole('button', { name: 'Teo, 3.er grado, 0 coronas' }).click();
  await page.waitForURL('**/my-path');
  await openProfile(page);
  await page.getByRole('heading', { name: 'Teo' }).waitFor();
  await page.getByRole('button', { name: 'Cambiar de niño' }).click();
  await page.getByRole('button', { name: 'Lía, 4.º grado, 0 coronas' }).click();
  await page.waitForURL('**/my-path');
  await openProfile(page);
  await page.getByRole('button', { name: 'Cambiar tu avatar' }).click();
  await page.getByRole('radio', { name: 'Elegir avatar Astronauta', checked: true }).waitFor();
});

/**
 * Addresses that open only with the flag that the other journeys set before the app loads. Several
 * carry a query, so that they name a real grade, topic or sheet. A new page of this kind has to be
 * added here to be covered.
 */
const forTeachersAndEditors = [
  '/learn',
  '/chapter?grade=2',
  '/epigraph-detail?grade=2&index=0',
  '/lesson?grade=6&index=0',
  '/exercise',
  '/epigraph-assessment?grade=6',
  '/daily-challenge',
  '/daily-exercise',
  '/notebook',
  '/notebook-topic?topicId=grade-6-decimal-operations',
  '/notebook-sheet?topicId=grade-6-decimal-operations&sheetId=dividir',
  '/game-island',
  '/exercise-catalog',
  '/fraction-family-a',
  '/fraction-family-b',
  '/mixed-numbers',
  '/demo',
  '/dev/review',
  '/dev/questions',
  '/dev/explanations',
];

test('pages that are not for this child lead to the path', async () => {
  const phone = await phones.newPhone();
  const page = await phone.newPage();
  await page.goto('/my-path');
  await page.getByRole('button', { name: '¡Vamos!' }).click();
  await introduce(page, 'Lía', 'Pimu', 2);
  // The onboarding is in the list as well, because this learner has already finished it.
  for (const path of ['/onboarding', ...forTeachersAndEditors]) {
    await page.goto(path);
    await page.waitForURL('**/my-path');
  }
});

test('data that cannot be read stop the start, and stay as they are for a repair', async () => {
  const phone = await phones.newPhone();
  const page = await phone.newPage();
  await startAsNewLearner(page, 2);

  // One letter in front makes the JSON unreadable and loses nothing of it: {"a":1} becomes
  // x{"a":1}.
  await changeDatabase(page, `UPDATE learner_state SET profile_json = 'x' || profile_json`);
  await page.goto('/');
  await page.getByRole('heading', { name: 'Pimu tropezó' }).waitFor();
  await page.getByRole('button', { name: 'Volver a intentarlo' }).click();
  await page.getByRole('heading', { name: 'Pimu tropezó' }).waitFor();

  // SQLite counts characters from 1, so this cuts off just the added letter. It mends the profile
  // only if the app has left the damaged text untouched; a profile written anew would lose its
  // opening brace here.
  await changeDatabase(page, `UPDATE learner_state SET profile_json = substr(profile_json, 2)`);
  await page.goto('/');
  await page.getByRole('tab', { name: 'Perfil de Lía' }).waitFor();
});

test('practices and games that cannot be read start anew, and keep nothing else away', async () => {
  const phone = await phones.newPhone();
  const page = await phone.newPage();
  const button = (name: string | RegExp) => page.getByRole('button', { name });
  await startAsNewLearner(page, 4);
  await button(/, recomendado$/).click();
  await answerQuestion(page, 'right');
  await button('Continuar').click();
  await page.getByRole('progressbar', { name: /paso 2 de/ }).waitFor();

  // Two kinds of damage at once: the practice is cut to 99 characters and is no longer JSON, while
  // the game progress and the challenge can be parsed but do not hold what the app expects.
  await changeDatabase(
    page,
    `UPDATE sessions SET session_json = substr(session_json, 1, 99);
     UPDATE learner_state SET game_progress_json = '{"memory":{"grade":4,"table":2}}', pimu_challenges_json =
       '{"race":{"id":"race","gameId":"race","status":"pending","targetCount":2,"objective":"Gana dos partidas"}}'`,
  );
  await page.goto('/games');
  // Both games offer "Jugar" and not "Continuar", which is the label of a game with a saved round.
  await button(/^Jugar: Arma el número$/).waitFor();
  await button(/^Jugar: Memoria de parejas/).waitFor();
  await page.getByRole('tab', { name: 'Mi camino' }).click();
  await button(/, recomendado$/).click();
  // The practice stood at step 2 before the damage. Step 1 shows that it was begun anew, and the
  // answer after it that the new one works.
  await page.getByRole('progressbar', { name: /paso 1 de/ }).waitFor();
  await answerQuestion(page, 'right');
});

test('after a download that failed, the app starts at the first try', async () => {
  const page = await (await phones.newPhone({ breaks: /fetching of the wasm failed/ })).newPage();
  // Also on a machine without a network, which the browser tells the app.
  await page.addInitScript(() => Object.defineProperty(navigator, 'onLine', { value: true }));
  // Every download of the database engine fails until the route is removed. That has to happen
  // before the second try, which then fetches the file for real.
  await page.route('**/*.wasm', (download) => download.abort());
  await page.goto('/');
  const again = page.getByRole('button', { name: 'Volver a intentarlo' });
  await again.waitFor();
  await page.unroute('**/*.wasm');
  await again.click();
  await page.getByRole('button', { name: '¡Vamos!' }).waitFor();
});

test('the map does not wait for the screens behind it, and those open once there is a network again', async () => {
  const phone = await phones.newPhone();
  const page = await phone.newPage();
  const slowDownload = '**/later-screens-*.js';
  // A handler that does nothing leaves the request open, neither answered nor failed, like a
  // download that takes forever. The map has to appear all the same.
  await page.route(slowDownload, () => {});
  await startAsNewLearner(page, 2);
  await page.getByRole('button', { name: /, recomendado$/ }).click();
  await phone.setOffline(true);
  // From here on requests reach the network again, but the phone is offline, so the first retry
  // fails and its button comes back. Only the retry after setOffline(false) can succeed.
  await page.unroute(slowDownload);

  const again = page.getByRole('button', { name: 'Volver a intentarlo' });
  await again.click();
  await again.waitFor();
  await phone.setOffline(false);
  await again.click();
  await answerQuestion(page, 'right');
});

test('a child who loses the network on the welcome page can practise', async () => {
  const phone = await phones.newPhone();
  const page = await phone.newPage();
  // The wait is set up before the page is opened and awaited after it; started later, it could
  // miss a download that had already finished.
  const screens = page.waitForEvent('requestfinished', (request) => /later-screens-/.test(request.url()));
  await page.goto('/');
  await screens;
  await phone.setOffline(true);
  await page.getByRole('button', { name: '¡Vamos!' }).click();
  await introduce(page, 'Lía', 'Pimu', 2);
  await page.getByRole('button', { name: /, recomendado$/ }).click();
  await answerQuestion(page, 'right');
});

test('a start shows the next stop at once, and it stays where it is', async () => {
  const phone = await phones.newPhone({ size: { width: 667, height: 375 }, reducedMotion: false });
  const first = await phone.newPage();
  await startAsNewLearner(first, 2);
  // The first page only creates the learner. The script below is added after it, so the positions
  // recorded belong to the second start alone.
  await first.close();

  await phone.addInitScript(() => {
    const places = new Set<number>();
    // Looks at the next stop in every frame and notes its rounded top edge. A set keeps equal
    // values once, so a stop that never moves leaves a single entry, however many frames pass.
    const look = () => {
      const stop = document.querySelector('[role=button][aria-label$=", recomendado"]');
      if (stop) places.add(Math.round(stop.getBoundingClientRect().top));
      requestAnimationFrame(look);
    };
    requestAnimationFrame(look);
    Object.assign(window, { places });
  });
  const page = await phone.newPage();
  await page.goto('/');
  const stop = page.getByRole('button', { name: /, recomendado$/ });
  await stop.waitFor();
  // Gives late scrolling or animation the time to show up among the recorded places.
  await page.waitForTimeout(1_500);
  const { y, height } = (await stop.boundingBox())!;
  expect(y + height).toBeLessThan(375);
  // The one recorded place must be the final one. A stop drawn at 300 and then moved to 180 would
  // give [300, 180] and fail.
  expect(await page.evaluate(() => [...(window as unknown as { places: Set<number> }).places])).toEqual([
    Math.round(y),
  ]);
});

test('a child reads that a tap could not be saved, sees nothing that was not, and can go on', async () => {
  const phone = await phones.newPhone();
  const page = await phone.newPage();
  await startAsNewLearner(page, 2);
  await openProfile(page);
  await page.getByRole('button', { name: /Cambiar de grado$/ }).click();

  // The data of this page pass to another tab, as a full disk would take them away.
  const chooseGrade = (name: RegExp) => page.getByRole('radio', { name }).press('Space');
  const otherTab = await phone.newPage();
  await otherTab.goto('/');
  await otherTab.getByRole('tab', { name: 'Perfil de Lía' }).waitFor();
  await chooseGrade(/^Cuarto grado/);
  await page.getByRole('alert').getByText('Pimu no pudo guardar esto. Inténtalo otra vez.').waitFor();
  // The choice falls back to the second grade, so the screen shows what is stored and not what was
  // tapped.
  await page.getByRole('radio', { name: /^Segundo grado/, checked: true }).waitFor();

  await page.reload();
  await chooseGrade(/^Cuarto grado/);
  await page.getByRole('button', { name: 'Cambiar grado activo, 4.º grado' }).waitFor();
  // The alert stays on the page as an empty element, so its text is checked and not its absence.
  expect(await page.getByRole('alert').textContent()).toBe('');
});

/** Adds a change to those that the browser keeps for the next start. Meanwhile the app is closed, so that it adds none. */
async function changeDatabase(page: Page, sql: string) {
  // This address belongs to the same origin, and so to the same IndexedDB, but the app does not
  // run on it.
  await page.goto('/metadata.json');
  await page.evaluate(
    (statement) =>
      new Promise<void>((resolve, reject) => {
        // Opened without a version, the database comes as it is. The app must have run on this
        // phone before, or an empty database without the "changes" store would be created.
        const request = indexedDB.open('vamopimu-student.db');
        request.onerror = reject;
        request.onsuccess = () => {
          const transaction = request.result.transaction('changes', 'readwrite');
          transaction.objectStore('changes').add([{ sql: statement }]);
          transaction.onerror = reject;
          // Only a completed transaction is sure to be stored. Resolving at the success of the
          // single request would let the test move on too early.
          transaction.oncomplete = () => {
            request.result.close();
            resolve();
          };
        };
      }),
    sql,
  );
}
