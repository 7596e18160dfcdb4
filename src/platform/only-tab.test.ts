/*
 * Lets three tabs open at once without locks and checks that a single `becomeOnlyTab` resolves.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { becomeOnlyTab } from './only-tab';

afterEach(() => vi.unstubAllGlobals());

// The wait of 300 ms outlasts `ANSWER_MS` of 200, so a second tab getting past would be counted.
test('without locks, the newest of the tabs that open at the same moment goes on alone', async () => {
  const listens = { addEventListener() {} };
  vi.stubGlobal('navigator', {});
  vi.stubGlobal('window', listens);
  vi.stubGlobal('document', listens);
  const opened: number[] = [];
  const tabs = [0, 1, 2].map((tab) => becomeOnlyTab('learners', async () => {}).then(() => opened.push(tab)));
  await Promise.race(tabs);
  await new Promise((resolve) => setTimeout(resolve, 300));
  expect(opened).toHaveLength(1);
});
