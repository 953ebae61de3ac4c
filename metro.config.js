const path = require('node:path');

const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);

// The app writes and reads its own addresses (src/navigation/linking.ts), so the navigation library's parsers would
// only make the browser's first bundle heavier.
const UNUSED_IN_BROWSER = ['./getStateFromPath.js', './getPathFromState.js', './validatePathConfig.js'];

config.resolver.resolveRequest = (context, name, platform) => {
  const from = context.originModulePath;
  if (platform === 'web' && UNUSED_IN_BROWSER.includes(name) && from.includes('/@react-navigation/core/')) {
    return { type: 'empty' };
  }
  // `npm run bench` builds its empty screen in the app's place.
  if (process.env.BENCH_FLOOR && name.startsWith('@/') && from === path.join(__dirname, 'index.ts')) {
    return name === '@/App'
      ? { type: 'sourceFile', filePath: path.join(__dirname, 'bench/Floor.tsx') }
      : { type: 'empty' };
  }
  return context.resolveRequest(context, name, platform);
};

module.exports = config;
