// @ts-check
/**
 * npm run bench: the speed figures that the app must hold, each a ratio against a baseline measured in the same run.
 * A figure is a file tests/bench/NAME.figure.ts; it measures, and this prints.
 */
import { chromium } from './chromium.mjs';
import { installPackages } from './install.mjs';
import { runPackage, runScript } from './project.mjs';
import { buildWeb } from './web.mjs';

runScript(async () => {
  await installPackages();
  await buildWeb();
  const words = [
    'run',
    '--config',
    'vitest.bench.config.ts',
    '--reporter=./tests/bench/figures-reporter.ts',
    ...process.argv.slice(2),
  ];
  const { ok, output } = await runPackage('vitest', words, {
    env: { ...process.env, CHROMIUM: await chromium() },
  });
  console.log(output.trim());
  process.exit(ok ? 0 : 1);
});
