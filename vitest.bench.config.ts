/** Speed figures: one at a time, so that nothing else disturbs them. */
import { defineConfig } from 'vitest/config';
import modules from './vitest.config.ts';

export default defineConfig({
  resolve: modules.resolve ?? {},
  test: {
    include: ['tests/bench/figures.ts'],
    globalSetup: 'tests/serve.ts',
    testTimeout: 600_000,
    fileParallelism: false,
  },
});
