/*
 * Fills in a notebook sheet of six divisions over two visits, gets one wrong and corrects it. The
 * right answers are not written down here: the test reads the seed of the sheet on the page and
 * runs the app's own generator with it. The answers are then typed on the notebook's keypad, and
 * the results are read from headings and from the sheet's button.
 */
import { expect, test } from 'vitest';
import { formatDecimal } from '../src/exercises/core/numbers/exact-decimal';
import type { NotebookSheetRecord } from '../src/learning/learner/lesson-records';
import { generateNotebookSheet } from '../src/learning/notebook/notebook-sheet';
import { notebookTopic } from '../src/learning/notebook/notebook-topics';
import { journeyPhones } from './browser';
import { drawnFrom, startAsNewLearner } from './learner';

const phones = journeyPhones();

test('a notebook sheet is left half done, finished later, and its mistake corrected', async () => {
  const phone = await phones.newPhone();
  await phone.addInitScript(() => Object.assign(globalThis, { vamopimuTests: true }));
  const page = await phone.newPage();
  await startAsNewLearner(page, 6);
  const topicId = 'grade-6-decimal-operations';
  await page.goto(`/notebook-topic?topicId=${topicId}`);
  const button = (name: string | RegExp) => page.getByRole('button', { name });
  await button('Hoja 3, Dividir. Empezar').click();

  const answers = page.getByTestId(/^notebook-answer-/);
  await answers.first().waitFor();
  const { seed } = await drawnFrom<NotebookSheetRecord>(page, 'record');
  // The list counts from zero, so index 2 is Hoja 3.
  const sheet = notebookTopic(topicId)?.sheets[2];
  const expected = sheet ? generateNotebookSheet(sheet, seed).map(({ answer }) => formatDecimal(answer)) : [];
  const keys = page.getByTestId('notebook-keypad');
  // The field is tapped first so that the keys write into it. For "2,5" the taps are 2, Coma and
  // 5.
  const write = async (position: number, text = '') => {
    await answers.nth(position).click();
    for (const key of text) {
      await keys.getByRole('button', { name: key === ',' ? 'Coma' : key, exact: true }).click();
    }
  };

  // The keys come up where this one stood.
  await write(3, expected[3]);
  const answered = await answers.nth(3).boundingBox();
  const keysTop = (await keys.boundingBox())?.y;
  // The lower edge of the answer must lie above the keypad, or the child could not see what they
  // write.
  expect((answered?.y ?? 0) + (answered?.height ?? 0)).toBeLessThan(keysTop ?? 0);
  await button('Volver').click();
  await button('Hoja 3, Dividir. Continuar').click();

  // Position 3 is left out because it was answered before leaving. If it had been lost, the sheet
  // could not reach 5 of 6.
  for (const position of [0, 1, 2, 4]) await write(position, expected[position]);
  await write(5, '0');
  await button('Comprobar hoja').click();
  // The last answers stand far down the page, and what came of them at its top.
  const result = page.getByRole('heading', { name: '¡5 de 6 correctas!' });
  await expect.poll(async () => (await result.boundingBox())?.y).toBeGreaterThan(0);
  await button('Corregir las que fallé').click();
  await write(5, expected[5]);
  await button('Comprobar hoja').click();
  await page.getByRole('heading', { name: '¡Hoja perfecta!' }).waitFor();
  await button('Volver').click();
  // The correction made the sheet perfect, yet the best result stays at the 5 of the first check.
  await button('Hoja 3, Dividir. Mejor resultado: 5 de 6').waitFor();
});
