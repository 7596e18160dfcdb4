// @ts-check
/** npm run family: the app in a browser, beside a family service that forgets everything when it ends. */
import { readFileSync } from 'node:fs';
import { installPackages } from './install.mjs';
import { inProject, runScript } from './project.mjs';
import { buildWeb, serveWeb } from './web.mjs';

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
  const app = readFileSync(inProject('dist', 'index.html'), 'utf8').replace(
    '<head>',
    '<head><script>globalThis.vamopimuFamily = location.origin</script>',
  );

  const { address } = await serveWeb(Number(process.env.PORT) || 8080, undefined, async (request, response) => {
    if (await answer(request, response)) return true;
    if (!request.headers.accept?.includes('text/html')) return false;
    response.writeHead(200, { 'Content-Type': 'text/html; charset=utf-8' }).end(app);
    return true;
  });
  console.log(`The child is at ${address}\nThe family is at ${address}${module.FAMILY_PAGE}`);
});
