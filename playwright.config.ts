import { defineConfig } from '@playwright/test';

import { findBrowser } from './scripts/browser.ts';

export default defineConfig({
  testDir: 'e2e',
  fullyParallel: true,
  workers: 4,
  // A machine that runs many things at once may take a while.
  timeout: 60_000,
  forbidOnly: Boolean(process.env.CI),
  // What passes only at the second try is listed as flaky: mend it, but let it stop nobody.
  retries: 1,
  reporter: 'list',
  use: {
    viewport: { width: 390, height: 844 },
    locale: 'pt-BR',
    timezoneId: 'America/Sao_Paulo',
    launchOptions: { executablePath: findBrowser() },
    // A trace slows every journey down: `--trace on` records one.
    screenshot: 'only-on-failure',
  },
});
