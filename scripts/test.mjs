// @ts-check
/**
 * npm test: types, lint, unused files and packages, module tests, journeys in a real browser and with a phone's
 * scripts, and the phone's native project.
 * Steps that do not need one another run side by side. The last line counts what passed and what failed.
 */
import { cpSync, existsSync, mkdirSync, readFileSync, rmSync, symlinkSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { chromium } from './chromium.mjs';
import { installPackages } from './install.mjs';
import { inProject, runPackage, runScript } from './project.mjs';
import { writeRouteTypes } from './route-types.mjs';
import { buildWeb } from './web.mjs';

/** @typedef {{ ok: boolean, output: string, passed?: number, failed?: number }} StepResult */

/** @param {unknown} error @returns {StepResult} */
const notDone = (error) => ({
  ok: false,
  output: error instanceof Error ? (error.stack ?? error.message) : String(error),
});

const count = { passed: 0, failed: 0 };

/** Runs one step, tells how it went, and counts it as one check, or as the tests that it played.
 * @param {string} name @param {() => Promise<StepResult>} work */
async function step(name, work) {
  const started = Date.now();
  const { ok, output, passed = ok ? 1 : 0, failed = ok ? 0 : 1 } = await work().catch(notDone);
  count.passed += passed;
  count.failed += ok ? failed : Math.max(failed, 1);
  const seconds = ((Date.now() - started) / 1000).toFixed(0);
  console.log(`${ok ? 'passed' : 'FAILED'}  ${name} (${passed} in ${seconds} s)`);
  if (!ok) console.log(output.trim().split('\n').slice(-200).join('\n'));
  return ok;
}

/** @param {string} config @param {Record<string, string>} [env] */
async function vitest(config, env = {}) {
  const report = inProject('.cache', `${config}.json`);
  rmSync(report, { force: true });
  const words = ['run', '--config', config, '--reporter=default', '--reporter=json', `--outputFile.json=${report}`];
  const { ok, output } = await runPackage('vitest', words, { env: { ...process.env, ...env } });
  if (!existsSync(report)) return { ok: false, output };
  const { numPassedTests, numFailedTests } = JSON.parse(readFileSync(report, 'utf8'));
  return { ok: ok && numPassedTests > 0, output, passed: numPassedTests, failed: numFailedTests };
}

/** What a package of a later version might undo in the native project's app, by file. */
const NATIVE_LINES = {
  'src/main/AndroidManifest.xml': [
    'android:fullBackupContent="@xml/backup_rules"',
    'android:dataExtractionRules="@xml/transfer_rules"',
    'android:supportsRtl="false"',
    '|navigation"',
    '"android.permission.USE_BIOMETRIC" tools:node="remove"',
  ],
  'src/main/res/values/styles.xml': [
    '<item name="android:forceDarkAllowed">false</item>',
    '<item name="android:useBoundsForWidth">false</item>',
  ],
  'src/main/res/xml/transfer_rules.xml': [
    'path="SQLite/vamopimu-student.db"',
    'SharedPreferencesNotificationsStore.xml"',
  ],
  'src/main/res/xml-v28/backup_rules.xml': ['path="SQLite/vamopimu-student.db" requireFlags="deviceToDeviceTransfer"'],
  '../gradle.properties': ['reactNativeArchitectures=armeabi-v7a,arm64-v8a\n', 'expo.useLegacyPackaging=true'],
  'build.gradle': ['versionCode 10230', 'BundleHermesCTask).configureEach { outputs.upToDateWhen { false } }'],
  'src/main/java/app/vamopimu/MainActivity.kt': [
    'splashScreen.clearOnExitAnimationListener()',
    'catch (error: IllegalArgumentException)',
  ],
  'src/main/java/app/vamopimu/MainApplication.kt': [
    'Thread.setDefaultUncaughtExceptionHandler',
    'addCustomFont("letters"',
    'dangerouslyForceOverride',
  ],
};

/** The native project is generated in a copy, so that nothing here changes. */
async function nativeProject() {
  const folder = inProject('.cache', 'native');
  rmSync(folder, { recursive: true, force: true });
  mkdirSync(folder, { recursive: true });
  const configs = ['android.config.cjs', 'babel.config.cjs', 'metro.config.cjs'];
  for (const name of ['package.json', 'index.ts', 'assets', ...configs]) {
    cpSync(inProject(name), join(folder, name), { recursive: true });
  }
  const app = readFileSync(inProject('app.json'), 'utf8').replace(/"version": ".*?"/, '"version": "1.2.30"');
  writeFileSync(join(folder, 'app.json'), app);
  symlinkSync(inProject('node_modules'), join(folder, 'node_modules'), 'junction');
  const { ok, output } = await runPackage('expo', ['prebuild', '-p', 'android', '--no-install'], { cwd: folder });
  if (!ok) return { ok, output };
  const missing = Object.entries(NATIVE_LINES).flatMap(([name, lines]) => {
    const text = readFileSync(join(folder, 'android', 'app', name), 'utf8');
    return lines.filter((line) => !text.includes(line)).map((line) => `${name} lacks ${line}`);
  });
  return { ok: missing.length === 0, output: missing.join('\n') };
}

runScript(async () => {
  await installPackages();
  const browser = chromium();
  browser.catch(() => {}); // told by the journeys
  await writeRouteTypes();
  await Promise.all([
    step('types', () => runPackage('typescript', ['--noEmit'])),
    step('lint', () => runPackage('@biomejs/biome', ['check', '--max-diagnostics=50', '.'])),
    step('files and packages in use', () => runPackage('knip', [])),
    step('module tests', () => vitest('vitest.config.ts')),
    step('web app', async () => {
      await buildWeb();
      return { ok: true, output: '' };
    }).then(async (built) => {
      if (!built) return;
      await step('journeys', async () => vitest('vitest.journeys.config.ts', { CHROMIUM: await browser }));
    }),
    step('native project', nativeProject),
  ]);
  console.log(`${count.passed} passed, ${count.failed} failed`);
  process.exit(count.failed > 0 ? 1 : 0);
});
