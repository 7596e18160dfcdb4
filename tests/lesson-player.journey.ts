/*
 * Plays classes in a browser from the teacher's start to the closing heading, answering whatever
 * comes up on the way. Both tests open an epigraph page, press Aprender and hand the page to
 * playClass, which knows nothing of a class's content and goes by the buttons that it sees. The
 * test table gives the number of classes behind each slot, and the progress line is checked after
 * each one.
 */
import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { journeyPhones } from './browser';
import { answerQuestion, startAsTeacher } from './learner';

const phones = journeyPhones();

/** From the first page of a class to the one that says that it is over. */
async function playClass(page: Page, inCheck: 'right' | 'wrong' = 'right') {
  const over = page.getByRole('heading', { name: '¡Clase terminada!' });
  const check = page.getByRole('button', { name: 'Comprobar' });
  const closeCheck = page.getByRole('button', { name: 'Cerrar comprobación' });
  const onwards = page.getByRole('button', { name: /^(Continuar|Empezar|Volver al epígrafe|Terminar comprobación)$/ });
  // The bound of 80 steps turns a class that goes in circles into an error showing the page's
  // text.
  for (let step = 0; step < 80; step += 1) {
    await over.or(check).or(onwards).first().waitFor();
    if (await over.isVisible()) return;
    // inCheck applies while the button that closes a check is on the page. Questions elsewhere are
    // answered right.
    if (await check.isVisible()) await answerQuestion(page, (await closeCheck.isVisible()) ? inCheck : 'right');
    await onwards.last().click();
  }
  throw new Error(`No end in sight: ${await page.locator('#root').innerText()}`);
}

test.each([
  [4, 0, 3],
  [4, 1, 2],
  [5, 0, 3],
  [5, 1, 3],
  [6, 0, 3],
  [6, 1, 1],
  [6, 2, 2],
])('lesson %#: every class of grade %i, slot %i is played to its end', async (grade, slot, classes) => {
  const page = await startAsTeacher(await phones.newPhone(), grade);
  for (let position = 0; position < classes; position += 1) {
    await page.goto(`/epigraph-detail?grade=${grade}&chapter=main&index=${slot}`);
    await page.getByText(`Clase ${position + 1}`, { exact: true }).waitFor();
    await page.getByRole('button', { name: 'Aprender', exact: true }).first().click();
    await playClass(page);
    await page.getByText(`${position + 1} de ${classes} clases completadas`).waitFor();
  }
  await page.getByRole('button', { name: 'Ir a Aprender' }).click();
  await page.getByText('Explora a tu ritmo').first().waitFor();
  expect(page.url()).toContain('/learn');
});

test('who has reviewed a class after a weak check is not sent to review it again', async () => {
  const page = await startAsTeacher(await phones.newPhone(), 4);
  await page.goto('/epigraph-detail?grade=4&chapter=main&index=0');
  await page.getByRole('button', { name: 'Aprender', exact: true }).first().click();
  await playClass(page, 'wrong');
  const review = page.getByRole('button', { name: 'Repasar la clase' });
  await review.click();
  // The review must have begun before playClass looks, or it could find the old closing heading
  // and return at once.
  await review.waitFor({ state: 'hidden' });
  await playClass(page);
  expect(await review.count()).toBe(0);
});
