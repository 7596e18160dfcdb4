/** The games as a child plays them: with a finger, with breaks, and with a challenge from Pimu. */
import type { Locator, Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { sameFraction } from '../src/games/memory-game';
import { allPossibleNumbers, isNumberBuilderAnswerCorrect } from '../src/games/number-builder-challenges';
import { numberBuilderHint } from '../src/games/number-builder-game';
import type { MemoryGameState, NumberBuilderChallenge } from '../src/learning/learner/game-records';
import { journeyPhones, SMALL_PHONE } from './browser';
import { answerQuestions, drawnFrom, middle, startAsNewLearner } from './learner';

const phones = journeyPhones();

const DAY_MS = 24 * 60 * 60 * 1000;

/**
 * A string matches any part of a button's label and ignores case, so callers pass an anchored
 * pattern where a label goes on with changing words.
 */
const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name });

/**
 * A view that is not visible has no box and makes the answer false instead of an error. Edges that
 * touch still count: a box at 100 with height 50 is above one that starts at 150.
 */
async function isAbove(view: Locator, other: Locator): Promise<boolean> {
  const [box, under] = await Promise.all([view.boundingBox(), other.boundingBox()]);
  return box !== null && under !== null && box.y + box.height <= under.y;
}

/** Turns the cards of every pair, as a child does who has seen them all. */
async function findPairs(page: Page) {
  // The board is read once, before the first tap, so the places found here hold only as long as
  // cards keep their position when they are turned.
  const { cards } = await drawnFrom<MemoryGameState>(page, 'savedGame');
  for (const [index, card] of cards.entries()) {
    // Looking only behind the card itself taps each pair once. With values A B A B, places 0 and 2
    // are tapped, then 1 and 3; the later card of a pair finds no partner and is skipped.
    const partner = cards.findIndex((other, place) => place > index && sameFraction(card.fraction, other.fraction));
    if (partner < 0) continue;
    for (const place of [index, partner]) await button(page, `Tarjeta ${place + 1}, boca abajo`).tap();
  }
}

/**
 * Positions count from 1, as their labels do. The pattern is open at its end because the label of
 * a filled position also names its digit. An undefined digit finds no button, and the tap fails
 * after its timeout.
 */
async function placeDigit(page: Page, digit: string | undefined, position: number) {
  await button(page, `Cifra ${digit}`).tap();
  await button(page, new RegExp(`^Posición ${position}`)).tap();
}

test('memory and the number builder go on at the very move, also after the app was closed', async () => {
  const phone = await phones.newPhone();
  const page = await phone.newPage();
  await startAsNewLearner(page, 3);
  await page.getByRole('tab', { name: 'Juegos' }).tap();

  await button(page, 'Jugar: Memoria de parejas').tap();
  await button(page, '¡A jugar!').tap();
  await findPairs(page);
  // Only matching cards were turned together, so the attempts equal the pairs.
  const praise = page.getByText('¡Todas las parejas! 3 parejas en 3 intentos.');
  await praise.waitFor();
  // On a short phone the praise takes room from the board, whose last row stays in sight.
  await page.setViewportSize({ width: SMALL_PHONE.width, height: 500 });
  // The board needs a moment to settle after the new size, so the comparison is repeated until it
  // holds. The last card found is the lowest one that has to end above the praise.
  await expect.poll(async () => isAbove(button(page, /Pareja encontrada$/).last(), praise)).toBe(true);
  await page.setViewportSize(SMALL_PHONE);
  await button(page, 'Siguiente reto').tap();
  await page.getByText('0 de 4 parejas').waitFor();
  const { cards } = await drawnFrom<MemoryGameState>(page, 'savedGame');
  const first = cards[0]!;
  // The card must differ from the first in face and in value, so that the two cannot pass for a
  // pair. It is never place 0, since the first card has its own face.
  const odd = cards.findIndex(({ face, fraction }) => face !== first.face && !sameFraction(fraction, first.fraction));
  for (const place of [0, odd]) await button(page, `Tarjeta ${place + 1}, boca abajo`).tap();
  await page.getByText(/^No coinciden/).waitFor();
  await page.reload();
  // Both cards are still up, and are covered in their own time. What helps stays until it has been read.
  await page.getByText(/^No coinciden/).waitFor();
  // One card covered again shows that the time of the pair has run out; the message is then looked
  // for once more.
  await button(page, `Tarjeta ${odd + 1}, boca abajo`).waitFor();
  await page.getByText(/^No coinciden/).waitFor();
  // This leaves a move half done: one card up and its partner not yet chosen. The end of the test
  // expects just this state.
  await button(page, 'Tarjeta 1, boca abajo').tap();
  await button(page, 'Cerrar juego y volver a Juegos').tap();

  await button(page, 'Jugar: Arma el número').tap();
  await button(page, '¡A jugar!').tap();
  const challenge = await drawnFrom<NumberBuilderChallenge>(page, 'challenge');
  const best = allPossibleNumbers(challenge).find((number) => isNumberBuilderAnswerCorrect(challenge, number));
  const digits = [...String(best)];
  // The last two digits change places. A best number of 752 is laid as 725, which starts well and
  // goes wrong at the second digit, as the hint says. This takes a number of three digits whose
  // last two differ.
  for (const [index, digit] of [digits[0], digits[2], digits[1]].entries()) await placeDigit(page, digit, index + 1);
  await button(page, 'Comprobar').tap();
  await page.getByText('Se puede formar uno mayor. El comienzo va bien: revisa la segunda cifra.').waitFor();
  await button(page, /^Borrar/).tap();
  for (const [index, digit] of digits.entries()) await placeDigit(page, digit, index + 1);
  await button(page, 'Comprobar').tap();
  await page.getByText(`¡Bien hecho! ${best} es el mayor que se puede formar.`).waitFor();
  // In the place of "Comprobar": a tap at once would be half of a double tap.
  await page.waitForTimeout(400);
  await button(page, 'Siguiente reto').tap();
  await page.getByText('Reto 2 de 10', { exact: true }).waitFor();
  // The help explains the round that is played.
  await button(page, 'Ver instrucciones del juego').tap();
  // The first round asked for the greatest number. A help text on the smallest digit shows that
  // the instructions changed with the round.
  await page.getByText(/^La cifra más pequeña va primero/).waitFor();
  await page.getByRole('button', { name: 'Volver al juego', exact: true }).tap();
  const { digits: next } = await drawnFrom<NumberBuilderChallenge>(page, 'challenge');
  const held = next[0]!.value;
  // Position 1 stays empty on purpose, so the game must bring back the gap as well as the digit.
  await placeDigit(page, String(held), 2);
  // The page closes with both games unfinished. The next page shares only the stored data of the
  // same phone, so whatever it shows must have been saved before this point.
  await page.close();

  const nextDay = await phone.newPage();
  await nextDay.goto('/');
  await nextDay.getByRole('tab', { name: 'Juegos' }).tap();
  await button(nextDay, /^Continuar: Arma el número\. .* Vas por el reto 2 de 10\.$/).tap();
  await button(nextDay, `Posición 2: ${held}. Toca para quitarla.`).waitFor();
  await button(nextDay, 'Cerrar juego y volver a Juegos').tap();
  await button(nextDay, /^Continuar: Memoria de parejas\. .* Vas por el reto 2 de 10\.$/).tap();
  await nextDay.getByText('1 intento', { exact: true }).waitFor();
  // Of the 8 cards, only the one turned last is up, which leaves 7. The attempt counted is the
  // pair that did not match; a single card adds none.
  expect(await button(nextDay, /, boca abajo$/).count()).toBe(cards.length - 1);
});

test.each([
  { size: { width: 360, height: 640 }, bars: { top: 24, bottom: 48 } },
  { size: { width: 360, height: 800 }, bars: { top: 24, bottom: 24 } },
])('the longest hint is seen whole, and nothing moves for it, on a phone of $size.height points', async (kind) => {
  const phone = await phones.newPhone(kind);
  const page = await phone.newPage();
  await startAsNewLearner(page, 4);
  await page.getByRole('tab', { name: 'Juegos' }).tap();
  await button(page, /^Jugar: Arma el número\./).tap();
  await button(page, '¡A jugar!').tap();

  // Digits go in from the left, starting at position 1. An undefined number would be spelt out
  // letter by letter and find no button.
  const lay = async (number: number | undefined) => {
    for (const [index, digit] of [...String(number)].entries()) await placeDigit(page, digit, index + 1);
  };
  let challenge = await drawnFrom<NumberBuilderChallenge>(page, 'challenge');
  // Rounds are solved until one asks for the closest number. The counter starts at 2 because it
  // names the round that comes after the tap, and its title is awaited before the challenge is
  // read, or the old one could be read again.
  for (let round = 2; challenge.mode !== 'closest'; round += 1) {
    await lay(allPossibleNumbers(challenge).find((number) => isNumberBuilderAnswerCorrect(challenge, number)));
    await button(page, 'Comprobar').tap();
    await page.waitForTimeout(400);
    await button(page, 'Siguiente reto').tap();
    await page.getByText(`Reto ${round} de 10`, { exact: true }).waitFor();
    challenge = await drawnFrom<NumberBuilderChallenge>(page, 'challenge');
  }
  // The hint is worked out from the ids of the tiles, not from their digits, so each digit is
  // first traced back to a tile that carries it.
  const idOf = (digit: string) => challenge.digits.find(({ value }) => `${value}` === digit)?.id ?? null;
  const hintFor = (number: number) => numberBuilderHint(challenge, [...String(number)].map(idOf));
  // The wrong numbers are sorted by the length of their hint, longest first, and the first one is
  // taken. The hint comes from the app's own function, so the test follows when its wording
  // changes.
  const [wrong = 0] = allPossibleNumbers(challenge)
    .filter((number) => !isNumberBuilderAnswerCorrect(challenge, number))
    .sort((a, b) => hintFor(b).length - hintFor(a).length);
  await lay(wrong);
  const slot = button(page, /^Posición 1/);
  const before = await middle(slot);
  await button(page, 'Comprobar').tap();
  const hint = page.getByText(hintFor(wrong));
  await hint.waitFor();

  expect(await isAbove(hint, button(page, 'Comprobar'))).toBe(true);
  const digits = button(page, /^Cifra/);
  const [digit, words] = await Promise.all([digits.last().boundingBox(), hint.boundingBox()]);
  // The space from the lower edge of the digits to the top of the hint. Digits at 400 with height
  // 56 and a hint at 468 leave 12, which lies within the limits of 0 and 24.
  const between = words!.y - digit!.y - digit!.height;
  expect(between).toBeGreaterThan(0);
  expect(between).toBeLessThan(24);
  expect(await middle(slot)).toEqual(before);
  const { y, height } = (await button(page, 'Comprobar').boundingBox())!;
  // The button has to end above the lower bar of the phone: at 592 or higher on the short one (640
  // - 48), at 776 on the tall one (800 - 24).
  expect(y + height).toBeLessThanOrEqual(kind.size.height - kind.bars.bottom);
});

test('a challenge of Pimu goes from the map to its two crowns, once', async () => {
  const phone = await phones.newPhone();
  // The clock is replaced before the page exists, so that the app starts with it. From then on
  // runFor fires the timers of the page without a real wait.
  await phone.clock.install();
  const page = await phone.newPage();
  // Without a listener Playwright dismisses every dialog, and a question for confirmation would be
  // answered with no.
  page.on('dialog', (dialog) => dialog.accept());
  const heading = (name: string) => page.getByRole('heading', { name });
  const tab = (name: string) => page.getByRole('tab', { name });
  await startAsNewLearner(page, 2);
  for (const step of ['Formar el 10', 'Números hasta 100']) {
    await button(page, new RegExp(`^${step}`)).tap();
    await answerQuestions(page, Array(8).fill('right'));
    await button(page, 'Continuar al mapa').tap();
    await button(page, new RegExp(`^${step}, práctica superada`)).waitFor();
    // The map celebrates. Who leaves it before the end finds the next celebration later, and no notice until then.
    await page.clock.runFor(3500);
  }
  // The tab lies where the button was: at once, a tap on it would be half of a double tap.
  await page.waitForTimeout(400);

  // The first one is not wanted. The next comes after five days, and is another game.
  await tab('Juegos').tap();
  await button(page, 'Jugar: Equilibra la balanza').first().waitFor();
  await tab('Mi camino').tap();
  await page.getByText('¿Puedes resolver 2 balanzas? Son 2 rondas y ganas 2 coronas.').waitFor();
  await page.clock.runFor(1000);
  await button(page, 'Ahora no').tap();
  await tab('Juegos').tap();
  await button(page, 'Abandonar reto').tap();
  await heading('¿Probamos «Arma el número»?').waitFor();
  // Only the date jumps; setSystemTime fires no timers. Six days are safely past the five, even
  // though Date.now() here is the time of the test and not of the page.
  await page.clock.setSystemTime(Date.now() + 6 * DAY_MS);
  await tab('Mi camino').tap();
  await button(page, /, recomendado$/).tap();
  await button(page, 'Cerrar práctica').tap();
  await page.getByText('¿Puedes completar 2 tableros de parejas?').waitFor();
  await page.clock.runFor(1000);
  await button(page, 'Jugar').tap();

  await button(page, '¡A jugar!').tap();
  await findPairs(page);
  await page.getByLabel('Reto 1 de 2. 1 resuelto.').waitFor();
  await button(page, 'Siguiente reto').tap();
  await page.getByText('0 intentos').waitFor();
  // The reload comes between the two boards. One more board then wins the challenge, so the first
  // must have been kept as solved.
  await page.reload();
  await button(page, '¡A jugar!').tap();
  await findPairs(page);
  await heading('¡Lo conseguiste! 🎉').waitFor();
  await page.getByLabel('Ganaste 2 coronas').waitFor();
  await button(page, 'Volver a mi camino').tap();
  // The 2 crowns of the challenge come on top of the 16 from before.
  await button(page, '18 coronas. Ver tu progreso').waitFor();

  // The finished challenge is opened once more by its address. It only offers to play on, and the
  // count below must still be 18.
  await page.goto('/pimu-memory');
  await button(page, '¡A jugar!').tap();
  await button(page, 'Seguir jugando').tap();
  await button(page, '¡A jugar!').tap();
  await button(page, 'Cerrar juego y volver a Juegos').tap();
  await heading('¿Probamos «Arma el número»?').waitFor();
  await button(page, '18 coronas. Ver tu progreso').waitFor();
});
