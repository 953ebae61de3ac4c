import type { BrowserContext, Page } from '@playwright/test';

import { expect, journey, PHONE, playLeaving, signIn } from './journey.ts';

const openWindow = async (context: BrowserContext, page: Page) => {
  const window = await context.newPage();
  await window.goto(new URL('/', page.url()).href);
  return window;
};

const isHome = (page: Page, name = 'Maria') => expect(page.getByText(`Oi ${name}, tudo certo?`)).toBeVisible();
const isSignedOut = (page: Page) => expect(page.getByRole('button', { name: 'Começar' })).toBeVisible();

journey(
  'all windows belong to one person, whoever signs in or out in one of them',
  async ({ page, context, backend }) => {
    await signIn(page, backend, 'ABC1D23');
    await isHome(page);
    const other = await openWindow(context, page);
    await isHome(other);

    await other.getByRole('button', { name: 'Perfil' }).click();
    await other.getByRole('button', { name: 'Excluir minha conta' }).click();
    await other.getByRole('button', { name: 'Prosseguir' }).click();
    await expect(other).toHaveTitle(/número de celular/);
    await other.getByLabel('Celular').fill(PHONE);
    await other.getByRole('button', { name: 'Apagar' }).click();
    await isSignedOut(page);
    await other.getByRole('button', { name: 'Ok' }).click();
    await isSignedOut(other);

    await other.getByRole('button', { name: 'Começar' }).click();
    await other.getByLabel('DDD').fill('11');
    await other.getByLabel('Telefone Celular').fill('911112222');
    await other.getByRole('button', { name: 'Próximo' }).click();
    const code = other.getByLabel('Código de 4 dígitos');
    await code.waitFor();
    Object.assign(backend.db.users, {
      11911112222: { id: 'ana', phone: '11911112222', name: 'Ana', completedOnboarding: true, vehicleIds: [] },
    });
    await code.fill(backend.db.codes['11911112222']!);
    await isHome(page, 'Ana');
  },
);

journey(
  'once no window is left, nothing but an open payment tells of the person',
  async ({ page, context, backend }) => {
    await signIn(page, backend, 'ABC1D23');
    await isHome(page);
    await page.evaluate(async () => {
      await (await caches.open('pdf')).put('/pdf/crlv', new Response());
      localStorage.setItem('USER_CARS', '[]');
      localStorage.setItem('fast.checkout.openAttempts', JSON.stringify([{ userId: 'a', until: Date.now() + 1e7 }]));
    });
    await page.reload();
    await isHome(page);
    const closed = await page.evaluate(() => ({ ...sessionStorage }));

    const address = new URL('/', page.url()).href;
    const last = await context.newPage();
    await page.close();
    await last.goto(address);
    await isSignedOut(last);
    // The events so far are still waiting for the analytics.
    const { ANALYTICS_CALLS: _, TarvioEventBatch: __, ...kept } = await last.evaluate(() => ({ ...localStorage }));
    expect(Object.keys(kept)).toContain('fast.checkout.openAttempts');
    expect(JSON.stringify(kept)).not.toMatch(/USER_ID|USER_CARS|11987654321|Maria|ABC1D23/);
    expect(await last.evaluate(() => caches.keys())).toEqual([]);

    // The browser can open a closed window again, with all its entries.
    await last.evaluate((entries) => Object.assign(sessionStorage, entries), closed);
    await last.reload();
    await isSignedOut(last);
  },
);

journey(
  'a browser that was closed whole and brings its windows back knows the person for half an hour',
  async ({ page, context, backend }) => {
    await signIn(page, backend, 'ABC1D23');
    await isHome(page);
    await expect(page).toHaveTitle('Início – Tarvio');
    const address = page.url();
    const held = await page.evaluate(() => ({ ...sessionStorage }));
    await page.close();

    const openAgain = async (minutes: number, count = 1) => {
      const closedAt = String(Date.now() - minutes * 60_000);
      const bringBack = async () => {
        const window = await context.newPage();
        await window.goto(new URL('/favicon.svg', address).href);
        await window.evaluate(
          ([entries, time]) => {
            Object.assign(sessionStorage, entries);
            localStorage.setItem('LAST_IN_SIGHT', time);
          },
          [held, closedAt] as const,
        );
        return window;
      };
      const windows = await Promise.all(Array.from({ length: count }, bringBack));
      await Promise.all(windows.map((window) => window.goto(address)));
      return windows;
    };
    const [soon] = await openAgain(20);
    await isHome(soon!);
    await soon!.close();
    // All windows open at once, as a browser does it.
    await Promise.all((await openAgain(40, 4)).map(isSignedOut));
  },
);

journey('who signs in anew after a long absence isn’t led to a checkout of other debits', async ({ page, backend }) => {
  await signIn(page, backend, 'MUL4T04');
  await page.getByText('Escolher débitos').click();
  await page.getByRole('checkbox', { name: /^Avançar/ }).click();
  await expect(page).toHaveURL(/RefactoredCheckout$/);
  await page.addInitScript(() => {
    if (sessionStorage.getItem('USER_TOKEN')) localStorage.setItem('LAST_IN_SIGHT', '0');
  });
  await page.reload();
  await page.getByRole('button', { name: 'Começar' }).click();
  await page.getByLabel('DDD').fill('11');
  await page.getByLabel('Telefone Celular').fill(PHONE.slice(2));
  await page.getByRole('button', { name: 'Próximo' }).click();
  const code = page.getByLabel('Código de 4 dígitos');
  await code.waitFor();
  await code.fill(backend.db.codes[PHONE]!);
  await isHome(page);
  await expect(page).toHaveURL(/Home$/);
});

journey('a window that comes back from another site still counts as open', async ({ page, context, backend }) => {
  await signIn(page, backend, 'ABC1D23');
  await isHome(page);
  // Safari brings the page back as it was, but without its lock.
  await page.evaluate(async () => {
    await navigator.locks.request('window', { steal: true }, () => undefined);
    dispatchEvent(new PageTransitionEvent('pageshow', { persisted: true }));
  });
  await isHome(await openWindow(context, page));
  await isHome(page);
});

journey('whoever loads the page anew while a screen is fetched sees no error', async ({ page, backend }) => {
  await signIn(page, backend, 'ABC1D23');
  await isHome(page);
  const leave = await playLeaving(page);
  await leave();
  await page.route(/\/Profile-/, (route) => route.abort(), { times: 1 });
  const isEnded = page.waitForEvent('requestfailed');
  await page.getByRole('button', { name: 'Perfil' }).click();
  await isEnded;
  await leave();
  await expect(page.getByRole('heading', { name: 'Não conseguimos abrir esta tela' })).toBeHidden();
  await page.reload();
  await expect(page.getByRole('button', { name: 'Excluir minha conta' })).toBeVisible();
});

journey(
  'a window opens its next screen though a new version has taken the file away, and a tab once there is a connection',
  async ({ page, context, backend }) => {
    await signIn(page, backend, 'ABC1D23');
    await isHome(page);
    const other = await openWindow(context, page);
    await isHome(other);

    await other.route(/\/Vehicle-/, (route) => route.abort(), { times: 1 });
    await other.getByRole('tab', { name: 'Veículo' }).click();
    await expect(other.getByText('Confira sua conexão e tente de novo.')).toBeVisible();
    await other.getByRole('tab', { name: 'Início' }).click();
    await other.getByRole('tab', { name: 'Veículo' }).click();
    await expect(other.getByText('ABC 1D23').last()).toBeVisible();

    // Two requests: one for the screen, and one to check whether the file still exists.
    await other.route(/\/Profile-/, (route) => route.fulfill({ status: 404 }), { times: 2 });
    await other.getByRole('tab', { name: 'Início' }).click();
    await other.getByRole('button', { name: 'Perfil' }).click();
    await expect(other.getByRole('button', { name: 'Excluir minha conta' })).toBeVisible();
  },
);
