// @ts-check
/** npm run dev: the app with hot reload, in the browser and, by QR code, on a phone in the same network. */
import { spawn } from 'node:child_process';
import { installPackages } from './install.mjs';
import { packageScript, runScript } from './project.mjs';
import { writeRouteTypes } from './route-types.mjs';

runScript(async () => {
  await installPackages();
  await writeRouteTypes();
  const expo = spawn(process.execPath, [packageScript('expo'), 'start', ...process.argv.slice(2)], {
    stdio: 'inherit',
    env: { ...process.env, EXPO_NO_TELEMETRY: '1', EXPO_NO_TYPESCRIPT_SETUP: '1' },
  });
  process.on('SIGINT', () => {}); // the server ends itself
  expo.on('close', (code) => process.exit(code ?? 0));
});
