/** Serves the built web app to the journeys. WEB_FOLDER names another build than the usual one. */
import type { TestProject } from 'vitest/node';
import { appAfter, serveWeb } from '../scripts/web.mjs';

declare module 'vitest' {
  export interface ProvidedContext {
    address: string;
  }
}

export default async function serve(project: TestProject) {
  const folder = process.env.WEB_FOLDER;
  // The build may know the real family service: that one hears nothing of made-up children.
  const { address, close } = await serveWeb(0, folder, appAfter("globalThis.vamopimuFamily ??= ''", folder));
  project.provide('address', address);
  return close;
}
