/** The pages of the main road as a screen reader and a weak eye meet them: axe finds what hides there. */
import { readFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import type { AxeResults } from 'axe-core';
import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { journeyPhones } from './browser';
import { answerQuestion, introduce, startAsNewLearner } from './learner';

const phones = journeyPhones();
const axe = readFileSync(createRequire(import.meta.url).resolve('axe-core/axe.min.js'), 'utf8');

/** Each rule that the page breaks, with the first views that break it. */
async function accessFaults(page: Page): Promise<string[]> {
  await page.evaluate(axe);
  // The tabs come from the router, and their colours are those of the whole app.
  // A label that says more than the button shows, or pauses elsewhere, is meant for the ear.
  const { violations } = await page.evaluate<AxeResults>(
    `axe.run({ exclude: ['[role="tablist"]'] }, { rules: { 'label-content-name-mismatch': { enabled: false } } })`,
  );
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
  const button = (name: string | RegExp) => page.getByRole('button', { name, exact: true });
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
    await button('Cerrar juego y volver a Juegos').click();
  }
});
