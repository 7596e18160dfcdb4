/*
 * Plays practices and exams in a browser the way a learner would, from the map to the result and
 * back. A test opens a new phone and page, starts as a new learner, and then finds controls by
 * their spoken names, so the Spanish labels are part of what is checked. Reloads, broken session
 * ids and a cut network come in the middle of a run, and the labels that follow show what has
 * survived. Steps build on each other within a test, since progress and crowns add up.
 */
import { expect, test } from 'vitest';
import { journeyPhones, SHORT_PHONE } from './browser';
import { answerQuestion, answerQuestions, startAsNewLearner } from './learner';

const phones = journeyPhones();

test('a practice goes on after a reload, explains what was missed and gets easier until it works out', async () => {
  const phone = await phones.newPhone();
  const page = await phone.newPage();
  const button = (name: string | RegExp) => page.getByRole('button', { name });
  await startAsNewLearner(page, 2);
  await button(/^Formar el 10/).dblclick();

  await answerQuestion(page, 'wrong');
  await page.getByText('Cuando algo no salga, yo te lo explico.').waitFor();
  await button('Ver explicación').click();
  await page.getByRole('heading').first().waitFor();
  await page.getByText('Toca y te lo cuento').tap();
  await button('Pausar la explicación').waitFor();
  await button('Volver a la actividad').click();
  await button('Continuar').click();
  // With the wrong answer above, these three make four, so the reloaded page has to open at step 5
  // of 8. The four right ones below fill steps 5 to 8.
  await answerQuestions(page, ['wrong', 'wrong', 'wrong']);
  await page.reload();
  await page.getByLabel('Progreso: paso 5 de 8').waitFor();
  await answerQuestions(page, ['right', 'right', 'right', 'right']);

  await page.getByRole('heading', { name: '¡Cada intento cuenta!' }).waitFor();
  // Pressed twice in a row, the button still has to lead to step 1 of 4: the second press may not
  // touch the new practice.
  await button('Practicar más fácil, 4 preguntas').dblclick();
  await page.getByLabel('Progreso: paso 1 de 4').waitFor();
  await answerQuestions(page, ['right', 'right', 'right', 'right']);

  await page.getByRole('heading', { name: '¡Excelente trabajo!' }).waitFor();
  await button('Continuar al mapa').dblclick();
  await button(/^Formar el 10, práctica superada, 4 de 8 coronas/).waitFor();
  expect(new URL(page.url()).pathname).toBe('/my-path');
});

test('a question comes back from its explanation as it was left, and the next one slides in', async () => {
  const phone = await phones.newPhone({ size: SHORT_PHONE, reducedMotion: false });
  const page = await phone.newPage();
  await startAsNewLearner(page, 2);
  await page.getByRole('button', { name: /^Formar el 10/ }).tap();
  await answerQuestion(page, 'wrong');

  // toJSON makes a plain object of the rectangle, which can be handed from the page to the test.
  const title = () => page.evaluate(() => document.querySelector('.font-title')?.getBoundingClientRect().toJSON());
  /** The title, as soon as the tap is drawn. */
  const titleAfter = (name: string) =>
    page.getByRole('button', { name }).evaluate(async (button: HTMLElement) => {
      button.click();
      // The timer is set within the frame's callback, so it fires after that frame, while a slide
      // has barely begun.
      await new Promise((resolve) => requestAnimationFrame(() => setTimeout(resolve)));
      return document.querySelector('.font-title')?.getBoundingClientRect().toJSON();
    });
  // This phone shows motion, so the title has to come to rest before its place is noted.
  await page.waitForTimeout(1000);
  const left = await title();
  await page.getByRole('button', { name: 'Ver explicación' }).tap();
  await page.getByText('Toca y te lo cuento').waitFor();
  expect(await titleAfter('Volver a la actividad')).toEqual(left);
  // Further right than at rest means that the next question is still on its way in.
  expect((await titleAfter('Continuar')).x).toBeGreaterThan(left.x);
});

test('an exam goes on after a reload, pays its crowns once and leads to what needs practice', async () => {
  const phone = await phones.newPhone();
  const page = await phone.newPage();
  const button = (name: string | RegExp) => page.getByRole('button', { name });
  await startAsNewLearner(page, 3);
  await button(/^Segundo examen de tercero/).click();
  await page.getByText('Gana hasta 8 coronas').waitFor();
  await button('Empezar el examen').dblclick();
  await answerQuestions(page, ['right', 'right', 'wrong', 'right']);
  await page.reload();
  await page.getByLabel('Progreso: paso 5 de 8').waitFor();
  // Three right answers before the reload and four after it give the 7 of 8 below.
  await answerQuestions(page, ['right', 'right', 'right', 'right']);

  await page.getByRole('heading', { name: '¡Aprobaste el examen!' }).waitFor();
  await page.getByLabel('7 de 8 respuestas correctas').waitFor();
  await button(/^Practicar /).dblclick();
  await answerQuestion(page, 'right');
  await button('Cerrar práctica').dblclick();
  await button(/^Segundo examen de tercero: .*, aprobado, mejor resultado 7 de 8/).waitFor();
  // Still 7 after the extra practice and the way back to the map: the exam's crowns were not paid
  // again.
  await button('7 coronas. Ver tu progreso').waitFor();
});

test('a practice or an exam that cannot start says so and leads back, and the next visit tries again', async () => {
  const phone = await phones.newPhone();
  const page = await phone.newPage();
  const button = (name: string | RegExp) => page.getByRole('button', { name });
  await startAsNewLearner(page, 2);
  // The replacement lives in this page's memory, so the test moves on by buttons alone; a reload
  // would bring the real function back.
  await page.evaluate(() => {
    crypto.randomUUID = () => {
      throw new Error('No session today');
    };
  });
  await button(/^Primer examen de segundo/).click();
  await button('Empezar el examen').click();
  await button('Volver al mapa').click();
  await button(/^Formar el 10/).click();
  await button('Volver al mapa').dblclick();
  await button(/^Formar el 10/).waitFor();

  // The failing function lies on the crypto object itself and hides the built-in one of its
  // prototype. Deleting it uncovers that again.
  await page.evaluate(() => Reflect.deleteProperty(crypto, 'randomUUID'));
  await button(/^Formar el 10/).click();
  await answerQuestion(page, 'right');
});

test('a child whose network goes away misses neither a picture nor a sound', async () => {
  const phone = await phones.newPhone();
  const page = await phone.newPage();
  const failed: string[] = [];
  page.on('requestfailed', (request) => failed.push(request.url()));
  await startAsNewLearner(page, 2);
  await page.waitForResponse(/\/assets\/.*path\.\w+\.webp/);
  // What the practice needs has to be loaded by now, because the next line cuts the network and a
  // later request that fails lands in the list.
  await page.waitForLoadState('networkidle');
  await phone.setOffline(true);

  await page.getByRole('button', { name: /, recomendado$/ }).click();
  await answerQuestions(page, ['right', 'wrong', 'right']);
  expect(failed).toEqual([]);
});
