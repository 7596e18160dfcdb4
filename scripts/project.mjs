// @ts-check
/** What every script needs: the project's folder, running a program, and ending in one plain sentence when something is wrong. */
import { spawn } from 'node:child_process';
import { createHash } from 'node:crypto';
import { existsSync, mkdirSync, readdirSync, readFileSync, statSync, writeFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { fileURLToPath } from 'node:url';

export const root = join(dirname(fileURLToPath(import.meta.url)), '..');
/** @param {string[]} parts */
export const inProject = (...parts) => join(root, ...parts);

/** The tools build quietly, offline and without reports. */
export const quietly = {
  ...process.env,
  CI: '1',
  EXPO_OFFLINE: '1',
  EXPO_NO_TELEMETRY: '1',
};

/** A problem that the person at the keyboard can solve; its message says how. */
export class PlainProblem extends Error {}

/** Runs a script's main function; any problem ends it with one plain sentence and exit code 1.
 * @param {() => Promise<unknown>} main */
export function runScript(main) {
  main().catch((error) => {
    const { message } = error instanceof PlainProblem ? error : plainProblem(error?.stack ?? String(error), '');
    console.error(message);
    process.exit(1);
  });
}

const KNOWN_PROBLEMS = /** @type {const} */ ([
  [/ENOSPC|no space left/i, 'The disk is full. Free some space and try again.'],
  [/EACCES|EPERM/, 'This folder cannot be written to. Move the project to a folder of your own and try again.'],
]);

/** What a program's output tells the person to do; otherwise its last lines and the given sentence.
 * @param {string} output @param {string} otherwise */
export function plainProblem(output, otherwise) {
  const known = KNOWN_PROBLEMS.find(([sign]) => sign.test(output))?.[1];
  return new PlainProblem(known ?? `${output.trim().split('\n').slice(-30).join('\n')}\n${otherwise}`.trim());
}

/** Runs a program to its end, or until it prints what makes going on useless, and keeps what it printed.
 * @param {string} program @param {string[]} words
 * @param {{ cwd?: string, env?: NodeJS.ProcessEnv, hopeless?: RegExp }} [options]
 * @returns {Promise<{ ok: boolean, output: string }>} */
export function run(program, words, { cwd = root, env = quietly, hopeless } = {}) {
  return new Promise((resolve) => {
    const child = spawn(program, words, {
      cwd,
      env,
      stdio: ['ignore', 'pipe', 'pipe'],
    });
    let output = '';
    const keep = (/** @type {Buffer} */ text) => {
      output += text;
      if (hopeless?.test(String(text))) child.kill();
    };
    child.stdout.on('data', keep);
    child.stderr.on('data', keep);
    child.on('error', (error) => resolve({ ok: false, output: `${output}${error.message}` }));
    child.on('close', (code) => resolve({ ok: code === 0, output }));
  });
}

/** The script behind a package's first program, for Node to run. Those in .bin want a shell on Windows, which breaks words at spaces.
 * @param {string} name */
export function packageScript(name) {
  const folder = inProject('node_modules', name);
  const { bin } = JSON.parse(readFileSync(join(folder, 'package.json'), 'utf8'));
  return join(folder, `${Object.values(bin)[0]}`);
}

/** Runs the program that a package brings. @param {string} name @param {string[]} words @param {{ cwd?: string, env?: NodeJS.ProcessEnv }} [options] */
export const runPackage = (name, words, options) => run(process.execPath, [packageScript(name), ...words], options);

/** A short text that changes whenever one of these files or folders does. @param {string[]} paths */
export function fingerprint(paths) {
  const hash = createHash('sha1').update(process.version);
  /** @param {string} path */
  const add = (path) => {
    if (!existsSync(path)) return;
    if (statSync(path).isDirectory()) {
      for (const name of readdirSync(path).sort()) add(join(path, name));
    } else if (!/\.test\.tsx?$/.test(path)) hash.update(path.slice(root.length)).update(readFileSync(path));
  };
  for (const path of paths) add(inProject(path));
  return hash.digest('hex');
}

/** Remembers, in a small file, for which fingerprint a piece of work was done. @param {string} file */
export const stamp = (file) => ({
  matches: (/** @type {string} */ print) => existsSync(file) && readFileSync(file, 'utf8') === print,
  set(/** @type {string} */ print) {
    mkdirSync(dirname(file), { recursive: true });
    writeFileSync(file, print);
  },
});
