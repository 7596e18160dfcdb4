// @ts-check
/** npm start: everything from a fresh copy of the project to the app in a browser. */
import { installPackages } from './install.mjs';
import { runScript } from './project.mjs';
import { buildWeb, serveWeb } from './web.mjs';

runScript(async () => {
  await installPackages();
  await buildWeb();
  const { address, close } = await serveWeb(Number(process.env.PORT) || 8080);
  console.log(`VamoPimu is at ${address}`);
  for (const signal of /** @type {const} */ (['SIGINT', 'SIGTERM'])) process.once(signal, close);
});
