/** The pages of the main road as a screen reader and a weak eye meet them: axe finds what hides there. */
import { readFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import type { AxeResults } from 'axe-core';
import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { sameFraction } from '../src/games/memory-game';
import type { MemoryGameState } from '../src/learning/learner/game-records';
import { learningPathExamsForGrade } from '../src/learning/practice/learning-path-exams';
import { journeyPhones } from './browser';
import { answerQuestion, drawnFrom, introduce, startAsNewLearner, startAsTeacher } from './learner';

const phones = journeyPhones();
/**
 * Read as text because it has to run inside the browser page, not in Node.
 */
const axe = readFileSync(createRequire(import.meta.url).resolve('axe-core/axe.min.js'), 'utf8');

/** Each rule that the page breaks, with the first views that break it. */
async function accessFaults(page: Page): Promise<string[]> {
  // Loaded again for each check, since a page opened by address starts without the scripts of the
  // one before.
  await page.evaluate(axe);
  // The tabs come from the router, and their colours are those of the whole app.
  // A label that says more than the button shows, or pauses elsewhere, is meant for the ear.
  const { violations } = await page.evaluate<AxeResults>(
    `axe.run({ exclude: ['[role="tablist"]'] }, { rules: { 'label-content-name-mismatch': { enabled: false } } })`,
  );
  // At most three views of 300 characters each keep a failure readable. A page without faults
  // gives an empty list, which is what the tests compare with.
  return violations.map(
    ({ id, nodes }) =>
      `${id}: ${nodes
        .slice(0, 3)
        .map(({ html }) => html.slice(0, 300))
        .join('\n')}`,
  );
}

test('every page of the main road says what it is', async () => {
  const page = await (await phones.newPhone()).newPage();
  // With `exact`, a string must be the whole name, whereas by default a part of it in any case
  // would do. Patterns are not affected and set their own limits.
  const button = (name: string | RegExp) => page.getByRole('button', { name, exact: true });
  // A soft expectation notes the failure and lets the journey go on, so one run reports the faults
  // of all the pages. The wait before each call matters: axe judges only what is on the page at
  // that moment.
  const look = async (name: string) => expect.soft(await accessFaults(page), name).toEqual([]);

  await page.goto('/');
  await button('¡Vamos!').waitFor();
  await look('welcome');
  await button('¡Vamos!').click();
  await page.getByLabel('Nombre o apodo').waitFor();
  await look('name');
  await introduce(page, 'Lía', 'Pimu', 3);
  await page.getByText('¡Empieza aquí!').waitFor();
  await look('map');
  await button(/recomendado$/).click();
  await button('Comprobar').waitFor();
  await look('question');
  await answerQuestion(page, 'wrong');
  await button('Continuar').waitFor();
  await look('feedback');
  await button(/Ver explicación$/).click();
  await button('Volver a la actividad').waitFor();
  await look('explanation');
  await page.goto('/me');
  await page.getByText('Lía').first().waitFor();
  await look('profile');
  await button(/^Mi familia/).click();
  await page.getByLabel('Código familiar de seis dígitos').waitFor();
  await look('family');
  // Opened without any invitation in the address; the page is checked once it offers to try again.
  await page.goto('/family-invite');
  await button('Intentar de nuevo').waitFor();
  await look('invite');
});

test('so do the games', async () => {
  const page = await (await phones.newPhone()).newPage();
  const button = (name: string | RegExp) => page.getByRole('button', { name });
  const look = async (name: string) => expect.soft(await accessFaults(page), name).toEqual([]);

  await startAsNewLearner(page, 4);
  await page.getByRole('tab', { name: 'Juegos' }).click();
  await button(/^Jugar: Memoria de parejas/).waitFor();
  await look('games');
  for (const game of ['Memoria de parejas', 'Arma el número']) {
    await button(`Jugar: ${game}`).last().click();
    await button('¡A jugar!').waitFor();
    await look(`how to play ${game}`);
    await button('¡A jugar!').click();
    await button('Ver instrucciones del juego').waitFor();
    await look(game);
    // Back to the list of games, where the next round of the loop looks for its button.
    await button('Cerrar juego y volver a Juegos').click();
  }
});

/** Runs on the page: notes what a screen reader says by itself, which is where the focus goes and what a live region gets. */
function takeNotes() {
  // Playwright sends this function to the page as source text, so it can use nothing from the
  // surrounding module. The list is hung on `globalThis` for the test to collect, and each newly
  // loaded document begins an empty one.
  const heard: (string | null)[] = [];
  Object.assign(globalThis, { heard });
  // `focusin` bubbles, unlike `focus`, so one listener hears the whole page. Buttons are left out
  // because pressing them moves the focus too and would mix with the announcements.
  addEventListener('focusin', ({ target }) => {
    if (target instanceof HTMLElement && target.role !== 'button') heard.push(target.ariaLabel ?? target.textContent);
  });
  // Watches the whole document, so live regions that appear later are covered as well.
  new MutationObserver((changes) => {
    for (const { type, target, addedNodes } of changes) {
      // When text changes in place the target is a text node, which has no `closest`, so the
      // search starts from its parent.
      const view = target instanceof Element ? target : target.parentElement;
      if (!view?.closest('[aria-live=polite]')) continue;
      // Changed text is read from the node itself, new content from the nodes added. Removals
      // leave no note.
      for (const { textContent } of type === 'characterData' ? [target] : addedNodes) heard.push(textContent);
    }
  }).observe(document, { childList: true, characterData: true, subtree: true });
}

test('who cannot see hears which page comes up, where a number went, and what a card shows', async () => {
  // What slides in takes no focus at first.
  const phone = await phones.newPhone({ reducedMotion: false });
  // Must be registered before the first page opens, or the notes of the introduction would be
  // missed.
  await phone.addInitScript(takeNotes);
  const page = await startAsTeacher(phone, 3);
  const press = (name: string | RegExp) => page.getByRole('button', { name }).last().click();
  // Takes the notes out of the list as it reads them, so each check begins where the last one
  // ended.
  const heard = () => page.evaluate<string[]>('heard.splice(0)');
  // Collects until there are at least as many notes as expected, then compares them all, in order.
  // With two expected and one heard so far, `push` returns 1 and the poll goes on. A surplus note
  // that has arrived by then fails the comparison, so nothing superfluous may be announced.
  const hears = async (...all: (string | RegExp)[]) => {
    const notes: string[] = [];
    await expect
      .poll(async () => notes.push(...(await heard())), { message: String(all), timeout: 20_000 })
      .toBeGreaterThanOrEqual(all.length);
    expect(notes).toEqual(all.map((text) => (typeof text === 'string' ? text : expect.stringMatching(text))));
  };

  await hears('Nombre o apodo', /elige tu avatar!$/, 'Elegir avatar Pimu', /^¿En qué grado estás/, '3.er grado');
  const [exam] = learningPathExamsForGrade(3);
  await page.goto(`/learning-path-exam?examId=${exam?.id}`);
  await hears(`${exam?.title}`);

  await page.goto('/dev/questions?source=samples&only=fraction');
  await hears('¿Qué fracción está coloreada?');
  await press('Número 3. Toca');
  await press('Número 4. Toca');
  await hears('3 en el numerador', '4 en el denominador');
  await press('Comprobar');
  await hears(/^¡Muy bien!/);
  await press('Continuar');
  await hears('Amplifica por 3.');

  await page.goto('/game-number-builder');
  await hears('Arma el número');
  await press('¡A jugar!');
  await hears(/^Reto 1 de 10/);
  await press(/^Borrar/);
  await hears('Todas las posiciones, vacías');

  await page.goto('/game-memory');
  await hears('Memoria de parejas');
  await press('¡A jugar!');
  await hears(/^Reto 1 de 10/);
  const { cards } = await drawnFrom<MemoryGameState>(page, 'savedGame');
  // Looks for the card of equal value to the first, skipping the first itself. The result counts
  // from 0 but the cards' names from 1, so place 4 is pressed as `Tarjeta 5,`.
  const partner = cards.findIndex(({ fraction }, place) => place > 0 && sameFraction(fraction, cards[0]!.fraction));
  await press(/^Tarjeta 1,/);
  await press(new RegExp(`^Tarjeta ${partner + 1},`));
  // One note with a digit for each card turned, then the tally, then the verdict on the pair.
  await hears(/\d/, /\d/, '1 de 3 parejas', '¡Una pareja! Valen lo mismo.');
});

test('who has no finger on the screen goes from number to number with the keyboard', async () => {
  const page = await startAsTeacher(await phones.newPhone({ reducedMotion: false }), 4);
  await page.goto('/dev/questions?source=samples&only=fraction');
  const tile = (number: number) => page.getByRole('button', { name: `Número ${number}. Toca` });
  // Only this first focus is set by the test. Enter on 3, Tab to 4, Enter, Tab to 5 works out only
  // if pressing a number leaves the focus on its tile; if it jumped to the place the number went
  // to, Tab would continue from there.
  await tile(3).focus();
  await page.keyboard.press('Enter');
  await page.keyboard.press('Tab');
  await page.keyboard.press('Enter');
  await page.keyboard.press('Tab');
  expect(await tile(5).evaluate((view) => view === document.activeElement)).toBe(true);
});
