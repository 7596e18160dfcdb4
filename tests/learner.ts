/** What a learner does with the app, for the journeys. */
import type { Page } from 'playwright-core';
import type { Exercise } from '../src/exercises/core/record/exercise';

/** From the welcome to the map. */
export async function startAsNewLearner(page: Page, grade: number) {
  await page.goto('/');
  await page.getByRole('button', { name: '¡Vamos!' }).click();
  await introduce(page, 'Lía', 'Pimu', grade);
}

/** From the question for the name to the map. */
export async function introduce(page: Page, name: string, avatar: string, grade: number) {
  await page.getByLabel('Nombre o apodo').fill(name);
  await page.getByRole('button', { name: 'Continuar' }).click();
  await page
    .getByRole('radio', { name: `Elegir avatar ${avatar}`, exact: true })
    .first()
    .click();
  await page.getByRole('radio', { name: `${grade}.º grado` }).click();
  await page.waitForURL('**/my-path');
}

/** Answers questions by taps, right or wrong, and goes on after each. */
export async function answerQuestions(page: Page, answers: readonly ('right' | 'wrong')[]) {
  for (const answer of answers) {
    await answerQuestion(page, answer);
    await page.getByRole('button', { name: /^(Continuar|Terminar práctica|Terminar examen)$/ }).click();
  }
}

/** Answers the question on the page and stays with what the app says to it. */
export async function answerQuestion(page: Page, answer: 'right' | 'wrong') {
  const check = page.getByRole('button', { name: 'Comprobar' });
  await check.waitFor();
  const exercise = await exerciseOnPage(page);
  switch (exercise.type) {
    case 'multiple-choice': {
      const rightIds = exercise.correctOptionIds ?? [exercise.correctOptionId];
      const wrongId = exercise.options.find(({ id }) => !rightIds.includes(id))?.id;
      const options = page.getByRole('radio').or(page.getByRole('checkbox'));
      for (const wanted of answer === 'right' ? rightIds : [wrongId]) {
        await options.nth(exercise.options.findIndex(({ id }) => id === wanted)).click();
      }
      break;
    }
    case 'number-order': {
      const ascending = [...exercise.numbers].sort((a, b) => a - b);
      for (const number of answer === 'right' ? ascending : ascending.reverse()) {
        const spoken = new RegExp(`^Número ${String(number).replace(/(?=(\d{3})+$)/g, '\\s?')}\\. Toca`);
        await page.getByRole('button', { name: spoken }).first().click();
      }
      break;
    }
    default:
      throw new Error(`The journeys have not learnt to answer ${exercise.type}`);
  }
  await check.click();
}

/** Journeys know the answer as a learner does who has learnt it: they read the question that the page was drawn from. */
function exerciseOnPage(page: Page): Promise<Exercise> {
  return page.evaluate(() => {
    type Part = { memoizedProps: { exercise?: Exercise } | null; child: Part | null; sibling: Part | null };
    const root = document.getElementById('root') as unknown as Record<string, { stateNode: { current: Part } }>;
    const container = root[Object.keys(root).find((key) => key.startsWith('__reactContainer')) ?? ''];
    const parts = [container?.stateNode.current];
    while (parts.length > 0) {
      const part = parts.pop();
      if (part?.memoizedProps?.exercise) return part.memoizedProps.exercise;
      if (part) parts.push(part.sibling ?? undefined, part.child ?? undefined);
    }
    throw new Error('There is no question on the page');
  });
}
