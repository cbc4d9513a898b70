module.exports = (api) => {
  api.cache.using(() => process.env.NODE_ENV);
  return {
    presets: ['babel-preset-expo'],
    // Jest runs without a loader for parts that come in lazily
    env: { test: { plugins: ['dynamic-import-node'] } },
  };
};
