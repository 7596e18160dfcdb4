import { expect, test } from 'vitest';
import { journeyPhones } from './browser';

const phones = journeyPhones();

test('the app opens', async () => {
  const phone = await phones.newPhone();
  const page = await phone.newPage();
  await page.goto('/');
  await page.getByText('VamoPimu').first().waitFor();
  expect(await page.title()).toContain('VamoPimu');
});
