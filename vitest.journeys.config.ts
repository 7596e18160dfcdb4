/** Journeys: a real browser plays the production web build as a child would. */
import { defineConfig } from 'vitest/config';
import modules from './vitest.config.ts';

export default defineConfig({
  resolve: modules.resolve ?? {},
  test: {
    include: ['tests/**/*.journey.ts'],
    globalSetup: 'tests/serve.ts',
    testTimeout: 180_000,
    hookTimeout: 60_000,
    maxWorkers: 4,
  },
});
