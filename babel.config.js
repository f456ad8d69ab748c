module.exports = (api) => {
  api.cache(true);
  return {
    presets: ['babel-preset-expo'],
    // Metro understands `import()` by itself, Jest doesn't.
    env: { test: { plugins: ['@babel/plugin-transform-dynamic-import'] } },
  };
};
