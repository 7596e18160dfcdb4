// @ts-check
/** Builds the web app for production, when something has changed since the last time, and serves it. */
import { renameSync, rmSync } from 'node:fs';
import { createServer } from 'node:http';
import { join } from 'node:path';
import { fingerprint, inProject, plainProblem, root, runPackage, stamp } from './project.mjs';

const SOURCES = [
  'index.ts',
  'src',
  'assets',
  'app.json',
  'package-lock.json',
  'babel.config.cjs',
  'metro.config.cjs',
  'scripts/project.mjs',
];

const webFolder = inProject('dist');

export const buildWeb = () => exportWeb(webFolder, SOURCES);

/** Exports a project as a web app into a folder, unless its sources are those of the last time.
 * @param {string} folder @param {string[]} sources @param {string} [project] */
export async function exportWeb(folder, sources, project = root) {
  const done = stamp(join(folder, '.built'));
  const wanted = fingerprint(sources);
  if (done.matches(wanted)) return;
  const fresh = join(project, '.cache', 'web');
  rmSync(fresh, { recursive: true, force: true });
  const { ok, output } = await runPackage('expo', ['export', '-p', 'web', '--output-dir', fresh], { cwd: project });
  if (!ok) throw plainProblem(output, 'The app could not be built: the lines above say where.');
  rmSync(folder, { recursive: true, force: true });
  renameSync(fresh, folder);
  done.set(wanted);
}

/** Serves a built web app on the first free port from this one on (0: any). Links into the app survive a reload.
 * @param {number} firstPort @param {string} [folder]
 * @returns {Promise<{ address: string, close: () => void }>} */
export async function serveWeb(firstPort, folder = webFolder) {
  const { default: sirv } = await import('sirv');
  const files = sirv(folder, { single: true, etag: true });
  const server = createServer((request, response) => files(request, response));
  const port = await new Promise((resolve, reject) => {
    let wanted = firstPort;
    server.on('error', (/** @type {NodeJS.ErrnoException} */ error) => {
      if (error.code !== 'EADDRINUSE' || wanted >= firstPort + 100) reject(error);
      else server.listen(++wanted);
    });
    server.on('listening', () => {
      const address = server.address();
      resolve(typeof address === 'object' && address ? address.port : wanted);
    });
    server.listen(wanted);
  });
  return {
    address: `http://localhost:${port}`,
    close() {
      server.close();
      server.closeAllConnections();
    },
  };
}
