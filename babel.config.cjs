/**
 * A component that the React Compiler cannot read would be drawn whole at every tap, and nobody would know: here it stops the
 * build. Write it more plainly then, or begin it with 'use no memo'.
 */
const compiler = { panicThreshold: 'all_errors' };

module.exports = (api) => {
  api.cache(true);
  return { presets: [['babel-preset-expo', { 'react-compiler': compiler }]] };
};
