/*
 * Leafs through the questions of the practices on a development page, whose address chooses the
 * source, the seed and which questions come. One group of tests sends a function into the page
 * that answers question after question and returns a list of layout faults, which has to be empty.
 * The others answer by taps and drags from outside, then compare places, labels or states before
 * and after a check, a turn of the screen or a visit to the previous question. They share no page,
 * so a test may leave its own in any state.
 */
import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { practiceSources } from '../src/learning/practice/node-candidates';
import { journeyPhones, LARGE_PHONE, SHORT_PHONE, SMALL_PHONE } from './browser';
import { answerQuestion, drag, middle } from './learner';

const phones = journeyPhones();

/** A page that leafs through everything that the practices ask; children never get there. */
async function openQuestions(size: typeof SMALL_PHONE, query: string): Promise<Page> {
  const phone = await phones.newPhone({ size });
  // Has to be registered before the page loads, as it sets the mark ahead of the page's own
  // scripts. It runs again on a reload, which a test below relies on.
  await phone.addInitScript(() => Object.assign(globalThis, { vamopimuTests: true }));
  const page = await phone.newPage();
  await page.goto(`/dev/questions?${query}`);
  // This button shows that a question is drawn, so callers may measure or answer at once.
  await page.getByRole('button', { name: 'Comprobar' }).waitFor();
  return page;
}

test.each(['samples', ...practiceSources])(
  'every question of %s can be read whole, before and after its answer',
  async (source) => {
    // The three sizes run side by side, each on a phone of its own. Without SEED, the short one
    // takes seed 2 and the others 1; with it, all three take the same.
    const looks = [SHORT_PHONE, SMALL_PHONE, LARGE_PHONE].map(async (size) => {
      // The short phone meets numbers and figures of its own.
      const query = `source=${source}&seed=${process.env.SEED ?? (size === SHORT_PHONE ? 2 : 1)}`;
      const page = await openQuestions(size, query);
      // Only the source text of the function reaches the page, so leafThrough can use its own
      // variables and what a browser offers, but no import or constant of this module. The query
      // is the message of a failure and names the seed to repeat it with.
      expect(await page.evaluate(leafThrough), query).toEqual([]);
    });
    await Promise.all(looks);
  },
);

/**
 * Runs on the page: answers every question somehow and notes text that is cut, covered or off the page, and options that
 * nobody would look for below its edge.
 */
async function leafThrough() {
  const faults: string[] = [];
  // A tap is drawn before its event ends; this only lets what it set off come through.
  const drawn = () => new Promise((resolve) => setTimeout(resolve));
  /** What measures itself has told its size by then, and the page has heeded it. */
  const settled = async () => {
    await new Promise((resolve) => requestAnimationFrame(resolve));
    await drawn();
  };
  // Gives undefined where no such button is drawn, so the optional clicks below do nothing on
  // questions without it.
  const button = (label: RegExp) =>
    [...document.querySelectorAll<HTMLElement>('[role=button]')].find(({ ariaLabel }) => label.test(ariaLabel ?? ''));

  const lookAt = (moment: string) => {
    const question = document.querySelector('[data-testid=case]')?.textContent;
    // Keeps elements that hold words directly, not just through a child, and that take up room on
    // the page. Otherwise a sentence would count again for every box around it.
    const texts = [...document.querySelectorAll<HTMLElement>('#root *')].filter(
      (element) =>
        [...element.childNodes].some((node) => node.nodeType === Node.TEXT_NODE && node.textContent?.trim()) &&
        element.getClientRects().length > 0,
    );
    // Climbs from the question to the nearest ancestor that scrolls. Its bounds decide below which
    // texts move together and where sight ends.
    let page = document.querySelector('[data-testid=case]');
    while (page && getComputedStyle(page).overflowY !== 'auto') page = page.parentElement;
    const boxes = texts.map((element) => {
      // A range measures the letters themselves; the element's box may be wider than its text, or
      // narrower.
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
      // Text can only be cut where overflow is not visible. One pixel is allowed for rounding: 101
      // in a box of 100 passes, 102 does not.
      const cuts = getComputedStyle(element).overflowX !== 'visible';
      if (cuts && element.scrollWidth > element.clientWidth + 1) say('is cut');
      // Boxes of lines may touch a little without harm: one from 10 to 30 and one from 24 to 44
      // share 6 pixels of height, which passes. Nested elements share their place by nature, and
      // scrolled text may pass beneath what stands still, so neither pair is compared.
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
    // A browser keeps such a label to itself. Pictures say theirs from within.
    for (const mute of document.querySelectorAll('#root [aria-label]:not([role], input, :has(> img))')) {
      faults.push(`${question}, ${moment}: "${mute.ariaLabel}" is never said`);
    }
    // After the check, the page may have moved to show the solution, so the reach of the options
    // counts for an open question alone.
    if (moment !== 'open') return;
    const edge = page?.getBoundingClientRect().bottom ?? 0;
    for (const option of document.querySelectorAll('[role=radio], [role=checkbox], [aria-label^="Número "]')) {
      const { top, bottom } = option.getBoundingClientRect();
      // Half an option is enough to be noticed: from 700 to 760 its middle is 730, which is in
      // sight above an edge at 740 but not above one at 720.
      if ((top + bottom) / 2 > edge) faults.push(`${question}: "${option.ariaLabel}" is out of sight`);
    }
  };

  /** Taps what takes an answer until there is one. */
  const answerSomehow = async (seen: number) => {
    const options = document.querySelectorAll('[role=radio], [role=checkbox]');
    const field = document.querySelector<HTMLInputElement>('input');
    // The choice wanders with the question: of four options, the fifth question takes the one at
    // index 1. Without options the index is NaN, and nothing is clicked.
    options[seen % options.length]?.dispatchEvent(new MouseEvent('click', { bubbles: true }));
    if (field) {
      // React puts a value property of its own on the field and ignores an input event if that saw
      // the text already. The setter of the prototype goes past it, so the event counts as typing.
      Object.getOwnPropertyDescriptor(HTMLInputElement.prototype, 'value')?.set?.call(field, '12.5');
      field.dispatchEvent(new Event('input', { bubbles: true }));
    }
    await drawn();
    // Some answers need several taps, such as two marks or a number in each box. The loop goes on
    // until the check is enabled, and gives up after 21 rounds rather than hang.
    for (let taps = 0; button(/^Comprobar$/)?.ariaDisabled; taps += 1) {
      if (taps > 20) throw new Error(`${document.querySelector('[data-testid=case]')?.textContent} takes no answer`);
      // The count starts at 0, so mark 3 comes first and mark 7 next, which gives two different
      // places where two are asked for.
      button(taps % 2 ? /^Marca 7/ : /^Marca 3/)?.click();
      button(/^Número/)?.click();
      await drawn();
    }
  };

  for (let seen = 1; ; seen += 1) {
    await settled();
    lookAt('open');
    await answerSomehow(seen);
    button(/^Comprobar$/)?.click();
    await settled();
    lookAt('answered');
    // Asked after the second look, so that the last question is examined, too, before the list
    // goes back to the test.
    if (button(/^Terminar$/)) return faults;
    // Read before the click, since a changed text is the sign that the next question has come. Two
    // neighbours with the same text would end in the error below.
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
  // The first mistake must not give the solution away, as a second try follows.
  expect(await page.getByRole('radio', { name: /respuesta correcta/ }).count()).toBe(0);
  await button('Intentar otra vez').click();
  // The first choice is gone, so there is nothing to check until another is made.
  expect(await button('Comprobar').isDisabled()).toBe(true);
  await answerQuestion(page, 'wrong');
  await page.getByText('La respuesta correcta es:').waitFor();
  await page.getByRole('radio', { name: /, respuesta correcta$/ }).waitFor();
  await button('Continuar').click();

  await page.getByLabel('Progreso: paso 3 de 3').waitFor();
  // Two quick presses on the third question may go back by one only: the solution text belongs to
  // the second, while the first was answered right.
  await button('Pregunta anterior').dblclick();
  await page.getByText('La respuesta correcta es:').waitFor();
  await button('Continuar').click();
  await answerQuestion(page, 'right');
  await button('Terminar').dblclick();
  await page.getByText('Terminado: 1', { exact: true }).waitFor();
});

test.each([
  'source=grade2-multiply-divide&only=hour_later oclock',
  'source=grade2-multiply-divide&only=weekday_of first-week',
  // Fractions in the title
  'source=grade5-fractions&only=fr_problem add:fence',
  // A hint above the answer
  'source=decimal-understanding&only=place_decimals',
])('on a short phone nothing moves when a right answer is checked: %s', async (query) => {
  const page = await openQuestions(SHORT_PHONE, query);
  const places = () =>
    page.evaluate(() =>
      [...document.querySelectorAll('.font-title, [role=radio], [aria-label^="Marca "]')].map(
        (view) => view.getBoundingClientRect().top,
      ),
    );
  const before = await places();
  await answerQuestion(page, 'right');
  await page.getByText('¡Muy bien!').waitFor();
  // Gives a late shift the time to happen before the places are compared.
  await page.waitForTimeout(100);
  expect(await places()).toEqual(before);
});

test.each([
  ['right', 'source=grade2-multiply-divide&seed=5&only=large'],
  // It is shorter once it has been checked: a larger title would find room.
  ['wrong', 'source=grade5-decimal&only=order_numbers'],
] as const)('a question that was answered %s opens again as it was left: %s', async (answer, query) => {
  const page = await openQuestions(SHORT_PHONE, query);
  const title = page.locator('.font-title').first();
  const next = page.getByRole('button', { name: 'Continuar' });
  await answerQuestion(page, answer);
  // Continuar appears once the answer is checked, so the place noted next is that of the checked
  // question, not of the open one.
  await next.waitFor();
  const left = await title.boundingBox();
  await next.click();
  await page.getByRole('button', { name: 'Pregunta anterior' }).click();
  await next.waitFor();
  expect(await title.boundingBox()).toEqual(left);
});

test('a tablet that is turned shows every answer of the open question', async () => {
  const upright = { width: 600, height: 1024 };
  const page = await openQuestions(upright, 'source=grade5-decimal&only=compose_number multiple-classes');
  await page.setViewportSize({ width: 1024, height: 528 });
  const [lastAnswer, check] = [page.getByRole('radio').last(), page.getByRole('button', { name: 'Comprobar' })];
  // Polled, since the page needs a moment to heed its new size. With the middle of the button at
  // 490, that of the last answer has to lie above 430.
  await expect.poll(async () => (await middle(check)).y - (await middle(lastAnswer)).y).toBeGreaterThan(60);
});

test('where letters do not shrink as their size does, as in Safari, a line shrinks until it is whole', async () => {
  const page = await openQuestions(SMALL_PHONE, 'source=grade4-natural&only=subtract-2');
  // Spacing that is added to the zoomed lines makes them wider than their zoom accounts for. The
  // new width in the next line then makes the page fit them again.
  await page.addStyleTag({ content: '[style*=zoom] { letter-spacing: 0.03em }' });
  await page.setViewportSize({ ...SHORT_PHONE, width: 340 });
  const isWhole = (lines: HTMLElement[]) => lines.map(({ scrollWidth, clientWidth }) => scrollWidth <= clientWidth);
  // A set of true alone means that lines were found and none is cut: one cut line adds false, and
  // no line at all leaves the set empty.
  const found = async () => new Set(await page.locator('[style*=zoom]').evaluateAll(isWhole));
  await expect.poll(found).toEqual(new Set([true]));
});

test('after a mistake the question, the right option and the way to the explanation are in sight together', async () => {
  const page = await openQuestions(SMALL_PHONE, 'source=grade2-multiply-divide&only=share large');
  await answerQuestion(page, 'wrong');
  const views = [
    page.locator('.font-title').first(),
    page.getByRole('radio', { name: /, respuesta correcta$/ }),
    page.getByRole('button', { name: '¿Por qué? Ver explicación' }),
  ];
  const places = async () => {
    const boxes = await Promise.all(views.map((view) => view.boundingBox()));
    // Lays the edges out in a row, top and bottom by turns. Tops and bottoms of 60, 120, 300, 360,
    // 500, 548 rise throughout and pass; a second top of 110 would fail, as it lies above the
    // first bottom. The first top is held against 50.
    return boxes.flatMap((box) => (box ? [box.y, box.y + box.height] : []));
  };
  // One above the other, none covered, all under the header of the page.
  await expect.poll(async () => (await places()).every((y, index, all) => y > (all[index - 1] ?? 50))).toBe(true);
});

test('every kind of answer can be given with a finger, right and wrong', async () => {
  const page = await openQuestions(SMALL_PHONE, 'source=samples&only=answers');
  const next = page.getByRole('button', { name: /^(Continuar|Terminar)$/ });
  for (let more = true; more; ) {
    await answerQuestion(page, 'right');
    await page.getByText('¡Muy bien!').waitFor();
    // The label has to be read before the click, which takes the question away.
    more = (await next.textContent()) === 'Continuar';
    await next.click();
  }
  // Starts over at the first question, so the same kinds are now answered wrong.
  await page.reload();
  for (let more = true; more; ) {
    await answerQuestion(page, 'wrong');
    await page.getByText(/^(Vamos a verlo|Casi)\.$/).waitFor();
    more = (await next.textContent()) === 'Continuar';
    await next.click();
  }
});

test('a number tile is lost neither beside the boxes, nor to a second finger, nor while the question is left', async () => {
  const page = await openQuestions(SMALL_PHONE, 'source=samples&only=fraction-input');
  const button = (name: string) => page.getByRole('button', { name });
  const tile = await middle(button('Número 3. Toca'));
  const other = await middle(button('Número 5. Toca'));
  const numerator = await middle(button('Numerador, vacío'));
  // Dropped at the height of the box but far to its left, the tile has to return to its place, and
  // the box stays empty.
  await drag(page, [tile, { x: 30, y: numerator.y }]);
  await button('Numerador, vacío').waitFor();
  await button('Número 3. Toca').waitFor();

  // The tile is first lifted by 40 pixels and then carried to the box, while a second finger lies
  // on the tile with 5. The 3 must arrive all the same.
  await drag(page, [tile, { x: tile.x, y: tile.y - 40 }, numerator], { second: other });
  await button('Numerador, 3').waitFor();
  expect(await button('Número 3. Toca').count()).toBe(0);
  await button('Número 4. Toca').tap();
  // A tap on a filled box empties it and gives the tile back, or the 4 could not be tapped again
  // below.
  await button('Denominador, 4').tap();
  await button('Denominador, vacío').waitFor();
  await button('Número 4. Toca').tap();
  await button('Comprobar').click();
  await page.getByText('¡Muy bien!').waitFor();

  await button('Continuar').click();
  await button('Número 6. Toca').tap();
  // Leaves with one box filled and nothing checked; the 6 has to be there on return.
  await button('Pregunta anterior').click();
  await button('Continuar').click();
  await button('Numerador, 6').waitFor();
});

test('a mixed number that is opened again goes on at its first empty box', async () => {
  const page = await openQuestions(SMALL_PHONE, 'source=samples&only=mixed-number-input');
  const button = (name: string) => page.getByRole('button', { name });
  await answerQuestion(page, 'right');
  await button('Continuar').click();
  await button('Número 2. Toca').tap();
  await button('Pregunta anterior').click();
  await button('Continuar').click();
  // The first box already holds the 2, so this 3 belongs in the numerator. Starting again at the
  // first box would overwrite the 2.
  await button('Número 3. Toca').tap();
  await button('Todos completos, 2').waitFor();
  await button('Numerador, 3').waitFor();
});

test('only the box of a mixed number that waits for its number is raised', async () => {
  const page = await openQuestions(SMALL_PHONE, 'source=samples&only=mixed-number-input');
  const shadow = (name: string) =>
    page
      .getByRole('button', { name })
      .evaluate(({ firstElementChild }) => getComputedStyle(firstElementChild!).boxShadow);
  // This fills the first box, so the turn passes to the numerator, and the shadow has to go with
  // it.
  await page.getByRole('button', { name: 'Número 2. Toca' }).tap();
  await expect.poll(() => shadow('Todos completos, 2')).toBe('none');
  expect(await shadow('Numerador, vacío')).not.toBe('none');
});

test('a line on which A has its place goes on with B when it is opened again', async () => {
  const page = await openQuestions(SMALL_PHONE, 'source=decimal-understanding&only=place_decimals');
  const button = (name: string | RegExp) => page.getByRole('button', { name });
  await answerQuestion(page, 'right');
  await button('Continuar').click();
  // The space after the digit keeps marks such as 20 out.
  await button(/^Marca 2 /).tap();
  await button('Pregunta anterior').click();
  await button('Continuar').click();
  // If the page had forgotten that A is placed, this tap would move A instead of setting B, and
  // the check would stay disabled.
  await button(/^Marca 7 /).tap();
  await expect.poll(() => button('Comprobar').isEnabled()).toBe(true);
});
