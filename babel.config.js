module.exports = (api) => {
  api.cache.using(() => process.env.NODE_ENV);
  return {
    // the build fails for a component that React Compiler cannot compile; by default it is skipped silently
    presets: [['babel-preset-expo', { 'react-compiler': { panicThreshold: 'all_errors' } }]],
    // Jest cannot run `import()` as it is
    env: { test: { plugins: ['dynamic-import-node'] } },
  };
};
