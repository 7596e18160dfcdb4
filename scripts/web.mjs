// @ts-check
/** Builds the app for production, when something has changed since the last time, and serves the web app. */
import { readFileSync, renameSync, rmSync } from 'node:fs';
import { createServer } from 'node:http';
import { join } from 'node:path';
import { fingerprint, inProject, plainProblem, quietly, root, runPackage, stamp } from './project.mjs';

export const APP_SOURCES = [
  'index.ts',
  'src',
  'assets',
  'public',
  'app.json',
  '.env',
  'package-lock.json',
  'babel.config.cjs',
  'metro.config.cjs',
  'scripts/project.mjs',
  'scripts/web.mjs',
];

const webFolder = inProject('dist');

export const buildWeb = () => exportApp('web', webFolder, APP_SOURCES);

/** The web app leaves out what it never uses. A phone's would lose every colour that one can see through with it. */
const options = {
  web: { words: [], env: { ...quietly, EXPO_UNSTABLE_METRO_OPTIMIZE_GRAPH: '1', EXPO_UNSTABLE_TREE_SHAKING: '1' } },
  android: { words: ['--no-bytecode'], env: quietly },
};

/** Exports a project into a folder, unless its sources are those of the last time.
 * @param {keyof typeof options} platform @param {string} folder @param {string[]} sources @param {string} [project] */
export async function exportApp(platform, folder, sources, project = root) {
  const done = stamp(join(folder, '.built'));
  const wanted = `${fingerprint(sources)} ${process.env.EXPO_PUBLIC_FAMILY_URL ?? ''}`.trim();
  if (done.matches(wanted)) return;
  const { words, env } = options[platform];
  const fresh = join(project, '.cache', `new-${platform}`);
  rmSync(fresh, { recursive: true, force: true });
  const { ok, output } = await runPackage('expo', ['export', '-p', platform, '--output-dir', fresh, ...words], {
    cwd: project,
    env: { ...env, NODE_ENV: 'production' }, // also where a test asks for it
  });
  if (!ok) throw plainProblem(output, 'The app could not be built: the lines above say where.');
  rmSync(folder, { recursive: true, force: true });
  renameSync(fresh, folder);
  done.set(wanted);
}

/** @typedef {(request: import('node:http').IncomingMessage, response: import('node:http').ServerResponse) => Promise<boolean>} Answer */

/** Gives every address in the app its page, on which this script runs before the app.
 * @param {string} script @param {string} [folder] @returns {Answer} */
export function appAfter(script, folder = webFolder) {
  const page = readFileSync(join(folder, 'index.html'), 'utf8').replace('<head>', `<head><script>${script}</script>`);
  return async ({ url = '' }, response) => {
    const isFile = /^[^?]*\./.test(url);
    if (!isFile) response.writeHead(200, { 'Content-Type': 'text/html; charset=utf-8' }).end(page);
    return !isFile;
  };
}

/** Serves a built web app on the first free port from this one on (0: any). Links into the app survive a reload.
 * What `others` answers, and says so, is not asked of the app.
 * @param {number} firstPort @param {string} [folder] @param {Answer} [others]
 * @returns {Promise<{ address: string, close: () => void }>} */
export async function serveWeb(firstPort, folder = webFolder, others = async () => false) {
  const { default: sirv } = await import('sirv');
  const files = sirv(folder, {
    single: true,
    etag: true,
    // What bears a fingerprint in its name never changes: the browser may use it without asking, also without a network.
    setHeaders(response, path) {
      if (/[.-][0-9a-f]{32}\./.test(path)) response.setHeader('Cache-Control', 'public, max-age=31536000, immutable');
    },
  });
  const server = createServer(async (request, response) => {
    if (!(await others(request, response))) files(request, response);
  });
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
