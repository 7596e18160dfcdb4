const { getDefaultConfig } = require('expo/metro-config');
const { withUniwindConfig } = require('uniwind/metro');

const config = getDefaultConfig(__dirname);
config.resolver.assetExts.push('wasm');

// One spacing step is 3.5 dp: the whole app is laid out on a root size of 14.
module.exports = withUniwindConfig(config, {
  cssEntryFile: './src/theme.css',
  dtsFile: './node_modules/.uniwind-types.d.ts',
  polyfills: { rem: 14 },
});
