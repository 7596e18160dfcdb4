/*
 * Tests the way into the app: the steps of name, avatar and grade, the layout of the first page,
 * and the notice for old browsers. The first test mixes taps, repeated clicks, keys and the back
 * button, to see that each choice counts once and can be taken back. The layout test measures
 * boxes on three screen heights, and the last one breaks the browser on purpose before the page
 * loads.
 */
import type { Locator } from 'playwright-core';
import { expect, test } from 'vitest';
import { journeyPhones } from './browser';

const phones = journeyPhones();

test('a child who changes their mind is not hurried on, and a keyboard does all that a finger does', async () => {
  const phone = await phones.newPhone();
  const page = await phone.newPage();
  await page.goto('/');
  await page.getByRole('button', { name: '¡Vamos!' }).press('Enter');

  const name = page.getByLabel('Nombre o apodo');
  const goOn = page.getByRole('button', { name: 'Continuar' });
  // A name of spaces alone is no name. Below, the spaces around Noé are dropped too.
  await name.fill('   ');
  expect(await goOn.isDisabled()).toBe(true);
  await name.fill('  Noé  ');
  await goOn.click({ clickCount: 3 });

  // However often the button was tapped, no avatar behind it has been chosen.
  await page.getByRole('heading', { name: /^¡\p{Cf}*Noé\p{Cf}*, elige tu avatar!$/u }).waitFor();
  expect(await page.getByRole('radio', { checked: true }).count()).toBe(0);

  // The second of two quick choices counts, and the next step opens at its top.
  await page.getByRole('radio', { name: 'Elegir avatar Artista' }).tap();
  await page.getByRole('radio', { name: 'Elegir avatar Niña con diadema' }).press('Space');
  // \p{Cf} lets invisible format characters, such as direction marks, stand around the name.
  await page.getByRole('heading', { name: /^¿En qué grado estás, \p{Cf}*Noé\p{Cf}*\?$/u }).waitFor();
  expect(await page.getByRole('button', { name: 'Volver' }).boundingBox()).toMatchObject({ y: 14 });

  // Back takes a choice back that has not been followed yet.
  await page.getByRole('radio', { name: '4.º grado' }).tap();
  await page.getByRole('button', { name: 'Volver' }).tap();
  // The choice of grade moves on after a delay. Waiting 700 milliseconds gives a step that was not
  // cancelled the time to show itself.
  await page.waitForTimeout(700);
  expect(new URL(page.url()).pathname).toBe('/onboarding');
  const chosen = page.getByRole('radio', { checked: true });
  expect(await chosen.getAttribute('aria-label')).toBe('Elegir avatar Niña con diadema');

  // Tapping the avatar that is already chosen must also lead on, though the choice does not
  // change.
  await chosen.tap();
  await page.getByRole('radio', { name: '2.º grado' }).press('Space');
  await page.waitForURL('**/my-path');
  await page.getByRole('tab', { name: 'Perfil de Noé' }).waitFor();
});

test.each([
  { size: { width: 360, height: 640 }, bars: { top: 24, bottom: 48 } },
  { size: { width: 360, height: 720 }, bars: { top: 24, bottom: 48 } },
  { size: { width: 360, height: 800 }, bars: { top: 24, bottom: 24 } },
])('the first page is seen whole between the bars of a phone: %o', async ({ size, bars }) => {
  const phone = await phones.newPhone({ size, bars });
  const page = await phone.newPage();
  await page.goto('/');
  const go = page.getByRole('button', { name: '¡Vamos!' });
  await go.waitFor();
  const box = async (part: Locator) => (await part.boundingBox())!;
  // The top of the button is the lower limit for the labels checked further down.
  const foot = (await box(go)).y;

  expect((await box(page.getByRole('heading', { name: 'VamoPimu' }))).y).toBeGreaterThan(bars.top);
  // The parent is measured, for it is the frame in which the picture is drawn.
  const pimu = await box(page.getByRole('img', { name: 'Pimu piensa en una gran idea' }).locator('..'));
  expect(Math.min(pimu.width, pimu.height)).toBeGreaterThanOrEqual(110);
  const words = await box(page.getByText('Matemáticas de 2.º a 6.º grado'));
  const title = await box(page.getByRole('heading', { name: 'Aprende con Pimu' }));
  expect(pimu.y).toBeGreaterThanOrEqual(words.y + words.height);
  // The picture is empty under his boots.
  expect(pimu.y + 0.96 * pimu.height).toBeLessThanOrEqual(title.y);
  for (const label of ['de retos', 'coronas', 'internet']) {
    const { y, height } = await box(page.getByText(label));
    expect(y + height).toBeLessThanOrEqual(foot);
  }
  const privacy = await box(page.getByRole('link'));
  // At 640 pixels with a lower bar of 48, the link must end at 592 or higher.
  expect(privacy.y + privacy.height).toBeLessThanOrEqual(size.height - bars.bottom);
});

test('a browser that is too old for the app says so', async () => {
  const phone = await phones.newPhone();
  // This runs before the page's own scripts, so that their calls of match fail as an engine does
  // that cannot read a pattern.
  await phone.addInitScript(() => {
    String.prototype.match = () => {
      throw new SyntaxError('Invalid regular expression: invalid group specifier name');
    };
  });
  // With the script files blocked, the notice has to come from the page itself.
  await phone.route('**/*.js', (script) => script.abort());
  const page = await phone.newPage();
  await page.goto('/');
  await page.getByText(/^Este navegador es demasiado antiguo/).waitFor();
});
