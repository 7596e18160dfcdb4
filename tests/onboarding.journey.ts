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
  await page.getByRole('heading', { name: /^¿En qué grado estás, \p{Cf}*Noé\p{Cf}*\?$/u }).waitFor();
  expect(await page.getByRole('button', { name: 'Volver' }).boundingBox()).toMatchObject({ y: 14 });

  // Back takes a choice back that has not been followed yet.
  await page.getByRole('radio', { name: '4.º grado' }).tap();
  await page.getByRole('button', { name: 'Volver' }).tap();
  await page.waitForTimeout(700);
  expect(new URL(page.url()).pathname).toBe('/onboarding');
  const chosen = page.getByRole('radio', { checked: true });
  expect(await chosen.getAttribute('aria-label')).toBe('Elegir avatar Niña con diadema');

  await chosen.tap();
  await page.getByRole('radio', { name: '2.º grado' }).press('Space');
  await page.waitForURL('**/my-path');
  await page.getByRole('tab', { name: 'Perfil de Noé' }).waitFor();
});

test('the foot of the first page cuts no title', async () => {
  const phone = await phones.newPhone();
  const page = await phone.newPage();
  for (const height of [580, 592, 605, 620, 740]) {
    await page.setViewportSize({ width: 360, height });
    await page.goto('/');
    const title = await page.getByRole('heading', { name: 'Aprende con Pimu' }).boundingBox();
    const foot = await page.getByRole('button', { name: '¡Vamos!' }).locator('..').boundingBox();
    const begins = title!.y + 1 < foot!.y;
    const ends = title!.y + title!.height - 1 < foot!.y;
    expect(begins, `${height}`).toBe(ends);
  }
});
