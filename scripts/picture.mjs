// @ts-check
/** npm run picture: the picture at the top of the README, taken from the built app. */
import { installPackages } from './install.mjs';
import { inProject, runScript } from './project.mjs';
import { appAfter, buildWeb, serveWeb } from './web.mjs';

runScript(async () => {
  await installPackages();
  const { runnerImport } = await import('vite');
  await buildWeb();
  /** @type {{ module: typeof import('../art/readme-picture') }} */
  const { module } = await runnerImport(inProject('art', 'readme-picture.ts'), { logLevel: 'error' });
  const { address, close } = await serveWeb(0, undefined, appAfter("globalThis.vamopimuFamily = ''"));
  await module.takePicture(address);
  close();
});
