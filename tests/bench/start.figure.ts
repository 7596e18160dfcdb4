/** From opening the app to the first stop that can be tapped, on a slow phone that has the app, against an empty page. */
import { cpSync, existsSync, mkdirSync, symlinkSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { chromium } from 'playwright-core';
import { inject } from 'vitest';
import { chromium as findChromium } from '../../scripts/chromium.mjs';
import { inProject } from '../../scripts/project.mjs';
import { exportApp, serveWeb } from '../../scripts/web.mjs';
import { SMALL_PHONE } from '../browser';
import { startAsNewLearner } from '../learner';
import type { Figure } from './figures';
import { median } from './median';
import { FIRST_STOP, FIRST_VISITS, LOOK_AT_THE_MAP_MS, openingTime } from './opening-time';

const RUNS = 7;

export async function figure(): Promise<Figure> {
  const emptyPage = await serveWeb(0, await buildEmptyPage());
  const browser = await chromium.launch({ executablePath: await findChromium(), args: ['--disable-gpu'] });
  try {
    // One phone opens both pages, so the empty page is measured with the same browser storage and
    // screen as the app.
    const phone = await browser.newContext({ baseURL: inject('address'), viewport: SMALL_PHONE });
    const page = await phone.newPage();
    await startAsNewLearner(page, 3);
    await page.getByRole('button', { name: /, recomendado$/ }).waitFor();
    // The learner stays in the phone's storage, so the measured visits to "/" find one who is past
    // the start.
    await page.close();

    const times = { app: [] as number[], empty: [] as number[] };
    // Runs from -2 to 6: two visits to each page that only prepare the browser and stay for five
    // seconds, then seven that count and close at once. App and empty page take turns, so that a
    // change in the machine's speed touches both.
    for (let run = -FIRST_VISITS; run < RUNS; run += 1) {
      const stay = run < 0 ? LOOK_AT_THE_MAP_MS : 0;
      const app = await openingTime(phone, '/', FIRST_STOP, stay);
      const empty = await openingTime(phone, emptyPage.address, '[data-testid=text]', stay);
      if (run < 0) continue;
      times.app.push(app);
      times.empty.push(empty);
    }
    // With seven times each, the median is the fourth in order. An app time of 1,800 ms against
    // 1,000 ms gives 1.8, which is still within the limit.
    return {
      name: 'from opening the app to the first stop that can be tapped, against an empty page',
      ratio: median(times.app) / median(times.empty),
      most: 2,
    };
  } finally {
    await browser.close();
    emptyPage.close();
  }
}

/** Builds a project of its own that shares the app's settings, packages and theme. Returns the folder to serve. */
async function buildEmptyPage(): Promise<string> {
  const project = inProject('.cache', 'bench', 'empty-page');
  const routes = 'tests/bench/empty-page';
  const shared = [
    'package.json',
    'app.json',
    'android.config.cjs',
    'babel.config.cjs',
    'metro.config.cjs',
    'src/theme.css',
  ];
  mkdirSync(project, { recursive: true });
  for (const name of shared) cpSync(inProject(name), join(project, name));
  // The routes land in src/routes and the theme in src, so the layout's import of "../theme.css"
  // finds the copy there.
  cpSync(inProject(routes), join(project, 'src', 'routes'), { recursive: true });
  writeFileSync(join(project, 'index.ts'), "import 'expo-router/entry';\n");
  for (const name of ['node_modules', 'assets']) {
    // Links the big folders instead of copying them. The project folder outlives a run, and making
    // a link that is already there would throw. The type "junction" matters on Windows only, where
    // it needs no special rights.
    if (!existsSync(join(project, name))) symlinkSync(inProject(name), join(project, name), 'junction');
  }
  const folder = join(project, 'dist');
  await exportApp('web', folder, [...shared, routes, 'package-lock.json', 'scripts/web.mjs'], project);
  return folder;
}
