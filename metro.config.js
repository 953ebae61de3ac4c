const path = require('node:path');

const { getDefaultConfig } = require('expo/metro-config');

/**
 * With crash reports, their package marks the bundle of a phone, so that its source map is found. In browsers this isn't
 * done, because a page has one file for each screen.
 */
const markOnPhones = (root, { unstable_beforeAssetSerializationPlugins: marks, ...options }) =>
  getDefaultConfig(root, {
    ...options,
    unstable_beforeAssetSerializationPlugins: marks.map(
      (mark) => (bundle) => (bundle.graph.transformOptions.platform === 'web' ? bundle.premodules : mark(bundle)),
    ),
  });

const config = process.env.EXPO_PUBLIC_SENTRY_DSN
  ? require('@sentry/react-native/metro').getSentryExpoConfig(__dirname, {
      getDefaultConfig: markOnPhones,
      // These parts of the package are only for recordings and forms.
      includeWebReplay: false,
      includeWebFeedback: false,
      optionsFile: false,
    })
  : getDefaultConfig(__dirname);
const { resolveRequest } = config.resolver;
// Decoders of the PDF reader.
config.resolver.assetExts.push('wasm');

/** Files of packages that would only make the browser's first bundle larger. `npm start` keeps them, as it needs some. */
const UNUSED_IN_BROWSER = {
  // The app writes and reads its own addresses (src/navigation/linking.ts).
  '/@react-navigation/core/': ['./getStateFromPath.js', './getPathFromState.js', './validatePathConfig.js'],
  // Nothing makes an id out of a name.
  '/expo-modules-core/': ['./lib/sha1'],
  // Only a server and `npm start` read late imports like this.
  '/async-require/': ['./fetchThenEvalJs'],
};

const isUnused = (name, from) =>
  Object.entries(UNUSED_IN_BROWSER).some(([folder, names]) => from.includes(folder) && names.includes(name));

const BEGINNING = ['index.ts', 'src/register.ts'];
const FLOOR = { '@/open': 'src/register.ts', '@/App': 'bench/Floor.tsx' };

config.resolver.resolveRequest = (context, name, platform) => {
  const from = context.originModulePath;
  // The empty screen of `npm run bench` has the framework as it comes.
  const isLean = platform === 'web' && !context.dev && !process.env.BENCH_FLOOR;
  if (isLean && isUnused(name, from)) return { type: 'empty' };
  // `npm run bench` builds that screen instead of the app.
  if (process.env.BENCH_FLOOR && name.startsWith('@/') && BEGINNING.includes(path.relative(__dirname, from))) {
    return FLOOR[name] ? { type: 'sourceFile', filePath: path.join(__dirname, FLOOR[name]) } : { type: 'empty' };
  }
  return (resolveRequest ?? context.resolveRequest)(context, name, platform);
};

// `npm start` answers this computer only. If a page from elsewhere gives this computer a name of its own, it gets nothing.
// Android's emulators know the computer by the last two names.
const OWN_NAMES = /^(localhost|127\.0\.0\.1|10\.0\.[23]\.2)(:\d+)?$/;
if (process.env.REACT_NATIVE_PACKAGER_HOSTNAME === 'localhost') {
  config.server.enhanceMiddleware = (answer) => (request, response, next) =>
    OWN_NAMES.test(request.headers.host) ? answer(request, response, next) : response.writeHead(403).end();
}

module.exports = config;
