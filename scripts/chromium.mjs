// @ts-check
/** Finds the browser that plays the journeys; on Debian, as root, installs it when it is missing. */
import { accessSync, constants, existsSync } from 'node:fs';
import { delimiter, join } from 'node:path';
import { PlainProblem, run } from './project.mjs';

const NAMES = [
  'chromium',
  'chromium-browser',
  'google-chrome',
  'google-chrome-stable',
  'chrome',
  'chrome.exe',
  'msedge.exe',
];
const MAC = '/Applications/Google Chrome.app/Contents/MacOS/Google Chrome';
/** Their folders on Windows, none of which is in its PATH. */
const WINDOWS = ['Google/Chrome/Application', 'Chromium/Application', 'Microsoft/Edge/Application'].flatMap((folder) =>
  ['ProgramFiles', 'ProgramFiles(x86)', 'LocalAppData'].map((place) => join(process.env[place] ?? '/', folder)),
);

/** @param {string} path */
function canRun(path) {
  try {
    accessSync(path, constants.X_OK);
    return true;
  } catch {
    return false;
  }
}

/** @returns {string | undefined} */
function findChromium() {
  if (process.env.CHROMIUM) return process.env.CHROMIUM;
  const folders = [...(process.env.PATH ?? '').split(delimiter), ...WINDOWS];
  const places = folders.flatMap((folder) => NAMES.map((name) => join(folder, name)));
  return [...places, MAC].find(canRun);
}

/** @returns {Promise<string>} the browser's full path */
export async function chromium() {
  const found = findChromium();
  if (found) return found;
  if (existsSync('/etc/debian_version') && process.getuid?.() === 0) {
    console.log('Installing Chromium…');
    await run('apt-get', ['update'], { env: process.env });
    await run('apt-get', ['install', '-y', '--no-install-recommends', 'chromium', 'fonts-liberation'], {
      env: { ...process.env, DEBIAN_FRONTEND: 'noninteractive' },
    });
    const installed = findChromium();
    if (installed) return installed;
  }
  throw new PlainProblem(
    'The journeys need Chromium or Chrome: install it (on Debian or Ubuntu "sudo apt install chromium"), or set CHROMIUM to its full path, and try again.',
  );
}
