// @ts-check
/** npm run family: the app in a browser, beside a family service that forgets everything when it ends. */
import { installPackages } from './install.mjs';
import { inProject, runScript } from './project.mjs';
import { appAfter, buildWeb, serveWeb } from './web.mjs';

const alias = { '@': inProject('src') };

runScript(async () => {
  await installPackages();
  const { runnerImport } = await import('vite');
  await buildWeb();
  /** @type {{ module: typeof import('../tests/family-page') }} */
  const { module } = await runnerImport(inProject('tests', 'family-page.ts'), {
    logLevel: 'error',
    resolve: { alias },
  });
  const answer = module.familyServer();
  const app = appAfter('globalThis.vamopimuFamily = location.origin');
  const { address } = await serveWeb(
    Number(process.env.PORT) || 8080,
    undefined,
    async (request, response) => (await answer(request, response)) || app(request, response),
  );
  console.log(`The child is at ${address}\nThe family is at ${address}${module.FAMILY_PAGE}`);
});
