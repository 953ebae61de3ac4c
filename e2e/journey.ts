import { AxeBuilder } from '@axe-core/playwright';
import { expect, type Page, test as base } from '@playwright/test';

import { type Backend, createBackendState } from '../backend/backend.ts';
import { makeToken } from '../backend/signedIn.ts';
import { serveWebApp } from '../backend/webApp.ts';

export { expect };

/** The exported app. `npm test` makes the usual one. */
export const BUILD = process.env.WEB_BUILD ?? 'dist/web';

/** A test in the exported app, with a back end of its own. */
export const journey = base.extend<{ backend: Backend }>({
  backend: async ({ page, context }, provide) => {
    const faults = watchForFaults(page);
    findFieldsByLabel(page);
    context.on('page', findFieldsByLabel);
    const backend = createBackendState();
    const { address, close } = await serveWebApp(BUILD, backend);
    await page.goto(address);
    await provide(backend);
    close();
    expect(faults, 'what went wrong unseen').toEqual([]);
  },
});

/** Screens are called by their headings, which often hold the label of a field, too. */
const findFieldsByLabel = (page: Page) => {
  const getByLabel = page.getByLabel.bind(page);
  page.getByLabel = (...label) => getByLabel(...label).and(page.locator(':not([role="group"])'));
};

const watchForFaults = (page: Page) => {
  const faults: string[] = [];
  page.on('pageerror', (error) => faults.push(String(error)));
  page.on('console', (message) => {
    // The browser's own word on every refused call, and on a page that may lead nowhere: the app's is what counts.
    if (message.type() === 'error' && !/^Failed to load|^Framing/.test(message.text())) faults.push(message.text());
  });
  page.on('response', (response) => {
    if (response.status() >= 400 && response.request().resourceType() !== 'fetch') {
      faults.push(`${response.status()} ${response.url()}`);
    }
  });
  return faults;
};

export const PHONE = '11987654321';

/** Opens the app for somebody who has signed up and registered a vehicle. */
export const signIn = async (page: Page, backend: Backend, plate: string) => {
  backend.db.users[PHONE] = {
    id: 'maria',
    phone: PHONE,
    name: 'Maria Souza',
    completedOnboarding: true,
    vehicleIds: [],
  };
  const token = makeToken('maria');
  const headers = { authorization: `Bearer ${token}` };
  await page.request.post(new URL('/v2/save-plate', page.url()).href, { headers, data: { plate } });
  await page.evaluate((value) => sessionStorage.setItem('USER_TOKEN', value), token);
  await page.reload();
};

/**
 * Nothing on the screen that shows may keep somebody from using it, once what moves has come to rest. On a busy machine one
 * scan takes seconds.
 */
export const expectAccessible = (page: Page) =>
  expect(async () => {
    // The newer mode is for pages with frames, and opens a second page each time.
    const { violations } = await new AxeBuilder({ page }).setLegacyMode().analyze();
    expect(violations.map(({ id, nodes }) => `${id}: ${nodes.map(({ html }) => html).join(' | ')}`)).toEqual([]);
  }).toPass({ timeout: 20_000 });
