// Worklet data has no use in a browser, and Reanimated would double the first bundle there.
const web = {
  presets: [['babel-preset-expo', { worklets: false, reanimated: false }]],
  plugins: [['react-native-worklets/plugin', { omitNativeOnlyData: true }]],
};

const phones = {
  presets: ['babel-preset-expo'],
  // Jest has no modules of its own that could be fetched later.
  env: { test: { plugins: ['@babel/plugin-transform-dynamic-import'] } },
};

module.exports = (api) => (api.caller((caller) => caller?.platform === 'web') ? web : phones);
