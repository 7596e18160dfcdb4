/*
 * Checks the explanations in two ways: as data, grade by grade, and as a film that a learner
 * plays. For the first, readPages runs inside the browser and returns the faults, plain texts and
 * lines of each page, which the test then compares with the narrations. Sums are tested on the
 * page and in the voice by the same statements function. The film test follows one learner through
 * opening, closing and reopening a video.
 */
import { expect, test } from 'vitest';
import { narrations } from '../art/narrations';
import { spokenMath } from '../src/exercise-ui/text/spoken-math';
import { statements } from '../src/lessons/page/sums-fixtures';
import { journeyPhones, SMALL_PHONE } from './browser';
import { startAsNewLearner } from './learner';
import { inFigures } from './spoken-numbers';

const phones = journeyPhones();

test.each([2, 3, 4, 5, 6])('every explanation of grade %i can be read whole, and its sums are right', async (grade) => {
  const phone = await phones.newPhone({ size: SMALL_PHONE });
  await phone.addInitScript(() => Object.assign(globalThis, { vamopimuTests: true }));
  const page = await phone.newPage();
  await page.goto(`/dev/explanations?grade=${grade}`);
  await page.getByTestId('page').first().waitFor();
  // The browser gets readPages as source text, so it must not use anything from this module, such
  // as an import or a constant.
  const pages = await page.evaluate(readPages);
  expect(pages.length).toBeGreaterThan(10);
  expect(pages.flatMap(({ faults }) => faults)).toEqual([]);
  // A text that spokenMath would change holds mathematics without a spoken label. Coming back
  // unchanged is the pass.
  const unsaid = pages.flatMap(({ plain }) => plain.filter((text) => spokenMath(text) !== text));
  expect(unsaid, 'mathematics that a screen reader gets as it is written').toEqual([]);
  const wrong = pages.flatMap(({ id, texts }) =>
    texts.flatMap(statements).flatMap(({ sum, holds }) => (holds ? [] : [`${id}: ${sum}`])),
  );
  expect(wrong).toEqual([]);
  expect(pages.flatMap(({ id, texts }) => strayWords(id, texts))).toEqual([]);
});

test('a film plays over its page, silences the voice there, and goes on where it was closed', async () => {
  const phone = await phones.newPhone({ size: SMALL_PHONE });
  const page = await phone.newPage();
  const button = (name: string | RegExp) => page.getByRole('button', { name });
  await startAsNewLearner(page, 6);
  await button(/^Mismo valor, forma más sencilla/).click();
  await button('Comprobar').waitFor();
  await page.goto('/step-explanations?nodeId=same-value');
  await button('Siguiente explicación').click();
  await button('Escuchar la explicación').click();
  await button('Pausar la explicación').waitFor();

  const film = page.locator('video');
  const second = () => film.evaluate((video: HTMLVideoElement) => video.currentTime);
  const play = () => button('Ver vídeo: Cómo simplificar una fracción').click();

  await play();
  // Stopping past 1.5 seconds makes the second opening telling: it has 1.2 seconds to get beyond
  // 1.4, which a film starting at zero cannot do at normal speed.
  await expect.poll(second, { timeout: 10_000 }).toBeGreaterThan(1.5);
  await button('Cerrar vídeo').click();
  await film.waitFor({ state: 'detached' });
  // The button offers to listen again, not to pause, which shows that the film has stopped the
  // voice.
  await button('Escuchar la explicación').waitFor();
  await play();
  // From its start it would take longer.
  await expect.poll(second, { timeout: 1_200 }).toBeGreaterThan(1.4);
  // The keys are the film's once it is a dialog.
  await page.getByRole('dialog').waitFor();
  await page.keyboard.press('Escape');
  await film.waitFor({ state: 'detached' });
});

/**
 * The keys have the form lesson/page and must match the ids that the pages show, since strayWords
 * looks narrations up by them.
 */
const narrationOf: ReadonlyMap<string, string> = new Map(
  Object.entries(narrations).flatMap(([lesson, pages]) =>
    Object.entries(pages).map(([page, lines]) => [`${lesson}/${page}`, inFigures(lines.join('\n'))] as const),
  ),
);

/** What the voice gets wrong on a page: its sums, and numbers that do not stand there. Small ones also count things. */
function strayWords(id: string, texts: readonly string[]): string[] {
  // A page without a narration yields an empty text, and so no complaints.
  const narration = narrationOf.get(id) ?? '';
  // "3 millones" becomes "3 000 000", which numbersIn reads as 3000000, the same value as the
  // number in full figures.
  const written = numbersIn(inFigures(texts.join('\n').replace(/(?<=\d) millones/g, ' 000 000')));
  return [
    ...statements(narration).flatMap(({ sum, holds }) => (holds ? [] : [`${id} says ${sum}`])),
    ...numbersIn(narration).flatMap((number) =>
      number < 10 || written.includes(number) ? [] : [`${id} says ${number}`],
    ),
  ];
}

function numbersIn(text: string): number[] {
  // Groups of three after a space belong to one number: "12 345" gives 12345. In "1 2345" the
  // lookahead refuses the group, which leaves 1 and 2345. A comma separates, so "3,5" gives 3 and
  // 5.
  return Array.from(text.matchAll(/\d{1,3}(?:[ \u00a0]\d{3})+(?!\d)|\d+/g), ([number]) =>
    Number(number.replace(/\D/g, '')),
  );
}

/** Runs on the page: what each explanation says to the eye and to the ear, and text that is cut or off the page. */
function readPages() {
  return [...document.querySelectorAll<HTMLElement>('[data-testid=page]')].map((page) => {
    const id = page.querySelector('[data-testid=page-id]')?.textContent ?? '';
    const labels = [...page.querySelectorAll('[aria-label]')].map(
      (element) => element.getAttribute('aria-label') ?? '',
    );
    // Faults, labels and plain texts are gathered before the loop below rewrites lines, because
    // that loop replaces elements with bare text and would change the measurements.
    const faults = [...page.querySelectorAll<HTMLElement>('*')].flatMap((element) => {
      // An element counts when it holds text of its own, so that a fault is not reported again for
      // every ancestor.
      const speaks = [...element.childNodes].some(
        (node) => node.nodeType === Node.TEXT_NODE && node.textContent?.trim(),
      );
      if (!speaks || element.getClientRects().length === 0) return [];
      // The range measures the text itself, which may stick out of its element's box.
      const range = document.createRange();
      range.selectNodeContents(element);
      const { left, right } = range.getBoundingClientRect();
      const cut = element.scrollWidth > element.clientWidth + 2 && getComputedStyle(element).overflow === 'hidden';
      return left < 0 || right > innerWidth || cut ? [`${id}: "${element.textContent}" is cut or leaves the page`] : [];
    });
    const plain = [...page.querySelectorAll('[dir=auto]')]
      .filter((text) => !text.closest('[aria-label], [aria-hidden=true]'))
      .map(({ textContent }) => textContent.replace(/\s/g, ' ').trim());
    // A line with raised exponents is drawn in pieces: here it becomes one text again.
    const size = (element: Element) => Number.parseFloat(getComputedStyle(element).fontSize);
    // A raised piece is all digits and smaller than 0.65 of the piece before it. After a base of
    // 20 pixels, a 2 of 12 pixels is an exponent, for the limit is 13.
    const isRaised = (element: Element) => {
      const base = element.previousElementSibling;
      return base !== null && /^\d+$/.test(element.textContent) && size(element) < 0.65 * size(base);
    };
    // The pieces "10" and "3" become "10³". Without this, innerText could give them as separate
    // numbers and the sums would be misread.
    for (const line of [...page.querySelectorAll('*')].filter(({ children }) => [...children].some(isRaised))) {
      const raise = (text: string) => text.replace(/\d/g, (digit) => '⁰¹²³⁴⁵⁶⁷⁸⁹'[Number(digit)] ?? '');
      line.textContent = [...line.children]
        .map((piece) => (isRaised(piece) ? raise(piece.textContent) : piece.textContent))
        .join('');
    }
    // biome-ignore lint/performance/useDomNodeTextContent: texts that stand apart must not run together
    const lines = page.innerText.replace(/\n+(?=[+−]\s\d)/g, ' ').split('\n');
    return { id, faults, plain, texts: [...labels, ...lines] };
  });
}
