/*
 * Follows a second-grade learner along the map over three days, with one practice passed and one
 * failed. The browser's clock is moved and the page reloaded to bring up the offer to review,
 * which is first put off and then accepted. The later steps rest on the failed practice, and the
 * names of the map's buttons show what was kept.
 */
import { expect, test } from 'vitest';
import { journeyPhones } from './browser';
import { answerQuestions, startAsNewLearner } from './learner';

const phones = journeyPhones();

const DAY_MS = 24 * 60 * 60 * 1000;

test('the map leads from stop to stop, and offers a day later what did not work out', async () => {
  const phone = await phones.newPhone({ reducedMotion: false });
  const page = await phone.newPage();
  const button = (name: string | RegExp) => page.getByRole('button', { name });
  await startAsNewLearner(page, 2);
  await page.getByText('¡Empieza aquí!').waitFor();

  await button('Formar el 10, recomendado').click();
  await answerQuestions(page, Array(8).fill('right'));
  await button('Continuar al mapa').click();
  await button('Formar el 10, práctica superada, 8 de 8 coronas').waitFor();
  await button('Números hasta 100, recomendado').click();
  await answerQuestions(page, Array(8).fill('wrong'));
  await button('Continuar al mapa').click();
  await button('Números hasta 100, práctica terminada, necesita repaso, 0 de 8 coronas').waitFor();
  await button('Sumar y restar sin pasar la decena, recomendado').waitFor();

  const offer = page.getByRole('heading', { name: '¿Repasamos juntos?' });
  await page.clock.setSystemTime(Date.now() + DAY_MS);
  await page.reload();
  await offer.waitFor();
  await button('Más tarde').click();
  // The tap came right after the offer appeared and must be ignored. A second later the same tap
  // counts.
  expect(await offer.isVisible(), 'a tap that was on its way is no answer').toBe(true);
  await page.waitForTimeout(1000);
  await button('Más tarde').click();
  await offer.waitFor({ state: 'detached' });

  // Date.now() here is the test's own clock, which was not moved. Two days from it is one day
  // after the last visit.
  await page.clock.setSystemTime(Date.now() + 2 * DAY_MS);
  await page.reload();
  await offer.waitFor();
  await page.waitForTimeout(1000);
  await button('Sí, repasar').click();
  await button('Ahora practica').click();
  await answerQuestions(page, Array(4).fill('right'));
  await button('Continuar al mapa').click();
  // Four right answers in the review lift the stop from 0 to 4 of 8 crowns, enough to pass.
  await button('Números hasta 100, práctica superada, 4 de 8 coronas').waitFor();
});
