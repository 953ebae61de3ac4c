import { defineConfig } from '@playwright/test';

import { findBrowser } from './scripts/browser.ts';

export default defineConfig({
  testDir: 'e2e',
  fullyParallel: true,
  workers: 4,
  // Tests may take long on a machine that runs many things at once.
  timeout: 60_000,
  forbidOnly: Boolean(process.env.CI),
  // A test that passes only at the second try is listed as flaky. It should be mended, but it stops nobody.
  retries: 1,
  reporter: 'list',
  use: {
    viewport: { width: 390, height: 844 },
    locale: 'pt-BR',
    timezoneId: 'America/Sao_Paulo',
    launchOptions: { executablePath: findBrowser() },
    // A trace slows every test down. `--trace on` records one.
    screenshot: 'only-on-failure',
  },
});
