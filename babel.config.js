module.exports = (api) => {
  api.cache.using(() => process.env.NODE_ENV);
  return {
    // a component that React Compiler cannot take is an error, not left out without a word
    presets: [['babel-preset-expo', { 'react-compiler': { panicThreshold: 'all_errors' } }]],
    // Jest runs without a loader for parts that come in lazily
    env: { test: { plugins: ['dynamic-import-node'] } },
  };
};
