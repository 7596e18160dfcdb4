// @ts-check
/** Installs the packages that are missing or out of date; does nothing when all are there. */
import { existsSync, readFileSync } from 'node:fs';
import { fingerprint, inProject, PlainProblem, plainProblem, run, stamp } from './project.mjs';

const OLDEST_NODE = [20, 19];

function checkNode() {
  const [major = 0, minor = 0] = process.versions.node.split('.').map(Number);
  const [oldestMajor = 0, oldestMinor = 0] = OLDEST_NODE;
  if (major > oldestMajor || (major === oldestMajor && minor >= oldestMinor)) return;
  throw new PlainProblem(
    `VamoPimu needs Node.js ${OLDEST_NODE.join('.')} or newer, and this is ${process.versions.node}: get the current version from nodejs.org and try again.`,
  );
}

function packagesAreThere() {
  const installed = inProject('node_modules', '.package-lock.json');
  if (!existsSync(installed)) return false;
  const { packages } = JSON.parse(readFileSync(installed, 'utf8'));
  return Object.keys(packages).every((path) => existsSync(inProject(path, 'package.json')));
}

export async function installPackages() {
  checkNode();
  const done = stamp(inProject('node_modules', '.installed'));
  const wanted = fingerprint(['package.json', 'package-lock.json']);
  if (done.matches(wanted) && packagesAreThere()) return;
  console.log('Installing what the app is built with (a few minutes the first time)…');
  // On Windows npm is a script for the shell.
  const [npm, ...first] = process.platform === 'win32' ? ['cmd', '/c', 'npm'] : ['npm'];
  // On a full disk npm only warns, goes on for minutes and reports success.
  const { ok, output } = await run(npm, [...first, 'install', '--no-audit', '--no-fund'], {
    env: process.env,
    hopeless: /ENOSPC/,
  });
  if (!ok || !packagesAreThere()) {
    throw plainProblem(output, 'The packages could not be installed. Check the internet connection and try again.');
  }
  done.set(fingerprint(['package.json', 'package-lock.json']));
}
