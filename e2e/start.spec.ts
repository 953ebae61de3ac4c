import { test } from '@playwright/test';

import { createBackendState } from '../backend/backend.ts';
import { serveWebApp } from '../backend/webApp.ts';
import { readStart } from '../bench/measure.ts';
import { BUILD, expect, journey, signIn } from './journey.ts';

/** The size of the script of an empty screen on the same framework, in KB (gzip). `npm run bench` measures it. */
const EMPTY_SCREEN = 97;

journey('a new person waits for no more script than the budget allows', async ({ page }) => {
  await page.reload({ waitUntil: 'commit' });
  const { scriptKB } = await readStart(page, BUILD, 'Começar');
  expect(scriptKB).toBeLessThan(1.5 * EMPTY_SCREEN);
});

for (const [who, isMissing] of [
  ['whoever blocks all cookies', false],
  ['whoever opens a link inside an app that keeps nothing for pages', true],
] as const) {
  test(`${who} is told so, and gets in once that has changed`, async ({ page }) => {
    const { address, close } = await serveWebApp(BUILD, createBackendState());
    await page.addInitScript((areMissing) => {
      // The window's name is all that outlives a reload then.
      if (window.name === 'allowed') return;
      const get = () => {
        if (areMissing) return null;
        throw new DOMException('The operation is insecure.', 'SecurityError');
      };
      for (const store of ['localStorage', 'sessionStorage']) Object.defineProperty(window, store, { get });
    }, isMissing);
    await page.goto(address);
    await expect(page.getByRole('heading', { name: 'Permita os cookies' })).toBeVisible();
    await page.evaluate(() => (window.name = 'allowed'));
    await page.getByRole('button', { name: 'Tentar de novo' }).click();
    await expect(page.getByRole('button', { name: 'Começar' })).toBeVisible();
    close();
  });
}

journey(
  'an answer that comes after the message opens the app, also while a second try waits',
  async ({ page, backend }) => {
    const message = page.getByRole('heading', { name: 'Não conseguimos falar com o Tarvio' });
    await signIn(page, backend, 'ABC1D23');
    await page.clock.install();
    const answer = backend.hold('/verify-user');
    await page.reload({ waitUntil: 'commit' });
    await page.getByRole('progressbar', { name: 'Abrindo' }).waitFor();
    await page.clock.runFor(11_000);
    await message.waitFor();
    await page.getByRole('button', { name: 'Tentar de novo' }).click();
    await message.waitFor({ state: 'hidden' });
    answer.release();
    await expect(page.getByText('Oi Maria, tudo certo?')).toBeVisible();
  },
);

journey('a picture that was asked for without a connection comes once that is back', async ({ page, context }) => {
  const pictures = page.locator('img[src*="/cdn/"]');
  const areThere = () => pictures.evaluateAll((all) => all.map((one) => (one as HTMLImageElement).naturalWidth > 0));
  await context.route('**/cdn/**', (route) => route.abort('internetdisconnected'));
  await page.reload();
  await page.getByRole('button', { name: 'Começar' }).waitFor();
  await expect.poll(areThere).not.toContain(true);
  await context.unroute('**/cdn/**');
  await page.evaluate(() => dispatchEvent(new Event('online')));
  await expect.poll(areThere).not.toContain(false);
  for (const picture of await pictures.all()) await expect(picture).toBeVisible(); // oxlint-disable-line no-await-in-loop
});
