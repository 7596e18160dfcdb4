/**
 * The picture at the top of the README: the map, a question and a game, as a child sees them. `npm run picture` takes it.
 * The letters are a phone's where Roboto is installed.
 */
import { writeFileSync } from 'node:fs';
import { resolve } from 'node:path';
import type { Browser, Page } from 'playwright-core';
import { answerQuestion, answerQuestions, startAsNewLearner } from '../tests/learner';
import { openBrowser } from './studio';

const FILE = 'art/app.webp';
const PHONE = { width: 360, height: 740 };
const PIXELS = 2;

export async function takePicture(address: string) {
  const browser = await openBrowser();
  try {
    const page = await openPhone(browser, address);
    const picture = await sideBySide(page, await play(page));
    writeFileSync(resolve(process.cwd(), FILE), picture);
    console.log(`${FILE}  ${(picture.length / 1024).toFixed(1)} KB`);
  } finally {
    await browser.close();
  }
}

async function openPhone(browser: Browser, baseURL: string): Promise<Page> {
  const page = await browser.newPage({
    baseURL,
    viewport: PHONE,
    deviceScaleFactor: PIXELS,
    hasTouch: true,
    isMobile: true,
    locale: 'es-MX',
    reducedMotion: 'reduce',
  });
  // The same questions each time.
  await page.addInitScript(() => {
    let last = 7;
    Math.random = () => {
      last = (last * 16_807) % 2_147_483_647;
      return last / 2_147_483_647;
    };
  });
  return page;
}

/** A first afternoon with the app, and what was seen on the way. */
async function play(page: Page): Promise<Buffer[]> {
  const button = (name: string | RegExp) => page.getByRole('button', { name });
  const settled = () => page.waitForTimeout(1000);
  await startAsNewLearner(page, 2);
  await button(/, recomendado$/).tap();
  await answerQuestions(page, Array(8).fill('right'));
  await button('Continuar al mapa').tap();
  await settled();
  const map = await page.screenshot();

  await button(/, recomendado$/).tap();
  await answerQuestion(page, 'right');
  await settled();
  const question = await page.screenshot();
  await button('Cerrar práctica').tap();

  await page.getByRole('tab', { name: 'Juegos' }).tap();
  await button('Jugar: Equilibra la balanza').last().tap();
  await button('¡A jugar!').tap();
  await button(/^Pesa \d/)
    .first()
    .tap();
  await settled();
  return [map, question, await page.screenshot()];
}

/** As a WebP on a clear ground: it stands on light pages and on dark ones. */
async function sideBySide(page: Page, screens: readonly Buffer[]): Promise<Buffer> {
  const data = await page.evaluate(
    async ({ sources, width, height, gap, corner, edge }) => {
      const canvas = document.createElement('canvas');
      canvas.width = sources.length * (width + gap) - gap;
      canvas.height = height;
      const context = canvas.getContext('2d')!;
      for (const [index, source] of sources.entries()) {
        const image = new Image();
        image.src = `data:image/png;base64,${source}`;
        await image.decode();
        context.save();
        context.beginPath();
        context.roundRect(index * (width + gap), 0, width, height, corner);
        context.clip();
        context.drawImage(image, index * (width + gap), 0);
        context.strokeStyle = edge;
        context.lineWidth = 6;
        context.stroke();
        context.restore();
      }
      return canvas.toDataURL('image/webp', 0.86);
    },
    {
      sources: screens.map((screen) => screen.toString('base64')),
      width: PHONE.width * PIXELS,
      height: PHONE.height * PIXELS,
      gap: 32 * PIXELS,
      corner: 28 * PIXELS,
      edge: '#9DB6CC',
    },
  );
  return Buffer.from(data.slice(data.indexOf(',') + 1), 'base64');
}
