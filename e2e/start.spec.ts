import { test } from '@playwright/test';

import { measureStart } from '../bench/measure.ts';
import { BUILD, expect } from './journey.ts';

/** The size of the script of an empty screen on the same framework, in KB (gzip). `npm run bench` measures it. */
const EMPTY_SCREEN = 97;

test('a new person waits for no more script than the budget allows', async ({ browser }) => {
  const { scriptKB } = await measureStart(browser, BUILD, 'Começar');
  expect(scriptKB).toBeLessThan(1.5 * EMPTY_SCREEN);
});
