/** From opening the app to the first stop that can be tapped: after a year of practice, against a new learner. */
import { chromium } from 'playwright-core';
import { inject } from 'vitest';
import type { StudentState } from '@/learning/learner/student-state';
import { chromium as findChromium } from '../../scripts/chromium.mjs';
import { SMALL_PHONE } from '../browser';
import { bringLearner } from '../kept-database';
import { startAsNewLearner } from '../learner';
import type { Figure } from './figures';
import { median } from './median';
import { FIRST_STOP, FIRST_VISITS, LOOK_AT_THE_MAP_MS, openingTime } from './opening-time';
import { FINISHED_SESSIONS, learnerAfterAYear } from './year';

const RUNS = 7;

export async function figure(): Promise<Figure> {
  const browser = await chromium.launch({ executablePath: await findChromium(), args: ['--disable-gpu'] });
  try {
    // Each learner gets a context of their own, as they would otherwise share one storage.
    const newPhone = () => browser.newContext({ baseURL: inject('address'), viewport: SMALL_PHONE });
    const beginner = await newPhone();
    const page = await beginner.newPage();
    await startAsNewLearner(page, 3);
    // The page may close only once the map stands with its recommended stop, which openingTime
    // will look for as well.
    await page.locator(FIRST_STOP).waitFor();
    await page.close();
    const practised = await newPhone();
    // The year of practice has to be in place before the first visit, which already opens the map
    // with it.
    await bringLearner(practised, practisedLearner());

    const times = { beginner: [] as number[], practised: [] as number[] };
    // Two rounds warm up both phones, and the seven from 0 on are counted. Both open the app
    // within each round, so a busy machine does not weigh on one learner alone.
    for (let run = -FIRST_VISITS; run < RUNS; run += 1) {
      const stay = run < 0 ? LOOK_AT_THE_MAP_MS : 0;
      const short = await openingTime(beginner, '/', FIRST_STOP, stay);
      const long = await openingTime(practised, '/', FIRST_STOP, stay);
      if (run < 0) continue;
      times.beginner.push(short);
      times.practised.push(long);
    }
    // The limit is tight: if a beginner waits 1,000 ms, the practised learner may wait 1,200 ms.
    return {
      name: `opening the app after ${FINISHED_SESSIONS} practices, against none`,
      ratio: median(times.practised) / median(times.beginner),
      most: 1.2,
    };
  } finally {
    await browser.close();
  }
}

/** The map has already shown what the last practice brought: it opens at the recommended stop. */
function practisedLearner(): StudentState {
  const learner = learnerAfterAYear();
  const profile = { ...learner.profile, name: 'Lía' };
  // Takes pendingCompletion out by leaving it behind: the rest of the learning path goes into a
  // new object, and the learner from learnerAfterAYear stays unchanged.
  const { pendingCompletion: _shown, ...learningPath } = learner.learningPath;
  return { ...learner, learningPath, profile, onboarded: true, activeGrade: 3 };
}
