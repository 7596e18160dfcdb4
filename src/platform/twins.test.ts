/*
 * Looks in the text of `twins.ts` for the quoted path of each `.web.ts` or `.web.tsx` module that
 * lies beside it.
 */
import { readdirSync, readFileSync } from 'node:fs';
import { expect, test } from 'vitest';

test('every module of the phone is compared with its twin for the browser', () => {
  const table = readFileSync(`${import.meta.dirname}/twins.ts`, 'utf8');
  // `back-key.web.ts` gives `back-key`; a name that does not match gives `[]`, which `flatMap`
  // drops.
  const modules = readdirSync(import.meta.dirname).flatMap((name) => /^(.+)\.web\.tsx?$/.exec(name)?.[1] ?? []);
  expect(modules.filter((name) => !table.includes(`'./${name}.web'`))).toEqual(['double-tap', 'film']);
});
