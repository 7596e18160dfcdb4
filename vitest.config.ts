/** Module tests: every NAME.test.ts beside its module, in plain Node. Journeys in a browser live in tests/. */
import { fileURLToPath } from 'node:url';
import { defineConfig } from 'vitest/config';

const at = (path: string) => fileURLToPath(new URL(path, import.meta.url));

export default defineConfig({
  resolve: {
    alias: [
      { find: '@assets', replacement: at('./assets') },
      { find: '@', replacement: at('./src') },
    ],
  },
  test: {
    include: ['{art,scripts,src}/**/*.test.ts'],
    environment: 'node',
    testTimeout: 60_000,
    // Nothing is drawn in Node: what a test loads of the screens comes without their toolkits.
    alias: [
      { find: /^(?:react-native|lucide-react-native|uniwind)(?:[-/].*)?$/, replacement: at('./tests/no-views.ts') },
      { find: /^expo-(?!router)[a-z-]+(?:\/.*)?$/, replacement: at('./tests/no-views.ts') },
    ],
  },
});
