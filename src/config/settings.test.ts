import { globSync, readFileSync } from 'node:fs';

const configure = jest.requireActual<(given: { config: object }) => object>('../../app.config.js');

const listed = [...readFileSync('.env.example', 'utf8').matchAll(/^#(\w+)=( # \[release\])?$/gm)].map(
  ([, name, needed]) => ({ name: name!, isNeeded: Boolean(needed) }),
);
const needed = listed.filter(({ isNeeded }) => isNeeded).map(({ name }) => name);

/** Set by the machine, or by one of the project's scripts for another script. */
const NO_SETTINGS = ['CI', 'TZ', 'PATH', 'TMPDIR', 'WEB_BUILD', 'BENCH_FLOOR'];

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

it('lists in .env.example what the code reads, and nothing else', () => {
  const files = globSync(['{src,backend,scripts,bench,e2e}/**/*.{ts,tsx}', '*.config.{js,ts}']);
  const read = files
    .filter((file) => !/\.test\.tsx?$/.test(file))
    .flatMap((file) => readBy(readFileSync(file, 'utf8')))
    .filter((name) => !NO_SETTINGS.includes(name));
  expect(listed.map(({ name }) => name).sort()).toEqual([...new Set(read)].sort());
});

it('stops a build for the real services that lacks what it needs, and names it', () => {
  const whole = Object.fromEntries(needed.map((name) => [name, 'https://exemplo.com.br']));
  expect(build(whole)).not.toThrow();
  for (const name of needed.filter((one) => one !== 'EXPO_PUBLIC_BASE_URL')) {
    expect(build({ ...whole, [name]: '' })).toThrow(name);
  }
});

it('lets the local back end stand in for what a build doesn’t name', () => {
  expect(build({})).not.toThrow();
  const settings = {
    EXPO_PUBLIC_BASE_URL: 'https://exemplo.com.br',
    EXPO_PUBLIC_LOCAL_BACKEND: 'http://10.0.2.2:4000',
  };
  expect(build(settings)).not.toThrow();
});
