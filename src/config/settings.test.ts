import { globSync, readFileSync } from 'node:fs';

import { isForRelease } from '../../scripts/expo';

const configure = jest.requireActual<(given: { config: object }) => object>('../../app.config.js');

const listed = [...readFileSync('.env.example', 'utf8').matchAll(/^#(\w+)=( # \[release\])?$/gm)].map(
  ([, name, needed]) => ({ name: name!, isNeeded: Boolean(needed) }),
);
const needed = listed.filter(({ isNeeded }) => isNeeded).map(({ name }) => name);

/** Set by the machine, or by one of the project's scripts for another script. */
const NO_SETTINGS = [
  'CI',
  'TZ',
  'PATH',
  'TMPDIR',
  'WEB_BUILD',
  'SLOWDOWN',
  'BENCH_FLOOR',
  'REACT_NATIVE_PACKAGER_HOSTNAME',
];

/** The settings that a source text reads: `process.env.NAME` and `const { NAME, OTHER: name } = process.env`. */
const readBy = (text: string) => [
  ...[...text.matchAll(/process\.env\.([A-Z]\w+)/g)].map(([, name]) => name!),
  ...[...text.matchAll(/\{([^{}]+)\} = process\.env/g)].flatMap(([, names]) => names!.match(/[A-Z][A-Z\d_]+/g) ?? []),
];

const build = (settings: Record<string, string>) => {
  jest.replaceProperty(process, 'env', settings as NodeJS.ProcessEnv);
  return () => configure({ config: { plugins: [] } });
};

afterEach(() => jest.restoreAllMocks());

const sources = globSync(['{src,backend,scripts,bench,e2e}/**/*.{ts,tsx}', '*.config.{js,ts}'])
  .filter((file) => !/\.test\.tsx?$/.test(file))
  .map((file) => readFileSync(file, 'utf8'));

it('lists in .env.example what the code reads, and nothing else', () => {
  const read = sources.flatMap(readBy).filter((name) => !NO_SETTINGS.includes(name));
  expect(listed.map(({ name }) => name).sort()).toEqual([...new Set(read)].sort());
});

it('takes an empty setting for none, wherever one is read', () => {
  const read = sources.flatMap((text) => text.match(/process\.env\.(?!PATH)\w+\)?\s*(\?\?|[!=]== undefined).*/g) ?? []);
  expect(read).toEqual([]);
});

it('keeps all settings of a release from the builds that tests use', () => {
  const others = listed.map(({ name }) => name).filter((name) => !isForRelease(name));
  expect(others).toEqual(['PORT', 'BACKEND_PORT', 'LAG', 'NONE', 'CHROMIUM_PATH']);
});

it('stops a build for the real services that lacks what it needs, and names it', () => {
  const whole = Object.fromEntries(needed.map((name) => [name, 'https://exemplo.com.br']));
  expect(build(whole)).not.toThrow();
  for (const name of needed.filter((one) => one !== 'EXPO_PUBLIC_BASE_URL')) {
    expect(build({ ...whole, [name]: '' })).toThrow(name);
  }
});

it('lets the local back end stand in for what a build doesn’t name, but only if it has an address', () => {
  const EXPO_PUBLIC_BASE_URL = 'https://exemplo.com.br';
  expect(build({})).not.toThrow();
  expect(build({ EXPO_PUBLIC_BASE_URL, EXPO_PUBLIC_LOCAL_BACKEND: 'http://10.0.2.2:4000' })).not.toThrow();
  expect(build({ EXPO_PUBLIC_BASE_URL, EXPO_PUBLIC_LOCAL_BACKEND: '' })).toThrow('EXPO_PUBLIC_GATEWAY_URL');
});
