/** Runs one of the TypeScript modules of this folder: `node art/run.mjs render [part of a file name]`. */
import { fileURLToPath } from 'node:url';
import { runnerImport } from 'vite';

const name = process.argv[2] ?? 'render';
const { module } = await runnerImport(fileURLToPath(new URL(`./${name}.ts`, import.meta.url)), { logLevel: 'error' });
await module.main(process.argv.slice(3));
