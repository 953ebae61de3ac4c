import { globSync, readFileSync } from 'node:fs';

import { EXPERIMENTS } from './experiments';

const LIST = 'src/config/experiments.ts';
const REPORT = 'src/analytics/amplitude/firstOpen.ts';

it('says which switches change nothing, so that nobody switches a partner off in vain', () => {
  const sources = globSync('src/**/*.{ts,tsx}').filter((file) => !/\.test\.tsx?$/.test(file));
  const readers = sources.filter((file) => ![LIST, REPORT].includes(file));
  const words = new Set(readers.flatMap((file) => readFileSync(file, 'utf8').match(/\w+/g) ?? []));

  const [, idle = ''] = readFileSync(LIST, 'utf8').split('// The app does the same whatever these say.');
  const fields = Object.keys(EXPERIMENTS);
  expect(fields.filter((field) => idle.includes(`\n  ${field}: `))).toEqual(
    fields.filter((field) => !words.has(field)),
  );
});
