import { globSync, readFileSync } from 'node:fs';

const configure = jest.requireActual<(given: { config: object }) => object>('../../app.config.js');

/** All that the source reads, but for one that falls back to the asset host. */
const ADDRESSES = globSync('src/**/*.{ts,tsx}')
  .flatMap((file) => readFileSync(file, 'utf8').match(/EXPO_PUBLIC_\w+_(URL|PAGE|SITE)\b/g) ?? [])
  .filter((name) => name !== 'EXPO_PUBLIC_JUSTOS_CONDITIONS_URL');

const build = (settings: Record<string, string>) => {
  jest.replaceProperty(process, 'env', settings as NodeJS.ProcessEnv);
  return () => configure({ config: {} });
};

afterEach(() => jest.restoreAllMocks());

it('stops a build for the real services that lacks the address of one, and names it', () => {
  const whole = Object.fromEntries(ADDRESSES.map((name) => [name, 'https://exemplo.com.br']));
  expect(build(whole)).not.toThrow();
  for (const name of ADDRESSES.filter((one) => one !== 'EXPO_PUBLIC_BASE_URL')) {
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
