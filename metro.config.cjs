const { getDefaultConfig } = require('expo/metro-config');
const { withUniwindConfig } = require('uniwind/metro');

const config = getDefaultConfig(__dirname);
config.resolver.assetExts.push('wasm');

// The address stands in the scripts: those made for another one are of no use.
const { EXPO_PUBLIC_FAMILY_URL: familyService } = process.env;
if (familyService) config.cacheVersion = `${config.cacheVersion} ${familyService}`;

// A module runs when something in it is first used: the first screen does not wait for those after it.
const { getTransformOptions } = config.transformer;
config.transformer.getTransformOptions = async (...request) => {
  const options = await getTransformOptions(...request);
  return { ...options, transform: { ...options.transform, inlineRequires: true } };
};

// One spacing step is 3.5 dp: the whole app is laid out on a root size of 14.
module.exports = withUniwindConfig(config, {
  cssEntryFile: './src/theme.css',
  dtsFile: './node_modules/.uniwind-types.d.ts',
  polyfills: { rem: 14 },
});
