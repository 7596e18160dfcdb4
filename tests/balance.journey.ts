/** The balance game and the whole game as a child plays them: with a finger, too hastily, and with a break in the middle. */
import type { Locator, Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { journeyPhones } from './browser';
import { middle, startAsNewLearner } from './learner';

const phones = journeyPhones();

/**
 * A name given as a string matches any accessible name that contains it, whatever the case; the
 * patterns with ^ tie the start.
 */
const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name });
const openGames = (page: Page) => page.getByRole('tab', { name: 'Juegos' }).tap();

/** What the weights say that a screen reader calls so. */
async function values(weights: Locator): Promise<number[]> {
  const names = await weights.evaluateAll((all) => all.map((weight) => weight.getAttribute('aria-label')));
  // Number reads the match, an array with one string, as that string: "Pesa 7" gives 7. A label
  // without digits gives 0, a missing label NaN.
  return names.map((name) => Number(name?.match(/\d+/)));
}

test('the balance and the pieces of a whole lie where they were left, also after the app was closed', async () => {
  const phone = await phones.newPhone();
  const page = await phone.newPage();
  await startAsNewLearner(page, 4);
  await openGames(page);
  await button(page, /^Jugar: Equilibra la balanza\./).tap();
  await button(page, '¡A jugar!').tap();

  const weights = button(page, /^Pesa \d/);
  // Exact, because "Quitar la pesa 3 del platillo derecho" contains these words too and would make
  // the locator match two buttons.
  const pan = page.getByRole('button', { name: 'Platillo derecho', exact: true });
  const [target = 0] = await values(page.getByLabel(/^Pesa fija de/));
  const free = await values(weights);
  // Looks for two weights that make up the target together. With a target of 10 and weights 3, 6
  // and 7, index 0 looks for 7 and finds it at 2, so 3 goes first and 7 is missing. The search
  // starts behind the weight itself, so a single 5 is no pair. The places found here serve for
  // both taps, so a weight on the pan must keep its place among the buttons.
  const first = free.findIndex((value, index) => free.indexOf(target - value, index + 1) > 0);
  const missing = target - free[first]!;
  await weights.nth(first).tap();
  await pan.tap();
  await page.getByText(`La izquierda pesa ${missing} más.`).waitFor();
  // A tap on a weight that stands there is meant for the pan, too.
  await weights.nth(free.indexOf(missing, first + 1)).tap();
  const { x, y } = await middle(button(page, `Quitar la pesa ${free[first]} del platillo derecho`));
  // Taps the point and not the button, so whatever lies there gets the touch. Had it taken the
  // first weight off, the two sides would differ and the text below would not come.
  await page.touchscreen.tap(x, y);
  await page.getByText(`¡Equilibrada! Ambos lados pesan ${target}.`).waitFor();
  await button(page, 'Siguiente reto').tap();
  await page.getByText('Reto 2 de 10', { exact: true }).waitFor();
  // The second half of a double tap must not undo the first: the weight has to be lying on the pan
  // when the game is continued.
  await weights.first().dblclick();
  await pan.dblclick();
  const [lying] = await values(weights);
  // Closes the page only. The phone keeps its storage, which the next page reads.
  await page.close();

  const nextDay = await phone.newPage();
  await nextDay.goto('/');
  await openGames(nextDay);
  await button(nextDay, /^Continuar: Equilibra la balanza\. .* Vas por el reto 2 de 10\.$/).tap();
  await button(nextDay, `Quitar la pesa ${lying} del platillo derecho`).waitFor();
  await button(nextDay, 'Cerrar juego y volver a Juegos').tap();

  await button(nextDay, /^Jugar: Completa el entero\./).tap();
  await button(nextDay, '¡A jugar!').tap();
  const pieces = nextDay.getByRole('checkbox');
  await pieces.first().tap();
  await nextDay.getByText('Te falta 1/2 para completar el entero.').waitFor();
  await pieces.last().tap();
  await nextDay.getByLabel('1 sobre 2 más 1 sobre 2').waitFor();
  await button(nextDay, 'Siguiente reto').tap();
  await nextDay.getByText('Completa con tercios').waitFor();
  // One third has to stay chosen: a second half that counted would leave nothing ticked, and 3/3
  // would be missing after the reload instead of 2/3.
  await pieces.nth(1).dblclick();
  await nextDay.reload();
  await nextDay.getByText('Te faltan 2/3 para completar el entero.').waitFor();
  expect(await nextDay.getByRole('checkbox', { checked: true }).count()).toBe(1);
});

test('one piece too many opens another bar, and the pieces stay under the finger on a short phone, too', async () => {
  const phone = await phones.newPhone({ size: { width: 360, height: 592 } });
  // By this chance, two of the first pieces are more than a whole.
  await phone.addInitScript(() => {
    Math.random = () => 0.5;
  });
  const page = await phone.newPage();
  await startAsNewLearner(page, 6);
  await openGames(page);
  await button(page, /^Jugar: Completa el entero\./).tap();
  await button(page, '¡A jugar!').tap();
  const piece = (size: string) => page.getByRole('checkbox', { name: size });
  await piece('3 sobre 4').tap();
  // Measured before the tap that makes 3/4 + 1/2 = 5/4 and opens the second bar, to compare with
  // the place of the same piece afterwards.
  const { y } = await middle(piece('1 sobre 2'));
  await piece('1 sobre 2').tap();
  await page.getByText('Piezas que quedan fuera').waitFor();
  await expect.poll(async () => Math.abs((await middle(piece('1 sobre 2'))).y - y)).toBeLessThan(2);
});
