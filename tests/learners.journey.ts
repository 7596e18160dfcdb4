import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { journeyPhones } from './browser';

const phones = journeyPhones();

/** From the name on, as a child does it. */
async function introduce(page: Page, name: string, avatar: string, grade: number) {
  await page.getByLabel('Nombre o apodo').fill(name);
  await page.getByRole('button', { name: 'Continuar' }).click();
  await page
    .getByRole('radio', { name: `Elegir avatar ${avatar}`, exact: true })
    .first()
    .click();
  await page.getByRole('radio', { name: `${grade}.º grado` }).click();
  await page.waitForURL('**/my-path');
}

async function openProfile(page: Page) {
  await page.getByRole('tab', { name: /^Perfil de/ }).click();
}

test('two siblings share a phone, and each finds everything as it was left', async () => {
  const phone = await phones.newPhone();
  const page = await phone.newPage();
  await page.goto('/');
  await page.getByRole('button', { name: '¡Vamos!' }).click();
  await page.getByLabel('Nombre o apodo').fill('Lí');
  await page.reload();
  await page.getByRole('button', { name: '¡Vamos!' }).click();
  expect(await page.getByLabel('Nombre o apodo').inputValue()).toBe('Lí');
  await introduce(page, 'Lía', 'Superheroína', 2);

  // A sibling who changes their mind, then one who stays, added by a hasty double tap.
  await openProfile(page);
  await page.getByRole('button', { name: /^Añadir otro niño/ }).click();
  await page.getByLabel('Nombre o apodo').fill('Nadie');
  await page.getByRole('button', { name: 'Volver' }).click();
  await page.waitForURL('**/my-path');
  await openProfile(page);
  await page.getByRole('button', { name: /^Añadir otro niño/ }).dblclick();
  await introduce(page, 'Teo', 'Futbolista', 3);

  await openProfile(page);
  expect(await page.getByRole('button', { name: /^Añadir otro niño/ }).count()).toBe(0);
  await page.getByRole('button', { name: 'Cambiar de niño' }).click();
  await page.getByRole('button', { name: 'Lía, 2.º grado, 0 coronas' }).click();
  await page.waitForURL('**/my-path');
  await openProfile(page);
  await page.getByRole('heading', { name: 'Lía' }).waitFor();
  await page.getByRole('button', { name: /Cambiar de grado$/ }).click();
  await page.getByRole('radio', { name: /^Cuarto grado/ }).click();
  await page.getByRole('button', { name: 'Cambiar tu avatar' }).click();
  await page.getByRole('radio', { name: 'Elegir avatar Astronauta' }).click();

  await page.goto('/');
  await page.getByRole('button', { name: 'Teo, 3.º grado, 0 coronas' }).click();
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

test('pages for the people who make the app lead a child to the path', async () => {
  const phone = await phones.newPhone();
  const page = await phone.newPage();
  await page.goto('/my-path');
  await page.getByRole('button', { name: '¡Vamos!' }).click();
  await introduce(page, 'Lía', 'Pimu', 2);
  for (const path of ['/lesson?epigraph=1', '/notebook', '/dev/review', '/game-island']) {
    await page.goto(path);
    await page.waitForURL('**/my-path');
  }
});

test('data that cannot be read stop the start, and stay as they are for a repair', async () => {
  const phone = await phones.newPhone();
  const page = await phone.newPage();
  await page.goto('/');
  await page.getByRole('button', { name: '¡Vamos!' }).click();
  await introduce(page, 'Lía', 'Pimu', 2);

  await changeDatabase(page, `UPDATE learner_state SET profile_json = 'x' || profile_json`);
  await page.reload();
  await page.getByRole('heading', { name: 'Pimu ha tropezado' }).waitFor();
  await page.getByRole('button', { name: 'Volver a intentarlo' }).click();
  await page.getByRole('heading', { name: 'Pimu ha tropezado' }).waitFor();

  await changeDatabase(page, `UPDATE learner_state SET profile_json = substr(profile_json, 2)`);
  await page.reload();
  await page.getByRole('tab', { name: 'Perfil de Lía' }).waitFor();
});

/** Adds a change to those that the browser keeps for the next start. */
async function changeDatabase(page: Page, sql: string) {
  await page.evaluate(
    (statement) =>
      new Promise<void>((resolve, reject) => {
        const request = indexedDB.open('vamopimu-student.db');
        request.onerror = reject;
        request.onsuccess = () => {
          const transaction = request.result.transaction('changes', 'readwrite');
          transaction.objectStore('changes').add([{ sql: statement }]);
          transaction.onerror = reject;
          transaction.oncomplete = () => {
            request.result.close();
            resolve();
          };
        };
      }),
    sql,
  );
}
