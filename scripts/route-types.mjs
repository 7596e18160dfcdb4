// @ts-check
/** Writes the types of the app's routes, so that a link to a page that does not exist is a type error. */
import { mkdirSync } from 'node:fs';
import { inProject, run } from './project.mjs';

export async function writeRouteTypes() {
  const folder = inProject('.expo', 'types');
  mkdirSync(folder, { recursive: true });
  const program = `require('@expo/router-server/build/typed-routes').regenerateDeclarations(${JSON.stringify(folder)}, { root: 'src/routes' })`;
  const { ok, output } = await run(process.execPath, ['-e', program], {
    env: { ...process.env, EXPO_ROUTER_APP_ROOT: inProject('src', 'routes') },
  });
  if (!ok) throw new Error(output);
}
