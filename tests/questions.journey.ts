import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { practiceSources } from '../src/learning/practice/node-candidates';
import { journeyPhones, LARGE_PHONE, SMALL_PHONE } from './browser';
import { answerQuestion } from './learner';

const phones = journeyPhones();

/** A page that leafs through everything that the practices ask; children never get there. */
async function openQuestions(size: typeof SMALL_PHONE, query: string): Promise<Page> {
  const phone = await phones.newPhone({ size });
  await phone.addInitScript(() => Object.assign(globalThis, { vamopimuTests: true }));
  const page = await phone.newPage();
  await page.goto(`/dev/questions?${query}`);
  await page.getByRole('button', { name: 'Comprobar' }).waitFor();
  return page;
}

test.each(['samples', ...practiceSources])(
  'every question of %s can be read whole, before and after its answer',
  async (source) => {
    const query = `source=${source}&seed=${process.env.SEED ?? 1}`;
    const looks = [SMALL_PHONE, LARGE_PHONE].map(async (size) => {
      const page = await openQuestions(size, query);
      return page.evaluate(leafThrough);
    });
    for (const faults of await Promise.all(looks)) expect(faults, query).toEqual([]);
  },
);

/** Runs on the page: answers every question somehow and notes text that is cut, covered or off the page. */
async function leafThrough() {
  const faults: string[] = [];
  // A tap is drawn before its event ends; this only lets what it set off come through.
  const drawn = () => new Promise((resolve) => setTimeout(resolve));
  const button = (label: RegExp) =>
    [...document.querySelectorAll<HTMLElement>('[role=button]')].find(({ ariaLabel }) => label.test(ariaLabel ?? ''));

  const lookAt = (moment: string) => {
    const question = document.querySelector('[data-testid=case]')?.textContent;
    const texts = [...document.querySelectorAll<HTMLElement>('#root *')].filter(
      (element) =>
        [...element.childNodes].some((node) => node.nodeType === Node.TEXT_NODE && node.textContent?.trim()) &&
        element.getClientRects().length > 0,
    );
    let page = document.querySelector('[data-testid=case]');
    while (page && getComputedStyle(page).overflowY !== 'auto') page = page.parentElement;
    const boxes = texts.map((element) => {
      const range = document.createRange();
      range.selectNodeContents(element);
      return {
        element,
        text: element.textContent,
        box: range.getBoundingClientRect(),
        scrolls: page?.contains(element),
      };
    });
    for (const { element, text, box, scrolls } of boxes) {
      const say = (fault: string) => faults.push(`${question}, ${moment}: "${text}" ${fault}`);
      if (box.left < 0 || box.right > innerWidth) say('leaves the page');
      const cuts = getComputedStyle(element).overflowX !== 'visible';
      if (cuts && element.scrollWidth > element.clientWidth + 1) say('is cut');
      const covered = boxes.find(
        (other) =>
          other.element !== element &&
          !other.element.contains(element) &&
          !element.contains(other.element) &&
          other.scrolls === scrolls &&
          Math.min(box.right, other.box.right) - Math.max(box.left, other.box.left) > 3 &&
          Math.min(box.bottom, other.box.bottom) - Math.max(box.top, other.box.top) > 8,
      );
      if (covered) say(`covers "${covered.text}"`);
    }
  };

  /** Taps what takes an answer until there is one. */
  const answerSomehow = async (seen: number) => {
    const options = document.querySelectorAll<HTMLElement>('[role=radio], [role=checkbox]');
    const circle = document.querySelector('[aria-label^="Círculo dividido"]');
    const field = document.querySelector<HTMLInputElement>('input');
    options[seen % options.length]?.click();
    if (circle) {
      const { left, right, top, height } = circle.getBoundingClientRect();
      const finger = { bubbles: true, detail: 1, clientX: (left + right) / 2 + 9, clientY: top + height / 3 };
      circle.dispatchEvent(new MouseEvent('click', finger));
    }
    if (field) {
      Object.getOwnPropertyDescriptor(HTMLInputElement.prototype, 'value')?.set?.call(field, '12.5');
      field.dispatchEvent(new Event('input', { bubbles: true }));
    }
    await drawn();
    for (let taps = 0; button(/^Comprobar$/)?.ariaDisabled; taps += 1) {
      if (taps > 20) throw new Error(`${document.querySelector('[data-testid=case]')?.textContent} takes no answer`);
      button(taps % 2 ? /^Marca 7/ : /^Marca 3/)?.click();
      button(/^Número/)?.click();
      await drawn();
    }
  };

  for (let seen = 1; ; seen += 1) {
    lookAt('open');
    await answerSomehow(seen);
    button(/^Comprobar$/)?.click();
    await drawn();
    lookAt('answered');
    if (button(/^Terminar$/)) return faults;
    const before = document.querySelector('[data-testid=case]')?.textContent;
    button(/^Continuar$/)?.click();
    for (let waits = 0; document.querySelector('[data-testid=case]')?.textContent === before; waits += 1) {
      if (waits > 100) throw new Error(`The page stays on ${before}`);
      await drawn();
    }
  }
}

test('a wrong answer may be tried once more, then explains itself; earlier questions stay answered', async () => {
  const page = await openQuestions(SMALL_PHONE, 'source=grade2-add-subtract&mode=guided&count=3');
  const button = (name: string) => page.getByRole('button', { name, exact: true });

  await answerQuestion(page, 'right');
  await page.getByText('¡Muy bien!').waitFor();
  await button('Continuar').click();

  await answerQuestion(page, 'wrong');
  await page.getByText('Inténtalo otra vez.').waitFor();
  expect(await page.getByRole('radio', { name: /respuesta correcta/ }).count()).toBe(0);
  await button('Intentar otra vez').click();
  expect(await button('Comprobar').isDisabled()).toBe(true);
  await answerQuestion(page, 'wrong');
  await page.getByText('La respuesta correcta es:').waitFor();
  await page.getByRole('radio', { name: /, respuesta correcta$/ }).waitFor();
  await button('Continuar').click();

  await page.getByLabel('Progreso: paso 3 de 3').waitFor();
  await button('Pregunta anterior').click();
  await page.getByText('La respuesta correcta es:').waitFor();
  await button('Continuar').click();
  await answerQuestion(page, 'right');
  await button('Terminar').dblclick();
  await page.getByText('Terminado: 1', { exact: true }).waitFor();
});

test('the feedback on a short phone leaves in sight what was answered', async () => {
  const page = await openQuestions({ width: 360, height: 560 }, 'source=grade2-multiply-divide&count=1');
  await answerQuestion(page, 'wrong');
  const spaceBetween = async () => {
    const answer = await page.getByRole('radio').last().boundingBox();
    const feedback = await page.getByText('Vamos a verlo.').boundingBox();
    return answer && feedback ? feedback.y - answer.y - answer.height : Number.NaN;
  };
  await expect.poll(spaceBetween).toBeGreaterThan(0);
});
