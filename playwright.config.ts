import { availableParallelism } from 'node:os';

import { defineConfig } from '@playwright/test';

import { findBrowser } from './scripts/browser.ts';

// The journeys and their back end have the same date as the page, also late in the evening.
process.env.TZ = 'America/Sao_Paulo';

const PATIENCE = 60_000;

export default defineConfig({
  testDir: 'e2e',
  fullyParallel: true,
  workers: Math.min(4, availableParallelism()),
  // These limits only end a journey that is stuck. They say nothing about how fast the app is, so no journey sets its own.
  timeout: 600_000,
  expect: { timeout: PATIENCE, toPass: { timeout: PATIENCE } },
  forbidOnly: Boolean(process.env.CI),
  // A test that passes only at the second try is listed as flaky. It should be mended, but it stops nobody.
  retries: 1,
  reporter: 'list',
  use: {
    actionTimeout: PATIENCE,
    navigationTimeout: PATIENCE,
    viewport: { width: 390, height: 844 },
    locale: 'pt-BR',
    timezoneId: process.env.TZ,
    launchOptions: { executablePath: findBrowser() },
    // A trace slows every test down. `--trace on` records one.
    screenshot: 'only-on-failure',
  },
});
