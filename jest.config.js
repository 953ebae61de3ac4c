// A time zone west of Greenwich, like that of the app's users.
process.env.TZ = 'America/Sao_Paulo';

// Tests must never ask the real services.
for (const name of Object.keys(process.env)) if (name.startsWith('EXPO_PUBLIC_')) delete process.env[name];

const preset = require('jest-expo/jest-preset');

// These packages ship modules that Jest can't read as they are.
const UNTRANSPILED = 'hono|@hono|@noble|@sentry|@brazilian-utils|react-native-toast-message';
const [ignored, ...others] = preset.transformIgnorePatterns;

// The React Compiler changes the code of the bundles, so the tests run its output too.
const [babelJest, babelOptions] = preset.transform['\\.[jt]sx?$'];
const compiled = [babelJest, { ...babelOptions, caller: { ...babelOptions.caller, supportsReactCompiler: true } }];

module.exports = {
  ...preset,
  testMatch: ['<rootDir>/{src,backend}/**/*.test.{ts,tsx}'],
  setupFiles: [...(preset.setupFiles ?? []), '<rootDir>/test/nativeModules.ts'],
  setupFilesAfterEnv: ['<rootDir>/test/timers.ts', '<rootDir>/test/setup.ts'],
  moduleNameMapper: { ...preset.moduleNameMapper, '^@/(.*)$': '<rootDir>/src/$1', '^@test/(.*)$': '<rootDir>/test/$1' },
  // This only ends a test that is stuck.
  testTimeout: 120_000,
  // A large worker takes longer to end than Jest waits.
  workerIdleMemoryLimit: '500MB',
  workerGracefulExitTimeout: 10_000,
  transform: { ...preset.transform, '\\.[jt]sx?$': compiled },
  transformIgnorePatterns: [ignored.replace('(.pnpm|', `(.pnpm|${UNTRANSPILED}|`), ...others],
};
