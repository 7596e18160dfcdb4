/** Serves the built web app to the journeys. WEB_FOLDER names another build than the usual one. */
import type { TestProject } from 'vitest/node';
import { serveWeb } from '../scripts/web.mjs';

declare module 'vitest' {
  export interface ProvidedContext {
    address: string;
  }
}

export default async function serve(project: TestProject) {
  const { address, close } = await serveWeb(0, process.env.WEB_FOLDER);
  project.provide('address', address);
  return close;
}
