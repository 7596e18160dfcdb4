// @ts-check
/** Builds the app's scripts as an Android phone gets them, when something has changed since the last time. */
import { readdirSync } from 'node:fs';
import { join } from 'node:path';
import { inProject, run } from './project.mjs';
import { APP_SOURCES, exportApp } from './web.mjs';

const COMPILERS = /** @type {Partial<Record<NodeJS.Platform, string>>} */ ({
  linux: 'linux64-bin/hermesc',
  darwin: 'osx-bin/hermesc',
  win32: 'win64-bin/hermesc.exe',
});

/** @returns {Promise<string>} the file that holds all scripts */
export async function buildPhone() {
  const folder = inProject('.cache', 'phone');
  await exportApp('android', folder, APP_SOURCES);
  const scripts = join(folder, '_expo', 'static', 'js', 'android');
  const bundle = readdirSync(scripts).find((name) => name.endsWith('.js'));
  if (!bundle) throw new Error(`There are no scripts in ${scripts}`);
  return join(scripts, bundle);
}

/** Whether the phone's script engine understands every line, and what it says otherwise. @param {string} bundle */
export function compileForPhone(bundle) {
  const compiler = inProject('node_modules', 'hermes-compiler', 'hermesc', COMPILERS[process.platform] ?? 'hermesc');
  return run(compiler, ['-O0', '-w', '-emit-binary', '-out', `${bundle}.hbc`, bundle]);
}
