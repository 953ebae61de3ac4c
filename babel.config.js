module.exports = (api) => {
  api.cache(true);
  return {
    presets: ['babel-preset-expo'],
    // Jest has no modules of its own that it could load later.
    env: { test: { plugins: ['@babel/plugin-transform-dynamic-import'] } },
  };
};
