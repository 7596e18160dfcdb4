/** The road of a learner in grade 2: what they do, and what the map makes of it. */
import type { Locator, Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { createInitialStudentState, type StudentState } from '../src/learning/learner/student-state';
import { allLearningPathNodesForGrade } from '../src/learning/path/learning-path';
import { learningPathExamsForGrade } from '../src/learning/practice/learning-path-exams';
import { journeyPhones } from './browser';
import { bringLearner } from './kept-database';
import { answerQuestions, startAsNewLearner } from './learner';

const phones = journeyPhones();

/**
 * Playwright's clock takes milliseconds, so whole days are written as multiples of this.
 */
const DAY_MS = 24 * 60 * 60 * 1000;

/**
 * `colourOf` returns the browser's computed style and the comparison is by exact string, so these
 * must keep the `rgb(r, g, b)` form with its spaces. A hex value would never match.
 */
const colours = {
  passed: 'rgb(213, 239, 223)',
  review: 'rgb(255, 228, 218)',
  recommended: 'rgb(255, 255, 255)',
};

// The steps build on each other, and so do the crowns: 8 from the first practice, 0 from the
// failed one, 4 from its review and 8 from the exam make the 20 checked at the end.
test('a learner passes a stop, fails one, reviews it another day and passes the exam', async () => {
  const phone = await phones.newPhone({ reducedMotion: false });
  // The clock must be in place before the page opens, so that the app's dates and timers run on it
  // from its first script on.
  await phone.clock.install();
  const page = await phone.newPage();
  const button = (name: string) => page.getByRole('button', { name, exact: true });
  const heading = (name: string) => page.getByRole('heading', { name });
  const answer = (right: number, wrong = 0) =>
    answerQuestions(page, [...Array(right).fill('right'), ...Array(wrong).fill('wrong')]);

  await startAsNewLearner(page, 2);
  await page.getByText('¡Empieza aquí!').waitFor();
  await button('Formar el 10, recomendado').click();
  // Three answers, a reload and five more must add up to 8 of 8, which holds only if the first
  // three outlive the reload.
  await answer(3);
  await page.reload();
  await answer(5);
  await heading('¡Excelente trabajo!').waitFor();
  await page.getByLabel('Tienes 8 de 8 coronas en este paso.').waitFor();

  // The first pass is celebrated where it was won, and only once.
  await holdTime(page);
  // Time is already held at this tap, so the celebration on the map moves on only while
  // `pimuComesTo` lets time pass. The passed stop has to be checked before the recommended one,
  // because Pimu visits them in that order.
  await button('Continuar al mapa').click();
  await pimuComesTo(page, 'Formar el 10, práctica superada, 8 de 8 coronas', colours.passed);
  await pimuComesTo(page, 'Números hasta 100, recomendado', colours.recommended);
  await page.clock.resume();
  await page.reload();
  await page.getByText('¡Sigue aquí!').waitFor();
  await button('8 coronas. Ver tu progreso').waitFor();

  await button('Números hasta 100, recomendado').click();
  // Four of eight is exactly half. Crowns need more than half, so this is the highest score that
  // still fails, and the stop shows 0 de 8.
  await answer(4, 4);
  await heading('¡Cada intento cuenta!').waitFor();
  await page.getByText('Acierta más de la mitad para ganar coronas.').waitFor();
  await page.getByRole('button', { name: /^Ver explicación del ejercicio que fallaste/ }).click();
  await button('Volver al resultado').click();
  await page.reload();
  await pimuComesTo(page, 'Sumar y restar sin pasar la decena, recomendado', colours.recommended);
  const failed = button('Números hasta 100, práctica terminada, necesita repaso, 0 de 8 coronas');
  expect(await colourOf(failed)).toBe(colours.review);

  const offer = heading('¿Repasamos juntos?');
  // The new date is counted from the clock of the test process and triggers no timers by itself.
  // It comes before `holdTime`, which reads the page's own date and pauses from there.
  await page.clock.setSystemTime(Date.now() + DAY_MS);
  await holdTime(page);
  await page.reload();
  await passTimeUntil(page, 'the offer comes up', () => offer.isVisible());
  // No time has passed since the offer was first seen, so this tap must be ignored. After another
  // second on the clock the same tap counts.
  await button('Más tarde').click();
  expect(await offer.isVisible(), 'a tap that was on its way is no answer').toBe(true);
  await page.clock.runFor(1000);
  await button('Más tarde').click();
  await page.clock.resume();
  await offer.waitFor({ state: 'detached' });

  // The phone has kept the app open.
  await page.clock.setSystemTime(Date.now() + 2 * DAY_MS);
  // There is no reload here: the offer has to return because the page becomes visible on a later
  // day, one day after the offer was put off.
  await leaveAndComeBack(page);
  await offer.waitFor();
  await page.clock.runFor(1000);
  await button('Sí, repasar').click();
  await button('Ahora practica').click();
  // Four right answers finish the review and lift the stop from 0 to 4 crowns, which is enough for
  // it to count as passed.
  await answer(4);
  await holdTime(page);
  await button('Continuar al mapa').click();
  await pimuComesTo(page, 'Números hasta 100, práctica superada, 4 de 8 coronas', colours.passed);
  await page.clock.resume();

  await button('Primer examen de segundo: Adición y sustracción hasta 100').click();
  await page.getByLabel('2 de 7 pasos de la unidad superados.').waitFor();
  await button('Empezar el examen').click();
  // Four right and two wrong, then four right after a reload, give 8 of 10. The reload falls in
  // the middle, so the first six answers must have been kept.
  await answer(4, 2);
  await page.reload();
  await answer(4);
  await heading('¡Aprobaste el examen!').waitFor();
  await holdTime(page);
  await button('Continuar al mapa').click();
  const exam = 'Primer examen de segundo: Adición y sustracción hasta 100, aprobado, mejor resultado 8 de 10';
  await pimuComesTo(page, exam, colours.passed);
  // Passing the exam does not move the learner on: the recommended stop is the same one as before
  // it.
  await pimuComesTo(page, 'Sumar y restar sin pasar la decena, recomendado', colours.recommended);
  await button('20 coronas. Ver tu progreso').waitFor();
});

test('from the card at the end of a finished path to its first stop and back, the map is where the learner is', async () => {
  const phone = await phones.newPhone({ reducedMotion: false });
  await phone.clock.install();
  await bringLearner(phone, atTheEnd(2));
  const page = await phone.newPage();
  await page.goto('/');
  const card = page.getByRole('button', { name: 'Ganar más coronas' });
  // The whole height of the element must lie within the window. The callback runs in the browser,
  // where `innerHeight` is the height of the page's view.
  const isInSight = (view: Locator) =>
    view.evaluate((element) => {
      const { top, bottom } = element.getBoundingClientRect();
      return top > 0 && bottom < innerHeight;
    });
  await card.click();
  await answerQuestions(page, Array(8).fill('right'));
  await holdTime(page);
  await page.getByRole('button', { name: 'Continuar al mapa' }).click();
  const stop = page.getByRole('button', { name: 'Formar el 10, práctica superada, 8 de 8 coronas' });
  await stop.waitFor();
  // With the clock held, the map cannot have scrolled here by an animation, so it must open at the
  // stop. Only the two seconds that follow may carry it back to the card.
  expect(await isInSight(stop), 'no time has passed for a flight').toBe(true);
  await page.clock.runFor(2000);
  await expect.poll(() => isInSight(card)).toBe(true);
});

/** Everything is passed; only crowns are left to win. */
function atTheEnd(grade: 2): StudentState {
  const state = createInitialStudentState();
  // Each stop gets the same time, 1, and this one object serves as visited, finished, passed and
  // celebrated times alike.
  const times = Object.fromEntries(allLearningPathNodesForGrade(grade).map(({ id }) => [id, 1]));
  const result = {
    attempts: 1,
    lastCorrect: 10,
    lastTotal: 10,
    lastTakenAt: 1,
    bestCorrect: 10,
    crowns: 10,
    passedAt: 1,
  };
  const examResults = Object.fromEntries(learningPathExamsForGrade(grade).map(({ id }) => [id, result]));
  const path = { visitedAt: times, finishedAt: times, passedAt: times, celebratedAt: times, examResults };
  return {
    ...state,
    onboarded: true,
    activeGrade: grade,
    profile: { ...state.profile, name: 'Lía', schoolGrade: grade },
    learningPath: { ...state.learningPath, ...path },
  };
}

async function leaveAndComeBack(page: Page) {
  for (const visibilityState of ['hidden', 'visible']) {
    // The property set on `document` hides the one it inherits. It must be configurable, or the
    // second round, which sets it to visible, would throw.
    await page.evaluate((value) => {
      Object.defineProperty(document, 'visibilityState', { value, configurable: true });
      document.dispatchEvent(new Event('visibilitychange'));
    }, visibilityState);
  }
}

/** From here on time passes only in the steps of `passTimeUntil`: however busy the machine is, nothing is missed. */
async function holdTime(page: Page) {
  // The page's date is read, not the test's, because it may be days ahead. The clock runs on until
  // the pause arrives and cannot be paused in the past, so five seconds are left for the way.
  await page.clock.pauseAt((await page.evaluate(() => Date.now())) + 5000);
}

function passTimeUntil(page: Page, message: string, isSo: () => Promise<boolean>) {
  // Each poll first moves the page on by 50 ms and then looks, so an animation of one second takes
  // about 20 polls. The timeout counts real time, not the page's.
  const next = () => page.clock.runFor(50).then(isSo);
  return expect.poll(next, { message, interval: 10, timeout: 20_000 }).toBe(true);
}

/** Pimu stands beside the stop that the map is about: the one it celebrates, or the next one to do. */
async function pimuComesTo(page: Page, stopName: string, colour: string) {
  const pimu = page.getByLabel('Pimu te acompaña en el recorrido');
  const stop = page.getByRole('button', { name: stopName, exact: true });
  await passTimeUntil(page, `Pimu comes to ${stopName}`, async () => {
    // A box is null while its element is not visible, which counts as not there yet. Only the
    // heights on the page are compared: less than 60 pixels apart is beside the stop.
    const [pimuBox, stopBox] = await Promise.all([pimu.boundingBox(), stop.boundingBox()]);
    return pimuBox !== null && stopBox !== null && Math.abs(pimuBox.y - stopBox.y) < 60;
  });
  expect(await colourOf(stop)).toBe(colour);
}

function colourOf(stop: ReturnType<Page['getByRole']>): Promise<string> {
  return stop.evaluate((view) => getComputedStyle(view).backgroundColor);
}
