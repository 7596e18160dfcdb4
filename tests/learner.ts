/** What a learner does with the app, for the journeys. */
import type { BrowserContext, Locator, Page } from 'playwright-core';
import { formatDecimal } from '../src/exercises/core/numbers/exact-decimal';
import type { Exercise, ExerciseOf, ExerciseType } from '../src/exercises/core/record/exercise';

/** From the welcome to the map. */
export async function startAsNewLearner(page: Page, grade: number) {
  await page.goto('/');
  await page.getByRole('button', { name: '¡Vamos!' }).click();
  await introduce(page, 'Lía', 'Pimu', grade);
}

/** As a new learner, on a phone that also opens the pages for teachers and editors. */
export async function startAsTeacher(phone: BrowserContext, grade: number): Promise<Page> {
  await phone.addInitScript(() => Object.assign(globalThis, { vamopimuTests: true }));
  const page = await phone.newPage();
  await startAsNewLearner(page, grade);
  return page;
}

/** From the question for the name to the map. */
export async function introduce(page: Page, name: string, avatar: string, grade: number) {
  await page.getByLabel('Nombre o apodo').fill(name);
  await page.getByRole('button', { name: 'Continuar' }).click();
  await page
    .getByRole('radio', { name: `Elegir avatar ${avatar}`, exact: true })
    .first()
    .click();
  await page.getByRole('radio', { name: new RegExp(`^${grade}\\.`) }).click();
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
  const answerAs = answers[exercise.type] as AnswerAs<ExerciseType>;
  await answerAs(page, exercise, answer === 'right');
  await check.click();
}

/** Tiles are tapped twice, as children do: the second tap finds nothing where the first one has taken a number away. */
type AnswerAs<Type extends ExerciseType> = (page: Page, exercise: ExerciseOf<Type>, right: boolean) => Promise<void>;

const answers: { [Type in ExerciseType]: AnswerAs<Type> } = {
  async 'multiple-choice'(page, exercise, right) {
    const rightIds = exercise.correctOptionIds ?? [exercise.correctOptionId];
    const wrongId = exercise.options.find(({ id }) => !rightIds.includes(id))?.id;
    const options = page.getByRole('radio').or(page.getByRole('checkbox'));
    for (const wanted of right ? rightIds : [wrongId]) {
      await options.nth(exercise.options.findIndex(({ id }) => id === wanted)).click();
    }
  },
  async 'number-order'(page, { numbers }, right) {
    const ascending = [...numbers].sort((a, b) => a - b);
    for (const number of right ? ascending : ascending.reverse()) {
      const spoken = new RegExp(`^Número ${String(number).replace(/(?=(\d{3})+$)/g, '\\s?')}\\. Toca`);
      await page.getByRole('button', { name: spoken }).first().dblclick();
    }
  },
  async 'decimal-input'(page, { expected }, right) {
    const { coefficient, scale } = expected;
    // A learner types a point as often as a comma.
    const written = formatDecimal({ coefficient: right ? coefficient : coefficient + 1, scale }).replace(',', '.');
    await page.getByLabel('Respuesta decimal').fill(written);
  },
  async 'fraction-input'(page, { expected, numberBank = [] }, right) {
    const { numerator, denominator } = expected;
    const other = numberBank.find((number) => number !== numerator && number !== denominator);
    await dragTile(page, denominator, 'Denominador, vacío');
    await page.getByRole('button', { name: 'Numerador, vacío' }).tap();
    await tile(page, right ? numerator : (other ?? denominator)).dblclick();
  },
  async 'mixed-number-input'(page, { expected, numberBank = [] }, right) {
    const { whole, numerator, denominator } = expected;
    const other = numberBank.find((number) => ![whole, numerator, denominator].includes(number));
    await tile(page, right ? whole : (other ?? denominator)).dblclick();
    await dragTile(page, denominator, 'Denominador, vacío');
    await dragTile(page, numerator, 'Numerador, vacío');
  },
  async 'fraction-select'(page, { target, visual }, right) {
    const count = right ? target.numerator : target.numerator > 1 ? target.numerator - 1 : 2;
    for (let part = 0; part < count; part += 1) {
      if (visual.kind !== 'circle') {
        await page.getByRole('checkbox').nth(part).tap();
        continue;
      }
      const circle = page.getByLabel(/^Círculo dividido/);
      const size = (await circle.boundingBox())?.width ?? 0;
      const angle = ((part + 0.5) * 2 * Math.PI) / visual.totalParts;
      const position = { x: size * (0.5 + 0.3 * Math.sin(angle)), y: size * (0.5 - 0.3 * Math.cos(angle)) };
      await circle.tap({ position });
    }
  },
  async 'equivalent-fraction-missing-value'(page, { expected, numberBank = [] }, right) {
    const other = numberBank.find((number) => number !== expected);
    await page.getByRole('radio', { name: `Elegir ${right ? expected : other}`, exact: true }).dblclick();
  },
  async 'decimal-line-placement'(page, { expected }, right) {
    for (const mark of right ? expected : [...expected].reverse()) {
      await page.getByRole('button', { name: `Marca ${mark} desde el extremo izquierdo` }).tap();
    }
  },
};

function tile(page: Page, number: number) {
  return page.getByRole('button', { name: `Número ${number}. Toca` }).first();
}

/** Carries a number tile into an answer box with one finger. */
async function dragTile(page: Page, number: number, slot: string) {
  const views = [tile(page, number), page.getByRole('button', { name: slot })];
  for (const view of views) await view.scrollIntoViewIfNeeded();
  const [from, to] = await Promise.all(views.map(middle));
  if (from && to) await drag(page, [from, { x: (from.x + to.x) / 2, y: (from.y + to.y) / 2 }, to]);
}

export async function middle(view: Locator) {
  const { x, y, width, height } = (await view.boundingBox()) ?? { x: 0, y: 0, width: 0, height: 0 };
  return { x: x + width / 2, y: y + height / 2 };
}

type Point = { x: number; y: number };

/** One finger comes down on the first point, passes the others, rests on the last and is lifted there. */
export async function drag(page: Page, points: readonly Point[], { second }: { second?: Point } = {}) {
  const screen = await page.context().newCDPSession(page);
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', touchPoints: Point[]) =>
    screen.send('Input.dispatchTouchEvent', { type, touchPoints: touchPoints.map((point, id) => ({ ...point, id })) });
  for (const [index, point] of points.entries()) await touch(index === 0 ? 'touchStart' : 'touchMove', [point]);
  const last = points.slice(-1);
  if (second) {
    // It taps elsewhere while the first finger rests.
    await touch('touchStart', [...last, second]);
    await touch('touchEnd', last);
  }
  // A browser takes a finger that is lifted in flight for a scroll, and the next tap for its end.
  await page.waitForTimeout(100);
  await touch('touchMove', last);
  await touch('touchEnd', []);
  await screen.detach();
}

const exerciseOnPage = (page: Page) => drawnFrom<Exercise>(page, 'exercise');

/** Journeys know the answer as a learner does who has learnt it: they read the question or the game that the page was drawn from. */
export function drawnFrom<Drawn>(page: Page, name: string): Promise<Drawn> {
  return page.evaluate((property) => {
    type Part = { memoizedProps: Record<string, Drawn> | null; child: Part | null; sibling: Part | null };
    const root = document.getElementById('root') as unknown as Record<string, { stateNode: { current: Part } }>;
    const container = root[Object.keys(root).find((key) => key.startsWith('__reactContainer')) ?? ''];
    const parts = [container?.stateNode.current];
    while (parts.length > 0) {
      const part = parts.pop();
      const drawn = part?.memoizedProps?.[property];
      if (drawn) return drawn;
      if (part) parts.push(part.sibling ?? undefined, part.child ?? undefined);
    }
    throw new Error(`Nothing on the page is drawn from ${property}`);
  }, name);
}
