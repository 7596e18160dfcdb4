/** Journeys: a real browser plays the production web build as a child would. */
import { defineConfig } from 'vitest/config';

export default defineConfig({
  test: {
    include: ['tests/**/*.journey.ts'],
    globalSetup: 'tests/serve.ts',
    testTimeout: 180_000,
    hookTimeout: 60_000,
    maxWorkers: 4,
  },
});
