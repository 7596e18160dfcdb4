/*
 * Walks through the pages for teachers and editors: the catalogue, a lab, the galleries and the
 * generated visuals. Each test gets its own phone from openAsTeacher, which sets a flag before the
 * app loads and then passes the welcome as a learner of grade 6. Only after that do the tests open
 * a page by its address. Questions are answered through answerQuestion, which reads the solution
 * from what the page was drawn from.
 */
import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { journeyPhones } from './browser';
import { answerQuestion, startAsNewLearner } from './learner';

const phones = journeyPhones();

/** A phone on which the pages for teachers and editors open. */
async function openAsTeacher(): Promise<Page> {
  const phone = await phones.newPhone();
  // The script runs before the app's own scripts in every document of this phone, so the flag is
  // there again after each goto. It has to be added before the page is opened.
  await phone.addInitScript(() => Object.assign(globalThis, { vamopimuTests: true }));
  const page = await phone.newPage();
  await startAsNewLearner(page, 6);
  return page;
}

test('a question of the catalogue is explained, answered and tried again', async () => {
  const page = await openAsTeacher();
  const button = (name: string | RegExp) => page.getByRole('button', { name });
  await page.goto('/demo');
  await button('Probar ejercicios del epígrafe').click();
  await button(/^Representar los números naturales/).click();
  // A locator is looked up anew at each use, so the same one serves to open the exercise and, at
  // the end, to show that the list is back.
  const example = button(/Clave: practice · grade6_nat_roman_to_year/);
  await example.click();
  await button('Ver explicación').click();
  await button('Volver').click();
  await answerQuestion(page, 'wrong');
  await button('Terminar práctica').click();
  await button('Repetir ejercicio').click();
  await answerQuestion(page, 'right');
  await button('Volver al catálogo de ejercicios').click();
  await example.waitFor();
});

test('a lab lets a wrong answer be tried again, and leads back to its list', async () => {
  const page = await openAsTeacher();
  await page.goto('/fraction-family-b');
  const exercise = page.getByRole('button', { name: /^Reconocer que 3\/5 es irreducible/ });
  await exercise.click();
  await answerQuestion(page, 'wrong');
  await page.getByRole('button', { name: 'Intentar otra vez' }).click();
  await answerQuestion(page, 'right');
  await page.getByRole('button', { name: 'Volver a las pruebas' }).click();
  await exercise.waitFor();
});

test('the galleries open by their bare addresses, and that of questions closes', async () => {
  const page = await openAsTeacher();
  await page.goto('/dev/explanations');
  await page
    .getByTestId('page-id')
    .getByText(/^math-6-/)
    .first()
    .waitFor();
  await page.goto('/dev/questions');
  await page
    .getByTestId('case')
    .getByText(/^samples/)
    .waitFor();
  await page.getByRole('button', { name: /^Cerrar|^Salir/ }).click();
  await page.getByRole('button', { name: /recomendado$/ }).waitFor();
});

test('every generated visual is drawn within the page', async () => {
  const page = await openAsTeacher();
  await page.goto('/dev/questions?source=generated-visuals');
  const next = page.getByRole('button', { name: 'Siguiente' });
  const label = page.getByTestId('sample');
  await label.waitFor();
  const wide: (string | null)[] = [];
  for (let sample = 1; sample <= 103; sample += 1) {
    // The label is awaited before measuring, or the previous visual could be measured again. The
    // total is part of the pattern, so 103 has to change here and in the loop when visuals are
    // added or removed.
    await label.filter({ hasText: new RegExp(`^${sample}/103 `) }).waitFor();
    const fits = await page.evaluate(() =>
      [...document.querySelectorAll('#root *')].every((part) => {
        // Parts without width are passed over, and one point of rounding is allowed: on a page 360
        // wide, a right edge at 361 still fits.
        const { left, right, width } = part.getBoundingClientRect();
        return width === 0 || (left >= -1 && right <= innerWidth + 1);
      }),
    );
    // Labels are collected instead of failing at once, so that one run names every visual that is
    // too wide.
    if (!fits) wide.push(await label.textContent());
    if (sample < 103) await next.click();
  }
  expect(wide).toEqual([]);
});
