import type { BrowserContext } from 'playwright-core';
import { expect, test } from 'vitest';
import { journeyPhones } from './browser';
import { startAsNewLearner } from './learner';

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

/** What the next start of the app shows. */
async function activeGrade(phone: BrowserContext) {
  const page = await phone.newPage();
  await page.goto('/');
  return page.getByRole('button', { name: /^Cambiar grado activo/ }).innerText();
}
